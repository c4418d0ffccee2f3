/*
 * Test buttons for the tips that describe a good and for the boxes that say where something comes
 * from. The tips get a whole good; AskCardReviewBox has a method for each kind of source and gets
 * just a few numbers.
 */
import { AskCardReviewBox } from '../../../src/common/goods/AskCardReviewBox';
import { GoodTips } from '../../../src/common/goods/GoodTips';
import { PopUpGoodTip } from '../../../src/common/goods/PopUpGoodTip';
import { good, rose, star } from '../samples';

/**
 * The ending and the little scene share a method; only the little scene passes achievement_hd.
 */
export default {
  'Tip of a good': () => PopUpGoodTip.Instance.showGoodTip(star),
  'Where: material': () => GoodTips.Instance.showGoodTips(star),
  'Where: cloth': () => GoodTips.Instance.showGoodTips(good(450001)),
  'Where: nowhere': () => GoodTips.Instance.showGoodTips(rose),
  'Where: clue': () => AskCardReviewBox.Instance.showClueBox({ culeId: 330002 }),
  'Where: ending': () => AskCardReviewBox.Instance.showAchievementBox({ achievementId: 2311 }),
  'Where: little scene': () => AskCardReviewBox.Instance.showAchievementBox({ achievementId: 103, achievement_hd: 3 }),
  'Where: affection': () => AskCardReviewBox.Instance.showPersonFeelBox(60),
  'Where: task': () => AskCardReviewBox.Instance.showTaskBox({ categoryId: 2, conditionNum: 3 }),
};
