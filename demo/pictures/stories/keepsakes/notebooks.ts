/** Notebooks, logs, and the first pages of novels. */
import { clipped, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { inkLine, roundRect, shape } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { write } from '../../recipes/letters';
import { blueInk, handwrite, ink, paper, pencil, redInk } from '../sheets';
import type { Keepsakes } from './index';

interface Book {
  /** The colours of the cover, which shows round the pages. */
  cover: readonly [string, string, string];
  /** The distance between the printed lines. */
  ruled?: number;
  /**
   * The colours of the paper. Without them `paper` is called with undefined in their place.
   */
  tones?: readonly string[];
}

/** Draws an open book at its right page: the spine is on the left. 0,0 is the middle of the page, which is 300 wide and 352 high. */
function page(pen: Pen, { cover, ruled = Infinity, tones }: Book, draw: () => void): void {
  // Everything tilts together, the writing too, so `draw` works in the straight coordinates of the
  // page. The sheet reaches from -166 to 154 across and from -178 to 174 down.
  turnedAt(pen, [0, 0], -3, () => {
    const back = roundRect(-178, -190, 346, 380, 12);
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 11 }, () => {
      pen.fillStyle = gradient(pen, [-178, -190], [168, 190], cover);
      pen.fill(back);
    });
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#1d1836', 0.7);
    pen.stroke(back);
    // The edges of the pages below.
    for (let i = 5; i > 0; i--) {
      // The largest sheet is painted first and each smaller one covers most of it, so only thin
      // edges stay visible on the right and below. The two colours take turns to keep them apart.
      pen.fillStyle = i % 2 ? '#cdb9b0' : '#f4e9de';
      pen.fill(roundRect(-166, -178 + i * 1.5, 320 + i * 1.6, 352 + i, 4));
    }
    const sheet = roundRect(-166, -178, 320, 352, 4);
    paper(pen, sheet, tones);
    // The clip keeps the shade of the spine and the printed lines inside the sheet's round
    // corners. It ends before `draw`, so nothing cuts off writing that runs too far.
    clipped(pen, sheet, () => {
      pen.fillStyle = gradient(
        pen,
        [-166, 0],
        [-90, 0],
        [
          [0, faded('#4a2c48', 0.5)],
          [0.3, faded('#4a2c48', 0.2)],
          [1, faded('#4a2c48', 0)],
        ],
      );
      pen.fillRect(-166, -178, 80, 352);
      pen.fillStyle = faded('#6f7cc0', 0.38);
      // The first line is 1.4 distances below the top, and the last stays above the lower edge.
      // With 72 the limit is 3.4, which gives four lines, at about -77, -5, 67 and 139. With
      // Infinity the limit is -1.4, and there are none.
      for (let line = 0; line < 346 / ruled - 1.4; line++) pen.fillRect(-166, -178 + (line + 1.4) * ruled, 320, 1.8);
    });
    draw();
  });
}

/** The commissions of the heroine, in the order in which she writes them down. */
const commissions = ['找哥哥', '一枚硬币', '一个出去一下的人', '一个请人帮忙的女人'] as const;

function casebook(pen: Pen, count: number, names = false): void {
  page(pen, { cover: ['#c58a98', '#94566e', '#5f3450'], ruled: 72 }, () => {
    commissions.slice(0, count).forEach((line, i) => {
      // The step of 72 equals `ruled` above. If only one of them changes, the entries drift off
      // their lines.
      const y = -112 + i * 72;
      write(pen, `${i + 1}`, -142, y, { size: 29, font: fonts.serifBold, color: '#b0506c' });
      // With names the sentences shrink from 29 to 21, which makes room for the name at the right
      // edge.
      handwrite(pen, line, -124, y, { size: names ? 21 : 29, color: ink });
      // The first commission, where i is 0, gets no name.
      if (names && i) handwrite(pen, '阮月', 146, y, { size: 36, color: redInk, align: 'right' });
    });
  });
}

/**
 * Text in a ruled book has to step by its distance: 58 here and 66 in `log`. The novels have no
 * lines, so their text may stand anywhere.
 */
