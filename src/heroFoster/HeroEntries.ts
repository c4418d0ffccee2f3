import { Help } from '../common/guide/Help';
import { LoadResource } from '../common/LoadResource';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { UIUtil } from '../core/screens/UIUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import type { FileItem } from '../engine/Loader';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import type { PersonMonthCardDTO } from '../net/answers/accompany';
import type { InteractRedDotDTO } from '../net/answers/redDot';
import { alertIfLost } from '../net/alertIfLost';
import { NetDao } from '../net/NetDao';
import { CompanyMonthCard } from '../store/CompanyMonthCard';
import { HeroTouch } from './HeroTouch';

const IN_SIGHT = { right: 0, alpha: 1 };
const OUT_OF_SIGHT = { right: -250, alpha: 0 };
const LINE_HEIGHT = { short: 10, long: 630 };

const scenes = 'res/spine/scene/yuehuijiemian';
const dateFiles: readonly (string | FileItem)[] = [
  { url: `${scenes}.sk`, type: 'buffer' },
  `${scenes}.png`,
  `${scenes}2.png`,
  'res/ani/selectCG.atlas',
];

/** The buttons that lead on from the hero, with their locks and red dots. */
export class HeroEntries extends HeroTouch {
  private readonly buttons = [
    {
      button: this.btn_yuehui,
      lock: this.btn_yuehui_lock,
      isOpen: FunOpen.getXindongTime,
      tip: 'unlock_xindong_shike',
      open: () => this.appointHandle(),
    },
    {
      button: this.btn_give_gift,
      lock: this.btn_give_gift_lock,
      isOpen: FunOpen.getGift,
      tip: 'tongguan_2_2',
      open: () => openForm(FormID.GIFTBOXNEW, this.m_nMoodNum),
    },
    {
      button: this.btn_clothe,
      lock: this.img_lock_cloth,
      isOpen: FunOpen.getCloth,
      tip: 'unlock_cloth',
      open: () => this.clotheClickHandle(),
    },
    {
      button: this.img_sweet_encounter,
      lock: this.img_lock_sweet,
      isOpen: FunOpen.getOuyu,
      tip: 'unlock_tianmi_yuehui',
      open: () => openForm(FormID.SWEET_ENCOUNTER),
    },
    {
      button: this.img_card,
      lock: this.img_lock_card_accompany,
      isOpen: FunOpen.getCardAccompany,
      tip: 'unlock_peiban_card',
      open: () => this.showCard(),
    },
  ];
  /** The buttons in the order in which they appear, with their delays in milliseconds. */
  private readonly entrances: readonly (readonly [Node, number])[] = [
    [this.img_fell_lev, 0],
    [this.btn_yuehui, 100],
    [this.btn_clothe, 200],
    [this.img_sweet_encounter, 200],
    [this.btn_give_gift, 300],
    [this.img_card, 300],
  ];
  private readonly heroDots = [this.showRoleRedDot_1, this.showRoleRedDot_2, this.showRoleRedDot_3, this.showRoleRedDot_4];

  constructor(name: string) {
    super(name);
    for (const { button, lock, tip, open } of this.buttons)
      button.on('click', this, () => (lock.visible ? TipDialog.showTipDialogEx(tip) : open()));
    this.img_fell_lev.on('click', this, () => openForm(FormID.SHOWFEELREWARD));
    EventManager.on(EventName.REFRESH_FUN_OPEN, this, this.checkChoiceOpen);
  }

  protected checkChoiceOpen(): void {
    for (const { button, lock, isOpen } of this.buttons) {
      const open = isOpen();
      button.alpha = open ? 1 : 0.6;
      lock.visible = !open;
    }
  }

  // Opening and closing

  showRightBox(shows: boolean): void {
    const { box_right, img_line_mask } = this;
    for (const part of [box_right, img_line_mask]) Tween.clearAll(part);
    this.img_card.visible = shows;
    box_right.mouseEnabled = false;
    if (!shows) return void Tween.to(box_right, OUT_OF_SIGHT, 400, { ease: 'backInOut', done: () => this.hideRightBox() });
    Object.assign(box_right, IN_SIGHT);
    for (const [button, delay] of this.entrances) Tween.to(button, { scale: 1 }, 300, { ease: 'backOut', delay, replace: true });
    clock.once(600, this, this.takeTaps);
    Tween.to(img_line_mask, { height: LINE_HEIGHT.long }, 400);
  }

