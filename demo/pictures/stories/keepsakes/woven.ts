/** Cloth and wool. */
import { blurred, clipped, shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import {
  blob,
  circle,
  ellipse,
  inkLine,
  polygon,
  ribbon,
  rounded,
  roundRect,
  shape,
  smooth,
  type Path2D,
  type Point,
} from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { outOfFocus } from '../../../draw/layers';
import { gradient, roundGradient, type Stop } from '../../../draw/light';
import { cloth } from '../../../figures/cloth';
import { heroes, heroines } from '../../../figures/people';
import { cloths } from '../../../figures/tones';
import { closeHand } from '../../../moments/closeUps';
import { handPoses } from '../../../moments/hands';
import { write } from '../../recipes/letters';
import { scene } from '../scenes';
import { fadingOut, litPicture, objectShadow } from '../sheets';
import { throughLens } from '../stillLife';
import belongings from './belongings';
import type { Keepsakes } from './index';

const linen: readonly Stop[] = ['#ffffff', '#f4f0fb', '#cfc6e6'];

/** Fills a piece of cloth, with its shadow and outline. */
function piece(pen: Pen, form: Path2D, stops: readonly Stop[], line: string): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.55), blur: 14, down: 7 }, () => {
    pen.fillStyle = gradient(pen, [-140, -140], [140, 150], stops);
    pen.fill(form);
  });
  pen.lineWidth = 2;
  pen.strokeStyle = line;
  pen.stroke(form);
}

function stitched(pen: Pen, form: Path2D, color: string, width = 2.4): void {
  withSavedPen(pen, () => {
    pen.setLineDash([8, 6]);
    pen.lineWidth = width;
    pen.strokeStyle = color;
    pen.stroke(form);
  });
}

/** The inside of a pocket, turned out of a skirt, with a hole at its end. */
const pocket = (pen: Pen, inHole: () => void): void =>
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#b8adf0', '#8a81c8', '#5b5298']);
    pen.fillRect(-200, -200, 400, 400);
    for (const x of [-170, -112, 120, 176]) {
      inkLine(pen, `${x},-200 ${x - 4},0 ${x * 1.05},200`, 16, faded('#3a3270', 0.5), { start: 1, end: 1 });
      inkLine(pen, `${x + 12},-200 ${x + 8},0 ${x * 1.05 + 12},200`, 5, faded('#e4dcff', 0.4), { start: 1, end: 1 });
    }
    inkLine(pen, '-100,-112 0,-102 100,-112', 15, '#2f2a55', { start: 0.7, end: 0.7 });
    const lining = blob(['-88,-108 -100,0 -86,96 -30,150', '-30,150 14,160 70,138 98,84', '98,84 102,0 88,-108', '88,-108 0,-98 -88,-108']);
    piece(pen, lining, linen, '#8a7fb4');
    clipped(pen, lining, () => {
      for (const fold of ['-60,-100 -66,0 -40,90', '-10,-100 4,-20 -8,46', '50,-100 60,0 50,80'])
        inkLine(pen, fold, 14, faded('#a99cd0', 0.45));
    });
    stitched(pen, blob(['-78,-98 -88,0 -74,90 -26,138', '-26,138 12,146 62,126 88,80', '88,80 92,0 78,-98']), faded('#9787ec', 0.8));
    const edge = Array.from({ length: 30 }, (_, i): Point => {
      const reach = i % 2 ? 36 : 41;
      return [4 + Math.cos((i / 30) * Math.PI * 2) * reach, 74 + Math.sin((i / 30) * Math.PI * 2) * reach * 0.94];
    });
    const hole = rounded(edge);
    pen.fillStyle = '#2a2450';
    pen.fill(hole);
    clipped(pen, hole, inHole);
    pen.lineWidth = 5;
    pen.strokeStyle = '#ffffff';
    pen.stroke(hole);
    for (const thread of ['-34,70 -18,78 -22,92', '40,60 26,70 30,82', '8,110 2,98 12,92', '-14,42 -6,54 -12,62'])
      inkLine(pen, thread, 2.6, '#ffffff', { start: 1, end: 0.4 });
    pen.fillStyle = gradient(pen, [0, -200], [0, -106], ['#a99ee6', '#8f85d0']);
    pen.fill(shape('M -112,-150 Q 0,-140 112,-150 L 104,-114 Q 0,-104 -104,-114 Z'));
    stitched(pen, shape('M -106,-138 Q 0,-128 106,-138'), '#f1ebff');
  });

