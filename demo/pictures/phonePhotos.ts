/**
 * Photographs that are sent to the player's phone and kept in its memory book, by their names in `demo/story/phone.json`. They look like
 * snapshots: tilted, and sometimes with a finger in the way.
 */
import { blurred, clipped, newPen, picture, shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, ribbon, rounded, roundRect, shape, type Point } from '../draw/curves';
import { layer } from '../draw/layers';
import { glow, gradient, lightRim, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { moonCat } from '../figures/moonCat';
import { moonCatLying } from '../figures/moonCatPoses';
import { heroes, heroines } from '../figures/people';
import { posed } from '../figures/posed';
import { postures, type Posture } from '../figures/postures';
import { drawPuppet, type Pose, type Puppet, type Shown } from '../figures/puppet';
import type { Recipe, Recipes } from '../pack/recipe';
import { write } from './recipes/letters';
import { dumpling, dumplingPlate } from './recipes/snapshots';
import { place, type Place } from './scenes';
import { fill } from './scenes/things';

const [lin, lu] = heroes;
const [her] = heroines;

/** Sizes of the photographs: upright ones fill the phone, wide ones a message. */
const across = [840, 388] as const;
const upright = [600, 1068] as const;
const keepsake = [840, 460] as const;

const photo =
  ([width, height]: readonly [number, number], draw: (pen: Pen) => void): Recipe =>
  () =>
    picture(width, height, pen => {
      withSavedPen(pen, () => draw(pen));
      const far = Math.hypot(width, height) / 2;
      pen.fillStyle = roundGradient(pen, [width / 2, height / 2], far, [
        [0, faded('#14122e', 0)],
        [0.6, faded('#14122e', 0)],
        [1, faded('#14122e', 0.5)],
      ]);
      pen.fillRect(0, 0, width, height);
    });

/** Draws a part of a place: `wide` points of its width, with its point `x` in the middle. */
function scenery(pen: Pen, name: Place, { x = 780, top = 0, wide = 900, blur = 2, tilt = 0 }): void {
  const { width, height } = pen.canvas;
  const high = (height * wide) / width;
  const size = (width / wide) * (1 + Math.abs(tilt) * 2);
  withSavedPen(pen, () => {
    pen.translate(width / 2, height / 2);
    pen.rotate(tilt);
    pen.scale(size, size);
    pen.drawImage(place(name, { blur }), -x, -Math.min(top, 720 - high) - high / 2);
  });
}

/** Draws the long shadow of a person who stands behind the camera. */
function longShadow(pen: Pen, [x, y]: Point, high: number, lean: number): void {
  const at = (u: number, v: number): Point => [x + u * high * 0.3 + lean * (1 - v), y + high * v];
  layer(pen, { blur: 4, alpha: 0.62 }, own => {
    fill(own, ellipse(...at(0, 0.09), high * 0.085, high * 0.1), '#1a1740');
    fill(
      own,
      rounded([at(-0.12, 0.19), at(0.12, 0.19), at(0.5, 0.26), at(0.56, 0.6), at(0.4, 1.1), at(-0.4, 1.1), at(-0.56, 0.6), at(-0.5, 0.26)]),
      '#1a1740',
    );
  });
}

interface Sat {
  pose?: Pose;
  shown?: Shown;
}

function cat(pen: Pen, puppet: Puppet, [x, y]: Point, size: number, look: Sat = {}): void {
  const own = newPen(pen.canvas.width, pen.canvas.height);
  own.translate(x, y);
  own.scale(size, size);
  drawPuppet(own, puppet, look);
  lightRim(own.canvas, { alpha: 0.8, scale: 1.2 });
  shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 14 }, () => pen.drawImage(own.canvas, 0, 0));
}

const asleep: Sat = { shown: { eyes: 'shut' } };

/** Draws a blurred finger that covers a part of the picture. */
const finger = (pen: Pen, [x, y]: Point, [wide, high]: Point, tilt: number): void =>
  blurred(pen, 16, () =>
    fill(pen, ellipse(x, y, wide, high, tilt), gradient(pen, [x - wide, y], [x + wide, y], ['#f7c3ac', '#e79a8c', '#b8687a'])),
  );

// The photographs in messages

const holdingHigh: Posture = { ...postures.standing, right: { elbow: [-176, 516], wrist: [-128, 400], hand: 'holding' } };

