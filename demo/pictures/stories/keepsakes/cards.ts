/** Cards: what a doctor does when he isn't there, postcards, calendars and a menu. */
import { blurred, clipped, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, crescent, ellipse, inkLine, roundRect, shape, spark } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { write } from '../../recipes/letters';
import { blueInk, brass, crease, handwrite, ink, objectShadow, paper, pencil, redInk, stamped } from '../sheets';
import type { Keepsakes } from './index';

const card = ['#fffdf6', '#f4ead8', '#d6c4b4'];

/** Prints a line with movable type, letter by letter: none stands quite as its neighbour. */
function typed(pen: Pen, text: string, [x, y]: readonly [number, number], size: number): void {
  const random = seededRandom(text.length * 7 + size);
  Array.from(text).forEach((letter, i) =>
    turnedAt(pen, [x + (i + 0.5) * size * 1.03, y + (random() - 0.5) * 5], (random() - 0.5) * 6, () =>
      write(pen, letter, 0, 0, { size: size * 0.94, font: fonts.serifBold, color: faded('#2c2748', 0.78 + random() * 0.22) }),
    ),
  );
}

/** Draws a card from the wooden box of the clinic. `tab` is the name of its compartment. */
function boxCard(pen: Pen, lines: readonly string[], { tab = '', size = 46 } = {}): void {
  turnedAt(pen, [0, 8], -4, () => {
    if (tab) {
      paper(pen, roundRect(-150, -156, 116, 80, 10), ['#f4d8a8', '#e2b878', '#bc8a58']);
      write(pen, tab, -92, -128, { size: 32, font: fonts.serifBold, color: '#5c3a2c' });
    }
    paper(pen, roundRect(-176, -106, 352, 212, 7), card);
    pen.fillStyle = faded(redInk, 0.5);
    pen.fillRect(-176, -72, 352, 2);
    lines.forEach((line, i) => typed(pen, line, [line.length * size * -0.5, 18 + (i - (lines.length - 1) / 2) * size * 1.4], size));
  });
}

function writtenCard(pen: Pen, lines: readonly string[]): void {
  boxCard(pen, [], { tab: '我' });
  turnedAt(pen, [0, 8], -4, () => lines.forEach((line, i) => handwrite(pen, line, -160, -18 + i * 66, { size: 40, color: blueInk })));
}

/** Draws a card whose corners are soft, as somebody has often taken it out. */
function softCard(pen: Pen): void {
  paper(
    pen,
    shape(
      'M -132,-198 L 134,-196 Q 168,-194 166,-162 L 168,164 Q 166,198 132,196 L -134,198 Q -168,196 -166,160 L -168,-162 Q -166,-196 -132,-198 Z',
    ),
    ['#fff6e2', '#f0dfc4', '#cdb29c'],
  );
  crease(pen, [-168, -134], [-106, -198]);
  crease(pen, [166, 138], [112, 196]);
  crease(pen, [118, -197], [167, -150]);
}

/** Draws the wooden box with its cards, from the front. */
function cardBox(pen: Pen): void {
  const random = seededRandom(6);
  for (let row = 0; row < 5; row++)
    for (let i = 0; i < 5; i++) {
      const [x, y] = [-132 + i * 62 + row * 5 - 10, -96 + row * 22 - random() * 8];
      paper(pen, roundRect(x, y, 52, 60, 6), i === (row * 2) % 5 ? ['#f4d8a8', '#e2b878', '#bc8a58'] : card);
    }
  paper(pen, roundRect(-156, 12, 312, 60, 5), card);
  const front = roundRect(-182, 26, 364, 150, 10);
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = gradient(pen, [-180, 26], [180, 176], ['#d89a68', '#a8683f', '#74422f']);
    pen.fill(front);
  });
  clipped(pen, front, () => {
    for (let y = 34; y < 180; y += 11)
      inkLine(pen, `-190,${y} -60,${y + random() * 8 - 4} 70,${y + random() * 8 - 4} 190,${y}`, 2, faded('#4a2428', 0.28), {
        start: 1,
        end: 1,
      });
    inkLine(pen, '-180,30 0,29 180,30', 5, faded('#ffe2b4', 0.6), { start: 1, end: 1 });
  });
  paper(pen, roundRect(-140, 62, 280, 76, 4));
  typed(pen, '我不在的时候', [-126, 100], 41);
}

/** Draws the ring that a cup has left. */
function cupRing(pen: Pen, x: number, y: number, radius: number, color: string): void {
  for (const [more, width, strength] of [
    [0, 7, 0.3],
    [2.5, 2.4, 0.4],
    [-3, 1.6, 0.3],
  ] as const) {
    pen.lineWidth = width;
    pen.strokeStyle = faded(color, strength);
    pen.beginPath();
    pen.arc(x, y, radius + more, 0.5, 6.1);
    pen.stroke();
  }
}

