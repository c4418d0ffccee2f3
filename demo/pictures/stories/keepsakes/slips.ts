/** Slips of paper: what a kitchen answers, prescriptions, and labels on a string. */
import { clipped, picture, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, ellipse, inkLine, roundRect, shape, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { write } from '../../recipes/letters';
import { bankCard } from '../../../things/devices';
import { blueInk, crease, handwrite, ink, objectShadow, paper, scrawl, stamped } from '../sheets';
import type { Keepsakes } from './index';

const brushInk = '#2c2748';
const fresh = ['#fffdf8', '#f6eee4', '#dccfd0'];
const yellowed = ['#fbeec6', '#ecd09a', '#c49c6c'];

/** Draws a slip from the kitchen on the hill, with one large word. */
function slip(pen: Pen, word: string, { size = 150, tones = fresh } = {}): void {
  paper(pen, shape('M -92,-116 L -40,-120 L 8,-115 L 50,-121 L 94,-117 L 90,0 L 95,118 L 0,114 L -94,120 L -90,10 Z'), tones);
  crease(pen, [-91, 2], [91, -1]);
  handwrite(pen, word, 0, 2, { size, color: brushInk, align: 'center' });
}

const large =
  (word: string, options?: Parameters<typeof slip>[2]) =>
  (pen: Pen): void =>
    turnedAt(pen, [0, 0], -5, () => {
      pen.scale(1.35, 1.35);
      slip(pen, word, options);
    });

/** Draws a chopping board that is white with flour. */
function flouryBoard(pen: Pen): void {
  const board = roundRect(-190, -168, 380, 336, 30);
  shadowed(pen, { ...objectShadow, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-190, -168], [190, 168], ['#e8bd88', '#c9935f', '#95623f']);
    pen.fill(board);
  });
  clipped(pen, board, () => {
    const random = seededRandom(4);
    for (let y = -160; y < 170; y += 13)
      inkLine(
        pen,
        `-196,${y} -60,${y + random() * 12 - 6} 70,${y + random() * 12 - 6} 196,${y}`,
        2.4,
        faded(random() > 0.5 ? '#6d4028' : '#ffe2b4', 0.26),
        { start: 1, end: 1 },
      );
    for (let i = 0; i < 60; i++) {
      const [angle, away] = [random() * 6.28, 60 + random() * 150];
      const at: Point = [Math.cos(angle) * away, Math.sin(angle) * away * 0.86];
      const radius = 16 + random() * 46;
      pen.fillStyle = roundGradient(pen, at, radius, [faded('#ffffff', 0.32), faded('#ffffff', 0)]);
      pen.fill(circle(...at, radius));
    }
    pen.fillStyle = faded('#ffffff', 0.75);
    for (let i = 0; i < 150; i++) pen.fill(circle((random() - 0.5) * 380, (random() - 0.5) * 330, 0.6 + random() * 1.6));
  });
  pen.lineWidth = 2;
  pen.strokeStyle = '#6d4028';
  pen.stroke(board);
}

/** Draws slips side by side on the lid of a pot, as seen from above. */
function onLid(pen: Pen, words: string): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-150, -150], [150, 150], ['#ffd0c8', '#e0606c', '#a8384f', '#f08a84', '#8a2a48']);
    pen.fill(circle(0, 0, 198));
  });
  pen.fillStyle = roundGradient(pen, [-60, -70], 270, ['#ff9a90', '#e8606c', '#c2485c', '#96304c']);
  pen.fill(circle(0, 0, 184));
  for (const [radius, color] of [
    [150, faded('#7a2440', 0.5)],
    [147, faded('#ffd0c8', 0.7)],
    [62, faded('#7a2440', 0.45)],
    [59, faded('#ffd0c8', 0.6)],
  ] as const) {
    pen.lineWidth = 2.4;
    pen.strokeStyle = color;
    pen.stroke(circle(0, 0, radius));
  }
  shadowed(pen, { color: faded('#1c1a3c', 0.6), blur: 9, down: 7 }, () => {
    pen.fillStyle = roundGradient(pen, [-8, -10], 36, ['#fff3c8', '#f4cd70', '#b8843c']);
    pen.fill(circle(0, 0, 25));
  });
  pen.fillStyle = faded('#ffffff', 0.5);
  pen.fill(ellipse(-8, -10, 8, 5, -0.6));
  Array.from(words).forEach((word, i) =>
    turnedAt(pen, [i ? 96 : -96, i ? 6 : -4], i ? 4 : -5, () => {
      pen.scale(0.74, 0.74);
      slip(pen, word);
      // The second slip was folded very small.
      if (i) for (const x of [-46, 0, 46]) crease(pen, [x, -116], [x, 115]);
    }),
  );
}

