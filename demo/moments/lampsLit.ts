/** A story board about the night on which the street lights its lamps itself: with a rolling pin, from the roof of a bus, and in two. */
import { withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { blob, circle, inkLine, polygon, roundRect, type Point } from '../draw/curves';
import { lay, sheet } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import type { Person } from '../figures/people';
import { drawPosed, type Posed } from '../figures/posed';
import { hangs, postures, type Posture } from '../figures/postures';
import { solid } from '../figures/props';
import type { Tones } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { dark, height, strip, width } from './ink';

/**
 * Draws three pictures of one night in shades of grey and violet. Each is a function that passes
 * its drawing to `strip`, so nothing is painted until somebody calls it. Within a picture `lamp`
 * comes first, as it fills the whole area with sky, and the figures are laid over it. The helper
 * `figure` scales a person, and whatever the person holds, as one piece.
 */
const grey: Tones = { light: '#cfcbe4', base: '#6d6894', dark: '#2a2750', line: dark };

/** Draws the night with a street lamp. `at` is the middle of its burning bulb. */
function lamp(pen: Pen, [x, y]: Point): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#17153a', '#3a3664', '#6d6894']);
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#211e44';
  // One outline makes two houses: roofs at 330 and 270 on the left, and a lower one at 350 on the
  // right.
  pen.fill(
    polygon([
      [0, 330],
      [110, 330],
      [110, 270],
      [230, 270],
      [230, 350],
      [420, 350],
      [420, 720],
      [0, 720],
    ]),
  );
  pen.fillStyle = '#8f8ab4';
  for (const [left, top] of [
    [24, 372],
    [142, 312],
    [258, 392],
    [344, 392],
  ] as const)
    pen.fillRect(left, top, 26, 36);
  for (const radius of [330, 190]) glow(pen, [x, y], radius, '#ffffff', 0.95);
  inkLine(pen, `${x + 96},730 ${x + 96},300 ${x + 92},${y - 20} ${x + 56},${y - 62} ${x},${y - 56}`, 17, dark, { start: 1, end: 1 });
  inkLine(pen, `${x + 93},730 ${x + 93},300 ${x + 89},${y - 16}`, 4, '#b5b0d0', { start: 1, end: 1 });
  pen.fillStyle = '#ffffff';
  // The bulb comes before the shade, whose lower edge is at y - 8. The bulb reaches from y - 27 to
  // y + 27, so its upper part is hidden and the rest shows below the shade.
  pen.fill(circle(x, y, 27));
  solid(
    pen,
    polygon([
      [x - 22, y - 58],
      [x + 22, y - 58],
      [x + 52, y - 8],
      [x - 52, y - 8],
    ]),
    grey,
    undefined,
    2,
  );
}

const figure = (pen: Pen, person: Person, [x, y]: Point, size: number, pose: Posed, more?: (pen: Pen) => void): void =>
  lay(
    pen,
    sheet(pen, own => {
      // Moving before scaling keeps x and y in the units of the picture. Person and extras share
      // this sheet, so `more` draws in the person's coordinates, and the dark halo surrounds both
      // together.
      own.translate(x, y);
      own.scale(size, size);
      drawPosed(own, person, pose);
      more?.(own);
    }),
    { halo: { color: dark, blur: 10 } },
  );

/** One arm is stretched up to the lamp. */
const reachingUp: Posture = {
  ...{ yaw: 14, pitch: -12, turn: 8, tilt: 4 },
  right: hangs(-1),
  left: { elbow: [196, 236], wrist: [176, 74], hand: 'fist', layer: 'over' },
};

const rollingPin = (): Picture =>
  strip(
    pen => {
      lamp(pen, [214, 150]);
      figure(pen, townspeople.zhaoshen, [130, 250], 0.62, { posture: reachingUp, mood: 'determined' }, own => {
        withSavedPen(own, () => {
          // The pin is placed so that its far end touches the bulb. That end, 0,-222, turns and
          // moves to about 159,-182 and then, with the scale of 0.62 and the place 130,250, to
          // about 229,137. The bulb is at 214,150 with a radius of 27.
          own.translate(146, 40);
          own.rotate(0.06);
          const wood: Tones = { light: '#ffffff', base: '#d9d4ea', dark: '#8f8ab0', line: dark };
          solid(own, roundRect(-8, -64, 16, 140, 8), wood, undefined, 3);
          solid(own, roundRect(-21, -190, 42, 150, 12), wood, undefined, 3);
          solid(own, roundRect(-8, -222, 16, 36, 8), wood, undefined, 3);
        });
      });
    },
    () => {},
    1.25,
  );

const onTheBus = (): Picture =>
  strip(
    pen => {
      lamp(pen, [246, 128]);
      // The driver is drawn before the bus, so the bus covers whatever of him reaches below its
      // roof.
      figure(pen, townspeople.xinsiji, [150, 100], 0.28, { posture: reachingUp, mood: 'happy' });
      // The bus, with its lit windows.
      solid(
        pen,
        blob(['-60,506 -40,486 300,486 352,500', '352,500 372,560 372,760', '372,760 -60,760', '-60,760 -60,506']),
        grey,
        [
          [0, 480],
          [300, 720],
        ],
        3,
      );
      for (const x of [-30, 74, 178]) {
        pen.fillStyle = '#ffffff';
        pen.fill(roundRect(x, 528, 88, 80, 10));
        pen.lineWidth = 4;
        pen.strokeStyle = dark;
        pen.stroke(roundRect(x, 528, 88, 80, 10));
      }
      pen.fillStyle = '#ffffff';
      pen.fill(roundRect(288, 528, 66, 110, 12));
      // This stroke uses the width and the colour that the loop over the windows has left on the
      // pen.
      pen.stroke(roundRect(288, 528, 66, 110, 12));
      inkLine(pen, '-60,650 150,650 372,650', 7, dark, { start: 1, end: 1 });
    },
    () => {},
    1.25,
  );

/** Both arms hold somebody up. The man is seen from behind and looks up past her. */
const lifting: Posture = { ...postures.workingFromBehind, yaw: 72, pitch: -10, tilt: -4 };

const lifted = (): Picture =>
  strip(
    pen => {
      lamp(pen, [218, 142]);
      figure(pen, townspeople.xulaoshi, [150, 96], 0.42, { posture: reachingUp, mood: 'smile' });
      // He follows her and is thus in front, with his raised arms over her figure.
      figure(pen, townspeople.liangxiansheng, [166, 306], 0.52, { posture: lifting, mood: 'smile' });
    },
    () => {},
    1.25,
  );

/**
 * The list holds the functions themselves, not finished pictures, and `as const` fixes their
 * number and order in the type.
 */
export const lampsLit = [rollingPin, onTheBus, lifted] as const;
