/** A bowl of clear water in one hand. All the others dip their floury fingers into it before they fold the next dumpling. */
import { clipped, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, ellipse, type Point } from '../draw/curves';
import { lay, layer, sheet } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { heroes } from '../figures/people';
import { solid } from '../figures/props';
import { cloths, skins, type Tones } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { closeHand, inHand, placeBehind } from './closeUps';
import { drawFinger, type Finger, type HandPose } from './hands';

const porcelain: Tones = { light: '#ffffff', base: '#eeeafc', dark: '#a9a2d6', line: '#5b5786' };
/**
 * The middle of the bowl's opening. The bowl and its water are built from it, but `dip` and the
 * hands have fixed places and would have to be moved along.
 */
const [x, y] = [780, 300];
/** Where the fingers go into the water. */
const dip = [880, 276] as const;

/** Two fingers point down, the others are bent. */
const dipping: HandPose = {
  thumb: { line: '-10,-10 -38,-36 -54,-64 -52,-92', width: 16.5, nail: true },
  fingers: [
    { line: '36,-58 44,-84 42,-100 34,-108', width: 11 },
    { line: '17,-64 22,-104 20,-122 12,-132', width: 12.2 },
    { line: '-6,-66 -8,-128 -10,-166 -16,-194', width: 12.6, nail: true },
    { line: '-28,-62 -34,-120 -36,-154 -36,-180', width: 12.4, nail: true },
  ],
};

/** The thumb that lies on the rim of the bowl. */
const thumb: Finger = { line: '-10,-12 -48,-44 -66,-86 -62,-126', width: 18, nail: true };

/** Draws flour on the fingers of a hand. */
const floured = (pen: Pen): void => {
  // The fixed seed gives the same specks on every drawing, and the same pattern on both hands.
  const random = seededRandom(7);
  // From here on paint lands only where something is already drawn. That keeps the flour on the
  // skin, but only if the hand is alone on its canvas.
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = gradient(pen, [0, -200], [0, -70], [faded('#ffffff', 0.75), faded('#ffffff', 0)]);
  pen.fillRect(-120, -220, 240, 160);
  for (let i = 0; i < 110; i++) {
    pen.fillStyle = faded('#ffffff', 0.3 + random() * 0.5);
    // The power of 1.6 gathers the specks at the fingertips, near -200: a random 0.5 gives about
    // -154, not -130.
    pen.fill(ellipse(-60 + random() * 110, -200 + random() ** 1.6 * 140, 0.6 + random() * 1.8, 0.6 + random() * 1.6));
  }
};

/**
 * Works from the outside in: wall, blue band, opening, water, ripples. Each step covers what the
 * one before left too large.
 */
function drawBowl(pen: Pen): void {
  const side = blob([
    `${x - 250},${y} ${x - 214},${y + 130} ${x - 96},${y + 214}`,
    `${x - 96},${y + 214} ${x + 96},${y + 214}`,
    `${x + 96},${y + 214} ${x + 214},${y + 130} ${x + 250},${y}`,
  ]);
  solid(
    pen,
    side,
    porcelain,
    [
      [x - 240, y],
      [x + 200, y + 220],
    ],
    2.4,
  );
  // The band is a whole ellipse, cut to the wall here. Where it crosses the opening, the next
  // shape paints over it.
  clipped(pen, side, () => {
    pen.lineWidth = 9;
    pen.strokeStyle = '#7f9bdc';
    pen.stroke(ellipse(x, y + 44, 240, 92));
  });
  solid(
    pen,
    ellipse(x, y, 250, 92),
    porcelain,
    [
      [x - 240, y - 90],
      [x + 240, y + 90],
    ],
    2.4,
  );
  const water = ellipse(x, y + 10, 228, 76);
  pen.fillStyle = gradient(pen, [x - 200, y - 60], [x + 200, y + 90], ['#8fb4d8', '#cfe6f4', '#f2fbff', '#a8c8e4']);
  pen.fill(water);
  // The clip is needed for the widest ripple: it rises to about 232, while the water above `dip`
  // ends near 242.
  clipped(pen, water, () => {
    pen.lineWidth = 3;
    for (const [radius, strength] of [
      [46, 0.95],
      [84, 0.7],
      [128, 0.45],
    ] as const) {
      pen.strokeStyle = faded('#ffffff', strength);
      pen.stroke(ellipse(...dip, radius, radius * 0.34));
      pen.strokeStyle = faded('#5b7fb0', strength * 0.5);
      pen.stroke(ellipse(dip[0], dip[1] + 4, radius, radius * 0.34));
    }
    pen.fillStyle = faded('#ffffff', 0.5);
    pen.fill(ellipse(x - 130, y - 16, 50, 10, -0.2));
  });
}

/**
 * The bowl stands between two drawings of one hand, and the dipping hands follow, so that they
 * reach over the rim.
 */
export function bowlOfWater(pen: Pen): void {
  placeBehind(pen, 'kitchen_night_grey', { blur: 12, dark: 0.24 });
  glow(pen, [800, 60], 620, '#ffce8a', 0.6);
  // His left hand holds the bowl from below, with the thumb on its side.
  const his = { at: [450, 570] as Point, turn: 62, size: 2.3 };
  closeHand(pen, { ...his, pose: { ...dipping, thumb }, skin: heroes[3].face.skin, wears: { cuff: cloths.ink, coat: cloths.ink } });
  layer(pen, { halo: { color: faded('#0f0d2c', 0.5), blur: 26 } }, drawBowl);
  // The bowl has just covered the whole hand where they overlap, so the thumb is drawn once more
  // on top and seems to grip the side.
  inHand(pen, his, () =>
    lay(
      pen,
      sheet(pen, own => drawFinger(own, thumb, heroes[3].face.skin)),
    ),
  );
  // Whoever is next already waits.
  closeHand(pen, {
    ...{ at: [250, 60], turn: 104, size: 1.7, pose: dipping, skin: townspeople.zhaoshen.face.skin, more: floured },
    wears: { cuff: cloths.moss, coat: cloths.moss, wide: 0.84 },
    isOld: true,
  });
  closeHand(pen, {
    ...{ at: [1010, -60], turn: 209, size: 2, pose: dipping, skin: skins.fair, slender: 0.9, more: floured },
    wears: { cuff: cloths.white, coat: cloths.sky, wide: 0.84 },
  });
  // The fingertips are below the water.
  clipped(pen, ellipse(dip[0], dip[1] + 18, 60, 22), () => {
    pen.fillStyle = faded('#b9d8ec', 0.72);
    pen.fillRect(dip[0] - 80, dip[1] - 10, 160, 60);
  });
  // The bright ring comes last, to mark where the fingers break the surface.
  pen.lineWidth = 3;
  pen.strokeStyle = faded('#ffffff', 0.95);
  pen.stroke(ellipse(dip[0], dip[1] + 8, 50, 14));
}
