/** Pictures for feeding the cat, for the bank card below its bowl, and for the key by a bed. */
import { clipped, newPen, picture, shadowed, type Pen, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, paw, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { tint } from '../draw/layers';
import { glow, gradient, roundGradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import { seededRandom } from '../draw/random';
import type { Recipe, Recipes } from '../pack/recipe';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../space/forms';
import { nightWindow, plaster, solidPaint, wood } from '../space/paints';
import { view } from '../space/view';
import { key } from '../things/clues';
import { bankCard } from '../things/devices';
import { tableEye, thing, uprightThing } from '../things/studio';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';

/**
 * Makes the pictures of three scenes in two ways of drawing. The bowl, the bag, the key and the
 * cat's corner are built from solids in space and rendered, while the table, the cards, the drawer
 * and the papers are painted flat with a pen. Both ways meet in the table picture, which sets a
 * rendered empty bowl on painted boards. The folder names made here begin the paths of the
 * exported table.
 */
const [feeding, card, drawer] = ['feed_cat_food', 'pick_up_bank_card', 'key_move'].map(name => `active_new/${name}`);

/** A white bowl with a blue line round its rim. */
const bowl = (full: boolean): Solid =>
  together(
    turned([0, 0, 0], '0.62,0 0.7,0.03 0.95,0.3 1.2,0.74 1.24,0.8', { paint: rim, gloss: 0.8 }),
    turned([0, 0, 0], '1.22,0.8 1.12,0.66 0.8,0.3 0.001,0.16', { paint: hollow, shines: 0.7 }),
    ...(full ? [turned([0, 0, 0], '1.16,0.7 0.9,0.86 0.5,0.98 0.001,1.02', { paint: kibble, gloss: 0.1 }, { around: 36 })] : []),
  );
/** Paints the inside of the bowl, darker towards the middle. */
const hollow: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#f6f4ff', '#d8d4ee', '#9c96c4', '#8a84b4']);
  pen.fillRect(0, 0, w, h);
};
/**
 * The bowl names this painter and the other two although they are declared below it. That works
 * because the bowl is built inside recipes, which run after the module has loaded; building one at
 * the top level above these lines would throw.
 */
const rim: Painter = (pen, w, h) => {
  pen.fillStyle = '#fbfaff';
  pen.fillRect(0, 0, w, h);
  pen.fillStyle = '#4a6ad0';
  pen.fillRect(0, h * 0.1, w, h * 0.13);
  pen.fillRect(0, h * 0.3, w, h * 0.03);
};
/**
 * Scatters 1500 overlapping grains, each up to 16 points long. The fixed seed gives the same heap
 * on each run. Every grain takes four numbers in the order x, y, colour, turn, so an added or
 * moved call changes all the grains after it.
 */
const kibble: Painter = (pen, w, h) => {
  pen.fillStyle = '#8a5a38';
  pen.fillRect(0, 0, w, h);
  const random = seededRandom(8);
  for (let i = 0; i < 1500; i++) {
    const [x, y] = [random() * w, random() * h];
    pen.fillStyle = mix('#7a4a2c', '#e0a870', random());
    pen.fill(ellipse(x, y, 8, 5.5, random() * 3));
  }
};

/** The place of the bowl, with a camera that films the cat. */
const stageOfCat = memoized((): Picture => {
  // Depth runs along z: the wall stands at 5.6, the window at 5.5, its posts at 5.4 and the sill
  // at 5.3, each a little in front of the last so that none is hidden in another. The lens sits at
  // height 2.05, the middle of a housing that starts at 1.5 and is 1.1 high. Of the three legs,
  // the one with x 0 takes the other branch of both conditions and bends backwards to z 0.6, which
  // makes a tripod.
  const image = view(
    {
      solids: [
        flat([-13, 0, 5], [26, 0, 0], [0, 0, -14], { paint: wood('#b07c74', { board: 150, lines: 0.5 }), gloss: 0.12, mirror: 0.22 }, 0.4),
        flat([-13, 9, 5.6], [26, 0, 0], [0, -10, 0], plaster('#7f78b4'), 0.5),
        flat([-4.6, 6.4, 5.5], [6.4, 0, 0], [0, -4.6, 0], { paint: nightWindow({ withMoon: true, seed: 3 }), shines: 1.1 }, 0.5),
        ...[-4.7, 1.8].map(x => box([x, 1.7, 5.4], [0.2, 4.9, 0.2], solidPaint('#5a4c88'))),
        box([-1.45, 1.6, 5.3], [6.9, 0.2, 0.5], solidPaint('#6d5f9a')),
        put(
          together(
            pillow([0, 1.5, 0], [1.6, 1.1, 1.3], 0.16, solidPaint('#3a3768')),
            put(turned([0, 0, 0], '0.44,0 0.46,0.5 0.4,0.62 0.3,0.5', { paint: '#24223f', gloss: 0.9 }), [0, 2.05, -0.6], { nod: 90 }),
            ...[-0.7, 0, 0.7].map(x =>
              tube(
                [
                  [0, 1.5, 0],
                  [x * 0.5, 0.8, x ? 0 : 0.3],
                  [x, 0, x ? -0.1 : 0.6],
                ],
                0.07,
                '#4a4676',
              ),
            ),
          ),
          [-4.6, 0, 1.6],
          { turn: -34 },
        ),
        put(pillow([0, 0, 0], [2.2, 0.16, 1.5], 0.07, { paint: '#c8708c' }), [4.6, 0, 2], { turn: 12 }),
      ],
      lamps: [
        { at: [3.4, 6.4, -1], color: '#ffbe80', power: 60, size: 0.8 },
        { at: [-6, 7, -6], color: '#bcbcff', power: 46, size: 1.6 },
      ],
      air: { above: '#57529c', below: '#553f70' },
      eye: tableEye(1560, 720, [780, 480], 26),
    },
    { fine: 1.5 },
  );
  // The corners are darkened directly on the rendered image. As memoized wraps the whole function,
  // this happens once, and later callers share that same picture; whoever paints on it changes it
  // for the others.
  const pen = image.getContext('2d');
  pen.fillStyle = roundGradient(pen, [760, 460], 1000, [faded('#14132c', 0), faded('#14132c', 0.1), faded('#14132c', 0.6)]);
  pen.fillRect(0, 0, 1560, 720);
  return image;
});

/** A bag of cat food. */
const bag: Recipe = () =>
  uprightThing(
    [
      pillow(
        [0, 0, 0],
        [2.7, 3.5, 1.1],
        0.34,
        { paint: '#d8a06a', gloss: 0.3 },
        {
          front: {
            gloss: 0.35,
            // Places are fractions of the face, but letters, bands and the disc have fixed sizes,
            // so another size of bag needs new ones. The disc must come before the paw, which
            // would vanish under it.
            paint: (pen, w, h) => {
              pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#7f8fe0', '#5a62b8', '#3f4088']);
              pen.fillRect(0, 0, w, h);
              pen.fillStyle = '#f4d89a';
              pen.fillRect(0, h * 0.07, w, 5);
              pen.fillRect(0, h * 0.91, w, 5);
              write(pen, '归月号', w / 2, h * 0.2, { size: 50, font: fonts.brush, color: '#ffffff' });
              pen.fillStyle = '#fff6e4';
              pen.fill(circle(w / 2, h * 0.5, 66));
              pen.fillStyle = '#d8905c';
              pen.fill(paw(w / 2, h * 0.5, 88));
              write(pen, '猫　粮', w / 2, h * 0.76, { size: 36, font: fonts.serifBold, color: '#ffffff' });
              write(pen, '七号舱　五斤装', w / 2, h * 0.86, { size: 20, color: '#e0dcff' });
            },
          },
        },
      ),
    ],
    { width: 330, height: 400, foot: [165, 378] },
  );

/**
 * Draws the table below the bowl, with a wet ring. The table fills the lower part of the stage; above its far edge the story's background
 * stays visible.
 */
function underTheBowl(): Picture {
  // The edge is the row where the table begins. The 30 rows above it stay transparent, which lets
  // the background through and gives the shadow of the far edge room to spread.
  const [width, height, edge] = [1560, 572, 30];
  const boards = newPen(width, 900);
  wood('#b07c74', { board: 150, seed: 5 })(boards, width, 900);
  const top = newPen(width, height);
  // Builds the perspective row by row from flat boards 900 high. Halfway down, at depth 0.5, the
  // source row is 899 * 0.725 / 1.225, about 532 and not 450, so the far half holds more wood than
  // the near half. A row is about 1310 points wide at the far edge and nearly 1872 at the bottom,
  // where it runs over both sides of the canvas. Strips 1.6 high overlap the next row, so no seams
  // show.
  for (let y = edge; y < height; y++) {
    const depth = (y - edge) / (height - edge);
    const wide = width * (0.84 + 0.36 * depth);
    // A row further away shows more of the wood.
    top.drawImage(boards.canvas, 0, (899 * (1.45 * depth)) / (1 + 0.45 * depth), width, 1.5, (width - wide) / 2, y, wide, 1.6);
  }
  tint(top.canvas, 'source-over', pen => {
    pen.fillStyle = roundGradient(pen, [800, 240], 1000, [faded('#ffdca8', 0.36), faded('#8a5a80', 0.14), faded('#1d1b3d', 0.62)]);
    pen.fillRect(0, 0, width, height);
    pen.fillStyle = gradient(pen, [0, edge], [0, edge + 8], [faded('#ffe0c8', 0.8), faded('#ffe0c8', 0)]);
    pen.fillRect(0, edge, width, 8);
  });

  // The finished table goes onto a second canvas in one piece. The shadow thus follows its whole
  // outline; cast while the rows were drawn, it would darken each row in turn.
  const pen = newPen(width, height);
  shadowed(pen, { color: faded('#0f0d2c', 0.8), blur: 20 }, () => pen.drawImage(top.canvas, 0, 0));
  pen.lineWidth = 11;
  pen.strokeStyle = faded('#4a2c44', 0.28);
  pen.stroke(ellipse(780, 222, 206, 124));
  // The thin white ring is slightly smaller and lies 2 points to the left and 4 above the dark
  // one, so it reads as light on the water's edge.
  pen.lineWidth = 3;
  pen.strokeStyle = faded('#ffffff', 0.34);
  pen.stroke(ellipse(778, 218, 200, 120));
  // Drawn at 484 by 396, the bowl is 1.1 times its rendered size. Its foot at 220, 230 lands at
  // 432, 383, to the left of the ring's centre and nearer to the viewer, so much of the ring stays
  // in sight.
  pen.drawImage(
    thing([bowl(false)], { width: 440, height: 360, foot: [220, 230], down: 40, shadow: [150, 84], scale: 1 }),
    190,
    130,
    484,
    396,
  );
  return pen.canvas;
}

/**
 * Returns a recipe for a card of the given size, with 10 points of space at the sides, 8 above and
 * 16 below, as the shadow falls downwards: a card of 240 by 150 gives a picture of 260 by 174. The
 * card is finished as a picture of its own first, so that it casts one shadow and its letters
 * none. What more paints lies on top of the card, in the card's own coordinates.
 */
const bankCardOf = (width: number, height: number, more?: (pen: Pen) => void): Recipe =>
  sketch(width + 20, height + 24, pen =>
    shadowed(pen, { color: faded('#1d1230', 0.7), blur: 12, down: 6 }, () =>
      pen.drawImage(
        picture(width, height, pen => {
          bankCard(pen, width, height);
          more?.(pen);
        }),
        10,
        8,
      ),
    ),
  );

/** The bank card with the owner's name and a slip of paper. */
const large = bankCardOf(528, 330, pen => {
  write(pen, 'XIA LI', 54, 292, { size: 27, color: '#ffffff', align: 'left' });
  write(pen, '月见银行', 54, 62, { size: 34, font: fonts.serifBold, color: '#ffffff', align: 'left' });
  // From here to the restore, the origin is the middle of the slip, turned by 0.07 radians or
  // about 4 degrees, so paper and both lines of writing tilt together.
  pen.save();
  pen.translate(374, 176);
  pen.rotate(0.07);
  pen.fillStyle = '#fff3b8';
  pen.fillRect(-104, -66, 208, 132);
  write(pen, '我就爱。', 0, -26, { size: 38, font: fonts.brush, color: '#45406f' });
  write(pen, '别生气。', 0, 26, { size: 38, font: fonts.brush, color: '#45406f' });
  pen.restore();
});

/** Draws an open drawer with a lining, seen from above. */
function openDrawer(): Picture {
  const pen = newPen(1560, 720);
  wood('#7c5070', { board: 0 })(pen, 1560, 720);
  const inner = roundRect(250, 70, 1060, 580, 12);
  clipped(pen, inner, () => {
    pen.fillStyle = gradient(pen, [250, 70], [1310, 650], ['#6f6ab4', '#55509a', '#3d3a78']);
    pen.fillRect(0, 0, 1560, 720);
    pen.lineWidth = 1.6;
    pen.strokeStyle = faded('#e6c384', 0.3);
    // Each step draws two crossing diagonals, which make the diamonds of the lining. They run from
    // y 60 to 660, a little past the drawer on both ends, so the clip hides their tips. The start
    // at -400 lies far to the left because a line leans over 620 points and must still reach the
    // lower left corner.
    for (let x = -400; x < 1560; x += 64) pen.stroke(shape(`M ${x},60 L ${x + 620},660 M ${x + 620},60 L ${x},660`));
    pen.fillStyle = gradient(pen, [0, 70], [0, 190], [faded('#14102c', 0.8), faded('#14102c', 0)]);
    pen.fillRect(0, 0, 1560, 200);
  });
  // The frame is stroked after the clip has ended. Its 16 points lie half inside and half outside
  // the outline; within the clip the outer half would be lost.
  pen.lineWidth = 16;
  pen.strokeStyle = gradient(pen, [250, 70], [1310, 650], ['#4a2c48', '#b08098']);
  pen.stroke(inner);
  glow(pen, [700, 330], 700, '#ffcf9a', 0.24);
  return pen.canvas;
}

export default {
  [`${feeding}/img_bg.jpg`]: stageOfCat,
  // The empty and the full bowl share size, foot and shadow, so the bowl keeps its place when one
  // picture replaces the other. Change these numbers in both lines.
  [`${feeding}/addFood.png`]: () => thing([bowl(false)], { width: 340, height: 240, foot: [170, 160], down: 26, shadow: [130, 40] }),
  [`${feeding}/addFood1.png`]: () => thing([bowl(true)], { width: 340, height: 240, foot: [170, 160], down: 26, shadow: [130, 40] }),
  [`${feeding}/maoliang.png`]: bag,
  [`${card}/bg.jpg`]: underTheBowl,
  [`${card}/small_card.png`]: bankCardOf(240, 150),
  [`${card}/big_card.png`]: large,
  [`${drawer}/bedBoxOne.jpg`]: openDrawer,
  [`${drawer}/emptyPaper.png`]: sketch(330, 230, pen =>
    shadowed(pen, { color: faded('#14102c', 0.7), blur: 14, down: 8 }, () => {
      pen.fillStyle = gradient(pen, [20, 10], [300, 210], ['#fffaf0', '#f0e0d4', '#cdb8b4']);
      pen.fill(polygon('22,20 300,12 312,196 30,206'));
      pen.fillStyle = faded('#8a6a70', 0.25);
      pen.fill(polygon('22,20 300,12 168,112'));
    }),
  ),
  [`${drawer}/key.png`]: () =>
    thing([put(key(), [0, 0, 0], { turn: 14, size: 0.62 })], { width: 240, height: 110, foot: [120, 62], down: 52, shadow: [90, 14] }),
  [`${drawer}/paper.png`]: sketch(520, 470, pen => {
    shadowed(pen, { color: faded('#14102c', 0.75), blur: 20, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [20, 10], [500, 450], ['#fffaf0', '#f6eadc', '#dcc8c0']);
      pen.fill(polygon('24,18 494,12 498,444 18,450'));
    });
    // The fold at y 226 passes between the second line of writing, centred on 180, and the third,
    // on 268.
    pen.fillStyle = faded('#8a6a70', 0.16);
    pen.fillRect(24, 226, 470, 5);
    ['钥匙留给你。', '门不用锁。', '我去看一眼船，', '一会儿就回来。'].forEach((line, i) =>
      write(pen, line, 66, 92 + i * 88, { size: 48, font: fonts.brush, color: '#45406f', align: 'left' }),
    );
  }),
} satisfies Recipes;
