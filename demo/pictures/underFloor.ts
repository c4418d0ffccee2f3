/** Pictures of a loose floorboard, the chest below, and the cat that sleeps in the chest. */
import { framesOf } from '../../src/core/figures/FrameAnimTable';
import { blurred, clipped, newPen, picture, shadowed, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, polygon, roundRect, shape } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import { sittingCat } from '../figures/cat';
import { drawPuppet } from '../figures/puppet';
import type { Recipe, Recipes } from '../pack/recipe';
import { put } from '../space/forms';
import { wood } from '../space/paints';
import { chest } from '../things/chest';
import { thing } from '../things/studio';
import { sequence } from './recipes/motion';
import { sketch } from './recipes/sketch';

const floor = 'active_new/pry_floor';
const cat = 'active_new/pick_up_cat';
const [wide, high] = [1560, 720];

/** The floorboards from above, with the light of a window. */
const planks = memoized((): Picture =>
  picture(wide, high, pen => {
    wood('#a8745c', { board: 78, seed: 9 })(pen, wide, high);
    pen.fillStyle = roundGradient(pen, [640, 300], 1000, [faded('#ffe0b0', 0.32), faded('#8a5a80', 0.12), faded('#1d1b3d', 0.62)]);
    pen.fillRect(0, 0, wide, high);
  }),
);

/** The place of the missing board. */
const hole = [401, 303, 735, 392] as const;

function slipper(pen: Pen, x: number, y: number, lean: number): void {
  pen.save();
  pen.translate(x, y);
  pen.rotate(lean);
  pen.scale(1.25, 1.25);
  shadowed(pen, { color: faded('#1d1230', 0.7), blur: 12, down: 7 }, () => {
    pen.fillStyle = '#f0dcc8';
    pen.fill(ellipse(0, 0, 33, 78));
  });
  pen.fillStyle = gradient(pen, [-36, -70], [36, 0], ['#f2a8b8', '#d87894']);
  pen.fill(shape('M -36,-6 Q -44,-80 0,-84 Q 44,-80 36,-6 Q 0,-26 -36,-6 Z'));
  pen.restore();
}

const ground: Recipe = () =>
  picture(wide, high, pen => {
    pen.drawImage(planks(), 0, 0);
    // a round carpet in the corner, and two slippers, one without a sole
    pen.fillStyle = gradient(pen, [1240, 0], [1560, 300], ['#7a78c8', '#5450a0']);
    pen.fill(ellipse(1500, 60, 300, 250));
    pen.lineWidth = 10;
    pen.strokeStyle = faded('#e6c384', 0.8);
    pen.stroke(ellipse(1500, 60, 270, 222));
    slipper(pen, 214, 206, -0.5);
    slipper(pen, 310, 168, 0.16);
    pen.globalCompositeOperation = 'destination-out';
    pen.fillRect(...hole);
  });

const hollow: Recipe = () =>
  picture(958, 609, pen => {
    pen.fillStyle = gradient(pen, [0, 180], [0, 609], ['#120c20', '#2c1c38', '#3c2846']);
    pen.fillRect(0, 0, 958, 609);
    pen.drawImage(thing([chest()], { width: 640, height: 420, foot: [320, 310], down: 52, shadow: [250, 130] }), 168, 200);
    for (const [x0, x1] of [
      [120, 190],
      [855, 790],
    ] as const) {
      pen.fillStyle = gradient(pen, [x0, 0], [x1, 0], [faded('#0c0818', 0.95), faded('#0c0818', 0)]);
      pen.fillRect(Math.min(x0, x1), 217, Math.abs(x1 - x0), 392);
    }
    pen.fillStyle = gradient(pen, [0, 217], [0, 300], [faded('#0c0818', 0.95), faded('#0c0818', 0)]);
    pen.fillRect(120, 217, 735, 83);
  });

