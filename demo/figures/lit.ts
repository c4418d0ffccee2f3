/** Draws people over a background that is drawn already: in the light of the place, and with a dark halo round them. */
import { newPen, scaleOf, shadowed, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import type { Point } from '../draw/curves';
import { lightUp, type Light } from './light';
import type { Person } from './people';
import { drawPosed, inFigurePoints, type Posed } from './posed';

export interface Lit {
  /** The middle of the figure's upper edge. The crown lies 76 figure points below it, the soles 1450. */
  at: Point;
  /** The size of a figure point. */
  scale: number;
  light: Light;
  /** The blur radius of the halo. */
  halo?: number;
  /** Draws on the figure after it is lit, for example snow, which stays white. */
  over?: (pen: Pen) => void;
}

/** How far people and what they hold reach to each side, in figure points. */
const reach = 700;

/**
 * Lights what `draw` draws in figure points, and lays it over the background. People who hold each other are drawn in one call, or the halo
 * of one would darken the other.
 */
export function drawLit(pen: Pen, { at: [x, y], scale, light, halo = 30, over }: Lit, draw: (pen: Pen) => void): void {
  const sharpness = scaleOf(pen);
  const [width, height] = [pen.canvas.width / sharpness, pen.canvas.height / sharpness];
  // The canvas is only as wide as the figure, as each of a figure's many layers is as large as the canvas.
  const left = Math.max(0, Math.floor(x - reach * scale));
  const across = Math.min(width, Math.ceil(x + reach * scale)) - left;
  const own = newPen(across, height, sharpness);
  own.translate(x - left, y);
  own.scale(scale, scale);
  draw(own);
  lightUp(own, light);
  over?.(own);
  shadowed(pen, { color: faded('#181636', 0.6), blur: halo }, () => pen.drawImage(own.canvas, left, 0, across, height));
}

export interface Standing extends Lit, Posed {
  /** Draws clothes and objects on the figure, in figure points. They are lit with it. */
  more?: (pen: Pen) => void;
}

/** Draws one person in any posture. */
export const stand = (pen: Pen, person: Person, { more, ...options }: Standing): void =>
  drawLit(pen, options, own => {
    drawPosed(own, person, options);
    if (more) inFigurePoints(own, person, () => more(own));
  });
