import { expect, inject, test } from 'vitest';
import { openBadLine, type BadLine } from './badLine';
import { browser } from './browser';

/** Opens the page and waits until the player can log in. Returns how often the page was loaded. */
async function start(line: BadLine): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 520, height: 240 } });
  const page = await context.newPage();
  await page.goto(`${line.address}?account=traveller`, { waitUntil: 'commit' });
  await page.waitForFunction(() => (globalThis as { LoginWin?: { mInstance?: unknown } }).LoginWin?.mInstance, undefined, {
    timeout: 120_000,
  });
  await context.close();
  return line.answers.filter(({ path }) => path.startsWith('/?')).length;
}

test.concurrent.each<[string, (line: BadLine) => void]>([
  ['the answer for its first script is lost', line => line.disturb('assets/index', 'swallowed')],
  ['half of the code for the first picture arrives', line => line.disturb('assets/renderer', 'half')],
  ["half of the game's code arrives", line => line.disturb('assets/game', 'half')],
  ['a login page comes in place of scripts, again and again', line => line.disturb('assets/', 'login page', 12)],
])('the game starts after all when %s', async (_case, disturb) => {
  const line = await openBadLine(inject('address'));
  disturb(line);
  expect(await start(line)).toBe(2);
  line.close();
});

test.concurrent('while its scripts arrive slowly, the page waits, and downloads none of them twice', async () => {
  const line = await openBadLine(inject('address'));
  line.bytesPerSecond = 30_000;
  setTimeout(() => (line.bytesPerSecond = Infinity), 25_000);
  expect(await start(line)).toBe(1);
  const scripts = line.answers.filter(({ path, hasContent }) => hasContent && path.includes('assets/')).map(({ path }) => path);
  expect(scripts).toEqual([...new Set(scripts)]);
  line.close();
});

test.concurrent('when the browser cannot run the code, the player is told after two reloads', async () => {
  const context = await browser.newContext();
  await context.route('**/assets/game-*.js', route =>
    route.fulfill({ contentType: 'text/javascript', body: 'throw new Error("too old")' }),
  );
  const page = await context.newPage();
  let loads = 0;
  page.on('domcontentloaded', () => loads++);
  await page.goto(`${inject('address')}?account=traveller`);
  await page.getByText('浏览器版本过低').waitFor();
  expect(loads).toBe(3);
  await context.close();
});
