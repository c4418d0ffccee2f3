/** The close-ups of two bedrooms that the player searches. */
import { clipped, picture, shadowed, turnedAt, type Pen, type Picture } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect, shape, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import { ownFile, type Recipe, type Recipes } from '../pack/recipe';
import * as room from '../things/bedroom';
import { alone, staged, wanted } from '../things/stageSet';
import { uprightThing } from '../things/studio';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';
import { brass, crease, halfTicket, paper, redInk } from './stories/sheets';

const folder = 'active_new/chapter6_to_10/room_exploration';

/** A ring of light round an object. It is half as large as the game shows it. */
const ring = (width: number, height: number): Recipe =>
  sketch(width / 2, height / 2, pen => {
    pen.scale(0.5, 0.5);
    const form = ellipse(width / 2, height / 2, width / 2 - 26, height / 2 - 26);
    for (const [size, alpha] of [
      [26, 0.12],
      [14, 0.22],
      [5, 0.95],
    ] as const) {
      pen.lineWidth = size;
      pen.strokeStyle = faded('#ffe2a0', alpha);
      pen.stroke(form);
    }
  });

const held = (width: number, height: number, draw: (pen: Pen) => void): Recipe =>
  sketch(width, height, pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.75), blur: 22, down: 12 }, () => pen.drawImage(picture(width, height, draw), 0, 0));
  });

function frameOf(pen: Pen, width: number, height: number): void {
  pen.fillStyle = '#c99a5c';
  pen.fill(roundRect(24, 16, width - 48, height - 48, 10));
}

const front = (dim: number): Recipe =>
  held(560, 460, pen => {
    frameOf(pen, 560, 460);
    clipped(pen, roundRect(24, 16, 512, 412, 10), () => {
      pen.translate(24, 16);
      room.family(pen, 512, 412);
      // the glass over the photograph
      pen.fillStyle = gradient(pen, [0, 0], [512, 412], [faded('#ffffff', dim), faded('#ffffff', 0.04), faded('#ffffff', dim * 0.7)]);
      pen.fillRect(0, 0, 512, 412);
    });
  });

/** Draws the back of the framed family, with its price. 0,0 is the middle. */
export function backOfFrame(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-180, -150], [180, 150], ['#dcb074', '#c99a5c', '#9c7044']);
  pen.fill(roundRect(-192, -160, 384, 320, 8));
  paper(pen, roundRect(-166, -134, 332, 268, 2), ['#d8b48a', '#c09468', '#946a4c']);
  pen.fillStyle = gradient(pen, [-40, -100], [60, 120], ['#a8784e', '#7c5038', '#5c3830']);
  pen.fill(shape('M -34,-100 L 34,-100 L 62,146 L -62,146 Z'));
  crease(pen, [-34, -84], [34, -84]);
  for (const [x, y, tilt] of [
    [-166, -60, 0],
    [-166, 60, 0],
    [166, -60, 180],
    [166, 60, 180],
  ] as const)
    turnedAt(pen, [x, y], tilt, () => {
      pen.fillStyle = gradient(pen, [-12, -9], [30, 9], brass);
      pen.fill(shape('M -12,-9 L 26,-5 Q 34,0 26,5 L -12,9 Z'));
      pen.fillStyle = '#5a3a24';
      pen.fill(circle(-2, 0, 3.4));
    });
  turnedAt(pen, [44, 34], -8, () => {
    paper(pen, roundRect(-112, -62, 224, 124, 8), ['#ffffff', '#fff4d8', '#ecd0a0']);
    pen.fillStyle = redInk;
    pen.fill(roundRect(-112, -62, 224, 40, 8));
    write(pen, '相框　含照片', 0, -41, { size: 27, font: fonts.serifBold, color: '#ffffff' });
    write(pen, '12.50', 0, 22, { size: 58, font: fonts.serifBold, color: redInk });
  });
}

const back = held(560, 460, pen => {
  pen.translate(280, 222);
  pen.scale(512 / 384, 412 / 320);
  backOfFrame(pen);
});

/** The angle at which the knife lies in the drawer. */
const lying = -0.62;

/** Draws a stage knife, whose blade slides into the handle. `pushed` is the part of the blade that has gone in. */
export function stageKnife(pen: Pen, pushed = 0): void {
  clipped(pen, roundRect(0, 0, 214, 130, 0), () => {
    pen.translate(190 * pushed, 0);
    pen.fillStyle = gradient(pen, [0, 34], [0, 86], ['#ffffff', '#cfd4ec', '#8f96bc']);
    pen.fill(shape('M 24,62 L 214,34 L 214,82 Q 110,88 24,62 Z'));
  });
  pen.fillStyle = '#d8b273';
  pen.fill(roundRect(208, 24, 18, 68, 6));
  pen.fillStyle = gradient(pen, [0, 36], [0, 82], ['#7a4a68', '#4a2848', '#341c38']);
  pen.fill(roundRect(226, 38, 106, 42, 18));
  pen.fillStyle = '#d8b273';
  for (const x of [250, 280, 310]) pen.fill(circle(x, 59, 4));
}

