import type { GoodsType } from '../../src/core/ids/GoodsType';
import type { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import type { AnswerAt, FieldsAt, Path } from '../../src/net/catalogue';
import type { GoodsStorage } from '../rules/goods';
import type { Product } from '../rules/products';
import type { TrackOf } from '../rules/starTrack';
import type { AtStart, Player } from './Player';
import type { RedDots } from './redDots';

/**
 * What a feature adds to the server. Each file in features/ exports a `feature` and is loaded automatically; features/mail.ts is a good
 * example. Helpers that features share are in rules/:
 *
 * - Payments and rewards: `pay(player, [good(GoodsType.DIAMOND, 10)], world)` and `grant` (goods.ts). The answer passes on the raised levels
 *   that `grant` returns.
 * - Rewards that the player claims, once or once a day, alone or with all others: list them as `Reward` (claims.ts), as
 *   features/affection.ts does. `rewardStateOf` is their state in answers, `claimRewards` hands them out.
 * - Counted actions: `count(player, MissionType.FEED_CAT, world)` (counts.ts) updates missions and achievements, which read them with
 *   `progressOf` (progress.ts). Spent money, found clues, cards and levels are counted automatically.
 * - Days, weeks and hours (calendar.ts), month cards (passes.ts), products for real money (`sells`, products.ts).
 * - Progress while the player is offline: store points in time, not remaining seconds, and update them in `beforeCall`. Values that change
 *   by the minute use `refill` (refill.ts, as in features/commissions.ts); what ends compares `now >= until` (features/meeting.ts).
 *
 * A repeated call is carried out once. Features need not handle that.
 *
 * A route changes nothing but the player that it gets: when a call has changed the player, its route runs a second time on a copy, to find
 * out whether repeating the call would matter (`isRepeatable` in GameServer.ts).
 */
export interface Feature {
  /** What new and ready-made players begin with. Every field that the feature adds to `Player` needs it. */
  startData?: { [Name in keyof Player]?: AtStart<Player[Name]> };
  /** Goods that the test players own at the start, by id. */
  goods?: AtStart<Record<number, number>>;
  /**
   * Handlers by path. A route reads, refuses, changes and answers, in this order. A refusal undoes all changes; the client gets an answer
   * without `result` where the catalogue says that the call can be declined.
   */
  routes?: Routes;
  /** Runs before each call of a player, to apply what has changed with time: refilled power, ended offers. */
  beforeCall?: (player: Player, world: World) => void;
  /** How goods are stored that are more than a number in `player.goods`, by type. */
  storage?: { [Type in GoodsType]?: GoodsStorage };
  /** Stars that bring rewards, by `StarPeriodType`. */
  starTracks?: { [Type in StarPeriodType]?: TrackOf };
  /** What the feature currently offers the player for real money: packs, month cards, diamonds. */
  sells?: (player: Player, world: World) => readonly Product[];
  /** Whether the feature's red dots show. */
  redDots?: RedDots;
  /** Events that the phone's platform reports to the server, by name: a payment, a video watched to its end. */
  platform?: Record<string, PlatformCall>;
}

export type Routes = { [P in Path]?: Route<P> };
type Route<P extends Path> = (fields: FieldsAt<P>, player: Caller<FieldsAt<P>>, world: World) => AnswerAt<P>;
/** The player if the call's fields name one, otherwise undefined. A `tradeNo` begins with the player's id: "1001-7". */
type Caller<Fields> = Fields extends { userId: number } | { userCode: number } | { token: string } | { tradeNo: string }
  ? Player
  : undefined;

export type PlatformCall = (fields: Readonly<Record<string, string>>, player: Player, world: World) => unknown;

export interface World {
  /** The game's time, in milliseconds since 1970. */
  now: number;
  log: (line: string) => void;
  storages: ReadonlyMap<string, GoodsStorage>;
  starTracks: ReadonlyMap<string, TrackOf>;
  sells: readonly NonNullable<Feature['sells']>[];
}
