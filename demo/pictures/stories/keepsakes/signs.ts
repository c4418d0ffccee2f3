/** Signs on doors, benches, chairs and lamp posts. */
import { clipped, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, inkLine, roundRect, shape } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { lay, outOfFocus, sheet } from '../../../draw/layers';
import { gradient, roundGradient } from '../../../draw/light';
import { between, layeredNoise, painted } from '../../../draw/noise';
import { seededRandom } from '../../../draw/random';
import { write } from '../../recipes/letters';
import { scene } from '../scenes';
import { handwrite, ink, objectShadow, paper, redInk } from '../sheets';
import { throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/** Draws boards with a grain, from left to right. */
function boards(pen: Pen, outline: ReturnType<typeof shape>, tones: readonly string[], seams: readonly number[] = []): void {
  shadowed(pen, { ...objectShadow, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-180, -160], [180, 170], tones);
    pen.fill(outline);
  });
  clipped(pen, outline, () => {
    const random = seededRandom(11);
    for (let y = -200; y < 200; y += 9)
      inkLine(
        pen,
        `-210,${y + random() * 8} -70,${y + random() * 14 - 3} 70,${y + random() * 14 - 3} 210,${y + random() * 8}`,
        1.4 + random() * 2.4,
        faded(random() > 0.45 ? '#2c1a2c' : '#ffffff', 0.05 + random() * 0.13),
        { start: 1, end: 1 },
      );
    for (const y of seams) {
      inkLine(pen, `-210,${y} 0,${y} 210,${y}`, 5, faded('#1d1230', 0.75), { start: 1, end: 1 });
      inkLine(pen, `-210,${y + 4} 0,${y + 4} 210,${y + 4}`, 2, faded('#ffffff', 0.3), { start: 1, end: 1 });
    }
  });
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#2c1a2c', 0.7);
  pen.stroke(outline);
}

function nail(pen: Pen, x: number, y: number): void {
  pen.fillStyle = faded('#1d1230', 0.5);
  pen.fill(circle(x + 1, y + 4, 8));
  pen.fillStyle = roundGradient(pen, [x - 3, y - 3], 11, ['#ffffff', '#9aa2c0', '#4c5278']);
  pen.fill(circle(x, y, 7));
}

/** Draws a small board that hangs on a string. */
const hanging =
  (words: string, color: string, size = 118) =>
  (pen: Pen): void => {
    for (const side of [-1, 1]) inkLine(pen, `0,-166 ${side * 70},-106 ${side * 140},-40`, 6, '#c9a078', { start: 1, end: 1 });
    nail(pen, 0, -168);
    turnedAt(pen, [0, 20], -3, () => {
      boards(pen, roundRect(-182, -66, 364, 180, 14), ['#fff6e4', '#ecd6b8', '#c09a80']);
      write(pen, words, 0, 24, { size, font: fonts.serifBold, color });
    });
  };

/** Draws the sign of the clinic. */
function clinicSign(pen: Pen, closed: string): void {
  turnedAt(pen, [0, 0], -2, () => {
    boards(pen, roundRect(-186, -128, 372, 256, 10), ['#f6f2fa', '#d6d4ea', '#a4a2c8'], [-2]);
    for (const [x, y] of [
      [-168, -110],
      [168, -110],
      [-168, 110],
      [168, 110],
    ] as const)
      nail(pen, x, y);
    write(pen, '开诊：', -146, -62, { size: 54, font: fonts.serifBold, color: '#3f6f74', align: 'left' });
    write(pen, '天黑', 30, -62, { size: 58, font: fonts.serifBold, color: '#3f6f74', align: 'left' });
    write(pen, '停诊：', -146, 62, { size: 54, font: fonts.serifBold, color: '#3f6f74', align: 'left' });
    if (!closed) return;
    // The paint is wet: it shines and has begun to run.
    for (const [x, long] of [
      [47, 32],
      [112, 22],
      [134, 40],
    ] as const) {
      inkLine(pen, `${x},82 ${x + 1},${92 + long / 2} ${x},${90 + long}`, 6, redInk, { start: 0.8, end: 0.9 });
      pen.fillStyle = redInk;
      pen.fill(circle(x, 90 + long, 4.2));
    }
    write(pen, closed, 30, 62, { size: 60, font: fonts.brush, color: redInk, align: 'left' });
  });
}

