/** Pictures for the rewards of the sweet encounters: the light round a reward, the rolling die, and the progress bar. */
import { clipped, newPen, shadowed, withSavedPen } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, ellipse, roundRect, shape, spark } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { heroes } from '../figures/people';
import { roundPortrait } from '../figures/portraits';
import { ownFile, type Recipe, type Recipes } from '../pack/recipe';
import { face, stone } from './recipes/board';
import { write } from './recipes/letters';
import { downwards, gold, sketch, type Box } from './recipes/sketch';
import { paintBow, paintVelvet, satins } from './recipes/satin';
import { behind } from './scenes';
import { fill } from './scenes/things';

const folder = 'sweet_encounter';

/**
 * A light that runs round a reward, in twenty frames. The game shows the frames a quarter larger behind the reward, and clips them to the
 * row.
 */
const shine = (frame: number): Recipe =>
  sketch(100, 100, pen => {
    const turn = (frame / 20) * Math.PI * 2;
    const strength = 0.7 + 0.15 * Math.sin(turn * 2);
    fill(
      pen,
      circle(50, 50, 40),
      roundGradient(pen, [50, 50], 40, [
        [0.66, faded('#ffc24a', strength)],
        [1, faded('#ffc24a', 0)],
      ]),
    );
    for (let behind = 26; behind >= 0; behind--) {
      const angle = turn - behind * 0.05;
      fill(pen, circle(50 + 31 * Math.cos(angle), 50 + 31 * Math.sin(angle), 3.6 - behind * 0.11), faded('#fff8dc', 0.9 - behind / 30));
    }
  });

/** A frame of the rolling die. */
const tumbling = (frame: number): Recipe =>
  sketch(260, 260, pen => {
    const one = face(((frame * 5) % 6) + 1)() as ReturnType<typeof newPen>['canvas'];
    for (const [late, alpha] of [
      [0.34, 0.2],
      [0.17, 0.35],
      [0, 1],
    ] as const)
      withSavedPen(pen, () => {
        pen.globalAlpha = alpha;
        pen.translate(130, 130 - 16 * Math.abs(Math.sin((frame / 6) * Math.PI * 2)));
        pen.rotate((frame / 6 - late) * Math.PI * 2);
        pen.scale(0.84, 0.84 * (0.8 + 0.2 * Math.cos((frame / 6) * Math.PI * 4)));
        pen.drawImage(one, -130, -130);
      });
  });

const stamped = (width: number, height: number, text: string): Recipe =>
  sketch(width, height, pen => {
    const box: Box = [4, 4, width - 8, height - 10];
    fill(pen, roundRect(...box, 18), faded('#1d1940', 0.46));
    pen.translate(width / 2, height / 2);
    pen.rotate(-0.2);
    pen.lineWidth = 2.6;
    pen.strokeStyle = '#ffe2a8';
    pen.stroke(roundRect(-44, -18, 88, 36, 8));
    write(pen, text, 0, 0, { size: 22, color: '#ffe9b8' });
  });

const place = (ready: boolean): Recipe =>
  sketch(116, 124, pen => {
    const box: Box = [8, 7, 100, 106];
    const form = roundRect(...box, 20);
    if (ready) glow(pen, [58, 60], 62, '#ffb85a', 1);
    shadowed(pen, { color: faded(colours.shadow, 0.4), blur: 6, down: 3 }, () =>
      fill(pen, form, downwards(pen, box, ready ? ['#fff6da', '#ffd998', '#eeb063'] : ['#ffffff', '#efe9ff', '#cfc3f2'])),
    );
    pen.lineWidth = 2;
    pen.strokeStyle = ready ? gold(pen, box) : '#b4a6ee';
    pen.stroke(form);
    clipped(pen, form, () => fill(pen, roundRect(8, 84, 100, 30, 0), ready ? faded('#b5602e', 0.28) : faded('#8f7df0', 0.24)));
  });

const bar = (stops: readonly string[]): Recipe =>
  sketch(588, 12, pen => {
    fill(pen, roundRect(0, 0, 588, 12, 6), gradient(pen, [0, 0], [0, 12], stops));
    fill(pen, roundRect(4, 2, 580, 3, 1.5), faded('#ffffff', 0.35));
  });

