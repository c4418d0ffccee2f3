import { lookDetail } from '../common/goods/lookDetail';
import { FormEffect } from '../core/screens/FormEffect';
import { UIUtil } from '../core/screens/UIUtil';
import { cover } from '../core/screens/cover';
import { ImageQuery } from '../core/tables/ImageQuery';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { Particles } from '../engine/Particles';
import { sound } from '../engine/Sound';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { QuickDrawElementDTO } from '../net/answers/card';
import { backOf, TURN_SOUND } from './DrawnCards';
import { glowOf, isRare } from './glow';
import { draw_card_show_one_cardUI } from './ui/draw_card_show_one_cardUI';

export const LIGHTS = 'res/spine/form/draw_card/card_bg.sk';

/** Petals that burst out of the light behind the card, and then a few that fall. */
const petals = {
  texture: 'chuyouNew/heroFoster/draw_card_new/petal.png',
  rotation: [0, 360],
  spin: [-160, 160],
  size: [0.4, 1.5],
  alpha: [0, 1, 1, 0.9, 0],
} as const;
const burstPetals = {
  ...petals,
  rate: 260,
  area: [640, 160, 280, 400],
  life: [2200, 4200],
  speed: [120, 520],
  direction: [0, 360],
  gravity: [0, 34],
} as const;
const fallingPetals = { ...petals, rate: 3, area: [0, -20, 1560, 10], life: [7000, 9000], speed: [60, 120], direction: [60, 110] } as const;

/** y of the mask when it shows the whole card, and when it still hides the card with its ornaments. */
const [OVER, ABOVE] = [710, -90];

/** One drawn card, as large as the stage allows. Event: `close` when the player closes the card. */
export class DrawCardShowOneCard extends draw_card_show_one_cardUI {
  static get Instance(): DrawCardShowOneCard {
    return (this.mInstance ??= new DrawCardShowOneCard());
  }
  private static mInstance?: DrawCardShowOneCard;

  private card?: QuickDrawElementDTO | undefined;
  private readonly burst = this.box_burst.addChild(new Particles(burstPetals));
  private readonly falling = this.box_petals.addChild(new Particles(fallingPetals));

  constructor() {
    super('DrawCardShowOneCard');
    cover(this.box_effect, this.img_hall);
    this.img_card_bg.on('click', this, () => this.card && lookDetail.Instance.initCard(this.card.id));
    this.lbl_click_mask.on('click', this, this.close);
  }

  /** With `flash` the card appears out of white light, otherwise it is uncovered from its upper edge. */
  init(card: QuickDrawElementDTO, flash: boolean, parent: Node): void {
    this.removeSelf();
    parent.addChild(this);
    this.card = card;
    this.img_card.skin = ImageQuery.QuerySBigCardImg(card.id);
    this.img_frame.skin = `cards/frame_${card.cardQuality}.png`;
    this.img_card_quality.skin = ImageQuery.QueryCardQualityImg(card.cardQuality);
    this.img_new.visible = card.isNewCard === 1;
    this.img_card_bg.skin = backOf(card.cardQuality);
    glowOf(this.ani_card, 'face', card.cardQuality);
    clock.frameOnce(5, this, this.showClock);
    FormEffect.enterForm(this.main);
    this.lbl_click_mask.visible = this.lbl_card_effect.visible = false;
    this.img_hall.visible = this.img_light.visible = isRare(card.cardQuality);
    if (flash) this.flash();
    else this.uncover();
  }

  protected override clearData(): void {
    super.clearData();
    this.card = undefined;
    FormEffect.halt(this.main);
    for (const node of [this.card_mask, this.lbl_card_effect, this.box_card]) Tween.clearAll(node);
    for (const cloud of [this.burst, this.falling]) cloud.clear();
    Object.assign(this.box_card, { scaleX: 1, skewY: 0 });
    this.mouseEnabled = this.visible = true;
    this.img_card.skin = this.img_frame.skin = '';
    this.ani_card.clear();
    this.box_effect.destroyChildren();
  }

  /** Shows the turning astronomical clock behind the card. */
  private showClock(): void {
    const figure = UIUtil.createSkeleton(LIGHTS, this.box_effect);
    if (!figure) return;
    figure.pos(780, 360).play('clock');
    Tween.from(figure, { alpha: 0 }, 300);
  }

  private uncover(): void {
    const { card_mask } = this;
    this.visible = false;
    card_mask.y = ABOVE;
    clock.once(2200, this, () => {
      this.visible = this.lbl_click_mask.visible = true;
      this.appear();
    });
    Tween.to(card_mask, { y: OVER }, 300, { delay: 2400 });
  }

  private flash(): void {
    const { lbl_card_effect, box_card } = this;
    this.card_mask.y = OVER;
    lbl_card_effect.visible = true;
    lbl_card_effect.alpha = 1;
    clock.once(500, this, this.appear);
    // Begins with the card turned away, so that it is still turning when the white light fades.
    Object.assign(box_card, { scaleX: 0.1, skewY: -24 });
    Tween.to(box_card, { scaleX: 1, skewY: 0 }, 900, { delay: 500, ease: 'cubicOut' });
    const done = () => {
      lbl_card_effect.visible = false;
      this.lbl_click_mask.visible = true;
    };
    Tween.to(lbl_card_effect, { alpha: 0 }, 1000, { delay: 500, done });
  }

  private appear(): void {
    sound.playEffect(TURN_SOUND);
    if (!this.img_hall.visible) return;
    for (const cloud of [this.burst, this.falling]) {
      cloud.start();
      cloud.play();
    }
    clock.once(200, this.burst, this.burst.rest);
  }

  private close(): void {
    this.mouseEnabled = false;
    stage.pointers.taps.ignoreSecond();
    Tween.to(this.main, { alpha: 0 }, 300, { replace: true, done: () => this.removeSelf() });
    this.event('close');
  }
}
