/** Two seats at the windows of the tram, early in the morning, with the sea outside. */
import { clipped, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect } from '../../draw/curves';
import { gradient, roundGradient } from '../../draw/light';
import { clouds, sky } from './outdoors';
import { block, post } from './things';

const [width, height] = [1560, 720];

/** A point on the side wall of the tram, which gets lower towards the right. */
const along = (x: number, high: number): readonly [number, number] => {
  const far = 1 - x / 1000;
  return [x, 300 + (high - 300) * (0.28 + 0.72 * far)];
};

interface Seats {
  /** The left edges of the two seats. */
  seats?: readonly [number, number];
  /** Whether the sun hasn't risen yet. */
  isEarly?: boolean;
}

export function tramSeats(pen: Pen, { seats: [first, second] = [255, 645], isEarly = false }: Seats = {}): void {
  block(pen, [0, 0, width, height], ['#e2cfd8', '#b49cbc', '#7c6698']);
  for (let i = 0; i < 4; i++) {
    const [from, to] = [[-160, 286, 600, 780][i]!, [262, 584, 764, 880][i]!];
    const pane = polygon([along(from, -30), along(to, -30), along(to, 520), along(from, 520)]);
    clipped(pen, pane, () => (isEarly ? beforeSunrise : sunrise)(pen));
    pen.lineWidth = 22 - i * 4.6;
    pen.strokeStyle = '#8a5a54';
    pen.stroke(pane);
    pen.lineWidth = 4 - i * 0.6;
    pen.strokeStyle = '#f0d0a0';
    pen.stroke(pane);
  }
  // the far end of the tram, and the aisle
  block(pen, [880, 196, 420, 330], ['#d8b8b0', '#a8848c']);
  pen.fillStyle = gradient(pen, [0, 216], [0, 376], isEarly ? ['#c9b4dc', '#e8b8c0'] : ['#fff2dc', '#ffd2a8']);
  pen.fillRect(980, 216, 220, 160);
  for (const x of [980, 1086, 1192]) post(pen, [x, 210, 9, 170], ['#a87464', '#6c4450']);
  pen.fillStyle = gradient(pen, [0, 520], [0, height], ['#9a7078', '#5f4462']);
  pen.fill(polygon('880,520 1300,520 1560,720 700,720'));
  for (const [x, high] of [
    [1330, 700],
    [1230, 480],
  ] as const) {
    post(pen, [x, 0, high / 50, 720], ['#fff0c8', '#e0b870', '#8a6038']);
    inkLine(pen, `${x},70 ${x + 60},74 ${x + 240},60`, 7, '#e0b870', { start: 1, end: 1 });
  }
  for (const x of [1040, 1150, 1400, 1490]) {
    inkLine(pen, `${x},40 ${x},110`, 6, '#7a5460', { start: 1, end: 1 });
    pen.lineWidth = 7;
    pen.strokeStyle = '#f4e6d4';
    pen.stroke(circle(x, 132, 21));
  }
  // the backs of the seats
  for (const [x, y, wide] of [
    [first, 300, 270],
    [second, 300, 280],
  ] as const) {
    block(pen, [x, y, wide, 460], ['#6f9080', '#4a6a64', '#304a50'], 46);
    inkLine(pen, `${x + 20},${y + 12} ${x + wide / 2},${y + 4} ${x + wide - 20},${y + 12}`, 9, '#c99a70', { start: 1, end: 1 });
  }
}

function beforeSunrise(pen: Pen): void {
  sky(pen, [-160, -60, 1100, 420], ['#4f5cae', '#8478bc', '#c493bc', '#f0b0ac'], { stars: 12 });
  block(pen, [-160, 352, 1100, 300], ['#a888b8', '#6a68a8', '#484c90']);
}

function sunrise(pen: Pen): void {
  sky(pen, [-160, -60, 1100, 420], ['#7f8cd0', '#c9a4cc', '#ffc0a8', '#ffe6b8'], { stars: 0 });
  clouds(pen, faded('#fff0e0', 0.7), [
    [60, 120, 200, 10],
    [330, 180, 160, 8],
    [620, 150, 140, 7],
  ]);
  block(pen, [-160, 352, 1100, 300], ['#ffc8a0', '#b894b8', '#6a6aa8']);
  pen.fillStyle = roundGradient(pen, [150, 330], 64, ['#ffffff', [0.7, '#fff3cf'], [1, '#ffd890']]);
  clipped(pen, roundRect(-160, 0, 1100, 352, 0), () => pen.fill(circle(150, 336, 52)));
  for (let i = 0; i < 16; i++) {
    pen.fillStyle = faded('#fff6dc', 0.75 - i * 0.035);
    pen.fill(ellipse(150 + ((i * 37) % 30) - 15, 360 + i * 13, 20 + i * 6, 2.4));
  }
}