/** Draws a bamboo steamer from above, with the slips that its dish has got in two rows. */
function steamer(pen: Pen, ...rows: readonly string[]): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-150, -150], [150, 150], ['#f4d49c', '#d4a468', '#94643f']);
    pen.fill(circle(0, 0, 198));
  });
  const inside = circle(0, 0, 172);
  pen.fillStyle = '#6d4630';
  pen.fill(inside);
  clipped(pen, inside, () => {
    for (let y = -168; y < 176; y += 17) inkLine(pen, `-180,${y} 0,${y + 2} 180,${y}`, 12, '#dcb078', { start: 1, end: 1 });
    for (const x of [-92, 92]) inkLine(pen, `${x},-180 ${x},180`, 14, '#b98450', { start: 1, end: 1 });
  });
  for (const [radius, color] of [
    [197, '#6d4028'],
    [185, faded('#fff0cc', 0.7)],
    [173, '#6d4028'],
  ] as const) {
    pen.lineWidth = 2.4;
    pen.strokeStyle = color;
    pen.stroke(circle(0, 0, radius));
  }
  rows.forEach((words, row) =>
    Array.from(words).forEach((word, i) =>
      turnedAt(pen, [(i - (words.length - 1) / 2) * 98, row * 124 - 62], ((i + row) % 3) * 5 - 5, () => {
        pen.scale(0.47, 0.47);
        slip(pen, word, { tones: row ? fresh : yellowed });
      }),
    ),
  );
}

/** Writes letter by letter, as somebody whose hand is tired. */
function unsteadily(pen: Pen, text: string, [x, y]: Point, { size, wide, color }: { size: number; wide: number; color: string }): void {
  const random = seededRandom(text.length + 5);
  Array.from(text).forEach((letter, i) =>
    turnedAt(pen, [x + i * wide, y + (random() - 0.5) * 9], (random() - 0.5) * 13, () =>
      handwrite(pen, letter, 0, 0, { size: size * (0.93 + random() * 0.14), color, align: 'center' }),
    ),
  );
}

/** Draws a prescription form of the clinic. */
function prescription(pen: Pen, draw: () => void, title = '处　方'): void {
  paper(pen, roundRect(-150, -180, 300, 360, 4), ['#ffffff', '#f3f4fb', '#d3d4ea']);
  write(pen, title, 0, -148, { size: 28, font: fonts.serifBold, color: '#4a7a74' });
  pen.fillStyle = faded('#4a7a74', 0.7);
  pen.fillRect(-128, -124, 256, 2.4);
  pen.fillRect(-128, -119, 256, 1);
  draw();
}

/** Draws the bill of the clinic: only its numbers can be read. */
function clinicBill(pen: Pen): void {
  prescription(
    pen,
    () => {
      pen.fillStyle = '#4a7a74';
      for (const [wide, high] of [
        [32, 10],
        [10, 32],
      ] as const)
        pen.fillRect(-wide / 2, -150 - high / 2, wide, high);
      for (const [i, price] of ['4', '4', '380'].entries()) {
        scrawl(pen, ['03', '03', '4152'][i]!, [-126, -84 + i * 62], 44, blueInk);
        write(pen, price, 126, -84 + i * 62, { size: 32, font: fonts.serifBold, color: blueInk, align: 'right' });
      }
      pen.fillStyle = faded(blueInk, 0.5);
      pen.fillRect(-128, 88, 256, 2);
      write(pen, '388', 126, 124, { size: 40, font: fonts.serifBold, color: '#b0506c', align: 'right' });
    },
    '',
  );
}

/** Draws a yellowed label with a string through its hole. */
function label(pen: Pen, draw: () => void, [dark, light]: readonly [string, string] = ['#8a6248', '#b98a62']): void {
  inkLine(pen, '-146,0 -176,-34 -196,-90 -176,-150 -120,-172', 5, dark, { start: 1, end: 0.5 });
  inkLine(pen, '-146,0 -186,-14 -206,-56 -194,-120', 5, light, { start: 1, end: 0.5 });
  paper(pen, shape('M -116,-96 L 182,-100 L 186,98 L -114,102 L -172,44 L -172,-40 Z'), yellowed);
  for (const [radius, color] of [
    [17, '#b07a4c'],
    [9, '#3a3264'],
  ] as const) {
    pen.fillStyle = color;
    pen.fill(circle(-146, 0, radius));
  }
  inkLine(pen, '-146,2 -158,-8 -172,-12', 5, light, { start: 1, end: 1 });
  draw();
}

