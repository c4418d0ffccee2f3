/** Things that fit into a pocket or a small parcel, and a very small guitar. */
import { clipped, shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, shape, type Path2D, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { layer } from '../../../draw/layers';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { props } from '../../../figures/props';
import { box, flat, put, together, tube, turned, type Painter, type Skin, type Solid } from '../../../space/forms';
import { tiles, wood } from '../../../space/paints';
import { key } from '../../../things/clues';
import { dice } from '../../../things/play';
import { thermometer } from '../../../things/thermometer';
import { write } from '../../recipes/letters';
import { objectShadow } from '../sheets';
import { groundWith, stillLife, throughLens } from '../stillLife';
import type { Keepsakes } from './index';
import { partOf } from './sights';

/** Paints rough stone. */
function grain(pen: Pen, w: number, h: number, light: string): void {
  // The light falls from the upper left: a whitened tone at 0,0, the plain tone halfway, a
  // darkened one at w,h. The fill starts at 0,0, so a caller whose drawing is centred has to shift
  // the pen first, as stone_in_window does.
  pen.fillStyle = gradient(pen, [0, 0], [w, h], [mix(light, '#ffffff', 0.3), light, mix(light, '#4a4470', 0.25)]);
  pen.fillRect(0, 0, w, h);
  // The seed is fixed, so two calls with the same w and h scatter their specks in the same places.
  // step_mended relies on this when it paints the grain twice in different tones.
  const random = seededRandom(41);
  // Odd specks are white and even ones dark, 250 of each, so the stone as a whole gets neither
  // lighter nor darker. The opacity runs from 0.1 to 0.3 and the radius from 0.8 to 3.4. Each
  // speck takes four random numbers in a fixed order, so one more call in here would move all the
  // specks after it.
  for (let i = 0; i < 500; i++) {
    pen.fillStyle = faded(i % 2 ? '#ffffff' : '#3a3460', 0.1 + random() * 0.2);
    pen.fill(circle(random() * w, random() * h, 0.8 + random() * 2.6));
  }
}

/** A shirt button with a bit of thread in it. It lies on the table. */
const button = (): Solid => {
  // The face is painted on a square, so the width alone gives the radius. The disc stops at 0.98
  // of it, and the corners outside stay unpainted, which is why the surface below is marked as
  // clear.
  const holes: Painter = (pen, w) => {
    const r = w / 2;
    pen.fillStyle = roundGradient(pen, [r * 0.8, r * 0.7], r * 1.2, ['#ffffff', '#fffdf4', '#e2dccf']);
    pen.fill(circle(r, r, r * 0.98));
    for (const [x, y] of [
      [-1, -1],
      [1, -1],
      [-1, 1],
      [1, 1],
    ] as const) {
      // The holes sit at a quarter of the radius from the middle. On the face, which is 1.8 wide,
      // that is 0.25 * 0.9 = 0.225, and the thread below enters at 0.23. Whoever moves the holes
      // has to move the thread too.
      pen.fillStyle = '#3a3460';
      pen.fill(circle(r + x * r * 0.25, r + y * r * 0.25, r * 0.13));
    }
  };
  const pearl: Skin = { paint: '#fffdf2', shines: 0.9, gloss: 1 };
  const thread: Skin = { paint: '#1d1a33', gloss: 0.2 };
  // The painted face lies at 0.225, a hair above the turned body's 0.22, so that the two surfaces
  // don't coincide. The second stitch rises to 0.36 and the first to 0.33, so one crosses over the
  // other. The loose end climbs to 0.42 to clear the rim at 0.36, then drops to the table while it
  // thins from 0.045 to 0.03.
  return together(
    turned([0, 0, 0], '1.2,0 1.4,0.08 1.44,0.2 1.34,0.34 1.12,0.36 1,0.26 0.9,0.22 0.001,0.22', pearl, {
      around: 80,
      steps: 4,
      shades: false,
    }),
    flat([-0.9, 0.225, 0.9], [1.8, 0, 0], [0, 0, -1.8], { paint: holes, clear: true, shines: 0.95, gloss: 0.6 }, 0.2),
    tube('-0.23,0.24,0.23 0,0.33,0 0.23,0.24,-0.23', 0.045, thread, 8),
    tube('0.23,0.24,0.23 0,0.36,0 -0.23,0.24,-0.23', 0.045, thread, 8),
    tube('0.23,0.24,-0.23 0.6,0.42,-0.5 1.2,0.42,-0.62 1.56,0.1,-0.5 1.72,0.05,-0.95 1.4,0.04,-1.24', t => 0.045 - t * 0.015, thread, 12),
  );
};

/**
 * Handed to key() in two_keys, where it takes the place of the skin that key() uses by itself.
 */
const black: Skin = { paint: '#45405c', metal: true, gloss: 0.5 };

/**
 * The outline is the same on both sides of x = 0, so shortGuitar and guitarBack can share it
 * without mirroring. It reaches from y = -44 to 192, and the sound hole, bridge, neck and strings
 * are placed by these numbers.
 */
const guitarBody = shape(
  'M 0,-44 C 42,-46 78,-34 82,2 C 84,28 62,40 62,58 C 62,80 108,86 110,128 C 112,174 66,192 0,192 C -66,192 -112,174 -110,128 C -108,86 -62,80 -62,58 C -62,40 -84,28 -82,2 C -78,-34 -42,-46 0,-44 Z',
);

/** A guitar for a child: its neck was sawn off, rounded, and put on again. */
function shortGuitar(pen: Pen): void {
  // A flat silhouette casts the shadow. The wood, the grain and the edging come afterwards without
  // one, or each line would throw its own.
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = '#7a4630';
    pen.fill(guitarBody);
  });
  clipped(pen, guitarBody, () => {
    pen.fillStyle = roundGradient(pen, [-20, 60], 190, ['#ffe2ae', '#f0b86c', '#d08a48', '#8a4a2c']);
    pen.fillRect(-120, -50, 240, 250);
    for (let x = -110; x < 112; x += 9) inkLine(pen, `${x},-50 ${x + 3},70 ${x},200`, 1.4, faded('#8a4a2c', 0.3), { start: 1, end: 1 });
    // The clip cuts away the outer half of each stroke. Of the 12 units 6 remain inside the edge,
    // and of the 5 units 2.5, so a pale binding is left with a dark strip of 3.5 beside it. The
    // wide stroke has to come first.
    pen.lineWidth = 12;
    pen.strokeStyle = '#5c3026';
    pen.stroke(guitarBody);
    pen.lineWidth = 5;
    pen.strokeStyle = '#f4dcb0';
    pen.stroke(guitarBody);
  });
  // The hole ends at radius 31. The ring, 6 wide around 35, begins at 32, so a thin line of the
  // top stays visible between them.
  pen.fillStyle = '#2a1626';
  pen.fill(circle(0, 48, 31));
  pen.lineWidth = 6;
  pen.strokeStyle = '#7a4630';
  pen.stroke(circle(0, 48, 35));
  pen.fillStyle = '#5c3026';
  pen.fill(roundRect(-42, 122, 84, 15, 4));
  // The neck ends at y = 18 and the hole begins at 48 - 31 = 17, so the two just touch.
  const neck = roundRect(-17, -100, 34, 118, 4);
  pen.fillStyle = gradient(pen, [-17, 0], [17, 0], ['#8a5444', '#5c3430', '#3a2028']);
  pen.fill(neck);
  // The gaps between the frets shrink towards the body, as on a real guitar: 26, 24, then 22.
  for (const y of [-84, -58, -34, -12]) {
    pen.fillStyle = '#f0d8a0';
    pen.fillRect(-17, y, 34, 3);
  }
  // Where the saw went through, the wood is pale and round.
  pen.fillStyle = gradient(pen, [0, -118], [0, -96], ['#fff0d4', '#e6bd8c']);
  // This piece reaches from -116 to -96 and so covers the top of the neck, which begins at -100.
  // It is 44 wide against the neck's 34, so the joint stands out on both sides.
  pen.fill(roundRect(-22, -116, 44, 20, 9));
  pen.lineWidth = 1.8;
  pen.strokeStyle = '#8a5a44';
  pen.stroke(roundRect(-22, -116, 44, 20, 9));
  const head = shape('M -24,-116 L -30,-186 Q 0,-200 30,-186 L 24,-116 Z');
  pen.fillStyle = gradient(pen, [-30, -190], [30, -110], ['#c98a5c', '#94563c', '#5c3026']);
  pen.fill(head);
  // The line width and colour are still those of the joint above. A change there changes the
  // outline of the head too.
  pen.stroke(head);
  // Each peg is an ellipse from 29 to 47 on its side, and its short shaft covers 26 to 34, which
  // bridges the gap to the slanting edge of the head. A rectangle is given by its left edge, so
  // the two sides need different starts.
  for (const side of [-1, 1])
    for (const y of [-172, -152, -132]) {
      pen.fillStyle = roundGradient(pen, [side * 38 - 2, y - 3], 11, ['#fff6d8', '#d8b273', '#8a5c34']);
      pen.fill(ellipse(side * 38, y, 9, 7));
      pen.fillRect(side < 0 ? -34 : 26, y - 2, 8, 4);
    }
  // Counting from -2.5 to 2.5 gives six strings with none in the middle. The outer ones are 15
  // from the centre at the bridge and 12 at the head, so the strings draw together on their way
  // up.
  for (let string = -2.5; string <= 2.5; string++)
    inkLine(pen, `${string * 6},128 ${string * 5.2},0 ${string * 4.8},-120`, 1.6, '#fff6e0', { start: 1, end: 1 });
}

