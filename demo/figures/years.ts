/** What the years do to a face: lines round eyes and mouth, and beards. In head units, as seen from the front. */
import { clipped, fine, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { inkLine, moved, polygon, smooth, type Line } from '../draw/curves';
import type { FaceLook } from './head';
import type { View } from './skull';

/** Each half, from the middle outwards and back. */
const beards = {
  moustache: '0,160 8,158.5 18,161 29,172 21,170 10,168 0,167.5',
  /** Round the mouth. */
  short: '0,160 8,158 20,161 30,171 33,186 22,203 0,209 0,187 10,186 17,177 15,169 8,167 0,167',
  full: '0,160 8,158 22,160 38,152 54,136 66,108 72,140 58,178 32,214 0,226 0,187 10,186 17,177 15,169 8,167 0,167',
} satisfies Record<string, string>;
/**
 * `satisfies` checks the rows without widening them, so this union is exactly `moustache`, `short`
 * and `full`; a new row joins it by itself.
 */
export type BeardName = keyof typeof beards;

/**
 * Draws the creases in two stages: a little of `lines` gives only the pairs beside the mouth and
 * below the eyes, and from 0.55 on the corners of the eyes and the forehead follow.
 */
export function drawYears(pen: Pen, { skin, lines = 0 }: FaceLook, { flat: warp }: View): void {
  if (!lines) return;
  // Inks one crease on both halves by mirroring x. Its opacity grows with `lines` but stops at
  // 0.6: with `lines` 0.5 and strength 0.55 it is 0.275.
  const crease = (line: Line, width: number, strength: number): void => {
    for (const side of [-1, 1])
      inkLine(
        pen,
        moved(line, (x, y) => [x * side, y]),
        fine(pen, width),
        faded(skin.line, Math.min(0.6, strength * lines)),
        { warp },
      );
  };
  crease('15,151 24,159 29,171', 2, 0.55);
  crease('16,131 28,134 41,129', 1.6, 0.5);
  if (lines < 0.55) return;
  crease('57,108 62,104 65,100', 1.5, 0.5);
  crease('57,113 63,113 66,112', 1.5, 0.5);
  crease('0,62 16,60 34,64', 1.6, 0.32);
  crease('0,72 14,70 28,73', 1.6, 0.32);
}

/**
 * Fills a mirrored half outline on each side, then lays short hairs over it.
 */
export function drawBeard(
  pen: Pen,
  { beard }: FaceLook,
  { flat: warp, outline }: View,
  hair: { base: string; dark: string; line: string },
): void {
  if (!beard) return;
  const half = smooth(beards[beard], 4);
  for (const side of [-1, 1]) {
    const shape = polygon(
      moved(half, (x, y) => [x * side, y]),
      warp,
    );
    const paint = (): void => {
      pen.fillStyle = mix(hair.base, hair.dark, 0.25);
      pen.fill(shape);
      for (let i = 0; i < 26; i++) {
        // Steps of five points spread the 26 hairs round the outline, and the modulo keeps the
        // index inside it.
        const [x, y] = half[(i * 5) % half.length]!;
        inkLine(
          pen,
          [
            [x * side * 0.92, y - 7],
            [x * side, y + 6],
          ],
          fine(pen, 1.5),
          faded(i % 2 ? hair.line : '#ffffff', 0.28),
          { warp },
        );
      }
    };
    // A moustache lies within the face and needs no clip. The other beards are cut at the outline
    // of the face, enlarged by 2% and raised by 2.
    if (beard === 'moustache') paint();
    else clipped(pen, polygon(moved(outline, (x, y) => [x * 1.02, y * 1.02 - 2])), paint);
  }
}