/** Draws a child's umbrella with the eyes of a frog. */
function frogUmbrella(pen: Pen): void {
  for (const side of [-1, 1]) {
    fill(pen, circle(-14 + side * 74, -196, 40), gradient(pen, [0, -236], [0, -156], ['#c9f0a0', '#6fbf6c']));
    fill(pen, circle(-14 + side * 74, -198, 25), '#ffffff');
    fill(pen, circle(-8 + side * 74, -192, 13), '#2a2350');
  }
  const dome = blob([
    '-226,-6 -190,-120 -100,-176 -14,-184',
    '-14,-184 80,-176 170,-120 200,-6',
    '200,-6 130,-30 60,-6',
    '60,-6 -14,-30 -90,-6',
    '-90,-6 -160,-30 -226,-6',
  ]);
  shadowed(pen, { color: faded('#14122e', 0.5), blur: 16, down: 8 }, () =>
    fill(pen, dome, gradient(pen, [-200, -180], [180, 0], ['#d8f5b0', '#7fcf78', '#3f8f6c'])),
  );
  pen.lineWidth = 4;
  pen.strokeStyle = '#2f6a58';
  pen.stroke(dome);
  inkLine(pen, '-96,-92 -14,-62 70,-92', 8, '#2f6a58', { start: 0.4, end: 0.4 });
  for (const side of [-1, 1]) fill(pen, ellipse(-14 + side * 116, -84, 24, 12), faded('#ff9fb0', 0.7));
}

const frog = photo(upright, pen => {
  scenery(pen, 'street', { x: 1010, top: 20, wide: 360, blur: 3, tilt: 0.06 });
  glow(pen, [120, 110], 420, '#ffc98a', 0.8);
  const figure = newPen(...upright);
  figure.translate(318, 290);
  figure.rotate(0.09);
  figure.scale(0.92, 0.92);
  figure.drawImage(
    posed(lin, { width: 720, height: 1200, tall: 1200, posture: holdingHigh, outfit: 'rainCoat', mood: 'calm', yaw: -12 }),
    -360,
    0,
  );
  // the stick of the umbrella, from the hand upwards
  inkLine(figure, '-104,322 -92,120 -74,-150', 13, '#4f7a4c', { start: 1, end: 1 });
  // the left shoulder, dark from the rain
  layer(figure, { mode: 'source-atop', blur: 9 }, own => fill(own, ellipse(150, 420, 66, 130, -0.3), faded('#1c2450', 0.62)));
  figure.translate(-54, 0);
  frogUmbrella(figure);
  shadowed(pen, { color: faded('#181636', 0.6), blur: 26 }, () => pen.drawImage(figure.canvas, 0, 0));
  const random = seededRandom(5);
  for (let i = 0; i < 130; i++) {
    const [x, y, long] = [random() * 640, random() * 1068, 20 + random() * 46];
    inkLine(
      pen,
      [
        [x, y],
        [x - long * 0.08, y + long * 0.5],
        [x - long * 0.16, y + long],
      ],
      1.2 + random() * 1.8,
      faded('#e6eeff', 0.2 + random() * 0.4),
    );
  }
  finger(pen, [590, 1040], [150, 74], -0.7);
});

/** The cat on a scale, looking away. */
const onTheScale = photo(across, pen => {
  scenery(pen, 'clinic', { x: 1200, top: 330, wide: 620, blur: 4 });
  const table = gradient(pen, [0, 330], [0, 388], ['#f4f0ff', '#a99fd8']);
  pen.fillStyle = table;
  pen.fillRect(0, 336, 840, 60);
  const steel = ['#ffffff', '#d3dcf2', '#8f9cc8'];
  fill(pen, shape('M 170,352 L 196,300 L 520,300 L 546,352 Z'), gradient(pen, [170, 300], [546, 352], steel));
  fill(pen, roundRect(150, 286, 416, 20, 8), gradient(pen, [0, 286], [0, 306], steel));
  fill(pen, roundRect(640, 120, 22, 230, 6), gradient(pen, [640, 0], [662, 0], steel));
  fill(pen, shape('M 590,352 L 612,326 L 694,326 L 716,352 Z'), gradient(pen, [0, 326], [0, 352], steel));
  shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 14, down: 5 }, () =>
    fill(pen, circle(651, 126, 88), gradient(pen, [570, 40], [740, 210], ['#8fa4e0', '#5a6cb4', '#3a4684'])),
  );
  fill(pen, circle(651, 126, 74), '#fffdf6');
  for (let kilo = 0; kilo <= 10; kilo++) {
    const angle = (-130 + kilo * 26) * (Math.PI / 180);
    const at = (r: number): Point => [651 + r * Math.sin(angle), 126 - r * Math.cos(angle)];
    inkLine(pen, [at(56), at(62), at(68)], kilo % 5 ? 2.4 : 4, '#4a4385', { start: 1, end: 1 });
    if (kilo % 5 === 0) write(pen, String(kilo), at(46)[0], at(46)[1], { size: 19, color: '#4a4385' });
  }
  inkLine(
    pen,
    [
      [651, 142],
      [651, 112],
      [651, 94],
    ],
    6,
    '#e0506a',
    { start: 1 },
  );
  fill(pen, circle(651, 126, 7), '#e0506a');
  write(pen, 'kg', 651, 166, { size: 17, color: '#8481ad' });
  cat(pen, moonCat, [352, 296], 0.62, { pose: { head: -15, leftEar: -26, rightEar: 26, tail: -6 }, shown: { eyes: 'shut' } });
});

