/** Doors, floors and what stands outside, seen through a round lens. */
import { turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { glow, gradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { put } from '../../../space/forms';
import { write } from '../../recipes/letters';
import { plume } from '../../scenes/air';
import { stillLife, throughLens } from '../stillLife';
import belongings from './belongings';
import { stool } from './household';
import { partOf } from './sights';
import { cherryHat, greenLorry, jar } from './lostProperty';
import { lorry } from './waterCart';
import type { Keepsakes } from './index';

/**
 * The look of one door for doorstep. The tones fill its leaf and line draws its panels. Without
 * ajar it counts as shut.
 */
interface Door {
  tones: readonly string[];
  line: string;
  /** How wide the door stands open. */
  ajar?: number;
}

const blue: Door = { tones: ['#7f9cd8', '#5873b4', '#3a4f8c'], line: '#2a3868' };
/**
 * The door that stands ajar is a spread copy of this one, so this constant stays shut for the
 * picture that uses it as it is.
 */
const red: Door = { tones: ['#f07a80', '#d4505f', '#a8384f'], line: '#7a2440' };

/** Draws the lower part of a door, the wall beside it and the step before it. */
function doorstep(pen: Pen, { tones, line, ajar = 0 }: Door, draw: () => void): void {
  // Everything is painted from back to front inside the lens, and draw runs last. What it paints
  // stands before the door and uses the coordinates of the lens, where the step begins at y 80.
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [-200, -200], [200, 80], ['#c4c6ec', '#9c9cd0', '#7a78b4']);
    pen.fillRect(-200, -200, 400, 290);
    // Odd rows are shifted by 34, half a brick. The eighth row ends at y 92, and the step covers
    // what hangs over.
    for (let row = 0; row < 8; row++)
      for (let x = -220 + (row % 2) * 34; x < 200; x += 68) {
        pen.lineWidth = 2;
        pen.strokeStyle = faded('#5a5894', 0.35);
        pen.strokeRect(x, -196 + row * 36, 68, 36);
      }
    // The frame: it is 16 wider than the opening on each side and shows as a border around it.
    pen.fillStyle = '#f2ecfb';
    pen.fillRect(-142, -200, 284, 282);
    // Warm light fills the whole opening first. A shut door hides it completely; with ajar 34 the
    // leaf is only 218 wide and leaves a bright strip from x 92 to 126.
    pen.fillStyle = gradient(pen, [0, -200], [0, 80], ['#ffe2a4', '#ffc478']);
    pen.fillRect(-126, -200, 252, 280);
    pen.fillStyle = gradient(pen, [-126, -200], [126, 80], tones);
    pen.fillRect(-126, -200, 252 - ajar, 280);
    pen.lineWidth = 5;
    pen.strokeStyle = faded(line, 0.7);
    // The panels shrink by the same amount as the leaf, so their margin stays 30 on both sides.
    // The upper one starts above the picture and is cut off by it.
    pen.stroke(roundRect(-96, -230, 192 - ajar, 130, 6));
    pen.stroke(roundRect(-96, -76, 192 - ajar, 126, 6));
    pen.fillStyle = gradient(pen, [0, 80], [0, 200], ['#e4e2f8', '#b4b2dc', '#8a88bc']);
    pen.fillRect(-200, 80, 400, 130);
    inkLine(pen, '-200,82 0,82 200,82', 5, faded('#4f4d88', 0.7), { start: 1, end: 1 });
    // Zero counts as false, so a shut door gets no glow. Otherwise its centre lies in the middle
    // of the gap, at x 109 for ajar 34.
    if (ajar) glow(pen, [126 - ajar / 2, 20], 150, '#ffcf8a', 0.7);
    draw();
  });
}

/**
 * Both pictures with the red door go through here, so the stool keeps its place and only the door
 * differs.
 */
const stoolBefore = (pen: Pen, door: Door): void =>
  doorstep(pen, door, () =>
    stillLife(pen, [put(stool(), [0, 0, 0], { turn: -24 })], { at: [0, 134], down: 20, size: 0.96, shadow: [130, 40] }),
  );

