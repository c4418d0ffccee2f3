/** Cups and dishes, and what is eaten from them. */
import { clipped, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, type Path2D, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { flat, pillow, put, together, tube, turned, type Painter, type Skin, type Solid, type Spot } from '../../../space/forms';
import { broughtHome } from '../../../things/broughtHome';
import { cupOf, spoon } from '../../../things/coffee';
import { dumpling, plate } from '../../../things/cooking';
import { iceCube } from '../../../things/drinks';
import { teaCup } from '../../../things/tea';
import { plume } from '../../scenes/air';
import { write } from '../../recipes/letters';
import { objectShadow } from '../sheets';
import { stillLife, tableTop, throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/**
 * Paints cups, bowls, food and what is left of it, mostly as small still lifes in space. A painter
 * fills a flat picture, a skin carries it onto a solid, and `stillLife` puts a list of solids
 * before the viewer, where y is the height above the table. Steam, drops, labels and other flat
 * ink use the points of the finished picture, so they are drawn after the solids and do not follow
 * when a view is changed. Scattered details take their numbers from fixed seeds, started anew
 * inside each painter or builder, so that repeated drawing does not shuffle them.
 */
const grains: Skin = {
  paint: (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#ffffff', '#f6f1ff']);
    pen.fillRect(0, 0, w, h);
    // One generator serves all the grains in turn, so another call to it in between would move
    // every grain that comes after.
    const random = seededRandom(8);
    for (let i = 0; i < 50; i++) {
      pen.fillStyle = faded(i % 2 ? '#ffffff' : '#b9aee6', 0.6);
      pen.fill(circle(random() * w, random() * h, 1.1));
    }
  },
  gloss: 0.25,
};

/**
 * Stands on the table at x and z. Callers that want it larger build it at 0,0 and leave the
 * placing to a second `put`.
 */
export const lump = (x: number, z: number, turn: number): Solid =>
  put(pillow([0, 0, 0], [0.36, 0.3, 0.36], 0.04, grains), [x, 0, z], { turn });

/**
 * Shared by the lid of the sugar pot and the plate that covers a bowl.
 */
const white: Skin = { paint: '#fbf8ff', gloss: 1 };

/** A sugar pot with its lid. */
const sugarPot = (): Solid =>
  together(
    turned(
      [0, 0, 0],
      '0.4,0 0.44,0.04 0.62,0.24 0.66,0.56 0.56,0.86 0.52,0.92',
      {
        gloss: 1,
        // The body is open at its top, where it is 0.52 wide from the middle. The lid starts at
        // 0.9, a little below the body's upper edge at 0.92, and reaches out to 0.57, so the
        // opening can't be seen.
        paint: (pen, w, h) => {
          pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#ffffff', '#f4f0ff', '#d8d0f4']);
          pen.fillRect(0, 0, w, h);
          pen.fillStyle = '#8fa8e8';
          pen.fillRect(0, h * 0.16, w, 3);
          write(pen, '糖', w / 2, h * 0.46, { size: 40, font: fonts.serifBold, color: '#5c73c0' });
        },
      },
      { around: 60, steps: 5, shades: false },
    ),
    turned([0, 0.9, 0], '0.56,0 0.57,0.05 0.4,0.16 0.1,0.22 0.07,0.26 0.12,0.33 0.1,0.4 0.001,0.42', white, {
      around: 50,
      steps: 4,
      shades: false,
    }),
  );

/**
 * The turn is where the handle points and may be left out. When a caller wraps this in another
 * `put` with size 0.9, both sizes count: 0.72 × 0.9 is about 0.65.
 */
const cup = (x: number, z: number, turn = 0): Solid => put(cupOf('black'), [x, 0, z], { size: 0.72, turn });

/** A bowl of white porcelain with a blue line, and what is in it: a flat surface at a height of 0 to 1. */
const bowl = (radius: number, inside?: Painter, level = 0.8): Solid =>
  put(
    together(
      turned(
        [0, 0, 0],
        '0.4,0 0.42,0.08 0.46,0.12 0.78,0.34 0.95,0.7 1,0.92 0.98,0.95 0.95,0.92 0.86,0.6 0.62,0.3 0.001,0.2',
        {
          gloss: 1,
          // The outline of the bowl goes up the outside, over the rim and down to the middle of
          // the inside. The picture therefore covers both faces, and the two blue lines near half
          // its height come out close to the rim.
          paint: (pen, w, h) => {
            pen.fillStyle = '#fbf9ff';
            pen.fillRect(0, 0, w, h);
            pen.fillStyle = '#5f7fd0';
            pen.fillRect(0, h * 0.535, w, h * 0.02);
            pen.fillRect(0, h * 0.6, w, h * 0.008);
          },
        },
        { around: 64, steps: 4, shades: false },
      ),
      ...(inside ? [flat([-0.93, level, 0.93], [1.86, 0, 0], [0, 0, -1.86], { paint: inside, clear: true, gloss: 0.5 }, 0.2)] : []),
    ),
    [0, 0, 0],
    { size: radius, turn: 7 },
  );

/** Plain rice porridge: for sick people, nothing is added. */
const ricePorridge: Painter = (pen, w) => {
  // The sheet for the contents is a square of 1.86, and only a circle on it is filled, so its
  // corners stay clear. Here the circle reaches 0.93 × 0.95, about 0.88. The wall of the bowl at a
  // height of 0.8 is about 0.92 from the middle, so the food stays inside it.
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r * 0.9, r * 0.8], r, ['#ffffff', '#fffaf0', '#efe2cc']);
  pen.fill(circle(r, r, r * 0.95));
  const random = seededRandom(12);
  for (let i = 0; i < 90; i++) {
    // The root spreads the grains evenly over the area. A random 0.25 gives half of the full
    // distance, and the circle within that holds just a quarter of the surface. Without the root
    // they would crowd in the middle.
    const [angle, away] = [random() * 6.28, r * 0.86 * Math.sqrt(random())];
    // Two grains of three are white, and the third is a darker one that gives depth.
    pen.fillStyle = i % 3 ? faded('#ffffff', 0.9) : faded('#cdb89c', 0.6);
    pen.fill(ellipse(r + Math.cos(angle) * away, r + Math.sin(angle) * away, r * 0.05, r * 0.024, random() * 3));
  }
};

