/** Two archive rooms that the player searches: the one behind the post office, and the one in the house on the hill. */
import { clipped, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { write } from '../pictures/recipes/letters';
import { hangingLamp, potPlant, shelf } from '../space/furniture';
import { box, cutout, flat, pillow, put, tube, turned, type Painter, type Solid } from '../space/forms';
import { onWall } from '../space/room';
import { clouded, plaster, solidPaint, wood } from '../space/paints';
import { at, shell, type StageSet } from './stageSet';

const brass = { paint: '#d8b273', metal: true, gloss: 0.8 } as const;

/** A desk. `x` and `top` are the middle and height of its upper edge on the stage. */
const desk = (x: number, top: number, width: number, color: string): Solid[] => [
  box(at(x, top + 22, -0.2), [width / 100, 0.22, 2.2], { paint: wood(color), gloss: 0.3 }),
  ...[-1, 1].map(side =>
    box(at(x + side * (width / 2 - 16), 672, -0.2), [0.2, (672 - top - 22) / 100, 1.8], wood(mix(color, '#2a1c48', 0.2))),
  ),
];

/**
 * `x` and `y` are the middle of the envelope, and `lean` turns it about that point, in radians.
 * The height is 0.6 of the width, and the flap ends just below the middle. `save` and `restore`
 * keep the shift and the turn from adding up over a pile.
 */
function envelope(pen: Pen, x: number, y: number, width: number, tone: string, lean = 0): void {
  pen.save();
  pen.translate(x, y);
  pen.rotate(lean);
  pen.fillStyle = tone;
  pen.fill(roundRect(-width / 2, -width * 0.3, width, width * 0.6, 2));
  pen.lineWidth = 1.2;
  pen.strokeStyle = faded('#6a4a68', 0.6);
  pen.stroke(roundRect(-width / 2, -width * 0.3, width, width * 0.6, 2));
  pen.stroke(shape(`M ${-width / 2},${-width * 0.3} L 0,${width * 0.06} L ${width / 2},${-width * 0.3}`));
  pen.restore();
}

/** Returned letters in a row. */
const lettersIn = (pen: Pen, width: number, height: number, row: number): void => {
  // The seed depends on the row alone, so rows differ from each other while the same row starts
  // from the same seed each time it is painted.
  const random = seededRandom(31 + row * 5);
  // The step is taken in the body, because it depends on the thickness just drawn. It is at least
  // 3.8, so the loop ends.
  for (let x = 4; x < width - 6;) {
    const thick = 3 + random() * 6;
    const tall = height * (0.5 + random() * 0.36);
    pen.fillStyle = gradient(
      pen,
      [x, 0],
      [x + thick, 0],
      [mix('#f6eadc', '#8f7aa8', random() * 0.5), mix('#d8c4c0', '#6f5a90', random() * 0.5)],
    );
    pen.fillRect(x, height - tall, thick, tall);
    // About one letter in fourteen is followed by a gap of 10 to 32, as if some had been taken
    // out.
    if (random() < 0.07) x += 10 + random() * 22;
    x += thick + 0.8;
  }
};

// The room behind the post office

const computer = (): Solid[] => [
  pillow(at(1008, 408, 0.1), [1.9, 1.5, 0.9], 0.12, plaster('#d9cfe0'), {
    front: {
      paint: (pen, w, h) => {
        clouded(pen, w, h, '#e0d7e6', 0.08);
        pen.fillStyle = '#1d2a50';
        // The dark rim goes first and the lit screen covers it, 5 further in on each side. The 28
        // left below the rim hold the small green light.
        pen.fill(roundRect(16, 14, w - 32, h - 42, 12));
        pen.fillStyle = gradient(pen, [0, 14], [0, h - 30], ['#23407a', '#1c2f62']);
        pen.fill(roundRect(21, 19, w - 42, h - 52, 9));
        write(pen, '归月号', 32, 40, { size: 19, font: fonts.sansBold, color: '#b8f6ff', align: 'left' });
        write(pen, '查无此船。', 32, 64, { size: 15, color: '#ffb8a0', align: 'left' });
        write(pen, '可投递', 32, 85, { size: 15, color: '#a8ffd0', align: 'left' });
        pen.fillStyle = '#7affc0';
        pen.fill(circle(w - 24, h - 13, 3.5));
      },
      gloss: 0.3,
      shines: 0.9,
    },
  }),
  box(at(1008, 424, 0), [1.1, 0.16, 0.9], solidPaint('#c4b8d0')),
  pillow(at(1000, 424, -0.9), [1.7, 0.1, 0.5], 0.04, solidPaint('#cfc4da')),
];

/**
 * `weave` and `bundles` are constants declared further down. That works because they are read when
 * `basket` is called, so the call in `postThings` has to stay below both.
 */
const basket = (): Solid[] => [
  turned(at(1243, 522, -0.2), '0.72,0 0.8,0.2 0.88,0.7', { paint: weave, gloss: 0.1 }),
  cutout(at(1243, 470, -0.2), 1.5, 0.62, bundles),
];
const weave: Painter = (pen, w, h) => {
  pen.fillStyle = '#c99a6a';
  pen.fillRect(0, 0, w, h);
  // Strands repeat every 28, and every other row starts 14 later, so the joints are offset as in
  // brickwork. A strand of 24 by 11 leaves a gap of 4 beside it and 1 below, where the ground
  // shows.
  for (let y = 0; y < h; y += 12)
    for (let x = (y / 12) % 2 ? 0 : 14; x < w; x += 28) {
      pen.fillStyle = gradient(pen, [x, y], [x, y + 11], ['#f0c890', '#a8744c']);
      pen.fill(roundRect(x, y, 24, 11, 5));
    }
};
const bundles: Painter = (pen, w, h) => {
  // The middle bundle comes last, so that it lies over the two that lean outwards.
  for (const [x, lean] of [
    [0.26, -0.22],
    [0.74, 0.2],
    [0.5, 0.03],
  ] as const) {
    // Counts down so that the hindmost envelope, 8 to the right and 20 higher, is painted first
    // and the front one covers the others.
    for (let i = 4; i >= 0; i--) envelope(pen, w * x + i * 2, h * 0.62 - i * 5, 74, mix('#fff4e4', '#c8a8b8', i * 0.13), lean);
    pen.lineWidth = 3;
    pen.strokeStyle = '#a86a48';
    // The string is drawn after its own bundle and before the next one. Across, it runs from -38
    // to +40, just past the edges of an envelope 74 wide.
    pen.stroke(shape(`M ${w * x},${h * 0.18} L ${w * x + 4},${h} M ${w * x - 38},${h * 0.6} L ${w * x + 40},${h * 0.62}`));
  }
};

/** A post scale on the workbench. */
const scale = (): Solid[] => [
  pillow(at(670, 326, -0.2), [1.5, 0.26, 0.9], 0.06, solidPaint('#4a8a7c')),
  pillow(at(670, 302, -0.1), [0.9, 0.86, 0.5], 0.1, solidPaint('#4a8a7c'), {
    front: (pen, w, h) => {
      clouded(pen, w, h, '#4a8a7c', 0.08);
      pen.fillStyle = '#fffaf0';
      pen.fill(circle(w / 2, h / 2, 35));
      pen.lineWidth = 3;
      pen.strokeStyle = '#d8b273';
      pen.stroke(circle(w / 2, h / 2, 35));
      pen.lineWidth = 1.6;
      pen.strokeStyle = '#4a4385';
      for (let i = 0; i < 12; i++) {
        // 0.5236 is a twelfth of a full turn in radians. Mark 0 is at the top and mark 3 at the
        // right, since y grows downwards, so they run clockwise.
        const [x, y] = [Math.sin(i * 0.5236), -Math.cos(i * 0.5236)];
        pen.stroke(shape(`M ${w / 2 + x * 27},${h / 2 + y * 27} L ${w / 2 + x * 32},${h / 2 + y * 32}`));
      }
      pen.lineWidth = 3;
      pen.strokeStyle = '#c8406a';
      // The hand is about 24 long, so it stops short of the marks, which begin at 27.
      pen.stroke(shape(`M ${w / 2},${h / 2} L ${w / 2 - 19},${h / 2 - 14}`));
    },
  }),
  turned(at(670, 216, -0.1), '0.1,0 0.1,0.1 0.8,0.14 0.86,0.22', brass, { hard: true }),
];

/**
 * Built once, on loading. `postRoom` spreads these same objects into its solids, so a change to
 * one of them shows in both places.
 */
export const postThings = { a: computer(), b: basket(), c: scale() };

/**
 * The heights of desks and things are matched by hand: 326 for the scale and the loose letters,
 * 424 for the computer, 522 for the basket. Whoever moves a desk has to move what stands on it.
 */
export const postRoom: StageSet = {
  night: '#4a6a54',
  away: 9,
  solids: [
    shell({
      walls: { paint: plaster('#b9a5c4'), gloss: 0.05 },
      floor: { paint: wood('#8a6078', { board: 46, upright: true }), gloss: 0.3, mirror: 0.14 },
      ceiling: { paint: plaster('#9a8cb0') },
      far: 2.6,
    }),
    ...[-3.2, 0.4].map(z => onWall(shelf(3.2, 6.2, 0.9, '#8a5c74', 7, lettersIn), 'left', [-7.5, -3.12, z])),
    ...[-3.2, 0.4].map(z => onWall(shelf(3.2, 6.2, 0.9, '#8a5c74', 7, lettersIn), 'right', [7.5, -3.12, z])),
    flat(at(776, 40, 2.5), [4.4, 0, 0], [0, -1.3, 0], { paint: dayWindow, shines: 1.4 }, 0.5),
    ...desk(650, 326, 400, '#a8748a'),
    ...desk(1010, 424, 300, '#9a6a84'),
    ...desk(1243, 522, 190, '#b0825c'),
    ...Object.values(postThings).flat(),
    cutout(at(530, 326, -0.3), 0.9, 0.5, (pen, w, h) => {
      // Counts up, unlike the bundles: each envelope lies 6 higher and covers part of the one
      // before. Every other one is pushed 4 to the right.
      for (let i = 0; i < 5; i++) envelope(pen, w / 2 + (i % 2) * 4, h - 12 - i * 6, 62, mix('#fff4e4', '#c8a8b8', i * 0.1));
    }),
    put(potPlant(1.1, ['#2a7050', '#9ae0a0'], '#c99a5c', 6), at(492, 672, -0.6)),
  ],
  lamps: [
    { at: [-1, 4.2, -2], color: '#fff0dc', power: 46, size: 1.6 },
    { at: [5, 3, -6], color: '#ffc890', power: 30, size: 1 },
  ],
  air: { above: '#8a80b8', below: '#6a5a8c' },
};

/**
 * Has to remain a function declaration: `postRoom` uses it further up while the module loads, when
 * a constant would not be set yet.
 */
function dayWindow(pen: Pen, w: number, h: number): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#bcd8ff', '#fff0dc']);
  pen.fillRect(0, 0, w, h);
  pen.fillStyle = '#6d5f8f';
  for (const x of [0, 0.25, 0.5, 0.75]) pen.fillRect(w * x, 0, 7, h);
  // The last bar is set in from the edge by its own width; at `w` it would fall outside the
  // picture.
  pen.fillRect(w - 7, 0, 7, h);
  pen.fillRect(0, h - 10, w, 10);
  pen.fillRect(0, 0, w, 6);
}

