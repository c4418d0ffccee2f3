import { loadCode } from './start/loadCode';
import { GameLauncher } from './start/GameLauncher';

/** The picture that the HTML page shows until the stage has one. */
const placeholder = document.getElementById('placeholder')!;

let game: Promise<typeof import('./game')> | undefined;

new GameLauncher({
  host: document.getElementById('game')!,
  game: () => (game ??= loadCode(() => import('./game'))),
  shown: () => {
    placeholder.addEventListener('transitionend', () => placeholder.remove(), { once: true });
    placeholder.classList.add('hidden');
  },
  connection: isLost => document.getElementById('lost')!.classList.toggle('shown', isLost),
  failed: error => {
    placeholder.classList.remove('hidden');
    placeholder.append('浏览器版本过低，请更新后重试');
    document.body.append(placeholder); // the picture may have been removed already
    reportError(error);
  },
});
