/** The goods by themselves; the screens put their frames behind them. Names and descriptions: translation.json/goods.json. */
import { shadowed } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, shape } from '../draw/curves';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { moonStone } from './recipes/goods';
import { drawEmoji, icon, type Emoji } from './recipes/icons';
import { sketch } from './recipes/sketch';

const goods: Record<number, Emoji> = {
  // gifts
  150001: 'rose',
  150002: 'cookie',
  150003: 'hot-beverage',
  150004: 'optical-disk',
  150005: 'fountain-pen',
  150006: 'shortcake',
  150007: 'scarf',
  150008: 'admission-tickets',
  200001: 'bouquet',
  200002: 'crystal-ball',
  200003: 'heart-with-ribbon',
  200004: 'notebook-with-decorative-cover',
  250001: 'watch',
  250002: 'guitar',
  250003: 'open-book',
  250004: 'gloves',
  260001: 'ring',
  260002: 'telescope',
  // things to use
  160001: 'bento-box',
  160002: 'wrapped-gift',
  160003: 'star',
  // food for the cat
  320002: 'fish',
  320003: 'shrimp',
  320004: 'glass-of-milk',
  // clues
  330001: 'ticket',
  330002: 'old-key',
  330003: 'framed-picture',
  330004: 'envelope',
  330006: 'sewing-needle',
  // packs and the rest
  350001: 'shopping-bags',
  350002: 'package',
  350022: 'red-envelope',
  360001: 'calendar',
  370001: 'telephone-receiver',
  390001: 'puzzle-piece',
  480001: 'coat',
};

const inFolders: Record<string, Emoji> = {
  'ticket/280001': 'love-letter',
  'ticket/280002': 'heart-on-fire',
  'material/400001': 'game-die',
  'material/420001': 'blue-book',
  'material/420002': 'green-book',
  'material/420003': 'orange-book',
  'material/430001': 'sparkles',
  'material/430002': 'full-moon',
  'material/450001': 'thread',
  'material/450003': 'ribbon',
  'material/540001': 'feather',
  'month/460001': 'mobile-phone',
  'month/470001': 'speech-balloon',
};

/** Moon-hill stones that wish for one hero only. */
const heroStones: Record<number, string> = { 490001: '#5c6fc4', 500001: '#e0a050', 510001: '#a9a2dc', 520001: '#c0506a' };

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

/** A button for clothes: four holes and a rim. */
const clothButton = (color: string): Recipe =>
  sketch(120, 120, pen => {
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

const pictures = (list: Record<string, Emoji>): Record<string, Recipe> =>
  Object.fromEntries(Object.entries(list).map(([id, name]) => [`res/image/goods/${id}.png`, icon(name, 120)]));

/** Shown alone in the middle of a pop-up. */
const large = (list: Record<string, Emoji>): Record<string, Recipe> =>
  Object.fromEntries(Object.entries(list).map(([id, name]) => [`res/image/goods/big/${id}.png`, icon(name, 240)]));

export default {
  ...pictures(goods),
  ...pictures(inFolders),
  ...Object.fromEntries(Object.entries(heroStones).map(([id, color]) => [`res/image/goods/${id}.png`, moonStone(color, 120)])),
  'res/image/goods/320001.png': tin(120),
  'res/image/goods/big/320001.png': tin(240),
  'res/image/goods/330005.png': clothButton('#5c8fe0'),
  'res/image/goods/material/450002.png': clothButton('#c3c6dc'),
  ...large(goods),
} satisfies Recipes;
