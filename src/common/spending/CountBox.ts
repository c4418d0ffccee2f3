import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import { stage } from '../../engine/Stage';
import type { Image } from '../../engine/Image';
import type { Label } from '../../engine/Label';
import type { Node } from '../../engine/Node';
import type { TextInput } from '../../engine/TextInput';
import { PopUp } from '../PopUp';

/** The base of pop-ups that ask for a number of goods: from 1 to what the player has or can pay. The number can also be typed. */
export class CountBox extends PopUp {
  declare readonly img_kuang: Image;
  declare readonly img_icon: Image;
  declare readonly lbl_name: Label;
  declare readonly img_left: Node;
  declare readonly gift_num: TextInput;
  declare readonly img_right: Node;
  protected curNum = 1;
  protected totalNum = 1;

  protected override created(): void {
    super.created();
    this.img_left.on('click', this, this.cutOneNum);
    this.img_right.on('click', this, this.addOneNum);
    this.gift_num.on('input', this, this.restrictHandler);
  }

  protected openFor(goodId: number, most: number): void {
    this.img_kuang.skin = 'commonUI/kuang.png';
    this.img_icon.skin = ImageQuery.QueryGoodImg(goodId);
    this.lbl_name.text = StringUtil.QuyeryGoodName(goodId);
    this.ask(most);
  }

  protected ask(most: number): void {
    this.allow(most);
    this.choose(1);
    this.open();
    stage.pointers.taps.awaitPause(this);
  }

  protected allow(most: number): void {
    this.totalNum = Math.max(1, most);
  }

  protected choose(num: number): void {
    this.curNum = num;
    this.gift_num.text = `${num}`;
  }

  /**
   * Begins with the number of an earlier call whose answer was lost, if there is one: the same number again brings the answer and costs nothing.
   * If the player has fewer, the screen already knows that those goods are gone, and the pop-up begins with 1.
   */
  protected suggest(lost = 1): void {
    this.choose(lost > this.totalNum ? 1 : lost);
  }

  private cutOneNum(): void {
    if (this.curNum <= 1) TipDialog.showTipDialogEx('Mum_min');
    this.choose(Math.max(1, this.curNum - 1));
  }

  private addOneNum(): void {
    if (this.curNum >= this.totalNum) TipDialog.showTipDialogEx('Mum_max');
    this.choose(Math.min(this.totalNum, this.curNum + 1));
  }

  private restrictHandler(): void {
    const num = Number(this.gift_num.text);
    if (!num) TipDialog.showTipDialogEx('min_num');
    this.choose(Math.min(this.totalNum, num || 1));
  }
}
