import { drawCardFace } from '../common/cards/drawCard';
import { DelegateJumpHelper } from '../common/DelegateJumpHelper';
import { CardQuality } from '../core/ids/CardQuality';
import { FormID } from '../core/ids/FormID';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { UIUtil } from '../core/screens/UIUtil';
import { ownMusic } from '../core/sound/ownMusic';
import { SoundManager } from '../core/sound/SoundManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { ObjectUtil } from '../core/util/ObjectUtil';
import type { Armature } from '../engine/Armature';
import { clock } from '../engine/Clock';
import { FrameAnimation } from '../engine/FrameAnimation';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';
import { sound } from '../engine/Sound';
import { Tween } from '../engine/Tween';
import type { DelegateExploreResult } from '../net/answers/delegate';
import { blurOf } from './clues';
import { currentCase } from './currentCase';
import { DelegateFightFinish } from './DelegateFightFinish';
import { delegate_fightUI } from './ui/delegate_fightUI';

/** The result of a fight from the server. `plotId` names the fight of the main story; it is empty for a step of a case. */
export interface FightResult extends DelegateExploreResult {
  plotId: string;
}

type Fighter = DelegateExploreResult['cardStateList'][number];
type CardBox = delegate_fightUI['card_0'];

const folder = 'res/spine/form/delegate';
const START = `${folder}/card_fight_start.sk`;
const END = `${folder}/card_fight_end.sk`;
const FRAMES = 'card_fight';
/** The x position that centres the row of cards on the stage. */
const CENTRE = (1560 - 992) / 2;
const CARD = 198;
/** Longest wait for the pictures of the result, in milliseconds. */
const PATIENCE = 3000;

/** Positions of a card's mask: below the card, over it, and turned round above it. */
const COVERED = { x: -88, y: 520, rotation: 0 };
const BARE = { x: -88, y: -190, rotation: 0 };
const TURNED = { x: 332, y: 620, rotation: 180 };
const GONE = { y: -82 };

/** Replays a fight that the server has scored: each card of the team steps forward and adds its score. */
export class DelegateFight extends delegate_fightUI {
  static get Instance(): DelegateFight {
    return (DelegateFight.mInstance ??= new DelegateFight());
  }
  private static mInstance?: DelegateFight;

  private readonly boxes = [this.card_0, this.card_1, this.card_2, this.card_3, this.card_4];
  private readonly m_card_pos = this.boxes.map(({ centerX }) => centerX);
  private m_fightCardData: FightResult | undefined = undefined;
  /** The cards that have not added their score yet. */
  private m_cardData: Fighter[] = [];
  private m_nTarScore = 0;
  private isLeaving = false;

  constructor() {
    super('DelegateFight');
    ownMusic(this, SoundManager.playFightMusic);
  }

  override get files() {
    return [...super.files, 'cards/frame_1.png', ImageQuery.QueryCardQualityImg(CardQuality.N)];
  }

  init(result: FightResult | undefined): void {
    if (!result) return;
    this.enter();
    this.initMenuList(result);
  }

  /** Continues to the result, also when the player skips the fight. */
  override exitForm(): void {
    const { m_fightCardData: result } = this;
    if (!this.displayed || !result || this.isLeaving) return;
    this.isLeaving = true;
    this.btn_back.mouseEnabled = false;
    const finish = DelegateFightFinish.Instance;
    const done = (): void => {
      if (!this.displayed) return releaseFinish(); // the player has logged out meanwhile
      finish.init(ObjectUtil.copy(result));
      FormEffect.exitForm(this.main, () => this.leave(result));
    };
    // The result shows even if another screen has opened meanwhile.
    loader.load(finish.files, { group: finish.name, patience: PATIENCE, done });
  }

  protected override clearData(): void {
    super.clearData();
    this.m_fightCardData = undefined;
    this.m_cardData = [];
    this.m_nTarScore = 0;
    this.isLeaving = false;
    this.btn_back.mouseEnabled = true;
    this.box_sk.destroyChildren();
    for (const figure of [START, END]) UIUtil.clearTemplet(figure);
    this.anim_card_hide.offAll('complete');
    this.anim_card_hide.clear();
    this.anim_card_hide.visible = this.img_watch_light.visible = false;
    FrameAnimation.clearCache(FRAMES);
    const { pro_score, img_perfect, img_watch, img_watch_light, img_score_num_bg, box_card, boxes, lbl_report } = this;
    for (const part of [pro_score, img_perfect, img_watch, img_watch_light, img_score_num_bg, box_card, lbl_report]) FormEffect.halt(part);
    pro_score.value = img_perfect.alpha = img_score_num_bg.alpha = lbl_report.alpha = 0;
    img_watch.scale = 1;
    box_card.x = CENTRE;
    boxes.forEach((box, i) => {
      FormEffect.halt(box);
      FormEffect.halt(box.img_mask);
      Object.assign(box, { centerX: this.m_card_pos[i], visible: false });
      box.img_card.skin = '';
    });
    loader.clearTextureRes('res/ani/chuyouNew/heroFoster/newDelegate/fight.atlas');
    if (!DelegateFightFinish.Instance.displayed) releaseFinish();
  }

