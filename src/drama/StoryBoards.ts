import { Department } from './Department';

/** Comic strips over the scene. */
export class StoryBoards extends Department {
  playStoryBoardEx(): void {}

  /** The strip leaves in its own way. */
  close(): void {}
}
