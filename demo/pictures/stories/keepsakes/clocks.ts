/** Clocks and watches. */
import { shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, ellipse, inkLine, roundRect } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { layer } from '../../../draw/layers';
import { gradient, roundGradient } from '../../../draw/light';
import { cloths, skins } from '../../../figures/tones';
import { closeHand } from '../../../moments/closeUps';
import { drawFinger, handPoses } from '../../../moments/hands';
import { wood } from '../../../space/paints';
import { write } from '../../recipes/letters';
import { brass, halfTicket, ink, objectShadow } from '../sheets';
import { groundWith, throughLens } from '../stillLife';
import { keyWithNumber } from './belongings';
import type { Keepsakes } from './index';

/**
 * The ring ends at 1.08 of the radius above the centre, exactly where the brass rim of the dial
 * begins. It is drawn first, so the rim covers the inner half of its line there.
 */
function pocketWatch(pen: Pen, radius: number, [hour, minute]: readonly [number, number]): void {
  pen.lineWidth = radius * 0.07;
  pen.strokeStyle = gradient(pen, [0, -radius * 1.6], [0, 0], brass);
  pen.stroke(circle(0, -radius * 1.24, radius * 0.16));
  dial(pen, radius, [hour, minute]);
}

/**
 * Draws a clock face round the pen's origin, in layers from the rim up to the gloss. Most measures
 * follow the radius, but the shadow and the widths of the minute marks are fixed, so the marks
 * look heavier on a small dial.
 */
function dial(pen: Pen, radius: number, [hour, minute]: readonly [number, number]): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 9 }, () => {
    pen.fillStyle = gradient(pen, [-radius, -radius], [radius, radius], brass);
    pen.fill(circle(0, 0, radius * 1.08));
  });
  pen.fillStyle = roundGradient(pen, [-radius * 0.3, -radius * 0.3], radius * 1.5, ['#ffffff', '#f6efe4', '#d6c6cc']);
  pen.fill(circle(0, 0, radius * 0.9));
  for (let i = 0; i < 60; i++) {
    // Each step is 6 degrees, clockwise from the top: sine gives x, and minus cosine gives y, as y
    // grows downwards. Step 15 is a quarter turn and lands at the right, beside III.
    const angle = (i / 30) * Math.PI;
    // Every fifth mark starts nearer to the centre, at 0.78 of the radius, and is also thicker.
    const long = i % 5 ? 0.83 : 0.78;
    inkLine(
      pen,
      [
        [Math.sin(angle) * radius * long, -Math.cos(angle) * radius * long],
        [Math.sin(angle) * radius * 0.87, -Math.cos(angle) * radius * 0.87],
      ],
      i % 5 ? 1.2 : 3,
      ink,
      { start: 1, end: 1 },
    );
  }
  for (const [text, x, y] of [
    ['XII', 0, -0.62],
    ['III', 0.62, 0.02],
    ['VI', 0, 0.64],
    ['IX', -0.62, 0.02],
  ] as const)
    write(pen, text, x * radius, y * radius, { size: radius * 0.2, font: fonts.serifBold, color: ink });
  // The hour hand moves on with the minutes. At 11:07 it has made (11 + 7 / 60) / 12 = 0.926 of a
  // turn, about 333.5 degrees, and the minute hand 7 / 60, which is 42 degrees. The minute hand
  // comes second and so lies on top.
  for (const [turns, long, width] of [
    [(hour + minute / 60) / 12, 0.5, 0.075],
    [minute / 60, 0.74, 0.05],
  ] as const) {
    // Both hands start 0.12 of the radius behind the centre, where the signs of sine and cosine
    // are swapped, and so have a short tail.
    const angle = turns * 2 * Math.PI;
    inkLine(
      pen,
      [
        [-Math.sin(angle) * radius * 0.12, Math.cos(angle) * radius * 0.12],
        [Math.sin(angle) * radius * long, -Math.cos(angle) * radius * long],
      ],
      radius * width,
      '#3a3264',
      { start: 1, end: 0.2 },
    );
  }
  // The red hub hides the crossing of the hands, and the pale gloss goes over everything else.
  pen.fillStyle = '#c9506c';
  pen.fill(circle(0, 0, radius * 0.05));
  pen.fillStyle = faded('#ffffff', 0.35);
  pen.fill(ellipse(-radius * 0.36, -radius * 0.42, radius * 0.42, radius * 0.2, -0.7));
}

/** Draws the wall of the tower round the clock. */
const towerWall = (pen: Pen): void =>
  throughLens(
    pen,
    () => {
      pen.lineWidth = 2.4;
      pen.strokeStyle = faded('#2c2650', 0.5);
      // Bricks of 84 by 43. Odd rows start at -236 instead of -194, which is half a brick further
      // left, so the joints are staggered.
      for (let y = -194, row = 0; y < 194; y += 43, row++)
        for (let x = row % 2 ? -236 : -194; x < 194; x += 84) pen.strokeRect(x, y, 84, 43);
    },
    { ground: gradient(pen, [-194, -194], [194, 194], ['#a9a0c8', '#847aa8', '#5c5484']) },
  );

