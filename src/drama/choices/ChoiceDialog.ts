import { UserPlotData } from '../../common/plot/UserPlotData';
import { CommonParams } from '../../core/CommonParams';
import { EventManager } from '../../core/EventManager';
import { FrameAnimUtil } from '../../core/figures/FrameAnimUtil';
import { GameUtil } from '../../core/GameUtil';
import { EventName } from '../../core/ids/EventName';
import { GoodsType } from '../../core/ids/GoodsType';
import { HandlerRegistry } from '../../core/screens/HandlerRegistry';
import { SoundManager } from '../../core/sound/SoundManager';
import { StringUtil } from '../../core/tables/StringUtil';
import { AskBox } from '../../core/tips/AskBox';
import { TipDialog } from '../../core/tips/TipDialog';
import type { Button } from '../../engine/Button';
import { clock } from '../../engine/Clock';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { NetDao } from '../../net/NetDao';
import { unanswered } from '../../net/unanswered';
import { ChoiceDialogUI } from '../ui/ChoiceDialogUI';
import { answersOf, arePaid, type Answer } from './answers';

/** Price in sand of time for changing an answer. */
const PRICE = 30;
/** Seconds of the time limit, and frames of the ring animation per second. */
const SECONDS = 5;
const FRAMES = 25;

/** Font size of an answer, and the widths above which it shrinks: without and with a price. */
const SIZE = 28;
const WIDTH = 480;
const BESIDE_PRICE = { inTheMiddle: 340, most: 418, padding: '0,152,0,80' };

/** Answers that the prologue offers for the places that the player has visited: the text key, and the hero whom the heroine meets there. */
const visited: Readonly<Record<string, readonly [key: string, hero: number]>> = {
  '1': ['ChoiceDialog_rjb', 2],
  '2': ['ChoiceDialog_gh', 1],
  '3': ['ChoiceDialog_hxj', 0],
  '4': ['ChoiceDialog_qwh', 3],
};

function write(button: Button, text: string, isPaid: boolean): void {
  Object.assign(button, { label: text, labelSize: SIZE, labelPadding: '' });
  const { textWidth } = button.caption;
  if (isPaid && textWidth > BESIDE_PRICE.inTheMiddle) button.labelPadding = BESIDE_PRICE.padding;
  button.labelSize = Math.floor(SIZE * Math.min(1, (isPaid ? BESIDE_PRICE.most : WIDTH) / (textWidth || 1)));
}

interface Options {
  /** How an answer is recorded: "hudong", "addFeel", or the number of a drama of the prologue. */
  mode?: string | undefined;
  /** 1: the answer's position in the list is recorded. */
  value?: number;
}

/**
 * A question with up to four answers, for dramas and the prologue. Sends `CHOICE_CHANGE` with the key of the chosen answer when the dialog
 * has closed.
 */
export class ChoiceDialog extends ChoiceDialogUI {
  /** The frames of light over a chosen answer. */
  static readonly CHOICE_ANI_NAME = 'choice_effect';

  /** The ring of the time limit. */
  static readonly RING = 'res/anim/count_down_1_time/count_down_1_time.atlas';

  static get Instance(): ChoiceDialog {
    return (ChoiceDialog.mInstance ??= new ChoiceDialog());
  }
  private static mInstance?: ChoiceDialog;

  private m_tabArr: readonly Answer[] = [];
  private m_sIndex = '';
  private m_nValue = 0;
  private m_bSiftChoice = false;
  private m_bLookFor = false;
  private m_ArrfeelBelong: readonly number[] = [1, 2, 3, 4];
  private m_nCountDownIndex = 0;
  /** Whether a time-out is recorded as an answer. */
  private notesSilence = false;

  private readonly buttons = [this.btn_0, this.btn_1, this.btn_2, this.btn_3].map((button, i) => ({
    button,
    sand: [this.img_capital_0, this.img_capital_1, this.img_capital_2, this.img_capital_3][i]!,
    price: [this.lbl_diamond_0, this.lbl_diamond_1, this.lbl_diamond_2, this.lbl_diamond_3][i]!,
    mask: [this.mask_0, this.mask_1, this.mask_2, this.mask_3][i]!,
  }));

  constructor() {
    super('ChoiceDialog');
    this.buttons.forEach(({ button }, index) => button.on('click', this, () => this.choose(index)));
    this.anim_cunt_down.interval = 40;
    this.anim_choice.interval = 33;
  }

