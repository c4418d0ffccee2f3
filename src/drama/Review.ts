import type { DramaItem } from '../core/dramas/DramaItem';
import { SoundManager } from '../core/sound/SoundManager';
import { ChoiceDialog } from './choices/ChoiceDialog';
import { Department } from './Department';
import { DramaReview } from './DramaReview';
import { fillNames } from './names';
import type { ReviewItem } from './ReviewLine';

/** What was said so far, also what she has skipped. */
export class Review extends Department {
  private reviewData: ReviewItem[] = [];

  override clear(): void {
    this.reviewData = [];
    DramaReview.Instance.removeSelf();
  }

  recordReview({ dialogText = '', roleID = '', voiceId }: DramaItem): void {
    if (!dialogText.trim()) return;
    const { names, dramaIndex } = this.chapter;
    const voice = voiceId ? { voiceId, dramaId: dramaIndex } : {};
    this.reviewData.push({ dialog: fillNames(dialogText, names), roleID: fillNames(roleID, names), ...voice });
  }

  /** The story goes on below, as far as it does so without her. */
  showReviewWindow(): void {
    const { auto, sounds } = this.chapter;
    DramaReview.Instance.setReviewData(this.reviewData);
    // A replayed line has ended the voice of the story.
    DramaReview.Instance.once('undisplay', sounds, sounds.restLips);
    // Nobody presses her while she looks back.
    ChoiceDialog.Instance.pauseCountDown();
    DramaReview.Instance.once('undisplay', ChoiceDialog.Instance, ChoiceDialog.Instance.countDown);
    auto.tapped(); // what paused it may end meanwhile, and she must not miss a line
    SoundManager.playCommonClick();
  }
}
