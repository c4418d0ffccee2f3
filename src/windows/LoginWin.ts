import { MouseEffectLayer } from '../common/MouseEffectLayer';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { cover } from '../core/screens/cover';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { FormID } from '../core/ids/FormID';
import { LogUtil } from '../core/util/LogUtil';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { undisturbed } from '../core/undisturbed';
import { session } from '../core/session';
import { wallClock } from '../engine/Clock';
import type { Image } from '../engine/Image';
import { loader } from '../engine/Loader';
import { nativeBridge } from '../engine/NativeBridge';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { roomPicture } from '../mainRoom/prepareRoom';
import type { UserPlotRecordDTO } from '../net/answers/plot';
import { nativeClass } from '../net/AppConfig';
import { BaseNetDao } from '../net/BaseNetDao';
import { NetDao } from '../net/NetDao';
import { NetType } from '../net/NetType';
import { UserDataReload } from '../net/UserDataReload';
import { Advertising } from '../store/Advertising';
import { enterGame } from './enterGame';
import { closeScreens, forgetPlayer } from './leaveGame';
import { LoginWinUI } from './ui/LoginWinUI';

/** The phone logs her in, she has to ask it for that, or a tap brings her into the game. */
type State = 'waiting' | 'login' | 'start';

const NOBODY = { uuid: '', token: '', appId: '' };
/** For so long after a start, BEGIN_GAME starts nothing: several calls may report the same expired login. */
const REST = 3000;

/**
 * The login window. The phone logs the player in, the server accepts that login, and a tap opens the game. The window comes back
 * after a log-out and when the login has expired.
 *
 * The phone finds this class on the window and calls its static methods.
 */
export class LoginWin extends LoginWinUI {
  static get Instance(): LoginWin {
    return (LoginWin.mInstance ??= new LoginWin());
  }
  private static mInstance?: LoginWin;

  static loginSucceed(uuid: string, token: string, appId: string): void {
    const { Instance: win } = LoginWin;
    if (win.displayed && !win.m_bCanLogin) BaseNetDao.clear(); // the start that is under way belongs to the login before
    win.rested();
    win.ticket = { uuid, token, appId };
    win.doServerLogin(() => {
      win.showStart();
      session.begin();
    });
  }

  /** "0" shows the button. */
  static showPrivacyBtn(flag: string | number): void {
    LoginWin.Instance.btn_privacy.visible = `${flag}` === '0';
  }

  static recordDeviceId(deviceId: string): void {
    NetDao.recordDeviceId({ deviceId }, { success: answer => LogUtil.trace('recordDeviceId', answer?.result) });
  }

  static doLogout(): void {
    LoginWin.Instance.doLogout();
  }

  /** She has watched a rewarded video. */
  static advice(): void {
    Advertising.adCallBackHandle('111');
  }

  static logoutSuccess(): void {
    LoginWin.Instance.showLogin();
  }

  /** 1 shows the login button, or the bar of a download. */
  static showLoginOrProgress(login: string | number, progress: string | number): void {
    EventManager.SendEvent(EventName.CHANGE_LOGIN_STATE, [login, progress]);
  }

  /** From 0 to 1. */
  static setProgressValue(value: string | number): void {
    EventManager.SendEvent(EventName.CHANGE_LOGIN_PROGRESS, value);
  }

  /** The login that the phone's platform has given her. */
  private ticket = NOBODY;
  /** The server has accepted the ticket. */
  private isKnown = false;
  /** No start is under way: the next tap counts. */
  private m_bCanLogin = true;

  constructor() {
    super('LoginWin');
    undisturbed(this);
    cover(this.img_room, this.img_bg);
    this.img_bg.on('loaded', this, this.showDoor);
    this.lbl_fast_login.on('click', this, this.fastLoginHandle);
    this.btn_login.on('click', this, this.callPhone, 'doLogin');
    this.vLogout.on('click', this, this.logoutClickHandle);
    this.annBtn.on('click', this, this.showNotices);
    this.btn_service.on('click', this, this.serviceClickHandle);
    this.btn_privacy.on('click', this, this.callPhone, 'VelmorPrivacyCheckAuth');
    EventManager.on(EventName.BEGIN_GAME, this, this.beginGameHandle);
    EventManager.on(EventName.LOGOT_OUT_GAME, this, this.doLogout);
    EventManager.on(EventName.CHANGE_LOGIN_STATE, this, this.changeLoginState);
    EventManager.on(EventName.CHANGE_LOGIN_PROGRESS, this, this.changeProgressValue);
  }

  init(): void {
    CommonParams.clearData();
    this.initDate();
    if (nativeClass('app')) this.callPhone('doLogin');
    else this.fastStart(); // without a phone there is one player
  }

  showLogin(): void {
    this.showState('login');
  }

  showStart(): void {
    this.showState('start');
    NetDao.queryServiceRedDot({ success: isRed => (this.red_point.visible = isRed && this.lbl_fast_login.visible) });
  }

  /** The start step: the server says how far she has come, and the game opens there. */
  fastStart(): void {
    if (!this.m_bCanLogin) return;
    if (nativeClass('app') && !this.isKnown) return this.showLogin();
    if (nativeBridge.networkKind === NetType.NET_NO) return TipDialog.showTipDialogEx('net_type_0');
    this.m_bCanLogin = false;
    CommonParams.showSignIn = true;
    const fail = () => this.comeBack();
    NetDao.plot_queryPlot_new({ chapterId: -1 }, { success: answer => this.loadPlayer(answer.userPlotRecordDTOS[0]), fail });
  }

