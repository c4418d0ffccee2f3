import { expect, test } from 'vitest';
import { Pool } from '../../src/engine/Pool';

test('a recovered object is reused once, until the pool is cleared', () => {
  const make = () => ({});
  const drop = Pool.take('debris', make);
  Pool.putBack('debris', drop);
  Pool.putBack('debris', drop);
  expect(Pool.take('heart', make)).not.toBe(drop);
  expect(Pool.take('debris', make)).toBe(drop);
  expect(Pool.take('debris', make)).not.toBe(drop);
  Pool.putBack('debris', drop);
  expect(Pool.empty('debris')).toEqual([drop]);
  expect(Pool.take('debris', make)).not.toBe(drop);
});
