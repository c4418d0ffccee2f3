import type { Node } from '../../engine/Node';
import { SoundManager } from './SoundManager';

/** Open screens with music of their own, in the order in which they came, each with the function that starts its music. */
const open = new Map<Node, () => void>();
const latest = (): (() => void) | undefined => [...open.values()].at(-1);
/** Whether the theme of the main room plays, and not the music of a screen. */
let playsTheme = true;

/**
 * For the constructor of a screen in which another music plays than in the main room: a story, a fight, a game. The music begins when the
 * screen is displayed. When the screen closes, the music of the screen below it begins again. After a story, or without such a screen, the
 * theme of the main room fades in.
 */
export function ownMusic(screen: Node, begin: () => void, { isStory = false } = {}): void {
  const start = (): void => {
    playsTheme = false;
    begin();
  };
  screen.on('display', ownMusic, () => {
    open.set(screen, start);
    start();
  });
  screen.on('undisplay', ownMusic, () => {
    const isLatest = [...open.keys()].at(-1) === screen;
    open.delete(screen);
    if (!isLatest) return;
    const startBelow = latest();
    if (startBelow && !isStory) return startBelow();
    if (playsTheme) return;
    playsTheme = true;
    SoundManager.playMainSound();
    SoundManager.setMusicVolume(0);
    SoundManager.musicVolumeFadeIn();
  });
}

/** Plays the music of the uppermost screen with music of its own, or the theme, after a recording has left other music behind. */
export function restoreMusic(): void {
  const start = latest() ?? SoundManager.playMainSound;
  start();
}
