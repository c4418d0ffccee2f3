/** What one sees through a window, on a screen or before one's feet. */
import { blurred, clipped, newPen, shadowed, turnedAt, withSavedPen, type Pen, type Picture } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, shape, spark, type Path2D } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { outOfFocus } from '../../../draw/layers';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { cloth } from '../../../figures/cloth';
import { stand } from '../../../figures/lit';
import { moonCatEating } from '../../../figures/moonCatPoses';
import { heroes, heroines } from '../../../figures/people';
import type { Posture } from '../../../figures/postures';
import { drawPuppet } from '../../../figures/puppet';
import { cloths, skins } from '../../../figures/tones';
import { townspeople } from '../../../figures/townspeople';
import { wheelsAndFrame } from '../../../moments/bicycle';
import { shoe } from '../../../moments/feetUp';
import { closeHand } from '../../../moments/closeUps';
import { greyHatFromBehind } from '../../../moments/greyHat';
import { handPoses } from '../../../moments/hands';
import { bowl } from '../../../moments/redString';
import { put, together, tube, turned, type Painter, type Skin, type Spot } from '../../../space/forms';
import { tiles, wood } from '../../../space/paints';
import { brass, tumbler } from '../../../things/drinks';
import { write } from '../../recipes/letters';
import { books } from '../../scenes/things';
import { visits } from '../../searching';
import { lightOf, scene } from '../scenes';
import { objectShadow, scrawl } from '../sheets';
import { groundWith, stillLife, throughLens } from '../stillLife';
import belongings from './belongings';
import { fish } from './cats';
import { pair } from './footwear';
import type { Keepsakes } from './index';
import papers from './papers';

/** Draws a lit window at night with a blue curtain, whose halves leave a gap between two points. */
const blueCurtain = (pen: Pen, [left, right]: readonly [number, number]): void =>
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#7a6c9c', '#564a7c', '#3a325c']);
    pen.fillRect(-200, -200, 400, 400);
    pen.fillStyle = '#d8cfe8';
    pen.fill(roundRect(-132, -150, 264, 292, 8));
    pen.fillStyle = gradient(pen, [0, -140], [0, 130], ['#ffeec2', '#ffcf8a', '#e8a070']);
    pen.fillRect(-118, -136, 236, 264);
    glow(pen, [0, 0], 170, '#ffd08a', 0.5);
    for (const [from, to] of [
      [-118, left],
      [right, 118],
    ] as const) {
      pen.fillStyle = gradient(pen, [from, 0], [to, 0], ['#6f8fd0', '#4f6cb0', '#7c9ada', '#4a64a4', '#6f8fd0']);
      pen.fillRect(from, -136, to - from, 264);
      for (let x = from + 14; x < to; x += 20)
        inkLine(pen, `${x},-136 ${x + 3},0 ${x - 2},128`, 5, faded('#2a3868', 0.35), { start: 1, end: 1 });
    }
    pen.fillStyle = '#b0a4cc';
    pen.fill(roundRect(-144, 132, 288, 20, 4));
  });

/** Draws a part of a story's place, with `from` in the middle of the picture. */
export function partOf(pen: Pen, name: string, [x, y]: readonly [number, number], wide: number, blur = 0): void {
  const place = scene(name)!();
  pen.drawImage(blur ? outOfFocus(place, blur) : place, x - wide / 2, y - wide / 2, wide, wide, -200, -200, 400, 400);
}

/** A lamp post at the quay with a hook, and what hangs on it. */
function quayPost(pen: Pen, draw: () => void = () => {}): void {
  throughLens(pen, () => {
    partOf(pen, 'harbour_night_clear', [560, 430], 420, 3);
    const iron = ['#8ba6c6', '#3f5a7c', '#1f3450'];
    pen.fillStyle = gradient(pen, [-15, 0], [15, 0], iron);
    pen.fillRect(-14, -200, 28, 400);
    pen.fillStyle = gradient(pen, [-24, 0], [24, 0], iron);
    for (const [y, high] of [
      [-160, 12],
      [150, 50],
    ] as const)
      pen.fill(roundRect(-21, y, 42, high, 5));
    glow(pen, [0, -210], 190, '#ffe2a0', 0.7);
    inkLine(pen, '0,-132 18,-140 28,-128 26,-118', 8, '#e0b870', { start: 1, end: 1 });
    draw();
  });
}

/** Two lunch boxes on the planks of the quay. `draw` adds what stands between them, with 0,0 on the planks. */
function boxesOnQuay(pen: Pen, draw: () => void = () => {}): void {
  throughLens(pen, () => {
    partOf(pen, 'harbour_unlit_night_clear', [620, 596], 230, 2);
    for (const x of [-106, 106]) {
      pen.fillStyle = faded('#0f1530', 0.5);
      pen.fill(ellipse(x, 100, 78, 12));
      withSavedPen(pen, () => {
        pen.translate(x, 60);
        pen.scale(0.44, 0.44);
        belongings.lunch_box(pen);
      });
    }
    withSavedPen(pen, () => {
      pen.translate(0, 108);
      draw();
    });
  });
}

/** A hat that lies on its crown or on a face. `inside` is drawn into it, if it is open towards the viewer. */
function hatFromAbove(pen: Pen, inside?: () => void): void {
  const felt = ['#b08a78', '#86604f', '#563a3c'];
  const fill = (form: Path2D, tones: readonly string[]): void => {
    pen.fillStyle = gradient(pen, [-70, -60], [70, 60], tones);
    pen.fill(form);
    pen.lineWidth = 2;
    pen.strokeStyle = '#33202c';
    pen.stroke(form);
  };
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 14, down: 7 }, () => fill(ellipse(0, 0, 98, 74, -0.12), felt));
  if (inside) {
    fill(ellipse(2, 2, 64, 48, -0.12), ['#2a1a28', '#4a3038', '#6a4a48']);
    return inside();
  }
  fill(ellipse(2, -3, 66, 50, -0.12), ['#3a2434', '#2a1828']);
  fill(ellipse(2, -9, 60, 44, -0.12), ['#c9a48e', '#94705c', '#6a4a44']);
  inkLine(pen, '-34,-6 2,-16 38,-16', 9, faded('#4a2f34', 0.5));
}

/** A screen with an old recording on it. */
function onScreen(pen: Pen, draw: () => void): void {
  const frame = roundRect(-200, -158, 400, 300, 16);
  shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 20, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-200, -158], [200, 142], ['#5c5890', '#2c2a52', '#1a1838']);
    pen.fill(frame);
    pen.fill(polygon('-34,140 34,140 46,176 -46,176'));
    pen.fill(roundRect(-86, 172, 172, 14, 7));
  });
  const picture = roundRect(-186, -144, 372, 272, 5);
  clipped(pen, picture, () => {
    draw();
    // The recording is old: faint lines, and a band where it jumps.
    pen.fillStyle = faded('#2f3a8c', 0.16);
    pen.fillRect(-200, -160, 400, 300);
    pen.fillStyle = faded('#0f0d2c', 0.13);
    for (let y = -144; y < 130; y += 5) pen.fillRect(-190, y, 380, 2);
    pen.fillStyle = faded('#e8ecff', 0.16);
    pen.fillRect(-190, 62, 380, 9);
    pen.fillStyle = gradient(pen, [-180, -140], [60, 130], [faded('#ffffff', 0.2), faded('#ffffff', 0.03), faded('#ffffff', 0)]);
    pen.fill(polygon('-186,-144 20,-144 -110,128 -186,128'));
  });
  pen.fillStyle = '#ff5a5c';
  pen.fill(circle(-166, -124, 8));
}

/** Draws a dark room with a cat before the door. Light comes through the gap below it, except where somebody's shoes stand. */
function darkRoom(pen: Pen, isSomebodyThere: boolean): void {
  pen.fillStyle = gradient(pen, [-180, -140], [180, 130], ['#1c1a40', '#12102e', '#0a0920']);
  pen.fillRect(-190, -150, 380, 290);
  pen.fillStyle = gradient(pen, [20, -110], [130, 90], ['#2c2858', '#1d1a42']);
  pen.fillRect(30, -112, 104, 208);
  pen.lineWidth = 3;
  pen.strokeStyle = faded('#6a64a8', 0.7);
  pen.strokeRect(30, -112, 104, 208);
  pen.fillStyle = '#ffdf9c';
  const gaps = [
    [34, 24],
    [76, 8],
    [102, 28],
  ] as const;
  for (const [x, wide] of isSomebodyThere ? gaps : [[34, 96] as const]) pen.fillRect(x, 92, wide, 5);
  glow(pen, [82, 96], 90, '#ffb45c', 0.5);
  pen.fillStyle = '#0a0920';
  pen.fill(ellipse(-78, 78, 44, 34));
  pen.fill(shape('M -112,62 L -112,14 L -92,32 L -66,32 L -46,14 L -46,62 Z'));
  pen.fillStyle = '#9af0c0';
  for (const x of [-92, -66]) pen.fill(ellipse(x, 46, 6, 7));
}