/** Soft bean curd in soy sauce, with spring onions. */
const beanCurd: Painter = (pen, w) => {
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r, r], r, ['#c8864c', '#a8602c', '#7c4020']);
  pen.fill(circle(r, r, r * 0.95));
  const random = seededRandom(31);
  // Steps of 2.4 radians, near the golden angle, with a distance that grows as a root, place the
  // pieces evenly without rows. The first lies in the middle, and only their width and tilt are
  // random.
  for (let i = 0; i < 15; i++) {
    const [angle, away] = [i * 2.4, r * 0.72 * Math.sqrt(i / 15)];
    const [x, y, wide] = [r + Math.cos(angle) * away, r + Math.sin(angle) * away, r * (0.2 + random() * 0.1)];
    // The light spot is moved up and to the left by 0.3 of the width, which makes a flat ellipse
    // look round.
    pen.fillStyle = roundGradient(pen, [x - wide * 0.3, y - wide * 0.3], wide * 1.3, ['#ffffff', '#fdf4e2', '#dcc4a4']);
    pen.fill(ellipse(x, y, wide, wide * 0.74, random() * 3));
  }
  // Drawn after the curd, so the rings of onion lie on top of it. They are only stroked, and the
  // soup or the curd shows through their middle.
  for (let i = 0; i < 26; i++) {
    const [angle, away] = [random() * 6.28, r * 0.75 * Math.sqrt(random())];
    pen.lineWidth = r * 0.016;
    pen.strokeStyle = i % 2 ? '#4f9a4c' : '#8fc86c';
    pen.stroke(circle(r + Math.cos(angle) * away, r + Math.sin(angle) * away, r * 0.03));
  }
};

/** Cold water with fish balls on the ground of the bowl. */
const coldWater: Painter = (pen, w) => {
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r * 0.8, r * 0.7], r * 1.25, ['#e6f6ff', '#bcdcf2', '#86a8d4']);
  pen.fill(circle(r, r, r * 0.95));
  // Places are in parts of r from the middle. All eight keep at least half of r away from it,
  // which leaves room for the one solid ball that `fish_ball` lets float there.
  for (const [x, y] of [
    [-0.5, 0.1],
    [-0.32, -0.4],
    [0.1, -0.56],
    [0.5, -0.3],
    [0.56, 0.14],
    [0.3, 0.5],
    [-0.16, 0.6],
    [-0.48, 0.44],
  ] as const) {
    // All three colours let the water through, so these balls seem to lie below the surface. The
    // floating one is a real solid instead.
    pen.fillStyle = roundGradient(pen, [r + x * r - 4, r + y * r - 4], r * 0.17, [
      faded('#ffffff', 0.75),
      faded('#d8e6f6', 0.6),
      faded('#7f9cc8', 0.35),
    ]);
    pen.fill(circle(r + x * r, r + y * r, r * 0.15));
  }
  pen.lineWidth = 1.6;
  // Two ripples round the floating ball, the outer one weaker. In a bowl of 1.75 the inner ring is
  // about 0.49 from its centre, well outside the ball's radius of 0.3.
  for (const [size, strength] of [
    [0.3, 0.9],
    [0.42, 0.5],
  ] as const) {
    pen.strokeStyle = faded('#ffffff', strength);
    pen.stroke(ellipse(r * 1.02, r * 0.98, r * size, r * size));
  }
};

/** Rice that has boiled until it holds the spoon fast. */
const stuckSpoon = (): Solid => {
  const enamel: Skin = { paint: '#d8506a', gloss: 0.9 };
  const steel: Skin = { paint: '#b9bfe0', metal: true, gloss: 0.8 };
  // Like the porridge, but with 420 grains in place of 90 and almost out to the edge, so that it
  // looks thick and dry.
  const rice: Painter = (pen, w) => {
    const r = w / 2;
    pen.fillStyle = roundGradient(pen, [r * 0.8, r * 0.7], r * 1.3, ['#ffffff', '#fbf4e6', '#d9c9b8']);
    pen.fill(circle(r, r, r * 0.98));
    const random = seededRandom(12);
    for (let i = 0; i < 420; i++) {
      const [angle, away] = [random() * 6.28, r * 0.95 * Math.sqrt(random())];
      pen.fillStyle = i % 3 ? faded('#ffffff', 0.9) : faded('#b8a48c', 0.5);
      pen.fill(ellipse(r + Math.cos(angle) * away, r + Math.sin(angle) * away, r * 0.045, r * 0.02, random() * 3));
    }
  };
  // The inner wall of the pot ends at a height of 0.9 and the spoon starts at 1. The rice lies at
  // 1.08 and hides both ends, so it must not sink below them. Only the lean of 10 shows that the
  // spoon stands by itself.
  return together(
    turned([0, 0, 0], '1.3,0 1.42,0.06 1.5,0.3 1.5,1.2 1.58,1.26 1.54,1.32 1.42,1.26 1.4,0.9', enamel, {
      around: 72,
      steps: 4,
      shades: false,
    }),
    flat([-1.42, 1.08, 1.42], [2.84, 0, 0], [0, 0, -2.84], { paint: rice, clear: true, gloss: 0.1 }, 0.2),
    ...[-1, 1].map(side =>
      tube(`${side * 1.46},1,0.3 ${side * 1.86},1.06,0.2 ${side * 1.86},1.06,-0.2 ${side * 1.46},1,-0.3`, 0.1, enamel, 14),
    ),
    put(
      turned([0, 0, 0], '0.09,0 0.08,1.1 0.15,1.4 0.18,1.8 0.12,2.05 0.001,2.1', steel, { around: 32, steps: 6, shades: false }),
      [0.1, 1, 0],
      { lean: 10 },
    ),
  );
};

/**
 * Also used for the cube in `square_fish_ball`, so that both are plainly the same food.
 */
const fishMeat: Skin = { paint: '#fffaf2', gloss: 0.6 };

/**
 * Its lowest point is at 0 and its top at twice the size. In `fish_ball` it starts at 1.12 with
 * size 0.3 and so reaches 1.72, while the water stands at 0.74 × 1.75, about 1.3. Less than a
 * third of its height is under water.
 */
const fishBall = (size: number): Solid =>
  turned(
    [0, 0, 0],
    [
      [0.001, size * 2],
      [size * 0.7, size * 1.72],
      [size, size],
      [size * 0.7, size * 0.28],
      [0.001, 0],
    ],
    fishMeat,
    { around: 36, steps: 6, shades: false },
  );

/** A dumpling that has burst in the pot: its skin lies flat, with the filling beside it. */
const burst = (turn: number): Solid => {
  // `turn` is the seed as well as the angle, so dumplings with different turns also get different
  // edges and fillings.
  const skin: Painter = (pen, w, h) => {
    const random = seededRandom(turn);
    // 22 steps of 0.2856 radians make one full turn, so a new number of points needs a new step.
    // The reach stays between 0.36 and 0.48 of the picture, below the 0.5 at which the skin would
    // be cut off straight.
    const edge = Array.from({ length: 22 }, (_, i): readonly [number, number] => {
      const reach = 0.36 + random() * 0.12;
      return [w / 2 + Math.cos(i * 0.2856) * w * reach, h / 2 + Math.sin(i * 0.2856) * h * reach];
    });
    pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#fffaf0', '#f6e6d0', '#d8b898']);
    pen.fill(polygon(edge));
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#b0805c', 0.7);
    pen.stroke(polygon(edge));
    // The crumbs go on with the random numbers that follow the 22 of the edge. They stay near the
    // middle, within 0.22 of the width to each side.
    for (let i = 0; i < 26; i++) {
      pen.fillStyle = ['#7a9a4c', '#b0705a', '#94543f', '#a8c070'][i % 4]!;
      pen.fill(
        ellipse(
          w * (0.5 + (random() - 0.5) * 0.44),
          h * (0.54 + (random() - 0.5) * 0.3),
          3 + random() * 4,
          2.4 + random() * 3,
          random() * 3,
        ),
      );
    }
  };
  return put(
    {
      surfaces: [
        {
          // The two cosines make a shallow dome: 0.12 high in the middle and about 0.1 below zero
          // halfway along the left and right edges, so the skin droops there. The sine adds small
          // wrinkles. The factors 1.1 and 0.9 are the same as in `size` below, and have to stay
          // so.
          at: (u, v): Spot => [
            (u - 0.5) * 1.1,
            0.12 * Math.cos((u - 0.5) * 5) * Math.cos((v - 0.5) * 4) + 0.03 * Math.sin(u * 17 + v * 9),
            (0.5 - v) * 0.9,
          ],
          cells: [20, 18],
          size: [1.1, 0.9],
          skin: { paint: skin, clear: true, gloss: 0.4 },
        },
      ],
      blocks: [],
    },
    [0, 0, 0],
    { turn },
  );
};

