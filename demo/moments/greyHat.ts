/** The man in the grey hat, who lets somebody hear a song over the public telephone behind the bar. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { ellipse, inkLine, shape, type Point } from '../draw/curves';
import { gradient } from '../draw/light';
import { stand } from '../figures/lit';
import { hangs, type Posture } from '../figures/postures';
import { townspeople } from '../figures/townspeople';
import { lightOf, scene } from '../pictures/stories/scenes';

interface Call {
  posture: Posture;
  /** The hand with the receiver. */
  hand: Point;
  tilt: number;
}

const calls = {
  atHisEar: {
    posture: { yaw: 180, behind: true, right: hangs(-1), left: { elbow: [214, 440], wrist: [112, 250], hand: 'fist', layer: 'behind' } },
    hand: [506, 322],
    tilt: 0.1,
  },
  heldUp: {
    posture: { yaw: 180, behind: true, right: hangs(-1), left: { elbow: [232, 200], wrist: [262, 10], hand: 'fist' } },
    hand: [560, 254],
    tilt: 0.3,
  },
} satisfies Record<string, Call>;

const where = 'bar_alley_night_clear';
const plastic = '#2a2450';

/** He stands before the telephone, so that the receiver on its hook is not seen. */
export function greyHat(call: keyof typeof calls): Picture {
  const { posture, hand, tilt } = calls[call];
  const pen = newPen(1560, 720);
  pen.drawImage(scene(where)!(), 0, 0);
  receiver(pen, hand, tilt);
  const x = 476;
  stand(pen, townspeople.huimaozi, { at: [x, 272], scale: 0.313, light: lightOf(where, x), posture });
  greyHatFromBehind(pen, x, 294);
  return pen.canvas;
}

/** Draws the receiver of the telephone, and its cord. */
function receiver(pen: Pen, [x, y]: Point, tilt: number): void {
  inkLine(pen, `455,440 520,500 ${x - 4},${y + 120} ${x},${y}`, 3, plastic, { start: 1, end: 1 });
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.rotate(tilt);
    inkLine(pen, '-2,-24 8,0 -2,24', 8, plastic, { start: 1, end: 1 });
    pen.fillStyle = plastic;
    for (const end of [-24, 24]) pen.fill(ellipse(-5, end, 8, 6));
  });
}

/** Draws a hat from behind. x,y is the middle of its brim. */
export function greyHatFromBehind(pen: Pen, x: number, y: number): void {
  pen.fillStyle = gradient(pen, [x - 30, y - 38], [x + 30, y], ['#8d90a8', '#6d7090']);
  pen.fill(
    shape(
      `M ${x - 27},${y} C ${x - 30},${y - 30} ${x - 18},${y - 40} ${x},${y - 33} C ${x + 18},${y - 40} ${x + 30},${y - 30} ${x + 27},${y} Z`,
    ),
  );
  pen.fillStyle = '#3c3a5c';
  pen.fillRect(x - 27, y - 10, 54, 9);
  pen.fillStyle = gradient(pen, [x, y - 7], [x, y + 7], ['#9a9db4', '#5e6080']);
  pen.fill(ellipse(x, y, 44, 8));
}