/** Draws the written side of a postcard to 林知行. `bitten` is how deep the cat's teeth went. */
function postcard(pen: Pen, { drink, bitten = 0 }: { drink: string; bitten?: number }, draw: () => void): void {
  const teeth = [60, 73, 86, 99].map(y => `L 194,${y} Q ${194 - bitten},${y + 5} 194,${y + 10}`).join(' ');
  const edge = shape(`M -194,-132 L 194,-132 ${teeth} L 194,132 L -194,132 Z`);
  paper(pen, edge, ['#fffdf6', '#f4ead8', '#d8c6b4']);
  pen.fillStyle = faded(ink, 0.4);
  pen.fillRect(26, -108, 2, 216);
  for (const y of [20, 62, 104]) pen.fillRect(48, y, 124, 2);
  handwrite(pen, '林知行　收', 46, 0, { size: 28, color: blueInk });
  pen.fillStyle = gradient(pen, [118, -114], [172, -50], ['#8a9ae0', '#5a62b4', '#c98aa8']);
  pen.fill(roundRect(116, -116, 58, 70, 2));
  pen.lineWidth = 4;
  pen.strokeStyle = '#fffaf0';
  pen.setLineDash([0.1, 7]);
  pen.stroke(roundRect(116, -116, 58, 70, 2));
  pen.setLineDash([]);
  pen.fillStyle = '#ffe9b8';
  pen.fill(crescent(145, -82, 15));
  stamped(
    pen,
    own => {
      own.strokeStyle = '#3a3264';
      own.lineWidth = 3;
      for (const radius of [32, 25]) own.stroke(circle(98, -68, radius));
      for (const y of [-82, -70, -58]) inkLine(own, `130,${y} 146,${y - 4} 162,${y} 178,${y - 4}`, 2.6, '#3a3264', { start: 1, end: 1 });
    },
    { alpha: 0.6 },
  );
  clipped(pen, edge, () => cupRing(pen, -152, 98, 42, drink));
  draw();
}

/** Draws a window that somebody has drawn round a day of the calendar. */
function drawnWindow(pen: Pen, x: number, y: number): void {
  for (const line of [
    `${x - 23},${y - 23} ${x},${y - 25} ${x + 23},${y - 23}`,
    `${x + 23},${y - 24} ${x + 24},${y} ${x + 22},${y + 24}`,
    `${x + 23},${y + 23} ${x},${y + 25} ${x - 23},${y + 23}`,
    `${x - 22},${y + 24} ${x - 24},${y} ${x - 22},${y - 24}`,
    `${x - 23},${y - 23} ${x - 34},${y - 30} ${x - 36},${y + 30} ${x - 23},${y + 23}`,
    `${x + 23},${y - 23} ${x + 34},${y - 30} ${x + 36},${y + 30} ${x + 23},${y + 23}`,
    `${x - 30},${y + 28} ${x},${y + 30} ${x + 30},${y + 28}`,
  ])
    inkLine(pen, line, 4, redInk, { start: 0.7, end: 0.6 });
}

/** Draws a small tea cup that is filled to a part. */
function cup(pen: Pen, x: number, y: number, full: number): void {
  turnedAt(pen, [x, y], 0, () => {
    const bowl = shape('M -34,-24 L 34,-24 C 34,8 20,24 0,24 C -20,24 -34,8 -34,-24 Z');
    clipped(pen, bowl, () => {
      pen.fillStyle = faded('#fff3d2', 0.16);
      pen.fillRect(-40, -30, 80, 60);
      pen.fillStyle = gradient(pen, [0, -24], [0, 24], ['#ffd58a', '#c9803c']);
      pen.fillRect(-40, 24 - full * 48, 80, 60);
    });
    pen.lineWidth = 3;
    pen.strokeStyle = '#f0cf90';
    pen.stroke(bowl);
    pen.stroke(ellipse(0, 29, 24, 3));
  });
}

