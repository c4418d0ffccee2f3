/*
 * Asks for consent to spend an amount of a good or currency, showing a text, an icon and the
 * number. The static entry fills the shared instance first and then asks with the caller's
 * handlers. The video button appears only if the caller wants it and the global switch is on.
 */
import { CommonParams } from '../../core/CommonParams';
import { AdVideoType } from '../../core/ids/AdVideoType';
import { UIUtil } from '../../core/screens/UIUtil';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { playVideo } from '../playVideo';
import type { Reward } from '../rewards/rewards';
import { AskSpendBoxUI } from '../ui/AskSpendBoxUI';

type Handler = () => void;

/** Ids of goods are higher than this, ids of currencies lower. */
const FIRST_GOOD = 1000;

/** Asks before an amount is spent. Can offer to watch a video instead. */
export class AskSpendBox extends AskSpendBoxUI {
  static get Instance(): AskSpendBox {
    return (this.mInstance ??= new AskSpendBox());
  }
  private static mInstance?: AskSpendBox;

  static showSpendBox(text: string, good: Reward, sure?: Handler, cancel?: Handler, advert = false): void {
    AskSpendBox.Instance.show(text, good, advert && CommonParams.advertSwitch);
    AskSpendBox.Instance.ask(sure, cancel);
  }

  constructor() {
    super('AskSpendBox');
    this.btn_advert.on('click', this, this.advertClickHandle);
  }

  private show(text: string, { type, id, num }: Reward, advert: boolean): void {
    this.lbl_content.text = text;
    this.lbl_level_cost.text = StringUtil.UtilText('CostLevelBox_lbl_level_cost');
    // An id of 2100001 gets the picture of that good; with an id of 0, or any up to 1000, the type
    // selects a currency icon.
    this.img_icon.skin = id > FIRST_GOOD ? ImageQuery.QueryGoodImg(id) : ImageQuery.QueryCapitalImg_30(type);
    this.spend_num.text = `${num}`;
    this.box_advert.visible = CommonParams.advertSwitch;
    this.btn_advert.visible = advert;
    // Moves left to make room for the video button.
    this.btn_sure.x = advert ? 620 : 780;
  }

  private advertClickHandle(): void {
    // Hidden after one tap; the next `show` decides anew whether it appears.
    this.btn_advert.visible = false;
    UIUtil.addStageMouseMask();
    playVideo(AdVideoType.DRAW_CARD, 'showADByFreeCard', CommonParams.nMainPersonId);
  }
}
