/** Official forms: files, medical records and lists. */
import { shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, ellipse, inkLine, roundRect, shape } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient } from '../../../draw/light';
import { write } from '../../recipes/letters';
import { blueInk, crease, fadingOut, handwrite, ink, paper, redInk, scrawl, stamped } from '../sheets';
import type { Keepsakes } from './index';

/** Draws a printed form. Each row is a label with what somebody has filled in. */
function form(pen: Pen, title: string, rows: readonly (readonly [label: string, filledIn?: string])[]): void {
  paper(pen, roundRect(-150, -184, 300, 368, 4));
  write(pen, title, 0, -146, { size: 36, font: fonts.serifBold, color: ink });
  const high = 280 / rows.length;
  rows.forEach(([label, filledIn], i) => {
    const y = -112 + i * high;
    pen.fillStyle = faded(ink, 0.55);
    pen.fillRect(-128, y, 256, 2);
    write(pen, label, -122, y + high / 2, { size: 25, font: fonts.serifBold, color: ink, align: 'left' });
    if (filledIn) handwrite(pen, filledIn, -122 + (label.length + 0.6) * 25, y + high / 2 - 1, { size: 37, color: blueInk });
  });
  pen.fillStyle = faded(ink, 0.55);
  pen.fillRect(-128, 168, 256, 2);
}

/** Draws the clip of a board on which papers hang. */
function clip(pen: Pen): void {
  shadowed(pen, { color: faded('#2a1a2c', 0.5), blur: 7, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [-50, -204], [50, -168], ['#ffffff', '#b4bcd6', '#7a82a6', '#d4daec']);
    pen.fill(shape('M -66,-172 L -58,-192 L -22,-194 Q -18,-208 0,-208 Q 18,-208 22,-194 L 58,-192 L 66,-172 Z'));
  });
  pen.fillStyle = '#4c5278';
  pen.fill(circle(0, -195, 5));
}

function tick(pen: Pen, x: number, y: number, size: number): void {
  inkLine(pen, `${x - size * 0.5},${y} ${x - size * 0.16},${y + size * 0.4} ${x + size * 0.6},${y - size * 0.6}`, size * 0.2, redInk, {
    start: 0.5,
    end: 0.2,
    steps: 5,
  });
}

/** Draws a page of days, each ticked off. */
function tickedPage(pen: Pen, first: number): void {
  paper(pen, roundRect(-146, -170, 292, 340, 4));
  for (let day = 0; day < 30; day++) {
    const [x, y] = [-112 + (day % 5) * 54, -138 + Math.floor(day / 5) * 55];
    write(pen, `${((first + day - 1) % 30) + 1}`, x - 9, y, { size: 21, font: fonts.serifBold, color: faded(ink, 0.75) });
    tick(pen, x + 8, y + 4, 22);
  }
}

/** Draws a pressed petal, through which the light shines. */
function petal(pen: Pen): void {
  const leaf = shape('M -4,58 C -46,34 -62,-22 -32,-52 C -18,-64 -6,-50 2,-44 C 16,-60 40,-56 46,-30 C 54,10 26,48 -4,58 Z');
  shadowed(pen, { color: faded('#4a2438', 0.5), blur: 7, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [-40, -50], [34, 56], ['#eec4b4', '#cf9a98', '#a87884', '#9c8468']);
    pen.fill(leaf);
  });
  for (const vein of ['-2,54 -16,6 -28,-38', '-2,54 -4,0 0,-40', '-2,54 14,8 30,-36', '-2,54 -30,16 -42,-12', '-2,54 26,20 42,-6'])
    inkLine(pen, vein, 2.4, faded('#7a3450', 0.45), { start: 1 });
  pen.lineWidth = 1.6;
  pen.strokeStyle = faded('#7a3450', 0.8);
  pen.stroke(leaf);
}

/** Draws the end of a form which the heroine has signed. */
function lastFields(pen: Pen): void {
  form(pen, '背景调查', [['签名'], ['与被调查人关系'], ['']]);
  scrawl(pen, '142', [-50, -64], 50, blueInk);
  clip(pen);
}

