/** The musician presses chords into her sleeve, which lies over his knee like the neck of a guitar. */
import { clipped, withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, inkLine } from '../draw/curves';
import { layer } from '../draw/layers';
import { glow } from '../draw/light';
import { cloth, drawFold } from '../figures/cloth';
import { heroes, heroines } from '../figures/people';
import { cloths } from '../figures/tones';
import { closeHand, placeBehind } from './closeUps';
import { handPoses, type HandPose } from './hands';

/** Fingers that press down strings: bent, each at another fret, and the thumb out of sight. */
const pressing: HandPose = {
  thumb: { line: '-14,-10 -34,-22 -46,-30 -52,-34', width: 15 },
  fingers: [
    { line: '36,-58 44,-100 50,-122 42,-138', width: 11, nail: true },
    { line: '17,-64 26,-112 26,-138 12,-156', width: 12.2, nail: true },
    { line: '-6,-66 -8,-122 -14,-148 -28,-162', width: 12.6, nail: true },
    { line: '-28,-62 -35,-112 -50,-138 -74,-146', width: 12.4, nail: true },
  ],
};

export function pressedChords(pen: Pen): void {
  placeBehind(pen, 'back_lane_night_clear', { blur: 10, dark: 0.2 });
  glow(pen, [560, 160], 520, '#ffce8a', 0.4);
  withSavedPen(pen, () => {
    pen.translate(0, 46);
    drawArms(pen);
  });
}

function drawArms(pen: Pen): void {
  // His thigh, with the knee at the right.
  layer(pen, { halo: { color: faded('#0f0d2c', 0.5), blur: 30 } }, own =>
    cloth(
      own,
      blob(['-40,330 300,300 760,318 1060,350 1200,430 1230,560', '1230,560 1210,760', '1210,760 -40,760', '-40,760 -40,330']),
      cloths.denim,
      {
        from: 280,
        to: 760,
        folds: [
          ['1150,420 1060,470 960,470', 26, 0.6],
          ['1190,520 1080,560 960,546', 26, 0.6],
          ['60,330 160,420 180,560', 30, 0.4],
        ],
      },
    ),
  );
  // Her forearm lies across his thigh. The sleeve is white, with a violet cuff.
  const arm = blob([
    '1000,246 700,232 420,250 -40,214',
    '-40,214 -40,470',
    '-40,470 380,452 700,424 1000,400',
    '1000,400 1012,320 1000,246',
  ]);
  closeHand(pen, { at: [1060, 322], turn: 96, size: 1.9, pose: handPoses.resting, skin: heroines[0].face.skin, slender: 0.86 });
  layer(pen, { halo: { color: faded('#0f0d2c', 0.5), blur: 22 } }, own => {
    cloth(own, arm, cloths.white, { from: 200, to: 560, folds: [['120,240 200,330 160,430', 26, 0.5]] });
    clipped(own, arm, () => {
      // The cloth gives way below the fingertips.
      for (const [x, y] of [
        [452, 262],
        [553, 322],
        [645, 303],
        [712, 262],
      ] as const)
        for (const side of [-1, 1])
          drawFold(own, [`${x + side * 22},${y + 8} ${x + side * 44},${y + 22} ${x + side * 62},${y + 46}`, 12, 0.55], cloths.white);
    });
    cloth(own, blob(['984,232 1060,236', '1060,236 1074,322 1060,406', '1060,406 984,414', '984,414 998,320 984,232']), cloths.violet, {
      from: 200,
      to: 460,
    });
    inkLine(own, '1040,240 1054,322 1040,402', 3, faded(cloths.violet.light, 0.8), { start: 1, end: 1 });
  });
  closeHand(pen, {
    ...{ at: [590, -60], turn: 178, size: 2.3, pose: pressing, skin: heroes[1].face.skin, isMirrored: true },
    wears: { cuff: cloths.white, coat: cloths.sky },
  });
}
