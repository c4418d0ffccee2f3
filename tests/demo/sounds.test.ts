import { expect, test } from 'vitest';
import { strings } from '../../demo/sounds/instruments';
import { loudness } from '../../demo/sounds/loudness';
import { play } from '../../demo/sounds/play';
import { melody, voiceLed } from '../../demo/sounds/score';
import { syllablesOf } from '../../demo/sounds/speech/line';
import { moods, people } from '../../demo/sounds/speech/people';
import { speakable } from '../../demo/sounds/speech/tones';
import { rate } from '../../demo/sounds/synthesis/rate';

test.each([
  ['你好', ['rising', 'low']],
  ['不对', ['rising', 'falling']],
  ['不来', ['falling', 'rising']],
  ['一天', ['falling', 'level']],
  ['月亮', ['falling', 'falling']],
])('%s is pronounced in the right rhythm', (word, tones) => {
  expect(speakable(Array.from(word)).map(({ tone }) => tone)).toEqual(tones);
});

test('a question ends high, a statement low, and a name is spoken slowly', () => {
  const end = (text: string) => syllablesOf(text, people.heroine, moods.calm).at(-1)!.path.at(-1)!;
  expect(end('你来？')).toBeGreaterThan(end('你来。') + 2);
  expect(syllablesOf('[%NICK%]，晚安。', people.heroine, moods.calm)).toHaveLength(4);
});

test('looped music joins its end to its beginning', () => {
  const [left] = play({ step: 0.2, parts: [{ instrument: strings, volume: 1, notes: melody('D4+A4 - - -') }] });
  const steps = left.map((sample, i) => Math.abs(sample - left.at(i - 1)!));
  expect(Math.max(...left)).toBeGreaterThan(0.05);
  expect(steps[0]).toBeLessThanOrEqual(Math.max(...steps.subarray(1)));
});

test('loudness follows the standard: a full-scale tone in one channel has -3 LUFS', () => {
  const tone = Float32Array.from({ length: rate }, (_, i) => Math.sin((2 * Math.PI * 997 * i) / rate));
  expect(loudness([tone])).toBeCloseTo(-3.01, 1);
});

test('the instruments hold the notes that two chords share', () => {
  const lines = voiceLed('C Am', 4, { lowest: 'C4' });
  expect(lines.map(({ at, length }) => [at, length])).toEqual(expect.arrayContaining([[0, 8]]));
  expect(lines).toHaveLength(4);
});
