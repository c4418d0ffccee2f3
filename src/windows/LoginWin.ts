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

/** What a tap does: nothing yet, ask the phone for a login, or start the game. */
type State = 'waiting' | 'login' | 'start';

const NO_LOGIN = { uuid: '', token: '', appId: '' };
/** Milliseconds after a start in which BEGIN_GAME is ignored, as several calls may report the same expired login. */
const START_LOCK = 3000;

/**
 * The login window. The phone supplies the login, the server checks it, and a tap starts the game. The window opens again after a logout
 * and when the login has expired.
 *
 * The phone finds this class on `window` and calls its static methods.
 */
export class LoginWin extends LoginWinUI {
  static get Instance(): LoginWin {
    return (LoginWin.mInstance ??= new LoginWin());
  }
  private static mInstance?: LoginWin;

  static loginSucceed(uuid: string, token: string, appId: string): void {
    const { Instance: win } = LoginWin;
    if (win.displayed && !win.m_bCanLogin) BaseNetDao.clear(); // cancels a start that still uses the previous login
    win.allowStart();
    win.ticket = { uuid, token, appId };
    win.doServerLogin(() => {
      win.showStart();
      session.begin();
    });
  }

  /** Shows the privacy button for "0", and hides it for everything else. */
  static showPrivacyBtn(flag: string | number): void {
    LoginWin.Instance.btn_privacy.visible = `${flag}` === '0';
  }

  static recordDeviceId(deviceId: string): void {
    NetDao.recordDeviceId({ deviceId }, { success: answer => LogUtil.trace('recordDeviceId', answer?.result) });
  }

  static doLogout(): void {
    LoginWin.Instance.doLogout();
  }

  /** Gives the reward for a video. Called by the phone when the player has watched a rewarded video to its end. */
  static advice(): void {
    Advertising.adCallBackHandle('111');
  }

  static logoutSuccess(): void {
    LoginWin.Instance.showLogin();
  }

  /** Shows the login button and the download's progress bar: 1 shows, anything else hides. */
  static showLoginOrProgress(login: string | number, progress: string | number): void {
    EventManager.SendEvent(EventName.CHANGE_LOGIN_STATE, [login, progress]);
  }

  /** Sets the progress bar, from 0 to 1. */
  static setProgressValue(value: string | number): void {
    EventManager.SendEvent(EventName.CHANGE_LOGIN_PROGRESS, value);
  }

  /** The login data from the phone. */
  private ticket = NO_LOGIN;
  /** Whether the server has accepted the login data. */
  private isLoggedIn = false;
  /** Whether a tap may start the game: no start is under way. */
  private m_bCanLogin = true;

  constructor() {
    super('LoginWin');
    undisturbed(this);
    cover(this.img_room, this.img_bg);
    this.img_bg.on('loaded', this, this.fadeIn);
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
    else this.fastStart(); // without a phone there is a single player and no login
  }

  showLogin(): void {
    this.showState('login');
  }

  showStart(): void {
    this.showState('start');
    NetDao.queryServiceRedDot({ success: isRed => (this.red_point.visible = isRed && this.lbl_fast_login.visible) });
  }

  /** Starts the game: loads the player's progress and record, then opens the prologue or the main room. */
  fastStart(): void {
    if (!this.m_bCanLogin) return;
    if (nativeClass('app') && !this.isLoggedIn) return this.showLogin();
    if (nativeBridge.networkKind === NetType.NET_NO) return TipDialog.showTipDialogEx('net_type_0');
    this.m_bCanLogin = false;
    CommonParams.showSignIn = true;
    const fail = () => this.offerRetry();
    NetDao.plot_queryPlot_new({ chapterId: -1 }, { success: answer => this.loadPlayer(answer.userPlotRecordDTOS[0]), fail });
  }

  doLogout(): void {
    this.forgetLogin();
    if (nativeClass('app')) this.callPhone('doLogin');
    else this.showState('start');
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (!displayed) loader.clearTextureRes('res/ani/loginUI.atlas');
  }

  /** Shows the main room's picture until the window's own pictures, released when the game started, are loaded again. */
  private showRoomPicture(): void {
    if (this.displayed) return;
    this.img_room.skin = roomPicture();
    this.img_bg.alpha = 0;
  }

  private fadeIn(): void {
    Tween.to<Image>(this.img_bg, { alpha: 1 }, 300, { replace: true, done: () => (this.img_room.skin = '') });
  }

  private forgetLogin(): void {
    this.isLoggedIn = false;
    this.ticket = NO_LOGIN;
    this.resetPlayer();
  }

  private resetPlayer(): void {
    this.showRoomPicture();
    forgetPlayer();
    this.initDate();
  }

  private initDate(): void {
    SoundManager.setMusicVolume(1); // the full volume of the player's settings
    CommonParams.loginSound ??= SoundManager.playMusic('main');
    this.lbl_story_fiction.text = StringUtil.UtilText('logwin_story_fiction');
    this.lbl_app_version.text = `APP:${nativeClass('app')?.call('getVersion') ?? '1.0'}  RES:12419`;
    this.download_progress.visible = false;
    stage.addChild(this);
    MouseEffectLayer.Instance.init();
    this.showState('waiting');
    this.allowStart();
  }

  private loadPlayer(record: UserPlotRecordDTO | undefined): void {
    if (!record) return this.offerRetry();
    const success = () => {
      this.close();
      wallClock.once(START_LOCK, this, this.allowStart);
      enterGame(record);
    };
    UserDataReload.loadPlayer({ success, fail: () => this.offerRetry() });
  }

  private close(): void {
    this.removeSelf();
    FormEffect.stopAlphaBreath();
    SoundManager.stopPlace('loginSound');
  }

  /** Lets the player try again after a failed start. Open screens are closed, as they don't work without the server. */
  private offerRetry(): void {
    if (!this.displayed) {
      this.showRoomPicture();
      closeScreens();
      this.initDate();
    }
    this.allowStart();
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
          if (before && before !== player.userId) this.resetPlayer(); // after an expired login, another player may log in
          CommonParams.userID = player.userId;
          CommonParams.setUserInfo(player);
          this.isLoggedIn = true;
          if (player.isFirstLogin === 1 && nativeBridge.platform === 'android') this.callPhone('setRegister');
          next();
          this.callPhone('recordDevicedId');
        },
        fail: () => {
          this.allowStart();
          if (!this.isLoggedIn) this.showLogin(); // the login button then asks the phone again
          this.showNotices();
        },
      },
    );
  }

  /** Starts the game. An Android phone checks the login again first, as the window may have been open for long. */
  private fastLoginHandle(): void {
    if (nativeBridge.platform !== 'android' || !nativeClass('app')) return this.fastStart();
    if (!this.m_bCanLogin) return;
    this.m_bCanLogin = false;
    this.doServerLogin(() => {
      this.allowStart();
      this.fastStart();
    });
  }

  private allowStart(): void {
    wallClock.clear(this, this.allowStart);
    this.m_bCanLogin = true;
  }

  /** The server has rejected an expired login. During the game it starts anew; in the login window the login button appears. */
  private beginGameHandle(): void {
    if (!this.displayed) return this.fastStart();
    this.isLoggedIn = false;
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
    this.forgetLogin();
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
