/** Nose, mouth and blush in head units, and the moods that a face can show. */
import { blurred, clipped, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, circle, ellipse, inkLine, moved, polygon, smooth, type Line, type Warp } from '../draw/curves';
import type { BrowMood, EyeMood } from './eyes';
import { turned, type FaceLook } from './head';

/**
 * Paints nose, mouth and blush, and keeps the tables that the moods are made of. A mood names a
 * mouth and may add brows, a blush and the settings of the eyes. The functions here take a mouth
 * name or a kind of blush rather than a whole mood, so the caller has to pick the parts out. The
 * names are types taken from the tables, so a misspelt one fails when types are checked. All
 * positions pass through turned, which keeps these parts in line with the eyes.
 */
export interface Mood extends EyeMood {
  brows?: BrowMood;
  mouth: MouthName;
  blush?: keyof typeof blushes;
}

/** Faces of everybody. To add one, say how it differs from a calm one. */
export const moods = {
  calm: { mouth: 'calm' },
  smile: { lids: 0.94, brows: [-1, -1], mouth: 'smile', blush: 'light' },
  happy: { closed: 'smiling', brows: [-3, -3], mouth: 'laugh', blush: 'light' },
  sad: { lids: 0.78, brows: [-8, 4], gaze: [0, 2.4], mouth: 'sad', tears: true },
  angry: { lids: 0.86, brows: [6, -3], iris: 0.92, mouth: 'pressed' },
  shy: { lids: 0.8, brows: [-4, 1.5], gaze: [4, 2], mouth: 'coy', blush: 'deep' },
  surprised: { lids: 1.28, brows: [-9, -9], iris: 0.85, mouth: 'gasp' },
  annoyed: { lids: 0.6, brows: [2, 0], gaze: [5, 0.5], mouth: 'wry' },
  awkward: { lids: 0.92, brows: [-5, 2], gaze: [5, 0], mouth: 'wavy', blush: 'light' },
  scared: { lids: 1.16, brows: [-11, 1], iris: 0.74, mouth: 'wavy' },
  delighted: { lids: 1.18, brows: [-8, -8], iris: 1.06, mouth: 'laugh', blush: 'light' },
  crying: { closed: 'pressed', brows: [-9, 3], mouth: 'wail', tears: true },
  tired: { lids: 0.48, brows: [-2, 4], gaze: [0, 1.5], mouth: 'sad' },
  wronged: { lids: 0.86, brows: [-10, 3], gaze: [-3, 1], mouth: 'pout', blush: 'light' },
  helpless: { closed: 'asleep', brows: [-6, 2], mouth: 'wry' },
  speechless: { lids: 0.5, brows: [1, 1], mouth: 'flat' },
  puzzled: { brows: [-3, -7], gaze: [-2, -1], mouth: 'murmur' },
  tipsy: { lids: 0.52, brows: [-4, 1], gaze: [2, 0], mouth: 'laugh', blush: 'deep' },
  thinking: { lids: 0.94, brows: [1, -3], gaze: [-4, -3.5], mouth: 'coy' },
  proud: { closed: 'smiling', brows: [1, -3], mouth: 'smile' },
  determined: { lids: 0.94, brows: [4, -3], mouth: 'firm' },
  cheeky: { closed: 'pressed', wink: true, brows: [-2, -5], mouth: 'laugh', blush: 'light' },
} satisfies Record<string, Mood>;

/**
 * Follows the table, so a new mood is a valid name at once.
 */
export type MoodName = keyof typeof moods;

export function drawNose(pen: Pen, { skin, woman, mole, length = 0 }: FaceLook): void {
  // A longer face moves the nose by 0.3 of the length and the mouth by 0.6, so the space between
  // them grows too. A length of 10 puts a man's tip at 157 and his mouth at 180.
  const tip = (woman ? 150 : 154) + length * 0.3;
  blurred(pen, 2, () => {
    pen.fillStyle = faded(skin.dark, 0.6);
    pen.fill(polygon(`3,118 8,${tip - 12} 9,${tip - 1} 1,${tip + 4} -1,${tip - 6}`, turned));
  });
  inkLine(pen, `-6,${tip - 3} -4,${tip + 1.5} 1,${tip + 2.6} 6,${tip + 0.5}`, 2.2, mix(skin.line, skin.deep, 0.35), { warp: turned });
  if (!woman) inkLine(pen, `-6,${tip - 26} -7.5,${tip - 14} -8,${tip - 6}`, 1.4, faded(skin.line, 0.4), { warp: turned });
  pen.fillStyle = faded('#ffffff', 0.75);
  pen.fill(ellipse(...turned(-1, tip - 6), 1.5, 2.8));
  // Leaves here without a mole, so anything that all noses need has to be drawn above.
  if (!mole) return;
  pen.fillStyle = '#7a4450';
  pen.fill(circle(...turned(...mole), 1.6));
}

/** Closed lips are one line; an open mouth has an upper and a lower one. */
type Mouth = { lips: Line } | { upper: Line; lower: Line; teeth?: boolean };