/** A sweet from a wedding. In three years its red paper has turned pink. */
export function weddingSweet(pen: Pen): void {
  const tones = ['#ffdfe0', '#f2a8b0', '#c8707f'];
  for (const side of [-1, 1]) {
    // The first list holds the distances from the middle and the second the heights, paired by
    // index. Both need seven entries, which the exclamation mark takes for granted. The ends at 84
    // lie under the body, which reaches to 98 and is painted later.
    const twisted = polygon([84, 176, 164, 186, 166, 178, 84].map((x, i): Point => [side * x, [-14, -74, -38, -8, 26, 70, 14][i]!]));
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [side * 80, -60], [side * 180, 60], tones);
      pen.fill(twisted);
    });
    // The creases start close together and fan out: the one that ends at y = -48 begins at -48 *
    // 0.12 = -5.76.
    for (const y of [-48, -18, 14, 46]) inkLine(pen, `${side * 88},${y * 0.12} ${side * 168},${y}`, 4, faded('#8a3a4c', 0.4), { start: 1 });
  }
  const body = roundRect(-98, -62, 196, 124, 50);
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = gradient(pen, [-90, -60], [90, 64], tones);
    pen.fill(body);
  });
  // The creases start right at the ends of the body, where its corners are round. The clip keeps
  // them from running out over the twisted paper.
  clipped(pen, body, () => {
    for (const line of ['-98,-30 -70,-18 -60,0', '-98,26 -74,18 -58,4', '98,-34 72,-18 60,-2', '98,30 76,18 60,6'])
      inkLine(pen, line, 5, faded('#8a3a4c', 0.35));
    inkLine(pen, '-66,-40 0,-48 60,-42', 11, faded('#ffffff', 0.7));
  });
  write(pen, '囍', 0, 4, { size: 76, font: fonts.serifBold, color: faded('#b8485c', 0.85) });
}

/** Draws a ballpen in three tones from its light to its dark side. Its tip lies at the left. */
function ballpen(pen: Pen, tones: readonly string[]): void {
  const steel = ['#ffffff', '#c4c4dc', '#77779c'];
  // All parts use the same gradient from y = -18 to 18, whatever their own height, so the light
  // falls on the whole pen from one side. A part that sticks out above -18, like the clip, goes on
  // in the first colour.
  const part = (form: Path2D, colors: readonly string[]): void => {
    pen.fillStyle = gradient(pen, [0, -18], [0, 18], colors);
    pen.fill(form);
    pen.lineWidth = 2;
    pen.strokeStyle = '#2a2648';
    pen.stroke(form);
  };
  // The barrel goes first and is the one part with a shadow. The tip, ring, end and clip are laid
  // over its edges, so their outlines hide the joins.
  shadowed(pen, objectShadow, () => part(roundRect(-110, -17, 250, 34, 9), tones));
  part(polygon('-110,-16 -158,-5 -166,0 -158,5 -110,16'), steel);
  part(roundRect(-14, -18, 12, 36, 3), steel);
  part(roundRect(140, -8, 24, 16, 5), steel);
  part(roundRect(52, -25, 92, 11, 5), steel);
  inkLine(pen, '-98,-9 0,-10 46,-9', 5, faded('#ffffff', 0.6));
}

