import { spawn, spawnSync, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { GameServer } from '../../server/index';
import { features } from '../../server/machinery/features';
import { newPlayer } from '../../server/machinery/players';
import { refuse } from '../../server/machinery/refuse';
import { State } from '../../server/machinery/State';
import { ask } from './ask';

const guest = { userId: 0 };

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

let folder: string;
let file: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'players-'));
  file = join(folder, 'players.json');
});
const programs: ChildProcess[] = [];
afterEach(async () => {
  for (const program of programs.splice(0)) await end(program);
  rmSync(folder, { recursive: true });
});

async function end(program: ChildProcess, signal?: 'SIGKILL'): Promise<void> {
  if (program.kill(signal)) await once(program, 'exit');
}

test("two running servers keep each other's progress, and a deleted file starts anew in both", () => {
  const games = [new GameServer({ file }), new GameServer({ file })] as const;
  for (const [i, account] of ['mei', 'lan', 'mei'].entries()) games[i % 2 ? 1 : 0].signIn(account);
  const loginsOf = (account: string) => games.map(game => game.player(account).account.tokens.length);
  expect({ mei: loginsOf('mei'), lan: loginsOf('lan') }).toEqual({ mei: [2, 2], lan: [1, 1] });
  rmSync(file);
  for (const game of games) expect(() => game.player('mei')).toThrow('nobody has logged in as "mei"');
});

/** Starts a game server as a program of its own. */
async function start() {
  const program = spawn(process.execPath, ['server/main.mjs', '--port', '0', '--file', file], { stdio: ['ignore', 'pipe', 'ignore'] });
  programs.push(program);
  const [line] = (await once(program.stdout, 'data')) as [Buffer];
  const address = /http:\S+/.exec(line.toString())![0];
  const startTutorial = async (helpId: number) => {
    const answer = await fetch(`${address}help/saveUserHelpRecord`, { method: 'POST', body: `userId=0&helpId=${helpId}` });
    return (await answer.json()) as { success: number };
  };
  return { program, startTutorial };
}

test('of calls to two programs at the same time each counts, also when one program is killed', async () => {
  const games = await Promise.all([start(), start()]);
  const ids = Array.from({ length: 80 }, (_, i) => i + 1);
  await Promise.all(ids.map(id => games[id % 2]!.startTutorial(id)));
  const recorded = () => ask(new GameServer({ file }), 'help/queryUserHelpRecordAll', guest).split(',').map(Number);
  expect(new Set(recorded())).toEqual(new Set(ids));

  const [killed, other] = games;
  const answered: number[] = [];
  const calls = ids.map(async id => {
    await killed.startTutorial(100 + id);
    if (answered.push(100 + id) === 10) await end(killed.program, 'SIGKILL');
  });
  await Promise.allSettled(calls);
  await other.startTutorial(200);
  expect(recorded()).toEqual(expect.arrayContaining([...ids, ...answered, 200]));
  await end(other.program);
  expect(readdirSync(folder)).toEqual(['players.json']);
});

test.each([
  ['of a game that was killed', () => spawnSync(process.execPath, ['-e', '']).pid, 0, false],
  ['of a game that was killed before it could write its id', () => '', 2, false],
  ['of a game on a slow disk', () => process.pid, 10, true],
  ['left behind before the computer was restarted', () => process.pid, 3600, false],
])('a lock %s', (_, owner, secondsOld, isRespected) => {
  const server = new GameServer({ file });
  const lock = `${file}.lock`;
  writeFileSync(lock, `${owner()}`);
  const takenAt = Date.now() / 1000 - secondsOld;
  utimesSync(lock, takenAt, takenAt);
  const release = `fs.writeFileSync('released', ''); fs.rmSync(${JSON.stringify(lock)})`;
  programs.push(spawn(process.execPath, ['-e', `setTimeout(() => { ${release} }, ${isRespected ? 300 : 20_000})`], { cwd: folder }));
  server.signIn('mei');
  expect(existsSync(join(folder, 'released'))).toBe(isRespected);
});
