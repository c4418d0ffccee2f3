import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { StringUtil } from '../core/tables/StringUtil';
import { stage } from '../engine/Stage';
import { PlainScreenUI } from './ui/PlainScreenUI';

/** Stands in the place of a screen that is still to be built: its title, who plays and what she owns. */
export class PlainScreen extends PlainScreenUI {
  back = (): void => {};

  init(): void {
    stage.addChild(this);
    this.showPlayer();
  }

  protected override addEvent(): void {
    super.addEvent();
    EventManager.on(EventName.CHANGE_USER_INFO, this, this.showPlayer);
  }

  protected override removeEvent(): void {
    super.removeEvent();
    EventManager.off(EventName.CHANGE_USER_INFO, this, this.showPlayer);
  }

  protected override btnBackHandle(): void {
    this.removeSelf();
    this.back();
  }

  private showPlayer(): void {
    const { firstName, lastName, petName, diamond, catCoin, currentPower, powerLimit } = CommonParams.userInfo;
    const names = [firstName + lastName || StringUtil.UtilText('set_name_no'), petName];
    this.lbl_names.text = names.filter(Boolean).join(' · ');
    this.lbl_diamond.text = `${diamond}`;
    this.lbl_cat_coin.text = `${catCoin}`;
    this.lbl_power.text = `${currentPower}/${powerLimit}`;
  }
}

/** For the table of forms: makes the screen when it is opened first. `back` says what lies behind it. */
export function plainScreen(name: string, back?: () => void): () => PlainScreen {
  let screen: PlainScreen | undefined;
  return () => (screen ??= Object.assign(new PlainScreen(name), back && { back }));
}

export const logOut = (): void => EventManager.SendEvent(EventName.LOGOT_OUT_GAME);
