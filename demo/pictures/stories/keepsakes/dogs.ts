/** The dogs of the street. */
import { withSavedPen, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { ellipse, inkLine } from '../../../draw/curves';
import { dogListening } from '../../../figures/dogListening';
import { drawOldDog } from '../../../figures/oldDog';
import { throughLens } from '../stillLife';
import { coats } from './cats';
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

/** Dogs that sit on the path of the park. The last ones sit in front. */
const inPark = (pen: Pen, size: number, dogs: readonly (readonly [x: number, y: number, coat: number])[]): void =>
  throughLens(pen, () => {
    partOf(pen, 'park_day_clear', [770, 500], 400, 2);
    for (const [x, y, coat] of dogs)
      withSavedPen(pen, () => {
        pen.translate(x, y);
        pen.scale(size, size);
        pen.fillStyle = faded('#3a2450', 0.4);
        pen.fill(ellipse(0, 0, 66, 13));
        dogListening(pen, coats[coat % coats.length]!);
      });
  });

export default {
  one_dog: pen => inPark(pen, 1.3, [[-4, 138, 0]]),
  /** Three dogs who hear something that nobody else hears. */
  three_dogs: pen =>
    inPark(pen, 0.84, [
      [-102, 88, 0],
      [100, 88, 4],
      [0, 134, 6],
    ]),
  /** Fourteen dogs have sat down before somebody who whistles. */
  dogs_sitting: pen =>
    inPark(
      pen,
      0.42,
      [5, 4, 5].flatMap((many, row) =>
        Array.from(
          { length: many },
          (_, i) => [(i - (many - 1) / 2) * (row === 1 ? 76 : 62) - 4, -32 + row * 70, row * 5 + i * 3] as const,
        ),
      ),
    ),
  /** An old dog that barks at whoever walks in another rhythm. */
  old_dog: pen => inLane(pen, true),
  old_dog_quiet: pen => inLane(pen, false),
} satisfies Keepsakes;