/**
 * Gives a list, not one solid, so callers spread it into a scene beside a bowl of 1.8, whose width
 * and depth these numbers suit.
 */
const brokenDumplings = (): readonly Solid[] =>
  Array.from({ length: 15 }, (_, i) => {
    // Nine lie in an outer ring, five in an inner one, and the last in the middle. Each is 0.035
    // higher than the one before, from 1.2 to 1.69, so that no two skins lie at the same height.
    const [angle, away] = [i * 2.4, i < 9 ? 1.05 : i < 14 ? 0.55 : 0];
    return put(burst(i * 67 + 10), [Math.cos(angle) * away, 1.2 + i * 0.035, Math.sin(angle) * away], {
      lean: (i % 3) * 8 - 8,
      nod: 8,
      size: 1.15,
    });
  });

/** A heap of peeled cloves of garlic. */
const garlic = (): readonly Solid[] =>
  Array.from({ length: 46 }, (_, i) => {
    // The heap is built from its edge inwards. The first clove is about 1.25 from the middle at a
    // height of 0.84, and the last about 0.13 at 1.34. The added 0.5 keeps the root above zero for
    // the last one.
    const [angle, away] = [i * 2.4, Math.sqrt(1 - (i + 0.5) / 46) * 1.26];
    return put(
      turned([0, 0, 0], '0.001,0 0.16,0.06 0.2,0.2 0.12,0.42 0.001,0.56', { paint: '#fffbea', gloss: 0.5 }, { around: 20, shades: false }),
      [Math.cos(angle) * away, 0.84 + i * 0.011, Math.sin(angle) * away],
      { lean: 70 + (i % 5) * 12, turn: i * 97 },
    );
  });

/** An enamel basin, worn at its edge. */
const basin = (name: string): Solid =>
  together(
    turned(
      [0, 0, 0],
      '1.1,0 1.16,0.03 1.46,0.72 1.66,1.02 1.8,1.06 1.82,1.1 1.78,1.12 1.62,1.08 1.42,0.76 1.1,0.1 0.001,0.08',
      {
        gloss: 0.9,
        // As with the bowl, one picture covers the outside and the inside. The outline begins at
        // the outer foot, which belongs to the lower end of the picture, so the name at 0.845 of
        // the height comes out on the outer wall.
        paint: (pen, w, h) => {
          pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#f0ecfa', '#fffdf8', '#fffdf8', '#ece6f4']);
          pen.fillRect(0, 0, w, h);
          pen.fillStyle = '#3f64b0';
          pen.fillRect(0, h * 0.5, w, h * 0.075);
          write(pen, name, w / 2, h * 0.845, { size: 66, font: fonts.brush, color: '#c8384c' });
          // The seed does not depend on the name, so all basins have the same chips, even the
          // three that stand together in `three_bowls`.
          const random = seededRandom(17);
          for (let i = 0; i < 44; i++) {
            // Two chips of three fall between 0.53 and 0.56 of the height, inside the blue band
            // that runs from 0.5 to 0.575. The others are scattered below it and are smaller.
            const [x, y, size] = [
              random() * w,
              h * (i % 3 ? 0.53 + random() * 0.03 : 0.6 + random() * 0.36),
              2 + random() * (i % 3 ? 8 : 5),
            ];
            pen.fillStyle = '#8a5a48';
            pen.fill(ellipse(x, y, size * 1.2, size * 0.8, random() * 3));
            // The dark spot is smaller than the brown one under it, which leaves a border of rust.
            pen.fillStyle = '#2f2a48';
            pen.fill(ellipse(x, y, size * 0.8, size * 0.5, random() * 3));
          }
        },
      },
      { around: 90, steps: 3, shades: false },
    ),
  );

/** An enamel mug of hot water. */
const enamelMug = (): Solid => {
  // Covers the outer wall only. The rim is a separate blue piece that goes on down the inside to a
  // height of 1.34. The water at 1.66 hides where that piece ends.
  const side: Painter = (pen, w, h) => {
    pen.fillStyle = '#fffdf8';
    pen.fillRect(0, 0, w, h);
    pen.fillStyle = '#3f64b0';
    pen.fillRect(0, 0, w, h * 0.05);
    write(pen, '先进', w * 0.45, h * 0.5, { size: h * 0.3, font: fonts.brush, color: '#c8384c' });
    pen.fillStyle = '#2f2a48';
    // Chips near the foot, with places in parts of the picture but sizes in its own points.
    for (const [x, y, size] of [
      [0.14, 0.8, 6],
      [0.36, 0.9, 8],
      [0.62, 0.84, 5],
      [0.88, 0.9, 7],
    ] as const)
      pen.fill(ellipse(w * x, h * y, size, size * 0.7));
  };
  const blue: Skin = { paint: '#3f64b0', gloss: 1 };
  return together(
    turned([0, 0, 0], '1,0 1.02,0.04 1.02,1.84', { paint: side, gloss: 0.9 }, { around: 72, shades: false }),
    turned([0, 1.84, 0], '1.02,0 1.07,0.03 1.05,0.08 0.98,0.06 0.96,-0.5', blue, { around: 72, shades: false }),
    flat([-0.97, 1.66, 0.97], [1.94, 0, 0], [0, 0, -1.94], { paint: hotWater, clear: true, gloss: 0.6 }, 0.2),
    tube('1,1.5,0 1.44,1.5,0 1.6,1.16,0 1.5,0.6,0 1,0.42,0', 0.09, blue, 12),
  );
};

/**
 * A constant declared below the mug that uses it. This works because the mug is built only when
 * its picture is drawn, and by then the whole module has run.
 */
const hotWater: Painter = (pen, w) => {
  pen.fillStyle = roundGradient(pen, [w * 0.4, w * 0.4], w * 0.6, ['#f2f8ff', '#c8dcf2', '#8fa8d4']);
  pen.fill(circle(w / 2, w / 2, w * 0.49));
};

