/** Two story boards with the same joke: the cat pushes a cup off the table, and much later the heroine does. */
import { withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, crescent, ellipse, inkLine, polygon, ribbon, shape, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { lay, sheet } from '../draw/layers';
import { gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { coat, tuft } from '../figures/fur';
import { heroines } from '../figures/people';
import { drawPosed } from '../figures/posed';
import { solid } from '../figures/props';
import { cloths, type Tones } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { handPoses, drawHandAbove } from './hands';
import { dark, height, night, speedLines, strip, width } from './ink';
import { sleeve } from './sleeve';

/**
 * The whole cup, its rim, the shards and the broken half share these tones, so the pieces in the
 * third picture match the cup of the first two.
 */
const china: Tones = { light: '#ffffff', base: '#f4f1fa', dark: '#8f8ab0', line: dark };
type Who = 'paw' | 'hand';

/** The end of the table, over which the cup falls. */
const [edge, top] = [92, 420];

/**
 * The slab is filled down to the lower border of the picture, but only the board on top, 44 high,
 * gets an outline. That outline runs on to width + 20, so its right end falls outside the picture
 * and the table seems to continue.
 */
function table(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, top], [0, height], ['#ffffff', '#8f8ab0', '#3a3664']);
  pen.fill(
    polygon([
      [edge, top],
      [width, top],
      [width, height],
      [edge + 26, height],
    ]),
  );
  pen.lineWidth = 5;
  pen.strokeStyle = dark;
  pen.stroke(
    polygon([
      [edge, top],
      [width + 20, top],
      [width + 20, top + 44],
      [edge + 4, top + 44],
    ]),
  );
}

/** Draws a cup. 0,0 is the middle of its foot. */
function cup(pen: Pen): void {
  // The handle is one ring stroked twice, 26 wide in the dark colour and then 15 wide in white,
  // which leaves (26 - 15) / 2 = 5.5 of outline on each side. It has to come before the body,
  // which hides the part of the ring that runs into the cup.
  for (const [wide, color] of [
    [26, dark],
    [15, '#ffffff'],
  ] as const) {
    pen.lineWidth = wide;
    pen.strokeStyle = color;
    pen.stroke(ellipse(84, -72, 32, 36));
  }
  solid(
    pen,
    blob(['-88,-134 -82,-60 -44,0', '-44,0 44,0', '44,0 82,-60 88,-134', '88,-134 -88,-134']),
    china,
    [
      [-80, -130],
      [70, 0],
    ],
    2.4,
  );
  solid(pen, ellipse(0, -134, 88, 19), china, undefined, 2.4);
  pen.fillStyle = '#4a4674';
  pen.fill(ellipse(0, -132, 74, 13));
  pen.fillStyle = '#8f8ab0';
  pen.fill(crescent(-18, -66, 24));
}

const cupAt = (pen: Pen, [x, y]: Point, size: number, turn: number): void =>
  withSavedPen(pen, () => {
    // Points are mirrored and scaled first, then turned, then moved, so the foot lands exactly on
    // x,y and the mirror doesn't reverse the turn. The mirror puts the handle on the left, away
    // from the paw or hand.
    pen.translate(x, y);
    pen.rotate(turn);
    pen.scale(-size, size);
    cup(pen);
  });

/** Draws a cat's paw and its leg, which reaches far to the right. 0,0 is the tip of the paw. */
function paw(pen: Pen): void {
  const fur: Tones = { light: '#ffffff', base: '#ffffff', dark: '#b5b0d0', line: dark };
  // The second toe reaches furthest left, to 24 - 27 = -3, which makes 0,0 the tip. The claws are
  // computed from these centres, but the creases between the toes have numbers of their own and
  // must be moved by hand.
  const toes = [
    [40, -38],
    [24, -12],
    [25, 16],
    [42, 42],
  ] as const;
  const shapes = [
    ...toes.map(([x, y]) => ellipse(x, y, 27, 19)),
    ellipse(70, 2, 52, 56),
    blob(['64,-50 150,-42 320,-70', '320,-70 320,72', '320,72 150,58 64,56', '64,56 64,-50']),
    ...[150, 206, 262].map((x, i) => tuft([x, 54 + i * 4], 128, 36, 34)),
  ];
  coat(pen, shapes, { tones: fur, span: [-60, 80], line: 3 });
  for (const line of ['30,-26 50,-26 66,-22', '16,2 40,2 60,2', '30,30 50,29 66,24']) inkLine(pen, line, 5, dark, { start: 0.6 });
  // A claw starts 2 inside the left end of its toe and sticks out 13 beyond it: for the toe at
  // 40,-38 it runs from 15,-37 to 0,-33.
  for (const [x, y] of toes) inkLine(pen, `${x - 25},${y + 1} ${x - 40},${y + 5}`, 5, dark, { start: 1 });
}

