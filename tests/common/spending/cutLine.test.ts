import { afterEach, expect, test } from 'vitest';
import type { Request } from '../../../server/machinery/GameServer';
import type { Player } from '../../../server/machinery/Player';
import { MONTH_CARD } from '../../../server/rules/passes';
import { CardHandleMain } from '../../../src/cards/CardHandleMain';
import { CardOperationASCNew } from '../../../src/cards/CardOperationASCNew';
import { CardOperationLevelNew } from '../../../src/cards/CardOperationLevelNew';
import { DrawCardNew } from '../../../src/cards/DrawCardNew';
import { CatBackHome } from '../../../src/cat/CatBackHome';
import { CatChuyou } from '../../../src/cat/CatChuyou';
import { CatExchangeShop } from '../../../src/cat/CatExchangeShop';
import { CatMain } from '../../../src/cat/CatMain';
import { ClueCollect } from '../../../src/cat/ClueCollect';
import { AskShowGoodInfo } from '../../../src/common/spending/AskShowGoodInfo';
import { AskSpendBox } from '../../../src/common/spending/AskSpendBox';
import { GiftBuy } from '../../../src/common/spending/GiftBuy';
import { FormID } from '../../../src/core/ids/FormID';
import { AskBox } from '../../../src/core/tips/AskBox';
import { purse } from '../../../src/core/UserInfo';
import { DelegateInfo } from '../../../src/delegate/DelegateInfo';
import { DelegateInfoMain } from '../../../src/delegate/DelegateInfoMain';
import { DelegateList } from '../../../src/delegate/DelegateList';
import { DelegateMainNew } from '../../../src/delegate/DelegateMainNew';
import { ExchangeClothe } from '../../../src/dates/ExchangeClothe';
import { SweetEncounter } from '../../../src/dates/SweetEncounter';
import type { Node } from '../../../src/engine/Node';
import { ChuyouHeroFoster } from '../../../src/heroFoster/ChuyouHeroFoster';
import { GiftBoxNew } from '../../../src/heroFoster/GiftBoxNew';
import { GiveGiftAlert } from '../../../src/heroFoster/GiveGiftAlert';
import { Good_list } from '../../../src/heroFoster/Good_list';
import { PannelItemGift } from '../../../src/phone/component/PannelItemGift';
import { MessageNewUI } from '../../../src/phone/MessageNewUI';
import { ChuyouShopNew } from '../../../src/store/ChuyouShopNew';
import { PopUpGoodChoose } from '../../../src/store/PopUpGoodChoose';
import { WelfareMain } from '../../../src/store/WelfareMain';
import { playCards, type CardGame } from '../../cards/cardGame';

interface Button {
  /** Opens the screen on which the button is. */
  open?: (game: CardGame) => unknown;
  /** Prepares the purchase and returns the node for the last tap. */
  prepare: (game: CardGame) => Node | Promise<Node>;
  /** Milliseconds between the last tap and the call. */
  delay?: number;
}

const DAY = 24 * 60 * 60 * 1000;

/** The button of the pop-up that asks for a quantity. A tap on `offer` in a shop opens the pop-up. */
const quantity = (open: NonNullable<Button['open']>, offer: () => Node | string): Button => ({
  open,
  prepare: async ({ game }) => {
    await game.press(offer());
    return GiftBuy.Instance.displayed ? GiftBuy.Instance.give_btn : PopUpGoodChoose.Instance.btn_sure;
  },
});

