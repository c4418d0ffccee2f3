/**
 * Nobody has lent the demo a voice, so its people hum their lines: a short tone for each syllable, in their own register. A line is
 * voiced as soon as its step in the drama has a `voiceId`.
 */
import firstNight from '../files/res/json/ch_CN/drama/main/100.json';
import { seededRandom } from '../draw/random';
import { humming } from './instruments';
import type { Piece } from './score';

type Step = Record<string, unknown> & { dialogText?: string; voiceId?: string };
const dramas: Record<string, Record<string, Step[]>> = { 100: firstNight };

/** The heroes' middle tones, by their figures. */
const registers: Record<string, number> = { sp_tesvaro: 118, sp_ambrel: 165, sp_coriath: 132, sp_delmune: 104 };

export const voices: Record<string, Piece> = Object.fromEntries(
  Object.entries(dramas).flatMap(([drama, branches]) =>
    Object.values(branches)
      .flat()
      .filter(step => step.voiceId)
      .map((step): [string, Piece] => [`res/sound/chapte_voice/${drama}/${step.voiceId}.wav`, hummed(step)]),
  ),
);

/** A sentence falls, a question rises, and a comma takes a breath. */
function hummed({ dialogText = '', roleImg = '' }: Step): Piece {
  const register = Object.entries(registers).find(([figure]) => String(roleImg).startsWith(figure))?.[1] ?? 220;
  const random = seededRandom(dialogText.length * 31);
  const syllables = Array.from(dialogText);
  const notes = syllables.flatMap((syllable, i) => {
    if (!/\p{Script=Han}/u.test(syllable)) return [];
    const next = syllables.slice(i + 1).find(each => /[。？！…，]/u.test(each));
    const end = /[。？！…，]/u.test(syllables[i + 1] ?? '');
    const melody = end ? (next === '？' ? 4 : -4) : Math.round(random() * 5 - 2);
    return [{ frequency: register * 2 ** (melody / 12), at: i, length: end ? 1.7 : 0.8 }];
  });
  return { step: 0.15, room: 0.12, tail: 0.4, parts: [{ instrument: humming, volume: 1, notes }] };
}
