/** Draws a person in any posture, in the light of a place, with a dark halo against the background. */
import { newPen, shadowed, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import type { Point } from '../draw/curves';
import { lightUp, type Light } from '../figures/light';
import type { Person } from '../figures/people';
import { drawPosed, inFigurePoints, type Posed } from '../figures/posed';

interface Standing extends Posed {
  /** The middle of the figure's upper edge. The crown lies 76 figure points below it, the soles 1450. */
  at: Point;
  scale: number;
  light: Light;
  /** Degrees by which the figure is tilted round the hip. */
  tilt?: number;
  /** Draws clothes and objects over the figure, in figure points. */
  more?: (pen: Pen) => void;
  halo?: number;
}

const hip = 760;

export function stand(pen: Pen, person: Person, { at, scale, light, tilt = 0, more, halo = 30, ...posed }: Standing): void {
  const own = newPen(pen.canvas.width, pen.canvas.height);
  own.setTransform(pen.getTransform());
  own.translate(...at);
  own.scale(scale, scale);
  own.translate(0, hip);
  own.rotate((tilt * Math.PI) / 180);
  own.translate(0, -hip);
  drawPosed(own, person, posed);
  if (more) inFigurePoints(own, person, () => more(own));
  lightUp(own, light);
  shadowed(pen, { color: faded('#181636', 0.6), blur: halo }, () => {
    pen.resetTransform();
    pen.drawImage(own.canvas, 0, 0);
  });
}
