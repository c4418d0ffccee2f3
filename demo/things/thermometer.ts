/*
 * Paints a thermometer round 0,0 from back to front: the shadowed body, the display with the
 * caller's text, a round button and the metal tip. All measures are fixed, so the caller shifts or
 * scales the pen beforehand.
 */
import { shadowed, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import { write } from '../pictures/recipes/letters';

/** Draws a clinical thermometer that lies from left to right, with what it shows. */
export function thermometer(pen: Pen, degrees: string): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 24, down: 14 }, () => {
    pen.fillStyle = gradient(pen, [0, -30], [0, 30], ['#ffffff', '#e6ecff', '#a9b4dc']);
    pen.fill(shape('M -190,-30 L 90,-28 L 150,-10 L 226,-8 Q 236,0 226,8 L 150,10 L 90,28 L -190,30 Q -212,0 -190,-30 Z'));
  });
  pen.fillStyle = gradient(pen, [0, -18], [0, 18], ['#b8d8c8', '#d8f0dc']);
  pen.fill(roundRect(-120, -18, 130, 36, 6));
  // The x of -55 is the middle of the display, -120 + 130 / 2, so move both together.
  write(pen, degrees, -55, 1, { size: 31, font: fonts.serifBold, color: '#2a3a4c' });
  pen.fillStyle = '#8f9ad8';
  pen.fill(ellipse(-160, 0, 14, 14));
  pen.fillStyle = gradient(pen, [150, -10], [150, 10], ['#ffffff', '#9aa4c8']);
  pen.fill(roundRect(186, -8, 46, 16, 8));
}
