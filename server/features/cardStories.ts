import { CardQuality } from '../../src/core/ids/CardQuality';
import type { CardStoryRecordDTO, UserCardDTO } from '../../src/net/answers/card';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { cardOf } from '../rules/cards';

declare module '../machinery/Player' {
  interface Player {
    /** The stories of her cards that she has read: "8_1" is the first one of card 8. */
    cardStories: string[];
  }
}

/** A card without a type of its own has none; an SSR card remembers three moments, any other one. */
export const countStories = ({ cardQuality, cardType }: Pick<UserCardDTO, 'cardQuality' | 'cardType'>): number =>
  cardType === 3 ? 0 : cardQuality === CardQuality.SSR ? 3 : 1;

/** Each star opens the next one. */
const storiesOf = ({ cardStories }: Player, card: UserCardDTO): CardStoryRecordDTO[] =>
  Array.from({ length: countStories(card) }, (_, i) => {
    const plotId = `${card.cardId}_${i + 1}`;
    return { plotId, isUnlocked: i < card.star, isRead: cardStories.includes(plotId) };
  });

/** She could read something that this card remembers. */
export const hasNews = (player: Player, card: UserCardDTO): boolean =>
  storiesOf(player, card).some(({ isUnlocked, isRead }) => isUnlocked && !isRead);

/** Most of what her cards remember. */
const readByLate = [1, 2, 3, 4, 7, 8, 10, 11, 12, 16, 18, 19, 23, 24, 27, 28].map(id => `${id}_1`).concat('1_2', '1_3', '11_2', '19_2');

export const feature: Feature = {
  startData: { cardStories: { new: [], mid: ['8_1'], late: readByLate } },
  routes: {
    'card/queryCardStoryRecord': ({ cardOrder }, player) => storiesOf(player, cardOf(player, cardOrder)),

    'card/readCardStory': ({ cardOrder, plotId }, player) => {
      const story = storiesOf(player, cardOf(player, cardOrder)).find(one => one.plotId === plotId);
      if (!story?.isUnlocked) refuse('1200008', `story ${plotId} of card ${cardOrder} is not open`);
      if (!player.cardStories.includes(plotId)) player.cardStories.push(plotId);
      return { result: true };
    },
  },
};
