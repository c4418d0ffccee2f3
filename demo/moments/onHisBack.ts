/** 顾清晏 carries the old lamplighter on his back through the street. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { shape } from '../draw/curves';
import { outOfFocus } from '../draw/layers';
import { drawLit } from '../figures/lit';
import { heroes } from '../figures/people';
import { drawPosed } from '../figures/posed';
import type { Arm, Posture } from '../figures/postures';
import { solid } from '../figures/props';
import { cloths } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { lightOf, scene } from '../pictures/stories/scenes';

const [width, height] = [1560, 720];
const gu = heroes[2];

/** An arm that holds up the knee of whoever is carried. */
const underKnee = (side: -1 | 1): Arm => ({ elbow: [side * 190, 500], wrist: [side * 128, 640], hand: 'fist' });
const carrying: Posture = { yaw: 24, pitch: 8, turn: 12, lean: -3, tilt: -4, right: underKnee(-1), left: underKnee(1) };

/** The right arm lies over the shoulder of whoever carries the person, and the left hand holds on to his arm. */
const carried: Posture = {
  yaw: 20,
  pitch: 8,
  turn: 12,
  tilt: -14,
  lean: 7,
  right: { elbow: [-130, 440], wrist: [-84, 560], hand: 'hanging' },
  left: { elbow: [142, 540], wrist: [42, 452], hand: 'gripping' },
};

/** The left hand points at the street lamps. */
const pointing: Posture = { ...carried, left: { elbow: [196, 470], wrist: [242, 318], hand: 'pointing' } };

export function onHisBack(where: string, isPointing = false): Picture {
  const pen = newPen(width, height);
  pen.drawImage(outOfFocus(scene(where)!(), 2), 0, 0);
  const x = 780;
  drawLit(pen, { at: [x, 20], scale: 1.08, light: lightOf(where, x) }, own => {
    const drawOld = (part: { without: 'left' } | { only: 'left' | 'right' }): void =>
      withSavedPen(own, () => {
        own.translate(84, -38);
        drawPosed(own, townspeople.cenbo, { posture: isPointing ? pointing : carried, mood: 'smile', ...part });
      });
    drawOld({ without: 'left' });
    drawPosed(own, gu, { posture: carrying });
    for (const side of [-1, 1] as const) knee(own, side);
    for (const only of ['right', 'left'] as const) drawPosed(own, gu, { posture: carrying, only });
    for (const only of ['right', 'left'] as const) drawOld({ only });
  });
  return pen.canvas;
}

/** Draws a knee of the carried man, beside the waist of the other one. */
function knee(pen: Pen, side: -1 | 1): void {
  const x = side * 132 - 8;
  solid(pen, shape(`M ${x - 52},720 C ${x - 62},620 ${x - 58},548 ${x},546 C ${x + 58},548 ${x + 62},620 ${x + 52},720 Z`), cloths.sand, [
    [x - 50, 540],
    [x + 50, 720],
  ]);
}
