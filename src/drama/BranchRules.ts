import type { DramaItem } from '../core/dramas/DramaItem';
import { Department } from './Department';

/** Where the story goes on, from what she has answered and done before. */
export class BranchRules extends Department {
  /** Takes the branch that a routing step leads to. False: the step is none. */
  follow(_item: DramaItem): boolean {
    return false;
  }

  /** She has answered this question before, and her answer is taken again. */
  isReplayed(_item: DramaItem): boolean {
    return false;
  }

  checkJumpChoiceHandle(_item: DramaItem, _playing = true): boolean {
    return false;
  }
}
