import { isOn } from '../../core/dramas/DramaItem';
import { Tween } from '../../engine/Tween';
import type { PrefaceChapter } from './PrefaceChapter';
import type { PrefaceItem } from './PrefaceItem';

/** Black bars above and below the scene, as in a film. */
export class Letterbox {
  constructor(private readonly chapter: PrefaceChapter) {}

  /** Shows, hides or slides the bars as the step says. */
  follow({ closeBlackFrame, autoPlay, dialogNoFrame, dialogText, action }: PrefaceItem, slowly = false): void {
    const { box_black_mask } = this.chapter;
    if (dialogNoFrame === 2 && dialogText) this.place(1);
    else if (dialogNoFrame === 2 && action !== 'SUSHE_WAKEUP') this.place(0);
    if (closeBlackFrame === undefined) return;
    box_black_mask.visible = !isOn(closeBlackFrame);
    if (!box_black_mask.visible) return;
    if (isOn(autoPlay)) this.slideIn(slowly ? 3000 : 200, slowly ? 3000 : 2000);
    else this.place(1);
  }

  /** Hides the bars in the room. */
  hide(): void {
    this.chapter.box_black_mask.visible = false;
  }

  /** Slides the bars out. The caption fades first, as it can't be read over a scene. */
  slideOut(ms: number, done: () => void): void {
    const { lbl_top_black, lbl_bottom_black, text_buttom } = this.chapter;
    Tween.to(text_buttom, { alpha: 0 }, ms / 4, { replace: true });
    Tween.to(lbl_top_black, { y: -100, alpha: 0 }, ms, { replace: true });
    Tween.to(lbl_bottom_black, { bottom: -100, alpha: 0 }, ms, { replace: true, done });
  }

  clear(): void {
    for (const bar of this.bars) Tween.clearAll(bar);
  }

  private get bars() {
    return [this.chapter.lbl_top_black, this.chapter.lbl_bottom_black];
  }

  private place(alpha: number): void {
    this.clear();
    const { lbl_top_black, lbl_bottom_black } = this.chapter;
    Object.assign(lbl_top_black, { y: 0, alpha });
    Object.assign(lbl_bottom_black, { bottom: 0, alpha });
  }

  private slideIn(top: number, bottom: number): void {
    const { lbl_top_black, lbl_bottom_black } = this.chapter;
    Object.assign(lbl_top_black, { y: -100, alpha: 0 });
    Object.assign(lbl_bottom_black, { bottom: -100, alpha: 0 });
    Tween.to(lbl_top_black, { y: 0, alpha: 1 }, top, { replace: true });
    Tween.to(lbl_bottom_black, { bottom: 0, alpha: 1 }, bottom, { replace: true });
  }
}
