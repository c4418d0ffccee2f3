import type { List } from '../engine/List';

/** Makes a row as wide as all its cells, and scales it down if that is more than `room`. */
export function fitRow(
  row: Pick<List, 'spaceX' | 'width' | 'scale'>,
  { cells, cell, room }: { cells: number; cell: number; room: number },
): void {
  row.width = cells * (cell + row.spaceX) - row.spaceX;
  row.scale = Math.min(1, room / row.width);
}
