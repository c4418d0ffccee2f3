import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { refuse } from '../../server/index';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import type { NoticeBody, NoticeEntry } from '../../src/net/answers/tip';
import { GameNotice } from '../../src/windows/GameNotice';
import { play, type Game } from '../play';

const board = () => GameNotice.Instance;
let game: Game;
let asked: string[];
/** The red dots that the notices have reported to the main room. */
let redDots: unknown[];

const answer = (data: unknown) => JSON.stringify({ success: 1, data });

async function open(): Promise<void> {
  game.open(FormID.GAME_NOTICE);
  await game.run(300);
}
async function read(title: string): Promise<void> {
  game.tap(title);
  await game.run(100);
}

beforeEach(async () => {
  game = await play({ account: 'new' });
  asked = [];
  redDots = [];
  game.server.network = (next, { path }) => {
    asked.push(path);
    return next();
  };
  EventManager.on(EventName.RED_CHANE, redDots, (...news) => redDots.push(news));
});
afterEach(() => {
  EventManager.offAll(EventName.RED_CHANE);
  globalThis.nativeSide = undefined;
  vi.unstubAllGlobals();
});

test('the first notice opens by itself; the red dot of the main room stays until all are read', async () => {
  await open();
  expect(game.sees('月丘事务所收到了新的委托')).toBe(true);
  expect(board().list_notice.cells.map(({ red_dot }) => red_dot.visible)).toEqual([false, true, true, true]);
  expect(redDots).toEqual([]);
  for (const title of ['甜蜜偶遇 限时开启', '防沉迷与隐私说明', '欢迎来到月丘']) await read(title);
  expect(game.sees('推开门，灯已经亮了。')).toBe(true);
  expect(redDots).toEqual([true, true, false].map(red => [FormID.GAME_NOTICE, red]));
});

test('a notice is loaded once while the board is open, and the selected one is marked', async () => {
  await open();
  await read('甜蜜偶遇 限时开启');
  asked = [];
  await read('第五章更新公告');
  expect(asked).toEqual([]);
  expect(board().lbl_notice_title_ex.text).toBe('第五章更新公告');
  expect(board().list_notice.cells.map(({ img_border }) => Boolean(img_border.skin))).toEqual([true, false, false, false]);
  game.tap(board().btn_close);
  await game.run(300);
  expect(game.sees('公告')).toBe(false);
  await open();
  expect(asked).toEqual(['tip/queryNoticeRecord', 'tip/queryNoticeIdInfo']);
});

test("when a notice can't be loaded, the previous text stays, and the title counts as read", async () => {
  await open();
  game.server.network = () => refuse('1000010', 'a test');
  await read('防沉迷与隐私说明');
  expect(game.sees('月丘事务所收到了新的委托')).toBe(true);
  expect(board().list_notice.getCell(2)!.red_dot.visible).toBe(false);
});

test('without notices a message shows, and the board can be closed', async () => {
  game.server.network = () => answer([]);
  await open();
  expect(game.sees('暂时没有公告')).toBe(true);
  expect({ notice: board().box_notice.visible, content: board().box_content.visible }).toEqual({ notice: false, content: false });
  game.tap(board().btn_close);
  await game.run(300);
  expect(board().displayed).toBe(false);
});

test("when the notices can't be loaded a message says so, and the next opening loads them", async () => {
  game.server.network = () => refuse('1000010', 'a test');
  await open();
  expect({ message: game.sees('网络不太稳定'), content: board().box_content.visible }).toEqual({ message: true, content: false });
  game.tap(board().btn_close);
  await game.run(300);
  game.server.network = next => next();
  await open();
  expect({ message: game.sees('网络不太稳定'), notice: game.sees('第五章更新公告') }).toEqual({ message: false, notice: true });
});

test('the date is in local time and may be missing, and every kind except 1 is an event', async () => {
  const time = new Date(2030, 2, 7, 23, 59).toISOString();
  const entry: NoticeEntry = { noticeId: 9, noticeTitle: 'A', noticeType: 7, noticeTime: time, isRead: 0 };
  const dateless = { ...entry, noticeId: 10, noticeTime: undefined };
  const numeric = { ...entry, noticeId: 11, noticeTime: Date.parse(time) };
  const body: NoticeBody = { ...entry, noticeContent: 'B' };
  game.server.network = (_next, { path }) => answer(path === 'tip/queryNoticeRecord' ? [entry, dateless, numeric] : body);
  await open();
  const [cell, second, third] = board().list_notice.cells;
  expect([second, third].map(one => one?.lbl_notice_time.text)).toEqual(['', '3.7']);
  expect({ time: cell?.lbl_notice_time.text, icon: cell?.img_icon.skin, picture: board().img_content_icon.skin }).toEqual({
    time: '3.7',
    icon: 'gameNotice/img_icon_active.png',
    picture: 'gameNotice/img_icon_active_big.png',
  });
});

test.each([
  // a page in a window of its own can't access the game
  ['a browser', undefined, 'https://example.com/a?b=1', ['window', 'privacy_window', 'noopener,noreferrer']],
  ['an Android phone', 'android', 'http://example.com', ['phone']],
  ['an iPhone', 'ios', 'https://example.com', []],
  ['a browser', undefined, 'javascript:alert(1)', []],
  ['an Android phone', 'android', 'file:///data/secret', []],
  ['a browser', undefined, '//example.com', []],
] as const)('in %s (%s) the link %s opens: %j', async (_where, platform, address, way) => {
  const opened: unknown[] = [];
  vi.stubGlobal('window', { open: (page: string, ...how: string[]) => opened.push(page, 'window', ...how) });
  if (platform)
    globalThis.nativeSide = {
      platform,
      networkKind: () => 1,
      keepScreenOn: () => {},
      openPage: page => opened.push(page, 'phone'),
      createClass: () => undefined,
    };
  game.server.network = (next, { path }) =>
    path === 'tip/queryNoticeIdInfo'
      ? answer({
          noticeId: 4,
          noticeTitle: 'A',
          noticeType: 1,
          noticeContent: `<a href="${address}">一条长长的链接，从这一行的开头一直到末尾。</a>`,
        })
      : next();
  await open();
  game.tap(board().html_notice_content);
  expect(opened).toEqual(way.length ? [address, ...way] : []);
});
