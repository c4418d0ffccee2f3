import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { openForm } from '../core/screens/openForm';
import { LogUtil } from '../core/util/LogUtil';
import { clock } from '../engine/Clock';
import type { PhoneMessageDTO } from '../net/answers/accompany';
import type { Failure } from '../net/BaseNetDao';
import { NetDao } from '../net/NetDao';
import { tellCut } from '../net/tellCut';
import { PhoneVipTip } from './PhoneVipTip';
import { Replies } from './Replies';
import { Thread } from './Thread';
import { message_newUI } from './ui/message_newUI';

/** Asks for what the two have written last, and not for one of his episodes. */
const CURRENT = -1;

/** When each message of an answer shows: first hers, then one of his after the other. */
const momentOf = (index: number): number => (index ? 3000 * index : 600);

const TYPING = '正在输入中...';
const WORDS = TYPING.indexOf('.');
/** Having sent something he rests for so long. Then the dots run again, one after the other. */
const BREATH = 900;
const DOT = 300;

/** What a hero and she write to each other. She chooses her answers, and he takes his time for his. */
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
  /** Each opening has its number: what comes late for an earlier one must not land in this thread. */
  private opening = 0;
  /** The server may ask for a phone bill, but only before her first answer. */
  private mIsFirstReply = true;
  /** Asks again for what the net has cut off, when she taps the line for her answers. */
  private retry: (() => void) | undefined = undefined;
  /** The net has failed while she answered. He may have read it all the same. */
  private isUnsure = false;
  private readonly thread = new Thread(this);
  private readonly replies = new Replies(this, choice => this.send(choice));

  constructor() {
    super('MessageNewUI');
    this.btn_reply.on('click', this, () => this.retry?.());
    this.img_more.on('click', this, () => openForm(FormID.MESSAGE_MORE, this.mPersonId));
  }

  show(personId: number, nickName: string): void {
    this.mPersonId = personId;
    this.mNickName = nickName;
    this.enter();
    this.refreshMessage(CURRENT);
    this.beginGuide(HelpID.message_more);
  }

  /** Shows one of his episodes in the place of what is on show. */
  refreshMessage(messageOrder: number): void {
    this.mMsgOrderId = messageOrder;
    this.forget();
    this.lbl_nickname.text = this.mNickName;
    const which = { personId: this.mPersonId, messageOrder };
    const fail = () => this.offerRetry(() => this.refreshMessage(messageOrder));
    NetDao.queryUserPersonMessageInfoByOrder(which, { ...this.asked, showLoading: true, success: this.threadCame, fail });
  }

  protected override clearData(): void {
    super.clearData();
    this.forget();
  }

  private forget(): void {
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

  /** What she may answer to the last message. */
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
    const fail = (why: Failure) => {
      this.offerRetry(() => this.askForReplies());
      tellCut(why);
    };
    NetDao.queryMessageSelection({ questionId: last.messageId }, { ...this.asked, success, fail });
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

  /** Her answer as the server keeps it, and what he writes then. */
  private answerCame(messages: PhoneMessageDTO[]): void {
    if (messages.length === 1) return LogUtil.error('配置错误');
    if (!messages.length) return;
    const first = this.listData.length;
    this.listData = [...this.listData, ...messages];
    this.type();
    clock.once(momentOf(0), this, this.reveal, first, 0);
  }

  private reveal(first: number, index: number): void {
    this.thread.show(this.listData[first + index]!);
    this.thread.scrollDown(200);
    const next = index + 1;
    if (first + next < this.listData.length) {
      this.type();
      return clock.once(momentOf(next) - momentOf(index), this, this.reveal, first, next);
    }
    this.stopTyping();
    this.askForReplies();
  }

  // He types, stops, types again

  private type(): void {
    this.lbl_nickname.text = TYPING;
    this.lbl_nickname.shownLetters = Infinity;
    clock.once(BREATH, this, this.addDot, 0);
  }

  private addDot(dots: number): void {
    this.lbl_nickname.shownLetters = WORDS + dots;
    clock.once(DOT, this, this.addDot, (dots + 1) % 4);
  }

  private stopTyping(): void {
    clock.clear(this, this.addDot);
    this.lbl_nickname.text = this.mNickName;
    this.lbl_nickname.shownLetters = Infinity;
  }
}
