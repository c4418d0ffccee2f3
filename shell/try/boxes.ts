/*
 * What the test screen offers: the words on the button, and what a tap on it does. A new box is a new row.
 */
import { AlertRule } from '../../src/common/AlertRule';
import { AskCardReviewBox } from '../../src/common/AskCardReviewBox';
import { AskShowGoodInfo } from '../../src/common/AskShowGoodInfo';
import { AskSpendGoodBox } from '../../src/common/AskSpendGoodBox';
import { GoodTips } from '../../src/common/GoodTips';
import { GuideClick } from '../../src/common/GuideClick';
import { MentalUpGrade } from '../../src/common/MentalUpGrade';
import { PopUpGoodTip } from '../../src/common/PopUpGoodTip';
import { PopUpStarRewardPreview } from '../../src/common/PopUpStarRewardPreview';
import type { Reward } from '../../src/common/rewards';
import { RewardSkinColor, ShowReward } from '../../src/common/ShowReward';
import { AskBox } from '../../src/core/tips/AskBox';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { FormID } from '../../src/core/ids/FormID';
import { gone } from '../../src/core/screens/Form';
import { openForm } from '../../src/core/screens/openForm';
import { GameUtil } from '../../src/core/GameUtil';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { HelpID } from '../../src/core/ids/HelpID';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { TipDialog } from '../../src/core/tips/TipDialog';
import { wallClock } from '../../src/engine/Clock';
import { http, type Transport } from '../../src/engine/Http';
import { stage } from '../../src/engine/Stage';
import { forms } from '../../src/forms';
import type { ShopBagDTO } from '../../src/net/answers/shop';
import { NetDao } from '../../src/net/NetDao';
import { NewNameUI } from '../../src/windows/NewNameUI';
import { Set_name } from '../../src/windows/Set_name';
import { Room } from './guideScreens';

const said = (text: string) => () => TipDialog.showTipDialog(text);
const [yes, no, closed] = [said('yes'), said('no'), said('closed')];

const good = (id: number, num = 1): Reward => ({ type: GameUtil.giftTypeHandler(id)!, id, num });
const diamonds: Reward = { type: GoodsType.DIAMOND, id: 90001, num: 300 };
const card: Reward = { type: GoodsType.CARD, id: 2, num: 1 };
const rose = good(150001);
const star = good(430001);
const eight = [diamonds, card, rose, good(200002), good(250001), good(260001), good(430002, 12), good(530001, 99_999)];

const level = { mentalLevel: 43, getPower: 60, powerLimitOri: 178, powerLimitCurrent: 180 };

const bag: ShopBagDTO = {
  bagId: 'com.quenra.350001',
  bagType: 350001,
  bagInfoType: 0,
  showInfo: '月光礼包',
  rmb: 1000,
  discountRmb: 350,
  leftTime: 0,
  bagInfoList: [diamonds, good(530001, 5), good(430001, 20)],
  limitNum: 3,
  hasNum: 1,
  isLimitDaily: 1,
  isLimitBuyTime: 1,
  buyLeftDay: 3,
};
const forDiamonds: ShopBagDTO = { ...bag, rmb: 0, discountRmb: 0, costInfoList: [{ type: GoodsType.DIAMOND, num: 680 }] };
const choice: ShopBagDTO = { ...bag, bagType: 350022, showInfo: '自选月丘石礼包', bagInfoList: [{ type: 49, id: 0, num: 10 }] };

/** Asks the server something on another road, and lets this time pass at once. */
function askOver(road: Transport, ms = 0): void {
  const { transport } = http;
  http.transport = road;
  NetDao.queryNoticeRecord();
  wallClock.run(ms);
  http.transport = transport;
}
const slowly: Transport = async (...call) => {
  await new Promise<void>(done => wallClock.once(4000, call, done));
  return http.transport(...call);
};
const intoTheVoid: Transport = () => new Promise(() => {});

/** The server has noted the guide, so it would not come again. */
function guide(): void {
  CommonParams.Help_finish_list = CommonParams.Help_finish_list.filter(id => Number(id) !== HelpID.hero_cloth);
  new Room().init();
}

const formRows = Object.entries(FormID)
  .filter(([, id]) => forms[id] !== gone)
  .map(([name, id]) => [name, () => openForm(id, ...(id === FormID.ALERTRULEIMAGE ? ['Set'] : []))] as const);

