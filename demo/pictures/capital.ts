/** The currency icons in the four sizes that the game uses, and the plate of the currency bar. */
import { faded } from '../draw/colours';
import { roundRect } from '../draw/curves';
import { gradient } from '../draw/light';
import type { Recipes } from '../pack/recipe';
import { paintBall, paintMark } from './recipes/buttons';
import { currency, type Currency } from './recipes/goods';
import { gold, sketch } from './recipes/sketch';

const names: Record<string, Currency> = {
  capital_diamond: 'diamond',
  capital_debris: 'feather',
  capital_tatter: 'shard',
  capital_sand: 'sand',
  capital_cat: 'catCoin',
  capital_memory: 'memoryCrystal',
  capital_grass: 'grass',
  capital_yarn: 'yarn',
  capital_moon_stone: 'moonStone',
  capital_ticket: 'ticket',
  capital_feel: 'affection',
  capital_mental: 'mental',
  capital_active: 'activity',
  action_icon: 'power',
};

const sizes = [30, 40, 60, 100];

export default {
  ...Object.fromEntries(
    Object.entries(names).flatMap(([name, what]) => sizes.map(size => [`commonUI/capital/${name}_${size}.png`, currency(what, size)])),
  ),
  'commonUI/capital/capital_bg.png': sketch(202, 36, pen => {
    const plate = roundRect(1, 1, 200, 34, 17);
    pen.fillStyle = gradient(pen, [0, 0], [202, 0], [faded('#2a294a', 0.9), faded('#2a294a', 0.66)]);
    pen.fill(plate);
    pen.lineWidth = 1.4;
    pen.strokeStyle = gold(pen, [0, 0, 202, 36]);
    pen.stroke(plate);
    paintBall(pen, 184, 18, 12, 'violet');
    paintMark(pen, 'plus', 184, 18, 5);
  }),
} satisfies Recipes;
