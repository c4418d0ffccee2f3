import { beforeEach, expect, test } from 'vitest';
import { FeelUpGrade } from '../../src/common/levels/FeelUpGrade';
import { GiftBuy } from '../../src/common/spending/GiftBuy';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { FormEntityMap } from '../../src/core/screens/FormEntityMap';
import { AskBox } from '../../src/core/tips/AskBox';
import { Box } from '../../src/engine/Node';
import { GiftBoxNew } from '../../src/heroFoster/GiftBoxNew';
import { GiveGiftAlert } from '../../src/heroFoster/GiveGiftAlert';
import { play, type Game } from '../play';
import { delayAnswer } from '../helpers/delayAnswer';
import { loseNextAnswer } from '../helpers/loseNextAnswer';

const ROSE = 150001;
const CAKE = 150006;
const BOUQUET = 200001;

const box = () => GiftBoxNew.Instance;
const popUp = () => GiveGiftAlert.Instance;
let game: Game;

beforeEach(async () => {
  game = await play({ account: 'late' }); // this player has nine of every gift
  CommonParams.nMainPersonId = 1;
});

const record = () => game.server.player('late');
const owned = (id: number) => record().goods[id] ?? 0;
async function open(): Promise<void> {
  game.open(FormID.GIFTBOXNEW, 50);
  await game.run(600);
}
async function give(name: string, num: number): Promise<void> {
  await game.press(name);
  popUp().gift_num.write(`${num}`);
  await game.press(popUp().give_btn);
  if (AskBox.Instance.displayed) await game.press(AskBox.Instance.btn_sure);
}
async function buyRose(): Promise<void> {
  GiftBuy.Instance.init(ROSE);
  await game.run(500);
  await game.press(GiftBuy.Instance.give_btn, 2000);
}
const shown = (id: number) =>
  (box().list_gift.array as { goodId: number; goodNum: number }[]).find(({ goodId }) => goodId === id)?.goodNum ?? 0;
const isAsked = () => AskBox.Instance.displayed;

test('three cakes are given: they fly to the hero, and the gained affection shows on his screen', async () => {
  const felt: unknown[] = [];
  const meetHim = Object.assign(new Box(), { showAddFeel: (value: number, isMood: boolean) => felt.push([value, isMood]) });
  FormEntityMap.setFormEntity(FormID.CHUYOUHEROFOSTER, meetHim);
  const { feelLin } = record().user;
  await open();
  expect(game.sees('今日送礼个数：0/10')).toBe(true);
  await give('草莓蛋糕', 3);
  expect({ owned: owned(CAKE), affection: record().user.feelLin, popUp: popUp().displayed, felt }).toEqual({
    owned: 6,
    affection: feelLin + 6,
    popUp: false,
    felt: [],
  });
  await game.run(1000);
  expect({ felt, giftCount: game.sees('今日送礼个数：3/10'), affection: FeelUpGrade.Instance.displayed }).toEqual({
    felt: [
      [6, false],
      [3, true],
    ],
    giftCount: true,
    affection: true,
  });
});

test('a gift counts, also when the player leaves before the answer', async () => {
  const felt: number[] = [];
  const meetHim = Object.assign(new Box(), { showAddFeel: (value: number) => felt.push(value) });
  FormEntityMap.setFormEntity(FormID.CHUYOUHEROFOSTER, meetHim);
  await open();
  await game.press('草莓蛋糕');
  await game.press(popUp().give_btn, 200);
  game.tapAt(300, 300); // beside the pop-up
  await game.run(1500);
  expect({ box: box().displayed, felt }).toEqual({ box: false, felt: [2, 1] });
});

test('a used-up gift disappears from the box, and an empty box says so', async () => {
  record().goods = { [CAKE]: 2 };
  await open();
  await give('草莓蛋糕', 999);
  expect({ owned: owned(CAKE), gifts: box().list_gift.array, message: game.sees('没有礼物可送哦~') }).toEqual({
    owned: 0,
    gifts: [],
    message: true,
  });
});

test('a gift that can be used for compounding is only given after a question', async () => {
  await open();
  await game.press('晨露玫瑰');
  await game.press(popUp().give_btn);
  expect({ isAsked: isAsked(), message: game.sees('该礼物可合成，确认直接赠送么？'), owned: owned(ROSE) }).toEqual({
    isAsked: true,
    message: true,
    owned: 9,
  });
  game.tapAt(60, 400);
  await game.run(400);
  expect({ popUp: popUp().displayed, owned: owned(ROSE) }).toEqual({ popUp: true, owned: 9 });
  await game.press(popUp().give_btn);
  await game.press(AskBox.Instance.btn_sure);
  expect({ popUp: popUp().displayed, owned: owned(ROSE) }).toEqual({ popUp: false, owned: 8 });
});

