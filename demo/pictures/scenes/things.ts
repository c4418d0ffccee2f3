/** Furniture and small objects that several places share. Each stands at the given point. */
import { blurred, clipped, withSavedPen, type Pen } from '../../draw/canvas';
import { faded, mix, tones } from '../../draw/colours';
import { circle, ellipse, inkLine, polygon, ribbon, roundRect, shape, smooth, type Line, type Path2D, type Point } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { glow, gradient, roundGradient, sun } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import type { Box } from '../recipes/sketch';

const night = '#1d1b3d';

export function fill(pen: Pen, form: Path2D, style: Pen['fillStyle']): void {
  pen.fillStyle = style;
  pen.fill(form);
}

/** Draws a flat object, such as a board, a wall or a pane, lighter at the top. */
export function block(pen: Pen, [x, y, width, height]: Box, stops: string | readonly string[], radius = 0): void {
  // By day, a window that is lit at night is drawn as dark glass.
  const glass = sun.up && typeof stops !== 'string' && /^#fff[0-9a-f]|^#ffe[0-9a-f]/.test(stops[0]!);
  const style = typeof stops === 'string' ? stops : gradient(pen, [0, y], [0, y + height], glass ? ['#33455f', '#6d87a6'] : stops);
  fill(pen, roundRect(x, y, width, height, radius), style);
}

/** Like `block`, but lighter at the left. */
export const post = (pen: Pen, [x, y, width, height]: Box, stops: readonly string[], radius = 0): void =>
  fill(pen, roundRect(x, y, width, height, radius), gradient(pen, [x, 0], [x + width, 0], stops));

/** Draws a curtain that is tied back to one side. With `side` 1 it opens to the right. */
export function curtain(pen: Pen, [x, y, width, height]: Box, color: string, side: 1 | -1): void {
  const tie = 0.62;
  const reach = (t: number): number =>
    width *
    (t < tie ? 1 - 0.52 * Math.sin(((t / tie) * Math.PI) / 2) ** 2 : 0.48 + 0.3 * Math.sin((((t - tie) / (1 - tie)) * Math.PI) / 2));
  const hem = (share: number, steps: number): Point[] =>
    Array.from({ length: steps + 1 }, (_, i) => [x + side * reach(i / steps) * share, y + (height * i) / steps]);
  const cloth = polygon([[x, y], ...hem(1, 30), [x, y + height]]);
  fill(pen, cloth, gradient(pen, [x, 0], [x + side * width, 0], [mix(color, night, 0.35), color, mix(color, '#ffffff', 0.14)]));
  clipped(pen, cloth, () => {
    for (let fold = 0.5; fold < 8; fold++) {
      const line = hem(fold / 8, 15);
      blurred(pen, 4, () =>
        fill(
          pen,
          ribbon(line, () => width / 34),
          faded(night, 0.42),
        ),
      );
      const lit = line.map(([u, v]): Point => [u + (side * width) / 15, v]);
      blurred(pen, 2.5, () =>
        fill(
          pen,
          ribbon(lit, () => width / 60),
          faded('#ffffff', 0.13),
        ),
      );
    }
  });
  const knot = y + height * tie;
  pen.strokeStyle = '#e6c384';
  pen.lineWidth = 5;
  pen.stroke(shape(`M ${x},${knot - 10} Q ${x + side * width * 0.3},${knot + 9} ${x + side * width * 0.5},${knot}`));
}

interface Plant {
  leaves?: readonly [dark: string, light: string];
  pot?: readonly [light: string, dark: string];
  count?: number;
  seed?: number;
}

export function plant(pen: Pen, x: number, ground: number, size: number, options: Plant = {}): void {
  const { leaves = ['#3c5b74', '#6f97a8'], pot = ['#8f86c9', '#524b86'], count = 15, seed = 5 } = options;
  const random = seededRandom(seed);
  const root = ground - size * 0.5;
  for (let i = 0; i < count; i++) {
    const lean = -1.25 + (2.5 * i) / (count - 1) + (random() - 0.5) * 0.2;
    const length = size * (1.2 + random() * 0.75);
    const leaf: Point[] = [
      [x, root],
      [x + Math.sin(lean) * length * 0.55, root - Math.cos(lean) * length * 0.75],
      [x + Math.sin(lean) * length, root - Math.cos(lean) * length * 0.82 + Math.abs(lean) * size * 0.25],
    ];
    const green = gradient(pen, leaf[0]!, leaf[2]!, [mix(leaves[0], night, 0.4), mix(leaves[0], leaves[1], random())]);
    fill(
      pen,
      ribbon(leaf, t => size * 0.13 * Math.sin(Math.min(1, t * 1.02) * Math.PI) ** 0.8),
      green,
    );
  }
  const [top, foot, rim] = [size * 0.42, size * 0.3, ground - size * 0.62];
  fill(
    pen,
    polygon([
      [x - top, rim],
      [x + top, rim],
      [x + foot, ground],
      [x - foot, ground],
    ]),
    gradient(pen, [x - top, 0], [x + top, 0], pot),
  );
  block(pen, [x - size * 0.46, ground - size * 0.7, size * 0.92, size * 0.13], mix(pot[0], '#ffffff', 0.2), 3);
}

