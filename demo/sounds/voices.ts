/**
 * Nobody has lent the demo a voice, so its people hum their lines: a short tone for each syllable, in their own register. A line is
 * voiced as soon as its step in the drama has a `voiceId`.
 */
import firstNight from '../files/res/json/ch_CN/drama/main/100.json';
import touches from '../files/res/json/ch_CN/text/translation.json/touches.json';
import { seededRandom } from '../draw/random';
import { humming } from './instruments';
import type { Piece } from './score';

type Step = Record<string, unknown> & { dialogText?: string; voiceId?: string };
const dramas: Record<string, Record<string, Step[]>> = { 100: firstNight };

/** The heroes' middle tones, and the figures by which dramas name them. */
const heroes: readonly (readonly [figure: string, register: number])[] = [
  ['sp_tesvaro', 118],
  ['sp_ambrel', 165],
  ['sp_coriath', 132],
  ['sp_delmune', 104],
];
const HEROINE = 220;

const registerOf = (roleImg: unknown): number => heroes.find(([figure]) => String(roleImg).startsWith(figure))?.[1] ?? HEROINE;

/** What the heroes say when they are touched, by the keys of the texts: "touch_talk_", the hero, his action and the line. */
export const touchVoices: Record<string, Piece> = Object.fromEntries(
  Object.entries(touches).flatMap(([key, text]): [string, Piece][] => {
    const hero = /^touch_talk_(\d)_/.exec(key)?.[1];
    return hero ? [[`res/sound/touch_voice/${key}.mp3`, hummed(text, heroes[Number(hero) - 1]![1])]] : [];
  }),
);

export const voices: Record<string, Piece> = Object.fromEntries(
  Object.entries(dramas).flatMap(([drama, branches]) =>
    Object.values(branches)
      .flat()
      .filter(step => step.voiceId)
      .map((step): [string, Piece] => [
        `res/sound/chapte_voice/${drama}/${step.voiceId}.wav`,
        hummed(step.dialogText ?? '', registerOf(step['roleImg'])),
      ]),
  ),
);

/** A sentence falls, a question rises, and a comma takes a breath. */
function hummed(text: string, register: number): Piece {
  const random = seededRandom(text.length * 31);
  const syllables = Array.from(text);
  const notes = syllables.flatMap((syllable, i) => {
    if (!/\p{Script=Han}/u.test(syllable)) return [];
    const next = syllables.slice(i + 1).find(each => /[。？！…，]/u.test(each));
    const end = /[。？！…，]/u.test(syllables[i + 1] ?? '');
    const melody = end ? (next === '？' ? 4 : -4) : Math.round(random() * 5 - 2);
    return [{ frequency: register * 2 ** (melody / 12), at: i, length: end ? 1.7 : 0.8 }];
  });
  return { step: 0.15, room: 0.12, tail: 0.4, parts: [{ instrument: humming, volume: 1, notes }] };
}
