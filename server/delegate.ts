import type { MaterialLocationDTO } from '../src/net/answers/delegate';
import type { Player } from './players';
import { hasReached } from './plot';
import type { Routes } from './routes';

type Place = Omit<MaterialLocationDTO, 'userDelegateLocationDTO'> & { delegateType: number };

/** By the type of the good, which its id begins with: the commissions that drop it, the shop and the bag that have it too. */
const places = new Map<number, Place>([
  [42, { delegateType: 1, canJumpToExchangeStore: 1, presentBagTag: 0 }],
  [54, { delegateType: 1, canJumpToExchangeStore: 1, presentBagTag: 2 }],
  [43, { delegateType: 2, canJumpToExchangeStore: 2, presentBagTag: 3 }],
  [45, { delegateType: 3, canJumpToExchangeStore: 0, presentBagTag: 0 }],
]);

/** The mental level that opens each type of commission, once the story has come to it. */
const opensAt = new Map([
  [1, 1],
  [2, 18],
  [3, 15],
  [4, 20],
]);

const firstStep = { delegateId: 1, delegateLevel: 1, delegateOrder: 1 };

const isOpen = (delegateType: number, { plot, user }: Player): boolean =>
  hasReached(plot, delegateType === 1 ? '2001001002' : '3001002') && user.mentalLevel >= (opensAt.get(delegateType) ?? Infinity);

export const delegate = {
  'delegate/queryDelegatePower': (_, { user: { currentPower, powerLimit, currentTicket, ticketLimit } }) => ({
    currentPower,
    powerLimit,
    currentTicket,
    ticketLimit,
  }),

  'delegate/queryMeterialGetLocation': ({ goodId }, player) => {
    const place = places.get(Math.floor(goodId / 10_000));
    return {
      userDelegateLocationDTO: place
        ? { delegateType: place.delegateType, ...firstStep, canJump: isOpen(place.delegateType, player) }
        : null,
      canJumpToExchangeStore: place?.canJumpToExchangeStore ?? 0,
      presentBagTag: place?.presentBagTag ?? 0,
    };
  },
} satisfies Routes<`delegate/${string}`>;