/** Draws the quay with 林知行 below the seventh lamp. He looks back. */
function brotherAtLamp(): Picture {
  const where = 'harbour_night_clear';
  const quay = newPen(1560, 720);
  quay.drawImage(scene(where)!(), 0, 0);
  stand(quay, townspeople.zhixing, { at: [352, 404], scale: 0.155, light: lightOf(where, 352), posture: 'lookingBack', halo: 6 });
  quay.lineWidth = 2;
  quay.strokeStyle = '#3a1c18';
  quay.strokeRect(332, 531, 11, 8);
  quay.fillStyle = '#5c3026';
  quay.fill(roundRect(320, 537, 34, 24, 3));
  return quay.canvas;
}

/** The girl on the piano stool, from behind. Her plaits hang over her back. */
function girlWithPlaits(pen: Pen): void {
  const where = 'ship_dining_night_clear';
  const own = newPen(400, 400);
  stand(
    own,
    { ...heroines[1], hair: heroines[0].hair, size: 0.94, outfits: ['blouse'] },
    { at: [200, 34], scale: 0.42, light: lightOf(where, 500), posture: 'fromBehind', halo: 0 },
  );
  // The figure stands, so its legs are replaced by the skirt of somebody who sits.
  own.clearRect(0, 296, 400, 110);
  own.translate(200, 200);
  const skirt = blob(['-44,86 0,80 44,86', '44,86 74,112 84,138', '84,138 0,152 -84,138', '-84,138 -74,112 -44,86']);
  own.fillStyle = gradient(own, [-70, 84], [70, 150], ['#c9bcff', '#8a81c8', '#4d4585']);
  own.fill(skirt);
  own.lineWidth = 2;
  own.strokeStyle = '#2f2a55';
  own.stroke(skirt);
  for (const x of [-44, -22, 0, 22, 44]) inkLine(own, `${x * 0.7},92 ${x},118 ${x * 1.3},142`, 3, faded('#2f2a55', 0.55));
  own.fillStyle = gradient(own, [-76, 140], [76, 166], ['#d4708a', '#8a3f5c', '#4a2040']);
  own.fill(roundRect(-78, 138, 156, 24, 12));
  for (const x of [-50, 38]) own.fillRect(x, 160, 12, 50);
  for (const side of [-1, 1]) {
    for (let i = 0; i < 7; i++) {
      const [x, y, size] = [side * (24 + i * 1.6), -18 + i * 14, 11 - i * 0.7];
      own.fillStyle = gradient(own, [x - size, y - 9], [x + size, y + 9], ['#f3c6a4', '#8d5a55', '#5a333d']);
      own.fill(ellipse(x, y, size, 9.5, side * (i % 2 ? 0.5 : -0.5)));
      own.lineWidth = 1.4;
      own.strokeStyle = '#3e2030';
      own.stroke(ellipse(x, y, size, 9.5, side * (i % 2 ? 0.5 : -0.5)));
    }
    own.fillStyle = '#f283ae';
    own.fill(ellipse(side * 36, 80, 9, 5));
    own.fillStyle = '#8d5a55';
    own.fill(polygon(`${side * 30},84 ${side * 42},84 ${side * 39},104 ${side * 35},104`));
  }
  withSavedPen(pen, () => {
    pen.globalAlpha = 0.86;
    pen.drawImage(own.canvas, -200, -216);
  });
}

function porthole(pen: Pen, draw: () => void): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 20, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#fff3d2', '#d8a860', '#8a5c34', '#e8c080']);
    pen.fill(circle(0, 0, 196));
  });
  pen.fillStyle = gradient(pen, [-150, -150], [150, 150], ['#8a5c34', '#d8a860', '#fff3d2']);
  pen.fill(circle(0, 0, 164));
  clipped(pen, circle(0, 0, 157), draw);
  pen.lineWidth = 5;
  pen.strokeStyle = '#5c3826';
  pen.stroke(circle(0, 0, 157));
  for (let i = 0; i < 8; i++) {
    const [x, y] = [Math.cos(i * 0.7854 + 0.39) * 180, Math.sin(i * 0.7854 + 0.39) * 180];
    pen.fillStyle = roundGradient(pen, [x - 3, y - 3], 11, ['#fff6dc', '#c99a58', '#7a4c28']);
    pen.fill(circle(x, y, 9));
  }
}

const cobbles = tiles('#7a78a8', 62, { tall: 50, shift: true });

/** A hole in the street, before the toes of two shoes. `inside` is what one sees in it. */
const hole = (pen: Pen, inside: Painter): void =>
  groundWith(
    pen,
    (own, w, h) => {
      cobbles(own, w, h);
      own.translate(w / 2, h / 2 - 46);
      own.fillStyle = '#4a4678';
      own.fill(circle(0, 0, 154));
      own.fillStyle = gradient(own, [-140, -140], [140, 140], ['#c9c6e6', '#6a6898', '#3a3664']);
      own.fill(circle(0, 0, 146));
      clipped(own, circle(0, 0, 130), () => inside(own, 260, 260));
    },
    () => {},
    [put(pair({ upper: '#d4506e', laces: '#fffaf0' }, { turn: 180, apart: 0.5 }), [0, 0, -2.02], { size: 0.62 })],
  );

/** A shaft without an end. */
const shaft: Painter = pen => {
  pen.fillStyle = gradient(pen, [0, -130], [0, 130], ['#8d82b8', '#3a3260', '#120f2a']);
  pen.fillRect(-140, -140, 280, 280);
  for (let i = 0; i < 5; i++) {
    pen.lineWidth = 2.4;
    pen.strokeStyle = faded('#1a1638', 0.6);
    pen.stroke(ellipse(0, 20 + i * 17, 132 - i * 5, 124 - i * 4));
  }
  pen.fillStyle = roundGradient(pen, [0, 66], 150, ['#060512', [0.7, '#0b0920'], [1, faded('#120f2a', 0)]]);
  pen.fill(ellipse(0, 62, 122, 112));
};

/** The shaft, with the sign that should have warned of it. Only its upper half looks out. */
const shaftWithSign: Painter = (pen, w, h) => {
  shaft(pen, w, h);
  turnedAt(pen, [14, 40], 21, () => {
    pen.fillStyle = '#a8825c';
    for (const x of [-44, 36]) pen.fillRect(x, -20, 9, 150);
    pen.fillStyle = gradient(pen, [-70, -70], [70, 20], ['#ffe08a', '#f4b450', '#c9803c']);
    pen.fill(roundRect(-74, -70, 148, 78, 8));
    pen.lineWidth = 5;
    pen.strokeStyle = '#5a3048';
    pen.stroke(roundRect(-67, -63, 134, 64, 5));
    write(pen, '有坑', 0, -31, { size: 50, font: fonts.sansBold, color: '#5a3048' });
  });
  pen.fillStyle = gradient(pen, [0, 30], [0, 100], [faded('#0b0920', 0), '#0b0920']);
  pen.fillRect(-140, 30, 280, 110);
};

/** Draws a small child who runs towards the viewer. The schoolbag bounces above the shoulders. */
function runningChild(pen: Pen): void {
  const limb = (line: string, width: number, color: string): void => {
    inkLine(pen, line, width + 4, '#3a2440', { start: 1, end: 0.9 });
    inkLine(pen, line, width, color, { start: 1, end: 0.9 });
  };
  const part = (form: Path2D, tones: readonly string[]): void => {
    pen.fillStyle = gradient(pen, [-40, -60], [40, 50], tones);
    pen.fill(form);
    pen.lineWidth = 2.2;
    pen.strokeStyle = '#3a2440';
    pen.stroke(form);
  };
  pen.fillStyle = faded('#1a1838', 0.35);
  pen.fill(ellipse(0, 100, 48, 8));
  part(roundRect(-37, -52, 74, 66, 15), ['#ff8a9c', '#d8384e', '#96243c']);
  limb('14,38 26,62 18,78', 15, '#f0bd9c'); // the leg in the air
  part(ellipse(16, 82, 13, 8), ['#ffffff', '#b8b0d4']);
  limb('-12,38 -18,66 -14,92', 16, '#f7cdae');
  part(ellipse(-15, 97, 15, 8), ['#ffffff', '#b8b0d4']);
  limb('-28,-22 -50,-2 -38,-26', 13, '#5f7fd0');
  limb('28,-22 46,2 52,22', 13, '#5f7fd0');
  part(blob(['-27,-34 0,-42 27,-34', '27,-34 32,10 34,42', '34,42 0,50 -34,42', '-34,42 -32,10 -27,-34']), [
    '#8fb0f0',
    '#5f7fd0',
    '#3f5098',
  ]);
  for (const side of [-1, 1]) inkLine(pen, `${side * 17},-38 ${side * 20},-10 ${side * 17},16`, 7, '#c8304a', { start: 1, end: 1 });
  part(circle(0, -66, 31), ['#fff0e2', '#f7cdae', '#e0a088']);
  part(
    shape(
      'M -32,-58 C -42,-88 -22,-106 0,-106 C 24,-106 42,-86 32,-58 C 30,-70 24,-76 20,-84 C 8,-74 -14,-74 -24,-82 C -26,-74 -30,-68 -32,-58 Z',
    ),
    ['#8a6474', '#5a3a50', '#3a2440'],
  );
  for (const x of [-11, 11]) {
    pen.fillStyle = '#3a2440';
    pen.fill(ellipse(x, -62, 3.6, 5));
  }
  pen.fillStyle = '#b0405c';
  pen.fill(ellipse(0, -48, 7, 5));
}