/** Fills a flatbread with spring onions. `right` is where it ends. */
function baked(pen: Pen, outline: Path2D, right: number): void {
  // The dark fill comes before the clip, since a clip to the outline would cut the shadow away.
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = '#a8642c';
    pen.fill(outline);
  });
  clipped(pen, outline, () => {
    pen.fillStyle = roundGradient(pen, [-30, -20], 186, ['#fff0c0', [0.5, '#f8d88c'], [0.86, '#e8ac58'], '#b8702f']);
    pen.fillRect(-180, -180, 360, 360);
    const random = seededRandom(12);
    // The number of spots grows with the surface: 90 for a half, where `right` is 0, and 173 for a
    // whole one, where it is 165.
    for (let i = 0; i < 90 + right * 0.5; i++) {
      // Spreads x from `right` down to -165, so a half gets no spots centred beyond its torn side.
      // Whatever passes the round edge is clipped.
      const [x, y] = [right - random() * (165 + right), (random() - 0.5) * 330];
      // Every third mark is an onion. Those have i 0, 3, 6 and so on, which are even and odd by
      // turns, so both greens appear.
      pen.fillStyle = i % 3 ? faded('#a85c24', 0.12 + random() * 0.24) : ['#5f9a4c', '#8fc06c'][i % 2]!;
      pen.fill(ellipse(x, y, i % 3 ? 5 + random() * 15 : 6, i % 3 ? 4 + random() * 9 : 3, random() * 3));
    }
  });
}

/** Half of a round flatbread with spring onions, torn along its middle. */
function halfFlatbread(pen: Pen): void {
  // Goes upwards from y 168 to -168. Two sines of different pace move it by less than 9 to either
  // side, so it looks torn and yet is the same each time.
  const torn = Array.from({ length: 15 }, (_, i): Point => [Math.sin(i * 1.9) * 5 + Math.sin(i * 0.8) * 4, 168 - i * 24]);
  // Goes on from the upper end of the tear, round the left side and back to the bottom. If one of
  // the two lists ran the other way, the outline would cross itself.
  const round = Array.from({ length: 31 }, (_, i): Point => {
    const angle = (i / 30) * Math.PI;
    return [-Math.sin(angle) * 170, -Math.cos(angle) * 170];
  });
  // The half lies wholly to the left of its own middle, apart from the small waves of the tear, so
  // it is moved 70 to the right to look centred.
  turnedAt(pen, [70, 0], 16, () => {
    const half = polygon([...torn, ...round]);
    baked(pen, half, 0);
    inkLine(pen, torn, 9, '#fff6dc', { start: 1, end: 1, steps: 2 });
    pen.lineWidth = 2;
    pen.strokeStyle = '#8a4a24';
    pen.stroke(half);
  });
}

/** Noodles that have stuck to the pot: clotted, brown, and black at their ends. */
const burntNoodles: Painter = (pen, w) => {
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r * 0.8, r * 0.8], r * 1.1, ['#c98a4c', '#8f5630', '#5a3020']);
  pen.fill(circle(r, r, r * 0.98));
  const random = seededRandom(21);
  for (let i = 0; i < 46; i++) {
    const [x, y, size, from] = [
      r + (random() - 0.5) * r * 0.7,
      r + (random() - 0.5) * r * 0.7,
      r * (0.2 + random() * 0.4),
      random() * 6.28,
    ];
    // Six points 0.5 radians apart bend each noodle through 2.5 radians, a little less than half a
    // circle.
    const line = Array.from({ length: 6 }, (_, step): Point => [
      x + Math.cos(from + step * 0.5) * size,
      y + Math.sin(from + step * 0.5) * size * 0.9,
    ]);
    // Both strokes of one noodle are drawn before the next begins. Its dark border then covers the
    // noodles below, and the crossings stay readable. With all borders first, the tangle would run
    // together.
    inkLine(pen, line, r * 0.085, '#5a3020', { start: 1, end: 1 });
    inkLine(pen, line, r * 0.06, mix('#ffe0a0', '#8a4c28', (i % 5) / 5), { start: 1, end: 1 });
  }
  for (let i = 0; i < 26; i++) {
    pen.fillStyle = faded('#1f1018', 0.85);
    pen.fill(
      ellipse(r + (random() - 0.5) * r * 1.2, r + (random() - 0.5) * r * 1.2, 3 + random() * r * 0.07, 2 + random() * 4, random() * 3),
    );
  }
};

/** Long noodles in a clear soup, folded to and fro, with spring onions. */
const longNoodles: Painter = (pen, w) => {
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r * 0.8, r * 0.8], r * 1.1, ['#ffe9b4', '#f2c474', '#b87a40']);
  pen.fill(circle(r, r, r * 0.98));
  // Two layers of twelve. The second is moved by 0.05 of r and fills the gaps of 0.118 between the
  // first.
  for (let i = 0; i < 24; i++) {
    const x = r * (0.32 + (i % 12) * 0.118 + (i > 11 ? 0.05 : 0));
    // Half the length of a line through a circle of about 0.86 r, so noodles get shorter towards
    // the sides: 0.53 r at the first x of 0.32 r. No x used here makes the difference negative.
    // Zero is the floor should a noodle be moved beyond that circle, where the root would give
    // NaN.
    const reach = Math.sqrt(Math.max(0, 0.74 - (x / r - 1) ** 2)) * r;
    const line = `${x - 6},${r - reach} ${x + 12},${r - reach * 0.3} ${x - 10},${r + reach * 0.4} ${x + 4},${r + reach}`;
    inkLine(pen, line, r * 0.1, '#b07c48', { start: 1, end: 1 });
    inkLine(pen, line, r * 0.072, i % 3 ? '#fff0c8' : '#ffe0a4', { start: 1, end: 1 });
  }
  const random = seededRandom(12);
  for (let i = 0; i < 22; i++) {
    const [x, y] = [r + (random() - 0.5) * r * 1.2, r + (random() - 0.5) * r * 1.2];
    pen.lineWidth = r * 0.03;
    pen.strokeStyle = i % 2 ? '#4f9a5c' : '#8fc86c';
    pen.stroke(ellipse(x, y, r * 0.05, r * 0.036, random() * 3));
  }
};

/** A mountain of ice cubes. */
function iceMountain(): Solid {
  const random = seededRandom(7);
  // Cubes for each layer, from the table upwards, 41 in all. A new layer lies 0.43 higher and has
  // a reach 0.27 smaller, so more than these six would need new numbers for the reach.
  const layers = [13, 11, 8, 5, 3, 1];
  return together(
    ...layers.flatMap((count, layer) =>
      Array.from({ length: count }, (_, i) => {
        // Adding the layer to the angle keeps cubes from standing straight above each other. The
        // single cube at the top gets 0 and sits in the middle.
        const [angle, reach] = [i * 2.4 + layer, count === 1 ? 0 : (1.5 - layer * 0.27) * Math.sqrt((i + 0.6) / count)];
        // The lowest layer is turned but not tipped, so it stands flat on the table. It also takes
        // one random number for each cube, while the higher ones take three.
        return put(iceCube(0.56), [Math.cos(angle) * reach, layer * 0.43, Math.sin(angle) * reach], {
          turn: random() * 90,
          lean: layer ? random() * 36 - 18 : 0,
          nod: layer ? random() * 36 - 18 : 0,
        });
      }),
    ),
  );
}

