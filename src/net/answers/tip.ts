import type { Flag } from './base';

/** An entry of the notice board. `noticeType`: 1 a notice about the game, other numbers a notice about an activity. */
export interface NoticeEntry {
  noticeId: number;
  noticeTitle: string;
  noticeType: number;
  noticeTime: string | number;
  isRead: Flag;
}

export interface NoticeBody {
  noticeId: number;
  noticeTitle: string;
  /** The text of the notice, as HTML. */
  noticeContent: string;
  noticeType: number;
}
