import type { Feature } from '../machinery/Feature';

declare module '../machinery/Player' {
  interface Player {
    /** Whether there is a new message from customer service. */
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
