/** The hero's living room at night: a high window over the city, an armchair, and a desk with a lamp. */
import { blurred, clipped, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, polygon, roundRect, shape, spark, star } from '../../draw/curves';
import { glow, gradient, roundGradient } from '../../draw/light';
import { beam, bokeh, city, clouds, moon, sky } from './outdoors';
import { block, boards, books, curtain, fill, lamp, lamplight, lightString, plant, rug, wallPicture } from './things';

/**
 * Works from the wall forwards: window, floor, furniture and then light. The armchair must follow
 * the shelf, as it stands before its lower part. The beams and glows come last because they have
 * to lie over the furniture as well.
 */
export function room(pen: Pen): void {
  wall(pen);
  highWindow(pen);
  boards(pen, 562, ['#4c4784', '#2a2851'], 750);
  // Stops close together make narrow rings, as with the gold one around 0.74. The same colour at
  // 0.76 and 0.93 keeps the band between them even.
  rug(pen, 740, 668, 480, [
    [0, '#8a82c8'],
    [0.72, '#7a72b8'],
    [0.74, '#e6c384'],
    [0.76, '#6a63a6'],
    [0.93, '#6a63a6'],
    [0.95, '#cbc0fb'],
    [1, '#544e8e'],
  ]);
  shelf(pen);
  armchair(pen);
  desk(pen);
  const lamps = ['#ffd48a', '#ffb7c5', '#cbc0fb'];
  lightString(pen, '0,60 130,104 260,84 400,40', lamps);
  lightString(pen, '1110,30 1240,74 1400,66 1560,26', lamps);

  beam(pen, '560,80 960,80 1120,720 380,720', '#a9b4ff', 0.22);
  beam(pen, '620,470 900,470 1010,720 430,720', '#cbc0fb', 0.3, 12);
  lamplight(pen, 1460, 395, 345);
  glow(pen, [240, 300], 300, '#ff9a68', 0.16);
}

function wall(pen: Pen): void {
  block(pen, [0, 0, 1560, 560], ['#2c2b57', '#45427c', '#5c5797']);
  pen.fillStyle = faded('#cbc0fb', 0.09);
  // Odd rows are shifted by 54, half the distance between two sparks, and the sizes go round
  // through 7, 9 and 11.
  for (let i = 0; i < 15; i++) for (let j = 0; j < 5; j++) pen.fill(spark(40 + i * 108 + (j % 2) * 54, 60 + j * 86, 7 + ((i + j) % 3) * 2));
  // Ten panels of 156 fill the width of 1560 exactly. The thin frame lies 8 inside each panel on
  // all sides.
  for (let i = 0; i < 10; i++) {
    block(pen, [14 + i * 156, 444, 140, 100], ['#4f4b88', '#615c9e'], 6);
    pen.strokeStyle = faded('#cbc0fb', 0.28);
    pen.lineWidth = 1.5;
    pen.stroke(roundRect(22 + i * 156, 452, 124, 84, 4));
  }
  block(pen, [0, 428, 1560, 10], ['#8b85c6', '#3c3970']);
  block(pen, [0, 548, 1560, 14], ['#7a74b6', '#2f2d5c']);
}

/**
 * Nearly everything is measured from the box of the window, so the view, bars, sill and curtain
 * sides move along with `x` and `y`. The tops of the curtains and their rail have fixed heights.
 */
function highWindow(pen: Pen): void {
  const [x, y, width, height] = [470, 44, 560, 412];
  const [right, sill] = [x + width, y + height];
  const arch = shape(
    `M ${x},${sill} L ${x},${y + 120} C ${x},${y + 10} ${x + 130},${y} ${x + width / 2},${y}` +
      ` C ${right - 130},${y} ${right},${y + 10} ${right},${y + 120} L ${right},${sill} Z`,
  );
  // A stroke lies half inside and half outside the arch. The view later covers the inner half,
  // which leaves 12 of the light frame and 5 of the dark edge around it.
  pen.lineWidth = 34;
  pen.strokeStyle = '#2a2853';
  pen.stroke(arch);
  pen.lineWidth = 24;
  pen.strokeStyle = gradient(pen, [x, y], [right, sill], ['#b9b1ea', '#6b65a6', '#4a4680']);
  pen.stroke(arch);
  // The clip lets the houses and clouds run past the sides of the window without showing on the
  // wall.
  clipped(pen, arch, () => {
    sky(pen, [x, y, width, height], ['#171a44', '#2f3577', '#6a62b3', '#c9a0cf'], { seed: 4, stars: 90 });
    moon(pen, x + 400, y + 110, 40);
    clouds(pen, faded('#cbc0fb', 0.32), [
      [x + 90, y + 190, 130, 13],
      [x + 180, y + 210, 170, 10],
      [x + 420, y + 200, 150, 14],
      [x + 340, y + 236, 120, 8],
    ]);
    city(pen, x - 20, right + 40, sill, {
      seed: 11,
      tones: ['#4b4a8c', '#7d70b4'],
      windows: ['#ffe2a8', '#cbc0fb'],
      heights: [70, 190],
      awake: 0.18,
    });
    city(pen, x - 10, right + 50, sill, {
      seed: 5,
      tones: ['#23244f', '#3c3a75'],
      windows: ['#ffd48a', '#fff0c8', '#9db6e4'],
      heights: [40, 120],
    });
    bokeh(pen, 34, [x, y + 320, width, 90], {
      colors: ['#ffd48a', '#ff9fb0', '#cbc0fb', '#9db6e4'],
      sizes: [3, 11],
      seed: 6,
      strength: 0.8,
    });
    // A sheen on the glass, drawn after the view: it fades from the upper left corner and is gone
    // after 0.3 of the way.
    fill(
      pen,
      arch,
      gradient(
        pen,
        [x, y],
        [right, sill],
        [
          [0, faded('#ffffff', 0.16)],
          [0.3, faded('#ffffff', 0)],
          [1, faded('#ffffff', 0)],
        ],
      ),
    );
  });
  // The bars stand before the glass, so they follow the sheen and need no clip.
  for (const share of [1 / 3, 2 / 3]) block(pen, [x + width * share - 5, y + 4, 10, height - 4], ['#a8a0dc', '#57528f']);
  block(pen, [x, y + 150, width, 9], ['#a8a0dc', '#4d4984']);
  block(pen, [x - 40, sill, width + 80, 20], ['#c9c1f3', '#5d5897'], 5);
  curtain(pen, [x - 64, 22, 210, 520], '#6f67ad', 1);
  curtain(pen, [right + 64, 22, 210, 520], '#6f67ad', -1);
  block(pen, [x - 110, 12, width + 220, 12], ['#f2d79c', '#9b713f'], 6);
  for (const end of [x - 112, right + 112]) fill(pen, circle(end, 18, 11), roundGradient(pen, [end - 3, 14], 14, ['#fff3cf', '#b98a4e']));
  plant(pen, x + 70, sill + 2, 34, { count: 13, seed: 3 });
}