// The archive on the hill

/** Old duty rosters, one sheet over the other. */
const roster = (): Solid[] => [
  flat(at(297, 232, 0.9), [2.2, 0, 0], [0, -2.2, 0], {
    clear: true,
    paint: (pen, w, h) => {
      // From the lowest sheet to the top one. Each lower sheet is shifted further right and down,
      // so its edges stay visible.
      for (let i = 4; i >= 0; i--) {
        pen.fillStyle = mix('#fffaf0', '#b8a0b0', i * 0.18);
        pen.fill(
          polygon([
            [10 + i * 3, 14 + i * 3],
            [w - 20 + i * 2, 10 + i * 2],
            [w - 16 + i * 3, h - 22 + i * 4],
            [14 + i * 2, h - 18 + i * 4],
          ]),
        );
      }
      write(pen, '值 日 表', w / 2, 38, { size: 25, font: fonts.serifBold, color: '#c0406a' });
      pen.lineWidth = 1.4;
      pen.strokeStyle = faded('#4a4385', 0.6);
      for (let i = 0; i <= 5; i++) pen.stroke(shape(`M 24,${58 + i * 26} L ${w - 26},${58 + i * 26}`));
      for (const x of [24, 84, 140, w - 26]) pen.stroke(shape(`M ${x},58 L ${x},188`));
      for (let i = 0; i < 5; i++) {
        // 71 is the middle of the first row, 58 + 13, and 54 and 112 are the middles of the first
        // two columns.
        write(pen, '一二三四五'[i]!, 54, 71 + i * 26, { size: 15, color: '#4a4385' });
        write(pen, i % 2 ? '小苏' : '大姚', 112, 71 + i * 26, { size: 15, font: fonts.brush, color: '#4a4385' });
      }
      pen.fillStyle = '#e0506a';
      pen.fill(circle(w / 2, 14, 7));
    },
  }),
];

