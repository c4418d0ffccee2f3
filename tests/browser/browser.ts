import type { Browser, BrowserContext, BrowserContextOptions } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { openBrowser } from '../../tools/project.mjs';

/** The browser of a test file, open from the first test to the last. */
export let browser: Browser;

beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser?.close());

/** Opens a phone. After a touch, its browser also sends mouse events and a click, for pages that don't know touches. */
export const openPhone = (screen: BrowserContextOptions): Promise<BrowserContext> =>
  browser.newContext({ isMobile: true, hasTouch: true, ...screen });