const bindings = ['#8078bd', '#cbc0fb', '#5a5690', '#e6c384', '#b06a8a', '#9db6e4', '#eeeefb'];

/** Draws a row of books that stand on the lower edge of the box. */
export function books(pen: Pen, [x, y, width, height]: Box, seed: number, colors: readonly string[] = bindings): void {
  const random = seededRandom(seed);
  const ground = y + height;
  for (let left = x; left < x + width - 8;) {
    const thick = 7 + random() * 11;
    const tall = height * (0.62 + random() * 0.36);
    const color = mix(colors[Math.floor(random() * colors.length)]!, '#2a2950', 0.38);
    post(pen, [left, ground - tall, thick - 1, tall], [mix(color, '#ffffff', 0.14), color, mix(color, '#14132c', 0.35)]);
    if (random() < 0.6) block(pen, [left + 1, ground - tall + 7, thick - 3, 2], faded('#e6c384', 0.7));
    left += thick;
    if (random() < 0.12) left += 16;
  }
}

export function lamp(pen: Pen, x: number, ground: number, size: number): void {
  pen.strokeStyle = '#b98a4e';
  pen.lineWidth = 4 * size;
  pen.stroke(
    polygon([
      [x, ground],
      [x, ground - 62 * size],
    ]),
  );
  block(pen, [x - 20 * size, ground - 5 * size, 40 * size, 6 * size], '#b98a4e', 3);
  const shade = polygon([
    [x - 24 * size, ground - 108 * size],
    [x + 24 * size, ground - 108 * size],
    [x + 38 * size, ground - 58 * size],
    [x - 38 * size, ground - 58 * size],
  ]);
  fill(pen, shade, gradient(pen, [0, ground - 108 * size], [0, ground - 58 * size], ['#ffe9c4', '#fff6df', '#ffc985']));
}

/** Draws the warm light round a lamp. */
export function lamplight(pen: Pen, x: number, y: number, radius: number): void {
  glow(pen, [x, y], radius, '#ff9a50', 0.55);
  glow(pen, [x, y], radius / 3, '#ffe9b8', 0.7);
}

/** Draws floorboards that run towards the viewer. */
export function boards(pen: Pen, y: number, colors: readonly string[], eye = 780): void {
  block(pen, [0, y, 1560, 720 - y], colors);
  clipped(pen, roundRect(0, y, 1560, 720 - y, 0), () => {
    pen.strokeStyle = faded('#14132c', 0.28);
    pen.lineWidth = 1.6;
    for (let i = -22; i <= 22; i++)
      pen.stroke(
        polygon([
          [eye + i * 62, y],
          [eye + i * 178, 720],
        ]),
      );
  });
}

/** Draws a round carpet from the front. Each ring has its share of the radius and its colour. */
export const rug = (pen: Pen, x: number, y: number, radius: number, rings: readonly (readonly [number, string])[], flat = 0.2): void =>
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.scale(1, flat);
    fill(pen, circle(0, 0, radius), roundGradient(pen, [0, 0], radius, rings));
  });

/** Draws a string of small lamps. */
export function lightString(pen: Pen, through: Line, colors: readonly string[], radius = 4): void {
  const wire = smooth(through, 14);
  inkLine(pen, through, 1.6, faded('#1e1c40', 0.8), { start: 1, end: 1 });
  wire.forEach(([x, y], i) => {
    if (i % 4 !== 2) return;
    const color = colors[Math.floor(i / 4) % colors.length]!;
    glow(pen, [x, y + 6], radius * 7, color, 0.7);
    fill(pen, circle(x, y + 6, radius), mix(color, '#ffffff', 0.6));
  });
}

/** Draws a picture on the wall: hills under a small moon. */
export function wallPicture(pen: Pen, [x, y, width, height]: Box, color: string): void {
  fill(pen, roundRect(x, y, width, height, 3), gradient(pen, [x, y], [x + width, y + height], ['#f2d79c', '#8f693a']));
  block(pen, [x + 8, y + 8, width - 16, height - 16], [mix(color, '#24224c', 0.35), mix(color, '#ffffff', 0.25)]);
  fill(pen, circle(x + width * 0.64, y + height * 0.36, 12), faded('#fff3cf', 0.85));
  const ground = y + height - 8;
  const hills = polygon([
    [x + 8, ground],
    [x + width * 0.35, y + height * 0.55],
    [x + width * 0.6, y + height * 0.8],
    [x + width * 0.75, y + height * 0.62],
    [x + width - 8, ground],
  ]);
  fill(pen, hills, faded('#24224c', 0.6));
}

