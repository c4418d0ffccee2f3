import { CardQuality } from '../core/ids/CardQuality';
import { enableLater, enableNow } from '../core/screens/enableLater';
import { ImageQuery } from '../core/tables/ImageQuery';
import { clock } from '../engine/Clock';
import { loader } from '../engine/Loader';
import { sound } from '../engine/Sound';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { lookDetail } from '../common/goods/lookDetail';
import type { QuickDrawElementDTO } from '../net/answers/card';
import { glowOf, isRare } from './glow';
import type { draw_card_newUI, Slot } from './ui/draw_card_newUI';

const CENTRE = { x: 780, y: 360 };
const HALF_TURN = 250;
const FADE = 300;

export const TURN_SOUND = 'res/sound/draw_card/fanpai.wav';

/** The ten cards of a draw. They lie face down until the player turns them, one by one or all at once. */
export class DrawnCards {
  private readonly slots: readonly Slot[];
  private readonly m_arrPoint: readonly { x: number; y: number }[];
  /** The drawn card of each slot. */
  private drawn: readonly QuickDrawElementDTO[] = [];
  private readonly turning = new Set<Slot>();
  private readonly turned = new Set<Slot>();

  /** `reveal` shows a rare card in large. */
  constructor(
    private readonly view: draw_card_newUI,
    private readonly reveal: (card: QuickDrawElementDTO) => void,
  ) {
    const { box_0, box_1, box_2, box_3, box_4, box_5, box_6, box_7, box_8, box_9 } = view;
    this.slots = [box_0, box_1, box_2, box_3, box_4, box_5, box_6, box_7, box_8, box_9];
    this.m_arrPoint = this.slots.map(({ x, y }) => ({ x, y }));
    for (const slot of this.slots) slot.on('click', this, this.cardBoxClickHandle, slot);
    view.btn_show_all.on('click', this, this.btnShowAllHandle);
  }

  get areAllTurned(): boolean {
    return this.drawn.every((_, i) => this.turned.has(this.slots[i]!));
  }

  /** Puts the cards of a new draw face down into their slots, still invisible in the middle of the stage. */
  setCards(drawn: readonly QuickDrawElementDTO[]): void {
    this.clear();
    this.drawn = drawn.slice(0, this.slots.length);
    // loads the faces ahead, since the player can turn the cards in three seconds
    this.view.load(this.drawn.map(({ id }) => ImageQuery.QueryCardItemImg(id)));
    for (const [i, { cardQuality }] of this.drawn.entries()) {
      const slot = this.slots[i]!;
      slot.img_bg.skin = backOf(cardQuality);
      glowOf(slot.ani_card_bg, 'back', cardQuality);
      slot.visible = true;
    }
    this.view.btn_show_all.visible = drawn.length > 0;
  }

  /** Moves all cards to their places. Then they can be tapped. */
  showCardEff(arrived?: () => void): void {
    for (const [i, slot] of this.slots.entries()) {
      const done = () => {
        for (const each of this.slots) each.mouseEnabled = undefined;
        arrived?.();
      };
      const isLast = slot === this.slots.at(-1);
      Tween.to(slot, { ...this.m_arrPoint[i]!, alpha: 1 }, 400, { ease: 'strongOut', delay: 100 * i, ...(isLast && { done }) });
    }
  }

  clear(): void {
    const { btn_show_all, box_card } = this.view;
    enableNow(btn_show_all);
    Tween.clearAll(box_card);
    // otherwise the pictures of many draws would fill the memory
    for (const { id } of this.drawn) loader.clearRes(ImageQuery.QueryCardItemImg(id));
    this.drawn = [];
    this.turning.clear();
    this.turned.clear();
    for (const slot of this.slots) {
      Tween.clearAll(slot);
      Object.assign(slot, { ...CENTRE, alpha: 0, scale: 1, skewY: 0, mouseEnabled: false, visible: false });
      slot.img_card.off('loaded', this, this.uncover);
      slot.img_card.skin = slot.img_frame.skin = '';
      slot.img_bg.visible = true;
      slot.img_new.visible = slot.img_card_quality.visible = false;
      for (const light of [slot.ani_card, slot.ani_card_bg]) {
        light.clear();
        light.visible = false;
      }
    }
  }

  private cardBoxClickHandle(slot: Slot): void {
    const card = this.drawn[this.slots.indexOf(slot)];
    if (!card) return;
    if (this.turned.has(slot)) lookDetail.Instance.initCard(card.id, card.type);
    else if (isRare(card.cardQuality)) {
      this.reveal(card);
      Tween.to(this.view.box_card, { alpha: 0 }, FADE, { replace: true, done: () => this.refreshOneCard(slot, card) });
    } else this.showOneCardEff(slot, card);
  }

  private btnShowAllHandle(): void {
    const { btn_show_all, box_card } = this.view;
    enableLater(btn_show_all, 1000);
    stage.pointers.taps.awaitPause(box_card); // the button hides while the cards turn, and quick taps in its place would close them unseen
    for (const [i, card] of this.drawn.entries()) {
      const slot = this.slots[i]!;
      if (!this.turned.has(slot)) this.showOneCardEff(slot, card);
    }
  }

  /** Turns a card about its vertical axis. The sides change when only the edge can be seen. Cards on the way to their place turn too. */
  private showOneCardEff(slot: Slot, card: QuickDrawElementDTO): void {
    if (this.turning.has(slot)) return;
    this.turning.add(slot);
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would show the card in large, or close all cards
    const show = () => {
      this.refreshOneCard(slot, card);
      slot.skewY = 270;
      Tween.to(slot, { skewY: 360 }, HALF_TURN, { done: () => (slot.skewY = 0) });
    };
    Tween.to(slot, { skewY: 90 }, HALF_TURN, { done: show });
  }

  private refreshOneCard(slot: Slot, { id, cardQuality, isNewCard }: QuickDrawElementDTO): void {
    this.turned.add(slot);
    slot.img_card.skin = ImageQuery.QueryCardItemImg(id);
    if (slot.img_card.texture) this.uncover(slot, cardQuality);
    else slot.img_card.once('loaded', this, this.uncover, slot, cardQuality);
    slot.img_card_quality.skin = ImageQuery.QueryCardQualityImg(cardQuality);
    slot.img_card_quality.visible = true;
    slot.img_new.visible = isNewCard === 1;
    glowOf(slot.ani_card, 'face', cardQuality);
    glowOf(slot.ani_card_bg, 'back', 0);
    this.view.btn_show_all.visible = !this.areAllTurned;
    // Once for all cards that turn at the same time: ten equal sounds in one moment would be a bang.
    if (!isRare(cardQuality)) clock.callLater(this, this.playTurn);
  }

  private playTurn(): void {
    sound.playEffect(TURN_SOUND);
  }

  /** Hides the back of a card when the picture of its face is loaded. */
  private uncover(slot: Slot, quality: number): void {
    slot.img_frame.skin = `cards/frame_${quality}.png`;
    slot.img_bg.visible = false;
  }
}

/** The picture for the back of a card. N shares the one of R, and SP the one of SSR. */
export const backOf = (quality: number): string =>
  `chuyouNew/heroFoster/draw_card_new/quality_${Math.min(Math.max(quality, CardQuality.R), CardQuality.SSR)}.png`;
