import { expect, test } from 'vitest';
import texts from '../../demo/files/res/json/ch_CN/text/translation.json/commissions.json';
import { readOptions } from '../../src/delegate/clues';

test.each([
  ['2A：猫咬的|1B：狗咬的|3C：摔的', [2, 1, 3], '狗咬的'],
  [' 1A：早上 | 1B：晚上 ', [1, 1], '晚上'], // the later answer of the same grade counts
  ['2A：甲||XB：乙|4C：丙', [2], ''], // an answer without a grade is left out
  ['new_delegate_find_truth_1_1_1', [], ''],
])('the answers %s', (text, grades, truth) => {
  const options = readOptions(text);
  expect(options.map(option => option.result)).toEqual(grades);
  expect(new Set(options.map(option => option.info_ex))).toEqual(new Set(options.length ? [truth] : []));
});

test('every case has one true solution, one close to it and one wrong', () => {
  const named = (start: string) => Object.entries(texts).filter(([key]) => key.startsWith(start));
  const answers = named('new_delegate_find_truth_');
  expect(answers).toHaveLength(2 * named('deleagte_list_name_').length);
  for (const [key, text] of answers) {
    const grades = readOptions(text).map(option => option.result);
    expect([key, ...grades.toSorted((a, b) => a - b)]).toEqual([key, 1, 2, 3]);
  }
});
