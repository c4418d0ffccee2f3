import type { Channel } from '../../engine/Channel';
import type { Node } from '../../engine/Node';
import { sound } from '../../engine/Sound';
import { SoundManager } from './SoundManager';
import { SoundTable } from './SoundTable';

interface Line {
  /** The node that speaks. The voice stops when this node leaves the stage. */
  owner: Node;
  /** Milliseconds that reading the line takes. The line lasts this long when no voice is heard. */
  reading: number;
  /** Called when the line has ended, with whether a voice was heard; not when it was stopped or replaced by another voice. */
  done?: (heard: boolean) => void;
}

let speaker: Node | undefined;
let voice: Channel | undefined;

function stop(): void {
  speaker?.off('undisplay', VoicePlayer, stop);
  voice?.stop();
  speaker = voice = undefined;
}

/** Plays the voices of rooms, stories, cards and the phone. Only one voice plays at a time: the next one stops it. */
export const VoicePlayer = {
  /**
   * Plays a line, by an id of the sound table or by a path. Captions follow the position of the returned channel, since a long recording
   * starts late; without a sound the position follows the reading time.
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

  /** Stops the voice of a node. The voice of another node continues. */
  stop(owner: Node): void {
    if (speaker === owner) stop();
  },

  /** Whether the node's voice plays or is paused. */
  isPlaying: (owner: Node): boolean => speaker === owner && voice?.isOver === false,

  /** Applies the player's volume to the running voice. */
  follow(): void {
    if (voice) voice.volume = SoundManager.getVoiceVolume();
  },
};
