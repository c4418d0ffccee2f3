/** Letters, bills, labels, and what is folded from paper. */
import { clipped, picture, shadowed, turnedAt, type Pen, type Picture } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, crescent, ellipse, inkLine, paw, roundRect, shape } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient } from '../../../draw/light';
import { stand } from '../../../figures/lit';
import { heroes } from '../../../figures/people';
import { townspeople } from '../../../figures/townspeople';
import { write } from '../../recipes/letters';
import { lightOf, scene } from '../scenes';
import { ink, pencil, paper, scissors, solid } from '../sheets';
import type { Keepsakes } from './index';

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

/** Draws a sheet of paper with some handwritten lines. */
function note(pen: Pen, lines: readonly (readonly [text: string, color?: string])[], { size = 27, high = 150 } = {}): void {
  paper(pen, roundRect(-118, -high, 236, 2 * high, 5));
  lines.forEach(([text, color = pencil], i) =>
    write(pen, text, -92, 34 - high + i * 42, { size, font: fonts.brush, color, align: 'left' }),
  );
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

export default {
  partners: pen => turnedAt(pen, [0, 0], -4, () => solid(pen, partners())),
  paper_moon: pen => turnedAt(pen, [0, 0], -12, () => paper(pen, crescent(8, 0, 88), ['#ffffff', '#f4ecff', '#cdbfe8'])),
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
} satisfies Keepsakes;
