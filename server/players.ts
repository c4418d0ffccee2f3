import { achievementsAtStart } from './achievement';
import { helpsAtStart } from './help';
import { userAtStart } from './info';
import { moodsAtStart } from './mood';
import { deviceAtStart } from './pay';
import { plotAtStart } from './plot';
import { bagsAtStart } from './presentBag';
import { serviceAtStart } from './service';
import { noticesAtStart } from './tip';

/** The ready-made players: nothing played, the middle of the story, everything unlocked. */
export type Stage = 'new' | 'mid' | 'late';
export type AtStart<Drawer> = Record<Stage, Drawer>;

/** What the server knows of a player lies in drawers, one for each feature, and a new feature adds its own here. */
const drawers = {
  user: userAtStart,
  device: deviceAtStart,
  plot: plotAtStart,
  achievements: achievementsAtStart,
  notices: noticesAtStart,
  helps: helpsAtStart,
  service: serviceAtStart,
  moods: moodsAtStart,
  bags: bagsAtStart,
};
type Drawers = { [Name in keyof typeof drawers]: (typeof drawers)[Name]['new'] };

export interface Player extends Drawers {
  account: {
    /** The player's id at the phone's platform; empty for the one who plays without a phone. */
    uuid: string;
    stage: Stage;
    logins: number;
    /** Hashes: the tokens themselves are the phone's. */
    tokens: string[];
  };
}

export function newPlayer(uuid: string, userId: number, stage: Stage, now: number): Player {
  const start = Object.fromEntries(Object.entries(drawers).map(([name, atStart]) => [name, atStart[stage]])) as unknown as Drawers;
  const player = structuredClone(start);
  Object.assign(player.user, { userId, createdAt: new Date(now).toISOString() });
  return { ...player, account: { uuid, stage, logins: 0, tokens: [] } };
}

/** A player from a file that is older than a feature gets what that feature starts with. */
export function completePlayer(stored: Player): Player {
  const { account, user } = stored;
  const fresh: Record<string, unknown> = { ...newPlayer(account.uuid, user.userId, account.stage, 0) };
  for (const [name, drawer] of Object.entries(stored)) fresh[name] = isRecord(drawer) ? Object.assign(fresh[name] ?? {}, drawer) : drawer;
  return fresh as unknown as Player;
}

const isRecord = (drawer: unknown): drawer is object => typeof drawer === 'object' && !Array.isArray(drawer);
