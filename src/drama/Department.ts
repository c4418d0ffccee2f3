import type { DramaItem } from '../core/dramas/DramaItem';
import type { Chapter } from './Chapter';

/** The steps that she has skipped on her way to another one. */
export interface Passed {
  all: readonly DramaItem[];
  /** Those that play in the scene where she lands. */
  here: readonly DramaItem[];
  /** That is another scene than the one in which she has begun to skip. */
  isElsewhere: boolean;
}

/** One of those who show a drama, each its own part of a step. */
export abstract class Department {
  constructor(protected readonly chapter: Chapter) {}

  /** A drama begins. */
  begin(): void {}

  /**
   * She has skipped, and lands in this step. What lasts of the steps before it is true there, although nobody has seen it come: either
   * the step takes it over, or it is brought here.
   */
  land(_passed: Passed, _step: DramaItem): void {}

  /** It is over, maybe in the middle of a step: nothing of it may be left for the next one. */
  clear(): void {}
}
