/** The picture of the date 第七站: 顾清晏 sleeps at the window of a tram, and the heroine's hand lies between his head and the window. */
import { newPen, picture, withSavedPen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { bloom, grade, lay, outOfFocus, sheet, tint } from '../draw/layers';
import { glow } from '../draw/light';
import { drawHandIn, gestures } from '../figures/hands';
import type { Light } from '../figures/light';
import { stand } from '../figures/lit';
import { heroes, heroines } from '../figures/people';
import type { Posture } from '../figures/postures';
import { cloths } from '../figures/tones';
import { tramSeats } from '../pictures/scenes/tramSeats';
import { corners } from './near';
import { sleeve } from './sleeve';

const [width, height] = [1560, 720];
const morning: Light = { side: -1, near: '#fff4e6', far: '#b9a0c8', edge: '#ffd2a0', back: '#3c305c' };

/**
 * Both wrists lie low and near the middle, so the hands rest in the lap while the head tilts by
 * 17.
 */
const sleeping: Posture = {
  yaw: 8,
  pitch: 10,
  turn: 6,
  tilt: -17,
  lean: -5,
  right: { elbow: [-170, 528], wrist: [-80, 640], hand: 'resting' },
  left: { elbow: [168, 528], wrist: [70, 634], hand: 'resting' },
};

/**
 * The right arm reaches far out to the side. Its wrist, times the scale 1.14 and added to 800,-30,
 * comes to about 330,276, close to the separate hand and sleeve in tramWindow. If this arm moves,
 * those have to move too.
 */
const asCushion: Posture = {
  yaw: 36,
  pitch: 8,
  turn: 16,
  tilt: 5,
  right: { elbow: [-276, 372], wrist: [-412, 268], hand: 'flat', turn: [40, 0, -16] },
  left: { elbow: [160, 528], wrist: [40, 630], hand: 'resting' },
};

export function tramWindow(): Picture {
  const pen = newPen(width, height);
  pen.drawImage(
    outOfFocus(
      picture(width, height, own => tramSeats(own, { seats: [380, 690] })),
      2,
    ),
    0,
    0,
  );
  stand(pen, heroines[0], { at: [800, -30], scale: 1.14, light: morning, outfit: 'autumnKnit', mood: 'smile', posture: asCushion });
  // The heroine's arm lies behind 顾清晏, so her hand is drawn separately.
  const hand = sheet(pen, own => {
    // The saved pen brings the old transform back after the hand. Without it the sleeve's position
    // would be counted from the turned and enlarged hand instead of the corner of the sheet.
    withSavedPen(own, () => {
      own.translate(336, 326);
      own.rotate(Math.PI - 0.2);
      drawHandIn(own, gestures.resting, { skin: heroines[0].face.skin, side: -1, size: 1.6 });
    });
    own.translate(312, 244);
    own.rotate(-0.12);
    own.scale(0.5, 0.5);
    sleeve(own, cloths.rose, cloths.rose, 0.95);
  });
  tint(hand, 'multiply', own => {
    own.fillStyle = '#fff0ea';
    own.fillRect(0, 0, width, height);
  });
  // The hand goes over the heroine but under the sleeper, who is drawn next and covers part of it.
  lay(pen, hand, { halo: { color: faded('#181636', 0.5), blur: 12 } });
  stand(pen, heroes[2], { at: [500, -18], scale: 1.14, light: morning, outfit: 'firstSnow', mood: 'helpless', posture: sleeping });
  // The light and the finishing steps come after both figures, so they affect figures and
  // background alike.
  glow(pen, [150, 250], 620, '#ffc890', 0.45);
  bloom(pen, 16, 0.26);
  corners(pen, 0.5);
  grade(pen, 1.03, 1.06);
  return pen.canvas;
}
