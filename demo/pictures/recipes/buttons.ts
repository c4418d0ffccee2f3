/** Buttons. The states of a button lie below each other in one picture. */
import { blurred, clipped, picture, shadowed, type Pen } from '../../draw/canvas';
import { colours, faded, mix, tones } from '../../draw/colours';
import { circle, polygon, roundRect, shape, spark, type Path2D } from '../../draw/curves';
import { roundGradient } from '../../draw/light';
import type { Recipe } from '../../pack/recipe';
import { drawGlyph, type Glyph } from './icons';
import { write } from './letters';
import { downwards, gold, inside, sketch, type Box } from './sketch';

/**
 * Paints buttons and the small signs that go with them, either onto a given pen or as recipes with
 * a picture of their own. A full button takes its colours from one table, paints each requested
 * state separately and stacks the results. Round buttons combine a disc with a mark from a table
 * of small paths. Within a button the order counts: face and shadow first, then shading clipped to
 * the body, then outlines, and glyph and label on top.
 */
const kinds = {
  violet: { face: tones.violet, line: '#5648a0', letters: '#ffffff' },
  paper: { face: tones.white, line: '#a99fe0', letters: '#5d52a4' },
  gold: { face: tones.gold, line: '#a8743a', letters: '#6a4322' },
  rose: { face: tones.rose, line: '#a83e62', letters: '#ffffff' },
  off: { face: tones.off, line: '#9998b4', letters: '#84839f' },
} as const;
type Kind = keyof typeof kinds;
/**
 * The value off is also a key of the colour table, and as a state it replaces whatever kind was
 * asked for.
 */
type State = 'normal' | 'pressed' | 'off';

interface Button {
  label?: string;
  glyph?: Glyph;
  size?: number;
  /**
   * Defaults to half the height of the body, which gives round ends.
   */
  radius?: number;
  states?: readonly State[];
}

/**
 * The order of the states is their order from top to bottom. A height of 72 with three states
 * gives a picture 216 high, with states at y 0, 72 and 144.
 */
export function button(width: number, height: number, kind: Kind, { states = ['normal'], ...looks }: Button = {}): Recipe {
  return sketch(width, height * states.length, pen =>
    states.forEach((state, i) => {
      // A separate picture for each state keeps its shadow from spilling into the neighbour.
      const one = picture(width, height, own => paintButton(own, [0, 0, width, height], kind, { ...looks, state }));
      pen.drawImage(one, 0, i * height);
    }),
  );
}

function paintButton(
  pen: Pen,
  place: Box,
  kind: Kind,
  { label, glyph, size, radius, state = 'normal' }: Omit<Button, 'states'> & { state?: State } = {},
): void {
  const { face, line, letters } = kinds[state === 'off' ? 'off' : kind];
  const [x, y, width, height] = place;
  const down = state === 'pressed';
  // A pressed body sits 2 lower. The 9 taken from the height leaves room below for the shadow and
  // for this shift.
  const box: Box = [x + 4, y + (down ? 5 : 3), width - 8, height - 9];
  const body = roundRect(...box, radius ?? box[3] / 2);
  // Pressed leaves out the first face colour and pulls the others towards the line colour.
  const stops = down ? [mix(face[1], line, 0.15), mix(face[1], line, 0.3), mix(face[2], line, 0.25)] : face;
  const fill = (): void => {
    pen.fillStyle = downwards(pen, box, stops);
    pen.fill(body);
  };
  // Pressed and off get no shadow, so they do not seem raised.
  if (state === 'normal') shadowed(pen, { color: faded('#2a2450', 0.45), blur: 6, down: 3 }, fill);
  else fill();
  clipped(pen, body, () => (down ? shadeInside(pen, body, line) : shine(pen, box)));

  pen.lineWidth = 2;
  pen.strokeStyle = line;
  pen.stroke(body);
  pen.lineWidth = 1.3;
  pen.strokeStyle = state === 'off' ? faded('#ffffff', 0.5) : gold(pen, box);
  pen.stroke(roundRect(...inside(box, 4), (radius ?? box[3] / 2) - 4));

  // Taken from the body, so glyph and label move down with a pressed button.
  const middle = box[1] + box[3] / 2;
  const letterSize = size ?? Math.round(height * 0.4);
  const edge = letters === '#ffffff' ? { edge: faded(line, 0.75) } : {};
  // Beside a label the glyph stands 44 from the left and the label moves right to make room; alone
  // it takes the middle.
  if (glyph) drawGlyph(pen, glyph, x + (label ? 44 : width / 2), middle, letterSize * 1.25, [letters, mix(letters, line, 0.25)]);
  if (label) write(pen, label, x + width / 2 + (glyph ? letterSize * 0.7 : 0), middle + 1, { size: letterSize, color: letters, ...edge });
}

function shine(pen: Pen, [x, y, width, height]: Box): void {
  pen.fillStyle = downwards(pen, [x, y, width, height * 0.5], [faded('#ffffff', 0.62), faded('#ffffff', 0.1)]);
  pen.fill(roundRect(x + 7, y + 4, width - 14, height * 0.42, height * 0.2));
  pen.fillStyle = faded('#ffffff', 0.4);
  pen.fill(spark(x + width - height * 0.42, y + height * 0.64, height * 0.1));
  pen.fill(spark(x + height * 0.36, y + height * 0.7, height * 0.07));
}

