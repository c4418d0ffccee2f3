/** Pictures for the stories and voices of a card. */
import { blurred, shadowed, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, polygon, roundRect, shape, spark } from '../draw/curves';
import { gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { heroes } from '../figures/people';
import { roundPortrait } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintBall, paintLock } from './recipes/buttons';
import { sequence } from './recipes/motion';
import { mask, paintPaper } from './recipes/panels';
import { downwards, gold, sketch, type Box } from './recipes/sketch';

const operation = 'chuyouNew/heroFoster/cardOperation';
const folder = `${operation}/card_voice`;

/** A lantern with the speaker's face. The light in its glass sinks as the clip plays. */
const lantern = (hero: number): Recipe => {
  // Has the same width and height as the picture pro.png below, 73 by 244. Change both together,
  // or the light no longer fits the glass.
  const glass: Box = [23, 38, 73, 244];
  return sketch(120, 300, pen => {
    const body = roundRect(9, 26, 101, 266, 50);
    // Both outlines go into one path, so that the even-odd fill below leaves the glass as a
    // transparent hole. With the default rule the opening could be filled as well.
    body.addPath(roundRect(...glass, 36));
    shadowed(pen, { color: faded('#080717', 0.8), blur: 8, down: 3 }, () => {
      pen.fillStyle = gradient(pen, [0, 20], [120, 300], ['#6f66b4', '#37336a', '#575094', '#2a2756']);
      pen.fill(body, 'evenodd');
    });
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, [9, 26, 101, 266]);
    pen.stroke(roundRect(9, 26, 101, 266, 50));
    pen.lineWidth = 1.4;
    pen.stroke(roundRect(...glass, 36));
    pen.fillStyle = faded('#ffffff', 0.16);
    pen.fill(roundRect(31, 74, 9, 176, 5));
    // Seven marks down the right side, from y = 86 to y = 242 in steps of 26. Odd ones are 7 long
    // and even ones 11.
    for (let i = 1; i < 8; i++) {
      pen.fillStyle = faded('#ffe9b8', 0.5);
      pen.fillRect(84, 60 + i * 26, i % 2 ? 7 : 11, 1.4);
    }
    // Heroes are numbered from 1 but the list starts at 0, and the exclamation mark switches off
    // the check for a missing entry, so the number must exist in the list. The portrait comes last
    // and covers the top of the lantern.
    pen.drawImage(roundPortrait(heroes[hero - 1]!, { size: 76, mood: 'smile' }), 21, 0);
  });
};

/** Draws the waves that move while the hero speaks. */
function waves(pen: Pen, moment: number): void {
  const [width, height] = [610, 330];
  // The drawing below is laid out on 610 by 330. Scaled to a width of 458, its height becomes
  // about 248, which matches the frame size given to sequence.
  pen.scale(458 / width, 458 / width);
  // The generator starts from the same seed in each frame, so a mote keeps its place, size and
  // phase from frame to frame. The order and number of the calls matter: one more call in the loop
  // would move the motes after it.
  const random = seededRandom(5);
  // The speeds are whole numbers, so a line at moment 1 looks as it did at moment 0 and the loop
  // closes without a jump. A positive speed sends the wave to the left, a negative one to the
  // right.
  for (const [lift, tall, speed, color, thick] of [
    [292, 15, 1, '#8f7df5', 3],
    [300, 22, -1, '#cbb6ff', 1.6],
    [286, 10, 2, '#ffd9a8', 1.2],
    [34, 8, -1, '#8f7df5', 1.4],
    [28, 12, 1, '#cbb6ff', 1],
  ] as const) {
    const line = Array.from({ length: 62 }, (_, i): readonly [number, number] => {
      const x = 6 + (i / 61) * (width - 12);
      // The first sine is 0 at both ends, so the line starts and ends at its resting height. The
      // second factor moves between 0.3 and 1 and lets the swell breathe.
      const swell = Math.sin((i / 61) * Math.PI) * (0.65 + 0.35 * Math.sin(i * 0.4 + moment * Math.PI * 2));
      return [x, lift + Math.sin(i * 0.34 + speed * moment * Math.PI * 2) * tall * swell];
    });
    pen.strokeStyle = gradient(
      pen,
      [0, 0],
      [width, 0],
      [faded(color, 0), [0.3, faded(color, 0.75)], [0.7, faded(color, 0.75)], faded(color, 0)],
    );
    pen.lineWidth = thick;
    pen.beginPath();
    for (const [i, at] of line.entries())
      if (i) pen.lineTo(...at);
      else pen.moveTo(...at);
    pen.stroke();
  }
  for (let i = 0; i < 26; i++) {
    // The remainder brings a mote back to the bottom after it reaches the top. With moment 0.75
    // and a random phase of 0.5, way is 0.25, seen is 0.5 and y is 240.
    const way = (moment + random()) % 1;
    // Falls to 0 at both ends of the way, so the leap from top to bottom is invisible.
    const seen = Math.sin(way * Math.PI) ** 2;
    // The third power favours small values: sizes run from 1.4 to 7.4, but large motes are rare.
    const [x, y, size] = [150 + random() * 440, height - 30 - way * 240, 1.4 + random() ** 3 * 6];
    pen.fillStyle = faded(i % 3 ? '#e6dcff' : '#ffe2a8', 0.55 * seen);
    pen.fill(i % 4 ? circle(x, y, size * 0.6) : spark(x, y, size * 1.5));
  }
}

