/** The physician's two fingers on the wrist of the old lamplighter. The white coat lies below them on the bench. */
import type { Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, inkLine } from '../draw/curves';
import { layer } from '../draw/layers';
import { glow } from '../draw/light';
import { cloth } from '../figures/cloth';
import { heroes } from '../figures/people';
import { cloths } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { closeHand, drawPalmLines, placeBehind } from './closeUps';
import { handPoses, type HandPose } from './hands';

/** The index and the middle finger lie on a wrist, the others are bent. */
const feeling: HandPose = {
  thumb: { line: '-10,-10 -40,-34 -58,-62 -62,-90', width: 16.5, nail: true },
  fingers: [
    { line: '36,-58 44,-84 42,-100 34,-108', width: 11 },
    { line: '17,-64 22,-104 20,-122 12,-132', width: 12.2 },
    { line: '-6,-66 -8,-128 -8,-166 -12,-194', width: 12.6, nail: true },
    { line: '-28,-62 -34,-120 -36,-154 -40,-178', width: 12.4, nail: true },
  ],
};

/**
 * Paints the coat first, then the hand that lies palm up, then the hand that feels the pulse, so
 * that its fingers end up on top of the wrist.
 */
export function twoFingers(pen: Pen, where: string): void {
  const skin = townspeople.cenbo.face.skin;
  placeBehind(pen, where, { dark: 0.24 });
  glow(pen, [1120, 120], 520, '#ffd9a0', 0.35);
  // The outline runs from x -20 to 1580 and down to y 760, past the borders of a picture of 1560
  // by 720, so only the upper edge of the coat is seen.
  layer(pen, { halo: { color: faded('#0f0d2c', 0.5), blur: 30 } }, own =>
    cloth(
      own,
      blob(['-20,330 300,290 700,316 1100,284 1580,320', '1580,320 1580,760', '1580,760 -20,760', '-20,760 -20,330']),
      cloths.white,
      {
        from: 280,
        to: 760,
        folds: [
          ['120,310 260,460 300,700', 40, 0.5],
          ['560,420 620,560 720,700', 46, 0.5],
          ['1180,500 1300,600 1340,710', 40, 0.5],
        ],
      },
    ),
  );
  closeHand(pen, {
    ...{ at: [780, 350], turn: -85, size: 2.2, pose: handPoses.lying, skin, slender: 0.96 },
    wears: { cuff: cloths.cream, coat: cloths.cream, up: 46 },
    // These points are counted from the hand's own origin, not from the picture's. The two short
    // curves are creases across the wrist, in the deep tone of the same skin.
    more: own => {
      drawPalmLines(own, skin);
      for (const y of [2, 8]) inkLine(own, `-20,${y} 0,${y + 4} 20,${y}`, 1.3, faded(skin.deep, 0.7));
    },
  });
  // Drawn second on purpose: swapped with the call above, the fingers would disappear under the
  // wrist they should be touching.
  closeHand(pen, {
    ...{ at: [1010, 20], turn: 204, size: 2, pose: feeling, skin: heroes[2].face.skin, slender: 0.9, isMirrored: true },
    wears: { cuff: cloths.night, coat: cloths.night, wide: 0.8 },
  });
}
