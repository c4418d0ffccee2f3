import type { Feature } from '../machinery/Feature';

export const feature: Feature = {
  routes: {
    'errorMsg/submitError': ({ userId, msg, url, line }, _, { log }) => {
      log(`script error of player ${userId}, line ${line} at ${url}: ${msg}`);
    },
  },
};
