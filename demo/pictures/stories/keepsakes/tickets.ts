/** Tickets of the ship, whole and torn. */
import { shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { circle, crescent, inkLine, roundRect } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { glow, gradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { write } from '../../recipes/letters';
import { pencil, brass, paper, ticketOutline, halfTicket, scissors } from '../sheets';
import type { Keepsakes } from './index';

const backOfTicket = ['#f6ecdf', '#e8d6c8', '#cdb4b0'];

function largeHalf(pen: Pen, ...ticket: [readonly [string, string, string], (-1 | 1)?]): void {
  pen.scale(1.4, 1.4);
  turnedAt(pen, [0, 0], -6, () => halfTicket(pen, ...ticket));
}

/** Writes the second half of the message. Its full stop is a small moon, as the heroine's aunt has taught her. */
function secondHalf(pen: Pen, x: number): void {
  write(pen, '别让他', x - 18, -22, { size: 40, font: fonts.brush, color: pencil });
  write(pen, '一个人来', x - 8, 24, { size: 36, font: fonts.brush, color: pencil });
  pen.fillStyle = pencil;
  pen.fill(crescent(x + 76, 34, 8));
}

export default {
  half_ticket: pen => largeHalf(pen, ['归月号', '二十三点零七分', '明天']),
  half_ticket_today: pen => largeHalf(pen, ['归月号', '二十三点零七分', '今天']),
  half_ticket_2: pen => largeHalf(pen, ['归月号　回程', '二号舱', '明天']),
  half_ticket_6: pen => largeHalf(pen, ['归月号　回程', '六号舱', '明天']),
  half_ticket_7: pen => largeHalf(pen, ['归月号　回程', '七号舱', '明天']),
  half_ticket_yesterday: pen => largeHalf(pen, ['归月号', '二十三点零七分', '昨天']),
  half_ticket_4: pen => largeHalf(pen, ['归月号　回程', '四号舱', '明天'], -1),
  /** The other half of the ticket of the brothers, with the hole that the conductor has punched. */
  half_ticket_punched: pen => {
    pen.scale(1.4, 1.4);
    turnedAt(pen, [4, 0], 5, () => {
      halfTicket(pen, ['归月号', '一号舱', '明天'], -1);
      pen.fillStyle = '#3a3264';
      pen.fill(crescent(84, -34, 13));
    });
  },
  half_ticket_edge: pen => {
    pen.scale(1.4, 1.4);
    turnedAt(pen, [-8, 0], -4, () => {
      halfTicket(pen, ['归月号', '二十三点零七分', '明天']);
      pen.fillStyle = '#3a3264';
      for (let i = 0; i < 9; i++) pen.fill(circle(106, -58 + i * 14.5, 2.2));
    });
  },
  /** The ticket is seen from behind, so its torn edge is on the other side. */
  half_ticket_back: pen => {
    pen.scale(1.4, 1.4);
    turnedAt(pen, [0, 0], 4, () => {
      paper(pen, ticketOutline(-1), backOfTicket);
      secondHalf(pen, 6);
    });
  },
  whole_ticket: pen => {
    pen.scale(1.12, 1.12);
    turnedAt(pen, [0, 0], -5, () => {
      paper(pen, ticketOutline(0), backOfTicket);
      // The holes along the tear of both halves match.
      pen.fillStyle = faded('#5a3a4c', 0.75);
      for (let i = 0; i < 9; i++) pen.fill(circle(-2 + (i % 2), -60 + i * 15, 2));
      inkLine(pen, '0,-66 -2,-20 1,20 0,66', 1.6, faded('#6a4a58', 0.6), { start: 1, end: 1 });
      write(pen, '我要是', -92, -22, { size: 40, font: fonts.brush, color: pencil });
      write(pen, '忘了，', -82, 24, { size: 40, font: fonts.brush, color: pencil });
      // A hole in the shape of a moon, from the conductor's ticket punch.
      pen.fillStyle = '#4a3a68';
      pen.fill(crescent(-158, -46, 9));
      secondHalf(pen, 88);
    });
  },
  four_tickets: pen => {
    for (const [x, y, tilt, cabin] of [
      [-70, -74, -16, '一'],
      [74, -62, 12, '三'],
      [-66, 74, 9, '五'],
      [72, 82, -10, '七'],
    ] as const)
      turnedAt(pen, [x, y], tilt, () => {
        pen.scale(0.78, 0.78);
        halfTicket(pen, ['归月号', `${cabin}号舱`, '明天'], x < 0 ? 1 : -1);
      });
  },
  ticket_window: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-160, -170], [160, 170], ['#a8736c', '#7c4f5c', '#54344a']);
      pen.fill(roundRect(-166, -176, 332, 340, 12));
    });
    pen.fillStyle = gradient(pen, [0, -120], [0, 90], ['#fff0c8', '#ffc27a', '#b0704c']);
    pen.fill(roundRect(-128, -104, 256, 196, 6));
    glow(pen, [0, 0], 180, '#ffd08a', 0.6);
    pen.fillStyle = gradient(pen, [0, -140], [0, -70], ['#8d5f68', '#5f3c50']);
    pen.fill(roundRect(-128, -120, 256, 62, 4));
    write(pen, '售　票', 0, -146, { size: 32, font: fonts.serifBold, color: '#ffe9b8' });
    // The bits of paper from the ticket punch: a heap of small moons.
    const random = seededRandom(12);
    for (let i = 0; i < 46; i++) {
      pen.fillStyle = mix('#fffaf0', '#d9c4c0', random());
      const x = (random() + random() - 1) * 100;
      pen.fill(crescent(x, 84 - random() * (64 - Math.abs(x) * 0.5), 8 + random() * 4));
    }
    turnedAt(pen, [-74, 44], -58, () => scissors(pen, brass));
    pen.fillStyle = gradient(pen, [0, 88], [0, 124], ['#c99a7c', '#7c4f4c']);
    pen.fill(roundRect(-150, 88, 300, 30, 6));
  },
  /** Two seats that the cinema has sold twice. */
  cinema_tickets: pen => {
    for (const [x, y, tilt, seat, color] of [
      [-96, -78, -7, '七号', '#d8506c'],
      [98, -84, 5, '八号', '#d8506c'],
      [-92, 82, 4, '七号', '#4f74b8'],
      [100, 76, -6, '八号', '#4f74b8'],
    ] as const)
      turnedAt(pen, [x, y], tilt, () => {
        paper(pen, roundRect(-92, -62, 184, 124, 6));
        pen.fillStyle = color;
        pen.fill(roundRect(-92, -62, 184, 32, 6));
        write(pen, '电影票', 0, -46, { size: 22, font: fonts.serifBold, color: '#ffffff' });
        write(pen, '第七排', 0, -8, { size: 28, font: fonts.serifBold, color: '#4a3450' });
        write(pen, seat, 0, 32, { size: 40, font: fonts.serifBold, color });
      });
  },
} satisfies Keepsakes;