/** A milk tooth on the brown paper in which it was sent. */
function milkTooth(pen: Pen): void {
  const paper = polygon('-176,-96 -20,-132 176,-88 168,100 10,138 -170,104');
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = gradient(pen, [-170, -130], [170, 130], ['#e8c49c', '#cc9c70', '#a07450']);
    pen.fill(paper);
  });
  // The fold lines run past the paper on both sides, and the clip trims them to its uneven edge.
  clipped(pen, paper, () => {
    for (const [line, color] of [
      ['-60,-150 -52,0 -64,150', '#7a5038'],
      ['62,-150 54,0 66,150', '#7a5038'],
      ['-190,-34 0,-44 190,-32', '#fff0d4'],
      ['-190,48 0,56 190,44', '#7a5038'],
    ] as const)
      inkLine(pen, line, 6, faded(color, 0.5), { start: 1, end: 1 });
  });
  // The string is drawn outside the clip, because its loose end hangs over the edge of the paper.
  inkLine(pen, '-190,116 -120,88 -150,60 -186,84 -110,124 -40,120', 5, '#fff6e4', { start: 1, end: 1 });
  // Each stretch begins at the point where the one before ended, and the last returns to -50,-46,
  // so the outline closes. The points where stretches meet shape the crown and the tips of the two
  // roots, with the notch between them at 0,34. Move such a point in both stretches.
  const tooth = blob([
    '-50,-46 -30,-74 0,-60 30,-74 52,-44',
    '52,-44 58,-6 40,28',
    '40,28 36,62 22,74',
    '22,74 10,60 0,34 -12,60 -24,74',
    '-24,74 -38,60 -42,26',
    '-42,26 -60,-8 -50,-46',
  ]);
  shadowed(pen, { color: faded('#3a1a18', 0.6), blur: 14, down: 8 }, () => {
    pen.fillStyle = roundGradient(pen, [-14, -30], 120, ['#ffffff', '#fffaf0', '#eadcd8', '#c0a8bc']);
    pen.fill(tooth);
  });
  pen.lineWidth = 2;
  pen.strokeStyle = '#8a7090';
  pen.stroke(tooth);
  inkLine(pen, '-18,-56 0,-44 20,-56', 4, faded('#a890ac', 0.7));
  inkLine(pen, '-36,-40 -42,-14 -34,8', 9, faded('#ffffff', 0.95));
}

/** The ring at the end of a curtain cord. Somebody's small thumb has worn a hollow in it. */
function curtainRing(pen: Pen): void {
  inkLine(pen, '0,-200 3,-150 0,-92', 15, '#5c73a8', { start: 1, end: 1 });
  // Short slanting strokes, ten of them at intervals of 11, make the plain line look like twisted
  // cord.
  for (let y = -196; y < -88; y += 11) inkLine(pen, `-6,${y + 7} 0,${y + 3} 7,${y - 3}`, 4, '#d4e0fb', { start: 0.7, end: 0.7 });
  // The ring is a circle of radius 104 drawn with a very thick line. At width 56 it covers the
  // radii 76 to 132, at 51 those from 78.5 to 129.5, so the first, dark pass stays visible as a
  // rim of 2.5 on both edges. The brightest stop of the gradient, 0.8 * 130 = 104, falls on the
  // middle of the band and makes it look round.
  const ring = (width: number, paint: Pen['strokeStyle']): void => {
    pen.lineWidth = width;
    pen.strokeStyle = paint;
    pen.stroke(circle(0, 34, 104));
  };
  shadowed(pen, objectShadow, () => ring(56, '#4a2a28'));
  ring(
    51,
    roundGradient(pen, [0, 34], 130, [
      [0.58, '#7c4834'],
      [0.7, '#c98a5c'],
      [0.8, '#f0c08c'],
      [0.88, '#c98a5c'],
      [1, '#7c4834'],
    ]),
  );
  // The radii lie within the band. Seven arcs of 0.6 with starts 0.9 apart go once round, since 7
  // * 0.9 = 6.3 is close to a full turn. Adding the radius to the angle merely shifts the start,
  // so the gaps on neighbouring circles don't line up.
  for (const radius of [84, 92, 113, 122])
    for (let i = 0; i < 7; i++) {
      pen.lineWidth = 1.6;
      pen.strokeStyle = faded('#5c3026', 0.4);
      pen.beginPath();
      pen.arc(0, 34, radius, i * 0.9 + radius, i * 0.9 + radius + 0.6);
      pen.stroke();
    }
  pen.lineWidth = 6;
  pen.strokeStyle = faded('#fff0d4', 0.55);
  pen.beginPath();
  // Angles grow clockwise from the right, so 3.5 to 4.5 is the upper left, where the light comes
  // from.
  pen.arc(0, 34, 110, 3.5, 4.5);
  pen.stroke();
  // the cord's knot
  for (const y of [-92, -80, -68]) {
    // Each turn of the knot is a dark line with a narrower light one a unit higher, which leaves
    // more shade below. The knot has to follow the ring, because it is wound over the band's upper
    // part.
    inkLine(pen, `-16,${y - 3} 0,${y + 3} 16,${y - 3}`, 15, '#45588c', { start: 0.9, end: 0.9 });
    inkLine(pen, `-14,${y - 4} 0,${y + 2} 14,${y - 4}`, 10, '#a9bcec', { start: 0.9, end: 0.9 });
  }
  // The point 74,108 is about 104 from the ring's centre at 0,34, so the hollow sits in the middle
  // of the band. The turn by 45 lays its long side along the ring. If the ring moves, this point
  // has to move with it.
  turnedAt(pen, [74, 108], 45, () => {
    const hollow = ellipse(0, 0, 16, 33);
    pen.fillStyle = gradient(pen, [-14, -20], [15, 20], ['#7c4834', '#d89c6c', '#ffdcae', '#fff0d4']);
    pen.fill(hollow);
    clipped(pen, hollow, () => {
      inkLine(pen, '-15,24 -15,0 -8,-28', 12, faded('#5c3026', 0.5));
      inkLine(pen, '12,26 14,4 8,-22', 6, faded('#ffffff', 0.6));
    });
  });
}

/** A guitar that lies on the roof with its face down. */
function guitarBack(pen: Pen): void {
  throughLens(pen, () => {
    withSavedPen(pen, () => {
      // The tiles are painted from 0,0 to 400,400, so the pen is shifted to fill the field from
      // -200 to 200. The saved pen undoes the shift, and what follows is centred again.
      pen.translate(-200, -200);
      tiles('#5f5a98', 58, { tall: 66, shift: true })(pen, 400, 400);
    });
    pen.fillStyle = gradient(pen, [-190, -190], [190, 190], [faded('#c8d0ff', 0.2), faded('#14122e', 0.45)]);
    pen.fillRect(-200, -200, 400, 400);
    // The turn comes after the tiles and their shade, so the guitar lies askew while the rows of
    // the roof stay level.
    pen.rotate(0.9);
    pen.translate(0, 0);
    pen.scale(0.88, 0.88);
    const neck = roundRect(-15, -190, 30, 180, 8);
    const head = shape('M -18,-176 L -27,-238 Q 0,-250 27,-238 L 18,-176 Z');
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-16, 0], [16, 0], ['#b07858', '#7a4838', '#4a2830']);
      // Head and neck come before the body, which covers the neck's lower end: the neck reaches
      // down to -10 and the body starts at -44.
      for (const part of [head, neck]) pen.fill(part);
      pen.fillStyle = roundGradient(pen, [-40, 40], 220, ['#d89460', '#b06a40', '#7a4030', '#4a2430']);
      pen.fill(guitarBody);
    });
    clipped(pen, guitarBody, () => {
      // The grain is mirrored at the middle, x = 4 on one side and -4 on the other, like a back
      // glued from two halves. The pale strip drawn next covers the seam.
      for (let x = 4; x < 112; x += 9)
        for (const side of [-1, 1])
          inkLine(pen, `${side * x},-50 ${side * (x + 5)},70 ${side * x},200`, 1.6, faded('#3a1a20', 0.32), { start: 1, end: 1 });
    });
    inkLine(pen, '0,-40 0,192', 3.4, '#f0c890', { start: 1, end: 1 });
    pen.lineWidth = 5;
    pen.strokeStyle = '#f4dcb0';
    pen.stroke(guitarBody);
    pen.fillStyle = gradient(pen, [-18, -50], [18, -10], ['#b07858', '#5c3430']);
    // The heel of the neck goes on last. It starts at -52, above the body's edge at -44, and hides
    // the place where neck, seam and binding meet.
    pen.fill(shape('M -17,-52 L 17,-52 L 13,-14 Q 0,-4 -13,-14 Z'));
  });
}

