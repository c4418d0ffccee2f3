import type { Features } from './features';
import { startOf, type Player } from './Player';

export function newPlayer({ startData, goods }: Features, uuid: string, userId: number, now: number): Player {
  const start = startOf(uuid);
  const drawn = Object.fromEntries([...startData].map(([name, atStart]) => [name, atStart[start]]));
  const filled = { counts: {}, ...drawn } as unknown as Player;
  const begun = {
    ...filled,
    account: { uuid, logins: 0, tokens: [], sessions: [] },
    goods: Object.assign({}, ...goods.map(atStart => atStart[start])) as Player['goods'],
    claims: {},
    passes: {},
    undelivered: {},
    luck: userId,
  };
  // Copies everything as if loaded from a file, so that no object is shared between fields or players.
  const player = JSON.parse(JSON.stringify(begun)) as Player;
  Object.assign(player.user, { userId, createdAt: new Date(now).toISOString() });
  return player;
}

/** Adds the initial data of newer features to a player from an older file. */
export function completePlayer(features: Features, stored: Player): Player {
  const fresh: Record<string, unknown> = { ...newPlayer(features, stored.account.uuid, stored.user.userId, 0) };
  for (const [name, data] of Object.entries(stored)) fresh[name] = isRecord(data) ? Object.assign(fresh[name] ?? {}, data) : data;
  return fresh as unknown as Player;
}

const isRecord = (data: unknown): data is object => typeof data === 'object' && data !== null && !Array.isArray(data);