const lastQuestion = (pen: Pen): void =>
  turnedAt(pen, [0, 12], 3, () => {
    form(pen, '背景调查', [['四十、您是否愿意'], ['把家人交给他？'], ['　 是　　　 否'], ['签名']]);
    pen.lineWidth = 2;
    pen.strokeStyle = ink;
    for (const x of [-120, -14]) pen.strokeRect(x, 53, 20, 20);
    clip(pen);
  });

/** Draws the tail of the cat, which comes from the right and lies on the form. */
function tail(pen: Pen): void {
  const whole = shape(
    'M -48,66 C -14,40 34,36 68,52 C 104,68 120,112 152,118 C 184,122 204,100 226,74 L 250,124 C 222,166 188,186 146,180 C 100,172 76,128 48,114 C 16,102 -14,92 -48,66 Z',
  );
  shadowed(pen, { color: faded('#181636', 0.55), blur: 12, down: 7 }, () => {
    pen.fillStyle = gradient(pen, [0, 40], [0, 180], ['#a99ad8', '#8d7fc4', '#6a5ca4']);
    pen.fill(whole);
  });
  pen.fillStyle = gradient(pen, [0, 40], [0, 116], ['#ffffff', '#e6e0fa']);
  pen.fill(shape('M -48,66 C -14,40 34,36 68,52 L 58,66 L 72,74 L 56,88 L 66,100 L 48,114 C 16,102 -14,92 -48,66 Z'));
  pen.lineWidth = 2.6;
  pen.strokeStyle = '#4a3c7c';
  pen.stroke(whole);
  for (const hair of ['-30,66 4,56 36,58', '-20,74 10,76 34,88', '92,84 110,112 134,134', '150,150 180,150 206,126'])
    inkLine(pen, hair, 3.4, faded('#4a3c7c', 0.35));
}

