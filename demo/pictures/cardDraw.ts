/** Pictures for drawing cards: the five moons of the pools, the dial round them, and the buttons. */
import { blurred, clipped, newPen, picture, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { colours, faded, mix, tones } from '../draw/colours';
import { circle, crescent, ellipse, heart, roundRect, shape, spark, type Point } from '../draw/curves';
import { bloom, sheet } from '../draw/layers';
import { glow, gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { drawHero, type Moment } from '../figures/heroInScene';
import { heroes } from '../figures/people';
import { roundPortrait } from '../figures/portraits';
import { smallBack } from '../moments/cardBack';
import { qualityNames } from '../moments/qualities';
import { lightBands, whiteHall } from '../moments/whiteHall';
import type { Recipe, Recipes } from '../pack/recipe';
import { astrolabe, paintAstrolabe } from './recipes/astrolabe';
import { paintBall, paintLock } from './recipes/buttons';
import { newMark } from './recipes/cards';
import { cloud } from './recipes/clouds';
import { door } from './recipes/doors';
import { sparkle, write } from './recipes/letters';
import { deepSky, moonDisc } from './recipes/nightSky';
import { mask } from './recipes/panels';
import { gold, sketch } from './recipes/sketch';
import { place, type Place } from './scenes';
import { lightAt } from './scenes/light';

const folder = 'chuyouNew/heroFoster/draw_card_new';

/** Draws the blurred background. Everything sharp is on the dial. */
function wishingSky(): Picture {
  const pen = newPen(1560, 720);
  deepSky(pen, ['#14133a', '#2c2768', '#5a459c', '#a877b4'], { seed: 21, band: 0.7, stars: 500 });
  glow(pen, [780, 330], 760, '#8f7df5', 0.75);
  glow(pen, [780, 640], 900, '#ff9fb4', 0.34);
  const bank = { foot: 900, moon: [0, -1] as const };
  cloud(pen, {
    ...bank,
    ridge: [470, 520, 590, 650, 670, 640, 590, 530, 450],
    size: 96,
    tones: ['#e9cdf0', '#8d76c4', '#453b86'],
    seed: 6,
    alpha: 0.8,
  });
  cloud(pen, {
    ...bank,
    ridge: [590, 620, 668, 706, 716, 700, 668, 620, 570],
    size: 74,
    tones: ['#ffe9f2', '#a58ad0', '#574a9c'],
    seed: 31,
  });
  bloom(pen, 16, 0.24);
  return picture(910, 420, small => small.drawImage(pen.canvas, 0, 0, 910, 420));
}

/** Draws the background behind the drawn cards: the inside of a large clock. */
function drawRoom(): Picture {
  const pen = newPen(1560, 720);
  pen.fillStyle = gradient(pen, [0, 0], [0, 720], ['#12122f', '#26235a', '#3b2f74', '#241f50']);
  pen.fillRect(0, 0, 1560, 720);
  glow(pen, [780, 360], 820, '#7d5cf0', 0.7);
  glow(pen, [780, 360], 420, '#ffb0c8', 0.35);
  withSavedPen(pen, () => {
    pen.globalCompositeOperation = 'screen';
    blurred(pen, 9, () => {
      pen.translate(780, 360);
      for (let i = 0; i < 20; i++) {
        pen.rotate(Math.PI / 10);
        pen.fillStyle = gradient(pen, [0, 0], [0, -900], [faded('#ffe3c4', 0.3), faded('#b9a6ff', 0.12), faded('#b9a6ff', 0)]);
        pen.fill(shape(i % 2 ? 'M 0,0 L -26,-900 L 26,-900 Z' : 'M 0,0 L -62,-900 L 62,-900 Z'));
      }
    });
  });
  withSavedPen(pen, () => {
    pen.globalAlpha = 0.42;
    paintAstrolabe(pen, 780, 360, 440);
  });
  for (const [x, y, size, alpha] of stardust) {
    pen.fillStyle = faded('#ffffff', alpha);
    pen.fill(size > 4 ? spark(x, y, size * 1.5) : circle(x, y, size * 0.5));
  }
  return picture(1170, 540, small => small.drawImage(pen.canvas, 0, 0, 1170, 540)); // the cards before this background are sharp
}
const stardust = Array.from({ length: 120 }, (_, i) => {
  const angle = i * 2.39996;
  const reach = 60 + i * 7.2;
  return [
    780 + Math.cos(angle) * reach,
    360 + Math.sin(angle) * reach * 0.6,
    1 + ((i * 37) % 50) / 9,
    0.25 + ((i * 53) % 60) / 90,
  ] as const;
});

interface Wish extends Moment {
  place: Place;
  /** The middle of the figure's upper edge, relative to the middle of the picture. */
  at: Point;
  scale: number;
  view: number;
}

const [wide, high] = [456, 512];
const centre: Point = [wide / 2, 274];
const radius = 212;

const wishes: Readonly<Record<number, Wish>> = {
  1: { hero: 1, place: 'moonHill', outfit: 'nightSuit', mood: 'smile', posture: 'heart', at: [4, -268], scale: 0.82, view: 0.62 },
  2: { hero: 2, place: 'rooftop', outfit: 'stageJacket', mood: 'happy', posture: 'waving', at: [-8, -262], scale: 0.8, view: 0.55 },
  3: { hero: 3, place: 'library', outfit: 'firstSnow', mood: 'calm', posture: 'reading', at: [2, -266], scale: 0.82, view: 0.5 },
  4: { hero: 4, place: 'harbour', outfit: 'blackLeather', mood: 'smile', posture: 'handInHair', at: [0, -262], scale: 0.8, view: 0.4 },
};

/** Draws a round window with moonlight. The hero leans out at the top; the lower edge of the window cuts the figure off. */
function moonWindow(behind: (pen: Pen) => void, inside: (pen: Pen) => void): Picture {
  const pen = newPen(wide, high);
  const [x, y] = centre;
  glow(pen, centre, wide / 2, '#cbb6ff', 0.8);
  const disc = circle(x, y, radius);
  clipped(pen, disc, () => behind(pen));
  ring(pen);
  const figure = sheet(pen, inside);
  const cut = figure.getContext('2d');
  cut.globalCompositeOperation = 'destination-in';
  const room = circle(x, y, radius - 3);
  room.addPath(roundRect(0, -10, wide, y + 10, 1));
  cut.fill(room);
  // fades out the hero's shadow before the edge of the picture
  const edge = 20 / wide;
  cut.fillStyle = gradient(
    cut,
    [0, 0],
    [wide, 0],
    [faded('#000000', 0), [edge, '#000000'], [1 - edge, '#000000'], [1, faded('#000000', 0)]],
  );
  cut.fillRect(0, 0, wide, high);
  pen.drawImage(figure, 0, 0);
  withSavedPen(pen, () => {
    const foot = shape(`M 0,${y + 60} L ${wide},${y + 60} L ${wide},${high} L 0,${high} Z`);
    clipped(pen, foot, () => {
      clipped(pen, disc, () => {
        pen.fillStyle = gradient(pen, [0, y + 90], [0, y + radius], [faded('#3a2f78', 0), faded('#3a2f78', 0.85)]);
        pen.fillRect(0, 0, wide, high);
      });
      ring(pen);
    });
  });
  flowers(pen);
  return pen.canvas;
}

function ring(pen: Pen): void {
  const [x, y] = centre;
  for (const [reach, width] of [
    [radius, 7],
    [radius + 9, 1.5],
    [radius - 9, 1.2],
  ] as const) {
    pen.lineWidth = width;
    pen.strokeStyle = gold(pen, [x - radius, y - radius, 2 * radius, 2 * radius]);
    pen.stroke(circle(x, y, reach));
  }
}

/** Draws moonflowers along the lower edge of the window. */
function flowers(pen: Pen): void {
  const random = seededRandom(8);
  const [x, y] = centre;
  for (let i = 0; i < 34; i++) {
    const angle = Math.PI * (0.18 + 0.64 * random());
    const reach = radius + random() * 22 - 10;
    const size = 7 + random() * 12;
    withSavedPen(pen, () => {
      pen.translate(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach);
      pen.rotate(random() * 6);
      const color = ['#ffd2e2', '#e6dcff', '#fff4e0'][i % 3]!;
      shadowed(pen, { color: faded('#1e1846', 0.5), blur: 5, down: 2 }, () => {
        for (let petal = 0; petal < 5; petal++) {
          pen.rotate((Math.PI * 2) / 5);
          pen.fillStyle = gradient(pen, [0, 0], [0, -size], [mix(color, '#9a6ab8', 0.45), color, '#ffffff']);
          pen.fill(ellipse(0, -size * 0.58, size * 0.36, size * 0.56));
        }
      });
      pen.fillStyle = '#ffd98f';
      pen.fill(circle(0, 0, size * 0.2));
    });
  }
}

const far = (pen: Pen, name: Place, view: number): void => {
  const across = (1560 / 720) * 2 * radius;
  pen.drawImage(place(name, { blur: 3 }), centre[0] - radius - (across - 2 * radius) * view, centre[1] - radius, across, 2 * radius);
  pen.fillStyle = faded('#4a3f96', 0.28);
  pen.fillRect(0, 0, wide, high);
  glow(pen, [centre[0], centre[1] - 40], radius, '#e4d8ff', 0.6);
};

const alone = (hero: number): Recipe => {
  const {
    place: name,
    view,
    at: [dx, dy],
    scale,
    ...moment
  } = wishes[hero]!;
  return () =>
    moonWindow(
      pen => far(pen, name, view),
      pen => drawHero(pen, moment, { at: [centre[0] + dx, centre[1] + dy], scale, light: lightAt(name, 1560 * view) }),
    );
};

/** Draws all four heroes before a moon, for the shared pool. */
function together(): Picture {
  const four: readonly (Moment & { x: number; y: number; scale: number })[] = [
    { hero: 4, outfit: 'blackLeather', mood: 'smile', x: 112, y: -196, scale: 0.5 },
    { hero: 2, outfit: 'stageJacket', mood: 'happy', x: -116, y: -186, scale: 0.5 },
    { hero: 3, outfit: 'firstSnow', mood: 'calm', x: 44, y: -120, scale: 0.54 },
    { hero: 1, outfit: 'nightSuit', mood: 'smile', x: -44, y: -104, scale: 0.56 },
  ];
  return moonWindow(
    pen => {
      pen.fillStyle = gradient(pen, [0, 40], [0, high], ['#241f5c', '#6a56ac', '#d595b8']);
      pen.fillRect(0, 0, wide, high);
      const size = 176;
      glow(pen, [centre[0], centre[1] - 40], 260, '#ffe9c8', 0.7);
      pen.drawImage(moonDisc(size), centre[0] - size, centre[1] - 40 - size);
    },
    pen => {
      for (const { x, y, scale, ...moment } of four)
        drawHero(pen, moment, { at: [centre[0] + x, centre[1] + y], scale, light: lightAt('moonHill', 780) });
    },
  );
}

/** The icon of a pool: the hero's face, or a moon for the shared pool. */
const poolIcon = (hero: number): Recipe =>
  hero
    ? () => roundPortrait(heroes[hero - 1]!, { size: 148, mood: 'smile' })
    : sketch(148, 148, pen => {
        pen.fillStyle = roundGradient(pen, [74, 60], 86, ['#8f82d8', '#4b4391', '#262257']);
        pen.fill(circle(74, 74, 68));
        pen.drawImage(moonDisc(44), 30, 30);
        pen.fillStyle = faded('#2f2a66', 0.9);
        for (const [x, y] of [
          [74, 60],
          [60, 76],
          [88, 76],
          [74, 92],
        ] as const)
          pen.fill(heart(x, y, 15));
        pen.lineWidth = 5;
        pen.strokeStyle = gold(pen, [6, 6, 136, 136]);
        pen.stroke(circle(74, 74, 68));
      });

/** Two arrows in a circle, for the button that changes the pool. */
const turning: Recipe = sketch(216, 252, pen => {
  pen.translate(108, 126);
  glow(pen, [0, 0], 106, '#a994ff', 0.55);
  pen.strokeStyle = gold(pen, [-90, -90, 180, 180]);
  pen.lineWidth = 2;
  pen.stroke(circle(0, 0, 88));
  pen.lineWidth = 1;
  pen.stroke(circle(0, 0, 97));
  for (const turn of [0, Math.PI])
    withSavedPen(pen, () => {
      pen.rotate(turn);
      pen.fillStyle = gold(pen, [-20, -110, 40, 30]);
      shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 4, down: 1 }, () =>
        pen.fill(shape('M -12,-102 L 14,-92 L -8,-80 L -3,-92 Z')),
      );
    });
  for (const [x, y, size] of [
    [-97, 0, 10],
    [97, 0, 10],
    [62, 74, 6],
    [-62, -74, 6],
  ] as const)
    sparkle(pen, x, y, size, '#fff6dc');
});

