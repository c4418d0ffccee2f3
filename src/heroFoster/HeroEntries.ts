import { CommonParams, currentHero } from '../core/CommonParams';
import { FunOpen } from '../core/FunOpen';
import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { UIUtil } from '../core/screens/UIUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import type { PersonMonthCardDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { CompanyMonthCard } from '../store/CompanyMonthCard';
import type { heroFosterUI } from './ui/heroFosterUI';

const IN_SIGHT = { right: 0, alpha: 1 };
const OUT_OF_SIGHT = { right: -250, alpha: 0 };
const LINE_HEIGHT = { short: 10, long: 630 };

interface Entry {
  button: Node;
  lock: Node;
  isOpen: () => boolean;
  /** Text key of the message for a locked button. */
  tip: string;
  open: () => void;
}

/** The column of buttons that lead on from the hero, with their locks. */
export class HeroEntries {
  private readonly buttons: readonly Entry[];
  /** The buttons in the order in which they appear, with their delays in milliseconds. */
  private readonly entrances: readonly (readonly [Node, number])[];

  constructor(
    private readonly view: heroFosterUI,
    { openDates, openGifts }: { openDates: () => void; openGifts: () => void },
  ) {
    const { btn_yuehui, btn_give_gift, btn_clothe, img_sweet_encounter, img_card, img_fell_lev } = view;
    const { btn_yuehui_lock, btn_give_gift_lock, img_lock_cloth, img_lock_sweet, img_lock_card_accompany } = view;
    this.buttons = [
      { button: btn_yuehui, lock: btn_yuehui_lock, isOpen: FunOpen.getXindongTime, tip: 'unlock_xindong_shike', open: openDates },
      { button: btn_give_gift, lock: btn_give_gift_lock, isOpen: FunOpen.getGift, tip: 'tongguan_2_2', open: openGifts },
      { button: btn_clothe, lock: img_lock_cloth, isOpen: FunOpen.getCloth, tip: 'unlock_cloth', open: () => this.clotheClickHandle() },
      {
        button: img_sweet_encounter,
        lock: img_lock_sweet,
        isOpen: FunOpen.getOuyu,
        tip: 'unlock_tianmi_yuehui',
        open: () => openForm(FormID.SWEET_ENCOUNTER),
      },
      {
        button: img_card,
        lock: img_lock_card_accompany,
        isOpen: FunOpen.getCardAccompany,
        tip: 'unlock_peiban_card',
        open: () => this.showCard(),
      },
    ];
    this.entrances = [
      [img_fell_lev, 0],
      [btn_yuehui, 100],
      [btn_clothe, 200],
      [img_sweet_encounter, 200],
      [btn_give_gift, 300],
      [img_card, 300],
    ];
    for (const { button, lock, tip, open } of this.buttons)
      button.on('click', this, () => (lock.visible ? TipDialog.showTipDialogEx(tip) : open()));
    img_fell_lev.on('click', this, () => openForm(FormID.SHOWFEELREWARD));
  }

  /** Locks or unlocks the buttons. */
  checkChoiceOpen(): void {
    for (const { button, lock, isOpen } of this.buttons) {
      const open = isOpen();
      button.alpha = open ? 1 : 0.6;
      lock.visible = !open;
    }
  }

  // Coming and going

  showRightBox(shows: boolean): void {
    const { box_right, img_line_mask, img_card } = this.view;
    for (const part of [box_right, img_line_mask]) Tween.clearAll(part);
    img_card.visible = shows;
    box_right.mouseEnabled = false;
    if (!shows) return void Tween.to(box_right, OUT_OF_SIGHT, 400, { ease: 'backInOut', done: () => this.hideRightBox() });
    Object.assign(box_right, IN_SIGHT);
    for (const [button, delay] of this.entrances) Tween.to(button, { scale: 1 }, 300, { ease: 'backOut', delay, replace: true });
    clock.once(600, this, this.takeTaps);
    Tween.to(img_line_mask, { height: LINE_HEIGHT.long }, 400);
  }

  /** Hides the column beside the stage at once, and scales its buttons to 0 for the next entrance. */
  hideRightBox(): void {
    const { box_right, img_line_mask } = this.view;
    clock.clear(this, this.takeTaps);
    Tween.clearAll(box_right);
    Tween.clearAll(img_line_mask);
    Object.assign(box_right, OUT_OF_SIGHT);
    img_line_mask.height = LINE_HEIGHT.short;
    for (const [button] of this.entrances) {
      Tween.clearAll(button);
      button.scale = 0;
    }
  }

  private takeTaps(): void {
    this.view.box_right.mouseEnabled = undefined;
  }

  // Outfits and the month card

  private clotheClickHandle(): void {
    CommonParams.GetCompanyCard = false;
    openForm(FormID.GOOD_LIST);
  }

  /** Shows the state of the hero's month card, and passes it on to `came`. */
  queryPersonMonthInfo(came?: (card: PersonMonthCardDTO) => void): void {
    const { view } = this;
    const success = (card: PersonMonthCardDTO): void => {
      view.tip_text.visible = card.leftDay > 0;
      UIUtil.showRedPoint(view.img_card, card.showMonthCardRedDot);
      came?.(card);
    };
    const alertWhenLost = came !== undefined; // otherwise the answer only updates the button, and the player doesn't wait for it
    const options = { owner: view, about: currentHero, success, alertWhenLost };
    NetDao.queryPersonShopPhoneBillByPerson({ personId: CommonParams.nMainPersonId }, options);
  }

  private showCard(): void {
    this.queryPersonMonthInfo(card => CompanyMonthCard.Instance.show(card, () => this.queryPersonMonthInfo()));
  }
}
