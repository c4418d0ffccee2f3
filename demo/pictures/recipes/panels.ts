/** Sheets, plates and frames. Most of them are stretched by the views, so whatever is more than a line lies in a corner. */
import type { CanvasGradient } from '@napi-rs/canvas';
import { clipped, shadowed, type Pen } from '../../draw/canvas';
import { colours, faded, mix, tones } from '../../draw/colours';
import { crescent, roundRect, shape, spark, type Path2D } from '../../draw/curves';
import { gradient, roundGradient } from '../../draw/light';
import type { Recipe } from '../../pack/recipe';
import { sparkle } from './letters';
import { downwards, gold, inside, sketch, type Box } from './sketch';

/** A sheet of lavender paper with its gold line and a pale moon in the corner. Corners: 80 high, 170 wide. */
export const sheet = (width: number, height: number): Recipe => sketch(width, height, pen => paintSheet(pen, [0, 0, width, height]));

export function paintSheet(pen: Pen, [x, y, width, height]: Box): void {
  const box = inside([x, y, width, height - 4], 7);
  const paper = roundRect(...box, 24);
  shadowed(pen, { color: faded(colours.shadow, 0.42), blur: 10, down: 4 }, () => {
    pen.fillStyle = downwards(pen, box, tones.paper);
    pen.fill(paper);
  });
  const [right, bottom] = [box[0] + box[2], box[1] + box[3]];
  clipped(pen, paper, () => {
    pen.fillStyle = faded('#cbc0fb', 0.3);
    pen.fill(crescent(right - 52, bottom - 40, 30));
    for (const [u, v, size] of [
      [right - 100, bottom - 26, 7],
      [right - 122, bottom - 48, 4.5],
      [box[0] + 46, box[1] + 36, 6],
      [box[0] + 70, box[1] + 24, 4],
    ] as const)
      pen.fill(spark(u, v, size));
  });
  pen.lineWidth = 2.2;
  pen.strokeStyle = colours.paperLine;
  pen.stroke(paper);
  pen.lineWidth = 1.5;
  pen.strokeStyle = gold(pen, box);
  pen.stroke(bitten(inside(box, 9), 17));
  cornerSparks(pen, inside(box, 14), 6.5, '#b98f52');
}

/** A plain piece of it. */
export function paintPaper(pen: Pen, box: Box, radius: number): void {
  const paper = roundRect(...box, radius);
  shadowed(pen, { color: faded(colours.shadow, 0.45), blur: 9, down: 3 }, () => {
    pen.fillStyle = downwards(pen, box, tones.paper);
    pen.fill(paper);
  });
  pen.lineWidth = 2;
  pen.strokeStyle = colours.paperLine;
  pen.stroke(paper);
  pen.lineWidth = 1.4;
  pen.strokeStyle = gold(pen, box);
  pen.stroke(roundRect(...inside(box, 7), radius - 6));
}

/** A rectangle with its corners bitten off. */
function bitten([x, y, width, height]: Box, bite: number): Path2D {
  const [right, bottom] = [x + width, y + height];
  return shape(
    `M ${x + bite},${y} L ${right - bite},${y} Q ${right - bite},${y + bite} ${right},${y + bite} L ${right},${bottom - bite}` +
      ` Q ${right - bite},${bottom - bite} ${right - bite},${bottom} L ${x + bite},${bottom} Q ${x + bite},${bottom - bite} ${x},${bottom - bite}` +
      ` L ${x},${y + bite} Q ${x + bite},${y + bite} ${x + bite},${y} Z`,
  );
}

function cornerSparks(pen: Pen, [x, y, width, height]: Box, size: number, color: string): void {
  pen.fillStyle = color;
  for (const [u, v] of [
    [x, y],
    [x + width, y],
    [x, y + height],
    [x + width, y + height],
  ] as const)
    pen.fill(spark(u, v, size));
}

/** A plate of any shape, with its shadow and a thin gold line. */
export function paintPlate(pen: Pen, shape: Path2D, box: Box, fill: CanvasGradient): void {
  shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 7, down: 3 }, () => {
    pen.fillStyle = fill;
    pen.fill(shape);
  });
  pen.lineWidth = 1.6;
  pen.strokeStyle = gold(pen, box);
  pen.stroke(shape);
}

/** A dark plate for tips and notes in white and gold. Corners: 30. */
export const nightPlate = (width: number, height: number): Recipe =>
  sketch(width, height, pen => {
    const box = inside([0, 0, width, height - 3], 5);
    paintPlate(pen, roundRect(...box, 18), box, downwards(pen, box, ['#4d4a7a', '#3b3963', '#2c2b48']));
    pen.lineWidth = 1;
    pen.strokeStyle = faded('#cbc0fb', 0.28);
    pen.stroke(roundRect(...inside(box, 5), 14));
    cornerSparks(pen, inside(box, 12), 5, '#e6c88f');
  });

