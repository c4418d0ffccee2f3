import { Help } from '../common/guide/Help';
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

/** Milliseconds until the next try while the player can't take a call. */
const RETRY = 10_000;
/** Milliseconds after the start of a drama or a tutorial until the notice hides, and after its end until the notice returns. */
const DRAMA_DELAY = 500;

/**
 * Calls that heroes make by themselves. The server is asked at intervals whether a hero calls. The call waits for the end of a drama or a
 * tutorial, and then rings: in a notice at the edge of the screen, or at once on the in-game phone if that is open. Meanwhile the server is
 * not asked for other calls. The end of a call sends LOOP_PHONE_NOTIFY, which starts the intervals again.
 */
export class PhoneNotifyManager {
  static get Instance(): PhoneNotifyManager {
    return (this.mInstance ??= new PhoneNotifyManager());
  }
  private static mInstance?: PhoneNotifyManager;

  /** Milliseconds between two requests. */
  readonly mWaitTime = 180_000;
  /** Id of the hero whose call waits for the end of a drama. */
  private waiting = 0;

  constructor() {
    session.onLogout(() => clock.clearAll(this));
  }

  /** Starts to ask the server for calls. Called when the player has entered the game. */
  startNotificationDialog(): void {
    EventManager.on(EventName.LOOP_PHONE_NOTIFY, this, this.loopNotification);
    EventManager.on(EventName.HIDE_PHONE_NOTIFY, this, this.hideNotice);
    EventManager.on(EventName.SHOW_PHONE_NOTIFY, this, this.showNotice);
    clock.once(1000, this, this.loopNotification);
  }

  loopNotification(): void {
    clock.clear(this, this.checkWaitingCall);
    clock.loop(this.mWaitTime, this, this.ask);
  }

  /** Rings for a call with which a drama has ended. */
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
      else if (clock.has(this, this.checkWaitingCall)) this.loopNotification(); // the hero no longer calls
    };
    NetDao.queryUserPhoneInfo({ personId }, { success });
  }

  private offer(contact: UserPhoneDTO): void {
    clock.clear(this, this.confirm); // otherwise the hero would ring twice
    if (CommonParams.helpId > 0) {
      LogUtil.error('notify 引导进行中');
      return clock.once(RETRY, this, this.confirm, contact.personId);
    }
    clock.clear(this, this.ask);
    this.waiting = contact.personId;
    if (CommonParams.inDrama) return clock.loop(RETRY, this, this.checkWaitingCall);
    clock.clear(this, this.checkWaitingCall);
    CommonParams.noticeInfo = { ...contact };
    wallpaper.remember(contact.wallPaperId);
    if (CommonParams.inPhone) openForm(FormID.PHONE_WAITING, PhoneCallOrigin.PHONE_FROM_NOTICE, contact.nickName);
    else this.showDialog(contact);
  }

  private checkWaitingCall(): void {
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
    if (notice.displayed) clock.once(DRAMA_DELAY, notice, notice.slideOut);
  }

  private showNotice(): void {
    const { Instance: notice } = PhoneDialogUI;
    if (notice.displayed && !Help.Instance.displayed) clock.once(DRAMA_DELAY, notice, notice.slideIn);
  }
}