/** Draws a number of cards in a fan below a star. */
const fan =
  (count: number) =>
  (pen: Pen, x: number, y: number, radius: number): void => {
    const tall = radius * (count > 1 ? 0.84 : 1.06);
    for (let i = 0; i < count; i++)
      withSavedPen(pen, () => {
        pen.translate(x, y + radius * 0.42);
        pen.rotate((i - (count - 1) / 2) * 0.3);
        pen.fillStyle = gradient(pen, [-20, -tall], [20, 0], ['#6d64b8', '#2d2a5c']);
        const card = roundRect(-tall * 0.3, -tall * 1.08, tall * 0.6, tall, radius * 0.08);
        pen.fill(card);
        pen.lineWidth = 2;
        pen.strokeStyle = gold(pen, [-tall * 0.3, -tall, tall * 0.6, tall]);
        pen.stroke(card);
        pen.fillStyle = '#ffe2a8';
        pen.fill(crescent(-1, -tall * 0.58, tall * 0.16));
      });
  };

const bothSides = (pen: Pen, x: number, y: number): void => {
  for (const [turn, dx] of [
    [-0.22, -13],
    [0.2, 13],
  ] as const)
    withSavedPen(pen, () => {
      pen.translate(x + dx, y - 8);
      pen.rotate(turn);
      shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 5, down: 2 }, () => {
        pen.fillStyle = gradient(pen, [-16, -25], [16, 25], ['#5f57a8', '#2d2a5c']);
        pen.fill(roundRect(-17, -26, 34, 52, 5));
      });
      pen.lineWidth = 2;
      pen.strokeStyle = gold(pen, [-17, -26, 34, 52]);
      pen.stroke(roundRect(-17, -26, 34, 52, 5));
      pen.fillStyle = '#ffe2a8';
      pen.fill(crescent(-1, 0, 9));
    });
};

