import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { TimeUtil } from '../core/util/TimeUtil';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import type { PhoneMessageDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { PannelItemGift, type Gift } from './component/PannelItemGift';
import { MESSAGE_FILES, PannelItemPic } from './component/PannelItemPic';
import { PannelItemOpposite, PannelItemText } from './component/PannelItemText';
import { PannelItemTime } from './component/PannelItemTime';
import { PannelItemVoice } from './component/PannelItemVoice';
import { contentOf, MessageAnswerType, needsTime } from './messages';
import { PhoneGiftDialog } from './PhoneGiftDialog';
import { PhotoGalleryView } from './PhotoGalleryView';
import type { message_newUI } from './ui/message_newUI';

const mItemPadding = 20;

/** The messages of a thread, one below the other. */
export class Thread {
  private lastTime = 0;
  /** Y position of the next message. */
  private offset = 0;
  /** Height of the visible part of the thread. */
  private height: number;

  constructor(private readonly view: message_newUI) {
    this.height = view.panel_list.height;
    view.panel_list.scrollBar.on('change', this, this.cullLater);
    view.panel_list.on('resize', this, this.resized);
  }

  clear(): void {
    const { panel_list } = this.view;
    panel_list.destroyChildren();
    panel_list.stopScroll();
    panel_list.scrollBar.value = 0;
    this.lastTime = this.offset = 0;
  }

  show(message: PhoneMessageDTO): void {
    if (needsTime(message, this.lastTime)) this.add(new PannelItemTime(message.messageTime));
    this.lastTime = message.messageTime;
    const item = this.itemOf(message);
    if (item) this.add(item);
  }

  /** Adds a note that the thread has ended. */
  end({ messageTime }: PhoneMessageDTO): void {
    const isToday = TimeUtil.getDateArr(messageTime).join() === TimeUtil.getDateArr(Date.now()).join();
    this.add(new PannelItemTime(messageTime, true, isToday));
  }

  /** Scrolls to the latest message within `ms` milliseconds. */
  scrollDown(ms = 0): void {
    const { scrollBar } = this.view.panel_list;
    if (ms) Tween.to(scrollBar, { value: scrollBar.max }, ms, { ease: 'quadOut', replace: true });
    else scrollBar.value = scrollBar.max;
  }

  private add(item: Node): void {
    item.y = this.offset;
    this.offset += item.height + mItemPadding;
    this.view.panel_list.addChild(item);
    this.cullLater();
  }

  private itemOf(message: PhoneMessageDTO): Node | undefined {
    const read = contentOf(message);
    switch (read?.kind) {
      case MessageAnswerType.MESSAGE_TEXT:
        return message.personId ? new PannelItemText(read.content, message) : new PannelItemOpposite(read.content);
      case MessageAnswerType.MESSAGE_VOICE:
        return new PannelItemVoice(read.content, message);
      case MessageAnswerType.MESSAGE_IMAGE: {
        const item = new PannelItemPic(read.content, message);
        item.img_item_left.on('click', this, () => PhotoGalleryView.Instance.show(MESSAGE_FILES + read.content.file));
        return item;
      }
      case MessageAnswerType.MESSAGE_GIFT: {
        const item = new PannelItemGift(read.content, message);
        item.gift_bg.on('click', this, () => this.takeGift(message, read.content, item));
        return item;
      }
      case undefined:
        return undefined;
    }
  }

  private takeGift(message: PhoneMessageDTO, gifts: readonly Gift[], item: PannelItemGift): void {
    if (message.isReceiveAward) return TipDialog.showVerticalTipDialog(StringUtil.UtilText('gift_already_received'));
    const success = () => {
      message.isReceiveAward = 1;
      if (!item.displayed) return; // the player has closed the phone meanwhile
      item.setAlpha();
      PhoneGiftDialog.Instance.show(gifts);
    };
    NetDao.receiveMessageAward(message, { success });
  }

  /** Keeps the lowest visible message in place when the replies open below the thread, or when the window changes its size. */
  private resized(): void {
    const { scrollBar, height } = this.view.panel_list;
    scrollBar.value += this.height - height;
    this.height = height;
    this.cullLater();
  }

  private cullLater(): void {
    clock.callLater(this, this.cull);
  }

  /** Draws only the messages in the visible part. */
  private cull(): void {
    const { children, height, scrollBar } = this.view.panel_list;
    for (const item of children) item.visible = item.y + item.height > scrollBar.value && item.y < scrollBar.value + height;
  }
}
