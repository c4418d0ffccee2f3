import { GoodsType } from '../../src/core/ids/GoodsType';
import type { MaterialLocationDTO } from '../../src/net/answers/delegate';
import type { Player } from '../machinery/Player';
import { hasReached } from '../rules/progress';
import type { Feature } from '../machinery/Feature';

type Place = Omit<MaterialLocationDTO, 'userDelegateLocationDTO'> & { delegateType: number };

/** By the type of the good, which its id begins with: the commissions that drop it, the shop and the bag that have it too. */
const places = new Map<number, Place>([
  [GoodsType.CARD_UPGRADE_METERIAL, { delegateType: 1, canJumpToExchangeStore: 1, presentBagTag: 0 }],
  [GoodsType.DEBRISNEW, { delegateType: 1, canJumpToExchangeStore: 1, presentBagTag: 2 }],
  [GoodsType.CARDSTAR_UPGRADE_METERIAL, { delegateType: 2, canJumpToExchangeStore: 2, presentBagTag: 3 }],
  [GoodsType.CLOTHESMETERIAL, { delegateType: 3, canJumpToExchangeStore: 0, presentBagTag: 0 }],
]);

/** The mental levels that open commissions of type 1 to 4, once the story has come to them. */
const opensAt = [1, 18, 15, 20];

const isOpen = (type: number, player: Player): boolean =>
  hasReached(player, type === 1 ? '2001001002' : '3001002') && player.user.mentalLevel >= opensAt[type - 1]!;

const firstStep = (delegateType: number, player: Player) => ({
  delegateType,
  delegateId: 1,
  delegateLevel: 1,
  delegateOrder: 1,
  canJump: isOpen(delegateType, player),
});

export const feature: Feature = {
  routes: {
    'delegate/queryDelegatePower': (_, { user: { currentPower, powerLimit, currentTicket, ticketLimit } }) => ({
      currentPower,
      powerLimit,
      currentTicket,
      ticketLimit,
    }),

    'delegate/queryMeterialGetLocation': ({ goodId }, player) => {
      const place = places.get(Math.floor(goodId / 10_000));
      return {
        userDelegateLocationDTO: place ? firstStep(place.delegateType, player) : null,
        canJumpToExchangeStore: place?.canJumpToExchangeStore ?? 0,
        presentBagTag: place?.presentBagTag ?? 0,
      };
    },
  },
};
