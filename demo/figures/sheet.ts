/** Many small pictures on one sheet. */
import { createCanvas, type Picture } from '../draw/canvas';

interface Trimmed {
  picture: Picture;
  /** How much was cut off. */
  left: number;
  top: number;
}

/** Without the empty margin. */
export function trimmed(picture: Picture): Trimmed {
  const { width, height } = picture;
  const pixels = new Uint32Array(picture.getContext('2d').getImageData(0, 0, width, height).data.buffer);
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0, i = 0; y < height; y++) {
    for (let x = 0; x < width; x++, i++) {
      // The alpha is the highest byte; a faint trace of it is no picture.
      if (pixels[i]! >>> 24 < 4) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  if (right < left) throw new Error('a picture to be trimmed is empty');
  const cut = createCanvas(right - left + 1, bottom - top + 1);
  cut.getContext('2d').drawImage(picture, -left, -top);
  return { picture: cut, left, top };
}

export interface Place<Item> {
  item: Item;
  x: number;
  y: number;
}

/** Neighbours keep a distance, or they would shine into each other when scaled. */
const gap = 2;
/** The sheet is filled in columns of so many pixels. */
const column = 8;

/** Puts the highest pictures first, each where it comes to lie highest on the sheet. */
export function pack<Item extends { picture: Picture }>(items: readonly Item[]): { picture: Picture; places: Place<Item>[] } {
  const area = items.reduce((sum, { picture }) => sum + (picture.width + gap) * (picture.height + gap), 0);
  const widest = Math.max(...items.map(({ picture }) => picture.width)) + gap;
  const filled: number[] = Array.from({ length: Math.ceil(Math.max(widest, Math.sqrt(area * 1.1)) / column) }, () => 0);
  const places = items
    .toSorted((a, b) => b.picture.height - a.picture.height)
    .map((item): Place<Item> => {
      const columns = Math.ceil((item.picture.width + gap) / column);
      const starts = Array.from({ length: filled.length - columns + 1 }, (_, at) => Math.max(...filled.slice(at, at + columns)));
      const y = Math.min(...starts);
      const at = starts.indexOf(y);
      filled.fill(y + item.picture.height + gap, at, at + columns);
      return { item, x: at * column, y };
    });
  const sheet = createCanvas(filled.length * column, Math.max(...filled));
  for (const { item, x, y } of places) sheet.getContext('2d').drawImage(item.picture, x, y);
  return { picture: sheet, places };
}