export default {
  file_closed: pen =>
    turnedAt(pen, [0, 6], -4, () => {
      paper(pen, shape('M -172,-140 L -166,-174 L -44,-176 L -30,-146 L 170,-146 L 176,160 L -174,164 Z'), [
        '#ecc990',
        '#d6a868',
        '#a97a4c',
      ]);
      paper(pen, roundRect(-138, -112, 276, 160, 3));
      write(pen, '归月号案', 0, -78, { size: 40, font: fonts.serifBold, color: ink });
      write(pen, '理由：无目击者', 0, -28, { size: 28, font: fonts.serifBold, color: ink });
      handwrite(pen, '秦朔', 38, 20, { size: 44, color: blueInk });
      write(pen, '签名', 6, 20, { size: 22, font: fonts.serifBold, color: ink });
      turnedAt(pen, [-76, 96], -9, () =>
        stamped(pen, own => {
          own.strokeStyle = redInk;
          own.lineWidth = 5;
          own.stroke(roundRect(-72, -40, 144, 80, 8));
          write(own, '结案', 0, 1, { size: 56, font: fonts.serifBold, color: redInk });
        }),
      );
    }),
  file_blank: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      form(pen, '询问笔录', [['姓名'], ['年龄'], ['住址'], ['']]);
      turnedAt(pen, [66, 106], 24, () => {
        pen.scale(0.86, 0.86);
        petal(pen);
      });
    }),
  file_blood: pen =>
    turnedAt(pen, [0, 12], -3, () => {
      form(pen, '病　历', [['姓名'], ['年龄'], ['血型', 'AB，阴性'], ['入院']]);
      clip(pen);
    }),
  /** The doctor's prescription for somebody who hasn't eaten for two days. */
  file_porridge: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      form(pen, '处　方', [
        ['一', '粥'],
        ['二', '粥'],
        ['三', '粥'],
      ]);
    }),
  /** The form of a hospital that wants to hire somebody. */
  file_reward: pen =>
    turnedAt(pen, [0, 12], 3, () => {
      form(pen, '第十二页', [['报酬'], ['', '10,000,000'], ['请如实填写。']]);
      clip(pen);
    }),
  file_survey: pen =>
    turnedAt(pen, [0, 12], -4, () => {
      form(pen, '背景调查', [['姓名', '顾清晏'], ['作息'], ['邻里'], ['嗜好']]);
      clip(pen);
    }),
  file_seventh_question: pen =>
    turnedAt(pen, [0, 12], -3, () => {
      form(pen, '背景调查', [['七、有无不良嗜好？'], ['', '　开门'], ['八、']]);
      clip(pen);
    }),
  file_last_field: pen => turnedAt(pen, [0, 12], -3, () => lastFields(pen)),
  /** The heroine has thought about the last field for a whole night. */
  file_bitten: pen =>
    turnedAt(pen, [0, 12], -3, () => {
      lastFields(pen);
      for (const [side, count] of [
        [-1, 6],
        [1, 5],
      ] as const)
        for (let i = 0; i < count; i++) {
          const angle = ((i + 0.5) / count) * Math.PI * 0.8 + Math.PI * 0.1;
          turnedAt(pen, [20 - Math.cos(angle) * 46, 132 + side * Math.sin(angle) * 24], side * (90 - angle * 57) * -0.6, () => {
            pen.fillStyle = faded('#7a5a6c', 0.55);
            pen.fill(roundRect(-7, -4, 14, 8, 3));
            pen.fillStyle = faded('#ffffff', 0.9);
            pen.fill(roundRect(-7, 3, 14, 3, 1.5));
          });
        }
    }),
  /** The doctor hasn't signed. Somebody whose hand shakes has signed for him. */
  file_unsigned: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      form(pen, '出院单', [['床号', '十一'], ['主治医生'], ['代签'], ['']]);
      inkLine(pen, '-50,64 -38,40 -28,62 -14,34 -4,60 12,38 22,62 38,32 50,60 64,42 76,60 92,44 106,58', 4.5, blueInk, { steps: 3 });
    }),
  file_last_question: lastQuestion,
  /** The cat has an opinion on the last question. */
  file_tail: pen => {
    lastQuestion(pen);
    fadingOut(pen, tail);
  },
  /** 顾清晏 has kept two of his patients apart for three months. */
  file_appointments: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      form(pen, '预　约', [['两点', '许老师'], ['三点'], ['四点', '梁先生']]);
    }),
  /** One patient has never been discharged. */
  file_discharge: pen =>
    turnedAt(pen, [0, 12], -3, () => {
      form(pen, '出院单', [['床号', '八号'], ['入院', '七年前'], ['出院'], ['医生']]);
      clip(pen);
    }),
  file_discharge_signed: pen =>
    turnedAt(pen, [0, 12], -3, () => {
      form(pen, '出院单', [
        ['床号', '八号'],
        ['入院', '七年前'],
        ['出院', '今天'],
        ['医生', '顾清晏'],
      ]);
      clip(pen);
    }),
  /** The old man of bed 2 has nobody who could sign for him. */
  file_no_family: pen =>
    turnedAt(pen, [0, 12], 3, () => {
      form(pen, '出院单', [['床号', '二床'], ['家属签字'], ['关系'], ['']]);
      clip(pen);
    }),
  /** The patient of bed four, who had not come back. */
  file_better: pen =>
    turnedAt(pen, [0, 12], 3, () => {
      form(pen, '出院单', [
        ['床号', '四床'],
        ['姓名', '江晚'],
        ['原因', '好转'],
      ]);
      clip(pen);
    }),
  /** The ship's crew has only one name to fill in. */
  crew_list: pen => turnedAt(pen, [0, 0], -3, () => form(pen, '船员名册', [['职务', '船长'], ['姓名'], ['下一位', '七年以后']])),
  file_flower: pen =>
    turnedAt(pen, [0, 0], 4, () => {
      form(pen, '失物登记', [['编号', '四一七'], ['物品', '花，一枝'], ['签收']]);
      crease(pen, [-148, 2], [148, -2]);
      crease(pen, [0, -182], [2, 182]);
    }),
  /** An order from above. */
  file_clearance: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      paper(pen, roundRect(-150, -184, 300, 368, 4));
      write(pen, '通　知', 0, -138, { size: 40, font: fonts.serifBold, color: redInk });
      pen.fillStyle = redInk;
      pen.fillRect(-128, -108, 256, 3);
      for (const [i, line] of ['失物招领处，', '超期物品，', '月底一律销毁。'].entries())
        write(pen, line, -122, -64 + i * 56, { size: 35, font: fonts.serifBold, color: ink, align: 'left' });
      stamped(pen, own => {
        own.strokeStyle = redInk;
        own.lineWidth = 5;
        own.stroke(circle(74, 120, 46));
        write(own, '总局', 74, 121, { size: 36, font: fonts.serifBold, color: redInk });
      });
    }),
  /** Why somebody has lost a lunch box: the door before which it stood had been oiled and no longer creaked. */
  file_oiled: pen =>
    turnedAt(pen, [0, 0], -3, () => {
      form(pen, '失物登记', [
        ['物品', '饭盒，一只'],
        ['拾得', '她家门口'],
        ['丢失原因', '上油'],
      ]);
    }),
  /** 秦朔 writes each letter into a square of its own. */
  file_witness: pen => {
    paper(pen, roundRect(-172, -150, 344, 300, 4));
    write(pen, '笔　录', 0, -114, { size: 36, font: fonts.serifBold, color: ink });
    pen.lineWidth = 2;
    pen.strokeStyle = faded(ink, 0.55);
    for (const [row, line] of ['目击者一名。', '半杯。', ''].entries())
      for (let column = 0; column < 6; column++) {
        const [x, y] = [-153 + column * 51, -82 + row * 68];
        pen.strokeRect(x, y, 51, 60);
        if (line[column]) write(pen, line[column]!, x + 25, y + 30, { size: 40, font: fonts.serifBold, color: blueInk });
      }
  },
  /** Whoever fetches lost property has to sign. 陆小川 has signed with a note. */
  file_signed_note: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      form(pen, '失物领取', [['物品', '对不起'], ['数量', '一句'], ['签字']]);
      pen.fillStyle = blueInk;
      pen.fill(ellipse(6, 142, 17, 12, -0.35));
      inkLine(pen, '20,138 21,110 20,86 34,98 40,114', 5, blueInk, { start: 1, end: 0.3 });
    }),
  /** A crossword that is still to be printed. Its maker looks for a word of five letters. */
  file_crossword: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      paper(pen, roundRect(-164, -190, 328, 380, 4));
      write(pen, '月丘日报　填字', 0, -158, { size: 30, font: fonts.serifBold, color: ink });
      const rows = ['#.....#', '..#.#..', '.......', '#.#.#.#', '.....#.'];
      pen.lineWidth = 2;
      pen.strokeStyle = faded(ink, 0.7);
      for (const [row, cells] of rows.entries())
        for (const [column, cell] of Array.from(cells).entries()) {
          const [x, y] = [-140 + column * 40, -128 + row * 40];
          pen.fillStyle = cell === '#' ? '#4a4678' : '#ffffff';
          pen.fillRect(x, y, 40, 40);
          pen.strokeRect(x, y, 40, 40);
        }
      handwrite(pen, '五个字，', -138, 110, { size: 40 });
      handwrite(pen, '去了还会回来的。', -138, 156, { size: 36 });
    }),
  file_boy: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      form(pen, '失物登记', [['一', '雨伞，一把'], ['二', '假牙，半副'], ['三', '男孩，一名'], ['四']]);
    }),
  file_eight: pen =>
    turnedAt(pen, [0, 12], 4, () => {
      paper(pen, roundRect(-150, -184, 300, 368, 4));
      write(pen, '病　历', 0, -134, { size: 34, font: fonts.serifBold, color: ink });
      pen.fillStyle = faded(ink, 0.3);
      for (let y = -50; y < 180; y += 62) pen.fillRect(-128, y, 256, 2);
      ['八号。', '睡觉皱眉。', '光脚。'].forEach((line, i) => handwrite(pen, line, -118, -78 + i * 62, { size: 46, color: blueInk }));
      clip(pen);
    }),
  file_ticks: pen => {
    for (const [tilt, first] of [
      [9, 1],
      [3, 11],
      [-4, 21],
    ] as const)
      turnedAt(pen, [0, 0], tilt, () => tickedPage(pen, first));
  },
  /** The receipt of a locksmith. */
  file_lock: pen =>
    turnedAt(pen, [0, 0], -5, () => {
      const teeth = Array.from({ length: 17 }, (_, i) => `L ${136 - i * 17},${i % 2 ? 168 : 156}`).join(' ');
      paper(pen, shape(`M -136,-160 L 136,-160 ${teeth} Z`), ['#ffffff', '#f4f2fa', '#d8d4e6']);
      write(pen, '收　据', 0, -122, { size: 36, font: fonts.serifBold, color: ink });
      pen.setLineDash([9, 7]);
      pen.lineWidth = 2;
      pen.strokeStyle = faded(ink, 0.6);
      for (const y of [-88, 28, 126]) pen.stroke(shape(`M -112,${y} L 112,${y}`));
      pen.setLineDash([]);
      write(pen, '门锁改密码', -112, -54, { size: 33, color: ink, align: 'left' });
      write(pen, '一次', 112, -4, { size: 33, color: ink, align: 'right' });
      write(pen, '今早', -112, 62, { size: 27, color: redInk, align: 'left' });
      write(pen, '七点二十六分', 112, 98, { size: 33, color: redInk, align: 'right' });
    }),
  /** The back of a form on which the whole street has signed as the old man's family. The doctor has found a place for himself twice. */
  file_family: pen =>
    turnedAt(pen, [0, 0], -3, () => {
      paper(pen, roundRect(-168, -190, 336, 380, 4));
      write(pen, '家属签字', -146, -162, { size: 27, font: fonts.serifBold, color: ink, align: 'left' });
      pen.fillStyle = faded(ink, 0.55);
      pen.fillRect(-146, -142, 292, 2);
      for (const [name, x, y, size, color, tilt] of signatures)
        turnedAt(pen, [x, y], tilt, () => handwrite(pen, name, 0, 0, { size, color, align: 'center' }));
      crease(pen, [-167, 2], [167, -2]);
      for (const [label, x] of [
        ['医生', -142],
        ['家属', 12],
      ] as const) {
        write(pen, label, x, 164, { size: 22, font: fonts.serifBold, color: ink, align: 'left' });
        scrawl(pen, '250', [x + 48, 160], 36, '#3a3264');
      }
    }),
} satisfies Keepsakes;

const signatures = [
  ['赵婶', -98, -112, 48, redInk, -4],
  ['邮差', 4, -116, 34, blueInk, 5],
  ['秦朔', 98, -108, 44, '#3a3264', -6],
  ['许老师', -98, -58, 32, blueInk, 6],
  ['梁先生', 14, -68, 34, '#3a3264', -3],
  ['老唐', 112, -58, 36, '#4a7a54', 4],
  ['庄伯　师傅', -54, -14, 36, '#3a3264', -3],
  ['洪姨', 98, -18, 38, redInk, 6],
  ['老葛', -118, 34, 36, '#4a7a54', 7],
  ['孟老师', -24, 32, 34, blueInk, -4],
  ['老邝', 92, 28, 44, '#3a3264', -5],
  ['陆小川', -92, 80, 40, '#b06a34', -6],
  ['林知远', 22, 78, 36, blueInk, 2],
  ['魏师傅', 112, 78, 27, redInk, 8],
  ['崔伯', -98, 122, 36, '#3a3264', 3],
  ['老冯', -6, 122, 34, '#4a7a54', -5],
  ['乔伯', 88, 122, 36, '#3a3264', 4],
] as const;
