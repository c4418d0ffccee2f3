/*
 * Paints an old radio round 0,0 and, on request, a cloth over its top. The covered version first
 * runs the plain one and then paints over it, so both share the same measures. The caller places
 * the pen; fill styles set here stay on it.
 */
import { shadowed, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, inkLine, roundRect, shape } from '../draw/curves';
import { gradient, roundGradient } from '../draw/light';
import { brass, objectShadow } from '../pictures/stories/sheets';

/** Draws an old radio without its cord. */
export function radio(pen: Pen): void {
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = gradient(pen, [0, -90], [0, 116], ['#c08a62', '#94604a', '#6a4240']);
    pen.fill(roundRect(-158, -92, 316, 204, 26));
  });
  pen.fillStyle = gradient(pen, [0, -40], [0, 84], ['#e8cfa4', '#c8a478']);
  pen.fill(roundRect(-136, -30, 158, 118, 14));
  for (let x = -124; x < 18; x += 12) inkLine(pen, `${x},-20 ${x},78`, 3, faded('#6a4240', 0.6), { start: 1, end: 1 });
  pen.fillStyle = '#fff0cc';
  pen.fill(roundRect(38, -26, 98, 46, 6));
  // Multiples of 24 get a long mark, the others a short one: x 48 ends at y 0, x 60 at -6.
  for (let x = 48; x < 132; x += 12) inkLine(pen, `${x},-16 ${x},${x % 24 ? -6 : 0}`, 2.4, '#6a4240', { start: 1, end: 1 });
  inkLine(pen, '98,-22 98,16', 3.4, '#c9506c', { start: 1, end: 1 });
  for (const x of [62, 112]) {
    // The light's centre lies 6 up and left of the knob's.
    pen.fillStyle = roundGradient(pen, [x - 6, 50], 26, brass);
    pen.fill(circle(x, 56, 20));
  }
}

/** Draws the radio below an embroidered cloth. */
export function coveredRadio(pen: Pen): void {
  radio(pen);
  // The lower edge has six scallops, each 40 wide.
  const cloth = shape(
    'M -124,-98 L 124,-98 L 120,-52 Q 100,-32 80,-52 Q 60,-32 40,-52 Q 20,-32 0,-52 Q -20,-32 -40,-52 Q -60,-32 -80,-52 Q -100,-32 -120,-52 Z',
  );
  shadowed(pen, { color: faded('#2a1a2c', 0.5), blur: 8, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [0, -100], [0, -36], ['#ffffff', '#efe4f0']);
    pen.fill(cloth);
  });
  for (const [x, color] of [
    [-78, '#c9506c'],
    [0, '#6f8fd0'],
    [78, '#c9506c'],
  ] as const) {
    inkLine(pen, `${x - 26},-68 ${x},-60 ${x + 26},-68`, 3, '#6fae6c');
    pen.fillStyle = color;
    // 1.257 is about a fifth of a full turn, so five petals close the ring.
    for (let petal = 0; petal < 5; petal++) pen.fill(circle(x + Math.sin(petal * 1.257) * 8, -74 - Math.cos(petal * 1.257) * 8, 5.4));
    pen.fillStyle = '#ffd98a';
    pen.fill(circle(x, -74, 4));
  }
}
