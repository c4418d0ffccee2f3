import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { GameServer } from '../../server/index';
import { features } from '../../server/machinery/features';
import { newPlayer } from '../../server/machinery/players';
import { refuse } from '../../server/machinery/refuse';
import { State } from '../../server/machinery/State';

test('a call that is refused after a change takes the change back', () => {
  const state = new State(features);
  const player = state.add(newPlayer(features, 'late', 1001, 0));
  const before = structuredClone(player);
  const buy = () => {
    player.user.diamond -= 100;
    player.helps.push(99);
    refuse('1000005', 'claimed before');
  };
  expect(() => state.change(player, buy)).toThrow('claimed before');
  expect(player).toEqual(before);
});

test("two running servers keep each other's progress, and a deleted file starts anew in both", () => {
  const folder = mkdtempSync(join(tmpdir(), 'players-'));
  const file = join(folder, 'players.json');
  const games = [new GameServer({ file }), new GameServer({ file })] as const;
  for (const [i, account] of ['mei', 'lan', 'mei'].entries()) games[i % 2 ? 1 : 0].signIn(account);
  const loginsOf = (account: string) => games.map(game => game.player(account).account.tokens.length);
  expect({ mei: loginsOf('mei'), lan: loginsOf('lan') }).toEqual({ mei: [2, 2], lan: [1, 1] });
  rmSync(file);
  expect({ mei: loginsOf('mei'), lan: loginsOf('lan') }).toEqual({ mei: [0, 0], lan: [0, 0] });
  rmSync(folder, { recursive: true });
});
