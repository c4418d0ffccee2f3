import { CommonParams } from '../core/CommonParams';
import { FormEffect } from '../core/screens/FormEffect';
import { GrowEffect } from '../core/screens/GrowEffect';
import { UIUtil } from '../core/screens/UIUtil';
import { stage } from '../engine/Stage';
import { goodListShowDetailUI } from './ui/goodListShowDetailUI';

const SCALE = 0.78;
const FADE = 300;

/** An outfit in full size, with sparkles. A tap closes the picture. */
export class GoodListShowDetail extends goodListShowDetailUI {
  static get Instance(): GoodListShowDetail {
    return (this.mInstance ??= new GoodListShowDetail());
  }
  private static mInstance?: GoodListShowDetail;

  constructor() {
    super('GoodListShowDetail');
    this.main.on('click', this, this.exitForm);
  }

  initGood(decorateId: number): void {
    this.enter();
    const { img_big_good: picture } = this;
    picture.scale = SCALE * Math.min(1, stage.width / 1560);
    picture.skin = `res/image/decorate/body/${CommonParams.nMainPersonId}/${decorateId}_big.png`;
    GrowEffect.dotGrowEffect(picture, { x: stage.width / 2, y: stage.height / 2 }, 720, 20, 1.2);
  }

  override exitForm(): void {
    FormEffect.fadeOut(this.main, FADE, () => this.removeSelf());
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    UIUtil.clearImage(this.img_big_good);
  }
}
