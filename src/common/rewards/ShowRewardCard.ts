/*
 * Opens a full-screen picture of a card or an outfit once it has loaded, then uncovers it among
 * flying splinters and turning stars. Both ways in lead through the same steps: remember the
 * picture, wait for loading, fill the right image, start the effects. One shared instance is
 * reused, so timers, tweens and the callback of one showing must be cleared before the next.
 */
import { FormEffect } from '../../core/screens/FormEffect';
import { openWhenLoaded } from '../../core/screens/openForm';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { RandomUtil } from '../../core/util/RandomUtil';
import { clock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { Help } from '../guide/Help';
import { registerPopUp } from '../popUpQueue';
import { showRewardCardUI } from '../ui/showRewardCardUI';

/** Shows a card or a hero's outfit that the player has received, with a burst of light. A tap anywhere closes it. */
export class ShowRewardCard extends showRewardCardUI {
  static get Instance(): ShowRewardCard {
    return (ShowRewardCard.mInstance ??= new ShowRewardCard());
  }
  private static mInstance?: ShowRewardCard;

  private picture = '';
  private closed: (() => void) | undefined = undefined;
  /**
   * Permanent splinters of the layout, unlike the temporary ones that `burst` creates and
   * destroys.
   */
  private readonly splinters = [
    this.sp_suipian_1,
    this.sp_suipian_2,
    this.sp_suipian_3,
    this.sp_suipian_4,
    this.sp_suipian_5,
    this.sp_suipian_6,
  ];
  /**
   * Resting heights, read once before any animation. `appear` moves the splinters, so heights read
   * later could be taken in mid-float and shift the resting place.
   */
  private readonly bases = this.splinters.map(({ y }) => y);

  constructor() {
    super('ShowRewardCard');
    registerPopUp(this);
    this.img_bg.on('click', this, this.exitForm);
    // Scales the outfit to the space between heading and note.
    const { img_clothe } = this;
    // An outfit 700 high gets the scale 0.8, while one 400 high stays at 1 and is not enlarged.
    img_clothe.on('loaded', img_clothe, () => (img_clothe.scale = Math.min(1, 560 / img_clothe.height)));
  }

  /**
   * Includes the current picture, so `reveal` must set it before it asks for loading.
   */
  override get files() {
    return [...super.files, this.picture];
  }

  /** `closed` runs as soon as the player taps. */
  init(cardId: number, closed?: () => void): void {
    // With the id 0 nothing opens, and `closed` does not run either.
    if (cardId) this.reveal(this.img_card, ImageQuery.QueryCardItemImg(cardId), closed);
  }

  showClothInit(image: string, closed?: () => void): void {
    if (image) this.reveal(this.img_clothe, image, closed);
  }

  override exitForm(): void {
    this.img_bg.mouseEnabled = false; // so that a double tap continues a guide only once
    // Runs before the exit animation and before `clearData` drops the callback.
    this.closed?.();
    FormEffect.exitForm(this.main, () => this.removeSelf());
    Help.Instance.rewardClosed(this);
  }

  protected override clearData(): void {
    super.clearData();
    this.stopEffects();
    this.closed = undefined;
    this.img_card.skin = this.img_clothe.skin = '';
  }

  /** Loads the picture before the animation starts. */
  private reveal(place: Image, picture: string, closed: (() => void) | undefined): void {
    this.picture = picture;
    openWhenLoaded(this, () => {
      // Set only now, so that a tap on a card still open during loading runs that card's own
      // callback.
      this.closed = closed;
      this.open(place);
    });
  }

  private open(place: Image): void {
    const { img_bg, img_card, card_mask, img_clothe, lbl_clothe_content } = this;
    // Undoes the lock that `exitForm` set when the previous picture was closed.
    img_bg.mouseEnabled = true;
    this.enter();
    img_card.visible = place === img_card;
    img_clothe.visible = lbl_clothe_content.visible = place === img_clothe;
    place.skin = this.picture;
    this.showDrawEffect();
    // Uncovers the picture from its upper edge.
    card_mask.height = 1;
    Tween.to<Image>(card_mask, { height: 434 }, 300, { replace: true });
  }

  private showDrawEffect(): void {
    // Showing a second picture would otherwise add its timers and splinters to those still
    // running.
    this.stopEffects();
    // Five splinters fly to each side. The permanent ones appear after 1800 ms, and the second
    // star starts 30 frames after the first so that the two shine out of step.
    for (let i = 0; i < 10; i++) this.burst(i % 2 === 0);
    clock.once(1800, this, () => this.splinters.forEach((splinter, i) => appear(splinter, this.bases[i]!)));
    this.shine(this.img_star_1);
    clock.frameOnce(30, this, this.shine, this.img_star_2);
  }

  private burst(toRight: boolean): void {
    const splinter = new Image(`continuousLogin/suipian_${RandomUtil.limitFloorInt(1, 3)}.png`);
    const x = toRight ? RandomUtil.limit(1010, 1184) : RandomUtil.limit(353, 617);
    const ms = RandomUtil.limit(1000, 2500);
    this.box_draw_card_mask.addChild(splinter).pos(780, 360);
    Tween.to<Node>(splinter, { x, y: RandomUtil.limit(121, 550) }, ms, { ease: 'strongOut', done: () => splinter.destroy() });
    // The fade ends before the flight does. With 2000 ms, it runs from 500 to 1500 ms, and the
    // invisible splinter is destroyed at 2000 ms.
    Tween.to<Node>(splinter, { alpha: 0 }, ms / 2, { delay: ms / 4 });
  }

  /** Fades a star in and out while it turns, in a loop. */
  private shine(star: Image): void {
    // One round lasts 5500 ms: bright after 1000, fading from 2000 to 3000, then dark until the
    // turn ends and the next round begins.
    Tween.clearAll(star);
    star.rotation = 0;
    Tween.to<Node>(star, { alpha: 1 }, 1000);
    Tween.to<Node>(star, { alpha: 0 }, 1000, { delay: 2000 });
    Tween.to<Node>(star, { rotation: 359 }, 5500, { done: () => this.shine(star) });
  }

  private stopEffects(): void {
    const own: readonly Node[] = [this.img_star_1, this.img_star_2, ...this.splinters];
    clock.clearAll(this);
    // Loops over a copy, because destroying a splinter changes the list of children. Permanent
    // nodes are recognised first and only hidden, since they are needed again.
    for (const child of [...this.box_draw_card_mask.children]) {
      Tween.clearAll(child);
      if (own.includes(child)) child.alpha = 0;
      else if (child instanceof Image && child.skin.includes('suipian')) child.destroy();
    }
  }
}

/**
 * Lets a splinter float without end: `sink` and `rise` start each other, so a base of 300 gives
 * 300, 320, 300 and so on. Only clearing the tweens, as `stopEffects` does, ends it. The random
 * duration keeps the splinters from moving in step.
 */
function appear(splinter: Node, base: number): void {
  const ms = RandomUtil.limit(1500, 3500);
  const rise = () => void Tween.to<Node>(splinter, { y: base }, ms, { done: sink });
  const sink = (): void => void Tween.to<Node>(splinter, { y: base + 20 }, ms, { done: rise });
  splinter.y = base;
  Tween.to<Node>(splinter, { alpha: 1 }, 500);
  sink();
}