interface Frame {
  tones: readonly [light: string, middle: string, dark: string];
  /** Leaves the middle open, for a frame that is laid over a picture. */
  open?: boolean;
  radius?: number;
}

/** The square behind an item, or round it. Corners: 35 at 124. */
export const frame = (side: number, { tones: [light, middle, dark], open = false, radius = side * 0.15 }: Frame): Recipe =>
  sketch(side, side, pen => paintFrame(pen, [0, 0, side, side], { tones: [light, middle, dark], open, radius }));

export function paintFrame(
  pen: Pen,
  [x, y, side, height]: Box,
  { tones: [light, middle, dark], open = false, radius = side * 0.15 }: Frame,
): void {
  const box = inside([x, y, side, height - 2], side * 0.035);
  const outline = roundRect(...box, radius);
  if (!open) {
    shadowed(pen, { color: faded(colours.shadow, 0.35), blur: side * 0.04, down: 1.5 }, () => {
      pen.fillStyle = roundGradient(pen, [x + side / 2, y + side * 0.42], side * 0.8, [light, middle, dark]);
      pen.fill(outline);
    });
    clipped(pen, outline, () => {
      pen.fillStyle = faded('#ffffff', 0.26);
      pen.fill(shape(`M 0,0 L ${side},0 L ${side},${side * 0.18} Q ${side * 0.4},${side * 0.3} 0,${side * 0.62} Z`));
    });
  }
  pen.lineWidth = side * 0.034;
  pen.strokeStyle = dark;
  pen.stroke(outline);
  pen.lineWidth = side * 0.02;
  pen.strokeStyle = gradient(pen, [x, y], [x + side, y + side], ['#ffffff', light, middle, '#ffffff']);
  pen.stroke(roundRect(...inside(box, side * 0.035), radius * 0.84));
}

/** A quiet field on a sheet: light, with one thin line. */
export const field = (width: number, height: number, radius = 16): Recipe =>
  sketch(width, height, pen => {
    const box = inside([0, 0, width, height], 3);
    pen.fillStyle = downwards(pen, box, ['#ffffff', '#f4f2ff', '#e9e5fc']);
    pen.fill(roundRect(...box, radius));
    pen.lineWidth = 1.8;
    pen.strokeStyle = '#c3b8ef';
    pen.stroke(roundRect(...box, radius));
    pen.lineWidth = 1;
    pen.strokeStyle = faded('#d8b273', 0.55);
    pen.stroke(roundRect(...inside(box, 4), radius - 4));
  });

/** A line that fades out at both ends, with a spark in its middle. It begins at `from`, behind a heading. */
export const divider = (width: number, { color = '#d8b273', size = 7, from = 0 } = {}): Recipe =>
  sketch(width, size * 2, pen => {
    pen.fillStyle = gradient(pen, [from, 0], [width, 0], [faded(color, 0), color, faded(color, 0)]);
    pen.fillRect(from, size - 0.75, width - from, 1.5);
    pen.fillStyle = mix(color, '#ffffff', 0.25);
    pen.fill(spark((from + width) / 2, size, size));
  });

/** Covers the screen behind a dialog. */
export const dim = (alpha: number): Recipe =>
  sketch(30, 30, pen => {
    pen.fillStyle = faded('#1a1936', alpha);
    pen.fillRect(0, 0, 30, 30);
  });

/** A shape that lets the pictures below it show through. */
export const mask = (width: number, height: number, radius: number): Recipe =>
  sketch(width, height, pen => {
    pen.fillStyle = '#ffffff';
    pen.fill(roundRect(0, 0, width, height, radius));
  });

/** A band of night between two gold lines that fades out at both ends. Ends: 160 each. */
export const toast = (width: number, height: number): Recipe =>
  sketch(width, height, pen => {
    const band = (color: string, strength: number): void => {
      pen.fillStyle = gradient(
        pen,
        [0, 0],
        [width, 0],
        [
          [0, faded(color, 0)],
          [120 / width, faded(color, strength)],
          [1 - 120 / width, faded(color, strength)],
          [1, faded(color, 0)],
        ],
      );
    };
    band('#2a294a', 0.93);
    pen.fillRect(0, 0, width, height);
    band('#e6c88f', 1);
    pen.fillRect(0, 0, width, 1.6);
    pen.fillRect(0, height - 1.6, width, 1.6);
    for (const x of [128, width - 128]) sparkle(pen, x, height / 2, 8, '#fff3d2');
  });