/** Draws the knife from near, just over the one in the drawer, and what is wrapped round it. */
function knifeInHand(pen: Pen, middle: Point, drawMore?: (pen: Pen) => void): void {
  pen.translate(...middle);
  pen.rotate(lying);
  pen.scale(1.25, 1.25);
  pen.translate(-178, -59);
  stageKnife(pen);
  drawMore?.(pen);
}

/** The ticket from the knife, with its torn edge on the right. */
function halfTicketOnStage(pen: Pen): void {
  pen.translate(340, 133);
  pen.scale(1.84, 1.84);
  halfTicket(pen, ['归月号　回程', '二号舱', '明天']);
}

/** Draws an open dictionary with a hollow in its middle. */
function openDictionary(pen: Pen): void {
  pen.fillStyle = '#8f3050';
  pen.fill(roundRect(14, 4, 552, 426, 12));
  for (const side of [-1, 1]) {
    pen.fillStyle = gradient(pen, [290, 0], [290 + side * 262, 0], ['#d8c0b4', '#fffaf0', '#f0e2d4']);
    pen.fill(
      shape(`M 290,34 Q ${290 + side * 130},12 ${290 + side * 262},30 L ${290 + side * 262},418 Q ${290 + side * 130},400 290,422 Z`),
    );
    pen.fillStyle = faded('#4a4385', 0.4);
    for (let i = 0; i < 24; i++) pen.fillRect(290 + (side > 0 ? 28 : -244), 46 + i * 15, 216 - (i % 5) * 14, 3.4);
  }
  write(pen, '壁', 62, 66, { size: 30, font: fonts.serifBold, color: '#c0406a' });
  write(pen, '隔', 516, 66, { size: 30, font: fonts.serifBold, color: '#c0406a' });
  pen.fillStyle = gradient(pen, [0, 96], [0, 380], ['#4a2c3c', '#7a5460', '#a07c78']);
  pen.fill(roundRect(140, 92, 262, 300, 4));
  pen.save();
  pen.translate(152, 106);
  notebook(pen, 238, 276);
  pen.restore();
}

function notebook(pen: Pen, w: number, h: number): void {
  pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#7f90d8', '#5a68b4', '#3f4a8c']);
  pen.fill(roundRect(0, 0, w, h, 9));
  pen.fillStyle = faded('#24204c', 0.5);
  pen.fillRect(w * 0.09, 0, w * 0.03, h);
  pen.fillStyle = '#fffaf0';
  pen.fill(roundRect(w * 0.27, h * 0.2, w * 0.56, h * 0.26, 5));
  write(pen, '左　右', w * 0.55, h * 0.335, { size: w * 0.13, font: fonts.brush, color: '#45406f' });
  pen.lineWidth = w * 0.03;
  pen.strokeStyle = '#e6c384';
  pen.stroke(shape(`M ${w * 0.93},0 L ${w * 0.93},${h}`));
}

/** An open drawer with a cloth and the handle of a knife. */
const drawer = sketch(500, 330, pen => {
  shadowed(pen, { color: faded('#0f0d2c', 0.8), blur: 18, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [0, 60], [0, 320], ['#b8849c', '#94627c', '#7a4c68']);
    pen.fill(polygon('52,58 448,58 484,304 16,304'));
  });
  pen.fillStyle = gradient(pen, [0, 70], [0, 250], ['#2b1a3c', '#4a3058']);
  pen.fill(polygon('70,72 430,72 458,252 42,252'));
  pen.fillStyle = gradient(pen, [0, 120], [0, 250], ['#5a5490', '#7a74b0']);
  pen.fill(shape('M 60,134 Q 180,116 300,138 T 442,134 L 456,250 L 44,250 Z'));
  pen.save();
  pen.translate(146, 214);
  pen.rotate(lying);
  pen.scale(0.7, 0.7);
  stageKnife(pen);
  pen.restore();
  pen.fillStyle = gradient(pen, [0, 252], [0, 312], ['#c08ca4', '#8a5a74']);
  pen.fill(roundRect(14, 252, 472, 60, 8));
  pen.fillStyle = gradient(pen, [0, 270], [0, 292], ['#fff0c8', '#c99a4a']);
  pen.fill(roundRect(196, 274, 108, 15, 7));
});

