/** The objects on the cards of the daily cases, each about 110 points wide and centred at 0,0. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient, type Stop } from '../draw/light';
import { drawOutlined } from '../pictures/recipes/icons';
import { write } from '../pictures/recipes/letters';
import { body, wood, woodLine } from './goodsDrawing';

/** An egg with the stamp of a shop. */
export function egg(pen: Pen): void {
  // The outline is narrower at the top than at the bottom and its widest part lies at y 10, where
  // the stamp is centred too.
  const form = shape('M 0,-34 C 18,-34 28,-6 28,10 C 28,28 16,36 0,36 C -16,36 -28,28 -28,10 C -28,-6 -18,-34 0,-34 Z');
  body(pen, form, ['#fff4e4', '#f2c79c', '#b97f5c'], '#7a4a38');
  pen.lineWidth = 1.6;
  pen.strokeStyle = '#4a62b8';
  pen.stroke(ellipse(0, 10, 19, 11));
  write(pen, '特级', 0, 10.5, { size: 13, font: fonts.serifBold, color: '#4a62b8' });
}

/** An old camera on three legs, with the rubber bulb that releases the shutter. */
export function oldCamera(pen: Pen): void {
  // The pairs are the x at the top and at the foot; the middle point takes their mean, so the left
  // leg goes from -14 through -29 to -44. The legs start at y 24, above the lower edge of the case
  // at 30, which is drawn later and hides their ends.
  for (const [from, to] of [
    [-14, -44],
    [14, 44],
    [0, 4],
  ] as const)
    inkLine(pen, `${from},24 ${(from + to) / 2},90 ${to},170`, 7, '#6a4230', { start: 1, end: 1 });
  body(pen, roundRect(-42, -30, 84, 60, 6), wood, woodLine);
  // The bellows narrow from 44 points high on the left to 36 at the lens side, and the folds are
  // long enough for the higher end.
  body(pen, polygon('-30,-22 -6,-18 -6,18 -30,22'), ['#7a6ab0', '#453a72', '#2a2450'], '#1e1a40', () => {
    for (const x of [-26, -20, -14]) inkLine(pen, `${x},-24 ${x},0 ${x},24`, 1.6, faded('#ffffff', 0.25));
  });
  body(pen, circle(16, 0, 19), ['#fff0c8', '#d8a050', '#8a5a2a'], woodLine);
  body(pen, circle(16, 0, 12), ['#a9b8ff', '#39407e', '#14132c'], '#14132c');
  pen.fillStyle = faded('#ffffff', 0.8);
  pen.fill(ellipse(12, -5, 4, 2.4, -0.6));
}

/** A tray of hot sweet potatoes, with the alarm clock that wakes their seller. */
export function nightStall(pen: Pen): void {
  // The steam comes before its potato and the tray after all three, so that the tray's edge lies
  // in front.
  for (const x of [-58, -26, 4]) {
    inkLine(pen, `${x},-18 ${x + 7},-38 ${x - 3},-58 ${x + 5},-82`, 5, faded('#ffffff', 0.34), { start: 0.2, end: 0.1 });
    drawOutlined(pen, 'roasted-sweet-potato', x, 6, 52);
  }
  body(pen, roundRect(-92, 22, 122, 22, 5), ['#aab2d8', '#6a72a4', '#40466e'], '#24284a');
  drawOutlined(pen, 'alarm-clock', 66, 6, 70);
  // two o'clock
  pen.fillStyle = gradient(pen, [54, -6], [78, 20], ['#ece4f6', '#b9add6']);
  // This disc covers the middle of the clock picture, so that the hands below decide the time. Its
  // centre, 66.6,7.4, is also where both hands start; moving the clock means moving all of them.
  pen.fill(circle(66.6, 7.4, 13.6));
  pen.lineCap = 'round';
  pen.lineWidth = 3.4;
  // The first hand points straight up. The second goes 5.2 to the right and 3 up, which is 60
  // degrees from the top or two hours of 30 degrees.
  for (const [hand, color] of [
    ['M 66.6,7.4 L 66.6,-1.6', '#33265c'],
    ['M 66.6,7.4 L 71.8,4.4', '#f0386a'],
  ] as const) {
    pen.strokeStyle = color;
    pen.stroke(shape(hand));
  }
}

