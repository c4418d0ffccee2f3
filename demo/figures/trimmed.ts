import { createCanvas, type Picture } from '../draw/canvas';

interface Trimmed {
  picture: Picture;
  /** How many pixels were cut off. */
  left: number;
  top: number;
}

/** Cuts off the transparent margin of a picture. */
export function trimmed(picture: Picture): Trimmed {
  const { width, height } = picture;
  const pixels = new Uint32Array(picture.getContext('2d').getImageData(0, 0, width, height).data.buffer);
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0, i = 0; y < height; y++) {
    for (let x = 0; x < width; x++, i++) {
      // The highest byte is the opacity. Nearly transparent pixels count as empty.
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
