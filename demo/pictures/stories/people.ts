/** People who stand still in a drama, by the names of their pictures (README.md): "lin_cup_smile", "zhaoshen_standing_angry_near". */
import type { Picture } from '../../draw/canvas';
import { moods, type MoodName } from '../../figures/face';
import { heroes, heroines, type Person } from '../../figures/people';
import { ground, posed } from '../../figures/posed';
import { inPocket, postures, towards, type PostureName } from '../../figures/postures';
import { hairs } from '../../figures/tones';
import { townspeople } from '../../figures/townspeople';

const [lin, lu, gu, qin] = heroes;
const [nvzhu1, nvzhu2, nvzhu3] = heroines;

/** The heroes in their other outfits, by the number of the outfit: "qin1" is 秦朔 in his second one. */
const dressed = Object.fromEntries(
  Object.entries({ lin, lu, gu, qin }).flatMap(([name, hero]: [string, Person]) =>
    hero.outfits.slice(1).map((outfit, i): [string, Person] => [`${name}${i + 1}`, { ...hero, outfits: [outfit] }]),
  ),
);

/** 顾清晏 without the band in his hair, in his coat and at work. */
const loose = {
  guLoose: { ...gu, hairstyle: 'longLoose', outfits: ['firstSnow'] },
  guLooseAtWork: { ...gu, hairstyle: 'longLoose' },
} as const;

/** 顾清晏 when he has taken off his white coat: the pullover that he wears below it. */
const guWithoutCoat: Person = { ...gu, outfits: ['seaSweater'] };

/** 秦朔 with his right arm in a sling. */
const qinInSling: Person = {
  ...qin,
  stance: { far: inPocket, near: { elbow: [158, 512], wrist: [12, 478], hand: 'fist', holds: 'sling' } },
};

/** 林知远 in a life in which he has waited until his hair was white. */
const linOld: Person = { ...lin, hair: hairs.silver, face: { ...lin.face, brow: '#8f8cb4', wrinkles: 0.7 } };

/** 林知远 in his trench coat when he looks to the right, so that he holds an umbrella over whoever stands there. */
const linToRight: Person = { ...lin, outfits: [lin.outfits[1]!], looks: 'right' };

/** 林知远 on the day on which somebody else has tied his tie. */
const linCrookedTie: Person = { ...lin, outfits: ['nightSuitCrooked'] };

/** 阮月 before somebody has brought her the green scarf. */
const ruanyueWithoutScarf: Person = { ...townspeople.ruanyue, outfits: ['sandCoat'] };

/** 阮月's mother, who went out for soy sauce and did not come back. She is younger than her daughter now. */
const ruanyueMother: Person = { ...townspeople.ruanyue, hair: hairs.ink, hairstyle: 'lowBun', outfits: ['mossCardigan'] };

export const cast: Readonly<Record<string, Person>> = {
  lin,
  lu,
  gu,
  qin,
  ...dressed,
  ...loose,
  guWithoutCoat,
  linCrookedTie,
  linOld,
  linToRight,
  qinInSling,
  ruanyueWithoutScarf,
  ruanyueMother,
  nvzhu1,
  nvzhu2,
  nvzhu3,
  ...townspeople,
};

/**
 * The framing of a person: the number of figure points that fit into the picture, and the figure point at its upper edge. "usual" is the
 * framing of animated figures.
 */
const distances = { usual: [720, 0], near: [470, 30], far: [1480, -10] } as const;
type Distance = keyof typeof distances;

/** Figure points above the head that the canopy of an umbrella needs. */
const overhead = 130;

/** Returns the recipe for a person's picture by its name; undefined for an unknown person, posture, mood or framing. */
export function still(name: string): (() => Picture) | undefined {
  const [who = '', posture = '', mood = '', distance = 'usual'] = name.split('_');
  const person = cast[who];
  if (!person || !(posture in postures) || !(mood in moods) || !(distance in distances)) return undefined;
  return () => draw(person, posture as PostureName, mood as MoodName, distance as Distance);
}

function draw(person: Person, posture: PostureName, mood: MoodName, distance: Distance): Picture {
  const [tall, top] = distances[distance];
  const up = posture === 'umbrella' ? overhead : 0;
  // A child is drawn higher in the picture, as the dialogue box would otherwise cover it.
  const down = distance === 'far' ? 0 : ground * (1 - (person.size ?? 1)) * 0.7;
  return posed(person, { width: 676, height: 720, tall: tall + up, top: top - up + down, posture: towards(person.looks, posture), mood });
}
