/** The goods by themselves; the screens put their frames behind them. Which ones there are: ../goods. */
import { goodFolder } from '../../src/core/tables/goodFolders';
import { shadowed, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, shape } from '../draw/curves';
import { gradient } from '../draw/light';
import { goods, pictureOf, type Icon } from '../goods';
import type { Recipe, Recipes } from '../pack/recipe';
import { broughtHome } from '../things/broughtHome';
import { presents } from '../things/presents';
import { sticker } from './recipes/board';
import { feather } from './recipes/feathers';
import { moonStone } from './recipes/goods';
import { drawEmoji, icon } from './recipes/icons';
import { sketch } from './recipes/sketch';
import { ticket } from './recipes/tickets';

/** A flat tin of tuna, opened at its ring. */
const tin = (size: number): Recipe =>
  sketch(size, size, pen => {
    pen.scale(size / 120, size / 120);
    shadowed(pen, { color: faded('#1e1846', 0.5), blur: 8, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [12, 0], [108, 0], ['#6f8fd8', '#a9c6ff', '#5a78c4', '#3f5aa6']);
      pen.fill(shape('M 12,48 L 12,82 C 12,96 34,104 60,104 C 86,104 108,96 108,82 L 108,48 Z'));
    });
    pen.fillStyle = '#eef4ff';
    pen.fill(shape('M 12,62 C 30,76 90,76 108,62 L 108,76 C 90,90 30,90 12,76 Z'));
    pen.fillStyle = gradient(pen, [12, 30], [108, 66], ['#ffffff', '#c9d2ec', '#98a4cc']);
    pen.fill(ellipse(60, 48, 48, 19));
    pen.fillStyle = gradient(pen, [20, 36], [100, 62], ['#ffd9c4', '#f0a58c']);
    pen.fill(ellipse(60, 49, 40, 14));
    drawEmoji(pen, 'fish', 60, 40, 46);
  });

/** A policeman's whistle on a short cord. */
const whistle = (size: number): Recipe =>
  sketch(size, size, pen => {
    pen.scale(size / 120, size / 120);
    pen.lineWidth = 5;
    pen.strokeStyle = gradient(pen, [10, 70], [40, 110], ['#c9bcff', '#6a58c0']);
    pen.stroke(shape('M 24,66 C 2,84 10,112 34,106 C 46,102 38,90 28,96'));
    shadowed(pen, { color: faded('#1e1846', 0.5), blur: 8, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [30, 20], [70, 104], ['#ffffff', '#d5dbf0', '#8d97c0', '#c9d2ec']);
      pen.fill(shape('M 42,34 L 112,34 L 112,54 L 84,56 C 88,82 70,100 48,98 C 26,96 14,76 20,58 C 24,44 32,36 42,34 Z'));
    });
    pen.fillStyle = '#4a4f78';
    pen.fill(shape('M 58,34 L 78,34 L 72,48 L 62,48 Z'));
    pen.fillStyle = gradient(pen, [34, 52], [66, 88], ['#a9b2d6', '#eef2ff']);
    pen.fill(circle(49, 70, 17));
    pen.fillStyle = faded('#ffffff', 0.85);
    pen.fill(ellipse(36, 54, 9, 4, -0.7));
  });

/** A button for clothes: four holes and a rim. */
const clothButton = (color: string, size: number): Recipe =>
  sketch(size, size, pen => {
    pen.scale(size / 120, size / 120);
    shadowed(pen, { color: faded('#1e1846', 0.5), blur: 8, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [24, 20], [96, 100], [mix(color, '#ffffff', 0.6), color, mix(color, '#14132c', 0.4)]);
      pen.fill(circle(60, 58, 44));
    });
    pen.lineWidth = 5;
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

const trifles = { ...broughtHome, ...presents };
export type Drawn = keyof typeof trifles;

const trifle = (name: Drawn, size: number): Recipe =>
  sketch(size, size, pen => {
    pen.scale(size / 120, size / 120);
    trifles[name](pen);
  });

const headOf = (hero: number, size: number): Recipe =>
  sketch(size, size, pen => pen.drawImage(sticker(hero)() as Picture, size * 0.05, 0, size * 0.9, size));

function drawn(look: Icon, size: number): Recipe {
  if (look === 'tuna') return tin(size);
  if (look === 'whistle') return whistle(size);
  if (typeof look === 'string') return icon(look, size);
  if ('drawn' in look) return trifle(look.drawn, size);
  if ('sticker' in look) return headOf(look.sticker, size);
  if ('button' in look) return clothButton(look.button, size);
  if ('feather' in look) return feather(look.feather, size);
  if ('ticket' in look) return ticket(look.ticket, look.sign, size);
  return moonStone(look.moonStone, size);
}

/** Goods in a folder of the game's own are never shown large. */
export default Object.fromEntries(
  Object.entries(goods).flatMap(([id, { icon }]): [string, Recipe][] => {
    const small: [string, Recipe] = [pictureOf(id), drawn(icon, 120)];
    return goodFolder(Number(id)) ? [small] : [small, [`res/image/goods/big/${id}.png`, drawn(icon, 240)]];
  }),
) satisfies Recipes;
