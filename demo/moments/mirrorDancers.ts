/** The six passengers dance in the mirrors of the ship: two couples, and 明山 with his accordion beside 庞白. */
import { newPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse, shape } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { gradient } from '../draw/light';
import { stand } from '../figures/lit';
import type { Posture } from '../figures/postures';
import { cloths } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { lightOf, scene } from '../pictures/stories/scenes';
import { drawCouple } from './couples';

const [width, height] = [1560, 720];
const hall = 'ship_ballroom_night_clear';

const twirling: Posture = {
  yaw: 34,
  pitch: -6,
  turn: 18,
  tilt: -6,
  lean: -4,
  right: { elbow: [-178, 500], wrist: [-214, 640], hand: 'resting' },
  left: { elbow: [232, 420], wrist: [330, 320], hand: 'open', turn: [0, 0, 20] },
};

/** Later somebody has brought 韩照 his coat, and 明山 goes ashore for two minutes. */
export function mirrorDancers({ coat = false, accordion = true } = {}): Picture {
  const pen = newPen(width, height);
  pen.drawImage(outOfFocus(scene(hall)!(), 6), 0, 0);
  floor(pen);
  const { zhixing, xiali, hanzhao, pangbai, mingshan, jiangwan } = townspeople;
  drawCouple(pen, {
    ...{ at: [210, 66], scale: 0.43, light: lightOf(hall, 210), lean: -5 },
    ...{ him: { person: zhixing }, her: { person: xiali, mood: 'happy' }, skirt: cloths.wine },
  });
  if (accordion) stand(pen, mingshan, { at: [1150, 66], scale: 0.43, light: lightOf(hall, 1150), mood: 'proud', posture: 'accordion' });
  stand(pen, pangbai, { at: [1360, 66], scale: 0.43, light: lightOf(hall, 1360), mood: 'happy', posture: twirling });
  // At first 韩照 dances without his coat, which he has lent to somebody.
  drawCouple(pen, {
    ...{ at: [640, 24], scale: 0.6, light: lightOf(hall, 700), lean: 5, halo: 26 },
    ...{
      him: { person: hanzhao, outfit: coat ? 'blueCoat' : 'seasideShirt' },
      her: { person: jiangwan, outfit: 'eveningDress', mood: 'happy' },
      skirt: cloths.violet,
    },
  });
  glass(pen);
  return pen.canvas;
}

function floor(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 590], [0, height], [faded('#ffd8c4', 0), faded('#ffd8c4', 0.2)]);
  pen.fillRect(0, 590, width, 130);
  layer(pen, { blur: 10 }, own => {
    own.fillStyle = faded('#1c0f28', 0.55);
    for (const [x, y, wide] of [
      [260, 692, 150],
      [1150, 692, 80],
      [1370, 692, 100],
      [720, 712, 230],
    ] as const)
      own.fill(ellipse(x, y, wide, 15));
  });
}

/** Draws the cold shine of mirrors without frames. */
function glass(pen: Pen): void {
  layer(pen, { mode: 'screen', alpha: 0.4, blur: 5 }, own => {
    for (const [x, wide] of [
      [100, 120],
      [290, 34],
      [960, 170],
      [1220, 44],
    ] as const) {
      own.fillStyle = gradient(own, [x, 0], [x + wide, 0], [faded('#9fb4ff', 0.05), faded('#dfe8ff', 0.6), faded('#9fb4ff', 0.05)]);
      own.fill(shape(`M ${x + 220},0 L ${x + 220 + wide},0 L ${x + wide - 90},${height} L ${x - 90},${height} Z`));
    }
  });
}
