import { beforeEach, expect, test } from 'vitest';
import { refuse } from '../../server/index';
import { GiftBuy } from '../../src/common/spending/GiftBuy';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { StringUtil } from '../../src/core/tables/StringUtil';
import type { Node } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { Chat } from '../../src/heroFoster/Chat';
import { GiftBoxNew } from '../../src/heroFoster/GiftBoxNew';
import type { GiftTickets } from '../../src/net/answers/hero';
import { Bag } from '../../src/tasks/Bag';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

const [ROSE, COCOA, RECORD] = [150001, 150003, 150004];
const BOUQUET = 200001; // made of a rose and cocoa
const [RING, TELESCOPE] = [260001, 260002];
const HEARTS = 280001; // raises the chance of success by 20 percent

const box = () => GiftBoxNew.Instance;
let game: Game;
let sent: string[];

const record = () => game.server.player('late');
const owned = (...ids: number[]) => ids.map(id => record().goods[id] ?? 0);
/** Compounds a gift, and waits for the animation of three seconds. */
async function compound(button: Node): Promise<void> {
  await game.press(button, 4000);
}
const closeRewards = () => game.press(ShowReward.Instance.lbl_mask);
const slots = () => [box().hc_num_1.text, box().hc_num_2.text];

beforeEach(async () => {
  game = await play({ account: 'late' }); // this player has nine of every gift
  CommonParams.nMainPersonId = 1;
  sent = [];
  game.server.network = (next, { path, text }) => {
    if (path === 'goods/doSyntheticRareGifts') sent.push(new URLSearchParams(text).get('presentTickets')!);
    return next();
  };
});

async function open(goods?: Record<number, number>): Promise<void> {
  if (goods) record().goods = goods;
  game.open(FormID.GIFTBOXNEW);
  await game.run(600);
  await game.press(box().btn_compound);
}

test('a double tap that opens the compounding does not compound a gift, and one on the back button leads back to the gifts', async () => {
  game.open(FormID.GIFTBOXNEW);
  await game.run(600);
  for (const [button, pause] of [
    [box().btn_compound, 450], // a slow one, too, as it would use up gifts
    [box().btn_back, 250],
  ] as const) {
    const { x, y } = button.localToGlobal({ x: 50, y: 30 });
    for (const ms of [pause, 4000]) {
      game.tapAt(x, y);
      await game.run(ms);
    }
    expect({ compounds: box().img_hc.visible, isOpen: box().displayed, sent }).toEqual({
      compounds: button === box().btn_compound,
      isOpen: true,
      sent: [],
    });
  }
});

test('a rose and cocoa always make a bouquet, which is added to the gifts', async () => {
  await open();
  expect({ slots: slots(), chance: box().level_gailv.text, ticketSlot: box().img_ticket_kuang.visible }).toEqual({
    slots: ['9', '9'],
    chance: '100%',
    ticketSlot: false,
  });
  await compound(box().hc_btn);
  expect({ owned: owned(ROSE, COCOA, BOUQUET), slots: slots(), sent, bouquet: game.sees('春夜花束') }).toEqual({
    owned: [8, 8, 10],
    slots: ['8', '8'],
    sent: [''],
    bouquet: true,
  });
  await closeRewards();
  await game.press(box().btn_back);
  expect(box().list_gift.array).toContainEqual(expect.objectContaining({ goodId: BOUQUET, goodNum: 10 }));
});

test('while a gift is made, no tap leads away, also not one on the currency bar', async () => {
  await open();
  await game.press(box().hc_btn);
  game.tapAt(1450, 40); // the plus button
  await game.run(3400);
  expect(stage.children.map(({ name }) => name)).not.toContain('StoreMain');
  await closeRewards();
  game.tapAt(1450, 40);
  await game.run(600);
  expect(stage.children.map(({ name }) => name)).toContain('StoreMain');
});

test('the quick button makes as many gifts as there are materials, and marks used-up materials', async () => {
  await open({ [ROSE]: 4, [COCOA]: 6 });
  await compound(box().auto_hc_btn);
  expect({ owned: owned(ROSE, COCOA, BOUQUET), slots: slots(), add1: box().add_1.visible, add2: box().add_2.visible }).toEqual({
    owned: [0, 2, 4],
    slots: ['', '2'],
    add1: true,
    add2: false,
  });
  await closeRewards();
  await game.press(box().hc_btn);
  expect({ message: game.sees('材料不足！'), sent: sent.length }).toEqual({ message: true, sent: 1 });
});

async function pickTickets(num: number): Promise<void> {
  await game.press(box().img_ticket_kuang);
  await game.press(Bag.Instance.list_ticket.getCell(0)!);
  GiftBuy.Instance.gift_num.write(`${num}`);
  await game.press('使 用');
}

