/** Backgrounds of the heroes' stories: behind each path lies the hero's favourite place. */
import { blurred } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect } from '../draw/curves';
import { glow } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { corners } from './recipes/nightSky';
import { place, type Place } from './scenes';
import { fill } from './scenes/things';

/** The favourite places of heroes 1 to 4, with the colour of their light. */
const liked: readonly (readonly [Place, light: string])[] = [
  ['balcony', '#5c78dc'],
  ['rooftop', '#f0a050'],
  ['hospital', '#b3a4ff'],
  ['kitchen', '#e0506e'],
];

const background =
  (name: Place, light: string): Recipe =>
  () => {
    const pen = place(name, { blur: 5 }).getContext('2d');
    fill(pen, roundRect(0, 0, 1560, 720, 0), faded('#15163f', 0.5));
    glow(pen, [780, 120], 900, light, 0.3);
    blurred(pen, 60, () => fill(pen, roundRect(430, -80, 760, 900, 300), faded('#14153f', 0.5)));
    corners(pen, 0.5, [780, 400]);
    return pen.canvas;
  };

export default Object.fromEntries(
  liked.map(([name, light], index): [string, Recipe] => [`bg/plot_bg_${index + 1}.jpg`, background(name, light)]),
) satisfies Recipes;
