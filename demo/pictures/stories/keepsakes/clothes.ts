/** Clothes. */
import { clipped, shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { mix } from '../../../draw/colours';
import { circle, crescent, inkLine, polygon, roundRect, shape, smooth } from '../../../draw/curves';
import { glow, gradient } from '../../../draw/light';
import { heroines } from '../../../figures/people';
import { cloths } from '../../../figures/tones';
import { closeHand } from '../../../moments/closeUps';
import { handPoses } from '../../../moments/hands';
import { knittedScarf } from '../../../moments/knittedScarf';
import { objectShadow } from '../sheets';
import { throughLens } from '../stillLife';
import type { Keepsakes } from './index';
import { weddingSweet } from './smallThings';

/**
 * The colours that glove paints with. The edge colour goes down first as a slightly larger
 * silhouette, the tones cover it as a gradient, and seam and button are details on top. A caller
 * hands over a whole Cloth or none, since the default replaces the object and not single fields.
 */
interface Cloth {
  edge: string;
  tones: readonly string[];
  seam: string;
  button: string;
}
const leather: Cloth = { edge: '#2a2648', tones: ['#8a86c4', '#5f5a9c', '#453f78'], seam: '#332e5e', button: '#e0b870' };
const cotton: Cloth = { edge: '#6a6494', tones: ['#ffffff', '#f1eefc', '#cfc9e8'], seam: '#a9a2cc', button: '#f6f3ff' };

/** Draws a glove that lies on its palm. With side -1 it is the other one of the pair. */
function glove(pen: Pen, side: 1 | -1, { edge: rim, tones, seam: dark, button } = leather): void {
  // A negative x scale mirrors all that follows, so the thumb tip at x 108 lands at -124.2 for
  // side -1. The scale is left on the pen afterwards, so a caller that draws more than one glove
  // has to save the pen around each.
  pen.scale(side * 1.15, 1.15);
  // Five open centre lines, the last one for the thumb. They have no area and get their bodies
  // only from a thick stroke with round caps.
  const fingers = shape('M -50,0 L -68,-98 M -17,-10 L -24,-132 M 17,-10 L 22,-128 M 49,0 L 64,-92 M 42,66 L 108,4');
  const palm = roundRect(-71, -34, 142, 132, 42);
  const cuff = roundRect(-64, 82, 128, 72, 16);
  // Paints the whole silhouette in one colour or gradient, so that fingers, palm and cuff melt
  // together without inner outlines. Half of the edge width sticks out on each side: with 7 and
  // then 1, the fingers are 45 and 39 wide and the palm grows by 3.5 and 0.5, which leaves an even
  // rim of 3 all round.
  const fill = (paint: Pen['fillStyle'], edge: number): void => {
    pen.fillStyle = pen.strokeStyle = paint;
    pen.lineCap = pen.lineJoin = 'round';
    pen.lineWidth = 38 + edge;
    pen.stroke(fingers);
    pen.lineWidth = edge;
    for (const part of [palm, cuff]) {
      pen.fill(part);
      pen.stroke(part);
    }
  };
  // The larger rim has to come before the gradient, or it would hide it. Only this pass goes
  // through shadowed.
  shadowed(pen, objectShadow, () => fill(rim, 7));
  fill(gradient(pen, [-90, -140], [90, 150], tones), 1);
  for (const seam of ['-34,64 -36,20 -42,-16', '0,64 0,16 -2,-24', '34,64 34,20 38,-16']) inkLine(pen, seam, 4, dark);
  inkLine(pen, '-62,92 0,98 62,92', 5, dark);
  pen.fillStyle = button;
  pen.fill(circle(40, 122, 8));
}

/** Colours of lost gloves: no two of them are a pair. */
const lost = [
  '#f283ae',
  '#8fb0e6',
  '#f0b95f',
  '#a98df0',
  '#6fae8c',
  '#e8705c',
  '#f6e9df',
  '#5c73c0',
  '#c98a5c',
  '#8fd0c8',
  '#b8305a',
  '#86849f',
  '#ffd98a',
];

/** Thirteen gloves hang on three lines, their fingers down. */
function lostGloves(pen: Pen): void {
  // The end of each range is exclusive, so the rows take 5, 4 and 4 colours. The ranges have to
  // cover the list without a gap: a fourteenth colour would not be drawn until the last range
  // grows.
  for (const [row, [from, to]] of [
    [0, 5],
    [5, 9],
    [9, 13],
  ].entries()) {
    const top = -176 + row * 126;
    // The ends lie 6 above and the middle 6 below the height of the row, so that the line sags
    // under its load.
    inkLine(pen, `-206,${top - 6} 0,${top + 6} 206,${top - 6}`, 4, '#75659c', { start: 1, end: 1 });
    lost.slice(from, to).forEach((color, i, { length }) => {
      const tones = [mix(color, '#ffffff', 0.4), color, mix(color, '#2f2a55', 0.35)];
      const dark = mix(color, '#2a2648', 0.55);
      withSavedPen(pen, () => {
        // Centres the row on x 0. Five gloves stand from -152 to 152 and four from -114 to 114, so
        // those of the second row hang under the gaps of the first.
        pen.translate((i - (length - 1) / 2) * 76, top + 52);
        // Half a turn brings the fingers down, and the rest is a tilt of -0.1 to 0.1 radians. It
        // depends on the position alone and so stays the same on each drawing: i 1 in row 1 gives
        // 10 % 5 = 0, hence -0.1.
        pen.rotate(Math.PI + (((i * 7 + row * 3) % 5) - 2) * 0.05);
        // Multiplies with the 1.15 inside glove to 0.345, which makes a palm of 142 about 49 wide,
        // well within the spacing of 76.
        pen.scale(0.3, 0.3);
        glove(pen, (i + row) % 2 ? 1 : -1, { edge: dark, tones, seam: dark, button: '#fff6e4' });
      });
    });
  }
}

/** The jacket of a school uniform, folded, with its bow. */
function schoolJacket(pen: Pen): void {
  // The gradient spans the jacket and not the single part. Lapels and pockets therefore take the
  // same shade as the body behind them, and only their outlines set them off.
  const part = (form: ReturnType<typeof shape>, tones: readonly string[], edge = '#141b40'): void => {
    pen.fillStyle = gradient(pen, [-130, -140], [130, 150], tones);
    pen.fill(form);
    pen.lineWidth = 3;
    pen.strokeStyle = edge;
    pen.stroke(form);
  };
  const cloth = ['#5f78b8', '#3d5290', '#28376c'];
  const ribbon = ['#c8506c', '#963050', '#6a1f3c'];
  shadowed(pen, objectShadow, () =>
    part(shape('M -92,-150 L 92,-150 Q 140,-140 146,-104 L 152,146 Q 0,162 -152,146 L -146,-104 Q -140,-140 -92,-150 Z'), cloth),
  );
  part(shape('M -52,-150 L 52,-150 L 6,-6 L -6,-6 Z'), ['#ffffff', '#f1eefc', '#c4bfe0'], '#6a6494');
  // Each x is multiplied by side, so one set of coordinates gives both halves. The ribbons come
  // after the lapel of their side, as they lie on top of it.
  for (const side of [-1, 1]) {
    part(
      shape(`M ${side * 52},-152 L ${side * 94},-144 L ${side * 86},-78 L ${side * 62},-70 L ${side * 4},2 L ${side * 30},-70 Z`),
      cloth,
    );
    // The sleeves are folded over the front.
    inkLine(pen, `${side * 140},-96 ${side * 112},0 ${side * 116},148`, 5, '#1d2954', { start: 0.7, end: 0.7 });
    part(shape(`M ${side * 2},-96 L ${side * 12},-18 L ${side * 24},-32 L ${side * 36},-20 L ${side * 14},-100 Z`), ribbon, '#4a1028');
    part(shape(`M 0,-104 L ${side * 44},-132 Q ${side * 66},-104 ${side * 46},-74 Z`), ribbon, '#4a1028');
  }
  inkLine(pen, '2,2 4,70 3,150', 4, '#141b40', { start: 1, end: 1 });
  part(roundRect(-96, 62, 78, 70, 8), cloth);
  // The flap comes after the pocket. It is 4 wider on both sides and hides the upper 12 units of
  // it.
  part(roundRect(-100, 52, 86, 22, 6), cloth);
  // This paint stays set for the knot of the bow, both buttons and the shield of the badge. The
  // knot lies at y -103, far before the gradient starts, and so gets the plain first colour.
  pen.fillStyle = gradient(pen, [0, -10], [30, 120], ['#fff3d2', '#e0b870', '#a87a40']);
  for (const [x, y, radius] of [
    [0, -103, 11],
    [18, 34, 9],
    [18, 92, 9],
  ] as const)
    pen.fill(circle(x, y, radius));
  // The badge of the school
  pen.fill(shape('M 66,-30 L 108,-30 L 108,0 Q 106,22 87,30 Q 68,22 66,0 Z'));
  pen.fillStyle = '#8a2a4c';
  pen.fill(crescent(87, -4, 13));
}

/** The doctor's waistcoat on its hanger, with a sweet in the pocket. */
function waistcoatWithSweet(pen: Pen): void {
  const { light, base, dark, line } = cloths.moss;
  const part = (form: ReturnType<typeof shape>, tones = [light, base, dark]): void => {
    pen.fillStyle = gradient(pen, [-110, -130], [120, 180], tones);
    pen.fill(form);
    pen.lineWidth = 3;
    pen.strokeStyle = line;
    pen.stroke(form);
  };
  // The hanger comes first, so that the waistcoat covers its arms and leaves the hook free above
  // the neck.
  inkLine(pen, '0,-134 0,-158 18,-168 16,-190 -4,-192 -12,-180', 7, '#8f8cb4', { start: 1, end: 1 });
  inkLine(pen, '-98,-96 -50,-122 0,-136 50,-122 98,-96', 17, '#a8705a', { start: 0.8, end: 0.8 });
  // The back of the waistcoat, in darker tones. The two fronts cover most of it, and it stays
  // visible in the opening at the neck.
  shadowed(pen, objectShadow, () => part(shape('M -46,-122 L 46,-122 Q 60,-60 40,20 L -40,20 Q -60,-60 -46,-122 Z'), [dark, dark, line]));
  // Each front reaches 4 past the middle, so they overlap by 8 and leave no gap. The right one is
  // painted second and lies on top, and the buttons at x 0 sit on this overlap.
  for (const side of [-1, 1])
    shadowed(pen, objectShadow, () =>
      part(
        shape(
          `M ${side * 46},-124 L ${side * 92},-102 Q ${side * 72},-40 ${side * 112},4 L ${side * 118},150 L ${side * 44},184 L ${side * -4},152 L ${side * -4},22 Q ${side * 36},-40 ${side * 46},-124 Z`,
        ),
      ),
    );
  pen.fillStyle = '#e9c888';
  for (const y of [42, 82, 122]) pen.fill(circle(0, y, 7));
  // The lower side of this clip runs 4 below the upper edge of the pocket, from 28,78 to 100,70.
  // The pocket is painted afterwards and covers that strip, so the sweet seems to stick in it.
  // Whoever moves the pocket has to move the clip too.
  clipped(pen, polygon('0,-60 150,-60 150,70 100,70 28,78 0,78'), () =>
    turnedAt(pen, [64, 46], -64, () => {
      pen.scale(0.42, 0.42);
      weddingSweet(pen);
    }),
  );
  part(shape('M 28,74 L 100,66 L 104,126 L 34,134 Z'));
  inkLine(pen, '30,86 66,83 101,78', 3, line);
  part(shape('M -28,74 L -100,66 L -100,78 L -30,86 Z'));
}

export default {
  waistcoat_sweet: waistcoatWithSweet,
  /** It lies folded on her knees. */
  school_jacket: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#b8a8e4', '#8a7cc4', '#574c90']);
      pen.fillRect(-200, -200, 400, 400);
      for (const fold of ['-150,-200 -136,-40 -160,200', '0,-200 8,0 -4,200', '150,-200 132,-30 158,200'])
        inkLine(pen, fold, 12, '#6c60a8');
      // Scaled only after the ground is filled; before it, the square of 400 would shrink to 336
      // and leave the rim of the picture bare.
      pen.scale(0.84, 0.84);
      turnedAt(pen, [0, 0], -10, () => schoolJacket(pen));
    }),
  school_jacket_hung: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#7a5468', '#573a54', '#38263f']);
      pen.fillRect(-200, -200, 400, 400);
      for (const x of [-120, -40, 40, 120]) inkLine(pen, `${x},-200 ${x},200`, 4, '#2e1f38', { start: 1, end: 1 });
      inkLine(pen, '-200,-140 200,-140', 14, '#c8b090', { start: 1, end: 1 });
      // Moved before scaling, so the shift stays a full 30. The top of the hook at -224 then lands
      // at 30 - 179.2 = -149.2, just over the rail at -140.
      pen.translate(0, 30);
      pen.scale(0.8, 0.8);
      inkLine(pen, '0,-140 0,-186 16,-198 14,-222 -6,-224 -14,-210', 8, '#d8d4ee', { start: 1, end: 1 });
      // The sleeves are painted before the jacket, whose body then covers their inner edges and
      // the seams at the shoulders.
      for (const side of [-1, 1]) {
        const sleeve = shape(`M ${side * 96},-148 Q ${side * 150},-140 ${side * 164},-80 L ${side * 196},150 L ${side * 132},160 Z`);
        pen.fillStyle = gradient(pen, [-190, -140], [190, 150], ['#5872b2', '#35487f', '#22305f']);
        pen.fill(sleeve);
        pen.lineWidth = 3;
        pen.strokeStyle = '#141b40';
        pen.stroke(sleeve);
      }
      schoolJacket(pen);
    }),
  /** The oil has spat, and her sleeve is on fire. */
  burning_sleeve: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#c99a7c', '#a87470', '#6a4a60']);
      pen.fillRect(-200, -200, 400, 400);
      closeHand(pen, {
        at: [70, 66],
        turn: 62,
        size: 0.8,
        pose: handPoses.resting,
        skin: heroines[0].face.skin,
        slender: 0.86,
        wears: { cuff: cloths.white, coat: cloths.violet, wide: 1.1 },
      });
      // The glow lies over the hand but under the flames, so it lights the sleeve without washing
      // out their colours.
      glow(pen, [-50, 20], 150, '#ff9a50', 0.9);
      // The colours form the outer loop, so all three red flames are down before the first orange
      // one. The other way round, the red of a flame would cover the bright core of its neighbour,
      // as they stand only 46 apart.
      for (const [tone, size] of [
        ['#e8502c', 1],
        ['#ff9a3c', 0.74],
        ['#ffe08a', 0.44],
      ] as const)
        for (const [x, high] of [
          [-104, 90],
          [-58, 150],
          [-12, 104],
        ] as const) {
          // Each flame keeps its foot at y 84 and shrinks towards it. For the middle one the tips
          // lie at -66, -27 and 18.
          const [wide, top] = [36 * size, high * size];
          pen.fillStyle = tone;
          pen.fill(
            shape(
              `M ${x - wide},84 C ${x - wide * 1.3},${84 - top * 0.5} ${x - wide * 0.1},${84 - top * 0.6} ${x + wide * 0.2},${84 - top} C ${x + wide * 0.5},${84 - top * 0.6} ${x + wide * 1.4},${84 - top * 0.4} ${x + wide},84 Q ${x},${84 + wide * 0.7} ${x - wide},84 Z`,
            ),
          );
        }
    }),
  /** The strings of her flowered apron, tied behind her back. */
  apron_bow: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#d4c8f4', '#a498dc', '#6f64ac']);
      pen.fillRect(-200, -200, 400, 400);
      for (const fold of ['-90,-200 -60,-60 -84,20', '96,-200 70,-50 88,20', '-110,60 -70,120 -100,200', '104,60 76,130 96,200'])
        inkLine(pen, fold, 12, '#857ac0');
      // Draws one ribbon with its rim, which shows 2.5 on each side, and then dots at the points
      // that smooth yields for the same line. Each call is finished before the next, so a later
      // string covers the rim and dots of an earlier one.
      const string = (line: string, wide: number): void => {
        for (const [more, color] of [
          [5, '#8a4a5c'],
          [0, '#fff4ea'],
        ] as const)
          inkLine(pen, line, wide + more, color, { start: 1, end: 1 });
        for (const [x, y] of smooth(line, 4)) {
          pen.fillStyle = '#f0708c';
          pen.fill(circle(x, y, 5));
        }
      };
      // From back to front: the band round the waist, the two ends, the two loops. They all meet
      // near 0,34, where the knot hides the joints at last.
      string('-200,18 -100,30 0,34 100,30 200,18', 44);
      string('4,40 -30,100 -62,170', 34);
      string('-4,40 36,104 54,178', 34);
      string('0,34 -60,-44 -124,-50 -134,6 -70,44 0,34', 32);
      string('0,34 60,-44 124,-50 134,6 70,44 0,34', 32);
      pen.fillStyle = '#8a4a5c';
      pen.fill(roundRect(-27, 8, 54, 52, 16));
      pen.fillStyle = '#fff4ea';
      pen.fill(roundRect(-24, 11, 48, 46, 14));
    }),
  lost_gloves: lostGloves,
  left_glove: pen => glove(pen, 1),
  right_glove: pen => glove(pen, -1),
  /** A pair that somebody has taken off and laid together. */
  white_gloves: pen => {
    // The second glove lies on the first. Each needs its own saved pen, since the tilt and the
    // scale of glove would otherwise add up, to 1.3225 for the second.
    for (const [x, tilt] of [
      [-26, -0.34],
      [22, -0.1],
    ] as const)
      withSavedPen(pen, () => {
        pen.translate(x, 6);
        pen.rotate(tilt);
        glove(pen, 1, cotton);
      });
  },
  green_scarf: pen => knittedScarf(pen, '#5f8a6c'),
  /** A tie by somebody who only knows how to tie up newspapers. */
  crooked_tie: pen =>
    throughLens(
      pen,
      () => {
        pen.fillStyle = gradient(pen, [-120, -190], [120, 190], ['#ffffff', '#f1eefc', '#c9c2e4']);
        pen.fill(polygon('-128,-200 128,-200 20,200 -20,200'));
        // One gradient for all silk pieces. A canvas gradient follows the transform at the time of
        // filling, so on the tilted knot the shading tilts as well.
        const silk = gradient(pen, [-50, -40], [60, 200], ['#b9a0f0', '#7d62c8', '#4f3a94']);
        const piece = (form: ReturnType<typeof shape>): void => {
          pen.fillStyle = silk;
          pen.fill(form);
          pen.lineWidth = 3;
          pen.strokeStyle = '#33225f';
          pen.stroke(form);
        };
        piece(polygon('-30,-20 8,-16 44,200 -44,200'));
        piece(polygon('-34,-44 -118,-10 -104,24 -24,-14'));
        // The gradient is mirrored together with the outline, so both wings of the collar are
        // lightest towards the middle.
        for (const side of [-1, 1]) {
          const collar = polygon(`${side * 30},-200 ${side * 134},-200 ${side * 104},-58 ${side * 8},-78`);
          pen.fillStyle = gradient(pen, [0, -200], [side * 110, -60], ['#ffffff', '#f4f0ff', '#d4cdec']);
          pen.fill(collar);
          pen.lineWidth = 2.4;
          pen.strokeStyle = '#9a92c0';
          pen.stroke(collar);
        }
        // The knot comes last, as it covers the upper ends of the tie and of the loose end beside
        // it.
        turnedAt(pen, [-18, -44], -24, () => {
          piece(roundRect(-40, -32, 80, 64, 18));
          for (const line of ['-34,-24 0,2 34,24', '34,-24 0,2 -34,24']) inkLine(pen, line, 9, '#4f3a94', { start: 1, end: 1 });
          // The same cross again, thinner and 2 higher, as a shine on the string. It waits for
          // both dark strokes, or the second of them would cut through it.
          for (const line of ['-34,-26 0,0 34,22', '34,-26 0,0 -34,22']) inkLine(pen, line, 3, '#d8c8ff', { start: 1, end: 1 });
        });
      },
      { ground: gradient(pen, [-190, -190], [190, 190], ['#5d5a92', '#3d3a6c', '#2a2850']) },
    ),
  /** 乔伯's clean shirt. From the second button on, each one is in the wrong hole. */
  wrong_buttons: pen =>
    throughLens(pen, () => {
      const linen = ['#fbeed6', '#e6d0a8', '#bfa47c'];
      const edge = '#7a6248';
      const piece = (form: ReturnType<typeof shape>, tones: readonly string[] = linen, line = edge): void => {
        pen.fillStyle = gradient(pen, [-150, -190], [150, 190], tones);
        pen.fill(form);
        pen.lineWidth = 3;
        pen.strokeStyle = line;
        pen.stroke(form);
      };
      // The same gradient as in piece, so that linen parts blend into this ground and only their
      // outlines show.
      pen.fillStyle = gradient(pen, [-150, -190], [150, 190], linen);
      pen.fillRect(-200, -200, 400, 400);
      // The front gapes between the first two buttons, and is pulled askew below them.
      piece(shape('M -26,-112 C -34,-60 -52,-40 -30,8 L -26,200 L 26,200 L 30,-4 C 22,-50 26,-70 24,-112 Z'));
      piece(shape('M -27,-84 Q -62,-46 -29,-6 Q -14,-46 -27,-84 Z'), ['#8a6a5c', '#5c4248', '#3a2a38']);
      // Folds that pull across the front, at the heights of the three lower buttons. For y 18 they
      // fall from -36 on the left to 72 on the right.
      for (const y of [18, 82, 146]) {
        inkLine(pen, `-118,${y - 54} -66,${y - 30} -6,${y}`, 13, '#cfb48a');
        inkLine(pen, `6,${y} 62,${y + 26} 112,${y + 54}`, 13, '#cfb48a');
      }
      for (const side of [-1, 1]) {
        // Shifts the halves of the collar against each other: the inner corner is at -133 on the
        // left and at -167 on the right, 34 apart, as the buttoning is off by one hole.
        const up = side * 17;
        // The dark panels come after the folds and cover their outer ends.
        piece(
          shape(`M ${side * 200},-200 L ${side * 132},-200 L ${side * 84},200 L ${side * 200},200 Z`),
          ['#5f6488', '#3f4468', '#2a2c4c'],
          '#1d1e3a',
        );
        piece(polygon(`${side * 4},${-150 - up} ${side * 60},-204 ${side * 152},-204 ${side * 112},${-62 - up} ${side * 40},${-84 - up}`));
      }
      // The last three heights have to match those of the folds above.
      for (const [x, y] of [
        [-2, -104],
        [-4, 18],
        [2, 82],
        [-2, 146],
      ] as const) {
        // The buttonhole is 40 long and the button 28 wide, so about 6 of it stays visible on each
        // side.
        inkLine(pen, `${x - 20},${y + 2} ${x},${y} ${x + 20},${y - 2}`, 5, edge, { start: 1, end: 1 });
        shadowed(pen, { color: '#5c483888', blur: 5, down: 3 }, () => {
          pen.fillStyle = gradient(pen, [x - 14, y - 14], [x + 14, y + 14], ['#ffffff', '#f4ecdc', '#c9b898']);
          pen.fill(circle(x, y, 14));
        });
        pen.fillStyle = edge;
        for (const side of [-4.4, 4.4]) pen.fill(circle(x + side, y, 2.4));
      }
      // The hole that was left out: it lies between the first button at -104 and the second at 18,
      // across the gap, and has no button.
      inkLine(pen, '-16,-44 2,-46 18,-48', 6, edge, { start: 1, end: 1 });
    }),
} satisfies Keepsakes;
