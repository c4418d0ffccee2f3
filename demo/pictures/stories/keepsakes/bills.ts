/** Bills, receipts, IOUs and other papers on which somebody owes something. */
import { clipped, shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import {
  circle,
  crescent,
  inkLine,
  moved,
  paw,
  polygon,
  rounded,
  roundRect,
  shape,
  smooth,
  type Path2D,
  type Point,
} from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient, roundGradient } from '../../../draw/light';
import { noise } from '../../../draw/noise';
import { write } from '../../recipes/letters';
import { plume } from '../../scenes/air';
import { blueInk, brass, crease, handwrite, ink, oldYellow, paper, pencil, redInk, stamped } from '../sheets';
import { throughLens } from '../stillLife';
import { evidenceBag } from './tableware';
import type { Keepsakes } from './index';

/**
 * Three tones from light to dark for fresh paper. A bill uses them when its caller names no
 * others.
 */
const white = ['#ffffff', '#f6f2f4', '#d8d0dc'];

/** Draws a bill of 赵婶's stand. */
function bill(pen: Pen, lines: readonly string[], { tones = white, folds = [] as readonly (readonly [Point, Point])[] } = {}): void {
  paper(pen, shape('M -160,-112 L 160,-116 L 164,114 L -158,118 Z'), tones);
  for (const [from, to] of folds) crease(pen, from, to);
  // The lines stand at -66, -2 and 62, and a fourth would fall below the paper. The last line is
  // slightly larger, and the third is in pencil, which sets the signature apart. A bill with two
  // lines has no pencil at all: its second line is the larger one and stays red.
  lines.forEach((line, i) =>
    handwrite(pen, line, -134, -66 + i * 64, { size: i < lines.length - 1 ? 50 : 54, color: i === 2 ? pencil : redInk }),
  );
}

/** The creases of a paper boat. */
const boat: readonly (readonly [Point, Point])[] = [
  [
    [-159, 2],
    [161, 0],
  ],
  [
    [0, -114],
    [2, 116],
  ],
  [
    [0, -114],
    [-158, 44],
  ],
  [
    [0, -114],
    [162, 46],
  ],
  [
    [-159, 60],
    [163, 58],
  ],
];

/** Draws a receipt of a policeman who writes straighter than print. */
function policeReceipt(pen: Pen, what: string): void {
  paper(pen, roundRect(-158, -132, 316, 264, 4), white);
  pen.lineWidth = 2;
  pen.strokeStyle = faded(ink, 0.7);
  pen.stroke(roundRect(-146, -120, 292, 240, 2));
  write(pen, '收　条', 0, -92, { size: 32, font: fonts.serifBold, color: ink });
  // At size 33 the line has room for about eight full-width characters before the frame. The words
  // around what already take three of them, so a name of four, such as 通知一张, fits.
  [`暂扣${what}，`, '查毕归还。'].forEach((line, i) =>
    write(pen, line, -126, -36 + i * 48, { size: 33, font: fonts.serifBold, color: blueInk, align: 'left' }),
  );
  write(pen, '警号零零一七', 128, 84, { size: 28, font: fonts.serifBold, color: redInk, align: 'right' });
}

function safetyPin(pen: Pen, x: number, y: number): void {
  turnedAt(pen, [x, y], -14, () => {
    // The first pass draws both wires in a dark tone 2.5 lower, as their shadow, and the second in
    // brass. The clasp and the ring come afterwards and cover the ends of the wires.
    for (const [down, color] of [
      [2.5, faded('#1d1836', 0.45)],
      [0, '#c99a58'],
    ] as const) {
      inkLine(pen, `-44,${7 + down} 0,${9 + down} 46,${5 + down}`, 4.4, color, { start: 1, end: 1 });
      inkLine(pen, `-44,${-7 + down} 0,${-9 + down} 46,${-5 + down}`, 4.4, color, { start: 1, end: 1 });
    }
    pen.fillStyle = gradient(pen, [38, -12], [62, 12], brass);
    pen.fill(roundRect(40, -12, 22, 24, 9));
    pen.lineWidth = 4.4;
    pen.strokeStyle = '#c99a58';
    pen.stroke(circle(-47, 0, 7));
    inkLine(pen, '-40,-9 0,-11 40,-7', 1.4, '#fff3d2');
  });
}

