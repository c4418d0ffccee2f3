import { Box } from '../engine/Node';

/** A plain container. */
export class ShowInterface extends Box {}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/ShowInterface': ShowInterface;
  }
}
