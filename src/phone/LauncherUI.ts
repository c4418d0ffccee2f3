import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { mainRoom } from '../core/screens/FormEntityMap';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { TimeUtil } from '../core/util/TimeUtil';
import type { Touch } from '../engine/Pointers';
import { stage } from '../engine/Stage';
import type { PhoneNoticesDTO, UserPhoneMessageInfoDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { tellTime } from './base/tellTime';
import { MISSED_CALL } from './TipBox';
import { launcherUI } from './ui/launcherUI';
import { wallpaper } from './wallpaper';

/** Largest height of the list of notices, so that the hero on the wallpaper can be seen. */
const MOST_COVERED = 496;

/** The phone's home screen: the time, the notices, and buttons to the apps and out of the phone. */
export class LauncherUI extends launcherUI {
  static get Instance(): LauncherUI {
    return (this.mInstance ??= new LauncherUI());
  }
  private static mInstance?: LauncherUI;

  private notices: UserPhoneMessageInfoDTO[] = [];

  constructor() {
    super('LauncherUI');
    tellTime(this.clip_datetime, time => (this.clip_datetime.value = time));
    this.btn_exit.on('click', this, this.leave);
    this.box_tel.on('click', this, () => this.turnTo(FormID.PHONE_TEL_SETTING));
    this.box_msg.on('click', this, () => this.turnTo(FormID.PHONE_TEL));
    this.box_mem.on('click', this, () => this.turnTo(FormID.PHONE_MSG_SUMMARY));
    this.box_shop.on('click', this, () => this.turnTo(FormID.PHONE_MEMORY));
    this.list_tips.renderHandler = (cell, index) => cell.show(this.notices[index]!);
    this.list_tips.mouseHandler = (touch, index) => this.noticeTouched(touch, index);
  }

  show(): void {
    this.enter();
    this.lb_month.text = TimeUtil.getDateAndWeek();
    this.img_bg.skin = ImageQuery.QuerySBigCardImg(wallpaper.cardId);
    this.img_bg.appear();
    NetDao.queryUserPhoneMessage({ owner: this, success: this.newsCame });
    this.beginGuide(HelpID.phone_launcher);
  }

  private newsCame({ showPhoneRedDot, showMessageRedDot, userPhoneMessageInfoDTOList }: PhoneNoticesDTO): void {
    this.menu2_tip.visible = showPhoneRedDot;
    this.menu3_tip.visible = showMessageRedDot;
    this.showNotices(userPhoneMessageInfoDTOList);
    for (const [position, cell] of this.list_tips.cells.entries()) cell.enter(position);
  }

  private showNotices(notices: UserPhoneMessageInfoDTO[]): void {
    this.notices = notices;
    this.list_tips.array = notices;
    this.list_tips.height = Math.min(MOST_COVERED, 150 * notices.length);
    this.list_tips.visible = notices.length > 0;
  }

  private noticeTouched({ type, target }: Touch, index: number): void {
    const notice = this.notices[index];
    if (type !== 'click' || !notice) return;
    if (this.list_tips.getCell(index)?.box_delete.contains(target)) return this.deleteNotice(notice);
    NetDao.deleteUserPhoneMessage(notice);
    if (notice.messageKind === MISSED_CALL) this.turnTo(FormID.PHONE_TEL, true, notice.nickName, notice.personId);
    else this.turnTo(FormID.PHONE_MSG_SUMMARY);
  }

  private deleteNotice(notice: UserPhoneMessageInfoDTO): void {
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would open the next notice, which takes this place
    NetDao.deleteUserPhoneMessage(notice, {
      owner: this,
      done: () => this.showNotices(this.notices.filter(other => other !== notice)),
      fail: () => TipDialog.showVerticalTipDialog(StringUtil.UtilText('delete_failed')),
    });
  }

  private leave(): void {
    mainRoom()?.redDotHandler();
    this.close();
  }

  protected override clearData(): void {
    super.clearData();
    this.img_bg.skin = '';
    this.showNotices([]);
  }
}
