/** The first two pictures that a player sees: the logo on white, and the health advice. */
import { blurred, picture, type Pen } from '../draw/canvas';
import { faded, tones } from '../draw/colours';
import { crescent, spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import type { Recipes } from '../pack/recipe';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';
import { place } from './scenes';
import { cat, cats } from './scenes/things';

/** Draws the game's name between a moon with a cat and a line of stars. */
function logo(pen: Pen): void {
  // The moon is painted before the cat so that the cat stands in front of it.
  pen.fillStyle = gradient(pen, [60, 0], [190, 190], ['#fff0c8', '#f4cd85', '#d89a5c']);
  pen.fill(crescent(124, 100, 84));
  cat(pen, 138, 150, 0.52, cats.night);
  write(pen, 'Orvenna', 444, 84, { size: 112, font: fonts.serifBold, color: ['#a797f0', '#6b59c4', '#45387f'] });
  // Runs from clear to gold and back to clear, so the line fades out at both ends instead of
  // stopping abruptly.
  pen.fillStyle = gradient(pen, [240, 0], [650, 0], [faded('#d8b273', 0), '#d8b273', faded('#d8b273', 0)]);
  pen.fillRect(240, 146, 410, 1.6);
  pen.fillStyle = '#d8b273';
  // Sits on the middle of the line, as 240 + 410 / 2 = 445. The motto is centred on the same
  // value.
  pen.fill(spark(445, 147, 8));
  write(pen, '月 光 下 ， 有 人 在 等 谜 底', 445, 174, { size: 23, font: fonts.serifBold, color: '#8481ad' });
}

/**
 * Each row holds the two halves of one line, which are set on either side of the middle of the
 * picture.
 */
const advice = [
  ['抵制不良游戏', '拒绝盗版游戏'],
  ['注意自我保护', '谨防受骗上当'],
  ['适度游戏益脑', '沉迷游戏伤身'],
  ['合理安排时间', '享受健康生活'],
] as const;

export default {
  'healthAdvice/logo1.png': sketch(730, 204, logo),
  'healthAdvice/healthAdice.jpg': () =>
    picture(1600, 720, pen => {
      // The scenery is drawn first and then covered by a dark veil of 72 percent, which keeps the
      // pale writing readable over bright parts of the hill.
      const hill = place('moonHill', { blur: 5 });
      blurred(pen, 0, () => pen.drawImage(hill, 0, 0, 1600, 720));
      pen.fillStyle = faded('#191838', 0.72);
      pen.fillRect(0, 0, 1600, 720);
      // Takes a copy of the first two tones, so the shared list stays as it is.
      write(pen, '健康游戏忠告', 800, 190, { size: 52, font: fonts.serifBold, color: tones.goldLine.slice(0, 2) });
      pen.fillStyle = gradient(pen, [480, 0], [1120, 0], [faded('#e6c88f', 0), '#e6c88f', faded('#e6c88f', 0)]);
      pen.fillRect(480, 244, 640, 1.6);
      pen.fill(spark(800, 245, 10));
      // Rows follow at 316, 382, 448 and 514. The left half ends at 770 and the right one begins
      // at 830, an equal 30 points from the middle at 800, however long the words are.
      advice.forEach(([left, right], i) => {
        write(pen, left, 770, 316 + i * 66, { size: 32, font: fonts.serifBold, color: '#f1ebff', align: 'right' });
        write(pen, right, 830, 316 + i * 66, { size: 32, font: fonts.serifBold, color: '#f1ebff', align: 'left' });
      });
    }),
} satisfies Recipes;