/** Makes a button golden, as the main action of the screen. */
const golden = (button: Recipe): Recipe =>
  sketch(128, 128, pen => {
    glow(pen, [64, 61], 64, '#ffc66b', 0.95);
    pen.drawImage(button() as Picture, 0, 0);
    pen.lineWidth = 3.5;
    pen.strokeStyle = gradient(pen, [10, 10], [118, 118], ['#fff6d8', '#e8a94e', '#fff0c2', '#d68a3a', '#ffe9b0']);
    clipped(pen, roundRect(0, 0, 128, 88, 1), () => pen.stroke(circle(64, 61.4, 51))); // the ring ends above the words
    sparkle(pen, 106, 28, 13, '#fffaf0');
    sparkle(pen, 20, 88, 8, '#fffaf0');
  });

/** A sewn ribbon with a text. */
const ribbon = (width: number, height: number, text: string, size: number): Recipe =>
  sketch(width, height, pen => {
    const cloth = shape(
      `M 4,8 L ${width - 4},4 L ${width - 14},${height / 2} L ${width - 4},${height - 8} L 4,${height - 4} L 14,${height / 2} Z`,
    );
    shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 6, down: 3 }, () => {
      pen.fillStyle = gradient(pen, [0, 0], [0, height], tones.rose);
      pen.fill(cloth);
    });
    pen.lineWidth = 1.4;
    pen.strokeStyle = faded('#ffffff', 0.7);
    pen.setLineDash([5, 4]);
    pen.stroke(shape(`M 20,12 L ${width - 18},9 M 20,${height - 9} L ${width - 18},${height - 12}`));
    write(pen, text, width / 2 + 1, height / 2 + 1, { size, color: '#ffffff', edge: '#a83e62' });
  });