/** Water up to the rim, in which a street lamp stands on its head. */
const lampInWater: Painter = pen => {
  pen.fillStyle = gradient(pen, [0, -130], [0, 130], ['#4a5cae', '#8fa0e0', '#e8c4d0']);
  pen.fillRect(-140, -140, 280, 280);
  pen.fillStyle = '#2a2650';
  pen.fillRect(-5, -130, 10, 160);
  pen.fill(polygon('-24,28 24,28 17,78 -17,78'));
  pen.fill(polygon('-30,30 30,30 0,14'));
  glow(pen, [0, 54], 110, '#ffd890', 0.9);
  pen.fillStyle = '#fff6d4';
  pen.fill(polygon('-18,33 18,33 13,72 -13,72'));
  const random = seededRandom(12);
  for (let i = 0; i < 13; i++) {
    const [x, y] = [(random() - 0.5) * 190, (random() - 0.5) * 220];
    inkLine(pen, `${x - 26},${y} ${x},${y + 3} ${x + 26},${y}`, 2.6, faded('#ffffff', 0.5));
  }
};

/** A pot in a towel, whose ends are knotted over the lid. */
const towelled = () => {
  const towel: Skin = {
    paint: (pen, w, h) => {
      pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#ffffff', '#f6f2ff', '#d8d0f0']);
      pen.fillRect(0, 0, w, h);
      pen.fillStyle = '#7f9cf0';
      for (const [y, high] of [
        [0.24, 0.06],
        [0.34, 0.02],
        [0.72, 0.06],
      ] as const)
        pen.fillRect(0, h * y, w, h * high);
    },
  };
  const [folds, wide, high] = [15, 2.2, 1.5];
  const wrap = (u: number, v: number): Spot => {
    const [angle, up] = [(0.25 + u) * Math.PI * 2, 1 - v];
    const fold = 0.07 * Math.sin(u * Math.PI * 2 * folds + up * 2.4) + 0.05 * Math.sin(u * Math.PI * 14 - up * 3);
    // Above the edge of the pot the cloth goes inwards to the knot.
    const radius = up < 0.6 ? wide * (0.9 + 0.1 * Math.sin((up / 0.6) * Math.PI)) : wide * 0.9 * (1 - ((up - 0.6) / 0.4) ** 1.3 * 0.88);
    const y = up < 0.6 ? (up / 0.6) * high : high + ((up - 0.6) / 0.4) ** 0.8 * 0.75;
    return [Math.cos(angle) * (radius + fold), y, Math.sin(angle) * (radius + fold)];
  };
  const ear = (side: number) =>
    tube(
      [
        [0, 2.24, -0.1],
        [side * 0.5, 2.62, -0.3],
        [side * 1.05, 2.66, -0.4],
        [side * 1.3, 2.3, -0.5],
      ],
      t => 0.14 + 0.2 * Math.sin(t * 2.6),
      towel,
      10,
      0.4,
    );
  return together(
    { surfaces: [{ at: wrap, cells: [150, 40], size: [13, 3], skin: towel }], blocks: [] },
    ...[-1, 1].map(side =>
      tube(
        `${side * 2.1},1.2,-0.5 ${side * 2.6},1.24,-0.4 ${side * 2.72},1.26,0 ${side * 2.6},1.24,0.4 ${side * 2.1},1.2,0.5`,
        0.13,
        { paint: '#d4506e', gloss: 1 },
        8,
      ),
    ),
    ear(-1),
    ear(1),
    turned([0, 2.08, -0.12], '0.001,0 0.3,0.08 0.34,0.24 0.24,0.4 0.001,0.44', towel, { around: 30, shades: false }),
  );
};

/** The wheel of the ship. A chewed shoelace holds one of its handles. */
const helm = () => {
  const timber: Skin = { paint: wood('#b0704c'), gloss: 0.5 };
  const ring = (radius: number, thick: number, skin: Skin) =>
    turned(
      [0, 0, 0],
      [
        [radius - thick, 0],
        [radius, -thick * 0.7],
        [radius + thick, 0],
        [radius, thick * 0.7],
        [radius - thick, 0],
      ],
      skin,
      { around: 72, steps: 4, shades: false },
    );
  return put(
    together(
      ring(1.16, 0.16, timber),
      ring(1.16, 0.05, brass),
      turned([0, -0.2, 0], '0.001,0 0.3,0 0.34,0.06 0.34,0.34 0.3,0.4 0.001,0.42', timber, { around: 40, shades: false }),
      turned([0, 0.18, 0], '0.2,0 0.18,0.08 0.001,0.12', brass, { around: 30, shades: false }),
      ...[0, 1, 2, 3, 4, 5, 6, 7].map(i =>
        put(
          together(
            tube('0.28,0,0 0.7,0,0 1.3,0,0', 0.065, timber, 8),
            tube('1.28,0,0 1.42,0,0 1.6,0,0 1.86,0,0', t => 0.05 + 0.07 * Math.sin(Math.min(1, t * 1.1) * 2.6), timber, 10),
          ),
          [0, 0, 0],
          { turn: i * 45 + 22 },
        ),
      ),
    ),
    [0, 0, 0],
    { nod: -90 },
  );
};

function notesInWood(pen: Pen, isFinished = false): void {
  throughLens(pen, () => {
    withSavedPen(pen, () => {
      pen.translate(-200, -200);
      wood('#a8785c', { board: 104, lines: 0.9 })(pen, 400, 400);
    });
    pen.fillStyle = roundGradient(pen, [-50, -60], 280, [faded('#fff0d4', 0.3), faded('#2a1638', 0.45)]);
    pen.fillRect(-200, -200, 400, 400);
    for (const [dx, color] of [
      [2.4, faded('#ffe9cf', 0.85)],
      [0, '#3c2228'],
    ] as const) {
      const cut = (line: string, width: number): void => {
        withSavedPen(pen, () => {
          pen.translate(dx, dx);
          inkLine(pen, line, width, color, { start: 0.8, end: 0.5 });
        });
      };
      for (const [x, y, tilt] of [
        [-110, 44, -0.35],
        [0, 30, -0.45],
      ] as const) {
        pen.fillStyle = color;
        pen.fill(ellipse(x + dx, y + dx, 24, 17, tilt));
        cut(`${x + 21},${y - 6} ${x + 24},${y - 60} ${x + 20},${y - 112}`, 8);
        cut(`${x + 20},${y - 112} ${x + 38},${y - 100} ${x + 50},${y - 74}`, 8);
      }
      cut('122,34 126,-26 121,-84', 8);
      if (!isFinished) continue;
      // The heroine's dot has slipped: it has the body and the tail of a tadpole.
      pen.fillStyle = color;
      pen.fill(ellipse(102 + dx, 52 + dx, 30, 19, 0.5));
      cut('84,44 62,30 52,40 38,28', 9);
    }
  });
}

