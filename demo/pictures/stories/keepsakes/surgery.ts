/** What the doctor needs for an arm in plaster. */
import { clipped, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, shape } from '../../../draw/curves';
import { gradient } from '../../../draw/light';
import { heroes } from '../../../figures/people';
import { cloths } from '../../../figures/tones';
import { closeHand } from '../../../moments/closeUps';
import { handPoses } from '../../../moments/hands';
import { fadingOut, objectShadow } from '../sheets';
import type { Keepsakes } from './index';

/**
 * Draws a plastered arm, a bandage roll and a saw as flat ink pictures, with y growing downwards.
 * The arm and the loose roll share one function, which paints the roll round its own 0,0 and takes
 * the path of the hanging strip from its caller. Shapes are laid down from back to front: a
 * shadowed fill first, then clipped detail, and the outline last, so that no later fill eats into
 * the outline.
 */
const qin = heroes[3];
const line = '#8d84ae';

/** A roll of bandage that stands upright. 0,0 is the middle of its upper side, 120 points wide. */
function roll(pen: Pen, end: string): void {
  // Straight sides down to 92, then an arc that dips 23 further, to 115. The same 60 by 23 ellipse
  // closes the top, so the two curves have to change together.
  const side = shape('M -60,0 L -60,92 A 60,23 0 0 0 60,92 L 60,0 Z');
  shadowed(pen, objectShadow, () => {
    // This strip is 4 points wider than the pale one drawn later, which leaves an outline of 2
    // points on each side. The fill of the roll then hides the inner end of that outline, so the
    // strip seems to come off the roll without a seam.
    inkLine(pen, end, 58, line, { start: 1, end: 1 });
    pen.fillStyle = gradient(pen, [-60, 0], [60, 0], ['#ffffff', '#f6f0fa', '#c3b8dc']);
    pen.fill(side);
  });
  inkLine(pen, end, 54, '#f8f3fb', { start: 1, end: 1 });
  clipped(pen, side, () => {
    for (let x = -54; x < 60; x += 9) inkLine(pen, `${x},0 ${x},60 ${x},120`, 1.4, faded(line, 0.35), { start: 1, end: 1 });
    // The rows sag by 22 in their middle, much like the lower edge, which makes the weave look
    // wrapped round. The first starts at y 10, and the clip cuts whatever passes the arc at 115.
    for (let y = 10; y < 120; y += 9) inkLine(pen, `-60,${y - 9} 0,${y + 13} 60,${y - 9}`, 1.4, faded(line, 0.3), { start: 1, end: 1 });
  });
  pen.lineWidth = 2;
  pen.strokeStyle = line;
  pen.stroke(side);
  pen.fillStyle = gradient(pen, [-50, -20], [50, 20], ['#ffffff', '#ece4f6']);
  pen.fill(ellipse(0, 0, 60, 23));
  pen.stroke(ellipse(0, 0, 60, 23));
  // Rings of 48, 36, 24 and 12 points half width show the wound layers from above.
  for (const size of [0.8, 0.6, 0.4, 0.2]) pen.stroke(ellipse(0, 0, 60 * size, 23 * size));
}

export default {
  /** The plaster is wound round 秦朔's arm, and the roll still hangs on it. */
  arm_in_plaster: pen =>
    fadingOut(pen, own =>
      closeHand(own, {
        ...{ at: [-52, 0], turn: 24, size: 0.86, pose: handPoses.resting, skin: qin.face.skin },
        more: hand => {
          const plaster = blob(['-46,-36 0,-46 46,-36', '46,-36 60,100 72,300', '72,300 -72,300', '-72,300 -60,100 -46,-36']);
          hand.fillStyle = gradient(hand, [-60, 0], [70, 30], ['#ffffff', '#f4eefa', '#bdb2d8']);
          hand.fill(plaster);
          clipped(hand, plaster, () => {
            // Windings every 27 points, each 32 lower at its left end than at its right. They run
            // out to 80 on both sides, past the plaster, and rely on the clip.
            for (let y = -20; y < 300; y += 27)
              inkLine(hand, `-80,${y + 16} 0,${y + 8} 80,${y - 16}`, 4, faded(line, 0.75), { start: 1, end: 1 });
          });
          hand.lineWidth = 2.4;
          hand.strokeStyle = line;
          hand.stroke(plaster);
          // Comes after the plaster, so that the strip, which leads to the left, lies over the
          // edge of the arm.
          turnedAt(hand, [142, -14], -24, () => roll(hand, '-30,60 -70,64 -112,46'));
        },
      }),
    ),
  /** The doctor takes another roll. */
  bandage_roll: pen =>
    turnedAt(pen, [18, -64], -8, () => {
      // Scales line widths as well: the strip of 54 points becomes 81.
      pen.scale(1.5, 1.5);
      roll(pen, '-30,84 -70,98 -104,84');
    }),
  /** A small saw that cuts plaster. */
  plaster_saw: pen =>
    turnedAt(pen, [0, 0], -28, () => {
      // Points go from right to left, 8 apart, from 56 to -168. Even ones lie at 34 and odd ones
      // at 44, which gives 14 tips. This direction lets them follow the upper edge in one loop
      // without crossing it.
      const teeth = Array.from({ length: 29 }, (_, i) => `${56 - i * 8},${i % 2 ? 44 : 34}`).join(' ');
      const blade = polygon(`-176,-8 56,-34 ${teeth} -176,34`);
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-60, -34], [-50, 44], ['#ffffff', '#c9cfe8', '#8790bc']);
        pen.fill(blade);
      });
      pen.lineWidth = 2;
      pen.strokeStyle = '#565c8c';
      pen.stroke(blade);
      inkLine(pen, '-168,-6 -60,-18 52,-30', 6, faded('#ffffff', 0.9), { start: 1, end: 1 });
      // Starts at x 46, while the blade ends at 56, so the handle covers the end of the blade.
      const handle = blob([
        '46,-40 76,-46 100,-24 150,-26',
        '150,-26 190,-34 200,8 184,34',
        '184,34 150,34 100,34 76,52',
        '76,52 46,50',
        '46,50 46,-40',
      ]);
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [60, -50], [140, 60], [cloths.gold.light, '#c98a5c', '#7c452f']);
        pen.fill(handle);
      });
      pen.strokeStyle = '#5c3026';
      pen.stroke(handle);
      for (const x of [64, 88]) {
        pen.fillStyle = '#fff0c8';
        pen.fill(circle(x, 2, 6));
      }
    }),
} satisfies Keepsakes;