/** Draws the paw or the hand that comes from the right. 0,0 is its tip. */
function push(pen: Pen, who: Who, at: Point): void {
  lay(
    pen,
    sheet(pen, own => {
      own.translate(...at);
      if (who === 'paw') {
        paw(own);
      } else {
        // The hand is turned by almost a quarter, so that its downward direction points to the
        // right. The last translate acts first: the point 196 above the hand's own origin ends up
        // on `at`. With `at` = 290,352 the origin itself lies near 552,371.
        own.rotate(-1.5);
        own.scale(1.34, 1.34);
        own.translate(0, 196);
        drawHandAbove(own, handPoses.resting, heroines[0].face.skin, 0.86);
        sleeve(own, cloths.violet, cloths.white, 0.84);
      }
    }),
  );
}

function room(pen: Pen, light: Point): void {
  // This paints over the entire picture, so a painter has to call it before anything else.
  pen.fillStyle = roundGradient(pen, light, 560, ['#ffffff', [0.4, '#cfcae2'], [1, '#2c2952']]);
  pen.fillRect(0, 0, width, height);
}

/**
 * Calling this with `who` draws nothing yet; it returns the function that makes the picture. Both
 * boards go through the same code, so cup, table and light agree and only the pusher differs.
 */
const reaches = (who: Who) => (): Picture =>
  strip(
    pen => {
      room(pen, [160, 260]);
      table(pen);
      cupAt(pen, [212, top + 16], 0.94, 0);
      for (const x of [194, 234]) inkLine(pen, `${x},268 ${x - 16},226 ${x + 14},190 ${x - 4},150`, 9, '#ffffff');
      push(pen, who, [290, 352]);
    },
    pen => speedLines(pen, { to: [190, 330], free: 330, count: 90, seed: 4 }),
    1.35,
  );

const tips = (who: Who) => (): Picture =>
  strip(
    pen => {
      room(pen, [150, 330]);
      table(pen);
      // A negative turn tips the cup to the left. The middle of its rim, 134 * 0.94 = 126 above
      // the foot, moves to about 50,340, beyond the table's end at 92. The tea below starts there,
      // so a new turn or position needs a new tea shape.
      cupAt(pen, [150, top - 4], 0.94, -0.92);
      // The tea leaves the cup in one piece.
      const tea = shape('M 62,312 C 30,336 14,392 26,452 C 30,486 46,520 40,560 C 60,528 64,490 58,456 C 66,420 84,398 104,372 Z');
      pen.fillStyle = '#4a4674';
      pen.fill(tea);
      pen.lineWidth = 3;
      pen.strokeStyle = dark;
      pen.stroke(tea);
      for (const [x, y, size] of [
        [70, 540, 9],
        [24, 600, 7],
        [58, 630, 11],
        [84, 480, 6],
      ] as const) {
        pen.fillStyle = '#4a4674';
        pen.fill(ellipse(x, y, size * 0.8, size * 1.3));
      }
      push(pen, who, [228, 356]);
    },
    pen => speedLines(pen, { to: [140, 340], free: 270, count: 130, seed: 9 }),
    1.35,
  );

