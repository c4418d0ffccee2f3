import { afterEach, expect, test } from 'vitest';
import { FormID } from '../../src/core/ids/FormID';
import { LauncherUI } from '../../src/phone/LauncherUI';
import { MessageNewUI } from '../../src/phone/MessageNewUI';
import { PhoneMoreUI } from '../../src/phone/PhoneMoreUI';
import { PhoneShopUI } from '../../src/phone/PhoneShopUI';
import { PhoneVipTip } from '../../src/phone/PhoneVipTip';
import { PhoneVipTipNew } from '../../src/phone/PhoneVipTipNew';
import { connectPhone } from '../helpers/connectPhone';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

let game: Game;
afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
});

const shop = () => PhoneShopUI.Instance;

/** Opens a screen with a phone that accepts every payment. Returns the list of calls to that phone. */
async function begin(open: () => void): Promise<string[]> {
  game = await play({ account: 'late' });
  const calls = connectPhone(game, { askPayment: async () => 'paid' });
  open();
  await game.run(800);
  return calls;
}

test('a paid phone bill is valid for thirty days, and for sixty when it is paid again', async () => {
  const calls = await begin(() => game.open(FormID.PHONE_SHOP));
  const { btn_gu, price_gu_2, discount_gu, charge_gu, btn_qin } = shop();
  expect({ button: btn_gu.label, price: price_gu_2.text, discount: discount_gu.text, hasDiscount: discount_gu.visible }).toEqual({
    button: '充值话费',
    price: '25.00',
    discount: '¥ 30',
    hasDiscount: true,
  });
  await game.press(btn_gu, 3000);
  expect({
    button: btn_gu.label,
    charge: charge_gu.text,
    hasCharge: charge_gu.parent?.visible,
    hasPrice: price_gu_2.parent?.visible,
  }).toEqual({ button: '续费', charge: '30', hasCharge: true, hasPrice: false });
  expect({ button: btn_qin.label, hasPaid: calls.some(call => /^doPay .*顾清晏的陪伴话费 2500/.test(call)) }).toEqual({
    button: '充值话费',
    hasPaid: true,
  });
  await game.press(btn_gu, 3000);
  expect(charge_gu.text).toBe('60');
  await game.press(shop().toolbar.btn_exit);
  expect(LauncherUI.Instance.displayed).toBe(true);
});

test('when the line breaks after the payment, another tap on the button shows the paid bill and costs nothing', async () => {
  const calls = await begin(() => game.open(FormID.PHONE_SHOP));
  loseNextAnswer(game, 'accompany/queryPersonShopPhoneBill', { fails: true });
  await game.press(shop().btn_gu, 3000);
  await game.press(shop().btn_gu, 3000);
  expect({ payments: calls.filter(call => call.startsWith('doPay')).length, days: shop().charge_gu.text }).toEqual({
    payments: 1,
    days: '30',
  });
});

test('without a phone nothing is sold, and neither with an incomplete price list', async () => {
  await begin(() => game.open(FormID.PHONE_SHOP));
  const side = globalThis.nativeSide;
  globalThis.nativeSide = undefined;
  await game.press(shop().btn_gu, 3000);
  expect(shop().btn_gu.label).toBe('充值话费');

  globalThis.nativeSide = side;
  game.server.network = next => {
    const answer = JSON.parse(next()) as { data: unknown };
    return JSON.stringify({ ...answer, data: Array.isArray(answer.data) ? answer.data.slice(1) : answer.data });
  };
  shop().show();
  await game.run(600);
  await game.press(shop().btn_gu);
  expect(game.sees('商品信息有误')).toBe(true);
});

test("a locked call offers the hero's phone bill; once it is paid, he says when he will call, and calls", async () => {
  await begin(() => game.open(FormID.PHONE_MORE, 3));
  await game.press('陪伴·老地方', 800);
  const offer = PhoneVipTipNew.Instance;
  expect({ offer: offer.displayed, firstTip: offer.tip_text_1.text, secondTip: offer.tip_text_5_2.text, number: offer.num_1.text }).toEqual(
    { offer: true, firstTip: '购买即得专属星钻x250', secondTip: '8折', number: '1800' },
  );
  await game.press(offer.main, 4000);
  expect({ offer: offer.displayed, menu: PhoneMoreUI.Instance.displayed }).toEqual({ offer: false, menu: true });
  await game.press('陪伴·老地方');
  expect(game.sees('他将在15日23点给你拨打电话哦~')).toBe(true);

  const { contacts, nextCalls } = game.server.player('late');
  nextCalls[2] = Date.now() - 1;
  game.open(FormID.PHONE_MORE, 3);
  await game.run(800);
  expect(contacts[2]!.videoId).toBe(302);
});

test.each([
  ['calls', () => game.open(FormID.PHONE_MORE, 3), '陪伴·老地方'],
  ['messages', () => game.open(FormID.MESSAGE_MORE, 2), '陪伴·这是什么'],
])('a bill whose money arrives after its offer was closed unlocks the %s in the open list', async (_, open, locked) => {
  game = await play({ account: 'late' });
  let arrive = () => {};
  const tell = async (name: string, fields: object) => void (arrive = () => game.server.tell(name, { uuid: 'late', ...fields }));
  connectPhone(game, { askPayment: async () => 'lost', tell });
  open();
  await game.run(800);
  await game.press(locked, 800);
  await game.press(PhoneVipTipNew.Instance.main, 2500);
  await game.press(PhoneVipTipNew.Instance.btn_exit);
  arrive();
  await game.run(9000);
  await game.press(locked, 800);
  expect(PhoneVipTipNew.Instance.displayed).toBe(false); // the player would pay twice
});

test.each([
  ['calls', () => game.open(FormID.PHONE_MORE, 3), '陪伴·老地方', 'accompany/queryVideoList'],
  ['messages', () => game.open(FormID.MESSAGE_MORE, 2), '陪伴·这是什么', 'accompany/queryAccompanyMessageList'],
])('when the line breaks after the payment, the locked %s do not offer the paid bill again', async (_, open, locked, list) => {
  await begin(open);
  await game.press(locked, 800);
  const { network } = game.server;
  game.server.network = (next, request) => {
    if (request.path === list) throw new Error('the line is cut');
    return network(next, request);
  };
  await game.press(PhoneVipTipNew.Instance.main, 4000);
  game.server.network = network;
  await game.press(locked, 800);
  expect(PhoneVipTipNew.Instance.displayed).toBe(false);
  await game.press(locked, 800);
  expect(PhoneVipTipNew.Instance.displayed).toBe(false);
});

test('after the daily limit of replies the shop opens, and the thread closes', async () => {
  await begin(() => game.open(FormID.PHONE_MSG_NEW, 3, '顾医生'));
  PhoneVipTip.Instance.show();
  await game.run(800);
  await game.press(PhoneVipTip.Instance.btn_exit);
  expect({ tip: PhoneVipTip.Instance.displayed, messages: MessageNewUI.Instance.displayed }).toEqual({ tip: false, messages: true });
  PhoneVipTip.Instance.show();
  await game.run(800);
  await game.press(PhoneVipTip.Instance.img_charge, 800);
  expect({ tip: PhoneVipTip.Instance.displayed, messages: MessageNewUI.Instance.displayed, shop: shop().displayed }).toEqual({
    tip: false,
    messages: false,
    shop: true,
  });
});
