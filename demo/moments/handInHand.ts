/** The policeman leads the pickpocket down the shopping street by the hand, and everybody turns round. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { drawLit, stand } from '../figures/lit';
import { heroes, type Person } from '../figures/people';
import { drawPosed, ground } from '../figures/posed';
import type { Arm, Posture } from '../figures/postures';
import { townspeople } from '../figures/townspeople';
import { lightOf, scene } from '../pictures/stories/scenes';

const where = 'street_day_clear';
const scale = 0.44;
/**
 * The distance between the men in units of the figure; on the picture it is 330 * 0.44, about 145.
 */
const apart = 330;

/**
 * `step` changes the sign of both turn and lean, so the two men, who get 1 and -1, sway in
 * opposite ways as they walk.
 */
const walking = (step: -1 | 1, right: Arm, left: Arm, tilt: number): Posture => ({
  ...{ yaw: 180, behind: true, turn: step * 7, lean: step * 1.4, tilt, right, left },
});
const swinging = (side: -1 | 1): Arm => ({ elbow: [side * 164, 520], wrist: [side * 190, 690], hand: 'hanging' });
/** The arm towards the other man, whose hand it meets half way. */
const led = (side: -1 | 1): Arm => ({ elbow: [side * 168, 520], wrist: [side * 158, 640], hand: 'fist' });

/**
 * Two stand on either side of 780, which leaves the middle free for the pair. Their side of it
 * also decides which way they turn.
 */
const onlookers: readonly (readonly [Person, number, 'surprised' | 'smile' | 'speechless'])[] = [
  [townspeople.zhaoshen, 236, 'surprised'],
  [townspeople.weishifu, 410, 'speechless'],
  [townspeople.hongyi, 1150, 'surprised'],
  [townspeople.laoge, 1330, 'smile'],
];

export function handInHand(pen: Pen): void {
  pen.drawImage(outOfFocus(scene(where)!(), 2), 0, 0);
  layer(pen, { blur: 1.4 }, own => {
    for (const [person, x, mood] of onlookers)
      stand(own, person, {
        ...{ at: [x, 212], scale: 0.27, light: lightOf(where, x), halo: 12 },
        ...{ mood, posture: 'standing', yaw: x < 780 ? -30 : 30 },
      });
  });
  // Half the distance is taken off, so that the pair is centred on 780: the men stand at about 707
  // and 853.
  const x = 780 - (apart * scale) / 2;
  const y = 690 - ground * scale;
  // The shadows come before the men, so that the shoes stand on them.
  pen.fillStyle = faded('#3a4a86', 0.4);
  for (const at of [x, x + apart * scale]) pen.fill(ellipse(at, 688, 84, 13));
  // Both men share one lit drawing and one set of units. The first man's wrist is at 158 and the
  // other's at 330 - 158 = 172, so the fists meet. A change to `apart` needs new points in `led`.
  drawLit(pen, { at: [x, y], scale, light: lightOf(where, 780) }, own => {
    drawPosed(own, heroes[3], { posture: walking(1, swinging(-1), led(1), 3) });
    withSavedPen(own, () => {
      own.translate(apart, 0);
      drawPosed(own, townspeople.ashun, { posture: walking(-1, led(-1), swinging(1), -7) });
    });
  });
}
