/** A moment with one hero: he stands before a place that is drawn already, and the air of that evening floats before him. */
import { apart, newPen, shadowed, type Pen } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, spark, type Point } from '../draw/curves';
import { lightRim } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { MoodName } from './face';
import type { OutfitName } from './outfits';
import { heroes } from './people';
import { drawPerson } from './portraits';
import type { Pose, Shown } from './puppet';

export interface Moment {
  /** The hero's number, 1 to 4. */
  hero: number;
  outfit: OutfitName;
  mood: MoodName;
  gesture?: keyof typeof gestures;
  air?: keyof typeof airs;
}

const gestures = {
  thinking: { pose: { nearArm: -9, nearForearm: 154 }, shown: { nearHand: 'pensive' } },
  greeting: { pose: { nearArm: -20, nearForearm: -138 }, shown: { nearHand: 'open' } },
  heart: { pose: { nearArm: -8, nearForearm: 136 }, shown: {} },
} satisfies Record<string, { pose: Pose; shown: Shown }>;

const airs = { lights: '#ffe2b8', snow: '#ffffff', petals: '#ffc4d4', rain: '#cfe0ff' } as const;

/** `at` is the middle of his upper edge. The moon shines on him from the left, a lamp from the right. */
export function drawHero(pen: Pen, { hero, outfit, mood, gesture }: Moment, { at, scale }: { at: Point; scale: number }): void {
  const man = newPen(pen.canvas.width, pen.canvas.height);
  man.translate(...at);
  man.scale(scale, scale);
  drawPerson(man, heroes[hero - 1]!, { outfit, mood, ...(gesture && gestures[gesture]) });
  lightRim(man.canvas, { alpha: 0.5, scale: 1.6 });
  lightRim(man.canvas, { color: colours.lamplight, alpha: 0.42, side: 1, width: 2, scale: 1.6 });
  shadowed(pen, { color: faded('#181636', 0.65), blur: 40 }, () => pen.drawImage(man.canvas, 0, 0));
}

export function drawAir(pen: Pen, air: keyof typeof airs = 'lights', seed = 1): void {
  const { width, height } = pen.canvas;
  const random = seededRandom(seed);
  const color = airs[air];
  for (let i = 0; i < (air === 'lights' ? 26 : 70); i++) {
    const [x, y, size] = [random() * width, random() * height, 2 + random() ** 3 * 12];
    pen.fillStyle = faded(color, 0.2 + random() * 0.45);
    if (air === 'rain') {
      pen.fillRect(x, y, 1.6, 14 + size * 6);
    } else if (air === 'petals') {
      apart(pen, () => {
        pen.translate(x, y);
        pen.rotate(random() * Math.PI);
        pen.scale(1, 0.5);
        pen.fill(circle(0, 0, size));
      });
    } else pen.fill(air === 'lights' && i % 5 === 0 ? spark(x, y, size * 1.6) : circle(x, y, size * 0.8));
  }
}
