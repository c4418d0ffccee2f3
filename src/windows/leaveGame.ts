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
/** What does not change with the player. */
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

/** Ends everything that runs for the player. She stays who she is, and may be back with the next tap. */
export function closeScreens(): void {
  BaseNetDao.clear();
  LoadingMask.hide();
  UIUtil.StageRemoveChildren();
  SoundManager.stopAllSound();
  clock.clearAll(SoundManager);
  clock.scale = 1; // a voice that was paused has stopped the game's time
}

/** The player has left for good: the next one finds nothing of her. */
export function forgetPlayer(): void {
  session.end();
  closeScreens();
  const { loginSound } = CommonParams;
  Object.assign(CommonParams, atStart, Object.fromEntries(ofTheDevice.map(name => [name, CommonParams[name]])));
  CommonParams.clearData();
  CommonParams.loginSound = loginSound; // the login window's music goes on
  storage.set(LoginUserUtil.LOGIN_USER, '');
}
