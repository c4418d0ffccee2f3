/**
 * The inside of the house on the hill: a large round door with a garden behind it, an armchair and a lamp. There is room for a hero in the
 * middle.
 */
import { blurred, clipped, withSavedPen, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, ellipse, inkLine, polygon, ribbon, roundRect, shape, smooth, spark, star, type Point } from '../../draw/curves';
import { glow, gradient, roundGradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { beam, bokeh, city, clouds, hill, moon, sky } from './outdoors';
import { block, boards, books, fill, lamp, lamplight, lightString, plant, post, rug } from './things';

/**
 * The line where wall and boards meet. The clips, the shelves and the garden follow it, but much
 * of the furniture has fixed coordinates and would not move along.
 */
const floor = 590;
/** The middle and the radius of the round door. */
const [doorX, doorY, radius] = [780, 318, 302];

/**
 * Paints from back to front: room, door with the garden, rug, furniture, and last the light that
 * falls over all of it.
 */
export function moonHouse(pen: Pen): void {
  wall(pen);
  boards(pen, floor, ['#4a4580', '#232148'], 780);
  moonOnTheFloor(pen);
  roundDoor(pen);
  rug(
    pen,
    780,
    690,
    430,
    [
      [0, '#6f68ae'],
      [0.7, '#645da2'],
      [0.72, '#e6c384'],
      [0.74, '#554e92'],
      [0.94, '#4d4788'],
      [0.96, '#b9b1ea'],
      [1, '#464080'],
    ],
    0.15,
  );
  // The height is chosen so that the shelf ends on the line of the floor. The two seeds give the
  // shelves different books and plants.
  shelf(pen, [36, 96, 300, floor - 96], 5);
  shelf(pen, [1224, 96, 300, floor - 96], 41);
  readingCorner(pen);
  console(pen);
  lanterns(pen);
  light(pen);
}

function wall(pen: Pen): void {
  block(pen, [0, 0, 1560, floor], ['#232149', '#36336a', '#484383']);
  pen.fillStyle = faded('#cbc0fb', 0.07);
  // Odd rows are shifted by 54, half of the distance between columns, and the sizes go through 6,
  // 8 and 10. The star at `i` = 0, `j` = 1 is at 94, 152 with size 8.
  for (let i = 0; i < 15; i++) for (let j = 0; j < 5; j++) pen.fill(spark(40 + i * 108 + (j % 2) * 54, 60 + j * 92, 6 + ((i + j) % 3) * 2));
  for (const [x, width] of [
    [352, 100],
    [1108, 100],
  ] as const) {
    // The line drawn inside the panel keeps 8 from its edge on all sides.
    block(pen, [x, 452, width, 118], ['#3f3b78', '#4f4a8d'], 6);
    pen.strokeStyle = faded('#cbc0fb', 0.25);
    pen.lineWidth = 1.5;
    pen.stroke(roundRect(x + 8, 460, width - 16, 102, 4));
  }
  block(pen, [0, floor - 16, 1560, 16], ['#6c66aa', '#29274f']);
}

function roundDoor(pen: Pen): void {
  const opening = circle(doorX, doorY, radius);
  // The circle reaches down to 620, below the floor line at 590. This clip cuts it off there, so
  // that the door stands on the floor. A clip can't be widened again, hence the saved pen.
  withSavedPen(pen, () => {
    pen.clip(roundRect(0, 0, 1560, floor, 0));
    blurred(pen, 16, () => fill(pen, circle(doorX, doorY + 6, radius + 34), faded('#0f0e26', 0.6)));
    fill(pen, circle(doorX, doorY, radius + 26), gradient(pen, [500, 40], [1060, 600], ['#a79fdc', '#5d5799', '#37336a', '#6d67ac']));
    pen.lineWidth = 3;
    // Used for both rings; only the width changes between them.
    pen.strokeStyle = gradient(pen, [500, 40], [1060, 600], ['#fff3d2', '#d8b273', '#8f6f4e', '#f2d79c']);
    pen.stroke(circle(doorX, doorY, radius + 22));
    pen.lineWidth = 5;
    // This ring covers 301.5 to 306.5 from the middle and so overlaps the edge of the opening at
    // 302, which leaves no gap beside the garden.
    pen.stroke(circle(doorX, doorY, radius + 2));
    // `garden` paints rectangles that are larger than the opening and relies on this clip.
    clipped(pen, opening, () => garden(pen));
  });
  // the sill
  block(pen, [560, floor - 8, 440, 14], ['#b9b1ea', '#544e90'], 4);
}

/**
 * The sky spans 470 to 1090, a little more than the opening from 478 to 1082. A larger door would
 * need a wider garden.
 */
function garden(pen: Pen): void {
  sky(pen, [470, 0, 620, floor], ['#131640', '#2a3180', '#6259b6', '#b98fce', '#f0b9c4'], { seed: 8, stars: 130 });
  moon(pen, 600, 168, 52);
  clouds(pen, faded('#d9ccff', 0.35), [
    [560, 262, 120, 11],
    [690, 284, 170, 9],
    [1010, 190, 120, 12],
    [950, 214, 150, 8],
    [640, 330, 130, 8],
  ]);
  city(pen, 470, 1100, 478, { seed: 21, tones: ['#6a60ab', '#9a82c0'], windows: ['#ffe2a8', '#ffd9c0'], heights: [60, 170], awake: 0.2 });
  city(pen, 460, 1100, 500, {
    seed: 5,
    tones: ['#3a3676', '#5b5296'],
    windows: ['#ffd48a', '#fff0c8', '#b9c8ff'],
    heights: [30, 100],
    awake: 0.45,
  });
  bokeh(pen, 30, [470, 430, 620, 80], { colors: ['#ffd48a', '#ff9fb0', '#cbc0fb'], sizes: [3, 10], seed: 6, strength: 0.8 });
  // Comes after the city and hides its foot; the railing and the blossoms then stand in front.
  hill(pen, smooth('460,520 560,486 690,500 800,478 930,498 1030,480 1100,506', 10), floor, ['#4a4384', '#2b2856']);
  railing(pen);
  blossoms(pen);
}

function railing(pen: Pen): void {
  // Posts every 26, the last at 1078. The rails are drawn afterwards, so the lower one runs across
  // the posts.
  for (let x = 480; x < 1100; x += 26) post(pen, [x, 512, 7, 80], ['#d9d2f7', '#7a73b4']);
  block(pen, [460, 500, 660, 12], ['#f1edff', '#8b84c4'], 4);
  block(pen, [460, 574, 660, 8], ['#cfc7f4', '#6a63a4'], 3);
}

/** Draws blossoming branches that reach in from outside. */
function blossoms(pen: Pen): void {
  const random = seededRandom(12);
  // The second and third branches start on or near the first one, so they seem to grow out of it.
  const branches = [
    '1110,70 1040,66 980,92 926,84 886,110',
    '1030,68 1004,120 1010,168 990,206',
    '980,92 950,130 940,168',
    '1100,110 1050,150 1046,210',
  ];
  for (const branch of branches) {
    const line = smooth(branch, 14);
    // The branch narrows from 6.2 to 1.2, so the tip stays visible.
    fill(
      pen,
      ribbon(line, t => 5 * (1 - t) + 1.2),
      '#2e2650',
    );
    // Every third point of the line gets three blossoms. They scatter 23 to either side, but
    // farther down (22.8) than up (15.2), so they seem to hang.
    line.forEach((at, i) => {
      if (i % 3) return;
      for (let n = 0; n < 3; n++) {
        const [x, y] = [at[0] + (random() - 0.5) * 46, at[1] + (random() - 0.4) * 38];
        blossom(pen, x, y, 5 + random() * 6, random());
      }
    });
  }
  // Loose petals, spread over the opening without regard to the branches.
  for (let i = 0; i < 22; i++) {
    fill(
      pen,
      ellipse(520 + random() * 560, 120 + random() * 380, 3.4, 2, random() * 3),
      faded(random() < 0.5 ? '#ffd3de' : '#ffb7c9', 0.85),
    );
  }
}

/**
 * `tone`, from 0 to 1, sets both the colour and the rotation, so a single random number makes the
 * blossoms differ in two ways. The petals are large enough to overlap their neighbours, and the
 * dot in the middle goes on last.
 */
function blossom(pen: Pen, x: number, y: number, size: number, tone: number): void {
  const color = mix('#ff9fbd', '#ffe9f0', tone);
  for (let i = 0; i < 5; i++) {
    const angle = (i / 5) * Math.PI * 2 + tone * 3;
    fill(pen, circle(x + Math.cos(angle) * size * 0.55, y + Math.sin(angle) * size * 0.55, size * 0.52), color);
  }
  fill(pen, circle(x, y, size * 0.24), '#e88aa5');
}

function moonOnTheFloor(pen: Pen): void {
  withSavedPen(pen, () => {
    // The glow reaches 460 around a point just below the floor line; without the clip it would
    // light up the wall too.
    pen.clip(roundRect(0, floor, 1560, 720 - floor, 0));
    glow(pen, [780, floor + 10], 460, '#8f86e0', 0.55);
  });
}

function shelf(pen: Pen, [x, y, width, height]: readonly [number, number, number, number], seed: number): void {
  blurred(pen, 8, () => fill(pen, roundRect(x - 4, y, width + 8, height + 6, 8), faded('#0f0e26', 0.5)));
  block(pen, [x, y, width, height], ['#3d3970', '#2a2853'], 6);
  block(pen, [x - 8, y - 8, width + 16, 12], ['#8f87c8', '#4a4585'], 3);
  const rows = 4;
  // With a height of 494 a row takes 117.5, and its compartments are 12 less to leave a board
  // between them.
  const tall = (height - 24) / rows;
  for (let row = 0; row < rows; row++) {
    const top = y + 14 + row * tall;
    for (const column of [0, 1]) {
      // For a width of 300 the two compartments are 135 wide and start 12 and 153 from the left,
      // with 6 between them and 12 left on the right.
      const left = x + 12 + column * ((width - 18) / 2);
      const wide = (width - 30) / 2;
      block(pen, [left, top, wide, tall - 12], ['#17163a', '#2c2a58'], 3);
      // Four compartments in a row go through all four kinds: 3 is a plant, 2 is a short row of
      // books with a star, 0 and 1 are full rows of books. The seeds 5 and 41 leave the same
      // remainder, so both shelves have the same arrangement.
      const kind = (row * 2 + column + seed) % 4;
      if (kind === 3) plant(pen, left + wide / 2, top + tall - 14, 20, { pot: ['#eeeefb', '#8f86c9'], count: 11, seed: seed + row });
      else books(pen, [left + 6, top + 18, kind === 2 ? wide * 0.55 : wide - 14, tall - 32], seed * 10 + row * 2 + column);
      // The books take 55% of the width here, so the star at 78% stands in the free part.
      if (kind === 2) fill(pen, star(left + wide * 0.78, top + tall - 34, 15), faded('#f2d79c', 0.85));
    }
  }
}

/** Draws an armchair with a blanket, and a lit lamp. */
function readingCorner(pen: Pen): void {
  // The lamp's place appears again as a plain 372 in `light`, so the two have to change together.
  const x = 372;
  pen.strokeStyle = gradient(pen, [x, 0], [x + 6, 0], ['#f2d79c', '#9b713f']);
  pen.lineWidth = 5;
  pen.stroke(
    polygon([
      [x, 640],
      [x, 330],
    ]),
  );
  block(pen, [x - 34, 634, 68, 9], ['#f2d79c', '#8f693a'], 4);
  const shade: Point[] = [
    [x - 30, 262],
    [x + 30, 262],
    [x + 56, 336],
    [x - 56, 336],
  ];
  // Painted after the pole, whose upper end at 330 disappears behind the shade.
  fill(pen, polygon(shade), gradient(pen, [0, 262], [0, 336], ['#ffd9a0', '#fff6df', '#ffc985']));

  const back = shape('M 120,510 C 118,430 164,404 226,404 C 292,404 334,430 334,510 L 342,668 L 112,668 Z');
  fill(pen, back, gradient(pen, [120, 404], [342, 668], ['#9089d2', '#443f7c']));
  // The same outline serves as the clip, so the seams can't run over the edge of the chair.
  clipped(pen, back, () => {
    for (const line of ['170,420 176,500 172,580', '226,408 228,500 226,580', '284,420 278,500 282,580'])
      inkLine(pen, smooth(line, 10), 3, faded('#2f2b60', 0.5), { start: 0.4, end: 0.4 });
  });
  block(pen, [138, 586, 184, 54], ['#aaa2e4', '#625ba4'], 22);
  // The arms overlap the seat by 12 and 16, so they come after it and hide its ends.
  for (const left of [88, 306])
    fill(pen, roundRect(left, 540, 62, 140, 28), gradient(pen, [left, 540], [left + 62, 680], ['#a59ddf', '#4a4484']));
  // Lies over the back and the right arm, and so has to follow both.
  fill(
    pen,
    shape('M 268,430 C 300,420 330,440 340,470 L 346,600 L 300,612 C 296,540 284,480 268,430 Z'),
    gradient(pen, [270, 430], [346, 610], ['#f6d9c6', '#c08f8a']),
  );
  const cushion = polygon('164,506 250,498 262,584 160,588');
  fill(pen, cushion, gradient(pen, [160, 498], [262, 588], ['#f8ecd9', '#cfa79a']));
  fill(pen, star(211, 544, 20, { waist: 0.5 }), '#b4776f');
}

function console(pen: Pen): void {
  block(pen, [1150, 520, 380, 16], ['#a59ddb', '#565090'], 4);
  block(pen, [1166, 536, 348, 120], ['#36336a', '#262450']);
  // Three doors, 104 wide, with 8 between them. The knob is in the middle of its door.
  for (let i = 0; i < 3; i++) {
    pen.strokeStyle = faded('#a59ddb', 0.4);
    pen.lineWidth = 2;
    pen.stroke(roundRect(1174 + i * 112, 546, 104, 98, 6));
    fill(pen, circle(1226 + i * 112, 566, 4), '#e6c384');
  }
  plant(pen, 1206, 520, 42, { leaves: ['#3f5f7a', '#7fb0b8'], pot: ['#f4eefb', '#8f86c9'], count: 15, seed: 13 });
  // `light` repeats this 1460 for the shine of the lamp.
  lamp(pen, 1460, 520, 0.9);
}

/** Draws paper stars and small lamps on threads. */
function lanterns(pen: Pen): void {
  const lamps = ['#ffd48a', '#ffb7c5', '#cbc0fb'];
  lightString(pen, '0,36 120,86 250,76 400,18', lamps);
  lightString(pen, '1160,18 1300,76 1440,82 1560,34', lamps);
  for (const [x, y, size] of [
    [430, 92, 15],
    [398, 150, 11],
    [1128, 108, 15],
    [1164, 168, 11],
  ] as const) {
    pen.strokeStyle = faded('#cbc0fb', 0.35);
    pen.lineWidth = 1;
    // The thread ends at the upper tip of the star, `size` above its middle.
    pen.stroke(
      polygon([
        [x, 0],
        [x, y - size],
      ]),
    );
    glow(pen, [x, y], size * 4.5, '#ffd48a', 0.55);
    fill(pen, star(x, y, size), roundGradient(pen, [x, y], size, ['#fffbe9', '#ffe2a8', '#eab56c']));
  }
}

/**
 * Lays light over the finished room. The centres repeat the places of other things: the reading
 * lamp, the lamp on the console and the moon in the garden. No clip is set here, so the moon's
 * glow spills over the frame onto the wall.
 */
function light(pen: Pen): void {
  beam(pen, '560,60 1000,60 1130,720 430,720', '#aebaff', 0.2, 22);
  lamplight(pen, 372, 306, 370);
  lamplight(pen, 1460, 440, 270);
  glow(pen, [600, 168], 320, '#b9b4ff', 0.3);
}
