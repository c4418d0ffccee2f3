/** A long knitted scarf, laid in a loop. */
import { clipped, shadowed, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { beside, inkLine, polygon, roundRect, smooth, type Path2D, type Point } from '../draw/curves';
import { gradient } from '../draw/light';

const half = 42;
/** The way of the scarf from one end to the other. Its second half lies on the first one. */
const way = smooth('-104,150 -66,66 14,-6 70,-78 44,-150 -36,-154 -78,-92 -28,-8 52,62 96,150', 24);
/** An even index, so that the stitches of both halves meet. */
const middle = Math.floor(way.length / 4) * 2;

/** Draws the scarf in a square of 420 points round 0,0. */
export function knittedScarf(pen: Pen, color: string): void {
  const [dark, light] = [mix(color, '#16342e', 0.5), mix(color, '#f0ffe4', 0.42)];
  const wool = { color, dark, light };
  shadowed(pen, { color: faded('#0f1c2c', 0.55), blur: 16, down: 8 }, () => {
    pen.fillStyle = dark;
    pen.fill(bandOf(way));
  });
  const upper = way.slice(middle);
  drawFringe(pen, way, wool);
  drawBand(pen, way.slice(0, middle + 5), wool);
  drawFringe(pen, way.toReversed(), wool);
  // The shadow of the upper half falls only where the halves cross, not where they join.
  clipped(pen, roundRect(-210, -60, 420, 270, 0), () =>
    shadowed(pen, { color: faded('#0f1c2c', 0.8), blur: 12, down: 4 }, () => {
      pen.fillStyle = dark;
      pen.fill(bandOf(upper));
    }),
  );
  drawBand(pen, upper, wool);
}

type Wool = Readonly<Record<'color' | 'dark' | 'light', string>>;

const bandOf = (line: readonly Point[]): Path2D => polygon([...beside(line, () => half), ...beside(line, () => -half).toReversed()]);

function drawBand(pen: Pen, line: readonly Point[], { color, dark, light }: Wool): void {
  const band = bandOf(line);
  pen.fillStyle = gradient(pen, [-120, -170], [110, 170], [light, color, mix(color, dark, 0.6)]);
  pen.fill(band);
  clipped(pen, band, () => {
    // Each rib is a row of stitches, which lean towards its middle.
    for (let rib = -36; rib <= 36; rib += 12) {
      const [left, centre, right] = [-5, 0, 5].map(off => beside(line, () => rib + off)) as [Point[], Point[], Point[]];
      for (let i = 0; i + 1 < line.length; i += 2) {
        inkLine(pen, [left[i]!, centre[i + 1]!], 3.4, faded(light, 0.6), { start: 1, end: 0.4 });
        inkLine(pen, [right[i]!, centre[i + 1]!], 3, faded(dark, 0.42), { start: 1, end: 0.4 });
      }
    }
    inkLine(
      pen,
      beside(line, () => half),
      12,
      faded(dark, 0.5),
      { start: 1, end: 1 },
    );
    inkLine(
      pen,
      beside(line, () => -half),
      12,
      faded(light, 0.5),
      { start: 1, end: 1 },
    );
  });
}

/** Draws the fringe at the first point of a line. */
function drawFringe(pen: Pen, line: readonly Point[], { color, dark }: Wool): void {
  const [end, next] = [line[0]!, line[2]!];
  const length = Math.hypot(end[0] - next[0], end[1] - next[1]);
  const [dx, dy] = [(end[0] - next[0]) / length, (end[1] - next[1]) / length];
  for (let i = 0; i <= 10; i++) {
    const across = half * (i / 5 - 1);
    const at = (far: number, swing: number): Point => [
      end[0] + dx * far - dy * (across + swing),
      end[1] + dy * far + dx * (across + swing),
    ];
    inkLine(pen, [at(-6, 0), at(20, Math.sin(i * 2.1) * 4), at(36, Math.sin(i * 2.1) * 6)], 7, i % 2 ? dark : color, {
      start: 1,
      end: 0.5,
    });
  }
}
