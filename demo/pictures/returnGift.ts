/** Pictures for a gift from a hero: a box that opens in a ring of light, a card with his name, and petals. */
import { blurred, shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, heart, roundRect, shape, spark } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Recipe, Recipes } from '../pack/recipe';
import { button } from './recipes/buttons';
import { paintCasket } from './recipes/caskets';
import { sparkle } from './recipes/letters';
import { paintPlate } from './recipes/panels';
import { paintBow, satins } from './recipes/satin';
import { sketch, type Box } from './recipes/sketch';

const folder = 'chuyouNew/heroFoster/showReturnGift';

/**
 * Both states share the canvas size and the place of the casket, so the open picture lines up with
 * the closed one.
 */
const box = (open: boolean): Recipe =>
  sketch(440, 420, pen => {
    // This light comes before the casket and shines from behind it. The second one comes after and
    // lies over the casket, but still under the bow.
    if (open) glow(pen, [220, 190], 200, '#ffe3b0', 0.9);
    paintCasket(pen, 220, 264, 3, { lacquer: 'rose', open });
    if (open) glow(pen, [220, 234], 110, '#fff3d2', 0.8);
    paintBow(pen, 220, open ? 284 : 246, open ? 0.5 : 0.8, satins.violet, { tails: !open });
  });

/**
 * The outline is centred on 0,0 with its tip at the bottom and a notch at the top. Size 10 puts
 * the tip at 0,10, the upper points at 1.4 to either side and -10, and the notch at 0,-7.8.
 */
const petal = (size: number): ReturnType<typeof shape> =>
  shape(
    `M 0,${size} C ${size * 0.9},${size * 0.4} ${size * 0.7},${-size * 0.8} ${size * 0.14},${-size} L 0,${-size * 0.78} L ${-size * 0.14},${-size} C ${-size * 0.7},${-size * 0.8} ${-size * 0.9},${size * 0.4} 0,${size} Z`,
  );

/**
 * The petal is painted around the current origin, so callers move and turn the pen first. The
 * gradient runs over the same height as the outline.
 */
function paintPetal(pen: Pen, size: number): void {
  pen.fillStyle = gradient(pen, [0, -size], [0, size], ['#fff0f5', '#ffb7cd', '#e5769c']);
  pen.fill(petal(size));
}

function blossom(pen: Pen, x: number, y: number, size: number, turn: number): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.rotate(turn);
    for (let i = 0; i < 5; i++) {
      // These turns add up, 72 degrees for each petal. The inner saved pen undoes the shift after
      // each petal, so the next turn is again around the centre of the blossom.
      pen.rotate((Math.PI * 2) / 5);
      withSavedPen(pen, () => {
        // At size 50 the petal is moved out by 28 and is 26 long to either end, so it reaches from
        // 2 to 54 away from the centre, with its tip inwards.
        pen.translate(0, -size * 0.56);
        paintPetal(pen, size * 0.52);
      });
    }
    // The centre comes last, to cover the place where the tips of the petals meet.
    pen.fillStyle = roundGradient(pen, [0, 0], size * 0.24, ['#fff6d0', '#f4b860']);
    pen.fill(circle(0, 0, size * 0.2));
  });
}

/** A branch that reaches into the picture from the right. */
const branch: Recipe = sketch(300, 360, pen => {
  pen.lineWidth = 7;
  pen.lineCap = 'round';
  pen.strokeStyle = gradient(pen, [300, 0], [30, 330], ['#4b3a6e', '#7a5a86']);
  for (const twig of ['M 296,18 C 220,70 150,150 96,320', 'M 206,86 C 160,88 120,96 84,124', 'M 148,180 C 180,206 204,236 214,272'])
    pen.stroke(shape(twig));
  // The first three blossoms sit at the ends of the three twigs, so they have to move along with
  // those paths.
  for (const [x, y, size, turn] of [
    [96, 318, 44, 0.2],
    [84, 126, 40, 0.9],
    [214, 272, 36, 1.6],
    [150, 178, 46, 0.5],
    [214, 84, 42, 1.2],
    [120, 246, 30, 2],
    [262, 44, 32, 0.1],
  ] as const)
    blossom(pen, x, y, size, turn);
});

