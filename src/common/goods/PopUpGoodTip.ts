import type { GoodsDTO } from '../../core/BaseDTO';
import { GoodsType } from '../../core/ids/GoodsType';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { goodIdOf } from '../rewards/rewards';
import { pop_up_good_tipUI } from '../ui/pop_up_good_tipUI';

interface Tip {
  icon: string;
  title: string;
  text: string;
}

/** A tip with the name and description of a good, which disappears by itself. Taps go through it. */
export class PopUpGoodTip extends pop_up_good_tipUI {
  static get Instance(): PopUpGoodTip {
    return (this.mInstance ??= new PopUpGoodTip());
  }
  private static mInstance?: PopUpGoodTip;

  constructor() {
    super('PopUpGoodTip');
    this.mouseEnabled = false;
    this.on('removed', this, this.stop);
  }

  showGoodTip(good: (Pick<GoodsDTO, 'id'> & Partial<GoodsDTO>) | undefined): void {
    if (!good) return;
    const id = goodIdOf({ type: GoodsType.NULL, ...good });
    this.showTip({ icon: ImageQuery.QueryGoodImg(id), title: StringUtil.QuyeryGoodName(id), text: StringUtil.QuyeryGoodDesc(id) });
  }

  /** Shows the tip of a feature that a reward unlocks. `key` is the id of its texts and its picture. */
  showFunRewardTip(key: string | undefined): void {
    if (!key) return;
    this.showTip({ icon: ImageQuery.QueryImage(key), title: StringUtil.UtilText(key), text: StringUtil.UtilText(`${key}_desc`) });
  }

  showTip({ icon, title, text }: Tip): void {
    const { gift_left_tip } = this;
    stage.addChild(this);
    this.stop();
    this.img_gift_icon.skin = icon;
    this.lbl_baoxiang.text = title;
    this.lbl_left_tip.text = text;
    gift_left_tip.visible = true;
    gift_left_tip.alpha = 0;
    Tween.to(gift_left_tip, { alpha: 1 }, 500);
    Tween.to(gift_left_tip, { alpha: 0 }, 500, { delay: 1200, done: () => this.removeSelf() });
  }

  private stop(): void {
    Tween.clearAll(this.gift_left_tip);
  }
}
