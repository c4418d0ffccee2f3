import type { Flag } from './base';

/** Answers about the in-game phone and the heroes' month cards. Times are milliseconds since 1970, money is in fen. */

interface Contact {
  personId: number;
  headId: number;
  nickName: string;
}

export interface UserPhoneDTO extends Contact {
  videoId: number;
  backgroundId: number;
  wallPaperId: number;
  /** Whether a hero calls: 0 when one does, 1 when nobody does. */
  isPush: Flag;
  showUserPhone: Flag;
}

export interface PhonePushDTO {
  isPush: Flag;
  personId: number;
}

export interface UserPhoneMessageInfoDTO extends Contact {
  /** The kind of the notice: 1 for a missed call, other numbers for a message. */
  messageKind: number;
  phoneNum: number;
  answerType: number;
  answerMsg: string;
  updatedAt: number;
  videoId?: number;
  messageId?: number;
}

export interface PhoneNoticesDTO {
  showPhoneRedDot: boolean;
  showMessageRedDot: boolean;
  userPhoneMessageInfoDTOList: UserPhoneMessageInfoDTO[];
}

/** A message on the phone. `answerType`: 1 text, 2 picture, 3 gift, 4 voice. Except for texts, `answerMsg` is JSON. */
export interface PhoneMessageDTO {
  messageId: number;
  personId: number;
  headId: number;
  answerType: number;
  answerMsg: string;
  messageTime: number;
  isReceiveAward: Flag;
}

export interface MessageRecordDTO extends Contact {
  answerType: number;
  answerMsg: string;
  messageTime: number;
  showRedDot: boolean;
}

/** An episode of messages. `isOpen`: 0 locked, 1 read, 2 new, 4 in a later term of the month card. */
export interface MessageEpisodeDTO {
  messageName: string;
  isOpen: number;
  messageOrder: number;
}

export interface MessageEpisodesDTO {
  accompanyPlotList?: MessageEpisodeDTO[];
  accompanyMonthCardList?: MessageEpisodeDTO[];
  accompanyHolidayList?: MessageEpisodeDTO[];
}

export interface VideoInfoDTO {
  scenePic: string;
  roleImg: string;
  roleEmoji: string;
  scaleX?: number;
  scaleY?: number;
}

export interface VideoSelectionDTO {
  /** The id of the clip, a text of digits. The first clip has the same id as the call, `videoId`. */
  selectId: string;
  lastSelectId: string;
  videoId: number;
  selectTitle: string;
  /** The captions with their delays, as JSON. */
  selectSubTitle: string;
}

export interface VideoRecordDTO extends Contact {
  phoneTime: number;
  phoneNum: number;
}

/** A past call. `phoneType`: 1 answered, 2 missed, 3 missed but can be called back. */
export interface VideoRecordDetailDTO extends Contact {
  videoId: number;
  videoName: string;
  phoneType: number;
  phoneTime: number;
  backgroundId: number;
  scenePic: string;
}

/** An episode of calls. `isOpen`: 0 locked, 1 read, 2 new, 3 planned, 4 in a later term of the month card. */
export interface VideoEpisodeDTO {
  videoId: number;
  videoName: string;
  isOpen: number;
  publishTime: number;
}

export interface VideoListDTO {
  leftDay: number;
  accompanyPlotList: VideoEpisodeDTO[];
  accompanyMonthCardList: VideoEpisodeDTO[];
}

export interface MemoriesDTO {
  activeDays: number;
  headId: number;
  userAccompanyMemoryRecordDTOS: { memoryText: string; memoryPic?: string; createdTime: number }[];
}

export interface PhoneBillDTO {
  personId: number;
  leftDay: number;
  discount: number;
  rmb: number;
  productType: string;
  productId: string;
  showInfo: string;
}

export interface PersonMonthCardDTO {
  personId: number;
  termId: number;
  leftDay: number;
  todayHasGet: boolean;
  rmb: number;
  productType: string;
  productId: string;
  showInfo: string;
  showMonthCardRedDot: boolean;
  rewardList: { type: number; num: number }[];
  dailyRewardList: { id: number; num: number }[];
  goodFeelAdd: number;
  giftCount: number;
  firstTenDrawDiscount: number;
}

export interface AccompanyTermDTO {
  currentDecorateId: number;
  currentTermMessage: string[];
  currentTermVideo: string[];
  nextDecorateId: number;
  nextTermMessage: string[];
  nextTermVideo: string[];
}