/** A sock that lies on its side, its toe on the right. */
function sock(pen: Pen, [light, base, dark]: readonly [string, string, string], stripe: string): void {
  const form = blob([
    '-62,-66 -20,-70',
    '-20,-70 -18,-20 -6,-4 30,4',
    '30,4 66,8 74,32 56,50',
    '56,50 10,58 -44,52',
    '-44,52 -66,40 -66,10 -62,-66',
  ]);
  piece(pen, form, [light, base, dark], mix(dark, '#1d1638', 0.5));
  clipped(pen, form, () => {
    for (const y of [-34, -16]) inkLine(pen, `-80,${y} -40,${y + 3} 4,${y}`, 8, stripe, { start: 1, end: 1 });
    pen.fillStyle = stripe;
    pen.fill(ellipse(76, 30, 26, 32));
    pen.fill(ellipse(-60, 46, 24, 22));
    pen.fillStyle = faded('#ffffff', 0.35);
    pen.fillRect(-70, -72, 54, 22);
    for (let x = -62; x < -18; x += 7) inkLine(pen, `${x},-70 ${x},-52`, 2, faded(dark, 0.8), { start: 1, end: 1 });
  });
}

/** Rows of knitted stitches along a line. */
function knitted(pen: Pen, way: readonly Point[], halfWidth: (t: number) => number, color: string): void {
  const line = smooth(way, 14);
  const band = ribbon(line, halfWidth, undefined, 1);
  shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 12, down: 6 }, () => {
    pen.fillStyle = color;
    pen.fill(band);
  });
  let walked = 0;
  for (let i = 1; i < line.length; i++) {
    const [[x0, y0], [x, y]] = [line[i - 1]!, line[i]!];
    walked += Math.hypot(x - x0, y - y0);
    if (walked < 9) continue;
    walked = 0;
    const angle = Math.atan2(y - y0, x - x0);
    const wide = halfWidth(i / line.length);
    const count = Math.max(2, Math.round(wide / 6));
    turnedAt(pen, [x, y], (angle * 180) / Math.PI, () => {
      for (let k = 0; k < count; k++) {
        const at = ((k + 0.5) / count - 0.5) * wide * 2;
        for (const side of [-1, 1]) {
          pen.fillStyle = mix(color, side < 0 ? '#ffffff' : '#4a1030', side < 0 ? 0.3 : 0.12);
          pen.fill(ellipse(0, at + side * 2.8, 6.2, 2.5, side * 0.5));
        }
      }
    });
  }
}

function needle(pen: Pen, from: Point, to: Point): void {
  inkLine(pen, [from, to], 9, '#5c3a40', { start: 1, end: 0.3 });
  inkLine(pen, [from, to], 6, '#f0c89c', { start: 1, end: 0.3 });
  pen.fillStyle = roundGradient(pen, [from[0] - 3, from[1] - 3], 14, ['#ffd3de', '#de6488']);
  pen.fill(circle(...from, 11));
}

