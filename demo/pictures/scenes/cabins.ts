/** Below the deck of the ship: the corridor with seven cabin doors, and cabin 7 with its tape recorder. */
import { faded } from '../../draw/colours';
import { circle, ellipse, paw, roundRect } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { gradient } from '../../draw/light';
import { door, sconce } from '../../space/fittings';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { chair, table } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { clouded, plaster, solidPaint, wood } from '../../space/paints';
import { onWall, room } from '../../space/room';
import { write } from '../recipes/letters';
import { dust, type Look, type Setting } from './photograph';
import { panels, porthole } from './ship';

const brass = { paint: '#e0b870', metal: true, gloss: 0.9 } as const;

/** A brass plate with the number of a cabin. */
const brassPlate =
  (number: number): Painter =>
  (pen, width, height) => {
    pen.fillStyle = gradient(pen, [0, 0], [width, height], ['#fff3cf', '#e6bf72', '#b98a4a', '#f2d79c']);
    pen.fillRect(0, 0, width, height);
    pen.lineWidth = 1.2;
    pen.strokeStyle = '#7a5430';
    pen.stroke(roundRect(2, 2, width - 4, height - 4, 2));
    // The number is counted from 1, so 7 reads index 6 and gives 七. It must lie between 1 and 7,
    // because the string has no other signs and the exclamation mark hides a missing one from the
    // type check.
    write(pen, '一二三四五六七'[number - 1]!, width / 2, height / 2, { size: height * 0.7, font: fonts.serifBold, color: '#5a3a24' });
  };

const cabinDoor = (number: number): Solid =>
  together(
    door(0.86, { color: '#a8704f', frame: '#e9e2f2', high: 2 }),
    flat([-0.15, 1.76, -0.05], [0.3, 0, 0], [0, -0.24, 0], { paint: brassPlate(number), gloss: 0.9, shines: 0.5 }, 0.1),
  );

const redCarpet: Painter = (pen, width, height) => {
  clouded(pen, width, height, '#a83a48', 0.1);
  pen.fillStyle = '#e0b070';
  // The right stripe starts at width - 18 because it is 4 wide: both stripes then keep 14 pixels
  // to their edge. The darker pair does the same with 24 and 27.
  for (const x of [14, width - 18]) pen.fillRect(x, 0, 4, height);
  pen.fillStyle = faded('#5c1c34', 0.6);
  for (const x of [24, width - 27]) pen.fillRect(x, 0, 3, height);
};

/** A round ceiling lamp in a ring of brass. */
const ceilingBowl = (isLit: boolean): Solid =>
  together(
    turned([0, 0, 0], '0.001,-0.13 0.08,-0.11 0.12,-0.05 0.12,0', { paint: '#fff0d0', ...(isLit && { shines: 2.6 }) }, { shades: false }),
    turned([0, -0.01, 0], '0.15,0 0.15,0.03 0.12,0.03', brass, { shades: false }),
  );

/** A pair of polished shoes before cabin 5. */
const shoes = (): Solid =>
  together(...[-0.08, 0.08].map(x => pillow([x, 0, 0], [0.1, 0.08, 0.28], 0.04, { paint: '#3a2434', gloss: 0.9 })));

/**
 * Both ship rooms take these options. The hour of the sky and the state of the lamps are
 * independent: dawn changes the view in the porthole, while dark takes away the bulbs.
 */
interface Hour extends Look {
  /** Whether the sky behind the portholes is that of the morning. */
  dawn?: boolean;
}

/**
 * Returns a description of the corridor and draws nothing itself. With dark set, the ceiling bowls
 * stay but lose their shine, their bulbs are left out, the air turns darker, and the light from
 * the porthole rises from 2 to 5 so that the far end still shows.
 */
