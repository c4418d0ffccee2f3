import { Help } from '../common/Help';
import { CommonParams } from '../core/CommonParams';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { FormID } from '../core/ids/FormID';
import { SoundManager } from '../core/sound/SoundManager';
import { UIUtil } from '../core/screens/UIUtil';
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
  'nMaxScale',
  'setMaxMusicVolume',
  'setMaxSoundVolume',
  'setMaxVoiceVolume',
  'musicOpen',
  'soundOpen',
  'voiceOpen',
] as const;

/** Ends everything that runs for the player. What a feature keeps running beside its screens, it ends here. */
export function closeGame(): void {
  BaseNetDao.clear();
  LoadingMask.hide();
  UIUtil.StageRemoveChildren();
  SoundManager.stopAllSound();
  clock.clearAll(SoundManager);
  clock.scale = 1; // a voice that was paused has stopped the game's time
}

/** The player logs out: the next one finds nothing of her. What a feature remembers of her, it forgets here. */
export function forgetPlayer(): void {
  if (Help.Instance.displayed) Help.Instance.endHelp(); // while it is known whose guide it is
  closeGame();
  const { loginSound } = CommonParams;
  Object.assign(CommonParams, atStart, Object.fromEntries(ofTheDevice.map(name => [name, CommonParams[name]])));
  CommonParams.clearData();
  CommonParams.loginSound = loginSound; // the music at the door is nobody's
  storage.set(LoginUserUtil.LOGIN_USER, '');
  FormEntityMap.getFormEntity(FormID.MAINR_ROOM)?.clearFunState();
}
