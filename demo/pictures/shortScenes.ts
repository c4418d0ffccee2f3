/**
 * Pictures of short interactive scenes: a bell in the dark, a film on a phone, a flashlight, a comic strip, seven cups of tea, a parcel on
 * the water.
 */
import type { CanvasGradient } from '@napi-rs/canvas';
import { blurred, clipped, newPen, picture, shadowed, type Pen, type Picture } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, crescent, ellipse, inkLine, paw, polygon, roundRect, shape, spark, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { outOfFocus } from '../draw/layers';
import { glow, gradient, lightRim, roundGradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import { seededRandom } from '../draw/random';
import { sittingCat } from '../figures/cat';
import type { Person } from '../figures/people';
import { drawPosed, posed, type Posed } from '../figures/posed';
import { drawPuppet } from '../figures/puppet';
import { townspeople } from '../figures/townspeople';
import { shipUnderMoon } from '../moments/shipAtNight';
import type { Recipe, Recipes } from '../pack/recipe';
import { box, flat, put, together } from '../space/forms';
import { clouded, wood } from '../space/paints';
import { cupOf } from '../things/coffee';
import { staged } from '../things/stageSet';
import { thing } from '../things/studio';
import { button } from './recipes/buttons';
import { drawEmoji } from './recipes/icons';
import { write } from './recipes/letters';
import { paintPaper } from './recipes/panels';
import { paintPhone } from './recipes/phoneScreen';
import { sketch } from './recipes/sketch';
import { place } from './scenes';
import { lightAt } from './scenes/light';
import { landing } from './scenes/landing';
import { scene } from './stories/scenes';

const [wide, high] = [1560, 720];
const folder = (name: string): string => `active_new/${name}`;

// A bell in the dark

const dial = (size: number, draw: (pen: Pen, middle: number) => void): Recipe => sketch(size, size, pen => draw(pen, size / 2));
const ticks = (pen: Pen, middle: number, radius: number, count: number, long: number, tone: string): void => {
  pen.strokeStyle = tone;
  for (let i = 0; i < count; i++) {
    const [x, y] = [Math.sin((i / count) * Math.PI * 2), -Math.cos((i / count) * Math.PI * 2)];
    pen.lineWidth = i % 5 ? 2 : 4;
    pen.stroke(shape(`M ${middle + x * radius},${middle + y * radius} L ${middle + x * (radius - long)},${middle + y * (radius - long)}`));
  }
};

const bell = sketch(260, 260, pen => {
  glow(pen, [130, 130], 128, '#ffe2a0', 0.5);
  pen.fillStyle = roundGradient(pen, [116, 108], 120, ['#6a66a8', '#3d3a72', '#24224a']);
  pen.fill(circle(130, 130, 96));
  pen.lineWidth = 5;
  pen.strokeStyle = gradient(pen, [40, 40], [220, 220], ['#fff3d2', '#d8b273', '#fbe7b8', '#b98f52']);
  pen.stroke(circle(130, 130, 96));
  pen.fillStyle = gradient(pen, [80, 60], [180, 170], ['#fff6d8', '#f4cd85', '#b9803c']);
  pen.fill(shape('M 130,62 Q 138,62 139,72 Q 170,80 172,122 L 178,152 L 82,152 L 88,122 Q 90,80 121,72 Q 122,62 130,62 Z'));
  pen.fill(circle(130, 164, 11));
  write(pen, '四床', 130, 203, { size: 22, font: fonts.serifBold, color: '#fff3d2' });
});

/** The dark corridor in which the bell rings. */
const instruction: Recipe = () => {
  const pen = newPen(wide, high);
  pen.drawImage(outOfFocus(place('hospital'), 7), 0, 0);
  pen.fillStyle = roundGradient(pen, [780, 350], 900, [faded('#0b0a1c', 0.62), faded('#0b0a1c', 0.86), '#0b0a1c']);
  pen.fillRect(0, 0, wide, high);
  return pen.canvas;
};

// A film on a phone

const film = memoized((): Picture => {
  const pen = newPen(wide, high);
  pen.drawImage(staged(landing()), -82, -60, 2340, 1080);
  pen.globalCompositeOperation = 'multiply';
  pen.fillStyle = gradient(pen, [0, 0], [wide, 0], ['#1c1c3c', '#2c2c58', '#4a4a80', '#34345c']);
  pen.fillRect(0, 0, wide, high);
  pen.globalCompositeOperation = 'source-over';
  const random = seededRandom(4);
  pen.fillStyle = faded('#cfd4ff', 0.06);
  for (let y = 0; y < high; y += 4) pen.fillRect(0, y, wide, 1);
  for (let i = 0; i < 900; i++) pen.fillRect(random() * wide, random() * high, 2, 2);
  return pen.canvas;
});

/** Draws a dark person, lit only along the edge. */
function unlit(width: number, height: number, person: Person, pose: Posed, { at, scale }: { at: Point; scale: number }): Picture {
  const figure = newPen(width, height);
  figure.translate(...at);
  figure.scale(scale, scale);
  drawPosed(figure, person, pose);
  figure.resetTransform();
  figure.globalCompositeOperation = 'source-atop';
  figure.fillStyle = faded('#14122c', 0.88);
  figure.fillRect(0, 0, width, height);
  figure.globalCompositeOperation = 'source-over';
  lightRim(figure.canvas, { color: '#ffe2b0', alpha: 0.5, side: 1, width: 1 });
  return figure.canvas;
}

/** A visitor with short hair and a paper bag. */
const visitor: Recipe = () =>
  picture(240, 400, pen => {
    pen.drawImage(film(), -1118, -202);
    blurred(pen, 14, () => {
      pen.fillStyle = faded('#ffe2a8', 0.6);
      pen.fill(ellipse(120, 220, 74, 150));
    });
    pen.drawImage(unlit(240, 400, townspeople.ruanyue, { posture: 'clasped' }, { at: [120, 78], scale: 0.38 }), 0, 0);
    pen.fillStyle = gradient(pen, [80, 250], [170, 350], ['#c8a078', '#7a5640', '#3c2a38']);
    pen.fill(polygon('88,262 97,255 107,262 118,255 129,262 140,255 150,262 154,344 86,344'));
  });

const bagOnFloor: Recipe = () =>
  picture(433, 828, pen => {
    wood('#5c4468', { board: 90 })(pen, 433, 828);
    pen.fillStyle = gradient(pen, [0, 0], [0, 828], ['#0c0b1c', faded('#0c0b1c', 0.3), faded('#0c0b1c', 0.75)]);
    pen.fillRect(0, 0, 433, 828);
    glow(pen, [216, 420], 320, '#ffd9a0', 0.35);
    shadowed(pen, { color: '#000000', blur: 26, down: 14 }, () => {
      pen.fillStyle = gradient(pen, [110, 300], [320, 560], ['#e8c49a', '#c09468', '#8a6244']);
      pen.fill(polygon('116,300 140,284 168,302 198,286 230,304 262,286 292,302 318,288 326,560 108,560'));
    });
    pen.fillStyle = '#8a5a3c';
    pen.fill(paw(217, 400, 84));
    write(pen, '猫　粮', 217, 490, { size: 40, font: fonts.brush, color: '#5a3428' });
  });

const phoneHole = (width: number, height: number, hole: readonly [number, number, number, number]): Recipe =>
  sketch(width, height, pen => {
    paintPhone(pen, [4, 2, width - 8, height - 10], () => {});
    pen.resetTransform();
    pen.globalCompositeOperation = 'destination-out';
    pen.fill(roundRect(...hole, 30));
  });

const bar = (draw: (pen: Pen) => void): Recipe =>
  sketch(34, 34, pen => {
    pen.fillStyle = '#ffffff';
    draw(pen);
  });

/** A person in black under street lamps, with the heroine's phone. */
const inBlack: Recipe = () => {
  const pen = newPen(wide, high);
  pen.drawImage(place('street'), 0, 0);
  blurred(pen, 5, () => {
    pen.fillStyle = faded('#0c0a20', 0.6);
    pen.fill(ellipse(1238, 638, 62, 9));
  });
  const pose = { posture: 'fromBehind', outfit: 'dockCoat' } as const;
  pen.drawImage(unlit(300, 460, townspeople.mingshan, pose, { at: [150, 40], scale: 0.265 }), 1088, 215);
  return pen.canvas;
};

// A flashlight

const brass = ['#7a5830', '#fff0c8', '#c89248', '#6a4a28'] as const;

/** Draws a pane of the lighthouse lens between two bars: a round glass with rings of prisms. Panes at the sides are seen at an angle. */
function pane(pen: Pen, left: number, right: number): void {
  const [x, narrow] = [(left + right) / 2, (right - left) / 290];
  clipped(pen, roundRect(left, 44, right - left, 632, 0), () => {
    pen.fillStyle = '#28436e';
    pen.fillRect(left, 0, right - left, high);
    for (let radius = 420; radius > 60; radius -= 36) {
      const prism = ellipse(x, 360, radius * narrow, radius);
      pen.fillStyle = gradient(
        pen,
        [x - radius * 0.5, 360 - radius],
        [x + radius * 0.5, 360 + radius],
        ['#f2fdff', '#8fc4dc', '#3d6a9c', '#a8dcec'],
      );
      pen.fill(prism);
      pen.lineWidth = 7;
      pen.strokeStyle = faded('#1f3560', 0.75);
      pen.stroke(prism);
      pen.lineWidth = 2.4;
      pen.strokeStyle = faded('#ffffff', 0.85);
      pen.stroke(ellipse(x, 362, (radius - 7) * narrow, radius - 7));
    }
    pen.fillStyle = roundGradient(pen, [x - 20 * narrow, 336], 84, ['#ffffff', '#bfe8f4', '#5f94bc', '#2f5484']);
    pen.fill(ellipse(x, 360, 60 * narrow, 60));
  });
}

/** Draws the empty socket of the lighthouse's bulb. */
function emptySocket(pen: Pen): void {
  const metal = (x: number, half: number): CanvasGradient => gradient(pen, [x - half, 0], [x + half, 0], brass);
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#3a2438';
  for (const [top, half, bottom] of [
    [560, 46, 730],
    [536, 116, 566],
    [470, 34, 540],
    [352, 62, 474],
  ] as const) {
    const part = shape(
      `M ${780 - half},${top} L ${780 + half},${top} L ${780 + half},${bottom} Q 780,${bottom + half * 0.4} ${780 - half},${bottom} Z`,
    );
    pen.fillStyle = metal(780, half);
    pen.fill(part);
    pen.stroke(part);
  }
  write(pen, '月丘灯塔　一号', 780, 556, { size: 20, font: fonts.serifBold, color: '#4a2c34' });
  pen.fillStyle = metal(780, 66);
  pen.fill(ellipse(780, 352, 68, 27));
  pen.stroke(ellipse(780, 352, 68, 27));
  const hole = ellipse(780, 354, 54, 20);
  clipped(pen, hole, () => {
    pen.fillStyle = '#1a1026';
    pen.fillRect(700, 320, 160, 70);
    for (let i = 0; i < 4; i++) {
      pen.lineWidth = 3;
      pen.strokeStyle = faded('#e8b868', 0.8 - i * 0.18);
      pen.stroke(ellipse(780, 358 + i * 7, 53 - i * 2, 19));
    }
    pen.fillStyle = '#ffe2a0';
    pen.fill(ellipse(780, 370, 8, 3));
  });
  pen.stroke(hole);
}

/** Draws the lens of the lighthouse with its open door and the empty middle. */
function lens(): Picture {
  const pen = newPen(wide, high);
  pen.fillStyle = roundGradient(pen, [780, 360], 900, ['#2c2a56', '#1d1c3e', '#100f24']);
  pen.fillRect(0, 0, wide, high);
  const bars = [190, 480, 690, 830];
  // the far side of the lens, through the open door
  pane(pen, 590, 780);
  pane(pen, 780, 970);
  pen.fillStyle = roundGradient(pen, [780, 420], 420, [faded('#16152e', 0.96), faded('#16152e', 0.74)]);
  pen.fillRect(590, 0, 380, high);
  for (const side of [-1, 1])
    bars.slice(1).forEach((bar, i) => {
      const [from, to] = [780 + side * bars[i]!, 780 + side * bar];
      pane(pen, Math.min(from, to), Math.max(from, to));
    });
  for (const side of [-1, 1])
    for (const bar of bars) {
      const x = 780 + side * bar;
      pen.fillStyle = gradient(pen, [x - 11, 0], [x + 11, 0], brass);
      pen.fillRect(x - 11, 0, 22, high);
    }
  for (const y of [22, 666]) {
    pen.fillStyle = gradient(pen, [0, y], [0, y + 32], brass);
    pen.fillRect(0, y, wide, 32);
  }
  emptySocket(pen);
  return pen.canvas;
}

/** The beds below the clinic, as the story shows them afterwards. */
const cellar = (): Picture => scene('cellar_night_clear')!();

// A comic strip: the cat steers the ship, the ship leans over, and she moors

const panel = (draw: (pen: Pen) => void): Recipe =>
  sketch(420, 720, pen => {
    clipped(pen, roundRect(8, 8, 404, 704, 6), () => draw(pen));
    pen.lineWidth = 8;
    pen.strokeStyle = '#fffaf0';
    pen.stroke(roundRect(8, 8, 404, 704, 6));
  });

const steering = (pen: Pen): void => {
  pen.drawImage(place('shipDeck'), -560, -20, 1700, 785);
  pen.save();
  pen.translate(250, 470);
  for (let i = 0; i < 8; i++) {
    pen.rotate(Math.PI / 4);
    pen.fillStyle = gradient(pen, [-12, 0], [12, 0], ['#d89a68', '#8a5438']);
    pen.fill(roundRect(-11, -232, 22, 220, 10));
  }
  pen.lineWidth = 34;
  pen.strokeStyle = gradient(pen, [-160, -160], [160, 160], ['#e0a878', '#9a6040', '#6a3c30']);
  pen.stroke(circle(0, 0, 156));
  pen.fillStyle = '#d8b273';
  pen.fill(circle(0, 0, 40));
  pen.restore();
  pen.save();
  pen.translate(120, 700);
  pen.scale(2.3, 2.3);
  drawPuppet(pen, sittingCat, { shown: { shadow: '' }, pose: { rightPaw: -118 } });
  pen.restore();
};

const leaning = (pen: Pen): void => {
  pen.save();
  pen.translate(210, 360);
  pen.rotate(-0.3);
  pen.drawImage(place('shipDining'), -900, -440, 1900, 877);
  pen.restore();
  pen.lineWidth = 5;
  pen.strokeStyle = faded('#ffffff', 0.75);
  for (let i = 0; i < 9; i++) pen.stroke(shape(`M ${410 - i * 7},${90 + i * 70} L ${250 - ((i * 53) % 120)},${150 + i * 70}`));
  write(pen, '哗——', 214, 96, { size: 92, font: fonts.brush, color: '#ffffff', edge: '#34335c' });
};

const mooring = (pen: Pen): void => {
  pen.drawImage(place('quay'), -700, 0, 1560, 720);
  pen.fillStyle = gradient(pen, [0, 250], [260, 560], ['#f4f2ff', '#a9a4d8', '#5a5498']);
  pen.fill(shape('M -10,230 L 300,250 Q 262,430 150,560 L -10,580 Z'));
  pen.fillStyle = '#c8506c';
  pen.fill(shape('M -10,500 L 200,490 Q 178,530 150,560 L -10,580 Z'));
  write(pen, '归月号', 108, 330, { size: 44, font: fonts.serifBold, color: '#34335c' });
  pen.fillStyle = '#fff3c0';
  for (const [x, y, size] of [
    [306, 262, 34],
    [340, 316, 20],
    [276, 212, 17],
  ] as const)
    pen.fill(spark(x, y, size));
  write(pen, '咚。', 318, 158, { size: 72, font: fonts.brush, color: '#ffffff', edge: '#34335c' });
};

// Seven cups of tea

/** The guests behind the table, from left to right. */
const guests = [
  { who: townspeople.mingshan, x: 474, mood: 'surprised', yaw: -14 },
  { who: townspeople.zhixing, x: 800, mood: 'smile', yaw: 4 },
  { who: townspeople.xiali, x: 1106, mood: 'surprised', yaw: 22 },
] as const;

/** Draws the long table in the dining room of the ship, with guests who look at the player. */
function teaTable(): Picture {
  const pen = newPen(wide, high);
  pen.drawImage(place('shipDining', { blur: 3 }), 0, -150, wide, high);
  pen.fillStyle = gradient(pen, [0, 400], [0, high], ['#5a3440', '#341f34']);
  pen.fillRect(0, 400, wide, high);
  for (const { who, x, mood, yaw } of guests) {
    const light = lightAt('shipDining', x);
    const guest = posed(who, { width: 420, height: 470, tall: 800, top: 20, mood, yaw, posture: 'clasped', light });
    shadowed(pen, { color: faded('#181636', 0.65), blur: 24 }, () => pen.drawImage(guest, x - 210, who.face.woman ? 0 : 8));
  }
  const board = polygon('330,214 1350,214 1740,760 -60,760');
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 16, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [0, 214], [0, high], ['#f6c294', '#d8946c', '#a8645a']);
    pen.fill(board);
  });
  clipped(pen, board, () => {
    for (let plank = 1; plank < 7; plank++)
      inkLine(pen, `${330 + plank * 146},214 ${-60 + plank * 257},760`, 4, faded('#7a4048', 0.4), { start: 0.6, end: 1.4 });
    glow(pen, [820, 300], 560, '#ffe6c0', 0.5);
    inkLine(pen, '330,217 840,217 1350,217', 6, faded('#fff0d8', 0.8), { start: 1, end: 1 });
  });
  return pen.canvas;
}