/** A biscuit tin as a ballot box, with a lock, and ballots that all have another handwriting. */
export function ballotTin(pen: Pen): void {
  // The ballots are drawn before the tin, which hides their lower ends, so they seem to stick in
  // it.
  for (const [x, turn, color] of [
    [-22, -0.22, '#fffdf4'],
    [4, 0.06, '#f4ecff'],
    [26, 0.26, '#fff0e0'],
  ] as const) {
    withSavedPen(pen, () => {
      pen.translate(x, -38);
      pen.rotate(turn);
      body(pen, roundRect(-15, -24, 30, 46, 2), [color, '#d8cbe8'], '#6a5a94');
      // The writing varies with the ballot's place: the size goes from about 15 at -22 to 19 at
      // 26, and the ballots right of the middle use the brush font.
      write(pen, '选', 0, -8, { size: 17 + x / 12, font: x > 0 ? fonts.brush : fonts.serifBold, color: '#3a3566' });
    });
  }
  const tin = shape('M -50,-20 L 50,-20 L 50,40 Q 50,50 0,50 Q -50,50 -50,40 Z');
  body(pen, tin, ['#ff9a9a', '#d4485e', '#8a2348'], '#561434', () => {
    pen.fillStyle = faded('#fff0c8', 0.9);
    pen.fillRect(-60, -6, 120, 26);
  });
  write(pen, '饼干', -16, 7.5, { size: 19, font: fonts.serifBold, color: '#8a2348' });
  // The top follows the front of the tin, whose straight upper edge at y -20 runs through the
  // middle of this ellipse and is covered by it.
  body(pen, ellipse(0, -20, 50, 9), ['#ffc4b8', '#e0607a', '#a83058'], '#561434');
  pen.fillStyle = '#4a1230';
  pen.fill(roundRect(-24, -22.5, 48, 5, 2.5));
  pen.lineWidth = 4;
  pen.strokeStyle = '#c9b070';
  // The shackle ends at y 4, inside the lock that starts at 2, so the lock has to be drawn after
  // it.
  pen.stroke(shape('M 22,4 L 22,-3 Q 22,-10 29,-10 Q 36,-10 36,-3 L 36,4'));
  body(pen, roundRect(17, 2, 24, 19, 4), ['#fff3d2', '#d8b273', '#96703c'], '#5c3c1e');
}

/** A jar for pickles, with an exercise book in it. */
export function pickleJar(pen: Pen): void {
  // The book comes first, because the jar and its neck cover its lower end. Its own pen keeps the
  // lean of -0.1 away from the jar.
  withSavedPen(pen, () => {
    pen.translate(-6, -78);
    pen.rotate(-0.1);
    body(pen, roundRect(-36, -44, 72, 96, 3), ['#ffffff', '#eef0ff', '#c5bfe6'], '#5c4c94', () => {
      for (let y = -22; y < 50; y += 12) inkLine(pen, `-40,${y} 0,${y} 40,${y}`, 1.2, faded('#7a8ad0', 0.45));
      inkLine(pen, '-27,-50 -27,0 -27,60', 1.4, faded('#e0557e', 0.6));
    });
    // Three times eight is 24, so the sum is wrong and the red strokes below mark it. Correct the
    // sum and the strokes lose their meaning.
    write(pen, '3×8=26', 4, -12, { size: 20, font: fonts.brush, color: '#3a3566' });
    inkLine(pen, '-14,10 2,22 26,0', 3.4, '#d8304e', { start: 0.6, end: 0.6 });
    inkLine(pen, '-2,2 6,12 14,22', 3.4, '#d8304e', { start: 0.6, end: 0.6 });
  });
  const glaze: readonly Stop[] = ['#d99a6a', '#8a4a3c', '#46203a'];
  body(pen, shape('M -42,-40 C -84,-22 -92,28 -60,70 L 60,70 C 92,28 84,-22 42,-40 Z'), glaze, '#32142c', () => {
    pen.fillStyle = faded('#ffe0b8', 0.32);
    pen.fill(ellipse(-44, 2, 11, 30, 0.3));
    inkLine(pen, '-90,46 0,58 90,46', 3, faded('#32142c', 0.5));
  });
  body(pen, roundRect(-48, -50, 96, 15, 7), ['#eab284', '#a25c48', '#5c2c40'], '#32142c');
  // The label is a square turned by 45 degrees, so its corners reach about 32.5 points from 4,14.
  // The character is written after the pen is restored and therefore stands upright.
  withSavedPen(pen, () => {
    pen.translate(4, 14);
    pen.rotate(Math.PI / 4);
    body(pen, roundRect(-23, -23, 46, 46, 2), ['#ff8a78', '#d83a48', '#9a2440'], '#561434');
  });
  write(pen, '咸', 4, 14, { size: 27, font: fonts.serifBold, color: '#ffe9b8' });
}
