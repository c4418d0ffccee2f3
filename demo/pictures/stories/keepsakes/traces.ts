/** Doors, windows and traces, seen from near. */
import { shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, ellipse, inkLine, roundRect, shape, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { put } from '../../../space/forms';
import { door } from '../../../space/fittings';
import { wood } from '../../../space/paints';
import { uprightThing } from '../../../things/studio';
import { write } from '../../recipes/letters';
import { brass, centred, handwrite, objectShadow } from '../sheets';
import { throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/** Draws the print of a cloven hoof. */
function hoofPrint(pen: Pen): void {
  // Both halves come from one outline: side 1 and -1 flip the sign of every x. The inner edges
  // stay at 5 and -5, which leaves a gap of 10 units between them.
  for (const side of [1, -1]) {
    pen.fillStyle = gradient(pen, [0, -50], [0, 46], ['#94705a', '#6e4f40', '#a07c62']);
    pen.fill(
      shape(`M ${side * 5},-44 C ${side * 34},-40 ${side * 44},8 ${side * 32},40 C ${side * 20},54 ${side * 6},44 ${side * 5},26 Z`),
    );
  }
}

/** A board in the prompter's box. He has written down whose shoes he sees, and gone over the last line many times. */
function prompterWall(pen: Pen): void {
  // The board is painted 400 by 400 from its corner, so the origin moves to -200,-200 for it. It
  // has to move back before the writing, whose places are counted from the middle.
  throughLens(pen, () => {
    pen.save();
    pen.translate(-200, -200);
    wood('#a8785c', { board: 100 })(pen, 400, 400);
    pen.restore();
    for (const [text, y] of [
      ['黑皮鞋，第三幕爱忘词。', -116],
      ['红绣鞋，哭的时候踮脚。', -78],
      ['大头靴，饿了。', -40],
    ] as const)
      handwrite(pen, text, -138, y, { size: 26, color: faded('#3a3040', 0.75) });
    // Each of these lines is written three times, shifted by less than one unit, so the strokes
    // swell but stay readable: x is -172, then -171.1, then -172.7. Larger shifts would show as
    // separate copies.
    for (const [text, y] of [
      ['灰布鞋，左边后跟磨偏。', 28],
      ['坐第九级。不是戏里的人。', 72],
    ] as const)
      for (const [dx, dy] of [
        [0, 0],
        [0.9, 0.6],
        [-0.7, 0.9],
      ] as const)
        handwrite(pen, text, -172 + dx, y + dy, { size: 30, color: '#241c34' });
  });
}

/** The handles of two doors: one is covered with dust, the other was polished every day. */
function doorHandles(pen: Pen): void {
  // Side -1 is the dusty door and side 1 the polished one. With x at -98 and 98 and leaves 176
  // wide, they span -186 to -10 and 10 to 186.
  for (const side of [-1, 1] as const) {
    const x = side * 98;
    const leaf = roundRect(x - 88, -178, 176, 356, 8);
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(
        pen,
        [x - 88, -178],
        [x + 88, 178],
        side < 0 ? ['#7a6a78', '#5c4e62', '#43384e'] : ['#a06a60', '#84504e', '#5c343c'],
      );
      pen.fill(leaf);
    });
    pen.lineWidth = 3;
    pen.strokeStyle = faded('#24163a', 0.5);
    pen.stroke(roundRect(x - 70, -160, 140, 320, 5));
    const metal = side < 0 ? ['#a89c90', '#7f746c', '#5c5250'] : ['#fff6d8', '#e6b860', '#9a6a34'];
    pen.fillStyle = gradient(pen, [x - 26, -80], [x + 26, 90], metal);
    pen.fill(roundRect(x - 25, -84, 50, 176, 22));
    pen.fillStyle = '#1f1630';
    pen.fill(circle(x, 56, 7));
    pen.fill(roundRect(x - 3, 56, 6, 18, 2));
    // The bright centre lies up and to the left of the knob's own centre at x,-24, which makes the
    // disc look round. Its radius of 84 reaches past the knob's farthest edge, about 74 away, so
    // move or enlarge the two together.
    shadowed(pen, { color: faded('#1a0f2c', 0.6), blur: 12, down: 8 }, () => {
      pen.fillStyle = roundGradient(
        pen,
        [x - 16, -42],
        84,
        side < 0 ? ['#b8aca0', '#8f847a', '#5f5654'] : ['#ffffff', '#ffe9a8', '#e0a848', '#8a5a2c'],
      );
      pen.fill(circle(x, -24, 50));
    });
    // The polished knob gets a dim reflection in the darkest colour of its door, a small ellipse
    // over a broad one, and then highlights on top.
    if (side > 0) {
      pen.fillStyle = faded('#5c343c', 0.35);
      pen.fill(ellipse(x + 4, -20, 13, 16));
      pen.fill(ellipse(x + 4, 12, 24, 12));
      for (const line of [`${x - 36},-34 ${x - 22},-58 ${x + 2},-66`, `${x + 30},-6 ${x + 24},6 ${x + 14},14`])
        inkLine(pen, line, 7, faded('#ffffff', 0.9));
      glow(pen, [x - 14, -46], 60, '#fff6d8', 0.6);
      // Dust and threads belong to the other door, so the polished one stops here.
      continue;
    }
    // A fixed seed puts the specks in the same places at every drawing. Adding or reordering calls
    // to random would move them.
    const random = seededRandom(7);
    for (let i = 0; i < 150; i++) {
      // The square root spreads the specks evenly over the disc; without it they would crowd in
      // the middle. A draw of 0.25 gives 24, half of the 48, so a quarter of the specks falls
      // within half the radius. The limit of 48 keeps their centres on the knob, whose radius is
      // 50.
      const [angle, out] = [random() * 6.28, Math.sqrt(random()) * 48];
      pen.fillStyle = faded(i % 3 ? '#e4dcd0' : '#4a4248', 0.12 + random() * 0.24);
      pen.fill(circle(x + Math.cos(angle) * out, -24 + Math.sin(angle) * out * 0.95, 1 + random() * 2.6));
    }
    // Two thin threads run from the knob up to the left edge of the leaf.
    inkLine(pen, `${x - 48},-30 ${x - 74},-86 ${x - 86},-160`, 1.4, faded('#ffffff', 0.5), { start: 1, end: 1 });
    inkLine(pen, `${x - 30},-62 ${x - 70},-90 ${x - 88},-70`, 1.4, faded('#ffffff', 0.5), { start: 1, end: 1 });
  }
}

