import { nativeBridge } from './engine/NativeBridge';
import { forms, phonePages } from './forms';
import { NetDao } from './net/NetDao';
import { GameLauncher } from './start/GameLauncher';
import { StageConfig } from './start/StageConfig';
import { LoginWin } from './windows/LoginWin';

/** What the page shows by itself until the stage has a picture. */
const dawn = document.getElementById('dawn')!;

StageConfig.init();
nativeBridge.installHook('LoginWin', LoginWin);
new GameLauncher({
  host: document.getElementById('game')!,
  forms,
  phonePages,
  submitError: report => NetDao.mark_error(report),
  shown: () => {
    dawn.addEventListener('transitionend', () => dawn.remove());
    dawn.classList.add('over');
  },
  connection: isLost => document.getElementById('lost')!.classList.toggle('shown', isLost),
  ready: () => LoginWin.Instance.init(),
  failed: error => {
    dawn.append('浏览器版本过低，请更新后重试');
    reportError(error);
  },
});
