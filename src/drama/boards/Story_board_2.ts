import type { DramaItem } from '../../core/dramas/DramaItem';
import { ImageQuery } from '../../core/tables/ImageQuery';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { story_board_2UI } from '../ui/storyBoardsUI';
import type { Pictures, Place } from './StoryBoard';

/** A picture flashes twice behind holes in a dark sheet, and the background changes in between. The story waits for this page. */
export class Story_board_2 extends story_board_2UI {
  private place: Place | undefined = undefined;
  private release: (() => void) | undefined = undefined;

  override init(id: string, step: DramaItem, place: Place): void {
    this.place = place;
    this.release = place.hold();
    super.init(id, step, place);
  }

  protected override picturesOf(id: string): Pictures {
    return [
      [this.img_bg, id],
      [this.img_mask_1, `${id}_mask_1`],
      [this.img_mask_2, `${id}_mask_2`],
    ];
  }

  protected override come(): void {
    const { img_mask_1, img_mask_2 } = this;
    this.flare(() => {
      this.place!.sceneBg.skin = ImageQuery.QueryImage('coriathpaishou');
      img_mask_1.visible = false;
      img_mask_2.visible = true;
      this.flare(() => {
        img_mask_2.visible = false;
        Tween.to<Node>(this, { alpha: 0 }, 1000, { done: () => this.release?.() });
      });
    });
  }

  private flare(done: () => void): void {
    const { img_bg } = this;
    Tween.to(img_bg, { alpha: 1 }, 500, { done: () => Tween.to(img_bg, { alpha: 0 }, 500, { done }) });
  }

  protected override go(): number {
    return 0;
  }
}