const exerciseBook: Book = { cover: ['#c86a70', '#94404e', '#5c2438'], ruled: 58, tones: ['#fffdf4', '#f6ecd8', '#dcc8b4'] };
const novel: Book = { cover: ['#d0787c', '#a3464f', '#662838'], tones: ['#fff8e8', '#f2e2c8', '#d6bda0'] };
const log: Book = { cover: ['#5c7894', '#34506e', '#1f3450'], ruled: 66, tones: ['#fffaf0', '#f0e6da', '#cfc0c0'] };

/** How the detective novels begin. */
const beginnings = {
  butler: ['　　晚上九点，灯全灭了。', '等蜡烛点起来，大家数了', '数人，少了一位。'],
  cousin: ['　　雨下了一夜。早上，', '花园里多了一行脚印，', '只有去的，没有回的。'],
  parrot: ['　　电话响了三声，停了。', '老爷的椅子还是热的，', '人已经不在了。'],
  uncle: ['　　钟停在四点，看钟的', '人也停在四点。只有茶', '还在冒热气。'],
  gardener: ['　　昨天，玫瑰是白的。', '今天早上，有一朵红了。', '没有人去摘它。'],
  last: ['　　信上只有一句话：', '别去地下室。', '当然，大家都去了。'],
} as const;

interface FirstPage {
  /**
   * The height of the chapter's title. The text follows it, so a larger number leaves more room
   * above for pencil.
   */
  top?: number;
  novel?: keyof typeof beginnings;
}

/** Draws the first page of a detective novel. Its text begins below what somebody has written in pencil. */
function firstPage(pen: Pen, draw: () => void, { top = 6, novel: title = 'butler' }: FirstPage = {}): void {
  // `novel` is the book with its colours here. The option of the same name is called `title`
  // inside this function, or it would hide that book.
  page(pen, novel, () => {
    write(pen, '第一章', -2, top, { size: 32, font: fonts.serifBold, color: '#4a3c50' });
    // The lines start 50 below the title and are 33 apart: 56, 89 and 122 for the usual top of 6.
    // Three lines with a top of 36 end at 152, close to the sheet's edge at 174.
    beginnings[title].forEach((line, i) =>
      write(pen, line, -126, top + 50 + i * 33, { size: 23, font: fonts.serifBold, color: faded('#4a3c50', 0.72), align: 'left' }),
    );
    draw();
  });
}

/** Draws a page of a textbook with its author's `footnotes`. His teacher wanted the second one out, in red ink if `isCorrected`. */
function stitchesPage(pen: Pen, footnotes: 1 | 2, isCorrected = false): void {
  page(pen, { cover: ['#d8707c', '#a83c50', '#6c2438'] }, () => {
    for (let i = 0; i < 6; i++) {
      pen.fillStyle = faded('#4a3c50', 0.3);
      // Grey bars stand for the text above the notes. The sixth is only 130 long, like the end of
      // a paragraph.
      pen.fill(roundRect(-126, -146 + i * 24, i === 5 ? 130 : 254, 8, 3));
    }
    pen.fillStyle = faded('#4a3c50', 0.7);
    pen.fillRect(-126, 14, 120, 2);
    const small = { font: fonts.serifBold, align: 'left' } as const;
    write(pen, '缝合时，请患者看月亮。', -126, 40, { size: 24, color: '#3a2c48', ...small });
    write(pen, '有效。', -126, 72, { size: 24, color: '#3a2c48', ...small });
    write(pen, '107', 128, 150, { size: 18, color: faded('#4a3c50', 0.7), font: fonts.serifBold });
    // With one footnote the page ends here, so `isCorrected` has no effect then. The page number
    // is written before this and shows in each version.
    if (footnotes === 1) return;
    write(pen, '当晚的月亮，比平时大。', -126, 106, { size: 18, color: faded('#3a2c48', 0.8), ...small });
    write(pen, '此后未能重复。', -126, 130, { size: 18, color: faded('#3a2c48', 0.8), ...small });
    if (!isCorrected) return;
    // One stroke crosses out both lines of the second note, as it runs between their heights of
    // 106 and 130.
    inkLine(pen, '-130,118 -30,112 84,118', 4, redInk, { start: 0.6, end: 0.4 });
    handwrite(pen, '删', 92, 104, { size: 46, color: redInk });
  });
}

