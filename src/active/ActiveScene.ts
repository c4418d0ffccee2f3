import { LittleScene } from './LittleScene';

/** State that interactive scenes keep between the steps of a story. */
export const ActiveScene = {
  /** The next turn of the cocktail scene, 0 to 2. */
  count: 0,

  /** Closes the scenes of a story that has ended. */
  clearData(): void {
    LittleScene.closeAll();
    ActiveScene.count = 0;
  },
};
