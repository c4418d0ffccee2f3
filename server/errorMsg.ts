/*
 * Writes the script errors that clients report into the server's log.
 */
import type { Routes } from './routes';

export const errorMsg = {
  'errorMsg/submitError': ({ userId, msg, url, line }, _, { log }) => {
    log(`script error of player ${userId}, line ${line} at ${url}: ${msg}`);
  },
} satisfies Routes<`errorMsg/${string}`>;
