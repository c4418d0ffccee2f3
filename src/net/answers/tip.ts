import type { Flag } from './base';

/** `noticeType` 1 is a game notice, any other an activity notice. */
export interface NoticeEntry {
  noticeId: number;
  noticeTitle: string;
  noticeType: number;
  noticeTime: string;
  isRead: Flag;
}

export interface NoticeBody {
  noticeId: number;
  noticeTitle: string;
  /** HTML. */
  noticeContent: string;
  noticeType: number;
}
