import { CommonParams } from './CommonParams';
import { GameUtil } from './GameUtil';
import { HelpID } from './ids/HelpID';
import { MissionType } from './ids/MissionType';

/** Whether the player is past a place in the main story. */
function isPast(chapter: number, plots: number): boolean {
  const reached = GameUtil.getOldOpenChapterCount();
  return reached > chapter || (reached === chapter && GameUtil.getOldOpenPoltCount() > plots);
}

const isMental = (level: number): boolean => CommonParams.userInfo.mentalLevel >= level;

/** Whether a tutorial is running. The feature that the tutorial introduces opens only when it has ended. */
const checkHelp = (id: HelpID): boolean => CommonParams.helpId === id && CommonParams.guideStep > 0;

/** Which features are open, by the player's progress in the story, her level and the finished tutorials. */
export const FunOpen = {
  checkHelp,

  getCardOpen: () => isPast(1, 6),
  getDelegate: () => isPast(2, 3),
  getBranchPolt: () => isPast(3, 2),
  getYujianta: () => FunOpen.getBranchPolt(),
  getGift: () => FunOpen.getBranchPolt(),
  getXindongTime: () => FunOpen.getYujianta() && isMental(11),
  getOuyu: () => FunOpen.getYujianta() && isMental(12),
  getDreamland: () => FunOpen.getXindongTime(),
  getGoToAppointment: () => FunOpen.getXindongTime(),
  getCompoundGift: () => FunOpen.getBranchPolt() && !checkHelp(HelpID.new_branch_polt) && isMental(15),
  getCardStar: () => isMental(18),
  getCardStarEx: () =>
    FunOpen.getCompoundGift() &&
    !checkHelp(HelpID.compound_gift) &&
    GameUtil.checkHelpFinish(HelpID.compound_gift) &&
    FunOpen.getCardStar(),
  getCloth: () => FunOpen.getCardStar() && !checkHelp(HelpID.card_star) && GameUtil.checkHelpFinish(HelpID.card_star) && isMental(20),
  getCardAccompany: () => FunOpen.getCloth() && isMental(22),
  getPhone: () => FunOpen.getCardAccompany(),
  getCatOpen: () => isMental(24),
  getDelegateThree: () => FunOpen.getBranchPolt() && isMental(15),
  getDelegateTwo: () => FunOpen.getBranchPolt() && isMental(18),
  getDelegateFour: () => FunOpen.getBranchPolt() && isMental(20),
  getTujianmain: () => true,
  getClueOpen: () => true,

  /** Whether the feature of a mission or an achievement is open, so that the player can work on it. */
  getFunOpenBuyType: (mission: number): boolean => places[mission]?.() ?? true,
};

const places: Partial<Record<number, () => boolean>> = {
  [MissionType.READ_BRANCH_POLT]: FunOpen.getBranchPolt,
  [MissionType.TOUCH_PERSON]: FunOpen.getYujianta,
  [MissionType.GOODFEELLEVEL]: FunOpen.getYujianta,
  [MissionType.DRAW_CARD]: FunOpen.getCardOpen,
  [MissionType.CARD_UP_GRADE]: FunOpen.getCardOpen,
  [MissionType.SSRNum]: FunOpen.getCardOpen,
  [MissionType.CARDNUM]: FunOpen.getCardOpen,
  [MissionType.CARDUPTOLEVEL]: FunOpen.getCardOpen,
  [MissionType.CARDPIECE]: FunOpen.getCardOpen,
  [MissionType.CARD_UP_STAR]: FunOpen.getCardStar,
  [MissionType.SEND_GIFT]: FunOpen.getGift,
  [MissionType.GIFTBACK]: FunOpen.getGift,
  [MissionType.GIFT_COMPOUND]: FunOpen.getCompoundGift,
  [MissionType.READ_FUYUE]: FunOpen.getXindongTime,
  [MissionType.LISTEN_DREAM]: FunOpen.getDreamland,
  [MissionType.BUJIEZHIMI]: FunOpen.getGoToAppointment,
  [MissionType.FINISH_WEITUO]: FunOpen.getDelegate,
  [MissionType.GET_CLUE]: FunOpen.getCatOpen,
  [MissionType.FEED_CAT]: FunOpen.getCatOpen,
  [MissionType.CATOUT]: FunOpen.getCatOpen,
  [MissionType.GETGRASS]: FunOpen.getCatOpen,
  [MissionType.CG]: FunOpen.getTujianmain,
  [MissionType.MESSAGE]: FunOpen.getPhone,
  [MissionType.PHONE]: FunOpen.getPhone,
  [MissionType.MEET]: FunOpen.getOuyu,
  [MissionType.DECORATE]: FunOpen.getOuyu,
};