/** The short guitar in a case for a large one. A pullover fills the rest. */
function packedGuitar(pen: Pen): void {
  turnedAt(pen, [0, 0], 20, () => {
    const outline = shape(
      'M -44,-196 Q 0,-208 44,-196 L 50,-70 C 96,-60 112,-20 100,24 C 116,50 136,84 134,126 C 132,178 76,204 0,204 C -76,204 -132,178 -134,126 C -136,84 -116,50 -100,24 C -112,-20 -96,-60 -50,-70 Z',
    );
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-130, -190], [130, 200], ['#b0485c', '#842a48', '#541a38']);
      pen.fill(outline);
    });
    // At 0.7 the guitar reaches from about -193 * 0.7 + 56 = -79 down to 192 * 0.7 + 56 = 190. The
    // case runs from about -200 to 204, so its narrow part stays empty above the head, and there
    // the pullover goes.
    withSavedPen(pen, () => {
      pen.translate(0, 56);
      pen.scale(0.7, 0.7);
      shortGuitar(pen);
    });
    const pullover = shape(
      'M -42,-190 Q -10,-202 40,-190 Q 52,-150 42,-108 Q 58,-84 46,-60 Q 24,-72 14,-46 Q -8,-64 -34,-52 Q -56,-78 -40,-104 Q -52,-150 -42,-190 Z',
    );
    shadowed(pen, { color: faded('#1a0f2c', 0.6), blur: 10, down: 5 }, () => {
      pen.fillStyle = gradient(pen, [-40, -190], [40, -60], ['#dfe8ff', '#8fa8e8', '#5468b0']);
      pen.fill(pullover);
    });
    // Rows of small v shapes, 10 apart both ways, make the knitting. They start beyond the
    // pullover's edges, and the clip trims them.
    clipped(pen, pullover, () => {
      for (let x = -48; x < 56; x += 10)
        for (let y = -196; y < -44; y += 10)
          inkLine(pen, `${x - 4},${y} ${x},${y + 6} ${x + 4},${y}`, 2.4, faded('#34457f', 0.45), { start: 1, end: 1 });
      for (const fold of ['-44,-150 0,-132 44,-146', '-40,-104 4,-92 42,-108']) inkLine(pen, fold, 8, faded('#2f3c78', 0.5));
    });
    // The rim is stroked after everything inside, so it lies over the edges of what is packed.
    pen.lineWidth = 13;
    pen.strokeStyle = '#2a2040';
    pen.stroke(outline);
    pen.lineWidth = 3;
    pen.strokeStyle = '#8a7cb4';
    pen.stroke(outline);
  });
}

/** The same case when the heroine has put her scarf in as well, so that it doesn't close any more. */
function overfullCase(pen: Pen): void {
  packedGuitar(pen);
  shadowed(pen, { color: faded('#1a0f2c', 0.6), blur: 10, down: 6 }, () => {
    // The two numbers after each line repeat its last point, where the fringe hangs. If the
    // scarf's end is moved, both places must change.
    for (const [line, x, y] of [
      ['-74,-20 0,30 92,-4 150,-40 184,20', 184, 20],
      ['60,-40 -10,6 -96,4 -150,60 -172,122', -172, 122],
    ] as const) {
      // Five threads spread from 7 to 9 apart on their way down. They start 8 above the scarf's
      // end and are drawn before it, so the cloth covers their upper ends.
      for (let i = -2; i < 3; i++) inkLine(pen, `${x + i * 7},${y - 8} ${x + i * 9},${y + 26}`, 4.6, '#c8587c', { start: 1, end: 0.5 });
      // Three passes along one line make the cloth: 40 wide for a dark edge of 2.5 on each side,
      // 35 for the colour and 12 for the light in the middle.
      inkLine(pen, line, 40, '#8c3858', { start: 0.95, end: 0.95 });
      inkLine(pen, line, 35, '#ec94ac', { start: 0.95, end: 0.95 });
      inkLine(pen, line, 12, faded('#ffe0e8', 0.6), { start: 0.7, end: 0.7 });
    }
  });
}

/** His father's accordion. One key has stayed down. */
function oldAccordion(pen: Pen): void {
  layer(pen, { halo: { color: faded('#0f0d2c', 0.55), blur: 18 } }, own => {
    own.scale(1.9, 1.9);
    props.accordion(own);
    // The pen is already enlarged, so these 72 units are 72 * 1.9 = 136.8 in the picture. The
    // position depends on where props.accordion draws its keys.
    own.translate(-72, 4);
    own.rotate(0.12);
    own.fillStyle = '#1a1630';
    own.fill(roundRect(-17, -7, 24, 14, 2));
    own.fillStyle = '#b9aee0';
    // The key leaves 4 units of the dark slot free above it and 1 below, which makes it look sunk.
    own.fill(roundRect(-15, -3, 18, 9, 2));
  });
}

/** The same accordion when the heroine's shoelace holds its bellows together. */
function lacedAccordion(pen: Pen): void {
  oldAccordion(pen);
  shadowed(pen, { color: faded('#12102c', 0.6), blur: 6, down: 4 }, () => {
    // The lace is drawn in the picture's own units, since the enlargement belongs to the
    // accordion's layer. Two bands cross the bellows, and the loops and ends of the bow start
    // together near 3,1.
    for (const y of [-14, 10]) inkLine(pen, `-118,${y + 4} -20,${y} 118,${y + 6}`, 9, '#f6f2ff', { start: 1, end: 1 });
    for (const bow of ['4,0 -42,-34 -54,2 4,2', '4,0 46,-36 62,0 4,2', '2,2 -16,34 -34,56', '6,2 26,30 30,60'])
      inkLine(pen, bow, 8, '#ffffff', { start: 1, end: 1 });
  });
}