/** A window in the wall of a house at dusk. Light falls out of it, if somebody is at home. With `couple`, two people stand behind it. */
function windowInWall(pen: Pen, [x, y]: readonly [number, number], isLit: boolean, couple = isLit): void {
  const pane = roundRect(x - 48, y - 66, 96, 132, 5);
  if (isLit) glow(pen, [x, y], 190, '#ffd08a', 0.75);
  pen.fillStyle = gradient(pen, [x - 60, y - 78], [x + 60, y + 78], ['#b0a4d8', '#7a6fae', '#564c88']);
  pen.fill(roundRect(x - 58, y - 76, 116, 152, 7));
  pen.fillStyle = isLit
    ? gradient(pen, [x, y - 66], [x, y + 66], ['#fff6d0', '#ffd98e', '#f4a868'])
    : gradient(pen, [x - 48, y - 66], [x + 48, y + 66], ['#3f3f78', '#232450', '#191a3e']);
  pen.fill(pane);
  if (couple)
    clipped(pen, pane, () => {
      // Two people stand there, as far from each other as the window allows.
      const bust = (at: readonly [number, number], hair: string): void =>
        withSavedPen(pen, () => {
          pen.translate(x + at[0], y + at[1]);
          pen.fillStyle = gradient(pen, [0, -14], [0, 60], ['#a8607a', '#7a4468']);
          pen.fill(shape('M -5,4 L -5,14 C -22,17 -25,30 -26,72 L 26,72 C 25,30 22,17 5,14 L 5,4 Z'));
          pen.fill(ellipse(0, -3, 9, 12));
          pen.fill(shape(hair));
        });
      bust([-30, 2], 'M -10,-4 C -12,-20 12,-20 10,-4 L 8,-9 L -8,-9 Z');
      bust([30, 16], 'M -11,6 C -17,-22 17,-22 11,6 L 7,8 L 7,-8 L -7,-8 L -7,8 Z M -5,-11 A 7,7 0 1 1 5,-11 Z');
    });
  pen.fillStyle = isLit ? '#a8785c' : '#6a609c';
  pen.fillRect(x - 3, y - 66, 6, 132);
  pen.fillRect(x - 48, y - 24, 96, 5);
  pen.fillStyle = gradient(pen, [0, y + 72], [0, y + 88], ['#c9bde8', '#6a609c']);
  pen.fill(roundRect(x - 66, y + 72, 132, 15, 4));
}

/** Draws the tiled wall of the bathhouse in the morning. */
function bathhouseWall(pen: Pen): void {
  withSavedPen(pen, () => {
    pen.translate(-200, -200);
    tiles('#a99cc8', 40, { tall: 18, shift: true })(pen, 400, 400);
  });
  pen.fillStyle = gradient(pen, [-200, -200], [200, 200], [faded('#ffe2cc', 0.4), faded('#4a4478', 0.35)]);
  pen.fillRect(-200, -200, 400, 400);
}

const waving: Posture = {
  yaw: 8,
  right: { elbow: [-232, 250], wrist: [-262, 60], hand: 'open' },
  left: { elbow: [232, 250], wrist: [262, 60], hand: 'open' },
};

const climbing: Posture = {
  yaw: 180,
  behind: true,
  right: { elbow: [-190, 130], wrist: [-26, -60], hand: 'fist' },
  left: { elbow: [196, 190], wrist: [24, 10], hand: 'fist' },
};

/** Draws 林知远's shoulder that the umbrella doesn't cover. `side` 1 is his left one, which one sees on the right. */
function wetShoulder(pen: Pen, side: 1 | -1): void {
  throughLens(pen, () => {
    partOf(pen, 'street_night_rain', [780, 300], 460, 5);
    const [lin] = heroes;
    const figure = newPen(420, 420);
    stand(
      figure,
      { ...lin, outfits: [lin.outfits[1]!] },
      {
        ...{ at: [210 - side * 130, -250], scale: 1.3, light: lightOf('street_night_rain', 780), posture: 'standing', yaw: 0 },
        more: own => {
          const at = (x: number): number => x * side;
          own.globalCompositeOperation = 'source-atop';
          for (const [x, y, radius] of [
            [112, 332, 74],
            [152, 384, 78],
            [168, 450, 56],
          ] as const) {
            own.fillStyle = roundGradient(own, [at(x), y], radius, [
              faded('#4a3038', 0.62),
              [0.7, faded('#4a3038', 0.5)],
              [1, faded('#4a3038', 0)],
            ]);
            own.fill(circle(at(x), y, radius));
          }
          for (const [x, y] of [
            [96, 322],
            [128, 346],
            [152, 384],
            [118, 384],
            [166, 428],
            [140, 420],
          ] as const) {
            own.fillStyle = faded('#e6f0ff', 0.9);
            own.fill(ellipse(at(x), y, 3, 6));
          }
        },
      },
    );
    pen.drawImage(figure.canvas, -210, -210);
    const random = seededRandom(4);
    for (let i = 0; i < 40; i++) {
      const [x, y] = [(random() - 0.5) * 400, (random() - 0.5) * 400];
      inkLine(pen, `${x},${y} ${x - 3},${y + 13} ${x - 6},${y + 27}`, 1.8, faded('#e0e4ff', 0.6));
    }
  });
}

/** Draws the bruise round an eye of somebody who looks at the viewer. */
function blackEye(pen: Pen, side: number): void {
  const [x, y] = [side * 42, 172];
  pen.fillStyle = roundGradient(pen, [x, y], 44, [faded('#4a2060', 0.85), [0.6, faded('#6a3080', 0.7)], [1, faded('#8a4a90', 0)]]);
  pen.fill(ellipse(x, y, 42, 36));
}

/** The rubber band for jumping is stretched round his legs and a tree. */
function jumpingBand(pen: Pen): void {
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#f09a90', '#f7b49a', [0.56, '#e89484'], [0.58, '#c9787c'], '#a85c70']);
    pen.fillRect(-200, -200, 400, 400);
    const band = (down: number): void => {
      for (const [color, width] of [
        ['#5c1838', 9],
        ['#ffd34e', 6],
      ] as const)
        inkLine(pen, `-128,${62 + down} 0,${58 + down} 152,${62 + down}`, width, color, { start: 1, end: 1 });
    };
    band(-9);
    const trunk = shape('M 92,-210 C 98,-60 96,60 88,118 Q 84,138 74,148 L 168,148 Q 156,138 152,116 C 146,50 148,-60 154,-210 Z');
    pen.fillStyle = gradient(pen, [86, 0], [160, 0], ['#b07c6c', '#7a4c54', '#4a2c40']);
    pen.fill(trunk);
    clipped(pen, trunk, () => {
      for (let x = 98; x < 152; x += 11)
        inkLine(pen, `${x},-200 ${x + 5},-60 ${x - 4},40 ${x - 8},150`, 3.4, faded('#2a1630', 0.45), { start: 1, end: 1 });
    });
    for (const x of [-108, -46]) {
      pen.fillStyle = faded('#4a2048', 0.4);
      pen.fill(ellipse(x, 142, 50, 9));
      withSavedPen(pen, () => {
        pen.translate(x, 138);
        pen.scale(0.8, 0.8);
        shoe(pen, 'trainer', cloths.white);
      });
      const leg = blob([
        `${x - 34},-210 ${x - 29},-60 ${x - 26},98`,
        `${x - 26},98 ${x},106 ${x + 26},98`,
        `${x + 26},98 ${x + 29},-60 ${x + 34},-210`,
        `${x + 34},-210 ${x - 34},-210`,
      ]);
      cloth(pen, leg, cloths.denim, { from: -210, to: 110, line: 2.2, folds: [[`${x - 26},40 ${x},52 ${x + 22},44`, 8, 0.45]] });
    }
    band(9);
  });
}

/** Only one window in a wall is lit. With `rainy`, two people stand behind it and it rains. */
const oneWindowLit = (pen: Pen, rainy: boolean): void =>
  throughLens(pen, () => {
    withSavedPen(pen, () => {
      pen.translate(-200, -200);
      tiles('#665c98', 40, { tall: 18, shift: true })(pen, 400, 400);
    });
    pen.fillStyle = gradient(pen, [0, -200], [0, 200], [faded('#2a2658', 0.35), faded('#2a2658', 0.6)]);
    pen.fillRect(-200, -200, 400, 400);
    for (const y of [-190, 190]) for (const x of [-140, 0, 140]) windowInWall(pen, [x, y], false);
    for (const x of [-140, 140, 0]) windowInWall(pen, [x, 0], x === 0, x === 0 && rainy);
    if (!rainy) return;
    const random = seededRandom(5);
    for (let i = 0; i < 46; i++) {
      const [x, y] = [(random() - 0.5) * 400, (random() - 0.5) * 400];
      inkLine(pen, `${x},${y} ${x - 3},${y + 13} ${x - 6},${y + 27}`, 1.8, faded('#e0e4ff', 0.5));
    }
  });

