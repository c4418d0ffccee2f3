import { DesignSize } from '../../core/screens/DesignSize';
import { Department } from '../Department';
import type { StoryBoard } from './StoryBoard';
import { StoryBoardManager } from './StoryBoardManager';

/** Comic strips over the scene. The story goes on below them. */
export class StoryBoards extends Department {
  override begin(): void {
    this.chapter.box_story_board.scale = DesignSize.coverScale();
  }

  override clear(): void {
    for (const board of this.boards) board.destroy();
  }

  playStoryBoardEx(): void {
    const { item, box_story_board, sceneBg } = this.chapter;
    if (!item?.storyBoardEx) return;
    if (item.storyBoardEx === '-1') return this.close();
    StoryBoardManager.showStoryBoard(item.storyBoardEx, box_story_board, { step: item, sceneBg, hold: () => this.hold() });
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