  /** With 1, the next question offers the places that the player has visited in the prologue. */
  siftChoice(flag: number): void {
    if (flag === 1) this.m_bSiftChoice = true;
  }

  /** Plays the sound of running steps after the next answer. */
  setLookFor(): void {
    this.m_bLookFor = true;
  }

  showChoicDialog(choiceTab: string | undefined, { mode = '', value = 0 }: Options = {}): void {
    if (!choiceTab) return;
    stage.addChild(this);
    stage.pointers.taps.awaitPause(this);
    this.m_sIndex = mode;
    this.m_nValue = value;
    this.m_tabArr = answersOf((this.m_bSiftChoice && this.siftedChoices()) || choiceTab).slice(0, this.buttons.length);
    this.showAnswers();
    const { main } = this;
    Object.assign(main, { scale: 1, alpha: 0, mouseEnabled: false });
    Tween.to(main, { alpha: 1 }, 400, { ease: 'backOut', replace: true, done: () => (main.mouseEnabled = undefined) });
  }

  private siftedChoices(): string {
    const offers = CommonParams.saveNodeStr.split(',').flatMap(place => (visited[place] ? [visited[place]] : []));
    if (!offers.length) return '';
    this.m_ArrfeelBelong = offers.map(([, hero]) => hero);
    return offers
      .map(([key]) => StringUtil.UtilText(key))
      .join('')
      .replace(/;$/, '');
  }

  private showAnswers(): void {
    const paid = arePaid(this.m_tabArr.map(({ key }) => key));
    this.buttons.forEach(({ button, sand, price, mask }, index) => {
      Tween.clearAll(button);
      Tween.clearAll(mask);
      button.mask = undefined;
      const answer = this.m_tabArr[index];
      const isPaid = paid[index] ?? false;
      Object.assign(button, { scale: 1, alpha: 1, visible: answer !== undefined });
      write(button, answer?.text ?? '', isPaid);
      sand.visible = price.visible = isPaid;
      price.text = `x${PRICE}`;
    });
    const { y, height } = this.buttons[Math.max(0, this.m_tabArr.length - 1)]!.button;
    this.content.y = (this.main.height - (y + height)) / 2;
    this.content.mouseEnabled = undefined;
    const isFull = this.m_tabArr.length === this.buttons.length; // with four answers, the first one reaches up to the ring
    for (const node of [this.anim_cunt_down, this.lbl_num]) Object.assign(node, isFull ? { y: -37, scale: 0.7 } : { y: 3, scale: 1 });
  }

  // The time limit

  showCuntDown(start: boolean, notesSilence = false): void {
    if (!start) return;
    this.notesSilence = notesSilence;
    this.m_nCountDownIndex = SECONDS;
    this.content.y = 190;
    this.anim_cunt_down.loadAtlas(ChoiceDialog.RING, 'choice_cut_down');
    this.countDown();
  }

  countDown(): void {
    if (!this.m_nCountDownIndex) return;
    this.anim_cunt_down.visible = this.lbl_num.visible = true;
    this.anim_cunt_down.play((SECONDS - this.m_nCountDownIndex) * FRAMES, false);
    this.lbl_num.text = `${this.m_nCountDownIndex}`;
    clock.loop(1000, this, this.secondPassed);
  }

  private secondPassed(): void {
    if (AskBox.Instance.displayed) return this.countDown(); // the question after a lost call covers the answers, so this second begins again
    this.lbl_num.text = `${--this.m_nCountDownIndex}`;
    if (!this.m_nCountDownIndex) this.timeOut();
  }

  pauseCountDown(): void {
    clock.clear(this, this.secondPassed);
    this.anim_cunt_down.stop();
  }

  private endCountDown(): void {
    this.pauseCountDown();
    this.m_nCountDownIndex = 0;
    this.anim_cunt_down.visible = this.lbl_num.visible = false;
  }

  /** At the time-out the first free answer is taken. */
  private timeOut(): void {
    const index = this.m_tabArr.findIndex((_, i) => !this.buttons[i]!.price.visible);
    const answer = this.m_tabArr[index];
    this.endCountDown();
    if (!answer) return;
    if (this.notesSilence) CommonParams.chooseArray.push(`${index}`);
    if (this.m_sIndex === 'addFeel') UserPlotData.addGoodFeel(answer.key);
    this.close(answer.key);
  }

