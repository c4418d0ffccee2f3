import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { openWhenLoaded } from '../core/screens/openForm';
import { PhoneShopUI } from './PhoneShopUI';
import { phone_vip_tipUI } from './ui/phone_vip_tipUI';

/** Tells the player that more messages to a hero need a paid phone bill. */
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

  /** Opens the shop for phone bills and closes the thread below, so that the player returns to the home screen. */
  private charge(): void {
    openWhenLoaded(PhoneShopUI.Instance, () => {
      EventManager.InitForm(FormID.PHONE_SHOP);
      EventManager.SendEvent(EventName.CLOSE_PHONE_PAGE, 'MessageNewUI');
      this.removeSelf();
    });
  }
}
