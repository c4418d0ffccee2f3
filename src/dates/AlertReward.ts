import { CommonParams } from '../core/CommonParams';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { openWhenLoaded } from '../core/screens/openForm';
import { Tween } from '../engine/Tween';
import { AlertRewardUI } from '../common/ui/AlertRewardUI';
import type { UserDatingPactDTO } from '../net/answers/dates';

type Row = NonNullable<ReturnType<AlertRewardUI['list_item']['getCell']>>;
type Rewarded = Pick<UserDatingPactDTO, 'poltId' | 'rewardPlotType' | 'rewardPlotNum'>;

const FADE = 500;
const SHOWN = 1200;

/** Position and height of the paper for a number of rows. */
const sheetFor = (rows: number) => {
  if (rows >= 1 && rows <= 3) return { y: 148, height: 425 };
  return rows === 4 || rows === 5 ? { y: 48, height: 626 } : {};
};

/** The rewards of a date, by section. A tap on a row explains its reward. */
export class AlertReward extends AlertRewardUI {
  static get Instance(): AlertReward {
    return (this.mInstance ??= new AlertReward());
  }
  private static mInstance?: AlertReward;

  private sections: readonly Rewarded[] = [];

  constructor() {
    super('AlertReward');
    this.lbl_close.on('click', this, this.close);
    this.list_item.renderHandler = (row, index) => drawSection(row, this.sections[index]!);
    this.list_item.clickHandler = index => this.showTip(index);
  }

  showBox(sections: readonly Rewarded[] | undefined): void {
    if (sections) openWhenLoaded(this, () => this.showSections(sections));
  }

  private showSections(sections: readonly Rewarded[]): void {
    this.sections = sections;
    this.open();
    Object.assign(this.img_alert, sheetFor(sections.length));
    this.list_item.array = [...sections];
  }

  private showTip(index: number): void {
    const { gift_left_tip: tip } = this;
    const { rewardPlotType: type } = this.sections[index]!;
    const { y } = this.list_item.getCell(index)!.localToGlobal({ x: 0, y: 0 });
    tip.y = this.main.globalToLocal({ x: 0, y }).y;
    this.img_gift_icon.skin = ImageQuery.QueryCapitalImg_60(type);
    this.lbl_baoxiang.text = StringUtil.QuyeryCapitalName(type);
    this.lbl_left_tip.text = StringUtil.UtilText(`items_desc_${type}`);
    tip.alpha = 0;
    Tween.to(tip, { alpha: 1 }, FADE, { replace: true });
    Tween.to(tip, { alpha: 0 }, FADE, { delay: SHOWN });
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.lbl_sweet_reward.text = StringUtil.UtilText('Sweet_reward');
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this.gift_left_tip);
    this.gift_left_tip.alpha = 0;
    this.sections = this.list_item.array = [];
  }
}

function drawSection(row: Row, { poltId, rewardPlotType, rewardPlotNum }: Rewarded): void {
  row.img_reward_kuang.visible = row.img_reward_border.visible = row.img_red_dot.visible = row.img_unlock_kuang.visible = false;
  row.lbl_name.text = StringUtil.UtilText(`armrest_name_${CommonParams.nMainPersonId}_${poltId}`);
  row.img_capital.skin = ImageQuery.QueryCapitalImg_60(rewardPlotType);
  row.lbl_num.text = `+${rewardPlotNum}`;
}
