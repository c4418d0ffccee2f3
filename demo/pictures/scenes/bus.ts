/** The bus of 星月街 at the kerb, and the sign at which it stops. */
import { shadowed, withSavedPen, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, ellipse, inkLine, polygon, shape } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { glow, gradient, sun } from '../../draw/light';
import { write } from '../recipes/letters';
import { block, fill, post } from './things';

/**
 * Edges of the body in canvas pixels. The outline and roof board follow them, but window tops,
 * door, and wheel positions along the bus are plain numbers, so a change here moves the body away
 * from those.
 */
const [left, right, roof, floor] = [300, 1004, 276, 596] as const;
const dark = '#23224a';

/** Draws a window with the lit seats behind it. */
function pane(pen: Pen, x: number, width: number, high = 112): void {
  // The dark block is 4 pixels larger than the glass on each side and goes first, so its rim stays
  // visible as the frame.
  block(pen, [x - 4, 322, width + 8, high + 8], dark, 12);
  block(pen, [x, 326, width, high], sun.up ? ['#dfe8ff', '#a9b8e8'] : ['#fff1cd', '#ffc684'], 9);
  // A slanted gleam. For x 324 and width 88 it runs from 368 to 394.4 at the top and from 337.2 to
  // 363.6 at the bottom.
  fill(
    pen,
    polygon(`${x + width * 0.5},326 ${x + width * 0.8},326 ${x + width * 0.45},${326 + high} ${x + width * 0.15},${326 + high}`),
    faded('#ffffff', 0.3),
  );
}

function wheel(pen: Pen, x: number): void {
  // The centre lies at 592, so the tyre reaches down to 638, which is 42 below the floor and
  // inside the shadow on the ground.
  fill(pen, circle(x, floor - 4, 46), dark);
  fill(pen, circle(x, floor - 4, 24), gradient(pen, [x - 24, floor - 28], [x + 24, floor + 20], ['#e8ebfa', '#8f96bc']));
}

/** Draws the door, folded to both sides. Behind it are the steps. */
function openDoor(pen: Pen): void {
  block(pen, [846, 326, 68, 250], sun.up ? ['#8f9ad0', '#4c5290'] : ['#fff1cd', '#ffc684', '#a8604c'], 4);
  for (const y of [520, 548]) block(pen, [846, y, 68, 5], faded(dark, 0.6));
  for (const x of [838, 910]) {
    block(pen, [x, 326, 12, 250], ['#cfe0f4', '#8fa4d0'], 3);
    block(pen, [x + 4, 330, 2, 242], faded(dark, 0.6));
  }
}

function shutDoor(pen: Pen): void {
  // The leaves cover 839 to 878 and 882 to 921. The gap of 4 between them shows the dark block
  // that bus() draws first.
  for (const x of [839, 882]) {
    block(pen, [x, 326, 39, 250], ['#5f9ca0', '#2f5f74'], 5);
    block(pen, [x + 6, 334, 27, 176], sun.up ? ['#dfe8ff', '#a9b8e8'] : ['#fff1cd', '#ffc684'], 5);
  }
}

/** Draws the bus. It looks to the right. */
export function bus(pen: Pen, { isOpen }: { isOpen: boolean }): void {
  pen.fillStyle = faded('#14132c', 0.5);
  pen.fill(ellipse((left + right) / 2, floor + 38, 372, 16));
  const body = shape(
    `M ${left + 26},${roof} L ${right - 60},${roof} Q ${right - 12},${roof + 4} ${right - 4},${roof + 66} L ${right},${floor - 40} Q ${right},${floor} ${right - 26},${floor} L ${left + 20},${floor} Q ${left},${floor} ${left},${floor - 24} L ${left},${roof + 30} Q ${left},${roof} ${left + 26},${roof} Z`,
  );
  // The stops 0.55 and 0.56 lie so close that the cream turns to green in a hard edge, at about y
  // 452 to 455, instead of blending.
  shadowed(pen, { color: faded('#14132c', 0.5), blur: 16, down: 6 }, () =>
    fill(pen, body, gradient(pen, [0, roof], [0, floor], ['#fff6e0', '#f4e2c4', [0.55, '#e6cfae'], [0.56, '#4f8f94'], '#2f5f74'])),
  );
  pen.lineWidth = 3;
  pen.strokeStyle = dark;
  pen.stroke(body);
  inkLine(pen, `${left + 4},470 650,470 ${right - 4},470`, 5, '#d98a5c', { start: 1, end: 1 });
  // The windows start at 324, 428, 532, 636 and 740. The last frame ends at 832, exactly where the
  // door frame begins.
  for (let i = 0; i < 5; i++) pane(pen, left + 24 + i * 104, 88);
  block(pen, [832, 318, 96, 262], dark, 8);
  (isOpen ? openDoor : shutDoor)(pen);
  pane(pen, 942, 48, 96);
  block(pen, [left + 36, roof + 8, 244, 32], dark, 6);
  write(pen, '7　星月街 — 城东', left + 158, roof + 24, { size: 21, font: fonts.sansBold, color: '#ffd48a' });
  for (const x of [430, 760]) wheel(pen, x);
  fill(pen, ellipse(right - 8, 540, 10, 17), '#fff6d8');
  glow(pen, [right + 4, 540], 110, '#ffd48a', 0.7);
  if (!sun.up) glow(pen, [650, 400], 330, '#ff9a50', 0.35);
}

/** Draws the sign of a stop. */
export const busStop = (pen: Pen): void =>
  withSavedPen(pen, () => {
    pen.translate(700, 0);
    post(pen, [-5, 196, 10, 440], ['#8f96bc', '#4c5278', dark]);
    block(pen, [-30, 626, 60, 14], dark, 5);
    shadowed(pen, { color: faded('#14132c', 0.6), blur: 10, down: 5 }, () => block(pen, [-52, 176, 104, 132], ['#f6f2fa', '#cfd2ec'], 10));
    block(pen, [-52, 176, 104, 40], '#3f7f8c', 10);
    // Square corners here cover the rounded lower corners of the block above, so the green head is
    // round at the top and straight where it meets the board.
    block(pen, [-52, 200, 104, 16], '#3f7f8c');
    write(pen, '公交站', 0, 197, { size: 25, font: fonts.sansBold, color: '#ffffff' });
    write(pen, '7', 0, 250, { size: 54, font: fonts.sansBold, color: '#2c4a6c' });
    write(pen, '星月街', 0, 290, { size: 21, font: fonts.serifBold, color: '#2c4a6c' });
  });
