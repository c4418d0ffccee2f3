/** The picture of the date 鱼要当场炖: a boiling pot on the quay beside lost things that were fished out of the sea. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { bloom, contact, grade, outOfFocus } from '../draw/layers';
import { gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Light } from '../figures/light';
import { stand } from '../figures/lit';
import { heroes, heroines } from '../figures/people';
import type { Posture } from '../figures/postures';
import { write } from '../pictures/recipes/letters';
import { plume } from '../pictures/scenes/air';
import { scene } from '../pictures/stories/scenes';
import { corners } from './near';

const [width, height] = [1560, 720];
const day: Light = { side: -1, near: '#ffffff', far: '#c2cce6', edge: '#ffffff', back: '#3c4a6c' };
/** The edge of the quay and the place where things stand on it, above the dialogue box. */
const [edge, ground] = [452, 548];

/**
 * The book cover is placed at x -16, close to the midpoint of the two wrists, (-112 + 84) / 2 =
 * -14. Moving one wrist therefore means moving the cover too.
 */
const withRegister: Posture = {
  yaw: -26,
  pitch: 12,
  turn: -12,
  tilt: -5,
  right: { elbow: [-176, 500], wrist: [-112, 428], hand: 'cradling', turn: [0, 0, 12], near: 1.08 },
  left: { elbow: [176, 500], wrist: [84, 420], hand: 'holding', turn: [0, 0, -12], near: 1.08 },
  before: ['bookCover', [-16, 362]],
};

const amused: Posture = {
  yaw: 30,
  pitch: 8,
  turn: 14,
  tilt: 6,
  right: { elbow: [-166, 500], wrist: [-40, 470], hand: 'resting' },
  left: { elbow: [148, 506], wrist: [52, 352], hand: 'pensive', turn: [0, 0, -8], layer: 'over' },
};

/**
 * Paints from back to front, so the order of the calls decides what hides what: the blurred
 * harbour, the two people, the boards, then the things on them. The y of each thing is derived
 * from ground, so changing ground moves them together.
 */
export function potOnQuay(): Picture {
  const pen = newPen(width, height);
  // The crop of 1300 by 600 is enlarged by 1.2 in both directions to 1560 by 720, so the harbour
  // keeps its proportions.
  pen.drawImage(outOfFocus(scene('harbour_day_clear')!(), 6), 0, 0, 1300, 600, 0, 0, width, height);
  stand(pen, heroes[3], { at: [420, 6], scale: 1.06, light: day, outfit: 'blackLeather', mood: 'awkward', posture: withRegister });
  stand(pen, heroines[0], { at: [850, -10], scale: 1.06, light: day, outfit: 'blouse', mood: 'happy', posture: amused });
  // The boards are opaque from y 452 down. They must come after the people, whose lower parts they
  // hide, and before the things, which they would otherwise cover.
  boards(pen);
  boot(pen, 120, ground);
  doorplate(pen, 312, ground);
  halfGlasses(pen, 478, ground + 6);
  pot(pen, 680, ground + 12);
  // The pot stands at y 560, so its rim is at 560 - 176 = 384. The steam is given y 354, which is
  // 30 above the rim, and has to move along with the pot.
  plume(pen, 676, ground - 194, 330, 0.62);
  onions(pen, 912, ground + 8);
  // These last three calls treat what is already painted, so anything drawn after them would miss
  // the treatment.
  bloom(pen, 12, 0.14);
  corners(pen, 0.3, '#24345c');
  grade(pen, 1.03, 1.06);
  return pen.canvas;
}

function boards(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, edge], [0, height], ['#d8bfa4', '#b08f7c', '#7c6068']);
  pen.fillRect(0, edge, width, height - edge);
  // The fixed seed puts the grain in the same places on each call.
  const random = seededRandom(6);
  for (let i = 0; i < 9; i++) {
    // The power above 1 widens the gaps towards the viewer: the seams start at y 452, 469 and
    // about 492, and the ninth is at about 681, still inside the picture.
    const y = edge + i ** 1.25 * 17;
    inkLine(pen, `-10,${y} 780,${y + 2} 1570,${y}`, 2.6, faded('#4a3040', 0.5), { start: 1, end: 1 });
    for (let k = 0; k < 9; k++) {
      const x = random() * width;
      inkLine(pen, `${x},${y + 8} ${x + 90},${y + 10} ${x + 180},${y + 8}`, 1.4, faded('#5a3c48', 0.3));
    }
  }
  // Painted last, since this bright strip from y 450 to 454 has to lie over the first seam at y
  // 452.
  pen.fillStyle = faded('#fff6e4', 0.7);
  pen.fillRect(0, edge - 2, width, 4);
}

