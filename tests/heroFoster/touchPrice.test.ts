import { expect, test } from 'vitest';
import { touchPrice } from '../../src/heroFoster/touchPrice';

test.each([
  [120, 10],
  [1800, 10],
  [3600, 20],
  [3600.5, 40],
  [30_000, 160],
])('%d seconds of rest cost %d diamonds', (seconds, diamonds) => expect(touchPrice(seconds)).toBe(diamonds));
