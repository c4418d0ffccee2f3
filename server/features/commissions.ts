import { GoodsType } from '../../src/core/ids/GoodsType';
import type { MaterialLocationDTO } from '../../src/net/answers/delegate';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { typeOf } from '../rules/goods';
import { refill } from '../rules/refill';
import { hasReached } from '../rules/story';

type Place = Omit<MaterialLocationDTO, 'userDelegateLocationDTO'> & { delegateType: number };

/** By the type of the good, which its id begins with: the commissions that drop it, the shop and the offer that have it too. */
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

declare module '../machinery/Player' {
  interface Player {
    /** Since when the next point of action power is on its way; 0 while she has all. */
    powerSince: number;
  }
}

const powerEvery = 5 * 60 * 1000;

export const feature: Feature = {
  drawers: { powerSince: { new: 0, mid: 0, late: 0 } },
  catchUp: (player, { now }) => {
    const { user, powerSince } = player;
    const power = refill({ num: user.currentPower, since: powerSince }, { limit: user.powerLimit, every: powerEvery }, now);
    user.currentPower = power.num;
    player.powerSince = power.since;
  },
  routes: {
    'delegate/queryDelegatePower': (_, { user: { currentPower, powerLimit, currentTicket, ticketLimit } }) => ({
      currentPower,
      powerLimit,
      currentTicket,
      ticketLimit,
    }),

    'delegate/queryMeterialGetLocation': ({ goodId }, player) => {
      const place = places.get(typeOf(goodId));
      return {
        userDelegateLocationDTO: place ? firstStep(place.delegateType, player) : null,
        canJumpToExchangeStore: place?.canJumpToExchangeStore ?? 0,
        presentBagTag: place?.presentBagTag ?? 0,
      };
    },
  },
};
