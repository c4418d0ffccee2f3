/** Everybody at breakfast in the street lifts both feet, as the water cart's water runs below the stools. */
import { clipped, withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, ellipse, inkLine, polygon, roundRect } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { cloth } from '../figures/cloth';
import { solid, wood } from '../figures/props';
import { cloths, skins, type Tones } from '../figures/tones';
import { scene } from '../pictures/stories/scenes';

const white: Tones = { light: '#ffffff', base: '#f4f1ff', dark: '#b9b2dc', line: '#5b5786' };

type ShoeKind = 'leather' | 'cloth' | 'rubber' | 'slipper' | 'trainer';

interface Sitter {
  x: number;
  trousers: Tones;
  shoes: Tones;
  kind: ShoeKind;
  /** The height of the soles above the water. With 0 both feet stand in it. */
  high: number;
}

/** The height of the water's edge behind the stools, and of their feet. */
const [shore, floor] = [392, 470];

/**
 * The places are 264 apart. The fourth, at 912, is the one that `feetUp` can give to the musician,
 * so his x must stay equal to it.
 */
const sitters: readonly Sitter[] = [
  { x: 120, trousers: cloths.denim, shoes: cloths.ink, kind: 'leather', high: 92 },
  { x: 384, trousers: cloths.grey, shoes: cloths.wine, kind: 'slipper', high: 116 },
  { x: 648, trousers: cloths.sand, shoes: cloths.night, kind: 'cloth', high: 84 },
  { x: 912, trousers: cloths.ink, shoes: cloths.sky, kind: 'rubber', high: 104 },
  {
    x: 1176,
    trousers: cloths.moss,
    shoes: { light: '#ffb0a0', base: '#d84c56', dark: '#8a2442', line: '#4c1630' },
    kind: 'rubber',
    high: 128,
  },
  { x: 1440, trousers: cloths.brown, shoes: cloths.brown, kind: 'leather', high: 96 },
];

/** The musician, who doesn't hear the water cart. */
const standing: Sitter = { x: 912, trousers: cloths.denim, shoes: white, kind: 'trainer', high: 0 };

/** Draws a shoe from the front, a little from below. 0,0 is the middle of its sole. */
export function shoe(pen: Pen, kind: ShoeKind, tones: Tones): void {
  // The height of the upper above the sole. `sitter` ends the trousers a little lower than this,
  // so a change here needs a look at `ankle` there.
  const high = kind === 'rubber' ? 112 : kind === 'slipper' ? 46 : 62;
  const upper = blob([
    `-30,-${high} 0,-${high + 6} 30,-${high}`,
    `30,-${high} 42,-40 46,-6`,
    '46,-6 0,6 -46,-6',
    `-46,-6 -42,-40 -30,-${high}`,
  ]);
  cloth(pen, upper, tones, { from: -high, to: 10, line: 2.6 });
  // The clip keeps the shine inside the upper, whatever the height of the shoe.
  clipped(pen, upper, () => {
    pen.fillStyle = faded(tones.light, kind === 'rubber' ? 0.75 : 0.35);
    pen.fill(ellipse(-16, -30, 9, 17, 0.2));
  });
  if (kind === 'trainer') {
    inkLine(pen, '-40,-22 0,-36 40,-22', 4, faded(tones.line, 0.7));
    for (const y of [-58, -48, -39]) inkLine(pen, `-15,${y} 0,${y + 5} 15,${y}`, 4, '#8a81c8', { start: 1, end: 1 });
  }
  if (kind === 'leather') inkLine(pen, '-38,-26 0,-34 38,-26', 3, faded(tones.line, 0.8));
  if (kind === 'cloth') inkLine(pen, '-26,-58 0,-34 26,-58', 4, faded('#ffffff', 0.85));
  const sole = blob(['-48,-8 0,6 48,-8', '48,-8 45,8 36,15', '36,15 0,22 -36,15', '-36,15 -45,8 -48,-8']);
  // Kinds without a sole colour of their own take the tones of the shoe one step darker: its base
  // serves as the light and its dark as the base.
  solid(
    pen,
    sole,
    kind === 'trainer' ? white : kind === 'cloth' ? cloths.cream : { ...tones, light: tones.base, base: tones.dark },
    undefined,
    1.3,
  );
}

