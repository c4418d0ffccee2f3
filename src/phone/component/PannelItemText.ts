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
/** Width of the bubble's tip, which points to the sender's picture. */
const TAIL = 14;
/** Smallest width of a bubble, because of its corners, and smallest height of a message. */
const MIN_WIDTH = 104;
const MIN_HEIGHT = 80;
/** Number of characters up to which a text takes a single line, which needs no line spacing. */
const SINGLE_LINE = 16;
const mLeading = 8;

class Speech extends ViewNode {
  declare readonly img_text_container: Image;
  declare readonly txt_img: Label;

  /** Writes a text and fits the bubble to it. */
  protected write(text: string): void {
    const { txt_img: label, img_text_container: bubble } = this;
    label.leading = text.length > SINGLE_LINE ? mLeading : 0;
    label.width = mMaxTextWidth;
    label.text = text;
    const height = label.textHeight + 2 * mPadding;
    const width = Math.ceil(label.textWidth) + 2 * mPadding + TAIL;
    bubble.size(Math.max(MIN_WIDTH, width), height);
    label.x += (bubble.width - width) / 2;
    this.height = Math.max(MIN_HEIGHT, height);
    Tween.from(bubble, { alpha: 0 }, 300);
  }
}

/** A text message of a hero. */
export class PannelItemText extends View(
  'ui.phone.component.pannel_item_textUI',
  { width: 720, children: [face('left'), speech('left')] },
  Speech,
) {
  constructor(text: string, message: PhoneMessageDTO) {
    super();
    this.img_avatar.skin = avatarOf(message);
    this.write(text);
  }
}

/** A text message of the player. */
export class PannelItemOpposite extends View(
  'ui.phone.component.pannel_item_oppositeUI',
  { width: 720, children: [face('right'), speech('right')] },
  Speech,
) {
  constructor(text: string) {
    super();
    this.img_avatar.skin = `mainRoom/${CommonParams.userInfo.headId}.png`;
    this.write(text);
  }
}