export default {
  /** All doors of the street want to be oiled. */
  queue_of_doors: pen =>
    throughLens(pen, () => {
      partOf(pen, 'street_day_clear', [620, 470], 420, 3);
      for (const [i, tones] of [
        ['#f0c878', '#c08a48'],
        ['#8fd0b0', '#4f8f78'],
        ['#f29aa8', '#b8486a'],
        ['#a8b8f0', '#5a6cb8'],
        ['#e8a070', '#a85a44'],
      ].entries()) {
        // Each door stands further right, lower and taller than the one before, and so seems
        // nearer: the feet go from 64 to 156 and the heights from 130 to 266. The order of the
        // list matters, since a later door covers part of an earlier one.
        const [x, foot, high] = [-150 + i * 60, 64 + i * 23, 130 + i * 34];
        const wide = high * 0.46;
        // The foot of the door becomes the origin, so the door reaches from -high up to 0 and
        // tilts about its foot, by -2 and 2 in turn.
        turnedAt(pen, [x, foot], (i % 2) * 4 - 2, () => {
          pen.fillStyle = faded('#1a1838', 0.35);
          pen.fill(ellipse(0, 2, wide * 0.7, 9));
          pen.fillStyle = gradient(pen, [-wide / 2, -high], [wide / 2, 0], tones);
          pen.fill(roundRect(-wide / 2, -high, wide, high, 5));
          pen.lineWidth = 3.4;
          pen.strokeStyle = '#3a2444';
          pen.stroke(roundRect(-wide / 2, -high, wide, high, 5));
          pen.strokeStyle = faded('#3a2444', 0.55);
          // Both panels are 0.38 of the height. They end at -0.54 and -0.08, which leaves the same
          // 0.08 between them, above the upper one and below the lower one.
          for (const top of [-0.92, -0.46]) pen.stroke(roundRect(-wide * 0.34, top * high, wide * 0.68, high * 0.38, 4));
          pen.fillStyle = '#fff0c0';
          pen.fill(circle(wide * 0.4, -high * 0.47, high * 0.03));
        });
      }
    }),
  /** Somebody has brought the jar back before daybreak. */
  jar_at_door: pen =>
    doorstep(pen, blue, () => {
      pen.fillStyle = gradient(pen, [-70, -170], [70, -120], ['#fff3d2', '#e0b870', '#a87a40']);
      pen.fill(roundRect(-62, -172, 124, 52, 6));
      write(pen, '警局', 0, -145, { size: 40, font: fonts.serifBold, color: '#4a2f3c' });
      stillLife(pen, [put(jar({ isTaped: true }), [0, 0, 0], { turn: 42 })], { at: [0, 146], down: 14, size: 0.88, shadow: [130, 26] });
      // The strips are painted flat over the finished jar and know nothing of its form. If the jar
      // is moved, turned or resized, their points have to be set anew.
      for (const strip of ['-46,-66 -52,-20 -66,16', '30,-72 38,-24 58,12'])
        for (const [wide, color] of [
          [24, '#8a5a30'],
          [21, '#f6cc78'],
        ] as const)
          inkLine(pen, strip, wide, color, { start: 1, end: 1 });
    }),
  /** He has brought her a stool, so that she can think. */
  stool_brought: pen =>
    throughLens(pen, () => {
      partOf(pen, 'station_day_clear', [1240, 590], 260, 2);
      stillLife(pen, [put(stool(), [0, 0, 0], { turn: -24 })], { at: [0, 110], down: 22, size: 1.08, shadow: [140, 44] });
    }),
  bulb_on_floor: pen =>
    throughLens(pen, () => {
      partOf(pen, 'stairwell_night_rain', [420, 610], 220, 2);
      pen.fillStyle = faded('#0f0d2c', 0.45);
      pen.fill(ellipse(4, 106, 140, 20));
      // Another keepsake is reused here, turned to lie on the floor and shrunk. Its shadow is
      // already down, as it has to lie beneath.
      turnedAt(pen, [6, 56], 98, () => {
        pen.scale(0.62, 0.62);
        belongings.new_bulb(pen);
      });
    }),
  /** Whoever lives behind the red door has pushed out a stool, and has left it there. */
  stool_pushed_out: pen => stoolBefore(pen, { ...red, ajar: 34 }),
  stool_at_door: pen => stoolBefore(pen, red),
  /** Somebody has slipped on the moss. */
  mossy_steps: pen =>
    throughLens(pen, () => {
      pen.fillStyle = '#3a3664';
      pen.fillRect(-200, -200, 400, 400);
      // A fixed seed, so the moss grows in the same places each time. Each patch takes four
      // numbers in a fixed order; one more call would change the patches after it.
      const random = seededRandom(5);
      for (const [i, y] of [-150, -62, 36].entries()) {
        // The riser below each tread. The first step covers 62 + 26 = 88 and so ends exactly at
        // -62, where the second begins. The second ends at 40, and the third covers its last 4.
        const high = 26 + i * 6;
        pen.fillStyle = gradient(pen, [0, y], [0, y + 60 + i * 8], ['#b4b0dc', '#8f8bc0', '#7874a8']);
        pen.fillRect(-200, y, 400, 62 + i * 8);
        pen.fillStyle = gradient(pen, [0, y + 60], [0, y + 62 + i * 8 + high], ['#5f5b94', '#3f3b70']);
        pen.fillRect(-200, y + 62 + i * 8, 400, high);
        for (let n = 0; n < 90; n++) {
          // A patch may lie up to 66 below the back edge of the tread, so on the first step some
          // hang over the riser. The next step is painted later and cuts off what reaches it.
          const [x, up] = [(random() - 0.5) * 400, random() * 66];
          pen.fillStyle = faded(['#5f9a5c', '#7fb868', '#3f7850'][n % 3]!, 0.8);
          pen.fill(ellipse(x, y + up, 7 + random() * 15, 4 + random() * 5));
        }
      }
      // His heel has scraped off the moss.
      for (const [wide, color] of [
        [46, faded('#4f7c50', 0.7)],
        [36, '#a8a4d4'],
        [16, '#bcb8e2'],
      ] as const) {
        // The slip runs over all three treads and widens towards the viewer: a stroke of 36
        // becomes 25.2, 36 and 43.2. The broad green goes first, so that it stays as a smeared
        // border around the bare stone.
        inkLine(pen, '-30,-140 -12,-118 0,-92', wide * 0.7, color, { start: 0.2, end: 1 });
        inkLine(pen, '4,-56 20,-26 34,8', wide, color, { start: 0.9, end: 1 });
        inkLine(pen, '38,42 62,84 96,112', wide * 1.2, color, { start: 0.9, end: 0.3 });
      }
    }),
  /** The lorry stands before the police station. */
  lorry_outside: pen =>
    throughLens(pen, () => {
      partOf(pen, 'street_day_grey', [600, 460], 430, 2);
      stillLife(pen, [greenLorry()], { at: [0, 120], down: 12, size: 0.84, shadow: [170, 26] });
    }),
  /** It has come three days too early, and is still empty. */
  lorry_waiting: pen =>
    throughLens(pen, () => {
      // Cut and placing are the same as in the picture of the other lorry, so both seem to stand
      // on one spot. Change them together.
      partOf(pen, 'street_dawn_fog', [600, 460], 430, 2);
      stillLife(pen, [put(lorry('#5c9a78', []), [0, 0, 0], { turn: 24 })], { at: [0, 120], down: 12, size: 0.84, shadow: [170, 26] });
    }),
  /** The chimney of the police kitchen. */
  kitchen_chimney: pen =>
    throughLens(pen, () => {
      partOf(pen, 'street_dawn_clear', [1335, 112], 190);
      // Both plumes rise from the same height, which fits this cut of the scene; another cut would
      // need other points.
      for (const [x, size] of [
        [-10, 150],
        [14, 110],
      ] as const)
        plume(pen, x, -66, size, 0.95);
    }),
  /** Steps lead down behind an open door, without any light. */
  dark_doorway: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-200, -200], [200, 200], ['#7f9a98', '#5f7a80', '#40565f']);
      pen.fillRect(-200, -200, 400, 400);
      pen.fillStyle = '#cfd6dc';
      // The frame stays visible for 14 beside and above the dark opening that is painted into it.
      pen.fillRect(-104, -172, 208, 400);
      pen.fillStyle = gradient(pen, [0, -160], [0, 200], ['#05050f', '#0b0b20', '#1c1c40']);
      pen.fillRect(-90, -158, 180, 400);
      // Listed from the nearest step to the deepest. They grow narrower, thinner and fainter: the
      // first is 180 wide and 14 high at 0.55, the last 108 wide and 6 high at 0.11. A sixth would
      // fade to nothing at its upper edge.
      for (const [i, y] of [176, 138, 106, 80, 60].entries()) {
        const wide = 90 - i * 9;
        pen.fillStyle = gradient(pen, [0, y], [0, y + 30], [faded('#8f96c8', 0.55 - i * 0.11), faded('#8f96c8', 0.1)]);
        pen.fillRect(-wide, y, wide * 2, 14 - i * 2);
      }
      // The door stands open to the left.
      pen.fillStyle = gradient(pen, [-190, 0], [-100, 0], ['#9fb2ac', '#6f8882']);
      // The hinge is the left edge of the opening. The free edge is 436 high against 358 at the
      // hinge, which makes the leaf swing towards the viewer.
      pen.fill(polygon('-90,-158 -176,-196 -176,240 -90,200'));
      pen.fillStyle = '#e0b870';
      pen.fill(circle(-162, 24, 8));
    }),
  /** Somebody has shut the door of the clinic and has left the key in it. */
  key_in_door: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-200, -200], [200, 200], ['#8ea39c', '#647a78', '#40545a']);
      pen.fillRect(-200, -200, 400, 400);
      pen.lineWidth = 6;
      pen.strokeStyle = faded('#22343c', 0.6);
      // The panels start far outside the picture, so only their right ends with the round corners
      // are seen.
      pen.stroke(roundRect(-280, -260, 320, 300, 8));
      pen.stroke(roundRect(-280, 76, 320, 300, 8));
      pen.fillStyle = gradient(pen, [140, 0], [200, 0], ['#e8e6f4', '#a8a4c4']);
      pen.fillRect(150, -200, 60, 400);
      pen.fillStyle = gradient(pen, [60, -150], [120, 110], ['#fff3d2', '#e0b870', '#a87a40']);
      pen.fill(roundRect(62, -150, 58, 250, 16));
      for (const [wide, color] of [
        [36, '#7a5028'],
        [30, '#e0b060'],
        [9, '#fff3d2'],
      ] as const)
        inkLine(pen, '91,-100 20,-102 -56,-96', wide, color, { start: 1, end: 1 });
      // The hole has to be there before the key, whose shaft starts inside it at 91,22.
      pen.fillStyle = '#4a3020';
      pen.fill(ellipse(91, 20, 13, 17));
      // The key sticks out of its hole towards the viewer.
      for (const [wide, color] of [
        [19, '#5c3a1c'],
        [14, '#d8a450'],
        [4, '#fff0c0'],
      ] as const) {
        // Shaft and ring are drawn together in each colour. If the shaft were finished first, the
        // dark rim of the ring would cut across it.
        inkLine(pen, '91,22 74,36 58,50', wide, color, { start: 1, end: 1 });
        pen.lineWidth = wide;
        pen.strokeStyle = color;
        pen.stroke(ellipse(24, 80, 36, 44, 0.7));
      }
    }),
  /** The hat hangs on the handle of a door, as the hook beside it is kept free. */
  hat_on_handle: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-200, 0], [200, 0], ['#c98a6c', '#a8644f', '#7c4540']);
      pen.fillRect(-200, -200, 400, 400);
      pen.lineWidth = 6;
      pen.strokeStyle = faded('#4a2430', 0.6);
      pen.stroke(roundRect(-260, -240, 380, 300, 8));
      pen.stroke(roundRect(-260, 92, 380, 300, 8));
      pen.fillStyle = gradient(pen, [140, 0], [200, 0], ['#f4e6f4', '#b8a4c8']);
      pen.fillRect(160, -200, 60, 400);
      pen.fillStyle = gradient(pen, [50, -150], [104, -20], ['#fff3d2', '#e0b870', '#a87a40']);
      pen.fill(roundRect(50, -164, 46, 150, 14));
      pen.fillStyle = '#5a3a24';
      pen.fill(circle(73, -44, 7));
      // The hat goes between the plate and the handle: it hides part of the plate, and the handle
      // is painted over it afterwards.
      stillLife(pen, [put(cherryHat(), [0, 0, 0], { nod: 62, lean: -5 })], { at: [-24, 40], down: 10, size: 0.68, shadow: false });
      for (const [wide, color] of [
        [34, '#7a5028'],
        [29, '#e0b060'],
        [9, '#fff3d2'],
      ] as const)
        inkLine(pen, '74,-112 10,-114 -62,-108', wide, color, { start: 1, end: 1 });
      // The knob covers the end of the light streak. With a radius of 16 it just leaves the dark
      // rim of the handle, which reaches 17.
      pen.fillStyle = '#e0b060';
      pen.fill(circle(-62, -108, 16));
    }),
  /** The door of the cell makes no sound any more. */
  empty_cell: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-200, -200], [200, 120], ['#8f8cc0', '#68659c', '#45427a']);
      pen.fillRect(-200, -200, 400, 400);
      pen.fillStyle = gradient(pen, [0, 100], [0, 200], ['#56538c', '#33305e']);
      pen.fillRect(-200, 100, 400, 110);
      pen.fillStyle = '#cfd8ff';
      pen.fill(roundRect(-40, -150, 96, 62, 5));
      glow(pen, [8, -110], 130, '#cfd8ff', 0.5);
      pen.fillStyle = gradient(pen, [0, 40], [0, 76], ['#c49474', '#7c5348']);
      pen.fill(roundRect(-96, 42, 214, 24, 5));
      // The legs take over the gradient of the plank. It ends at y 76, so below that they have its
      // plain dark tone.
      for (const x of [-80, 92]) pen.fillRect(x, 64, 14, 54);
      pen.fillStyle = gradient(pen, [0, 14], [0, 46], ['#f4f0ff', '#a8a0d0']);
      pen.fill(roundRect(26, 14, 80, 29, 9));
      // The lighter stroke sits 2 to the left of the dark one. That leaves 2 of dark on the left
      // and 6 on the right, and the bar looks round.
      const bar = (x: number, top: number, foot: number): void => {
        inkLine(pen, `${x},${top} ${x},${foot}`, 15, '#1d1b40', { start: 1, end: 1 });
        inkLine(pen, `${x - 2},${top} ${x - 2},${foot}`, 7, '#8f9cc8', { start: 1, end: 1 });
      };
      for (const x of [-16, 8, 32]) inkLine(pen, `${x},-148 ${x},-90`, 5, '#2a2a5c', { start: 1, end: 1 });
      // The fixed bars on the right, of equal length and spacing, in contrast to those of the open
      // door, which grow longer and further apart towards the left.
      for (const x of [112, 144, 176]) bar(x, -200, 170);
      inkLine(pen, '104,-40 200,-40', 13, '#1d1b40', { start: 1, end: 1 });
      // The door has swung open towards the viewer.
      for (const [i, x] of [-106, -124, -145, -170].entries()) bar(x, -196 - i * 8, 164 + i * 9);
      // The sign pushes each cross bar away from the middle: the upper one goes from -46 to -62
      // and the lower one from 130 to 146. So they spread to the left just as the upright bars
      // grow.
      for (const y of [-46, 130]) inkLine(pen, `-100,${y} -190,${y + Math.sign(y) * 16}`, 13, '#1d1b40', { start: 1, end: 1 });
    }),
} satisfies Keepsakes;
