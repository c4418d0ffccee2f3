/** Objects that a story shows during a line, each in a square of 420 points. 0,0 is the middle. A new object is a row in `keepsakes`. */
import { clipped, picture, shadowed, turnedAt, type Pen, type Picture } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, crescent, ellipse, inkLine, moved, paw, polygon, roundRect, shape, type Point } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { glow, gradient, roundGradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { stand } from '../../figures/lit';
import { heroes } from '../../figures/people';
import { townspeople } from '../../figures/townspeople';
import { catFromBehind } from '../../moments/catFromBehind';
import { put } from '../../space/forms';
import { door } from '../../space/fittings';
import { key } from '../../things/clues';
import { phone } from '../../things/devices';
import { thing, uprightThing } from '../../things/studio';
import { shard, shardShapes } from '../prologue/hubFloor';
import { write } from '../recipes/letters';
import { lightOf, scene } from './scenes';

const ink = '#4a4385';
const pencil = '#6d6a80';
const brass = ['#fff3d2', '#e0b870', '#a87a40', '#f0d090'] as const;

/** Draws a sheet of worn paper. */
function paper(pen: Pen, outline: ReturnType<typeof shape>, tones: readonly string[] = ['#fffaf0', '#f3e6d8', '#d9c4c0']): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
    pen.fillStyle = gradient(pen, [-160, -120], [160, 140], tones);
    pen.fill(outline);
  });
  clipped(pen, outline, () => {
    const random = seededRandom(7);
    for (let i = 0; i < 90; i++) {
      pen.fillStyle = faded(i % 3 ? '#8a6a5c' : '#ffffff', 0.06 + random() * 0.08);
      pen.fill(ellipse((random() - 0.5) * 380, (random() - 0.5) * 380, 2 + random() * 16, 1 + random() * 5, random() * 3));
    }
  });
  pen.lineWidth = 1.6;
  pen.strokeStyle = faded('#6a4a58', 0.55);
  pen.stroke(outline);
}

/** Draws a leather glove that lies on its palm. With side -1 it is the other one of the pair. */
function glove(pen: Pen, side: 1 | -1): void {
  pen.scale(side * 1.15, 1.15);
  const fingers = shape('M -50,0 L -68,-98 M -17,-10 L -24,-132 M 17,-10 L 22,-128 M 49,0 L 64,-92 M 42,66 L 108,4');
  const palm = roundRect(-71, -34, 142, 132, 42);
  const cuff = roundRect(-64, 82, 128, 72, 16);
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
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => fill('#2a2648', 7));
  fill(gradient(pen, [-90, -140], [90, 150], ['#8a86c4', '#5f5a9c', '#453f78']), 1);
  for (const seam of ['-34,64 -36,20 -42,-16', '0,64 0,16 -2,-24', '34,64 34,20 38,-16']) inkLine(pen, seam, 4, '#332e5e');
  inkLine(pen, '-62,92 0,98 62,92', 5, '#332e5e');
  pen.fillStyle = '#e0b870';
  pen.fill(circle(40, 122, 8));
}

/** Draws the print of a cloven hoof. */
function hoofPrint(pen: Pen): void {
  for (const side of [1, -1]) {
    pen.fillStyle = gradient(pen, [0, -50], [0, 46], ['#94705a', '#6e4f40', '#a07c62']);
    pen.fill(
      shape(`M ${side * 5},-44 C ${side * 34},-40 ${side * 44},8 ${side * 32},40 C ${side * 20},54 ${side * 6},44 ${side * 5},26 Z`),
    );
  }
}

/** Draws a boat that is folded from paper. */
function foldedBoat(pen: Pen, tones: readonly string[]): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-150, -60], [150, 90], tones);
    pen.fill(shape('M -160,0 L -60,4 L 0,-112 L 60,4 L 160,0 L 92,96 L -92,96 Z'));
  });
  pen.fillStyle = faded('#8a7cb0', 0.35);
  pen.fill(shape('M 0,-112 L 60,4 L 0,8 Z M -160,0 L 0,34 L 160,0 L 92,96 L -92,96 Z'));
  inkLine(pen, '-160,0 0,36 160,0', 3, faded('#6a5a90', 0.6), { start: 1, end: 1 });
}

/** The outline of a ticket, whole or torn. The torn edge shows the needle holes of the perforation. */
function ticketOutline(tear: -1 | 0 | 1): ReturnType<typeof shape> {
  const [wide, high] = [tear ? 118 : 176, 66];
  const teeth = Array.from({ length: 17 }, (_, i): Point => [wide + (i % 2 ? -5 : 3), -high + (i * high) / 8]);
  const straight: Point[] = [
    [wide, -high],
    [wide, high],
  ];
  const right = tear > 0 ? teeth : straight;
  const left = moved(tear < 0 ? teeth : straight, (x, y) => [-x, y]).toReversed();
  return polygon([...right, ...left]);
}