export const boxes: Readonly<Record<string, () => void>> = {
  Question: () => AskBox.Instance.showBox('要把这封信交给他吗？', yes, no),
  'Long question': () =>
    AskBox.Instance.showBox(
      '信封没有署名，封蜡上印着一弯月亮。打开以后，今晚的故事就会走向另一边，不能再回头了。要打开吗？',
      yes,
      no,
      '打开',
    ),
  Notice: () => AskBox.Instance.showBoxSure(StringUtil.UtilText('capital_sl_get_tips'), yes),
  'No network': () => askOver(intoTheVoid, 20_100),
  'Slow server': () => askOver(slowly),
  Toast: () => TipDialog.showTipDialogEx('jingqingqidai'),
  'Upright toast': () => TipDialog.showVerticalTipDialog(StringUtil.UtilText('jingqingqidai')),

  '1 reward': () => ShowReward.Instance.init([diamonds], closed),
  '3 rewards': () => ShowReward.Instance.init([diamonds, good(430001, 20), good(240001, 1200)]),
  '8 rewards': () => ShowReward.Instance.init(eight),
  'A card': () => ShowReward.Instance.init([card]),
  'A clue': () => ShowReward.Instance.init([good(330002)]),
  'A gift': () => ShowReward.Instance.init([rose]),
  'A gift and a clue': () => ShowReward.Instance.init([rose, good(330002)]),
  'Month card': () => ShowReward.Instance.init([good(460001), good(470001), good(480001)]),
  'Golden leaf': () => ShowReward.Instance.init([{ type: GoodsType.GRASSNUM, id: 310001, num: 30 }]),
  'Double reward': () => ShowReward.Instance.init([diamonds], undefined, true),
  ...Object.fromEntries(
    Object.entries(RewardSkinColor).map(([name, color]) => [
      `${name[0]}${name.slice(1).toLowerCase()} rewards`,
      () => ShowReward.Instance.init([diamonds, rose, card], undefined, false, color),
    ]),
  ),
  'Plain rewards': () => ShowReward.Instance.init([diamonds, rose, card], undefined, false, null),

  'New level': () => MentalUpGrade.Instance.init({ ...level, openPlot: '2001002' }),
  'New level, no story': () => MentalUpGrade.Instance.init(level),
  'Rewards for stars': () => PopUpStarRewardPreview.Instance.init({ starCount: 12, rewardList: [diamonds, rose, card] }),
  'Many for stars': () => PopUpStarRewardPreview.Instance.init({ starCount: 120, rewardList: eight }),

  'Spend a gift': () => AskSpendGoodBox.Instance.showSpendBox('', '', rose, yes, closed),
  'Spend a card': () => AskSpendGoodBox.Instance.showSpendBox('', '', card, yes, closed),
  'Too few stones': () => AskSpendGoodBox.Instance.showSpendBox('当前', '不足，请前往购买', good(530001, 10), yes, closed),
  'Too few diamonds': () => GameUtil.checkMoneyEnough(GoodsType.DIAMOND, 10_000_000),
  'Too few shards': () => GameUtil.checkMoneyEnough(GoodsType.TATTER, 10_000_000),
  'Buy a bag': () => AskShowGoodInfo.Instance.showSpendBox(bag, yes, closed),
  'Bag for diamonds': () => AskShowGoodInfo.Instance.showSpendBox(forDiamonds, yes, closed),
  'Bag with a choice': () => AskShowGoodInfo.Instance.showSpendBox(choice, yes, closed),
  'Bag of surprises': () => AskShowGoodInfo.Instance.showSpendBox({ ...bag, bagInfoList: [good(250001)] }, yes, closed),

  'Tip of a good': () => PopUpGoodTip.Instance.showGoodTip(star),
  'Where: material': () => GoodTips.Instance.showGoodTips(star),
  'Where: cloth': () => GoodTips.Instance.showGoodTips(good(450001)),
  'Where: nowhere': () => GoodTips.Instance.showGoodTips(rose),
  'Where: clue': () => AskCardReviewBox.Instance.showClueBox({ culeId: 330002 }),
  'Where: ending': () => AskCardReviewBox.Instance.showAchievementBox({ achievementId: 2 }),
  'Where: affection': () => AskCardReviewBox.Instance.showPersonFeelBox(60),
  'Where: task': () => AskCardReviewBox.Instance.showTaskBox({ categoryId: 2, conditionNum: 3 }),

  Rules: () => AlertRule.showBox(StringUtil.UtilText('cardAscRule')),
  'Rules of a screen': () => EventManager.InitForm(FormID.ALERTRULEIMAGE, 'CatMain'),
  '100 diamonds more': () => GameUtil.updataCapital(GoodsType.DIAMOND, 100),
  'A new name': () => NewNameUI.Instance.showNameBox('', closed, 'nick'),
  "The cat's new name": () => NewNameUI.Instance.showNameBox('', closed, 'pet'),
  'Her first name': () => Set_name.Instance.showName(closed),
  "The cat's first name": () => Set_name.Instance.showCatName(closed),
  Guide: guide,
  'Pointing finger': () => GuideClick.Instance.init(stage),

  ...Object.fromEntries(formRows),
};
