import { expect, test } from 'vitest';
import { propsOf } from '../../src/common/cards/CardPropItem';

test.each([
  ['120,0,95,0', { 1: 120, 3: 95 }],
  ['', {} /* some answers bring cards without attributes */],
])('the attributes "%s" show as %j', (text, shown) =>
  expect(Object.fromEntries(propsOf(text).map(({ id, num }) => [id, num]))).toEqual(shown),
);