  private leave({ starCount, plotId }: FightResult): void {
    if (starCount > 0 && !plotId) FormEntityMap.getFormEntity(FormID.DELEGATEINFOMAIN)?.updateFinish(starCount);
    this.removeSelf();
  }

  private initMenuList(result: FightResult): void {
    this.m_fightCardData = result;
    this.m_cardData = [...result.cardStateList];
    this.addScore(0);
    clock.once(1000, this, this.initCard);
    this.initCardAnimStart();
  }

  private initCardAnimStart(): void {
    UIUtil.createAsynSkeleton(START, figure => {
      if (!this.displayed) return figure.destroy();
      this.perform(figure);
      sound.playEffect('res/sound/delegate/fanshu.wav');
    });
  }

  /** Places a figure, whose origin is its middle, in the middle of the stage. */
  private perform(figure: Armature): void {
    const { box_sk } = this;
    box_sk.addChild(figure).pos(box_sk.width / 2, box_sk.height / 2);
    figure.play(0, false);
  }

  /** Shows the team side by side. */
  private initCard(): void {
    const { length } = this.m_cardData;
    if (!length) return this.initCardAnimEnd(); // the answer has no cards
    const isAlone = length === 1;
    const row = isAlone ? [this.card_2] : this.boxes.slice(0, length);
    row.forEach((box, i) => refreshOneCard(box, this.m_cardData[i]!));
    this.box_card.x = isAlone ? CENTRE : (1560 - CARD * length) / 2;
    sound.playEffect('res/sound/delegate/card_show.wav');
    clock.once(500, this, isAlone ? this.playOneCardAddScore : this.playCardAddScore);
  }

  private playOneCardAddScore(): void {
    this.stepForward(this.card_2);
  }

  private playCardAddScore(): void {
    const [first, ...others] = this.boxes;
    this.stepForward(first!);
    Tween.to<Node>(this.box_card, { x: CENTRE }, 300, { delay: 300 });
    for (const box of others) Tween.to<Node>(box, { centerX: box.centerX + 1000, alpha: 0 }, 500, { delay: 300 });
  }

  private stepForward(box: CardBox): void {
    light(box);
    const toTheMiddle = () => Tween.to<Node>(box, { centerX: 0 }, 300, { done: () => this.showAddScore(box) });
    Tween.to<Node>(box, { scale: 1 }, 300, { done: toTheMiddle });
  }

  /** Brings the next card in from the right. */
  private showOneCard(): void {
    const { card_0 } = this;
    showFighter(card_0, this.m_cardData[0]!);
    light(card_0);
    Object.assign(card_0, { centerX: 800, scale: 0.7, alpha: 0, visible: true });
    Object.assign(card_0.img_mask, TURNED);
    const grow = () => Tween.to<Node>(card_0, { scale: 1 }, 200, { done: () => this.showAddScore(card_0) });
    Tween.to<Node>(card_0, { centerX: 0, alpha: 1 }, 300, { done: grow });
  }

  /** Adds the score of a card and lets the card dissolve. */
  private showAddScore(box: CardBox): void {
    const { ratiocinationCount: score } = this.m_cardData.shift()!;
    this.showBadge(score);
    Object.assign(box.img_mask, TURNED);
    Tween.to<Node>(box.img_mask, GONE, 1500);
    clock.once(100, this, this.playHiding);
    clock.once(1500, this, this.addScore, score);
  }

  private showBadge(score: number): void {
    const { img_score_num_bg: badge } = this;
    this.font_score_num.value = `+${score}`;
    badge.centerY = 350;
    Tween.to<Node>(badge, { centerY: 290, alpha: 1 }, 300, { replace: true });
    Tween.to<Node>(badge, { centerY: 250, alpha: 0 }, 200, { delay: 700 });
  }

  private playHiding(): void {
    const { anim_card_hide } = this;
    anim_card_hide.visible = true;
    anim_card_hide.once('complete', this, this.hidden);
    anim_card_hide.loadImages(DelegateJumpHelper.getFightCardAnimEx(), FRAMES).play(0, false);
    sound.playEffect('res/sound/delegate/card_hide.wav');
  }

