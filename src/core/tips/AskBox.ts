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
  /** The player can only confirm: there is no cancel button, and taps beside the box do nothing. */
  notice?: boolean;
}

/**
 * Asks a question: the button confirms, a tap beside the box cancels. A new question covers the open one, which returns after the new one
 * is answered, since a story may wait for its answer.
 */
export class AskBox extends AskBoxUI {
  static get Instance(): AskBox {
    return (AskBox.mInstance ??= new AskBox());
  }
  private static mInstance?: AskBox;

  private question: Question | undefined = undefined;
  /** Questions that are covered by later ones; the latest is the last. */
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

  /** Shows a question above the layers that wait for the server. When another question replaces it, the caller has to ask again. */
  showBoxForNet(text: string, sure?: () => void, cancel?: () => void, sureLabel?: string): void {
    this.ask({ text, sure, cancel, sureLabel, zOrder: LayerOrder.POP_UP_LAYER_FOR_NET });
  }

  /** Shows a notice that can only be confirmed. */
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
    stage.pointers.taps.awaitPause(this);
    const isGuided = stage.children.some(({ zOrder }) => zOrder === LayerOrder.HELP); // a tutorial blocks all taps but one
    const zOrder = isGuided ? Math.max(asked, LayerOrder.HELP + 1) : asked;
    // An open box may be raised, but never lowered below a layer that waits for its answer.
    this.zOrder = this.parent ? Math.max(this.zOrder, zOrder) : zOrder;
    if (this.parent) return;
    this.main.rotation = CommonParams.inPhone ? 270 : 0; // the in-game phone is held upright
    this.main.alpha = 0;
    stage.addChild(this);
    FormEffect.showPopUpWindowEx(this.main);
  }

  /**
   * Closes the box before calling the answer's handler, which may ask the next question. While the box is still opening, a tap beside it
   * does nothing.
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
