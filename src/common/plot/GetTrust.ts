import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { getTrustUI } from '../ui/getTrustUI';
import { slideIn, type FeelRewardItem } from './gains';

/** A strip with the trust that a hero has gained. Several heroes may gain trust at once, so each has a strip of his own. */
export class GetTrust extends getTrustUI {
  constructor() {
    super('GetTrust');
    this.on('undisplay', this, this.destroy);
  }

  showTrust([gain]: readonly FeelRewardItem[], y: number): void {
    if (!gain) return;
    this.img_xinren.skin = ImageQuery.QueryImage(`reward_xinren_${gain.haoganBelong}`);
    this.lbl_trust.text = StringUtil.UtilText('Trust_value');
    slideIn(this, { num: gain.haoganNum, y, rise: [100, 85] });
  }
}