  private hidden(): void {
    this.anim_card_hide.visible = false;
    if (this.m_cardData.length) this.showOneCard();
    else this.initCardAnimEnd();
  }

  private addScore(score: number): void {
    const numbers = this.m_fightCardData?.exploreLevelNum.split(',').map(Number) ?? [];
    if (numbers.length !== 3 || !numbers.every(Number.isInteger)) return;
    const [one, two, perfect] = numbers as [number, number, number];
    this.m_nTarScore += score;
    this.lbl_score_pro.text = `${this.m_nTarScore}/${one}`; // the score for the first star
    const ratio = perfect ? this.m_nTarScore / perfect : 0;
    FormEffect.showProgressBar(this.pro_score, ratio);
    if (ratio >= 1 && !this.img_perfect.alpha) {
      Tween.to<Node>(this.img_perfect, { alpha: 1 }, 300);
      this.playWatchLightEffec();
    }
    if (perfect) {
      this.img_one_star.x = (this.box_pro.width * one) / perfect;
      this.img_two_star.x = (this.box_pro.width * two) / perfect;
    }
    this.pulse();
  }

  private pulse(): void {
    const { img_watch } = this;
    img_watch.scale = 1;
    const shrink = () => Tween.to<Node>(img_watch, { scale: 1 }, 50);
    Tween.to<Node>(img_watch, { scale: 1.2 }, 50, { replace: true, done: shrink });
  }

  private playWatchLightEffec(): void {
    const { img_watch_light } = this;
    Object.assign(img_watch_light, { visible: true, alpha: 1, scale: 1 });
    Tween.to<Node>(img_watch_light, { scale: 1.5, alpha: 0 }, 600, { done: () => this.playWatchLightEffec() });
  }

  /** Writes the clue or the scores onto the sheet of the last animation. */
  private writeReport(): void {
    const { lbl_report, m_fightCardData: result } = this;
    const isCase = !result!.plotId && result!.starCount > 0;
    const clue = `new_delegate_clue_info_${currentCase.key()}_${currentCase.order}`;
    lbl_report.text = isCase ? StringUtil.UtilText(clue) : scoresOf(result!);
    lbl_report.blur = isCase ? blurOf(result!.starCount) : 0;
    Tween.to<Node>(lbl_report, { alpha: 1 }, 400, { delay: 700 });
    clock.once(5700, this, () => Tween.to<Node>(lbl_report, { alpha: 0 }, 400, { replace: true }));
  }

  private initCardAnimEnd(): void {
    const { files, name: group } = DelegateFightFinish.Instance;
    loader.load(files, { group }); // so that the result shows at once
    const show = (figure: ReturnType<typeof UIUtil.getSkeleton>) => {
      if (!figure) return this.exitForm();
      if (!this.displayed) return figure.destroy();
      this.box_sk.destroyChildren();
      figure.once('stopped', this, this.exitForm);
      this.perform(figure);
      this.writeReport();
    };
    UIUtil.createAsynSkeleton(END, show, { failed: () => this.exitForm() });
    clock.once(4500, this, () => sound.playEffect('res/sound/delegate/gaizhang.wav'));
  }
}

/** The text about a fight: its subject, the score of each card and the sum. */
function scoresOf({ plotId, cardStateList: team }: FightResult): string {
  const sum = team.reduce((score, { ratiocinationCount }) => score + ratiocinationCount, 0);
  const parts = team.map(({ cardId, ratiocinationCount }) => `${StringUtil.QuyeryCardName(cardId)}　+${ratiocinationCount}`);
  return [...(plotId ? [StringUtil.UtilText(`delegate_info_plot_${plotId}`)] : []), ...parts, `推理评分：${sum}`].join('\n');
}

const releaseFinish = (): void => loader.clearResByGroup(DelegateFightFinish.Instance.name);

function showFighter(box: CardBox, card: Fighter): void {
  drawCardFace(box, card);
  box.img_quality.skin = ImageQuery.QueryCardQualityImg(card.cardQuality);
}

/** Uncovers a card from bottom to top. */
function refreshOneCard(box: CardBox, card: Fighter): void {
  showFighter(box, card);
  Object.assign(box, { scale: 0.7, alpha: 1, visible: true });
  box.img_white_light.visible = true;
  box.img_light.visible = false;
  Object.assign(box.img_mask, COVERED);
  Tween.to<Node>(box.img_mask, { y: BARE.y }, 300, { delay: 30 });
}

function light({ img_light, img_white_light }: CardBox): void {
  img_light.visible = true;
  img_white_light.visible = false;
}
