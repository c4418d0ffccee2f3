import type { GoodsType } from '../../src/core/ids/GoodsType';
import type { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import type { AnswerAt, FieldsAt, Path } from '../../src/net/catalogue';
import type { Keeper } from '../rules/goods';
import type { Product } from '../rules/products';
import type { TrackOf } from '../rules/starTrack';
import type { AtStart, Player } from './Player';
import type { RedDots } from './redDots';

/**
 * What a feature adds to the server. Each has one file in features/, found by itself, that exports its `feature`.
 * features/mail.ts is a good one to learn from. What features share lies in rules/:
 *
 * - She pays and gets: `pay` and `grant` (goods.ts). What `grant` says of raised levels goes into the answer as it is.
 * - A reward waits until she takes it, once or once a day, alone or with all others: list them as `Reward` (claims.ts), as
 *   features/affection.ts does. `stateOf` is what answers say of them, `take` hands them over.
 * - She has done something: `count(player, MissionType.FEED_CAT, world)` (counts.ts), and missions and achievements know it. They ask
 *   by `progressOf` (deeds.ts). Spent money, found clues, cards and levels count by themselves.
 * - Days, weeks and hours (calendar.ts); what she has paid for by the month (passes.ts); what costs real money (`sells`, products.ts).
 * - Time goes on while she is away. Keep moments and not seconds left, and let `catchUp` settle what is over: what grows or fades by
 *   the minute with `refill` (refill.ts, as in features/commissions.ts), what ends with `now >= until` (features/meeting.ts).
 *
 * A call that got lost is sent again, and is carried out once: no feature has to see to that.
 */
export interface Feature {
  /** What the ready-made players have of it, by the names that the feature has added to `Player`. */
  startData?: { [Name in keyof Player]?: AtStart<Player[Name]> };
  /** Owned goods of the ready-made players, by their ids. */
  goods?: AtStart<Record<number, number>>;
  /**
   * Answers to the client, by path. A route reads, refuses, changes, answers, in this order. A refusal takes every change back;
   * the client hears it as an answer without `result` where the catalogue says that the call can be declined.
   */
  routes?: Routes;
  /** What has come or gone by itself since her last call: power that grows back, an offer that is over. */
  catchUp?: (player: Player, world: World) => void;
  /** Goods that are more than a number in `player.goods`, by their type. */
  keeps?: { [Type in GoodsType]?: Keeper };
  /** Stars that bring rewards, by `StarPeriodType`. */
  starTracks?: { [Type in StarPeriodType]?: TrackOf };
  /** What it offers her for real money now: packs, month cards, diamonds. */
  sells?: (player: Player, world: World) => readonly Product[];
  /** Whether one of its red dots shows. */
  redDots?: RedDots;
  /** What the phone's platform tells the server, by name: somebody has paid, or watched a video to its end. */
  platform?: Record<string, PlatformCall>;
}

export type Routes = { [P in Path]?: Route<P> };
type Route<P extends Path> = (fields: FieldsAt<P>, player: Asker<FieldsAt<P>>, world: World) => AnswerAt<P>;
/** An order's number begins with its player's id: "1001-7". */
type Asker<Fields> = Fields extends { userId: number } | { userCode: number } | { token: string } | { tradeNo: string }
  ? Player
  : undefined;

export type PlatformCall = (fields: Readonly<Record<string, string>>, player: Player, world: World) => unknown;

export interface World {
  /** The time in the game, in milliseconds since 1970. */
  now: number;
  log: (line: string) => void;
  keepers: ReadonlyMap<string, Keeper>;
  starTracks: ReadonlyMap<string, TrackOf>;
  sells: readonly NonNullable<Feature['sells']>[];
}
