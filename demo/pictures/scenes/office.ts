/** A detective's office at sunset: a wall of windows, a desk and a high bookcase. */
import { clipped, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, polygon, roundRect } from '../../draw/curves';
import { glow, gradient, roundGradient } from '../../draw/light';
import { beam, city, clouds, reflect, sky } from './outdoors';
import { block, books, fill, lamp, lamplight, plant, post } from './things';

export function office(pen: Pen): void {
  block(pen, [0, 0, 1560, 560], ['#3a3a66', '#555286']);
  eveningWindows(pen);
  bookcase(pen);
  block(pen, [0, 560, 1560, 160], ['#7a6aa0', '#35325e']);
  reflect(pen, [202, 360], [560, 160], { strength: 0.32, blur: 7 });
  block(pen, [0, 552, 1560, 9], '#2f2d58');
  plant(pen, 80, 620, 66, { leaves: ['#3f5f70', '#83aab0'], pot: ['#eeeefb', '#8d86c4'], count: 19, seed: 21 });
  desk(pen);

  beam(pen, '520,60 1000,60 900,720 160,720', '#ffb48c', 0.24, 24);
  lamplight(pen, 930, 393, 240);
}

function eveningWindows(pen: Pen): void {
  clipped(pen, roundRect(130, 40, 1040, 440, 4), () => {
    sky(pen, [130, 40, 1040, 440], ['#3f3f8a', '#8a72bd', '#e59bb4', '#ffd0a0'], { seed: 6, stars: 26 });
    glow(pen, [760, 400], 420, '#ff9d5c', 0.8);
    fill(pen, circle(760, 372, 40), roundGradient(pen, [760, 372], 44, ['#fffbe6', '#ffe3a6', '#ffc17e']));
    clouds(pen, faded('#ffd6ce', 0.5), [
      [300, 190, 170, 12],
      [420, 212, 220, 9],
      [900, 160, 190, 13],
      [1050, 188, 150, 9],
      [620, 280, 190, 8],
    ]);
    city(pen, 120, 1200, 484, { seed: 14, tones: ['#a584bb', '#dd9fb4'], windows: ['#fff0c8'], heights: [90, 230], awake: 0.1 });
    city(pen, 110, 1190, 484, { seed: 8, tones: ['#544d8f', '#8b6da5'], windows: ['#ffd48a', '#fff0c8'], heights: [50, 180], awake: 0.24 });
    city(pen, 110, 1190, 484, {
      seed: 21,
      tones: ['#312f62', '#4d4583'],
      windows: ['#ffd48a', '#ffe9c0', '#cbc0fb'],
      heights: [24, 96],
      awake: 0.34,
    });
    pen.fillStyle = faded('#ffffff', 0.1);
    for (const x of [200, 540, 900])
      pen.fill(
        polygon([
          [x, 480],
          [x + 190, 40],
          [x + 270, 40],
          [x + 80, 480],
        ]),
      );
  });
  for (let i = 0; i <= 4; i++) post(pen, [122 + i * 260, 34, i % 4 ? 9 : 16, 452], ['#8d86c4', '#3a3769']);
  block(pen, [122, 30, 1056, 14], '#6a65a3');
  block(pen, [112, 478, 1076, 18], ['#b3abdf', '#57528e'], 3);
  for (let i = 0; i < 3; i++) {
    block(pen, [220 + i * 350, 0, 250, 9], '#fff3da', 4);
    glow(pen, [345 + i * 350, 6], 170, '#ffdfae', 0.3);
  }
  for (let i = 0; i < 9; i++) block(pen, [126, 44 + i * 7, 258, 3.5], faded('#e7e2fb', 0.75));
}

function bookcase(pen: Pen): void {
  post(pen, [1206, 60, 330, 510], ['#4a4679', '#322f5a'], 4);
  for (let row = 0; row < 4; row++)
    for (let column = 0; column < 2; column++) {
      const [x, y] = [1220 + column * 155, 74 + row * 112];
      block(pen, [x, y, 147, 102], ['#211f44', '#35325f'], 2);
      if ((row + column) % 3)
        books(pen, [x + 6, y + 17, 120, 84], 50 + row * 2 + column, ['#eeeefb', '#9db6e4', '#8078bd', '#e6c384', '#5a5690']);
      else {
        plant(pen, x + 40, y + 101, 22, { pot: ['#eeeefb', '#8f86c9'], count: 11, seed: row + 3 });
        books(pen, [x + 74, y + 21, 70, 80], 40 + row);
      }
      block(pen, [x, y, 147, 3], faded('#ffe0b0', 0.7));
    }
}

function desk(pen: Pen): void {
  block(pen, [860, 470, 400, 16], ['#e9d5c6', '#a67f78'], 4);
  block(pen, [880, 486, 360, 150], ['#544f8a', '#2e2c57'], 3);
  block(pen, [880, 486, 360, 8], faded('#14132c', 0.4));
  block(pen, [1000, 366, 150, 92], '#26244a', 6);
  fill(pen, roundRect(1006, 372, 138, 78, 3), gradient(pen, [1006, 372], [1144, 450], ['#cbc0fb', '#8078bd']));
  block(pen, [1068, 458, 14, 12], '#26244a');
  block(pen, [1046, 466, 58, 5], '#26244a', 2);
  for (let line = 0; line < 4; line++) block(pen, [1018, 386 + line * 14, 50 + (line % 2) * 34, 5], faded('#ffffff', 0.75), 2);
  lamp(pen, 930, 470, 0.95);
  books(pen, [1172, 426, 66, 44], 77, ['#eeeefb', '#cbc0fb', '#e6c384']);
  block(pen, [962, 452, 20, 18], '#eeeefb', 4);
}
