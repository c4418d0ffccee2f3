import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { FeelUpGrade } from '../../src/common/levels/FeelUpGrade';
import { ShowRewardCard } from '../../src/common/rewards/ShowRewardCard';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { ExchangeClothe } from '../../src/dates/ExchangeClothe';
import { ChuyouHeroFoster } from '../../src/heroFoster/ChuyouHeroFoster';
import { Good_list } from '../../src/heroFoster/Good_list';
import { play, type Game } from '../play';

let game: Game;
let record: Player;
const outfits = () => ExchangeClothe.Instance;
const row = (hero: number) => outfits().list_good.getCell(hero - 1)!;

/** The player has all three pieces of the first hero's lost item, and some pieces of the others'. */
beforeEach(async () => {
  game = await play({ account: 'late' });
  record = game.server.player('late');
  CommonParams.nMainPersonId = 1;
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
});
afterEach(() => game.end());

test('the wardrobe leads to the exchange: for all pieces the hero gets his lost item back and likes the player more', async () => {
  const { feelLin } = record.user;
  game.open(FormID.GOOD_LIST);
  await game.run(1200);
  for (let i = 0; i < 3; i++) await game.press(Good_list.Instance.arrow_right);
  await game.press('刚好路过', 1500);
  expect(game.sees('甜蜜偶遇活动获取')).toBe(true);
  await game.press(Good_list.Instance.btn_exchange);
  expect({
    goodList: Good_list.Instance.displayed,
    outfits: outfits().displayed,
    decorateId: record.user.decorateInfo[0]!.decorateId,
  }).toEqual({ goodList: false, outfits: true, decorateId: 0 });
  await game.press(row(1).btn_exchange);
  expect({ pieces: record.goods[390001], affection: record.user.feelLin, received: row(1).lbl_al_get.visible }).toEqual({
    pieces: 0,
    affection: feelLin + 80,
    received: true,
  });
  expect({ cardReward: ShowRewardCard.Instance.displayed, feelUpGrade: FeelUpGrade.Instance.displayed }).toEqual({
    cardReward: false,
    feelUpGrade: true,
  });
  await game.run(5000);
  await game.press(outfits().btn_back);
  expect({
    goodList: Good_list.Instance.displayed,
    outfits: outfits().displayed,
    decorateId: game.player.decorateInfo[0]!.decorateId,
  }).toEqual({ goodList: true, outfits: false, decorateId: 4 });
});

test('coming from the encounters, the player sees the hero in his new clothes first', async () => {
  game.open(FormID.SWEET_ENCOUNTER);
  await game.run(600);
  game.open(FormID.EXCHANGECLOTHE);
  await game.run(600);
  await game.press(row(1).btn_exchange);
  expect({ clothes: ShowRewardCard.Instance.img_clothe.skin, affection: FeelUpGrade.Instance.displayed }).toEqual({
    clothes: 'res/image/decorate/body/1/4_exchange.png',
    affection: false,
  });
  game.tapAt(200, 600);
  await game.run(600);
  expect({ cardReward: ShowRewardCard.Instance.displayed, feelUpGrade: FeelUpGrade.Instance.displayed }).toEqual({
    cardReward: false,
    feelUpGrade: true,
  });
});

test('exchanging clothes for another hero raises only his affection', async () => {
  record.goods[390002] = 3;
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1000);
  game.open(FormID.EXCHANGECLOTHE);
  await game.run(600);
  const { lbl_feel_num, lbl_add_feel_num } = ChuyouHeroFoster.Instance;
  const before = lbl_feel_num.text;
  await game.press(row(2).btn_exchange);
  expect({ received: row(2).lbl_al_get.visible, affection: lbl_feel_num.text, change: lbl_add_feel_num.alpha }).toEqual({
    received: true,
    affection: before,
    change: 0,
  });
});

test('missing pieces are named, and pieces spent meanwhile buy nothing', async () => {
  game.open(FormID.EXCHANGECLOTHE);
  await game.run(600);
  expect(
    [1, 2, 3, 4].map(hero => [
      row(hero).btn_exchange.visible,
      row(hero).img_clothe.alpha,
      row(hero).img_head.visible && row(hero).lbl_num.text,
    ]),
  ).toEqual([
    [true, 1, false],
    [false, 0.6, '1/3'],
    [false, 1, false],
    [false, 0.6, '2/3'],
  ]);
  record.goods[390001] = 2;
  await game.press(row(1).btn_exchange);
  expect({
    pieces: record.goods[390001],
    isOwned: record.wardrobe.includes('outfit 1 4'),
    exchangeButton: row(1).btn_exchange.visible,
  }).toEqual({ pieces: 2, isOwned: false, exchangeButton: true });
});
