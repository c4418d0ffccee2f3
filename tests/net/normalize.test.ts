import { expect, test } from 'vitest';
import { normalize, Optional, required } from '../../src/net/normalize';

const example = { level: required, gain: 0, attributes: '', rewardList: [{}], steps: [{ costList: [] }] };
const whole = { level: 2, gain: 5, attributes: '1,2', rewardList: [{ id: 7 }], steps: [{ costList: [1] }], more: true };

test.each<[string, unknown, unknown]>([
  ['a whole answer stays as it is', whole, whole],
  ['what is missing is empty', { level: 2 }, { level: 2, gain: 0, attributes: '', rewardList: [], steps: [] }],
  ['null is missing too, also within a list', { ...whole, attributes: null, rewardList: [null, { id: 7 }] }, { ...whole, attributes: '' }],
  ['rows are mended as well', { ...whole, steps: [{ order: 3 }] }, { ...whole, steps: [{ order: 3, costList: [] }] }],
  ['a declined one only says why', { result: false, state: 3 }, { result: false, state: 3 }],
])('%s', (_, answer, mended) => expect(normalize(answer, example)).toEqual(mended));

test.each<[string, unknown]>([
  ['the answer is no object', null],
  ['level is no number', { ...whole, level: null }],
  ['gain is no number', { ...whole, gain: 'much' }],
  ['costList is no list', { ...whole, steps: [{ costList: { busy: true } }] }],
])('%s: it fails', (why, answer) => expect(() => normalize(answer, example)).toThrow(why));

test.each<[unknown, unknown]>([
  [null, undefined],
  [{ points: 3 }, { points: 3, boxes: [] }],
])('a missing object is allowed where the type says so: %j becomes %j', (activity, mended) => {
  const like = { activity: new Optional<{ points: number; boxes: number[] }>({ boxes: [] }) };
  expect(normalize({ activity }, like)).toEqual({ activity: mended });
});
