import type { Channel } from '../engine/Channel';
import { storage } from '../engine/Storage';
import { POLTID } from './dramas/PlotId';
import { DesignSize } from './screens/DesignSize';
import { isStoryOpen, isUndisturbed } from './undisturbed';
import { UserInfo } from './UserInfo';

const LIMIT_DATA = 'limitData';

const params = {
  // The build and the device
  /** On a developer's machine: trace lines, the error overlay, the statistics. */
  isDebug: true,
  /** Drama files are shipped encoded. */
  encode: false,
  /** Rewarded videos are offered. */
  advertSwitch: false,
  /** Requests are signed by the phone. */
  encryptHttp: true,
  /** Milliseconds in which a screen that comes or goes takes no taps. */
  exitFormTime: 200,

  // Sound: upper ends of the sliders, what the player chose, her switches
  maxMusicVolume: 0.3,
  maxSoundVolume: 1,
  maxVoiceVOlume: 1,
  setMaxMusicVolume: 0.3,
  setMaxSoundVolume: 1,
  setMaxVoiceVolume: 1,
  musicOpen: true,
  soundOpen: true,
  voiceOpen: true,

  // Who plays
  userID: 0,
  userInfo: new UserInfo(),
  /** The current hero 1 to 4, -1 for none. */
  nMainPersonId: -1,
  /** The welfare screen is still to open by itself, once a login. */
  showSignIn: true,
  /** The prologue was unfinished at login. */
  firstPlayGame: false,
  needCheckUpdata: false,
  /** The running tutorial; -1 after one has ended. */
  helpId: 0,
  /** How many of its steps have been shown. */
  guideStep: 0,
  /** Ids of the finished tutorials, as texts. */
  Help_finish_list: [] as string[],
  /** What the gift shop sells, for whoever needs a price; empty until the shop was asked. */
  chuyou_shop_items: [] as { goodId: number; price: number; moneyType: number }[],
  /** The kind of the rewarded video in progress. */
  Ad_video_type: 0,
  /** A month card was just bought: the outfit button shows a red dot until its list opens. */
  GetCompanyCard: false,

  // Where the story stands
  /** Shown chapter 1 to 5; -1 once the chapter screen has closed. */
  chapterRead: 1,
  /** Data chapter 1 to 10 of the running drama; no number for a drama outside of the main story. */
  smallChapterRead: 1,
  /** Plot id of the section that was started. */
  sectionDiscRead: '100',
  /** The chapter screen opened last: main story or branches. */
  poltRead: POLTID.MAIN as POLTID,
  /** Hero of the branch screen, 0 for the main story. */
  branchPersonID: 0,
  branchBigChapterRead: 1,
  branchSmallChapterRead: 1,
  branchSectionRead: 1,
  /** Choices that were taken before are replayed without asking. */
  isJumpOption: true,
  isOpenNewChapter: false,
  isOpenNextPlot: false,
  fy_storyID: 0,
  fy_poltID: 0,

  // What the running drama remembers
  /** False while the dialogue box is hidden: the story takes no taps then. */
  m_bShowDialog: true,
  chooseArray: [] as (string | number)[],
  AddFeelArray: [] as string[],
  /** Dice duels won in this chapter. */
  count: 0,
  /** How the last mini-game ended, 0 or 1. */
  Chapter_hd_once_result: 0,
  isShowSlideTips: false,
  isShowClickTips: false,
  /** Comma list of the places visited in the prologue. */
  saveNodeStr: '',

  // The in-game phone
  inPhone: false,
  noticeInfo: undefined as Record<string, unknown> | undefined,
  playTime: 0,

  // What plays now
  loginSound: undefined as Channel | undefined,
  mainSound: undefined as Channel | undefined,
  fightSound: undefined as Channel | undefined,
  cardSound: undefined as Channel | undefined,
  haoganSound: undefined as Channel | undefined,

  // Commissions
  delegate_main_type: 0,
  delegate_case_index: 0,
  delegate_case_info_index: 0,
  delegate_case_level: 0,
  /** Comma list of the player levels that open the card slots. */
  delegate_cardNumIdList: '',
  delegatePower: {} as Record<string, unknown>,

  /** Replaces the player's record by that of an answer. An answer without a record changes nothing. */
  setUserInfo(record: Partial<UserInfo> | null | undefined): void {
    if (record && typeof record === 'object') CommonParams.userInfo = UserInfo.from(record);
  },

  /** Forgets the player: at the login window and after a log-out. */
  clearData(): void {
    const fresh: Partial<typeof CommonParams> = {
      userInfo: new UserInfo(),
      nMainPersonId: -1,
      needCheckUpdata: false,
      helpId: 0,
      Help_finish_list: [],
      chuyou_shop_items: [],
      chapterRead: 0,
      sectionDiscRead: '100',
      poltRead: POLTID.MAIN,
      branchPersonID: 0,
      branchBigChapterRead: 0,
      branchSmallChapterRead: 0,
      branchSectionRead: 1,
      isJumpOption: true,
      isOpenNewChapter: false,
      chooseArray: [],
      AddFeelArray: [],
      count: 0,
      isShowSlideTips: false,
      isShowClickTips: false,
      saveNodeStr: '',
      noticeInfo: undefined,
      playTime: 0,
      loginSound: undefined,
      mainSound: undefined,
      fightSound: undefined,
      haoganSound: undefined,
    };
    Object.assign(CommonParams, fresh);
    CommonParams.clearLimitState();
  },

  /** Whether a limited offer was already shown since the last login. */
  getLmitState(bagId: string | number): boolean {
    return limitBags().includes(`${bagId}`);
  },

  setLmitState(bagId: string | number): void {
    storage.set(LIMIT_DATA, JSON.stringify([...new Set([...limitBags(), `${bagId}`])]));
  },

  clearLimitState(): void {
    storage.set(LIMIT_DATA, '');
  },
};

/** These follow from the window and from the screens that are open. They can't be set, and `{ ...CommonParams }` does not copy them. */
const derived = {
  /** By how much a background of 1560 by 720 is enlarged to cover the stage. */
  nMaxScale: { get: DesignSize.coverScale },
  /** The player must not be called now: the phone's notices wait. See `undisturbed`. */
  inDrama: { get: isUndisturbed },
  /** A story plays. */
  isDramaLayer: { get: () => isStoryOpen() },
  /** It belongs to a card. */
  readCardDrama: { get: () => isStoryOpen('card_') },
  /** It tells of a date. */
  readFuyueDrama: { get: () => isStoryOpen('fuyue_') },
};

/** Everything that outlives a screen. What `clearData` does not name stays as it is from one login to the next. */
export const CommonParams: typeof params & {
  readonly [Name in keyof typeof derived]: ReturnType<(typeof derived)[Name]['get']>;
} = Object.defineProperties(params, derived) as never;

/** What belongs to him alone is not shown when she has gone to another one: `about: currentHero` in a server call. */
export const currentHero = (): number => CommonParams.nMainPersonId;

/** Ids of the limited offers that were shown. A stored text that can't be read counts as none. */
function limitBags(): string[] {
  try {
    const ids: unknown = JSON.parse(storage.get(LIMIT_DATA) || '[]');
    return Array.isArray(ids) ? ids.map(String) : [];
  } catch {
    return [];
  }
}
