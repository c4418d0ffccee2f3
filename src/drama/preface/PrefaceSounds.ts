import { isOn } from '../../core/dramas/DramaItem';
import { SoundManager } from '../../core/sound/SoundManager';
import { StepSounds } from '../StepSounds';
import type { PrefaceItem } from './PrefaceItem';

const KEYS = 'jianpan';

/** The sounds of the prologue: with the sound of typing, music that ends at once, and a voice folder per script. */
export class PrefaceSounds extends StepSounds {
  protected override get voiceFolder(): string {
    return this.chapter.dramaIndex;
  }

  override endMusic(): void {
    this.music = ''; // so that new music does not begin when it still waits for the previous music to fade out
    SoundManager.stopMusic();
  }

  override showSounds(): void {
    super.showSounds();
    const { playKnockKeySound, preface_end } = this.chapter.item as PrefaceItem;
    if (isOn(playKnockKeySound)) SoundManager.playSound(KEYS, { loops: 0 });
    else if (playKnockKeySound !== undefined) SoundManager.stopSound(KEYS);
    if (preface_end === 2) SoundManager.musicVolumeFadeOut();
  }
}