const cup = (size: number, turn: number): Recipe => {
  const [width, height] = [Math.round(250 * size), Math.round(210 * size)];
  return () =>
    thing([put(cupOf('tea'), [0, 0, 0], { size: size * 0.74, turn })], {
      width,
      height,
      foot: [width / 2, height * 0.66],
      down: 36,
      shadow: [72 * size, 30 * size],
    });
};

// The directory of a tall house

const floors = ['七楼　天台花园', '六楼　月光猫咖', '五楼　钟表修理', '四楼　三花猫咖', '三楼　旧书', '二楼　牙医'];
const directory = sketch(700, 530, pen => {
  shadowed(pen, { color: faded(colours.shadow, 0.8), blur: 20, down: 9 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [700, 590], ['#6a66a4', '#45427a', '#2e2c56']);
    pen.fill(roundRect(18, 8, 664, 504, 20));
  });
  pen.lineWidth = 3;
  pen.strokeStyle = '#d8b273';
  pen.stroke(roundRect(32, 22, 636, 476, 14));
  floors.forEach((floor, i) => {
    const y = 60 + i * 79;
    pen.fillStyle = faded('#ffffff', floor.includes('猫咖') ? 0.16 : 0.05); // the two floors to tap
    pen.fill(roundRect(64, y - 34, 572, 68, 10));
    write(pen, floor, 350, y, { size: 34, font: fonts.serifBold, color: '#fff3d2' });
  });
});