  // Taking an answer

  private choose(index: number): void {
    const answer = this.m_tabArr[index];
    if (!answer) return;
    if (!this.buttons[index]!.price.visible) this.take(index);
    else if (unanswered('plot_buyPlot', { plotId: answer.key }) || GameUtil.checkMoneyEnough(GoodsType.SANDOFTIME, PRICE)) this.buy(index);
  }

  /** Buys an answer. The time limit pauses while the server decides. */
  private buy(index: number): void {
    const { key: plotId } = this.m_tabArr[index]!;
    this.pauseCountDown();
    this.content.mouseEnabled = false;
    const take = HandlerRegistry.create(this, () => this.take(index));
    const reopen = HandlerRegistry.create(this, () => this.reopen());
    const success = ({ result }: { result: boolean }) => {
      if (!result) {
        TipDialog.showTipDialogEx('buy_error');
        return reopen();
      }
      const tree = UserPlotData.userTreeMapData[CommonParams.smallChapterRead] ?? [];
      for (const node of tree) if (node.plotId === plotId) node.finished = 1;
      take();
    };
    NetDao.plot_buyPlot({ plotId }, { success, fail: reopen });
  }

  /** Takes answers again after a purchase that has failed. The time limit goes on. */
  private reopen(): void {
    this.content.mouseEnabled = undefined;
    this.countDown();
  }

  private take(index: number): void {
    const { key } = this.m_tabArr[index]!;
    this.content.mouseEnabled = false;
    this.endCountDown();
    if (this.m_bLookFor) {
      SoundManager.playSound('run');
      SoundManager.soundVolumeFadeIn('run');
    }
    this.note(index);
    if (this.m_sIndex === 'addFeel') UserPlotData.addGoodFeel(key);
    this.fadeOthers(index);
    this.playEffect(index, key);
  }

  private note(index: number): void {
    const { chooseArray } = CommonParams;
    if (this.m_sIndex === '23') chooseArray.push(`${this.m_ArrfeelBelong[index]}`);
    if (['19', '20', '21'].includes(this.m_sIndex)) chooseArray.push(`${index}`);
    if (this.m_sIndex === 'hudong' || this.m_nValue === 1) chooseArray.push(`${index}`);
  }

  /** Wipes the chosen answer away and fades the others. */
  private fadeOthers(index: number): void {
    this.buttons.forEach(({ button, mask }, i) => {
      if (i !== index) {
        const fade = () => Tween.to(button, { alpha: 0 }, 100);
        const shrink = () => Tween.to(button, { scale: 1 }, 200, { done: fade });
        Tween.to(button, { scale: 1.1 }, 200, { replace: true, done: shrink });
        return;
      }
      Object.assign(mask, { width: 670, visible: true });
      button.mask = mask;
      Tween.to(mask, { width: 0 }, 500, { replace: true, done: () => (button.alpha = 0) });
    });
  }

  private playEffect(index: number, key: string): void {
    const { anim_choice } = this;
    Object.assign(anim_choice, { visible: true, y: this.buttons[index]!.button.y });
    anim_choice.loadImages(FrameAnimUtil.getChoiceButtonAni(), ChoiceDialog.CHOICE_ANI_NAME);
    anim_choice.offAll('complete');
    anim_choice.once('complete', this, this.close, key);
    anim_choice.play(0, false);
  }

  private close(key: string): void {
    this.content.mouseEnabled = false;
    const done = () => {
      this.removeSelf();
      EventManager.SendEvent(EventName.CHOICE_CHANGE, key);
    };
    Tween.to(this.main, { alpha: 0 }, 300, { ease: 'elasticInOut', replace: true, done });
  }

  /** Resets the dialog for the next question. */
  protected override clearData(): void {
    super.clearData();
    this.endCountDown();
    for (const { button, mask } of this.buttons) {
      Tween.clearAll(button);
      Tween.clearAll(mask);
      button.mask = undefined;
    }
    Tween.clearAll(this.main);
    this.anim_choice.offAll('complete');
    this.anim_choice.clear();
    this.anim_choice.visible = false;
    this.m_tabArr = [];
    this.m_bSiftChoice = this.m_bLookFor = this.notesSilence = false;
  }
}