/** The librarian pulls her books away from the edge of the table, where somebody drips. */
function booksPulledBack(pen: Pen): void {
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [0, -200], [0, 40], ['#4a6470', '#6f8f90']);
    pen.fillRect(-200, -200, 400, 240);
    const table = polygon('-200,20 200,20 200,200 -200,200');
    pen.fillStyle = gradient(pen, [0, 20], [0, 200], ['#8a5c50', '#c08a68', '#d8a47c']);
    pen.fill(table);
    for (const y of [52, 96, 150]) inkLine(pen, `-210,${y} 0,${y + 3} 210,${y}`, 3, faded('#5c3838', 0.4), { start: 1, end: 1 });
    pen.fillStyle = gradient(pen, [0, 30], [0, 74], [faded('#2a1c38', 0.65), faded('#2a1c38', 0)]);
    pen.fillRect(-200, 30, 400, 44);
    withSavedPen(pen, () => {
      pen.translate(-206, -150);
      pen.scale(2.8, 2.8);
      books(pen, [0, 0, 156, 66], 5, ['#f08fa8', '#8fb0e6', '#f0c070', '#a98df0', '#7fc0a0', '#e8856c']);
    });
    const random = seededRandom(31);
    for (let i = 0; i < 24; i++) {
      const [x, y, size] = [(random() - 0.5) * 330, 122 + random() * 62, 5 + random() * 11];
      pen.fillStyle = faded('#6f9fdc', 0.8);
      pen.fill(ellipse(x, y, size, size * 0.5));
      pen.fillStyle = faded('#ffffff', 0.85);
      pen.fill(ellipse(x - size * 0.3, y - size * 0.15, size * 0.3, size * 0.12));
    }
    closeHand(pen, {
      ...{ at: [34, -186], turn: 172, size: 0.82, pose: handPoses.resting, skin: skins.fair, isOld: true },
      wears: { cuff: cloths.white, coat: cloths.violet, wide: 0.95 },
    });
  });
}

