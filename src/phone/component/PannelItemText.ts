import { CommonParams } from '../../core/CommonParams';
import { Tween } from '../../engine/Tween';
import type { Image } from '../../engine/Image';
import type { Label } from '../../engine/Label';
import { View, ViewNode } from '../../engine/view';
import type { PhoneMessageDTO } from '../../net/answers/accompany';
import { avatarOf } from '../avatarOf';
import { face, speech } from '../ui/parts/messageParts';

const mMaxTextWidth = 400;
const mPadding = 26;
/** The part of the bubble that points to the face. */
const TAIL = 14;
/** Its corners need so much room, also around a single letter. */
const NARROWEST = 104;
const LOWEST = 80;
/** Up to here a text takes one line, which needs no room to the next. */
const SHORT = 16;
const mLeading = 8;

class Speech extends ViewNode {
  declare readonly img_text_container: Image;
  declare readonly txt_img: Label;

  /** The bubble is as large as its text. */
  protected say(text: string): void {
    const { txt_img: label, img_text_container: bubble } = this;
    label.leading = text.length > SHORT ? mLeading : 0;
    label.width = mMaxTextWidth;
    label.text = text;
    const height = label.textHeight + 2 * mPadding;
    const width = Math.ceil(label.textWidth) + 2 * mPadding + TAIL;
    bubble.size(Math.max(NARROWEST, width), height);
    label.x += (bubble.width - width) / 2;
    this.height = Math.max(LOWEST, height);
    Tween.from(bubble, { alpha: 0 }, 300);
  }
}

/** What a hero has written. */
export class PannelItemText extends View(
  'ui.phone.component.pannel_item_textUI',
  { width: 720, children: [face('left'), speech('left')] },
  Speech,
) {
  constructor(text: string, message: PhoneMessageDTO) {
    super();
    this.img_avatar.skin = avatarOf(message);
    this.say(text);
  }
}

/** What she has written. */
export class PannelItemOpposite extends View(
  'ui.phone.component.pannel_item_oppositeUI',
  { width: 720, children: [face('right'), speech('right')] },
  Speech,
) {
  constructor(text: string) {
    super();
    this.img_avatar.skin = `mainRoom/${CommonParams.userInfo.headId}.png`;
    this.say(text);
  }
}
