/** Pictures of a locked house in the rain, with grass, an old blanket and a hidden key. */
import { clipped, picture, shadowed, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { lampPost } from '../space/fittings';
import { box, flat, pillow, put, turned, type Painter } from '../space/forms';
import { clouded, solidPaint, tiles, wood } from '../space/paints';
import { tuft } from '../things/clues';
import { at, settingOf, staged, type StageSet } from '../things/stageSet';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';
import { rainfall, type Setting } from './scenes/photograph';

/**
 * Shared by the keys of the export, so all these pictures move together if it changes.
 */
const folder = 'active_new/chapter6_to_10/house_entrance';

/**
 * The factory for tiles returns a painter, which is called at once to lay the bricks. The shade
 * over them has to come second; it deepens from 0.1 at the top to 0.45 at the foot of the wall.
 */
const bricks: Painter = (pen, w, h) => {
  tiles('#8578ac', 62, { tall: 28, joint: '#4a4478', shift: true, vary: 0.16 })(pen, w, h);
  pen.fillStyle = gradient(pen, [0, 0], [0, h], [faded('#2a2858', 0.1), faded('#2a2858', 0.45)]);
  pen.fillRect(0, 0, w, h);
};

/**
 * Paints the front of the door in layers: boards, the frame of the window, glass, bar and metal
 * strip. Most measures derive from the given width and height, so the parts keep their places on a
 * door of another size, while borders and line widths stay fixed.
 */
const leaf: Painter = (pen, w, h) => {
  wood('#5f7a94', { upright: true, board: 58 })(pen, w, h);
  pen.lineWidth = 4;
  pen.strokeStyle = faded('#191f48', 0.5);
  pen.stroke(roundRect(22, 30, w - 44, h * 0.4, 6));
  // a closed curtain, and the reflection of a street lamp in the glass
  const glass = roundRect(32, 40, w - 64, h * 0.4 - 20, 4);
  pen.fillStyle = gradient(pen, [0, 40], [0, h * 0.4], ['#141a3c', '#232a58', '#38396e']);
  pen.fill(glass);
  // The reflection starts at 30, above the glass that begins at 40, and the last fold can pass the
  // right edge. The clip keeps both off the wood.
  clipped(pen, glass, () => {
    // Each fold is 26 wide and runs from light to dark, which gives the flat curtain its waves.
    for (let x = 32; x < w - 32; x += 26) {
      pen.fillStyle = gradient(pen, [x, 0], [x + 26, 0], [faded('#7a78b8', 0.5), faded('#4a4888', 0.3), faded('#1c1c48', 0.5)]);
      pen.fillRect(x, 40, 26, h * 0.4 - 44);
    }
    pen.fillStyle = faded('#ffe2b0', 0.14);
    pen.fill(
      polygon([
        [w * 0.62, 30],
        [w * 0.8, 30],
        [w * 0.6, h * 0.44],
        [w * 0.42, h * 0.44],
      ]),
    );
  });
  // The bar belongs in front of curtain and reflection, so it is painted after the clipped part.
  // Subtracting 4 centres its width of 8.
  pen.fillStyle = '#4b6580';
  pen.fillRect(w / 2 - 4, 36, 8, h * 0.4 - 12);
  pen.fillStyle = '#d8b273';
  pen.fill(roundRect(w * 0.28, h * 0.68, w * 0.44, 14, 6));
};

const soil: Painter = (pen, w, h) => {
  // An even ground first, then 90 pebbles on it.
  clouded(pen, w, h, '#4a3f5c', 0.3);
  // Remainders scatter the pebbles instead of random numbers, so the soil looks the same each
  // time. For i = 1 the shade is 37 % 10 / 10 = 0.7 of the way to the lighter colour, and the
  // radii are 4 and 3. Over all pebbles the radii range from 3 to 7 and from 2 to 4.
  for (let i = 0; i < 90; i++) {
    pen.fillStyle = mix('#2f2a48', '#8a7a8c', ((i * 37) % 10) / 10);
    pen.fill(ellipse((i * 173) % w, (i * 59) % h, 3 + (i % 5), 2 + (i % 3)));
  }
};

/**
 * Used twice: staged turns it into the picture di.jpg, and lockedHouse makes a setting of it.
 * Moving a solid or a lamp therefore changes both, and the tufts in lockedHouse, which have fixed
 * positions, may need to move along.
 */
const entrance: StageSet = {
  solids: [
    flat([-9, 4.6, 1], [18, 0, 0], [0, -8, 0], { paint: bricks, gloss: 0.1 }, 0.4),
    flat([-9, -2.7, 1.1], [18, 0, 0], [0, -1, -6], { paint: tiles('#6f6ca4', 120, { tall: 70 }), gloss: 0.6, mirror: 0.3 }, 0.5),
    // the door, with its lock on the left
    ...[842, 1198].map(x => box(at(x, 640, 0.7), [0.3, 5.9, 0.5], solidPaint('#c9bfe0'))),
    box(at(1020, 70, 0.7), [3.86, 0.36, 0.5], solidPaint('#c9bfe0')),
    pillow(at(1020, 632, 0.85), [3.34, 5.6, 0.3], 0.05, '#5f7a94', { front: { paint: leaf, gloss: 0.3 } }),
    pillow(at(890, 388, 0.62), [0.34, 0.8, 0.14], 0.06, { paint: '#d8b273', metal: true, gloss: 0.8 }),
    put(turned([0, 0, 0], '0.13,0 0.14,0.05 0.1,0.2 0.001,0.24', { paint: '#f0d090', metal: true, gloss: 1 }), at(890, 384, 0.5), {
      nod: 90,
    }),
    box(at(1020, 690, 0), [4.3, 0.44, 1.8], { paint: solidPaint('#8f88bc'), gloss: 0.3 }),
    flat(at(1262, 200, 0.9), [1.2, 0, 0], [0, -0.62, 0], {
      // The plate is painted in its own measures, and the address is centred by half the width and
      // height, so it follows a change of the plate's size.
      paint: (pen, w, h) => {
        pen.fillStyle = '#3f5aa8';
        pen.fill(roundRect(0, 0, w, h, 6));
        write(pen, '桂花弄 12', w / 2, h / 2 + 1, { size: 22, font: fonts.sansBold, color: '#ffffff' });
      },
    }),
    // the bed of grass
    box(at(420, 600, 0.2), [6.6, 2, 1.7], { paint: tiles('#9a90c0', 110, { tall: 50, joint: '#5a5488' }), gloss: 0.2 }),
    flat(at(96, 392, 0.9), [6.5, 0, 0], [0, -0.24, -1.5], { paint: soil }, 0.3),
    put(lampPost(5.6, true), at(1400, 680, -0.4)),
  ],
  lamps: [
    { at: [6.1, 2, -1.4], color: '#ffc27a', power: 30, size: 0.5, halo: 2.4 },
    { at: [-4, 4, -6], color: '#a8b0ff', power: 52, size: 1.6 },
  ],
  air: { above: '#4c4c90', below: '#3d3870' },
  // Belongs to the still picture. lockedHouse puts its own function in this place.
  after: pen => rainfall(pen, 260, 0.34),
};

/** The entrance as a place of the stories, with its grass. The game lets the rain fall over it. */
export const lockedHouse = (): Setting => ({
  ...settingOf(entrance),
  // Stands after the spread and so replaces the entrance's own step, which would draw rain into
  // the picture as well. All tufts grow from the same height of 386; the entries give position,
  // size and seed.
  after: pen => {
    for (const [x, size, seed] of [
      [190, 84, 2],
      [260, 96, 22],
      [395, 118, 5],
      [480, 110, 8],
      [550, 128, 28],
    ] as const)
      tuft(pen, x, 386, size, seed);
  },
});

/** A clump of grass, growing from the lower edge. */
const grass = (width: number, high: number, seed: number): Recipe =>
  sketch(width, high, pen => {
    // Position and size are shares of the picture, and the last value is added to the seed so that
    // no two tufts are alike. In the clump of 165 by 88 the middle tuft stands at 82.5 with the
    // full size of 82, and the next at 49.5 with about 69.
    for (const [x, size, more] of [
      [0.5, 1, 0],
      [0.3, 0.84, 20],
      [0.7, 0.8, 40],
      [0.82, 0.6, 60],
      [0.18, 0.6, 80],
    ] as const)
      tuft(pen, x * width, high - 3, (high - 6) * size, seed + more);
    // fades the blades out at the edges of the picture
    pen.globalCompositeOperation = 'destination-in';
    // In this mode only the opacity of the paint counts, not its colour: blades stay where it is
    // solid and vanish where it is clear. The solid stops in between keep the fading to the outer
    // parts.
    pen.fillStyle = gradient(
      pen,
      [0, 0],
      [width, 0],
      [faded('#000000', 0), '#000000', '#000000', '#000000', '#000000', faded('#000000', 0)],
    );
    // Has to cover the whole picture and come after the last tuft, because this mode also erases
    // whatever lies outside the painted area.
    pen.fillRect(0, 0, width, high);
  });

/** A checked woollen blanket with fringes and a fold. */
const blanket = sketch(378, 66, pen => {
  // One outline serves for the filled cloth and for the clip of its pattern, so the stripes end
  // exactly at its edge.
  const wool = shape('M 34,9 Q 120,3 196,8 Q 276,13 346,6 L 364,48 Q 280,57 190,51 Q 96,46 14,55 Z');
  pen.lineWidth = 1.6;
  pen.strokeStyle = '#f2d2c4';
  // Fifteen threads on each short side. The share runs from 0 to 1 and follows the slanting edges,
  // on the left from (34, 10) to (14, 55). They are drawn before the cloth, which then covers
  // their roots.
  for (let i = 0; i <= 14; i++) {
    const part = i / 14;
    pen.stroke(
      shape(`M ${34 - 20 * part},${10 + 45 * part} l -10,${2 + (i % 3)} M ${346 + 18 * part},${7 + 41 * part} l 10,${2 + (i % 2) * 2}`),
    );
  }
  shadowed(pen, { color: faded('#14102c', 0.6), blur: 7, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [0, 4], [378, 60], ['#d97a86', '#b8586e', '#7c3f62']);
    pen.fill(wool);
  });
  // Stripes, bands and fold are drawn beyond the outline for simplicity of their shapes and cut to
  // the cloth here.
  clipped(pen, wool, () => {
    for (let x = 40; x < 370; x += 44)
      for (const [from, width, color] of [
        [x, 15, faded('#4a2a58', 0.42)],
        [x + 24, 3, faded('#ffe2c8', 0.6)],
      ] as const) {
        // Lets the stripes spread towards the lower edge. One that starts at 40 ends at 40 - 6 -
        // 15 = 19, one at 250 falls straight, and one at 348 ends at 357.8.
        const foot = from - 6 + (from - 190) * 0.1;
        pen.fillStyle = color;
        pen.fill(shape(`M ${from},0 l ${width},0 L ${foot + width},66 l ${-width},0 Z`));
      }
    // The bands across are translucent like the stripes, so the crossings become darker and make
    // the checks.
    for (const y of [15, 38]) {
      pen.fillStyle = faded('#4a2a58', 0.36);
      pen.fillRect(0, y, 378, 7);
      pen.fillStyle = faded('#ffe2c8', 0.5);
      pen.fillRect(0, y + 11, 378, 1.8);
    }
    // Dark turns into light within a few points, which reads as a raised fold; both ends are
    // clear, so it blends into the pattern.
    pen.fillStyle = gradient(
      pen,
      [228, 0],
      [282, 0],
      [faded('#2a1438', 0), faded('#2a1438', 0.55), faded('#ffe8dc', 0.45), faded('#ffe8dc', 0)],
    );
    pen.fill(shape('M 236,0 L 268,0 L 286,66 L 240,66 Z'));
  });
});

/**
 * The circle fills the height of 6, and the square below its middle gives the round shape a
 * straight foot 3 points wide.
 */
const hole = (pen: Pen): void => {
  pen.fillStyle = '#ffe7a8';
  pen.fill(circle(4.5, 3, 3));
  pen.fill(shape('M 3,3 L 6,3 L 6,6 L 3,6 Z'));
};

export default {
  // Wrapped in a function so that the stage is only built when this picture is asked for.
  [`${folder}/di.jpg`]: () => staged(entrance),
  [`${folder}/1.png`]: grass(165, 88, 2),
  [`${folder}/2.png`]: grass(84, 124, 5),
  [`${folder}/3.png`]: grass(140, 134, 8),
  [`${folder}/blanket.png`]: blanket,
  // The shaft covers 2.6 to 4.6 in height and the two teeth start at 4, so they overlap it and
  // leave no gap. They end at 7, the lower edge of the picture.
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
