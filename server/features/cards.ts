import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature } from '../machinery/Feature';
import { cardLevels, cardsOf, newCard, ownedFromStart } from '../rules/cards';

const mid = ownedFromStart([[1, 22, 2], [8, 18], [16, 12], [23, 15], [3, 5], [6, 9], [10, 8], [15], [21], [13], [13]]);
const late = ownedFromStart([
  [30, 80, 5],
  [1, 72, 5],
  [26, 60, 3],
  [11, 64, 4],
  [27, 40],
  [19, 66, 4],
  [28, 50, 2],
  [20, 70, 4],
  [29, 40],
  [4, 45, 3],
  [7, 32, 2],
  [8, 50, 3],
  [9, 20],
  [16, 48, 2],
  [18, 12],
  [23, 50, 2],
  [25, 8],
  [2, 20],
  [5, 15, 2],
  [10, 30],
  [12, 14],
  [15, 26],
  [17, 18],
  [21, 22],
  [24],
  [3, 60, 3],
  [13],
  [13],
  [14],
  [22],
  [22],
]);

export const feature: Feature = {
  drawers: { cards: { new: [], mid, late }, cardsEver: { new: 0, mid: mid.length, late: late.length } },
  routes: {
    'card/queryCardLevelExpAll': () => cardLevels,
    'card/queryUserCardNew': ({ personId }, player) => cardsOf(player, personId),
    'card/queryUserDelegateCard': ({ personId }, player) => cardsOf(player, personId),
  },
  keeps: {
    [GoodsType.CARD]: {
      owned: ({ cards }, id) => cards.filter(({ cardId }) => cardId === id).length,
      add: (player, id, num) => {
        for (let i = 0; i < num; i++) player.cards.push(newCard(id, ++player.cardsEver));
      },
    },
  },
};