/** A detective of dough, with one black bean for an eye and a ladle in the hand. */
const doughDetective = photo(across, pen => {
  fill(pen, roundRect(0, 0, 840, 388, 0), gradient(pen, [0, 0], [840, 388], ['#e0b088', '#c08a66', '#8a5a50']));
  for (let i = 0; i < 15; i++)
    inkLine(
      pen,
      [
        [-20, i * 28],
        [300, i * 28 + ((i * 7) % 13) - 6],
        [860, i * 28 - 5],
      ],
      2.6,
      faded(i % 2 ? '#5a3030' : '#fff0d8', 0.25),
    );
  const random = seededRandom(12);
  for (let i = 0; i < 220; i++) fill(pen, circle(random() * 840, random() * 388, 1 + random() * 6), faded('#ffffff', 0.1 + random() * 0.4));
  const dough = (form: ReturnType<typeof shape>, from: Point, to: Point): void => {
    shadowed(pen, { color: faded('#4a2430', 0.5), blur: 12, down: 6 }, () =>
      fill(pen, form, gradient(pen, from, to, ['#fffdf4', '#f8ead2', '#dcbf9e'])),
    );
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#9a6a50', 0.7);
    pen.stroke(form);
  };
  pen.translate(400, 200);
  pen.rotate(-0.1);
  dough(shape('M -74,186 C -86,96 -56,60 0,60 C 56,60 86,96 74,186 Z'), [-60, 60], [70, 180]);
  dough(
    ribbon('62,94 110,80 158,34', t => 17 - t * 3),
    [60, 60],
    [160, 100],
  );
  dough(
    ribbon('-64,94 -108,120 -118,168', t => 17 - t * 3),
    [-120, 80],
    [-60, 170],
  );
  dough(ellipse(0, 0, 84, 78), [-70, -70], [70, 70]);
  for (const [line, wide] of [
    ['-76,-34 -104,40 -92,132', 13],
    ['-58,-60 -92,10 -78,92', 12],
    ['76,-34 104,40 92,132', 13],
    ['58,-60 92,10 78,92', 12],
    ['-70,-44 0,-86 70,-44', 15],
  ] as const)
    dough(
      ribbon(line, t => wide * (1 - t * 0.35)),
      [-90, -80],
      [90, 130],
    );
  // the other bean, which has rolled away
  fill(pen, ellipse(-26, 2, 9, 11), '#241a2c');
  fill(pen, circle(-29, -2, 2.6), '#ffffff');
  fill(pen, ellipse(214, 150, 9, 10), '#241a2c');
  fill(pen, ellipse(28, 4, 7, 5), faded('#b08a70', 0.7));
  inkLine(pen, '-20,34 0,43 22,32', 4, '#b0684c', { start: 0.4, end: 0.4 });
  dough(
    shape('M 150,40 L 172,18 L 196,-18 C 176,-54 206,-92 242,-78 C 276,-62 272,-16 238,-6 C 222,-2 210,-6 202,-12 L 182,24 L 162,50 Z'),
    [150, -80],
    [260, 40],
  );
  fill(pen, ellipse(229, -42, 20, 22), faded('#e0c8a8', 0.9));
});

// The photographs of the memory book