/**
 * Belongs to `cup_half`, where its sheet is 1.54 wide and starts at -1.17 and 1.17. That puts its
 * middle at -0.4 and 0.4, the place of the cup, so both must be moved together.
 */
const halfTea: Painter = (pen, w) => {
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r * 0.8, r * 0.8], r * 1.1, ['#f5cf72', '#d8983c', '#9a5c28']);
  pen.fill(circle(r, r, r * 0.98));
  const random = seededRandom(3);
  pen.fillStyle = '#ffe25a';
  for (let i = 0; i < 8; i++) {
    const [x, y] = [r + (random() - 0.5) * r * 1.2, r + (random() - 0.5) * r * 1.2];
    // Four dots of 2.8, each 3 from the centre, overlap into a small blossom.
    for (const [u, v] of [
      [3, 0],
      [-3, 0],
      [0, 3],
      [0, -3],
    ] as const)
      pen.fill(circle(x + u, y + v, 2.8));
  }
};

/** A creased square of paper from a lump of sugar. */
const wrapper = (color: string, x: number, z: number, turn: number): Solid =>
  put(
    {
      surfaces: [
        {
          // Lowest in the middle and bent up towards the corners, to about 0.12. The sine takes
          // away 0.02 at most from the 0.03 at the bottom, so the paper never dips into the table.
          at: (u, v): Spot => [
            (u - 0.5) * 0.62,
            0.03 + 0.1 * Math.abs(u - 0.5) + 0.08 * Math.abs(v - 0.5) + 0.02 * Math.sin(u * 9 + v * 7),
            (0.5 - v) * 0.62,
          ],
          cells: [14, 14],
          size: [0.62, 0.62],
          skin: {
            gloss: 0.6,
            paint: (pen, w, h) => {
              pen.fillStyle = gradient(pen, [0, 0], [w, h], [mix(color, '#ffffff', 0.6), color, mix(color, '#4a2a5c', 0.2)]);
              pen.fillRect(0, 0, w, h);
              // The creases run along both middles and both diagonals, and cross where the paper
              // is lowest.
              for (const line of [`0,${h / 2} ${w},${h / 2}`, `${w / 2},0 ${w / 2},${h}`, `0,0 ${w},${h}`, `0,${h} ${w},0`])
                inkLine(pen, line, 2, faded('#ffffff', 0.7), { start: 1, end: 1 });
            },
          },
        },
      ],
      blocks: [],
    },
    [x, 0, z],
    { turn },
  );

/** Draws a clear bag for evidence round what is drawn already, with a yellowed label. */
export function evidenceBag(pen: Pen, lines: readonly string[]): void {
  // The bag lies over its contents, so a caller draws those first, as `bowl_417` does.
  const bag = blob(['-182,-150 0,-156 182,-150', '182,-150 178,0 186,176', '186,176 0,184 -186,176', '-186,176 -178,0 -182,-150']);
  // Weakest in the middle, at 0.1, so that what is inside stays clear, and stronger in two
  // corners, where the plastic catches light.
  pen.fillStyle = gradient(pen, [-180, -150], [180, 180], [faded('#ffffff', 0.34), faded('#cfd8ff', 0.1), faded('#ffffff', 0.22)]);
  pen.fill(bag);
  pen.lineWidth = 3;
  pen.strokeStyle = faded('#f4f6ff', 0.8);
  pen.stroke(bag);
  for (const [line, wide] of [
    ['-160,-96 -120,-30 -150,60 -138,150', 12],
    ['-136,-110 -100,-70 -112,-10', 7],
    ['150,-60 128,10 156,96', 9],
    ['60,150 120,140 168,160', 7],
    ['96,-116 130,-92 156,-104', 7],
  ] as const)
    inkLine(pen, line, wide, faded('#ffffff', 0.5));
  pen.fillStyle = gradient(pen, [0, -178], [0, -140], ['#f08494', '#cf4660']);
  // The seal covers the upper edge of the bag and stands out 8 points beyond its corners on both
  // sides.
  pen.fill(roundRect(-190, -172, 380, 26, 8));
  inkLine(pen, '-184,-159 0,-159 184,-159', 3, faded('#ffffff', 0.7), { start: 1, end: 1 });
  turnedAt(pen, [58, -84], 5, () => {
    shadowed(pen, { color: faded('#0f0d2c', 0.4), blur: 8, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [-110, -50], [110, 60], ['#f8e8bc', '#eacb88', '#c99a5c']);
      pen.fill(roundRect(-104, -50, 208, 104, 5));
    });
    // The first line is larger, as a heading. Lines come at -24, 6 and 36 on a label that ends at
    // 54, so three fit, and a fourth at 66 would fall below it.
    lines.forEach((line, i) => write(pen, line, 0, -24 + i * 30, { size: i ? 21 : 27, font: fonts.serifBold, color: '#5a3a24' }));
  });
}

/**
 * Paints nothing but the letter, so the cream shows round it. In `cake` the sheet lies at 1.475,
 * just above the top of the cream at 1.12 + 0.34 = 1.46. At the same height the two surfaces would
 * compete.
 */
const creamLetter =
  (letter: string): Painter =>
  (pen, w, h) =>
    write(pen, letter, w / 2, h / 2, { size: w * 0.8, font: fonts.brush, color: '#d8486a' });

/**
 * Fills 0.47 of the width, a little less than the other soups, which keeps it inside the wall at
 * the level of 0.78 used for two places.
 */
const broth: Painter = (pen, w) => {
  pen.fillStyle = roundGradient(pen, [w * 0.4, w * 0.4], w * 0.6, ['#fff3d0', '#f0d090', '#c99a5c']);
  pen.fill(circle(w / 2, w / 2, w * 0.47));
  const random = seededRandom(5);
  for (let i = 0; i < 22; i++) {
    pen.fillStyle = i % 2 ? '#6a9a4c' : '#a8c870';
    pen.fill(circle(w / 2 + (random() - 0.5) * w * 0.7, w / 2 + (random() - 0.5) * w * 0.7, 3.4));
  }
};

/** A steamed bun, with its folds gathered at the top. */
const bun = (): Solid =>
  turned(
    [0, 0.12, 0],
    '0.86,0 1.16,0.1 1.32,0.42 1.22,0.82 0.86,1.14 0.42,1.32 0.16,1.36 0.1,1.46 0.001,1.44',
    {
      gloss: 0.35,
      paint: (pen, w, h) => {
        pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#fff8ec', '#fffdf8', '#f6e8d6']);
        pen.fillRect(0, 0, w, h);
        // y 0 is the last point of the outline, the top of the bun, so the folds start there and
        // run halfway down the picture. Each leans from 0.9 to 0.2 of its own strip, and so none
        // crosses the seam where the picture's sides meet.
        for (let i = 0; i < 18; i++)
          inkLine(
            pen,
            `${(i + 0.9) * (w / 18)},0 ${(i + 0.7) * (w / 18)},${h * 0.24} ${(i + 0.2) * (w / 18)},${h * 0.5}`,
            7,
            faded('#b98a6c', 0.7),
            { start: 1 },
          );
      },
    },
    { around: 72, steps: 5, shades: false },
  );

