/** The picture of the date 四十响: 陆小川 on a roof calls out the fireworks that didn't go off, for a street full of people at their windows. */
import { newPen, type Pen, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect, shape, spark, type Point } from '../draw/curves';
import { bloom, grade, layer } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Light } from '../figures/light';
import { stand } from '../figures/lit';
import { heroes, heroines } from '../figures/people';
import { hangs, type Posture } from '../figures/postures';
import { sky } from '../pictures/scenes/outdoors';
import { block, post } from '../pictures/scenes/things';
import { corners } from './near';

const [width, height] = [1560, 720];
const night: Light = { side: 1, near: '#ffeed8', far: '#9a94cc', edge: '#ffc78a', back: '#1c1a40' };

const spread: Posture = {
  yaw: 180,
  behind: true,
  tilt: 3,
  right: { elbow: [-270, 300], wrist: [-392, 178], hand: 'open', turn: [180, 0, 0] },
  left: { elbow: [270, 300], wrist: [392, 178], hand: 'open', turn: [180, 0, 0] },
};
const shouting: Posture = {
  yaw: 118,
  behind: true,
  turn: -8,
  tilt: -4,
  right: hangs(-1),
  left: { elbow: [196, 470], wrist: [120, 300], hand: 'pensive', layer: 'behind' },
};

export function loudFireworks(): Picture {
  const pen = newPen(width, height);
  sky(pen, [0, 0, width, 420], ['#0f1338', '#232866', '#453f8c'], { seed: 6, stars: 130 });
  layer(pen, { blur: 1.4 }, houses);
  calledOut(pen, [250, 130], 120, '#ff8a9c');
  calledOut(pen, [820, 96], 96, '#8affb8');
  calledOut(pen, [1180, 150], 84, '#b49cff');
  roof(pen);
  stand(pen, heroes[1], { at: [520, 60], scale: 0.74, light: night, outfit: 'stageJacket', posture: spread });
  stand(pen, heroines[0], { at: [890, 176], scale: 0.74, light: night, outfit: 'caseCoat', mood: 'delighted', posture: shouting });
  duds(pen);
  bloom(pen, 14, 0.26);
  corners(pen, 0.5);
  grade(pen, 1.04, 1.08);
  return pen.canvas;
}

/** House fronts with people in every window. */
function houses(pen: Pen): void {
  const random = seededRandom(15);
  const fronts = [
    [-30, 250, 200, '#5a5290'],
    [220, 270, 236, '#6a5488'],
    [490, 250, 186, '#4c5290'],
    [740, 290, 226, '#6d5a94'],
    [1030, 260, 196, '#545089'],
    [1290, 300, 230, '#64548c'],
  ] as const;
  for (const [x, wide, top, wall] of fronts) {
    pen.fillStyle = mix(wall, '#14132c', 0.5);
    pen.fill(polygon(`${x - 8},${top} ${x + 30},${top - 52} ${x + wide - 30},${top - 52} ${x + wide + 8},${top}`));
    block(pen, [x, top, wide, 560], [mix(wall, '#ffffff', 0.08), wall, mix(wall, '#1b1a3a', 0.5)]);
    for (let row = 0; row < 3; row++)
      for (let column = 0; column < 3; column++) {
        const [u, v] = [x + (wide / 3) * (column + 0.5), top + 30 + row * 104];
        pen.fillStyle = mix(wall, '#ffffff', 0.3);
        pen.fill(roundRect(u - 29, v - 5, 58, 82, 5));
        pen.fillStyle = gradient(pen, [0, v], [0, v + 72], ['#fff0c4', '#ffbe74']);
        pen.fill(roundRect(u - 24, v, 48, 72, 3));
        glow(pen, [u, v + 36], 74, '#ff9a50', 0.3);
        const people = 1 + Math.floor(random() * 2);
        for (let i = 0; i < people; i++) {
          const at = u + (people > 1 ? (i ? 11 : -11) : (random() - 0.5) * 14);
          const size = 8 + random() * 2.4;
          pen.fillStyle = mix('#4a2c4c', '#2a2450', random());
          pen.fill(circle(at, v + 40, size));
          pen.fill(
            shape(
              `M ${at - size * 1.5},${v + 72} C ${at - size * 1.5},${v + 50} ${at + size * 1.5},${v + 50} ${at + size * 1.5},${v + 72} Z`,
            ),
          );
          if (random() < 0.4)
            inkLine(pen, `${at + size},${v + 58} ${at + size * 2},${v + 40} ${at + size * 1.8},${v + 30}`, 5, '#4a2c4c', {
              start: 1,
              end: 1,
            });
        }
        block(pen, [u - 31, v + 72, 62, 8], mix(wall, '#ffffff', 0.4), 2);
      }
  }
}

/** Fireworks that are only imagined: dashes of light instead of sparks. */
function calledOut(pen: Pen, [x, y]: Point, radius: number, color: string): void {
  layer(pen, { mode: 'screen', alpha: 0.8 }, own => {
    for (let i = 0; i < 18; i++) {
      const angle = (i / 18) * Math.PI * 2;
      const at = (far: number): Point => [x + Math.cos(angle) * radius * far, y + Math.sin(angle) * radius * far + far * far * 10];
      for (const [from, to] of [
        [0.3, 0.44],
        [0.54, 0.7],
        [0.8, 0.98],
      ] as const)
        inkLine(own, [at(from), at((from + to) / 2), at(to)], 4.6, faded(color, 0.85), { start: 0.5, end: 0.8 });
      own.fillStyle = '#fff6dc';
      own.fill(spark(...at(1.12), 6));
    }
  });
  glow(pen, [x, y], radius * 1.5, color, 0.32);
}

function roof(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 590], [0, height], ['#7a5a80', '#4c3a68', '#2a2450']);
  pen.fill(polygon(`-10,640 1570,600 1570,730 -10,730`));
  for (let row = 0; row < 4; row++)
    for (let x = -40 + (row % 2) * 26; x < width + 40; x += 52) {
      const y = 640 - (x / width) * 40 + row * 30;
      pen.lineWidth = 2.4;
      pen.strokeStyle = faded('#1b1a3a', 0.5);
      pen.stroke(shape(`M ${x},${y} Q ${x + 26},${y + 38} ${x + 52},${y - 1}`));
    }
  post(pen, [1130, 470, 150, 170], ['#b0707c', '#7c4a64', '#4a2c50']);
  for (let y = 484, row = 0; y < 630; y += 26, row++)
    for (let x = 1130 + (row % 2 ? 18 : 0); x < 1250; x += 44) {
      pen.lineWidth = 2;
      pen.strokeStyle = faded('#2a1838', 0.4);
      pen.strokeRect(x, y, 30, 26);
    }
  block(pen, [1118, 458, 174, 24], ['#d89a9c', '#8a5470'], 4);
}

/** Fireworks that didn't go off, and their smoke. */
function duds(pen: Pen): void {
  for (let i = 0; i < 6; i++) {
    const x = 60 + i * 52;
    post(
      pen,
      [x, 610 - i * 1.4, 34, 84],
      [
        ['#ff8a8a', '#b0304c'],
        ['#8ad8ff', '#2c64a8'],
        ['#ffd884', '#b8782c'],
      ][i % 3]!,
      4,
    );
    pen.fillStyle = '#2a2040';
    pen.fill(ellipse(x + 17, 611 - i * 1.4, 16, 5));
    layer(pen, { blur: 5, alpha: 0.5 }, own =>
      inkLine(own, `${x + 17},606 ${x + 6},560 ${x + 28},520 ${x + 10},470`, 13, '#c9c4e4', { start: 0.4 }),
    );
  }
}
