import type { DramaItem } from '../../core/dramas/DramaItem';
import { DramaPart, type SkippedSteps } from '../DramaPart';
import type { StoryBoard } from './StoryBoard';
import { StoryBoardManager } from './StoryBoardManager';

/** Start of the value for the page that the story waits for. This page is left out when skipping. */
const AWAITED = '2,';

/** Comic pages over the scene. The story continues below them. */
export class StoryBoards extends DramaPart {
  override clear(): void {
    for (const board of this.boards) board.destroy();
  }

  /** Shows only the pages that were open at the end of the skip. */
  override catchUp({ all }: SkippedSteps): void {
    const steps = all.filter(({ storyBoardEx = '' }) => storyBoardEx && !storyBoardEx.startsWith(AWAITED));
    if (steps.every(({ storyBoardEx }) => storyBoardEx === '-1')) this.close();
    else for (const step of steps) this.playStoryBoardEx(step);
  }

  playStoryBoardEx(step: DramaItem = this.chapter.item!): void {
    const { box_story_board, sceneBg } = this.chapter;
    if (!step.storyBoardEx) return;
    if (step.storyBoardEx === '-1') return this.close();
    StoryBoardManager.showStoryBoard(step.storyBoardEx, box_story_board, { step, sceneBg, hold: () => this.hold() });
  }

  /** Closes the lowest page. */
  close(): void {
    this.boards.find(({ isLeaving }) => !isLeaving)?.exitForm();
  }

  private get boards(): StoryBoard[] {
    return [...this.chapter.box_story_board.children] as StoryBoard[];
  }

  private hold(): () => void {
    const { chapter } = this;
    const release = chapter.locks.take('anim');
    return () => {
      if (release()) chapter.goOn();
    };
  }
}
