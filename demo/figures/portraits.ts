/**
 * Still pictures of people, for whoever draws a screen:
 *
 *     'mainRoom/1.png': () => roundPortrait(heroines[0], { size: 90 }),
 */
import { apart, clipped, newPen, shadowed, type Pen, type Picture } from '../draw/canvas';
import { faded, tones } from '../draw/colours';
import { circle } from '../draw/curves';
import { gradient } from '../draw/light';
import type { MoodName } from './face';
import { faceOf, figure, figureSize } from './figure';
import type { OutfitName } from './outfits';
import type { Person } from './people';
import { drawPuppet, mirrored, type Pose, type Shown } from './puppet';

interface Sitting {
  mood?: MoodName;
  outfit?: OutfitName;
  /** What other slots show, and how the arms are held. */
  shown?: Shown;
  pose?: Pose;
}

/** Draws a person where the pen stands: 0,0 is the middle of the upper edge, 676 by 1000 points lie below it. */
export function drawPerson(pen: Pen, person: Person, { mood = 'calm', outfit = person.outfits[0]!, shown, pose }: Sitting = {}): void {
  const drawn = figure(person, outfit);
  const posed = { shown: { ...faceOf(mood), ...shown }, ...(pose && { pose }) };
  if (person.looks === 'left') drawPuppet(pen, drawn, posed);
  else
    drawPuppet(pen, mirrored(drawn), {
      ...posed,
      ...(pose && { pose: Object.fromEntries(Object.entries(pose).map(([bone, turn]) => [bone, -turn])) }),
    });
}

interface Frame extends Sitting {
  width: number;
  height: number;
  /** How many points of the figure fit into the width, and which point of it is at the top. */
  across?: number;
  top?: number;
}

/** As much of a person as the frame shows, on nothing. Usually the whole figure. */
export function standing(person: Person, { width, height, across = figureSize.width, top = 0, ...sitting }: Frame): Picture {
  const pen = newPen(width, height);
  const scale = width / across;
  pen.translate(width / 2, 0);
  pen.scale(scale, scale);
  pen.translate(0, -top);
  drawPerson(pen, person, sitting);
  return pen.canvas;
}

/** Head and shoulders. */
export const bust = (person: Person, { width, height, ...sitting }: Frame): Picture =>
  standing(person, { width, height, across: 268, top: person.face.woman ? 62 : 20, ...sitting });

/** A head on lavender in a golden ring. */
export function roundPortrait(person: Person, { size, ring = 0.035, ...sitting }: Sitting & { size: number; ring?: number }): Picture {
  const pen = newPen(size, size);
  const middle = size / 2;
  const line = size * ring;
  const disc = circle(middle, middle, middle - line * 1.4);
  shadowed(pen, { color: faded('#14132c', 0.4), blur: line, down: line * 0.4 }, () => {
    pen.fillStyle = tones.violet[0];
    pen.fill(disc);
  });
  clipped(pen, disc, () => {
    pen.fillStyle = gradient(pen, [0, 0], [0, size], ['#c9bff6', '#8d82cc', '#5d5598']);
    pen.fillRect(0, 0, size, size);
    apart(pen, () => {
      pen.scale(size / 276, size / 276);
      pen.translate(138, person.face.woman ? -54 : -12);
      drawPerson(pen, person, sitting);
    });
  });
  pen.strokeStyle = gradient(pen, [0, 0], [size, size], tones.goldLine);
  pen.lineWidth = line;
  pen.stroke(disc);
  return pen.canvas;
}