/** The edge of cardboard that was washed. */
const frayed = polygon(
  Array.from({ length: 240 }, (_, i): Point => {
    const angle = (i / 240) * 2 * Math.PI;
    const [x, y] = [Math.cos(angle), Math.sin(angle)];
    // The first part gives a rectangle with soft corners, because of the power of 7. At angle 0 it
    // is 1, so x is 150. At 45 degrees it is about 1.28, so the point lies near (136, 78), close
    // to the corner, where an ellipse would only reach (106, 61). The noise then adds small teeth.
    const out = 1 / (Math.abs(x) ** 7 + Math.abs(y) ** 7) ** (1 / 7) + 0.022 * noise(i / 1.6, 0, 4);
    return [x * out * 150, y * out * 86];
  }),
);

interface Ticket {
  title: string;
  about: string;
  /**
   * The upper and the lower line inside the round seal.
   */
  seal: readonly [string, string];
  /**
   * The colours of the paper while it is new. A washed ticket ignores them.
   */
  tones: readonly string[];
}
const canteen: Ticket = { title: '饭票', about: '过期作废', seal: ['警局', '食堂'], tones: ['#fff3d0', '#f0d8a0', '#cfa870'] };
const bathhouse: Ticket = { title: '澡票', about: '浪花浴室', seal: ['男左', '女右'], tones: ['#f2fbff', '#c8e2f0', '#8fb4d0'] };

function ticket(pen: Pen, { title, about, seal, tones }: Ticket, washed = false): void {
  // The frayed edge has half sides of about 150 and 86 against 152 and 88 here, so the same print
  // fits on both kinds of paper.
  paper(pen, washed ? frayed : roundRect(-152, -88, 304, 176, 8), washed ? ['#f4ecd8', '#e2d0b4', '#c4aa90'] : tones);
  // Paper of the seal, title and small print go through one stamped call and therefore fade
  // together: 0.5 when washed, 0.88 otherwise. Inside it everything has to be drawn with own and
  // not with pen. The two seal lines at 2 and 34 lie evenly around the centre of the circle at 18.
  stamped(
    pen,
    own => {
      own.strokeStyle = redInk;
      own.lineWidth = 4.5;
      own.stroke(circle(92, 18, 48));
      write(own, seal[0], 92, 2, { size: 30, font: fonts.serifBold, color: redInk });
      write(own, seal[1], 92, 34, { size: 30, font: fonts.serifBold, color: redInk });
      write(own, title, -132, -34, { size: 58, font: fonts.serifBold, color: ink, align: 'left' });
      write(own, about, -132, 42, { size: 32, font: fonts.serifBold, color: ink, align: 'left' });
    },
    { alpha: washed ? 0.5 : 0.88 },
  );
  // New tickets end here. The creases of a washed one come after the print, so they run across the
  // letters.
  if (!washed) return;
  for (const [from, to] of [
    [
      [-151, -6],
      [151, 4],
    ],
    [
      [-18, -87],
      [-26, 87],
    ],
  ] as const)
    crease(pen, from, to);
}

/** Draws an envelope from its front. */
function envelope(pen: Pen, outline = roundRect(-170, -104, 340, 208, 5)): void {
  // The outline can be replaced, but the boxes and the place for the stamp stay where they are. A
  // new outline must therefore still cover about -152 to 154 across and -90 at the top.
  paper(pen, outline, ['#fffaf0', '#efe2d0', '#cdb8ac']);
  pen.lineWidth = 2.4;
  pen.strokeStyle = faded(redInk, 0.75);
  // Each box is 20 wide with a gap of 5. The sixth starts at -27 and ends at -7, well before the
  // stamp.
  for (let box = 0; box < 6; box++) pen.strokeRect(-152 + box * 25, -88, 20, 24);
  pen.setLineDash([5, 4]);
  pen.strokeRect(112, -90, 42, 50);
  // The dashes belong to the pen and not to one line. Without this reset, later strokes with the
  // same pen would be dashed too.
  pen.setLineDash([]);
}