/** A trouser pocket full of pencils: 陆小川 writes one song after the other. */
function pencilPocket(pen: Pen): void {
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#5a649c', '#3c4478', '#252a54']);
    pen.fillRect(-200, -200, 400, 400);
    // The numbers follow from the index: i = 3 stands at x = 0, turned by -15 + 15 + 4 = 4. The
    // heights go 0, 3, 1, 4, 2, 0, 3 times 14, so no two neighbours are equally long.
    ['#f2c45c', '#e0607c', '#7fb0e8', '#8fc49c', '#f2c45c', '#b48ce0', '#e8905c'].forEach((color, i) =>
      turnedAt(pen, [-102 + i * 34, 40], -15 + i * 5 + (i % 2) * 4, () => {
        const top = -150 + ((i * 3) % 5) * 14;
        shadowed(pen, { color: faded('#12142c', 0.6), blur: 6, down: 3 }, () => {
          pen.fillStyle = gradient(pen, [-11, 0], [11, 0], ['#ffffff', color, color, '#4a3a5c']);
          // The flat lower ends come to lie between about 90 and 146 in the picture. The pocket,
          // whose edge is near y = 18 in the middle, is painted later and hides them.
          pen.fillRect(-11, top, 22, 200);
          pen.fillStyle = '#f4dcb8';
          pen.fill(shape(`M -11,${top} L 0,${top - 34} L 11,${top} Z`));
        });
        pen.fillStyle = '#3a3050';
        pen.fill(shape(`M -4,${top - 22} L 0,${top - 34} L 4,${top - 22} Z`));
      }),
    );
    const pocket = shape('M -140,6 Q 0,30 140,6 L 132,210 L -132,210 Z');
    // The shadow goes up instead of down, so that it falls on the pencils behind the cloth.
    shadowed(pen, { color: faded('#12142c', 0.6), blur: 10, down: -2 }, () => {
      pen.fillStyle = gradient(pen, [-140, 0], [140, 200], ['#7480bc', '#4c5690', '#333a6c']);
      pen.fill(pocket);
    });
    pen.setLineDash([11, 8]);
    pen.lineWidth = 3;
    pen.strokeStyle = '#d8b070';
    pen.stroke(shape('M -130,24 Q 0,48 130,24 M -128,40 L -122,210 M 128,40 L 122,210'));
    // The dashes stay on the pen until they are changed. The empty list gives solid lines back to
    // whatever is stroked next.
    pen.setLineDash([]);
  });
}

/**
 * The index picks one of three reds and wants to be a whole number from 0 up. The band has radius
 * 0.175 against the tube's 0.17, so it lies on top of the paper, and the fuse starts in the middle
 * of the closed end at 0.9.
 */
const rocket = (i: number): Solid =>
  together(
    turned(
      [0, 0, 0],
      '0.17,0 0.17,0.9 0.001,0.9',
      { paint: ['#e0405c', '#c83050', '#e85a6c'][i % 3]!, gloss: 0.3 },
      { around: 18, hard: true, shades: false },
    ),
    turned([0, 0.5, 0], '0.175,0 0.175,0.16', { paint: '#f0c870', gloss: 0.6 }, { around: 18, shades: false }),
    tube('0,0.9,0 0.03,1.02,0 0.1,1.08,0.04', 0.025, '#f4ead8', 5),
  );

/**
 * Draws from the foot up: the dish, the wax, the melted edge with its drip, the wick, the glow,
 * the flame. In its own units the wax ends at y = 150 and the flame's tip is at -116, and
 * candles() has to place it by these.
 */
function burningCandle(pen: Pen): void {
  const wax = roundRect(-26, -20, 52, 170, 9);
  pen.fillStyle = gradient(pen, [-120, 140], [120, 176], ['#dfe4f6', '#ffffff', '#a8a6cc']);
  shadowed(pen, objectShadow, () => pen.fill(ellipse(0, 154, 108, 24)));
  pen.fillStyle = gradient(pen, [-26, 0], [26, 0], ['#ffe2b4', '#fffaf0', '#ffd9a0', '#d8a080']);
  pen.fill(wax);
  pen.fillStyle = '#fff6e0';
  pen.fill(blob(['-26,-14 0,-26 26,-14', '26,-14 25,18 18,30 14,4', '14,4 0,-2 -14,2', '-14,2 -18,14 -26,-14']));
  inkLine(pen, '0,-20 2,-32 0,-42', 5, '#4a3048', { start: 1, end: 1 });
  // Two glows lie on each other, so the light is strongest near the wick and fades in two steps.
  // They come before the flame, which keeps its sharp edge.
  for (const reach of [142, 80]) glow(pen, [0, -66], reach, '#ffb45c', 0.75);
  pen.fillStyle = gradient(pen, [0, -112], [0, -34], ['#ff9a50', '#ffdf90', '#fffbe8']);
  pen.fill(blob(['0,-116 22,-76 16,-40 0,-34', '0,-34 -16,-40 -22,-76 0,-116']));
}

/** Burning candles that stand on boards in the dark. `behind` draws what is seen above the boards. */
const candles = (pen: Pen, places: readonly Point[], size: number, behind: () => void): void =>
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [0, -200], [0, 40], ['#15163a', '#2a2450', '#43305a']);
    pen.fillRect(-200, -200, 400, 400);
    // What stands behind comes before the boards, which begin at y = 30 and cover its lower edge.
    // The door reaches down to 32 for that reason and leaves no gap.
    behind();
    pen.fillStyle = gradient(pen, [0, 30], [0, 200], ['#7a4c54', '#9a6258', '#6a4048']);
    pen.fillRect(-200, 30, 400, 170);
    // The joints are 42 apart at the back and 84 at the front, so the boards seem to run towards
    // the viewer.
    for (let x = -5; x <= 5; x++)
      inkLine(pen, `${x * 42},30 ${x * 62},110 ${x * 84},200`, 2.4, faded('#2a1630', 0.5), { start: 1, end: 1 });
    // Later places are painted over earlier ones, so those farther back come first in the list. A
    // place is the candle's origin, not its foot, which is at y + 150 * size: for candles_2 at -8
    // + 108 = 100 and 14 + 108 = 122. It should come out between 30 and 200, where the boards are.
    for (const place of places)
      turnedAt(pen, place, 0, () => {
        pen.scale(size, size);
        burningCandle(pen);
      });
  });

/** The lower edge of a closed door, as seen from the landing. */
function doorBehind(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-130, 0], [130, 0], ['#6a4a58', '#54384c', '#3c2840']);
  pen.fillRect(-136, -200, 272, 232);
  pen.lineWidth = 5;
  pen.strokeStyle = faded('#1d1230', 0.6);
  pen.strokeRect(-104, -230, 208, 220);
}

