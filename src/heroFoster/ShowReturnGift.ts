import { iconOf, type Reward } from '../common/rewards/rewards';
import { CommonParams } from '../core/CommonParams';
import { FormEffect } from '../core/screens/FormEffect';
import { openWhenLoaded } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { RandomUtil } from '../core/util/RandomUtil';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { showReturnGiftUI } from './ui/showReturnGiftUI';

/** Positions of the dots of light, in the order of their nodes. */
const dotPlaces = [
  [158, 222],
  [-9, 186],
  [308, 331],
  [359, 158],
  [194, 123],
  [223, 277],
  [158, 331],
  [123, 231],
  [299, 277],
  [351, 382],
] as const;

/** Start and duration of the light for each group of dots, in milliseconds. `upTo` is the index after the group. */
const dotTimes = [
  { upTo: 3, start: 0, shines: 500 },
  { upTo: 6, start: 500, shines: 800 },
  { upTo: 10, start: 800, shines: 1000 },
] as const;

/** Start positions of the falling petals. */
const petalPlaces = [
  [452, 201],
  [481, 122],
  [92, 149],
  [299, 201],
  [26, 356],
  [404, 204],
  [100, 203],
  [350, 342],
  [248, 382],
  [426, 236],
] as const;

/** A hero's return gift, which comes out of a box. */
export class ShowReturnGift extends showReturnGiftUI {
  static get Instance(): ShowReturnGift {
    return (this.mInstance ??= new ShowReturnGift());
  }
  private static mInstance?: ShowReturnGift;

  constructor() {
    super('ShowReturnGift');
    this.receive_gift_btn.on('click', this, this.closeHandler);
  }

  init(good: Reward): void {
    openWhenLoaded(this, () => this.open(good));
  }

  private open(good: Reward): void {
    this.receive_title.text = StringUtil.UtilFormat('return_gift_title', [StringUtil.QueryPersonName(CommonParams.nMainPersonId)]);
    this.receive_return_icon.skin = iconOf(good);
    this.main.alpha = 0;
    stage.addChild(this);
    FormEffect.showPopUpWindowEx(this.main);
    this.stepBoxShowOne();
    clock.once(700, this, this.stepOpenBoxTwo);
  }

  private stepBoxShowOne(): void {
    this.img_grow.scale = 0.5;
    for (const part of [this.img_box, this.img_card, this.img_flower]) Tween.to(part, { alpha: 1 }, 500);
    Tween.to(this.img_grow, { alpha: 1, scale: 1 }, 800, { delay: 500 });
  }

  private stepOpenBoxTwo(): void {
    Tween.to(this.img_box, { alpha: 0 }, 600, { delay: 500, done: () => SoundManager.playSound('pop_ups') });
    Tween.to(this.img_box_open, { alpha: 1 }, 800, { delay: 500, done: () => this.stepShowGiftThree() });
  }

  private stepShowGiftThree(): void {
    const { receive_gift_btn: accept } = this;
    Tween.to(this.img_kuang, { alpha: 1 }, 500);
    Tween.to(accept, { alpha: 1 }, 500, { done: () => (accept.visible = true) });
    Tween.to(this.grow_box, { alpha: 1 }, 200, { done: () => this.growBoxFffect() });
    Tween.to(this.flower_box, { alpha: 1 }, 200, { done: () => this.flowerBoxEffect() });
  }

  private growBoxFffect(): void {
    for (const [i, dot] of this.grow_box.children.entries()) {
      const [x, y] = dotPlaces[i]!;
      const { start, shines } = dotTimes.find(({ upTo }) => i < upTo)!;
      Object.assign(dot, { x, y, alpha: 0, scale: 1 });
      const goOut = () => Tween.to(dot, { alpha: 0 }, 300, { delay: shines });
      Tween.to(dot, { alpha: 1, scale: 1.5 }, 1500, { delay: start, done: goOut });
    }
  }

  private flowerBoxEffect(): void {
    const far = () => RandomUtil.limitCeilInt(50, 200);
    for (const [i, petal] of this.flower_box.children.entries()) {
      const [x, y] = petalPlaces[i]!;
      Object.assign(petal, { x, y, alpha: 0 });
      const goOut = () => Tween.to(petal, { alpha: 0 }, 300);
      Tween.to(petal, { x: x - far(), y: y + far(), alpha: 1 }, 1200, { delay: RandomUtil.limitCeilInt(200, 800), done: goOut });
    }
  }

  private closeHandler(): void {
    TipDialog.showTipDialogEx('get_return_gift');
    FormEffect.closePopUpWindowEx(this.main, () => this.removeSelf());
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.receive_gift_btn.label = StringUtil.UtilText('ShowReturnGift_receive_gift_btn');
  }

  /** Closes the box again for the next gift. */
  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    const { img_kuang, img_box, img_card, img_flower, img_box_open, receive_gift_btn, img_grow, grow_box, flower_box } = this;
    const parts: Node[] = [img_kuang, img_box, img_card, img_flower, img_box_open, receive_gift_btn, img_grow, grow_box, flower_box];
    for (const part of [...parts, ...grow_box.children, ...flower_box.children]) {
      Tween.clearAll(part);
      part.alpha = 0;
    }
    receive_gift_btn.visible = false;
  }
}
