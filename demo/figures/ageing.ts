/** Draws wrinkles and beards, in head units as seen from the front (head.ts). */
import { fine, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { inkLine, moved, polygon, smooth, type Line, type Warp } from '../draw/curves';
import { gradient } from '../draw/light';
import type { FaceLook } from './head';
import { radians, type View } from './skull';
import type { Tones } from './tones';

interface Beard {
  /** The outline of the right half of the beard, from the middle outwards and back. */
  hair: Line;
  /** Where the strands of the beard begin, and where they end. */
  from: Line;
  to: Line;
}

const moustache: Beard = {
  hair: '0,159 9,156 20,159 30,167 36,175 26,173 14,169 6,168 0,169',
  from: '0,160 6,158 12,158 18,160',
  to: '3,168 13,169 24,172 34,174',
};
const beards = {
  moustache: [moustache],
  /** A moustache with upturned ends. */
  handlebar: [
    {
      hair: '0,160 9,156 18,160 26,163 32,158 34,150 39,153 39,163 33,171 24,173 12,170 0,169',
      from: '0,160 7,158 15,160 24,164',
      to: '3,168 13,169 27,171 37,154',
    },
  ],
  /** A moustache that hangs down on both sides of the mouth. */
  hanging: [
    {
      hair: '0,156 12,152 26,157 38,168 44,184 42,200 31,198 29,183 22,172 10,169 0,169',
      from: '0,158 10,155 22,158 34,166 39,176',
      to: '3,168 14,169 26,178 33,196 40,198',
    },
  ],
  /** A moustache and a pointed beard on the chin. */
  pointed: [{ hair: '0,184 10,183 19,187 22,198 17,214 8,228 0,234', from: '0,185 8,184 16,188', to: '2,232 9,224 17,208' }, moustache],
  short: [
    {
      hair: '0,183 12,182 21,176 34,172 48,156 60,132 66,106 71,112 70,136 61,160 46,182 26,200 0,206',
      from: '2,184 14,181 26,175 38,168 48,155 56,138 62,122',
      to: '2,205 14,204 27,199 42,186 55,170 64,150 69,128',
    },
    moustache,
  ],
  full: [
    {
      hair: '0,183 12,182 22,175 36,166 50,148 60,124 66,100 73,108 74,138 68,168 54,198 38,212 24,226 12,224 0,238',
      from: '2,184 12,182 22,176 32,169 44,155 54,138 62,116',
      to: '3,236 12,226 24,224 36,212 50,200 62,180 71,150',
    },
    moustache,
  ],
} satisfies Record<string, readonly Beard[]>;
export type BeardName = keyof typeof beards;

export function drawWrinkles(pen: Pen, { skin, wrinkles = 0 }: FaceLook, { flat: warp }: View): void {
  if (!wrinkles) return;
  const crease = (line: Line, width: number, strength: number): void => {
    for (const side of [-1, 1])
      inkLine(
        pen,
        moved(line, (x, y) => [x * side, y]),
        fine(pen, width),
        faded(skin.line, Math.min(0.6, strength * wrinkles)),
        { warp },
      );
  };
  crease('15,151 24,159 29,171', 2, 0.55);
  crease('16,131 28,134 41,129', 1.6, 0.5);
  if (wrinkles < 0.55) return;
  crease('57,108 62,104 65,100', 1.5, 0.5);
  crease('57,113 63,113 66,112', 1.5, 0.5);
  crease('0,62 16,60 34,64', 1.6, 0.32);
  crease('0,72 14,70 28,73', 1.6, 0.32);
}

export function drawBeard(pen: Pen, { beard }: FaceLook, { flat: warp, turn: { yaw } }: View, tones: Tones): void {
  if (!beard) return;
  const far = yaw > 0 ? -1 : 1;
  // In profile only the near half of the beard is drawn.
  const seen = Math.abs(yaw) > 60 ? [-far] : [far, -far];
  const corner = 68 * Math.cos(yaw * radians);
  const laid: Warp = (x, y) => {
    // Points on the far side of the face stay at its outline. Below the chin the beard hangs straight down.
    const [u, v] = warp(x * far > corner ? corner * far : x, Math.min(y, 186));
    return [u, v + Math.max(0, y - 186)];
  };
  for (const { hair, from, to } of beards[beard]) {
    const halves = seen.map(side =>
      polygon(
        moved(smooth(hair, 5), (x, y) => [x * side, y]),
        laid,
      ),
    );
    pen.strokeStyle = mix(tones.dark, tones.line, 0.5);
    pen.lineWidth = fine(pen, 2.6);
    for (const half of halves) pen.stroke(half);
    pen.fillStyle = gradient(
      pen,
      [-40, 150],
      [50, 225],
      [mix(tones.base, tones.light, 0.25), tones.base, mix(tones.base, tones.dark, 0.6)],
    );
    for (const half of halves) pen.fill(half);
    const [starts, ends] = [smooth(from, 4), smooth(to, 4)];
    for (const side of seen)
      starts.forEach(([x, y], i) => {
        const [endX, endY] = ends[i]!;
        const strand: Line = [
          [x * side, y + 2],
          [((x + endX) / 2 + 1.5) * side, (y + endY) / 2],
          [endX * side, endY - 2],
        ];
        inkLine(pen, strand, fine(pen, i % 3 ? 1.5 : 2.2), i % 3 === 1 ? faded(tones.light, 0.75) : faded(tones.dark, 0.7), { warp: laid });
      });
  }
}