const cafe = (name: string, says: readonly string[]): Recipe =>
  sketch(1150, 550, pen => {
    pen.drawImage(place('cafe'), -60, 0, 1192, 550);
    pen.fillStyle = faded('#1d1b3d', 0.72);
    pen.fill(roundRect(640, 30, 480, 490, 20));
    write(pen, name, 880, 84, { size: 42, font: fonts.brush, color: '#ffe9b8' });
    says.forEach((line, i) => write(pen, line, 676, 160 + i * 58, { size: 25, color: '#ffffff', align: 'left' }));
  });

// A parcel on the water

const parcel = (): Picture =>
  thing(
    [
      together(
        box([0, 0, 0], [4.8, 3, 3.4], {
          paint: (pen, w, h) => {
            clouded(pen, w, h, '#c8986c', 0.1);
            pen.fillStyle = faded('#f4dcb4', 0.75);
            pen.fillRect(0, h / 2 - 14, w, 28);
          },
        }),
        // the knot of the string
        ...[-0.06, 0.06].map(x => flat([x - 0.05, 3.02, 1.72], [0.1, 0, 0], [0, 0, -3.44], '#8a5434')),
        flat([-2.42, 3.03, 0.05], [4.84, 0, 0], [0, 0, -0.1], '#8a5434'),
        flat([-0.05, 3.02, -1.72], [0.1, 0, 0], [0, -3.02, 0], '#8a5434'),
        flat([0.6, 2.4, -1.73], [1.5, 0, 0], [0, -0.9, 0], {
          paint: (pen, w, h) => {
            pen.fillStyle = '#fffaf0';
            pen.fillRect(0, 0, w, h);
            write(pen, '归月号', w / 2, h * 0.32, { size: 32, font: fonts.brush, color: '#45406f' });
            write(pen, '七号舱', w / 2, h * 0.72, { size: 28, font: fonts.brush, color: '#c0406a' });
          },
        }),
      ),
    ],
    { width: 700, height: 560, foot: [350, 430], down: 20, shadow: false },
  );

