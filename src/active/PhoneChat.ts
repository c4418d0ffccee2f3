import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { Image } from '../engine/Image';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { chatUI } from './ui/chatUI';

const GAP = 14;

interface Reply {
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
  protected showReplies(...replies: readonly Reply[]): void {
    [this.choose1, this.choose2].forEach((choice, i) => {
      const reply = replies[i];
      choice.offAll();
      choice.visible = reply !== undefined;
      if (!reply) return;
      choice.skin = reply.skin;
      choice.on('click', this, this.choose, reply);
    });
    this.send.offAll();
    if (replies.length === 1 && !this.needsChoice) this.send.on('click', this, this.sendReply, replies[0]!);
  }

  private choose(reply: Reply): void {
    this.neirong.text = StringUtil.UtilText(reply.text);
    this.send.offAll();
    this.send.on('click', this, this.sendReply, reply);
  }

  private sendReply({ sent, next }: Reply): void {
    SoundManager.playCommonClick();
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would send the next message, unread
    this.neirong.text = '';
    this.showReplies();
    this.show(sent, { isOwn: true });
    next();
  }

  /** Adds a message at the end of the conversation and scrolls to it. */
  protected show(skin: string, { isOwn = false } = {}): Image {
    const { messageBox } = this;
    const y = messageBox.children.reduce((end, { y, height }) => Math.max(end, y + height + GAP), 4);
    const message = Object.assign(new Image(skin), { anchorX: isOwn ? 1 : 0, x: isOwn ? 312 : 6, y, alpha: 0 });
    messageBox.addChild(message);
    Tween.to<Node>(message, { alpha: 1 }, 150);
    Tween.to(messageBox.scrollBar, { value: messageBox.scrollBar.max }, 300, { replace: true });
    return message;
  }
}
