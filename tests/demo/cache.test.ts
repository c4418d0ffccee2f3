import { mkdtemp, rm, stat, utimes, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cached, exist } from '../../demo/pack/cache';

let folder = '';
beforeEach(async () => void (folder = await mkdtemp(join(tmpdir(), 'cache-'))));
afterEach(() => rm(folder, { recursive: true }));

const room = () => join(folder, 'room');

test('a request for a picture that is being drawn waits for it', async () => {
  let drawn = 0;
  const draw = async () => {
    await pause(20);
    return ++drawn;
  };
  expect(await Promise.all([1, 2, 3].map(() => cached(room(), 'blue', draw)))).toEqual([1, 1, 1]);
  expect(await cached(room(), 'blue', draw)).toBe(1);
});

test('a picture is drawn again after its recipe was edited, and gets its previous version', async () => {
  const draw = (color: string) => async (earlier?: string) => `${color} after ${earlier}`;
  await cached(room(), 'blue', draw('blue'));
  expect(await cached(room(), 'red', draw('red'))).toBe('red after blue after undefined');
});

test('a deleted picture is drawn again', async () => {
  const draw = () =>
    cached(
      room(),
      'blue',
      () => writeFile(join(folder, 'room.png'), 'blue').then(() => 'drawn'),
      () => exist(folder, ['room.png']),
    );
  await draw();
  await rm(join(folder, 'room.png'));
  await draw();
  expect(exist(folder, ['room.png'])).toBe(true);
});

test('a picture whose drawing was stopped is drawn again, also when the edit is taken back', async () => {
  await cached(room(), 'blue', async () => 'blue');
  await expect(
    cached(room(), 'red', async () => {
      throw new Error('the power is gone');
    }),
  ).rejects.toThrow('power');
  expect(await cached(room(), 'blue', async () => 'blue again')).toBe('blue again');
});

/** A time so long ago that a lock counts as abandoned. */
const longAgo = () => new Date(Date.now() - 21_000);

test('the lock of a killed process does not block the next start, even when its process id is in use again', async () => {
  const lock = `${room()}.lock`;
  await writeFile(lock, `${process.pid}`);
  await utimes(lock, longAgo(), longAgo());
  expect(await cached(room(), 'blue', async () => 'blue')).toBe('blue');
});

test('a working process keeps its lock, however long the work takes', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const lock = `${room()}.lock`;
  const age = async () => Date.now() - (await stat(lock)).mtimeMs;
  await cached(room(), 'blue', async () => {
    await utimes(lock, longAgo(), longAgo());
    expect(await age()).toBeGreaterThan(20_000);
    vi.advanceTimersByTime(1000);
    await expect.poll(age).toBeLessThan(20_000);
    return 'blue';
  });
  vi.useRealTimers();
});