function halfTicket(pen: Pen, lines: readonly [string, string, string], tear: -1 | 1 = 1): void {
  paper(pen, ticketOutline(tear), ['#fff8ea', '#f1e2d0', '#d8c0b8']);
  pen.lineWidth = 2;
  pen.strokeStyle = faded(ink, 0.7);
  pen.stroke(roundRect(-106 + (tear < 0 ? 8 : 0), -54, 204, 108, 5));
  pen.fillStyle = faded(ink, 0.16);
  pen.fill(crescent(62, 2, 40));
  write(pen, lines[0], -92, -30, { size: 27, font: fonts.serifBold, color: ink, align: 'left' });
  write(pen, lines[1], -92, 6, { size: 23, color: ink, align: 'left' });
  write(pen, lines[2], -92, 38, { size: 19, color: '#b0506c', align: 'left' });
}

function largeHalf(pen: Pen, ...ticket: [readonly [string, string, string], (-1 | 1)?]): void {
  pen.scale(1.4, 1.4);
  turnedAt(pen, [0, 0], -6, () => halfTicket(pen, ...ticket));
}

/** Writes the second half of the message. Its full stop is a small moon, as the heroine's aunt has taught her. */
function secondHalf(pen: Pen, x: number): void {
  write(pen, '别让他', x - 18, -22, { size: 40, font: fonts.brush, color: pencil });
  write(pen, '一个人来', x - 8, 24, { size: 36, font: fonts.brush, color: pencil });
  pen.fillStyle = pencil;
  pen.fill(crescent(x + 76, 34, 8));
}

function pocketWatch(pen: Pen, radius: number, [hour, minute]: readonly [number, number]): void {
  pen.lineWidth = radius * 0.07;
  pen.strokeStyle = gradient(pen, [0, -radius * 1.6], [0, 0], brass);
  pen.stroke(circle(0, -radius * 1.24, radius * 0.16));
  dial(pen, radius, [hour, minute]);
}

function dial(pen: Pen, radius: number, [hour, minute]: readonly [number, number]): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 9 }, () => {
    pen.fillStyle = gradient(pen, [-radius, -radius], [radius, radius], brass);
    pen.fill(circle(0, 0, radius * 1.08));
  });
  pen.fillStyle = roundGradient(pen, [-radius * 0.3, -radius * 0.3], radius * 1.5, ['#ffffff', '#f6efe4', '#d6c6cc']);
  pen.fill(circle(0, 0, radius * 0.9));
  for (let i = 0; i < 60; i++) {
    const angle = (i / 30) * Math.PI;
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
  for (const [turns, long, width] of [
    [(hour + minute / 60) / 12, 0.5, 0.075],
    [minute / 60, 0.74, 0.05],
  ] as const) {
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
  pen.fillStyle = '#c9506c';
  pen.fill(circle(0, 0, radius * 0.05));
  pen.fillStyle = faded('#ffffff', 0.35);
  pen.fill(ellipse(-radius * 0.36, -radius * 0.42, radius * 0.42, radius * 0.2, -0.7));
}

/** Draws the wall of the tower round the clock. */
function towerWall(pen: Pen): void {
  const wall = roundRect(-194, -194, 388, 388, 10);
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
    pen.fillStyle = gradient(pen, [-194, -194], [194, 194], ['#a9a0c8', '#847aa8', '#5c5484']);
    pen.fill(wall);
  });
  clipped(pen, wall, () => {
    pen.lineWidth = 2.4;
    pen.strokeStyle = faded('#2c2650', 0.5);
    for (let y = -194, row = 0; y < 194; y += 43, row++) for (let x = row % 2 ? -236 : -194; x < 194; x += 84) pen.strokeRect(x, y, 84, 43);
  });
}

/** Draws half-open scissors, which are also the conductor's ticket punch. */
function scissors(pen: Pen, metal: readonly string[]): void {
  for (const side of [-1, 1])
    turnedAt(pen, [0, 0], side * 13, () => {
      pen.fillStyle = gradient(pen, [-9, 0], [9, 0], metal);
      pen.fill(shape(`M ${side * -2},-74 L ${side * 9},-8 L ${side * 8},18 L ${side * -8},18 Z`));
      pen.lineWidth = 9;
      pen.strokeStyle = '#b0506c';
      pen.stroke(ellipse(side * -4, 44, 15, 22));
    });
  pen.fillStyle = '#5a4a6c';
  pen.fill(circle(0, 4, 5));
}

/** Draws a sheet of paper with some handwritten lines. */
function note(pen: Pen, lines: readonly (readonly [text: string, color?: string])[], { size = 27, high = 150 } = {}): void {
  paper(pen, roundRect(-118, -high, 236, 2 * high, 5));
  lines.forEach(([text, color = pencil], i) =>
    write(pen, text, -92, 34 - high + i * 42, { size, font: fonts.brush, color, align: 'left' }),
  );
}