/**
 * The foot at 562 rests on the box of height 1.1 in `houseArchive`: 672 - 110 = 562. Changing that
 * box means moving the cabinet.
 */
const cabinet = (): Solid[] => [
  box(
    at(799, 562, 0.2),
    [2.3, 2.9, 1.4],
    { paint: solidPaint('#7c8ab4'), gloss: 0.3 },
    {
      front: {
        gloss: 0.3,
        paint: (pen, w, h) => {
          clouded(pen, w, h, '#8492bc', 0.08);
          for (let i = 0; i < 4; i++) {
            // Drawers start (h - 10) / 4 apart and are h / 4 - 10 high, which leaves 7.5 between
            // them. The four labels below belong to these four rounds.
            const y = 8 + (i * (h - 10)) / 4;
            pen.lineWidth = 2.4;
            pen.strokeStyle = faded('#191230', 0.55);
            pen.stroke(roundRect(8, y, w - 16, h / 4 - 10, 4));
            pen.fillStyle = '#fffaf0';
            pen.fill(roundRect(w / 2 - 40, y + 10, 80, 20, 2));
            write(pen, ['一床、二床', '三床、四床', '五床、六床', '出院'][i]!, w / 2, y + 21, { size: 13, color: '#4a4385' });
            pen.fillStyle = '#d8b273';
            pen.fill(roundRect(w / 2 - 26, y + 38, 52, 9, 4));
          }
        },
      },
    },
  ),
];