const duck = (pen: Pen, [x, y]: Point, size: number, side: 1 | -1): void =>
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.scale(size * side, size);
    fill(pen, ellipse(4, 16, 46, 7), faded('#1d2a60', 0.4));
    fill(
      pen,
      shape(
        'M -46,-8 C -40,20 36,22 44,-2 C 48,-14 56,-20 52,-24 C 40,-22 34,-14 20,-14 C 8,-14 6,-20 4,-26 C 2,-48 -30,-50 -32,-28 C -32,-20 -42,-20 -46,-8 Z',
      ),
      gradient(pen, [-40, -44], [40, 16], ['#ffffff', '#f4efff', '#b9acde']),
    );
    fill(pen, shape('M -32,-30 L -52,-24 L -32,-20 Z'), '#f2a040');
    fill(pen, circle(-21, -31, 3.4), '#2a2350');
    fill(pen, shape('M -6,-4 C 8,-12 30,-8 34,0 C 22,10 2,10 -6,-4 Z'), faded('#a294cc', 0.7));
  });

const eightDucks = photo(keepsake, pen => {
  fill(pen, roundRect(0, 0, 840, 460, 0), gradient(pen, [0, 0], [0, 460], ['#ffd9b0', '#e9a8b8', '#8f8ad0', '#4a5aa8']));
  layer(pen, { blur: 6 }, own => {
    for (let i = 0; i < 9; i++) fill(own, ellipse(i * 110 - 20, 60 + ((i * 29) % 30), 90, 54), ['#7a8a6c', '#5f7a6a', '#8f9a70'][i % 3]!);
    fill(own, roundRect(-20, 96, 900, 16, 0), '#5f6a88');
  });
  for (let i = 0; i < 60; i++) {
    const y = 122 + ((i * 53) % 330);
    inkLine(
      pen,
      [
        [((i * 137) % 840) - 30, y],
        [((i * 137) % 840) + 20, y - 2],
        [((i * 137) % 840) + 30 + y / 6, y],
      ],
      1 + y / 190,
      faded(i % 2 ? '#ffe9c8' : '#3a4a98', 0.4),
    );
  }
  for (const [x, y, size, side] of [
    [250, 196, 0.72, 1],
    [340, 214, 0.78, -1],
    [198, 254, 0.9, 1],
    [318, 272, 0.94, 1],
    [418, 262, 0.9, -1],
    [238, 330, 1.1, 1],
    [376, 346, 1.14, -1],
  ] as const)
    duck(pen, [x, y], size, side);
  duck(pen, [700, 300], 1, 1);
  finger(pen, [12, 20], [90, 60], 0.6);
});

const benchTaken = photo(keepsake, pen => {
  scenery(pen, 'park', { x: 1100, top: 250, wide: 760, blur: 5 });
  fill(pen, roundRect(0, 330, 840, 130, 0), gradient(pen, [0, 330], [0, 460], ['#a890a8', '#6a5a88']));
  // the shadows of two people who don't sit down
  longShadow(pen, [86, 322], 150, 26);
  longShadow(pen, [760, 322], 150, -26);
  for (const [x, side] of [
    [150, -1],
    [690, 1],
  ] as const)
    fill(
      pen,
      polygon([
        [x, 220],
        [x + 18, 220],
        [x + 18 + side * 8, 410],
        [x + side * 8, 410],
      ]),
      '#2f2c50',
    );
  for (const [y, high] of [
    [196, 24],
    [230, 24],
    [310, 30],
  ] as const) {
    shadowed(pen, { color: faded(colours.shadow, 0.4), blur: 8, down: 4 }, () =>
      fill(pen, roundRect(110, y, 620, high, 6), gradient(pen, [0, y], [0, y + high], ['#e0a878', '#a86a50', '#6f4048'])),
    );
  }
  cat(pen, moonCatLying, [410, 316], 0.72, asleep);
});

