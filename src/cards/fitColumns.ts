import type { List } from '../engine/List';

/** Fits as many columns as possible into the width of a grid, and spreads the rest of the width between them. */
export function fitColumns(grid: Pick<List, 'repeatX' | 'spaceX' | 'width'>, column: number): void {
  grid.repeatX = Math.max(1, Math.floor(grid.width / column));
  grid.spaceX = grid.width / grid.repeatX - column;
}
