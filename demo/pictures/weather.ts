/** Weather over a drama: rain, fog, lightning and drifting splinters. */
import { blurred, picture, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, inkLine, pointsOf, polygon, type Line } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { between, layeredNoise, painted } from '../draw/noise';
import type { Recipes } from '../pack/recipe';

/** The three drops of a rain picture: x, y, length and opacity. */
const shower = [
  [4, 30, 62, 0.85],
  [21, 0, 44, 0.5],
  [35, 52, 46, 0.65],
] as const;

const rain = (): Picture =>
  picture(40, 100, pen => {
    for (const [x, y, length, bright] of shower) {
      pen.strokeStyle = gradient(
        pen,
        [0, y],
        [0, y + length],
        [faded('#cdd8ff', 0), [0.75, faded('#dfe6ff', bright * 0.7)], faded('#ffffff', bright)],
      );
      pen.lineWidth = 0.8 + bright;
      pen.stroke(
        polygon([
          [x, y],
          [x, y + length],
        ]),
      );
    }
  });

const wide = 1560;
const high = 720;

/** Draws low banks of fog that thin out upwards. */
function fog(): Picture {
  const banks = painted(
    wide,
    high,
    (x, y) => {
      const turn = layeredNoise(x / 420, y / 200, { octaves: 3, seed: 3 });
      const bank = layeredNoise(x / 380 + turn * 1.4, y / 120 + turn * 0.5, { octaves: 5, seed: 11 });
      const low = between(-0.1, 0.85, y / high);
      return [206, 212, 238, 0.1 + 0.78 * between(0.28, 0.72, bank) * (0.5 + 0.55 * low)];
    },
    4,
  );
  return picture(wide, high, pen => pen.drawImage(banks, 0, 0, wide, high));
}

const bolt: Line = '168,-10 146,70 184,96 140,196 172,214 148,330 186,346 158,440 176,456 166,540';
const twigs: readonly Line[] = ['184,96 218,150 208,166 262,276', '140,196 98,238 106,258 58,372', '186,346 226,412 220,424 236,480'];

/** Draws a flash of lightning with sharp corners, thinner towards its end. */
function stroke(pen: Pen, line: Line, width: number): void {
  const corners = pointsOf(line);
  corners.slice(1).forEach((to, i) => {
    pen.lineWidth = width * (1 - i / corners.length);
    pen.stroke(polygon([corners[i]!, to]));
  });
}

/** A flash of lightning. The file is a WebP although its name ends in ".jpg", as a JPEG can't have transparent edges. */
const flash = (): Promise<Uint8Array> =>
  picture(334, 340, pen => {
    pen.scale(1, 0.62);
    glow(pen, [167, 150], 160, '#cbd2ff', 0.55);
    const strokes = (width: number, color: string): void => {
      pen.strokeStyle = color;
      stroke(pen, bolt, width);
      for (const twig of twigs) stroke(pen, twig, width * 0.45);
    };
    blurred(pen, 12, () => strokes(22, '#a9b4ff'));
    blurred(pen, 3, () => strokes(9, '#dfe4ff'));
    strokes(5, '#ffffff');
  }).encode('webp', 92);

/** Eight splinters round 0,0, each made of two edges that meet at both ends. */
const slivers: readonly (readonly [Line, Line])[] = [
  ['-26,10 -6,-12 24,-14', '24,-14 6,4 -26,10'],
  ['-20,-16 8,-12 22,14', '22,14 -6,8 -20,-16'],
  ['-8,-26 10,-4 4,26', '4,26 -8,2 -8,-26'],
  ['-24,-2 0,-14 26,4', '26,4 2,10 -24,-2'],
  ['-28,4 -2,-5 27,-6', '27,-6 4,5 -28,4'],
  ['-16,20 -10,-10 16,-20', '16,-20 10,8 -16,20'],
  ['-18,-8 4,-16 18,8', '18,8 -4,6 -18,-8'],
  ['4,-22 14,2 -10,20', '-10,20 -2,-4 4,-22'],
];

const tints = ['#cbc0fb', '#ffd3de', '#dfe6ff', '#b8a2ee'];

/** A thin splinter of a mirror that reflects some light. */
const sliver = (edges: readonly [Line, Line], i: number) => (): Picture =>
  picture(72, 72, pen => {
    pen.translate(36, 36);
    const tint = tints[i % tints.length]!;
    const form = blob(edges);
    blurred(pen, 6, () => {
      pen.fillStyle = faded(tint, 0.8);
      pen.fill(form);
    });
    pen.fillStyle = gradient(pen, [-22, -18], [22, 18], [faded('#ffffff', 0.95), faded(tint, 0.85), faded('#8f86d6', 0.55)]);
    pen.fill(form);
    inkLine(pen, edges[0], 1.6, faded('#ffffff', 0.9));
  });

export default {
  'res/weather/rain.png': rain,
  'res/weather/fog.png': fog,
  'res/weather/flash.jpg': flash,
  ...Object.fromEntries(slivers.map((edges, i) => [`res/weather/${i + 1}.png`, sliver(edges, i)])),
} satisfies Recipes;