/** 林知行 writes with his left hand, and leans to the left. */
const leaning = { lean: -14, color: pencil } as const;

/** Draws a first page on which he says who did it, and something else below. */
const givenAway = (pen: Pen, title: keyof typeof beginnings, murderer: string, more: string): void =>
  firstPage(
    pen,
    () => {
      handwrite(pen, murderer, -126, -118, { size: 45, ...leaning });
      // Counts 26 for each letter, so that a long remark ends near 140, but never starts right of
      // -40. Eight letters start at 140 - 208 = -68, while six would give -16 and are moved to
      // -40.
      handwrite(pen, more, Math.min(-40, 140 - more.length * 26), -66, { size: 26, ...leaning });
    },
    { novel: title },
  );

/** The last page of his exercise book. The line was crossed out, and then written again. `more` is what he adds later. */
const soldSong = (pen: Pen, more?: () => void): void =>
  page(pen, exerciseBook, () => {
    // The order is the story of the line: faint old writing, two strokes through each half, then
    // the same words in dark ink, shifted by 2 so that the old ones show beside them.
    handwrite(pen, '卖出，一首。', -118, -52, { size: 46, color: faded(blueInk, 0.5) });
    handwrite(pen, '二十块。', -20, 6, { size: 46, color: faded(blueInk, 0.5) });
    for (const line of [
      '-122,-44 -40,-58 40,-46 128,-56',
      '-118,-60 -20,-42 60,-58 126,-44',
      '-26,14 40,-2 90,12 138,2',
      '-22,-2 50,14 134,8',
    ])
      inkLine(pen, line, 6, faded(blueInk, 0.34), { start: 0.6, end: 0.5 });
    handwrite(pen, '卖出，一首。', -116, -54, { size: 46, color: '#24356f' });
    handwrite(pen, '二十块。', -18, 4, { size: 46, color: '#24356f' });
    // Runs last, so that what is added lies on top of the song.
    more?.();
  });

/** Draws detective novels in two piles, as high as the chin of whoever sits behind them. */
function novelsInPiles(pen: Pen): void {
  const covers = ['#a3464f', '#4a5a94', '#4f7f74', '#b98a4c', '#6d558f', '#8a4a3c', '#3f6f90'];
  // The seed fixes widths and shifts. Each book takes two numbers, first for its width and then
  // for its place, so one more call in the loop would change all books after it.
  const random = seededRandom(38);
  for (const [pile, count] of [12, 10].entries())
    for (let i = 0; i < count; i++) {
      const [wide, high] = [158 + random() * 24, 29];
      // Books are stacked upwards from 186, with up to 7 of shift to either side. The top one of
      // twelve starts at 186 - 12 * 29 = -162.
      const [x, y] = [(pile ? 98 : -96) + (random() - 0.5) * 14 - wide / 2, 186 - (i + 1) * high];
      // Steps of three through seven colours never give neighbours the same one: the first pile
      // goes 0, 3, 6, 2, 5, 1, 4. The second starts at 2.
      const color = covers[(i * 3 + pile * 2) % covers.length]!;
      const spine = roundRect(x, y, wide, high - 1, 4);
      shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 7, down: 4 }, () => {
        pen.fillStyle = gradient(pen, [x, y], [x, y + high], [mix(color, '#ffffff', 0.3), color, mix(color, '#1a1238', 0.4)]);
        pen.fill(spine);
      });
      pen.lineWidth = 1.8;
      pen.strokeStyle = faded('#1d1836', 0.65);
      pen.stroke(spine);
      pen.fillStyle = faded('#ffe2a4', 0.85);
      for (const at of [12, 18, wide - 20, wide - 14]) pen.fillRect(x + at, y + 2, 2.4, high - 5);
      pen.fillRect(x + wide * 0.32, y + high * 0.42, wide * 0.34, 4);
    }
}

