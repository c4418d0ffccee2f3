/** Effects over the scenes of a drama: blood, lamps, flames, a tree with a person below, a hand. */
import { blurred, newPen, picture, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, ribbon, shape, type Point } from '../draw/curves';
import { glow, gradient, lightRim, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { drawHandIn, gestures } from '../figures/hands';
import { heroes } from '../figures/people';
import { standing } from '../figures/portraits';
import { posed } from '../figures/posed';
import { skins } from '../figures/tones';
import type { Recipe, Recipes } from '../pack/recipe';
import { skyLantern } from './recipes/nightSky';
import { sketch } from './recipes/sketch';

const [width, height] = [1560, 720];

/** Colours the edges of the stage and leaves the middle free. */
function edges(pen: Pen, color: string, { from = 0.5, strength = 1 } = {}): void {
  withSavedPen(pen, () => {
    pen.translate(width / 2, height / 2);
    // The scale turns the round gradient into an ellipse with the proportions of the stage. In
    // these units a corner is about 1103 from the middle, just beyond the radius of 1080, so the
    // corners get the full strength.
    pen.scale(1, height / width);
    // The colour rises slowly and then fast: with from = 0.42 and strength = 0.85 it starts at
    // 0.42, has an opacity of about 0.3 at 0.71 and reaches 0.85 at the end.
    pen.fillStyle = roundGradient(pen, [0, 0], 1080, [
      [from, faded(color, 0)],
      [from + (1 - from) * 0.5, faded(color, strength * 0.35)],
      [1, faded(color, strength)],
    ]);
    pen.fillRect(-width, -width, 2 * width, 2 * width);
  });
}

/** Keeps the picture only where the given colours are opaque. */
function fadeOut(pen: Pen, colors: Pen['fillStyle']): void {
  // This mode stays set on the pen, so fading has to be the last step of a picture. It also needs
  // a pen without scale or shift, because the colours are given in points of the canvas.
  pen.globalCompositeOperation = 'destination-in';
  pen.fillStyle = colors;
  pen.fillRect(0, 0, width, height);
}

/** Draws a drop that has hit the glass: a round spot, splashes and a trail that runs down. */
function splash(pen: Pen, [x, y]: Point, size: number, random: () => number): void {
  // Shapes are filled with whatever colour the pen has. The order of the random calls is part of
  // the look: changing it moves the later splashes and drops too.
  pen.fill(ellipse(x, y, size, size * (0.8 + random() * 0.3), random() * 3));
  for (let i = 0; i < 17; i++) {
    // The powers make near and small splashes more frequent. They land between 1 and 2.7 times the
    // size away, and the 1.5 keeps the smallest ones visible.
    const [angle, way, drop] = [random() * Math.PI * 2, size * (1 + random() ** 2 * 1.7), size * 0.26 * random() ** 1.6 + 1.5];
    const end: Point = [x + Math.cos(angle) * way, y + Math.sin(angle) * way];
    // Near splashes stay joined to the spot by a ribbon that gets thinner outwards, while those
    // further out are loose drops.
    if (way < size * 1.5) pen.fill(ribbon([[x, y], end], t => (1 - t) * size * 0.24 + drop * 0.5));
    pen.fill(ellipse(...end, drop * 1.5, drop, angle));
  }
  for (let i = 0; i < 3; i++) {
    const [from, long, wide] = [x + (random() - 0.5) * size * 1.3, size * (0.9 + random() * 2.6), size * 0.05 + 1.5];
    pen.fill(
      ribbon(
        [
          [from, y],
          [from + 2, y + long * 0.6],
          [from, y + long],
        ],
        t => wide * (1 - t * 0.45),
      ),
    );
    // A rounded bead closes the lower end of the trail.
    pen.fill(ellipse(from, y + long, wide * 1.5, wide * 2));
  }
}

const blood = (): Picture => {
  const drops = newPen(width, height);
  const random = seededRandom(14);
  // Black is just a mask here, since the recolouring below keeps nothing but the opacity of the
  // drops.
  drops.fillStyle = '#000000';
  for (const [x, y, size] of [
    [92, 70, 74],
    [300, 20, 40],
    [30, 330, 46],
    [1468, 110, 84],
    [1250, 8, 46],
    [1530, 420, 52],
    [180, 660, 36],
    [1400, 690, 44],
    [700, -14, 30],
  ] as const)
    splash(drops, [x, y], size, random);
  // The gradient replaces the colour wherever a drop is opaque. It spans the stage, so the shade
  // depends on the height and overlapping drops merge without seams.
  drops.globalCompositeOperation = 'source-in';
  drops.fillStyle = gradient(drops, [0, 0], [0, height], ['#a3122f', '#7c0c27', '#5a0a24']);
  drops.fillRect(0, 0, width, height);
  // The rim is added after the recolouring, which would otherwise paint over it.
  lightRim(drops.canvas, { color: '#ff9aa8', alpha: 0.5, width: 1.6, scale: 1.6 });
  return picture(width, height, pen => {
    edges(pen, '#5a0618', { from: 0.42, strength: 0.85 });
    pen.drawImage(drops.canvas, 0, 0);
  });
};

const warning = sketch(width, height, pen => {
  edges(pen, '#ff2f45', { from: 0.3, strength: 0.9 });
  // The second, lighter colour starts much further out, so it brightens just the outermost part of
  // the first.
  edges(pen, '#ff8a7a', { from: 0.82, strength: 0.7 });
});

/** The light of a torch: warm in the middle, with the ring that its glass makes. */
const torchlight = sketch(794, 794, pen => {
  // The opacity rises again from 0.3 to 0.36 between 0.62 and 0.68, which makes the ring. It ends
  // at 0 on the edge of the circle, so no hard border shows.
  pen.fillStyle = roundGradient(pen, [397, 397], 397, [
    [0, faded('#fffbe8', 0.62)],
    [0.34, faded('#fff1c9', 0.46)],
    [0.62, faded('#ffe6ae', 0.3)],
    [0.68, faded('#fff1c9', 0.36)],
    [0.76, faded('#ffdf9e', 0.14)],
    [1, faded('#ffd98f', 0)],
  ]);
  pen.fill(circle(397, 397, 397));
});

/** The sizes of the lamps, from the first to the last. */
const lampSizes = [420, 330, 260, 200, 158, 120, 92];
const lamp = (side: number): Recipe =>
  sketch(side, side, pen => {
    skyLantern(pen, side / 2, side / 2, side * 0.26);
    // The lamp is opaque up to 0.45 of half the side and gone at the full half. For a side of 420
    // that is 94.5 and 210, so its light isn't cut off by the square edge.
    fadeOut(
      pen,
      roundGradient(pen, [side / 2, side / 2], side / 2, [
        [0.45, '#000000'],
        [1, faded('#000000', 0)],
      ]),
    );
  });

const bark = ['#5b4a78', '#3a2f58', '#221c3c'] as const;

/**
 * Draws one piece of wood and then calls itself for the forks at its end. The ends of the last
 * twigs are gathered in `tips`, which the caller owns and later uses to place the flowers.
 */
function branch(pen: Pen, from: Point, angle: number, long: number, random: () => number, tips: Point[]): void {
  const to: Point = [from[0] + Math.cos(angle) * long, from[1] + Math.sin(angle) * long];
  const middle: Point = [(from[0] + to[0]) / 2 + (random() - 0.5) * long * 0.24, (from[1] + to[1]) / 2];
  // The thickness follows the length: the trunk of 222 starts at 36.4 and ends at about 21. The
  // lower limit of 1.2 keeps short twigs from vanishing or getting a negative width.
  pen.fill(ribbon([from, middle, to], t => Math.max(1.2, (long * 0.2 - 8) * (1 - t * 0.42))));
  // Each fork has at most 0.8 of the length before it, so this limit is always reached and the
  // calls end.
  if (long < 62) return void tips.push(to);
  const forks = long > 130 ? 3 : 2;
  // The forks spread evenly around the old direction: three at -0.64, 0 and 0.64, two at -0.32 and
  // 0.32, each with up to 0.15 of chance added to either side.
  for (let i = 0; i < forks; i++)
    branch(pen, to, angle + (i - (forks - 1) / 2) * 0.64 + (random() - 0.5) * 0.3, long * (0.66 + random() * 0.14), random, tips);
}

/** A blossoming cherry tree at night. */
const tree = (): Picture => {
  const pen = newPen(900, height);
  const random = seededRandom(31);
  const tips: Point[] = [];
  pen.fillStyle = gradient(pen, [290, 0], [550, 0], bark);
  // The trunk starts at 730, below the lower edge of 720, so its cut end stays out of sight. The
  // angle points almost straight up.
  branch(pen, [420, 730], -Math.PI / 2 - 0.04, 222, random, tips);
  const flowers = newPen(900, height);
  // The layers are the outer loop, so the far flowers of the whole tree are down before the first
  // near one and no dark flower covers a bright one.
  for (const [depth, colors] of [
    ['far', ['#7a5a9e', '#8f6bb0']],
    ['middle', ['#c98bc0', '#e2a3cc']],
    ['near', ['#ffc4d9', '#ffe3ee']],
  ] as const) {
    for (const [x, y] of tips)
      for (let i = 0; i < 24; i++) {
        // The square root spreads the flowers evenly over the disc of 74. Without it they would
        // crowd around the tip.
        const [angle, away] = [random() * Math.PI * 2, 74 * Math.sqrt(random())];
        const lift = depth === 'far' ? 12 : depth === 'near' ? -14 : 0;
        flowers.fillStyle = faded(colors[i % 2]!, depth === 'near' ? 0.8 : 0.72);
        flowers.fill(
          ellipse(x + Math.cos(angle) * away, y + Math.sin(angle) * away * 0.7 + lift, 4 + random() * 6, 3 + random() * 4, angle),
        );
      }
  }
  pen.drawImage(flowers.canvas, 0, 0);
  // The rim is drawn once wood and flowers are on the same canvas, so it follows their common
  // outline.
  lightRim(pen.canvas, { alpha: 0.4, scale: 1 });
  return pen.canvas;
};

/** The dark figure of 林知远 from behind. */
const person = (): Picture => {
  const him = posed(heroes[0], { width: 190, height: 375, tall: 1480, top: 20, posture: 'fromBehind' });
  const pen = him.getContext('2d');
  // Clears any transform left from drawing the figure, so that the tint below covers the canvas
  // exactly.
  pen.resetTransform();
  // The tint lands just on the figure and leaves the space around it transparent.
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = gradient(pen, [0, 0], [0, 375], [faded('#3a3568', 0.1), faded('#2a2558', 0.4)]);
  pen.fillRect(0, 0, 190, 375);
  return him;
};

/** A hand that reaches out to the heroine. */
const hand = sketch(420, 540, pen => {
  withSavedPen(pen, () => {
    // Within this scale the canvas measures 560 by 720, so the sleeve, which goes down to 740,
    // runs off the lower edge.
    pen.scale(0.75, 0.75);
    pen.fillStyle = gradient(pen, [200, 0], [380, 0], ['#5a578f', '#3c3a68', '#26244a']);
    pen.fill(shape('M 204,548 Q 290,566 372,548 L 410,740 L 150,740 Z'));
    pen.fillStyle = gradient(pen, [200, 0], [380, 0], ['#ffffff', '#e4defa', '#b9b0e0']);
    pen.fill(shape('M 212,522 Q 290,542 364,522 L 372,552 Q 290,572 204,552 Z'));
    withSavedPen(pen, () => {
      pen.translate(288, 520);
      pen.rotate(Math.PI);
      drawHandIn(pen, gestures.open, { skin: skins.fair, size: 4.4 });
    });
  });
  // The fade comes after the scale has ended and counts in real points: the arm starts to vanish
  // at 420 and is gone at 530, before the edge at 540.
  fadeOut(pen, gradient(pen, [0, 420], [0, 530], ['#000000', faded('#000000', 0)]));
});

interface Flames {
  high: number;
  seed: number;
  colors: readonly [string, string, string];
}

/** A wall of flames, with transparent tips. */
const flames =
  ({ high, seed, colors: [tip, body, root] }: Flames): Recipe =>
  () =>
    picture(
      width,
      height,
      pen => {
        // The sequence starts anew with each run, so a recipe gives the same flames whenever it is
        // run.
        const random = seededRandom(seed);
        // A tongue has its foot 20 below the edge, which hides the flat base, and its tip leans up
        // to 0.7 of `wide` to either side.
        const tongue = (x: number, wide: number, up: number): void => {
          const lean = (random() - 0.5) * wide * 1.4;
          const top = height - up;
          pen.fill(
            shape(
              `M ${x - wide},${height + 20} C ${x - wide * 1.15},${height - up * 0.36} ${x - wide * 0.2 + lean * 0.3},${height - up * 0.52} ${x + lean},${top}` +
                ` C ${x + wide * 0.34 + lean * 0.2},${height - up * 0.6} ${x + wide * 1.2},${height - up * 0.3} ${x + wide},${height + 20} Z`,
            ),
          );
        };
        const row = (share: number, fill: Pen['fillStyle'], blur: number): void =>
          blurred(pen, blur, () => {
            pen.fillStyle = fill;
            // Feet are at most 76 apart and at least 44 wide to each side, so they overlap and the
            // wall has no gaps at the bottom.
            for (let x = -40; x < width + 60; x += 46) tongue(x + random() * 30, 44 + random() * 34, high * share * (0.5 + 0.6 * random()));
          });
        // The rows go from the tallest at the back to the lowest at the front. A tongue reaches at
        // most 1.1 times its share, so with high = 560 the first gradient starts 616 above the
        // ground, at the highest possible tip.
        row(1, gradient(pen, [0, height - high * 1.1], [0, height], [faded(tip, 0.25), faded(tip, 0.85), body]), 9);
        row(0.72, gradient(pen, [0, height - high * 0.8], [0, height], [faded(body, 0.5), body, root]), 5);
        row(0.4, gradient(pen, [0, height - high * 0.46], [0, height], [faded(root, 0.6), root, '#fffbe8']), 4);
        glow(pen, [780, height + 120], 900, tip, 0.35);
      },
      0.5,
    );

const petal = sketch(40, 40, pen => {
  // The petal is drawn around 0,0, so the shift puts its turning point in the middle of the
  // picture.
  pen.translate(20, 20);
  pen.rotate(0.5);
  pen.fillStyle = gradient(pen, [0, -16], [0, 16], ['#fff0f5', '#ff9dbb']);
  pen.fill(shape('M 0,16 C 14,7 12,-13 2,-16 L 0,-12 L -2,-16 C -12,-13 -14,7 0,16 Z'));
});

const folder = 'res/image/scene_effect';

export default {
  [`${folder}/blood.png`]: blood,
  [`${folder}/warning.png`]: warning,
  [`${folder}/torchlight.png`]: torchlight,
  [`${folder}/petal.png`]: petal,
  ...Object.fromEntries(lampSizes.map((side, i) => [`res/image/hudong/light_${i + 1}.png`, lamp(side)])),
  'res/image/hudong/tree.png': tree,
  'res/image/hudong/person.png': person,
  'res/image/hudong/hand.png': hand,
  // pictures that replace a role or an effect within a step
  'res/role/lin_smile.png': () => standing(heroes[0], { width: 676, height: 720, mood: 'smile' }),
  'activeUI/fire/fire3.png': flames({ high: 560, seed: 3, colors: ['#a8305a', '#e0533f', '#ff8a4a'] }),
  'activeUI/fire/fire2.png': flames({ high: 400, seed: 8, colors: ['#d8443f', '#ff7a3a', '#ffb65c'] }),
  'activeUI/fire/fire1.png': flames({ high: 260, seed: 5, colors: ['#ff6a3a', '#ffa04a', '#ffd98f'] }),
} satisfies Recipes;
