/** The pictures of all goods, without the frames of the screens. The goods are listed in ../goods. */
import { goodFolder } from '../../src/core/tables/goodFolders';
import { mix } from '../draw/colours';
import { circle, ellipse, shape } from '../draw/curves';
import { gradient } from '../draw/light';
import { goods, pictureOf, type Icon } from '../goods';
import type { Recipe, Recipes } from '../pack/recipe';
import { broughtHome } from '../things/broughtHome';
import { coatScraps } from '../things/coatScraps';
import { foundIndoors } from '../things/foundIndoors';
import { foundOutside } from '../things/foundOutside';
import { foundPapers } from '../things/foundPapers';
import { givenBack } from '../things/givenBack';
import { presents } from '../things/presents';
import { body } from '../things/goodsDrawing';
import { feather } from './recipes/feathers';
import { moonStone } from './recipes/goods';
import { drawOutlined, icon } from './recipes/icons';
import { sketch } from './recipes/sketch';
import { ticket } from './recipes/tickets';

/** An open tin of tuna. */
const tin = (size: number): Recipe =>
  sketch(size, size, pen => {
    // All coordinates below belong to a square of 120 points. The scale fits them to the wanted
    // size, so at 240 everything doubles, line widths included.
    pen.scale(size / 120, size / 120);
    const line = '#33447c';
    const side = shape('M 12,48 L 12,82 C 12,96 34,104 60,104 C 86,104 108,96 108,82 L 108,48 Z');
    body(pen, side, ['#a9c6ff', '#7d9de6', '#3f5aa6'], line, () => {
      pen.fillStyle = '#eef4ff';
      pen.fill(shape('M 12,62 C 30,76 90,76 108,62 L 108,76 C 90,90 30,90 12,76 Z'));
    });
    // The lid's opening has the same width as the side, 12 to 108, and is drawn after it to hide
    // the straight upper edge. The fish comes last, on top of the tuna.
    body(pen, ellipse(60, 48, 48, 19), ['#ffffff', '#c9d2ec', '#98a4cc'], line);
    body(pen, ellipse(60, 49, 40, 14), ['#ffd9c4', '#f0a58c'], '#8a5560');
    drawOutlined(pen, 'fish', 60, 40, 46);
  });

/** A button for clothes, with a rim and four holes. */
const clothButton = (color: string, size: number): Recipe =>
  sketch(size, size, pen => {
    pen.scale(size / 120, size / 120);
    // All shades derive from the one given colour, so a new button needs no palette of its own.
    const [light, dark] = [mix(color, '#ffffff', 0.6), mix(color, '#14132c', 0.4)];
    body(pen, circle(60, 58, 44), [light, color, dark], mix(color, '#1e1846', 0.65));
    pen.lineWidth = 5;
    // The groove runs from dark to light, against the light-to-dark face, and so looks pressed in.
    pen.strokeStyle = gradient(pen, [24, 20], [96, 100], [mix(color, '#14132c', 0.3), mix(color, '#ffffff', 0.7)]);
    pen.stroke(circle(60, 58, 32));
    pen.fillStyle = mix(color, '#14132c', 0.65);
    for (const [x, y] of [
      [50, 48],
      [70, 48],
      [50, 68],
      [70, 68],
    ] as const)
      pen.fill(circle(x, y, 5.5));
  });

/** All drawings that goods can name. */
export const drawings = { ...broughtHome, ...foundPapers, ...foundOutside, ...foundIndoors, ...presents, ...givenBack, ...coatScraps };
/**
 * The names come from the merged record itself, so the compiler rejects a name that has no
 * drawing. If two of the merged modules used the same name, the later one would win.
 */
export type Drawn = keyof typeof drawings;

const drawing = (name: Drawn, size: number): Recipe =>
  sketch(size, size, pen => {
    pen.scale(size / 120, size / 120);
    drawings[name](pen);
  });

/**
 * Turns the look of a good into a recipe. The tuna must be tested before the other strings, or it
 * would go to icon like an emoji. The remaining looks are told apart by the property they carry,
 * and the last line takes what is left, a moon stone; a new kind of look needs its own test above
 * it.
 */
function drawn(look: Icon, size: number): Recipe {
  if (look === 'tuna') return tin(size);
  if (typeof look === 'string') return icon(look, size);
  if ('drawn' in look) return drawing(look.drawn, size);
  if ('button' in look) return clothButton(look.button, size);
  if ('feather' in look) return feather(look.feather, size);
  if ('ticket' in look) return ticket(look.ticket, look.sign, size);
  return moonStone(look.moonStone, size);
}

/** Goods with a folder of their own are never shown large. */
export default Object.fromEntries(
  Object.entries(goods).flatMap(([id, { icon }]): [string, Recipe][] => {
    // A good without a folder gives two entries, at 120 and 240 points; one with a folder gives
    // the small one alone. The keys of goods are strings, hence the conversion to a number.
    const small: [string, Recipe] = [pictureOf(id), drawn(icon, 120)];
    return goodFolder(Number(id)) ? [small] : [small, [`res/image/goods/big/${id}.png`, drawn(icon, 240)]];
  }),
) satisfies Recipes;