const card: Recipe = sketch(340, 260, pen => {
  // From here on, 0,0 is the middle of the card. Turned by 16 degrees, the sheet needs about 159
  // to each side and 104 up and down, which fits into 170 and 130.
  pen.translate(170, 130);
  pen.rotate((-16 * Math.PI) / 180);
  const sheet: Box = [-146, -66, 292, 132];
  paintPlate(pen, roundRect(...sheet, 16), sheet, gradient(pen, [0, -66], [0, 66], ['#ffffff', '#fff2f6', '#ffd9e4']));
  pen.lineWidth = 1.4;
  pen.strokeStyle = '#e9a9bf';
  pen.stroke(roundRect(-136, -56, 272, 112, 11));
  pen.fillStyle = gradient(pen, [0, -50], [0, -20], ['#ff9dbb', '#d8477a']);
  pen.fill(heart(0, -40, 20));
  // The blossoms lie over two opposite corners of the sheet, so they are painted after the plate
  // and its inner frame.
  blossom(pen, -132, 56, 30, 0.4);
  blossom(pen, -104, 66, 18, 1.3);
  blossom(pen, 134, -54, 24, 0.8);
});

/**
 * These set no colour: the recipes for the dots choose it before the call, by the same index as
 * the shape.
 */
const dots = [
  (pen: Pen) => pen.fill(circle(20, 20, 7)),
  (pen: Pen) => pen.fill(spark(20, 20, 17)),
  (pen: Pen) => pen.fill(heart(20, 20, 20)),
];

/** The background: an evening with lights and petals. */
const evening: Recipe = sketch(1560, 720, pen => {
  pen.fillStyle = gradient(pen, [0, 0], [0, 720], ['#262552', '#4a3f86', '#8a5a9c', '#c98aa8']);
  pen.fillRect(0, 0, 1560, 720);
  glow(pen, [780, 330], 560, '#ffb9d6', 0.55);
  // The lights and petals share one sequence of numbers. An added or removed call shifts
  // everything that is drawn after it.
  const random = seededRandom(12);
  blurred(pen, 4, () => {
    for (let i = 0; i < 46; i++) {
      // Squaring favours small lights: the radius runs from 8 to 48, but a random value of 0.5
      // gives just 18.
      const [x, y, size] = [random() * 1560, random() * 720, 8 + random() ** 2 * 40];
      pen.fillStyle = faded(i % 3 ? '#ffd9ec' : '#fff0c8', 0.06 + random() * 0.14);
      pen.fill(circle(x, y, size));
    }
  });
  for (let i = 0; i < 34; i++)
    withSavedPen(pen, () => {
      // Position, turn and opacity are set within a saved pen, so they don't carry over to the
      // next petal.
      pen.translate(random() * 1560, random() * 720);
      pen.rotate(random() * 6);
      pen.globalAlpha = 0.35 + random() * 0.4;
      paintPetal(pen, 6 + random() * 10);
    });
});

export default {
  [`${folder}/gift_box.png`]: box(false),
  [`${folder}/gift_box_open.png`]: box(true),
  [`${folder}/img_grow.png`]: sketch(520, 520, pen => {
    glow(pen, [260, 260], 250, '#ffd9a8', 0.5);
    for (let i = 0; i < 12; i++) {
      const angle = (i * Math.PI) / 6;
      // The ring is uneven on purpose of the two remainders: at i = 5 the angle is 150 degrees,
      // the reach is 230 across and 216 down, and the small sparkle lands near 61,368.
      sparkle(pen, 260 + Math.cos(angle) * (190 + (i % 3) * 20), 260 + Math.sin(angle) * (190 + (i % 2) * 26), i % 2 ? 9 : 14, '#fff3d2');
    }
  }),
  [`${folder}/flower_card.png`]: card,
  [`${folder}/img_flower.png`]: branch,
  [`${folder}/flower_s.png`]: sketch(30, 34, pen => {
    pen.translate(15, 17);
    paintPetal(pen, 14);
  }),
  ...Object.fromEntries(
    dots.map((draw, i): [string, Recipe] => [
      `${folder}/dot_${i + 1}.png`,
      sketch(40, 40, pen => {
        glow(pen, [20, 20], 20, '#ffe2a8', 0.8);
        // The list needs one colour for each shape in dots, in the same order.
        pen.fillStyle = ['#ffffff', '#fff3d2', '#ff9dbb'][i]!;
        draw(pen);
      }),
    ]),
  ),
  'bg/pop_windows_bg.jpg': evening,
  'commonUI/btn_yello.png': button(224, 66, 'gold'),

  /** the background of an answer in the chat */
  'chuyouNew/heroFoster/chat/choice_bg_ex.png': sketch(490, 80, pen => {
    const plate: Box = [8, 6, 476, 64];
    shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 8, down: 3 }, () => {
      // The radius of 32 is half the height of the plate, which makes its ends fully round.
      paintPlate(pen, roundRect(...plate, 32), plate, gradient(pen, [8, 0], [484, 0], ['#6a62a8', '#4b4783', faded('#35335c', 0.92)]));
    });
    sparkle(pen, 38, 38, 13, '#fff3d2');
  }),
} satisfies Recipes;
