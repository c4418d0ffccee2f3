/** Tabs in a common groove, with a bright plate on the chosen one. Fixed ends for stretching: 58 points each. */
import { picture } from '../../draw/canvas';
import { faded, tones } from '../../draw/colours';
import { roundRect } from '../../draw/curves';
import type { Pen } from '../../draw/canvas';
import type { Recipe } from '../../pack/recipe';
import { paintPlate } from './panels';
import { downwards, sketch, type Box } from './sketch';

export const groove: Recipe = sketch(120, 60, pen => {
  const box: Box = [2, 2, 116, 54];
  paintPlate(pen, roundRect(...box, 27), box, downwards(pen, box, ['#242247', '#34325f', '#3f3c70']));
});

function paintBead(pen: Pen): void {
  const box: Box = [6, 6, 108, 46];
  paintPlate(pen, roundRect(...box, 23), box, downwards(pen, box, tones.violet));
  pen.fillStyle = downwards(pen, [0, 8, 0, 22], [faded('#ffffff', 0.6), faded('#ffffff', 0.05)]);
  pen.fill(roundRect(14, 9, 92, 19, 10));
}

/** A single tab as a button with three states: empty, slightly lit while pressed, and with the bright plate. */
export const beadButton: Recipe = sketch(120, 180, pen => {
  const lit = picture(120, 60, paintBead);
  pen.globalAlpha = 0.3;
  pen.drawImage(lit, 0, 60, 120, 60);
  pen.globalAlpha = 1;
  pen.drawImage(lit, 0, 120, 120, 60);
});
