import type { Channel } from '../../engine/Channel';
import type { Node } from '../../engine/Node';
import { sound } from '../../engine/Sound';
import { SoundManager } from './SoundManager';
import { SoundTable } from './SoundTable';

interface Line {
  /** Who lets it speak. The voice is silent as soon as this leaves the stage. */
  owner: Node;
  /** Milliseconds that it takes to read the line: so long it stays when no voice is heard. */
  reading: number;
  /** The line is over, and whether a voice was heard. Not called when it was stopped, or when another voice began. */
  done?: (heard: boolean) => void;
}

let speaker: Node | undefined;
let voice: Channel | undefined;

function stop(): void {
  speaker?.off('undisplay', VoicePlayer, stop);
  voice?.stop();
  speaker = voice = undefined;
}

/** Everybody who speaks, in the room, in stories, on cards and on the phone: one voice at a time, and the next one ends it. */
export const VoicePlayer = {
  /**
   * By an id of the sound table or by a path. What comes back can pause and go on, and knows its position, which captions should
   * follow: a long recording begins a moment late. Where no voice is heard the position is that of who reads.
   */
  play(line: string, { owner, reading, done }: Line): Channel {
    stop();
    const volume = SoundManager.getVoiceVolume();
    const path = line.includes('/') ? line : SoundTable.pathOf(line);
    const over = (heard: boolean) => {
      stop();
      done?.(heard);
    };
    speaker = owner.once('undisplay', VoicePlayer, stop);
    voice = sound.playEffect((volume && path) || '', { unheard: reading / 1000, passing: true, done: over });
    voice.volume = volume;
    return voice;
  },

  /** Ends what somebody says; the voice of another goes on. */
  stop(owner: Node): void {
    if (speaker === owner) stop();
  },

  /** Also while it is paused. */
  isPlaying: (owner: Node): boolean => speaker === owner && voice?.isOver === false,

  /** The player has moved the slider. */
  follow(): void {
    if (voice) voice.volume = SoundManager.getVoiceVolume();
  },
};