/** A tab in all its states. The chosen one looks like the sheet below. */
const tab = (text: string): Recipe =>
  sketch(198, 112, pen => {
    const states = [
      { y: 0, color: '#efe9ff', fill: ['#6f66b4', '#4a4388'] },
      { y: 56, color: '#4a4288', fill: ['#ffffff', '#e9e3fb'] },
    ] as const;
    for (const { y, color, fill } of states) {
      const body = shape(
        `M 6,${y + 56} L 16,${y + 16} Q 19,${y + 5} 31,${y + 5} L 167,${y + 5} Q 179,${y + 5} 182,${y + 16} L 192,${y + 56} Z`,
      );
      // keeps the line's ends out of the next state
      pen.save();
      pen.clip(shape(`M 0,${y} L 198,${y} L 198,${y + 56} L 0,${y + 56} Z`));
      pen.fillStyle = gradient(pen, [0, y], [0, y + 56], fill);
      pen.fill(body);
      pen.lineWidth = 2;
      pen.strokeStyle = gold(pen, [6, y, 186, 56]);
      pen.stroke(
        shape(`M 6,${y + 56} L 16,${y + 16} Q 19,${y + 5} 31,${y + 5} L 167,${y + 5} Q 179,${y + 5} 182,${y + 16} L 192,${y + 56}`),
      );
      pen.restore();
      write(pen, text, 99, y + 32, { size: 25, color });
    }
  });

