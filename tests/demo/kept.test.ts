import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { kept } from '../../demo/pack/kept';

let folder = '';
beforeEach(async () => void (folder = await mkdtemp(join(tmpdir(), 'kept-'))));
afterEach(() => rm(folder, { recursive: true }));

const room = () => join(folder, 'room');

test('who asks while a picture is drawn waits for that one', async () => {
  let drawn = 0;
  const draw = async () => {
    await pause(20);
    return ++drawn;
  };
  expect(await Promise.all([1, 2, 3].map(() => kept(room(), 'blue', draw)))).toEqual([1, 1, 1]);
  expect(await kept(room(), 'blue', draw)).toBe(1);
});

test('an edited recipe is drawn anew, and hears what there was before', async () => {
  const draw = (color: string) => async (earlier?: string) => `${color} after ${earlier}`;
  await kept(room(), 'blue', draw('blue'));
  expect(await kept(room(), 'red', draw('red'))).toBe('red after blue after undefined');
});

test('what was stopped halfway is made again, also when the edit is taken back', async () => {
  await kept(room(), 'blue', async () => 'blue');
  await expect(
    kept(room(), 'red', async () => {
      throw new Error('the power is gone');
    }),
  ).rejects.toThrow('power');
  expect(await kept(room(), 'blue', async () => 'blue again')).toBe('blue again');
});