/** A child's knitted glove, its fingers up. The hole in the forefinger shows `inside`. */
function childsGlove(pen: Pen, hasHole: boolean): void {
  const fingers = ['-50,-20 -60,-82', '-18,-30 -22,-118', '16,-30 18,-112', '48,-18 60,-78'];
  const thumb = '-58,44 -104,4';
  const strokes = (color: string, more: number): void => {
    pen.lineCap = 'round';
    pen.strokeStyle = color;
    for (const [i, line] of [...fingers, thumb].entries()) {
      const [a, b] = line.split(' ');
      pen.lineWidth = (i === 4 ? 38 : 33) + more;
      pen.stroke(shape(`M ${a} L ${b}`));
    }
  };
  const palm = blob(['-68,-24 0,-44 66,-22', '66,-22 74,40 58,92', '58,92 0,98 -56,92', '-56,92 -74,40 -68,-24']);
  const cuff = roundRect(-62, 84, 122, 62, 14);
  shadowed(pen, { color: faded('#0f0d2c', 0.55), blur: 16, down: 8 }, () => {
    strokes('#8a1c38', 6);
    pen.fillStyle = '#8a1c38';
    pen.lineWidth = 6;
    pen.strokeStyle = '#8a1c38';
    for (const form of [palm, cuff]) {
      pen.fill(form);
      pen.stroke(form);
    }
  });
  strokes('#e8405c', 0);
  pen.fillStyle = gradient(pen, [-70, -40], [70, 100], ['#f4607a', '#e0384e', '#b8284c']);
  pen.fill(palm);
  pen.fillStyle = gradient(pen, [-60, 84], [60, 146], ['#ff8a9c', '#d8384e']);
  pen.fill(cuff);
  // the knitted ribs
  for (let x = -52; x < 58; x += 11) inkLine(pen, `${x},90 ${x},142`, 4, faded('#8a1c38', 0.5), { start: 1, end: 1 });
  for (let y = -26; y < 86; y += 11)
    for (let x = -56; x < 62; x += 13)
      inkLine(pen, `${x - 5},${y - 4} ${x},${y + 2} ${x + 5},${y - 4}`, 2.2, faded('#ffc4cc', 0.55), { start: 0.6, end: 0.6 });
  for (const line of fingers) {
    const [[x0, y0], [x1, y1]] = line.split(' ').map(each => each.split(',').map(Number)) as [[number, number], [number, number]];
    for (let t = 0.1; t < 1; t += 0.13) {
      const [x, y] = [x0 + (x1 - x0) * t, y0 + (y1 - y0) * t];
      for (const away of [-7, 7])
        inkLine(pen, `${x + away - 5},${y - 3} ${x + away},${y + 2} ${x + away + 5},${y - 3}`, 2, faded('#ffc4cc', 0.5), {
          start: 0.6,
          end: 0.6,
        });
    }
  }
  if (!hasHole) return;
  const hole = blob(['-70,-80 -60,-92 -48,-82', '-48,-82 -46,-64 -58,-58', '-58,-58 -70,-66 -70,-80']);
  pen.fillStyle = '#2a1638';
  pen.fill(hole);
  for (const thread of ['-69,-74 -78,-68 -76,-58', '-49,-70 -40,-66 -38,-76', '-58,-60 -54,-48 -62,-44'])
    inkLine(pen, thread, 3, '#ff8a9c', { start: 1, end: 0.6 });
}

/** A pillow with a narrow dent. */
function dentedPillow(pen: Pen): void {
  const pillow = blob([
    '-188,30 -170,-66 -120,-78 0,-70',
    '0,-70 120,-78 170,-66 188,30',
    '188,30 176,120 120,134 0,128',
    '0,128 -120,134 -176,120 -188,30',
  ]);
  piece(pen, pillow, ['#ffffff', '#eeeafc', '#bdb4de'], '#7a70a8');
  clipped(pen, pillow, () => {
    pen.fillStyle = roundGradient(pen, [0, 34], 112, [faded('#7c70b4', 0.65), faded('#8f83c4', 0.4), faded('#8f83c4', 0)]);
    pen.fill(ellipse(0, 34, 84, 104));
    for (const fold of ['-80,-40 -56,10 -64,80', '84,-36 58,14 68,84', '-150,70 -110,50 -76,56', '150,76 112,54 80,60'])
      inkLine(pen, fold, 7, faded('#8a7fb4', 0.4));
  });
}

/** A nurse's cap from the front: a stiff white cloth, folded so that its corners stand out like wings. */
function cap(pen: Pen, mark: () => void = () => {}): void {
  const back = blob(['-96,26 -84,-62 -40,-84 0,-88', '0,-88 40,-84 84,-62 96,26', '96,26 0,40 -96,26']);
  piece(pen, back, ['#f6f3ff', '#dcd5f0', '#aea3d4'], '#6a5f92');
  const wings = blob([
    '-108,44 -126,0 -152,-66',
    '-152,-66 -76,-40 0,-34 76,-40 152,-66',
    '152,-66 126,0 108,44',
    '108,44 50,56 0,60 -50,56 -108,44',
  ]);
  piece(pen, wings, ['#ffffff', '#fbf9ff', '#d6cff0'], '#6a5f92');
  inkLine(pen, '-146,-54 -74,-27 0,-21 74,-27 146,-54', 6, '#7f9cf0', { start: 0.8, end: 0.8 });
  pen.fillStyle = '#5f7fe0';
  pen.fill(roundRect(-6, -10, 12, 38, 3));
  pen.fill(roundRect(-19, 3, 38, 12, 3));
  inkLine(pen, '-112,-20 -106,10 -100,40', 5, faded('#9a8fc4', 0.5));
  inkLine(pen, '112,-20 106,10 100,40', 5, faded('#9a8fc4', 0.5));
  mark();
}