/** The loose part of the floor, with a gap all round. */
const board: Recipe = () =>
  picture(735, 394, pen => {
    const [width, height] = [735, 394];
    wood('#b27c60', { upright: true, board: 92, seed: 4 })(pen, width, height);
    for (const y of [44, height - 92])
      shadowed(pen, { color: faded('#2a1630', 0.6), blur: 7, down: 4 }, () => {
        pen.fillStyle = gradient(pen, [0, y], [0, y + 48], ['#cf9a78', '#b47c60', '#94604c']);
        pen.fill(roundRect(26, y, width - 52, 48, 5));
      });
    pen.fillStyle = '#7a5434';
    for (const y of [68, height - 68]) for (let x = 46; x < width; x += 92) pen.fill(circle(x, y, 5));
    pen.fillStyle = roundGradient(pen, [640 - hole[0], 300 - hole[1]], 1000, [
      faded('#ffe0b0', 0.3),
      faded('#8a5a80', 0.1),
      faded('#1d1b3d', 0.5),
    ]);
    pen.fillRect(0, 0, width, height);
    pen.lineWidth = 11;
    pen.strokeStyle = faded('#1c1024', 0.9);
    pen.strokeRect(0, 0, width, height);
    pen.lineWidth = 2.4;
    pen.strokeStyle = faded('#ffe4c8', 0.55);
    pen.stroke(shape(`M 8,${height - 8} L 8,8 L ${width - 8},8`));
  });

/** The light that shines through the gap. */
const gap = sketch(735, 292, pen => {
  blurred(pen, 9, () => {
    pen.lineWidth = 26;
    pen.strokeStyle = faded('#ffd98a', 0.75);
    pen.stroke(shape('M 250,288 L 600,288'));
  });
  pen.fillStyle = gradient(pen, [230, 0], [620, 0], [faded('#fff0c8', 0), '#fff0c8', '#ffffff', '#fff0c8', faded('#fff0c8', 0)]);
  pen.fill(ellipse(425, 288, 195, 4));
});

const knife = sketch(422, 161, pen => {
  pen.translate(211, 80);
  pen.rotate(0.3);
  pen.translate(-195, -30);
  shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 10, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [0, 6], [0, 54], ['#ffffff', '#d4d8ee', '#8f96bc']);
    pen.fill(shape('M 0,40 Q 30,8 90,8 L 220,10 L 220,48 L 40,52 Q 12,52 0,40 Z'));
  });
  pen.fillStyle = '#d8b273';
  pen.fill(roundRect(214, 4, 20, 50, 7));
  pen.fillStyle = gradient(pen, [0, 8], [0, 50], ['#8a5a78', '#5a3050', '#3c1e3c']);
  pen.fill(roundRect(232, 9, 156, 40, 18));
});

/** The chest in the light from above, as the background of the next scene. */
const found = (open: boolean): Picture => {
  const pen = newPen(wide, high);
  pen.filter = 'blur(5px)';
  pen.drawImage(planks(), -200, -120, 1960, 905);
  pen.filter = 'none';
  pen.fillStyle = roundGradient(pen, [780, 380], 900, [faded('#ffd9a0', 0.2), faded('#2a1c48', 0.5), faded('#14132c', 0.9)]);
  pen.fillRect(0, 0, wide, high);
  if (!open) pen.drawImage(thing([chest()], { width: 900, height: 660, foot: [450, 500], down: 24, shadow: [284, 82], scale: 1 }), 330, 60);
  glow(pen, [780, 250], 620, '#ffe2a0', 0.28);
  return pen.canvas;
};

/** The chest alone, which stands on the right beside the cat. */
const standing = (open: boolean): Recipe =>
  open
    ? () =>
        thing([put(chest({ open }), [0, 0, 0], { size: 0.92 })], { width: 490, height: 520, foot: [245, 440], down: 24, shadow: [222, 54] })
    : () => thing([put(chest(), [0, 0, 0], { size: 0.92 })], { width: 740, height: 480, foot: [498, 395], down: 24, shadow: [222, 54] });

