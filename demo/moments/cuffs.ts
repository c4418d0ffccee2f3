/** A story board about a man who is handcuffed to a lamp-post: he is given a bag, takes it with both hands, and the handcuffs close. */
import { withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, ellipse, inkLine, polygon, type Line, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient, roundGradient } from '../draw/light';
import { cloths, skins } from '../figures/tones';
import { drawHandAbove, handPoses } from './hands';
import { dark, height, night, speedLines, strip, width } from './ink';
import { sleeve } from './sleeve';

/** Draws a bag. 0,0 is the middle of its opening. */
function bag(pen: Pen, at: Point, size: number): void {
  withSavedPen(pen, () => {
    // The shift comes before the scaling, so `at` is in the units of the caller and only the shape
    // grows with `size`, outwards from the middle of the opening.
    pen.translate(...at);
    pen.scale(size, size);
    const front = blob(['-104,0 0,8 104,0', '104,0 118,150 128,300', '128,300 0,316 -132,298', '-132,298 -120,150 -104,0']);
    pen.fillStyle = gradient(pen, [-120, 0], [130, 300], ['#ffffff', [0.55, '#d6d0e4'], '#7a7498']);
    pen.fill(front);
    // The side shares the edge from 104,0 to 128,300 with the front, so a change to one outline
    // has to be made in the other too.
    const side = polygon('104,0 128,300 164,262 138,-26');
    pen.fillStyle = gradient(pen, [104, 0], [164, 260], ['#6d6790', '#33305c']);
    pen.fill(side);
    const fold = polygon(
      '-104,0 -92,-16 -80,-2 -66,-20 -52,-4 -36,-22 -22,-4 -6,-22 10,-4 26,-22 42,-6 58,-24 72,-6 88,-22 104,0 138,-26 116,-44 -84,-38',
    );
    pen.fillStyle = '#4a4674';
    pen.fill(fold);
    pen.strokeStyle = dark;
    // The pen is already scaled, so a fixed width would grow as fast as the bag. Divided by the
    // root it grows more slowly: with size 1.34 it is about 3.9 here and about 5.2 on the picture.
    pen.lineWidth = 4.5 / size ** 0.5;
    // The outlines follow after the three fills, because a later fill would cover half of a line
    // on a shared edge.
    for (const form of [side, fold, front]) pen.stroke(form);
    const creases: readonly Line[] = [
      '-96,60 -30,84 -62,150',
      '-62,150 10,120 88,166',
      '88,166 34,220 60,296',
      '-62,150 -90,220 -70,290',
      '60,20 30,70 84,100',
    ];
    for (const crease of creases) inkLine(pen, crease, 4, faded(dark, 0.75), { end: 1 });
  });
}

/** Two hands hold out the bag to the viewer. */
export const bagStrip = (): Picture =>
  strip(
    pen => {
      pen.fillStyle = roundGradient(pen, [210, 380], 520, ['#ffffff', [0.4, '#cfcae2'], [1, '#2c2952']]);
      pen.fillRect(0, 0, width, height);
      bag(pen, [196, 190], 1.34);
      // One drawing serves for both hands. With -1 the x axis is mirrored before the turn, so the
      // second hand also leans the opposite way.
      for (const side of [1, -1])
        withSavedPen(pen, () => {
          pen.translate(side > 0 ? -6 : 414, side > 0 ? 560 : 520);
          pen.scale(side * 1.3, 1.3);
          pen.rotate(0.62);
          drawHandAbove(pen, handPoses.holding, skins.fair, 0.86);
          sleeve(pen, cloths.white, cloths.ink, 0.9);
        });
    },
    pen => {
      speedLines(pen, { to: [210, 380], free: 300, count: 130, seed: 6 });
      speedLines(pen, { to: [210, 380], free: 330, count: 60, seed: 12, color: '#fffaf0' });
    },
    1.35,
  );