export default {
  books_pulled_back: booksPulledBack,
  jumping_band: jumpingBand,
  /** The seventh chair on board, left in a hurry, beside the flowers that get her tea. */
  seventh_chair: pen => throughLens(pen, () => partOf(pen, 'ship_dining_night_clear', [1070, 490], 400)),
  /** The agency's window, as one sees it from the steps on the other side of the street. */
  her_window: pen => throughLens(pen, () => partOf(pen, 'street_night_grey', [1028, 178], 220)),
  /** Somebody with pointed ears sits very upright behind the agency's curtain. */
  guest_behind_curtain: pen => throughLens(pen, () => partOf(pen, 'street_cat_night_snow', [1035, 178], 170)),
  /** Somebody upstairs has touched the agency's curtain. */
  moving_curtain: pen =>
    throughLens(pen, () => {
      partOf(pen, 'street_lamp_dawn_clear', [1040, 170], 190);
      for (const x of [58, 72]) inkLine(pen, `${x},-26 ${x + 8},14 ${x},54`, 5, faded('#ffffff', 0.9));
    }),
  /** One window of a dark house has light again. */
  lit_window: pen => oneWindowLit(pen, true),
  lit_window_clear: pen => oneWindowLit(pen, false),
  /** An old coat on the post of a lamp at the quay. */
  old_coat: pen =>
    quayPost(pen, () => {
      const body = shape(
        'M -4,-128 C 20,-132 34,-120 52,-104 C 80,-84 92,-10 96,70 L 66,76 L 60,-10 L 68,150 L -66,150 L -58,-10 L -66,76 L -94,68 C -90,-12 -76,-86 -50,-104 C -34,-118 -22,-128 -4,-128 Z',
      );
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-90, -120], [90, 150], ['#7f8fb4', '#4c5a86', '#2a3058']);
        pen.fill(body);
      });
      pen.lineWidth = 2.5;
      pen.strokeStyle = '#1b1d3c';
      pen.stroke(body);
      inkLine(pen, '0,-96 4,20 0,148', 2.4, '#1b1d3c', { start: 1, end: 1 });
      for (const side of [-1, 1]) {
        inkLine(pen, `0,-60 ${side * 20},-92 ${side * 28},-116`, 2.4, '#1b1d3c');
        inkLine(pen, `${side * 24},66 ${side * 40},64 ${side * 54},66`, 3, '#1b1d3c', { start: 1, end: 1 });
      }
      for (const y of [-30, 16, 62]) {
        pen.fillStyle = '#e0b870';
        pen.fill(circle(12, y, 5));
      }
    }),
  /** Whoever used the old computer has looked for these. */
  search_history: pen => {
    const page = roundRect(-196, -150, 392, 300, 14);
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [0, -150], [0, 150], ['#faf8ff', '#ece6fa']);
      pen.fill(page);
    });
    clipped(pen, page, () => {
      pen.fillStyle = gradient(pen, [0, -150], [0, -98], ['#d9cffc', '#c3b5ee']);
      pen.fillRect(-200, -150, 400, 52);
    });
    write(pen, '历史记录', 0, -124, { size: 24, color: '#5d52a4' });
    [visits[0]!, visits[3]!].forEach(([day, time, what], i) => {
      const y = -48 + i * 118;
      pen.fillStyle = i ? faded('#cbc0fb', 0.25) : '#ffffff';
      pen.fill(roundRect(-182, y - 38, 364, 104, 10));
      write(pen, `${day} ${time}`, -166, y - 10, { size: 21, font: fonts.sans, align: 'left', color: '#7a6fc0' });
      write(pen, what, -166, y + 32, { size: 28, font: fonts.sans, align: 'left' });
    });
  },
  /** Two people will eat. */
  lunch_boxes: pen => boxesOnQuay(pen),
  bulb_between_boxes: pen =>
    boxesOnQuay(pen, () => {
      pen.fillStyle = faded('#0f1530', 0.5);
      pen.fill(ellipse(0, 0, 34, 8));
      pen.scale(0.42, 0.42);
      pen.translate(0, -186);
      belongings.lighthouse_bulb(pen);
    }),
  bare_post: pen => quayPost(pen),
  /** For seven years somebody has rubbed the paint off the post, at the height of a wrist. */
  worn_post: pen =>
    quayPost(pen, () => {
      pen.fillStyle = gradient(pen, [-15, 0], [15, 0], ['#9db4d0', '#eef6ff', '#8ea8c8', '#5c7698']);
      pen.fill(shape('M -14,4 Q 0,10 14,2 L 14,52 Q 0,46 -14,54 Z'));
      for (const y of [17, 29, 41]) inkLine(pen, `-13,${y} 0,${y + 3} 13,${y}`, 1.6, faded('#4a6488', 0.55), { start: 1, end: 1 });
      glow(pen, [-4, 28], 60, '#e8f4ff', 0.6);
    }),
  /** The best chair of the agency. Somebody has sat in it, so the cat waits beside it. */
  best_chair: pen => throughLens(pen, () => partOf(pen, 'office_visited_dawn_clear', [556, 540], 330)),
  /** The lighthouse in the east, seen from the roof in the morning. Its lamp is out. */
  lighthouse_dark: pen => throughLens(pen, () => partOf(pen, 'lighthouse_unlit_dawn_clear', [816, 290], 560)),
  /** The desk of the agency with a sheet that was not there before. Its ink is still wet. */
  desk_report: pen =>
    throughLens(pen, () => {
      partOf(pen, 'office_visited_dawn_clear', [1050, 478], 250);
      const sheet = polygon('-86,18 70,4 112,88 -70,110');
      shadowed(pen, { color: faded('#2a1a2c', 0.6), blur: 9, down: 5 }, () => {
        pen.fillStyle = gradient(pen, [-80, 10], [100, 110], ['#fffdf4', '#f6e6d2']);
        pen.fill(sheet);
      });
      withSavedPen(pen, () => {
        pen.transform(1, -0.09, 0.2, 0.62, -78, 26);
        for (const [row, letters] of ['31425031425', '0413524130', '52031425413', '1452031', '30425134205', '2514302541'].entries())
          scrawl(pen, letters, [0, row * 21], 16, '#3f58bc');
      });
      for (const reach of [70, 30]) glow(pen, [34, 40], reach, '#fff4dc', 0.5);
    }),
  /** Warm light comes out of a drawer that isn't quite shut. */
  drawer_light: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#6c6488', '#47406a', '#2a2548']);
      pen.fillRect(-200, -200, 400, 400);
      pen.fillStyle = gradient(pen, [0, -200], [0, -96], ['#a79cc4', '#6f6694']);
      pen.fillRect(-200, -200, 400, 96);
      pen.fillStyle = '#ffe6a8';
      pen.fillRect(-142, -62, 284, 13);
      pen.fillStyle = gradient(pen, [0, -50], [0, 104], ['#8d82ac', '#5e557f', '#443d66']);
      const front = roundRect(-146, -50, 292, 150, 6);
      pen.fill(front);
      pen.lineWidth = 3;
      pen.strokeStyle = faded('#1d1836', 0.7);
      pen.stroke(front);
      for (const y of [-18, 62, 86]) inkLine(pen, `-140,${y} -20,${y + 5} 140,${y - 2}`, 2, faded('#2a2548', 0.5), { start: 1, end: 1 });
      for (const reach of [70, 150, 230]) glow(pen, [0, -58], reach, '#ffb45c', 0.55);
      pen.fillStyle = roundGradient(pen, [-5, 20], 22, ['#fff3d2', '#e0b870', '#8a6034']);
      pen.fill(circle(0, 26, 17));
    }),
  /** Seven portholes in the water. Only the fifth has a light. */
  portholes_below: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#2f6f8c', '#1d4a70', '#14284e']);
      pen.fillRect(-200, -200, 400, 400);
      pen.fillStyle = gradient(pen, [0, -90], [0, 90], ['#1a1d4a', '#2b2e66', '#1a1d4a']);
      pen.fill(shape('M -210,-84 C -80,-96 80,-96 210,-84 L 210,80 C 80,92 -80,92 -210,80 Z'));
      for (let i = 0; i < 7; i++) {
        const x = (i - 3) * 52;
        if (i === 4) for (const reach of [120, 62]) glow(pen, [x, 0], reach, '#ffb45c', 0.9);
        pen.fillStyle = i === 4 ? '#fff0c0' : '#0e1030';
        pen.fill(ellipse(x, 0, 17, 15));
        pen.lineWidth = 4;
        pen.strokeStyle = i === 4 ? '#f0c880' : '#5a6a9c';
        pen.stroke(ellipse(x, 0, 18, 16));
      }
      const random = seededRandom(12);
      for (let i = 0; i < 70; i++) {
        pen.fillStyle = faded(i % 3 ? '#cfe8ff' : '#14284e', 0.16 + random() * 0.2);
        pen.fill(ellipse(random() * 400 - 200, random() * 400 - 200, 14 + random() * 40, 1 + random() * 1.4));
      }
    }),
  on_screen_cat: pen =>
    onScreen(pen, () => {
      pen.drawImage(scene('live_room_night_clear')!(), 648, 196, 274, 200, -186, -144, 372, 272);
      glow(pen, [-102, -52], 90, '#fff0c8', 0.8);
      pen.fillStyle = roundGradient(pen, [-112, -62], 44, ['#fffdf0', '#ffeec2', '#f0d29c']);
      pen.fill(circle(-102, -52, 37));
      pen.fillStyle = gradient(pen, [0, 84], [0, 130], ['#e8b486', '#b07a5c']);
      pen.fillRect(-190, 84, 380, 50);
      withSavedPen(pen, () => {
        pen.translate(62, 112);
        pen.scale(0.66, 0.66);
        drawPuppet(pen, moonCatEating, { shown: { eyes: 'shut', bowl: '' } });
        pen.translate(-62, -62);
        pen.scale(0.52, 0.52);
        bowl(pen, { isEmpty: true });
      });
    }),
  on_screen_brother: pen => onScreen(pen, () => pen.drawImage(brotherAtLamp(), 130, 190, 600, 440, -186, -144, 372, 272)),
  /** The same moment without the screen, when somebody leans close to it. */
  brother_near: pen => throughLens(pen, () => pen.drawImage(brotherAtLamp(), 176, 254, 340, 340, -200, -200, 400, 400)),
  /** The cut part of a recording: a dark room, and a door behind which somebody stands. */
  on_screen_dark: pen => onScreen(pen, () => darkRoom(pen, true)),
  on_screen_dark_alone: pen => onScreen(pen, () => darkRoom(pen, false)),
  porthole_girl: pen =>
    porthole(pen, () => {
      partOf(pen, 'ship_dining_night_clear', [560, 330], 460, 3);
      pen.fillStyle = gradient(pen, [0, -160], [0, 160], [faded('#1a2260', 0.75), faded('#2a2f74', 0.55)]);
      pen.fillRect(-200, -200, 400, 400);
      girlWithPlaits(pen);
      pen.fillStyle = gradient(pen, [-150, -150], [60, 80], [faded('#ffffff', 0.34), faded('#ffffff', 0)]);
      pen.fill(polygon('-160,-60 -20,-170 50,-170 -160,60'));
    }),
  /** 陆小川 on a roof, with a fried fish between his teeth. */
  fish_in_mouth: pen =>
    throughLens(pen, () => {
      partOf(pen, 'tiled_roof_night_clear', [780, 400], 420, 3);
      const where = newPen(400, 400);
      stand(where, heroes[1], { at: [200, -6], scale: 0.86, light: lightOf('tiled_roof_night_clear', 780), posture: 'standing', yaw: 8 });
      pen.drawImage(where.canvas, -200, -200);
      turnedAt(pen, [-6, 2], -6, () => fish(pen, ['#ffd48a', '#e89a48', '#a85a2c']));
    }),
  /** The mirror of a bus. A child with a schoolbag runs after it. */
  rear_mirror: pen => {
    inkLine(pen, '118,-150 176,-186 210,-206', 17, '#2a2650', { start: 1, end: 1 });
    const glass = roundRect(-128, -176, 256, 344, 54);
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 22, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-150, -190], [150, 190], ['#5d5a8c', '#33315e', '#1d1b40']);
      pen.fill(roundRect(-148, -196, 296, 384, 70));
    });
    clipped(pen, glass, () => {
      pen.drawImage(outOfFocus(scene('street_dawn_clear')!(), 3), 300, 250, 320, 430, -128, -176, 256, 344);
      turnedAt(pen, [14, 70], 6, () => {
        pen.scale(0.74, 0.74);
        blurred(pen, 0.9, () => runningChild(pen));
      });
      pen.fillStyle = gradient(pen, [-128, -176], [60, 60], [faded('#ffffff', 0.5), faded('#ffffff', 0)]);
      pen.fill(polygon('-128,-60 -20,-176 50,-176 -128,30'));
    });
    pen.lineWidth = 4;
    pen.strokeStyle = faded('#cbc6f4', 0.7);
    pen.stroke(glass);
  },
  /** A blue curtain closes by itself. The moon is not there that night. */
  curtain_closing: pen => blueCurtain(pen, [-22, 40]),
  curtain_closed: pen => blueCurtain(pen, [8, 11]),
  manhole: pen => hole(pen, shaft),
  manhole_sign: pen => hole(pen, shaftWithSign),
  manhole_lamp: pen => hole(pen, lampInWater),
  /** The pot has the seat by the window. */
  pot_on_seat: pen =>
    throughLens(pen, () => {
      partOf(pen, 'tram_seats_dawn_clear', [196, 226], 384, 1);
      pen.fillStyle = gradient(pen, [-60, 0], [230, 0], ['#a4c8bc', '#6f9c94', '#4a7074']);
      pen.fill(roundRect(-64, -96, 300, 300, 34));
      inkLine(pen, '-30,-100 80,-108 220,-100', 12, '#e0b870', { start: 1, end: 1 });
      pen.fillStyle = gradient(pen, [0, 92], [0, 190], ['#b4d4c8', '#5f8c88']);
      pen.fill(roundRect(-170, 92, 400, 130, 30));
      stillLife(pen, [towelled()], { at: [6, 136], down: 14, size: 0.54, shadow: [120, 18] });
    }),
  /** The pot stands at his feet, on the platform. */
  pot_in_towel: pen =>
    throughLens(pen, () => {
      partOf(pen, 'platform_dawn_clear', [640, 560], 320, 1);
      stillLife(pen, [towelled()], { at: [0, 128], down: 18, size: 0.62, shadow: [140, 26] });
    }),
  /** Somebody shines a torch into her face. */
  torch_in_face: pen => {
    for (const [radius, strength] of [
      [205, 0.7],
      [150, 0.8],
      [90, 1],
    ] as const)
      glow(pen, [0, 0], radius, '#fff0c0', strength);
    for (let i = 0; i < 12; i++)
      turnedAt(pen, [0, 0], i * 30 + 8, () => {
        pen.fillStyle = gradient(pen, [0, 0], [0, -200], [faded('#fffbe8', 0.75), faded('#fffbe8', 0)]);
        pen.fill(polygon(i % 2 ? '-9,0 9,0 2,-196 -2,-196' : '-7,0 7,0 1,-140 -1,-140'));
      });
    pen.fillStyle = roundGradient(pen, [0, 0], 62, ['#ffffff', '#fffdf0', faded('#fff0c0', 0)]);
    pen.fill(circle(0, 0, 62));
  },
  lace_helm: pen => {
    stillLife(pen, [helm()], { at: [-6, 0], down: 0, size: 1.02, shadow: false });
    // The lace is wound round a handle and goes taut to whoever holds its other end.
    const string = (line: string, wide: number): void => {
      // The lace is fluffy, as somebody has chewed it.
      inkLine(pen, line, wide + 12, faded('#fbf6ec', 0.32), { start: 0.8, end: 0.8 });
      inkLine(pen, line, wide + 3, '#5a4a64', { start: 1, end: 1 });
      inkLine(pen, line, wide, '#fbf6ec', { start: 1, end: 1 });
    };
    string('118,-62 150,20 212,98', 6);
    string('112,-48 96,-20 104,6', 5);
    for (const away of [0, 8, 16])
      string(`${112 + away * 0.9},${-76 - away * 0.4} ${123 + away * 0.9},${-62 - away * 0.4} ${122 + away * 0.9},${-40 - away * 0.4}`, 7);
  },
  carved_notes: pen => notesInWood(pen),
  carved_notes_finished: pen => notesInWood(pen, true),
  /** The window of the bathhouse is shut, and a blue towel is stuffed into its gap. */
  towel_window: pen =>
    throughLens(pen, () => {
      bathhouseWall(pen);
      pen.translate(0, -6);
      pen.scale(1.9, 1.9);
      windowInWall(pen, [0, 0], false);
      const towel = blob([
        '-50,56 -20,51 10,55 50,52',
        '50,52 54,64 50,78 30,76',
        '30,76 26,92 6,94 2,78',
        '2,78 -20,80 -34,76 -50,78',
        '-50,78 -56,66 -50,56',
      ]);
      shadowed(pen, { color: faded('#1a1638', 0.6), blur: 5, down: 3 }, () => {
        pen.fillStyle = gradient(pen, [0, 50], [0, 94], ['#c4dcff', '#6f9ce8', '#3f64b4']);
        pen.fill(towel);
      });
      clipped(pen, towel, () => {
        for (const fold of ['-40,54 -36,66 -42,80', '-18,52 -14,66 -20,82', '8,54 6,70 12,94', '22,54 24,70 20,92', '40,52 38,64 42,80'])
          inkLine(pen, fold, 3, faded('#2a4488', 0.6));
        inkLine(pen, '2,87 14,89 28,86', 3, '#ffffff', { start: 1, end: 1 });
      });
    }),
  /** Once a year that window is open, and 陆小川 leans on its sill. */
  open_window: pen =>
    throughLens(pen, () => {
      bathhouseWall(pen);
      pen.fillStyle = gradient(pen, [0, -160], [0, 160], ['#d4c8ee', '#9488c0']);
      pen.fill(roundRect(-128, -162, 256, 322, 8));
      pen.fillStyle = gradient(pen, [0, -150], [0, 150], ['#4a3a6c', '#7a5478', '#a8706c']);
      pen.fillRect(-116, -150, 232, 310);
      for (const side of [-1, 1]) {
        const casement = polygon(`${side * 116},-150 ${side * 176},-172 ${side * 176},172 ${side * 116},154`);
        pen.fillStyle = gradient(pen, [0, -170], [0, 170], ['#f4ecff', '#b8c4f0', '#8a94d0']);
        pen.fill(casement);
        pen.lineWidth = 9;
        pen.strokeStyle = '#c9bde8';
        pen.stroke(casement);
        inkLine(pen, `${side * 116},-54 ${side * 176},-64`, 7, '#c9bde8', { start: 1, end: 1 });
      }
      const where = newPen(400, 356);
      stand(where, heroes[1], {
        ...{ at: [200, 84], scale: 0.52, light: lightOf('street_dawn_clear', 780) },
        ...{ posture: 'armsCrossed', mood: 'happy', yaw: 10 },
      });
      pen.drawImage(where.canvas, -200, -200);
      pen.fillStyle = gradient(pen, [0, 152], [0, 176], ['#efe6ff', '#8a7eb8']);
      pen.fill(roundRect(-146, 152, 292, 24, 5));
    }),
  /** The house opposite a balcony that looks to the east: one sees the sunset in its windows. */
  red_windows: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#8a72bd', '#6a5a9c', '#4a3f78']);
      pen.fillRect(-200, -200, 400, 400);
      for (let row = 0; row < 6; row++)
        for (let i = 0; i < 5; i++) {
          const [x, y] = [-172 + i * 72, -182 + row * 62];
          const isRed = row * 5 + i < 23;
          pen.fillStyle = '#d8cdf0';
          pen.fillRect(x - 4, y - 4, 60, 50);
          pen.fillStyle = isRed ? gradient(pen, [x, y], [x + 52, y + 42], ['#ffd98a', '#ff8a5c', '#d8486a']) : '#3a3a70';
          pen.fillRect(x, y, 52, 42);
          if (isRed) glow(pen, [x + 26, y + 20], 44, '#ff7a4c', 0.5);
          pen.fillStyle = '#d8cdf0';
          pen.fillRect(x + 24, y, 4, 42);
        }
    }),
  /** The town at night from the lighthouse. One window is her own. */
  own_window: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#2a2d68', '#1f1f52', '#15153c']);
      pen.fillRect(-200, -200, 400, 400);
      const random = seededRandom(108);
      for (let row = 0; row < 6; row++)
        for (let x = -210; x < 200;) {
          const [wide, top] = [44 + random() * 36, -170 + row * 62 + random() * 34];
          pen.fillStyle = gradient(pen, [x, top], [x + wide, top + 120], ['#4a4a8c', '#2c2c64']);
          pen.fillRect(x, top, wide - 3, 400);
          for (let y = top + 10; y < top + 60; y += 17)
            for (let at = x + 7; at < x + wide - 14; at += 14) {
              pen.fillStyle = faded(random() > 0.5 ? '#ffd08a' : '#15153c', 0.55);
              pen.fillRect(at, y, 7, 9);
            }
          x += wide;
        }
      glow(pen, [0, 0], 170, '#ffb45c', 1);
      pen.fillStyle = '#e8dcff';
      pen.fillRect(-33, -41, 66, 82);
      pen.fillStyle = gradient(pen, [0, -36], [0, 36], ['#fff6d8', '#ffd98a', '#ffb45c']);
      pen.fillRect(-28, -36, 56, 72);
      pen.fillStyle = '#6a3c5c';
      pen.fill(polygon('-12,2 -12,-14 -5,-7 5,-7 12,-14 12,2 14,36 -14,36'));
      pen.fillStyle = '#e8dcff';
      pen.fillRect(-28, -22, 56, 3);
    }),
  /** The boats on the agency's window sill, which are folded from bills. */
  boats_on_sill: pen =>
    throughLens(pen, () => {
      partOf(pen, 'office_dawn_clear', [713, 400], 230, 1);
      for (const x of [-126, 0, 126])
        withSavedPen(pen, () => {
          pen.translate(x, 10);
          pen.scale(0.36, 0.36);
          papers.bill_boat(pen);
        });
    }),
  /** The postman has carried his bicycle up to the agency's door. */
  bicycle_upstairs: pen =>
    throughLens(pen, () => {
      partOf(pen, 'stairwell_dawn_clear', [626, 470], 300, 2);
      pen.translate(0, 46);
      pen.scale(0.3, 0.3);
      pen.translate(20, -780);
      wheelsAndFrame(pen);
    }),
  /** 老邝 sleeps in the corner of the bar, with his hat on his face. */
  asleep_in_hat: pen =>
    throughLens(pen, () => {
      partOf(pen, 'bar_day_clear', [300, 330], 420, 4);
      const figure = newPen(420, 420);
      stand(figure, townspeople.laokuang, {
        ...{ at: [204, 66], scale: 0.72, light: lightOf('bar_day_clear', 300), posture: 'armsCrossed', mood: 'helpless' },
      });
      pen.drawImage(figure.canvas, -210, -210);
      withSavedPen(pen, () => {
        pen.translate(-4, -40);
        hatFromAbove(pen);
      });
    }),
  /** His hat, and the coin that he keeps in it. */
  coin_in_hat: pen => {
    pen.scale(1.85, 1.85);
    hatFromAbove(pen, () => {
      pen.translate(4, 4);
      pen.scale(0.25, 0.25);
      belongings.coin(pen);
    });
  },
  /** The girl who waited in the hall, with her aunt's scarf. */
  girl_with_scarf: pen =>
    throughLens(pen, () => {
      partOf(pen, 'waiting_hall_night_fog', [1060, 440], 420, 3);
      girlWithPlaits(pen);
      // One end hangs from her lap.
      for (const x of [62, 69, 76, 83, 90]) inkLine(pen, `${x},158 ${x + 1},176`, 4, '#4a6f57', { start: 1, end: 0.6 });
      inkLine(pen, '46,98 72,100 78,128 76,162', 37, '#2f4a3c', { start: 0.9, end: 1 });
      inkLine(pen, '46,98 72,100 78,128 76,162', 32, '#7ba67f', { start: 0.9, end: 1 });
      for (const y of [132, 146]) inkLine(pen, `61,${y} 77,${y + 2} 93,${y}`, 4, '#f0f6e6', { start: 1, end: 1 });
    }),
  /** A guest in the first row, with his beer. He keeps his hat on. */
  guest_in_hat: pen =>
    throughLens(pen, () => {
      partOf(pen, 'bar_night_clear', [780, 330], 420, 4);
      const figure = newPen(420, 420);
      stand(figure, townspeople.huimaozi, { at: [176, 78], scale: 0.69, light: lightOf('bar_night_clear', 780), posture: 'fromBehind' });
      pen.drawImage(figure.canvas, -210, -210);
      withSavedPen(pen, () => {
        pen.translate(-34, -84);
        pen.scale(2.2, 2.2);
        greyHatFromBehind(pen, 0, 0);
      });
      pen.translate(110, 0);
      stillLife(pen, [tumbler([], '#f0b040')], { at: [0, 130], down: 12, size: 0.6, shadow: false });
    }),
  falling_star: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#12143c', '#2a2d6c', '#5a4f9c', '#a87ab0']);
      pen.fillRect(-200, -200, 400, 400);
      const random = seededRandom(7);
      for (let i = 0; i < 70; i++) {
        pen.fillStyle = faded('#fff6e0', 0.3 + random() * 0.7);
        pen.fill(circle((random() - 0.5) * 400, (random() - 0.6) * 380, 0.8 + random() * 1.8));
      }
      for (const [wide, strength] of [
        [22, 0.18],
        [11, 0.4],
        [5, 1],
      ] as const)
        inkLine(pen, '150,-128 40,-48 -74,36', wide, faded('#fff2cc', strength), { start: 0, end: 1 });
      glow(pen, [-74, 36], 74, '#ffe2a0', 0.9);
      pen.fillStyle = '#ffffff';
      pen.fill(spark(-74, 36, 26));
    }),
  /** Somebody on a ship waves with both arms. */
  straw_hat: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#ffe2d4', '#f4b8b8', '#c98aa4']);
      pen.fillRect(-200, -200, 400, 400);
      for (const x of [-136, 136]) {
        pen.fillStyle = gradient(pen, [0, -170], [0, -70], ['#fff6d0', '#ffcf8a']);
        pen.fill(roundRect(x - 34, -164, 68, 92, 12));
        pen.lineWidth = 5;
        pen.strokeStyle = '#a86a84';
        pen.stroke(roundRect(x - 34, -164, 68, 92, 12));
      }
      const passenger = newPen(420, 420);
      stand(
        passenger,
        { ...townspeople.xinsiji, hat: 'rain', outfits: ['offDuty'] },
        { at: [210, 96], scale: 0.46, light: lightOf('harbour_ship_dusk_clear', 780), posture: waving, mood: 'surprised' },
      );
      pen.drawImage(passenger.canvas, -210, -210);
      for (const y of [96, 138]) inkLine(pen, `-200,${y} 0,${y} 200,${y}`, 9, '#fffaf4', { start: 1, end: 1 });
      for (const x of [-150, -50, 50, 150]) inkLine(pen, `${x},90 ${x},150 ${x},210`, 8, '#e8d8e0', { start: 1, end: 1 });
    }),
  /** Two neighbours have fought over a wall. */
  two_black_eyes: pen =>
    throughLens(pen, () => {
      partOf(pen, 'kitchen_night_clear', [1000, 300], 460, 5);
      for (const [person, x, eye] of [
        [{ ...townspeople.hekezhang, hairstyle: 'rough' as const, outfits: ['seaSweater'] as const }, -84, 1],
        [{ ...townspeople.quxiansheng, outfits: ['oldWaistcoat'] as const }, 88, -1],
      ] as const) {
        const neighbour = newPen(420, 420);
        stand(neighbour, person, {
          ...{ at: [210 + x, 74], scale: 0.58, light: lightOf('kitchen_night_clear', 780), posture: 'standing', mood: 'annoyed', yaw: 0 },
          more: own => blackEye(own, eye),
        });
        pen.drawImage(neighbour.canvas, -210, -210);
      }
    }),
  wet_left_shoulder: pen => wetShoulder(pen, 1),
  wet_right_shoulder: pen => wetShoulder(pen, -1),
  /** Somebody climbs to his own window, as he has forgotten his key. The pipe is loose. */
  pipe_climber: pen =>
    throughLens(pen, () => {
      withSavedPen(pen, () => {
        pen.translate(-200, -200);
        tiles('#665c98', 40, { tall: 18, shift: true })(pen, 400, 400);
      });
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], [faded('#2a2658', 0.3), faded('#2a2658', 0.6)]);
      pen.fillRect(-200, -200, 400, 400);
      windowInWall(pen, [-112, -98], false);
      windowInWall(pen, [-112, 112], true);
      turnedAt(pen, [60, 0], 4, () => {
        pen.fillStyle = gradient(pen, [-13, 0], [13, 0], ['#c4cce8', '#7a82ac', '#4a5080']);
        pen.fillRect(-13, -230, 26, 460);
        for (const y of [-120, 20, 150]) pen.fill(roundRect(-19, y, 38, 13, 3));
      });
      const man = newPen(420, 420);
      stand(man, townspeople.xuetu, { at: [272, 140], scale: 0.42, light: lightOf('street_night_clear', 780), posture: climbing });
      pen.drawImage(man.canvas, -210, -210);
    }),
  /** Two bicycles have stopped in the grass, in their own way. */
  bicycles_in_park: pen =>
    throughLens(pen, () => {
      partOf(pen, 'park_day_clear', [760, 520], 400, 4);
      for (const y of [64, 122]) {
        pen.fillStyle = faded('#5c3858', 0.3);
        pen.fill(ellipse(y - 96, y + 4, 128, 9));
        withSavedPen(pen, () => {
          pen.translate(y - 90, y - 98);
          pen.scale(0.28, 0.28);
          pen.translate(20, -780);
          wheelsAndFrame(pen);
        });
      }
    }),
  bicycles_in_grass: pen =>
    throughLens(pen, () => {
      partOf(pen, 'park_day_clear', [300, 500], 400, 5);
      pen.fillStyle = gradient(pen, [0, 60], [0, 200], ['#8fc47a', '#5c9458', '#3f6c48']);
      pen.fillRect(-200, 60, 400, 140);
      for (const [x, y, tilt, size] of [
        [-92, 58, 30, 0.215],
        [92, 62, -28, 0.215],
      ] as const)
        turnedAt(pen, [x, y], tilt, () => {
          pen.scale(size, size);
          pen.translate(20, -780);
          wheelsAndFrame(pen);
        });
      const random = seededRandom(12);
      for (let i = 0; i < 190; i++) {
        const [x, high] = [(random() - 0.5) * 372, 24 + random() * 46];
        const y = 136 - Math.abs(x) * 0.08 + random() * 26;
        inkLine(
          pen,
          `${x},${y} ${x + 3},${y - high * 0.6} ${x + (random() - 0.5) * 26},${y - high}`,
          7,
          ['#7fb46c', '#5c9458', '#a8d488'][i % 3]!,
          { start: 1, end: 0 },
        );
      }
    }),
  /** 崔伯 has put the radio down before 林知远's door. */
  radio_at_door: pen =>
    throughLens(pen, () => {
      partOf(pen, 'stairwell_night_clear', [623, 500], 270, 1);
      pen.fillStyle = faded('#181636', 0.5);
      pen.fill(ellipse(0, 152, 112, 16));
      pen.translate(0, 84);
      pen.scale(0.6, 0.6);
      belongings.radio(pen);
    }),
  /** A paper boat floats down the gutter, past the shoes of somebody who sits on the steps. */
  boat_past_shoes: pen => {
    groundWith(
      pen,
      cobbles,
      own => {
        own.fillStyle = gradient(own, [10, 0], [190, 0], ['#2c3a78', '#6f9ae0', '#4f74c0', '#2c3a78']);
        own.fillRect(10, -1000, 180, 2000);
        for (let y = -400; y < 400; y += 46) inkLine(own, `${34 + (y % 3) * 12},${y} 90,${y + 9} 164,${y}`, 5, faded('#e4f0ff', 0.6));
      },
      [put(pair({ upper: '#37304e', sole: '#1c1730', laces: '#15102a' }, { turn: 8, apart: 0.46 }), [-0.9, 0, 0], { size: 0.7 })],
    );
    clipped(pen, circle(0, 0, 187), () => {
      for (const x of [-118, -47])
        cloth(pen, polygon(`${x - 29},-210 ${x + 29},-210 ${x + 27},-14 ${x - 27},-12`), cloths.ink, { from: -210, to: -12, line: 1.6 });
    });
    pen.translate(84, 22);
    pen.scale(0.48, 0.48);
    papers.paper_boat(pen);
  },
} satisfies Keepsakes;