const buttons: Record<string, Button> = {
  'a gift from the corner shop': quantity(
    ({ game }) => game.open(FormID.CHUYOUSHOPNEW, 0),
    () => '晨露玫瑰',
  ),
  'a card for shards': quantity(
    ({ game }) => game.open(FormID.CHUYOUSHOPNEW, 1),
    () => ChuyouShopNew.Instance.list_item1.getCell(0)!,
  ),
  'cat coins': quantity(
    ({ game }) => game.open(FormID.STORE_MAIN, 0),
    () => '喵币x1000',
  ),
  'dice for the pond': quantity(
    ({ game }) => game.open(FormID.SWEET_ENCOUNTER),
    () => SweetEncounter.Instance.img_add_sifter,
  ),
  'cat food': {
    open: ({ game }) => game.open(FormID.CAT_MAIN),
    prepare: async ({ game }) => {
      CatExchangeShop.Instance.close();
      await game.run(600);
      await game.press(CatMain.Instance.img_cat_shop, 1000);
      await game.press(CatExchangeShop.Instance.list_shop.getCell(0)!);
      return GiftBuy.Instance.give_btn;
    },
  },
  'a pack for diamonds': {
    open: ({ game }) => game.open(FormID.WELFAREMAIN, 3),
    prepare: async ({ game }) => {
      await game.press('初见礼包');
      return AskShowGoodInfo.Instance.btn_sure;
    },
  },
  "the month card's reward of the day": {
    open: ({ game, record }) => {
      record.passes[MONTH_CARD] = Date.now() + 9 * DAY;
      game.open(FormID.WELFAREMAIN, 1);
    },
    prepare: () => WelfareMain.Instance.btn_getReward,
  },
  'a wish': { open: ({ game }) => game.open(FormID.DRAWCARD), prepare: () => DrawCardNew.Instance.btn_one_draw },
  'ten wishes': { open: ({ game }) => game.open(FormID.DRAWCARD), prepare: () => DrawCardNew.Instance.btn_auto_draw },
  'five surveys at once': {
    open: async ({ game }) => {
      game.open(FormID.DELEGATEMAINNEW);
      await game.run(600);
      await game.press(DelegateMainNew.Instance.img_bg.child('1')!);
      await game.press(DelegateList.Instance.list_info.getCell(0)!);
      await game.press(DelegateInfoMain.Instance.list_clue.getCell(0)!);
    },
    prepare: () => DelegateInfo.Instance.btn_survey_any,
  },
  "a card's next level": {
    open: async ({ openCard, tap }) => {
      await openCard(24);
      await tap(CardOperationLevelNew.Instance.list_material.getCell(0)!.img_icon_bg);
    },
    prepare: () => CardOperationLevelNew.Instance.btn_level,
  },
  "a card's next star": {
    open: async ({ openCard, tap }) => {
      await openCard(26);
      await tap(CardHandleMain.Instance.btn_asc);
    },
    prepare: () => CardOperationASCNew.Instance.btn_asc,
  },
  'a lamp for his room': {
    open: async ({ game }) => {
      game.open(FormID.MAINR_ROOM);
      await game.run(1000);
      game.open(FormID.GOOD_LIST);
      await game.run(1200);
      for (let i = 0; i < 2; i++) await game.press(Good_list.Instance.arrow_right, 1500);
    },
    prepare: async ({ game }) => {
      await game.press('最后一盏灯', 1500);
      await game.press(Good_list.Instance.btn_buy);
      return AskBox.Instance.btn_sure;
    },
  },
  'what he has lost at the pond': {
    open: ({ game }) => game.open(FormID.EXCHANGECLOTHE),
    prepare: () => ExchangeClothe.Instance.list_good.getCell(0)!.btn_exchange,
  },
  'his wind chime': {
    open: ({ game, record }) => {
      record.chimes[0] = { left: 0, restsUntil: Date.now() + 60_000 };
      game.open(FormID.CHUYOUHEROFOSTER);
    },
    prepare: async ({ game }) => {
      await game.press(ChuyouHeroFoster.Instance.btn_touch_buy);
      return AskSpendBox.Instance.btn_sure;
    },
  },
  "the cat's way home": {
    open: async ({ game }) => {
      game.open(FormID.CAT_MAIN);
      await game.run(1500);
      await game.press(CatMain.Instance.img_earth, 1000);
      await game.press(CatChuyou.Instance.btn_explore, 1000);
    },
    prepare: async ({ game }) => {
      if (!CatBackHome.Instance.displayed) await game.press(CatMain.Instance.img_earth, 800);
      return CatBackHome.Instance.btn_once_ex;
    },
  },
  'a throw at the pond': {
    open: ({ game }) => game.open(FormID.SWEET_ENCOUNTER),
    prepare: () => SweetEncounter.Instance.img_sifter,
    delay: 1000, // the die rolls first
  },
  'a keepsake': {
    open: async ({ game }) => {
      game.open(FormID.GIFTBOXNEW);
      await game.run(1500);
    },
    prepare: async ({ game }) => {
      if (GiveGiftAlert.Instance.displayed) return GiveGiftAlert.Instance.give_btn;
      const { sift_box, list_gift } = GiftBoxNew.Instance;
      sift_box.selectedIndex = 1;
      await game.run(1500);
      await game.press(list_gift.getCell(0)!);
      return GiveGiftAlert.Instance.give_btn;
    },
  },
  'a case of clues': {
    open: ({ game }) => game.open(FormID.CLUECOLLECT),
    prepare: () => ClueCollect.Instance.list_collect.getCell(0)!.btn_break,
  },
  'a gift in a chat': {
    open: ({ game }) => game.open(FormID.PHONE_MSG_NEW, 3, '顾医生'),
    prepare: async ({ game }) => {
      const { panel_list } = MessageNewUI.Instance;
      const gift = panel_list.children.find(item => item instanceof PannelItemGift)!;
      panel_list.scrollBar.value = gift.y;
      await game.run(100);
      return gift.gift_bg;
    },
  },
};