test('tickets raise the chance of a golden gift; each try uses one', async () => {
  await open();
  await game.press('橙色礼物');
  expect({ chance: box().level_gailv.text, tickets: box().ticket_num.text }).toEqual({ chance: '10%', tickets: '' });
  await pickTickets(3);
  expect({ chance: box().level_gailv.text, tickets: box().ticket_num.text }).toEqual({ chance: '30%', tickets: '3' });
  await compound(box().hc_btn);
  expect({ owned: owned(HEARTS), tickets: box().ticket_num.text, sent }).toEqual({ owned: [8], tickets: '2', sent: [`${HEARTS}`] });
  await closeRewards();
  await compound(box().auto_hc_btn);
  expect({ owned: owned(HEARTS), tickets: box().ticket_num.text, chance: box().level_gailv.text }).toEqual({
    owned: [6],
    tickets: '',
    chance: '10%',
  });
  expect(sent[1]).toBe(`${HEARTS},${HEARTS}`);
  const golden = owned(RING)[0]! - 9;
  const violet = owned(250001, 250002, 250003, 250004).reduce((sum, num) => sum + num - 9, 0);
  expect(golden + violet).toBe(9);
});

test('every ticket says by how much it raises the chance, and for which gift', async () => {
  await open();
  await game.press('橙色礼物');
  const seen = new Set<number>();
  for (const gift of [RING, TELESCOPE]) {
    await game.press(StringUtil.QuyeryGoodName(gift));
    await game.press(box().img_ticket_kuang);
    for (const { ticketId, rate, onlyGoodId } of Bag.Instance.list_ticket.array as GiftTickets[]) {
      const text = StringUtil.QuyeryGoodDesc(ticketId);
      seen.add(ticketId);
      expect(text).toContain(`+${rate}%`);
      expect(text).toContain(onlyGoodId ? StringUtil.QuyeryGoodName(onlyGoodId) : '橙色礼物');
    }
    game.tapAt(20, 700);
    await game.run(500);
  }
  expect(seen.size).toBe(6);
});

test('another gift empties the ticket slot', async () => {
  await open();
  await game.press('橙色礼物');
  await pickTickets(1);
  await game.press('天文望远镜');
  expect({ chance: box().level_gailv.text, tickets: box().ticket_num.text }).toEqual({ chance: '10%', tickets: '' });
  await game.press('蓝色礼物');
  await compound(box().hc_btn);
  expect([sent, owned(HEARTS)]).toEqual([[''], [9]]);
});

test('a missing material leads to where it can be bought, made or found', async () => {
  await open({ [RECORD]: 1 });
  await game.press(box().hc_kuang1);
  expect(GiftBuy.Instance.displayed).toBe(true);
  await game.press(GiftBuy.Instance.give_btn);
  expect({ owned: owned(ROSE), slots: slots(), add1: box().add_1.visible }).toEqual({ owned: [1], slots: ['1', ''], add1: false });
  await game.press(box().hc_kuang2);
  expect({ material: game.sees('热可可'), sources: game.sees('获取途径') }).toEqual({ material: true, sources: true });
  game.tapAt(60, 650);
  await game.run(400);
  await game.press('橙色礼物');
  await game.press(box().hc_kuang1);
  expect(game.sees('快去合成蓝色礼物吧！')).toBe(true);
  await game.press(box().img_ticket_kuang);
  expect(game.sees('请先添加两个蓝色礼物哦~')).toBe(true);
});

test('a refused try costs nothing, and can be repeated', async () => {
  await open();
  const { network } = game.server;
  game.server.network = () => refuse('1500004', 'a test');
  await compound(box().hc_btn);
  expect({ owned: owned(ROSE, BOUQUET), slots: slots(), circleAlpha: box().hc_kuang1.alpha, message: game.sees('礼物合成失败') }).toEqual({
    owned: [9, 9],
    slots: ['9', '9'],
    circleAlpha: 1,
    message: true,
  });
  game.server.network = network;
  await compound(box().hc_btn);
  expect(owned(ROSE, BOUQUET)).toEqual([8, 10]);
});

test('a gift whose answer was lost is shown when too little is left for another one', async () => {
  await open({ [ROSE]: 2, [COCOA]: 1 });
  loseNextAnswer(game, 'goods/doSyntheticRareGifts', { fails: true });
  await compound(box().hc_btn);
  await compound(box().auto_hc_btn);
  expect({ owned: owned(ROSE, COCOA, BOUQUET), slots: slots(), rewards: ShowReward.Instance.displayed }).toEqual({
    owned: [1, 0, 1],
    slots: ['1', ''],
    rewards: true,
  });
});

test('a gift whose answer was lost has used its materials, also when the player then makes two at once', async () => {
  await open({ [ROSE]: 4, [COCOA]: 4 });
  loseNextAnswer(game, 'goods/doSyntheticRareGifts', { fails: true });
  await compound(box().hc_btn);
  await compound(box().auto_hc_btn);
  expect({ owned: owned(ROSE, COCOA), slots: slots() }).toEqual({ owned: [0, 0], slots: ['', ''] });
});

