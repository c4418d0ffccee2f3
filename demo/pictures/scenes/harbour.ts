/** The old harbour at night: a white steamer, the pier with its lamps, and the reflection of the moon on the water. */
import { blurred, withSavedPen, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, ellipse, polygon, shape, inkLine } from '../../draw/curves';
import { glow, gradient, sun } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { catFromBehind } from '../../moments/catFromBehind';
import { beam, bokeh, city, clouds, moon, reflect, sky } from './outdoors';
import { block, boards, fill, lamplight, lightString, post } from './things';

/**
 * Paints night scenes on the water from back to front, so the order of calls alone decides what
 * covers what. The harbour and the quay share the same distance (sky, town, lighthouse, sea) and
 * the same pier. The harbour puts the steamer between the two and may lay a gangway over both,
 * while the quay adds a hut on top. The open sea uses neither, and has its own sky, ripples and
 * boat. Random details come from fixed seeds, so they fall in the same places each time.
 */
export function harbour(pen: Pen, { lighthouseIsLit = true, hasGangway = false, catGoesOnBoard = false } = {}): void {
  water(pen, lighthouseIsLit);
  steamer(pen);
  pier(pen);
  // A cat on its way on board brings the gangway with it, even if `hasGangway` is false. The
  // gangway has to follow the pier, because its foot at y 612 lies on the boards.
  if (hasGangway || catGoesOnBoard) gangway(pen);
  if (catGoesOnBoard)
    withSavedPen(pen, () => {
      // This is halfway down the gangway: at y 506 it spans about x 928 to 990, with its middle
      // near 959. If the slope in `gangway` changes, this point must move too.
      pen.translate(960, 506);
      pen.scale(0.85, 0.85);
      catFromBehind(pen, 'walking');
    });
  lightString(pen, '0,120 200,210 420,250', ['#ffd48a', '#ffb7c5']);
}

/** Draws the quay without the ship, but with the watchman's hut. */
export function quay(pen: Pen, { lighthouseIsLit = true } = {}): void {
  water(pen, lighthouseIsLit);
  pier(pen);
  watchHut(pen);
}

/** Draws water below a night sky, without any land, over the bow of a rowing boat. */
export function openSea(pen: Pen): void {
  sky(pen, [0, 0, 1560, 400], ['#10133a', '#272c6c', '#5b56a6', '#a884bf'], { stars: 0 });
  clouds(pen, faded('#cbc0fb', 0.3), [
    [260, 330, 420, 30],
    [900, 300, 460, 34],
    [1400, 360, 380, 26],
  ]);
  block(pen, [0, 400, 1560, 320], ['#a884bf', '#4d4a92', '#1f2056']);
  const random = seededRandom(7);
  for (let i = 0; i < 160; i++) {
    const y = 430 + random() * 280;
    // Ripples grow wider towards the viewer: the random part of the half width is below 5 at y
    // 430, but may come near 50 at y 710.
    fill(pen, ellipse(random() * 1560, y, 10 + (y - 400) * 0.16 * random(), 1 + random() * 1.8), faded('#cbc0fb', 0.22));
  }
  // The haze comes after the water, so that it softens the hard edge at y 400 where the sky meets
  // the sea.
  blurred(pen, 26, () => fill(pen, ellipse(780, 404, 980, 34), faded('#c9c2ec', 0.6)));
  bow(pen);
}

