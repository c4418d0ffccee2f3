import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { LogUtil } from '../core/util/LogUtil';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import type { PhonePushDTO, UserPhoneDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { PhoneCallOrigin } from './PhoneCallOrigin';
import { NoticeKind, PhoneDialogUI, type CloseType } from './PhoneDialogUI';
import { wallpaper } from './wallpaper';

/** Milliseconds until she is looked for again while she can't be called. */
const AGAIN = 10_000;
/** The notice makes way for a story a moment after that has begun, and comes back a moment after its end. */
const MOMENT = 500;

/**
 * The heroes call by themselves. The server is asked now and then whether one of them does; he waits while a story plays or a guide
 * speaks, and then rings: in a notice at the edge of her screen, or at once when she holds the phone. While he does nobody else is
 * looked for; whatever ends a call sends LOOP_PHONE_NOTIFY, and then it begins anew.
 */
export class PhoneNotifyManager {
  static get Instance(): PhoneNotifyManager {
    return (this.mInstance ??= new PhoneNotifyManager());
  }
  private static mInstance?: PhoneNotifyManager;

  /** Milliseconds from one question to the next. */
  readonly mWaitTime = 180_000;
  /** Who waits until she can be called. */
  private waiting = 0;

  constructor() {
    session.onLogout(() => clock.clearAll(this));
  }

  /** She has come into the game. */
  startNotificationDialog(): void {
    EventManager.on(EventName.LOOP_PHONE_NOTIFY, this, this.loopNotification);
    EventManager.on(EventName.HIDE_PHONE_NOTIFY, this, this.hideNotice);
    EventManager.on(EventName.SHOW_PHONE_NOTIFY, this, this.showNotice);
    clock.once(1000, this, this.loopNotification);
  }

  loopNotification(): void {
    clock.clear(this, this.lookAgain);
    clock.loop(this.mWaitTime, this, this.ask);
  }

  /** Somebody calls because of what she has just read. */
  showDramaPhoneDialog(record: UserPhoneDTO): void {
    CommonParams.noticeInfo = { ...record };
    this.showDialog(record);
  }

  private ask(): void {
    const success = ({ isPush, personId }: PhonePushDTO) => {
      if (isPush === 0) this.confirm(personId);
    };
    NetDao.queryPhonePushState({ success });
  }

  private confirm(personId: number): void {
    if (!personId) return;
    const success = (contact: UserPhoneDTO | null) => {
      if (contact && contact.showUserPhone !== 0) this.offer({ ...contact, personId: contact.personId || personId });
      else if (clock.has(this, this.lookAgain)) this.loopNotification(); // he has given up meanwhile
    };
    NetDao.queryUserPhoneInfo({ personId }, { success });
  }

  private offer(contact: UserPhoneDTO): void {
    clock.clear(this, this.confirm); // he would ring twice
    if (CommonParams.helpId > 0) {
      LogUtil.error('notify 引导进行中');
      return clock.once(AGAIN, this, this.confirm, contact.personId);
    }
    clock.clear(this, this.ask);
    this.waiting = contact.personId;
    if (CommonParams.inDrama) return clock.loop(AGAIN, this, this.lookAgain);
    clock.clear(this, this.lookAgain);
    CommonParams.noticeInfo = { ...contact };
    wallpaper.remember(contact.wallPaperId);
    if (CommonParams.inPhone) openForm(FormID.PHONE_WAITING, PhoneCallOrigin.PHONE_FROM_NOTICE, contact.nickName);
    else this.showDialog(contact);
  }

  private lookAgain(): void {
    if (CommonParams.inDrama) LogUtil.trace('notify==============still in drama==============');
    else this.confirm(this.waiting);
  }

  private showDialog({ nickName }: UserPhoneDTO): void {
    PhoneDialogUI.Instance.show(type => this.intentPhoneDialog(type), nickName, NoticeKind.CALL);
  }

  private intentPhoneDialog(type: CloseType): void {
    if (type === 'accept') openForm(FormID.PHONE_WAITING, PhoneCallOrigin.PHONE_FROM_NOTICE, '');
  }

  private hideNotice(): void {
    const { Instance: notice } = PhoneDialogUI;
    if (notice.displayed) clock.once(MOMENT, notice, notice.slideOut);
  }

  private showNotice(): void {
    const { Instance: notice } = PhoneDialogUI;
    if (notice.displayed) clock.once(MOMENT, notice, notice.slideIn);
  }
}