/**
 * Takes the point on the ground in the caller's coordinates. The shadow is drawn before the origin
 * moves there; afterwards negative y means up from the ground.
 */
export function boot(pen: Pen, x: number, y: number): void {
  contact(pen, x + 14, y + 2, 92, 15, 0.5);
  withSavedPen(pen, () => {
    pen.translate(x, y);
    const form = shape('M -46,-176 C -20,-186 14,-186 36,-176 L 34,-64 C 50,-52 96,-46 98,-18 L 98,0 L -44,0 C -52,-40 -42,-90 -46,-176 Z');
    pen.fillStyle = gradient(pen, [-50, -180], [80, 0], ['#ffe27a', '#f0b83c', '#b97a24']);
    pen.fill(form);
    pen.lineWidth = 2.4;
    pen.strokeStyle = '#7a4a1c';
    pen.stroke(form);
    pen.fillStyle = '#7a4a1c';
    // The dark opening spans x -45 to 35 and covers the curved upper edge of the leg, which runs
    // from -46 to 36, so it has to follow the fill and the outline.
    pen.fill(ellipse(-5, -177, 40, 9));
    pen.fillStyle = gradient(pen, [0, -14], [0, 4], ['#8a5a34', '#4a2c24']);
    pen.fill(roundRect(-50, -12, 150, 16, 6));
    inkLine(pen, '-34,-160 -36,-100 -32,-40', 8, faded('#ffffff', 0.6));
    // a label with the owner's name
    pen.fillStyle = '#fffaf0';
    pen.fill(roundRect(-26, -140, 46, 24, 3));
    // The text is placed at the centre of the label: -26 + 46 / 2 = -3 and -140 + 24 / 2 = -128.
    write(pen, '老葛', -3, -128, { size: 17, font: fonts.brush, color: '#4a3a5c' });
  });
}

function doorplate(pen: Pen, x: number, y: number): void {
  contact(pen, x, y, 74, 10, 0.5);
  withSavedPen(pen, () => {
    pen.translate(x, y - 56);
    // The origin is now the middle of the plate, so it turns about its own centre. The negative
    // angle, about 4 degrees, raises the right side and lowers the left.
    pen.rotate(-0.07);
    pen.fillStyle = gradient(pen, [-70, -54], [70, 54], ['#7fa8e0', '#3f64b0', '#2a4484']);
    pen.fill(roundRect(-70, -54, 140, 108, 9));
    pen.lineWidth = 3;
    pen.strokeStyle = '#f4f8ff';
    pen.stroke(roundRect(-61, -45, 122, 90, 5));
    write(pen, '五十一', 0, -8, { size: 34, font: fonts.serifBold, color: '#ffffff' });
    write(pen, '星月街', 0, 26, { size: 17, font: fonts.serifBold, color: '#dfeaff' });
    // rust and seaweed
    for (const [u, v, size] of [
      [-56, 40, 12],
      [52, -42, 9],
      [44, 44, 7],
    ] as const) {
      pen.fillStyle = faded('#a8643c', 0.8);
      pen.fill(circle(u, v, size));
    }
    inkLine(pen, '-70,26 -40,44 -46,58', 9, '#4f8a64');
  });
}

export function halfGlasses(pen: Pen, x: number, y: number): void {
  contact(pen, x, y, 56, 8, 0.45);
  withSavedPen(pen, () => {
    // The lens reaches 32 below its centre and half of the 7 wide frame adds 3.5, so a centre 36
    // above y lets the frame just rest on the ground.
    pen.translate(x, y - 36);
    pen.fillStyle = faded('#e6f4ff', 0.6);
    pen.fill(ellipse(0, 0, 36, 32));
    pen.lineWidth = 7;
    pen.strokeStyle = '#5a2f2c';
    pen.stroke(ellipse(0, 0, 36, 32));
    // A thinner stroke on the same ellipse leaves 2 of the dark frame visible on either side, (7 -
    // 3) / 2.
    pen.lineWidth = 3;
    pen.strokeStyle = '#c98a5c';
    pen.stroke(ellipse(0, 0, 36, 32));
    inkLine(pen, '-35,-10 -74,-4 -92,30', 7, '#5a2f2c', { start: 1, end: 1 });
    // the broken bridge
    inkLine(pen, '34,-10 44,-18 52,-14', 7, '#5a2f2c', { start: 1, end: 0.8 });
    inkLine(pen, '-18,12 -4,-16 4,-22', 5, faded('#ffffff', 0.9));
  });
}

