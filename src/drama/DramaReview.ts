import { voicePath } from '../core/dramas/DramaQuery';
import { VoicePlayer } from '../core/sound/VoicePlayer';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { ReviewLine, type ReviewItem } from './ReviewLine';
import { readingTime } from './StepSounds';
import { ReviewUI } from './ui/ReviewUI';

/** The log of all lines that were said, with the newest at the bottom. */
export class DramaReview extends ReviewUI {
  static get Instance(): DramaReview {
    return (DramaReview.mInstance ??= new DramaReview());
  }
  private static mInstance?: DramaReview;

  private speaking: ReviewLine | undefined = undefined;

  constructor() {
    super('DramaReview');
    this.btn_cancel.on('click', this, this.maskClickHandle);
    this.panel.barY.on('change', this, this.checkChildVisible);
  }

  setReviewData(items: readonly ReviewItem[]): void {
    this.removeSelf();
    stage.addChild(this);
    let y = 5;
    for (const item of items) {
      const line = this.panel.addChild(new ReviewLine(item, replayed => this.playVoiceHandler(item, replayed)));
      line.y = y;
      y += line.height;
    }
    this.panel.barY.value = this.panel.barY.max;
    this.checkChildVisible();
    this.content.alpha = 0;
    Tween.to(this.content, { alpha: 1 }, 300);
  }

  /** Hides the lines outside of the panel: a chapter has hundreds, and hidden texts are not painted. */
  private checkChildVisible(): void {
    const { barY, children, height } = this.panel;
    for (const line of children) line.visible = line.y < barY.value + height && line.y + line.height > barY.value;
  }

  private playVoiceHandler({ dramaId = '', voiceId = '', dialog }: ReviewItem, line: ReviewLine): void {
    this.speaking?.rest();
    this.speaking = line;
    line.speak();
    VoicePlayer.play(voicePath(dramaId, voiceId), { owner: this, reading: readingTime(dialog), done: () => line.rest() });
  }

  private maskClickHandle(): void {
    Tween.to(this.content, { alpha: 0 }, 300, { replace: true, done: () => this.removeSelf() });
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this.content);
    this.speaking = undefined;
    this.panel.destroyChildren();
  }
}