/** Draws the front of a rowing boat, as one sees it from its last bench. */
function bow(pen: Pen): void {
  blurred(pen, 12, () => fill(pen, shape('M 236,740 C 330,560 560,452 780,436 C 1000,452 1230,560 1324,740 Z'), faded('#14143c', 0.5)));
  // The boat is three shapes on top of each other, each smaller than the last. What stays
  // uncovered forms the hull and the rim: at the tip, 12 units of red (440 to 452) and 24 of cream
  // (452 to 476).
  pen.fillStyle = gradient(pen, [0, 440], [0, 720], ['#e0606c', '#a83450', '#6c2040']);
  pen.fill(shape('M 260,740 C 350,570 570,460 780,440 C 990,460 1210,570 1300,740 Z'));
  pen.fillStyle = gradient(pen, [0, 446], [0, 720], ['#fff0dc', '#e8c8a8', '#b08a80']);
  pen.fill(shape('M 284,740 C 372,580 580,472 780,452 C 980,472 1188,580 1276,740 Z'));
  pen.fillStyle = gradient(pen, [0, 480], [0, 720], ['#8a5a5c', '#5c3a50', '#3a2644']);
  pen.fill(shape('M 318,740 C 402,600 596,496 780,476 C 964,496 1158,600 1242,740 Z'));
  // The planks fan out from the tip. For x = 520 the line runs from 650,536 through 520,620 to
  // 390,740, and for 780 it is straight.
  for (const x of [520, 650, 780, 910, 1040])
    inkLine(
      pen,
      `${780 + (x - 780) * 0.5},${500 + Math.abs(x - 780) * 0.14} ${x},620 ${780 + (x - 780) * 1.5},740`,
      4,
      faded('#241634', 0.5),
    );
}

function water(pen: Pen, lighthouseIsLit: boolean): void {
  sky(pen, [0, 0, 1560, 400], ['#10133a', '#272c6c', '#5b56a6', '#a884bf'], { seed: 81, stars: 170 });
  moon(pen, 520, 130, 62);
  clouds(pen, faded('#cbc0fb', 0.3), [
    [260, 230, 300, 16],
    [760, 210, 260, 12],
    [1240, 250, 320, 18],
  ]);
  city(pen, -20, 1580, 402, { seed: 83, tones: ['#4a4590', '#8f72ab'], windows: ['#ffd48a', '#fff0c8'], heights: [30, 110], awake: 0.3 });
  lighthouse(pen, lighthouseIsLit);
  // The sea must come last: its block begins at y 400 and hides the foot of the lighthouse's
  // island, which reaches down to 410.
  sea(pen);
}

function watchHut(pen: Pen): void {
  blurred(pen, 8, () => fill(pen, ellipse(1090, 596, 150, 12), faded('#14132c', 0.7)));
  post(pen, [980, 400, 220, 192], ['#8f7a9c', '#4a3f70']);
  // Eight seams between the planks, from x 1004 to 1172. The limit of 1196 itself is left out.
  for (let x = 1004; x < 1196; x += 24) block(pen, [x, 404, 2, 186], faded('#2a2350', 0.5));
  fill(pen, polygon('956,406 1004,336 1176,336 1224,406'), gradient(pen, [0, 336], [0, 406], ['#7a4a68', '#43294e']));
  post(pen, [1140, 296, 20, 52], ['#6a5a80', '#38305c']);
  block(pen, [1004, 440, 92, 68], ['#fff0c8', '#ffb868'], 4);
  block(pen, [1048, 440, 4, 68], '#5a4468');
  block(pen, [1004, 472, 92, 4], '#5a4468');
  // The glow sits on the middle of the window, 1050,474, where its bars cross. The weaker one
  // below has the same x and falls on the pier.
  glow(pen, [1050, 474], 150, '#ff9a50', 0.6);
  post(pen, [1122, 446, 58, 146], ['#7a4a5c', '#452a48'], 4);
  glow(pen, [1050, 620], 190, '#ff9a50', 0.25);
}