/** A piece of cake on a plate, with a letter of cream. */
const cake = (pen: Pen, letter: string): void =>
  stillLife(
    pen,
    [
      plate(1.85),
      pillow([0, 0.1, 0], [2.1, 0.5, 1.9], 0.1, { paint: '#f0c070', gloss: 0.2 }),
      pillow([0, 0.56, 0], [2.14, 0.2, 1.94], 0.09, { paint: '#f58fa8', gloss: 0.4 }),
      pillow([0, 0.72, 0], [2.1, 0.46, 1.9], 0.1, { paint: '#f0c070', gloss: 0.2 }),
      pillow([0, 1.12, 0], [2.22, 0.34, 2.02], 0.16, { paint: '#fffaf4', gloss: 0.7 }),
      flat([-0.9, 1.475, 0.9], [1.8, 0, 0], [0, 0, -1.8], { paint: creamLetter(letter), clear: true, gloss: 0.4 }, 0.2),
    ],
    { down: 48, at: [0, 74], size: 0.92, shadow: [140, 76] },
  );

/** A table with a bowl of soup at each of two places. */
const tableForTwo = () => [
  tableTop([
    [-0.98, 0.1, 0.5],
    [0.98, 0.1, 0.5],
  ]),
  ...[-1, 1].map(side => put(bowl(0.86, broth, 0.78), [side * 0.94, 0, 0.1])),
];

