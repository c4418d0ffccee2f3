import type { Stage } from '../../src/engine/Stage';
import { Finger } from './Finger';

export function tap(stage: Stage, x: number, y: number): void {
  new Finger(stage).tap(x, y);
}
