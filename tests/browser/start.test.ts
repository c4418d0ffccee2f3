import { expect, test } from 'vitest';
import { browser } from './browser';
import { openGame } from './openGame';

/** Removes the newer functions of the browser's standard library, to behave like the oldest supported phones: Chrome 97 and iOS 15.4. */
function removeNewFunctions(): void {
  const news: [object, ...string[]][] = [
    [Array, 'fromAsync'],
    [Array.prototype, 'toSorted', 'toReversed', 'toSpliced', 'with'],
    [String.prototype, 'isWellFormed', 'toWellFormed'],
    [Object, 'groupBy'],
    [Map, 'groupBy'],
    [Set.prototype, 'union', 'intersection', 'difference', 'symmetricDifference', 'isSubsetOf', 'isSupersetOf', 'isDisjointFrom'],
    [
      Object.getPrototypeOf(Object.getPrototypeOf([].values())) as object,
      'map',
      'filter',
      'take',
      'drop',
      'flatMap',
      'toArray',
      'forEach',
      'some',
      'every',
      'find',
      'reduce',
    ],
    [Promise, 'withResolvers', 'try'],
    [AbortSignal, 'any', 'timeout'],
    [AbortSignal.prototype, 'throwIfAborted'],
    [CanvasRenderingContext2D.prototype, 'roundRect'],
    [globalThis, 'structuredClone', 'OffscreenCanvas', 'Iterator'],
  ];
  for (const [owner, ...names] of news) for (const name of names) Reflect.deleteProperty(owner, name);
}

test('on an old phone a player comes through the splash into her room, reads, fights, turns the phone and leaves', async () => {
  const phone = await browser.newContext({ viewport: { width: 780, height: 360 } });
  await phone.addInitScript(removeNewFunctions);
  // the first downloads of the start script and of the game's code fail, and a Wi-Fi's login page comes in place of the table of all stories
  const asked = new Map<string, number>();
  for (const file of ['/index-', '/game-', '/drama_config'])
    await phone.route(`**${file}*`, route => {
      const times = asked.get(file) ?? 0;
      asked.set(file, times + 1);
      if (times) return route.continue();
      return file === '/drama_config' ? route.fulfill({ contentType: 'text/html', body: '<title>Our Wi-Fi</title>' }) : route.abort();
    });
  const { page, errors, ask, locate, tap, enterRoom, byMouse } = await openGame(phone, { account: 'late' });

  await enterRoom();
  expect(Math.min(...asked.values())).toBeGreaterThan(1);
  await tap('btn_main_polt');
  await tap('btn_0');

  await tap('box_plot_20');
  await tap('Chapter');
  await tap('returnBtn');

  await tap('box_plot_21');
  await tap('btn_survey_clue');
  await tap('list_card');
  await tap('btn_start');
  await tap('DelegateFightFinish');

  await tap('btn_close');
  await tap('btn_close');
  const session = await phone.newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 40 } }); // a camera cut-out at the upper end
  await page.setViewportSize({ width: 360, height: 780 });
  await page.waitForFunction(() => document.querySelector<HTMLElement>('.stage')?.style.transform.includes('90deg'));
  expect((await locate('img_head')).y).toBeGreaterThan(50);
  await tap('img_head');

  await tap('btn_change_name');
  await tap('txtInput_name');
  const lowest = await ask(free => {
    const view = visualViewport!;
    Object.defineProperty(view, 'height', { value: free }); // the on-screen keyboard covers the rest
    view.dispatchEvent(new Event('resize'));
    return document.querySelector('.stage input')!.getBoundingClientRect().bottom;
  }, 300);
  expect(lowest).toBeLessThan(300);
  await page.keyboard.press('Enter');
  await byMouse([{ x: 20, y: 700 }]); // beside the dialog

  await tap('btn_logout');
  await page.waitForSelector('dialog'); // the phone asks for the next account
  expect(errors).toEqual([]);
});
