import { AskSpendGoodBox } from '../common/spending/AskSpendGoodBox';
import { Capital } from '../common/spending/Capital';
import { Help } from '../common/guide/Help';
import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { EventManager } from '../core/EventManager';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { mainRoom } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { UIUtil } from '../core/screens/UIUtil';
import { cover } from '../core/screens/cover';
import { ownMusic } from '../core/sound/ownMusic';
import { SoundManager } from '../core/sound/SoundManager';
import { clock } from '../engine/Clock';
import { loader, type FileItem } from '../engine/Loader';
import { sound } from '../engine/Sound';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { DrawDTO, DrawTaskDTO } from '../net/answers/card';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { noteAnswer, unanswered } from '../net/unanswered';
import { UserDataReload } from '../net/UserDataReload';
import { DrawCardShowOneCard, LIGHTS } from './DrawCardShowOneCard';
import { DrawnCards, TURN_SOUND } from './DrawnCards';
import { releaseGlows } from './glow';
import { draw_card_newUI } from './ui/draw_card_newUI';

const folder = 'chuyouNew/heroFoster/draw_card_new';
const START = 'res/spine/form/draw_card/draw_card_start.sk';
/** Milliseconds until the flash of that animation covers the stage. */
const FLASH = 2000;
const DRAW_SOUND = 'res/sound/draw_card/chouka.wav';
const SWITCH_SOUND = 'res/sound/draw_card/qiehuan.wav';
/** The card pools: 0 for all heroes, the others for one hero each. */
const POOLS = [0, 1, 2, 3, 4];
const TICKET = { type: GoodsType.DRAW_MATERIAL, id: 530001 };
/** Values of the server's `num` for drawing one card and ten cards. */
const [ONE, TEN] = [1, 2];

const filesOf = (skeleton: string): (string | FileItem)[] => [{ url: skeleton, type: 'buffer' }, skeleton.replace('.sk', '.png')];

/** Drawing oath cards from a pool. The server decides which cards the player gets. */
export class DrawCardNew extends draw_card_newUI {
  static get Instance(): DrawCardNew {
    return (this.mInstance ??= new DrawCardNew());
  }
  private static mInstance?: DrawCardNew;

  private m_draw_card_personId = 0;
  /** Id of the next draw. A request that is repeated with the same id, after a lost answer, draws only once. */
  private m_sTaskId = '';
  private readonly cards = new DrawnCards(this, card => DrawCardShowOneCard.Instance.init(card, true, this.box_show_one_card));

  constructor() {
    super('DrawCardNew');
    ownMusic(this, SoundManager.playCardMusic);
    cover(this.box_effect);
    this.btn_close.on('click', this, this.closeLayer);
    this.btn_one_draw.on('click', this, this.drawOneCardHandler);
    this.btn_auto_draw.on('click', this, this.autoDrawCardHandler);
    this.img_last_type.on('click', this, this.cardTypeClickHandle, -1);
    this.img_next_type.on('click', this, this.cardTypeClickHandle, 1);
    this.img_rate.on('click', this, this.rateClickHandle);
    this.lbl_close_card_box.on('click', this, this.closeCardBoxHandle);
    this.list_draw_type.clickHandler = () => this.cardTypeClickHandle(1);
    this.list_draw_type.renderHandler = (cell, index) => (cell.img_icon.skin = `${folder}/card_type_${index}.png`);
    DrawCardShowOneCard.Instance.on('close', this, this.showCardMain);
  }

  override get files(): readonly (string | FileItem)[] {
    return [
      ...super.files,
      ...DrawCardShowOneCard.Instance.files,
      ...filesOf(LIGHTS),
      ...filesOf(START),
      DRAW_SOUND,
      SWITCH_SOUND,
      TURN_SOUND,
    ];
  }

  init(): void {
    this.reset(); // the screen may be open already
    this.img_get_ssr.visible = this.fist_8.visible = false;
    this.list_draw_type.array = POOLS;
    this.showPool(unanswered('lotteryDrawNew')?.personId ?? 0);
    this.enter();
    UserDataReload.reloadUserInfoByNet();
    this.btn_box.mouseEnabled = false;
    this.cards.showCardEff(() => (this.btn_box.mouseEnabled = undefined));
    new Capital().showCapital([GoodsType.DRAW_MATERIAL], this);
    this.showMenu(true);
    Help.Instance.nextStep(HelpID.draw_card_ex);
    this.initDrawCard();
    UIUtil.createSkeleton(LIGHTS, this.box_anim)?.pos(780, 360).play('lizi');
  }