/** Draws a postage stamp with a lighthouse, and its postmark. */
function stamp(pen: Pen, [x, y]: Point): void {
  turnedAt(pen, [x, y], 3, () => {
    pen.fillStyle = '#fffaf0';
    pen.fill(roundRect(-25, -30, 50, 60, 2));
    // Small discs in the colour of the paper sit on the edge and give it its teeth. Seven at a
    // distance of 8.7 reach from -26 to 26.2 along the long sides, and six at 8.4 from -21 to 21
    // along the short ones.
    for (let i = 0; i < 7; i++) for (const side of [-25, 25]) pen.fill(circle(side, -26 + i * 8.7, 3));
    for (let i = 0; i < 6; i++) for (const side of [-30, 30]) pen.fill(circle(-21 + i * 8.4, side, 3));
    pen.fillStyle = gradient(pen, [0, -24], [0, 24], ['#6f8fd0', '#e8a8a0', '#c9607c']);
    pen.fillRect(-20, -25, 40, 50);
    pen.fillStyle = '#fff6dc';
    pen.fill(polygon('-5,-12 5,-12 8,22 -8,22'));
    pen.fill(circle(0, -15, 5));
  });
  pen.lineWidth = 2.4;
  pen.strokeStyle = faded(ink, 0.75);
  // The postmark is drawn outside the turned block, so it needs x and y again. For a stamp at
  // (134, -62) its centre is (100, -50) and it reaches to 124, over the left edge of the stamp at
  // 109. That overlap needs the stamp to be painted first.
  pen.stroke(circle(x - 34, y + 12, 24));
  for (const down of [2, 12, 22])
    inkLine(pen, `${x - 12},${y + down} ${x + 8},${y + down - 5} ${x + 30},${y + down}`, 2.2, faded(ink, 0.75), { start: 1, end: 1 });
}

/** Draws an envelope that is as thick as a book. */
function thickEnvelope(pen: Pen): void {
  turnedAt(pen, [0, 0], -4, () => {
    // The loop counts down because the lowest layer has to be painted first. Layer 6 ends at y 150
    // and layer 1 at 105, so under the front, which ends at 100, a stack of edges 9 apart stays
    // visible.
    for (let layer = 6; layer > 0; layer--)
      paper(pen, roundRect(-168 + layer * 2, -104 + layer * 9, 336, 200, 8), ['#e8c890', '#c99a60', '#94683f']);
    paper(pen, roundRect(-172, -112, 344, 212, 8), ['#fbe6b8', '#e6bf80', '#bd8c54']);
    inkLine(pen, '-168,-108 -70,-22 0,10 70,-22 168,-108', 3.4, faded('#6a4030', 0.6), { start: 1, end: 1 });
  });
}

/** The edge up to which paper was wet. */
const soaked = ([x, y]: Point, radius: number, seed: number): Path2D =>
  rounded(
    Array.from({ length: 44 }, (_, i): Point => {
      const angle = (i / 44) * 2 * Math.PI;
      // The noise is read along a circle and not along the index. After a full turn it comes back
      // to the value it started with, so the stain closes without a step. The seed chooses the
      // outline, and the radius only its size.
      const out = radius * (0.72 + 0.5 * noise(4 + 2.6 * Math.cos(angle), 4 + 2.6 * Math.sin(angle), seed));
      return [x + Math.cos(angle) * out, y + Math.sin(angle) * out * 0.74];
    }),
  );

function twine(pen: Pen, line: string): void {
  const turns = smooth(line, 14);
  shadowed(pen, { color: faded('#2a1420', 0.55), blur: 4, down: 3 }, () => inkLine(pen, line, 8, '#a87448', { start: 1, end: 1 }));
  // The points come from the same line as the cord, so the highlights lie on it. For an odd index,
  // i % 2 is 1 and the right side of the || is skipped, so every second point gets a short
  // slanting stroke that looks like a turn of the thread.
  turns.forEach(
    ([x, y], i) => i % 2 || inkLine(pen, `${x - 3},${y + 2} ${x + 3},${y - 2}`, 2.2, '#f0cf9c', { start: 1, end: 1, steps: 2 }),
  );
}

