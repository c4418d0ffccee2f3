import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { GameUtil } from '../core/GameUtil';
import { enableLater } from '../core/screens/enableLater';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { stage } from '../engine/Stage';
import { NetDao } from '../net/NetDao';
import { wrongWith } from './nameRules';
import { NewNameView } from './ui/NewNameView';

/** The heroine's name, or the cat's. */
type NameType = 'nick' | 'pet';

/** A dialog that changes the name of the heroine or the cat. A tap beside it closes it without a change. */
export class NewNameUI extends NewNameView {
  static get Instance(): NewNameUI {
    return (NewNameUI.mInstance ??= new NewNameUI());
  }
  private static mInstance?: NewNameUI;

  private okCallBack: (() => void) | undefined = undefined;
  private m_touchClose = true;

  constructor() {
    super('NewNameUI');
    this.btn_sure.on('click', this, this.saveName);
    this.btn_cat_sure.on('click', this, this.savePetName);
    this.lbl_touch.on('click', this, () => this.m_touchClose && this.closeLayer());
  }

  /** `onClose` is also called when the name was not changed. This dialog shows no title. */
  showNameBox(_title: string, onClose: () => void, nameType: NameType, touchClose = this.m_touchClose): void {
    this.okCallBack = onClose;
    this.m_touchClose = touchClose;
    this.box_people.visible = nameType === 'nick';
    this.box_cat.visible = nameType === 'pet';
    for (const input of [this.txtInput_first_name, this.txtInput_name, this.cat_name]) input.text = '';
    for (const button of [this.btn_sure, this.btn_cat_sure]) button.label = StringUtil.UtilText('btn_sure');
    this.enter();
    enableLater(this.lbl_touch, 1000); // a tap beside the box may still be meant for the story, which a reader taps about once a second
    stage.pointers.taps.awaitPause(this); // the player may still be tapping quickly through a story
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.lbl_people_info.text = StringUtil.UtilText('NewName_lbl_people_info');
    this.lbl_update_cat_info.text = StringUtil.UtilText('NewMame_lbl_update_cat_info');
  }

  private saveName(): void {
    const firstName = this.txtInput_first_name.text.trim();
    const lastName = this.txtInput_name.text.trim();
    const wrong = wrongWith(firstName, lastName);
    if (wrong) TipDialog.showTipDialogEx(wrong);
    else NetDao.editName({ firstName, lastName }, { success: isSaved => this.saved(isSaved, { firstName, lastName }) });
  }

  private savePetName(): void {
    const petName = this.cat_name.text.trim();
    if (GameUtil.isBlankString(petName) || petName.length > 5) TipDialog.showTipDialogEx('cat_name_1');
    else NetDao.editPetName({ name: petName }, { success: isSaved => this.saved(isSaved, { petName }) });
  }

  /** The server refuses names with forbidden words. The dialog then stays open for another name. */
  private saved(isSaved: boolean, names: Partial<typeof CommonParams.userInfo>): void {
    if (!isSaved) return TipDialog.showTipDialogEx('set_name_error');
    Object.assign(CommonParams.userInfo, names);
    EventManager.SendEvent(EventName.CHANGE_USER_INFO);
    this.closeLayer();
    TipDialog.showTipDialogEx('set_name_success');
  }

  /** Closes the dialog before the callback runs, as the callback may open it again. */
  private closeLayer(): void {
    if (!this.parent) return; // the dialog was closed while the server was checking the name
    this.removeSelf();
    this.okCallBack?.();
  }
}
