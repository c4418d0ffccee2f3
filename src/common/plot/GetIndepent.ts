import { ImageQuery } from '../../core/tables/ImageQuery';
import { getIndepentUI } from '../ui/getIndepentUI';
import { slideIn, type FeelRewardItem } from './gains';

/** A strip with the independence that the heroine has gained. */
export class GetIndepent extends getIndepentUI {
  static get Instance(): GetIndepent {
    return (GetIndepent.mInstance ??= new GetIndepent('GetIndepent'));
  }
  private static mInstance?: GetIndepent;

  showIndepent([gain]: readonly FeelRewardItem[], y: number): void {
    if (!gain) return;
    this.img_duli.skin = ImageQuery.QueryImage('reward_nvzhu_duli_1');
    slideIn(this, { num: gain.haoganNum, y, rise: [140, 120] });
  }
}
