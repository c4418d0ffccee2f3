import type { Channel } from '../engine/Channel';
import { storage } from '../engine/Storage';
import { POLTID } from './dramas/PlotId';
import { DesignSize } from './screens/DesignSize';
import { isStoryOpen, isUndisturbed } from './undisturbed';
import { UserInfo } from './UserInfo';

const LIMIT_DATA = 'limitData';

const params = {
  // The build and the device
  /** A developer's machine: trace lines, the error overlay and the statistics show. */
  isDebug: true,
  /** Whether drama files are shipped encoded. */
  encode: false,
  /** Whether rewarded videos are offered. */
  advertSwitch: false,
  /** Whether the phone signs the requests. */
  encryptHttp: true,
  /** Milliseconds for which a screen that opens or closes takes no taps. */
  exitFormTime: 200,

  // Sound: upper ends of the sliders, the player's volumes, her switches
  maxMusicVolume: 0.3,
  maxSoundVolume: 1,
  maxVoiceVOlume: 1,
  setMaxMusicVolume: 0.3,
  setMaxSoundVolume: 1,
  setMaxVoiceVolume: 1,
  musicOpen: true,
  soundOpen: true,
  voiceOpen: true,

  // The player
  userID: 0,
  userInfo: new UserInfo(),
  /** The current hero, 1 to 4; -1 for none. */
  nMainPersonId: -1,
  /** Whether the welfare screen still has to open by itself, once after each login. */
  showSignIn: true,
  /** Whether the prologue was unfinished at login. */
  firstPlayGame: false,
  needCheckUpdata: false,
  /** The running tutorial; -1 after one has ended. */
  helpId: 0,
  /** How many steps of the running tutorial have been shown. */
  guideStep: 0,
  /** Ids of the finished tutorials, as texts. */
  Help_finish_list: [] as string[],
  /** Offers of the gift shop, for screens that need a price; empty until the shop was asked. */
  chuyou_shop_items: [] as { goodId: number; price: number; moneyType: number }[],
  /** What the running rewarded video is watched for, one of `AdVideoType`. */
  Ad_video_type: 0,
  /** Whether a month card was just bought: the outfit button then shows a red dot until its list opens. */
  GetCompanyCard: false,

  // Progress in the stories
  /** Shown chapter 1 to 5; -1 once the chapter screen has closed. */
  chapterRead: 1,
  /** Chapter of the running drama, as the data files count: 1 to 10; NaN outside of the main story. */
  smallChapterRead: 1,
  /** Plot id of the section that was started last. */
  sectionDiscRead: '100',
  /** The chapter screen opened last: main story or branches. */
  poltRead: POLTID.MAIN as POLTID,
  /** Hero of the branch screen, 0 for the main story. */
  branchPersonID: 0,
  branchBigChapterRead: 1,
  branchSmallChapterRead: 1,
  branchSectionRead: 1,
  /** Whether choices that the player has made before are repeated without asking. */
  isJumpOption: true,
  isOpenNewChapter: false,
  isOpenNextPlot: false,
  fy_storyID: 0,
  fy_poltID: 0,

  // State of the running drama
  /** False while the dialogue box is hidden; taps then don't lead the story on. */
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

  // Music channels by place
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

  /** Replaces the player's record. An answer without a record changes nothing. */
  setUserInfo(record: Partial<UserInfo> | null | undefined): void {
    if (record && typeof record === 'object') CommonParams.userInfo = UserInfo.from(record);
  },

  /** Resets the player's data, at the login window and after a log-out. */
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

  /** Whether a limited offer was shown since the last login. */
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

/** Values that follow from the window and from the open screens. They can't be set, and `{ ...CommonParams }` does not copy them. */
const derived = {
  /** Factor by which a background of 1560 by 720 is enlarged to cover the stage. */
  nMaxScale: { get: DesignSize.coverScale },
  /** Whether calls and notices of the in-game phone have to wait now, see `undisturbed`. */
  inDrama: { get: isUndisturbed },
  /** Whether a story is open. */
  isDramaLayer: { get: () => isStoryOpen() },
  /** Whether the open story belongs to a card. */
  readCardDrama: { get: () => isStoryOpen('card_') },
  /** Whether the open story belongs to a date. */
  readFuyueDrama: { get: () => isStoryOpen('fuyue_') },
};

/** State that outlives a screen. At log-out `forgetPlayer` resets all of it but what belongs to the device. */
export const CommonParams: typeof params & {
  readonly [Name in keyof typeof derived]: ReturnType<(typeof derived)[Name]['get']>;
} = Object.defineProperties(params, derived) as never;

/** For server calls about one hero: with `about: currentHero` an answer is dropped when the player has changed to another hero. */
export const currentHero = (): number => CommonParams.nMainPersonId;

/** Ids of the limited offers that were shown; none when the stored text can't be read. */
function limitBags(): string[] {
  try {
    const ids: unknown = JSON.parse(storage.get(LIMIT_DATA) || '[]');
    return Array.isArray(ids) ? ids.map(String) : [];
  } catch {
    return [];
  }
}
