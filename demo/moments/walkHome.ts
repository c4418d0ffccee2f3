/** The last picture of the second chapter: the heroine, the four heroes and the cat walk home into the low sun, seen from behind. */
import { newPen, picture, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, inkLine } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { glow, gradient, roundGradient } from '../draw/light';
import { lightUp, type Light } from '../figures/light';
import { heroes, heroines, type Person } from '../figures/people';
import { drawPosed, ground } from '../figures/posed';
import type { Arm, Posture } from '../figures/postures';
import { city, clouds, sky } from '../pictures/scenes/outdoors';
import { block, post } from '../pictures/scenes/things';
import { catFromBehind } from './catFromBehind';

const [width, height] = [1560, 720];
/** The sun, low over the water, where the lines of the quay meet. */
const sun = [800, 322] as const;

const swinging = (side: -1 | 1, forwards: boolean): Arm => ({
  elbow: [side * 158, 524],
  wrist: forwards ? [side * 118, 676] : [side * 172, 700],
  hand: 'hanging',
});

/** A walking posture. `step` tells which foot is in front. */
const walking = (step: -1 | 1, more: Partial<Posture> = {}): Posture => ({
  yaw: 180,
  behind: true,
  turn: step * 7,
  lean: step * 1.2,
  tilt: -step * 2,
  right: swinging(-1, step > 0),
  left: swinging(1, step < 0),
  ...more,
});

interface Walker {
  person: Person;
  x: number;
  foot: number;
  scale: number;
  posture: Posture;
  step: -1 | 1;
}

export function walkHome(chosen: number): Picture {
  const pen = newPen(width, height);
  pen.drawImage(outOfFocus(picture(width, height, quayAtSunrise), 2), 0, 0);
  glow(pen, sun, 700, '#ffb070', 0.6);
  const others = heroes.filter((_, i) => i !== chosen - 1);
  const walkers: readonly Walker[] = [
    { person: others[0]!, x: 190, foot: 612, scale: 0.385, posture: walking(1), step: 1 },
    { person: others[1]!, x: 1090, foot: 620, scale: 0.395, posture: walking(-1), step: -1 },
    { person: others[2]!, x: 1330, foot: 598, scale: 0.375, posture: walking(1, { tilt: -5 }), step: 1 },
    // The chosen hero walks closer to the heroine, and they look at each other.
    { person: heroes[chosen - 1]!, x: 470, foot: 652, scale: 0.425, posture: walking(-1, { yaw: -112, tilt: 4 }), step: -1 },
    { person: heroines[0], x: 606, foot: 656, scale: 0.425, posture: walking(1, { yaw: 112, tilt: -4 }), step: 1 },
  ];
  const figures = walkers.map(walker => [walker, walk(walker)] as const);
  for (const [{ x, foot }, figure] of figures) shadow(pen, figure, x, foot);
  for (const [{ x, foot }, figure] of figures) pen.drawImage(figure, x - figure.width / 2, foot - figure.height + 10);
  cat(pen, 852, 512);
  glow(pen, sun, 420, '#ffc890', 0.36);
  return pen.canvas;
}

const towardsSun = (x: number): Light => ({ side: x < sun[0] ? 1 : -1, near: '#ffeedd', far: '#a08cc0', edge: '#ffd8a4', back: '#ffc890' });

/**
 * Draws a walking person on a canvas whose lower edge lies 10 points below the soles. The front foot is further away, so it stands higher.
 */
function walk({ person, x, scale, posture, step }: Walker): Picture {
  const pen = newPen(820 * scale, ground * scale + 10);
  const { width: wide, height: high } = pen.canvas;
  pen.translate(wide / 2, 0);
  pen.scale(scale, scale);
  drawPosed(pen, person, { posture });
  const legs = newPen(wide, high);
  legs.drawImage(pen.canvas, 0, 0);
  const [knee, sole, middle] = [1010 * scale, ground * scale, betweenLegs(pen, Math.round(1250 * scale))];
  withSavedPen(pen, () => {
    pen.resetTransform();
    const [from, across] = step > 0 ? [middle, wide - middle] : [0, middle];
    pen.clearRect(from, knee, across, high);
    pen.drawImage(legs.canvas, from, knee, across, sole - knee, from, knee, across, (sole - knee) * 0.87);
  });
  lightUp(pen, towardsSun(x));
  return pen.canvas;
}