export default {
  ...Object.fromEntries(qualityNames.map((name, i): [string, Recipe] => [`${folder}/quality_${i + 1}.png`, () => smallBack(name)])),
  [`${folder}/draw_card_bg.jpg`]: drawRoom,
  [`${folder}/img_new1.png`]: () =>
    picture(116, 64, pen => {
      pen.drawImage(newMark() as Picture, 0, 0);
      write(pen, 'NEW', 64, 32, { size: 30, color: '#ffffff', edge: '#a81f4a' });
    }),
  [`${folder}/check_all.png`]: door(150, bothSides, '全部翻开'),
  [`${folder}/main_bg.jpg`]: wishingSky,
  [`${folder}/biaopan.png`]: () => astrolabe(700),
  [`${folder}/draw_bg_0.png`]: together,
  ...Object.fromEntries([1, 2, 3, 4].map((hero): [string, Recipe] => [`${folder}/draw_bg_${hero}.png`, alone(hero)])),
  ...Object.fromEntries([0, 1, 2, 3, 4].map((pool): [string, Recipe] => [`${folder}/card_type_${pool}.png`, poolIcon(pool)])),
  [`${folder}/huan.png`]: turning,
  [`${folder}/draw_ten.png`]: golden(door(128, fan(3), '祈愿十次')),
  [`${folder}/draw_one.png`]: door(128, fan(1), '祈愿一次'),
  // low in its picture, so that it lies below the heroes' faces
  [`${folder}/show_ssr.png`]: sketch(262, 116, pen => pen.drawImage(ribbon(226, 50, '前30次必遇SSR', 23)() as Picture, 36, 66)),
  'commonUI/first_discount_8.png': ribbon(96, 38, '首次8折', 17),
  [`${folder}/rule.png`]: sketch(40, 40, pen => {
    paintBall(pen, 20, 19, 16, 'violet');
    write(pen, 'i', 20, 20, { size: 22, color: '#ffffff' });
  }),
  [`${folder}/arrow.png`]: sketch(36, 48, pen => {
    pen.shadowColor = '#b9a6ff';
    pen.shadowBlur = 9;
    pen.fillStyle = gradient(pen, [0, 0], [0, 48], tones.goldLine);
    pen.fill(shape('M 9,6 L 29,24 L 9,42 L 16,24 Z'));
  }),
  [`${folder}/btn_rate.png`]: tab('祈愿概率'),
  [`${folder}/btn_preview.png`]: tab('誓约一览'),
  [`${folder}/card_mask.png`]: mask(60, 60, 12),
  [`${folder}/card_kuang.png`]: sketch(144, 256, pen => {
    pen.lineWidth = 3;
    pen.strokeStyle = gold(pen, [2, 2, 140, 252]);
    pen.stroke(roundRect(2, 2, 140, 252, 9));
    pen.lineWidth = 1;
    pen.strokeStyle = faded('#ffffff', 0.6);
    pen.stroke(roundRect(5.5, 5.5, 133, 245, 7));
  }),
  [`${folder}/lock.png`]: sketch(40, 44, pen => paintLock(pen, 20, 22, 18)),
  'bg/oath_hall.jpg': whiteHall,
  'bg/oath_light.png': lightBands,
  [`${folder}/petal.png`]: sketch(28, 28, pen => {
    pen.translate(14, 14);
    pen.scale(12, 12);
    pen.fillStyle = gradient(pen, [-1, -1], [1, 1], ['#ffffff', '#ffb9cf', '#e88bb8']);
    pen.fill(shape('M 0,-1 C 0.9,-0.8 0.9,0.4 0.12,1 L 0,0.8 L -0.12,1 C -0.9,0.4 -0.9,-0.8 0,-1 Z'));
  }),
  'bg/bg_drawCard.jpg': () => {
    const pen = newPen(390, 180);
    pen.fillStyle = roundGradient(pen, [195, 90], 220, ['#8f82d8', '#4b4391', '#1d1b45']);
    pen.fillRect(0, 0, 390, 180);
    return pen.canvas;
  },
} satisfies Recipes;