/** Draws the clock of the tower. It has stopped at seven minutes past eleven. */
function towerClock(pen: Pen): void {
  towerWall(pen);
  dial(pen, 148, [11, 7]);
}

/**
 * The text of the ticket is fixed and names 23:07; just the time on the watch is chosen by the
 * caller. The watch comes second and lies over the ticket where they meet.
 */
function ticketAndWatch(pen: Pen, time: readonly [number, number]): void {
  turnedAt(pen, [-46, 66], -9, () => halfTicket(pen, ['归月号', '二十三点零七分', '明天']));
  turnedAt(pen, [84, -62], 14, () => pocketWatch(pen, 82, time));
}

/** Draws a hand with a watch in an open window. The inspector wears two more. */
const handInWindow = (pen: Pen, isInspector = false): void =>
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#b9b4ec', '#8f92d8', '#6f74bc']);
    pen.fillRect(-200, -200, 400, 400);
    pen.fillStyle = '#f4f0ff';
    // The frame and the opening reach down past the edge of the picture at 200, so their lower
    // round corners stay out of sight. The sill is drawn over them afterwards.
    pen.fill(roundRect(-136, -176, 272, 460, 120));
    pen.fillStyle = gradient(pen, [0, -160], [0, 150], ['#2c3068', '#4a4a8c', '#8a6a94']);
    pen.fill(roundRect(-118, -158, 236, 430, 106));
    pen.fillStyle = '#7f84cc';
    pen.fillRect(-200, 150, 400, 50);
    pen.fillStyle = gradient(pen, [0, 136], [0, 170], ['#ffffff', '#c9c4ec']);
    pen.fill(roundRect(-160, 136, 320, 34, 8));
    // The pose and the skin are kept by name because the thumb below has to match the hand.
    const pose = handPoses.holding;
    const skin = isInspector ? skins.fair : skins.tan;
    closeHand(pen, {
      ...{ at: [18, 92], turn: 6, size: 0.86, pose, skin },
      wears: {
        cuff: isInspector ? cloths.sky : cloths.cream,
        coat: isInspector ? cloths.brown : cloths.moss,
        wide: 0.96,
        up: isInspector ? 44 : 0,
      },
      more: own => {
        if (isInspector)
          for (const y of [10, 60]) {
            // The strap reaches 29 to each side and the rim of the small dial about 25, so a bit
            // of leather shows on both sides.
            inkLine(own, `-29,${y} 0,${y + 3} 29,${y}`, 17, '#5c3026', { start: 1, end: 1 });
            turnedAt(own, [0, y], 0, () => dial(own, 23, [7, 40]));
          }
        // The thumb follows after the watch and lies over it, which makes the hand seem to hold
        // it.
        turnedAt(own, [-62, -142], -6, () => pocketWatch(own, 46, [7, 40]));
        layer(own, {}, each => drawFinger(each, pose.thumb, skin));
      },
    });
  });

/**
 * Moves the pen and doesn't move it back, so it suits a picture that draws nothing else. The ring
 * makes the watch reach further up than down, and the shift of 26 makes up for that.
 */
function hisWatch(pen: Pen, time: readonly [number, number]): void {
  pen.translate(0, 26);
  pocketWatch(pen, 122, time);
}