/** Around 0,0, the middle of the closed lips. */
export const mouths = {
  calm: { lips: '-14,-1 -6,0.8 0,0 6,0.8 14,-1.2' },
  faint: { lips: '-15.5,-3 -7,0.7 0,1.2 7,0.7 15.5,-3.3' },
  smile: { lips: '-17,-4.4 -8,0.8 0,1.8 8,0.8 17,-4.8' },
  sad: { lips: '-13,3 -6,0.2 0,-0.6 6,0.2 13,3.2' },
  pressed: { lips: '-14,3 -6,-0.3 0,0.2 7,-0.3 14,2.6' },
  coy: { lips: '-10,-1 -4.5,1.6 0,-0.6 4.5,1.6 10,-1.4' },
  wry: { lips: '-14,2.4 -6,0.6 2,-0.4 8,-1.4 13,-3.4' },
  firm: { lips: '-13,-1.4 -6,0.4 0,0.2 6,0.2 13,-2.4' },
  flat: { lips: '-11,0 -4,0.3 4,0 11,0.3' },
  wavy: { lips: '-14,1 -9,-1.8 -4,1.4 1,-1.6 6,1.4 11,-1.4 14,0.4' },
  pout: { lips: '-8,2.8 -4,-0.4 0,-1.4 4,-0.4 8,2.8' },
  wail: { upper: '-13,6 -7,-2 0,-3.4 7,-2 13,6', lower: '13,6 8,9 0,8 -8,9 -13,6' },
  laugh: { upper: '-17,-4 -8,-0.6 0,0 8,-0.6 17,-4', lower: '17,-4 12,8 0,13.5 -12,8 -17,-4', teeth: true },
  gasp: { upper: '-7,2 -4,-3 0,-4 4,-3 7,2', lower: '7,2 5,9 0,11.5 -5,9 -7,2' },
  /** For talking, between these two and the closed mouth. */
  speak: { upper: '-11,0 -5,-1.6 0,-1 5,-1.6 11,0', lower: '11,0 7,6.5 0,8.5 -7,6.5 -11,0', teeth: true },
  murmur: { upper: '-9,0 -4,-0.6 0,-0.2 4,-0.6 9,0', lower: '9,0 5,3.2 0,4 -5,3.2 -9,0' },
} satisfies Record<string, Mouth>;

export type MouthName = keyof typeof mouths;

export function drawMouth(pen: Pen, { woman, skin, length = 0 }: FaceLook, name: MouthName): void {
  // Moves a mouth from its own 0,0 to its place in the face. A woman's is narrower, so the corner
  // of a smile goes from 17 to about 14.3, while heights stay the same.
  const warp: Warp = (x, y) => turned(x * (woman ? 0.84 : 1), (woman ? 171 : 174) + length * 0.6 + y);
  const ink = mix(skin.line, '#5b2a3c', 0.45);
  // The wider type lets teeth be asked for below, though entries such as gasp don't have it.
  const mouth: Mouth = mouths[name];
  if ('lips' in mouth) {
    const red = woman ? '#f0828c' : '#e59a98';
    // Colour goes on softly first, so that the line between the lips stays sharp on top of it.
    blurred(pen, 1.1, () => {
      pen.fillStyle = faded(red, woman ? 0.75 : 0.32);
      // The lower lip: along the mouth line from left to right, then back through three points
      // beneath it. It follows the corners of whichever mouth is shown.
      pen.fill(polygon([...smooth(mouth.lips), [8, 5.4], [0, 7.4], [-8, 5.4]], warp));
      pen.fillStyle = faded(red, woman ? 0.55 : 0.18);
      pen.fill(polygon('-10,-0.4 -3.5,-3.6 0,-2.6 3.5,-3.6 10,-0.4 0,1', warp));
    });
    inkLine(pen, mouth.lips, 2.3, ink, { start: 0.25, end: 0.25, warp });
    inkLine(pen, '-5,10 0,11 5,10', 1.5, faded(skin.deep, 0.85), { warp });
    return;
  }
  // The upper line runs from left to right and the lower one back, with shared corners: a laugh
  // turns at 17,-4 and closes at -17,-4. A new open mouth has to keep this order, or its outline
  // would cross itself.
  const inside = blob([mouth.upper, mouth.lower], warp);
  pen.fillStyle = '#8d3448';
  pen.fill(inside);
  clipped(pen, inside, () => {
    pen.fillStyle = '#ee8488';
    // The tongue reaches down to 18, deeper than the lowest mouth at 13.5, and the clip trims it.
    // It starts at 5.5 in the middle, so a murmur, 4 deep, shows none.
    pen.fill(polygon(smooth('-14,9 0,5.5 14,9 14,18 -14,18'), warp));
    // This ends the clipped part alone. The outlines after it are drawn for mouths without teeth
    // too.
    if (!mouth.teeth) return;
    pen.fillStyle = '#ffffff';
    // The teeth are a strip 3.4 high that hangs from the upper lip, a little narrower at its lower
    // edge.
    pen.fill(polygon([...smooth(mouth.upper), ...smooth(moved(mouth.upper, (x, y) => [x * 0.9, y + 3.4])).toReversed()], warp));
  });
  inkLine(pen, mouth.upper, 2.2, ink, { start: 0.3, end: 0.3, warp });
  inkLine(pen, mouth.lower, 1.5, ink, { warp });
}

/**
 * Opacity of the colour on the cheeks.
 */
export const blushes = { light: 0.22, deep: 0.5 } as const;

export function drawBlush(pen: Pen, { skin }: FaceLook, kind: keyof typeof blushes): void {
  for (const side of [-1, 1]) {
    const [x, y] = turned(side * 40, 145);
    blurred(pen, 6, () => {
      pen.fillStyle = faded(skin.blush, blushes[kind]);
      // The far cheek is narrower, 12 instead of 17, since the head is turned away on that side.
      pen.fill(ellipse(x, y, side < 0 ? 12 : 17, 9));
    });
    // Three slanted strokes on each cheek, outside the blur so that they stay crisp. Their offsets
    // are added after turning: for dx = -6 a stroke goes from 4 to 8 left of the middle while it
    // falls by 7.
    if (kind === 'deep')
      for (const dx of [-6, 0, 6])
        inkLine(pen, `${x + dx + 2},${y - 3.5} ${x + dx - 2},${y + 3.5}`, 1.5, faded('#e8646f', 0.75), { start: 0.6 });
  }
}