/** The shade of the desk lamp, without a bulb. */
function shadeAbove(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-150, -190], [150, -90], ['#6fae8c', '#3f7c66', '#234c48']);
  pen.fill(shape('M -74,-200 L 74,-200 L 158,-104 Q 0,-78 -158,-104 Z'));
  inkLine(pen, '-158,-104 -80,-94 0,-91 80,-94 158,-104', 7, '#e0b870', { start: 1, end: 1 });
}

/** Returns what draws one piece of popcorn after the other. */
const popcorn = (): ((pen: Pen, x: number, y: number) => void) => {
  // The random numbers belong to the returned function, so pieces drawn with it differ from each
  // other, while a new popcorn() starts the same series again and a picture keeps its look. A
  // piece takes 15 numbers, so an additional piece changes the shape of all that follow.
  const random = seededRandom(12);
  return (pen, x, y) => {
    for (let i = 0; i < 5; i++) {
      // The five puffs lie up to 13 to the side and 11 up or down from the given point, with radii
      // of 10 to 15. A piece can thus reach 28 to the side.
      const [left, top] = [x + (random() - 0.5) * 26, y + (random() - 0.5) * 22];
      pen.fillStyle = roundGradient(pen, [left - 4, top - 5], 17, ['#fffef6', '#fff0c4', '#e8bc70']);
      pen.fill(circle(left, top, 10 + random() * 5));
    }
  };
};

/**
 * The pictures are looked up by these keys. The check against Keepsakes happens while compiling,
 * so a key or painter that doesn't fit the type is reported there. The drawings are laid out
 * around 0,0, mostly within 200 units each way.
 */
