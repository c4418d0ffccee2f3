/** Fish and other things from the sea, and pots: with sea water, and with what the neighbours have put in. */
import { shadowed, turnedAt, type Pen, withSavedPen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { blob, circle, ellipse, inkLine, roundRect, smooth, spark, shape } from '../../../draw/curves';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { flat, put, together, tube, turned, type Painter, type Skin, type Solid, type Spot } from '../../../space/forms';
import { tiles } from '../../../space/paints';
import { plate } from '../../../things/cooking';
import { plume } from '../../scenes/air';
import { objectShadow } from '../sheets';
import { groundWith, stillLife } from '../stillLife';
import { boot, halfGlasses, redPot } from '../../../moments/potOnQuay';
import type { Keepsakes } from './index';

/**
 * The measures share the units of the still life in which the fish is put: x runs from head to
 * tail, y is up, and z goes across the back and belly.
 */
interface Fish {
  /**
   * Distance on x from nose to the middle of the tail's end. The body lies around zero, so a
   * length of 2.5 runs from -1.25 to 1.25, and the tips of the fork reach 0.14 of the length
   * further, to 1.6.
   */
  long: number;
  /** Half the height of the body, and half its thickness. */
  high: number;
  /**
   * The body is raised by only 0.6 of this value, so its thickest part sinks 0.4 of it below the
   * height at which the fish is put. With 0.2 the body lies between -0.08 and 0.32, and a caller
   * has to lift it by about 0.1 to keep it out of the dish.
   */
  thick: number;
  /**
   * Gets a canvas whose width goes round the body and whose height goes along it. The first half
   * of the width lands on the side that faces up, the second half on the side that faces down, so
   * eyes, gills and cuts belong left of the middle.
   */
  paint: Painter;
}

/** A fish that lies on its side, its head on the left. The painting runs round the body, beginning at the belly, and from head to tail. */
const fishOf = ({ long, high, thick, paint }: Fish): Solid => ({
  surfaces: [
    {
      // A quarter of the way round (u = 0.25) the sine is 1, which is the highest point of the
      // upper side. At u = 0 and u = 0.5 the point lies on the two outer edges, where the outline
      // seen from above is made.
      at: (u, v): Spot => {
        // The power below 1 moves the widest place towards the head: the sine is 1 where v / 0.86
        // is about 0.38, so near v = 0.33. Past 0.8 the body counts as zero, and the lower limits
        // in the next lines take over.
        const body = v < 0.8 ? Math.sin(Math.min(1, (v / 0.86) ** 0.72) * Math.PI) : 0;
        // Stays 0 up to v = 0.78 and then rises to 1 at the end. It starts a little before the
        // body is cut off at 0.8, so that the two forms blend.
        const tail = Math.max(0, (v - 0.78) / 0.22);
        // The body part fades out while the tail part comes in. The floor of 0.02 to 0.22 keeps
        // the snout and the root of the tail from closing to a point. At v = 0.78 the reach is
        // 0.22 of the height, at v = 0.835 about 0.55, and at the end 0.95, which gives a narrow
        // root and a broad tail.
        const reach =
          Math.max(0.02 + 0.2 * Math.min(1, v * 5), body) * high * (1 - tail) + (0.2 + tail * 0.75) * high * Math.min(1, tail * 4);
        // The tail and the tip of the snout keep a tenth of the thickness. Without this floor the
        // upper and lower sides would fall together in one plane.
        const full = thick * Math.max(0.1, body);
        const angle = u * Math.PI * 2;
        // The cosine is largest on the two outer edges and zero along the middle line, so the
        // edges of the tail are pulled back and the middle stays: this makes the notch.
        const fork = tail > 0 ? Math.abs(Math.cos(angle)) * tail * 0.14 * long : 0;
        return [(v - 0.5) * long + fork, thick * 0.6 + Math.sin(angle) * full, -Math.cos(angle) * reach];
      },
      cells: [40, 70],
      size: [high * 4, long],
      skin: { paint, gloss: 0.5 },
    },
  ],
  blocks: [],
});

/** Fried in batter: golden, with three cuts in its side. */
const crust: Painter = (pen, w, h) => {
  // The first and the last colour are the same because the left and right edges of the canvas meet
  // at the belly, and a difference would show as a seam. The darkest tone lies in the second half,
  // on the side that faces down.
  pen.fillStyle = gradient(pen, [0, 0], [w, 0], ['#c87830', '#f0a848', '#ffd080', '#f0a848', '#c87830', '#8a4a20', '#c87830']);
  pen.fillRect(0, 0, w, h);
  // The fixed seed puts the specks in the same places at each drawing. The numbers are taken in
  // order, so one more call in the loop moves the specks that come after it.
  const random = seededRandom(31);
  for (let i = 0; i < 420; i++) {
    // Two specks out of three are dark, the third is light.
    pen.fillStyle = faded(i % 3 ? '#8a4218' : '#ffe9b0', 0.16 + random() * 0.2);
    pen.fill(ellipse(random() * w, random() * h, 1 + random() * 4, 1 + random() * 2.6, random() * 3));
  }
  // The cuts lie across the width from 0.12 to 0.38, which is centred on 0.25, the highest line of
  // the upper side. Lengthwise they stay between the gill at about 0.2 and the tail, which begins
  // at 0.78.
  for (const y of [0.34, 0.46, 0.58])
    inkLine(pen, `${w * 0.12},${h * (y + 0.03)} ${w * 0.25},${h * y} ${w * 0.38},${h * (y + 0.02)}`, 7, faded('#6a2e14', 0.75));
  inkLine(pen, `${w * 0.08},${h * 0.2} ${w * 0.25},${h * 0.235} ${w * 0.42},${h * 0.2}`, 4, faded('#6a2e14', 0.6));
  pen.fillStyle = '#4a2214';
  pen.fill(circle(w * 0.3, h * 0.12, 6));
  pen.fillStyle = '#fff4dc';
  pen.fill(circle(w * 0.29, h * 0.115, 2));
  // Eight rays, from 0.04 to 0.46 of the width, so they stay on the upper side. Their length from
  // 0.84 to 0.99 falls in the part that fishOf spreads into a tail.
  for (let x = 0.04; x < 0.5; x += 0.06)
    inkLine(pen, `${w * x},${h * 0.84} ${w * x},${h * 0.99}`, 2.4, faded('#7a3a18', 0.6), { start: 1 });
};

/** An iron pan with some oil in it. */
const pan = (): Solid =>
  together(
    ...[-1, 1].map(side =>
      tube(`${side * 1.84},0.24,0.36 ${side * 2.06},0.3,0.26 ${side * 2.06},0.3,-0.26 ${side * 1.84},0.24,-0.36`, 0.06, {
        paint: '#4a4668',
        gloss: 0.4,
      }),
    ),
    turned(
      [0, -0.1, 0],
      '1.5,0 1.56,0.03 1.84,0.34 1.9,0.36 1.88,0.4 1.8,0.36 1.5,0.08',
      { paint: '#6a6684', gloss: 0.3 },
      { around: 64, steps: 4, shades: false },
    ),
    flat(
      [-1.56, 0, 1.56],
      [3.12, 0, 0],
      [0, 0, -3.12],
      {
        // The metal is a ring without a bottom: its profile goes up, over the rim and back in to a
        // radius of 1.5, just below height 0. This disc has a radius of 0.49 × 3.12, about 1.53,
        // so it covers the hole and overlaps the inner edge a little. The corners of the square
        // stay transparent.
        paint: (pen, w) => {
          pen.fillStyle = roundGradient(pen, [w * 0.4, w * 0.4], w * 0.6, ['#a87a48', '#6a4a40', '#38304c']);
          pen.fill(circle(w / 2, w / 2, w * 0.49));
        },
        clear: true,
        gloss: 0.7,
      },
      0.2,
    ),
  );

/**
 * Gives a plain list, so that it can go straight to stillLife or be joined into one solid and made
 * smaller as a whole.
 */
function fishOn(dish: Solid): Solid[] {
  const fish = fishOf({ long: 2.5, high: 0.5, thick: 0.2, paint: crust });
  // The two fish are 0.76 apart on z, but each reaches 0.5 to both sides, so they overlap. The
  // second is therefore put 0.06 higher, and the different turns keep them from looking like
  // copies.
  return [dish, put(fish, [0.1, 0.1, 0.34], { turn: 10 }), put(fish, [-0.06, 0.16, -0.42], { turn: 3 })];
}

/**
 * The view and the shadow have the same numbers as in fish_bones, so dishes in these pictures are
 * seen from the same place. Change them together.
 */
const friedFish = (pen: Pen, dish: Solid): void => stillLife(pen, fishOn(dish), { down: 42, at: [0, 30], shadow: [180, 120] });

/** A plate of fried fish on stones. */
const fishOnStones = (pen: Pen): void =>
  groundWith(
    pen,
    tiles('#7d78a6', 96, { tall: 62, shift: true }),
    own => {
      // A dark patch on the stones under the plate. The gradient ends at 190 with no colour left,
      // the same radius as the circle, so no edge can be seen.
      own.fillStyle = roundGradient(own, [10, 16], 190, [faded('#14122e', 0.7), [0.7, faded('#14122e', 0.6)], [1, faded('#14122e', 0)]]);
      own.fill(circle(10, 16, 190));
    },
    [put(together(...fishOn(plate(1.85))), [0, 0.02, 0], { size: 0.8 })],
  );

/** Draws what is left of a fish, its head on the left. */
function bones(pen: Pen, y: number): void {
  const color = '#9a7858';
  // The drawing is made for a middle line at height y. The ribs reach at most 38 up and down, so
  // two fish at -62 and 62 keep 48 units free between them.
  pen.fillStyle = gradient(pen, [-150, y - 30], [-80, y + 30], ['#f0b868', '#c07a3c']);
  pen.fill(
    blob([`-84,${y - 34} -130,${y - 26} -152,${y}`, `-152,${y} -130,${y + 26} -84,${y + 34}`, `-84,${y + 34} -74,${y} -84,${y - 34}`]),
  );
  pen.fillStyle = '#4a2214';
  pen.fill(circle(-118, y - 7, 6));
  inkLine(pen, `-82,${y} 20,${y} 128,${y}`, 7, color, { start: 1, end: 0.6 });
  for (let i = 0; i < 9; i++) {
    // Nine ribs, 20 apart, from x = -62 to 98. They shrink from 38 to about 17 towards the tail,
    // and both ends lie 12 further right than the middle, so the ribs slant backwards.
    const [x, high] = [-62 + i * 20, 38 - i * 2.6];
    inkLine(pen, `${x + 12},${y - high} ${x},${y} ${x + 12},${y + high}`, 4.4, color, { start: 0.5, end: 0.5 });
  }
  for (const side of [-1, 1]) inkLine(pen, `124,${y} 146,${y + side * 14} 160,${y + side * 30}`, 7, '#c07a3c', { start: 1, end: 0.4 });
}

/**
 * The petals are in painting order, from the back of the flower to the front, and a later one
 * covers parts of an earlier one. Each piece of an outline begins at the point where the piece
 * before it ended. The first piece has a second task: rose lays the light edge and the salt along
 * it, so it must be the free edge of the petal.
 */
const rosePetals: readonly (readonly [outline: readonly string[], light: string, dark: string])[] = [
  [['-62,-16 -82,-58 -50,-92 -14,-84', '-14,-84 0,-40 -62,-16'], '#f7a2bf', '#c2527f'],
  [['62,-16 82,-58 50,-92 14,-84', '14,-84 0,-40 62,-16'], '#f092b2', '#b04874'],
  [['-40,-70 -20,-104 22,-104 42,-70', '42,-70 0,-30 -40,-70'], '#f9b2ca', '#c85a86'],
  [['-34,-56 -24,-88 20,-92 32,-58', '32,-58 4,-30 -34,-56'], '#fcc2d4', '#d06890'],
  [['-20,-56 -12,-78 14,-78 20,-54', '20,-54 0,-40 -20,-56'], '#dc7499', '#96406a'],
  [['-74,-40 -46,-54 -12,-34 2,14', '2,14 -46,20 -78,-8 -74,-40'], '#fdc4d6', '#d4668e'],
  [['74,-40 46,-54 12,-34 -2,14', '-2,14 46,20 78,-8 74,-40'], '#f8acc6', '#bc5080'],
  [['-44,-24 -20,-40 20,-40 44,-24', '44,-24 34,16 0,28 -34,16 -44,-24'], '#ffd6e2', '#dc7298'],
];

/** A rose that stands in a pot. With salt, its petals have an edge of small square crystals. */
function rose(pen: Pen, salted: boolean): void {
  // The dark stroke is broad and the light one is narrower and 2 units to the left, so a dark edge
  // remains, broader on the right.
  inkLine(pen, '6,96 -6,40 2,-30', 11, '#2f5c3c', { start: 1, end: 0.8 });
  inkLine(pen, '4,96 -8,40 0,-30', 5, '#7fb46c', { start: 1, end: 0.8 });
  for (const [side, y] of [
    [-1, 44],
    [1, 16],
  ] as const) {
    // The side mirrors the leaf: with -1 its tip lies at x = -70, with 1 at x = 70. The left leaf
    // sits lower on the stem than the right one.
    const leaf = blob([`0,${y} ${side * 26},${y - 34} ${side * 70},${y - 34}`, `${side * 70},${y - 34} ${side * 48},${y + 2} 0,${y}`]);
    pen.fillStyle = gradient(pen, [0, y - 30], [side * 60, y], ['#a8d488', '#4f8a54', '#2f5c3c']);
    pen.fill(leaf);
    pen.lineWidth = 2;
    pen.strokeStyle = '#234a34';
    pen.stroke(leaf);
    inkLine(pen, `0,${y} ${side * 34},${y - 18} ${side * 66},${y - 33}`, 2, faded('#e2ffd0', 0.7));
  }
  // The move and the scale are not undone here. What a caller draws after the rose would be
  // shifted too, so the rose has to come last or be wrapped in withSavedPen, as wet_rose does.
  pen.translate(0, -54);
  pen.scale(1.24, 1.24);
  const random = seededRandom(3);
  for (const [outline, light, dark] of rosePetals) {
    const petal = blob(outline);
    pen.fillStyle = gradient(pen, [-20, -100], [20, 20], [light, mix(light, dark, 0.5), dark]);
    pen.fill(petal);
    pen.lineWidth = 1.6;
    pen.strokeStyle = '#7c2d55';
    pen.stroke(petal);
    // The points along the free edge are used twice, for the light line and as places for the
    // crystals.
    const edge = smooth(outline[0]!, 9);
    inkLine(
      pen,
      edge.map(([x, y]) => [x * 0.95, y * 0.95 + 1] as const),
      3,
      faded('#ffe6ee', 0.65),
      { steps: 1 },
    );
    // Goes on to the next petal and doesn't leave the function, since the other petals must still
    // be drawn.
    if (!salted) continue;
    edge.forEach(([x, y], i) => {
      if (i % 2) return;
      // A square looks the same after a quarter turn, so angles up to 90 degrees give all the
      // positions there are.
      turnedAt(pen, [x, y], random() * 90, () => {
        const size = 1.5 + random() * 0.9;
        pen.fillStyle = '#ffffff';
        pen.fill(roundRect(-size, -size, size * 2, size * 2, 0.6));
        pen.lineWidth = 0.7;
        pen.strokeStyle = '#a99cd8';
        pen.stroke(roundRect(-size, -size, size * 2, size * 2, 0.6));
      });
    });
  }
  // The large sparks come after the last petal, so that no petal covers them. Their places are
  // still in the scaled units of the flower.
  if (!salted) return;
  for (const [x, y, size] of [
    [-58, -88, 15],
    [36, -102, 18],
    [76, -30, 13],
    [-30, -38, 10],
  ] as const) {
    glow(pen, [x, y], size * 2, '#fff0c8', 0.8);
    pen.fillStyle = '#ffffff';
    pen.fill(spark(x, y, size));
  }
}

/** The borrowed pot, with sea water in it or with what is left of it. */
function seaPot(isDry: boolean, stars = 26): Solid {
  // The wall and both handles share this skin.
  const enamel: Skin = { paint: '#d4524e', gloss: 0.7 };
  // Paints the disc that closes the pot at a height of 0.74, below the rim at about 1.05. Seen at
  // a slant, the wall therefore still shows above the water or the salt.
  const inside: Painter = (pen, w) => {
    const r = w / 2;
    pen.fillStyle = isDry
      ? roundGradient(pen, [r, r], r, ['#d8cfe8', '#f4f0fc', '#ffffff'])
      : roundGradient(pen, [r, r], r, ['#3f4a9c', '#2a2f74', '#171a48']);
    pen.fill(circle(r, r, r * 0.98));
    const random = seededRandom(44);
    // When the pot is dry there are 240 grains, and the number of stars has no effect.
    for (let i = 0; i < (isDry ? 240 : stars); i++) {
      // The square root spreads the points evenly over the area; without it they would crowd in
      // the middle. A random value of 0.25 gives half of the greatest distance. The factor 0.92
      // keeps the middle of a star or grain away from the wall.
      const [angle, away] = [random() * 6.28, r * 0.92 * Math.sqrt(random())];
      const [x, y] = [r + Math.cos(angle) * away, r + Math.sin(angle) * away];
      pen.fillStyle = isDry ? faded(i % 2 ? '#ffffff' : '#9a8fc4', 0.8) : '#fff6d8';
      // One star alone is drawn with size 34; several get sizes between 4 and 13.
      pen.fill(isDry ? roundRect(x, y, 3 + random() * 4, 3 + random() * 4, 1) : spark(x, y, stars > 1 ? 4 + random() * 9 : 34));
    }
  };
  return together(
    turned([0, 0, 0], '1.1,0 1.2,0.05 1.32,0.5 1.34,0.94 1.42,1 1.4,1.05 1.3,1.02 1.26,0.6', enamel, {
      around: 72,
      steps: 4,
      shades: false,
    }),
    flat([-1.28, 0.74, 1.28], [2.56, 0, 0], [0, 0, -2.56], { paint: inside, clear: true, gloss: 0.4 }, 0.2),
    ...[-1, 1].map(side =>
      tube(
        `${side * 1.32},0.8,-0.34 ${side * 1.66},0.84,-0.26 ${side * 1.74},0.86,0 ${side * 1.66},0.84,0.26 ${side * 1.32},0.8,0.34`,
        0.08,
        enamel,
        8,
      ),
    ),
  );
}

/** Draws a pot with so much in it that the lid lies on top: bean sprouts, three eggs and tofu. */
function overfullPot(pen: Pen): void {
  // The drawing goes from back to front: pot, heap, sprouts, tofu, eggs, the front of the rim, and
  // the lid. The later steps cover the lower ends of the earlier ones, so the order can't be
  // changed freely.
  shadowed(pen, objectShadow, () => redPot(pen));
  // A filled ground under the sprouts, so that no gap between them shows the inside of the pot.
  const heap = shape('M -112,-176 C -108,-226 -58,-252 0,-252 C 58,-252 108,-226 112,-176 C 80,-158 -80,-158 -112,-176 Z');
  pen.fillStyle = gradient(pen, [0, -250], [0, -160], ['#f2e6b8', '#c89c6a']);
  pen.fill(heap);
  const random = seededRandom(51);
  for (let i = 0; i < 46; i++) {
    const [x, y] = [(random() - 0.5) * 196, -178 - random() * 46];
    const [dx, dy] = [(random() - 0.5) * 56, -8 - random() * 20];
    // The middle of a sprout is lifted by the full dy and its end by 0.3 of it, which makes an
    // arch. Both strokes below use this same line: the broad one leaves a dark edge round the
    // light one.
    const line = `${x},${y} ${x + dx * 0.5},${y + dy} ${x + dx},${y + dy * 0.3}`;
    inkLine(pen, line, 9, '#a98a5c', { start: 1, end: 0.6 });
    inkLine(pen, line, 6.5, '#fffbe8', { start: 1, end: 0.6 });
    pen.fillStyle = '#e8c04c';
    pen.fill(ellipse(x, y, 6, 4.6, random() * 3));
  }
  for (const [x, y, turn] of [
    [-70, -206, -0.2],
    [66, -212, 0.24],
    [4, -196, 0.05],
  ] as const)
    withSavedPen(pen, () => {
      pen.translate(x, y);
      pen.rotate(turn);
      // Three faces of a block: top, right side and front. They share their corner points, and
      // their different tones make the block look solid.
      for (const [form, color] of [
        ['M -30,-12 L -12,-26 L 34,-26 L 20,-12 Z', '#ffffff'],
        ['M 20,-12 L 34,-26 L 34,8 L 20,24 Z', '#c9bcd4'],
        ['M -30,-12 L 20,-12 L 20,24 L -30,24 Z', '#f4eef4'],
      ] as const) {
        pen.fillStyle = color;
        pen.fill(shape(form));
        pen.lineWidth = 1.8;
        pen.strokeStyle = '#8a7a9c';
        pen.stroke(shape(form));
      }
    });
  for (const [x, y] of [
    [-34, -184],
    [42, -182],
    [90, -186],
  ] as const) {
    pen.fillStyle = '#ffffff';
    pen.fill(ellipse(x, y, 24, 13));
    pen.fillStyle = roundGradient(pen, [x - 4, y - 5], 16, ['#ffe680', '#f4a82c']);
    pen.fill(ellipse(x, y - 2, 12, 9));
  }
  // the front of the rim
  pen.lineWidth = 11;
  pen.strokeStyle = '#b83e50';
  pen.beginPath();
  // On a canvas y points down, so the angles from 0 to pi are the lower half of the ellipse, the
  // part of the rim nearest to the viewer. It is drawn after the food, which then seems to stand
  // inside the pot.
  pen.ellipse(0, -176, 121, 24, 0, 0, Math.PI);
  pen.stroke();
  turnedAt(pen, [6, -246], -9, () => {
    shadowed(pen, { color: faded('#3a1430', 0.6), blur: 10, down: 6 }, () => {
      pen.fillStyle = gradient(pen, [-120, 0], [120, 0], ['#ff9a8c', '#d8525a', '#ffa698', '#c8424e', '#7c2340']);
      pen.fill(shape('M -122,0 C -108,-44 -56,-58 0,-58 C 56,-58 108,-44 122,0 C 80,17 -80,17 -122,0 Z'));
    });
    pen.lineWidth = 2.6;
    pen.strokeStyle = '#471630';
    // The same form as the filled one above, and it must stay the same. The outline is drawn
    // outside shadowed, so that it gets no shadow of its own on the lid.
    pen.stroke(shape('M -122,0 C -108,-44 -56,-58 0,-58 C 56,-58 108,-44 122,0 C 80,17 -80,17 -122,0 Z'));
    pen.fillStyle = roundGradient(pen, [-5, -74], 22, ['#8a7aa4', '#3a3450']);
    pen.fill(ellipse(0, -68, 19, 14));
  });
}

const scales: Painter = (pen, w, h) => {
  // Begins and ends with the same colour, because both edges of the canvas meet at the belly of
  // the fish.
  pen.fillStyle = gradient(pen, [0, 0], [w, 0], ['#c4d0ec', '#ffffff', '#a9b8e4', '#5f74b8', '#a9b8e4', '#c4d0ec']);
  pen.fillRect(0, 0, w, h);
  // The rows begin behind the gill and end just before the tail opens at 0.78. Odd rows start 8
  // units further on, half of the step of 16, so that the scales are staggered.
  for (let y = h * 0.26, row = 0; y < h * 0.76; y += 11, row++)
    for (let x = (row % 2) * 8; x < w; x += 16) {
      pen.lineWidth = 1.6;
      pen.strokeStyle = faded(row % 3 ? '#3f5490' : '#ffffff', 0.36);
      pen.beginPath();
      // Drawn from pi to 0 against the clock, which is the lower half of the circle, so a scale
      // bulges towards the tail. The radius of 8.5 is a little more than half the step, so
      // neighbours touch.
      pen.arc(x, y, 8.5, Math.PI, 0, true);
      pen.stroke();
    }
  inkLine(pen, `${w * 0.06},${h * 0.21} ${w * 0.25},${h * 0.25} ${w * 0.44},${h * 0.21}`, 6, faded('#3f5490', 0.8));
  pen.fillStyle = '#ffffff';
  pen.fill(circle(w * 0.31, h * 0.115, 15));
  pen.fillStyle = '#241f4a';
  pen.fill(circle(w * 0.31, h * 0.112, 10));
  pen.fillStyle = '#ffffff';
  pen.fill(circle(w * 0.325, h * 0.107, 3.6));
  for (let x = 0.02; x < 0.5; x += 0.05) inkLine(pen, `${w * x},${h * 0.83} ${w * x},${h * 0.99}`, 3, faded('#3f5490', 0.6), { start: 1 });
};

export default {
  // The steam is drawn over the finished plate. The cold fish are the same picture without it.
  fried_fish: pen => {
    fishOnStones(pen);
    plume(pen, -40, 0, 150, 0.7);
    plume(pen, 50, 6, 130, 0.6);
  },
  fried_fish_cold: fishOnStones,
  /** Somebody has eaten both fish, and has laid the bones side by side. */
  fish_bones: pen =>
    stillLife(
      pen,
      [
        plate(1.85),
        flat([-1.6, 0.14, 1.6], [3.2, 0, 0], [0, 0, -3.2], {
          paint: (own, w) => {
            // Puts zero in the middle and makes the canvas 400 units wide, whatever its real size
            // is. The bones, which go from x = -152 to 160, then fit.
            own.translate(w / 2, w / 2);
            own.scale(w / 400, w / 400);
            for (const y of [-62, 62]) bones(own, y);
          },
          clear: true,
        }),
      ],
      { down: 42, at: [0, 30], shadow: [180, 120] },
    ),
  /** Fried fish to take along, in a newspaper. */
  fish_in_paper: pen =>
    friedFish(
      pen,
      flat([-1.75, 0.06, 1.3], [3.5, 0, 0.3], [0.2, 0, -2.7], {
        paint: (own, w, h) => {
          own.fillStyle = gradient(own, [0, 0], [w, h], ['#fff8ea', '#eadfce', '#cbb9ac']);
          own.fillRect(0, 0, w, h);
          own.fillStyle = faded('#4a4385', 0.4);
          // Bars in place of print: 16 rows in three columns. A column is 0.27 wide and the next
          // begins 0.32 further on, so 0.05 stays free between them.
          for (let y = 0.08; y < 0.95; y += 0.055) for (const x of [0.05, 0.37, 0.69]) own.fillRect(w * x, h * y, w * 0.27, h * 0.018);
        },
      }),
    ),
  fish_in_pan: pen => friedFish(pen, put(pan(), [0, 0, 0], { size: 0.93 })),
  rose_in_pot: pen => {
    // The same view as in salt_rose, so that the pot stays in its place and only what is in it
    // changes. The rose follows the pot, because its stem has to lie over the far wall and the
    // water.
    stillLife(pen, [seaPot(false)], { at: [0, 154], down: 24, size: 0.94, shadow: [118, 30] });
    rose(pen, false);
  },
  salt_rose: pen => {
    stillLife(pen, [seaPot(true)], { at: [0, 154], down: 24, size: 0.94, shadow: [118, 30] });
    rose(pen, true);
  },
  /** A live fish with a label at its tail. What stands on the label is read later. */
  fish_afu: pen => {
    turnedAt(pen, [0, 0], -8, () => {
      // The fins come before the body, which then covers their roots.
      for (const fin of ['-74,-60 -40,-128 26,-122 40,-104 86,-50', '-20,70 16,112 44,108 50,60']) {
        const form = blob([fin]);
        pen.fillStyle = gradient(pen, [0, -126], [0, 110], ['#dfe6fb', '#8fa0dc', '#dfe6fb']);
        pen.fill(form);
        pen.lineWidth = 2.4;
        pen.strokeStyle = '#2c2048';
        pen.stroke(form);
      }
      for (let x = -40; x < 60; x += 18) inkLine(pen, `${x},-112 ${x + 6},-60`, 3, faded('#3f5490', 0.6), { start: 1, end: 1 });
      // The fish lies flat, so its side is seen only when one looks down steeply, here with 80. It
      // has no shadow, as it lies on nothing.
      stillLife(pen, [fishOf({ long: 3.5, high: 0.84, thick: 0.4, paint: scales })], { at: [-20, 0], down: 80, shadow: false });
      inkLine(pen, '86,-22 92,2 86,28', 8, '#e8304a', { start: 1, end: 1 });
      inkLine(pen, '90,24 106,54 102,84', 5, '#e8304a', { start: 1, end: 1 });
      turnedAt(pen, [104, 106], 10, () => {
        shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 8, down: 4 }, () => {
          pen.fillStyle = gradient(pen, [-40, -24], [40, 30], ['#ffe9c4', '#e0b07c', '#b07c54']);
          pen.fill(roundRect(-40, -22, 80, 52, 6));
        });
        pen.fillStyle = '#5c3826';
        pen.fill(circle(-2, -13, 4));
        // Two strokes stand for writing; the second ends at 14 instead of 28, like a short last
        // line.
        for (const y of [2, 13]) inkLine(pen, `-28,${y} 0,${y - 1} ${y > 5 ? 14 : 28},${y}`, 4, '#6a443a', { start: 0.8, end: 0.8 });
      });
    });
    // The bubbles are drawn outside the turned part, so their places don't tilt with the fish.
    for (const [x, y, size] of [
      [-186, 60, 7],
      [-166, 84, 5],
      [-120, 104, 8],
      [-20, 122, 6],
    ] as const) {
      pen.fillStyle = roundGradient(pen, [x - 2, y - 2], size * 1.4, ['#ffffff', '#a9d0f4', '#6f94d8']);
      pen.fill(circle(x, y, size));
    }
  },
  // The same pot and view as in stars_in_pot. Only the number of stars differs, and with one star
  // its size too.
  star_in_pot: pen => stillLife(pen, [seaPot(false, 1)], { at: [0, 96], down: 40, size: 1.06, shadow: [130, 44] }),
  stars_in_pot: pen => stillLife(pen, [seaPot(false)], { at: [0, 96], down: 40, size: 1.06, shadow: [130, 44] }),
  /** The salt has melted: the rose is wet. */
  wet_rose: pen =>
    turnedAt(pen, [10, 50], -24, () => {
      pen.scale(1.12, 1.12);
      // The rose moves and scales the pen for its petals. Saving the pen keeps that away from the
      // drops, whose places are given in the units outside.
      withSavedPen(pen, () => rose(pen, false));
      for (const [x, y, size] of [
        [-62, -98, 7],
        [-34, -60, 9],
        [6, -134, 6],
        [28, -72, 8],
        [56, -112, 6],
        [70, -80, 8],
        [-8, -40, 6],
        [44, 4, 6],
        [8, 62, 5],
        [-52, 34, 6],
      ] as const) {
        pen.fillStyle = roundGradient(pen, [x - 2, y - 3], size * 1.6, ['#ffffff', '#bcd8fa', '#6f8fd0']);
        // A drop with its point 1.9 sizes above the middle and its round end one size below. The
        // curves reach only half way to their control points, so it is 1.3 sizes wide.
        pen.fill(
          shape(`M ${x},${y - size * 1.9} Q ${x + size * 1.3},${y} ${x},${y + size} Q ${x - size * 1.3},${y} ${x},${y - size * 1.9} Z`),
        );
      }
    }),
  half_glasses: pen =>
    turnedAt(pen, [26, 0], -6, () => {
      pen.scale(2.3, 2.3);
      halfGlasses(pen, 0, 36);
    }),
  pot_too_full: pen =>
    turnedAt(pen, [0, 190], 0, () => {
      // The angle of 0 is meant: only the move to y = 190 is needed. The pot is drawn upwards from
      // there, and the knob of the lid, about 328 units up, lands near -190 after the scaling.
      pen.scale(1.16, 1.16);
      overfullPot(pen);
    }),
  rain_boot: pen =>
    turnedAt(pen, [-10, 0], -8, () => {
      pen.scale(1.7, 1.7);
      boot(pen, 0, 100);
    }),
} satisfies Keepsakes;
