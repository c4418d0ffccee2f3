import { isOn } from '../../core/dramas/DramaItem';
import { clock } from '../../engine/Clock';
import { AutoPlay } from '../AutoPlay';
import type { PrefaceItem } from './PrefaceItem';

/** Milliseconds to read a line. */
const READING = 2000;

/** Continues the steps with `autoPlay`. For all others the player taps. */
export class PrefaceAutoPlay extends AutoPlay {
  override lineTyped(): void {
    this.lineFadedIn();
  }

  override lineCompleted(): void {
    this.lineFadedIn();
  }

  override lineFadedIn(): void {
    const { chapter } = this;
    const { autoPlay, autoPlayTime = 0 } = chapter.item as PrefaceItem;
    if (isOn(autoPlay)) clock.once(autoPlayTime > 0 ? autoPlayTime : READING, chapter, chapter.goOn);
  }
}
