/** The broadcast that the whole town watches: the cat's supper, and a hand with a red string that reaches into the picture. */
import type { Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, paw, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { layer, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { catWithoutKey } from '../figures/moonCat';
import { solid, wood } from '../figures/props';
import { drawPuppet } from '../figures/puppet';
import { cloths, type Tones } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { write } from '../pictures/recipes/letters';
import { scene } from '../pictures/stories/scenes';
import { closeHand } from './closeUps';
import { handPoses, type HandPose } from './hands';

const white: Tones = { light: '#ffffff', base: '#f2f0fb', dark: '#b3b4da', line: '#5b5786' };

/** A hand with the palm up and bent fingertips, which scratches. */
const scratching: HandPose = {
  thumb: { line: '-10,-12 -44,-40 -62,-66 -62,-92', width: 17 },
  fingers: [
    { line: '36,-58 46,-92 44,-112 34,-122', width: 11 },
    { line: '17,-64 24,-116 20,-142 8,-152', width: 12.4 },
    { line: '-6,-66 -8,-124 -14,-152 -26,-162', width: 12.8 },
    { line: '-28,-62 -40,-112 -50,-136 -62,-142', width: 12.6 },
  ],
};

/** Draws the bowl with its blue edge, full of cat food or empty. 0,0 is the middle of its rim. */
export function bowl(pen: Pen, { isEmpty = false } = {}): void {
  // The body comes first, then the stripe and the paw on its front, and then the rim ellipse,
  // which closes the bowl at the top. What lies inside is painted over that ellipse.
  solid(pen, blob(['-190,0 -176,70 -130,112', '-130,112 0,128 130,112', '130,112 176,70 190,0']), white, [
    [-180, 0],
    [150, 120],
  ]);
  inkLine(pen, '-182,30 0,78 182,30', 15, '#6f8fe0', { start: 0.9, end: 0.9 });
  pen.fillStyle = '#8fa8ee';
  pen.fill(paw(0, 94, 30));
  solid(pen, ellipse(0, 0, 190, 56), white);
  // The inside is 172 wide to each side against 190 for the rim, which leaves a white border.
  // Returning here skips the food.
  if (isEmpty) {
    pen.fillStyle = gradient(pen, [0, -44], [0, 50], ['#a9a5cf', '#d9d5ee', '#f6f3fd']);
    pen.fill(ellipse(0, 4, 172, 45));
    return;
  }
  const food = ellipse(0, 4, 170, 44);
  pen.fillStyle = '#8a5a44';
  pen.fill(food);
  // The fixed seed gives the same heap on each call. A piece takes three numbers, for angle,
  // distance and turn, so one more call of random in the loop would rearrange the heap.
  const random = seededRandom(3);
  for (let i = 0; i < 150; i++) {
    const angle = random() * 6.3;
    // The square root spreads the pieces evenly over the area. A random 0.25 becomes 0.5, so a
    // quarter of them fall within half the radius; without the root it would be half, crowded in
    // the middle.
    const far = Math.sqrt(random());
    // The last term heaps the food up: a piece in the middle is raised by 34, one at the border by
    // 0. At most 156 plus the half length 12 gives 168, just inside the food ellipse of 170.
    const [x, y] = [Math.cos(angle) * far * 156, Math.sin(angle) * far * 36 - (1 - far) * 34];
    solid(
      pen,
      ellipse(x, y, 12, 8, random() * 3),
      { light: '#e9b07a', base: '#b87850', dark: '#7c4a38', line: '#5a3430' },
      [
        [x - 10, y - 8],
        [x + 10, y + 8],
      ],
      0.8,
    );
  }
}

export function redString(pen: Pen): void {
  // Order matters here: a wide dark line is followed by a narrower red one, which leaves a dark
  // outline, (8 - 5.4) / 2 = 1.3 on each side of the loop. The loop also gets a thin highlight.
  for (const [line, wide, color] of [
    ['-29,28 0,37 29,28', 8, '#7c1230'],
    ['-29,27 0,36 29,27', 5.4, '#e8304a'],
    ['-28,26 0,34 28,26', 1.6, '#ff9aa0'],
    ['4,36 -4,54 -2,70', 5, '#7c1230'],
    ['4,36 -4,54 -2,69', 3, '#e8304a'],
    ['6,36 14,52 12,64', 5, '#7c1230'],
    ['6,36 14,52 12,63', 3, '#e8304a'],
  ] as const)
    inkLine(pen, line, wide, color, { start: 1, end: 1 });
  pen.fillStyle = '#e8304a';
  // The knot covers the place where both loose ends start, at 4,36 and 6,36.
  pen.fill(circle(5, 37, 5));
}

/** Draws what a camera writes over its picture. */
function viewfinder(pen: Pen, time: string): void {
  pen.lineWidth = 5;
  pen.strokeStyle = faded('#ffffff', 0.9);
  // The signs point from each corner into the picture. The first corner runs from 190,100 over
  // 190,44 to 246,44, the last from 1370,430 over 1370,486 to 1314,486.
  for (const [x, y, across, down] of [
    [190, 44, 1, 1],
    [1370, 44, -1, 1],
    [190, 486, 1, -1],
    [1370, 486, -1, -1],
  ] as const)
    pen.stroke(shape(`M ${x},${y + down * 56} L ${x},${y} L ${x + across * 56},${y}`));
  pen.fillStyle = '#ff4a5c';
  pen.fill(circle(236, 86, 12));
  write(pen, '直播', 292, 87, { size: 30, font: fonts.serifBold, color: '#ffffff' });
  write(pen, time, 1290, 87, { size: 34, font: fonts.serifBold, color: '#ffffff' });
}

/** The hand pushes the bowl, or scratches the cat's chin. A few minutes before, only the cat is there. */
export const redStringHand =
  (withCat: boolean, withHand = true) =>
  (pen: Pen): void => {
    // The crop is enlarged about 2.79 times in both directions and ends at y -170 + 720 = 550, so
    // the table from y 396 has to be painted over its lower part.
    pen.drawImage(outOfFocus(scene('live_room_fed_night_clear')!(), 3), 600, 150, 560, 258, 0, -170, 1560, 720);
    pen.fillStyle = gradient(pen, [0, 400], [0, 720], [wood.light, wood.base, wood.dark]);
    pen.fillRect(0, 396, 1560, 324);
    pen.fillStyle = faded('#fff6e4', 0.6);
    pen.fillRect(0, 396, 1560, 3);
    for (const y of [452, 530, 630]) inkLine(pen, `-10,${y} 780,${y + 6} 1570,${y}`, 4, faded(wood.dark, 0.4), { start: 1, end: 1 });
    glow(pen, [780, 200], 700, '#ffe0ea', 0.35);
    const skin = townspeople.xiali.face.skin;
    const wears = { cuff: cloths.rose, coat: cloths.rose, wide: 0.84, up: 56 };
    // The cat is painted before the bowl and the hand, so both can lie over it. Without the hand
    // it gets a plain pose.
    if (withCat)
      layer(pen, { halo: { color: faded('#1d1a40', 0.5), blur: 24 } }, own => {
        own.translate(700, 640);
        own.scale(1.5, 1.5);
        drawPuppet(own, catWithoutKey, withHand ? { pose: { head: -6 }, shown: { eyes: 'happy' } } : { pose: {} });
      });
    layer(pen, { halo: { color: faded('#1d1a40', 0.5), blur: 22 } }, own => {
      // The bowl is drawn in each case. Beside the cat it is smaller and stands on the left, its
      // rim from x 208 to 512; alone it spans about 471 to 909.
      own.translate(withCat ? 360 : 690, withCat ? 430 : 330);
      own.scale(withCat ? 0.8 : 1.15, withCat ? 0.8 : 1.15);
      bowl(own);
    });
    if (withHand)
      closeHand(
        pen,
        withCat
          ? { at: [1010, 470], turn: -72, size: 1.7, pose: scratching, skin, slender: 0.88, wears, more: redString, isMirrored: true }
          : { at: [1210, 330], turn: -82, size: 2, pose: handPoses.resting, skin, slender: 0.86, wears, more: redString },
      );
    viewfinder(pen, withHand ? '23:07' : '22:58');
    // The lines of a screen.
    pen.fillStyle = faded('#1d1a40', 0.07);
    // Stripes of 2 with gaps of 4 cover the full height. They come last, so they also run across
    // the writing of the viewfinder.
    for (let y = 0; y < 720; y += 6) pen.fillRect(0, y, 1560, 2);
  };