function pot(pen: Pen, x: number, y: number): void {
  contact(pen, x, y + 2, 150, 18, 0.6);
  withSavedPen(pen, () => {
    pen.translate(x, y);
    for (const side of [-1, 1]) inkLine(pen, `${side * 96},-34 ${side * 112},-8 ${side * 116},4`, 10, '#3a3450', { start: 1, end: 1 });
    // Each pair holds the middle and the height of a flame. The tip is 8 above that height, so a
    // flame of 30 ends at y -38, behind the pot, whose underside is at -30.
    for (const [u, tall] of [
      [-60, 20],
      [-30, 28],
      [0, 24],
      [30, 30],
      [60, 20],
    ] as const) {
      pen.fillStyle = gradient(pen, [0, -4 - tall], [0, 0], ['#ffe08a', '#ff8a3c']);
      pen.fill(
        blob([
          [
            [u - 12, -2],
            [u - 6, -tall * 0.6],
            [u, -tall - 8],
          ],
          [
            [u, -tall - 8],
            [u + 8, -tall * 0.6],
            [u + 12, -2],
          ],
          [
            [u + 12, -2],
            [u - 12, -2],
          ],
        ]),
      );
    }
    // Has to come after the flames, to hide their tips, and before the water, because the rim
    // ellipse would cover the surface.
    redPot(pen);
    pen.fillStyle = gradient(pen, [-110, 0], [110, 0], ['#eef8ff', '#c4dcec', '#9cbcd4']);
    // The water is 12 narrower than the rim on each side, 114 against 126, so a ring of the pot
    // stays visible round it.
    pen.fill(ellipse(0, -174, 114, 19));
    // the water boils
    pen.fillStyle = faded('#ffffff', 0.85);
    for (const [u, v, size] of [
      [-58, -176, 13],
      [-14, -168, 15],
      [40, -178, 12],
      [70, -170, 10],
      [16, -182, 8],
    ] as const)
      pen.fill(ellipse(u, v, size, size * 0.42));
  });
}

/** Draws the empty pot. Its rim is 176 above 0,0. */
export function redPot(pen: Pen): void {
  // Neither moves the origin nor saves the pen: the caller has to translate first, and finds the
  // fill, stroke and line width changed afterwards.
  const body = shape('M -124,-176 L 124,-176 L 116,-58 C 112,-38 96,-30 74,-30 L -74,-30 C -96,-30 -112,-38 -116,-58 Z');
  pen.fillStyle = gradient(pen, [-124, 0], [124, 0], ['#ff9a8c', '#d8525a', '#ffa698', '#c8424e', '#7c2340']);
  pen.fill(body);
  pen.lineWidth = 2.6;
  pen.strokeStyle = '#471630';
  pen.stroke(body);
  for (const side of [-1, 1]) {
    pen.lineWidth = 12;
    pen.strokeStyle = '#5c1c34';
    pen.stroke(shape(`M ${side * 120},-146 C ${side * 164},-152 ${side * 164},-108 ${side * 118},-112`));
  }
  pen.fillStyle = '#9a3046';
  pen.fill(ellipse(0, -176, 126, 25));
}

/** A bunch of spring onions. */
function onions(pen: Pen, x: number, y: number): void {
  contact(pen, x, y, 84, 9, 0.4);
  for (let i = 0; i < 4; i++) {
    const lift = i * 7;
    inkLine(pen, `${x - 90},${y - 8 - lift} ${x - 10},${y - 10 - lift} ${x + 40},${y - 18 - lift}`, 9, '#fffaf0', { start: 0.8, end: 1 });
    // The green ends rise faster than the white ones. For the fourth onion lift is 21, so the
    // white end starts at y - 29 while the leaf ends at y - 72, and the bunch fans out to the
    // right.
    inkLine(
      pen,
      `${x + 10},${y - 14 - lift} ${x + 70},${y - 26 - lift * 1.4} ${x + 120},${y - 30 - lift * 2}`,
      9,
      i % 2 ? '#6fae68' : '#8fc47a',
    );
  }
  pen.fillStyle = '#c0506a';
  pen.fill(polygon(`${x - 16},${y - 42} ${x - 4},${y - 43} ${x + 2},${y - 2} ${x - 10},${y - 2}`));
}
