import { propsOf } from '../common/cards/CardPropItem';
import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { CardLevelUpDTO, UserCardDTO } from '../net/answers/card';
import { cardSuccessLevelUI } from './ui/cardSuccessLevelUI';

interface Gain {
  id: number;
  num: number;
  lastPropNum: number;
}

/** The pop-up for a card's new level, with its attributes before and after. */
export class CardSuccessLevel extends cardSuccessLevelUI {
  static get Instance(): CardSuccessLevel {
    return (CardSuccessLevel.mInstance ??= new CardSuccessLevel());
  }
  private static mInstance?: CardSuccessLevel;

  constructor() {
    super('CardSuccessLevel');
    this.list_attr.renderHandler = (row, index) => {
      const { id, num, lastPropNum } = this.list_attr.array![index] as Gain;
      row.img_attr.skin = `chuyouNew/heroFoster/cardOperation/img_attr_${id}.png`;
      row.lbl_attr_name.text = StringUtil.QueryCardPropName(id);
      row.lbl_attr_num.text = `${lastPropNum}`;
      row.lbl_attr_num_new.text = `${num}`;
    };
  }

  /** `before`: the card as it was before the new level. */
  init(answer: CardLevelUpDTO, before: UserCardDTO, callback?: () => void): void {
    this.showSuccess(callback, () => LevelUpPresenter.showFeelLevUp(answer.personId, answer.goodFeelUpgrade));
    this.lbl_last_level_num.text = `Lv.${before.level}`;
    this.lbl_level_num.text = `Lv.${answer.level}`;
    this.showProps(answer.cardAttribute, before.cardAttribute);
    const [reward] = answer.rewardList ?? [];
    this.box_reward.visible = Boolean(reward);
    if (!reward) return;
    this.img_reward.skin = ImageQuery.QueryCapitalImg_30(reward.type);
    this.lbl_reward_num.text = `${reward.num}`;
  }

  /** Lists the attributes that the card has, with their old and new values. */
  private showProps(now: string, before: string): void {
    const last = propsOf(before);
    const areAlike = now.split(',').length === before.split(',').length;
    const gains = propsOf(now).map(({ id, num }): Gain => ({ id, num, lastPropNum: last.find(prop => prop.id === id)?.num ?? 0 }));
    this.list_attr.array = areAlike ? gains : [];
    // The list is centred on the band, and the reward follows below.
    this.list_attr.height = 50 * gains.length;
    this.list_attr.y = 138 - this.list_attr.height / 2;
    this.box_reward.y = this.list_attr.y + this.list_attr.height + 12;
  }
}