  /** Shows the menu or the ten drawn cards again, when the player has closed a single card. */
  showCardMain(): void {
    this.showMenu(true);
    if (this.box_card.visible) return void Tween.to(this.box_card, { alpha: 1 }, 300, { replace: true });
    const done = () => {
      this.box_effect.visible = false;
      EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [TICKET.type]);
    };
    Tween.to(this.box_effect, { alpha: 0 }, 300, { replace: true, done });
  }

  closeLayer(): void {
    FormEffect.exitForm(this.main, () => this.removeSelf());
    Help.Instance.nextStep(HelpID.draw_card_ex);
    const room = mainRoom();
    if (room?.displayed) room.checkHelp();
  }

  protected override clearData(): void {
    super.clearData();
    this.reset();
  }

  protected override clearRes(): void {
    super.clearRes();
    releaseGlows();
    for (const skeleton of [LIGHTS, START]) UIUtil.clearTemplet(skeleton);
    loader.clearTextureRes('res/ani/chuyouNew/heroFoster/draw_card_new.atlas');
  }

  private reset(): void {
    clock.clearAll(this);
    for (const node of [this.img_draw_type_bg, this.box_effect, this.main]) FormEffect.halt(node);
    this.cards.clear();
    this.box_card.visible = this.box_effect.visible = this.box_star_draw_eff.visible = false;
    for (const box of [this.box_anim, this.box_star_draw_eff]) box.destroyChildren();
    DrawCardShowOneCard.Instance.removeSelf();
  }

  private showMenu(visible: boolean): void {
    for (const part of [this.btn_close, this.btn_rule, this.child('Capital')]) if (part) part.visible = visible;
  }

  // Pools

  private showPool(pool: number): void {
    const { img_draw_type_bg } = this;
    this.m_draw_card_personId = pool;
    this.m_sTaskId = '';
    this.list_draw_type.scrollTo(pool);
    img_draw_type_bg.skin = `${folder}/draw_bg_${pool}.png`;
    img_draw_type_bg.alpha = 0;
    Tween.to(img_draw_type_bg, { alpha: 1 }, 500, { delay: 160, replace: true });
  }

  private cardTypeClickHandle(step: number): void {
    if (!this.btn_close.visible) return; // a draw is under way
    this.showPool((this.m_draw_card_personId + step + POOLS.length) % POOLS.length);
    this.initDrawCard();
    this.getStarDrawEff('qiehuan', SWITCH_SOUND);
  }

  private rateClickHandle(): void {
    openForm(FormID.CARD_PREVIEW, this.m_draw_card_personId);
  }

  /** Gets the id of the next draw from the server. */
  private initDrawCard(known?: () => void): void {
    const success = ({ taskId, getSRCount, isGetTenDrawDiscount, showThirtyDrawSSR }: DrawTaskDTO) => {
      this.m_sTaskId = taskId;
      if (getSRCount) this.lbl_sr_count.text = `${getSRCount}`;
      this.fist_8.visible = isGetTenDrawDiscount;
      this.img_get_ssr.visible = showThirtyDrawSSR;
      const lost = unanswered('lotteryDrawNew', { personId: this.m_draw_card_personId });
      if (lost && lost.taskId !== taskId) this.showLostDraw(lost);
      else known?.();
    };
    NetDao.queryLotteryDrawTaskId({ personId: this.m_draw_card_personId }, { success, fail: () => this.showMenu(true) });
  }

  // Drawing

  /** Shows the cards of a draw that was paid, but whose answer was lost before the player left the screen. */
  private showLostDraw({ taskId, num }: { taskId: string; num: number }): void {
    this.m_sTaskId = taskId;
    this.btn_box.mouseEnabled = undefined; // the new cards end the movement that enables the buttons
    this.showMenu(false);
    this.send(num);
  }

  private drawOneCardHandler(): void {
    this.drawCardHandle(ONE, 1);
  }

  private autoDrawCardHandler(): void {
    this.drawCardHandle(TEN, this.fist_8.visible ? 8 : 10);
  }

  private drawCardHandle(num: number, tickets: number): void {
    if (!this.btn_close.visible) return; // a draw is under way
    const { m_draw_card_personId: personId, m_sTaskId: taskId } = this;
    if (!unanswered('lotteryDrawNew', { personId, taskId }) && GameUtil.getDrawCardTime() < tickets) return this.checkBuyDrawNum(tickets);
    this.showMenu(false);
    if (num === TEN) Help.Instance.hide();
    if (this.m_sTaskId) this.send(num);
    else this.initDrawCard(() => this.send(num)); // without an id, a repeated request would draw twice
  }

  private send(num: number): void {
    const { m_draw_card_personId: personId, m_sTaskId: taskId } = this;
    const fail = (why: Failure): void => {
      this.showMenu(true);
      if (isRefusal(why)) this.m_sTaskId = ''; // the id is outdated when the player has drawn on another device
    };
    const done = (answer: DrawDTO): void => {
      noteAnswer('lotteryDrawNew', { personId, taskId }, true); // an earlier call for this draw may have had another `num`
      this.drawn(answer);
    };
    NetDao.lotteryDrawNew({ personId, taskId, num }, { done, fail });
  }

  private drawn(answer: DrawDTO): void {
    const { quickDrawElementDTOList: cards, addGoodFeelNum, personId, goodFeelUpgrade, mentalUpgrade } = answer;
    const [first] = cards;
    if (first && cards.length === 1) {
      this.getStarDrawEff('draw_card_start', DRAW_SOUND);
      clock.once(FLASH, this, this.showBackdrop);
      DrawCardShowOneCard.Instance.init(first, false, this.box_show_one_card);
    } else this.autoResertCard(cards);
    this.m_sTaskId = answer.nextTaskId;
    GameUtil.upDataDrawCardTime(answer.drawNum);
    this.lbl_sr_count.text = `${answer.getSRCount}`;
    this.img_get_ssr.visible = answer.showThirtyDrawSSR;
    if (cards.length > 1) this.fist_8.visible = false;
    if (addGoodFeelNum <= 0) return;
    GameUtil.updataFeelNum(addGoodFeelNum, personId);
    LevelUpPresenter.showMindFeelLevelUp(mentalUpgrade, personId, goodFeelUpgrade, addGoodFeelNum, addGoodFeelNum);
  }

  private autoResertCard(cards: DrawDTO['quickDrawElementDTOList']): void {
    this.getStarDrawEff('draw_card_start', DRAW_SOUND);
    this.cards.setCards(cards);
    clock.once(FLASH, this, () => {
      this.showBackdrop();
      this.box_card.visible = true;
      this.box_card.alpha = 1;
      this.cards.showCardEff();
    });
  }

  private showBackdrop(): void {
    Tween.clearAll(this.box_effect);
    this.box_effect.visible = true;
    this.box_effect.alpha = 1;
  }

  private closeCardBoxHandle(): void {
    if (!this.cards.areAllTurned) return;
    stage.pointers.taps.awaitPause(this); // the buttons that appear under the finger spend tickets
    this.box_card.visible = this.box_effect.visible = this.box_star_draw_eff.visible = false;
    this.cards.clear();
    this.showMenu(true);
    EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [TICKET.type]);
  }

  /** Plays an animation over everything else, with its sound. It takes all taps meanwhile. */
  private getStarDrawEff(animation: string, path: string): void {
    const { box_star_draw_eff } = this;
    sound.playEffect(path);
    box_star_draw_eff.destroyChildren();
    const figure = UIUtil.createSkeleton(START, box_star_draw_eff);
    box_star_draw_eff.visible = figure !== undefined;
    if (!figure) return;
    figure.pos(785, 360).play(animation, false);
    figure.on('stopped', this, () => {
      figure.destroy();
      box_star_draw_eff.visible = false;
    });
  }

  private checkBuyDrawNum(num: number): void {
    AskSpendGoodBox.Instance.showSpendBox('当前', '不足，请前往购买', { ...TICKET, num }, () => openForm(FormID.STORE_MAIN, 0));
  }
}
