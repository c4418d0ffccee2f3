/**
 * The heroes' phone calls as clips. Each line starts with its caption (`demo/story/phone.json`), and a clip ends with its last caption.
 */
import phone from '../story/phone.json';
import { add } from './mix';
import { speak } from './speech/hum';
import type { moods } from './speech/people';
import { rate } from './speech/rate';

const heroes = ['zhiyuan', 'xiaochuan', 'qingyan', 'qinshuo'] as const;

type Lines = (typeof phone.calls)[number]['selections'][number]['selectSubTitle'];

const moodOf = (text: string): keyof typeof moods => (text.includes('！') ? 'happy' : text.startsWith('…') ? 'tender' : 'calm');

function spoken(lines: Lines, hero: (typeof heroes)[number]): Float32Array {
  const sound = new Float32Array(Math.ceil(lines.reduce((sum, { delay, time }) => sum + delay + time, 0.3) * rate));
  let begin = 0;
  for (const { text, delay, time } of lines) {
    add(sound, speak(text, hero, moodOf(text)), { at: Math.round((begin + delay) * rate), gain: 1, loops: false });
    begin += delay + time;
  }
  return sound;
}

export const callVoices: Readonly<Record<string, () => Float32Array>> = Object.fromEntries(
  phone.calls.flatMap(({ videoId, personId, selections }) =>
    selections.map(({ selectId, selectSubTitle }): [string, () => Float32Array] => [
      `${videoId}/video_${selectId}.wav`,
      () => spoken(selectSubTitle, heroes[personId - 1]!),
    ]),
  ),
);
