import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { moods as voiceMoods, people, type Person } from '../sounds/speech/people';
import { syllablesOf } from '../sounds/speech/line';
import type { Speech } from './screenplay';
import type { VoicedLine, Wanted } from './wanted';

type Mood = keyof typeof voiceMoods;

/** The voices of people and of the cat. All others are silent. */
const speakers: Readonly<Record<string, Person>> = {
  '[%NICK%]': 'heroine',
  '[%CAT%]': 'cat',
  猫: 'cat',
  林知远: 'zhiyuan',
  陆小川: 'xiaochuan',
  顾清晏: 'qingyan',
  秦朔: 'qinshuo',
  阮月: 'aunt',
  守夜人: 'watchman',
  老邝: 'sailor',
  赵婶: 'neighbour',
};

const feelings: Readonly<Record<string, Mood>> = {
  开心: 'happy',
  大笑: 'happy',
  得意: 'happy',
  俏皮: 'happy',
  惊喜: 'happy',
  惊讶: 'startled',
  害怕: 'startled',
  难过: 'sad',
  委屈: 'sad',
  疲惫: 'sad',
  害羞: 'tender',
  低头: 'tender',
  小声: 'tender',
  生气: 'angry',
  喊: 'angry',
};

/** The spoken lines by their sound files. */
export const voicedLines: Wanted['voices'] = {};

/** Whether a drama has voices: the prologue and chapters 1 and 2 do. */
const isSpoken = (drama: string): boolean => /^(?:[12]00(100)*|preface_drama_\w+)$/.test(drama);

/** The voice, the mood and the length of a line. Undefined if the speaker has no voice. */
export function spoken({ who = '', manner, text }: Speech): { line: VoicedLine; seconds: number } | undefined {
  const person = speakers[who];
  if (!person) return undefined;
  const mood = feelings[manner.find(word => word in feelings) ?? ''] ?? 'calm';
  const last = syllablesOf(text, people[person], voiceMoods[mood]).at(-1);
  return { line: { text, person, mood }, seconds: last ? Math.ceil((last.at + last.length) * 10) / 10 : 0 };
}

/** The voice fields of a line. The id is made from the speaker, the mood and the text, so an edited line gets a new file. */
export const voiceOf =
  (drama: string) =>
  (speech: Speech): DramaItem => {
    const said = isSpoken(drama) ? spoken(speech) : undefined;
    if (!said) return {};
    const { line, seconds } = said;
    const voiceId = `${line.person}_${line.mood}_${hashOf(line.text)}`;
    voicedLines[`res/sound/chapte_voice/${drama}/${voiceId}.wav`] = line;
    return { voiceId, voiceTime: seconds };
  };

/** A short hash of a text. */
function hashOf(text: string): string {
  let hash = 0;
  for (const letter of text) hash = (Math.imul(hash, 31) + letter.codePointAt(0)!) >>> 0;
  return hash.toString(36);
}
