import { Box } from '../engine/Node';

/** A plain container, kept because scene trees name it. */
export class ShowInterface extends Box {}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/ShowInterface': ShowInterface;
  }
}
