/** Before a locked house in the rain: grass along the wall, an old blanket, and a key. */
import { picture, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { lampPost } from '../space/fittings';
import { box, flat, pillow, put, turned, type Painter } from '../space/forms';
import { clouded, solidPaint, tiles, wood } from '../space/paints';
import { tuft } from '../things/clues';
import { at, staged, type StageSet } from '../things/stageSet';
import { paintCloth } from './recipes/cloth';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';
import { rainfall } from './scenes/photograph';

const folder = 'active_new/chapter6_to_10/house_entrance';

const bricks: Painter = (pen, w, h) => {
  tiles('#8578ac', 62, { tall: 28, joint: '#4a4478', shift: true, vary: 0.16 })(pen, w, h);
  pen.fillStyle = gradient(pen, [0, 0], [0, h], [faded('#2a2858', 0.1), faded('#2a2858', 0.45)]);
  pen.fillRect(0, 0, w, h);
};

const leaf: Painter = (pen, w, h) => {
  wood('#5f7a94', { upright: true, board: 58 })(pen, w, h);
  pen.lineWidth = 4;
  pen.strokeStyle = faded('#191f48', 0.5);
  pen.stroke(roundRect(22, 30, w - 44, h * 0.4, 6));
  pen.fillStyle = gradient(pen, [0, 40], [0, h * 0.4], ['#3d4a86', '#6f6ab0', '#e0a878']);
  pen.fill(roundRect(32, 40, w - 64, h * 0.4 - 20, 4));
  pen.fillStyle = '#4b6580';
  pen.fillRect(w / 2 - 4, 36, 8, h * 0.4 - 12);
  pen.fillStyle = '#d8b273';
  pen.fill(roundRect(w * 0.28, h * 0.68, w * 0.44, 14, 6));
};

const soil: Painter = (pen, w, h) => {
  clouded(pen, w, h, '#4a3f5c', 0.3);
  for (let i = 0; i < 90; i++) {
    pen.fillStyle = mix('#2f2a48', '#8a7a8c', ((i * 37) % 10) / 10);
    pen.fill(ellipse((i * 173) % w, (i * 59) % h, 3 + (i % 5), 2 + (i % 3)));
  }
};

const entrance: StageSet = {
  solids: [
    flat([-9, 4.6, 1], [18, 0, 0], [0, -8, 0], { paint: bricks, gloss: 0.1 }, 0.4),
    flat([-9, -2.7, 1.1], [18, 0, 0], [0, -1, -6], { paint: tiles('#6f6ca4', 120, { tall: 70 }), gloss: 0.6, mirror: 0.3 }, 0.5),
    // The door; its lock is on the left.
    ...[842, 1198].map(x => box(at(x, 640, 0.7), [0.3, 5.9, 0.5], solidPaint('#c9bfe0'))),
    box(at(1020, 70, 0.7), [3.86, 0.36, 0.5], solidPaint('#c9bfe0')),
    pillow(at(1020, 632, 0.85), [3.34, 5.6, 0.3], 0.05, '#5f7a94', { front: { paint: leaf, gloss: 0.3 } }),
    pillow(at(890, 388, 0.62), [0.34, 0.8, 0.14], 0.06, { paint: '#d8b273', metal: true, gloss: 0.8 }),
    put(turned([0, 0, 0], '0.13,0 0.14,0.05 0.1,0.2 0.001,0.24', { paint: '#f0d090', metal: true, gloss: 1 }), at(890, 384, 0.5), {
      nod: 90,
    }),
    box(at(1020, 690, 0), [4.3, 0.44, 1.8], { paint: solidPaint('#8f88bc'), gloss: 0.3 }),
    flat(at(1262, 200, 0.9), [1.2, 0, 0], [0, -0.62, 0], {
      paint: (pen, w, h) => {
        pen.fillStyle = '#3f5aa8';
        pen.fill(roundRect(0, 0, w, h, 6));
        write(pen, '桂花弄 12', w / 2, h / 2 + 1, { size: 22, font: fonts.sansBold, color: '#ffffff' });
      },
    }),
    // The bed of grass
    box(at(420, 600, 0.2), [6.6, 2, 1.7], { paint: tiles('#9a90c0', 110, { tall: 50, joint: '#5a5488' }), gloss: 0.2 }),
    flat(at(96, 392, 0.9), [6.5, 0, 0], [0, -0.24, -1.5], { paint: soil }, 0.3),
    put(lampPost(5.6, true), at(1400, 680, -0.4)),
  ],
  lamps: [
    { at: [6.1, 2, -1.4], color: '#ffc27a', power: 30, size: 0.5, halo: 2.4 },
    { at: [-4, 4, -6], color: '#a8b0ff', power: 52, size: 1.6 },
  ],
  air: { above: '#4c4c90', below: '#3d3870' },
  after: pen => rainfall(pen, 260, 0.34),
};

/** Its roots are at its foot. */
const grass = (width: number, high: number, seed: number): Recipe =>
  sketch(width, high, pen => {
    for (const [x, size, more] of [
      [0.5, 1, 0],
      [0.3, 0.84, 20],
      [0.7, 0.8, 40],
      [0.82, 0.6, 60],
      [0.18, 0.6, 80],
    ] as const)
      tuft(pen, x * width, high - 3, (high - 6) * size, seed + more);
    // No blade ends at the edge of the picture.
    pen.globalCompositeOperation = 'destination-in';
    pen.fillStyle = gradient(
      pen,
      [0, 0],
      [width, 0],
      [faded('#000000', 0), '#000000', '#000000', '#000000', '#000000', faded('#000000', 0)],
    );
    pen.fillRect(0, 0, width, high);
  });

const hole = (pen: Pen): void => {
  pen.fillStyle = '#ffe7a8';
  pen.fill(circle(4.5, 3, 3));
  pen.fill(shape('M 3,3 L 6,3 L 6,6 L 3,6 Z'));
};

export default {
  [`${folder}/di.jpg`]: () => staged(entrance),
  [`${folder}/1.png`]: grass(165, 88, 2),
  [`${folder}/2.png`]: grass(84, 124, 5),
  [`${folder}/3.png`]: grass(140, 134, 8),
  [`${folder}/blanket.png`]: sketch(378, 66, pen => {
    paintCloth(pen, [4, 4, 370, 56], { color: '#b08a9c', stripes: [0.2, 0.5, 0.8], stripe: '#7a5a8c', seed: 7 });
  }),
  [`${folder}/img_key.png`]: () =>
    picture(39, 7, pen => {
      pen.lineWidth = 2;
      pen.strokeStyle = '#ffd98a';
      pen.stroke(circle(4, 3.5, 2.4));
      pen.fillStyle = '#ffd98a';
      pen.fillRect(6, 2.6, 31, 2);
      pen.fillRect(29, 4, 2.4, 3);
      pen.fillRect(34, 4, 2.4, 3);
    }),
  [`${folder}/img_key_zheng.png`]: sketch(9, 6, hole),
} satisfies Recipes;