/** The middle of the gap between the legs at a given height, in pixels. */
function betweenLegs(pen: Pen, y: number): number {
  const { width: wide } = pen.canvas;
  const { data } = pen.getImageData(0, y, wide, 1);
  const isLeg = (x: number): boolean => data[x * 4 + 3]! > 40;
  let left = 0;
  while (left < wide && !isLeg(left)) left++;
  while (left < wide && isLeg(left)) left++;
  let right = left;
  while (right < wide && !isLeg(right)) right++;
  return Math.round((left + right) / 2);
}

/** Draws the shadow of a figure, away from the sun. */
function shadow(pen: Pen, figure: Picture, x: number, foot: number): void {
  layer(pen, { blur: 5, alpha: 0.42 }, own => {
    const dark = newPen(figure.width, figure.height);
    dark.drawImage(figure, 0, 0);
    dark.globalCompositeOperation = 'source-in';
    dark.fillStyle = '#2c2050';
    dark.fillRect(0, 0, figure.width, figure.height);
    own.transform(1, 0, (x - sun[0]) / -700, -0.62, x, foot - 14);
    own.drawImage(dark.canvas, -figure.width / 2, -figure.height + 10);
  });
}

function quayAtSunrise(pen: Pen): void {
  const horizon = 372;
  sky(pen, [0, 0, width, horizon], ['#5c68b8', '#a88cc8', '#f0aab0', '#ffd8a8'], { stars: 0 });
  clouds(pen, faded('#ffe6d0', 0.7), [
    [260, 150, 260, 11],
    [980, 110, 320, 12],
    [760, 236, 240, 8],
    [1360, 210, 220, 9],
    [90, 262, 200, 7],
  ]);
  city(pen, 1010, width + 30, horizon + 6, {
    seed: 31,
    tones: ['#8f78b4', '#d89cac'],
    windows: ['#ffe9c0'],
    heights: [60, 190],
    awake: 0.1,
  });
  city(pen, -30, 250, horizon + 4, { seed: 12, tones: ['#a88cbc', '#e0a8b0'], windows: ['#ffe9c0'], heights: [20, 70], awake: 0.06 });
  pen.fillStyle = roundGradient(pen, sun, 62, ['#ffffff', [0.7, '#fff6d8'], [0.92, '#ffe2a4'], [1, faded('#ffe2a4', 0)]]);
  pen.fill(circle(...sun, 62));
  block(pen, [0, horizon, width, 90], ['#ffcfa8', '#b898bc', '#7c78b0']);
  for (let i = 0; i < 12; i++) {
    pen.fillStyle = faded('#fff6dc', 0.8 - i * 0.05);
    pen.fill(ellipse(sun[0] + ((i * 31) % 24) - 12, horizon + 4 + i * 6, 30 + i * 9, 1.8));
  }
  // The boards of the quay run towards the sun.
  const edge = 430;
  pen.fillStyle = gradient(pen, [0, edge], [0, height], ['#f0c8b4', '#b890a4', '#6c5684']);
  pen.fillRect(0, edge, width, height - edge);
  for (let x = -3000; x < 4600; x += 130)
    inkLine(
      pen,
      [
        [sun[0] + (x - sun[0]) * 0.26, edge],
        [sun[0] + (x - sun[0]) * 0.6, 570],
        [x, 730],
      ],
      3,
      faded('#4a3460', 0.32),
      { start: 0.3, end: 1 },
    );
  pen.fillStyle = faded('#fff0d8', 0.7);
  pen.fillRect(0, edge - 2, width, 4);
  for (const x of [70, 330, 960, 1240, 1500]) post(pen, [x, edge - 34, 24, 40], ['#c9a4b4', '#6a5480'], 5);
}

/** The cat walks ahead of everybody, where the dialogue box doesn't cover it. */
function cat(pen: Pen, x: number, y: number): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.scale(0.74, 0.74);
    layer(pen, { blur: 4, alpha: 0.4 }, own => {
      own.fillStyle = '#2c2050';
      own.fill(ellipse(4, 22, 26, 34, -0.1));
    });
    catFromBehind(pen, 'walking');
  });
}