/** Draws a stool, and somebody on it of whom only the legs are in the picture. */
function sitter(pen: Pen, { x, trousers, shoes, kind, high }: Sitter): void {
  // The legs of the stool spread from 62 beside the middle at the seat to 84 at the floor.
  // `feetUp` uses the same 84 to place the waves round them.
  for (const side of [-1, 1]) {
    solid(
      pen,
      polygon([
        [x + side * 62 - 8, 130],
        [x + side * 62 + 8, 130],
        [x + side * 84 + 8, floor],
        [x + side * 84 - 8, floor],
      ]),
      wood,
      [
        [x - 90, 130],
        [x + 90, floor],
      ],
    );
  }
  solid(pen, roundRect(x - 70, 262, 140, 15, 5), wood, undefined, 1.6);
  solid(pen, roundRect(x - 100, 104, 200, 34, 10), wood, [
    [x - 100, 90],
    [x + 100, 150],
  ]);
  for (const side of [-1, 1]) {
    // With `high` 92 the left sole is at 470 - 92 - 20 + 7 = 365 and the right one at 351, so the
    // feet aren't quite level. Zero is a separate case: both soles go to 496, which is 26 below
    // the line of the stool's feet.
    const [knee, sole] = [x + side * 46, high ? floor - high - 20 - side * 7 : floor + 26];
    // The trousers end here, lower than the top of the shoe: 54 against 62 for most kinds, 92
    // against 112 for rubber. The overlap prevents a gap at the ankle.
    const ankle = sole - (kind === 'rubber' ? 92 : kind === 'slipper' ? 36 : 54);
    const wide = kind === 'rubber' ? 34 : 31;
    // Above a slipper the trousers end 16 higher, and this piece of skin fills the space. It is
    // drawn first, so that the trousers cover its top and the slipper its lower end.
    if (kind === 'slipper') solid(pen, roundRect(knee - 20, ankle - 34, 40, 60, 12), skins.tan, undefined, 1.6);
    const leg = blob([
      `${knee - 54},-20 ${knee - 52},70 ${knee - 38},150 ${knee - wide},${ankle - (kind === 'slipper' ? 16 : 0)}`,
      `${knee - wide},${ankle - (kind === 'slipper' ? 16 : 0)} ${knee},${ankle + 8 - (kind === 'slipper' ? 16 : 0)} ${knee + wide},${ankle - (kind === 'slipper' ? 16 : 0)}`,
      `${knee + wide},${ankle - (kind === 'slipper' ? 16 : 0)} ${knee + 38},150 ${knee + 52},70 ${knee + 54},-20`,
      `${knee + 54},-20 ${knee - 54},-20`,
    ]);
    withSavedPen(pen, () => {
      // The order decides what is tucked into what: trousers fall over other shoes, but rubber
      // boots are drawn after them and cover their ends.
      if (kind !== 'rubber') {
        pen.translate(knee, sole);
        shoe(pen, kind, shoes);
        // The outline of the leg is in the coordinates of the picture, so the shift for the shoe
        // has to be taken back first.
        pen.translate(-knee, -sole);
      }
      cloth(pen, leg, trousers, {
        from: -20,
        to: 330,
        line: 2.4,
        folds: [
          [`${knee - 46},80 ${knee - 10},104 ${knee + 26},92`, 12, 0.5],
          [`${knee + 32},${ankle - 44} ${knee},${ankle - 30} ${knee - 22},${ankle - 36}`, 9, 0.45],
        ],
      });
      if (kind === 'rubber') {
        pen.translate(knee, sole);
        shoe(pen, kind, shoes);
      }
    });
  }
}

