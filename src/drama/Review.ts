import type { DramaItem } from '../core/dramas/DramaItem';
import { SoundManager } from '../core/sound/SoundManager';
import { ChoiceDialog } from './choices/ChoiceDialog';
import { DramaPart } from './DramaPart';
import { DramaReview } from './DramaReview';
import { fillNames } from './names';
import type { ReviewItem } from './ReviewLine';

/** Records the lines that were said, skipped ones included, for the log. */
export class Review extends DramaPart {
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

  /** Opens the log of spoken lines. Below the log the story continues until a step needs the player. */
  showReviewWindow(): void {
    const { auto, sounds } = this.chapter;
    DramaReview.Instance.setReviewData(this.reviewData);
    // Replaying a line in the log stops the current voice of the story, so the figures' lips must stop too.
    DramaReview.Instance.once('undisplay', sounds, sounds.restLips);
    // The time limit of a choice is paused while the log is open.
    ChoiceDialog.Instance.pauseCountDown();
    DramaReview.Instance.once('undisplay', ChoiceDialog.Instance, ChoiceDialog.Instance.countDown);
    auto.tapped(); // auto-play must not resume below the log, or the player would miss lines
    SoundManager.playCommonClick();
  }
}