test('after ten gifts a day the hero takes no more, and nothing is lost', async () => {
  await open();
  await give('草莓蛋糕', 9);
  await game.run(5000);
  await give('钢笔', 2);
  await game.run(400);
  expect({ owned: owned(150005), message: game.sees('今天收不下这么多礼物啦'), heroName: game.sees('林知远') }).toEqual({
    owned: 9,
    message: true,
    heroName: true,
  });
  expect(box().count_text.text).toBe('今日送礼个数：9/10');
});

test('a lost answer gives nothing twice, as the pop-up begins with the same number', async () => {
  let lost = 1;
  game.server.network = (next, { path }) => {
    const answer = next();
    if (path === 'present/givePresent' && lost-- > 0) throw new Error('cut');
    return answer;
  };
  await open();
  await give('草莓蛋糕', 2);
  expect({ message: game.sees('网络好像迷路了'), gifts: box().list_gift.array }).toEqual({
    message: true,
    gifts: expect.arrayContaining([expect.objectContaining({ goodId: CAKE, goodNum: 9 })]),
  });
  await game.run(3000);
  await game.press('草莓蛋糕');
  await game.press(popUp().give_btn);
  expect({ owned: owned(CAKE), giftCount: game.sees('今日送礼个数：2/10') }).toEqual({ owned: 7, giftCount: true });
});

test('after a lost answer and another gift, the box shows how many are left', async () => {
  await open();
  loseNextAnswer(game, 'present/givePresent', { fails: true });
  await give('草莓蛋糕', 2);
  await game.run(3000);
  await give('草莓蛋糕', 3);
  await game.run(1000);
  expect([owned(CAKE), box().list_gift.array]).toEqual([
    4,
    expect.arrayContaining([expect.objectContaining({ goodId: CAKE, goodNum: 4 })]),
  ]);
});

test('gifts whose purchase was not answered are in the box, also when the same purchase is repeated', async () => {
  await open();
  loseNextAnswer(game, 'presentShop/buyGood', { fails: true });
  await buyRose();
  expect([owned(ROSE), shown(ROSE)]).toEqual([10, 10]);
  await buyRose();
  expect([owned(ROSE), shown(ROSE)]).toEqual([10, 10]);
});

test('after a purchase without an answer, the list stays on the screen when a gift is given', async () => {
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1000);
  await open();
  loseNextAnswer(game, 'presentShop/buyGood', { fails: true });
  await buyRose();
  delayAnswer(game, 'goods/queryUserGoodsByType');
  await give('草莓蛋糕', 1);
  await game.run(1500); // the gift reaches the hero
  expect([owned(CAKE), shown(CAKE)]).toEqual([8, 8]);
});

test('a purchase without an answer that is repeated in a newly opened box is counted once', async () => {
  loseNextAnswer(game, 'presentShop/buyGood', { fails: true });
  await buyRose();
  await open();
  await buyRose();
  expect([owned(ROSE), shown(ROSE)]).toEqual([10, 10]);
});

test('a gift whose making was not answered is in the box, and its materials are not', async () => {
  record().goods[ROSE] = 1;
  await open();
  await game.press(box().btn_compound, 1000);
  loseNextAnswer(game, 'goods/doSyntheticRareGifts', { fails: true });
  await game.press(box().hc_btn, 5000);
  await game.press(box().btn_back, 2000);
  expect([owned(ROSE), shown(ROSE), shown(BOUQUET)]).toEqual([0, 0, 10]);
});

test('the pop-up never begins with more gifts than are left', async () => {
  record().goods[CAKE] = 4;
  await open();
  loseNextAnswer(game, 'present/givePresent', { fails: true });
  await give('草莓蛋糕', 3);
  game.tapAt(100, 300); // beside the box
  await game.run(1000);
  await open();
  await game.press('草莓蛋糕');
  await game.press(popUp().give_btn);
  expect({ owned: owned(CAKE), giftCount: game.sees('今日送礼个数：4/10') }).toEqual({ owned: 0, giftCount: true });
});