function tickets(pen: Pen, kind: Ticket): void {
  // The pile is listed from the bottom to the top. The last ticket lies highest and covers most of
  // the others, so only their edges show.
  for (const [x, y, tilt] of [
    [10, 46, 9],
    [-8, 26, -7],
    [6, 8, 3],
    [-2, -14, -5],
  ] as const)
    turnedAt(pen, [x, y], tilt, () => {
      pen.scale(1.12, 1.12);
      ticket(pen, kind);
    });
}

/** Draws the IOU that 阮月 has left for the bulb of the lighthouse. It was folded very small. */
function foldedIou(pen: Pen): void {
  turnedAt(pen, [0, 0], 5, () => {
    paper(pen, shape('M -138,-134 L 136,-138 L 140,134 L -136,138 Z'), ['#fffaf0', '#f0e4d0', '#d0bca8']);
    // Three folds in each direction divide the sheet into 16 fields. They are drawn before the
    // writing, so the ink stays whole across them.
    for (const at of [-68, 0, 68]) {
      crease(pen, [at, -136], [at + 2, 136]);
      crease(pen, [-137, at], [138, at - 2]);
    }
    ['灯泡一只。', '去买猫粮，', '回来就还☾'].forEach((line, i) => handwrite(pen, line, -114, -76 + i * 74, { size: 48 }));
  });
}

/**
 * Many entries wrap their whole drawing in turnedAt, so paper, creases and writing tilt as one.
 * What is drawn after such a call no longer shares its tilt.
 */
