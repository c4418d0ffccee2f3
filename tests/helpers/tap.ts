import type { Stage } from '../../src/engine/Stage';

export function tap(stage: Stage, x: number, y: number): void {
  stage.pointers.down(x, y);
  stage.pointers.up(x, y);
}
