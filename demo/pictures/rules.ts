/** Pictures with the rules of a screen, shown behind its question mark. */
import { newPen, type Picture } from '../draw/canvas';
import { spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintWordArt, write } from './recipes/letters';
import { paintSheet } from './recipes/panels';
import { rules, type Rules } from '../rules';
import { behind } from './scenes';

/** The longest line of rules that fits the sheet, in points. */
const LINE = 940;

function draw({ title, at, lines }: Rules): Picture {
  const pen = newPen(1560, 720);
  // The scene goes down first, then the sheet over it, then title and lines.
  pen.drawImage(behind(at), 0, 0);
  paintSheet(pen, [230, 130, 1100, 500]);
  paintWordArt(pen, title, 780, 128, 66);
  // Up to four lines keep a distance of 92. Five get 80, so that longer lists still fit.
  const gap = Math.min(92, 400 / lines.length);
  lines.forEach((line, i) => {
    // The lines are centred on 400: three of them sit at 308, 400 and 492.
    const y = 400 + (i - (lines.length - 1) / 2) * gap;
    pen.fillStyle = gradient(pen, [0, y - 12], [0, y + 12], ['#f4cd85', '#c98f4e']);
    pen.fill(spark(322, y, 12));
    write(pen, line, 350, y, { size: 28, font: fonts.sans, align: 'left' });
    // The width is measured with the font the pen has after writing. A line that is too long makes
    // the recipe fail instead of giving a picture with text beyond the sheet.
    if (pen.measureText(line).width > LINE) throw new Error(`a line of the rules leaves the sheet: ${line}`);
  });
  return pen.canvas;
}

/**
 * Drawing waits until a recipe is run, so an overlong line is reported then and not on import.
 */
export default Object.fromEntries(
  Object.entries(rules).map(([form, each]): [string, Recipe] => [`res/image/rule_resource/${form}.jpg`, () => draw(each)]),
) satisfies Recipes;
