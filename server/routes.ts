import { calls, type AnswerAt, type Call, type FormAt, type Path } from '../src/net/catalogue';
import { achievement } from './achievement';
import { delegate } from './delegate';
import { errorMsg } from './errorMsg';
import { help } from './help';
import { info } from './info';
import { mood } from './mood';
import { pay } from './pay';
import type { Player } from './players';
import { plot } from './plot';
import { presentBag } from './presentBag';
import { redDot } from './redDot';
import { service } from './service';
import { tip } from './tip';

/**
 * What the server answers, one file for each folder of paths.
 *
 * A new route goes into the file of its folder, under its path. It reads, refuses, changes, answers, in
 * this order. Form and answer have the types of the catalogue. What a feature knows of a player gets a
 * drawer in players.ts, filled for the three ready-made players beside its routes.
 */
export type Routes<Paths extends string> = { [P in Extract<Path, Paths>]?: Route<P> };
type Route<P extends Path> = (form: FormAt<P>, player: Asker<FormAt<P>>, world: World) => AnswerAt<P>;
type Asker<Form> = Form extends { userId: number } | { userCode: number } | { token: string } ? Player : undefined;

export interface World {
  now: number;
  log: (line: string) => void;
}

const all = {
  ...info,
  ...pay,
  ...plot,
  ...achievement,
  ...tip,
  ...help,
  ...service,
  ...errorMsg,
  ...delegate,
  ...mood,
  ...presentBag,
  ...redDot,
};

export type AnyRoute = (form: object, player: Player | undefined, world: World) => unknown;
export const routes: ReadonlyMap<string, AnyRoute> = new Map(Object.entries(all) as unknown as [string, AnyRoute][]);
export const callsByPath: ReadonlyMap<string, Call> = new Map(Object.values(calls).map(call => [call.path, call as Call]));
