import { beforeEach, expect, test } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { GameServer } from '../../server/index';
import { newCard } from '../../server/rules/cards';
import { CardLevelConfig } from '../../src/common/cards/CardLevelConfig';
import { FeelLevelConfig } from '../../src/core/FeelLevelConfig';
import { MissionType } from '../../src/core/ids/MissionType';
import { ask, logIn } from '../server/ask';

let server: GameServer;
let userId: number;
let record: Player;

beforeEach(() => {
  server = new GameServer({ log: () => {} });
  ({ userId } = logIn(server, 'late'));
  record = server.player('late');
  Object.assign(record.user, { currentPower: 500, tatter: 5000 });
  for (const card of record.cards) card.level = Math.min(card.level, 60); // so that each card has a next level
});

/** Sum of the counts of all achievements of a kind. */
const counted = (kind: number): number =>
  [1, 2, 3]
    .flatMap(achievementType => ask(server, 'achievement/queryUserAchievementByType', { userId, achievementType }))
    .reduce((sum, { achiCategory, hasNum }) => sum + (achiCategory === kind ? hasNum : 0), 0);

const ownCard = (cardId: number, { level = 1, star = 1 } = {}): number => {
  record.cards.push(newCard(cardId, 900, { level, star }));
  return 900;
};
const topLevel = (star: number): number => CardLevelConfig.getCardStarMaxLevel(star);
const give = (goods: Record<number, number>): void => void Object.assign(record.goods, goods);
const exchange = (moneyExchangeId: number) => ask(server, 'presentShop/doMoneyExchangeById', { userId, moneyExchangeId, num: 1 });
const explore = () =>
  ask(server, 'delegate/doDelegateExplore', {
    userId,
    delegateType: 1,
    delegateId: 1,
    delegateLevel: 1,
    delegateOrder: 1,
    cardOrders: '1,2,3,4,6',
    quickTimes: 0,
    plotId: '',
  });
const sendOut = () => {
  record.cat.missingMood.num = 0;
  const { mapId } = ask(server, 'cat/queryCatMainInfo', { userId });
  return ask(server, 'cat/catOut', { userId, mapId });
};
const giveGift = (presentCount: number) => {
  give({ 150001: 9 });
  return ask(server, 'present/givePresent', { userId, goodId: 150001, presentCount, personId: 1 });
};
const readDate = (poltId: number) => ask(server, 'dating/updateUserDatingReadState', { userId, storyId: 1, poltId, personId: 1 });