/** The background of the wardrobe. Its curtains at both sides are outside a stage of 1280 points. */
const fittingRoom: Recipe = sketch(1560, 720, pen => {
  pen.drawImage(behind('theatre'), 0, 0);
  fill(
    pen,
    roundRect(0, 0, 1560, 720, 0),
    gradient(pen, [0, 0], [0, 720], [faded('#2a1c50', 0.72), faded('#3d2a6c', 0.5), faded('#241a48', 0.82)]),
  );
  for (const x of [420, 780, 1140]) glow(pen, [x, 330], 420, '#ffcfa0', 0.42);
  fill(pen, ellipse(780, 690, 820, 90), faded('#ffd9b8', 0.16));
  for (const [x, width] of [
    [-60, 190],
    [1430, 190],
  ] as const)
    paintVelvet(pen, [x, -10, width, 760], 4, ['#b04a86', '#4a1c50']);
  pen.lineWidth = 7;
  pen.strokeStyle = gradient(pen, [120, 0], [1440, 0], ['#b98f52', '#fff3d2', '#d8b273', '#fff3d2', '#b98f52']);
  pen.stroke(shape('M 120,10 L 1440,10'));
  for (const x of [58, 1502]) paintBow(pen, x, 330, 0.5, satins.rose); // bows that hold the curtains
  for (let i = 0; i < 26; i++) fill(pen, spark((i * 211) % 1500, (i * 97) % 620, 4 + (i % 4) * 3), faded('#fff3d2', 0.35));
});

export default {
  // The first stone is the start. The heroes' heads stand on the other special stones.
  ...Object.fromEntries(
    (['violet', 'rose', 'blue', 'gold'] as const).map((kind, i): [string, Recipe] => [`${folder}/chess_${i + 1}.png`, stone(kind)]),
  ),
  ...Object.fromEntries(Array.from({ length: 20 }, (_, i): [string, Recipe] => [`${folder}/reward_${i}.png`, shine(i)])),
  ...Object.fromEntries(Array.from({ length: 6 }, (_, i): [string, Recipe] => [`${folder}/ani_${i}.png`, tumbling(i)])),
  ...Object.fromEntries(
    heroes.map((hero, i): [string, Recipe] => [`${folder}/chip_${i + 1}.png`, () => roundPortrait(hero, { size: 132, mood: 'smile' })]),
  ),
  [`${folder}/duck_shine.png`]: sketch(176, 160, pen => {
    glow(pen, [88, 82], 80, '#ffc46a', 1);
    pen.translate(88, 82);
    for (let i = 0; i < 12; i++) {
      pen.rotate(Math.PI / 6);
      fill(
        pen,
        shape('M -5,-40 L 5,-40 L 2,-78 L -2,-78 Z'),
        gradient(pen, [0, -40], [0, -78], [faded('#fff3d2', 0.8), faded('#fff3d2', 0)]),
      );
    }
  }),
  [`${folder}/img_getReward.png`]: stamped(150, 150, '已获得'),
  [`${folder}/chip_already_icon.png`]: stamped(116, 124, '已领'),
  [`${folder}/chip_default_bg.png`]: place(false),
  [`${folder}/chip_receive.png`]: place(true),
  [`${folder}/progress_chip.png`]: bar(['#a99fd8', '#cfc7ee', '#bdb3e4']),
  [`${folder}/progress_chip$bar.png`]: bar(['#ffd3de', '#f58fa8', '#de6488']),
  [`${folder}/exchangeClothe/bg.png`]: ownFile(fittingRoom),
  [`${folder}/exchangeClothe/img_border.png`]: sketch(160, 52, pen => {
    const box: Box = [5, 4, 150, 40];
    shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 5, down: 2 }, () =>
      fill(pen, roundRect(...box, 20), downwards(pen, box, ['#6a5fae', '#453d84', '#2b2658'])),
    );
    pen.lineWidth = 1.8;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(roundRect(...box, 20));
  }),
} satisfies Recipes;
