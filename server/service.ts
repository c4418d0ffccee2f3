import type { AtStart } from './players';
import type { Routes } from './routes';

/** Customer service: has it written to the player? */
export const serviceAtStart: AtStart<{ news: boolean }> = { new: { news: false }, mid: { news: false }, late: { news: true } };

export const service = {
  queryServiceRedDot: (_, player) => player.service.news,

  cleanServiceRedDot: (_, player) => {
    player.service.news = false;
  },
} satisfies Routes<'queryServiceRedDot' | 'cleanServiceRedDot'>;