export function shipCorridor({ dark = false, dawn = false }: Hour = {}): Setting {
  // The carpet is laid from the far end towards the viewer, which is why its length is near - far,
  // or -11.1. The eye stands at depth 0, just before the near edge.
  const [near, far] = [0.3, 11.4];
  // The index gives the cabin number: i * 2 + 1 on the left makes 1, 3, 5, 7, and i * 2 + 2 on the
  // right makes 2, 4, 6 from the first three depths. The shoes use doors[2], which is cabin 5, so
  // a new entry before it would move them to another cabin.
  const doors = [2.7, 4.9, 7.1, 9.3];
  // Each inner lamp hangs halfway between two doors, as 3.8 lies between 2.7 and 4.9. Bowls and
  // bulbs are both made from this list, so they stay together when a depth changes.
  const lamps = [1.6, 3.8, 6, 8.2, 10.4];
  return {
    solids: [
      room({
        size: [-1.3, 1.3, near, far, 2.35],
        floor: { paint: wood('#7a5058', { board: 16, upright: true }), mirror: 0.15 },
        walls: panels,
        ceiling: wood('#d6cbe2', { board: 26, upright: true, lines: 0.2 }),
      }),
      flat([-0.72, 0.012, far], [1.44, 0, 0], [0, 0, near - far], { paint: redCarpet }, 0.3),
      // Cabins 1, 3, 5 and 7 are on the left, the others on the right.
      ...doors.map((z, i) => onWall(cabinDoor(i * 2 + 1), 'left', [-1.28, 0, z])),
      ...doors.slice(0, 3).map((z, i) => onWall(cabinDoor(i * 2 + 2), 'right', [1.28, 0, z])),
      put(shoes(), [-0.98, 0.01, doors[2]! - 0.2], { turn: -90 }),
      // A handrail between the doors.
      ...[1.5, 3.8, 6, 8.2].flatMap(z =>
        [-1.2, 1.2].map(x => tube(`${x},0.96,${z - 0.5} ${x},0.96,${z} ${x},0.96,${z + 0.5}`, 0.022, brass)),
      ),
      ...lamps.map(z => put(ceilingBowl(!dark), [0, 2.34, z])),
      put(porthole(0.62, dawn ? 'dawn' : 'moon'), [0, 1.5, far - 0.04]),
    ],
    lamps: [
      ...(dark ? [] : lamps.map(z => bulb([0, 2.05, z], '#ffc890', 1.3, { halo: 0.34, size: 0.12 }))),
      pane('back', [0, 1.5, far - 0.2], [0.6, 0.6], '#97a4ff', dark ? 5 : 2),
    ],
    air: dark ? { above: '#1f2050', below: '#1a1840' } : { above: '#4a4078', below: '#3f2c50' },
    eye: { at: [0.16, 1.5, 0], turn: -1, lens: 860, middle: [780, 350] },
  };
}

const reels: Painter = (pen, width, height) => {
  clouded(pen, width, height, '#bdb4d4', 0.06);
  pen.fillStyle = '#2c2748';
  pen.fill(roundRect(width * 0.08, height * 0.12, width * 0.84, height * 0.5, 3));
  // The reels of the tape recorder. The tape has run to its end, so all of it is on the right reel.
  for (const [x, size] of [
    [0.3, 0.13],
    [0.7, 0.21],
  ] as const) {
    pen.fillStyle = '#7a4a3c';
    // The size is a share of the height, for the radius as well as the vertical place, while the
    // horizontal place is a share of the width.
    pen.fill(circle(width * x, height * 0.37, height * size));
    pen.fillStyle = '#fff6e8';
    // The pale hub is equally large on both reels. What remains around it reads as wound tape:
    // 0.05 of the height on the left and 0.13 on the right.
    pen.fill(circle(width * x, height * 0.37, height * 0.08));
  }
  for (let i = 0; i < 5; i++) {
    // Index 0 counts as false, so the first key gets the orange and the other four the pale
    // colour. The last key ends at 0.89 of the width, inside the front.
    pen.fillStyle = i ? '#f2ecff' : '#e0a860';
    pen.fill(roundRect(width * (0.1 + i * 0.165), height * 0.72, width * 0.13, height * 0.16, 1));
  }
};

