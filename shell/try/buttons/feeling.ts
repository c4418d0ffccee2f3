/*
 * Test buttons for affection, from its growth to a new level, and for the question before diamonds
 * are spent. All arguments are fixed. The gift in return comes in two steps: SurpriseMoment gets a
 * callback, and that callback opens the gift.
 */
import { AskSpendBox } from '../../../src/common/spending/AskSpendBox';
import { LevelUpPresenter } from '../../../src/common/levels/LevelUpPresenter';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { ChatTime } from '../../../src/heroFoster/ChatTime';
import { ChuyouReturnGift } from '../../../src/heroFoster/ChuyouReturnGift';
import { SurpriseMoment } from '../../../src/heroFoster/SurpriseMoment';
import { closed, yes } from '../samples';

export default {
  'Spend diamonds': () => AskSpendBox.showSpendBox('要花费星钻加速吗？', { type: GoodsType.DIAMOND, id: 0, num: 40 }, yes, closed),
  // The next row calls the same method and differs in the second and third arguments: 2 and 8
  // there, 1 and 0 here.
  Affection: () => LevelUpPresenter.showMindFeelLevelUp(undefined, 1, 0, 5, 5),
  'Affection and a level': () => LevelUpPresenter.showMindFeelLevelUp(undefined, 2, 8, 5, 5),
  'He gives something back': () => SurpriseMoment.Instance.init(() => ChuyouReturnGift.Instance.init(160_001)),
  'He wants to talk': () => ChatTime.Instance.init(1),
  'Affection level': () => LevelUpPresenter.showFeelLevUp(3, 12),
};