export default {
  rubber: pen =>
    turnedAt(pen, [0, 0], -16, () => {
      const block = roundRect(-130, -52, 260, 104, 18);
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-130, -52], [130, 52], ['#ffffff', '#f3eef8', '#cfc6dc']);
        pen.fill(block);
      });
      pen.lineWidth = 2.4;
      pen.strokeStyle = '#8d86a8';
      pen.stroke(block);
      pen.fillStyle = gradient(pen, [0, -54], [0, 54], ['#8fb0f0', '#5472c4', '#3a4f94']);
      // The sleeve stands 2 units over the block above and below, as card around rubber does. It
      // runs from -130 to 46, and the writing is centred on the middle of that, -42.
      pen.fill(roundRect(-130, -54, 176, 108, 14));
      pen.fillStyle = faded('#ffffff', 0.85);
      pen.fillRect(-130, 24, 176, 7);
      write(pen, '橡皮', -42, -8, { size: 50, font: fonts.serifBold, color: '#ffffff' });
    }),
  guitar_face_down: guitarBack,
  packed_guitar: packedGuitar,
  packed_guitar_scarf: overfullCase,
  stuck_key: oldAccordion,
  laced_accordion: lacedAccordion,
  pencil_pocket: pencilPocket,
  short_guitar: pen =>
    turnedAt(pen, [0, 0], 20, () => {
      pen.scale(0.98, 0.98);
      shortGuitar(pen);
    }),
  thermometer_39: pen =>
    turnedAt(pen, [-14, 0], -24, () => {
      pen.scale(0.92, 1.3);
      thermometer(pen, '39.4');
    }),
  wedding_sweet: pen => turnedAt(pen, [0, 0], -14, () => weddingSweet(pen)),
  milk_tooth: milkTooth,
  curtain_ring: curtainRing,
  /** The stone that has broken off a step holds a window open. */
  stone_in_window: pen =>
    throughLens(pen, () => {
      partOf(pen, 'tiled_roof_dawn_clear', [420, 330], 420, 3);
      const stone = polygon('-96,104 -104,88 44,-22 62,-24 76,-8 70,22 86,48 78,76 92,104');
      shadowed(pen, { color: faded('#2a1a48', 0.5), blur: 10, down: 4 }, () => {
        pen.fillStyle = '#a39cc0';
        pen.fill(stone);
      });
      clipped(pen, stone, () => {
        // The grain fills 210 by 140 from the pen's origin. Shifted like this it covers -110 to
        // 100 and -30 to 110, and so the whole stone. The shift back restores the origin by hand.
        pen.translate(-110, -30);
        grain(pen, 210, 140, '#c9c2dc');
        pen.translate(110, 30);
      });
      pen.lineWidth = 3;
      pen.strokeStyle = '#55507a';
      pen.stroke(stone);
      // The lower rail of the window rests on the stone, and the stone on the sill.
      for (const [y, high] of [
        [-62, 40],
        [104, 100],
      ] as const) {
        // Both pieces of wood follow the stone. The rail covers -62 to -22 and so overlaps the
        // stone's highest point at -24, and the sill starts at 104, exactly where the stone ends.
        pen.fillStyle = gradient(pen, [0, y], [0, y + high], ['#e0a088', '#a8645c', '#7a444c']);
        pen.fillRect(-200, y, 400, high);
        pen.fillStyle = faded('#ffe6d0', 0.7);
        pen.fillRect(-200, y, 400, 4);
      }
      pen.fillStyle = faded('#dfe8ff', 0.22);
      // The pane ends at -200 + 138 = -62, where the rail begins.
      pen.fillRect(-200, -200, 400, 138);
    }),
  /** The step with its corner in place again. The corner was indoors for many years, so it is lighter. */
  step_mended: pen =>
    groundWith(pen, tiles('#6f6a98', 90, { tall: 60, shift: true }), () => {}, [
      box([0.9, 0, 0.1], [5, 0.5, 1.9], '#8d86ae'),
      flat([-1.6, 0.5, -0.855], [1.5, 0, 0], [0, -0.5, 0], { paint: '#cbc4de', gloss: 0.1 }),
      flat([-1.6, 0.505, 1.05], [5, 0, 0], [0, 0, -1.9], {
        // The corner is given in fractions of w and h, so it fits whatever size the surface is
        // painted at. Along the edge it takes 0.3 of a step 5 long, which is 1.5, the length of
        // the light strip on the step's side.
        paint: (own, w, h) => {
          grain(own, w, h, '#a39cc0');
          const corner = polygon([
            [0, h * 0.3],
            [w * 0.07, h * 0.48],
            [w * 0.1, h * 0.56],
            [w * 0.18, h * 0.78],
            [w * 0.3, h],
            [0, h],
          ]);
          // The second grain has the same size and seed as the first, so the specks go on across
          // the crack and the tone alone changes.
          clipped(own, corner, () => grain(own, w, h, '#e2dcf0'));
          own.lineWidth = w * 0.008;
          own.strokeStyle = '#4a4470';
          own.stroke(corner);
        },
        gloss: 0.1,
      }),
    ]),
  // The board is 0.5 thick and starts at -0.5, so its top is at 0, where the dice stand.
  three_dice: pen =>
    stillLife(
      pen,
      [
        box([0, -0.5, 0.2], [3.9, 0.5, 1.9], { paint: wood('#9a6a5c', { lines: 0.9 }), gloss: 0.2 }),
        put(dice(1, 24), [-1.05, 0, 0.1], { size: 0.74 }),
        put(dice(3, -14), [0.05, 0, -0.2], { size: 0.74 }),
        put(dice(6, 40), [1.1, 0, 0.3], { size: 0.74 }),
      ],
      { at: [0, 40], down: 32, shadow: false },
    ),
  /** Two keys: one worn bright, the other black. */
  two_keys: pen =>
    stillLife(pen, [put(key(), [0.05, 0, 0.55], { turn: -24, size: 1.06 }), put(key(black), [-0.05, 0, -0.6], { turn: 14, size: 1.06 })], {
      at: [0, 0],
      down: 58,
      shadow: false,
    }),
  bright_key: pen => stillLife(pen, [put(key(), [0, 0, 0], { turn: -14, size: 1.04 })], { at: [0, 0], down: 58, shadow: false }),
  /** What somebody has brought along who wants to write down everything. */
  two_pens: pen => {
    turnedAt(pen, [-6, -40], -24, () => ballpen(pen, ['#a9bcf4', '#5f78c8', '#35488c']));
    turnedAt(pen, [6, 50], -18, () => ballpen(pen, ['#ffc0c8', '#d8607c', '#8c2f50']));
  },
  // The colours are those of the first pen in two_pens, so it is recognised as the same pen.
  // Change them in both places.
  one_pen: pen => turnedAt(pen, [0, 0], -24, () => ballpen(pen, ['#a9bcf4', '#5f78c8', '#35488c'])),
  /** A pencil on which somebody has chewed. */
  bitten_pencil: pen =>
    turnedAt(pen, [0, 0], -28, () => {
      const body = roundRect(-150, -19, 290, 38, 5);
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [0, -19], [0, 19], ['#f4c8d4', '#d8708c', '#b04a6c', '#7c3050']);
        pen.fill(body);
        // The sharpened wood is filled within the same shadow as the body, so pencil and point
        // look like one piece.
        pen.fillStyle = gradient(pen, [0, -19], [0, 19], ['#fff0d2', '#f0cfa0', '#b98a5c']);
        pen.fill(polygon('-150,-19 -196,-3 -196,4 -150,19'));
      });
      pen.fillStyle = '#3a3560';
      pen.fill(polygon('-182,-8 -203,0 -182,9'));
      pen.fillStyle = faded('#ffffff', 0.35);
      pen.fillRect(-148, -10, 280, 5);
      pen.fillStyle = gradient(pen, [0, -20], [0, 20], ['#fff3d2', '#e0b870', '#a87a40']);
      pen.fill(roundRect(136, -20, 26, 40, 3));
      // A ring of tooth marks, where the wood shows through the paint.
      for (const x of [72, 92, 112])
        for (const [y, size] of [
          [-13, 8],
          [2, 9],
          [14, 6],
        ] as const) {
          // Each mark is a dark ellipse with a smaller pale one shifted 1.4 to the right and down.
          // The dark edge left at the upper left makes it look pressed in. The rows lean slightly,
          // because y * 0.2 moves the upper marks left and the lower ones right.
          pen.fillStyle = '#7a3a34';
          pen.fill(ellipse(x + y * 0.2, y, 7, size * 0.62, 0.3));
          pen.fillStyle = '#f2d2a4';
          pen.fill(ellipse(x + 1.4 + y * 0.2, y + 1.4, 5, size * 0.42, 0.3));
        }
      pen.fillStyle = faded('#e6f4ff', 0.9);
      for (const [x, y] of [
        [82, -16],
        [104, 9],
      ] as const)
        pen.fill(ellipse(x, y, 3.4, 2.2));
    }),
  hot_water_bottle: pen =>
    turnedAt(pen, [0, 14], 12, () => {
      const rubber = blob([
        '-40,-96 -96,-70 -104,20 -96,136',
        '-96,136 -40,166 40,166 96,136',
        '96,136 104,20 96,-70 40,-96',
        '40,-96 0,-106 -40,-96',
      ]);
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-90, -110], [90, 160], ['#ff9cae', '#dc5674', '#98304e']);
        pen.fill(rubber);
        // The neck shares the gradient and the shadow of the body and so grows out of it. Its
        // upper end at -132 disappears under the stopper, which reaches down to -128.
        pen.fill(shape('M -30,-90 L -24,-132 L 24,-132 L 30,-90 Z'));
      });
      clipped(pen, rubber, () => {
        // The ribs follow the bottle's shape: the outermost is 90 from the middle at its widest,
        // 81 at the top and about 85 at the bottom.
        for (let x = -90; x <= 90; x += 18)
          inkLine(pen, `${x * 0.9},-64 ${x},30 ${x * 0.94},140`, 5, faded('#8a2848', 0.5), { start: 0.8, end: 0.8 });
      });
      pen.lineWidth = 3;
      pen.strokeStyle = '#7a2440';
      pen.stroke(rubber);
      pen.fillStyle = gradient(pen, [-30, 0], [30, 0], ['#fff8ea', '#e2d2c0', '#a89488']);
      pen.fill(roundRect(-28, -158, 56, 30, 8));
      inkLine(pen, '-72,-40 -80,30 -70,104', 12, faded('#ffffff', 0.4));
    }),
  /** A candle that a neighbour has put before the door, then another one. In the end there are seven. */
  candle: pen => candles(pen, [[0, 0]], 0.84, () => doorBehind(pen)),
  candles_2: pen =>
    candles(
      pen,
      [
        [-68, -8],
        [54, 14],
      ],
      0.72,
      () => doorBehind(pen),
    ),
  // Three candles at the back come first, then four in front. At 0.42 the highest flame ends at -8
  // - 116 * 0.42, about -57, and stays clear of the lampshade, whose rim is near -91.
  candles_7: pen =>
    candles(
      pen,
      [
        [-88, 2],
        [0, -8],
        [88, 2],
        [-114, 62],
        [-39, 74],
        [39, 74],
        [114, 62],
      ],
      0.42,
      () => shadeAbove(pen),
    ),
  // Turn and size are the same for both, so that the keys can be compared and nothing but their
  // place differs.
  two_equal_keys: pen =>
    stillLife(pen, [put(key(), [0, 0, 0.62], { turn: -4, size: 1.1 }), put(key(), [0, 0, -0.62], { turn: -4, size: 1.1 })], {
      at: [0, 0],
      down: 58,
      shadow: false,
    }),
  /** The small key of handcuffs, with its ring. */
  cuff_key: pen => {
    const steel: Skin = { paint: '#b4c0d8', gloss: 1 };
    // The step 0.3927 is a sixteenth of a full turn, so the seventeenth point falls on the first
    // and closes the ring. Its centre is at x = -1 and its radius 0.5, so it meets the shaft's
    // start at -0.5.
    const ring = Array.from({ length: 17 }, (_, i) => [Math.cos(i * 0.3927) * 0.5 - 1, 0.08, Math.sin(i * 0.3927) * 0.5] as const);
    stillLife(
      pen,
      [
        put(
          together(
            tube(ring, 0.085, steel, 3),
            tube('-0.5,0.08,0 0.4,0.08,0 1.3,0.08,0', 0.1, steel, 6),
            box([1.12, 0, -0.2], [0.2, 0.14, 0.34], steel),
            box([0.8, 0, -0.14], [0.12, 0.14, 0.22], steel),
          ),
          [0, 0, 0],
          { turn: -22, size: 1.15 },
        ),
      ],
      { at: [0, 0], down: 60, shadow: [150, 60] },
    );
  },
  white_button: pen => stillLife(pen, [button()], { at: [-16, 10], down: 56, shadow: [140, 100] }),
  /** Forty rockets that got damp. */
  damp_rockets: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#4a4a8c', '#7a6aa0', '#a88aa8']);
      pen.fillRect(-200, -200, 400, 400);
      // Five rows of eight, centred on the middle. For i = 13 the column is 5 and the row 1, which
      // gives x = 0.66 and z = -0.5. The lean of -2, 0 or 2 follows i % 3, as the colour does, so
      // rockets of one red lean the same way.
      stillLife(
        pen,
        Array.from({ length: 40 }, (_, i) =>
          put(rocket(i), [((i % 8) - 3.5) * 0.44, 0, (Math.floor(i / 8) - 2) * 0.5], { lean: (i % 3) * 2 - 2 }),
        ),
        { at: [0, 70], down: 34, size: 0.78, shadow: [138, 72] },
      );
    }),
  // The outline gives the hat upright, with the brim at the bottom. The lean of -58 sets it on its
  // edge: the brim's 1.56 then hangs about 1.3 below the centre, and the lift of 1.2 brings it
  // roughly to the table.
  rolling_hat: pen =>
    stillLife(
      pen,
      [
        put(
          turned(
            [0, 0, 0],
            '1.5,0.04 1.56,0.09 1.5,0.13 0.94,0.14 0.92,0.4 0.88,0.86 0.7,1.02 0.4,0.96 0.001,0.92',
            {
              gloss: 0.2,
              paint: (own, w, h) => {
                own.fillStyle = '#a8785c';
                own.fillRect(0, 0, w, h);
                own.fillStyle = '#4a2a3c';
                // The ribbon is a stripe across the full width, which goes round the hat because
                // the surface is wrapped about its axis. Its height is a fraction of the outline's
                // length, so a changed outline moves the ribbon.
                own.fillRect(0, h * 0.52, w, h * 0.12);
              },
            },
            { around: 72, steps: 5, shades: false },
          ),
          [0, 1.2, 0],
          { lean: -58, turn: 20 },
        ),
      ],
      { at: [-20, 130], down: 12, size: 1.1, shadow: [110, 18] },
    ),
  popcorn: pen =>
    throughLens(pen, () => {
      partOf(pen, 'street_night_clear', [1000, 330], 300, 6);
      pen.translate(0, -4);
      pen.scale(0.86, 0.86);
      const corn = popcorn();
      // The rows hold 8, 7, 6, 5 and 4 pieces, each centred by (7 - row) / 2, so the heap narrows
      // upwards. Row 0 runs from -108.5 to 108.5.
      for (let row = 0; row < 5; row++) for (let i = 0; i < 8 - row; i++) corn(pen, (i - (7 - row) / 2) * 31, -40 - row * 24);
      const bag = polygon('-128,-44 128,-44 96,176 -96,176');
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = '#fffaf4';
        pen.fill(bag);
      });
      clipped(pen, bag, () => {
        for (let i = -3; i < 4; i += 2) {
          pen.fillStyle = gradient(pen, [0, -44], [0, 176], ['#f0708c', '#d8486a', '#a82c50']);
          // The stripes narrow from 36 to 28 and move closer together, 37 to 28 per step, about as
          // much as the bag tapers from 128 to 96.
          pen.fill(polygon(`${i * 37 - 18},-44 ${i * 37 + 18},-44 ${i * 28 + 14},176 ${i * 28 - 14},176`));
        }
      });
      // These last pieces lie over the bag's upper edge at -44 and hide the straight line, so the
      // heap seems to come out of the bag.
      for (let i = 0; i < 7; i++) corn(pen, (i - 3) * 36, -46);
    }),
  /** Popcorn jumps out of the pot in which it is made. */
  popcorn_pot: pen => {
    const corn = popcorn();
    const body = blob(['-140,14 140,14', '140,14 138,116 112,168', '112,168 -112,168', '-112,168 -138,116 -140,14']);
    shadowed(pen, objectShadow, () => {
      // The handles go before the pot, whose body covers their inner ends.
      for (const side of [-1, 1]) inkLine(pen, `${side * 132},44 ${side * 180},40 ${side * 180},72 ${side * 130},76`, 15, '#7c2340');
      pen.fillStyle = gradient(pen, [-130, 14], [120, 168], ['#ff9a8c', '#c8424e', '#7c2340']);
      pen.fill(body);
    });
    pen.fillStyle = '#5c1c38';
    pen.fill(ellipse(0, 14, 140, 30));
    // The lowest row reaches 108.5 to each side, and a piece at most 28 more, which is 136.5. It
    // stays within the opening's 140, so no popcorn hangs over the pot's sides.
    for (let row = 0; row < 4; row++) for (let i = 0; i < 8 - row; i++) corn(pen, (i - (7 - row) / 2) * 31, 16 - row * 22);
    const inTheAir: readonly Point[] = [
      [-96, -96],
      [-34, -138],
      [38, -112],
      [104, -88],
      [2, -180],
      [78, -166],
      [-112, -160],
    ];
    for (const at of inTheAir) corn(pen, ...at);
  },
  /** A balloon that waits below the ceiling. */
  balloon: pen => {
    // The string comes first, so that the knot, which reaches from 74 to 94, covers its upper end
    // at 84.
    inkLine(pen, '0,84 12,120 -10,156 6,200', 4, '#e8e0ff', { start: 1, end: 1 });
    const skin = shape('M 0,78 C -60,50 -112,-10 -108,-76 C -104,-146 -52,-180 0,-180 C 52,-180 104,-146 108,-76 C 112,-10 60,50 0,78 Z');
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = roundGradient(pen, [-36, -112], 230, ['#ffd0dc', '#f0708c', '#c83c64', '#8a2450']);
      pen.fill(skin);
      // The knot takes the same gradient as the skin and starts 4 units inside it, so no seam
      // shows between them.
      pen.fill(polygon('0,74 -14,94 14,94'));
    });
    pen.fillStyle = faded('#ffffff', 0.6);
    pen.fill(ellipse(-46, -116, 20, 34, 0.5));
  },
} satisfies Keepsakes;
