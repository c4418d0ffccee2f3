import { afterEach, expect, test } from 'vitest';
import type { Player } from '../../../server/machinery/Player';
import { MONTH_CARD } from '../../../server/rules/passes';
import { CardHandleMain } from '../../../src/cards/CardHandleMain';
import { CardOperationASCNew } from '../../../src/cards/CardOperationASCNew';
import { CardOperationLevelNew } from '../../../src/cards/CardOperationLevelNew';
import { DrawCardNew } from '../../../src/cards/DrawCardNew';
import { CatBackHome } from '../../../src/cat/CatBackHome';
import { CatChuyou } from '../../../src/cat/CatChuyou';
import { CatMain } from '../../../src/cat/CatMain';
import { ClueCollect } from '../../../src/cat/ClueCollect';
import { AskShowGoodInfo } from '../../../src/common/spending/AskShowGoodInfo';
import { AskSpendBox } from '../../../src/common/spending/AskSpendBox';
import { GiftBuy } from '../../../src/common/spending/GiftBuy';
import { FormID } from '../../../src/core/ids/FormID';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { AskBox } from '../../../src/core/tips/AskBox';
import { purse } from '../../../src/core/UserInfo';
import { ExchangeClothe } from '../../../src/dates/ExchangeClothe';
import { SweetEncounter } from '../../../src/dates/SweetEncounter';
import type { Node } from '../../../src/engine/Node';
import { ChuyouHeroFoster } from '../../../src/heroFoster/ChuyouHeroFoster';
import { GiftBoxNew } from '../../../src/heroFoster/GiftBoxNew';
import { GiveGiftAlert } from '../../../src/heroFoster/GiveGiftAlert';
import { Good_list } from '../../../src/heroFoster/Good_list';
import { PannelItemGift } from '../../../src/phone/component/PannelItemGift';
import { MessageNewUI } from '../../../src/phone/MessageNewUI';
import { PopUpGoodChoose } from '../../../src/store/PopUpGoodChoose';
import { WelfareMain } from '../../../src/store/WelfareMain';
import { playCards, type CardGame } from '../../cards/cardGame';

interface Button {
  /** Opens the screen of the button. */
  open?: (game: CardGame) => unknown;
  /** Prepares the purchase and returns the node for the last tap. */
  prepare: (game: CardGame) => Node | Promise<Node>;
  /** Milliseconds between the last tap and the call. */
  delay?: number;
}

const DAY = 24 * 60 * 60 * 1000;
const coins = { id: 1, goodType: GoodsType.CATCOIN, goodId: 240001, goodNum: 1000, payType: GoodsType.DIAMOND, payNum: 10 };
const dice = { ...coins, id: 0, goodType: GoodsType.CHESS, goodId: 400001, goodNum: 1, payNum: 30 };
const card = { id: 0, goodType: GoodsType.CARD, goodId: 16, goodNum: 1, payType: GoodsType.TATTER, payNum: 300 };

/** The button of the pop-up that asks for a quantity. `open` opens the pop-up for a purchase. */
const box = (open: () => void): Button => ({
  prepare: async ({ game }) => {
    open();
    await game.run(600);
    return GiftBuy.Instance.give_btn;
  },
});

const buttons: Record<string, Button> = {
  'a gift from the corner shop': box(() => GiftBuy.Instance.init(150006)),
  'cat food': box(() => GiftBuy.Instance.initCat(320001)),
  'cat coins': box(() => GiftBuy.Instance.exChangeInit(coins)),
  'dice for the pond': box(() => GiftBuy.Instance.exChangeInit(dice)),
  'a card for shards': {
    prepare: async ({ game }) => {
      PopUpGoodChoose.Instance.init(card, GoodsType.TATTER, 300);
      await game.run(600);
      return PopUpGoodChoose.Instance.btn_sure;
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

let on: CardGame;
afterEach(() => on.game.end());

test.each(Object.entries(buttons))(
  '%s: a lost connection is reported, and nothing is paid or given twice',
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
    await tapOn((next, { method, path }) => {
      const answer = next();
      if (method === 'POST' || path === 'goods/useGoods') throw new Error('the answer is lost');
      return answer;
    });
    const after = assetsOf(record);
    expect(after).not.toBe(before);
    expect(balances(game.player)).toEqual(balances(record.user));

    await game.press(await prepare(on), 2000);
    expect(assetsOf(record)).toBe(after);
    expect(balances(game.player)).toEqual(balances(record.user));
  },
);
