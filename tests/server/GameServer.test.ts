import fs from 'node:fs';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { features } from '../../server/machinery/features';
import { GameServer } from '../../server/machinery/GameServer';
import { signOf } from '../../server/machinery/sign';
import { ask, logIn, read, request } from './ask';

const guest = { userId: 0 };

describe('who asks', () => {
  test('an account keeps its player, and only the first login is marked as such', () => {
    const server = new GameServer();
    const first = logIn(server, 'mei');
    const second = logIn(server, 'mei');
    expect({ first: first.isFirstLogin, second: second.isFirstLogin }).toEqual({ first: 1, second: 0 });
    expect(second.userId).toBe(first.userId);
    expect(logIn(server, 'lan').userId).not.toBe(first.userId);
  });

  test.each([
    ['new', '000', '000' /* the prologue, so the game begins with it */, '000'],
    ['mid', '300', '300100100' /* just behind the fight that opens the branch stories */, '300100100'],
    ['late', '900', '10001001001001001001002' /* the last fight of all */, '1000100100100100100100'],
  ])('the prepared player "%s" has the chapter of %s and is at %s', (account, first, next, section) => {
    const server = new GameServer();
    const { userId, plotId } = logIn(server, account);
    const rows = ask(server, 'plot/queryPlot', { userId, chapterId: -1 }).userPlotRecordDTOS;
    expect(rows[0]!.plotId).toBe(first);
    expect(rows.filter(row => row.unlocked && !row.finished).map(row => row.plotId)).toEqual([next]);
    expect(plotId).toBe(section);
  });

  test('an invented token and an unknown player are refused', () => {
    const server = new GameServer();
    server.signIn('late');
    const login = request('info/doServerLogin', { app_id: '1', open_id: 'late', token: 'made up' });
    expect(read(server.call(login)).errorCode).toBe('2500004');
    const { userId } = server.player('late').user;
    expect(read(server.call(request('info/queryUserInfo', { userId, appId: 1 }))).errorCode).toBe('S1003');
  });
});

describe('names', () => {
  test.each([
    ['阮', '棠', true],
    ['欧阳', '一二三四', true],
    ['a&b', 'c', '1000008' /* three characters, and none of them ends the field */],
    ['阮', ' ', '1000008'],
    ['', '棠', '1000008'],
    ['阮', '管理员', false /* a word that nobody may be called */],
  ])('"%s" "%s"', (firstName, lastName, outcome) => {
    const server = new GameServer();
    const { data, errorCode } = read(server.call(request('info/editName', { ...guest, firstName, lastName })));
    expect(errorCode ?? data).toBe(outcome);
    expect(server.guest.user.firstName).toBe(outcome === true ? firstName : '');
  });
});

test('a started tutorial is listed once, and "none" never', () => {
  const server = new GameServer();
  for (const helpId of [1, 33, 0, -1, 33]) ask(server, 'help/saveUserHelpRecord', { ...guest, helpId });
  expect(ask(server, 'help/queryUserHelpRecordAll', guest)).toBe('1,33');
});

test('a notice counts as read once its text was requested', () => {
  const server = new GameServer();
  const [newest, ...others] = ask(server, 'tip/queryNoticeRecord', guest);
  ask(server, 'tip/queryNoticeIdInfo', { ...guest, noticeId: newest!.noticeId });
  expect(ask(server, 'tip/queryNoticeRecord', guest)).toEqual([{ ...newest, isRead: 1 }, ...others]);
});

test('an error report can neither clear nor colour the terminal that shows it', () => {
  const log = vi.fn<(line: string) => void>();
  ask(new GameServer({ log }), 'errorMsg/submitError', { ...guest, msg: 'a\n\u001B[2Jb\u009Bc', url: '/m.js', line: 3, platform: '' });
  expect(log).toHaveBeenLastCalledWith('script error of player 0, line 3 at /m.js: a\n[2Jbc');
});

describe('a request that is no call', () => {
  const say = (path: string, text: string, method = 'GET') => read(new GameServer().call({ path, method, text })).errorCode;
  test.each([
    ['an unknown path', 'info/nobodyKnows', 'userId=0', 'S0404'],
    ['a name that every object has', 'constructor', 'userId=0', 'S0404'],
    ['the wrong method', 'info/editHeadId', 'userId=0&headId=2', 'S0004'],
    ['a missing field', 'plot/queryPlot', 'userId=0', 'S0002'],
    ['words for a number', 'plot/queryPlot', 'userId=0&chapterId=one', '1000008'],
    ['a field that came twice', 'plot/queryPlot', 'userId=0&chapterId=1&userId=1001', '1000008'],
    ['a broken escape', 'plot/queryPlot', 'userId=0&chapterId=%E9%9', '1000008'],
  ])('%s', (_, path, text, code) => expect(say(path, text)).toBe(code));

  test('a call of a feature that is not built yet', () => {
    const server = new GameServer({ features: { ...features, routes: new Map() } });
    expect(read(server.call({ path: 'plot/queryPlot', method: 'GET', text: 'userId=0&chapterId=1' })).errorCode).toBe('S0501');
  });

  test('a signature of another text', () => {
    const server = new GameServer();
    const named = request('info/editName', { userId: 0, lastName: '棠 糖', firstName: '阮' });
    const signed = (text: string) => read(server.call({ ...named, sign: signOf(text) })).errorCode;
    expect(signed('firstName=阮&lastName=棠 糖&userId=0')).toBeUndefined();
    expect(signed(named.text)).toBe('S1004');
  });
});

describe('the players on disk', () => {
  let folder: string;
  let file: string;
  beforeEach(() => {
    folder = mkdtempSync(join(tmpdir(), 'players-'));
    file = join(folder, 'players.json');
  });
  afterEach(() => {
    vi.restoreAllMocks();
    rmSync(folder, { recursive: true });
  });
  const choose = (server: GameServer, headId: number) => read(server.call(request('info/editHeadId', { ...guest, headId })));
  const portrait = (server: GameServer) => ask(server, 'info/queryUserInfo', { ...guest, appId: 1 }).headId;

  test('a login is still valid after a restart of the server', () => {
    const { userId } = logIn(new GameServer({ file }), 'late');
    expect(ask(new GameServer({ file }), 'info/queryUserInfo', { userId, appId: 1 }).firstName).toBe('阮');
  });

  test('a crash during a write keeps the last complete state, and the call is not answered', () => {
    const server = new GameServer({ file, log: () => {} });
    choose(server, 2);
    const { writeFileSync } = fs;
    vi.spyOn(fs, 'writeFileSync').mockImplementation((path, text, options) => {
      if (!(text as string).startsWith('[')) return writeFileSync(path, text, options);
      writeFileSync(path, (text as string).slice(0, 100));
      throw new Error('the power is gone');
    });
    expect(choose(server, 3)).toMatchObject({ success: 0, errorCode: 'S0000' });
    expect(portrait(server)).toBe(2);
    expect(portrait(new GameServer({ file }))).toBe(2);
  });

  test('a file that contains no state is not touched', () => {
    fs.writeFileSync(file, '[{ "user"');
    expect(() => new GameServer({ file })).toThrow(file);
    expect(fs.readFileSync(file, 'utf8')).toBe('[{ "user"');
  });
});
