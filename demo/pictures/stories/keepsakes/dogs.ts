/** The dogs of the street. */
import { withSavedPen, type Pen } from '../../../draw/canvas';
import { inkLine } from '../../../draw/curves';
import { drawOldDog } from '../../../figures/oldDog';
import { throughLens } from '../stillLife';
import type { Keepsakes } from './index';
import { partOf } from './sights';

const inLane = (pen: Pen, barks: boolean): void =>
  throughLens(pen, () => {
    partOf(pen, 'back_lane_night_clear', [870, 560], 300, 2);
    withSavedPen(pen, () => {
      pen.translate(barks ? 4 : -6, 122);
      pen.scale(0.94, 0.94);
      drawOldDog(pen, { barks });
    });
    const lines = barks
      ? ['-132,-92 -154,-102', '-138,-68 -164,-66', '-130,-44 -152,-32']
      : ['128,82 146,72 162,80', '134,64 148,54 160,60'];
    for (const line of lines) inkLine(pen, line, 6, '#fff3d2', { start: 0.6, end: 0.6 });
  });

export default {
  /** An old dog that barks at whoever walks in another rhythm. */
  old_dog: pen => inLane(pen, true),
  old_dog_quiet: pen => inLane(pen, false),
} satisfies Keepsakes;
