/** Hands of old people, with what they must not forget written on them. */
import { turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { cloths, skins, type Tones } from '../../../figures/tones';
import { closeHand } from '../../../moments/closeUps';
import { handPoses } from '../../../moments/hands';
import { fadingOut, handwrite } from '../sheets';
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
  fadingOut(pen, own =>
    closeHand(own, {
      ...{ at: [124, 32], turn: -84, size: 1.72, pose: handPoses.resting, skin: skins.tan, isOld: true },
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

export default {
  hand_on_duty: pen => nursesHand(pen, ['你在上班。']),
  hand_off_duty: pen => nursesHand(pen, ['你在上班。', '下班了。']),
  /** All patients raise their hands. */
  hand_jiangwan: pen =>
    fadingOut(pen, own => {
      raised(own, -116, 46, -19, 1.12, cloths.cream);
      raised(own, 134, 40, 19, 1.12, cloths.moss);
      raised(own, 12, 198, 1, 1.3, cloths.violet);
    }),
} satisfies Keepsakes;
