/**
 * The pictures of oath cards in landscape, as wide as the stage: the hero down to his shoulders, with the place beside him. Hero, light and
 * foreground come from the card's picture.
 */
import { picture, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { bloom, grade } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { place } from '../pictures/scenes';
import { bokeh } from '../pictures/scenes/outdoors';
import { oaths, oathSize } from './oaths';

const { width, height, more, aside } = oathSize;
const [wide, tall] = [1560, 720];
/** The size of the hero, relative to that on the card. */
const SIZE = 0.92;

interface Lying {
  /** How far the hero is moved to the right and upwards. */
  at: readonly [right: number, up: number];
  ground: (pen: Pen) => void;
}

const wash = (pen: Pen, colours: readonly string[]): void => {
  pen.fillStyle = gradient(pen, [0, 0], [wide, tall], colours);
  pen.fillRect(0, 0, wide, tall);
};

/** Draws the sky of the card, mirrored, so that the hero looks at the moon. */
function starrySky(pen: Pen): void {
  const { ground } = oaths.starfall(2);
  const cut = (width * tall) / wide;
  pen.translate(wide, 0);
  pen.scale(-1, 1);
  pen.drawImage(ground, 2 * aside, 2 * 90, 2 * width, 2 * cut, 0, 0, wide, tall);
}

const lyingOaths = {
  balcony: {
    at: [250, 54],
    ground(pen) {
      pen.drawImage(place('balcony', { blur: 2.4 }), 0, 0);
      glow(pen, [1300, 110], 760, '#ffb184', 0.5);
    },
  },
  library: {
    at: [730, 46],
    ground(pen) {
      pen.drawImage(place('library', { blur: 3 }), 0, 0);
      wash(pen, [faded('#1c1a44', 0.4), faded('#1c1a44', 0.1), faded('#2a1a3c', 0.6)]);
    },
  },
  rain: {
    at: [680, 50],
    ground(pen) {
      pen.drawImage(place('street', { blur: 6 }), 0, 0);
      wash(pen, [faded('#141a5a', 0.55), faded('#2a1550', 0.35), faded('#4a0f3c', 0.6)]);
      bokeh(pen, 34, [0, 40, wide, 520], { colors: ['#ff7f9c', '#8fb4ff', '#ffc07a'], sizes: [14, 54], seed: 3, strength: 0.6 });
    },
  },
  starfall: { at: [745, 96], ground: starrySky },
} satisfies Partial<Record<keyof typeof oaths, Lying>>;

export function lyingOath(name: keyof typeof lyingOaths): Picture {
  const { hero, air } = oaths[name]();
  const {
    at: [right, up],
    ground,
  } = lyingOaths[name];
  return picture(wide, tall, pen => {
    const lay = (layer: Picture, x: number): void =>
      pen.drawImage(layer, x - SIZE * aside, -up, SIZE * (width + 2 * aside), SIZE * (height + 2 * more));
    withSavedPen(pen, () => ground(pen));
    shadowed(pen, { color: faded('#181636', 0.5), blur: 40 }, () => lay(hero, right));
    for (const x of [right, right - SIZE * width, right + SIZE * width]) lay(air, x);
    bloom(pen, 16, 0.24);
    grade(pen);
  });
}