/** Draws the records of seven patients in a pile. They have been opened so often that their edges are frayed. */
function recordsInPile(pen: Pen): void {
  const random = seededRandom(7);
  // The pile is painted from the bottom up, so the list begins with seven and one ends on top, at
  // 118 - 6 * 45 = -152.
  for (const [i, number] of ['七', '六', '五', '四', '三', '二', '一'].entries()) {
    const [x, y] = [-150 + (random() - 0.5) * 26, 118 - i * 45];
    shadowed(pen, { color: faded('#0f0d2c', 0.55), blur: 8, down: 5 }, () => {
      pen.fillStyle = gradient(pen, [x, y], [x + 300, y], ['#d0787c', '#a3464f', '#662838']);
      pen.fill(roundRect(x - 6, y, 312, 42, 4));
    });
    pen.fillStyle = gradient(pen, [x, y + 6], [x, y + 36], ['#fffaf0', '#efe4d6', '#cdbcb4']);
    pen.fillRect(x - 2, y + 6, 304, 30);
    for (const leaf of [13, 20, 28])
      inkLine(pen, `${x + 62},${y + leaf} ${x + 180},${y + leaf + 1} ${x + 300},${y + leaf}`, 1.6, faded('#8a7078', 0.5));
    for (let hair = 0; hair < 44; hair++) {
      // Odd hairs point down and even ones up, each 3 to 9 long beyond the pages.
      const [at, long] = [x + 4 + random() * 292, (hair % 2 ? 1 : -1) * (3 + random() * 6)];
      // A hair starts inside the pages and ends outside them. With 5 it goes from y + 34 to y +
      // 42, and with -5 from y + 8 to y.
      inkLine(pen, `${at},${y + 21 + Math.sign(long) * 13} ${at + 3},${y + 21 + Math.sign(long) * 16 + long}`, 2, '#fffaf0', { start: 1 });
    }
    // The number comes after the hairs, or they could cross it.
    write(pen, number, x + 34, y + 21, { size: 25, font: fonts.serifBold, color: blueInk });
  }
}

/**
 * A keepsake is called with a pen and nothing else. The two piles need no more and stand here as
 * they are, while functions with settings are wrapped.
 */
