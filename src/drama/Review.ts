import type { DramaItem } from '../core/dramas/DramaItem';
import { Department } from './Department';

/** What was said so far. */
export class Review extends Department {
  recordReview(_item: DramaItem): void {}

  showReviewWindow(): void {}
}