export default {
  card_hand: pen => {
    boxCard(pen, ['别让他看手。', '让他看月亮。'], { size: 50 });
    turnedAt(pen, [148, 2], -94, () => write(pen, '11月8日', 0, 0, { size: 21, color: faded(redInk, 0.75) }));
  },
  card_cut: pen => boxCard(pen, ['冲水。', '压住，五分钟。'], { tab: '割伤', size: 46 }),
  card_qin: pen => boxCard(pen, ['说不疼，就是疼。', '说疼，就是饿。'], { tab: '秦朔', size: 40 }),
  card_crying: pen => boxCard(pen, ['哭。不治。', '给纸。别数。'], { size: 50 }),
  card_me: pen => boxCard(pen, ['不会。'], { tab: '我', size: 78 }),
  card_qin_back: pen => boxCard(pen, ['留他坐十分钟。', '别说是留他。'], { tab: '秦朔', size: 46 }),
  /** What the heroine writes for whoever has written all other cards. */
  card_porridge: pen => writtenCard(pen, ['我病了：喝粥。', '再喝粥。别查房。']),
  card_call_her: pen => writtenCard(pen, ['我病了：叫她。', '她不发挥。']),
  card_box: cardBox,
  /** The only old card that is written by hand, from both sides. */
  card_17_back: pen => turnedAt(pen, [0, 0], 5, () => softCard(pen)),
  card_17: pen =>
    turnedAt(pen, [0, 0], -2, () => {
      softCard(pen);
      [
        '十七岁。不说话。',
        '别问名字。',
        '给她一张纸。',
        '手有事做，就不抖。',
        '糖，三块。',
        '别说没事了。有事。',
        '她要走，就送。',
        '送到有灯的地方。',
      ].forEach((line, i) => handwrite(pen, line, -138, -164 + i * 40, { size: 32, color: '#3a3264' }));
      handwrite(pen, '别站在门口看。', -138, 164, { size: 32, color: '#4a7fb8' });
    }),
  postcard_move: pen =>
    turnedAt(pen, [0, 0], -5, () =>
      postcard(pen, { drink: '#8a5a34', bitten: 22 }, () => {
        handwrite(pen, '车八平五。', -176, -88, { size: 40, color: '#3a3264' });
        handwrite(pen, '您想得太久，', -176, -28, { size: 32, color: '#3a3264' });
        handwrite(pen, '我的茶都凉了。', -176, 18, { size: 29, color: '#3a3264' });
      }),
    ),
  postcard_three: pen =>
    turnedAt(pen, [0, 0], -3, () =>
      postcard(pen, { drink: '#5c2f24' }, () => {
        handwrite(pen, '再有三步，', -176, -76, { size: 40, color: '#3a3264' });
        handwrite(pen, '就下完了。', -176, -14, { size: 40, color: '#3a3264' });
      }),
    ),
  /** The ink has run. The ring is from a cup of cocoa. */
  postcard_thanks: pen =>
    turnedAt(pen, [0, 0], 4, () =>
      postcard(pen, { drink: '#5c2f24' }, () => {
        for (const [x, y, size] of [
          [-128, -34, 38],
          [-48, -26, 44],
          [-92, 6, 26],
        ] as const) {
          pen.fillStyle = roundGradient(pen, [x, y], size, [faded('#5a66b4', 0.34), faded('#5a66b4', 0.22), faded('#5a66b4', 0)]);
          pen.fill(circle(x, y, size));
        }
        blurred(pen, 3.4, () => handwrite(pen, '谢谢。', -164, -30, { size: 78, color: '#3a4a9c' }));
        handwrite(pen, '谢谢。', -164, -30, { size: 78, color: faded('#3a3264', 0.5) });
      }),
    ),
  /** A telegram in plastic film. */
  postcard_telegram: pen =>
    turnedAt(pen, [0, 0], -3, () => {
      const film = roundRect(-196, -140, 392, 280, 16);
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-190, -140], [190, 140], ['#eef2ff', '#b8c2e4', '#dfe6fa']);
        pen.fill(film);
      });
      paper(pen, roundRect(-178, -122, 356, 244, 3), ['#fff2cc', '#eed8a4', '#cfae7c']);
      write(pen, '电　报', -150, -88, { size: 32, font: fonts.serifBold, color: ink, align: 'left' });
      pen.fillStyle = faded(ink, 0.6);
      pen.fillRect(-158, -60, 316, 2.4);
      typed(pen, '上一步不算。', [-150, -12], 48);
      typed(pen, '知行。', [14, 60], 44);
      stamped(pen, own => {
        own.strokeStyle = blueInk;
        own.lineWidth = 3;
        for (const radius of [40, 32]) own.stroke(circle(-104, 66, radius));
        write(own, '三月', -104, 54, { size: 24, font: fonts.serifBold, color: blueInk });
        write(own, '九日', -104, 79, { size: 24, font: fonts.serifBold, color: blueInk });
      });
      turnedAt(pen, [118, -88], 7, () =>
        stamped(pen, own => {
          own.strokeStyle = redInk;
          own.lineWidth = 4;
          own.stroke(roundRect(-46, -22, 92, 44, 4));
          write(own, '加急', 0, 1, { size: 34, font: fonts.serifBold, color: redInk });
        }),
      );
      clipped(pen, film, () => {
        pen.fillStyle = faded('#ffffff', 0.26);
        pen.fill(shape('M -120,-150 L -20,-150 L -150,150 L -250,150 Z'));
        pen.fill(shape('M 10,-150 L 34,-150 L -96,150 L -120,150 Z'));
      });
      pen.lineWidth = 2.4;
      pen.strokeStyle = faded('#ffffff', 0.85);
      pen.stroke(film);
    }),
  /** The day has been crossed out. */
  calendar_today: pen =>
    turnedAt(pen, [0, 10], -3, () => {
      shadowed(pen, { ...objectShadow, down: 10 }, () => {
        pen.fillStyle = gradient(pen, [-170, 120], [170, 180], ['#a87850', '#7c4f3c', '#5a3430']);
        pen.fill(shape('M -160,110 L 160,110 L 186,176 L -186,176 Z'));
      });
      paper(pen, roundRect(-156, -160, 312, 300, 6), ['#fffaf0', '#f1e4d4', '#d2bdb0']);
      pen.fillStyle = gradient(pen, [0, -160], [0, -104], ['#d8607c', '#a83c5c']);
      pen.fill(roundRect(-156, -160, 312, 56, 6));
      write(pen, '十一月', 0, -126, { size: 30, font: fonts.serifBold, color: '#fff3ea' });
      for (let x = -120; x <= 120; x += 30) {
        pen.fillStyle = '#4a2438';
        pen.fill(circle(x, -150, 5));
        pen.lineWidth = 4.5;
        pen.strokeStyle = gradient(pen, [x, -184], [x, -146], ['#ffffff', '#7a82a6']);
        pen.beginPath();
        pen.arc(x, -162, 12, 2.2, 7.2);
        pen.stroke();
      }
      write(pen, '7', 0, -30, { size: 132, font: fonts.serifBold, color: faded(ink, 0.42) });
      for (const line of ['-70,-66 0,-36 74,8', '-74,4 -10,-30 70,-70', '-82,-26 0,-32 84,-28'])
        inkLine(pen, line, 6, pencil, { start: 0.6, end: 0.4 });
      handwrite(pen, '今天☾', 0, 88, { size: 76, color: pencil, align: 'center' });
    }),
  /** A small calendar behind the sun visor of a car. */
  calendar_window: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      paper(pen, roundRect(-174, -150, 348, 340, 4), ['#ffffff', '#f2eef4', '#d0c8dc']);
      ['一', '二', '三', '四', '五', '六', '日'].forEach((day, i) =>
        write(pen, day, -144 + i * 48, -66, { size: 25, font: fonts.serifBold, color: i > 4 ? redInk : ink }),
      );
      pen.fillStyle = faded(ink, 0.5);
      pen.fillRect(-162, -46, 324, 2);
      for (let day = 1; day <= 30; day++) {
        const at = day + 1;
        const [x, y] = [-144 + (at % 7) * 48, -20 + Math.floor(at / 7) * 46];
        write(pen, `${day}`, x, y, { size: 25, font: fonts.serifBold, color: at % 7 > 4 ? redInk : '#5a5480' });
      }
      drawnWindow(pen, 0, 72);
      shadowed(pen, { color: faded('#1c1836', 0.6), blur: 12, down: 8 }, () => {
        pen.fillStyle = gradient(pen, [0, -196], [0, -92], ['#b0a4b8', '#857a94', '#5c5270']);
        pen.fill(roundRect(-194, -190, 388, 98, 26));
      });
      inkLine(pen, '-178,-108 0,-105 178,-108', 3, faded('#e8def0', 0.6), { start: 1, end: 1 });
    }),
  tea_menu: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      const cover = roundRect(-150, -188, 300, 376, 12);
      shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 20, down: 10 }, () => {
        pen.fillStyle = gradient(pen, [-150, -188], [150, 188], ['#4a4a8c', '#2c2c64', '#1c1b48']);
        pen.fill(cover);
      });
      pen.strokeStyle = gradient(pen, [-150, -188], [150, 188], brass);
      pen.lineWidth = 3;
      pen.stroke(roundRect(-138, -176, 276, 352, 8));
      pen.lineWidth = 1.4;
      pen.stroke(roundRect(-130, -168, 260, 336, 5));
      glow(pen, [0, -128], 60, '#ffd98a', 0.4);
      pen.fillStyle = '#ffe9b8';
      pen.fill(crescent(0, -134, 22));
      write(pen, '归月茶', 0, -74, { size: 54, font: fonts.serifBold, color: ['#fff6dc', '#f0c880'] });
      for (const [y, full, amount, what] of [
        [26, 1, '满杯', '忘归'],
        [112, 0.5, '半杯', '忘来'],
      ] as const) {
        cup(pen, -82, y, full);
        write(pen, amount, -34, y - 18, { size: 29, font: fonts.serifBold, color: '#d8c8f0', align: 'left' });
        write(pen, what, 24, y + 14, { size: 42, font: fonts.serifBold, color: '#fff6dc', align: 'left' });
      }
      pen.fillStyle = '#f0cf90';
      for (const x of [-60, 60]) pen.fill(spark(x, -134, 8));
    }),
} satisfies Keepsakes;
