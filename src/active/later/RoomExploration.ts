import { ActiveId } from '../../core/ids/ActiveId';
import { ActiveItemId } from '../../core/ids/ActiveItemId';
import { StringUtil } from '../../core/tables/StringUtil';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { pulse } from '../aids/pulse';
import { room_explorationUI } from './ui/room_explorationUI';

/** Milliseconds in which the light around a thing fades in, or out. */
const BEAT = 2000;

/**
 * A bedroom with three things to look at: the shelf, the wardrobe with a key in a pocket, and the bed with a flashlight under the pillow.
 * The scene ends when the player closes the last of the three.
 */
export class RoomExploration extends room_explorationUI {
  /** How many of the three things the player has opened. */
  private box_index_control = 0;
  /** How many of the four things at the bed the player has looked at. */
  private bed_index = 0;

  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box, activeId: ActiveId.ROOMEXPLORATION });
    this.offer(this.lbl_click_shelf, this.openShelf);
    this.offer(this.lbl_wordrobe_click, this.openWardrobe);
    this.offer(this.lbl_bed_click, this.openBed);
  }

  private offer(mark: Node, open: () => void): void {
    mark.once('click', this, () => {
      mark.visible = false;
      this.box_index_control++;
      open.call(this);
    });
  }

  /** Closes the close-up of a thing. After the third one, the whole scene ends. */
  private close(box: Node, picture: Node): void {
    if (this.box_index_control === 3) return this.finish();
    const closed = (): void => {
      box.visible = false;
      this.hideThought();
    };
    this.fadeOut(picture, { done: closed });
  }

  // The heroine's thoughts

  private showThought(key: string, done?: () => void): void {
    this.tip_text.text = StringUtil.UtilText(key);
    this.border.alpha = 0;
    Tween.to<Node>(this.border, { alpha: 1 }, 500, { replace: true, done });
  }

  private hideThought(): void {
    Tween.to<Node>(this.border, { alpha: 0 }, 400, { replace: true });
  }

  // The shelf

  private openShelf(): void {
    const { box_bookshelf, img_bookshelf } = this;
    box_bookshelf.visible = true;
    this.fadeIn(img_bookshelf, { done: () => this.showThought('RoomExploration_ex') });
    img_bookshelf.once('click', this, this.close, box_bookshelf, img_bookshelf);
  }

  // The wardrobe

  private openWardrobe(): void {
    const { box_wordrobe, img_wordrobe, img_wordrobe_open, lbl_clothe } = this;
    box_wordrobe.visible = true;
    this.fadeIn(img_wordrobe);
    img_wordrobe.once('click', this, () => this.fadeOut(img_wordrobe_open, { done: () => (lbl_clothe.visible = true) }));
    lbl_clothe.once('click', this, this.findKey);
  }

  private findKey(): void {
    const { box_wordrobe, img_wordrobe, lbl_clothe, lbl_wordrobe, img_key } = this;
    lbl_clothe.visible = false;
    this.fadeIn(img_key, { done: () => this.showThought('RoomExploration_ex_1') });
    img_key.once('click', this, () => this.moveToTray(img_key, ActiveItemId.ROOM_KEY, { done: () => (lbl_wordrobe.visible = true) }));
    lbl_wordrobe.once('click', this, () => {
      lbl_wordrobe.visible = false;
      this.closeTray();
      this.close(box_wordrobe, img_wordrobe);
    });
  }

  // The bed

  private openBed(): void {
    const { box_cancer, img_cancer, img_pillow, lbl_light, lbl_night_stand, lbl_photo, lbl_bed_control } = this;
    box_cancer.visible = true;
    const look = (): void => {
      for (const spot of [lbl_light, lbl_night_stand, lbl_photo]) spot.visible = true;
      for (const ring of [this.img_pillow_quan, this.img_light_quan, this.img_ct_quan, this.img_kuang_quan]) pulse(ring, BEAT);
      img_pillow.mouseEnabled = true;
    };
    this.fadeIn(img_cancer, { done: () => this.showThought('RoomExploration_ex_2', look) });
    img_pillow.once('click', this, this.liftPillow);
    lbl_light.once('click', this, this.lookAt, lbl_light, this.img_light_quan, 'RoomExploration_ex_3');
    lbl_night_stand.once('click', this, this.lookAt, lbl_night_stand, this.img_ct_quan, 'RoomExploration_ex_4');
    lbl_photo.once('click', this, this.takePhoto);
    lbl_bed_control.once('click', this, () => {
      lbl_bed_control.visible = false;
      this.close(box_cancer, img_cancer);
    });
  }

  /** Counts the things looked at. After four, the bed can be closed. */
  private lblBedControl(): void {
    if (++this.bed_index === 4) this.lbl_bed_control.visible = true;
  }

  private lookAt(spot: Node, ring: Node, key: string): void {
    spot.visible = false;
    this.fadeOut(ring);
    Tween.to<Node>(this.border, { alpha: 0 }, 400, { replace: true, done: () => this.showThought(key) });
    clock.once(400, this, () => this.lblBedControl()); // a timer, because the next remark would cancel the tween
  }

  private liftPillow(): void {
    const { img_pillow, img_flashlight } = this;
    const spots = [this.lbl_light, this.lbl_night_stand, this.lbl_photo];
    for (const spot of spots) spot.mouseEnabled = false;
    this.fadeOut(this.img_pillow_quan);
    this.hideThought();
    this.pointAt(img_flashlight);
    this.fadeOut(img_pillow, { done: () => this.fadeIn(img_flashlight) });
    const goOn = (): void => {
      this.closeTray();
      for (const spot of spots) spot.mouseEnabled = true;
      this.lblBedControl();
    };
    const inTray = (): void => clock.once(1000, this, goOn);
    img_flashlight.once('click', this, () => {
      this.stopPointing();
      this.moveToTray(img_flashlight, ActiveItemId.FLASHLIGHT, { done: inTray });
    });
  }

  /** Shows the picture frame, its photograph and the back of the photograph in turn. Nothing else can be touched meanwhile. */
  private takePhoto(): void {
    const { lbl_photo, lbl_cancer_mengban, img_kuang, img_zheng_kuang, img_bei_kuang } = this;
    lbl_photo.visible = false;
    this.fadeOut(this.img_kuang_quan);
    this.hideThought();
    this.fadeIn(lbl_cancer_mengban, { alpha: 0.4 });
    lbl_cancer_mengban.mouseEnabled = true;
    this.fadeIn(img_kuang, { done: () => this.showThought('RoomExploration_ex_5') });
    const turn = (from: Node, to: Node): void => {
      from.once('click', this, () => {
        this.fadeOut(from, { delay: 300 });
        this.fadeIn(to);
      });
    };
    turn(img_kuang, img_zheng_kuang);
    turn(img_zheng_kuang, img_bei_kuang);
    img_bei_kuang.once('click', this, () => {
      this.hideThought();
      this.fadeOut(img_bei_kuang);
      this.fadeOut(lbl_cancer_mengban);
      this.lblBedControl();
    });
  }
}

export const rows: ActiveRows = {
  ROOMEXPLORATION: LaterScene.row(
    RoomExploration,
    'chapter6_to_10/room_exploration',
    ...['img_cancer', 'img_wordrobe', 'img_bookshelf'].map(name => `active_new/chapter6_to_10/room_exploration/${name}.jpg`),
  ),
};
