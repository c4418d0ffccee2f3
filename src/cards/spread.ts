import type { List } from '../engine/List';

/** Fills the width of a grid with as many columns as fit; what is left over lies between them. */
export function spread(grid: Pick<List, 'repeatX' | 'spaceX' | 'width'>, column: number): void {
  grid.repeatX = Math.max(1, Math.floor(grid.width / column));
  grid.spaceX = grid.width / grid.repeatX - column;
}
