import { PopUp } from '../../common/PopUp';
import type { Node } from '../../engine/Node';
import { Handset } from './Handset';

/** A pop-up on the in-game phone, upright like its pages. */
export class PhonePopUp extends PopUp {
  protected override get ground(): Node {
    return Handset.Instance;
  }
}