function lighthouse(pen: Pen, isLit: boolean): void {
  fill(pen, shape('M 90,410 C 140,372 300,372 360,410 Z'), gradient(pen, [0, 372], [0, 410], ['#4a4580', '#23224f']));
  for (let i = 0; i < 5; i++) {
    // Each band ends 2.4 wider on both sides than it began, which is where the next one starts, so
    // the sides of the tower have no steps. The half width goes from 17 at y 204 to 29 at y 384,
    // just inside the top of the island.
    const [y, half] = [204 + i * 36, 17 + i * 2.4];
    fill(
      pen,
      polygon([
        [222 - half, y],
        [222 + half, y],
        [222 + half + 2.4, y + 36],
        [222 - half - 2.4, y + 36],
      ]),
      gradient(pen, [200, 0], [250, 0], i % 2 ? ['#d97f8f', '#8f4468'] : ['#ffffff', '#a79fdc']),
    );
  }
  block(pen, [202, 176, 40, 28], isLit ? ['#fffbe6', '#ffd48a'] : ['#5a568c', '#34336a'], 3);
  fill(pen, polygon('198,178 222,152 246,178'), '#8f4468');
  if (isLit) glow(pen, [222, 190], 190, '#ffe2a8', 0.9);
}

function sea(pen: Pen): void {
  block(pen, [0, 400, 1560, 200], ['#7a68b0', '#3d3b82', '#1f2056']);
  reflect(pen, [240, 160], [400, 160], { strength: 0.4, blur: 6 });
  const random = seededRandom(5);
  for (let i = 0; i < 240; i++) {
    const y = 404 + random() * 190;
    // The random number is drawn before `sun.isCovered` is looked at, and both ways of finding x
    // take one more. So a covered light changes the place and colour of some ripples, but the
    // later ones keep their values.
    const road = random() < 0.5 && !sun.isCovered;
    // The bright road lies below the moon, whose x in `water` is also 520. It widens from about 23
    // to either side at y 404 to about 156 at y 594.
    const x = road ? 520 + (random() - 0.5) * (40 + (y - 400) * 1.4) : random() * 1560;
    fill(pen, ellipse(x, y, 8 + random() * 26, 1 + random() * 1.6), faded(road ? '#fff0cf' : '#cbc0fb', road ? 0.55 : 0.2));
  }
}

export function steamer(pen: Pen): void {
  const hull = shape('M 820,396 L 1500,380 L 1470,500 C 1460,520 1440,526 1410,526 L 930,526 C 890,526 850,470 820,396 Z');
  blurred(pen, 10, () => fill(pen, ellipse(1160, 532, 330, 14), faded('#14132c', 0.6)));
  // The decks and funnels overlap by 4 units where they meet, and the hull is filled after them to
  // cover the lower edge of the deckhouse along its slanting top.
  post(pen, [1010, 280, 380, 116], ['#ffffff', '#c9c2ec']);
  post(pen, [1050, 214, 290, 70], ['#ffffff', '#b8b0e0']);
  for (const x of [1110, 1230]) {
    post(pen, [x, 118, 48, 100], ['#e58f9f', '#a04a72', '#7a355c'], 4);
    block(pen, [x, 132, 48, 14], '#f4efff');
  }
  for (const [y, from, count] of [
    [306, 1030, 12],
    [350, 1030, 12],
    [236, 1070, 9],
  ] as const)
    for (let i = 0; i < count; i++) {
      block(pen, [from + i * 29, y, 17, 20], ['#fff3cf', '#ffc27a'], 4);
      glow(pen, [from + i * 29 + 8, y + 10], 26, '#ff9a50', 0.35);
    }
  fill(pen, hull, gradient(pen, [0, 380], [0, 526], ['#5c5aa6', '#33326b', '#1d1c45']));
  pen.strokeStyle = '#f4efff';
  pen.lineWidth = 6;
  pen.stroke(shape('M 822,400 L 1498,384'));
  // The portholes rise by 0.8 for every 34 units, the same slope as the top of the hull (16 in
  // 680). Every fourth one, beginning with the first, is dark.
  for (let i = 0; i < 15; i++) fill(pen, circle(930 + i * 34, 440 - i * 0.8, 7), i % 4 ? '#ffd48a' : '#2a2958');
  pen.strokeStyle = faded('#f4efff', 0.7);
  pen.lineWidth = 2;
  pen.stroke(shape('M 850,392 L 1190,70 L 1480,380'));
  lightString(pen, '850,392 1010,200 1190,74 1340,190 1480,380', ['#ffd48a', '#ffb7c5', '#f4efff'], 3.5);
}

