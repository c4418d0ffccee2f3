/** Recipes for the pictures and voices of the stories. `npm run data -- --check` names pictures that have no recipe. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Picture } from '../draw/canvas';
import { follows, together, type Recipe, type Recipes } from '../pack/recipe';
import { hidden } from '../pictures/maps/stills';
import { panel } from '../pictures/stories/boards';
import { preview } from '../pictures/stories/previews';
import { still } from '../pictures/stories/people';
import { asleep, black, scene } from '../pictures/stories/scenes';
import { moment, thing } from '../pictures/stories/things';
import { asVoice } from '../sounds/files';
import { add } from '../sounds/mix';
import { speak } from '../sounds/speech/hum';
import { rate } from '../sounds/speech/rate';
import { wantedFile, type Wanted } from './wanted';

const { pictures, voices, previews, monologues } = JSON.parse(readFileSync(join(process.cwd(), '.data', wantedFile), 'utf8')) as Wanted;

/** Recipes by the first word of a picture's name. The rest of the name says what to draw. */
const drawn: Readonly<Record<string, (name: string) => (() => Picture) | undefined>> = {
  black: () => black,
  scene,
  wakeupscene: name => {
    const seen = scene(name);
    return seen && (() => asleep(seen()));
  },
  role: still,
  thing,
  cg: moment,
  board: panel,
};

function recipeOf(id: string): Recipe | undefined {
  const [kind, ...name] = id.split('_');
  return drawn[kind!]!(name.join('_'));
}

interface Placed {
  place: string;
  path: string;
  recipe: Recipe;
}

const storyPictures = Object.entries(pictures).flatMap(([id, path]): Placed[] => {
  const recipe = recipeOf(id);
  return recipe ? [{ place: id.replace('scene_', ''), path, recipe }] : [];
});

const mapPictures = Object.entries(previews).map(([path, seen], i): Placed => {
  const files = [`${path}.png`, `${path}_mohu.png`] as const;
  const draw = (): ReadonlyMap<string, Picture> => {
    const clear = preview(seen, i);
    return new Map([
      [files[0], clear],
      [files[1], hidden(clear)],
    ]);
  };
  return { place: seen.scene, path: files[0], recipe: follows(together(files, draw), seen) };
});

/** The pictures sorted by place, so that one process draws most pictures of a place, and the place itself only once. */
const byPlace = [...storyPictures, ...mapPictures].toSorted((a, b) => (a.place < b.place ? -1 : Number(a.place > b.place)));

export default {
  ...Object.fromEntries(byPlace.map(({ path, recipe }) => [path, recipe])),
  ...Object.fromEntries(
    Object.entries(voices).map(([path, { text, person, mood }]): [string, Recipe] => [path, () => asVoice(speak(text, person, mood))]),
  ),
  ...Object.fromEntries(
    Object.entries(monologues).map(([path, spoken]): [string, Recipe] => {
      const record = (): Promise<Uint8Array> => {
        const sound = new Float32Array(spoken.seconds * rate);
        for (const { text, person, mood, at } of spoken.lines)
          add(sound, speak(text, person, mood), { at: Math.round(at * rate), gain: 1, loops: false });
        return asVoice(sound);
      };
      return [path, follows(record, spoken)];
    }),
  ),
} satisfies Recipes;