/**
 * The handle starts and ends at height 0.38, the top of the box, so both numbers must change
 * together.
 */
const tapeRecorder = (): Solid =>
  together(
    box([0, 0, 0], [0.56, 0.38, 0.16], plaster('#a89ec4'), { front: { paint: reels, gloss: 0.4 } }),
    tube('-0.12,0.38,0 -0.1,0.44,0 0.1,0.44,0 0.12,0.38,0', 0.014, brass),
  );

/** A sealed bag of cat food. */
const bagOfFood = (): Solid =>
  together(
    pillow([0, 0, 0], [0.34, 0.5, 0.18], 0.06, solidPaint('#7f9ac8'), {
      front: (pen, width, height) => {
        // The front is first filled with the same blue as the other sides, so the bag looks like
        // one piece around the oval label.
        pen.fillStyle = '#7f9ac8';
        pen.fillRect(0, 0, width, height);
        pen.fillStyle = '#fff6e4';
        pen.fill(ellipse(width / 2, height * 0.5, width * 0.34, height * 0.24));
        pen.fillStyle = '#b0607a';
        pen.fill(paw(width / 2, height * 0.5, width * 0.4));
      },
    }),
    box([0, 0.47, 0], [0.3, 0.07, 0.03], solidPaint('#5f7aac')),
  );

interface Cabin extends Hour {
  /** Whether the tape recorder and the cat food of cabin 7 are missing. */
  bare?: boolean;
}

/**
 * The recorder stands at height 0.74 because the table is made 0.74 high, and a change to one
 * needs the other. The same goes for the sconce and its bulb, which share depth 3.5, with the bulb
 * 0.26 further into the room. With dark set, both bulbs go and the light at the porthole rises
 * from 4 to 7. The option bare drops the recorder and the bag together.
 */
export const shipCabin = ({ dark = false, dawn = false, bare = false }: Cabin = {}): Setting => ({
  solids: [
    room({
      size: [-1.7, 1.7, 0.3, 4.3, 2.35],
      floor: { paint: wood('#8a5c58', { board: 16, upright: true }), mirror: 0.16 },
      walls: panels,
      ceiling: wood('#d6cbe2', { board: 26, lines: 0.2 }),
    }),
    put(porthole(1, dawn ? 'dawn' : 'moon'), [-0.35, 1.5, 4.25]),
    put(table(1.15, 0.56, 0.74, wood('#b07a58')), [0.85, 0, 3.86]),
    put(chair('#96604a', '#a8506c'), [-0.12, 0, 3.5], { turn: -76 }),
    ...(bare ? [] : [put(tapeRecorder(), [0.82, 0.74, 3.86], { turn: -7 }), put(bagOfFood(), [-1.15, 0, 3.72], { turn: 12 })]),
    onWall(sconce(!dark), 'right', [1.68, 1.7, 3.5]),
    tube('-1.6,2.28,4.2 0,2.28,4.2 1.6,2.28,4.2', 0.035, brass),
  ],
  lamps: [
    ...(dark ? [] : [bulb([1.42, 1.82, 3.5], '#ffb868', 2, { halo: 0.5 }), bulb([0.2, 2.1, 1.8], '#ffc890', 1.3, { size: 0.3 })]),
    pane('back', [-0.35, 1.5, 4.1], [0.9, 0.9], '#a6b2ff', dark ? 7 : 4),
  ],
  air: dark ? { above: '#20214e', below: '#1a1940' } : { above: '#423a74', below: '#382a56' },
  eye: { at: [0, 1.45, -0.5], lens: 880, middle: [780, 350] },
  // The dust is handed over as a function because it is painted with a pen in picture coordinates,
  // unlike the solids, which are placed in the space of the room.
  after: pen => dust(pen, 30, [420, 180, 560, 300]),
});