/** Draws a strip of old tape. */
function tape(pen: Pen, x: number, y: number, tilt: number, long: number): void {
  turnedAt(pen, [x, y], tilt, () => {
    pen.fillStyle = gradient(
      pen,
      [-long / 2, -14],
      [long / 2, 14],
      [faded('#fff0c0', 0.62), faded('#e2c080', 0.55), faded('#fff3d0', 0.6)],
    );
    pen.fill(roundRect(-long / 2, -15, long, 30, 2));
    pen.lineWidth = 1;
    pen.strokeStyle = faded('#a87c48', 0.5);
    pen.stroke(roundRect(-long / 2, -15, long, 30, 2));
  });
}

/** Draws tape that was often torn off and put on again. */
function oldTapes(pen: Pen, down = 0): void {
  for (const [x, y, tilt, long] of [
    [-132, -142, -16, 108],
    [-120, -146, -9, 112],
    [-140, -134, -24, 100],
    [126, -144, 14, 112],
    [136, -138, 22, 104],
    [120, -148, 6, 108],
  ] as const)
    tape(pen, x, y + down, tilt, long);
}

/** Draws the sign of the bed in which nobody lies. */
function chairSign(pen: Pen, more?: () => void): void {
  turnedAt(pen, [0, 0], 3, () => {
    paper(pen, roundRect(-168, -146, 336, 292, 8), ['#ffffff', '#f0f2fa', '#ccd0e6']);
    write(pen, '一床', -140, -92, { size: 58, font: fonts.serifBold, color: '#3f6f74', align: 'left' });
    pen.fillStyle = faded('#3f6f74', 0.6);
    pen.fillRect(-140, -48, 280, 3);
    write(pen, '顾清晏', -140, 0, { size: 50, font: fonts.serifBold, color: ink, align: 'left' });
    write(pen, '症状：醒着', -140, 62, { size: 50, font: fonts.serifBold, color: ink, align: 'left' });
    write(pen, '入院 11月7日　　出院', -138, 116, { size: 27, font: fonts.serifBold, color: ink, align: 'left' });
    oldTapes(pen);
    more?.();
  });
}

/** Writes a number as the lamplighter paints it: a 7 wears a hat, or it would pass for a 1. */
function hattedNumber(pen: Pen, digits: string, x: number, y: number, size: number, color: string): void {
  Array.from(digits).forEach((digit, i) => {
    const at = x + (i - (digits.length - 1) / 2) * size * 0.62;
    write(pen, digit, at, y, { size, font: fonts.serifBold, color });
    if (digit !== '7') return;
    const top = y - size * 0.4;
    inkLine(pen, `${at - size * 0.32},${top} ${at},${top - size * 0.035} ${at + size * 0.34},${top}`, size * 0.075, color, {
      start: 0.7,
      end: 0.7,
    });
    pen.fillStyle = color;
    pen.fill(
      shape(
        `M ${at - size * 0.18},${top} C ${at - size * 0.19},${top - size * 0.26} ${at - size * 0.05},${top - size * 0.22} ${at},${top - size * 0.18} C ${at + size * 0.06},${top - size * 0.24} ${at + size * 0.2},${top - size * 0.26} ${at + size * 0.18},${top} Z`,
      ),
    );
    inkLine(
      pen,
      `${at - size * 0.17},${top - size * 0.05} ${at},${top - size * 0.07} ${at + size * 0.17},${top - size * 0.05}`,
      size * 0.035,
      '#d8607c',
      { start: 1, end: 1 },
    );
  });
}

