import type { GoodsType } from '../../src/core/ids/GoodsType';
import type { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import type { AnswerAt, FieldsAt, Path } from '../../src/net/catalogue';
import type { Keeper } from '../rules/goods';
import type { TrackOf } from '../rules/starTrack';
import type { AtStart, Player } from './Player';
import type { RedDots } from './redDots';

/**
 * What a feature adds to the server. Each has one file in features/, found by itself, that exports its `feature`.
 * features/notices.ts is a good one to learn from.
 */
export interface Feature {
  /** What the ready-made players have of it, by the names that the feature has added to `Player`. */
  drawers?: { [Name in keyof Player]?: AtStart<Player[Name]> };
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
  /** Whether one of its red dots shows. */
  redDots?: RedDots;
  /** What the phone's platform tells the server, by name: somebody has paid, or watched a video to its end. */
  platform?: Record<string, PlatformCall>;
}

export type Routes = { [P in Path]?: Route<P> };
type Route<P extends Path> = (fields: FieldsAt<P>, player: Asker<FieldsAt<P>>, world: World) => AnswerAt<P>;
type Asker<Fields> = Fields extends { userId: number } | { userCode: number } | { token: string } ? Player : undefined;

export type PlatformCall = (fields: Readonly<Record<string, string>>, player: Player, world: World) => unknown;

export interface World {
  /** The time in the game, in milliseconds since 1970. */
  now: number;
  log: (line: string) => void;
  keepers: ReadonlyMap<string, Keeper>;
  starTracks: ReadonlyMap<string, TrackOf>;
}
