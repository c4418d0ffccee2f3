/** The picture of the date 一百零八级: 秦朔 leans on the wall of the lighthouse with his eyes shut, and the heroine points at the town below. */
import { newPen, type Picture } from '../draw/canvas';
import { bloom, grade } from '../draw/layers';
import { glow } from '../draw/light';
import { heroes, heroines } from '../figures/people';
import type { Light } from '../figures/light';
import { stand } from '../figures/lit';
import type { Posture } from '../figures/postures';
import { gallery } from '../pictures/scenes/gallery';
import { corners } from './near';

const [width, height] = [1560, 720];

/** Both palms lie on the wall behind the figure. */
const againstWall: Posture = {
  yaw: -12,
  pitch: -7,
  turn: -14,
  tilt: -5,
  right: { elbow: [-206, 516], wrist: [-176, 650], hand: 'flat', layer: 'behind' },
  left: { elbow: [196, 520], wrist: [184, 650], hand: 'flat', layer: 'behind' },
};

const pointingOut: Posture = {
  yaw: -46,
  pitch: 3,
  turn: -24,
  lean: 3,
  right: { elbow: [-176, 500], wrist: [-70, 590], hand: 'gripping' },
  left: { elbow: [268, 420], wrist: [404, 376], hand: 'pointing' },
};

const sunset: Light = { side: 1, near: '#fff0e4', far: '#a48fc4', edge: '#ffb894', back: '#2c2654' };

export function lighthouseTop(): Picture {
  const pen = newPen(width, height);
  gallery(pen);
  stand(pen, heroes[3], { at: [330, 12], scale: 1.06, light: sunset, outfit: 'blackLeather', mood: 'helpless', posture: againstWall });
  stand(pen, heroines[0], { at: [760, 6], scale: 1.06, light: sunset, outfit: 'caseCoat', mood: 'delighted', posture: pointingOut });
  glow(pen, [1180, 330], 520, '#ffb07a', 0.3);
  bloom(pen, 14, 0.24);
  corners(pen, 0.5);
  grade(pen, 1.04, 1.08);
  return pen.canvas;
}
