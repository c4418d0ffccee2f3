import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { Image } from '../engine/Image';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { chatUI } from './ui/chatUI';

const GAP = 14;

interface Offer {
  /** The picture of the reply in the list, and the text for the input line: a text key, or the text itself. */
  skin: string;
  text: string;
  /** The picture of the reply once it is sent. */
  sent: string;
  next: () => void;
}

/** A conversation on the phone. The player taps a reply and then the button that sends it. */
export class PhoneChat extends chatUI {
  /** Whether a single reply must be tapped before it can be sent. */
  protected readonly needsChoice: boolean = false;

  /** Shows the replies that the player can choose from. */
  protected offer(...offers: readonly Offer[]): void {
    [this.choose1, this.choose2].forEach((choice, i) => {
      const offer = offers[i];
      choice.offAll();
      choice.visible = offer !== undefined;
      if (!offer) return;
      choice.skin = offer.skin;
      choice.on('click', this, this.choose, offer);
    });
    this.send.offAll();
    if (offers.length === 1 && !this.needsChoice) this.send.on('click', this, this.sendOff, offers[0]!);
  }

  private choose(offer: Offer): void {
    this.neirong.text = StringUtil.UtilText(offer.text);
    this.send.offAll();
    this.send.on('click', this, this.sendOff, offer);
  }

  private sendOff({ sent, next }: Offer): void {
    SoundManager.playCommonClick();
    this.neirong.text = '';
    this.offer();
    this.show(sent, { isHers: true });
    next();
  }

  /** Adds a message at the end of the conversation and scrolls to it. */
  protected show(skin: string, { isHers = false } = {}): Image {
    const { messageBox } = this;
    const y = messageBox.children.reduce((end, { y, height }) => Math.max(end, y + height + GAP), 4);
    const message = Object.assign(new Image(skin), { anchorX: isHers ? 1 : 0, x: isHers ? 312 : 6, y, alpha: 0 });
    messageBox.addChild(message);
    Tween.to<Node>(message, { alpha: 1 }, 150);
    Tween.to(messageBox.scrollBar, { value: messageBox.scrollBar.max }, 300, { replace: true });
    return message;
  }
}
