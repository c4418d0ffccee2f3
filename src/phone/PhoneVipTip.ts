import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { openWhenLoaded } from '../core/screens/openForm';
import { PhoneShopUI } from './PhoneShopUI';
import { phone_vip_tipUI } from './ui/phone_vip_tipUI';

/** A hero could hear more from her if she paid his phone bill. */
export class PhoneVipTip extends phone_vip_tipUI {
  static get Instance(): PhoneVipTip {
    return (this.mInstance ??= new PhoneVipTip());
  }
  private static mInstance?: PhoneVipTip;

  constructor() {
    super('PhoneVipTip');
    this.img_charge.on('click', this, this.charge);
    this.btn_exit.on('click', this, this.close);
  }

  show(): void {
    openWhenLoaded(this, () => this.open());
  }

  /** To the shop. The thread below goes, and she comes back to her home screen. */
  private charge(): void {
    openWhenLoaded(PhoneShopUI.Instance, () => {
      EventManager.InitForm(FormID.PHONE_SHOP);
      EventManager.SendEvent(EventName.CLOSE_PHONE_PAGE, 'MessageNewUI');
      this.removeSelf();
    });
  }
}