export default {
  /** The head of a bed on which two children were measured each year. */
  bed_marks: pen => {
    boards(pen, roundRect(-190, -190, 380, 380, 26), ['#e0b48c', '#b98660', '#805440']);
    for (let year = 0; year < 5; year++) {
      const y = 152 - year * 66;
      pen.fillStyle = faded('#3a2a44', 0.85);
      pen.fillRect(-168, y, 74, 4);
      handwrite(pen, '借期顺延一年。林', -82, y, { size: 29, color: '#3a2a44' });
    }
  },
  sign_no_doctor: hanging('停诊', '#3f6f74'),
  sign_break: hanging('休息', '#7a3a54'),
  sign_not_today: hanging('今天不卖。', '#b0304c', 66),
  sign_home: hanging('月丘疗养院', '#3f4a8c', 64),
  sign_blank: pen => clinicSign(pen, ''),
  sign_breakfast: pen => clinicSign(pen, '早饭'),
  /** The sign on the back of 顾清晏's chair. */
  sign_bed_1: pen => chairSign(pen),
  /** He has slept. */
  sign_bed_1_cured: pen => chairSign(pen, () => inkLine(pen, '-148,70 -90,58 -30,66', 9, redInk, { start: 0.6, end: 0.4 })),
  /** The same sign with its writing to the wall. */
  sign_turned: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#6f9c9c', '#47706f', '#2f5054']);
      pen.fillRect(-200, -200, 400, 400);
      pen.scale(0.8, 0.8);
      const wooden = ['#c98a5c', '#94563c', '#5c3026'];
      for (const x of [-78, 0, 78]) boards(pen, roundRect(x - 22, -150, 44, 330, 6), wooden);
      boards(pen, roundRect(-166, 150, 332, 44, 8), wooden);
      for (const x of [-156, 156]) boards(pen, roundRect(x - 22, -186, 44, 460, 12), wooden);
      boards(pen, roundRect(-184, -196, 368, 62, 22), wooden);
      turnedAt(pen, [0, 12], 3, () => {
        pen.scale(0.92, 0.92);
        paper(pen, roundRect(-158, -112, 316, 224, 8), ['#e8dccb', '#d0bfae', '#a8948c']);
        oldTapes(pen, 34);
      });
    }),
  /** One word on the door to the roof, with half of its paint gone. */
  sign_pull: pen => {
    boards(pen, roundRect(-186, -194, 372, 388, 8), ['#7f9fb8', '#557a98', '#34506e'], [-66, 66]);
    write(pen, '拉', -26, -6, { size: 244, color: faded('#fff8ea', 0.2) });
    const word = sheet(pen, own => {
      write(own, '拉', -26, -6, { size: 244, color: '#fff8ea' });
      own.globalCompositeOperation = 'destination-out';
      own.drawImage(flaked(), -220, -220);
    });
    lay(pen, word);
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 9, down: 7 }, () => {
      pen.fillStyle = gradient(pen, [128, 0], [160, 0], ['#fff3d2', '#e0b870', '#8a6038']);
      pen.fill(roundRect(130, -72, 26, 144, 13));
    });
    for (const y of [-58, 58]) nail(pen, 143, y);
  },
  /** The back of a bench that was painted this morning. */
  /** The plug that feeds all devices of a room, under many layers of tape. */
  plug_taped: pen => {
    const plate = roundRect(-118, -150, 236, 236, 22);
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-110, -150], [110, 90], ['#ffffff', '#e4e0f0', '#b0a8c8']);
      pen.fill(plate);
    });
    inkLine(pen, '0,10 8,90 -30,140 -16,200', 24, '#2c2848', { start: 1, end: 1 });
    shadowed(pen, { color: faded('#1d1836', 0.6), blur: 10, down: 6 }, () => {
      pen.fillStyle = gradient(pen, [-60, -90], [60, 40], ['#6a6490', '#3d3862', '#241f44']);
      pen.fill(roundRect(-58, -92, 116, 124, 20));
    });
    for (const [y, tilt, long] of [
      [-78, -7, 300],
      [-54, 5, 320],
      [-26, -3, 310],
      [-8, 6, 306],
      [14, -5, 318],
    ] as const)
      for (const down of [0, 4]) tape(pen, 0, y + down, tilt + down * 0.4, long);
    turnedAt(pen, [0, -32], -3, () => {
      pen.fillStyle = gradient(pen, [-90, -36], [90, 36], ['#fffdf0', '#fbeec2', '#e6cc8c']);
      pen.fill(roundRect(-100, -40, 200, 80, 3));
      handwrite(pen, '别拔', 0, 0, { size: 74, color: redInk, align: 'center' });
    });
  },
  /** The badge of somebody who works at night. Seven years have worn it white. */
  badge_night: pen =>
    turnedAt(pen, [0, 0], 5, () => {
      inkLine(pen, '0,-132 -26,-166 -20,-194 20,-194 26,-166 0,-132', 11, '#5f7fc0', { start: 1, end: 1 });
      paper(pen, roundRect(-118, -138, 236, 300, 14), ['#ffffff', '#eef2fa', '#c8cee4']);
      pen.fillStyle = gradient(pen, [-118, -138], [118, -84], [faded('#4a6cb0', 0.85), faded('#8aa2d4', 0.6), faded('#4a6cb0', 0.8)]);
      pen.fill(roundRect(-106, -126, 212, 50, 7));
      write(pen, '夜　班', 0, -101, { size: 32, font: fonts.serifBold, color: '#ffffff' });
      pen.fillStyle = gradient(pen, [-40, -60], [40, 40], ['#dfe6f4', '#b4bedc']);
      pen.fill(roundRect(-46, -62, 92, 110, 5));
      pen.fillStyle = '#40446c';
      pen.fill(circle(0, -18, 23));
      pen.fill(shape('M -38,46 C -34,10 34,10 38,46 Z'));
      write(pen, '方小满', 0, 92, { size: 50, font: fonts.serifBold, color: ink });
      inkLine(pen, '-100,126 -20,40 80,-60', 16, faded('#ffffff', 0.35));
    }),
  /** The brass plate of a cabin. Its name is wearing off. */
  plate_6: pen => {
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-180, -90], [180, 90], ['#fff3d2', '#e0b870', '#a87a40', '#f0d090']);
      pen.fill(roundRect(-180, -92, 360, 184, 14));
    });
    pen.lineWidth = 3;
    pen.strokeStyle = faded('#7a4c28', 0.7);
    pen.stroke(roundRect(-166, -78, 332, 156, 8));
    for (const x of [-150, 150]) {
      pen.fillStyle = '#8a5c34';
      pen.fill(circle(x, 0, 8));
    }
    write(pen, '六号', 0, -34, { size: 46, font: fonts.serifBold, color: faded('#5a3a24', 0.8) });
    write(pen, '夏　荔', 0, 32, { size: 56, font: fonts.serifBold, color: faded('#5a3a24', 0.17) });
  },
  sign_wet_paint: pen => {
    for (const y of [-160, -88, 108])
      turnedAt(pen, [0, y], 0, () => {
        const slat = roundRect(-198, -28, 396, 56, 9);
        shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 12, down: 8 }, () => {
          pen.fillStyle = gradient(pen, [0, -28], [0, 28], ['#a8f0a0', '#4fc06a', '#24824c']);
          pen.fill(slat);
        });
        inkLine(pen, '-184,-17 -60,-19 70,-16 184,-18', 6, faded('#ffffff', 0.7), { start: 0.3, end: 0.3 });
        for (const x of [-150, 26, 164]) inkLine(pen, `${x},24 ${x + 1},33 ${x},${38 + (x % 7)}`, 6, '#2f9a58', { start: 1, end: 1 });
      });
    for (const x of [-84, 84]) inkLine(pen, `${x * 0.9},-62 ${x},-102 ${x * 0.96},-118`, 4, '#c9a070', { start: 1, end: 1 });
    turnedAt(pen, [0, 18], -3, () => {
      paper(pen, roundRect(-140, -86, 280, 172, 6), ['#fff6da', '#f2dfb8', '#d0b088']);
      write(pen, '未干', 0, -32, { size: 74, font: fonts.serifBold, color: redInk });
      handwrite(pen, '请等四个钟头', 0, 44, { size: 41, color: '#3a3264', align: 'center' });
    });
  },
  /** The post of a lamp with the number that the lamplighter has painted. */
  hatted_7: pen =>
    throughLens(pen, () => {
      pen.drawImage(outOfFocus(scene('street_dawn_clear')!(), 3), 700, 240, 300, 300, -200, -200, 400, 400);
      pen.fillStyle = gradient(pen, [-118, 0], [118, 0], ['#5f7c92', '#3a566e', '#243c54', '#182a42', '#6a5a60']);
      pen.fillRect(-118, -208, 236, 416);
      for (const y of [-150, 138]) {
        pen.fillStyle = gradient(pen, [-130, 0], [130, 0], ['#8aa6ba', '#4c687e', '#2a4058', '#1c2e46', '#8a7470']);
        pen.fill(roundRect(-130, y - 12, 260, 26, 10));
      }
      inkLine(pen, '-92,-130 -94,0 -92,126', 9, faded('#dcecf8', 0.4), { start: 0.5, end: 0.5 });
      hattedNumber(pen, '17', 0, 16, 150, '#fff6dc');
    }),
  /** The telephone number of a letter of application. */
  hatted_phone: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(pen, roundRect(-182, -124, 364, 248, 4));
      write(pen, '申请信', -154, -84, { size: 33, font: fonts.serifBold, color: ink, align: 'left' });
      pen.fillStyle = faded(ink, 0.45);
      pen.fillRect(-158, -56, 316, 2);
      write(pen, '电话', -154, -16, { size: 29, font: fonts.serifBold, color: ink, align: 'left' });
      hattedNumber(pen, '071727', 0, 58, 84, '#3a3264');
    }),
  /** The number of a house. It has been in the sea for three years. */
  plate_51: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      const plate = roundRect(-178, -106, 356, 212, 22);
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-170, -100], [170, 110], ['#6f9ae0', '#3f64b0', '#2a4484']);
        pen.fill(plate);
      });
      clipped(pen, plate, () => {
        const random = seededRandom(51);
        for (let i = 0; i < 46; i++) {
          const [x, y] = [(random() < 0.5 ? -1 : 1) * (178 - random() ** 2 * 90), (random() - 0.5) * 212];
          pen.fillStyle = faded(i % 3 ? '#8a5a48' : '#d8e6c8', 0.8);
          pen.fill(circle(x, y, 2 + random() * 8));
        }
      });
      pen.lineWidth = 6;
      pen.strokeStyle = '#f4f6ff';
      pen.stroke(roundRect(-164, -92, 328, 184, 14));
      write(pen, '五十一', 0, 4, { size: 88, font: fonts.serifBold, color: '#ffffff' });
      for (const x of [-148, 148]) nail(pen, x, 0);
    }),
  /** The back of a bench on the way up to the home. */
  bench_words: pen => {
    boards(pen, roundRect(-196, -92, 392, 184, 10), ['#d8a878', '#b07c58', '#7c5044'], [0]);
    for (const [words, y] of [
      ['坐一会儿。', -44],
      ['往上走是家。', 46],
    ] as const) {
      write(pen, words, 1, y + 2, { size: 54, font: fonts.brush, color: '#f0cca0' });
      write(pen, words, 0, y, { size: 54, font: fonts.brush, color: '#4a2a2c' });
    }
  },
} satisfies Keepsakes;

/** Where old paint has come off: little on the left, almost everything on the lower right. */
const flaked = () =>
  painted(440, 440, (x, y) => {
    const off = layeredNoise(x / 46, y / 46, { octaves: 5, seed: 14, rough: 0.62 }) + (x + y - 400) / 900;
    return [0, 0, 0, between(0.55, 0.59, off)];
  });
