import { Department } from './Department';

/** Passes everything until she is needed. */
export class Skip extends Department {
  isPending = false;

  jumpHandle(): void {}

  /** The step where a skip lands takes over what it has passed. */
  jumpItemHandle(): void {}
}