const shards = (): Picture =>
  strip(
    pen => {
      room(pen, [210, 330]);
      // Every shard takes four numbers in a fixed order: angle, distance, size and turn. One more
      // call in between would shift the numbers of all later shards and change the whole picture.
      const random = seededRandom(21);
      const puddle = blob(['60,360 120,280 240,262 340,300', '340,300 390,360 350,430 250,452', '250,452 120,466 50,420 60,360']);
      pen.fillStyle = '#4a4674';
      pen.fill(puddle);
      pen.fillStyle = faded('#ffffff', 0.6);
      // The thickness is 0 at both ends and 5 at t = 0.5, so the reflection on the tea tapers out.
      pen.fill(ribbon('90,350 150,300 230,284', t => 5 * Math.sin(Math.PI * t)));
      for (let i = 0; i < 26; i++) {
        const angle = (i / 26) * 6.283 + random() * 0.3;
        const far = 50 + random() * 190;
        const [x, y] = [210 + Math.cos(angle) * far * 0.92, 350 + Math.sin(angle) * far * 0.86];
        const size = 12 + random() * 30;
        const turn = random() * 6.3;
        // The angles 0, 1.9, 3 and 4.4 rise within one full turn, so the outline never crosses
        // itself, and the unequal lengths make it jagged. The factor 0.8 flattens the shard as if
        // it lay on the floor.
        const corner = (at: number, long: number): Point => [
          x + Math.cos(turn + at) * size * long,
          y + Math.sin(turn + at) * size * long * 0.8,
        ];
        solid(
          pen,
          polygon([corner(0, 1.2), corner(1.9, 0.9), corner(3, 0.5), corner(4.4, 1)]),
          china,
          [
            [x - size, y - size],
            [x + size, y + size],
          ],
          1.8,
        );
      }
      // One piece is still a cup: the half with the handle and the moon.
      withSavedPen(pen, () => {
        pen.translate(210, 392);
        pen.rotate(0.42);
        pen.lineWidth = 22;
        pen.strokeStyle = dark;
        pen.stroke(ellipse(72, -52, 26, 30));
        pen.lineWidth = 12;
        pen.strokeStyle = '#ffffff';
        pen.stroke(ellipse(72, -52, 26, 30));
        solid(
          pen,
          polygon('-60,-44 -34,-84 -14,-58 10,-104 34,-74 78,-110 72,-44 40,6 -36,6'),
          china,
          [
            [-60, -100],
            [60, 10],
          ],
          2.4,
        );
        pen.fillStyle = '#8f8ab0';
        pen.fill(crescent(0, -34, 20));
      });
    },
    pen => {
      speedLines(pen, { to: [210, 350], free: 250, count: 130, seed: 17 });
      withSavedPen(pen, () => {
        pen.translate(226, 132);
        pen.rotate(-0.12);
        pen.font = `190px ${fonts.brush}`;
        pen.textAlign = 'center';
        pen.textBaseline = 'middle';
        pen.lineWidth = 26;
        pen.strokeStyle = '#fffaf0';
        // The stroke is centred on the outline of the character, so 13 of its 26 show outside. The
        // fill comes second and covers the inner half, which would otherwise eat into the strokes.
        pen.strokeText('啪', 0, 0);
        pen.fillStyle = night;
        pen.fillText('啪', 0, 0);
      });
    },
    1.35,
  );

/** Everybody at the table looks at whoever pushed the cup. */
const stares = (): Picture =>
  strip(
    pen => {
      room(pen, [210, 240]);
      const { zhixing, mingshan, xiali, hanzhao, pangbai, jiangwan } = townspeople;
      // The rows are listed from back to front, with sizes 0.4, 0.48 and 0.58, because later
      // figures cover earlier ones. Yaw is positive left of the middle at x = 210 and negative
      // right of it.
      for (const [person, x, y, size, yaw] of [
        [pangbai, 116, 6, 0.4, 6],
        [hanzhao, 300, -14, 0.4, -6],
        [jiangwan, 80, 128, 0.48, 8],
        [mingshan, 340, 118, 0.48, -8],
        [zhixing, 146, 266, 0.58, 4],
        [xiali, 298, 270, 0.58, -4],
      ] as const)
        lay(
          pen,
          sheet(pen, own => {
            own.translate(x, y);
            own.scale(size, size);
            drawPosed(own, person, { mood: 'surprised', posture: 'clasped', yaw, pitch: 6 });
          }),
          { halo: { color: faded(dark, 0.9), blur: 12 } },
        );
      // The table comes after the figures and hides whatever of them reaches below 562.
      pen.fillStyle = gradient(pen, [0, 560], [0, height], ['#ffffff', '#8f8ab0']);
      pen.fillRect(0, 566, width, 200);
      pen.fillStyle = dark;
      pen.fillRect(0, 562, width, 6);
    },
    pen => {
      pen.fillStyle = night;
      for (const x of [176, 210, 244]) pen.fill(circle(x, 620, 7));
    },
    1.35,
  );

/**
 * These tuples hold functions, not pictures. The first two steps match, and only the ending
 * differs: shards for the paw, stares for the hand.
 */
export const pawAndCup = [reaches('paw'), tips('paw'), shards] as const;
export const handAndCup = [reaches('hand'), tips('hand'), stares] as const;
