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
 * The game behind the logo: every screen, and all that the first picture does without. It comes while the logo stands, so that the
 * first picture needs no more code however many features there are. From then on a screen opens at once.
 */

StageConfig.init();
/** The phone's platform tells that a hero calls. The game finds out by itself. */
const showPhoneDialog = (hero: unknown): void => LogUtil.trace('showPhoneDialog', hero);
for (const [name, hook] of Object.entries({ LoginWin, StoreUtil, Advertising, showPhoneDialog })) nativeBridge.installHook(name, hook);

export { loadStartFiles };

/** The logo is gone. `atDoor` runs when she can log in. */
export function begin(atDoor: () => void): void {
  const all = StageConfig.debug || new URLSearchParams(location.search).get('debug') === 'true';
  if (all || CommonParams.isDebug) new Statistics(stage, all);
  new FormRouter(forms, phonePages);
  FrameLoopManager.begin();
  new HealthAdvice(() => {
    atDoor();
    LoginWin.Instance.init();
  });
}

export const submitError = (report: ErrorReport): unknown => NetDao.mark_error(report);