/** Draws a label that the heroine has written. */
const newLabel = (pen: Pen, lines: readonly string[]): void =>
  label(pen, () => lines.forEach((line, i) => handwrite(pen, line, -104, -32 + i * 64, { size: 46, color: ink })));

const ofOneDay = ['五点　　灯', '七点十分　车', '下雨　　伞', '傍晚　图书馆'];

/** Draws labels one below the other. */
const labels = (pen: Pen, lines: readonly string[]): void =>
  lines.forEach((line, i) =>
    turnedAt(pen, [i % 2 ? 16 : -4, (i - (lines.length - 1) / 2) * 99 + 1], i % 2 ? 2 : -2, () => {
      pen.scale(0.82, 0.46);
      label(pen, () => {
        pen.scale(0.56, 1);
        handwrite(pen, line, -196, 0, { size: 80, color: blueInk });
      });
    }),
  );

export default {
  slip_xian: large('咸'),
  /** Seven years of answers, a bundle for each year. */
  slip_bundles: pen => {
    for (const [i, word] of ['滚', '生', '咸', '姜', '硬', '咸', '行'].entries())
      turnedAt(pen, [(i < 4 ? i - 1.5 : i - 5) * 98, i < 4 ? -88 : 92], (i % 3) * 4 - 4, () => {
        pen.scale(0.46, 0.62);
        for (const [x, y] of [
          [9, 16],
          [5, 8],
          [0, 0],
        ] as const)
          turnedAt(pen, [x, y], x / 3, () => slip(pen, x ? '' : word, { tones: i < 5 ? yellowed : fresh }));
        for (const line of ['-98,52 0,56 100,50', '-64,-122 -62,0 -66,126']) {
          inkLine(pen, line, 13, '#7a2440', { start: 1, end: 1 });
          inkLine(pen, line, 8, '#e0607a', { start: 1, end: 1 });
        }
      });
  },
  slip_gun: large('滚', { tones: yellowed }),
  /** The first two answers, side by side: whoever writes the second one has eaten. */
  slip_gun_sheng: pen => {
    for (const [x, word, tilt] of [
      [-100, '滚', -5],
      [100, '生', 4],
    ] as const)
      turnedAt(pen, [x, 0], tilt, () => {
        pen.scale(0.98, 0.98);
        slip(pen, word, { tones: yellowed });
      });
  },
  steamer_ribs: pen => steamer(pen, '生姜咸', '咸行'),
  steamer_gourd: pen => steamer(pen, '姜硬', '咸行'),
  steamer_answers: pen => steamer(pen, '姜咸硬', '姜咸硬'),
  slip_heng: large('哼'),
  slip_who: large('谁'),
  slip_thin_now: large('瘦'),
  slip_eat: large('吃'),
  slip_thin: large('瘦？', { size: 84 }),
  /** 秦朔's answer, among the flour in which he has written it forty times. */
  slip_hui: pen => {
    flouryBoard(pen);
    turnedAt(pen, [0, 0], 4, () => slip(pen, '会', { size: 132 }));
  },
  /** Somebody was to get 4.50 back, and has left the coins with this note. */
  slip_no_gifts: pen =>
    turnedAt(pen, [0, 0], -5, () => {
      paper(pen, shape('M -178,-92 L -40,-98 L 60,-91 L 176,-96 L 180,88 L 30,94 L -174,90 Z'), yellowed);
      handwrite(pen, '本局不收礼。', 0, -18, { size: 56, color: brushInk, align: 'center' });
      for (const [i, [x, y, radius]] of (
        [
          [-126, 96, 31],
          [-62, 118, 31],
          [4, 98, 31],
          [68, 120, 31],
          [126, 98, 25],
        ] as const
      ).entries())
        shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 8, down: 5 }, () => {
          const [light, middle, dark] = i < 4 ? ['#ffffff', '#c6cce2', '#7c84a8'] : ['#fff0c8', '#e0b870', '#a87a40'];
          pen.fillStyle = gradient(pen, [x - radius, y - radius], [x + radius, y + radius], [light, dark]);
          pen.fill(circle(x, y, radius));
          pen.fillStyle = gradient(pen, [x - radius, y - radius], [x + radius, y + radius], [middle, light, middle]);
          pen.fill(circle(x, y, radius * 0.84));
          write(pen, i < 4 ? '1' : '5', x, y, { size: radius * 1.1, font: fonts.serifBold, color: faded('#2c2748', 0.75) });
        });
    }),
  slip_hui_lid: pen => onLid(pen, '会'),
  slip_lai: pen => onLid(pen, '会来'),
  /** A bank card with a note on it. Read aloud, the note is the card's PIN. */
  bank_card: pen =>
    turnedAt(pen, [0, 0], -6, () => {
      shadowed(pen, objectShadow, () =>
        pen.drawImage(
          picture(340, 214, card => {
            bankCard(card, 340, 214);
            write(card, 'XIA LI', 34, 190, { size: 20, color: '#ffffff', align: 'left' });
          }),
          -170,
          -107,
        ),
      );
      turnedAt(pen, [66, 8], 9, () => {
        pen.scale(0.62, 0.62);
        paper(pen, shape('M -128,-88 L 126,-92 L 130,86 L -124,90 Z'), yellowed);
        handwrite(pen, '我就爱。', 0, -34, { size: 56, color: brushInk, align: 'center' });
        handwrite(pen, '别生气。', 0, 36, { size: 56, color: brushInk, align: 'center' });
      });
    }),
  script_bill: pen => turnedAt(pen, [0, 0], -3, () => clinicBill(pen)),
  script_bill_settled: pen =>
    turnedAt(pen, [0, 0], -3, () => {
      clinicBill(pen);
      turnedAt(pen, [-48, 118], -10, () =>
        stamped(pen, own => {
          own.strokeStyle = '#b0304c';
          own.lineWidth = 5;
          own.stroke(roundRect(-78, -40, 156, 80, 8));
          write(own, '结清', 0, 1, { size: 58, font: fonts.serifBold, color: '#b0304c' });
        }),
      );
    }),
  /** The three rules of the clinic. With some good will they are a goose that crosses a river. */
  script_rules: pen =>
    turnedAt(pen, [0, 0], 4, () => {
      paper(pen, roundRect(-180, -150, 360, 300, 4), ['#ffffff', '#f3f4fb', '#d3d4ea']);
      for (const [i, line] of ['03512', '40215', '25043'].entries()) scrawl(pen, line, [-146, -90 + i * 90], 68, blueInk);
    }),
  /** The four words that 顾清晏 has pinned to each old discharge form. */
  script_plain: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      paper(pen, shape('M -168,-74 L 160,-82 L 170,70 L -164,80 Z'), fresh);
      scrawl(pen, '2053', [-140, 10], 78, blueInk);
      // The pin.
      inkLine(pen, '96,-62 118,-50 140,-42', 4, '#9aa2c0', { start: 1, end: 0.4 });
      pen.fillStyle = roundGradient(pen, [90, -70], 16, ['#ffd0d8', '#d8607c', '#96304c']);
      pen.fill(circle(94, -64, 11));
    }),
  /** A prescription on the wall of the library. Nobody can read its last line. */
  script_poem: pen =>
    turnedAt(pen, [0, 0], -2, () =>
      prescription(pen, () => {
        ['早上一片。晚上一片。', '月圆那天，可以不吃。', '忌冷，忌辣，', '忌一个人。', '多喝水。'].forEach((line, i) =>
          handwrite(pen, line, -126, -92 + i * 40, { size: 27, color: blueInk }),
        );
        scrawl(pen, '1430', [-120, 130], 62, blueInk);
      }),
    ),
  /** 顾清晏 has tried to write so that one can read it. The question mark looks like an ear. */
  script_ear: pen =>
    turnedAt(pen, [0, 0], 3, () =>
      prescription(pen, () => {
        for (const [row, line] of ['明早七点。', '豆腐脑。', '去'].entries())
          unsteadily(pen, line, [-98, -84 + row * 74], { size: 54, wide: 50, color: blueInk });
        inkLine(pen, '-32,74 -30,46 -6,30 22,36 34,60 26,84 10,98 6,116 -8,126 -20,116', 7, blueInk, { start: 0.5, end: 0.6 });
        inkLine(pen, '-12,74 -8,58 6,54 14,64 8,78 -2,84', 5, blueInk, { start: 0.5, end: 0.5 });
        pen.fillStyle = blueInk;
        pen.fill(circle(-6, 150, 5.5));
      }),
    ),
  tag_waist: pen =>
    turnedAt(pen, [4, 8], -6, () =>
      label(pen, () => {
        handwrite(pen, '每站停稳，', -100, -52, { size: 44, color: blueInk });
        handwrite(pen, '多停十秒。', -100, 2, { size: 44, color: blueInk });
        handwrite(pen, '护腰。', 40, 60, { size: 44, color: blueInk });
      }),
    ),
  tag_spoon: pen => turnedAt(pen, [4, 8], 3, () => newLabel(pen, ['每天多一勺。', '不许他数。'])),
  tag_scold: pen => turnedAt(pen, [4, 8], -3, () => newLabel(pen, ['每天骂两句。', '他缺人骂。'])),
  tag_lungs: pen =>
    turnedAt(pen, [4, 8], 3, () =>
      label(pen, () => {
        handwrite(pen, '闭馆前走一圈，', -108, -54, { size: 39, color: blueInk });
        handwrite(pen, '每排咳三声。', -108, 0, { size: 39, color: blueInk });
        handwrite(pen, '清肺。', 56, 58, { size: 44, color: blueInk });
      }),
    ),
  tag_thirty_days: pen =>
    turnedAt(pen, [4, 8], -4, () =>
      label(pen, () => {
        for (const [i, line] of ['头一碗，先放', '五分钟再喝。', '疗程：三十天'].entries())
          handwrite(pen, line, -106, -58 + i * 56, { size: 44, color: blueInk });
      }),
    ),
  /** The back of a label, of which one only reads where it comes from. */
  tag_first_aid: pen =>
    turnedAt(pen, [4, 8], -5, () =>
      label(pen, () => write(pen, '码头急救站', 34, 62, { size: 36, font: fonts.serifBold, color: '#a83c5c' })),
    ),
  /** The labels of four people, in the order of one day. */
  tags_of_a_day: pen => labels(pen, ofOneDay),
  /** The same, and that of 赵婶. */
  five_tags: pen => {
    pen.scale(0.8, 0.8);
    labels(pen, [...ofOneDay, '早饭　五分钟']);
  },
  /** A new label on which nothing is written yet. */
  tag_new: pen => turnedAt(pen, [4, 8], -4, () => newLabel(pen, [])),
  tag_back: pen =>
    turnedAt(pen, [4, 8], 5, () =>
      label(pen, () =>
        stamped(pen, own => {
          own.strokeStyle = '#a83c5c';
          own.lineWidth = 4;
          own.stroke(roundRect(-96, -66, 250, 130, 10));
          write(own, '码头急救站', 29, -32, { size: 38, font: fonts.serifBold, color: '#a83c5c' });
          own.fillStyle = '#a83c5c';
          own.fillRect(-96, -4, 250, 3);
          write(own, '11月　8日', 29, 32, { size: 34, font: fonts.sansBold, color: '#a83c5c' });
        }),
      ),
    ),
  /** The label of a piece of evidence, which 秦朔 closes with a hand that was in plaster. */
  file_417: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(pen, roundRect(-172, -128, 344, 256, 7), yellowed);
      write(pen, '四一七号', 0, -82, { size: 48, font: fonts.serifBold, color: '#5a3a24' });
      pen.fillStyle = faded('#5a3a24', 0.5);
      pen.fillRect(-146, -46, 292, 2.4);
      unsteadily(pen, '吃完了。', [-108, 4], { size: 56, wide: 54, color: blueInk });
      unsteadily(pen, '结案。', [8, 76], { size: 56, wide: 54, color: blueInk });
    }),
  /** A prescription of today. Nobody can read it. */
  script_today: pen =>
    turnedAt(pen, [0, 0], -4, () =>
      prescription(pen, () => {
        for (const [i, line] of ['2053', '41302', '5024'].entries()) scrawl(pen, line, [-118, -62 + i * 76], 60, blueInk);
      }),
    ),
  /** The label at the tail of a fish. */
  tag_afu: pen =>
    turnedAt(pen, [4, 8], -4, () =>
      label(
        pen,
        () => ['我叫阿福。', '钓到请放回。', '不吃葱。'].forEach((line, i) => handwrite(pen, line, -100, -54 + i * 56, { size: 44 })),
        ['#8f2338', '#d8405a'],
      ),
    ),
} satisfies Keepsakes;
