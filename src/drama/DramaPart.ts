import type { DramaItem } from '../core/dramas/DramaItem';
import type { Chapter } from './Chapter';

/** The steps that were passed over by skipping. */
export interface SkippedSteps {
  all: readonly DramaItem[];
  /** The skipped steps of the scene in which the skip ends. */
  here: readonly DramaItem[];
  /** Whether the skip ends in another scene than the one in which it began. */
  isOtherScene: boolean;
}

/** A part of the drama player. Each part shows its own fields of a step. */
export abstract class DramaPart {
  constructor(protected readonly chapter: Chapter) {}

  /** Called when a drama starts. */
  begin(): void {}

  /** Called when a skip ends at `step`: shows what the skipped steps would have left behind, either by adding it to `step` or directly. */
  catchUp(_passed: SkippedSteps, _step: DramaItem): void {}

  /** Called when the drama ends, possibly in the middle of a step. Nothing may be left for the next drama. */
  clear(): void {}
}