/** The calls of the game for each kind of mission. */
const calls: Readonly<Record<keyof typeof MissionType, () => unknown>> = {
  READ_POLT: () => ask(server, 'plot/markRead', { userId, chapterId: 1, plotId: '100', chooseId: '' }),
  READ_BRANCH_POLT: () => ask(server, 'branchPlot/markRead', { userId, personId: 1, chapterId: 1, sectionId: 1 }),
  TOUCH_PERSON: () => ask(server, 'touch/touchRole', { userId, personId: 1 }),
  SEND_GIFT: () => giveGift(1),
  DRAW_CARD: () => {
    const { taskId } = ask(server, 'draw/queryLotteryDrawTaskId', { userId, personId: 1 });
    return ask(server, 'draw/lotteryDrawNew', { userId, personId: 1, taskId, num: 1 });
  },
  CARD_UP_GRADE: () => {
    give({ 540001: 9 });
    const fields = { debrisOneNum: 5, debrisTwoNum: 0, debrisThreeNum: 0 };
    return ask(server, 'card/doUserCardUpGradeLevel', { userId, cardOrder: ownCard(3), ...fields });
  },
  CARD_UP_STAR: () => {
    give({ 430001: 99, 430002: 99 });
    return ask(server, 'card/doUserCardUpGradeStar', { userId, cardOrder: ownCard(2, { level: topLevel(1) }) });
  },
  READ_FUYUE: () => readDate(0),
  LISTEN_DREAM: () => ask(server, 'dating/updateUserDatingDreamRewardState', { userId, dreamId: 1, personId: 1 }),
  BUJIEZHIMI: () => ask(server, 'dating/updateUserDatingSecretRewardState', { userId, secretId: 1, personId: 1 }),
  FINISH_WEITUO: explore,
  GET_CLUE: () => {
    for (let outings = 0; outings < 5; outings++) {
      sendOut();
      ask(server, 'cat/doCatOutSpeed', { userId });
    }
  },
  FEED_CAT: () => {
    give({ 320001: 1 });
    return ask(server, 'cat/doFeedCat', { userId, goodsCategory: 320001, num: 1 });
  },
  GIFT_COMPOUND: () => {
    give({ 150001: 99, 150003: 99 });
    return ask(server, 'goods/doSyntheticRareGifts', { userId, goodId: 200001, presentTickets: '', num: 9, helpID: 0 });
  },
  CHECKIN: () => {
    const { checkInDay: day } = ask(server, 'checkIn/queryCheckInInfo', { userId }).userCheckInDTO;
    return ask(server, 'checkIn/getReward', { userId, day });
  },
  MENTALLEVEL: () => {
    record.user.mentalLevelHasNum = record.user.mentalLevelNeedNum - 1;
    explore();
  },
  COSTDIAMOND: () => exchange(1),
  COSTCATCOIN: () => ask(server, 'presentShop/buyGood', { userId, goodId: 150001, num: 1 }),
  ALLPLOTSELECTION: () => ask(server, 'plot/addGoodFeel', { userId, chooseId: '10012' }),
  CATOUT: sendOut,
  GETGRASS: () => ask(server, 'cat/doReceiveCatGrass', { userId }),
  CG: () => [0, 1, 2].map(readDate),
  SSRNum: () => exchange(101),
  CARDNUM: () => exchange(101),
  CARDUPTOLEVEL: () => {
    give({ 540003: 999 });
    const cardOrder = ownCard(1, { level: 60, star: 6 });
    return ask(server, 'card/doUserCardUpGradeLevel', { userId, cardOrder, debrisOneNum: 0, debrisTwoNum: 0, debrisThreeNum: 50 });
  },
  CARDPIECE: () => ask(server, 'card/doPieceUserCard', { userId, cardOrders: `${ownCard(3)}` }),
  SPNUM: () => ownCard(30),
  GOODFEELLEVEL: () => {
    record.user.feelLin = FeelLevelConfig.getFeelNumBuyLevel(record.user.feelLinLevel + 1)! - 1;
    return giveGift(1);
  },
  MESSAGE: () => [30203, 30205, 30209, 30210].map(questionId => ask(server, 'accompany/queryMessageSelection', { userId, questionId })),
  PHONE: () => ask(server, 'accompany/doVideoAnswerPhone', { userId, videoId: 201, finishState: 1 }),
  GIFTBACK: () => {
    giveGift(3);
    return ask(server, 'present/rewardPresent', { userId, personId: 1 });
  },
  MEET: () => {
    const { meetCount } = ask(server, 'activity/querySweetMeetList', { userId });
    return ask(server, 'activity/playChess', { userId, meetCount: meetCount + 1 });
  },
  DECORATE: () => {
    Object.assign(record.user, { clothesCoinNum: 9999 });
    give({ 450001: 999, 450002: 999, 450003: 999, 450004: 999 });
    return ask(server, 'decorate/buyAndUseDecorate', { userId, personId: 1, decorateId: 2, decorateType: 1 });
  },
};

test.each(Object.entries(calls))('%s is counted', (kind, act) => {
  const type = MissionType[kind as keyof typeof MissionType];
  const before = counted(type);
  const answer = act();
  expect({ isCounted: counted(type) > before, answer }).toEqual({ isCounted: true, answer }); // the answer is included so that a failed test prints the refusal
});
