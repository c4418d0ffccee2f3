/** The stories of the heroes: behind each path the place that he likes, and a still for every section. */
import { blurred } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect } from '../draw/curves';
import { glow } from '../draw/light';
import { once } from '../draw/once';
import type { MoodName } from '../figures/face';
import type { Recipe, Recipes } from '../pack/recipe';
import { placesOfHeroes } from './maps/heroPlaces';
import { hidden, still } from './maps/stills';
import { corners } from './recipes/nightSky';
import { place, type Place } from './scenes';
import { fill } from './scenes/things';

const heroes = [1, 2, 3, 4] as const;
const chapters = 5;
const sections = 14;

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

const moods: readonly MoodName[] = ['calm', 'thinking', 'smile', 'happy', 'shy', 'surprised', 'calm', 'smile', 'determined'];

function stillsOf(hero: number): [string, Recipe][] {
  const { places } = placesOfHeroes[hero - 1]!;
  return Array.from({ length: chapters * sections }, (_, index): [string, Recipe][] => {
    const id = `${hero}_${Math.floor(index / sections) + 1}_${(index % sections) + 1}`;
    const draw = once(() =>
      still({
        place: places[index % places.length]!,
        view: [640 + ((index * 97) % 300), 320, 760 + ((index * 53) % 160)],
        who: [{ person: hero, mood: moods[index % moods.length]!, x: 60 + ((index * 37) % 80) }],
      }),
    );
    return [
      [`res/image/detail_polt/branch/${id}.png`, draw],
      [`res/image/detail_polt/branch/${id}_mohu.png`, () => hidden(draw())],
    ];
  }).flat();
}

export default {
  ...Object.fromEntries(
    placesOfHeroes.map(({ places, light }, index): [string, Recipe] => [`bg/plot_bg_${index + 1}.jpg`, background(places[0]!, light)]),
  ),
  ...Object.fromEntries(heroes.flatMap(stillsOf)),
} satisfies Recipes;