/** The microphone of the radio station wears a sock against the wind. */
function microphoneInSock(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-12, 0], [12, 0], ['#c4c2e6', '#6a6898', '#33315c']);
  pen.fill(roundRect(-9, 40, 18, 170, 4));
  pen.fill(roundRect(-24, 44, 48, 34, 8));
  withSavedPen(pen, () => {
    pen.translate(-62, -56);
    pen.rotate(Math.PI);
    pen.scale(1.6, 1.6);
    sock(pen, ['#ffe9c8', '#e8b880', '#a8704c'], '#c9506c');
  });
}

export default {
  sock_microphone: microphoneInSock,
  pocket_hole: pen => pocket(pen, () => {}),
  /** The coin is just too large for the hole. */
  pocket_coin: pen =>
    pocket(pen, () => {
      pen.drawImage(litPicture(belongings.coin), 90, 90, 240, 240, -36, 34, 80, 80);
    }),
  folded_socks: pen => {
    for (const [x, y, tones, stripe] of [
      [-84, -92, ['#ffffff', '#dfe6fb', '#9fb0e0'], '#6f8fd0'],
      [92, -76, ['#fff6e4', '#f6dca8', '#d8a86c'], '#d4506e'],
      [-92, 92, ['#fff0f4', '#f7bccb', '#d07f9c'], '#8a3f6c'],
      [86, 106, ['#f0fff4', '#b4dcc0', '#6f9c84'], '#4a6f57'],
    ] as const)
      withSavedPen(pen, () => {
        pen.translate(x, y);
        pen.scale(1.02, 1.02);
        // The second sock of the pair lies below the first one.
        withSavedPen(pen, () => {
          pen.translate(13, -11);
          sock(pen, tones, stripe);
        });
        sock(pen, tones, stripe);
      });
  },
  /** A sock for the left foot. */
  one_sock: pen =>
    turnedAt(pen, [-8, 8], -6, () => {
      pen.scale(2.2, 2.2);
      sock(pen, ['#ffffff', '#dfe6fb', '#9fb0e0'], '#6f8fd0');
    }),
  red_wool: pen => {
    needle(pen, [-150, -150], [70, 90]);
    needle(pen, [146, -158], [-60, 100]);
    const ball = circle(0, 36, 122);
    shadowed(pen, { color: faded('#0f0d2c', 0.55), blur: 16, down: 9 }, () => {
      pen.fillStyle = roundGradient(pen, [-40, -10], 190, ['#ff7a8c', '#e0405c', '#98203f']);
      pen.fill(ball);
    });
    clipped(pen, ball, () => {
      for (const [turn, bend] of [
        [24, 60],
        [-52, 46],
        [82, 30],
      ] as const)
        turnedAt(pen, [0, 36], turn, () => {
          for (let x = -52; x <= 52; x += 13) {
            inkLine(pen, `${x - bend},-128 ${x + 4},0 ${x - bend},128`, 12, '#a82444', { start: 0.9, end: 0.9 });
            inkLine(pen, `${x - bend - 1},-128 ${x + 2},0 ${x - bend - 1},128`, 8, '#f0566e', { start: 0.9, end: 0.9 });
          }
        });
      pen.fillStyle = roundGradient(pen, [-44, -14], 210, [faded('#ffffff', 0.3), faded('#ffffff', 0), faded('#4a1030', 0.6)]);
      pen.fill(ball);
    });
    inkLine(pen, '86,122 130,150 90,176 0,168 -90,182 -180,160', 7, '#e0405c', { start: 1, end: 1 });
  },
  /** Below a door that is never opened, somebody pushes out a dry towel. */
  towel_under_door: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, 20], [0, 200], ['#8f9cc8', '#b4bce0', '#8a90bc']);
      pen.fillRect(-200, 10, 400, 200);
      for (const [from, to] of [
        [-70, -150],
        [78, 160],
      ] as const)
        inkLine(pen, `${from},20 ${(from + to) / 2},110 ${to},200`, 4, faded('#4f5488', 0.6), { start: 1, end: 1 });
      inkLine(pen, '-200,150 0,152 200,150', 4, faded('#4f5488', 0.6), { start: 1, end: 1 });
      pen.fillStyle = gradient(pen, [-200, -200], [200, 20], ['#f07a80', '#d4505f', '#a8384f']);
      pen.fillRect(-200, -200, 400, 212);
      pen.lineWidth = 6;
      pen.strokeStyle = faded('#7a2440', 0.7);
      pen.stroke(roundRect(-142, -240, 284, 196, 6));
      pen.fillStyle = '#241c40';
      pen.fillRect(-200, 8, 400, 20);
      const towel = blob(['-92,22 0,20 92,22', '92,22 100,70 108,126', '108,126 0,136 -106,128', '-106,128 -100,70 -92,22']);
      piece(pen, towel, ['#fffdf6', '#f8ecdc', '#d8c0bc'], '#8a6a74');
      clipped(pen, towel, () => {
        for (const y of [92, 108]) inkLine(pen, `-120,${y} 0,${y + 5} 120,${y}`, 8, '#6f8fd0', { start: 1, end: 1 });
        for (const fold of ['-40,20 -44,80 -42,140', '44,20 48,80 46,140']) inkLine(pen, fold, 9, faded('#a88a90', 0.35));
        pen.fillStyle = gradient(pen, [0, 20], [0, 56], [faded('#241c40', 0.75), faded('#241c40', 0)]);
        pen.fillRect(-120, 18, 240, 40);
      });
    }),
  /** Two knitting needles that somebody has left on the cushion of a chair. */
  needles_on_chair: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#8a6a5c', '#5c4048', '#3a2838']);
      pen.fillRect(-200, -200, 400, 400);
      const cushion = roundRect(-158, -132, 316, 290, 62);
      shadowed(pen, { color: faded('#1a0f24', 0.7), blur: 18, down: 10 }, () => {
        pen.fillStyle = roundGradient(pen, [-30, -40], 260, ['#8fc0ac', '#5c907f', '#356058']);
        pen.fill(cushion);
      });
      for (const fold of ['-150,-110 -90,-70 -50,-20', '150,-106 96,-66 60,-26', '-140,136 -80,92 -48,50', '142,138 90,96 56,54'])
        inkLine(pen, fold, 9, faded('#24483f', 0.45), { start: 0.3, end: 0.1 });
      shadowed(pen, { color: faded('#10241f', 0.6), blur: 6, down: 6 }, () => {
        needle(pen, [118, -92], [-104, 76]);
        needle(pen, [-70, -104], [74, 104]);
      });
    }),
  towel: pen =>
    turnedAt(pen, [0, 0], 4, () => {
      const outline = shape('M -118,-168 Q 0,-182 118,-168 Q 126,-40 118,150 Q 60,162 0,150 Q -60,138 -118,152 Q -126,-20 -118,-168 Z');
      for (let x = -112; x < 116; x += 12) inkLine(pen, `${x},144 ${x - 2},160 ${x + 1},176`, 5, '#e8f0ff', { start: 1, end: 0.5 });
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-120, -170], [120, 160], ['#dcebff', '#9cc0f4', '#6a90d4']);
        pen.fill(outline);
      });
      clipped(pen, outline, () => {
        pen.fillStyle = faded('#ffffff', 0.9);
        for (const y of [84, 108]) pen.fillRect(-130, y, 260, 13);
        for (const x of [-62, 4, 70]) inkLine(pen, `${x},-176 ${x + 6},0 ${x - 4},160`, 16, faded('#3f5fa8', 0.2), { start: 0.4, end: 1 });
      });
      write(pen, '浪花浴室', 0, -40, { size: 42, font: fonts.brush, color: '#35509c' });
    }),
  knitting: pen => {
    const way: Point[] = [
      [-150, 156],
      [-60, 132],
      [60, 150],
      [132, 96],
      [70, 40],
      [-60, 58],
      [-128, 14],
      [-70, -40],
      [20, -44],
    ];
    knitted(pen, way, t => 27 + 7 * Math.sin(t * 23) + 4 * Math.sin(t * 51), '#e0405c');
    needle(pen, [150, -150], [-30, 6]);
    needle(pen, [178, -20], [-56, -74]);
    for (let i = 0; i < 6; i++)
      inkLine(
        pen,
        `${4 + i * 5},${-72 + i * 9} ${16 + i * 5},${-60 + i * 8} ${8 + i * 5},${-50 + i * 8}`,
        6,
        i % 2 ? '#ff8a9c' : '#e0405c',
        { start: 1, end: 1 },
      );
    inkLine(pen, '40,-30 104,-70 84,-130 20,-150 -60,-120 -130,-150 -190,-110', 4, '#e0405c', { start: 1, end: 1 });
  },
  /** The corners of seven folded sheets, one on the other. Each has its number. */
  sheet_corners: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#b4d4dc', '#7fa4b4', '#4f7488']);
      pen.fillRect(-200, -200, 400, 400);
      for (const [i, number] of ['七', '六', '五', '四', '三', '二', '一'].entries())
        withSavedPen(pen, () => {
          pen.translate(-22 - i * 7, -122 + i * 44);
          piece(
            pen,
            blob(['-220,-38 0,-44 146,-37', '146,-37 156,-33 156,-22', '156,-22 154,40 158,104', '158,104 -220,104', '-220,104 -220,-38']),
            linen,
            '#8a7fb4',
          );
          stitched(pen, shape('M 147,-24 L 148,100'), faded('#9787ec', 0.8), 2);
          write(pen, number, 118, -15, { size: 36, font: fonts.brush, color: '#3a4fa4' });
        });
    }),
  /** The cloth in which a guitar is wrapped. Somebody who had just learnt it has embroidered a fish on it. */
  fish_cloth: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      const sheet = blob([
        '-176,-132 -60,-126 60,-138 176,-128',
        '176,-128 170,0 180,134',
        '180,134 60,128 -60,140 -174,130',
        '-174,130 -182,0 -176,-132',
      ]);
      piece(pen, sheet, ['#fffaf0', '#f2e4d4', '#d0b8b4'], '#7a5a5c');
      clipped(pen, sheet, () => {
        for (const fold of ['-60,-140 -54,0 -62,140', '64,-140 58,0 66,140']) inkLine(pen, fold, 10, faded('#a88a90', 0.3));
        for (let i = -180; i < 190; i += 9) {
          inkLine(pen, `${i},-150 ${i},150`, 1, faded('#a88a90', 0.22), { start: 1, end: 1 });
          inkLine(pen, `-190,${i} 190,${i}`, 1, faded('#a88a90', 0.22), { start: 1, end: 1 });
        }
      });
      stitched(pen, blob(['-162,-118 0,-114 162,-116', '162,-116 164,118', '164,118 0,122 -160,116', '-160,116 -162,-118']), '#6f8fd0', 3);
      turnedAt(pen, [-14, -26], 11, () => {
        const thread = '#3f64b0';
        stitched(pen, blob(['-92,6 -50,-40 10,-44 62,-6', '62,-6 20,36 -44,44 -92,6']), thread, 7);
        stitched(pen, polygon('62,-6 112,-40 96,2 120,34'), thread, 7);
        for (const line of ['-26,-30 -10,-2 -30,30', '8,-28 22,-4 6,22']) inkLine(pen, line, 5, '#e0607a', { start: 1, end: 1 });
        inkLine(pen, '-66,-10 -54,2', 6, '#4a3a5c', { start: 1, end: 1 });
        inkLine(pen, '-54,-10 -66,2', 6, '#4a3a5c', { start: 1, end: 1 });
      });
      for (const [i, letter] of ['老', '师', '的'].entries())
        turnedAt(pen, [26 + i * 44, 82 + (i % 2) * 5], [-6, 5, -3][i]!, () =>
          write(pen, letter, 0, 0, { size: 42, font: fonts.brush, color: '#c8384c' }),
        );
    }),
  /** A dry rag, folded over as it lay on somebody's knees. */
  dry_rag: pen => {
    const rag = blob([
      '-150,-70 -60,-96 40,-84 150,-104',
      '150,-104 168,-20 150,60 160,112',
      '160,112 70,96 -20,124 -120,104',
      '-120,104 -168,60 -136,0 -150,-70',
    ]);
    piece(pen, rag, ['#fff4e4', '#e8cfc0', '#b8948c'], '#7a5a5c');
    clipped(pen, rag, () => {
      for (let i = -3; i < 5; i++) {
        inkLine(pen, `${i * 46 - 20},-130 ${i * 46},0 ${i * 46 - 12},140`, 9, faded('#c8607a', 0.5), { start: 1, end: 1 });
        inkLine(pen, `-190,${i * 42 - 10} 0,${i * 42 + 6} 190,${i * 42 - 14}`, 9, faded('#c8607a', 0.5), { start: 1, end: 1 });
      }
      for (const fold of ['-120,-90 -60,0 -90,110', '60,-90 30,10 80,110', '-20,-90 -10,-30 30,0'])
        inkLine(pen, fold, 12, faded('#6a4048', 0.3));
    });
  },
  /** A shirt into which somebody has burnt the form of the iron. */
  scorched_shirt: pen => {
    const shirt = blob([
      '-56,-150 -110,-130 -186,-60 -196,-6',
      '-196,-6 -160,16 -126,10 -112,-20',
      '-112,-20 -104,60 -112,170',
      '-112,170 0,182 112,170',
      '112,170 104,60 112,-20',
      '112,-20 126,10 160,16 196,-6',
      '196,-6 186,-60 110,-130 56,-150',
      '56,-150 20,-116 -20,-116 -56,-150',
    ]);
    piece(pen, shirt, ['#e4eeff', '#a8c4f4', '#6f8ed0'], '#40589c');
    clipped(pen, shirt, () => {
      for (const line of [
        '0,-118 2,30 0,190',
        '-112,-20 -100,-70 -84,-104',
        '112,-20 100,-70 84,-104',
        '-70,40 -50,90 -74,150',
        '74,60 56,110 70,160',
      ])
        inkLine(pen, line, 5, faded('#40589c', 0.45), { start: 1, end: 1 });
      pen.fillStyle = '#f4f8ff';
      for (const y of [-78, -22, 34, 90, 146]) pen.fill(ellipse(12, y, 6, 6));
    });
    const burnt = blob(['-58,-64 -24,-30 -18,8', '-18,8 -58,16 -98,8', '-98,8 -92,-30 -58,-64']);
    pen.fillStyle = '#2a2348';
    pen.lineWidth = 13;
    pen.strokeStyle = '#8a5a3c';
    pen.stroke(burnt);
    pen.lineWidth = 5;
    pen.strokeStyle = '#3a1f1c';
    pen.stroke(burnt);
    pen.fill(burnt);
  },
  dented_pillow: dentedPillow,
  nurse_cap: pen => {
    dentedPillow(pen);
    pen.translate(0, 18);
    cap(pen);
  },
  nurse_cap_held: pen => {
    pen.scale(1.2, 1.2);
    cap(pen, () => {});
  },
  /** The cap from near, with the number of a bed on its edge and a white hair in its seam. */
  nurse_cap_four: pen => {
    pen.translate(0, 22);
    pen.scale(1.26, 1.26);
    cap(pen, () => {
      write(pen, '四', 58, 18, { size: 46, font: fonts.brush, color: '#c8384c' });
      inkLine(pen, '-66,-24 -92,-6 -78,26 -104,52 -92,84', 3, '#ffffff', { start: 0.7 });
    });
  },
  red_glove: pen => {
    pen.translate(6, -14);
    pen.scale(1.22, 1.22);
    childsGlove(pen, true);
  },
  /** The glove that 秦朔 has knitted. Its thumb is on the wrong side. */
  red_glove_knitted: pen => {
    pen.translate(-6, -14);
    pen.scale(-1.22, 1.22);
    childsGlove(pen, false);
  },
  /** Whoever waves is too small to look over the counter. */
  red_glove_waving: pen => {
    turnedAt(pen, [0, 0], 9, () => {
      pen.translate(4, -42);
      inkLine(pen, '0,120 2,150 4,190', 78, '#6a4a38', { start: 1, end: 1 });
      inkLine(pen, '0,120 2,150 4,190', 72, '#e8c08c', { start: 1, end: 1 });
      childsGlove(pen, false);
    });
    shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 10, down: -5 }, () => {
      pen.fillStyle = gradient(pen, [0, 146], [0, 204], ['#5878b4', '#3f5894']);
      pen.fill(roundRect(-188, 140, 376, 64, 6));
      pen.fillStyle = gradient(pen, [-190, 0], [190, 0], ['#ffd8b0', '#f0b088', '#c98a74']);
      pen.fill(roundRect(-198, 122, 396, 26, 8));
    });
  },
  /** A finger looks out of the hole. */
  red_glove_finger: pen => {
    pen.translate(6, 6);
    pen.scale(1.22, 1.22);
    childsGlove(pen, true);
    pen.lineCap = 'round';
    for (const [wide, color] of [
      [27, '#a8605c'],
      [23, '#ffdcc4'],
    ] as const) {
      pen.lineWidth = wide;
      pen.strokeStyle = color;
      pen.stroke(shape('M -58,-74 Q -64,-96 -70,-116'));
    }
    pen.fillStyle = '#fff4ee';
    pen.fill(ellipse(-71, -120, 6, 7, -0.25));
    inkLine(pen, '-76,-66 -58,-54 -40,-70', 11, '#e8405c', { start: 0.8, end: 0.8 });
  },
  /** The glove is so small that two fingers of the hero fill it. */
  red_glove_worn: pen =>
    fadingOut(pen, own => {
      const { skin } = heroes[3].face;
      closeHand(own, {
        at: [30, 112],
        turn: -4,
        size: 0.9,
        pose: {
          ...handPoses.resting,
          fingers: [
            { line: '36,-58 46,-92 44,-108 36,-118', width: 11.6, nail: false },
            { line: '17,-64 24,-112 22,-130 14,-140', width: 13, nail: false },
            { line: '-6,-66 -8,-126 -8,-160 -8,-186', width: 13.2, nail: false },
            { line: '-28,-62 -30,-122 -26,-156 -24,-180', width: 13, nail: false },
          ],
        },
        skin,
        wears: { cuff: cloths.ink, coat: cloths.ink, wide: 1 },
      });
      withSavedPen(own, () => {
        own.translate(14, -110);
        own.scale(-0.56, 0.56);
        childsGlove(own, false);
      });
    }),
  /** The sleeve that somebody held all night: five creases. */
  creased_sleeve: pen =>
    throughLens(pen, () => {
      pen.drawImage(outOfFocus(scene('moon_hill_night_clear')!(), 6), 400, 60, 640, 640, -200, -200, 400, 400);
      turnedAt(pen, [24, -26], 52, () => {
        closeHand(pen, { at: [0, -44], turn: 0, size: 0.92, pose: handPoses.resting, skin: heroines[0].face.skin, slender: 0.86 });
        const arm = blob(['-56,-32 0,-42 56,-32', '56,-32 72,100 88,340', '88,340 -88,340', '-88,340 -72,100 -56,-32']);
        cloth(pen, arm, cloths.violet, { from: -40, to: 300, line: 2 });
        clipped(pen, arm, () => {
          // The creases meet where fingers have held the cloth.
          for (const end of [10, 46, 86, 128, 172]) {
            const line = (down: number): string =>
              `66,${84 + (end - 86) * 0.14 + down} 10,${84 + (end - 86) * 0.5 + down} -74,${end + down}`;
            blurred(pen, 1.6, () => inkLine(pen, line(0), 17, faded('#2f2a55', 0.6), { start: 0.5 }));
            blurred(pen, 0.8, () => inkLine(pen, line(-9), 7, faded('#f4eeff', 0.85), { start: 0.4 }));
          }
        });
        inkLine(pen, '-52,-20 0,-30 52,-20', 4, faded('#2f2a55', 0.6), { start: 1, end: 1 });
      });
    }),
} satisfies Keepsakes;