const numbered = (count: number, sizes: readonly number[]): Recipes =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${folder('pick_up_food')}/${i + 1}.png`, cup(sizes[i]!, i % 2 ? 150 : 20)]));

export default {
  [`${folder('count_down')}/tip.png`]: instruction,
  [`${folder('count_down')}/img_di.png`]: dial(460, (pen, middle) => {
    glow(pen, [middle, middle], 226, '#8d9aff', 0.35);
    ticks(pen, middle, 210, 60, 16, faded('#cbc0fb', 0.8));
  }),
  [`${folder('count_down')}/biaopan.png`]: dial(360, (pen, middle) => {
    pen.fillStyle = roundGradient(pen, [middle, middle], 170, ['#3d3a78', '#2a2858', '#1a1838']);
    pen.fill(circle(middle, middle, 166));
    ticks(pen, middle, 156, 12, 22, '#e6c384');
    pen.fillStyle = '#ffe2a0';
    pen.fill(circle(middle, 34, 7));
  }),
  [`${folder('count_down')}/yuanquan.png`]: dial(380, (pen, middle) => {
    pen.lineWidth = 6;
    pen.strokeStyle = gradient(pen, [0, 0], [380, 380], ['#fff3d2', '#d8b273', '#fbe7b8', '#b98f52']);
    pen.stroke(circle(middle, middle, 180));
  }),
  [`${folder('count_down')}/grow.png`]: dial(260, (pen, middle) => glow(pen, [middle, middle], 128, '#ffd28a', 0.85)),
  [`${folder('count_down')}/number.png`]: sketch(480, 190, pen =>
    Array.from('123').forEach((digit, i) =>
      write(pen, digit, 80 + i * 160, 98, { size: 170, font: fonts.serifBold, color: ['#ffffff', '#fff3d2', '#f4c27a'] }),
    ),
  ),
  [`${folder('count_down')}/bg.png`]: bell,
  [`${folder('count_down')}/img_bo.png`]: sketch(14, 20, pen => {
    pen.fillStyle = '#fff3d2';
    pen.fill(roundRect(2, 0, 10, 20, 5));
  }),
  [`${folder('count_down')}/quan_grow.png`]: dial(240, (pen, middle) => {
    pen.lineWidth = 5;
    pen.strokeStyle = faded('#ffe2a0', 0.8);
    pen.stroke(circle(middle, middle, 104));
  }),

  [`${folder('black_video')}/img_bg.jpg`]: film,
  [`${folder('black_video')}/black_person .jpg`]: visitor,
  [`${folder('black_video')}/xiangzi.jpg`]: bagOnFloor,
  [`${folder('black_video')}/red_wall.jpg`]: sketch(340, 672, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 672], ['#2a0f24', '#4a1830', '#1c0a1c']);
    pen.fillRect(0, 0, 340, 672);
    write(pen, '二十二点十九分', 170, 320, { size: 27, font: fonts.serifBold, color: '#f0c8c8' });
    write(pen, '录像结束', 170, 366, { size: 20, color: '#b88a98' });
  }),
  [`${folder('black_video')}/img_phone.png`]: phoneHole(380, 694, [20, 5, 340, 672]),
  [`${folder('black_video')}/img_phone_bottom.png`]: sketch(340, 60, pen => {
    pen.fillStyle = faded('#0b0a1c', 0.72);
    pen.fillRect(0, 0, 340, 60);
    pen.fillStyle = faded('#ffffff', 0.3);
    pen.fill(roundRect(60, 28, 104, 5, 2));
    pen.fillStyle = '#ff7a8a';
    pen.fill(roundRect(60, 28, 22, 5, 2));
  }),
  [`${folder('black_video')}/play_btn.png`]: sketch(110, 110, pen => {
    pen.fillStyle = faded('#0b0a1c', 0.6);
    pen.fill(circle(55, 55, 48));
    pen.lineWidth = 4;
    pen.strokeStyle = '#ffffff';
    pen.stroke(circle(55, 55, 48));
    pen.fillStyle = '#ffffff';
    pen.fill(polygon('42,32 80,55 42,78'));
  }),
  [`${folder('black_video')}/play_btn_tri.png`]: bar(pen => pen.fill(polygon('8,5 28,17 8,29'))),
  [`${folder('black_video')}/paly_go.png`]: bar(pen => {
    pen.fill(roundRect(7, 6, 7, 22, 2));
    pen.fill(roundRect(20, 6, 7, 22, 2));
  }),

  [`${folder('follow_black')}/img_bg.jpg`]: inBlack,
  [`${folder('follow_black')}/img_phone.png`]: phoneHole(380, 664, [18, 20, 344, 570]),
  [`${folder('follow_black')}/img_square.png`]: sketch(200, 200, pen => {
    pen.lineWidth = 5;
    pen.strokeStyle = '#ffe2a0';
    for (const [x, y, a, b] of [
      [10, 10, 1, 1],
      [190, 10, -1, 1],
      [10, 190, 1, -1],
      [190, 190, -1, -1],
    ] as const)
      pen.stroke(shape(`M ${x + a * 46},${y} L ${x},${y} L ${x},${y + b * 46}`));
  }),
  [`${folder('follow_black')}/img_btn.png`]: button(210, 76, 'gold', { label: '拍到了', size: 30 }),

  [`${folder('active_flash_light')}/shenpanzhang_bgs.jpg`]: lens,
  [`${folder('active_flash_light')}/yuan_mask.png`]: sketch(397, 397, pen => {
    pen.fillStyle = roundGradient(pen, [198, 198], 197, ['#ffffff', '#ffffff', '#ffffff', '#ffffff', '#ffffff', faded('#ffffff', 0)]);
    pen.fill(circle(198.5, 198.5, 197));
  }),
  'res/image/hudong/shoudiantong.jpg': cellar,
  [`${folder('show_flash_light')}/shoudiantong.jpg`]: cellar,
  [`${folder('show_flash_light')}/shoudiantong_guang.png`]: sketch(640, 860, pen =>
    blurred(pen, 12, () => {
      pen.fillStyle = gradient(pen, [320, 850], [320, 40], [faded('#fff3d2', 0.95), faded('#fff3d2', 0.4), faded('#fff3d2', 0.06)]);
      pen.fill(polygon('286,840 354,840 600,60 40,60'));
    }),
  ),

  [`${folder('dragon')}/fj_long_1.jpg`]: panel(steering),
  [`${folder('dragon')}/fj_long_2.jpg`]: panel(leaning),
  [`${folder('dragon')}/fj_long_3.jpg`]: panel(mooring),

  [`${folder('pick_up_food')}/bg.jpg`]: teaTable,
  ...numbered(7, [0.62, 0.36, 0.44, 0.4, 0.46, 0.5, 0.62]),

  'commonUI/bg_kuang.png': sketch(120, 120, pen => paintPaper(pen, [5, 4, 110, 108], 22)),
  'commonUI/wenli_1.png': sketch(150, 90, pen => {
    pen.fillStyle = faded('#a08ae0', 0.4);
    pen.fill(crescent(46, 44, 26));
    for (const [x, y, size] of [
      [92, 26, 9],
      [116, 52, 6],
    ] as const)
      pen.fill(spark(x, y, size));
  }),
  'commonUI/wenli_3.png': sketch(150, 90, pen => {
    pen.fillStyle = faded('#a08ae0', 0.4);
    for (const [x, y, size] of [
      [120, 60, 14],
      [88, 34, 8],
      [64, 66, 6],
    ] as const)
      pen.fill(spark(x, y, size));
  }),
  [`${folder('floor_guide')}/floor_msg.png`]: directory,
  [`${folder('floor_guide')}/fangdajing.png`]: sketch(130, 130, pen => drawEmoji(pen, 'magnifying-glass-tilted-left', 65, 65, 118)),
  [`${folder('floor_guide')}/cat_coffe.jpg`]: cafe('三花猫咖', ['三花、橘白、一只谁也不理的灰猫', '营业到夜里十点', '最新评论：七条']),
  [`${folder('floor_guide')}/cat_coffe_2.jpg`]: cafe('月光猫咖', ['店主去看船了', '暂停营业', '没有评论']),
  [`${folder('floor_guide')}/look_comment.png`]: button(230, 72, 'gold', { label: '看评论', size: 28 }),
  [`${folder('floor_guide')}/back.png`]: button(230, 72, 'paper', { label: '返回', size: 28 }),

  [`${folder('box_float')}/bg.jpg`]: () => shipUnderMoon(false),
  [`${folder('box_float')}/baoxiang.png`]: parcel,
} satisfies Recipes;
