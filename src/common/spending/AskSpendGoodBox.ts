import { GoodsType } from '../../core/ids/GoodsType';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { nameOf, showPicture, type Reward } from '../rewards/rewards';
import { AskSpendGoodBoxUI } from '../ui/AskSpendGoodBoxUI';

type Handler = () => void;

/** Longest line of text on the pop-up, in points. */
const MAX_WIDTH = 484;

/** Asks whether to spend a good, or to buy it if the player has too little, with a picture of the good. */
export class AskSpendGoodBox extends AskSpendGoodBoxUI {
  static get Instance(): AskSpendGoodBox {
    return (this.mInstance ??= new AskSpendGoodBox());
  }
  private static mInstance?: AskSpendGoodBox;

  constructor() {
    super('AskSpendGoodBox');
  }

  /** Asks with the good's name between two texts. Without the texts it asks whether to open a present. */
  showSpendBox(before: string, after: string, good: Reward, sure?: Handler, cancel?: Handler): void {
    const name = nameOf(good);
    this.lbl_content.text = before || StringUtil.UtilText('AskSpendGoodBox_lbl_content');
    this.lbl_name.text = good.type === GoodsType.CARD ? StringUtil.UtilFormat('shiyue_spend_box_name', [name]) : name;
    this.lbl_content_2.text = after || StringUtil.UtilText('AskSpendGoodBox_lbl_content_2');
    this.layOutSentence();
    this.lbl_content_info.text = '';
    this.showGood(good);
    this.ask(sure, cancel);
  }

  showSpendBoxEx(sentence: string, good: Reward, sure?: Handler, cancel?: Handler, sureLabel?: string): void {
    this.box_sentence.visible = false;
    this.lbl_content_info.text = sentence;
    this.showGood(good);
    this.ask(sure, cancel, sureLabel);
  }

  protected override clearData(): void {
    super.clearData();
    this.img_icon.skin = this.img_card.skin = '';
  }

  /** Places the sentence on one line. A long one is scaled down. */
  private layOutSentence(): void {
    const { box_sentence, lbl_content, lbl_name, lbl_content_2 } = this;
    lbl_name.x = lbl_content.textWidth;
    lbl_content_2.x = lbl_name.x + lbl_name.textWidth;
    box_sentence.visible = true;
    box_sentence.scale = Math.min(1, MAX_WIDTH / box_sentence.width);
  }

  private showGood(good: Reward): void {
    this.img_kuang.skin = ImageQuery.giftBorderSkin(good.type);
    showPicture(this, good);
    this.lbl_num.text = good.num > 1 ? `${good.num}` : '';
  }
}