function shelf(pen: Pen): void {
  block(pen, [40, 120, 250, 440], ['#35325f', '#28264e'], 6);
  for (let row = 0; row < 4; row++) {
    block(pen, [52, 134 + row * 104, 226, 92], ['#1b1a3a', '#2d2b56'], 3);
    // The second row stays free of books for the small lamp and the star. In the third row the
    // books start at 130 instead of 60, to leave room for the plant at 96.
    if (row !== 1) books(pen, [row === 2 ? 130 : 60, 146 + row * 104, row ? 140 : 150, 80], 20 + row);
  }
  plant(pen, 240, 224, 22, { pot: ['#eeeefb', '#8f86c9'], count: 11, seed: 9 });
  plant(pen, 96, 434, 20, { pot: ['#e6c384', '#9b713f'], count: 11, seed: 7 });
  lamp(pen, 120, 330, 0.62);
  fill(pen, star(214, 300, 22), faded('#cbc0fb', 0.8));
  // Comes last so that the lamp also shines on the books and boards around it.
  glow(pen, [120, 285], 190, '#ff9a50', 0.55);
}

function armchair(pen: Pen): void {
  const back = shape('M 130,470 C 130,392 180,372 250,372 C 326,372 372,394 372,470 L 380,640 L 120,640 Z');
  fill(pen, back, gradient(pen, [130, 372], [380, 640], ['#8d85cd', '#4c4686']));
  // The blur would spread the shadows beyond the chair, so they are clipped to the shape of the
  // back.
  clipped(pen, back, () =>
    blurred(pen, 10, () => {
      pen.fillStyle = faded('#24214c', 0.5);
      pen.fillRect(150, 540, 210, 30);
      pen.fillRect(330, 380, 80, 260);
    }),
  );
  for (const [x, y] of [
    [250, 440],
    [210, 470],
    [290, 470],
    [250, 500],
  ] as const)
    fill(pen, circle(x, y, 4), '#5d5699');
  block(pen, [150, 552, 204, 54], ['#a8a0e0', '#6a63a8'], 22);
  // The arms reach 12 and 14 over the ends of the seat, so they have to be drawn after it.
  for (const x of [96, 340]) fill(pen, roundRect(x, 500, 66, 156, 30), gradient(pen, [x, 500], [x + 66, 656], ['#a39bdc', '#4f498a']));
  const cushion = polygon('196,470 300,462 312,556 190,560');
  fill(pen, cushion, gradient(pen, [190, 460], [310, 560], ['#f0dccb', '#c49a90']));
  fill(pen, star(250, 512, 24, { waist: 0.5 }), '#b4776f');
}

function desk(pen: Pen): void {
  wallPicture(pen, [1200, 90, 118, 150], '#8078bd');
  wallPicture(pen, [1340, 120, 150, 104], '#b06a8a');
  // The upper edge at 476 is the height on which the books, the lamp and the plant stand; the
  // books get there as 402 + 74. A change here has to be made for all of them.
  block(pen, [1130, 476, 400, 18], ['#a59ddb', '#5a5492'], 4);
  block(pen, [1150, 494, 360, 130], ['#3a376c', '#2b2954']);
  // Three drawers of 108 with gaps of 8 leave a margin of 10 on both sides of the chest. Each knob
  // sits in the middle, 54 from the left edge.
  for (let i = 0; i < 3; i++) {
    pen.strokeStyle = faded('#a59ddb', 0.5);
    pen.lineWidth = 2;
    pen.stroke(roundRect(1160 + i * 116, 506, 108, 106, 6));
    fill(pen, circle(1214 + i * 116, 530, 5), '#e6c384');
  }
  books(pen, [1160, 402, 110, 74], 33);
  // `room` places the light of this lamp separately, at the same x of 1460, so both must be moved
  // together.
  lamp(pen, 1460, 476, 1.1);
  plant(pen, 1340, 476, 34, { leaves: ['#4b5a86', '#8fb0c8'], pot: ['#eeeefb', '#8f86c9'], count: 13, seed: 13 });
}