/** The man's hands reach for the bag. */
export const takeStrip = (): Picture =>
  strip(
    pen => {
      pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#ffffff', [0.45, '#b9b4d4'], '#2a2750']);
      pen.fillRect(0, 0, width, height);
      glow(pen, [210, 180], 260, '#ffffff', 0.9);
      // The opening lies 150 above the picture, so only the lower part of the bag hangs into view:
      // its bottom comes to about -150 + 300 * 1.16 = 198.
      bag(pen, [196, -150], 1.16);
      for (const side of [1, -1])
        withSavedPen(pen, () => {
          pen.translate(210 + side * 104, 500);
          pen.scale(side * 1.5, 1.5);
          pen.rotate(-0.12);
          drawHandAbove(pen, handPoses.resting, skins.fair, 1.04);
          sleeve(pen, cloths.white, cloths.night, 1.06);
        });
    },
    pen => speedLines(pen, { to: [210, 250], free: 330, count: 110, seed: 3 }),
    1.35,
  );

/** Draws the visible half of a handcuff round a wrist or a post. */
function cuff(pen: Pen, [x, y]: Point, [wide, high]: Point, turn: number): void {
  // The same arc is drawn three times, widest first. The 18 of grey leaves a dark rim of 4.5 on
  // either side of the 27, and the white becomes a shine along the middle.
  for (const [color, thick] of [
    [dark, 27],
    ['#a7a2c6', 18],
    ['#ffffff', 6],
  ] as const) {
    pen.strokeStyle = color;
    pen.lineWidth = thick;
    pen.beginPath();
    // Canvas angles run clockwise from the right, so 0 to π is the lower half, the one nearer to
    // the viewer. The extra 0.12 carries both ends a little past the middle.
    pen.ellipse(x, y, wide, high, turn, -0.12, Math.PI + 0.12);
    pen.stroke();
  }
}

/** The handcuffs close round the lamp-post. */
export const clickStrip = (): Picture =>
  strip(
    pen => {
      pen.fillStyle = roundGradient(pen, [150, 400], 520, ['#ffffff', [0.36, '#c9c4de'], [1, '#1f1c42']]);
      pen.fillRect(0, 0, width, height);
      pen.fillStyle = gradient(pen, [84, 0], [176, 0], ['#6b668f', [0.3, '#d8d4ea'], '#1d1a3c']);
      pen.fillRect(88, 0, 84, height);
      pen.strokeStyle = dark;
      pen.lineWidth = 5;
      // The frame starts 10 above the picture and ends 10 below it, so its short edges stay out of
      // sight and the post seems to run on.
      pen.strokeRect(88, -10, 84, height + 20);
      withSavedPen(pen, () => {
        pen.translate(296, 446);
        pen.rotate(-0.5);
        pen.scale(1.5, 1.5);
        drawHandAbove(pen, handPoses.holding, skins.fair, 1.04);
        sleeve(pen, cloths.white, cloths.night, 1.06);
      });
      // The middle, 130, is that of the post, which reaches from 88 to 172. The radius of 58 lets
      // the cuff stand out 16 on both sides.
      cuff(pen, [130, 392], [58, 26], 0.06);
      cuff(pen, [315, 481], [54, 24], -0.5);
      // The links run from the right end of the cuff on the post, near 188,392, to the left end of
      // the turned cuff on the wrist, near 268,507. If a cuff moves, these points must move with
      // it.
      const chain: readonly Point[] = [
        [186, 408],
        [204, 434],
        [226, 456],
        [248, 480],
        [266, 500],
      ];
      // Odd links are narrow and high, even ones wide and low, so neighbours look turned against
      // one another. A link gets both its colours before the next begins, so the next one overlaps
      // it.
      for (const [i, [x, y]] of chain.entries())
        for (const [color, thick] of [
          [dark, 12],
          ['#e9e6f6', 6],
        ] as const) {
          pen.strokeStyle = color;
          pen.lineWidth = thick;
          pen.stroke(ellipse(x, y, i % 2 ? 8 : 15, i % 2 ? 15 : 9, 0.8));
        }
    },
    pen => {
      speedLines(pen, { to: [200, 420], free: 250, count: 120, seed: 17 });
      withSavedPen(pen, () => {
        pen.translate(262, 150);
        pen.rotate(-0.14);
        pen.font = `210px ${fonts.brush}`;
        pen.textAlign = 'center';
        pen.textBaseline = 'middle';
        pen.strokeStyle = '#fffaf0';
        pen.lineWidth = 26;
        // The stroke of 26 lies half inside the sign. The fill comes afterwards and covers that
        // half, which leaves a light rim of about 13.
        pen.strokeText('咔', 0, 0);
        pen.fillStyle = night;
        pen.fillText('咔', 0, 0);
      });
    },
    1.35,
  );