const LOST = '网络好像迷路了';
/** Everything that a player can spend or receive, as text. */
const assetsOf = ({ user, goods, cards, brokenCases }: Player): string => JSON.stringify([balances(user), goods, cards, brokenCases]);
const balances = (user: object): unknown[] => Object.values(purse).map(field => user[field as keyof typeof user]);
/** Empties the purse, as if the player had owned no more than what the last purchase has cost. */
function spendRest(record: Player): void {
  for (const field of Object.values(purse)) record.user[field] = 0;
  record.powerSince = record.ticketSince = Date.now();
}

let on: CardGame;
afterEach(() => on.game.end());

test.each(Object.entries(buttons))(
  '%s: a lost connection is reported, nothing is paid twice, and no price stops a second try',
  async (_, { open, prepare, delay = 0 }) => {
    on = await playCards('late');
    const { game, record } = on;
    const { network } = game.server;
    await open?.(on);
    await game.run(1500);
    const before = assetsOf(record);

    const tapOn = async (line: typeof network): Promise<void> => {
      const button = await prepare(on);
      game.server.network = line;
      await game.press(button, 1000 + delay);
      expect(game.sees(LOST)).toBe(true);
      game.server.network = network;
      await game.run(1500); // until the toast is gone
    };
    await tapOn(() => Promise.reject(new Error('the call is lost')));
    expect(assetsOf(record)).toBe(before);
    const purchases: string[] = [];
    const notesPurchase = ({ method, path, text }: Request): boolean => {
      const isOne = method === 'POST' || path === 'goods/useGoods';
      if (isOne) purchases.push(`${path} ${text.replace(/timestamp=\d+/, '')}`);
      return isOne;
    };
    await tapOn((next, request) => {
      const answer = next();
      if (!notesPurchase(request)) return answer;
      spendRest(record);
      throw new Error('the answer is lost');
    });
    const after = assetsOf(record);
    expect(after).not.toBe(before);
    expect(balances(game.player)).toEqual(balances(record.user));

    const button = await prepare(on);
    game.server.network = (next, request) => {
      notesPurchase(request);
      return next();
    };
    await game.press(button, 2000);
    expect(purchases[1]).toBe(purchases[0]);
    expect(assetsOf(record)).toBe(after);
    expect(balances(game.player)).toEqual(balances(record.user));
  },
);