export default {
  watch: pen => hisWatch(pen, [9, 4]),
  /** The same watch late at night, before and after she has moved its hands by two minutes. */
  watch_late: pen => hisWatch(pen, [11, 48]),
  // Two minutes turn the minute hand by 12 degrees and the hour hand by just 1.
  watch_set: pen => hisWatch(pen, [11, 50]),
  window_watch: pen => handInWindow(pen),
  window_watches: pen => handInWindow(pen, true),
  /** The watch two minutes before the ship leaves. */
  watch_2305: pen => hisWatch(pen, [11, 5]),
  clock_1107: towerClock,
  clock_hand: pen => {
    towerClock(pen);
    // The minute hand is drawn blurred, as it trembles.
    for (const [radius, alpha] of [
      [122, 0.9],
      [132, 0.6],
    ] as const)
      for (const [from, to] of [
        [-0.98, -0.9],
        [-0.74, -0.66],
      ] as const) {
        pen.lineWidth = 4;
        pen.strokeStyle = faded('#c9506c', alpha);
        pen.beginPath();
        // Canvas angles count from the right, not from the top, so the minute hand at 42 degrees
        // points to about -0.84 here. The arcs lie on both sides of that angle and beyond the tip
        // of the hand, which ends at 0.74 * 148, about 110. They have to change if the tower clock
        // gets another time.
        pen.arc(0, 0, radius, from, to);
        pen.stroke();
      }
  },
  /** The window of the watchmaker's shop. */
  stopped_clocks: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 14, down: 7 }, () => {
      pen.fillStyle = gradient(pen, [-200, -200], [200, 200], ['#d8a878', '#a87850', '#c9986a']);
      pen.fill(roundRect(-202, -202, 404, 404, 16));
    });
    pen.fillStyle = gradient(pen, [0, -186], [0, 186], ['#3b3f78', '#56559a', '#8a6f9c']);
    pen.fill(roundRect(-186, -186, 372, 372, 8));
    // Shrinks the dials but not the window, which is already drawn. The smallest dial reaches to
    // about -203, which becomes -178 and stays inside the edge at -186.
    pen.scale(0.88, 0.88);
    for (const [x, y, radius, time] of [
      [-128, -96, 72, [10, 9]],
      [36, -112, 56, [4, 41]],
      [150, -28, 48, [7, 2]],
      [-34, 62, 84, [1, 26]],
      [126, 114, 66, [8, 54]],
      [-166, 84, 34, [5, 17]],
    ] as const)
      turnedAt(pen, [x, y], 0, () => dial(pen, radius, time));
  },
  /** The inspector's hands, with two watches on each wrist. */
  four_watches: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#8f9ad8', '#6a70b4', '#4a4a8c']);
      pen.fillRect(-200, -200, 400, 400);
      // The side, -1 or 1, sets the place, the turn and the mirroring of each hand, so the two are
      // a matching pair.
      for (const side of [-1, 1])
        closeHand(pen, {
          at: [side * 76, 56],
          turn: side * 6,
          size: 1.04,
          isMirrored: side < 0,
          pose: handPoses.resting,
          skin: skins.fair,
          wears: { cuff: cloths.sky, coat: cloths.brown, wide: 0.96, up: 44 },
          more: own => {
            for (const y of [10, 60]) {
              // The strap is the same on both sides of its middle, so it can stay mirrored; a dial
              // can't, because of its numerals and hands.
              inkLine(own, `-29,${y} 0,${y + 3} 29,${y}`, 17, '#5c3026', { start: 1, end: 1 });
              turnedAt(own, [0, y], 0, () => {
                own.scale(side, 1); // the left hand is mirrored, its watches are not
                dial(own, 23, [7, 0]);
              });
            }
          },
        });
    }),
  /** The case of an inspector: twelve clocks that agree to the minute. */
  twelve_clocks: pen => {
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-200, -170], [200, 170], ['#a8683f', '#7c452f', '#5c3026']);
      pen.fill(roundRect(-206, -160, 412, 320, 18));
    });
    pen.fillStyle = gradient(pen, [0, -146], [0, 146], ['#5a3a6c', '#8a4f78']);
    pen.fill(roundRect(-192, -146, 384, 292, 10));
    // Four columns and three rows, 94 apart, filled row by row: clock 5 has column 1 and row 1 and
    // stands at (-47, 0). With its rim a dial is about 82 wide, which leaves a gap of 12.
    for (let i = 0; i < 12; i++) turnedAt(pen, [-141 + (i % 4) * 94, -94 + Math.floor(i / 4) * 94], 0, () => dial(pen, 38, [7, 0]));
  },
  /** The inspector's clocks have sat down round the small stage of the bar. */
  clocks_round_stage: pen => {
    groundWith(pen, wood('#7a4450', { board: 62 }), () => {});
    pen.scale(0.84, 0.84);
    const stage = (y: number, color: readonly string[]): void => {
      pen.fillStyle = gradient(pen, [-110, y - 50], [110, y + 50], color);
      pen.fill(ellipse(0, y, 122, 62));
    };
    // The dark ellipse lies 20 lower than the bright one drawn over it, and what still shows of it
    // is the side of the stage.
    shadowed(pen, objectShadow, () => stage(30, ['#7c452f', '#4a2a30']));
    stage(10, ['#e0a070', '#a8683f', '#7c452f']);
    // Twelve angles, 30 degrees apart and shifted by about half a step. They are sorted by sine,
    // which is the height in the picture, so that the nearer clocks are drawn last. The two at
    // each side are only about 61 apart but 67 high, and without this order the farther one could
    // cover the nearer.
    const clocks = Array.from({ length: 12 }, (_, i) => (i / 6) * Math.PI + 0.26).toSorted((a, b) => Math.sin(a) - Math.sin(b));
    for (const angle of clocks)
      turnedAt(pen, [Math.sin(angle + Math.PI / 2) * 160, 14 + Math.sin(angle) * 118], 0, () => {
        // The legs start at 26, inside the rim of the dial, and are drawn before it, so their
        // upper ends are hidden.
        for (const side of [-1, 1]) inkLine(pen, `${side * 14},26 ${side * 22},42`, 7, brass[2], { start: 1, end: 1 });
        dial(pen, 31, [8, 40]);
      });
  },
  ticket_and_watch: pen => ticketAndWatch(pen, [3, 28]),
  ticket_watch_and_key: pen => {
    ticketAndWatch(pen, [3, 28]);
    // The key comes last and lies on top of the ticket and the watch.
    turnedAt(pen, [104, 118], 24, () => {
      pen.scale(0.46, 0.46);
      keyWithNumber(pen);
    });
  },
  // The dial has twelve hours, so 22:50 is given as 10 and 50.
  ticket_and_watch_2250: pen => ticketAndWatch(pen, [10, 50]),
} satisfies Keepsakes;