export default {
  records: recordsInPile,
  novels: novelsInPiles,
  casebook_1: pen => casebook(pen, 1),
  casebook_2: pen => casebook(pen, 2),
  casebook_3: pen => casebook(pen, 3),
  casebook_4: pen => casebook(pen, 4),
  casebook_names: pen => casebook(pen, 4, true),
  songbook_credit: pen =>
    page(pen, exerciseBook, () => {
      for (const [i, line] of ['修鞋的，一首慢的。', '卖鱼的，一首，别提猫。', '赵婶，三首。', '　　不要爱情的。'].entries())
        handwrite(pen, line, -140, -122 + i * 58, { size: 26, color: blueInk });
    }),
  songbook_sold: pen => soldSong(pen),
  songbook_meow: pen =>
    soldSong(pen, () => {
      // These strokes cross out the price, which `soldSong` has written at a height of 4.
      for (const line of ['-24,12 50,-4 142,6', '-18,0 60,12 138,-6']) inkLine(pen, line, 8, redInk, { start: 0.7, end: 0.4 });
      handwrite(pen, '喵。', -128, 74, { size: 78, color: redInk });
    }),
  /** For seven years this page has stuck to the cover. */
  songbook_debt: pen =>
    page(pen, exerciseBook, () => {
      // The stains come before the writing, so the ink stays dark on top of them. Each outline
      // returns to its own start at the left, x - size.
      for (const [x, y, size] of [
        [112, -136, 54],
        [-100, 132, 62],
        [98, 130, 40],
      ] as const) {
        pen.fillStyle = faded('#b98a54', 0.2);
        pen.fill(
          shape(
            `M ${x - size},${y} Q ${x - size * 0.7},${y - size * 0.8} ${x},${y - size * 0.6} Q ${x + size},${y - size * 0.5} ${x + size * 0.8},${y + size * 0.2} Q ${x},${y + size} ${x - size},${y} Z`,
          ),
        );
      }
      handwrite(pen, '口袋有洞的', -112, -68, { size: 50, color: blueInk });
      handwrite(pen, '女孩，', -112, -10, { size: 50, color: blueInk });
      handwrite(pen, '一段。', 22, 48, { size: 50, color: blueInk });
    }),
  page_butler: pen =>
    firstPage(pen, () => {
      handwrite(pen, '凶手是管家。', -126, -118, { size: 45, ...leaning });
      // `givenAway` would move these four letters to -40, so the page is written out here to have
      // them at 24.
      handwrite(pen, '早点睡。', 24, -66, { size: 26, ...leaning });
    }),
  page_cousin: pen => givenAway(pen, 'cousin', '凶手是表妹。', '伞在门后面。'),
  page_parrot: pen => givenAway(pen, 'parrot', '凶手是鹦鹉。', '布丁是我吃的。'),
  page_uncle: pen => givenAway(pen, 'uncle', '凶手是舅舅。', '钥匙在花盆底下。'),
  page_gardener: pen => givenAway(pen, 'gardener', '凶手是园丁。', '天冷，加衣服。'),
  /** Of the first letter, the rubber has left only the cross. */
  page_erased: pen =>
    firstPage(pen, () => {
      // The page is that of `page_butler` with its first letter rubbed out, so all places match
      // it. The rest of the sentence begins at -81, which is -126 plus one letter of 45.
      handwrite(pen, '凶', -126, -118, { size: 45, lean: -14, color: faded(pencil, 0.16) });
      inkLine(pen, '-116,-132 -106,-120 -92,-108', 4.6, pencil, { start: 0.5, end: 0.8 });
      inkLine(pen, '-95,-133 -104,-118 -116,-108', 4.6, pencil, { start: 0.7, end: 0.3 });
      handwrite(pen, '手是管家。', -81, -118, { size: 45, ...leaning });
      handwrite(pen, '早点睡。', 24, -66, { size: 26, ...leaning });
    }),
  page_twins: pen =>
    firstPage(
      pen,
      () => {
        // Two sentences stand side by side, written downwards letter by letter. Five letters, 34
        // apart, reach from -152 to -16, which is why the title is moved down to 36.
        for (const [x, line] of [
          [-62, '凶手是表妹'],
          [14, '凶手是大夫'],
        ] as const)
          Array.from(line).forEach((letter, i) => handwrite(pen, letter, x, -152 + i * 34, { size: 37, ...leaning }));
      },
      { top: 36, novel: 'cousin' },
    ),
  /** 林知远 can't write anything that is not true. */
  page_maybe: pen => firstPage(pen, () => handwrite(pen, '凶手可能不是园丁。', -126, -104, { size: 29, color: blueInk })),
  // Written without `leaning`, so the pencil stands upright. `page_cook` repeats the sentence at
  // the same place in the same novel, so the two have to change together.
  page_cook_hers: pen => firstPage(pen, () => handwrite(pen, '凶手是厨娘。', -126, -118, { size: 45, color: pencil }), { novel: 'parrot' }),
  /** She has written the sentence, and he what is in brackets. */
  page_cook: pen =>
    firstPage(
      pen,
      () => {
        handwrite(pen, '凶手是厨娘。', -126, -118, { size: 45, color: pencil });
        handwrite(pen, '（待查）', 20, -62, { size: 32, color: blueInk });
      },
      { novel: 'parrot' },
    ),
  /** The register of the library, as whoever stands before the desk sees it: upside down. */
  register: pen =>
    turnedAt(pen, [0, 0], 180, () =>
      page(pen, { ...log, cover: novel.cover, ruled: 58 }, () => {
        // The rows are 58 apart, like the ruling given above. The third name is larger and darker
        // than the others.
        for (const [i, [name, number]] of [
          ['赵婶', '十二'],
          ['秦朔', '三十一'],
          ['林知远', '三十八'],
          ['老邝', '四十四'],
          ['乔伯', '五十'],
        ].entries()) {
          handwrite(pen, number!, -128, -124 + i * 58, { size: 30, color: faded(blueInk, 0.7) });
          handwrite(pen, name!, -6, -124 + i * 58, { size: i === 2 ? 46 : 32, color: i === 2 ? '#24356f' : faded(blueInk, 0.7) });
        }
      }),
    ),
  page_last: pen =>
    firstPage(
      pen,
      () => {
        handwrite(pen, '这回', -126, -128, { size: 50, ...leaning });
        handwrite(pen, '不告诉你。', -92, -70, { size: 50, ...leaning });
      },
      { novel: 'last' },
    ),
  log_ship: pen =>
    page(pen, log, () => {
      handwrite(pen, '23:07　离港。', -122, -120, { size: 45, color: blueInk });
      handwrite(pen, '23:07　到港。', -122, -54, { size: 45, color: blueInk });
    }),
  // Repeats both lines of `log_ship` at the same places and adds a third, one ruled distance
  // further down.
  log_ship_8: pen =>
    page(pen, log, () => {
      handwrite(pen, '23:07　离港。', -122, -120, { size: 45, color: blueInk });
      handwrite(pen, '23:07　到港。', -122, -54, { size: 45, color: blueInk });
      handwrite(pen, '23:08', -122, 12, { size: 56, color: redInk });
    }),
  log_quay: pen =>
    page(pen, log, () => {
      handwrite(pen, '二十三点零七分，', -126, -120, { size: 34, color: blueInk });
      handwrite(pen, '离港。', 40, -54, { size: 38, color: blueInk });
      handwrite(pen, '猫一只，下船，', -126, 12, { size: 38, color: blueInk });
      handwrite(pen, '未购票。', 0, 78, { size: 42, color: redInk });
    }),
  /** What the lost-property office has given back, and in which state. */
  log_lost_property: pen =>
    page(pen, log, () => {
      // Odd rows are the remarks, in red and a little smaller.
      for (const [i, line] of ['乌龟，一只。', '　　备注：长得快。', '生日蛋糕，一个。', '　　备注：还热着。'].entries())
        handwrite(pen, line, -130, -120 + i * 66, { size: i % 2 ? 31 : 36, color: i % 2 ? redInk : blueInk });
    }),
  /** Each night of seven years has the same entry. */
  log_lamp_fine: pen =>
    page(pen, log, () => {
      // Five entries fill the page: the last stands at 146, and a sixth would be at 212, below the
      // sheet.
      for (let night = 0; night < 5; night++) handwrite(pen, '灯正常。', -116, -118 + night * 66, { size: 46, color: blueInk });
    }),
  log_lighthouse: pen =>
    page(pen, log, () => {
      handwrite(pen, '灯正常。', -116, -118, { size: 46, color: faded(blueInk, 0.75) });
      // Crosses out the entry above it, which is written at -118.
      inkLine(pen, '-122,-112 -40,-120 70,-114', 5, blueInk, { start: 0.6, end: 0.4 });
      handwrite(pen, '灯塔有灯。', -116, -50, { size: 54, color: blueInk });
    }),
  log_night_watch: pen =>
    page(pen, log, () => {
      for (const [i, line] of ['抓获小偷三名。', '警犬大黄，已喂。'].entries())
        for (const [row, sign] of [line, '　　　零零一七'].entries())
          handwrite(pen, sign, -128, -120 + (i * 2 + row) * 66, { size: 35, color: row ? faded(blueInk, 0.6) : blueInk });
    }),
  page_footnote: pen => stitchesPage(pen, 1),
  page_footnotes: pen => stitchesPage(pen, 2),
  page_footnotes_corrected: pen => stitchesPage(pen, 2, true),
  page_tea: pen =>
    page(pen, { cover: ['#c8646c', '#983c48', '#602434'], tones: ['#f6e6c4', '#e6cc9c', '#bf9a6c'] }, () => {
      for (const [i, line] of ['头痛，喝茶。', '牙痛，喝茶。', '断腿，喝茶，', '　　　趁热。'].entries())
        write(pen, line, -122, -116 + i * 76, { size: 42, font: fonts.brush, color: '#3a2434', align: 'left' });
    }),
  /** The log of a policeman whose writing is straighter than print. */
  log_beat: pen =>
    page(pen, { ...log, ruled: Infinity }, () => {
      for (let night = 0; night < 4; night++) {
        const y = -142 + night * 84;
        write(pen, '海棠里五号三楼，', -126, y, { size: 29, font: fonts.serifBold, color: blueInk, align: 'left' });
        write(pen, '灯亮，平安。', 136, y + 36, { size: 29, font: fonts.serifBold, color: blueInk, align: 'right' });
        pen.fillStyle = faded('#6f7cc0', 0.4);
        pen.fillRect(-140, y + 59, 284, 1.8);
      }
    }),
} satisfies Keepsakes;
