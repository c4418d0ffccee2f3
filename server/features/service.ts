import type { Feature } from '../machinery/Feature';

declare module '../machinery/Player' {
  interface Player {
    /** Whether customer service has written to her. */
    service: { news: boolean };
  }
}

export const feature: Feature = {
  startData: { service: { new: { news: false }, mid: { news: false }, late: { news: true } } },
  routes: {
    queryServiceRedDot: (_, player) => player.service.news,

    cleanServiceRedDot: (_, player) => {
      player.service.news = false;
    },
  },
  redDots: { showServiceRedDot: ({ service }) => service.news },
};