/** The staff: two photographs and three caps. */
const staff = (): Solid[] => [
  flat(at(1015, 208, 0.9), [2.7, 0, 0], [0, -1.9, 0], {
    gloss: 0.3,
    paint: (pen, w, h) => {
      // `wood` returns a painter, which is called at once to cover the whole surface; the
      // photograph then leaves a frame of 14 around it.
      wood('#a87850')(pen, w, h);
      // Inside the clip the fills may run over: the floor is given the full height `h` but ends at
      // the edge of the photograph.
      clipped(pen, roundRect(14, 14, w - 28, h - 28, 2), () => {
        pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#d8c8b0', '#b09a90']);
        pen.fillRect(0, 0, w, h);
        pen.fillStyle = '#8a7a80';
        pen.fillRect(0, h * 0.74, w, h);
        for (let i = 0; i < 7; i++) {
          // Seven people, 31 apart. The odd ones are the nurses and stand a little higher, like a
          // second row.
          const [x, y, nurse] = [42 + i * 31, h * (i % 2 ? 0.46 : 0.53), [1, 3, 5].includes(i)];
          pen.fillStyle = nurse ? '#f4f0ea' : ['#6a6088', '#7a5a68', '#5a7080', '#806a58'][i % 4]!;
          pen.fill(roundRect(x - 16, y + 10, 32, 90, 13));
          pen.fillStyle = '#e8c8b0';
          pen.fill(circle(x, y, 12));
          pen.fillStyle = '#4a3c50';
          pen.fill(
            shape(
              `M ${x - 13},${y} Q ${x - 12},${y - 17} ${x},${y - 15} Q ${x + 12},${y - 17} ${x + 13},${y} Q ${x},${y - 10} ${x - 13},${y} Z`,
            ),
          );
          // Only the cap comes after this, so the three nurses get one and the other four keep
          // their bare hair.
          if (!nurse) continue;
          pen.fillStyle = '#ffffff';
          pen.fill(shape(`M ${x - 12},${y - 9} L ${x - 9},${y - 21} L ${x + 9},${y - 21} L ${x + 12},${y - 9} Z`));
        }
        write(pen, '春节合影', w - 56, h - 27, { size: 14, font: fonts.brush, color: '#fff4e0' });
      });
    },
  }),
];

