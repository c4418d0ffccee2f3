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