/** Draws the sign of a shop. */
export function sign(pen: Pen, [x, y, width, height]: Box, name: string): void {
  block(pen, [x, y, width, height], ['#34325f', '#24224a'], 5);
  pen.strokeStyle = gradient(pen, [x, y], [x + width, y + height], tones.goldLine);
  pen.lineWidth = 1.5;
  pen.stroke(roundRect(x + 3, y + 3, width - 6, height - 6, 3));
  pen.font = `${height * 0.65}px ${fonts.serifBold}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.fillStyle = '#ffe9c0';
  pen.fillText(name, x + width / 2, y + height / 2);
}

interface Fur {
  coat: string;
  shade: string;
  eyes?: string;
  stripes?: string;
}

/** Draws a sitting cat. At size 1 the cat is 165 points tall. */
export function cat(
  pen: Pen,
  x: number,
  ground: number,
  size: number,
  { coat, shade, eyes = '#8f7fe0', stripes }: Fur,
  side: 1 | -1 = 1,
): void {
  pen.save();
  pen.translate(x, ground);
  pen.scale(size * side, size);
  pen.lineWidth = 2.2;
  pen.strokeStyle = mix(shade, '#2a2450', 0.45);
  const line = pen.strokeStyle;
  const fur = gradient(pen, [-40, -120], [40, 0], [mix(coat, '#ffffff', 0.25), coat, shade]);
  const part = (path: string): Path2D => {
    const form = shape(path);
    fill(pen, form, fur);
    pen.stroke(form);
    return form;
  };
  fill(pen, ellipse(4, 0, 56, 9), faded('#282250', 0.35));
  part('M 26,-8 C 66,0 84,-26 70,-52 C 66,-62 54,-58 58,-48 C 64,-30 48,-22 28,-26 Z');
  const body = part('M -34,-6 C -42,-34 -34,-66 -14,-78 L 16,-78 C 38,-64 44,-30 37,-6 C 34,4 -30,4 -34,-6 Z');
  if (stripes)
    clipped(pen, body, () =>
      [-56, -42, -28].forEach(y =>
        inkLine(
          pen,
          [
            [40, y],
            [26, y + 4],
            [12, y + 1],
          ],
          6,
          stripes,
          { start: 1 },
        ),
      ),
    );
  fill(pen, ellipse(0, -38, 15, 24), mix(coat, '#ffffff', 0.55));
  for (const paw of [-13, 13]) {
    fill(pen, ellipse(paw, -5, 12, 8), mix(coat, '#ffffff', 0.4));
    pen.stroke(ellipse(paw, -5, 12, 8));
  }
  part(
    'M -40,-126 C -42,-146 -38,-160 -33,-164 C -24,-160 -16,-150 -12,-145 C -4,-147 4,-147 12,-145 C 16,-150 24,-160 33,-164 C 38,-160 42,-146 40,-126 C 50,-96 30,-72 0,-72 C -30,-72 -50,-96 -40,-126 Z',
  );
  for (const half of [-1, 1]) catFace(pen, half, eyes);
  fill(pen, shape('M -4,-99 L 4,-99 L 0,-94.5 Z'), '#e8788a');
  inkLine(pen, '-8,-91 -4,-89 0,-93 4,-89 8,-91', 1.8, line);
  inkLine(pen, '-18,-76 0,-71 18,-76', 7, '#8078bd', { start: 1, end: 1 });
  fill(pen, circle(0, -67, 5.5), '#e6c384');
  pen.stroke(circle(0, -67, 5.5));
  pen.restore();
}

/** Draws one half of the cat's face: the inside of the ear, the eye, the cheek and the whiskers. */
function catFace(pen: Pen, half: number, eyes: string): void {
  const x = half * 18;
  fill(
    pen,
    shape(
      `M ${half * 34},-138 C ${half * 35},-148 ${half * 33},-154 ${half * 31},-156 C ${half * 26},-152 ${half * 22},-146 ${half * 20},-143 Z`,
    ),
    '#ffb0bd',
  );
  fill(pen, ellipse(x, -109, 7.6, 9.5), '#2a2450');
  fill(pen, ellipse(x, -106.5, 5.6, 6.2), eyes);
  fill(pen, ellipse(x, -108, 3, 5), '#2a2450');
  fill(pen, circle(x - 2.4, -112.4, 2.8), '#ffffff');
  fill(pen, ellipse(half * 29, -96, 7, 4), faded('#ff8c96', 0.5));
  for (const lift of [-2, 5])
    inkLine(
      pen,
      [
        [half * 34, -97 + lift],
        [half * 54, -100 + lift * 2],
      ],
      1.4,
      faded('#ffffff', 0.9),
    );
}

export const cats = {
  white: { coat: '#f4efff', shade: '#b8aee0' },
  ginger: { coat: '#f2b98a', shade: '#c57f68', stripes: '#d9925f' },
  night: { coat: '#5b5688', shade: '#37335f', eyes: '#ffe08a' },
} as const;
