/** What the passengers of 归月号 have left on board. */
import { clipped, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, inkLine, polygon, roundRect, shape } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient, roundGradient } from '../../../draw/light';
import { box, pillow, put, tube, type Painter, type Skin, type Solid } from '../../../space/forms';
import { wood } from '../../../space/paints';
import { dumpling, plate } from '../../../things/cooking';
import { teaCup } from '../../../things/tea';
import { plume } from '../../scenes/air';
import { write } from '../../recipes/letters';
import { brass } from '../sheets';
import { stillLife, tableTop, throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/**
 * Handle, prongs and knife share this skin, so the pieces of cutlery look alike under the same
 * light.
 */
const silver: Skin = { paint: '#dfe4f4', metal: true, gloss: 0.8 };

/** A laid place with the name of a guest. */
function laid(pen: Pen, name: string): void {
  // The front of the card decides w and h, and everything here is measured from its top left
  // corner, so the name stays in the middle at other sizes too. The gold line is 4 wide and runs 8
  // from the edge, so it covers the strip from 6 to 10.
  const card: Painter = (own, w, h) => {
    own.fillStyle = gradient(own, [0, 0], [0, h], ['#ffffff', '#f2ecfa']);
    own.fillRect(0, 0, w, h);
    own.lineWidth = 4;
    own.strokeStyle = '#d8b273';
    own.strokeRect(8, 8, w - 16, h - 16);
    write(own, name, w / 2, h / 2, { size: 50, font: fonts.brush, color: '#3a3264' });
  };
  // The prongs begin at 0.1, a little before the handle ends at 0.12, so that no gap shows between
  // them.
  const fork: Solid[] = [-0.08, 0, 0.08].map(x => tube([[-1.42 + x, 0.05, 0.1], [-1.42 + x, 0.05, 0.46]], 0.024, silver, 6)); // prettier-ignore
  stillLife(
    pen,
    [
      tableTop([[0, -0.35, 0.9]], { color: '#8a4f5c' }),
      put(plate(1.06, '#e6c384'), [0, 0, -0.35]),
      tube('-1.42,0.05,-0.95 -1.42,0.05,-0.4 -1.42,0.05,0.12', 0.05, silver, 8),
      ...fork,
      tube('1.4,0.05,-0.95 1.4,0.05,-0.5 1.4,0.05,-0.2', 0.05, silver, 8),
      box([1.4, 0.02, 0.14], [0.16, 0.05, 0.72], silver),
      put(box([0, 0, 0], [1.6, 0.78, 0.04], '#f6f2fc', { front: { paint: card, gloss: 0.2 } }), [0, 0, 1.12], { nod: -8 }),
    ],
    { down: 36, at: [0, 56] },
  );
}

/** Draws one of two berths as one sees it from above. */
function berth(pen: Pen, x: number, isUsed: boolean): void {
  // Here x is the left edge of the mattress, which is 130 wide. The layers go from the bottom up:
  // mattress, pillow, blanket, folds.
  shadowed(pen, { color: faded('#1a0f2c', 0.7), blur: 14, down: 7 }, () => {
    pen.fillStyle = gradient(pen, [x, -150], [x + 130, 150], ['#fffdf8', '#e4e2f4']);
    pen.fill(roundRect(x, -150, 130, 300, 12));
  });
  // With 15 free on either side, the pillow fills the 130 of the mattress: 15 + 100 + 15.
  const cushion = roundRect(x + 15, -138, 100, 58, 18);
  // The turn is about the origin of the picture and not about the pillow, so a pillow that has
  // been used also shifts by about 6 units as it tilts.
  turnedAt(pen, [0, 0], isUsed ? 2.5 : 0, () => {
    pen.fillStyle = gradient(pen, [x, -138], [x + 100, -80], ['#ffffff', '#d5d0ee']);
    pen.fill(cushion);
    pen.lineWidth = 2;
    pen.strokeStyle = '#8d86b8';
    pen.stroke(cushion);
    // This leaves only the drawing of the pillow. The blanket below is still drawn for both
    // berths.
    if (!isUsed) return;
    // The hollow left by a head. Its colour has faded to nothing at 36, the radius of the circle,
    // so no rim shows.
    pen.fillStyle = roundGradient(pen, [x + 64, -110], 36, [faded('#7a70ac', 0.55), faded('#7a70ac', 0)]);
    pen.fill(circle(x + 64, -110, 36));
  });
  // The tidy blanket begins at -66, below the pillow's end at -80, so a strip of sheet stays
  // visible. The used one has a wavy upper edge and hangs over the sides unevenly.
  const blanket = isUsed
    ? shape(`M ${x - 6},-14 Q ${x + 40},-44 ${x + 74},-6 Q ${x + 96},16 ${x + 136},-34 L ${x + 138},152 L ${x - 10},150 Z`)
    : polygon(`${x - 4},-66 ${x + 134},-66 ${x + 134},152 ${x - 4},152`);
  shadowed(pen, { color: faded('#1a0f2c', 0.45), blur: 8, down: 3 }, () => {
    pen.fillStyle = gradient(pen, [x, -60], [x + 130, 150], ['#8fa4e4', '#5f6fb8', '#454f94']);
    pen.fill(blanket);
  });
  // The clip cuts off what reaches beyond the blanket: the turned-down sheet is 144 wide, the tidy
  // blanket only 138.
  clipped(pen, blanket, () => {
    if (!isUsed) {
      pen.fillStyle = '#f4f0ff';
      pen.fillRect(x - 6, -66, 144, 22);
      return;
    }
    // The folds are measured from the left edge of the berth. A turn by 0 degrees merely moves the
    // origin there, so the same strings serve any x.
    for (const fold of ['14,-16 30,30 20,90 34,150', '56,-20 62,40 56,96 70,152', '100,10 92,60 104,110 98,150'])
      turnedAt(pen, [x, 0], 0, () => {
        inkLine(pen, fold, 9, faded('#262c66', 0.5));
        inkLine(pen, fold, 3, faded('#dfe6ff', 0.6));
      });
  });
}

const steel: Skin = { paint: '#c9d0e6', metal: true, gloss: 0.7 };

export default {
  laid_hanzhao: pen => laid(pen, '韩照'),
  /** The eighth place, whose guest has no name. */
  laid_nobody: pen => laid(pen, ''),
  /** A cabin with two beds. Nobody has slept in the right one. */
  two_berths: pen =>
    throughLens(pen, () => {
      // The wood is painted from a corner to the right and down, so the origin moves to the top
      // left for it. It must move back before the berths, which count from the middle.
      pen.translate(-200, -200);
      wood('#7c4a4c', { board: 50, upright: true })(pen, 400, 400);
      pen.translate(200, 200);
      berth(pen, -152, true);
      berth(pen, 22, false);
    }),
  /** The name plate of a cabin. One of its screws is lost. */
  crooked_plate: pen =>
    throughLens(pen, () => {
      pen.translate(-200, -200);
      wood('#8a4a44', { board: 92, upright: true })(pen, 400, 400);
      pen.translate(200, 200);
      // Plate, frame, name and screws hang in one turn, so they stay in line with each other
      // however crooked the plate is.
      turnedAt(pen, [0, 0], 13, () => {
        shadowed(pen, { color: faded('#1a0f2c', 0.7), blur: 12, down: 6 }, () => {
          pen.fillStyle = gradient(pen, [-150, -50], [150, 50], brass);
          pen.fill(roundRect(-152, -52, 304, 104, 10));
        });
        pen.lineWidth = 3;
        pen.strokeStyle = faded('#5a3a24', 0.7);
        pen.stroke(roundRect(-142, -42, 284, 84, 6));
        write(pen, '陆鸣山', 0, 1, { size: 58, font: fonts.serifBold, color: '#5a3a24' });
        // Both screws are the same circle. Only the darker colour makes the right one look like an
        // empty hole.
        for (const [x, color] of [
          [-128, '#8a6038'],
          [128, '#2a1420'],
        ] as const) {
          pen.fillStyle = color;
          pen.fill(circle(x, 0, 7));
        }
      });
    }),
  /** The lid of a lunch box, with two dumplings. */
  lid_dumplings: pen => {
    stillLife(
      pen,
      [
        pillow([0, 0, 0], [3.3, 0.3, 2.2], 0.14, steel),
        pillow([0, 0.2, 0], [3, 0.12, 1.9], 0.05, { paint: '#8f98b8', metal: true, gloss: 0.5 }),
        put(dumpling(1.25), [-0.68, 0.4, 0.1], { turn: 14 }),
        put(dumpling(1.25), [0.7, 0.4, -0.1], { turn: -20 }),
      ],
      { down: 34, at: [0, 70], shadow: [170, 70] },
    );
    // Steam comes after the still life, as it has to lie over the dumplings.
    plume(pen, -50, 20, 150, 0.55);
    plume(pen, 70, 30, 140, 0.5);
  },
  /** A full cup of tea that is still hot. */
  hot_tea: pen => {
    stillLife(pen, [tableTop([[0, 0, 1]], { color: '#8a4f5c' }), put(teaCup('tea'), [0, 0, 0], { size: 1.3 })], { down: 34, at: [0, 60] });
    plume(pen, 0, -20, 170, 0.6);
  },
} satisfies Keepsakes;
