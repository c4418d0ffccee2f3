import { Capital } from '../common/spending/Capital';
import { Help } from '../common/guide/Help';
import { CommonParams } from '../core/CommonParams';
import { FunOpen } from '../core/FunOpen';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { mainRoom } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { TipDialog } from '../core/tips/TipDialog';
import { loader } from '../engine/Loader';
import type { DelegateRedDotDTO } from '../net/answers/redDot';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { currentCase } from './currentCase';
import { delegateMainNewUI } from './ui/delegateMainNewUI';

/** The windows by type: the player level that is needed, and whether the window is open. The first is always open. */
const windows = {
  1: { level: 0, isOpen: () => true },
  2: { level: 18, isOpen: FunOpen.getDelegateTwo },
  3: { level: 15, isOpen: FunOpen.getDelegateThree },
  4: { level: 20, isOpen: FunOpen.getDelegateFour },
};
type Type = keyof typeof windows;

/** The agency with four windows, one for each kind of commissions. */
export class DelegateMainNew extends delegateMainNewUI {
  static get Instance(): DelegateMainNew {
    return (DelegateMainNew.mInstance ??= new DelegateMainNew());
  }
  private static mInstance?: DelegateMainNew;

  constructor() {
    super('DelegateMainNew');
    for (const type of Object.keys(windows)) this.img_bg.child(type)!.on('click', this, () => this.delegateTypeClickHandle(Number(type)));
    this.listen(EventName.REFRESH_FUN_OPEN, this.showLocks);
  }

  init(): void {
    this.enter();
    const showCapital = () => new Capital().showCapital([GoodsType.DELEGATE_POWER, GoodsType.DELEGATETICKET], this);
    UserDataReload.reloadPowerNum({ owner: this, success: showCapital });
    this.refreshRed();
    for (const guide of [HelpID.new_weituo, HelpID.compound_gift, HelpID.hero_cloth, HelpID.card_star]) Help.Instance.nextStep(guide);
    this.showLocks();
  }

  /** Opens a kind of commissions, and a case, level and step when another screen has given them. */
  delegateTypeClickHandle(type: number, id = -1, level = -1, order = -1): void {
    if (type === 3) Help.Instance.nextStep(HelpID.compound_gift);
    const { isOpen, level: needed } = windows[type as Type];
    const hasLevel = CommonParams.userInfo.mentalLevel >= needed;
    if (!isOpen()) return TipDialog.showTipDialogEx(hasLevel ? 'new_delegate_open_story' : `new_delegate_open_${type}`);
    currentCase.openWindow(type);
    openForm(FormID.DELEGATELIST, id, level, order);
  }

  refreshRed(): void {
    const success = (dots: DelegateRedDotDTO | undefined) => {
      this.img_red_1.visible = Boolean(dots?.showFirstRedDot);
      this.img_red_2.visible = Boolean(dots?.showSecondRedDot);
      this.img_red_3.visible = Boolean(dots?.showThirdRedDot);
      this.img_red_4.visible = Boolean(dots?.showFourthRedDot);
    };
    NetDao.queryDelegateRedDot({ success });
  }

  protected override btnBackHandle(): void {
    const room = mainRoom();
    room?.redDotHandler();
    if (room?.displayed) room.checkHelp();
    this.exitForm();
  }

  protected override clearRes(): void {
    super.clearRes();
    loader.clearTextureRes('res/ani/chuyouNew/heroFoster/newDelegate.atlas');
  }

  private showLocks(): void {
    this.img_lock_2.visible = !windows[2].isOpen();
    this.img_lock_3.visible = !windows[3].isOpen();
    this.img_lock_4.visible = !windows[4].isOpen();
  }
}
