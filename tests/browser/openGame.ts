import type { BrowserContext, Page } from 'playwright-core';
import { inject } from 'vitest';
import type { Point } from '../../src/engine/Node';
import { openPage } from '../../tools/project.mjs';
import type { Stroke } from './inPage';

/** Drags along the points of a stroke. */
type Drag = (stroke: Stroke) => Promise<void>;

/** A browser page in which a player is playing the built game. */
export interface GamePage {
  page: Page;
  /** Errors of the page. After the first one, all further steps fail. */
  errors: string[];
  /** Waits until a node can be tapped. Returns its point in the window. */
  locate: (name: string) => Promise<Point>;
  /** Evaluates a function in the page, and fails when the page has an error. */
  ask: Page['evaluate'];
  /** Taps nodes one after the other, each when it can be tapped. */
  tap: (...names: string[]) => Promise<void>;
  /** Logs in and closes the pop-ups over the main room. */
  enterRoom: () => Promise<void>;
  byMouse: Drag;
  byFinger: Drag;
}

export async function openGame(phone: BrowserContext, { account }: { account: string }): Promise<GamePage> {
  const page: Page = await openPage(phone, `${inject('address')}?account=${account}`, { ready: () => document.querySelector('canvas') });
  await page.waitForFunction(() => 'LoginWin' in globalThis); // the game's code. After a failed download, some browsers need a reload for it.
  const errors: string[] = [];
  const broken = new Promise<never>((_, fail) => {
    page.on('pageerror', error => {
      errors.push(error.stack ?? String(error));
      fail(error);
    });
  });
  broken.catch(() => {}); // the next step reports the error
  await page.addScriptTag({ type: 'module', url: 'beside/inPage.js' });
  await page.waitForFunction(() => globalThis.driver);

  const ask = ((...what: Parameters<Page['evaluate']>) => Promise.race([broken, page.evaluate(...what)])) as Page['evaluate'];
  const dragWith =
    (put: (at: Point) => Promise<unknown>, move: (to: Point) => Promise<unknown>, lift: () => Promise<unknown>): Drag =>
    async ([from, ...way]) => {
      let at = from!;
      await put(at);
      for (const to of way) {
        for (const share of [0.25, 0.5, 0.75, 1]) {
          await move({ x: at.x + (to.x - at.x) * share, y: at.y + (to.y - at.y) * share });
          await ask(() => globalThis.driver.handleInput());
        }
        at = to;
      }
      await lift();
    };
  const { mouse } = page;
  const byMouse = dragWith(
    ({ x, y }) => mouse.move(x, y).then(() => mouse.down()),
    ({ x, y }) => mouse.move(x, y),
    () => mouse.up(),
  );
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const byFinger = dragWith(
    at => touch('touchStart', at),
    to => touch('touchMove', to),
    () => touch('touchEnd'),
  );
  const locate = (name: string) => ask(node => globalThis.driver.locate(node), name);
  const tap = async (...names: string[]): Promise<void> => {
    for (const name of names) await byFinger([await locate(name)]);
  };
  const enterRoom = async (): Promise<void> => {
    await tap('lbl_fast_login');
    for (let way; (way = await ask(() => globalThis.driver.popUpExit()));) await byFinger([way]);
  };
  return { page, errors, ask, locate, tap, enterRoom, byMouse, byFinger };
}