export default {
  prompter_wall: prompterWall,
  door_handles: doorHandles,
  bean_ladder: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 14, down: 7 }, () => {
      pen.fillStyle = gradient(pen, [-70, 0], [70, 0], ['#d8a878', '#a87850', '#c9986a']);
      for (let rung = 0; rung < 9; rung++) pen.fillRect(-58, -118 + rung * 36, 116, 11);
      for (const x of [-70, 54]) pen.fill(roundRect(x, -146, 16, 346, 5));
    });
    const random = seededRandom(5);
    // Up runs from 0 at the foot (y 184) to 1 at the tip (y -172). The swing of 62 keeps the stem
    // within the outer edges of the posts at 70. Halfway, up 0.5 gives about 58,6.
    const vine = (up: number): Point => [Math.sin(up * 15) * 62, 184 - up * 356];
    // The points go from the foot upwards, so the end setting of 0.4 belongs to the tip.
    inkLine(pen, Array.from({ length: 60 }, (_, i) => vine(i / 59).join()).join(' '), 5, '#3f7450', { start: 1, end: 0.4 });
    for (let i = 0; i < 46; i++) {
      const [x, y] = vine(i / 45);
      turnedAt(pen, [x, y], random() * 360, () => {
        pen.fillStyle = gradient(pen, [0, 0], [30, 0], ['#3f7f54', i % 2 ? '#8fc47a' : '#6fae6c']);
        pen.fill(shape('M 0,0 C 6,-16 22,-15 32,0 C 22,15 6,16 0,0 Z'));
      });
      // Pods hang at i = 2, 7, 12 and so on up to 42, nine in all. They are drawn outside the
      // turned block, so they point straight down however their leaf is turned.
      if (i % 5 === 2) inkLine(pen, `${x},${y} ${x + 5},${y + 22} ${x + 1},${y + 46}`, 8, '#a8d488', { start: 0.5, end: 0.4 });
    }
  },
  /** The back of a coat at the waist, with two prints of mud. */
  hoof_prints: pen => {
    const coat = gradient(pen, [-150, -150], [150, 160], ['#5d5a92', '#444177', '#322f5e']);
    throughLens(
      pen,
      () => {
        inkLine(pen, '0,-190 3,0 0,190', 4, '#25224a', { start: 1, end: 1 });
        for (const fold of ['-170,-60 -120,-84 -60,-92', '172,-40 124,-74 70,-86', '-150,110 -90,124 -40,118', '150,120 96,132 48,122'])
          inkLine(pen, fold, 9, faded('#25224a', 0.6));
      },
      { radius: 186, ground: coat },
    );
    // One generator serves both prints, so the second gets other splashes than the first.
    const random = seededRandom(19);
    for (const side of [1, -1])
      turnedAt(pen, [side * 88, 12], side * 12, () => {
        hoofPrint(pen);
        // The splashes take the mud gradient that hoofPrint has left in fillStyle, so the print
        // must be drawn first.
        for (let i = 0; i < 14; i++) pen.fill(circle((random() - 0.5) * 104, (random() - 0.5) * 130, 1 + random() * 4));
      });
  },
  door_7: pen => {
    centred(
      pen,
      uprightThing([put(door(1, { color: '#9a4f62', frame: '#d8b273', high: 2 }), [0, 0, 0], { size: 1.9 })], {
        width: 400,
        height: 420,
        foot: [200, 408],
      }),
    );
    // The name plate is painted flat over the finished door, in picture coordinates. It does not
    // follow the door, so a change of the door's size or foot means moving the plate and its text
    // too.
    pen.fillStyle = gradient(pen, [-50, -70], [50, -30], brass);
    pen.fill(roundRect(-52, -76, 104, 44, 6));
    write(pen, '阮月', 0, -53, { size: 28, font: fonts.serifBold, color: '#5a3a24' });
  },
  moon_window: pen => {
    pen.fillStyle = gradient(pen, [0, -170], [0, 170], ['#171a4c', '#3f4494', '#a992d0']);
    pen.fill(roundRect(-140, -170, 280, 340, 8));
    glow(pen, [20, -30], 170, '#fff0c8', 0.8);
    pen.fillStyle = roundGradient(pen, [0, -54], 110, ['#fffdf0', '#ffeec2', '#e9cfa5']);
    pen.fill(circle(20, -30, 76));
    // The frame comes last, because its bars hide the edge and the rounded corners of the sky, and
    // the two middle bars must cross the moon. The side bars reach 4 units over the sky, from -140
    // to -136 on the left.
    pen.fillStyle = gradient(pen, [-150, 0], [150, 0], ['#efe6ff', '#b7a8dc', '#8d7fc0']);
    for (const [x, y, wide, high] of [
      [-152, -182, 304, 16],
      [-152, 166, 304, 20],
      [-152, -182, 16, 364],
      [136, -182, 16, 364],
      [-6, -170, 12, 340],
      [-140, -6, 280, 12],
    ] as const)
      pen.fillRect(x, y, wide, high);
  },
  /** Two people have walked side by side through the snow. */
  footprints: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-150, -180], [150, 180], ['#ffffff', '#e6eafa', '#b9c4e6']);
      pen.fillRect(-200, -200, 400, 400);
      pen.fillStyle = gradient(pen, [0, -180], [0, 180], ['#8f9ac8', '#a8b2da']);
      for (const [x, size] of [
        [-66, 0.78],
        [66, 1],
      ] as const)
        for (let step = 0; step < 5; step++) {
          // Odd steps fall to the right of the track and even ones to the left. For the larger
          // walker the first prints are at 44,-178 and 88,-92. Both walkers share the step of 86,
          // so their prints stay level.
          const [left, top] = [x + (step % 2 ? 22 : -22) * size, -178 + step * 86];
          pen.fill(ellipse(left, top, 15 * size, 25 * size));
          // The heel lies below the sole, so both walk up the picture. Its distance shrinks with
          // the size too, which keeps the small gap between heel and sole in proportion.
          pen.fill(ellipse(left, top + 40 * size, 11 * size, 11 * size));
        }
    }),
} satisfies Keepsakes;
