import { stage } from '../../engine/Stage';
import { CommonParams } from '../CommonParams';
import { FormEffect } from '../screens/FormEffect';
import { LayerOrder } from '../ids/LayerOrder';
import { StringUtil } from '../tables/StringUtil';
import { AskBoxUI } from './ui/AskBoxUI';

interface Question {
  text: string;
  sure: (() => void) | undefined;
  cancel: (() => void) | undefined;
  sureLabel: string | undefined;
  zOrder: number;
  /** Only the button closes it. */
  notice?: boolean;
}

/**
 * Asks a question. The button is a yes, a tap beside the sheet a no. A new question takes the place of the one that is open, which
 * comes back when the new one has its answer: a story may wait for it.
 */
export class AskBox extends AskBoxUI {
  static get Instance(): AskBox {
    return (AskBox.mInstance ??= new AskBox());
  }
  private static mInstance?: AskBox;

  private question: Question | undefined = undefined;
  /** Questions whose place another one has taken, the latest last. */
  private putAside: Question[] = [];

  constructor() {
    super('AskBox');
    this.btn_sure.on('click', this, this.answer, 'sure');
    this.btn_calcel.on('click', this, this.answer, 'cancel');
    this.on('removed', this, this.clear);
  }

  showBox(text: string, sure?: () => void, cancel?: () => void, sureLabel?: string): void {
    this.ask({ text, sure, cancel, sureLabel, zOrder: LayerOrder.POP_UP_LAYER });
  }

  /** The same above the layers that wait for the server. Who asks it sees to it that it comes back when it is replaced. */
  showBoxForNet(text: string, sure?: () => void, cancel?: () => void, sureLabel?: string): void {
    this.ask({ text, sure, cancel, sureLabel, zOrder: LayerOrder.POP_UP_LAYER_FOR_NET });
  }

  /** A notice: only the button closes it. */
  showBoxSure(text: string, sure?: () => void, sureLabel?: string): void {
    this.ask({ text, sure, cancel: undefined, sureLabel, zOrder: LayerOrder.POP_UP_LAYER, notice: true });
  }

  private ask(question: Question): void {
    if (!question.text) return;
    if (this.question && this.question.zOrder !== LayerOrder.POP_UP_LAYER_FOR_NET) this.putAside.push(this.question);
    this.show(question);
  }

  private show(question: Question): void {
    const { text, sureLabel, zOrder, notice = false } = question;
    this.open(zOrder);
    this.question = question;
    this.btn_calcel.visible = !notice;
    this.btn_sure.label = sureLabel || StringUtil.UtilText('btn_sure') || '确定';
    this.lbl_content.align = text.length < 14 ? 'center' : 'left';
    this.lbl_content.text = text;
  }

  private open(asked: number): void {
    const isGuided = stage.children.some(({ zOrder }) => zOrder === LayerOrder.HELP); // a guide takes all taps but one
    const zOrder = isGuided ? Math.max(asked, LayerOrder.HELP + 1) : asked;
    // An open box is lifted when it must be, and never lowered again under layers that wait for its answer.
    this.zOrder = this.parent ? Math.max(this.zOrder, zOrder) : zOrder;
    if (this.parent) return;
    this.main.rotation = CommonParams.inPhone ? 270 : 0; // she reads it as she holds the phone
    this.main.alpha = 0;
    stage.addChild(this);
    FormEffect.showPopUpWindowEx(this.main);
  }

  /**
   * The box is out of the way before the answer runs, which may ask the next question. A tap while it still swells up is no answer,
   * but the second half of a double tap.
   */
  private answer(choice: 'sure' | 'cancel'): void {
    if (this.main.mouseEnabled === false) return;
    const { question, putAside } = this;
    this.removeSelf();
    const before = putAside.pop();
    if (before) this.show(before);
    this.putAside = putAside;
    question?.[choice]?.();
  }

  private clear(): void {
    FormEffect.halt(this.main);
    this.question = undefined;
    this.putAside = [];
    this.lbl_content.text = '';
  }
}
