/** The activity on the second tab of the daily missions: nine goals with each hero, in a grid of four rows. */
import { clipped, shadowed } from '../draw/canvas';
import { colours, faded, tones } from '../draw/colours';
import { circle, roundRect } from '../draw/curves';
import { gradient } from '../draw/light';
import { heroes } from '../figures/people';
import { posed } from '../figures/posed';
import { towards } from '../figures/postures';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintMark } from './recipes/buttons';
import { casket } from './recipes/caskets';
import { drawEmoji, type Emoji } from './recipes/icons';
import { downwards, gold, sketch, type Box } from './recipes/sketch';
import { lightAt } from './scenes/light';
import { fill } from './scenes/things';

/**
 * Draws the parts of a grid whose columns are kinds of goals and whose rows are heroes. Column
 * icons, row heads and reward caskets are each made by one function, which the exported table
 * calls for all entries of a list. The position in a list becomes part of the file name or picks
 * the hero, so the lists must keep their order.
 */
const folder = 'dailytask';

/** The icons of the columns: touches, gifts, affection, encounters, two goals for cards and three for their stars. */
const goals: readonly Emoji[] = [
  'smiling-cat-with-heart-eyes',
  'wrapped-gift',
  'sparkling-heart',
  'admission-tickets',
  'identification-card',
  'envelope',
  'star',
  'glowing-star',
  'trophy',
];

const goal = (emoji: Emoji): Recipe =>
  sketch(96, 96, pen => {
    const disc = circle(48, 46, 40);
    // Just the disc is drawn with a shadow; rim and emoji follow outside the callback and cast
    // none. The disc ends at y 86 of 96, which leaves room for the shadow below.
    shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 6, down: 3 }, () =>
      fill(pen, disc, gradient(pen, [10, 6], [86, 86], ['#efe9ff', '#b7a6f0', '#7a66c8'])),
    );
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, [8, 6, 80, 80]);
    pen.stroke(disc);
    drawEmoji(pen, emoji, 48, 45, 56);
  });

/** The head of a hero, who looks along his row. */
const rowHead = (hero: number): Recipe =>
  sketch(150, 112, pen => {
    const box: Box = [6, 5, 138, 98];
    const form = roundRect(...box, 20);
    // The number of the hero picks his colours here and his figure from heroes below, so both
    // lists need the same order. A number past 3 finds no colours and throws, as the cast merely
    // silences the compiler.
    const [light, middle, dark] = [
      ['#c5d2ff', '#7f8fe0', '#4a4fa0'],
      ['#ffe4b8', '#f0ac68', '#b0644a'],
      ['#ece6ff', '#a99be0', '#665aa8'],
      ['#ffd0d4', '#d8687c', '#8a2f50'],
    ][hero] as [string, string, string];
    shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 7, down: 3 }, () =>
      fill(pen, form, gradient(pen, [6, 5], [144, 103], [light, middle, dark])),
    );
    // The figure is painted at 300 by 220 and drawn at half that size, which keeps its lines fine.
    // The clip holds it within the rounded corners, and the golden rim comes afterwards so that
    // the figure cannot cover it.
    clipped(pen, form, () =>
      pen.drawImage(
        posed(heroes[hero]!, {
          width: 300,
          height: 220,
          tall: 300,
          top: 30,
          posture: towards('right', 'standing'),
          mood: 'smile',
          light: lightAt('moonHouse', 0),
        }),
        0,
        4,
        150,
        110,
      ),
    );
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(form);
  });

/**
 * File numbers of the icons begin at 1, so the star, at index 6, becomes img_icon_7.png. The
 * caskets begin at 0: blue is 0 and gold is 1.
 */
export default {
  ...Object.fromEntries(goals.map((emoji, i): [string, Recipe] => [`${folder}/img_icon_${i + 1}.png`, goal(emoji)])),
  ...Object.fromEntries(
    (['lin', 'lu', 'gu', 'qin'] as const).map((name, hero): [string, Recipe] => [`${folder}/img_${name}.png`, rowHead(hero)]),
  ),
  [`${folder}/img_wc_di.png`]: sketch(110, 110, pen => fill(pen, roundRect(3, 3, 104, 104, 18), faded('#1d1940', 0.5))),
  [`${folder}/img_wc.png`]: sketch(70, 70, pen => {
    fill(pen, circle(35, 34, 28), downwards(pen, [7, 6, 56, 56], tones.violet));
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, [7, 6, 56, 56]);
    pen.stroke(circle(35, 34, 28));
    paintMark(pen, 'done', 35, 34, 13);
  }),
  // the reward of a column, which is smaller than that of a row
  ...Object.fromEntries(
    (['blue', 'gold'] as const).flatMap((lacquer, i): [string, Recipe][] => [
      [`${folder}/${i}_gg.png`, casket(104, 98, 0.78, { lacquer })],
      [`${folder}/${i}_gg_open.png`, casket(104, 98, 0.78, { lacquer, open: true })],
    ]),
  ),
} satisfies Recipes;
