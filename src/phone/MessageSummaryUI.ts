import { FormID } from '../core/ids/FormID';
import { StringUtil } from '../core/tables/StringUtil';
import { TimeUtil } from '../core/util/TimeUtil';
import type { MessageRecordDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { avatarOf } from './avatarOf';
import { MessageAnswerType } from './messages';
import { message_summaryUI } from './ui/message_summaryUI';

/** Keys of the texts that stand for pictures, gifts and voice messages. */
const received: Readonly<Record<number, string>> = {
  [MessageAnswerType.MESSAGE_IMAGE]: 'message_receive_pic',
  [MessageAnswerType.MESSAGE_GIFT]: 'message_receive_gift',
  [MessageAnswerType.MESSAGE_VOICE]: 'message_receive_voice',
};

const previewOf = ({ answerType, answerMsg }: MessageRecordDTO): string => {
  const key = received[answerType] ?? (answerMsg ? undefined : 'message_not_link');
  return key ? StringUtil.UtilText(key) : answerMsg;
};

/** The heroes with the latest message of each. */
export class MessageSummaryUI extends message_summaryUI {
  static get Instance(): MessageSummaryUI {
    return (this.mInstance ??= new MessageSummaryUI());
  }
  private static mInstance?: MessageSummaryUI;

  protected override readonly wayBack = FormID.PHONE_PARTNER;
  private records: MessageRecordDTO[] = [];

  constructor() {
    super('MessageSummaryUI');
    this.list_summary.clickHandler = index => {
      const record = this.records[index];
      if (record) this.turnTo(FormID.PHONE_MSG_NEW, record.personId, record.nickName);
    };
    this.list_summary.renderHandler = (cell, index) => {
      const record = this.records[index]!;
      cell.img_avatar.skin = avatarOf(record);
      cell.icon_img.visible = record.showRedDot;
      cell.lbl_name.text = record.nickName;
      cell.lbl_desc.text = previewOf(record);
      cell.lbl_time.text = TimeUtil.timestampFormat(record.messageTime);
    };
  }

  show(): void {
    this.enter();
    this.list_summary.visible = false;
    NetDao.queryMessageRecord({ owner: this, showLoading: true, success: this.recordsCame });
  }

  private recordsCame(records: MessageRecordDTO[]): void {
    this.records = records;
    this.list_summary.array = records;
    this.list_summary.visible = true;
  }
}
