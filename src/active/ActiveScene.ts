import { LittleScene } from './LittleScene';

/** What little scenes keep from one step of a story to the next. */
export const ActiveScene = {
  /** The turn of the cocktail that comes next, 0 to 2. */
  count: 0,

  /** The story is over, and with it what is played in it. */
  clearData(): void {
    LittleScene.closeAll();
    ActiveScene.count = 0;
  },
};
