import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { openForm } from '../core/screens/openForm';
import { LogUtil } from '../core/util/LogUtil';
import { clock } from '../engine/Clock';
import type { PhoneMessageDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { PhoneVipTip } from './PhoneVipTip';
import { Replies } from './Replies';
import { Thread } from './Thread';
import { message_newUI } from './ui/message_newUI';

/** Sent in place of an episode's number, to ask the server for the latest messages. */
const CURRENT = -1;

/** Milliseconds until each message of an answer shows: first the player's reply, then the hero's messages one after the other. */
const delayOf = (index: number): number => (index ? 3000 * index : 600);

const TYPING = '正在输入中...';
const FIRST_DOT = TYPING.indexOf('.');
/** Milliseconds after which the dots of "typing..." begin to run, and from one dot to the next. */
const DOTS_PAUSE = 900;
const DOT_INTERVAL = 300;

/** The messages between the player and a hero. The player chooses her replies, and the hero takes some time for his. */
export class MessageNewUI extends message_newUI {
  static get Instance(): MessageNewUI {
    return (this.mInstance ??= new MessageNewUI());
  }
  private static mInstance?: MessageNewUI;

  protected override readonly wayBack = FormID.PHONE_MSG_SUMMARY;
  private mPersonId = 0;
  private mNickName = '';
  private mMsgOrderId = CURRENT;
  private listData: PhoneMessageDTO[] = [];
  /** Counts the openings, so that late answers for an earlier thread are dropped. */
  private opening = 0;
  /** The server may ask for a paid phone bill, but only before the player's first reply. */
  private mIsFirstReply = true;
  /** Repeats a request that has failed, when the player taps the reply line. */
  private retry: (() => void) | undefined = undefined;
  /** Whether the network has failed while a reply was sent. The server may have received the reply all the same. */
  private isUnsure = false;
  private readonly thread = new Thread(this);
  private readonly replies = new Replies(this, choice => this.send(choice));

  constructor() {
    super('MessageNewUI');
    this.btn_reply.on('click', this, () => this.retry?.());
    this.img_more.on('click', this, () => openForm(FormID.MESSAGE_MORE, this.mPersonId));
  }

  /** Without `messageOrder`, the number of an episode, the page shows the latest messages. */
  show(personId: number, nickName: string, messageOrder = CURRENT): void {
    this.mPersonId = personId;
    this.mNickName = nickName;
    this.enter();
    this.refreshMessage(messageOrder);
    this.beginGuide(HelpID.message_more);
  }

  /** Shows an episode, or the latest messages, in place of the current thread. */
  refreshMessage(messageOrder: number): void {
    this.mMsgOrderId = messageOrder;
    this.reset();
    this.lbl_nickname.text = this.mNickName;
    const which = { personId: this.mPersonId, messageOrder };
    const fail = () => this.offerRetry(() => this.refreshMessage(messageOrder));
    NetDao.queryUserPersonMessageInfoByOrder(which, { ...this.asked, showLoading: true, success: this.threadCame, fail });
  }

  protected override clearData(): void {
    super.clearData();
    this.reset();
  }

  private reset(): void {
    this.opening++;
    this.mIsFirstReply = true;
    this.retry = undefined;
    this.isUnsure = false;
    this.listData = [];
    this.stopTyping();
    clock.clear(this, this.reveal);
    this.thread.clear();
    this.replies.reset();
  }

  private get asked() {
    return { owner: this, about: () => this.opening };
  }

  private threadCame(messages: PhoneMessageDTO[]): void {
    this.listData = messages;
    for (const message of messages) this.thread.show(message);
    this.thread.scrollDown();
    this.askForReplies();
  }

  /** Asks for the replies to the last message. */
  private askForReplies(): void {
    const last = this.listData.at(-1);
    if (!last) return;
    this.retry = undefined;
    this.replies.clear();
    const success = (choices: PhoneMessageDTO[]) => {
      if (choices.length) this.replies.offer(choices);
      else if (this.isUnsure) return this.refreshMessage(this.mMsgOrderId);
      else this.thread.end(last);
      this.isUnsure = false;
    };
    const fail = () => this.offerRetry(() => this.askForReplies());
    NetDao.queryMessageSelection({ questionId: last.messageId }, { ...this.asked, success, fail, alertWhenLost: true });
  }

  private offerRetry(retry: () => void): void {
    this.retry = retry;
    this.replies.write('点击重试');
  }

  private send(choice: PhoneMessageDTO): void {
    if (!this.mIsFirstReply) return this.pullNewMessage(choice);
    const success = ({ canSendMessage }: { canSendMessage: boolean }) => {
      if (!canSendMessage) return PhoneVipTip.Instance.show();
      this.mIsFirstReply = false;
      this.pullNewMessage(choice);
    };
    NetDao.queryMessageSelectionWithLimit({ personId: this.mPersonId }, { ...this.asked, showLoading: true, success });
  }

  private pullNewMessage({ messageId: questionId }: PhoneMessageDTO): void {
    this.replies.clear();
    const fail = () => {
      this.isUnsure = true;
      this.askForReplies();
    };
    NetDao.queryMessageSelection({ questionId }, { ...this.asked, success: this.answerCame, fail });
  }

  /** Shows the player's reply as the server has stored it, and then the hero's answer. */
  private answerCame(messages: PhoneMessageDTO[]): void {
    if (messages.length === 1) return LogUtil.error('配置错误');
    if (!messages.length) return;
    const first = this.listData.length;
    this.listData = [...this.listData, ...messages];
    this.type();
    clock.once(delayOf(0), this, this.reveal, first, 0);
  }

  private reveal(first: number, index: number): void {
    this.thread.show(this.listData[first + index]!);
    this.thread.scrollDown(200);
    const next = index + 1;
    if (first + next < this.listData.length) {
      this.type();
      return clock.once(delayOf(next) - delayOf(index), this, this.reveal, first, next);
    }
    this.stopTyping();
    this.askForReplies();
  }

  // The animated text "typing..." in place of the hero's name

  private type(): void {
    this.lbl_nickname.text = TYPING;
    this.lbl_nickname.shownLetters = Infinity;
    clock.once(DOTS_PAUSE, this, this.addDot, 0);
  }

  private addDot(dots: number): void {
    this.lbl_nickname.shownLetters = FIRST_DOT + dots;
    clock.once(DOT_INTERVAL, this, this.addDot, (dots + 1) % 4);
  }

  private stopTyping(): void {
    clock.clear(this, this.addDot);
    this.lbl_nickname.text = this.mNickName;
    this.lbl_nickname.shownLetters = Infinity;
  }
}
