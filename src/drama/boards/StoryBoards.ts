import type { DramaItem } from '../../core/dramas/DramaItem';
import { Department, type Passed } from '../Department';
import type { StoryBoard } from './StoryBoard';
import { StoryBoardManager } from './StoryBoardManager';

/** The page for which the story waits. Who skips it does not. */
const AWAITED = '2,';

/** Comic strips over the scene. The story goes on below them. */
export class StoryBoards extends Department {
  override clear(): void {
    for (const board of this.boards) board.destroy();
  }

  /** A page that she has not passed on the way is no longer of interest. */
  override land({ all }: Passed): void {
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

  /** The lowest one leaves in its own way. */
  close(): void {
    this.boards.find(({ isLeaving }) => !isLeaving)?.exitForm();
  }

  private get boards(): StoryBoard[] {
    return [...this.chapter.box_story_board.children] as StoryBoard[];
  }

  private hold(): () => void {
    const { chapter } = this;
    const letGo = chapter.holds.take('anim');
    return () => {
      if (letGo()) chapter.goOn();
    };
  }
}
