import { isOn } from '../../core/dramas/DramaItem';
import { clock } from '../../engine/Clock';
import { AutoPlay } from '../AutoPlay';
import type { PrefaceItem } from './PrefaceItem';

/** Milliseconds in which a line can be read. */
const READING = 2000;

/** She reads the prologue at her own pace, but for the steps that go on by themselves. */
export class PrefacePace extends AutoPlay {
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
