import { LogUtil } from '../core/util/LogUtil';
import type { PhoneMessageDTO } from '../net/answers/accompany';
import type { Gift } from './component/PannelItemGift';
import type { Photo } from './component/PannelItemPic';
import type { Recording } from './component/PannelItemVoice';

export const MessageAnswerType = { MESSAGE_TEXT: 1, MESSAGE_IMAGE: 2, MESSAGE_GIFT: 3, MESSAGE_VOICE: 4 } as const;

/** The content of a message by its kind. */
interface Contents {
  [MessageAnswerType.MESSAGE_TEXT]: string;
  [MessageAnswerType.MESSAGE_IMAGE]: Photo;
  [MessageAnswerType.MESSAGE_GIFT]: readonly Gift[];
  [MessageAnswerType.MESSAGE_VOICE]: Recording;
}

export type Content = { [Kind in keyof Contents]: { kind: Kind; content: Contents[Kind] } }[keyof Contents];

/** Milliseconds after which the thread shows the time above the next message. */
const TIME_GAP = 12 * 60 * 60 * 1000;

export const needsTime = ({ messageTime }: PhoneMessageDTO, lastTime: number): boolean => messageTime - lastTime > TIME_GAP;

/** Parses the content of a message. Undefined when this version of the game can't read the content. */
export function contentOf({ answerType, answerMsg, messageId }: PhoneMessageDTO): Content | undefined {
  if (answerType === MessageAnswerType.MESSAGE_TEXT) return { kind: answerType, content: answerMsg };
  try {
    const content: unknown = JSON.parse(answerMsg);
    const hasFile = typeof (content as Partial<Photo> | null)?.file === 'string';
    if (answerType === MessageAnswerType.MESSAGE_IMAGE && hasFile) return { kind: answerType, content: content as Photo };
    if (answerType === MessageAnswerType.MESSAGE_VOICE && hasFile) return { kind: answerType, content: content as Recording };
    if (answerType === MessageAnswerType.MESSAGE_GIFT && Array.isArray(content)) return { kind: answerType, content: content as Gift[] };
  } catch {
    // A text that is no JSON is logged below, like other unreadable messages.
  }
  LogUtil.error(`message ${messageId} of kind ${answerType} can't be read: ${answerMsg}`);
  return undefined;
}
