import { Department } from './Department';

/** What hangs in the air of a scene: leaves, dust, sparks. */
export class Atmosphere extends Department {
  /** As the step says. */
  showParticleInScreen(): void {}

  /** Nothing hangs there any more. */
  stop(): void {}
}
