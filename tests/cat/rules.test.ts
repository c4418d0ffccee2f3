import { expect, test } from 'vitest';
import { addPieces, countOf, heartOf, moodLevel, takePieces } from '../../src/cat/CatRules';
import { inOrder, teaserOf } from '../../src/cat/ClueRules';
import type { ClueCaseDTO } from '../../src/net/answers/cat';

test.each([
  [0, 0, '1111'],
  [199, 0, '1111'],
  [200, 1, '3211'],
  [640, 3, '3332'],
  [800, 4, '3333'],
])('a mood of %i is on level %i', (mood, level, hearts) => {
  expect(moodLevel(mood)).toBe(level);
  expect([0, 1, 2, 3].map(index => heartOf(index, level)).join('')).toBe(hearts);
});

const CAN = 320002;
const food = (...nums: number[]) => nums.map(num => ({ type: 32, id: CAN, num }));

test.each([
  [food(5), 3, [2]],
  [food(5), 5, []],
  [food(2, 3), 1, [2, 2]],
  [food(2, 3), 4, [1]],
])('from %j, %i pieces are eaten', (list, count, left) => {
  expect(takePieces([...list, { type: 32, id: 1, num: 1 }], CAN, count).map(({ num }) => num)).toEqual([...left, 1]);
});

test('bought food is added to the owned food', () => {
  expect(countOf(addPieces(food(2, 3), CAN, 4), CAN)).toBe(9);
  expect(addPieces([], CAN, 4)).toEqual(food(4));
});

test.each([
  ['二十个字的话还放得下所以一个字也不会少的', '二十个字的话还放得下所以一个字也不会少的'],
  ['二十一个字的话放不下了所以只剩下前面十五个', '二十一个字的话放不下了所以只剩......'],
  ['这是一句很长的话，后面是[%NICK%]的名字，再后面还有', '这是一句很长的话，后面是......'],
  ['[%CAT%]又叼回来了一样谁也不认识的东西，放在枕头边', '[%CAT%]又叼回来了一样谁......'],
])('the line under a case: %s', (text, teaser) => expect(teaserOf(text)).toBe(teaser));

test('solvable cases come first, and cases without a clue are left out', () => {
  const state = (caseId: number, culeProcess: number, isLock: ClueCaseDTO['isLock']) => ({
    caseId,
    culeProcess,
    isLock,
    backgroundId: 1,
    culeList: [],
  });
  const cases = [state(1, 100, 2), state(2, 66, 0), state(3, 100, 0), state(4, 100, 1), state(5, 0, 1)];
  expect(inOrder(cases).map(({ caseId }) => caseId)).toEqual([4, 2, 5, 1]);
});