test('roses whose purchase was not answered are there after the next purchase', async () => {
  await open({ [ROSE]: 0, [COCOA]: 4 });
  const buy = async () => {
    await game.press(box().hc_kuang1, 500);
    await game.press(GiftBuy.Instance.img_right);
    await game.press(GiftBuy.Instance.give_btn, 2000);
  };
  loseNextAnswer(game, 'presentShop/buyGood', { fails: true });
  await buy();
  await buy();
  expect(slots()).toEqual([`${owned(ROSE)[0]}`, '4']);
});

test('a gift whose answer was lost has used its materials, also when the player then buys one for another gift', async () => {
  await open({ [ROSE]: 2, [COCOA]: 2 });
  loseNextAnswer(game, 'goods/doSyntheticRareGifts', { fails: true });
  await compound(box().hc_btn);
  await game.press(box().list_gift.getCell(2)!);
  await game.press(box().hc_kuang1, 500);
  await game.press(GiftBuy.Instance.give_btn, 2000);
  await game.press(box().list_gift.getCell(0)!);
  expect({ owned: owned(ROSE, COCOA), slots: slots() }).toEqual({ owned: [1, 1], slots: ['1', '1'] });
});

test('a gift whose answer was lost is counted once, also when the player has left and come back', async () => {
  await open({ [ROSE]: 3, [COCOA]: 3 });
  const before = owned(BOUQUET)[0]!;
  loseNextAnswer(game, 'goods/doSyntheticRareGifts', { fails: true });
  await compound(box().hc_btn);
  box().removeSelf();
  await open();
  await compound(box().hc_btn);
  expect({ owned: owned(ROSE, COCOA, BOUQUET), slots: slots() }).toEqual({ owned: [2, 2, before + 1], slots: ['2', '2'] });
});

test('a gift whose answer was lost is shown when its rose is missing for a gift of another kind', async () => {
  await open({ [ROSE]: 1, [COCOA]: 1, [RECORD]: 1 });
  loseNextAnswer(game, 'goods/doSyntheticRareGifts', { fails: true });
  await compound(box().hc_btn);
  await game.press(box().list_gift.getCell(1)!);
  await compound(box().hc_btn);
  expect({ owned: owned(ROSE, RECORD, BOUQUET), slots: slots(), bouquet: game.sees('春夜花束') }).toEqual({
    owned: [0, 1, 1],
    slots: ['', '1'],
    bouquet: true,
  });
});

test('taps are ignored during the animation, and a gift may need the same material twice', async () => {
  game.server.network = (next, { path }) => {
    const answer = next();
    return path === 'present/queryUserGoodsSyntheticList' ? answer.replace('"num":1', '"num":5') : answer;
  };
  await open();
  const { x, y } = box().hc_btn.localToGlobal({ x: 100, y: 30 });
  for (let i = 0; i < 4; i++) game.tapAt(x, y);
  game.tapAt(50, 50); // the back button
  await game.run(4000);
  expect({ owned: owned(ROSE, BOUQUET), slots: slots(), add1: box().add_1.visible }).toEqual({
    owned: [8, 10],
    slots: ['4', '8'],
    add1: true,
  });
});

test('tickets bought meanwhile are not listed as gifts', async () => {
  await open();
  const gifts = () => [...box().list_gift.array!];
  await game.press(box().btn_back);
  const before = gifts();
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [HEARTS, 2]);
  expect(gifts()).toEqual(before);
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [ROSE, 2]);
  expect(gifts()[0]).toMatchObject({ goodId: ROSE, goodNum: 11 });
});

test('a ticket for another gift is not offered', async () => {
  game.open(FormID.BAG, TELESCOPE, 2);
  await game.run(500);
  expect(Bag.Instance.list_ticket.array).not.toContainEqual(expect.objectContaining({ onlyGoodId: RING }));
  expect(Bag.Instance.list_ticket.array).toContainEqual(expect.objectContaining({ onlyGoodId: TELESCOPE }));
});

test('on a wide phone the animation and the dialog cover the stage up to the edges', async () => {
  stage.size(1800, 720);
  await open();
  Chat.Instance.showTalkBg('');
  for (const ground of [box().img_curtain, Chat.Instance.img_dialog_bg]) {
    const [left, right] = [0, ground.width].map(x => ground.localToGlobal({ x, y: 0 }).x);
    expect({ shrinks: left! < 1, grows: right! > 1799 }).toEqual({ shrinks: true, grows: true });
  }
});

test('the tabs lie on their painted ribbon at every width of the window', async () => {
  game.open(FormID.GIFTBOXNEW);
  await game.run(1000);
  await game.press(box().btn_compound);
  const places = [1280, 1560, 1720].map(width => {
    stage.size(width, 720);
    return [box().img_bg_hc, box().main].map(node => node.localToGlobal({ x: 200, y: 200 }).x);
  });
  stage.size(1560, 720);
  for (const [painted, laid] of places) expect(Math.abs(laid! - painted!)).toBeLessThan(10);
});