export default {
  // Each triple for the table top repeats the x and z of something that stands there, and its
  // third number is larger for larger things. When an object is moved, its triple has to be moved
  // too.
  cup_one: pen =>
    stillLife(pen, [
      tableTop([
        [-0.85, 0.3, 0.5],
        [0.62, -0.4, 0.42],
      ]),
      put(sugarPot(), [-0.85, 0, 0.3]),
      cup(0.62, -0.4, 20),
    ]),
  // The cups are built at 0,0 and placed by the outer `put`, so that their smaller size does not
  // touch their distance from the middle.
  cup_two: pen =>
    stillLife(pen, [
      tableTop([
        [0, 0.9, 0.52],
        [-0.92, -0.66, 0.38],
        [0.92, -0.66, 0.38],
      ]),
      put(sugarPot(), [0, 0, 0.9]),
      put(cup(0, 0, 160), [-0.92, 0, -0.66], { size: 0.9 }),
      put(cup(0, 0, 20), [0.92, 0, -0.66], { size: 0.9 }),
    ]),
  /** A cup, and beside it three lumps of sugar. */
  cup_sugars: pen =>
    stillLife(pen, [
      tableTop([
        [-0.5, 0.2, 0.5],
        [0.72, -0.5, 0.2],
        [1.16, -0.3, 0.2],
        [0.95, 0.14, 0.2],
      ]),
      put(cupOf('black'), [-0.5, 0, 0.2], { size: 0.92, turn: 150 }),
      lump(0.72, -0.5, 14),
      lump(1.16, -0.3, -20),
      lump(0.95, 0.14, 40),
    ]),
  // The same lumps as beside the cup, at twice the size, with spots of 0.44 in place of 0.2.
  three_sugars: pen =>
    stillLife(pen, [
      tableTop([
        [-0.66, -0.1, 0.44],
        [0.1, -0.4, 0.44],
        [0.66, 0.24, 0.44],
      ]),
      put(lump(0, 0, 14), [-0.66, 0, -0.1], { size: 2 }),
      put(lump(0, 0, -24), [0.1, 0, -0.4], { size: 2 }),
      put(lump(0, 0, 38), [0.66, 0, 0.24], { size: 2 }),
    ]),
  /** Half a cup of tea, and the wrappers of three lumps of sugar. */
  cup_half: pen =>
    stillLife(
      pen,
      [
        tableTop([[-0.4, 0.4, 0.5]], { color: '#8a4f5c' }),
        put(teaCup(), [-0.4, 0, 0.4], { size: 0.95 }),
        flat([-1.17, 0.53, 1.17], [1.54, 0, 0], [0, 0, -1.54], { paint: halfTea, clear: true, gloss: 0.6 }, 0.2),
        wrapper('#f58fa8', 0.5, -0.86, 18),
        wrapper('#f4cd85', 1.12, -0.4, -24),
        wrapper('#8fd0b4', 1.2, 0.36, 50),
      ],
      { down: 38, at: [0, 40] },
    ),
  /** Each piece of a cake had one letter. Somebody has eaten the first. */
  sugar_letters: pen => {
    // The angles stand in a list beside the letters, so a fifth letter would need a fifth angle.
    // The pieces are 80 wide and 98 apart, from -148 to 146, and every second one lies 14 lower.
    for (const [i, letter] of ['别', '吃', '这', '块'].entries())
      turnedAt(pen, [-148 + i * 98, (i % 2) * 14 - 6], [-5, 3, -2, 6][i]!, () => {
        const cube = roundRect(-40, -40, 80, 80, 9);
        shadowed(pen, { color: faded('#0f0d2c', 0.55), blur: 10, down: 8 }, () => {
          pen.fillStyle = gradient(pen, [-40, -40], [40, 40], ['#ffffff', '#f6f0fb', '#cfc4e2']);
          pen.fill(cube);
        });
        pen.lineWidth = 2;
        pen.strokeStyle = '#a99cc8';
        pen.stroke(cube);
        write(pen, letter, 0, 1, { size: 54, font: fonts.brush, color: '#c8506c' });
      });
  },
  enamel_mug: pen => {
    // The steam comes after the solids and is placed by hand in picture points. Its x of -16
    // follows the `at` of the mug.
    stillLife(pen, [put(enamelMug(), [0, 0, 0], { turn: -20 })], { at: [-16, 130], down: 24, size: 1.04, shadow: [120, 40] });
    plume(pen, -16, -56, 150, 0.6);
  },
  // `bean_curd_cool` repeats this still life without the steam, and that is the only difference
  // between the two. The numbers have to stay equal for the bowl to look like the same one.
  bean_curd: pen => {
    stillLife(pen, [bowl(1.75, beanCurd, 0.8)], { at: [0, 118], down: 42, shadow: [130, 34] });
    plume(pen, 0, -60, 120, 0.5);
  },
  porridge: pen => {
    stillLife(pen, [bowl(1.75, ricePorridge, 0.8)], { at: [0, 118], down: 42, shadow: [130, 34] });
    plume(pen, 0, -60, 120, 0.5);
  },
  /** A bowl that somebody has let cool for her. */
  bean_curd_cool: pen => stillLife(pen, [bowl(1.75, beanCurd, 0.8)], { at: [0, 118], down: 42, shadow: [130, 34] }),
  half_flatbread: halfFlatbread,
  // Here 165 lets the spots reach the right side too, while the half stops at 0.
  flatbread: pen => {
    const round = circle(0, 0, 170);
    baked(pen, round, 165);
    pen.lineWidth = 2;
    pen.strokeStyle = '#8a4a24';
    pen.stroke(round);
  },
  half_biscuit: pen => {
    // Moves before it scales, so these numbers are in points of the card. The spot 60,70 of the
    // biscuit's own drawing lands on 0,0, since 60 × 2.4 is 144 and 70 × 2.4 is 168.
    pen.translate(-144, -168);
    pen.scale(2.4, 2.4);
    broughtHome.halfBiscuit(pen);
  },
  noodles_burnt: pen => stillLife(pen, [bowl(1.75, burntNoodles, 0.82)], { at: [0, 118], down: 42, shadow: [130, 34] }),
  noodles_long: pen => stillLife(pen, [bowl(1.75, longNoodles, 0.82)], { at: [0, 118], down: 42, shadow: [130, 34] }),
  // The table spot of 1.5 fits the lowest layer of cubes, whose middles reach almost as far.
  ice_mountain: pen => stillLife(pen, [tableTop([[0, 0, 1.5]]), iceMountain()], { at: [0, 110], down: 22, shadow: false }),
  /** The young policeman has cooked rice. */
  stuck_spoon: pen => stillLife(pen, [stuckSpoon()], { at: [0, 116], down: 30, size: 0.86, shadow: [150, 50] }),
  /** Her hand has trembled, and the fish ball has become a cube. */
  square_fish_ball: pen =>
    stillLife(pen, [plate(1.7), put(pillow([0, 0, 0], [1.3, 1.16, 1.3], 0.2, fishMeat), [0, 0.09, 0], { turn: 28 })], {
      down: 34,
      at: [0, 70],
      shadow: [140, 50],
    }),
  /** Fish balls sink, except for one. */
  fish_ball: pen =>
    stillLife(pen, [bowl(1.75, coldWater, 0.74), put(fishBall(0.3), [0.04, 1.12, 0.02])], { down: 46, at: [0, 74], shadow: [140, 70] }),
  // The whole dumpling is placed at 1.7, just above the topmost burst skin at 1.69.
  whole_dumpling: pen =>
    stillLife(pen, [bowl(1.8), ...brokenDumplings(), put(dumpling(1.6), [0.05, 1.7, -0.1], { turn: 164, nod: -26 })], {
      down: 38,
      at: [0, 96],
      shadow: [140, 60],
    }),
  // Without a painter the bowl gets no sheet at all, so its inside is seen down to the ground.
  empty_bowl: pen => stillLife(pen, [bowl(1.75)], { at: [0, 118], down: 42, shadow: [130, 34] }),
  /** Dumplings that have burst in the pot. */
  broken_dumplings: pen => stillLife(pen, [bowl(1.8), ...brokenDumplings()], { down: 38, at: [0, 96], shadow: [140, 60] }),
  /** One dumpling wants to go to sea, one has six stitches, and one lets out its air. */
  their_dumplings: pen => {
    stillLife(
      pen,
      [
        plate(2),
        put(dumpling(1.5), [-0.95, 0.14, 0.5], { turn: 14 }),
        put(dumpling(1.5), [0.95, 0.14, 0.5], { turn: -12 }),
        put(dumpling(1.5), [0, 0.14, -0.72], { turn: 4 }),
        tube('-0.95,0.7,0.5 -0.95,1.3,0.5 -0.95,2.1,0.5', 0.03, { paint: '#8a5638' }, 4),
      ],
      { down: 34, at: [0, 76], shadow: [150, 60] },
    );
    // The mast is a solid in space, but the flag is flat ink set by eye at its upper end. A change
    // to `down`, `at` or the dumpling leaves the flag behind.
    pen.fillStyle = gradient(pen, [-94, -150], [-20, -60], ['#ffffff', '#f29aa8']);
    pen.fill(polygon('-92,-148 -92,-74 -28,-84'));
    // The six stitches follow an arc: the distance from 2.5 lowers the outer two by 10 and the
    // middle two by only 2.
    for (let i = 0; i < 6; i++)
      inkLine(pen, `${62 + i * 14},${-14 + Math.abs(i - 2.5) * 4} ${66 + i * 14},${8 + Math.abs(i - 2.5) * 4}`, 4, '#2c2748', {
        start: 1,
        end: 1,
      });
    for (const [x, y, size] of [
      [-62, 96, 100],
      [66, 90, 120],
    ] as const)
      plume(pen, x, y, size, 0.95);
  },
  /** Three bowls that stand upside down: they wait for somebody. */
  covered_bowls: pen =>
    stillLife(
      pen,
      [
        tableTop([
          [-0.95, 0.5, 0.7],
          [0.95, 0.5, 0.7],
          [0, -0.85, 0.7],
        ]),
        ...[
          [-0.95, 0.5],
          [0.95, 0.5],
          [0, -0.85],
        ].map(([x, z]) => put(bowl(0.8), [x!, 0.76, z!], { lean: 180 })),
      ],
      { down: 32, at: [0, 66] },
    ),
  whole_dumplings: pen =>
    stillLife(
      pen,
      [
        bowl(1.8),
        ...Array.from({ length: 11 }, (_, i) => {
          // Seven lie in the outer ring at a height of 1.1, three further in at 1.5, and the last
          // in the middle at 1.8.
          const [angle, away] = [i * 2.4, i < 7 ? 0.95 : i < 10 ? 0.5 : 0];
          return put(dumpling(1.1), [Math.cos(angle) * away, 1.1 + (i < 7 ? 0 : i < 10 ? 0.4 : 0.7), Math.sin(angle) * away], {
            turn: i * 67,
          });
        }),
      ],
      { down: 38, at: [0, 96], shadow: [140, 60] },
    ),
  /** Half a plate of dumplings, kept warm below a bowl. */
  bowl_over_dumplings: pen =>
    stillLife(
      pen,
      [
        plate(1.9),
        ...[-1.3, -0.9, 0.9, 1.3].map((x, i) => put(dumpling(0.84), [x * 0.96, 0.12, i % 3 ? -0.74 : -0.4], { turn: x * 60 })),
        put(bowl(1.22), [0, 1.2, 0.14], { lean: 180 }),
      ],
      { down: 30, at: [0, 84], shadow: [150, 50] },
    ),
  /** He has peeled garlic until the basin was full. */
  garlic: pen => stillLife(pen, [basin('警局'), ...garlic()], { at: [0, 90], down: 30, size: 1.02, shadow: [140, 40] }),
  /** Supper for whoever comes home late, with a plate over it. */
  covered_bowl: pen =>
    stillLife(
      pen,
      [
        tableTop([[0, 0, 0.9]]),
        bowl(1.15),
        turned([0, 1.08, 0], '1.28,0 1.3,0.03 1.1,0.16 0.66,0.32 0.62,0.42 0.55,0.42 0.52,0.34 0.001,0.33', white, {
          around: 64,
          steps: 4,
          shades: false,
        }),
        ...[0, 0.16].map(z =>
          tube(`-1,0.06,${z - 1.45} 0,0.06,${z - 1.4} 1.1,0.06,${z - 1.3}`, 0.045, { paint: '#a8503c', gloss: 0.5 }, 4),
        ),
      ],
      { at: [0, 96], down: 28 },
    ),
  /** The same bowl, washed and put upside down. */
  washed_bowl: pen => {
    // A lean of 180 turns the bowl about its foot, so it hangs below its own 0 and has to be
    // lifted by about its height. That is 0.95 × 1.35, near 1.28. The three small bowls of
    // `covered_bowls` use 0.95 × 0.8 = 0.76 in the same way.
    stillLife(pen, [tableTop([[0, 0, 1]]), put(bowl(1.35), [0, 1.26, 0], { lean: 180 })], { at: [0, 90], down: 28 });
    // Water drops in picture points, laid over the finished bowl and the table round it.
    for (const [x, y, size] of [
      [-118, 62, 9],
      [-70, 88, 11],
      [20, 96, 9],
      [88, 80, 12],
      [126, 50, 8],
      [-30, 8, 7],
      [62, 26, 8],
    ] as const) {
      pen.fillStyle = roundGradient(pen, [x - size * 0.3, y - size * 0.4], size * 1.5, [
        '#ffffff',
        faded('#c8e6ff', 0.85),
        faded('#6f9cd8', 0.7),
      ]);
      pen.fill(ellipse(x, y, size, size * 0.8));
    }
  },
  /** The pieces of a cup that somebody has gathered in a towel. */
  cup_shards: pen => {
    // One path serves for the fill and as the clip for stripes and folds, which may therefore run
    // past the edge of the cloth.
    const towel = polygon('-184,-70 -60,-104 70,-90 186,-60 176,96 40,128 -80,112 -188,84');
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-180, -100], [180, 120], ['#f6fbff', '#cfe0f6', '#9fb4dc']);
      pen.fill(towel);
    });
    clipped(pen, towel, () => {
      for (const x of [-150, -132, 136, 154]) inkLine(pen, `${x},-120 ${x + 6},0 ${x - 4},140`, 7, '#6f8ad8', { start: 1, end: 1 });
      for (const fold of ['-100,-90 -60,-20 -90,100', '90,-84 70,10 104,110', '-20,-96 10,-60 -6,-30'])
        inkLine(pen, fold, 9, faded('#5a6ca8', 0.3));
    });
    // Each piece has its corners round its own 0,0 and is then moved and turned. Later ones lie
    // over earlier ones.
    for (const [x, y, turn, corners] of [
      [-66, -20, 10, '-44,-26 30,-38 44,10 -10,34'],
      [38, -34, -24, '-34,-20 26,-30 40,14 -20,26'],
      [-14, 44, 40, '-38,-14 20,-26 36,18 -24,24'],
      [74, 34, 80, '-26,-18 22,-22 28,16'],
      [-96, 44, -30, '-20,-14 22,-10 8,18'],
      [8, 2, 120, '-16,-10 18,-14 12,14'],
    ] as const)
      turnedAt(pen, [x, y], turn, () => {
        const piece = polygon(corners);
        shadowed(pen, { color: faded('#2a3060', 0.55), blur: 7, down: 4 }, () => {
          pen.fillStyle = gradient(pen, [-40, -30], [40, 30], ['#ffffff', '#f2efff', '#c8c2e6']);
          pen.fill(piece);
        });
        // The same blue line is offered to every piece before it is turned, and the clip keeps
        // what falls on it. Larger pieces show some of the cup's painted line, while the two
        // smallest, which reach up only to -14, stay white.
        clipped(pen, piece, () => inkLine(pen, '-50,-16 0,-24 50,-20', 6, '#5f7fd0', { start: 1, end: 1 }));
        pen.lineWidth = 1.6;
        pen.strokeStyle = '#7a74a8';
        pen.stroke(piece);
      });
  },
  old_basin: pen => stillLife(pen, [basin('老赖')], { at: [0, 80], down: 20, size: 1.06, shadow: [140, 30] }),
  bowl_417: pen => {
    // The bowl is small and set low, so that the label in the upper half of the bag does not cover
    // it.
    stillLife(pen, [bowl(1.36)], { at: [-8, 138], down: 30, shadow: [80, 24] });
    evidenceBag(pen, ['四一七号', '面一碗，剩半碗。', '原因待查。']);
  },
  /** The last piece in the cafe. Its letter is the first of four. */
  last_cake: pen => cake(pen, '别'),
  // The same cake as the last piece, with the next letter of the four.
  cake_eat: pen => cake(pen, '吃'),
  // The bun starts at a height of 0.12 by itself, which lifts it onto the plate.
  last_bun: pen => stillLife(pen, [plate(1.9), bun()], { down: 24, at: [0, 88], shadow: [140, 40] }),
  /** A bun from the street, still hot. */
  warm_bun: pen =>
    throughLens(pen, () => {
      // The background fills the square from -200 to 200 first, and the bun and its steam are then
      // drawn over it.
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#4a4a8c', '#8a6a9c', '#e0a890']);
      pen.fillRect(-200, -200, 400, 400);
      stillLife(pen, [bun()], { down: 24, at: [0, 96], shadow: [110, 24] });
      plume(pen, 0, -50, 120, 0.8);
    }),
  /** Two who have fought have to eat with one spoon. */
  one_spoon: pen =>
    stillLife(
      pen,
      [
        ...tableForTwo(),
        ...[-1, 1].flatMap(side =>
          [0, 1, 2].map(i =>
            put(dumpling(0.62), [side * 0.94 + Math.cos(i * 2.1 + side) * 0.32, 0.62, 0.1 + Math.sin(i * 2.1 + side) * 0.32], {
              turn: i * 110,
            }),
          ),
        ),
        put(spoon(), [0, 0, -1.3], { turn: 12, size: 0.8 }),
      ],
      { down: 44, at: [0, 20] },
    ),
  /** Three bowls for three cats. */
  three_bowls: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#8a5a62', '#b87c6c', '#dca486']);
      pen.fillRect(-200, -200, 400, 400);
      // The middle basin alone gets 128 and stands lower, in front. The outer two are at -14, 88
      // to either side.
      for (const [i, name] of ['煤球', '汤圆', '老赖'].entries())
        stillLife(pen, [basin(name)], { at: [(i - 1) * 88, i % 2 ? 128 : -14], down: 20, size: 0.48, shadow: [74, 16] });
    }),
  two_soups: pen => {
    stillLife(pen, [...tableForTwo(), ...[-1, 1].map(side => put(spoon(), [side * 0.76, 0, -1.1], { turn: 12, size: 0.56 }))], {
      down: 44,
      at: [0, 40],
    });
    // One plume for each bowl. The 92 in picture points goes with the 0.94 in space, so a change
    // of view needs a new number here.
    for (const side of [-1, 1]) plume(pen, side * 92, -10, 150, 0.7);
  },
} satisfies Keepsakes;
