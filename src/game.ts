import { CommonParams } from './core/CommonParams';
import { FrameLoopManager } from './core/FrameLoopManager';
import { FormRouter } from './core/screens/FormRouter';
import { LogUtil } from './core/util/LogUtil';
import { nativeBridge } from './engine/NativeBridge';
import { stage } from './engine/Stage';
import { forms, phonePages } from './forms';
import { NetDao } from './net/NetDao';
import type { ErrorReport } from './start/errorHook';
import { StageConfig } from './start/StageConfig';
import { Statistics } from './start/Statistics';
import { Advertising } from './store/Advertising';
import { StoreUtil } from './store/StoreUtil';
import { HealthAdvice, loadStartFiles } from './windows/HealthAdvice';
import { LoginWin } from './windows/LoginWin';

/*
 * Everything that the logo does not need: all screens and features. This code is loaded while the logo shows, so that the first picture
 * appears as early with many features as with few.
 */

StageConfig.init();
/** The phone announces a hero's call. Nothing to do: the game receives the call from the server. */
const showPhoneDialog = (hero: unknown): void => LogUtil.trace('showPhoneDialog', hero);
for (const [name, hook] of Object.entries({ LoginWin, StoreUtil, Advertising, showPhoneDialog })) nativeBridge.installHook(name, hook);

export { loadStartFiles };

/** Starts the game's services and the health advice. Called when the logo has faded out. */
export function begin(): void {
  const all = StageConfig.debug || new URLSearchParams(location.search).get('debug') === 'true';
  if (all || CommonParams.isDebug) new Statistics(stage, all);
  new FormRouter(forms, phonePages);
  FrameLoopManager.begin();
  new HealthAdvice(() => LoginWin.Instance.init());
}

export const submitError = (report: ErrorReport): unknown => NetDao.mark_error(report);