/** Draws the water that runs down the street, with what it mirrors. */
function water(pen: Pen, above: (pen: Pen) => void): void {
  pen.fillStyle = gradient(pen, [0, shore], [0, 720], ['#d8eefa', '#9cc6e8', '#6a93c8']);
  pen.fillRect(0, shore, 1560, 720 - shore);
  // The clip stops the mirrored figures at the edge of the water; without it they could show on
  // the street behind.
  clipped(pen, roundRect(0, shore, 1560, 400, 0), () =>
    layer(pen, { alpha: 0.34, blur: 5 }, own => {
      // Shift and flip together turn y into 950 - y. The feet of the stools at 470 land at 480,
      // and a sole at 365 lands at 585, so higher feet are mirrored further down.
      own.translate(0, floor * 2 + 10);
      own.scale(1, -1);
      above(own);
    }),
  );
  // The fixed seed gives the same ripples in every drawing. The numbers are used in turn, so
  // another call of `random` in the loop would change the whole pattern.
  const random = seededRandom(31);
  for (let i = 0; i < 120; i++) {
    // The power of 1.5 draws the ripples together near the far edge. Further down they grow longer
    // and thicker, from a width of about 1.7 to nearly 6, which gives the water depth.
    const y = shore + 6 + random() ** 1.5 * 300;
    const [x, long] = [random() * 1640 - 40, 30 + (y - shore) * 0.5 + random() * 80];
    inkLine(
      pen,
      `${x},${y} ${x + long / 2},${y - 3} ${x + long},${y + 1}`,
      1.6 + (y - shore) / 70,
      faded(i % 4 ? '#ffffff' : mix('#5c84bc', '#ffffff', 0.2), 0.6),
    );
  }
}

/** Draws the waves where water runs round something at this place. */
function wake(pen: Pen, x: number, wide: number): void {
  for (const [i, strength] of [0.95, 0.7, 0.45].entries()) {
    // The three waves lie further out, lower, thinner and fainter in turn. With `wide` 18 they
    // reach 18, 38 and 58 to either side.
    const far = wide + i * 20;
    const y = floor + 4 + i * 3;
    inkLine(
      pen,
      `${x - far},${y} ${x - far * 0.6},${y + far * 0.2} ${x},${y + far * 0.28} ${x + far * 0.6},${y + far * 0.2} ${x + far},${y}`,
      5 - i,
      faded('#ffffff', strength),
    );
  }
}

/** With `stays`, one man leaves his trainers in the water. */
export const feetUp =
  (stays: boolean) =>
  (pen: Pen): void => {
    // The cut-out of 800 by 369 has the proportions of the picture, so nothing is stretched. Moved
    // up by 120 it ends at 600, and the water covers the strip below.
    pen.drawImage(outOfFocus(scene('street_dawn_clear')!(), 5), 380, 250, 800, 369, 0, -120, 1560, 720);
    // `with` returns a copy, so the shared list stays as it is for the next drawing.
    const all = stays ? sitters.with(3, standing) : sitters;
    // The row is drawn twice, first mirrored by `water` and then upright over it, so the mirror
    // image can't differ from the figures.
    const row = (own: Pen): void => {
      for (const each of all) sitter(own, each);
    };
    water(pen, row);
    layer(pen, { halo: { color: faded('#181636', 0.35), blur: 18 } }, row);
    for (const each of all) {
      const { x } = each;
      for (const side of [-1, 1]) wake(pen, x + side * 84, 18);
      // This compares the object itself, so it holds only when `stays` has put the musician into
      // the row. The ellipse reaches from 493 to 527 and so covers his soles at 496.
      if (each === standing) {
        // The water reaches over the soles.
        pen.fillStyle = faded('#9cc6e8', 0.75);
        pen.fill(ellipse(x, floor + 40, 130, 17));
        for (const side of [-1, 1]) wake(pen, x + side * 46, 56);
      }
    }
  };