export default {
  /** The oldest of the paper boats, unfolded. */
  bill_aunt: pen => turnedAt(pen, [0, 0], -4, () => bill(pen, ['猫粮一袋，', '赊账。', '　　阮月☾'], { tones: oldYellow, folds: boat })),
  /** The stub that 阮月 has signed this morning. */
  bill_stub: pen => turnedAt(pen, [0, 0], 4, () => bill(pen, ['猫粮一袋，', '赊账。', '　　阮月☾'])),
  /** All the bills from the window sill, ironed flat. One is scorched. */
  ironed_bills: pen => {
    for (const [i, [x, y]] of (
      [
        [-98, -74],
        [98, -74],
        [-98, 72],
        [98, 72],
      ] as const
    ).entries())
      turnedAt(pen, [x, y], i % 2 ? 1 : -1, () => {
        // This relies on turnedAt giving the pen back as it was. Otherwise the scale would build
        // up, and the second bill would already be at 0.34. At 0.58 a bill is about 188 wide,
        // which fits the distance of 196 between the columns.
        pen.scale(0.58, 0.58);
        bill(pen, ['猫粮一袋，', '赊账。'], { tones: oldYellow, folds: boat });
        // The return leaves only this callback and not the loop. The burn goes on the last bill,
        // at the lower right, and its brown is half transparent, so the writing can still be seen
        // through it.
        if (i !== 3) return;
        const scorched = shape('M 0,-92 C 60,-40 88,30 78,84 L -78,84 C -88,30 -60,-40 0,-92 Z');
        pen.fillStyle = roundGradient(pen, [0, 20], 110, [faded('#3a1c18', 0.85), faded('#6a3420', 0.75), faded('#a8602c', 0.5)]);
        pen.fill(scorched);
      });
  },
  /** The heroine's collar, to which 赵婶 has pinned a bill for one bowl of soft tofu. */
  pinned_bill: pen => {
    // Only the cloth is drawn through the lens. Bill and pin follow with the plain pen and lie on
    // top of the finished round picture.
    throughLens(
      pen,
      () => {
        for (const fold of ['-150,200 -130,60 -150,-60', '150,210 130,110 150,20', '-40,210 -30,150 -44,110'])
          inkLine(pen, fold, 22, faded('#8f88bc', 0.28));
        const collar = shape(
          'M -210,-110 C -120,-180 -40,-200 40,-206 L 210,-156 L 210,-20 C 120,10 60,20 -10,60 C -60,20 -140,-10 -210,-20 Z',
        );
        shadowed(pen, { color: faded('#3a3264', 0.5), blur: 12, down: 7 }, () => {
          pen.fillStyle = gradient(pen, [-190, -190], [160, 50], ['#bcb2ee', '#9184d0', '#665aa6']);
          pen.fill(collar);
        });
        for (const line of ['-210,-34 -120,-18 -56,12 -10,42', '-10,42 56,4 120,-10 210,-36'])
          inkLine(pen, line, 5, '#f4f0ff', { start: 1, end: 1 });
      },
      { radius: 192, ground: gradient(pen, [-190, -190], [190, 190], ['#ffffff', '#eceaf8', '#b9b4d8']) },
    );
    // With the scale of 0.86 the upper edge of the bill comes to about 26 - 96 = -70. The pin sits
    // at -72, right across that edge, so moving the bill means moving the pin.
    turnedAt(pen, [6, 26], 5, () => {
      pen.scale(0.86, 0.86);
      bill(pen, ['豆腐脑一碗，', '赊账。']);
    });
    safetyPin(pen, 4, -72);
  },
  receipt_0017: pen => turnedAt(pen, [0, 0], -4, () => policeReceipt(pen, '豆腐一块')),
  /** A receipt of the police for the notice that 秦朔 had put up. The receipt hangs on the nail of the notice. */
  receipt_notice: pen =>
    turnedAt(pen, [0, 8], 3, () => {
      policeReceipt(pen, '通知一张');
      // The shadow of the nail is painted first, 3 to the right and 4 down. Both lie over the
      // receipt, since the nail goes through it.
      pen.fillStyle = faded('#2a1a2c', 0.4);
      pen.fill(circle(3, -118, 9));
      pen.fillStyle = roundGradient(pen, [-3, -126], 14, ['#ffffff', '#9aa2c0', '#50587c']);
      pen.fill(circle(0, -122, 9));
    }),
  /** A strip of a diary. Its folds are almost torn. */
  iou_me: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(
        pen,
        shape(
          'M -176,-104 L -60,-108 L -56,-102 L -52,-108 L 66,-106 L 70,-100 L 74,-107 L 176,-102 L 172,-30 L 178,40 L 174,106 L 74,104 L 70,97 L 66,105 L -52,108 L -56,101 L -60,108 L -178,104 L -172,20 Z',
        ),
        ['#fff6e0', '#efdcbc', '#cbb094'],
      );
      // These two folds run between the small nicks that the outline has at -56 and 70, above and
      // below. If a fold moves, its nicks have to move in the path as well.
      for (const x of [-56, 70]) crease(pen, [x, -102], [x, 101]);
      crease(pen, [-174, 2], [175, 0]);
      ['今借到：船票一张。', '两分钟就还。', '　　借用人：我'].forEach((line, i) => handwrite(pen, line, -158, -62 + i * 62, { size: 37 }));
      // The full stop is a small moon.
      turnedAt(pen, [128, 66], -20, () => {
        pen.fillStyle = pencil;
        pen.fill(crescent(0, 0, 17));
      });
    }),
  /** An envelope that has lain at the back of a drawer for seven years. Nobody has opened it. */
  envelope_closed: pen =>
    turnedAt(pen, [0, 0], -5, () => {
      paper(pen, roundRect(-170, -108, 340, 216, 5), oldYellow);
      inkLine(pen, '-168,-104 -60,-14 0,22 60,-14 168,-104', 3, faded('#6a4a48', 0.55), { start: 1, end: 1 });
    }),
  /** So much money that the envelope hardly closes. */
  envelope_thick: thickEnvelope,
  envelope_sent_back: pen => {
    thickEnvelope(pen);
    // The slip is turned by 4 and the envelope below it by -4, so it looks laid on and not
    // printed.
    turnedAt(pen, [10, 12], 4, () => {
      paper(pen, roundRect(-132, -46, 264, 92, 3), white);
      handwrite(pen, '查无垃圾。', 0, 0, { size: 52, color: blueInk, align: 'center' });
    });
  },
  envelope_blue_coat: pen =>
    turnedAt(pen, [0, 0], 4, () => {
      envelope(pen);
      // The stamp covers the dashed frame of the envelope, whose middle is (133, -65).
      stamp(pen, [134, -62]);
      ['三十七号二楼，', '穿蓝大衣的人收'].forEach((line, i) => handwrite(pen, line, -142, -14 + i * 56, { size: 40, color: blueInk }));
    }),
  iou_bulb: pen => foldedIou(pen),
  iou_bulb_evidence: pen => {
    // The smaller size is for the IOU alone. The pen has to be back to normal before the bag is
    // drawn, and the bag comes second because the paper lies inside it. The move stands before the
    // scale, so it counts in full units: the middle goes to (-14, 44).
    withSavedPen(pen, () => {
      pen.translate(-14, 44);
      pen.scale(0.86, 0.86);
      foldedIou(pen);
    });
    evidenceBag(pen, ['证物一号', '归月号，借条']);
  },
  /** The first IOU of 林知远. The day of return is for the cat to say. */
  iou_cat: pen =>
    turnedAt(pen, [0, 0], -3, () => {
      paper(pen, roundRect(-150, -178, 300, 356, 4), white);
      write(pen, '借　条', 0, -132, { size: 42, font: fonts.serifBold, color: ink });
      // The handwriting here starts at the given x without an align, while the printed lines ask
      // for 'left' by name. Mind this when one is exchanged for the other.
      handwrite(pen, '今借到：', -122, -64, { size: 40, color: blueInk });
      handwrite(pen, '猫一只。', -50, -4, { size: 50, color: blueInk });
      write(pen, '归还日期', -122, 70, { size: 27, font: fonts.serifBold, color: ink, align: 'left' });
      pen.fillStyle = faded(ink, 0.6);
      pen.fillRect(-4, 84, 126, 2);
      handwrite(pen, '林知远', 122, 136, { size: 38, color: blueInk, align: 'right' });
    }),
  paw_summons: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      paper(pen, roundRect(-152, -184, 304, 368, 4), white);
      pen.lineWidth = 3;
      pen.strokeStyle = faded(redInk, 0.8);
      pen.stroke(roundRect(-138, -170, 276, 340, 2));
      write(pen, '传　票', 0, -128, { size: 46, font: fonts.serifBold, color: redInk });
      write(pen, '被告：月亮', -116, -66, { size: 30, font: fonts.serifBold, color: ink, align: 'left' });
      write(pen, '案由：侵入住宅', -116, -20, { size: 30, font: fonts.serifBold, color: ink, align: 'left' });
      pen.strokeStyle = faded(ink, 0.7);
      pen.lineWidth = 2;
      pen.stroke(roundRect(-118, 20, 236, 130, 2));
      write(pen, '签收', -104, 46, { size: 26, font: fonts.serifBold, color: ink, align: 'left' });
      // The paper is wet where the paw was.
      pen.fillStyle = roundGradient(pen, [34, 86], 66, [faded('#8088b8', 0.42), faded('#8088b8', 0.22), faded('#8088b8', 0)]);
      // The gradient reaches full transparency at 66, the radius of the circle, so the damp patch
      // has no hard edge. The paw goes over it at the same centre, inside the frame for the
      // signature.
      pen.fill(circle(34, 86, 66));
      pen.fillStyle = faded('#5a6296', 0.72);
      pen.fill(paw(34, 86, 96));
    }),
  /** A pile of meal tickets. Thirty of them are the fee for a commission. */
  meal_tickets: pen => tickets(pen, canteen),
  /** They come from the boiler room and are still warm. */
  bath_tickets: pen => {
    tickets(pen, bathhouse);
    // The steam comes after the tickets, so it rises in front of them.
    plume(pen, -70, -84, 130, 0.7);
    plume(pen, 64, -92, 120, 0.6);
  },
  meal_ticket: pen =>
    turnedAt(pen, [0, 0], -6, () => {
      pen.scale(1.16, 1.16);
      ticket(pen, canteen, true);
    }),
  /** A letter that was in the water and has dried. There is no name on its envelope. */
  sorry_letter: pen =>
    turnedAt(pen, [0, 0], -5, () => {
      const warped = shape(
        'M -176,-108 C -110,-118 -60,-100 4,-110 C 70,-120 120,-100 176,-112 C 170,-40 182,20 174,110 C 110,120 60,102 -6,112 C -70,120 -120,104 -178,114 C -168,40 -184,-30 -176,-108 Z',
      );
      envelope(pen, warped);
      // The clip is the same warped outline as the paper, so ripples and stains end exactly at its
      // edge. Two of the three stains have their centre near or beyond that edge and show only in
      // part.
      clipped(pen, warped, () => {
        // Each ripple is a light band with a dark one 13 below it. Both are 13 wide, so they lie
        // side by side without covering each other and look like one wave in the paper.
        for (const ripple of ['-180,-58 -90,-44 0,-62 90,-46 180,-60', '-180,6 -80,18 10,0 100,16 180,2', '-180,72 -60,60 40,78 180,64'])
          for (const [down, color] of [
            [0, faded('#ffffff', 0.3)],
            [13, faded('#7a5a58', 0.12)],
          ] as const)
            inkLine(
              pen,
              moved(ripple, (x, y) => [x, y + down]),
              13,
              color,
            );
        // The filling is very faint and the edge is darker, as dried water leaves it. Where two
        // stains overlap, the tones add up.
        for (const tide of [soaked([30, 120], 150, 2), soaked([-150, 96], 84, 5), soaked([168, -96], 74, 8)]) {
          pen.fillStyle = faded('#8a6450', 0.12);
          pen.fill(tide);
          pen.lineWidth = 2.6;
          pen.strokeStyle = faded('#7a4c38', 0.36);
          pen.stroke(tide);
        }
      });
    }),
  returned_letters: pen => {
    for (const [x, y, tilt] of [
      [8, 46, 4],
      [-6, 34, -3],
      [4, 22, 2],
      [-2, 10, -2],
    ] as const)
      turnedAt(pen, [x, y], tilt, () => envelope(pen));
    turnedAt(pen, [0, -6], -3, () => {
      envelope(pen);
      handwrite(pen, '阮月　收', 40, -18, { size: 50, color: blueInk, align: 'center' });
      turnedAt(pen, [22, 52], -7, () =>
        stamped(pen, own => {
          own.strokeStyle = redInk;
          own.lineWidth = 4.5;
          own.stroke(roundRect(-112, -30, 224, 60, 6));
          write(own, '查无此人', 0, 1, { size: 46, font: fonts.serifBold, color: redInk });
        }),
      );
      // The cord runs on to 166, past the lower edge of the top envelope at 104, because the
      // lowest envelope of the pile reaches down to about 150. It is painted after the stamp mark
      // and would cover it if they met.
      twine(pen, '-130,-106 -128,20 -131,166');
      // All four strands begin at (-130, -30), on the cord. The first two come back to that point
      // and form the loops of the bow, and the other two are its loose ends.
      for (const end of [
        '-130,-30 -162,-66 -180,-40 -160,-20 -130,-30',
        '-130,-30 -106,-72 -84,-52 -98,-26 -130,-30',
        '-130,-30 -154,2 -150,40',
        '-130,-30 -110,-2 -108,34',
      ])
        twine(pen, end);
      // The knot is painted last, because it hides the place where the strands meet.
      pen.fillStyle = roundGradient(pen, [-133, -34], 13, ['#f0d0a0', '#b98658']);
      pen.fill(circle(-130, -30, 9));
    });
  },
  /** A sealed letter that lay in a library book. */
  envelope_reader: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(pen, roundRect(-178, -124, 356, 248, 5), oldYellow);
      inkLine(pen, '-176,-120 -66,-58 0,-30 66,-58 176,-120', 3, faded('#6a4a48', 0.6), { start: 1, end: 1 });
      shadowed(pen, { color: faded('#2a1420', 0.5), blur: 5, down: 3 }, () => {
        pen.fillStyle = gradient(pen, [-24, -60], [24, -10], ['#f08a8c', '#c03a50', '#7c1c38']);
        // The seal reaches from -58 to -10 and covers the point of the flap at (0, -30). It has to
        // be drawn after the line of the flap.
        pen.fill(roundRect(-25, -58, 50, 48, 21));
      });
      ['给下一位读者。', '看完再拆。'].forEach((line, i) => handwrite(pen, line, 0, 30 + i * 52, { size: 42, align: 'center' }));
    }),
} satisfies Keepsakes;
