import type { Chapter } from './Chapter';

/** One of those who show a drama, each its own part of a step. */
export abstract class Department {
  constructor(protected readonly chapter: Chapter) {}

  /** A drama begins. */
  begin(): void {}

  /** It is over, maybe in the middle of a step: nothing of it may be left for the next one. */
  clear(): void {}
}