const torch = (scale: number): Recipe =>
  sketch(Math.round(161 * scale), Math.round(100 * scale), pen => {
    pen.scale(scale, scale);
    pen.translate(80, 50);
    pen.rotate(-0.16);
    shadowed(pen, { color: faded(colours.shadow, 0.7), blur: 7, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [0, -14], [0, 14], ['#8f9ae8', '#5460b0', '#333a78']);
      pen.fill(roundRect(-28, -14, 92, 28, 9));
      pen.fillStyle = gradient(pen, [0, -24], [0, 24], ['#c8d0ff', '#6a76c4', '#3c4488']);
      pen.fill(shape('M -30,-14 L -62,-26 L -62,26 L -30,14 Z'));
    });
    pen.fillStyle = '#fff3c8';
    pen.fill(ellipse(-63, 0, 6, 25));
    pen.fillStyle = '#ff9a7c';
    pen.fill(roundRect(-6, -17, 22, 8, 4));
  });

const keyOf = memoized((): Picture => uprightThing(room.pocketKey(), { width: 409, height: 393, foot: [205, 372], edge: 2.4 }));

/** The key in the lock, turned by an angle. */
const inLock = (width: number, height: number, angle: number, [x, y]: readonly [number, number]): Recipe =>
  sketch(width, height, pen => {
    glow(pen, [x, y], 90, '#ffe2a0', 0.6);
    pen.translate(x, y);
    pen.rotate(angle);
    pen.drawImage(keyOf(), 90, 0, 230, 200, -52, -12, 104, 90);
  });

const marks = {
  img_bed_click: [room.roomThings.bed, [839, 462, 640, 340]],
  img_shelf_click: [room.roomThings.shelf, [1307, 345, 310, 600]],
  img_wordrobe_click: [room.roomThings.wardrobe, [315, 276, 380, 500]],
} as const;

export default {
  ...Object.fromEntries(
    Object.entries(marks).map(([name, [things, part]]) => [`${folder}/${name}.png`, () => wanted(room.twinRoom, things, part)]),
  ),
  [`${folder}/img_cancer.jpg`]: ownFile(() => staged(room.nightStand)),
  [`${folder}/img_pillow.png`]: () => alone(room.nightStand, room.softPillow(), [1162, 274, 430, 260]),
  [`${folder}/img_bedside_table.png`]: () => alone(room.nightStand, room.alarm(), [350, 390, 220, 120]),
  [`${folder}/img_flashlight.png`]: torch(1),
  [`${folder}/pillow_quan.png`]: ring(512, 448),
  [`${folder}/light_quan.png`]: ring(398, 380),
  [`${folder}/chouti_quan.png`]: ring(422, 292),
  [`${folder}/kuang_quan.png`]: ring(402, 300),
  [`${folder}/img_kuang.png`]: front(0.5),
  [`${folder}/img_zheng_kuang.png`]: front(0.08),
  [`${folder}/img_bei_kuang.png`]: back,
  [`${folder}/img_wordrobe.jpg`]: ownFile(() => staged(room.openWardrobe)),
  [`${folder}/img_wordrobe_open.png`]: () =>
    picture(780, 360, pen => pen.drawImage(alone(room.openWardrobe, room.wardrobeDoors(), [780, 360, 1560, 720]), 0, 0, 780, 360)),
  [`${folder}/img_key.png`]: keyOf,
  [`${folder}/img_bookshelf.jpg`]: ownFile(() => staged(room.shelfWithDictionary)),
  [`${folder}/img_key_spin_one.png`]: inLock(200, 200, 0, [100, 100]),
  [`${folder}/img_key_spin_two.png`]: inLock(400, 300, 1.35, [240, 175]),
  [`${folder}/img_drawer.png`]: drawer,
  [`${folder}/img_knife.png`]: held(460, 432, pen => knifeInHand(pen, [230, 216])),
  [`${folder}/img_knife_paper.png`]: held(526, 486, pen => {
    knifeInHand(pen, [263, 243], own => {
      own.fillStyle = gradient(own, [0, 20], [0, 98], ['#d8c4c0', '#fffaf0', '#f4e8e0', '#b8a0a8']);
      own.fill(roundRect(72, 20, 124, 78, 7));
      own.fillStyle = faded('#5d52a4', 0.55);
      for (const [y, long] of [
        [38, 76],
        [52, 58],
      ] as const)
        own.fillRect(90, y, long, 5);
      own.fillStyle = faded('#c0406a', 0.6);
      own.fillRect(90, 66, 34, 5);
      inkLine(own, '72,80 130,84 196,79', 3, '#8f7a88', { start: 1, end: 1 }); // the loose edge
    });
  }),
  [`${folder}/img_paper.png`]: held(680, 266, halfTicketOnStage),
  [`${folder}/img_dictionaty.png`]: held(310, 440, pen => {
    pen.translate(16, 10);
    room.dictionary(pen, 272, 400);
  }),
  [`${folder}/img_dictionary_open.png`]: held(580, 452, openDictionary),
  [`${folder}/img_notebook.png`]: held(290, 340, pen => {
    pen.translate(19, 14);
    notebook(pen, 250, 292);
  }),
} satisfies Recipes;