/**
 * As with `postThings`, the objects are shared with the room, and the calls must stay below the
 * three constants they use.
 */
export const houseThings = { a: roster(), b: cabinet(), c: staff() };

export const houseArchive: StageSet = {
  night: '#46607c',
  away: 9,
  solids: [
    shell({
      walls: { paint: twoTone, gloss: 0.06 },
      floor: { paint: wood('#5c5488', { board: 46, upright: true }), gloss: 0.3, mirror: 0.16 },
      ceiling: { paint: plaster('#7c7aa8') },
      far: 1.2,
      top: 3.55,
    }),
    ...Object.values(houseThings).flat(),
    ...[-3.4, -0.6].map(z => onWall(shelf(2.6, 5.6, 0.9, '#6a5a90', 6, lettersIn), 'left', [-7.5, -3.12, z])),
    box(at(799, 672, 0.2), [2.5, 1.1, 1.5], { paint: wood('#6a5080'), gloss: 0.3 }),
    ...desk(1150, 500, 420, '#7a5a84'),
    cutout(at(1040, 500, -0.4), 1.2, 0.7, (pen, w, h) => {
      // Folders 9 high rise by 10, which leaves a thin line between them. Every other one is
      // shifted by 7, and three shades repeat.
      for (let i = 0; i < 6; i++) {
        pen.fillStyle = mix('#f6eadc', '#a890b0', (i % 3) * 0.25);
        pen.fill(roundRect(6 + (i % 2) * 7, h - 11 - i * 10, w - 20, 9, 2));
      }
    }),
    put(hangingLamp(1, '#4a8a7c', true, 2.6), at(930, 0, -1)),
    tube([at(1270, 500, -0.4), at(1270, 470, -0.4), at(1270, 452, -0.4)], 0.16, { paint: '#f4f0ff', gloss: 0.8 }),
  ],
  lamps: [
    { at: [1.5, 1.5, -2.4], color: '#ffc27a', power: 34, size: 0.7, halo: 2.2 },
    { at: [-6, 4, -5], color: '#8a9aff', power: 26, size: 1.4 },
  ],
  air: { above: '#4a4a8c', below: '#3a3468' },
};

/**
 * The order matters: the lower colour covers the plaster from 62% of the height, and the stripe
 * then hides the seam, from 5 above it to 4 below.
 */
function twoTone(pen: Pen, w: number, h: number): void {
  clouded(pen, w, h, '#a8a4cc', 0.1);
  pen.fillStyle = '#6f8aa8';
  pen.fillRect(0, h * 0.62, w, h);
  pen.fillStyle = '#54688c';
  pen.fillRect(0, h * 0.62 - 5, w, 9);
}
