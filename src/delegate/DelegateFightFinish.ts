import { Help } from '../common/guide/Help';
import { MentalUpGrade } from '../common/levels/MentalUpGrade';
import { goodIdOf, iconOf, isGift, type Reward } from '../common/rewards/rewards';
import { clearDots, dotEffect } from '../common/sparkles';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { LayerOrder } from '../core/ids/LayerOrder';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap, mainRoom } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';
import { sound } from '../engine/Sound';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { FightResult } from './DelegateFight';
import { delegateFightFinishUI } from './ui/delegateFightFinishUI';

type Cell = NonNullable<ReturnType<delegateFightFinishUI['list_reward']['getCell']>>;

const TITLE_Y = 179.5;
const REWARDS_X = 723;

/** The result of a fight: stars and rewards, or after a defeat the way to stronger cards. */
export class DelegateFightFinish extends delegateFightFinishUI {
  static get Instance(): DelegateFightFinish {
    return (DelegateFightFinish.mInstance ??= new DelegateFightFinish());
  }
  private static mInstance?: DelegateFightFinish;

  private readonly stars = [this.img_star_1, this.img_star_2, this.img_star_3];
  private readonly dots = { left: this.box_left, right: this.box_right };
  private m_rewardData: FightResult | undefined = undefined;
  private m_touchLock = true;
  /** Phase of the sine wave that moves the title. */
  private offsetX = 1;

  constructor() {
    super('DelegateFightFinish');
    this.zOrder = LayerOrder.DELEGATE_SHOW_REWARD;
    this.lbl_mask.on('click', this, this.closeLayer);
    this.btn_add_one.on('click', this, this.btnAddOneHandle);
    this.btn_card_level.on('click', this, this.btnCardlevelHandle);
    this.img_find_clue.on('click', this, this.findClueHandle);
    this.list_reward.renderHandler = (cell, index) => rewardUpdataHandle(cell, this.m_rewardData!.rewards[index]!);
  }

  init(result: FightResult | undefined): void {
    if (!result) return;
    const { starCount, rewards, plotId } = result;
    this.m_rewardData = result;
    stage.addChild(this);
    stage.pointers.taps.awaitPause(this); // the player may tap the skip button of the fight again
    FormEffect.enterForm(this.main, () => (this.m_touchLock = false));
    dotEffect(this.dots);
    this.playOffset(TITLE_Y);
    this.showRewards(rewards);
    sound.playEffect('res/sound/delegate/jiesuan.wav');
    this.initStar(starCount);
    this.box_succeed.visible = starCount > 0;
    this.box_faild.visible = this.box_light.gray = !starCount;
    this.img_find_clue.visible = this.tips_info.visible = !plotId;
    this.img_photos.visible = Boolean(plotId);
  }

  protected override clearData(): void {
    super.clearData();
    this.m_touchLock = true;
    FormEffect.halt(this.main);
    for (const part of [this.icon_card, this.list_reward, ...this.stars]) Tween.clearAll(part);
    clearDots(this.dots);
    this.list_reward.array = [];
    this.m_rewardData = undefined;
    loader.clearTextureRes('res/ani/chuyouNew/heroFoster/newDelegate/fightFinish.atlas');
  }

  private showRewards(rewards: readonly Reward[]): void {
    const { list_reward } = this;
    list_reward.array = [...rewards];
    list_reward.scrollTo(0);
    list_reward.x = 1360;
    Tween.to<Node>(list_reward, { x: REWARDS_X }, 1000, { ease: 'backOut', delay: 300, replace: true });
    FormEffect.showListItemAlpha(list_reward);
  }

  private playOffset(from: number): void {
    const y = from + 10 * Math.sin(this.offsetX);
    const next = () => {
      this.offsetX++;
      this.playOffset(y);
    };
    Tween.to<Node>(this.icon_card, { y }, 500, { done: next, replace: true });
  }

  /** Lets the won stars drop into their places. */
  private initStar(starCount: number): void {
    this.stars.forEach((star, i) => {
      const isWon = i < starCount;
      star.gray = !isWon;
      star.scale = isWon ? 1.2 : 0.6;
      star.alpha = 0;
      Tween.to<Node>(star, { scale: 0.6, alpha: 1 }, 200, { delay: 200 * (i + 2), replace: true });
    });
  }

  private closeLayer(): void {
    const { m_rewardData: result } = this;
    if (this.m_touchLock || !result) return;
    const { plotId, starCount, mentalUpgrade } = result;
    if (plotId && starCount) FormEntityMap.getFormEntity(FormID.PLOTMAINCHAPTER)?.updataPlotInfo(plotId, starCount);
    Help.Instance.nextStep(HelpID.plot_fight);
    MentalUpGrade.Instance.init(mentalUpgrade);
    if (mentalUpgrade) FormEntityMap.getFormEntity(FormID.DELEGATEINFOMAIN)?.levelGrown(mentalUpgrade.mentalLevel);
    this.exitForm();
  }

  override exitForm(): void {
    this.m_touchLock = true;
    FormEffect.closePopUpWindowEx(this.main, () => this.removeSelf());
  }

  private btnAddOneHandle(): void {
    const { plotId } = this.m_rewardData!;
    if (plotId) openForm(FormID.DELEGATEINFO_PLOT, plotId);
    else FormEntityMap.getFormEntity(FormID.DELEGATEINFOMAIN)?.showDelegateInfo();
    this.exitForm();
  }

  /** Closes the screens above the main room and opens the player's cards. The chapter screen stays open below. */
  private btnCardlevelHandle(): void {
    for (const id of [FormID.DELEGATEMAINNEW, FormID.DELEGATELIST, FormID.DELEGATEINFOMAIN, FormID.CHUYOUHEROFOSTER])
      if (FormEntityMap.getFormEntity(id)?.displayed) FormEntityMap.closeForm(id);
    mainRoom()?.init();
    openForm(FormID.CARDOPERATION, true);
    this.exitForm();
  }

  private findClueHandle(): void {
    openForm(FormID.DELEGATESHOWCLUE, this.m_rewardData!.starCount);
  }
}

function rewardUpdataHandle({ img_kuang, img_icon, text_num }: Cell, reward: Reward): void {
  const { type, num } = reward;
  const isThere = goodIdOf(reward) > 0;
  const isFramed = isGift(type) || type === GoodsType.USEGOODS;
  img_kuang.visible = isThere;
  img_kuang.skin = isFramed ? ImageQuery.giftBorderSkin(type) : 'commonUI/item_bg_ex.png';
  img_icon.skin = isThere ? iconOf(reward) : '';
  text_num.text = isThere ? `${type === GoodsType.GOODFEELVALUE ? '+' : ''}${num}` : '';
  text_num.color = isFramed ? '#32314a' : '#ffffff';
}
