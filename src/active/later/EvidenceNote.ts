import { ActiveId } from '../../core/ids/ActiveId';
import { ActiveItemId } from '../../core/ids/ActiveItemId';
import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { evidence_noteUI } from './ui/evidence_noteUI';

/** A note of two pages. After the player has read them, the light of a flashlight makes hidden evidence visible. */
export class EvidenceNote extends evidence_noteUI {
  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box, activeId: ActiveId.EVIDENCENOTE });
    const { content_1, content_2, img_left, img_right, img_end } = this;
    img_left.on('click', this, this.turn, content_1, img_right);
    img_right.on('click', this, () => {
      this.turn(content_2, img_left);
      if (!img_end.visible) this.fadeIn(img_end);
    });
    img_end.once('click', this, () => {
      for (const arrow of [img_left, img_right]) arrow.destroy(); // a page that is still turning must not show an arrow again
      this.pause();
    });
    this.turn(content_1, img_right);
  }

  /** Shows a page, and then the arrow back to the other one. */
  private turn(page: Image, back: Image): void {
    const { content_1, content_2, img_left, img_right } = this;
    img_left.visible = img_right.visible = false;
    for (const each of [content_1, content_2]) each.alpha = 0;
    Tween.to<Node>(page, { alpha: 1 }, 500, { replace: true, done: () => (back.visible = true) });
  }

  protected override resume(context: SceneContext): void {
    super.resume(context);
    const shine = { area: [68.5, 120, 1423, 452.5], to: { x: 780, y: 360 }, near: 300, used: () => this.light() } as const;
    this.openTray([ActiveItemId.FLASHLIGHT], () => this.dragFromTray(this.img_knife, shine), this.box_active_bag);
  }

  private light(): void {
    const { content_1, content_2, content_3, content_4, img_evidence, lbl_end } = this;
    for (const page of [content_1, content_2]) this.fadeOut(page);
    this.fadeIn(content_3, { delay: 500, done: () => this.fadeIn(img_evidence, { delay: 1000 }) });
    const inTray = (): void => {
      lbl_end.visible = true;
      lbl_end.once('click', this, () => this.finish());
    };
    img_evidence.once('click', this, () => {
      img_evidence.mouseEnabled = false;
      const look = (): void => clock.once(1500, this, () => this.moveToTray(content_4, ActiveItemId.EVIDENCE, { done: inTray }));
      this.fadeIn(content_4, { done: look });
    });
  }
}

/** The atlas of the diary on which the note lies. */
const desk = 'res/ani/active_new/chapter6_to_10/verification_daily.atlas';

export const rows: ActiveRows = { EVIDENCENOTE: LaterScene.pausingRow(EvidenceNote, 'chapter6_to_10/evidence_note', desk) };