const guitarCase = photo(keepsake, pen => {
  fill(pen, roundRect(0, 0, 840, 460, 0), gradient(pen, [0, 0], [840, 460], ['#8f86b8', '#6a6098', '#3f3a6c']));
  for (let i = 0; i < 60; i++) {
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#2a2650', 0.3);
    pen.stroke(roundRect((i % 10) * 92 + (Math.floor(i / 10) % 2) * 46 - 40, Math.floor(i / 10) * 80 - 10, 92, 80, 8));
  }
  pen.translate(420, 236);
  pen.rotate(-0.05);
  const open = shape(
    'M -376,-40 C -376,-70 -250,-50 -190,-60 C -150,-150 -40,-160 20,-120 C 60,-150 250,-170 330,-90 C 390,-20 380,80 320,120 C 240,170 70,150 20,126 C -40,160 -150,150 -190,62 C -250,52 -376,70 -376,42 Z',
  );
  shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 22, down: 12 }, () =>
    fill(pen, open, gradient(pen, [0, -160], [0, 160], ['#4a3848', '#2a1c2c'])),
  );
  clipped(pen, open, () => {
    pen.translate(0, 6);
    pen.scale(0.94, 0.88);
    fill(pen, open, gradient(pen, [-300, -150], [300, 150], ['#d8607c', '#a83258', '#6a1c44']));
    for (let i = 0; i < 22; i++)
      inkLine(pen, `${i * 36 - 390},-160 ${i * 36 - 380},0 ${i * 36 - 392},160`, 3, faded('#ffb0c0', 0.16), { start: 1, end: 1 });
  });
  pen.resetTransform();
  cat(pen, moonCatLying, [520, 330], 0.86, asleep);
  for (const [x, y, tilt] of [
    [566, 214, 0.2],
    [610, 222, -0.3],
    [640, 250, 0.1],
    [480, 118, 0],
    [588, 236, 0.4],
    [250, 250, 0.1],
    [300, 222, -0.2],
  ] as const) {
    shadowed(pen, { color: faded('#2a1030', 0.6), blur: 4, down: 3 }, () =>
      fill(pen, ellipse(x, y, 15, 10, tilt), gradient(pen, [x - 14, y - 8], [x + 14, y + 8], ['#fff6d6', '#f0c060', '#a87030'])),
    );
    pen.lineWidth = 1.4;
    pen.strokeStyle = '#8a5a28';
    pen.stroke(ellipse(x, y, 10, 6, tilt));
  }
});

const oneRaincoat = photo(keepsake, pen => {
  scenery(pen, 'street', { x: 1050, top: 250, wide: 760, blur: 4 });
  pen.fillStyle = faded('#2a3468', 0.35);
  pen.fillRect(0, 0, 840, 460);
  const two = newPen(...keepsake);
  for (const [person, x, top] of [
    [lu, 350, 30],
    [her, 494, 34],
  ] as const)
    two.drawImage(posed(person, { width: 500, height: 460, tall: 760, top: top - 40, posture: 'fromBehind' }), x - 250, 0);
  // one raincoat over both people
  const coat = blob([
    '236,470 246,330 262,226 312,182 360,168',
    '360,168 424,190 480,176',
    '480,176 540,190 574,240 592,340 600,470',
    '600,470 236,470',
  ]);
  shadowed(two, { color: faded('#14122e', 0.5), blur: 14, down: 5 }, () =>
    fill(two, coat, gradient(two, [240, 170], [600, 460], ['#fff3a0', '#ffd04a', '#d88f2c'])),
  );
  clipped(two, coat, () => {
    for (const line of [
      '420,180 416,300 424,470',
      '306,210 296,330 300,470',
      '540,210 548,330 546,470',
      '360,190 352,320 362,470',
      '484,190 492,320 484,470',
    ])
      inkLine(two, line, 6, faded('#a8641c', 0.35));
    fill(two, ellipse(300, 250, 20, 90, 0.2), faded('#ffffff', 0.4));
  });
  lightRim(two.canvas, { alpha: 0.7, scale: 1.5 });
  pen.drawImage(two.canvas, 0, 0);
  const random = seededRandom(2);
  for (let i = 0; i < 170; i++) {
    const [x, y, long] = [random() * 880, random() * 460, 16 + random() * 34];
    inkLine(
      pen,
      [
        [x, y],
        [x - long * 0.1, y + long * 0.5],
        [x - long * 0.2, y + long],
      ],
      1 + random() * 1.5,
      faded('#e6eeff', 0.25 + random() * 0.4),
    );
  }
});

