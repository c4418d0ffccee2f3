import type { Routes } from './routes';

export const errorMsg = {
  'errorMsg/submitError': ({ userId, msg, url, line }, _, { log }) => {
    const report = `script error of player ${userId}, line ${line} at ${url}: ${msg}`;
    log(report.replaceAll(/[^\P{Cc}\n]/gu, '')); // a terminal would obey control characters
  },
} satisfies Routes<`errorMsg/${string}`>;
