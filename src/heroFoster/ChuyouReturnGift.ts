import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { GoodsType } from '../core/ids/GoodsType';
import { loadAhead } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { stage } from '../engine/Stage';
import { HEROINE, say } from './say';
import { ShowReturnGift } from './ShowReturnGift';
import { returnGiftUI } from './ui/returnGiftUI';

/** A dialogue in which the hero gives the player a return gift. The last tap opens the gift. */
export class ChuyouReturnGift extends returnGiftUI {
  static get Instance(): ChuyouReturnGift {
    return (this.mInstance ??= new ChuyouReturnGift());
  }
  private static mInstance?: ChuyouReturnGift;

  private m_nGoodId = 0;
  private m_arrReturnInfo: readonly string[] = [];
  private m_nTalkIndex = 0;

  constructor() {
    super('ChuyouReturnGift');
    this.lbl_touch.on('click', this, this.showGood);
    this.lbl_talk_mask.on('click', this, this.talkMaskClickHandle);
  }

  init(goodId: number): void {
    stage.addChild(this);
    loadAhead(ShowReturnGift.Instance);
    this.m_nGoodId = goodId;
    this.m_arrReturnInfo = StringUtil.UtilText(`return_gift_${goodId}_${CommonParams.nMainPersonId}`).split('|');
    this.m_nTalkIndex = 0;
    this.talkMaskClickHandle();
    EventManager.SendEvent(EventName.PLAY_PEOPLE_TALK);
  }

  private talkMaskClickHandle(): void {
    const text = this.m_arrReturnInfo[this.m_nTalkIndex];
    this.lbl_talk_mask.mouseEnabled = text !== undefined;
    if (text === undefined) return EventManager.SendEvent(EventName.STOP_PEOPLE_TALK);
    say(this, this.m_nTalkIndex % 2 ? HEROINE : CommonParams.nMainPersonId, text);
    this.m_nTalkIndex++;
  }

  private showGood(): void {
    ShowReturnGift.Instance.init({ type: GoodsType.USEGOODS, id: this.m_nGoodId, num: 1 });
    this.removeSelf();
  }
}
