/*
 * Paints a bowl heaped with small fish, from back to front: shadow, bowl, paw, golden rim, dark
 * opening and then the fish. That order matters, as each layer covers part of an earlier one. The
 * coordinates are fixed and start at the upper left, so a caller places the bowl by moving the
 * pen.
 */
import { clipped, type Pen } from '../draw/canvas';
import { faded, tones } from '../draw/colours';
import { ellipse, shape } from '../draw/curves';
import { gradient } from '../draw/light';
import { fill } from '../pictures/scenes/things';

/** A full bowl of white porcelain with a golden paw; 190 by 128 points. */
export function drawCatBowl(pen: Pen): void {
  fill(pen, ellipse(100, 110, 84, 13), faded('#16133a', 0.5));
  const body = shape('M 14,46 C 20,88 44,112 60,114 L 130,114 C 146,112 170,88 176,46 Z');
  fill(pen, body, gradient(pen, [14, 40], [176, 114], ['#ffffff', '#e6dcff', '#a494dc']));
  // The shade and the shine are ellipses that reach beyond the bowl, so they are clipped to its
  // outline.
  clipped(pen, body, () => {
    fill(pen, ellipse(150, 96, 30, 60), faded('#6a58b4', 0.35));
    fill(pen, ellipse(40, 80, 9, 34, 0.35), faded('#ffffff', 0.9));
  });
  const paw = gradient(pen, [78, 66], [112, 100], tones.goldLine);
  fill(pen, ellipse(95, 91, 11, 9), paw);
  for (const [x, y] of [
    [80, 82],
    [89, 75],
    [101, 75],
    [110, 82],
  ] as const)
    fill(pen, ellipse(x, y, 4, 5.4), paw);
  fill(pen, ellipse(95, 46, 82, 20), gradient(pen, [14, 30], [176, 60], ['#fff6e0', '#e0b368', '#fbe7b8', '#a8743a']));
  fill(pen, ellipse(95, 46, 75, 15.5), '#4b3a6e');
  // Each fish turns 2.4 radians further, close to the golden angle, so the fish spread without
  // forming rows. The distance grows from 10 by 2 points to about 73 by 13, as flat as the
  // opening. The first twelve are lifted by 6 and make the heap in the middle.
  for (let i = 0; i < 34; i++) {
    const angle = i * 2.4;
    const [x, y] = [95 + Math.cos(angle) * (10 + i * 1.9), 42 + Math.sin(angle) * (2 + i * 0.34) - (i < 12 ? 6 : 0)];
    const fish = shape(
      `M ${x - 7},${y} Q ${x - 1},${y - 6} ${x + 5},${y} L ${x + 9},${y - 3} L ${x + 9},${y + 4} L ${x + 5},${y + 1} Q ${x - 1},${y + 6} ${x - 7},${y} Z`,
    );
    pen.lineWidth = 1.6;
    pen.strokeStyle = '#8a4a34';
    pen.stroke(fish);
    fill(pen, fish, ['#f2b070', '#ffcf94', '#e0935c'][i % 3]!);
  }
}
