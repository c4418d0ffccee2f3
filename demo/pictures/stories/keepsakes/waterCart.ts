/** The cart that sprinkles the streets every morning, with a tune from its loudspeakers. */
import { shadowed, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { ellipse, inkLine } from '../../../draw/curves';
import { outOfFocus } from '../../../draw/layers';
import { gradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { pillow, put, together, turned, type Skin, type Solid } from '../../../space/forms';
import { scene } from '../scenes';
import { stillLife, throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/** A lorry that drives to the left: a cab, a bed, and what stands on it. */
export function lorry(color: string, load: readonly Solid[]): Solid {
  const lacquer: Skin = { paint: color, gloss: 0.8 };
  const dark: Skin = { paint: '#3a3a5c', gloss: 0.4 };
  const pane: Skin = { paint: '#b8d4f4', gloss: 1 };
  // The wheel is turned upright as a profile of radius and height, then nodded by 90 degrees so
  // that its axle lies across the lorry. Both wheels are on the side of negative z, the same side
  // as the cab's side window, so that side has to face the viewer.
  const wheel = (x: number): Solid =>
    put(
      turned([0, 0, 0], '0.001,0 0.4,0 0.44,0.06 0.44,0.2 0.4,0.26 0.22,0.26 0.2,0.22 0.001,0.24', dark, { around: 40, shades: false }),
      [x, 0.42, -0.68],
      { nod: 90 },
    );
  // The front of the cab is at negative x. The panes stand out from the lacquer by a hundredth or
  // two, or the cab would hide them. The load is added as it is, so callers must place it in the
  // lorry's own coordinates.
  return together(
    pillow([0, 0.42, 0], [3.8, 0.2, 1.2], 0.05, dark),
    pillow([-1.38, 0.56, 0], [1.04, 1.44, 1.24], 0.16, lacquer),
    pillow([-1.42, 1.24, -0.61], [0.66, 0.5, 0.06], 0.02, pane),
    pillow([-1.88, 1.24, 0], [0.06, 0.5, 0.96], 0.02, pane),
    pillow([0.56, 0.6, 0], [2.7, 0.5, 1.28], 0.05, lacquer),
    ...load,
    wheel(-1.3),
    wheel(1.1),
  );
}

/** The tank, and two loudspeakers on the cab. */
const tankAndHorns = (): Solid[] => {
  const white: Skin = { paint: '#f4f2ff', gloss: 0.9 };
  const horn = (z: number): Solid =>
    put(
      turned(
        [0, 0, 0],
        '0.08,0 0.1,0.14 0.16,0.28 0.3,0.4 0.27,0.4 0.001,0.3',
        { paint: '#c8c4dc', gloss: 0.9 },
        { around: 36, shades: false },
      ),
      [-1.3, 2.24, z],
      { lean: -90 },
    );
  // Leaning by 90 lays the tank along the bed, from x -0.72 back to 1.84, while the horns lean by
  // -90 and open forwards. The blue band has a radius of 0.65 against the tank's 0.64, just enough
  // to show around it.
  return [
    put(
      turned([0, 0, 0], '0.001,0 0.4,0.02 0.6,0.12 0.64,0.26 0.64,2.3 0.6,2.44 0.4,2.54 0.001,2.56', white, { around: 56, shades: false }),
      [-0.72, 1.6, 0],
      { lean: 90 },
    ),
    put(turned([0, 0, 0], '0.65,0 0.65,0.16', { paint: '#6f9ae0', gloss: 0.8 }, { around: 56, shades: false }), [0.5, 1.6, 0], {
      lean: 90,
    }),
    horn(-0.3),
    horn(0.3),
  ];
};

/** Draws water in low arcs: pipes throw it before the cart and from under its tank. */
function spray(pen: Pen): void {
  const random = seededRandom(41);
  // Each row holds the pipe's x and y, the reach and the ground level. A negative reach throws the
  // water to the left.
  for (const [from, pipe, reach, ground] of [
    [-104, 60, -90, 112],
    [10, 78, -60, 146],
    [136, 74, 44, 136],
  ] as const)
    for (let i = 0; i < 60; i++) {
      const x = from + random() * 20 - 10;
      // Jets land at 0.35 to 1.1 times the reach: a reach of -90 gives 31.5 to 99 units to the
      // left.
      const [far, low] = [reach * (0.35 + random() * 0.75), ground + random() * 22];
      const water = faded(i % 3 ? '#ffffff' : '#bcd8ff', 0.55);
      // The middle point stays within 4 units of the pipe's height, so the water leaves almost
      // level and drops in the second half.
      inkLine(pen, `${x},${pipe} ${x + far * 0.5},${pipe - 4 + random() * 8} ${x + far},${low}`, 1.4 + random() * 2.2, water, {
        start: 0.5,
        end: 1,
      });
      pen.fillStyle = faded('#ffffff', 0.5);
      pen.fill(ellipse(x + far, low, 4 + random() * 7, 2));
    }
}

function cart(pen: Pen, place: string, drops = 0): void {
  throughLens(pen, () => {
    // The place must be a name that scene knows, since nothing checks it here. A square of 590
    // from the scene, blurred, fills the 400 units of the picture.
    pen.drawImage(outOfFocus(scene(place)!(), 3), 470, 130, 590, 590, -200, -200, 400, 400);
    pen.fillStyle = gradient(pen, [0, 50], [0, 200], [faded('#9cb4e8', 0), faded('#bcd4fa', 0.75), faded('#7f9cd8', 0.8)]);
    pen.fillRect(-200, 50, 400, 150);
    // The shift applies to the cart alone; the spray below uses the picture's own coordinates and
    // is drawn later, so it falls in front.
    withSavedPen(pen, () => {
      pen.translate(26, 0);
      stillLife(pen, [put(lorry('#5f86c8', tankAndHorns()), [0, 0, 0], { turn: 24 })], {
        at: [0, 92],
        down: 12,
        size: 0.7,
        shadow: [130, 22],
      });
    });
    shadowed(pen, { color: faded('#2a4a8c', 0.5), blur: 4, down: 2 }, () => spray(pen));
    const random = seededRandom(9);
    for (let i = 0; i < drops; i++) {
      // Streaks drift left as they fall, by 3 units for a length of 20.
      const [x, y, long] = [random() * 420 - 200, random() * 400 - 210, 18 + random() * 22];
      inkLine(pen, `${x},${y} ${x - long * 0.07},${y + long / 2} ${x - long * 0.15},${y + long}`, 1.8, faded('#e4ecff', 0.7), {
        start: 0.3,
        end: 1,
      });
    }
  });
}

/**
 * The clear morning keeps the default of no drops, so the rain loop does not run.
 */
export default {
  water_cart: pen => cart(pen, 'street_dawn_clear'),
  water_cart_rain: pen => cart(pen, 'street_day_rain', 90),
} satisfies Keepsakes;
