import { isOn } from '../../core/dramas/DramaItem';
import { SoundManager } from '../../core/sound/SoundManager';
import { StepSounds } from '../StepSounds';
import type { PrefaceItem } from './PrefaceItem';

const KEYS = 'jianpan';

/** In the prologue somebody types, and the voices of each file lie in a folder of its name. */
export class PrefaceSounds extends StepSounds {
  protected override get voiceFolder(): string {
    return this.chapter.dramaIndex;
  }

  override showSounds(): void {
    super.showSounds();
    const { playKnockKeySound, preface_end } = this.chapter.item as PrefaceItem;
    if (isOn(playKnockKeySound)) SoundManager.playSound(KEYS, { loops: 0 });
    else if (playKnockKeySound !== undefined) SoundManager.stopSound(KEYS);
    if (preface_end === 2) SoundManager.musicVolumeFadeOut();
  }
}
