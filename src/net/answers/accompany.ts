import type { Flag } from './base';

/** The in-game phone and the companion month card. Times are milliseconds since 1970, money is fen. */

interface Contact {
  personId: number;
  headId: number;
  nickName: string;
}

export interface UserPhoneDTO extends Contact {
  videoId: number;
  backgroundId: number;
  wallPaperId: number;
  /** 0 when a call waits to be offered. */
  isPush: Flag;
  showUserPhone: Flag;
}

export interface PhonePushDTO {
  isPush: Flag;
  personId: number;
}

export interface UserPhoneMessageInfoDTO extends Contact {
  /** 1 a missed call, any other a message. */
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

/** `answerType`: 1 text, 2 picture, 3 gift, 4 voice; all but the first carry JSON in `answerMsg`. */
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

/** `isOpen`: 0 locked, 1 read, 2 new, 4 a later term. */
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
  /** Digits; the first clip's equal the call's `videoId`. */
  selectId: string;
  lastSelectId: string;
  videoId: number;
  selectTitle: string;
  /** JSON: the lines with their delays. */
  selectSubTitle: string;
}

export interface VideoRecordDTO extends Contact {
  phoneTime: number;
  phoneNum: number;
}

/** `phoneType`: 1 answered, 2 missed for good, 3 missed and can be called back. */
export interface VideoRecordDetailDTO extends Contact {
  videoId: number;
  videoName: string;
  phoneType: number;
  phoneTime: number;
  backgroundId: number;
  scenePic: string;
}

/** `isOpen`: 0 locked, 1 read, 2 new, 3 still to ring, 4 a later term. */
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