/**
 * Relies on the caller's clip, which cuts off the outer half of the 9 wide line; the blurred inner
 * half darkens the rim.
 */
const shadeInside = (pen: Pen, body: Path2D, line: string): void =>
  blurred(pen, 4, () => {
    pen.strokeStyle = faded(line, 0.8);
    pen.lineWidth = 9;
    pen.stroke(body);
  });

/** Draws a small dark disc with a gold ring, for the buttons back, close, plus and minus. */
export function paintBall(pen: Pen, x: number, y: number, radius: number, look: 'night' | 'paper' | 'violet' = 'night'): void {
  const face = { night: ['#6a669f', '#46446f', '#2d2c48'], paper: ['#ffffff', '#eff0ff', '#cfcaf1'], violet: tones.violet }[look];
  const box: Box = [x - radius, y - radius, 2 * radius, 2 * radius];
  shadowed(pen, { color: faded(colours.shadow, 0.5), blur: radius * 0.22, down: 2 }, () => {
    pen.fillStyle = downwards(pen, box, face);
    pen.fill(circle(x, y, radius));
  });
  pen.lineWidth = Math.max(1.4, radius * 0.075);
  pen.strokeStyle = gold(pen, box);
  pen.stroke(circle(x, y, radius));
  pen.lineWidth = 1;
  pen.strokeStyle = faded('#cbc0fb', 0.4);
  pen.stroke(circle(x, y, radius * 0.84));
}

/**
 * Coordinates lie around 0,0 and reach about 1 unit each way, so the size given when painting is
 * roughly half the mark's extent.
 */
const marks = {
  close: 'M -1,-1 L 1,1 M 1,-1 L -1,1',
  plus: 'M -1,0 L 1,0 M 0,-1 L 0,1',
  minus: 'M -1,0 L 1,0',
  back: 'M 0.45,-1 L -0.6,0 L 0.45,1',
  forward: 'M -0.35,-1 L 0.7,0 L -0.35,1',
  done: 'M -0.96,0.1 L -0.27,0.78 L 1.05,-0.73',
} as const;

export function paintMark(pen: Pen, mark: keyof typeof marks, x: number, y: number, size: number, color = '#ffffff'): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(size, size);
  // Counted in scaled units: a mark of size 12 gets a line about 5.5 wide.
  pen.lineWidth = 0.46;
  pen.strokeStyle = color;
  pen.stroke(shape(marks[mark]));
  pen.restore();
}

export const ballButton = (side: number, mark: keyof typeof marks, look?: 'night' | 'paper' | 'violet'): Recipe =>
  sketch(side, side, pen => {
    // For a side of 80 the disc has radius 36 around 40,39, which leaves 3 above and 5 below for
    // the shadow.
    paintBall(pen, side / 2, side / 2 - 1, side / 2 - 4, look);
    paintMark(pen, mark, side / 2, side / 2 - 1, side * 0.15, look === 'paper' ? '#5d52a4' : '#ffffff');
  });

/** Draws the red dot on a button that leads to something new. */
export function paintRedDot(pen: Pen, x: number, y: number, radius: number): void {
  shadowed(pen, { color: faded('#78142f', 0.5), blur: 3, down: 1 }, () => {
    pen.fillStyle = '#ffffff';
    pen.fill(circle(x, y, radius));
  });
  // The centre lies up and to the left, which puts the bright spot there. The factor 1.3 still
  // covers the far edge of the red disc, about 1.23 radii away.
  pen.fillStyle = roundGradient(pen, [x - radius * 0.25, y - radius * 0.35], radius * 1.3, ['#ff9aa6', '#f2476a', '#d42a55']);
  pen.fill(circle(x, y, radius * 0.8));
}

export function paintLock(pen: Pen, x: number, y: number, radius: number): void {
  pen.fillStyle = roundGradient(pen, [x, y], radius, [faded('#1e1d38', 0.86), faded('#1e1d38', 0.7)]);
  pen.fill(circle(x, y, radius));
  pen.lineWidth = 1.6;
  pen.strokeStyle = gold(pen, [x - radius, y - radius, 2 * radius, 2 * radius]);
  pen.stroke(circle(x, y, radius));
  drawGlyph(pen, 'padlock', x, y - radius * 0.06, radius * 1.15, ['#fff3d2', '#e6c88f', '#b98f52']);
}

/** An arrow head with soft corners. */
export const arrow = (width: number, height: number, stops: readonly string[]): Recipe =>
  sketch(width, height, pen => {
    // The fourth point is a notch in the left side, 34% of the width in; without it the head would
    // be a plain triangle.
    const body = polygon([
      [width * 0.12, height * 0.12],
      [width * 0.88, height / 2],
      [width * 0.12, height * 0.88],
      [width * 0.34, height / 2],
    ]);
    shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 4, down: 2 }, () => {
      pen.fillStyle = downwards(pen, [0, 0, width, height], stops);
      pen.fill(body);
    });
    pen.lineWidth = 1.5;
    pen.strokeStyle = '#b98f52';
    pen.stroke(body);
  });
