import { CommonParams } from '../../core/CommonParams';
import { BranchRules } from '../choices/BranchRules';
import type { PrefaceChapter } from './PrefaceChapter';
import type { PrefaceItem } from './PrefaceItem';

/** The next script, and the branch in it: of "preface_drama_30;a,b" it is b if any answer was the first of its question, otherwise a. */
function routeAfter(nextDrama: string, answers: readonly (string | number)[]): { file: string; branch: string | undefined } {
  const [file = '', branches = ''] = nextDrama.split(';');
  const [otherwise, first] = branches.split(',');
  return { file, branch: answers.some(answer => `${answer}` === '0') ? first : otherwise };
}

/** Follows the routing steps of the prologue, which lead from one script to the next. */
export class PrefaceRoutes extends BranchRules {
  declare protected readonly chapter: PrefaceChapter;

  override begin(): void {}

  override follow({ nextDramaIndex, nextDrama, isSubmit }: PrefaceItem): boolean {
    const { chapter } = this;
    if (nextDramaIndex !== undefined) chapter.playFile(nextDramaIndex);
    else if (nextDrama !== undefined) {
      const { file, branch } = routeAfter(nextDrama, CommonParams.chooseArray);
      CommonParams.chooseArray = [];
      chapter.playFile(file, branch);
    } else if (isSubmit !== undefined) chapter.ending.closeLayer();
    else return false;
    return true;
  }
}