  private takeTaps(): void {
    this.box_right.mouseEnabled = undefined;
  }

  /** Hides the buttons beside the stage and scales them to 0 for the next entrance. */
  protected hideRightBox(): void {
    clock.clear(this, this.takeTaps);
    Tween.clearAll(this.box_right);
    Tween.clearAll(this.img_line_mask);
    Object.assign(this.box_right, OUT_OF_SIGHT);
    this.img_line_mask.height = LINE_HEIGHT.short;
    for (const [button] of this.entrances) {
      Tween.clearAll(button);
      button.scale = 0;
    }
  }

  protected override clearData(): void {
    super.clearData();
    this.hideRightBox();
  }

  // What the buttons open

  private clotheClickHandle(): void {
    CommonParams.GetCompanyCard = false;
    openForm(FormID.GOOD_LIST);
  }

  /** Opens the dates. This screen closes only when their files are loaded, so that the player stays with the hero if loading fails. */
  private appointHandle(): void {
    this.openAppointMent(() => this.removeSelf());
  }

  openAppointMent(opened?: () => void): void {
    Help.Instance.hide();
    const begin = (): void => {
      openForm(FormID.APPOINTMENT);
      opened?.();
    };
    LoadResource.Instance.init(dateFiles, '', begin);
  }

  /** Shows the state of the hero's month card, and passes it on to `came`. */
  protected queryPersonMonthInfo(came?: (card: PersonMonthCardDTO) => void): void {
    const success = (card: PersonMonthCardDTO): void => {
      this.tip_text.visible = card.leftDay > 0;
      UIUtil.showRedPoint(this.img_card, card.showMonthCardRedDot);
      came?.(card);
    };
    const fail = came && alertIfLost; // nobody waits for the answer when it only updates the entry
    NetDao.queryPersonShopPhoneBillByPerson({ personId: CommonParams.nMainPersonId }, { owner: this, about: currentHero, success, fail });
  }

  private showCard(): void {
    this.queryPersonMonthInfo(card => CompanyMonthCard.Instance.show(card, () => this.queryPersonMonthInfo()));
  }

  // Red dots

  protected redDotHandler(): void {
    if (CommonParams.GetCompanyCard) UIUtil.showRedPoint(this.btn_clothe, true);
    NetDao.queryInteractRedDot({ owner: this, success: this.redDotsCame });
  }

  private redDotsCame({ redDotInteractDTOList, hasMsg }: InteractRedDotDTO): void {
    for (const { personId, ...row } of redDotInteractDTOList) {
      if (personId === CommonParams.nMainPersonId) {
        row.showDecorateRedDot &&= !this.img_lock_cloth.visible;
        row.showAccompanyRewardRedDot &&= !this.img_lock_card_accompany.visible;
        UIUtil.showRedPoint(this.btn_give_gift, row.showGiveGiftRedDot);
        UIUtil.showRedPoint(this.btn_clothe, CommonParams.GetCompanyCard || row.showDecorateRedDot);
        UIUtil.showRedPoint(this.img_fell_lev, row.showLevelRewardRedDot);
        UIUtil.showRedPoint(this.img_card, row.showAccompanyRewardRedDot);
      }
      const dot = this.heroDots[personId - 1];
      if (dot) dot.visible = Object.values(row).includes(true);
    }
    this.showChangeRedDot.visible = hasMsg;
  }

  protected refreshRedPoint(id: FormID, shows: boolean): void {
    if (id === FormID.SHOWFEELREWARD) UIUtil.showRedPoint(this.img_fell_lev, shows);
    if (id !== FormID.GIFTBOXNEW) return;
    UIUtil.showRedPoint(this.btn_give_gift, shows);
    if (!shows) this.redDotHandler();
  }
}
