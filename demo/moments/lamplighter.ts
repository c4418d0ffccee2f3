/** 岑伯 below an unlit street lamp, which his bamboo pole doesn't reach. */
import type { Pen } from '../draw/canvas';
import { inkLine } from '../draw/curves';
import { stand } from '../figures/lit';
import { hangs, type Posture } from '../figures/postures';
import { townspeople } from '../figures/townspeople';
import { lightAt } from '../pictures/scenes/light';

/**
 * Draws a small figure from behind, at a fifth of the usual scale, with the right arm raised to a
 * long pole.
 */
const lifting: Posture = {
  yaw: 180,
  behind: true,
  right: { elbow: [-214, 330], wrist: [-196, 170], hand: 'fist', layer: 'behind' },
  left: hangs(1),
};

export function lamplighter(pen: Pen): void {
  const x = 1192;
  stand(pen, townspeople.cenbo, {
    at: [x, 330],
    scale: 0.2,
    light: lightAt('street', x, { lamp: 'moon' }),
    halo: 10,
    posture: lifting,
    // The pole passes x -197 at y 170, which is where the posture puts the right wrist.
    more: own => inkLine(own, '-190,520 -206,-300', 22, '#c9a468', { start: 1, end: 0.7 }),
  });
}
