/** Draws and speaks what the stories ask for. What nobody can draw is missing, and `npm run data -- --check` names it. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Picture } from '../draw/canvas';
import { follows, together, type Recipe, type Recipes } from '../pack/recipe';
import { hidden } from '../pictures/maps/stills';
import { panel } from '../pictures/stories/boards';
import { glimpse } from '../pictures/stories/glimpses';
import { still } from '../pictures/stories/people';
import { asleep, black, scene } from '../pictures/stories/scenes';
import { moment, thing } from '../pictures/stories/things';
import { asVoice } from '../sounds/files';
import { add } from '../sounds/mix';
import { speak } from '../sounds/speech/hum';
import { rate } from '../sounds/speech/rate';
import { wantedFile, type Wanted } from './wanted';

const { pictures, voices, glimpses, monologues } = JSON.parse(readFileSync(join(process.cwd(), '.data', wantedFile), 'utf8')) as Wanted;

/** By the beginning of a picture's name, which says all about it. */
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

export default {
  ...Object.fromEntries(
    Object.entries(pictures).flatMap(([id, path]): [string, Recipe][] => {
      const recipe = recipeOf(id);
      return recipe ? [[path, recipe]] : [];
    }),
  ),
  ...Object.fromEntries(
    Object.entries(voices).map(([path, { text, person, mood }]): [string, Recipe] => [path, () => asVoice(speak(text, person, mood))]),
  ),
  ...Object.fromEntries(
    Object.entries(glimpses).map(([path, seen], i): [string, Recipe] => {
      const files = [`${path}.png`, `${path}_mohu.png`] as const;
      const draw = (): ReadonlyMap<string, Picture> => {
        const clear = glimpse(seen, i);
        return new Map([
          [files[0], clear],
          [files[1], hidden(clear)],
        ]);
      };
      return [files[0], follows(together(files, draw), seen)];
    }),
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
