import { ActiveId } from '../../core/ids/ActiveId';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { browse_arrowUI, look_notebookUI, verification_dailyUI } from './ui/readersUI';

/** The diary of a lonely person. */
export class VerificationDaily extends verification_dailyUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.VERIFICATIONDAILY });
    this.initMenuData('verificationDaily_daliy_');
  }
}

/** A notebook with the conversation of two people. `SecondNotebook` is a later edition with more text. */
export class LookNotebook extends look_notebookUI {
  protected readonly edition: { activeId: ActiveId; texts: string } = { activeId: ActiveId.LOOKNOTEBOOKONE, texts: 'lookNotebook_text_0_' };

  override init({ callback }: SceneContext): void {
    const { activeId, texts } = this.edition;
    this.begin(callback, { activeId });
    this.initMenuData(texts);
  }

  /** Shows the closing button on the last double page only. */
  protected override showEndHandler(isLast: boolean): void {
    const { img_end } = this;
    if (isLast) this.fadeIn(img_end, { ms: 400 });
    else if (img_end.visible) this.fadeOut(img_end, { ms: 400 });
  }
}

class SecondNotebook extends LookNotebook {
  protected override readonly edition = { activeId: ActiveId.LOOKNOTEBOOKTWO, texts: 'lookNotebook_text_1_' };
}

/** Four arrows for looking around. Each of them continues the story. */
export class BrowseArrow extends browse_arrowUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.BROWSEARROW });
    for (const arrow of [this.img_right, this.img_left, this.img_down, this.img_up]) arrow.on('click', this, () => this.finish());
  }
}

export const rows: ActiveRows = {
  VERIFICATIONDAILY: LaterScene.row(VerificationDaily, 'chapter6_to_10/verification_daily'),
  LOOKNOTEBOOKONE: LaterScene.row(LookNotebook, 'chapter6_to_10/look_notebook'),
  LOOKNOTEBOOKTWO: LaterScene.row(SecondNotebook, 'chapter6_to_10/look_notebook'),
  BROWSEARROW: LaterScene.row(BrowseArrow),
};