/** A part of the cat, by the slots of the figure. All parts together show the whole cat. */
const partOfCat = (width: number, height: number, ...slots: readonly string[]): Recipe =>
  sketch(width, height, pen => {
    pen.translate(224, 410);
    pen.scale(1.58, 1.58);
    drawPuppet(pen, {
      ...sittingCat,
      slots: Object.fromEntries(Object.entries(sittingCat.slots).filter(([name]) => slots.includes(name))),
    });
  });

export default {
  [`${floor}/bg.png`]: ground,
  [`${floor}/bg_2.png`]: hollow,
  [`${floor}/bg_1.png`]: gap,
  [`${floor}/floor.png`]: board,
  [`${floor}/loght.png`]: sketch(900, 500, pen => {
    blurred(pen, 16, () => {
      pen.fillStyle = gradient(pen, [0, 0], [620, 420], [faded('#ffe8c0', 0.3), faded('#ffe8c0', 0)]);
      for (const x of [40, 250, 460])
        pen.fill(
          polygon([
            [x, 20],
            [x + 130, 20],
            [x + 370, 470],
            [x + 200, 470],
          ]),
        );
    });
  }),
  [`${floor}/knife.png`]: knife,
  'res/image/hudong/baoxiang.jpg': () => found(false),
  'res/image/hudong/pick_up_cat.jpg': () => {
    const pen = found(true).getContext('2d');
    pen.drawImage(thing([chest({ open: true })], { width: 900, height: 780, foot: [450, 620], down: 24, shadow: [284, 82] }), 330, -60);
    // clips the cat at the front edge of the chest
    clipped(pen, roundRect(0, 0, wide, 440, 0), () => {
      pen.translate(780, 512);
      pen.scale(1.62, 1.62);
      drawPuppet(pen, sittingCat, { shown: { shadow: '', eyes: 'shut' } });
    });
    return pen.canvas;
  },
  [`${cat}/bg.jpg`]: () => found(true),
  [`${cat}/close_box.png`]: standing(false),
  [`${cat}/open_box.png`]: standing(true),
  [`${cat}/cat_shadow.png`]: partOfCat(472, 428, 'shadow'),
  [`${cat}/cat_tail.png`]: partOfCat(472, 428, 'tail'),
  [`${cat}/cat_body.png`]: partOfCat(472, 428, 'body', 'leftPaw', 'rightPaw', 'collar'),
  [`${cat}/cat_head.png`]: partOfCat(472, 428, 'leftEar', 'rightEar', 'skull', 'eyes', 'mouth'),
  /** white light that fills the stage and fades */
  ...sequence(
    framesOf('whitelight'),
    [1248, 576],
    (pen, moment) => {
      const strength = Math.min(1, moment * 1.9) * Math.min(1, (1 - moment) * 3.4);
      pen.globalAlpha = strength;
      pen.fillStyle = roundGradient(pen, [620, 380], 300 + 1300 * moment, ['#ffffff', faded('#fffaf0', 0.96), faded('#fff0d0', 0)]);
      pen.fillRect(0, 0, 1248, 576);
      pen.fillStyle = faded('#ffffff', 0.5);
      for (let i = 0; i < 14; i++) {
        const angle = i * 0.449 + moment * 0.7;
        const [x, y] = [Math.cos(angle), Math.sin(angle)];
        const side = 0.05 + (i % 3) * 0.03;
        pen.fill(
          polygon([
            [620, 380],
            [620 + Math.cos(angle - side) * 1400, 380 + Math.sin(angle - side) * 1400],
            [620 + Math.cos(angle + side) * 1400, 380 + Math.sin(angle + side) * 1400],
            [620 + x * 10, 380 + y * 10],
          ]),
        );
      }
    },
    { scale: 0.4 },
  ),
} satisfies Recipes;