/**
 * The names for the waves step by three: i = 0 gives 2, i = 1 gives 5 and i = 49 gives 149. There
 * are 50 frames, although the numbers go much higher.
 */
export default {
  [`${operation}/polt_plate.png`]: sketch(461, 72, pen => {
    paintPaper(pen, [3, 2, 455, 64], 18);
    pen.fillStyle = gradient(pen, [0, 0], [26, 0], ['#8f7df5', '#cbb6ff']);
    pen.fill(spark(24, 34, 9));
  }),
  [`${operation}/polt_lock.png`]: sketch(52, 52, pen => paintLock(pen, 26, 25, 22)),
  [`${operation}/img_start.png`]: sketch(52, 52, pen => {
    paintBall(pen, 26, 25, 22, 'violet');
    pen.fillStyle = '#ffffff';
    // The middle of the triangle's three corners is about 26,25, the centre of the ball, so the
    // sign looks balanced although its box sits further right.
    pen.fill(polygon('20,15 37,25 20,35'));
  }),
  ...Object.fromEntries([1, 2, 3, 4].map((hero): [string, Recipe] => [`${folder}/play_${hero}.png`, lantern(hero)])),
  [`${folder}/pro.png`]: sketch(73, 244, pen => {
    pen.fillStyle = downwards(pen, [0, 0, 73, 244], ['#fff6d8', '#ffd28f', '#e8a0c0', '#9a86f0']);
    pen.fillRect(0, 0, 73, 244);
    blurred(pen, 6, () => {
      pen.fillStyle = faded('#ffffff', 0.4);
      // The streak starts above the picture and ends below it, so its blurred ends are cut off and
      // the shine runs through the full height.
      pen.fill(shape('M 20,-10 L 38,-10 L 32,254 L 24,254 Z'));
    });
  }),
  [`${folder}/ground.png`]: sketch(120, 120, pen => {
    pen.fillStyle = faded('#0f0e24', 0.9);
    pen.fill(roundRect(3, 3, 114, 114, 24));
    pen.lineWidth = 1.6;
    pen.strokeStyle = gold(pen, [3, 3, 114, 114]);
    pen.stroke(roundRect(3, 3, 114, 114, 24));
  }),
  [`${folder}/card_mask.png`]: mask(80, 80, 22),
  ...sequence(
    Array.from({ length: 50 }, (_, i) => `res/anim/card_dream/yuyinka/yuyinka_${2 + 3 * i}.png`),
    [458, 248],
    waves,
  ),
} satisfies Recipes;
