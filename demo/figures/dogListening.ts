/** A dog that sits and tilts its head, from the front. 0,0 is the ground below it, and it is 200 high. */
import { turnedAt, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, ellipse, inkLine, ribbon, shape } from '../draw/curves';
import { gradient } from '../draw/light';
import { coat, hairs, round, tuft } from './fur';
import { soft, twice } from './moonCatHead';
import type { Tones } from './tones';

/**
 * Paints the dog from back to front, with the body first and the head last, so later shapes cover
 * the joins of earlier ones. One colour is mixed into four tones that both halves share. Shapes
 * that come in pairs are written once and multiply x by the side they are given. The head is drawn
 * round a 0,0 of its own and gets its place and tilt in dogListening, so its numbers don't compare
 * with those of the body.
 */
const tonesOf = (color: string): Tones => ({
  light: mix(color, '#ffffff', 0.42),
  base: color,
  dark: mix(color, '#2a1c48', 0.42),
  line: mix(color, '#1d1638', 0.72),
});

function drawBody(pen: Pen, tones: Tones): void {
  const tail = '34,-14 62,-18 80,-38 78,-62';
  // The tail narrows from 11 to 6 as t goes from 0 to 1, and the tuft covers its end. It comes
  // first because the trunk has to hide its root at 34,-14.
  coat(pen, [ribbon(tail, t => 11 - 5 * t), tuft([79, -52], -100, 24, 15)], { tones, span: [-70, 0] });
  twice(side => coat(pen, [ellipse(side * 42, -7, 21, 10)], { tones, span: [-20, 8] }));
  const trunk = round('-30,-122 0,-128 30,-122 47,-80 57,-34 46,-5 0,-2 -46,-5 -57,-34 -47,-80');
  coat(pen, [trunk], { tones, span: [-130, 10] }, () => {
    soft(pen, ellipse(0, -84, 25, 38), faded('#ffffff', 0.5), 8);
    soft(pen, ellipse(0, -116, 40, 12), faded(tones.dark, 0.6), 6);
    twice(side => soft(pen, ellipse(side * 52, -26, 12, 34), faded(tones.dark, 0.45), 7));
    // An angle of PI / 2 points down. At x = 45 it is 0.5 less, so the hairs fan outwards from the
    // middle of the chest.
    hairs(pen, [-46, -112, 92, 80], x => Math.PI / 2 - x / 90, { count: 34, length: [8, 18], color: tones.dark, alpha: 0.36, seed: 4 });
  });
  // Paws, leg lines and toes follow the trunk, or its coat would cover them.
  twice(side => {
    coat(pen, [ellipse(side * 17, -6, 17, 9.5)], { tones, span: [-18, 8], line: 1.8 });
    inkLine(pen, `${side * 32},-70 ${side * 31},-40 ${side * 32},-12`, 2.6, faded(tones.line, 0.85), { end: 0.8 });
    for (const toe of [12, 21]) inkLine(pen, `${side * toe},-9 ${side * toe},-1`, 1.8, faded(tones.line, 0.7), { start: 0.3 });
  });
  inkLine(pen, '0,-58 0,-34 0,-6', 2.8, faded(tones.line, 0.85), { end: 0.8 });
}

function drawHead(pen: Pen, tones: Tones): void {
  const skull = round('0,-76 32,-71 50,-46 47,-18 30,6 0,15 -30,6 -47,-18 -50,-46 -32,-71');
  // The three tufts fan out at -114, -84 and -60 degrees. Their roots at y = -72 lie just below
  // the top of the skull, so no gap shows.
  const top = [-8, 2, 10].map(x => tuft([x, -72], -90 + x * 3, 16, 12, 0.3));
  coat(pen, [...top, skull], { tones, span: [-80, 20] }, () => {
    soft(pen, ellipse(0, -52, 9, 30), faded('#ffffff', 0.6), 6);
    soft(pen, ellipse(0, -6, 27, 19), faded('#fffaf4', 0.92), 5);
    twice(side => soft(pen, ellipse(side * 33, -12, 10, 6), faded('#ff97a0', 0.4), 4));
    // These hairs point away from 0,-30, a spot between the eyes.
    hairs(pen, [-44, -70, 88, 60], (x, y) => Math.atan2(y + 30, x), {
      count: 26,
      length: [6, 12],
      color: tones.dark,
      alpha: 0.34,
      seed: 6,
    });
  });
  // The ears are a step darker than the head: their light is its base, and their base is halfway
  // to its dark. The copy leaves the shared tones as they were.
  const ears: Tones = { ...tones, light: tones.base, base: mix(tones.base, tones.dark, 0.5) };
  twice(side =>
    coat(
      pen,
      [
        blob([
          `${side * 26},-72 ${side * 52},-78 ${side * 66},-50`,
          `${side * 66},-50 ${side * 76},-14 ${side * 60},8`,
          `${side * 60},8 ${side * 46},-2 ${side * 44},-28`,
          `${side * 44},-28 ${side * 40},-52 ${side * 26},-72`,
        ]),
      ],
      { tones: ears, span: [-76, 10] },
    ),
  );
  // The two white glints are offset without the side factor, so the light falls from the same
  // direction in both eyes.
  twice(side => {
    pen.fillStyle = gradient(pen, [0, -44], [0, -24], ['#2a1830', '#6a3f48']);
    pen.fill(ellipse(side * 20, -33, 7.6, 9.4));
    pen.fillStyle = '#ffffff';
    pen.fill(ellipse(side * 20 - 2.4, -37, 2.8, 3.2));
    pen.fill(ellipse(side * 20 + 2.6, -29, 1.4, 1.6));
    inkLine(pen, `${side * 12},-49 ${side * 20},-53 ${side * 28},-49`, 2.6, faded(tones.line, 0.6), { start: 0.2 });
    inkLine(pen, `0,-2 ${side * 5},5 ${side * 14},2`, 2.4, '#4a2c3c', { start: 1 });
  });
  // This line starts at y = -12, inside the nose, which is painted afterwards and hides its upper
  // end.
  inkLine(pen, '0,-12 0,-6 0,-1', 2.2, '#4a2c3c', { start: 1, end: 1 });
  pen.fillStyle = gradient(pen, [-8, -22], [8, -8], ['#7a6478', '#2c1c30']);
  pen.fill(shape('M -10,-18 Q -10,-23 0,-23 Q 10,-23 10,-18 Q 8,-10 0,-9 Q -8,-10 -10,-18 Z'));
}

export function dogListening(pen: Pen, color: string): void {
  const tones = tonesOf(color);
  drawBody(pen, tones);
  turnedAt(pen, [0, -126], -16, () => drawHead(pen, tones));
}
