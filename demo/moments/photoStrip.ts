/** The picture of the date 一块钱四张: a strip of four photographs. 陆小川 talks; the heroine blinks; the cat holds her card; the curtain has fallen. */
import { clipped, newPen, picture, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, inkLine, roundRect, shape, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { bloom, grade, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { sittingCat } from '../figures/cat';
import { heroes, heroines, type Person } from '../figures/people';
import type { Posed } from '../figures/posed';
import { hangs } from '../figures/postures';
import { drawPuppet } from '../figures/puppet';
import type { Light } from '../figures/light';
import { stand } from '../figures/lit';
import { write } from '../pictures/recipes/letters';
import { block, post } from '../pictures/scenes/things';
import { scene } from '../pictures/stories/scenes';
import { corners } from './near';

const [width, height] = [1560, 720];
const frame = { width: 236, height: 318, gap: 14 };
const flash: Light = { side: -1, near: '#ffffff', far: '#dcd0e4', edge: '#ffffff', back: '#4a3c68' };
const [lu, she] = [heroes[1], heroines[0]];

/** Draws a person in the light of the flash. */
export const sit = (pen: Pen, person: Person, at: Point, pose: Posed): void =>
  stand(pen, person, { ...pose, at, scale: 0.66, light: flash, halo: 8 });

/** 陆小川 talks, the heroine blinks, the cat brings her card, and the curtain falls. */
export const shots: readonly ((pen: Pen) => void)[] = [
  pen => {
    sit(pen, lu, [78, 12], { mood: 'delighted', posture: { ...talking, yaw: -22 } });
    sit(pen, she, [174, 26], { mood: 'smile', posture: 'clasped', yaw: 6, pitch: 0 });
  },
  pen => {
    sit(pen, lu, [70, 8], { mood: 'determined', posture: 'standing', yaw: -48, pitch: -10 });
    sit(pen, she, [168, 26], { mood: 'helpless', posture: 'clasped', yaw: -8, pitch: 0 });
  },
  pen => {
    sit(pen, lu, [52, 18], { mood: 'surprised', posture: 'standing', yaw: -30, pitch: 8 });
    sit(pen, she, [196, 30], { mood: 'surprised', posture: 'clasped', yaw: 30, pitch: 8 });
    shadowed(pen, { color: faded('#181636', 0.5), blur: 10 }, () => {
      withSavedPen(pen, () => {
        pen.translate(120, 336);
        pen.scale(1.18, 1.18);
        drawPuppet(pen, sittingCat, { shown: { shadow: '' } });
      });
      withSavedPen(pen, () => {
        pen.translate(121, 196);
        pen.rotate(-0.08);
        pen.fillStyle = '#fffaf0';
        pen.fill(roundRect(-36, -4, 72, 42, 3));
        write(pen, '月丘侦探', 0, 18, { size: 14, font: fonts.serifBold, color: '#4a4385' });
      });
    });
  },
  fallenCurtain,
];

const talking = {
  yaw: 0,
  pitch: -2,
  right: hangs(-1),
  left: { elbow: [168, 470], wrist: [96, 332], hand: 'pointing', layer: 'over' },
} as const;

/** Draws a photograph of the booth. */
export const boothPhoto = (
  draw: (pen: Pen) => void,
  { width: wide, height: high }: Readonly<Record<'width' | 'height', number>> = frame,
): Picture =>
  picture(
    wide,
    high,
    own => {
      booth(own);
      draw(own);
    },
    2,
  );

export function photoStrip(): Picture {
  const pen = newPen(width, height);
  pen.drawImage(outOfFocus(scene('platform_day_clear')!(), 7), 0, 0);
  machine(pen);
  pen.translate(606, 366);
  pen.scale(0.88, 0.88);
  pen.rotate(-0.035);
  const [long, high] = [4 * frame.width + 5 * frame.gap, frame.height + 2 * frame.gap + 12];
  shadowed(pen, { color: faded('#1d1838', 0.6), blur: 34, down: 16 }, () => {
    pen.fillStyle = gradient(pen, [-long / 2, -high / 2], [long / 2, high / 2], ['#ffffff', '#fbf4ee', '#e6d8dc']);
    pen.fill(roundRect(-long / 2, -high / 2, long, high, 5));
  });
  shots.forEach((draw, i) => {
    pen.drawImage(
      boothPhoto(draw),
      -long / 2 + frame.gap + i * (frame.width + frame.gap),
      -high / 2 + frame.gap,
      frame.width,
      frame.height,
    );
  });
  // the shine of the photo paper
  pen.fillStyle = gradient(
    pen,
    [-long / 2, -high / 2],
    [long / 2, high / 2],
    [
      [0, faded('#ffffff', 0.28)],
      [0.2, faded('#ffffff', 0)],
      [0.62, faded('#ffffff', 0)],
      [0.7, faded('#ffffff', 0.2)],
      [0.78, faded('#ffffff', 0)],
      [1, faded('#ffffff', 0.06)],
    ],
  );
  pen.fill(roundRect(-long / 2, -high / 2, long, high, 5));
  pen.resetTransform();
  bloom(pen, 10, 0.12);
  corners(pen, 0.36);
  grade(pen, 1.02, 1.04);
  return pen.canvas;
}

/** The curtain behind the people in the photographs. */
function booth(pen: Pen): void {
  block(pen, [0, 0, frame.width, frame.height], ['#e9b0a4', '#d8848a', '#a85a74']);
  for (let x = -8; x < frame.width; x += 27)
    post(pen, [x, 0, 20, frame.height], [faded('#7a3458', 0), faded('#7a3458', 0.4), faded('#ffe2d0', 0.25)]);
  glow(pen, [frame.width / 2, 60], 200, '#fff6e8', 0.35);
}

function fallenCurtain(pen: Pen): void {
  block(pen, [0, 0, frame.width, frame.height], ['#f4ece6', '#d8c8cc', '#a894ac']);
  const folds = shape(
    'M -10,330 L -10,150 C 10,120 22,96 44,82 C 60,60 96,60 112,92 C 126,104 134,112 142,112 C 152,94 184,90 198,112 C 214,128 226,150 250,166 L 250,330 Z',
  );
  inkLine(pen, '78,74 70,44 88,28', 7, heroes[1].hair.base);
  inkLine(pen, '82,74 90,48 112,42', 6, heroes[1].hair.base);
  pen.fillStyle = gradient(pen, [0, 60], [0, 320], ['#e88c90', '#c0506a', '#7a2c50']);
  pen.fill(folds);
  clipped(pen, folds, () => {
    for (const line of [
      '70,70 40,170 30,330',
      '96,80 100,180 84,330',
      '142,112 130,220 140,330',
      '172,100 180,200 168,330',
      '200,116 224,220 220,330',
    ])
      inkLine(pen, line, 14, faded('#5a1c40', 0.4), { start: 0.2, end: 1 });
    for (const line of ['60,74 22,170 10,330', '160,102 158,200 154,330', '110,96 116,200 108,330'])
      inkLine(pen, line, 7, faded('#ffd0c4', 0.5), { start: 0.2, end: 1 });
  });
  pen.lineWidth = 2.2;
  pen.strokeStyle = '#5a1c40';
  pen.stroke(folds);
  // the curtain rod, and the cat's tail
  inkLine(pen, '-6,40 120,124 246,206', 10, '#8a6038', { start: 1, end: 1 });
  inkLine(pen, '-6,39 120,122 246,204', 5, '#f0d090', { start: 1, end: 1 });
  for (const [x, y] of [
    [30, 62],
    [90, 102],
    [158, 148],
    [214, 184],
  ] as const) {
    pen.lineWidth = 3.4;
    pen.strokeStyle = '#e0b870';
    pen.stroke(circle(x, y, 9));
  }
  const tail = '186,330 214,290 206,250 222,232';
  inkLine(pen, tail, 19, '#6d6192', { start: 1, end: 0.7 });
  inkLine(pen, tail, 15, '#f5f0ff', { start: 1, end: 0.7 });
}

/** The photo booth on the platform. */
function machine(pen: Pen): void {
  withSavedPen(pen, () => {
    pen.translate(1130, 60);
    block(pen, [0, 0, 380, 700], ['#8fb4d8', '#5f84b4', '#3f5c8c'], 16);
    block(pen, [24, 24, 332, 84], ['#fff6e0', '#ffd9a0'], 10);
    write(pen, '一块钱　四张', 190, 68, { size: 38, font: fonts.serifBold, color: '#b0485c' });
    for (let x = 30; x < 240; x += 30) post(pen, [x, 130, 30, 420], ['#d8808c', '#b0485c', '#e8a0a0']);
    block(pen, [262, 150, 92, 240], ['#e6ecf8', '#b4c0dc'], 8);
    pen.fillStyle = '#2c3a5c';
    pen.fill(circle(308, 200, 26));
    pen.fill(roundRect(282, 300, 54, 12, 4));
  });
}
