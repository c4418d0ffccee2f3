import type { Node } from '../../engine/Node';
import { SoundManager } from './SoundManager';

/** The screen on the stage that has come last with music of its own. */
let latest: Node | undefined;

/**
 * For the constructor of a screen in which another music plays than in her room: a story, a fight, a game. It begins when the screen
 * comes, and whatever takes that away lets the music of the room rise again.
 */
export function ownMusic(screen: Node, begin: () => void): void {
  screen.on('display', ownMusic, () => {
    latest = screen;
    begin();
  });
  screen.on('undisplay', ownMusic, () => {
    if (latest !== screen) return; // it has made way for the next one
    latest = undefined;
    SoundManager.playMainSound();
    SoundManager.setMusicVolume(0);
    SoundManager.musicVolumeFadeIn();
  });
}