/** The medical chart of the cat. */
const pawChart = photo(keepsake, pen => {
  fill(pen, roundRect(0, 0, 840, 460, 0), gradient(pen, [0, 0], [840, 460], ['#8a7fc0', '#5a5298', '#35305f']));
  pen.translate(420, 240);
  pen.rotate(0.05);
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 22, down: 10 }, () =>
    fill(pen, roundRect(-320, -214, 640, 470, 6), gradient(pen, [-320, -200], [320, 220], ['#ffffff', '#f6f1ff', '#d9d0ee'])),
  );
  write(pen, '病　历', 0, -172, { size: 34, color: '#4a4385' });
  for (let i = 0; i < 8; i++) {
    pen.fillStyle = faded('#8f86d8', 0.45);
    pen.fillRect(-284, -130 + i * 46, 568, 1.6);
  }
  write(pen, '姓名：　　　　年龄：不详', -280, -148, { size: 20, color: '#8481ad', align: 'left' });
  for (const [x, y, turn] of [
    [-216, -62, -0.2],
    [-92, -20, 0.16],
    [40, -70, -0.1],
    [170, -26, 0.3],
  ] as const)
    withSavedPen(pen, () => {
      pen.translate(x, y);
      pen.rotate(turn);
      pen.fillStyle = faded('#3d3566', 0.86);
      pen.fill(ellipse(0, 10, 26, 21));
      for (const [u, v] of [
        [-29, -10],
        [-11, -27],
        [11, -27],
        [29, -10],
      ] as const)
        pen.fill(ellipse(u, v, 9, 12));
    });
  // illegible handwriting
  inkLine(
    pen,
    '-230,98 -190,70 -180,104 -150,80 -132,104 -96,84 -80,102 -30,90 -16,100 30,82 54,104 120,90 190,96 250,78',
    4.4,
    '#3f58b0',
    { start: 0.6 },
  );
  inkLine(pen, '40,150 90,124 84,168 130,130 150,160 230,132', 4.4, '#3f58b0', { start: 0.6 });
});

const threeBroken = photo(keepsake, pen => {
  pen.scale(2, 2);
  dumplingPlate(pen);
  // three broken dumplings, laid aside
  for (const [x, y, turn] of [
    [338, 150, 0.5],
    [372, 176, -0.4],
    [330, 196, 0.1],
  ] as const) {
    dumpling(pen, [x, y], turn);
    withSavedPen(pen, () => {
      pen.translate(x, y);
      pen.rotate(turn);
      fill(pen, shape('M -14,-6 L -4,2 L 2,-6 L 10,4 L 16,-4 L 14,12 L -10,13 Z'), gradient(pen, [0, -6], [0, 12], ['#8fae6a', '#5a7a48']));
      for (const u of [-6, 4, 10]) fill(pen, circle(u, 7, 3), '#d88a78');
    });
  }
});

const nightPatrol = photo(keepsake, pen => {
  scenery(pen, 'street', { x: 780, top: 130, wide: 1000, blur: 2 });
  fill(pen, shape('M 0,330 L 840,330 L 840,460 L 0,460 Z'), gradient(pen, [0, 330], [0, 460], [faded('#4a4080', 0.6), '#2a2555']));
  glow(pen, [420, 90], 420, '#ffcf8a', 0.5);
  // the shadows of the two people behind the camera
  longShadow(pen, [330, 366], 130, 40);
  longShadow(pen, [520, 366], 130, -40);
  const own = newPen(...keepsake);
  own.translate(424, 352);
  own.scale(0.34, 0.34);
  drawPuppet(own, moonCat, { pose: { tail: -14 } });
  // against the lamps, the cat is an outline
  own.globalCompositeOperation = 'source-atop';
  fill(own, roundRect(-300, -500, 600, 600, 0), gradient(own, [0, -420], [0, 0], ['#5a5298', '#37316e']));
  lightRim(own.canvas, { color: '#ffdca8', alpha: 0.95, scale: 1 });
  lightRim(own.canvas, { color: '#ffdca8', alpha: 0.95, scale: 1, side: 1 });
  pen.drawImage(own.canvas, 0, 0);
});

const named = (photos: Readonly<Record<string, Recipe>>): Recipes =>
  Object.fromEntries(Object.entries(photos).map(([name, recipe]) => [`res/phone/assets/message/${name}.jpg`, recipe]));

export default named({
  lin_frog_umbrella: frog,
  gu_cat_scale: onTheScale,
  qin_dough_detective: doughDetective,
  memory_ducks: eightDucks,
  memory_bench: benchTaken,
  memory_guitar_case: guitarCase,
  memory_raincoat: oneRaincoat,
  memory_paw_chart: pawChart,
  memory_dumplings: threeBroken,
  memory_patrol: nightPatrol,
}) satisfies Recipes;
