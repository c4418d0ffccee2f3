import { CommonParams } from '../core/CommonParams';
import { SoundManager } from '../core/sound/SoundManager';
import { UIUtil } from '../core/screens/UIUtil';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import { storage } from '../engine/Storage';
import { BaseNetDao } from '../net/BaseNetDao';
import { LoadingMask } from '../net/LoadingMask';
import { LoginUserUtil } from '../net/LoginUserUtil';

const atStart = { ...CommonParams };
/** Settings of the device, which stay when another player logs in. */
const ofTheDevice = [
  'isDebug',
  'encode',
  'advertSwitch',
  'encryptHttp',
  'setMaxMusicVolume',
  'setMaxSoundVolume',
  'setMaxVoiceVolume',
  'musicOpen',
  'soundOpen',
  'voiceOpen',
] as const;

/** Closes all screens and stops sounds and server calls. The player's data is kept. */
export function closeScreens(): void {
  BaseNetDao.clear();
  LoadingMask.hide();
  UIUtil.StageRemoveChildren();
  SoundManager.stopAllSound();
  clock.clearAll(SoundManager);
  clock.scale = 1; // a paused voice has stopped the game's clock
}

/** Resets all data of the player at logout, so that the next player finds none of it. */
export function forgetPlayer(): void {
  session.end();
  closeScreens();
  const { loginSound } = CommonParams;
  Object.assign(CommonParams, atStart, Object.fromEntries(ofTheDevice.map(name => [name, CommonParams[name]])));
  CommonParams.clearData();
  CommonParams.loginSound = loginSound; // the login window's music continues
  storage.set(LoginUserUtil.LOGIN_USER, '');
}
