import { bring } from './start/bring';
import { GameLauncher } from './start/GameLauncher';

/** The picture that the HTML page shows until the stage has one. */
const dawn = document.getElementById('dawn')!;

let game: Promise<typeof import('./game')> | undefined;

new GameLauncher({
  host: document.getElementById('game')!,
  game: () =>
    (game ??= bring(
      () => import('./game'),
      () => location.reload(),
    )),
  shown: () => {
    dawn.addEventListener('transitionend', () => dawn.remove(), { once: true });
    dawn.classList.add('over');
  },
  connection: isLost => document.getElementById('lost')!.classList.toggle('shown', isLost),
  failed: error => {
    dawn.classList.remove('over');
    dawn.append('浏览器版本过低，请更新后重试');
    document.body.append(dawn); // the picture may have been removed already
    reportError(error);
  },
});
