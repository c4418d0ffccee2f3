/** A balcony with cats at dusk: flower boxes, a hanging chair and a cat tree. */
import { clipped, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, ellipse, polygon, roundRect, shape, star } from '../../draw/curves';
import { glow, gradient, roundGradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { bokeh, city, clouds, moon, sky } from './outdoors';
import { block, boards, cat, cats, fill, lightString, plant, post, rug } from './things';

/**
 * Everything lands on one flat picture, so the order of calls is the depth: whatever is painted
 * later covers what came before. The sky and both rows of the city end at 534, two units below the
 * 532 given to the floor, so that no gap opens at the seam.
 */
export function balcony(pen: Pen): void {
  sky(pen, [0, 0, 1560, 534], ['#23265e', '#5a539f', '#b58bc2', '#ffc4a4'], { seed: 12, stars: 80 });
  moon(pen, 1180, 130, 52);
  clouds(pen, faded('#ffdce2', 0.38), [
    [300, 250, 230, 18],
    [480, 280, 280, 13],
    [1000, 236, 260, 17],
    [1360, 270, 220, 12],
  ]);
  // The second row covers the first, so the paler one behind needs the greater heights, 94 to 204
  // against 60 to 138, to show above it.
  city(pen, -10, 1570, 534, { seed: 17, tones: ['#7a68ad', '#c793b8'], windows: ['#fff0c8'], heights: [94, 204], awake: 0.12 });
  city(pen, -20, 1580, 534, { seed: 23, tones: ['#433f80', '#6f5d9c'], windows: ['#ffd48a', '#fff0c8'], heights: [60, 138], awake: 0.3 });
  bokeh(pen, 40, [0, 400, 1560, 90], { colors: ['#ffd48a', '#ff9fb0', '#cbc0fb'], sizes: [4, 14], seed: 4, strength: 0.7 });
  rail(pen);
  boards(pen, 532, ['#a98aa8', '#4a4078'], 700);
  for (const [x, width, seed] of [
    [60, 250, 3],
    [560, 230, 5],
    [1250, 270, 9],
  ] as const)
    flowerBox(pen, x, width, seed);
  catTree(pen);
  hangingChair(pen);
  plant(pen, 440, 590, 52, { leaves: ['#4a6a70', '#9cc0ac'], pot: ['#eeeefb', '#8d86c4'], count: 17, seed: 31 });
  plant(pen, 1230, 600, 40, { leaves: ['#4a6a70', '#9cc0ac'], pot: ['#e6a08a', '#9b5b66'], seed: 8 });
  rug(
    pen,
    800,
    652,
    330,
    [
      [0, '#f4efff'],
      [0.8, '#d8cff8'],
      [0.82, '#b7aee8'],
      [1, '#8f86c9'],
    ],
    0.22,
  );
  // The white cat belongs on the upper pad of the tree, which spans 1316 to 1456 and starts at
  // 178. Move both together.
  cat(pen, 1386, 182, 0.62, cats.white);
  cat(pen, 640, 655, 1.1, cats.ginger);
  cat(pen, 930, 668, 1, cats.night, -1);
  const lamps = ['#ffd48a', '#ffb7c5', '#f4efff'];
  // Both strings share the point 800,20, so they read as one.
  lightString(pen, '0,30 260,92 560,60 800,20', lamps, 5);
  lightString(pen, '800,20 1040,84 1330,66 1560,14', lamps, 5);
  glow(pen, [780, 600], 420, '#ffb48c', 0.16);
}

function rail(pen: Pen): void {
  block(pen, [0, 352, 1560, 15], ['#fbf7ff', '#8d86c4'], 5);
  block(pen, [0, 520, 1560, 12], ['#e4defa', '#6f69a8']);
  // The thin bars run from 366 to 522 and overlap both rails slightly, which leaves no gaps.
  for (let i = 0; i < 40; i++) {
    const x = 10 + i * 40;
    post(pen, [x, 366, 8, 156], ['#f4efff', '#7a74b4']);
    // Only i = 0, 4, 8 and so on get a thick post with a knob. It starts at x - 5 and is 19 wide,
    // so its middle is x + 4.5, where the knob sits.
    if (i % 4) continue;
    post(pen, [x - 5, 344, 19, 190], ['#fbf7ff', '#827cba'], 4);
    fill(pen, circle(x + 4.5, 338, 11), roundGradient(pen, [x + 1, 334], 15, ['#ffffff', '#a8a0dc']));
  }
}

/**
 * The seed fixes the whole planting. Leaves and blossoms draw from one sequence, so an added or
 * removed random() call changes everything after it. A width of 250 gives 79 leaves and 28
 * blossoms.
 */
function flowerBox(pen: Pen, x: number, width: number, seed: number): void {
  const random = seededRandom(seed);
  for (let i = 0; i < width / 3.2; i++)
    fill(pen, ellipse(x + 8 + random() * (width - 16), 350 - random() * 34, 12, 5, random() * 3), mix('#4a6a70', '#86ac9c', random()));
  for (let i = 0; i < width / 9; i++) {
    const [u, v] = [x + 10 + random() * (width - 20), 340 - random() * 34];
    const color = ['#ffb7c5', '#f4efff', '#cbc0fb', '#ff9fb0'][Math.floor(random() * 4)]!;
    // A step of 1.257 is about a fifth of a full turn in radians, which spaces five petals evenly.
    for (let leaf = 0; leaf < 5; leaf++) fill(pen, circle(u + 5 * Math.cos(leaf * 1.257), v + 5 * Math.sin(leaf * 1.257), 4.2), color);
    fill(pen, circle(u, v, 2.8), '#e6c384');
  }
  // The box comes last to hide the lower ends of the plants.
  block(pen, [x, 348, width, 34], ['#c48f84', '#8b5b66'], 5);
  block(pen, [x - 4, 345, width + 8, 9], '#dba99a', 3);
}

function catTree(pen: Pen): void {
  const pad = (x: number, y: number, width: number, color = '#b7aee8'): void =>
    block(pen, [x, y, width, 20], [mix(color, '#ffffff', 0.5), mix(color, '#4a4078', 0.35)], 10);
  // Both posts end at 640 whatever their top. The pads and the base are painted afterwards and
  // cover their ends.
  for (const [x, top] of [
    [1370, 190],
    [1470, 330],
  ] as const) {
    post(pen, [x, top, 24, 640 - top], ['#f0dccb', '#b08c8c']);
    for (let y = top + 4; y < 640; y += 7) block(pen, [x, y, 24, 1.6], faded('#7a545c', 0.35));
  }
  pad(1316, 178, 140);
  pad(1410, 318, 130);
  fill(pen, roundRect(1330, 470, 176, 150, 26), gradient(pen, [1330, 470], [1506, 620], ['#cfc6f4', '#7a72b8']));
  fill(pen, circle(1418, 556, 44), '#2f2b5a');
  pen.strokeStyle = '#f4efff';
  pen.lineWidth = 6;
  pen.stroke(circle(1418, 556, 44));
  pad(1306, 624, 222, '#8f86c9');
  for (const x of [1345, 1480]) fill(pen, star(x, 494, 9, { waist: 0.5 }), '#eeb3c4');
}

function hangingChair(pen: Pen): void {
  pen.strokeStyle = '#e8dcc9';
  pen.lineWidth = 4;
  pen.stroke(polygon('210,0 210,150'));
  const egg = shape('M 210,140 C 110,150 76,280 86,380 C 96,470 150,510 210,510 C 270,510 324,470 334,380 C 344,280 310,150 210,140 Z');
  fill(pen, egg, gradient(pen, [86, 140], [334, 510], ['#5f5694', '#38346a']));
  // The weave is cut to the egg, so its slanted lines may start and end well outside it.
  clipped(pen, egg, () => {
    pen.strokeStyle = faded('#f0dccb', 0.32);
    pen.lineWidth = 3;
    for (let x = -160; x < 560; x += 20)
      for (const lean of [120, -120])
        pen.stroke(
          polygon([
            [x, 130],
            [x + lean, 520],
          ]),
        );
  });
  // The rim follows the clipping, so it keeps its full width and covers the cut ends of the weave.
  pen.strokeStyle = '#f0dccb';
  pen.lineWidth = 11;
  pen.stroke(egg);
  const seat = shape('M 98,404 C 140,372 280,372 322,404 C 318,470 270,504 210,504 C 150,504 102,470 98,404 Z');
  fill(pen, seat, gradient(pen, [0, 380], [0, 504], ['#f4efff', '#a79fdc']));
  fill(pen, roundRect(130, 330, 80, 74, 18), gradient(pen, [130, 330], [210, 404], ['#ffc9d4', '#c4809c']));
}
