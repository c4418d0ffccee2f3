import { expect, test } from 'vitest';
import { openPhone } from './browser';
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

test('on an old phone a player comes through the splash into her room, reads, fights, turns the phone, changes her name and leaves', async () => {
  const phone = await openPhone({ viewport: { width: 780, height: 360 } });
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
  /** Turns the phone and waits until the stage has turned too. */
  const turn = async (width: number, height: number): Promise<void> => {
    await page.setViewportSize({ width, height });
    const rotation = `rotate(${width < height ? 90 : 0}deg)`;
    await page.waitForFunction(to => document.querySelector<HTMLElement>('.stage')?.style.transform.includes(to), rotation);
  };
  const session = await phone.newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 40 } }); // a camera cut-out at the upper end
  await turn(360, 780);
  expect((await locate('img_head')).y).toBeGreaterThan(50);
  await tap('img_head');

  /** Opens the on-screen keyboard, above which so many pixels are free. Returns the lower end of the text field. */
  const openKeyboard = (free: number) =>
    ask(height => {
      const view = visualViewport!;
      Object.defineProperty(view, 'height', { value: height, configurable: true });
      view.dispatchEvent(new Event('resize'));
      return document.querySelector('.stage input')!.getBoundingClientRect().bottom;
    }, free);
  await tap('btn_change_name');
  await tap('txtInput_name');
  expect(await openKeyboard(300)).toBeLessThan(300);
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [await locate('txtInput_name')] });
  const placing = () => ask(() => document.querySelector<HTMLElement>('.stage')!.style.transform);
  const before = await placing();
  await page.setViewportSize({ width: 360, height: 300 }); // some browsers take the keyboard's space from the window, until it has closed
  await page.keyboard.press('Enter'); // closes the field under her finger; some browsers never report that this finger was lifted
  expect(await placing()).toBe(before);
  await page.setViewportSize({ width: 360, height: 780 });
  await byMouse([{ x: 20, y: 700 }]); // beside the dialog
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });

  await turn(780, 360);
  await tap('btn_change_name');
  await tap('txtInput_first_name');
  await openKeyboard(150);
  await page.keyboard.type('夏');
  await tap('txtInput_name'); // the stage moves under the finger, as this field is lower
  await session.send('Input.imeSetComposition', { text: '晚', selectionStart: 1, selectionEnd: 1 }); // the word is not confirmed
  await tap('btn_sure');
  await locate('夏晚');

  await tap('btn_logout');
  await page.waitForSelector('dialog'); // the phone asks for the next account
  expect(errors).toEqual([]);
});
