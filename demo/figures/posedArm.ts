/** Draws one arm of a posture, with its hand and the thing in the hand. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { inkLine, moved, polygon, type Path2D, type Point } from '../draw/curves';
import type { Body, Cut, Side } from './cloth';
import { drawHandIn, gestures } from './hands';
import { drawArm, drawCuffs } from './bentArm';
import type { Outfit } from './outfits';
import type { Person } from './people';
import { holdingOther, inPocket, mirroredArm, type Arm } from './postures';
import { props } from './props';

/** The thickness of the arms and the size of the hands. */
export const armSizes: Record<Body, { girth: number; hand: number }> = {
  man: { girth: 1, hand: 1.12 },
  woman: { girth: 0.66, hand: 0.94 },
};

/** How the person holds the left arm of the picture while just standing. */
export const farArmOf = ({ stance, face }: Person): Arm => stance?.far ?? (face.woman ? holdingOther : inPocket);

/** The arm as the posture says, or as this person usually holds it. */
export function armOf(person: Person, arm: Arm): Arm {
  const own = arm.fromStance === 'far' ? farArmOf(person) : arm.fromStance === 'near' ? person.stance?.near : undefined;
  if (!own) return arm;
  return arm.mirrored ? mirroredArm(own) : own;
}

/** The shoulder joint. It lies a little inside the body. */
function shoulderOf({ body, at }: Cut, side: Side): Point {
  const [end, height] = at(126 * side, 334);
  return [end - 14 * side * (body === 'man' ? 1 : 0.7), height];
}

export function drawPosedArm(
  cut: Cut,
  { face }: Person,
  { sleeve }: Outfit,
  arm: Arm,
  side: Side,
  part: 'whole' | 'forearm' | 'hand' = 'whole',
): void {
  const { pen, body } = cut;
  const { girth, hand } = armSizes[body];
  const shoulder = shoulderOf(cut, side);
  // A hanging arm moves with its shoulder. Other arms keep the place that they reach for.
  const hangs = arm.hand === 'hanging';
  const aside = hangs ? shoulder[0] - 108 * side * (body === 'man' ? 1 : 0.71) : 0;
  const fitted = ([x, y]: Point): Point => [x * (body === 'man' ? 1 : 0.78) + aside, y + (hangs ? shoulder[1] - 334 : 0)];
  const [elbow, wrist] = [fitted(arm.elbow), fitted(arm.wrist)];
  const along = Math.atan2(wrist[1] - elbow[1], wrist[0] - elbow[0]) - Math.PI / 2;
  const { near = 1 } = arm;
  const reach = { shoulder, elbow, wrist, near };
  const look = { sleeve, skin: face.skin, girth, woman: body === 'woman' };
  if (part !== 'hand') drawArm(pen, reach, look, part);
  withSavedPen(pen, () => {
    pen.translate(...wrist);
    pen.rotate(along);
    drawHandIn(pen, gestures[arm.hand], {
      skin: face.skin,
      side: side < 0 ? 1 : -1,
      size: hand * near,
      ...(arm.turn && { turn: arm.turn }),
      ...(arm.within === 'pocket' && { pocket: drawPocket(pen, hand) }),
      ...(arm.holds && {
        held: (inHand, at) => {
          inHand.translate(...at);
          inHand.rotate(-along + ((arm.tilt ?? 0) * Math.PI) / 180);
          if (arm.mirrored) inHand.scale(-1, 1);
          props[arm.holds!](inHand);
        },
      }),
    });
  });
  // A hand that points to the viewer covers its cuff.
  if (near < 1.3 && part !== 'hand') drawCuffs(pen, reach, look);
}

/** Draws the edge of a pocket across the hand and returns the area above it. The pen stands at the wrist, the fingers point down. */
function drawPocket(pen: Pen, size: number): Path2D {
  const edge = moved('-30,40 0,45 30,39', (x, y) => [x * size, y * size]);
  inkLine(pen, edge, 4, faded('#14122c', 0.75), { start: 0.5, end: 0.5 });
  return polygon([...edge, [80, 30], [80, -60], [-80, -60], [-80, 30]]);
}
