import { RewardState } from '../core/ids/RewardState';
import { PopUpGoodTip } from '../common/goods/PopUpGoodTip';
import { iconOf } from '../common/rewards/rewards';
import { showDue } from '../common/rewards/rewardTween';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { FeelLevelRewardDTO } from '../net/answers/hero';
import { box_feel_lv_itemUI } from './ui/box_feel_lv_itemUI';

const folder = 'chuyouNew/heroFoster/feel_reward';

/** Heights of a row and of its line to the next row: for a level that brings only goods, and for a level that also unlocks features. */
const GOODS = { row: 112, line: 68 };
const FEATURES = { row: 228, line: 175 };

/** A row with the rewards of an affection level. */
export class BoxFeelLvItem extends box_feel_lv_itemUI {
  private readonly goods = [this.img_lev_reward_0, this.img_lev_reward_1];
  private readonly features = [this.img_fun_item_0, this.img_fun_item_1];

  constructor() {
    super('BoxFeelLvItem');
  }

  init(level: FeelLevelRewardDTO): void {
    this.lbl_feel_lv.text = `Lv.${level.levelId}`;
    this.initMenuList(level);
  }

  initMenuList({ levelId, hasRewarded, rewardList }: FeelLevelRewardDTO): void {
    this.img_reward_type.skin = `${folder}/reward_type_${hasRewarded}.png`;
    this.img_line.skin = `${folder}/${hasRewarded === RewardState.FAR ? 'xian_dark' : 'xian'}.png`;
    this.initGoodData(rewardList, hasRewarded);
    const { row, line } = this.initFunData(levelId, hasRewarded) ? FEATURES : GOODS;
    this.height = row;
    this.img_line.height = line;
    showDue(this.img_reward_type_eff, hasRewarded === RewardState.DUE);
  }

  private initGoodData(goods: FeelLevelRewardDTO['rewardList'], state: number): void {
    for (const [i, box] of this.goods.entries()) {
      const good = goods[i];
      box.visible = Boolean(good);
      if (!good) continue;
      box.offAll('click');
      box.on('click', this, () => PopUpGoodTip.Instance.showGoodTip(good));
      box.img_icon.skin = iconOf(good);
      box.img_icon.gray = state === RewardState.FAR;
      box.lbl_reward_num.text = `x${good.num}`;
      box.img_get_reward.visible = state === RewardState.CLAIMED;
    }
  }

  /** Shows the features that a level unlocks. The keys of their texts and pictures contain the level. Returns whether it unlocks any. */
  private initFunData(levelId: number, state: number): boolean {
    const keys = [1, 2].map(n => `feel_lev_reward_${levelId}_${n}`);
    const missing = keys.findIndex(key => StringUtil.UtilText(key) === key);
    for (const [i, box] of this.features.entries()) {
      const key = keys[i]!;
      box.visible = missing < 0 || i < missing;
      if (!box.visible) continue;
      box.offAll('click');
      box.on('click', this, () => PopUpGoodTip.Instance.showFunRewardTip(key));
      box.img_fun_icon.skin = ImageQuery.QueryImage(key);
      box.img_fun_icon.gray = state === RewardState.FAR;
      box.lbl_reward_name.text = StringUtil.UtilText(key);
      box.img_new.visible = state === RewardState.DUE;
    }
    return this.img_fun_item_0.visible;
  }
}
