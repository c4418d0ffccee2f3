import { afterEach, expect, test } from 'vitest';
import { refuse } from '../../server/machinery/refuse';
import type { PhoneMessageDTO } from '../../src/net/answers/accompany';
import { FormID } from '../../src/core/ids/FormID';
import { VoicePlayer } from '../../src/core/sound/VoicePlayer';
import { stage } from '../../src/engine/Stage';
import { PannelItemGift } from '../../src/phone/component/PannelItemGift';
import { PannelItemPic } from '../../src/phone/component/PannelItemPic';
import { PannelItemTime } from '../../src/phone/component/PannelItemTime';
import { PannelItemVoice } from '../../src/phone/component/PannelItemVoice';
import { MessageNewUI } from '../../src/phone/MessageNewUI';
import { PhoneGiftDialog } from '../../src/phone/PhoneGiftDialog';
import { PhotoGalleryView } from '../../src/phone/PhotoGalleryView';
import { play, type Game } from '../play';
import { delayAnswer } from '../helpers/delayAnswer';

let game: Game;
afterEach(() => {
  stage.size(1560, 720);
  game.end();
});

const page = () => MessageNewUI.Instance;
const items = () => page().panel_list.children;
const find = <Item>(Type: new (...args: never[]) => Item): Item => items().find(item => item instanceof Type) as Item;

async function open(hero: number, name: string): Promise<void> {
  game = await play({ account: 'late' });
  game.open(FormID.PHONE_MSG_NEW, hero, name);
  await game.run(600);
}

/** Scrolls an item of the thread into view, so that it can be tapped. */
async function scrollTo(item: { y: number }): Promise<void> {
  page().panel_list.scrollBar.value = item.y;
  await game.run(100);
}

async function answer(text: string): Promise<void> {
  await game.press(page().btn_reply, 400);
  game.tap(text);
  await game.press(page().btn_reply, 200);
}

test('after two replies the hero writes his messages one by one', async () => {
  await open(3, '顾医生');
  await answer('马上关');
  expect(game.sees('正在输入中...')).toBe(true);
  await game.run(500);
  expect(game.sees('不急。')).toBe(false);
  await game.run(2500);
  expect(game.sees('不急。')).toBe(true);
  expect(game.sees('卖鱼的刚到街口')).toBe(false);
  await game.run(3000);
  expect(game.sees('卖鱼的刚到街口')).toBe(true);
  expect(game.sees('正在输入中...')).toBe(false);

  await game.press(page().btn_reply, 400);
  game.tap('睡不着');
  await game.press(page().btn_reply, 15_000);
  expect(game.sees('放下。')).toBe(true);
  expect(items().at(-1)).toBeInstanceOf(PannelItemTime); // the hero has nothing more to say today
});

test('the last message stays in view when the replies open below it and when the window gets smaller', async () => {
  game = await play({ account: 'late' });
  game.open(FormID.PHONE_MSG_SUMMARY);
  await game.run(600);
  await game.press('地板还在');
  const { panel_list, btn_reply } = page();
  const isAtEnd = () => panel_list.scrollBar.max > 0 && Math.abs(panel_list.scrollBar.value - panel_list.scrollBar.max) < 1;
  expect(isAtEnd()).toBe(true);
  await game.press(btn_reply, 400);
  expect(isAtEnd()).toBe(true);
  stage.size(1280, 720);
  expect(isAtEnd()).toBe(true);
});

test('a gift in a message is received once, and greyed out only then', async () => {
  await open(3, '顾医生');
  const { catCoin } = game.player;
  const gift = find(PannelItemGift);
  await scrollTo(gift);
  const { network } = game.server;
  game.server.network = () => refuse('1000008', 'a test');
  await game.press(gift.gift_bg, 500);
  expect(gift.gift_bg.alpha).toBe(1);

  game.server.network = network;
  await game.press(gift.gift_bg, 1000);
  expect(gift.gift_bg.alpha).toBe(0.5);
  expect(game.player.catCoin).toBe(catCoin + 50);
  await game.run(1100);
  expect(PhoneGiftDialog.Instance.box_left.children.some(({ alpha }) => alpha > 0)).toBe(true); // the sparkles fly a second time
  await game.press(PhoneGiftDialog.Instance.lbl_mask, 500);
  await game.press(gift.gift_bg, 400);
  expect(game.sees('不可重复领取')).toBe(true);
});

test('a double tap that sends a reply does not open the picture that moves into the place of the button', async () => {
  await open(3, '顾医生');
  const { panel_list, btn_reply } = page();
  await game.press(btn_reply, 400);
  const photo = find(PannelItemPic);
  await scrollTo({ y: photo.y + photo.height - panel_list.height });
  game.tap('马上关');
  const { x, y } = btn_reply.middleOnStage;
  game.tapAt(x, y);
  await game.run(250);
  game.tapAt(x, y);
  expect(PhotoGalleryView.Instance.displayed).toBe(false);
  await game.run(500);
  expect(game.sees('正在输入中...')).toBe(true);
});