test('a gift that the hero does not like counts, too, and he says so', async () => {
  CommonParams.nMainPersonId = 3;
  const { feelGu } = record().user;
  await open();
  await give('草莓蛋糕', 1);
  expect({ affection: record().user.feelGu, owned: owned(CAKE), message: game.sees('他好像不太喜欢这个礼物哦！') }).toEqual({
    affection: feelGu + 1,
    owned: 8,
    message: true,
  });
});

test('a keepsake is opened once despite a double tap, and the gifts inside are added to the box', async () => {
  record().goods = { 160002: 3 };
  await open();
  await game.press('男主信物');
  await game.press('空白借条');
  const { x, y } = popUp().give_btn.localToGlobal({ x: 100, y: 30 });
  game.tapAt(x, y);
  game.tapAt(x, y);
  await game.run(1000);
  expect({
    owned: owned(160002),
    popUp: popUp().displayed,
    rewards: ShowReward.Instance.displayed,
    gifts: box().list_gift.array,
  }).toMatchObject({ owned: 2, popUp: false, rewards: true, gifts: [{ goodNum: 2 }] });
  await game.press(ShowReward.Instance.lbl_mask);
  await game.press('赠送礼物');
  expect(box().list_gift.array).toHaveLength(1);
});

test('the content of a keepsake that arrives late shows on the current tab, and the compounding slots stay', async () => {
  let arrive = (): void => {};
  const openLate = async (): Promise<void> => {
    arrive = delayAnswer(game, 'goods/useGoods');
    await game.press('男主信物');
    await game.press('空白借条');
    await game.press(popUp().give_btn);
    game.tapAt(60, 400);
    await game.run(400);
    await game.press('赠送礼物');
  };
  const arriveNow = async (): Promise<void> => {
    arrive();
    await game.run(400);
    await game.press(ShowReward.Instance.lbl_mask);
  };
  const shown = () => box().list_gift.array;
  record().goods = { 160002: 3 };
  await open();
  await openLate();
  expect(shown()).toEqual([]);
  await arriveNow();
  expect(shown()).toHaveLength(1);

  await openLate();
  await game.press(box().btn_compound);
  const targets = shown();
  await arriveNow();
  expect(shown()).toEqual(targets);
  await game.press('橙色礼物');
  expect(shown()).toHaveLength(2);
});

/** Opens three keepsakes, whose answer is lost, and closes the pop-up. */
async function openThreeUnheard({ owned: num }: { owned: number }): Promise<void> {
  record().goods = { 160002: num };
  await open();
  await game.press('男主信物');
  await game.press('空白借条');
  popUp().gift_num.write('3');
  loseNextAnswer(game, 'goods/useGoods', { fails: true });
  await game.press(popUp().give_btn);
  popUp().close();
  await game.run(600);
}

test('keepsakes whose answer was lost show what was inside when the player opens them again', async () => {
  await openThreeUnheard({ owned: 3 });
  await game.press('空白借条');
  await game.press(popUp().give_btn, 1000);
  expect({ owned: owned(160002), rewards: ShowReward.Instance.displayed, keepsakes: shown(160002) }).toEqual({
    owned: 0,
    rewards: true,
    keepsakes: 0,
  });
});

test('keepsakes whose answer was lost are taken away once, also when the box has opened again before the player repeats it', async () => {
  await openThreeUnheard({ owned: 6 });
  game.tapAt(100, 300); // beside the box
  await game.run(1000);
  await open();
  await game.press('男主信物');
  await game.press('空白借条');
  await game.press(popUp().give_btn, 1000);
  expect([owned(160002), shown(160002)]).toEqual([3, 3]);
});

test('a refused keepsake leaves the box as it was', async () => {
  await open();
  await game.press('男主信物');
  await game.press('下午公证书');
  record().goods[160003] = 0; // opened on another device
  await game.press(popUp().give_btn);
  expect({ popUp: popUp().displayed, isDisabled: popUp().give_btn.disabled, message: game.sees('物品数量不足') }).toEqual({
    popUp: true,
    isDisabled: false,
    message: true,
  });
});

test('each list is requested once while the box is open, and a tap beside the box closes it', async () => {
  const asked: string[] = [];
  game.server.network = (next, { path, text }) => {
    if (path === 'goods/queryUserGoodsByType') asked.push(text);
    return next();
  };
  await open();
  await game.press('男主信物');
  await game.press('赠送礼物');
  await game.press('男主信物');
  expect(asked).toHaveLength(2);
  game.tapAt(300, 300);
  game.tapAt(300, 300);
  await game.run(300);
  expect(box().displayed).toBe(false);
});
