import { CardQuality } from '../../src/core/ids/CardQuality';
import type { CardStoryRecordDTO, UserCardDTO } from '../../src/net/answers/card';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { cardOf } from '../rules/cards';

declare module '../machinery/Player' {
  interface Player {
    /** The card stories that the player has read: "8_1" is the first one of card 8. */
    cardStories: string[];
  }
}

/** How many stories a card has: SSR cards three, others one, cards of type 3 none. */
export const countStories = ({ cardQuality, cardType }: Pick<UserCardDTO, 'cardQuality' | 'cardType'>): number =>
  cardType === 3 ? 0 : cardQuality === CardQuality.SSR ? 3 : 1;

/** The stories of a card. Each star opens the next one. */
const storiesOf = ({ cardStories }: Player, card: UserCardDTO): CardStoryRecordDTO[] =>
  Array.from({ length: countStories(card) }, (_, i) => {
    const plotId = `${card.cardId}_${i + 1}`;
    return { plotId, isUnlocked: i < card.star, isRead: cardStories.includes(plotId) };
  });

/** Whether the card has an open story that the player has not read. */
export const hasNews = (player: Player, card: UserCardDTO): boolean =>
  storiesOf(player, card).some(({ isUnlocked, isRead }) => isUnlocked && !isRead);

/** The stories that the test player "late" has read: most of them. */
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
