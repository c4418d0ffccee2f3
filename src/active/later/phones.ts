import { ActiveId } from '../../core/ids/ActiveId';
import { TimeUtil } from '../../core/util/TimeUtil';
import { clock } from '../../engine/Clock';
import type { Label } from '../../engine/Label';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { black_videoUI, follow_personUI } from './ui/phonesUI';

/** Runs the clock of a recording quickly, one second a frame. Returns a function that stops it. */
function record(scene: LaterScene, label: Label): () => void {
  let seconds = 0;
  const tick = (): void => void (label.text = TimeUtil.GetTimeStr(seconds++));
  clock.frameLoop(1, scene, tick);
  return () => clock.clear(scene, tick);
}

/** Filming a man: the player drags the phone until he is in its picture. */
export class Follow_person extends follow_personUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback, { fade: 0 });
    const { phone_home, img_phone, phone_end } = this;
    this.pointAt(phone_home);
    phone_home.once('click', this, () => {
      this.stopPointing();
      phone_home.mouseEnabled = false;
      const stop = record(this, this.time_text);
      const moved = (): void => {
        if (phone_end.x - img_phone.x < img_phone.width - 100) this.hold(stop);
      };
      this.enableDrag(img_phone, { area: [0, img_phone.y, 1480, 0], moved });
    });
  }

  /** Moves the phone onto the man and offers the button that ends the recording. */
  private hold(stop: () => void): void {
    const { img_phone, phone_end, img_square, img_bth } = this;
    this.disable(img_phone);
    const found = (): void => {
      stop();
      img_square.alpha = 1;
      img_bth.visible = true;
      img_bth.once('click', this, () => this.finish(1000));
    };
    Tween.to<Node>(img_phone, { x: phone_end.x, y: phone_end.y }, 500, { done: found });
  }
}

/** A video on a phone: a dark room, a door, and something that a person leaves before it. */
export class Black_video extends black_videoUI {
  protected override readonly alwaysReportsExit = true;

  override init({ callback }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.BLACK_VIDEO });
    this.pointAt(this.play_btn);
    this.play_btn.once('click', this, this.playBtnClickHandle);
  }

  private playBtnClickHandle(): void {
    this.stopPointing();
    this.fadeOut(this.play_btn, { done: () => this.pan([-300, 600, -476]) });
    const run = (): void => {
      this.play_go.alpha = 1;
      record(this, this.time_label);
    };
    this.fadeOut(this.play_tri, { done: run });
  }

  /** Moves the picture to each x in turn. Its mask moves the other way, so that it stays in place on the screen. */
  private pan([x, ...rest]: readonly number[]): void {
    if (x === undefined) return this.zoom();
    Tween.to<Node>(this.img_bg, { x }, 1000);
    Tween.to<Node>(this.img_mask, { x: this.img_x.x - x }, 1000, { done: () => this.pan(rest) });
  }

  private zoom(): void {
    const { black_person, xinagzi, img_bg, red_wall } = this;
    black_person.alpha = 1;
    const end = (): void => {
      Tween.to<Node>(img_bg, { alpha: 0 }, 500);
      Tween.to<Node>(red_wall, { alpha: 1 }, 500, { done: () => clock.once(2000, this, this.finish, 1000) });
    };
    const near = (): void => {
      Tween.to<Node>(xinagzi, { alpha: 1 }, 1000, { delay: 1500 });
      Tween.to<Node>(xinagzi, { scale: 0.8 }, 3000, { delay: 3500, done: end });
    };
    Tween.to<Node>(black_person, { scale: 2 }, 1000, { delay: 1500, done: near });
  }
}

export const rows: ActiveRows = {
  FOLLOW_PERSON: LaterScene.row(Follow_person, 'follow_black'),
  BLACK_VIDEO: LaterScene.row(Black_video, 'black_video'),
};