/** Draws the gangway from the rail of the ship down to the pier. */
function gangway(pen: Pen): void {
  const [top, foot] = [396, 612];
  // Gives both edges and the height at a point of the way down, from 0 at the rail to 1 at the
  // pier. The edges move at different speeds, so the gangway widens towards the viewer from 42 to
  // 82. Halfway, it returns 929, 991 and 504.
  const at = (down: number): [left: number, right: number, y: number] => [1004 - down * 150, 1046 - down * 110, top + down * (foot - top)];
  const [[left, right], [footLeft, footRight]] = [at(0), at(1)];
  fill(
    pen,
    polygon(`${left},${top} ${right},${top} ${footRight},${foot} ${footLeft},${foot}`),
    gradient(pen, [0, top], [0, foot], ['#d8c8b0', '#8f6a68']),
  );
  for (let step = 1; step < 16; step++) {
    const [from, to, y] = at(step / 16);
    block(pen, [from, y, to - from, 3], faded('#3b2c4e', 0.6));
  }
  pen.strokeStyle = '#f4efff';
  pen.lineWidth = 4;
  for (const [x, end] of [
    [left, footLeft],
    [right, footRight],
  ] as const) {
    pen.stroke(shape(`M ${x},${top - 34} L ${end},${foot - 52}`));
    // Here `post` is a counter and hides the imported function of that name. The posts grow from
    // 34 to 52, the same heights as the ends of the handrail, so each one just touches it.
    for (let post = 0; post <= 4; post++) {
      const [px, y, high] = [x + ((end - x) * post) / 4, top + ((foot - top) * post) / 4, 34 + post * 4.5];
      pen.stroke(shape(`M ${px},${y} L ${px},${y - high}`));
    }
  }
}

function pier(pen: Pen): void {
  boards(pen, 590, ['#7a6a94', '#2a2750'], 620);
  block(pen, [0, 582, 1560, 12], ['#a99bc8', '#544c80'], 3);
  for (const x of [90, 420, 750, 1080, 1410]) {
    post(pen, [x, 536, 30, 60], ['#8d7fb4', '#3b3768'], 6);
    block(pen, [x - 4, 530, 38, 12], ['#c9bce4', '#6a5f98'], 6);
  }
  pen.strokeStyle = '#d8c8b0';
  pen.lineWidth = 5;
  // Four ropes join five bollards, whose middles are 15 to the right of their x. A curve of this
  // kind only goes halfway to its control point, so the rope hangs down to 575, not 602.
  for (let i = 0; i < 4; i++) pen.stroke(shape(`M ${105 + i * 330},548 Q ${270 + i * 330},602 ${435 + i * 330},548`));
  for (const x of [300, 1250]) pierLamp(pen, x);
  bokeh(pen, 30, [0, 430, 1560, 260], { colors: ['#ffd48a', '#cbc0fb'], sizes: [4, 20], seed: 6, strength: 0.35 });
}

const pierLamp = (pen: Pen, x: number): void =>
  withSavedPen(pen, () => {
    // From here on x is measured from the middle of the pole, while y remains that of the picture.
    // The saved pen keeps this shift from reaching the next lamp or the lights drawn after it.
    pen.translate(x, 0);
    post(pen, [-5, 260, 10, 336], ['#3a3870', '#1d1c40']);
    fill(pen, polygon('-18,232 18,232 13,266 -13,266'), '#fff3cf');
    fill(pen, polygon('-22,232 0,212 22,232'), '#23224a');
    lamplight(pen, 0, 249, 200);
    beam(pen, '-14,262 14,262 130,700 -130,700', '#ffcf8f', 0.26, 14);
  });
