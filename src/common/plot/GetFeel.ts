import { LayerOrder } from '../../core/ids/LayerOrder';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { getFeelUI } from '../ui/getFeelUI';
import { slideIn, type FeelRewardItem } from './gains';

/** A strip with the affection that a hero has gained. */
export class GetFeel extends getFeelUI {
  static get Instance(): GetFeel {
    return (GetFeel.mInstance ??= new GetFeel('GetFeel'));
  }
  private static mInstance?: GetFeel;

  showHaogan([gain]: readonly FeelRewardItem[], y: number): void {
    if (!gain) return;
    this.img_haogan.skin = ImageQuery.QueryImage(`reward_haogan_${gain.haoganBelong}`);
    this.lbl_feel.text = StringUtil.UtilText('Feel_value');
    slideIn(this, { num: gain.haoganNum, y, rise: [78, 42], zOrder: LayerOrder.NUM_EFFECT });
  }
}
