/*
 * Test buttons for the windows that show what the player has got: rewards in several numbers,
 * kinds and colours, previews for stars, a card and a new level. The goods are mostly shared
 * samples, so the windows can be seen without earning anything. The last row opens no such window
 * but calls GameUtil with 100 diamonds.
 */
import { lookDetail } from '../../../src/common/goods/lookDetail';
import { MentalUpGrade } from '../../../src/common/levels/MentalUpGrade';
import { PopUpStarRewardPreview } from '../../../src/common/rewards/PopUpStarRewardPreview';
import { RewardSkinColor, ShowReward } from '../../../src/common/rewards/ShowReward';
import { GameUtil } from '../../../src/core/GameUtil';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { card, closed, diamonds, good, rose } from '../samples';

/**
 * Shared by the longest lists below. The last good has a count of five digits, which needs the
 * most room.
 */
const eight = [diamonds, card, rose, good(200002), good(250001), good(260001), good(430002, 12), good(530001, 99_999)];
/**
 * Shared by both rows for a new level; the one without a story simply leaves openPlot out.
 */
const level = { mentalLevel: 43, getPower: 60, powerLimitOri: 178, powerLimitCurrent: 180 };

/**
 * The rows for colours are made from RewardSkinColor, so a new colour gets its button by itself. A
 * name like GOLD would become 'Gold rewards': the first letter stays and the rest is made small.
 * The plain row passes null on purpose, since an argument left out arrives as undefined, as in the
 * rows above.
 */
export default {
  '1 reward': () => ShowReward.Instance.init([diamonds], closed),
  '3 rewards': () => ShowReward.Instance.init([diamonds, good(430001, 20), good(240001, 1200)]),
  '8 rewards': () => ShowReward.Instance.init(eight),
  'A card': () => ShowReward.Instance.init([card]),
  'A clue': () => ShowReward.Instance.init([good(330002)]),
  'A gift': () => ShowReward.Instance.init([rose]),
  'A gift and a clue': () => ShowReward.Instance.init([rose, good(330002)]),
  'Goods of the month card': () => ShowReward.Instance.init([good(460001), good(470001), good(480001)]),
  'Golden leaf': () => ShowReward.Instance.init([{ type: GoodsType.GRASSNUM, id: 310001, num: 30 }]),
  'Double reward': () => ShowReward.Instance.init([diamonds], undefined, true),
  ...Object.fromEntries(
    Object.entries(RewardSkinColor).map(([name, color]) => [
      `${name[0]}${name.slice(1).toLowerCase()} rewards`,
      () => ShowReward.Instance.init([diamonds, rose, card], undefined, false, color),
    ]),
  ),
  'Plain rewards': () => ShowReward.Instance.init([diamonds, rose, card], undefined, false, null),
  'Rewards for stars': () => PopUpStarRewardPreview.Instance.init({ starCount: 12, rewardList: [diamonds, rose, card] }),
  'Many for stars': () => PopUpStarRewardPreview.Instance.init({ starCount: 120, rewardList: eight }),

  'A card, large': () => lookDetail.Instance.initCard(1),

  'New level': () => MentalUpGrade.Instance.init({ ...level, openPlot: '2001002' }),
  'New level, no story': () => MentalUpGrade.Instance.init(level),
  '100 diamonds more': () => GameUtil.updataCapital(GoodsType.DIAMOND, 100),
};
