/** Two rooms with three clues each: the one behind the post office, and the archive of the house on the hill. */
import { memoized } from '../draw/memoized';
import type { Recipes } from '../pack/recipe';
import { houseArchive, houseThings, postRoom, postThings } from '../things/archives';
import { staged, wanted, type Part } from '../things/stageSet';

const laboratory = 'active_new/chapter6_to_10/computer_laboratory';
const archives = 'active_new/chapter6_to_10/archives_information';

/** The places where the game lays the lights round the clues. */
const post = { a: [1008, 324, 290, 290], b: [1243, 455, 270, 230], c: [670, 250, 260, 260] } satisfies Record<string, Part>;
const house = { a: [407, 342, 270, 270], b: [799, 417, 290, 340], c: [1150, 303, 330, 250] } satisfies Record<string, Part>;
const names = ['a', 'b', 'c'] as const;

export default {
  'res/scene/post_room.jpg': memoized(() => staged(postRoom)),
  'res/scene/house_archive.jpg': memoized(() => staged(houseArchive)),
  ...Object.fromEntries(names.map(name => [`${laboratory}/${name}.png`, () => wanted(postRoom, postThings[name], post[name])])),
  ...Object.fromEntries(names.map(name => [`${archives}/${name}.png`, () => wanted(houseArchive, houseThings[name], house[name])])),
} satisfies Recipes;
