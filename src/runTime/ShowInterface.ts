import { Box } from '../engine/Node';

/** A plain container, for scene files that name it. */
export class ShowInterface extends Box {}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/ShowInterface': ShowInterface;
  }
}