/** Draws a door in the hill with the cat on its threshold. Light shines through the gap of the door. */
function guardedDoor(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, -200], [0, 190], ['#6f68b0', '#4a4488', '#2c2960']);
  pen.fill(shape('M -104,190 L -104,-80 A 104,104 0 0 1 104,-80 L 104,190 Z'));
  pen.fillStyle = gradient(pen, [-80, 0], [80, 0], ['#cfc4f4', '#9a8cd4', '#6d5fb0']);
  pen.fill(shape('M -84,190 L -84,-78 A 84,84 0 0 1 84,-78 L 84,190 Z'));
  pen.fillStyle = '#ffe9b8';
  pen.fill(crescent(4, -90, 30));
  pen.fill(circle(60, 50, 8));
  for (const strength of [1, 0.8]) glow(pen, [-84, 60], 122, '#ffe2a0', strength);
  inkLine(pen, '-85,190 -86,40 -84,-76', 9, '#fffbe6', { start: 1, end: 0.4 });
  const random = seededRandom(9);
  for (let i = 0; i < 16; i++) {
    const [x, y, size] = [-84 - random() * 100, 190 - random() * 250, 5 + random() * 15];
    pen.fillStyle = faded(i % 2 ? '#fff6dc' : '#bfe0ff', 0.85);
    pen.fill(
      polygon([
        [x, y],
        [x + size, y - size * 0.6],
        [x + size * 0.7, y + size * 0.8],
      ]),
    );
  }
  pen.translate(-6, 194);
  pen.scale(0.8, 0.8);
  catFromBehind(pen, 'sitting');
}

/** 韩照 laughs and has an undone lace, and the uniform of 秦朔 is too wide. Years in a pocket have rounded the corners. */
const partners = (): Picture =>
  picture(320, 390, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [320, 390], ['#fff8ea', '#e2d3c4']);
    pen.fill(roundRect(4, 4, 312, 382, 24));
    clipped(pen, roundRect(20, 20, 280, 318, 8), () => {
      const room = 'station_day_clear';
      pen.drawImage(scene(room)!(), -260, 0, 780, 360);
      const here = { light: lightOf(room, 400), halo: 8, posture: 'standing' } as const;
      stand(pen, townspeople.hanzhao, {
        ...{ ...here, at: [108, 20], scale: 0.208, mood: 'happy' },
        more: own => inkLine(own, '-60,1420 -110,1440 -170,1436', 9, '#fffaf0'),
      });
      stand(pen, { ...heroes[3], stout: 1.25 }, { ...here, at: [212, 34], scale: 0.2, outfit: 'uniform', mood: 'awkward' });
      pen.fillStyle = faded('#c98a52', 0.16);
      pen.fillRect(0, 0, 320, 390);
    });
  });

const solid = (pen: Pen, image: Picture): void => pen.drawImage(image, -image.width / 2, -image.height / 2);

