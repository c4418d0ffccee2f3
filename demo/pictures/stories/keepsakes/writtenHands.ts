/** Hands of old people, with what they must not forget written on them. */
import { turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { inkLine } from '../../../draw/curves';
import { cloths, skins, type Tones } from '../../../figures/tones';
import { closeHand } from '../../../moments/closeUps';
import { handPoses } from '../../../moments/hands';
import { handwrite } from '../sheets';
import { throughLens } from '../stillLife';
import type { Keepsakes } from './index';

const ink = '#2f5cc0';

/** Writes on skin with a pen that has gone over the letters many times. */
function traced(pen: Pen, text: string, x: number, y: number, size: number): void {
  for (const [dx, dy] of [
    [0.5, -0.3],
    [-0.5, 0.4],
  ] as const)
    handwrite(pen, text, x + dx, y + dy, { size, color: faded(ink, 0.35), align: 'center' });
  handwrite(pen, text, x, y, { size, color: ink, align: 'center' });
}

/** Draws the nurse's hand from the side, with lines of writing from the knuckles to the wrist. */
function nursesHand(pen: Pen, lines: readonly string[]): void {
  throughLens(pen, () =>
    closeHand(pen, {
      ...{ at: [122, 30], turn: -84, size: 1.42, pose: handPoses.resting, skin: skins.tan, isOld: true },
      wears: { cuff: cloths.sky, coat: cloths.violet, wide: 0.95 },
      more: hand =>
        turnedAt(hand, [0, -36], 84, () =>
          lines.forEach((line, i) => traced(hand, line, -6, (i - (lines.length - 1) / 2) * 26 + 1, lines.length > 1 ? 24 : 27)),
        ),
    }),
  );
}

const raised = (pen: Pen, x: number, y: number, turn: number, size: number, coat: Tones): void =>
  closeHand(pen, {
    ...{ at: [x, y], turn, size, pose: handPoses.resting, skin: skins.tan, isOld: true },
    wears: { cuff: cloths.sky, coat, wide: 0.95 },
    more: hand => {
      traced(hand, '江晚，', 4, -60, 27);
      traced(hand, '四床', 0, -30, 27);
    },
  });

/** A child's watch, drawn with a ballpoint pen. It is always four o'clock. */
function drawnWatch(pen: Pen): void {
  const line = (points: string, width = 3): void => inkLine(pen, points, width, ink, { start: 0.9, end: 0.6 });
  for (const y of [-15, 13]) {
    line(`-52,${y - 2} -40,${y + 1} -25,${y}`);
    line(`25,${y} 38,${y - 2} 52,${y + 2}`);
  }
  line('2,-29 -20,-22 -30,-2 -21,21 2,29 23,19 30,-3 20,-22 -3,-30', 3.6);
  for (const mark of ['0,-25 0,-20', '25,0 20,0', '0,25 0,20', '-25,0 -20,0']) line(mark, 2.6);
  line('0,0 0,-17', 3);
  line('0,0 10,7', 3.6);
}

export default {
  drawn_watch: pen =>
    throughLens(pen, () =>
      closeHand(pen, {
        ...{ at: [-6, 92], turn: 8, size: 1.26, pose: handPoses.resting, skin: skins.fair },
        wears: { cuff: cloths.cream, coat: cloths.cream, wide: 0.95, up: 26 },
        more: hand => turnedAt(hand, [-2, -26], -4, () => drawnWatch(hand)),
      }),
    ),
  old_hand: pen => nursesHand(pen, []),
  hand_on_duty: pen => nursesHand(pen, ['你在上班。']),
  hand_off_duty: pen => nursesHand(pen, ['你在上班。', '下班了。']),
  /** All patients raise their hands. */
  hand_jiangwan: pen =>
    throughLens(pen, () => {
      raised(pen, -86, 54, -11, 0.86, cloths.cream);
      raised(pen, 108, 50, 10, 0.84, cloths.moss);
      raised(pen, 2, 186, 0, 1.06, cloths.violet);
    }),
} satisfies Keepsakes;
