import { afterEach, expect, test, vi } from 'vitest';
import { FormID } from '../../src/core/ids/FormID';
import type { Label } from '../../src/engine/Label';
import { MessageMoreUI } from '../../src/phone/MessageMoreUI';
import { MessageNewUI } from '../../src/phone/MessageNewUI';
import { play, type Game } from '../play';

let game: Game;
afterEach(() => game.end());

const page = () => MessageMoreUI.Instance;
const texts = (): string[] =>
  MessageNewUI.Instance.panel_list.children.map(item => (item.child('txt_img', true) as Label | undefined)?.text ?? '');

async function open(): Promise<void> {
  game = await play({ account: 'late' });
  game.open(FormID.PHONE_MSG_NEW, 4, '秦队');
  await game.run(600);
  await game.press(MessageNewUI.Instance.img_more);
}

test('an episode that was read before plays again by itself', async () => {
  await open();
  expect(game.sees('秦朔')).toBe(true);
  expect(page().panel_list.children.map(({ y }) => y)).toEqual([0, 50, 133, 216, 299, 349, 432, 515, 598, 648]);
  await game.press('剧情·吃了没');
  expect(page().displayed).toBe(false);
  const readable = texts();
  expect(readable).toContain('汤挂门把手上了 趁热');
  expect(readable).not.toContain('上回那饺子 咸不咸'); // a message of the next episode
});

test('a locked episode says so, and the back button leads to the unchanged thread', async () => {
  await open();
  const { length } = MessageNewUI.Instance.panel_list.children;
  await game.press('陪伴·包多了', 400);
  expect(game.sees('下期陪伴卡内容开放')).toBe(true);
  game.tap(page().toolbar.btn_exit);
  expect(page().displayed).toBe(false);
  expect(MessageNewUI.Instance.panel_list.children).toHaveLength(length);
});

test("a holiday's episode is listed from that day on, as the tip for later episodes would promise it with the next companion card", async () => {
  game = await play({ account: 'late' });
  const lists = async (month: number, day: number) => {
    vi.setSystemTime(new Date(2030, month - 1, day, 12));
    game.open(FormID.MESSAGE_MORE, 3);
    await game.run(600);
    return { companion: game.sees('陪伴·笑话'), holiday: game.sees('节日') };
  };
  expect(await lists(12, 20)).toEqual({ companion: true, holiday: false });
  expect(await lists(12, 21)).toEqual({ companion: true, holiday: true });
});

test('only kinds with episodes show their titles', async () => {
  game = await play({ account: 'late' });
  game.server.network = (next, { path }) =>
    path === 'accompany/queryAccompanyMessageList' ? '{"success":1,"data":{"accompanyPlotList":[]}}' : next();
  game.open(FormID.MESSAGE_MORE, 4);
  await game.run(600);
  expect({ story: game.sees('剧情'), companion: game.sees('陪伴'), holiday: game.sees('节日') }).toEqual({
    story: true,
    companion: false,
    holiday: false,
  });
});