const keepsakes: Readonly<Record<string, (pen: Pen) => void>> = {
  half_ticket: pen => largeHalf(pen, ['归月号', '二十三点零七分', '明天']),
  half_ticket_today: pen => largeHalf(pen, ['归月号', '二十三点零七分', '今天']),
  half_ticket_2: pen => largeHalf(pen, ['归月号　回程', '二号舱', '明天']),
  half_ticket_4: pen => largeHalf(pen, ['归月号　回程', '四号舱', '明天'], -1),
  half_ticket_edge: pen => {
    pen.scale(1.4, 1.4);
    turnedAt(pen, [-8, 0], -4, () => {
      halfTicket(pen, ['归月号', '二十三点零七分', '明天']);
      pen.fillStyle = '#3a3264';
      for (let i = 0; i < 9; i++) pen.fill(circle(106, -58 + i * 14.5, 2.2));
    });
  },
  /** The ticket is seen from behind, so its torn edge is on the other side. */
  half_ticket_back: pen => {
    pen.scale(1.4, 1.4);
    turnedAt(pen, [0, 0], 4, () => {
      paper(pen, ticketOutline(-1), ['#f6ecdf', '#e8d6c8', '#cdb4b0']);
      secondHalf(pen, 6);
    });
  },
  whole_ticket: pen => {
    pen.scale(1.12, 1.12);
    turnedAt(pen, [0, 0], -5, () => {
      paper(pen, ticketOutline(0), ['#f6ecdf', '#e8d6c8', '#cdb4b0']);
      // The holes along the tear of both halves match.
      pen.fillStyle = faded('#5a3a4c', 0.75);
      for (let i = 0; i < 9; i++) pen.fill(circle(-2 + (i % 2), -60 + i * 15, 2));
      inkLine(pen, '0,-66 -2,-20 1,20 0,66', 1.6, faded('#6a4a58', 0.6), { start: 1, end: 1 });
      write(pen, '我要是', -92, -22, { size: 40, font: fonts.brush, color: pencil });
      write(pen, '忘了，', -82, 24, { size: 40, font: fonts.brush, color: pencil });
      // A hole in the shape of a moon, from the conductor's ticket punch.
      pen.fillStyle = '#4a3a68';
      pen.fill(crescent(-158, -46, 9));
      secondHalf(pen, 88);
    });
  },
  four_tickets: pen => {
    for (const [x, y, tilt, cabin] of [
      [-70, -74, -16, '一'],
      [74, -62, 12, '三'],
      [-66, 74, 9, '五'],
      [72, 82, -10, '七'],
    ] as const)
      turnedAt(pen, [x, y], tilt, () => {
        pen.scale(0.78, 0.78);
        halfTicket(pen, ['归月号', `${cabin}号舱`, '明天'], x < 0 ? 1 : -1);
      });
  },
  /** An old coat on the post of a lamp at the quay. */
  old_coat: pen => {
    pen.fillStyle = gradient(pen, [-14, 0], [14, 0], ['#6a86a8', '#34506e', '#1f3450']);
    pen.fill(roundRect(-13, -190, 26, 380, 6));
    inkLine(pen, '0,-132 16,-140 26,-128', 7, '#e0b870', { start: 1, end: 1 });
    const body = shape(
      'M -4,-128 C 20,-132 34,-120 52,-104 C 80,-84 92,-10 96,70 L 66,76 L 60,-10 L 68,150 L -66,150 L -58,-10 L -66,76 L -94,68 C -90,-12 -76,-86 -50,-104 C -34,-118 -22,-128 -4,-128 Z',
    );
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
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
  },
  watch: pen => {
    pen.translate(0, 26);
    pocketWatch(pen, 122, [9, 4]);
  },
  clock_hand: pen => {
    towerWall(pen);
    dial(pen, 148, [11, 7]);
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
  bean_ladder: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 14, down: 7 }, () => {
      pen.fillStyle = gradient(pen, [-70, 0], [70, 0], ['#d8a878', '#a87850', '#c9986a']);
      for (let rung = 0; rung < 9; rung++) pen.fillRect(-58, -118 + rung * 36, 116, 11);
      for (const x of [-70, 54]) pen.fill(roundRect(x, -146, 16, 346, 5));
    });
    const random = seededRandom(5);
    const vine = (up: number): Point => [Math.sin(up * 15) * 62, 184 - up * 356];
    inkLine(pen, Array.from({ length: 60 }, (_, i) => vine(i / 59).join()).join(' '), 5, '#3f7450', { start: 1, end: 0.4 });
    for (let i = 0; i < 46; i++) {
      const [x, y] = vine(i / 45);
      turnedAt(pen, [x, y], random() * 360, () => {
        pen.fillStyle = gradient(pen, [0, 0], [30, 0], ['#3f7f54', i % 2 ? '#8fc47a' : '#6fae6c']);
        pen.fill(shape('M 0,0 C 6,-16 22,-15 32,0 C 22,15 6,16 0,0 Z'));
      });
      if (i % 5 === 2) inkLine(pen, `${x},${y} ${x + 5},${y + 22} ${x + 1},${y + 46}`, 8, '#a8d488', { start: 0.5, end: 0.4 });
    }
  },
  /** An old radio below an embroidered cloth. Its cord has burnt through. */
  radio: pen => {
    for (const strand of ['122,146 106,140', '122,146 104,150']) inkLine(pen, strand, 4, '#e0a070', { start: 1, end: 0.5 });
    inkLine(pen, '140,92 176,112 166,140 120,146', 9, '#2a2440', { start: 1, end: 1 });
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
      pen.fillStyle = gradient(pen, [0, -90], [0, 116], ['#c08a62', '#94604a', '#6a4240']);
      pen.fill(roundRect(-158, -92, 316, 204, 26));
    });
    pen.fillStyle = gradient(pen, [0, -40], [0, 84], ['#e8cfa4', '#c8a478']);
    pen.fill(roundRect(-136, -30, 158, 118, 14));
    for (let x = -124; x < 18; x += 12) inkLine(pen, `${x},-20 ${x},78`, 3, faded('#6a4240', 0.6), { start: 1, end: 1 });
    pen.fillStyle = '#fff0cc';
    pen.fill(roundRect(38, -26, 98, 46, 6));
    for (let x = 48; x < 132; x += 12) inkLine(pen, `${x},-16 ${x},${x % 24 ? -6 : 0}`, 2.4, '#6a4240', { start: 1, end: 1 });
    inkLine(pen, '98,-22 98,16', 3.4, '#c9506c', { start: 1, end: 1 });
    for (const x of [62, 112]) {
      pen.fillStyle = roundGradient(pen, [x - 6, 50], 26, brass);
      pen.fill(circle(x, 56, 20));
    }
    const cloth = shape(
      'M -124,-98 L 124,-98 L 120,-52 Q 100,-32 80,-52 Q 60,-32 40,-52 Q 20,-32 0,-52 Q -20,-32 -40,-52 Q -60,-32 -80,-52 Q -100,-32 -120,-52 Z',
    );
    shadowed(pen, { color: faded('#2a1a2c', 0.5), blur: 8, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [0, -100], [0, -36], ['#ffffff', '#efe4f0']);
      pen.fill(cloth);
    });
    for (const [x, color] of [
      [-78, '#c9506c'],
      [0, '#6f8fd0'],
      [78, '#c9506c'],
    ] as const) {
      inkLine(pen, `${x - 26},-68 ${x},-60 ${x + 26},-68`, 3, '#6fae6c');
      pen.fillStyle = color;
      for (let petal = 0; petal < 5; petal++) pen.fill(circle(x + Math.sin(petal * 1.257) * 8, -74 - Math.cos(petal * 1.257) * 8, 5.4));
      pen.fillStyle = '#ffd98a';
      pen.fill(circle(x, -74, 4));
    }
  },
  ticket_and_watch: pen => {
    turnedAt(pen, [-46, 66], -9, () => halfTicket(pen, ['归月号', '二十三点零七分', '明天']));
    turnedAt(pen, [84, -62], 14, () => pocketWatch(pen, 82, [3, 28]));
  },
  left_glove: pen => glove(pen, 1),
  right_glove: pen => glove(pen, -1),
  /** The back of a coat at the waist, with two prints of mud. */
  hoof_prints: pen => {
    const cloth = circle(0, 0, 186);
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
      pen.fillStyle = gradient(pen, [-150, -150], [150, 160], ['#5d5a92', '#444177', '#322f5e']);
      pen.fill(cloth);
    });
    clipped(pen, cloth, () => {
      inkLine(pen, '0,-190 3,0 0,190', 4, '#25224a', { start: 1, end: 1 });
      for (const fold of ['-170,-60 -120,-84 -60,-92', '172,-40 124,-74 70,-86', '-150,110 -90,124 -40,118', '150,120 96,132 48,122'])
        inkLine(pen, fold, 9, faded('#25224a', 0.6));
    });
    const random = seededRandom(19);
    for (const side of [1, -1])
      turnedAt(pen, [side * 88, 12], side * 12, () => {
        hoofPrint(pen);
        for (let i = 0; i < 14; i++) pen.fill(circle((random() - 0.5) * 104, (random() - 0.5) * 130, 1 + random() * 4));
      });
    pen.lineWidth = 5;
    pen.strokeStyle = faded('#e8e0ff', 0.75);
    pen.stroke(cloth);
  },
  coin: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-110, -110], [110, 110], brass);
      pen.fill(circle(0, 0, 116));
    });
    pen.fillStyle = roundGradient(pen, [-40, -40], 170, ['#f3d398', '#c99a58', '#8a6038']);
    pen.fill(circle(0, 0, 100));
    // Letters that were scratched in with a knife.
    for (const [dx, color] of [
      [1.6, faded('#fff3d2', 0.8)],
      [0, '#5c3c28'],
    ] as const) {
      pen.fillStyle = color;
      pen.fill(ellipse(-22 + dx, 38 + dx, 21, 15, -0.4));
      inkLine(pen, `${-4 + dx},${34 + dx} ${2 + dx},-10 ${-2 + dx},-56`, 8, color, { start: 1, end: 0.6 });
      inkLine(pen, `${-2 + dx},-56 ${24 + dx},-42 ${38 + dx},-14`, 9, color, { start: 1 });
    }
  },
  partners: pen => turnedAt(pen, [0, 0], -4, () => solid(pen, partners())),
  paper_moon: pen => turnedAt(pen, [0, 0], -12, () => paper(pen, crescent(8, 0, 88), ['#ffffff', '#f4ecff', '#cdbfe8'])),
  key_7: pen => {
    turnedAt(pen, [0, -14], -32, () => solid(pen, thing([key()], { width: 400, height: 220, foot: [200, 110], down: 60, shadow: false })));
    // A plate with a number, in the bow of the key.
    turnedAt(pen, [-100, 44], -32, () => {
      pen.fillStyle = gradient(pen, [-36, -30], [36, 30], brass);
      pen.fill(ellipse(0, 0, 46, 33));
      pen.lineWidth = 2.4;
      pen.strokeStyle = '#5a3a24';
      pen.stroke(ellipse(0, 0, 46, 33));
    });
    write(pen, '七', -100, 45, { size: 44, font: fonts.serifBold, color: '#5a3a24' });
  },
  door_7: pen => {
    solid(
      pen,
      uprightThing([put(door(1, { color: '#9a4f62', frame: '#d8b273', high: 2 }), [0, 0, 0], { size: 1.9 })], {
        width: 400,
        height: 420,
        foot: [200, 408],
      }),
    );
    pen.fillStyle = gradient(pen, [-50, -70], [50, -30], brass);
    pen.fill(roundRect(-52, -76, 104, 44, 6));
    write(pen, '阮月', 0, -53, { size: 28, font: fonts.serifBold, color: '#5a3a24' });
  },
  tape_label: pen =>
    turnedAt(pen, [0, 0], -5, () => {
      shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
        pen.fillStyle = gradient(pen, [-160, -100], [160, 100], ['#5d588f', '#38345f', '#25224a']);
        pen.fill(roundRect(-164, -104, 328, 208, 14));
      });
      pen.fillStyle = gradient(pen, [0, -90], [0, 40], ['#fffaf0', '#efe0d4']);
      pen.fill(roundRect(-146, -90, 292, 134, 7));
      pen.fillStyle = '#d8607c';
      pen.fillRect(-146, -46, 292, 7);
      write(pen, '明天录', 0, -66, { size: 36, font: fonts.brush, color: ink });
      pen.fillStyle = '#2a2750';
      pen.fill(roundRect(-90, -28, 180, 54, 27));
      for (const x of [-60, 60]) {
        pen.fillStyle = '#f4efff';
        pen.fill(circle(x, -1, 19));
        pen.fillStyle = '#2a2750';
        for (let i = 0; i < 6; i++) pen.fill(circle(x + Math.cos(i * 1.047) * 13, -1 + Math.sin(i * 1.047) * 13, 3.4));
      }
    }),
  phone: pen => {
    const home = picture(220, 220, own => {
      own.fillStyle = gradient(own, [0, 0], [60, 220], ['#45427c', '#8a72bd', '#e5a8b4']);
      own.fillRect(0, 0, 220, 220);
      own.fillStyle = '#fff0c8';
      own.fill(crescent(116, 110, 60));
    });
    const image = uprightThing([phone({ portrait: home, name: '家里' })], { width: 400, height: 740, foot: [200, 720] });
    turnedAt(pen, [0, 0], 9, () => pen.drawImage(image, -108, -200, 216, 400));
  },
  mirror_shard: pen => {
    pen.scale(2.5, 2.5);
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 10, down: 5 }, () =>
      shard(
        pen,
        moved(shardShapes[0], (x, y) => [x, y * 1.7]),
        true,
      ),
    );
    glow(pen, [0, 0], 50, '#ffd98a', 0.8);
    // The small figure of a person, reflected in the shard.
    pen.fillStyle = faded('#3a2f6c', 0.85);
    pen.fill(circle(2, -13, 3.4));
    pen.fill(shape('M 2,-10 L 6,0 L 11,15 L -7,15 L -2,0 Z'));
  },
  three_threads: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-140, -80], [140, 90], ['#ffffff', '#eceafa', '#bdb8dc']);
      pen.fill(ellipse(0, 10, 172, 112));
    });
    pen.lineWidth = 3;
    pen.strokeStyle = faded('#8d86c8', 0.6);
    pen.stroke(ellipse(0, 6, 132, 80));
    for (const y of [-28, 0, 28]) inkLine(pen, `-74,${y} -20,${y - 5} 40,${y + 4} 76,${y - 1}`, 4.4, '#1d1b33', { start: 1, end: 1 });
    turnedAt(pen, [128, 96], 38, () => scissors(pen, ['#ffffff', '#c9cfe4', '#8088a8']));
  },
  last_report: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(pen, roundRect(-152, -186, 304, 372, 5));
      // The folds of a sheet of paper that was folded very small.
      for (const fold of ['-152,-62 0,-60 152,-63', '-152,62 0,64 152,61', '-2,-186 0,0 -1,186'])
        inkLine(pen, fold, 2.4, faded('#6a4a58', 0.28), { start: 1, end: 1 });
      [
        '六，搭档秦朔不在现场。',
        '是我安排的。',
        '他锅里还炖着东西。',
        '我请阮女士拦他一下。',
        '手铐挂右边，',
        '是我告诉她的。',
        '七，茶来了。有桂花。',
        '先写到这儿。',
      ].forEach((line, i) =>
        write(pen, line, line.startsWith('六') || line.startsWith('七') ? -136 : -96, -160 + i * 29 + (i > 5 ? 8 : 0), {
          ...{ size: 23, font: fonts.brush, color: '#4a62c0', align: 'left' },
        }),
      );
    }),
  receipt: pen =>
    turnedAt(pen, [0, 0], 4, () => {
      note(pen, [['签　收　单', ink], ['旅客：一名'], ['经手人：'], ['收件人：'], ['　＿＿＿＿']], { high: 150 });
      pen.fillStyle = faded('#b0506c', 0.85);
      pen.fill(paw(46, -32, 50));
    }),
  old_programme: pen =>
    turnedAt(pen, [0, 0], -3, () => note(pen, [['老剧院', ink], ['今晚节目：'], ['手风琴独奏'], ['　　陆鸣山', ink]], { high: 118 })),
  green_scarf: pen => {
    // The scarf is folded three times, with the fold on the left and the fringes on the right.
    for (const [x, y, color] of [
      [8, 74, '#4a6f57'],
      [0, 18, '#5f8a6c'],
      [-8, -38, '#7ba67f'],
    ] as const)
      turnedAt(pen, [x, y], 0, () => {
        for (let fringe = -20; fringe < 26; fringe += 9)
          inkLine(pen, `146,${fringe} 172,${fringe + 3} 186,${fringe + 12}`, 5, color, { start: 1, end: 0.6 });
        const band = shape('M -136,-30 C -60,-40 60,-38 150,-28 L 150,32 C 60,40 -60,42 -136,34 C -172,30 -172,-26 -136,-30 Z');
        shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 14, down: 7 }, () => {
          pen.fillStyle = color;
          pen.fill(band);
        });
        for (let rib = -20; rib < 30; rib += 12)
          inkLine(pen, `-146,${rib} 0,${rib - 3} 146,${rib}`, 3, faded('#e2f0dc', 0.32), { start: 1, end: 1 });
      });
  },
  soy_sauce: pen => {
    const bottle = shape(
      'M -22,-150 L 22,-150 L 22,-96 C 22,-58 62,-52 62,-8 L 62,150 Q 62,168 44,168 L -44,168 Q -62,168 -62,150 L -62,-8 C -62,-52 -22,-58 -22,-96 Z',
    );
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
      pen.fillStyle = gradient(pen, [-62, 0], [62, 0], ['#7c4636', '#40201f', '#2c141a', '#643428']);
      pen.fill(bottle);
      pen.fillStyle = gradient(pen, [-28, 0], [28, 0], ['#f08494', '#cf4660', '#9c2c48']);
      pen.fill(roundRect(-28, -180, 56, 38, 8));
    });
    pen.fillStyle = gradient(pen, [-62, 0], [62, 0], ['#fffaf0', '#f3e6d8', '#d9c4c0']);
    pen.fillRect(-62, 14, 124, 100);
    write(pen, '酱油', 0, 66, { size: 46, font: fonts.serifBold, color: '#9c2c48' });
    inkLine(pen, '-15,-134 -15,-92 -44,-40 -49,6', 6, faded('#ffffff', 0.5));
  },
  paper_boat: pen => {
    foldedBoat(pen, ['#ffffff', '#f1e8f4', '#c3b6d8']);
    for (const y of [56, 72]) inkLine(pen, `-70,${y} 0,${y + 4} 64,${y}`, 2.4, faded(ink, 0.4), { start: 1, end: 1 });
  },
  /** A boat that is folded from an old bill. */
  bill_boat: pen => {
    foldedBoat(pen, ['#fff3c4', '#ecd08a', '#c39a58']);
    for (const y of [56, 72]) inkLine(pen, `-70,${y} 0,${y + 4} 64,${y}`, 2.4, faded(ink, 0.4), { start: 1, end: 1 });
  },
  /** Three boats, folded from the wrappers of sugar lumps. */
  wrapper_boats: pen => {
    for (const [x, y, tilt, tones] of [
      [-88, -76, -8, ['#fff0f4', '#f7bccb', '#d98aa6']],
      [92, -28, 7, ['#fffbe8', '#f6dc9c', '#d8ad66']],
      [-28, 92, -3, ['#f0fff8', '#b4e2d0', '#7cb8a6']],
    ] as const)
      turnedAt(pen, [x, y], tilt, () => {
        pen.scale(0.56, 0.56);
        foldedBoat(pen, tones);
      });
  },
  moon_window: pen => {
    pen.fillStyle = gradient(pen, [0, -170], [0, 170], ['#171a4c', '#3f4494', '#a992d0']);
    pen.fill(roundRect(-140, -170, 280, 340, 8));
    glow(pen, [20, -30], 170, '#fff0c8', 0.8);
    pen.fillStyle = roundGradient(pen, [0, -54], 110, ['#fffdf0', '#ffeec2', '#e9cfa5']);
    pen.fill(circle(20, -30, 76));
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
  moon_door_light: guardedDoor,
  /** An elephant from behind, with the number plate of a car. */
  elephant: pen => {
    const hide = ['#b9b6d6', '#8f8bb4', '#5f5b88'] as const;
    const part = (form: ReturnType<typeof shape>): void => {
      pen.fillStyle = gradient(pen, [-130, -170], [130, 180], hide);
      pen.fill(form);
      pen.lineWidth = 4;
      pen.strokeStyle = '#3c3863';
      pen.stroke(form);
    };
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
      for (const side of [-1, 1]) part(ellipse(side * 126, -84, 58, 84, side * -0.24));
      part(ellipse(0, -136, 84, 50));
      part(
        shape(
          'M -126,30 C -146,-96 -84,-150 0,-150 C 84,-150 146,-96 126,30 L 118,180 Q 80,192 42,180 L 36,92 Q 0,72 -36,92 L -42,180 Q -80,192 -118,180 Z',
        ),
      );
    });
    for (const fold of ['-104,-30 -92,40 -60,84', '104,-30 92,40 60,84', '-100,130 -80,138 -56,132', '100,130 80,138 56,132'])
      inkLine(pen, fold, 5, faded('#3c3863', 0.6));
    pen.fillStyle = '#f4eee6';
    for (const x of [-102, -80, -58, 58, 80, 102]) pen.fill(ellipse(x, 178, 9, 7));
    inkLine(pen, '0,-112 34,-84 66,-30 62,36', 15, '#3c3863', { start: 1, end: 0.5 });
    inkLine(pen, '0,-112 34,-84 66,-30 62,36', 9, hide[1], { start: 1, end: 0.5 });
    inkLine(pen, '62,28 70,54 60,78', 16, '#3c3863', { start: 0.6, end: 0.2 });
    turnedAt(pen, [-22, -6], -5, () => {
      pen.fillStyle = '#3f64b0';
      pen.fill(roundRect(-66, -25, 132, 50, 7));
      pen.lineWidth = 3;
      pen.strokeStyle = '#f4f8ff';
      pen.stroke(roundRect(-61, -20, 122, 40, 4));
      write(pen, '月丘·108', 0, 0, { size: 24, font: fonts.serifBold, color: '#ffffff' });
    });
  },
  egg: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 10 }, () => {
      pen.fillStyle = roundGradient(pen, [-34, -44], 210, ['#fffaf2', '#f6dcc4', '#d8a88c', '#a87468']);
      pen.fill(shape('M 0,-124 C 62,-124 96,-34 96,22 A 96,92 0 0 1 -96,22 C -96,-34 -62,-124 0,-124 Z'));
    });
  },
  lunch_box: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-160, 0], [160, 0], ['#b8c0d8', '#f2f4fb', '#a4acc8', '#7c84a6']);
      pen.fill(roundRect(-150, -30, 300, 120, 30));
      pen.fillStyle = gradient(pen, [-160, 0], [160, 0], ['#d0d6e8', '#ffffff', '#bcc4dc', '#949cbc']);
      pen.fill(roundRect(-160, -72, 320, 62, 20));
    });
    inkLine(pen, '-154,-10 0,-8 154,-10', 3, faded('#4a4e72', 0.7), { start: 1, end: 1 });
    for (const x of [-96, 74]) {
      pen.fillStyle = gradient(pen, [x, -30], [x + 22, 26], ['#f2f4fb', '#8088aa']);
      pen.fill(roundRect(x, -32, 22, 56, 6));
    }
  },
  /** A piece of the plaster from 秦朔's arm, with what the heroine has written on its inner side. */
  plaster: pen => {
    turnedAt(pen, [0, 0], -5, () => {
      paper(pen, shape('M -178,-84 L -120,-96 L 20,-88 L 172,-98 L 184,-20 L 174,88 L 40,80 L -90,94 L -184,82 L -176,10 Z'), [
        '#ffffff',
        '#f0eef4',
        '#cfccdc',
      ]);
      write(pen, '二月初一别来', 0, -26, { size: 46, font: fonts.brush, color: pencil });
      write(pen, '在家等着', -14, 36, { size: 46, font: fonts.brush, color: pencil });
      pen.fillStyle = pencil;
      pen.fill(crescent(96, 48, 9));
    });
  },
  /** Two people have walked side by side through the snow. */
  footprints: pen => {
    const snow = shape(
      'M -150,-168 C -80,-204 60,-196 132,-172 C 196,-150 200,-60 186,14 C 206,96 176,172 104,180 C 30,200 -74,200 -138,176 C -204,140 -190,60 -184,-6 C -206,-80 -196,-146 -150,-168 Z',
    );
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
      pen.fillStyle = gradient(pen, [-150, -180], [150, 180], ['#ffffff', '#eef1fc', '#cdd6f0']);
      pen.fill(snow);
    });
    pen.fillStyle = gradient(pen, [0, -180], [0, 180], ['#8f9ac8', '#a8b2da']);
    for (const [x, size] of [
      [-78, 0.78],
      [76, 1],
    ] as const)
      for (let step = 0; step < 4; step++) {
        const [left, top] = [x + (step % 2 ? 22 : -22) * size, -130 + step * 86];
        pen.fill(ellipse(left, top, 15 * size, 25 * size));
        pen.fill(ellipse(left, top + 40 * size, 11 * size, 11 * size));
      }
  },
  lighthouse_bulb: pen => {
    glow(pen, [0, -40], 200, '#ffe2a0', 0.9);
    pen.fillStyle = roundGradient(pen, [-30, -76], 170, [faded('#ffffff', 0.95), faded('#fff0c8', 0.75), faded('#f0c080', 0.6)]);
    pen.fill(shape('M -46,84 C -46,40 -106,20 -106,-50 A 106,106 0 0 1 106,-50 C 106,20 46,40 46,84 Z'));
    inkLine(pen, '-26,70 -30,-6 -14,-40 0,-12 14,-40 30,-6 26,70', 4, '#c9703c', { start: 1, end: 1 });
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 16, down: 8 }, () => {
      pen.fillStyle = gradient(pen, [-60, 0], [60, 0], brass);
      pen.fill(shape('M -54,82 L 54,82 L 50,160 Q 46,186 0,188 Q -46,186 -50,160 Z'));
    });
    pen.fillStyle = faded('#6a4626', 0.5);
    for (const y of [132, 148, 164]) pen.fillRect(-51, y, 102, 4);
    write(pen, '月丘灯塔·一号', 0, 108, { size: 15, font: fonts.serifBold, color: '#5a3a24' });
  },
  ticket_window: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-160, -170], [160, 170], ['#a8736c', '#7c4f5c', '#54344a']);
      pen.fill(roundRect(-166, -176, 332, 340, 12));
    });
    pen.fillStyle = gradient(pen, [0, -120], [0, 90], ['#fff0c8', '#ffc27a', '#b0704c']);
    pen.fill(roundRect(-128, -104, 256, 196, 6));
    glow(pen, [0, 0], 180, '#ffd08a', 0.6);
    pen.fillStyle = gradient(pen, [0, -140], [0, -70], ['#8d5f68', '#5f3c50']);
    pen.fill(roundRect(-128, -120, 256, 62, 4));
    write(pen, '售　票', 0, -146, { size: 32, font: fonts.serifBold, color: '#ffe9b8' });
    // The bits of paper from the ticket punch: a heap of small moons.
    const random = seededRandom(12);
    for (let i = 0; i < 46; i++) {
      pen.fillStyle = mix('#fffaf0', '#d9c4c0', random());
      const x = (random() + random() - 1) * 100;
      pen.fill(crescent(x, 84 - random() * (64 - Math.abs(x) * 0.5), 8 + random() * 4));
    }
    turnedAt(pen, [-74, 44], -58, () => scissors(pen, brass));
    pen.fillStyle = gradient(pen, [0, 88], [0, 124], ['#c99a7c', '#7c4f4c']);
    pen.fill(roundRect(-150, 88, 300, 30, 6));
  },
};

const side = 420;
/** A version of the picture with the object on the right, for objects that are shown beside the middle of the stage. */
const aside = { ending: '_aside', width: side + 2 * 390 };

export function keepsake(name: string): (() => Picture) | undefined {
  const isAside = name.endsWith(aside.ending);
  const draw = keepsakes[isAside ? name.slice(0, -aside.ending.length) : name];
  const width = isAside ? aside.width : side;
  return (
    draw &&
    ((): Picture =>
      picture(width, side, pen => {
        pen.translate(width - side / 2, side / 2);
        glow(pen, [0, 0], side * 0.49, '#ffe8bd', 0.5);
        draw(pen);
      }))
  );
}
