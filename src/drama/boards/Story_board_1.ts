import { Tween } from '../../engine/Tween';
import { story_board_1UI } from '../ui/storyBoardsUI';
import type { Pictures } from './StoryBoard';

/** Two rows, each uncovered by a curtain: the first to the right, the second to the left. */
export class Story_board_1 extends story_board_1UI {
  protected override picturesOf(id: string): Pictures {
    return [
      [this.img_fj_1, `${id}_1`],
      [this.img_fj_2, `${id}_2`],
    ];
  }

  protected override come(): void {
    const { img_heimu: curtain, img_fj_1, img_fj_2 } = this;
    curtain.visible = img_fj_1.visible = true;
    const secondRow = () => {
      img_fj_2.visible = true;
      Object.assign(curtain, { x: 780, y: 464, skewY: 180 });
      Tween.to(curtain, { x: -780 }, 800, { delay: 1000 });
    };
    Tween.to(curtain, { x: 2340 }, 800, { done: secondRow });
  }
}