  doLogout(): void {
    this.waitForNext();
    if (nativeClass('app')) this.callPhone('doLogin');
    else this.showState('start');
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (!displayed) loader.clearTextureRes('res/ani/loginUI.atlas');
  }

  /** The window's pictures were released when the game opened. Until they are loaded again, her room shows in their place. */
  private lookBack(): void {
    if (this.displayed) return;
    this.img_room.skin = roomPicture();
    this.img_bg.alpha = 0;
  }

  private showDoor(): void {
    Tween.to<Image>(this.img_bg, { alpha: 1 }, 300, { replace: true, done: () => (this.img_room.skin = '') });
  }

  private waitForNext(): void {
    this.isKnown = false;
    this.ticket = NOBODY;
    this.forgetHer();
  }

  private forgetHer(): void {
    this.lookBack();
    forgetPlayer();
    this.initDate();
  }

  private initDate(): void {
    SoundManager.setMusicVolume(1); // as loud as the player wants it
    CommonParams.loginSound ??= SoundManager.playMusic('main');
    this.lbl_story_fiction.text = StringUtil.UtilText('logwin_story_fiction');
    this.lbl_app_version.text = `APP:${nativeClass('app')?.call('getVersion') ?? '1.0'}  RES:12419`;
    this.download_progress.visible = false;
    stage.addChild(this);
    MouseEffectLayer.Instance.init();
    this.showState('waiting');
    this.rested();
  }

  private loadPlayer(record: UserPlotRecordDTO | undefined): void {
    if (!record) return this.comeBack();
    const success = () => {
      this.leave();
      wallClock.once(REST, this, this.rested);
      enterGame(record);
    };
    UserDataReload.loadPlayer({ success, fail: () => this.comeBack() });
  }

  private leave(): void {
    this.removeSelf();
    FormEffect.stopAlphaBreath();
    SoundManager.stopPlace('loginSound');
  }

  /** The start has failed, and a tap tries it again. Screens that are still open are closed: without the server they are of no use. */
  private comeBack(): void {
    if (!this.displayed) {
      this.lookBack();
      closeScreens();
      this.initDate();
    }
    this.rested();
    this.showState('start');
  }

  private showState(state: State): void {
    this.btn_login.visible = state === 'login';
    this.lbl_fast_login.visible = state === 'start';
    this.red_point.visible = false;
    if (state === 'waiting') FormEffect.stopAlphaBreath();
    else FormEffect.startAlphaBreath(state === 'start' ? this.vStart : this.vLogin);
  }

  private callPhone(method: string): void {
    nativeClass('app')?.call(method);
  }

  private doServerLogin(next: () => void): void {
    const { uuid, token, appId } = this.ticket;
    NetDao.doServerLogin(
      { app_id: appId, open_id: uuid, token },
      {
        success: player => {
          const { userID: before } = CommonParams;
          if (before && before !== player.userId) this.forgetHer(); // a login that has expired may be followed by somebody else's
          CommonParams.userID = player.userId;
          CommonParams.setUserInfo(player);
          this.isKnown = true;
          if (player.isFirstLogin === 1 && nativeBridge.platform === 'android') this.callPhone('setRegister');
          next();
          this.callPhone('recordDevicedId');
        },
        fail: () => {
          this.rested();
          if (!this.isKnown) this.showLogin(); // a tap asks the phone again
          this.showNotices();
        },
      },
    );
  }

  /** She may have waited at the door for long. An Android phone renews her login first. */
  private fastLoginHandle(): void {
    if (nativeBridge.platform !== 'android' || !nativeClass('app')) return this.fastStart();
    if (!this.m_bCanLogin) return;
    this.m_bCanLogin = false;
    this.doServerLogin(() => {
      this.rested();
      this.fastStart();
    });
  }

  private rested(): void {
    wallClock.clear(this, this.rested);
    this.m_bCanLogin = true;
  }

  /** The server has refused a call because the login is not valid any more. In the login window, a tap asks the phone for a new one. */
  private beginGameHandle(): void {
    if (!this.displayed) return this.fastStart();
    this.isKnown = false;
    if (nativeClass('app')) this.showLogin();
  }

  private changeLoginState(login: string | number, progress: string | number): void {
    this.btn_login.visible = Number(login) === 1;
    this.download_progress.visible = Number(progress) === 1;
  }

  private changeProgressValue(value: string | number): void {
    this.download_progress.value = Number(value);
  }

  private logoutClickHandle(): void {
    if (!nativeClass('app')) return;
    this.waitForNext();
    this.showLogin();
    this.callPhone('doSwitchAccount');
  }

  private showNotices(): void {
    openForm(FormID.GAME_NOTICE);
  }

  private serviceClickHandle(): void {
    if (!nativeBridge.present) return;
    const isIn = this.lbl_fast_login.visible;
    this.red_point.visible = false;
    this.callPhone(isIn ? 'beforeEnterGame' : 'beforeLogin');
    if (isIn) NetDao.cleanServiceRedDot();
  }
}
