/** Pictures for the dance on the ship: footprints to follow on a dark floor. */
import { shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, polygon, roundRect, shape } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { heroes } from '../figures/people';
import { posed } from '../figures/posed';
import { towards } from '../figures/postures';
import type { Recipe, Recipes } from '../pack/recipe';
import { sketch } from './recipes/sketch';
import { lightAt } from './scenes/light';
import { scene } from './stories/scenes';

const folder = 'activeUI/dance';

/** Draws the print of a dancing shoe, turned outwards: a pointed sole and the heel behind. */
function sole(pen: Pen, x: number, { side, color }: { side: 1 | -1; color: string }): void {
  withSavedPen(pen, () => {
    pen.translate(x, 58);
    pen.rotate(side * 0.2);
    pen.scale(side, 1);
    pen.fillStyle = color;
    pen.fill(shape('M -3,-36 C 9,-35 15,-20 13,-6 C 12,2 8,7 8,13 L -8,13 C -8,6 -12,0 -12,-9 C -12,-24 -10,-36 -3,-36 Z'));
    pen.fill(shape('M -8,17 L 8,17 C 11,34 -11,34 -8,17 Z'));
  });
}

const foot = (tones: readonly [string, string, string], color: string, isWrong = false): Recipe =>
  sketch(120, 120, pen => {
    shadowed(pen, { color: faded('#14132c', 0.6), blur: 8, down: 4 }, () => {
      pen.fillStyle = roundGradient(pen, [48, 40], 76, tones);
      pen.fill(circle(60, 58, 50));
    });
    pen.lineWidth = 3;
    pen.strokeStyle = gradient(pen, [10, 8], [110, 108], ['#fff3d2', '#d8b273', '#fbe7b8']);
    pen.stroke(circle(60, 58, 50));
    sole(pen, 44, { side: -1, color });
    sole(pen, 76, { side: 1, color });
    if (!isWrong) return;
    pen.lineWidth = 9;
    pen.strokeStyle = '#f2476a';
    pen.stroke(shape('M 28,26 L 92,90 M 92,26 L 28,90'));
  });

const arrow = (color: string, isLit: boolean): Recipe =>
  sketch(74, 71, pen => {
    if (isLit) glow(pen, [37, 36], 40, '#ffe2a8', 0.9);
    pen.fillStyle = color;
    pen.fill(polygon('14,36 50,8 62,8 38,36 62,64 50,64'));
  });

/** Draws the ballroom with three cones of light. While the heroine dances it is darker, so that the footprints stand out. */
function floor(strength: number, isDancing: boolean): Picture {
  const pen = scene('ship_ballroom_night_clear')!().getContext('2d');
  if (isDancing) {
    pen.fillStyle = gradient(pen, [0, 0], [0, 720], [faded('#1b1744', 0.62), faded('#2a1c50', 0.3), faded('#3a2450', 0.72)]);
    pen.fillRect(0, 0, 1560, 720);
  }
  for (const [x, color] of [
    [590, '#ffd9a0'],
    [1000, '#b8a4f0'],
    [1400, '#ff9fb4'],
  ] as const) {
    withSavedPen(pen, () => {
      pen.globalCompositeOperation = 'screen';
      pen.fillStyle = gradient(pen, [x, 0], [x, 640], [faded(color, 0.5 * strength), faded(color, 0)]);
      pen.fill(
        polygon([
          [x - 26, 0],
          [x + 26, 0],
          [x + 190, 640],
          [x - 190, 640],
        ]),
      );
      pen.fillStyle = faded(color, 0.24 * strength);
      pen.fill(ellipse(x, 640, 200, 36));
    });
  }
  return pen.canvas;
}

/**
 * The partner from head to foot, on the left of the picture, as the clock and the track of the feet are over its middle. The scene enlarges
 * the picture while the partner comes nearer, so there is room above the head.
 */
const partner: Recipe = sketch(860, 720, pen => {
  const man = posed(heroes[2], {
    width: 860,
    height: 720,
    tall: 1636,
    top: -150,
    aside: 454,
    mood: 'smile',
    posture: towards(heroes[2].looks, 'reaching'),
    light: lightAt('shipBallroom', 580),
  });
  shadowed(pen, { color: faded('#181636', 0.65), blur: 24 }, () => pen.drawImage(man, 0, 0));
});

export default {
  'res/image/hudong/dance_floor.jpg': () => floor(0.8, true),
  'res/chapter/jiubatiaowu.jpg': () => floor(0.6, false),
  [`${folder}/person.png`]: partner,
  [`${folder}/foot.png`]: foot(['#a797f0', '#5c5096', '#322c62'], '#fff3d2'),
  [`${folder}/miss.png`]: foot(['#8a88a4', '#5a5874', '#34334c'], '#c9c8da', true),
  [`${folder}/quan.png`]: sketch(100, 100, pen => {
    pen.lineWidth = 8;
    pen.strokeStyle = faded('#ffe2a8', 0.95);
    pen.shadowColor = '#ffc66b';
    pen.shadowBlur = 10;
    pen.stroke(circle(50, 48, 42));
  }),
  /** The track goes on behind its goal, as the foot has to be dragged to the very end. */
  [`${folder}/drags.png`]: sketch(720, 124, pen => {
    const track = roundRect(4, 4, 662, 116, 58);
    pen.fillStyle = gradient(pen, [0, 0], [670, 0], [faded('#7a5aa8', 0.85), faded('#2b2658', 0.8), faded('#2b2658', 0.8)]);
    pen.fill(track);
    pen.lineWidth = 2.4;
    pen.strokeStyle = faded('#fff3d2', 0.85);
    pen.stroke(track);
    pen.fillStyle = faded('#fff3d2', 0.85);
    pen.fill(polygon('22,62 48,40 58,40 42,62 58,84 48,84'));
  }),
  [`${folder}/jiantou1.png`]: arrow(faded('#cbc0fb', 0.55), false),
  [`${folder}/jiantou2.png`]: arrow('#fff3d2', true),
} satisfies Recipes;