test('a picture can be opened, and a voice message played', async () => {
  await open(3, '顾医生');
  const photo = find(PannelItemPic);
  await scrollTo(photo);
  game.tap(photo.img_item_left);
  expect(PhotoGalleryView.Instance.displayed).toBe(true);
  game.end();

  await open(2, '小川');
  const voice = find(PannelItemVoice);
  await scrollTo(voice);
  game.tap(voice.img_voice_container);
  expect(VoicePlayer.isPlaying(voice)).toBe(true);
  expect(voice.ani_voice.visible).toBe(true);
  await game.run(10_000);
  expect(voice.ani_voice.visible).toBe(false);
});

test.each(['accompany/queryUserPersonMessageInfoByOrder', 'accompany/queryMessageSelection'])(
  'a late answer to %s never lands in the thread of another hero',
  async path => {
    game = await play({ account: 'late' });
    const { network } = game.server;
    const arrive = delayAnswer(game, path);
    game.open(FormID.PHONE_MSG_NEW, 3, '顾医生');
    await game.run(600);
    game.server.network = network;
    game.open(FormID.PHONE_MSG_NEW, 2, '小川');
    await game.run(600);
    const replies = [page().txt_answer_1.text, page().txt_answer_2.text];
    const { length } = items();
    arrive();
    await game.run(600);
    expect(items()).toHaveLength(length);
    expect([page().txt_answer_1.text, page().txt_answer_2.text]).toEqual(replies);
    expect(game.sees('灯。')).toBe(false);
  },
);

test('an unreadable message is left out, and the thread goes on', async () => {
  game = await play({ account: 'late' });
  const broken = { answerType: 2, answerMsg: '{"file":' };
  const unknown = { answerType: 9, answerMsg: '' };
  game.server.network = (next, { path }) => {
    const envelope = JSON.parse(next()) as { data: PhoneMessageDTO[] };
    if (path === 'accompany/queryUserPersonMessageInfoByOrder')
      for (const [i, change] of [broken, unknown].entries()) Object.assign(envelope.data.at(-1 - i)!, change);
    return JSON.stringify(envelope);
  };
  game.open(FormID.PHONE_MSG_NEW, 3, '顾医生');
  await game.run(600);
  expect(game.sees('谁喂的。')).toBe(true);
  expect(game.sees('点击回复')).toBe(true);
});

test('a reply that could not be sent can be sent again', async () => {
  await open(3, '顾医生');
  const { network } = game.server;
  const { btn_reply, img_reply_1, text_show } = page();
  await game.press(btn_reply, 300);
  game.tap(img_reply_1);
  game.server.network = (next, { path }) => {
    if (path === 'accompany/queryMessageSelection') throw new Error('cut');
    return next();
  };
  await game.press(btn_reply);
  expect({ message: game.sees('网络好像迷路了'), button: text_show.text }).toEqual({ message: true, button: '点击重试' });
  game.server.network = network;
  await game.press(btn_reply);
  expect(text_show.text).toBe('点击回复');
});

test("a reply that has arrived stays in the thread, although the hero's next message was lost", async () => {
  await open(3, '顾医生');
  let isLost = false;
  game.server.network = (next, { path }) => {
    const text = next();
    if (path !== 'accompany/queryMessageSelection' || isLost) return text;
    isLost = true;
    throw new Error('cut');
  };
  await answer('马上关');
  await game.run(600);
  expect({ isLost, reply: game.sees('马上关'), answer: game.sees('不急。'), button: page().text_show.text }).toEqual({
    isLost: true,
    reply: true,
    answer: true,
    button: '点击回复',
  });
});

test('a thread that could not be loaded is loaded again by a tap', async () => {
  game = await play({ account: 'late' });
  const { network } = game.server;
  game.server.network = () => Promise.reject(new Error('cut'));
  game.open(FormID.PHONE_MSG_NEW, 3, '顾医生');
  await game.run(600);
  game.server.network = network;
  await game.press('点击重试');
  expect({ line: game.sees('还亮着。'), replyButton: game.sees('点击回复') }).toEqual({ line: true, replyButton: true });
});

test('without a phone bill only a few replies a day are possible', async () => {
  await open(3, '顾医生');
  game.server.network = (next, { path }) =>
    path === 'accompany/queryMessageSelectionWithLimit' ? '{"success":1,"data":{"canSendMessage":false}}' : next();
  await answer('马上关');
  await game.run(5000);
  expect(game.sees('不急。')).toBe(false);
  expect(page().text_show.text).toBe('马上关'); // the reply stays in the input line
});
