import type { Done } from './answers/base';
import type * as dto from './answers/index';
import { AppConfig } from './AppConfig';
import { Optional, required, type Example } from './normalize';

/**
 * All calls to the game server, one row for each. The client's functions in NetDao.ts and the stand-in server are both typed by these rows.
 *
 * A row has the name of the client's function, the path, the fields that the caller passes (after "?"), the use of the loading mask, and
 * the type of the answer. Fields are numbers unless marked `=text`. The player's id is added automatically.
 *
 * `answers` sets the type of the answer. `declinable` is for calls that the server can decline, for instance when the player has too little
 * money: it sets the type of the fields beside `result: true`.
 *
 * Both take an example of the answer with the fields that the game relies on: `answers<NoticeBody>({ noticeTitle: '' })`. The compiler
 * demands an entry for each list of the answer. Missing values are filled in from the example; if that is impossible, the call has failed.
 */

type Method = 'GET' | 'POST';
type Mask = 'on' | 'off' | 'on by default' | 'off by default';
/** The fields of a request by name. */
type Fields = Readonly<Record<string, number | string>>;

type AutoFields<Filled> = (me: { userId: number; now: number }) => Filled;

interface CallOptions<Filled extends Fields> {
  /** Fields that are added automatically, in place of the player's id. */
  autoFields?: AutoFields<Filled>;
  /** The request has no time-out. With a loading mask it has one all the same. */
  endless?: true;
  /**
   * A message tells the player about a lost connection, although no loading mask shows. For calls that spend or give something, and for those
   * that load what she is waiting for.
   */
  alertWhenLost?: true;
}

export interface Call<Address extends string = string, Filled extends Fields = Fields, Reply = unknown, M extends Mask = Mask> {
  method: Method;
  path: PathOf<Address>;
  /** Whether each field of the caller is a number or a text. */
  fieldTypes: Readonly<Record<string, 'number' | 'text'>>;
  mask: M;
  autoFields: AutoFields<Filled>;
  endless?: true;
  alertWhenLost?: true;
  example?: unknown;
  /** Whether the answer says by `result` whether the call was accepted. */
  canDecline: boolean;
  /** Exists only for the compiler, which reads the types of the row from this field. At run time it is always missing. */
  types?: { values: ValuesOf<QueryOf<Address>>; fields: ValuesOf<QueryOf<Address>> & Filled; answer: Reply };
}

/**
 * The example of the answer that a row of the catalogue needs: `{}` for an object without lists. If the answer is a number or a text, the
 * caller gets the example when the server sends nothing.
 */
type ExampleArgs<Reply> = null extends Reply
  ? []
  : Reply extends object | number | string
    ? [example: Example<Reply>]
    : [example?: Example<Reply>];

const forPlayer: AutoFields<{ userId: number }> = ({ userId }) => ({ userId });
const nothing = () => ({});

const row =
  (method: Method) =>
  <const Address extends string, Filled extends Fields = { userId: number }, const M extends Mask = 'on'>(
    address: Address,
    mask: M = 'on' as M,
    options: CallOptions<Filled> = {},
  ) => {
    const [path, query] = address.split('?');
    const fieldTypes = (query?.split('&') ?? []).map(field => field.split('=')).map(([name, kind = 'number']) => [name, kind]);
    const call = { method, path, fieldTypes: Object.fromEntries(fieldTypes), mask, autoFields: forPlayer, ...options };
    return {
      answers: <Reply>(...[example]: ExampleArgs<Reply>) => ({ ...call, example, canDecline: false }) as Call<Address, Filled, Reply, M>,
      declinable: <Gains = unknown>(...[example]: ExampleArgs<Gains>) =>
        ({ ...call, example: example ?? {}, canDecline: true }) as Call<Address, Filled, Done<Gains>, M>,
    };
  };
const get = row('GET');
const post = row('POST');
const alertWhenLost = true;

// Examples that several answers share. When the example of a list contains a row, `normalize` fills in the missing fields of each row of
// the answer.
const rows = [{}] as const;
const goods = [{ num: 0 }] as const;
const starTrack = {
  userStarPeriodRewardDTOS: [{ isReward: 0, starCount: 0, rewardList: goods }],
  hasStarCount: 0,
  allStarCount: 0,
} as const;
const price = { rmb: 0, discountRmb: 0 } as const;
const bags = [{ bagId: '', ...price, bagInfoList: goods, costInfoList: goods }] as const;
const cards = [{ level: 0, star: 0, needExp: 0, cardAttribute: '' }] as const;
const sections = { userPlotBranchRecordDTOS: rows, ...starTrack } as const;
const step = {
  leastCardLevel: 0,
  personAddRate: 0,
  costList: goods,
  firstRewardList: goods,
  commonRewardList: goods,
  rateRewardList: goods,
  recommendAble: '',
} as const;
const messages = [{ answerMsg: '', messageTime: 0 }] as const;
/**
 * Messages of a hero, grouped by episode. When the list is missing, the hero has no messages of this group; when it is empty, only the
 * group's title shows.
 */
const episodes = new Optional<dto.MessageEpisodeDTO[]>([{ messageName: '' }]);
const milestones = { configMeetPeriodRewardDTOS: [{ meetCount: 0, rewardList: goods }], chessCount: 0 } as const;

export const calls = {
  // the player's record
  queryUserInfo: get('info/queryUserInfo', 'off by default', {
    autoFields: me => ({ userId: me.userId, appId: AppConfig.APP_ID }),
  }).answers<dto.UserInfoDTO>({ userId: required, plotId: '', decorateInfo: [] }),
  doServerLogin: get('info/doServerLogin?app_id=text&open_id=text&token=text', 'on', { autoFields: nothing }).answers<dto.ServerLoginDTO>({
    userId: required,
    plotId: '',
    decorateInfo: [],
  }),
  editName: post('info/editName?firstName=text&lastName=text').answers<boolean>(),
  editPetName: post('info/editPetName?name=text').answers<boolean>(),
  editSelectedPerson: post('info/editSelectedPerson?personId', 'off').declinable(),
  editHeadId: post('info/editHeadId?headId').answers<boolean>(),

  // payment and its rewards
  recordDeviceId: post('pay/recordDeviceId?deviceId=text').declinable(),
  pay_queryInfo: get('pay/queryInfo?productType=text&productId=text&channel=text', 'on', {
    autoFields: me => ({ userCode: me.userId, payType: 3, platform: 1 }),
  }).answers<dto.OrderDTO>({ tradeNo: '', money: required }),
  pay_checkInfo: get('pay/checkInfo?tradeNo=text', 'off', { autoFields: nothing }).answers<number>(required),
  pay_payFailure: post('pay/payFailure?tradeNo=text', 'on', { autoFields: nothing }).answers<void>(),
  pay_queryPayRewardList: get('pay/queryPayRewardList').answers<dto.PayRewardsDTO>({
    payRewardRecordDTOS: [{ money: 0, rewardList: goods }],
    cardIds: [],
  }),
  pay_getPayReward: post('pay/getPayReward').answers<void>(),
  selectBagStarMeterial: post('pay/selectBagStarMeterial?tradeNo=text&meterialId').declinable(),
  queryShopAdvanceGiftList: get('pay/queryPayGoodId?tradeNo=text').declinable<dto.DeliveredDTO>({ goodList: goods }),

  // the main story
  queryTreePlot: get('plot/queryTreePlot?chapterId', 'off by default').answers<dto.ChapterTreeMapDTO[]>([{ plotId: '' }]),
  markRead: post('plot/markRead?chapterId&plotId=text&chooseId=text').declinable<dto.MarkReadDTO>({ nextPlotId: '' }),
  addGoodFeel: post('plot/addGoodFeel?chooseId=text', 'off').declinable<dto.ChoiceGains>({
    feelingNums: 0,
    independentNums: 0,
    trustNums: 0,
    trustPersons: '',
  }),
  plot_queryChapter: get('plot/queryChapter').answers<dto.ChapterRow[]>(rows),
  plot_queryPlot_new: get('plot/queryPlot?chapterId', 'on by default').answers<dto.PlotChapterDTO>({
    userPlotRecordDTOS: [{ plotId: '' }],
    ...starTrack,
  }),
  plot_buyPlot: post('plot/buyPlot?plotId=text').declinable(),
  plot_getStarPeriodReward: post('plot/getStarPeriodReward?periodType&periodId&personId&starCount').declinable<dto.Rewarded>({
    reward: goods,
  }),
  plot_addInteractRecord: post('plot/addInteractRecord?interactId&interactType', 'off', { endless: true }).answers<void>(),

  // the heroes' branch stories
  queryOpenIsMetCondition: get('branchPlot/queryOpenIsMetCondition?personId&chapterId&sectionId').answers<dto.BranchCondition>({}),
  queryBranchSection: get('branchPlot/querySection?personId&chapterId', 'off by default').answers<dto.BranchSectionsDTO>(sections),
  queryBranchSection_new: get('branchPlot/querySection?personId&chapterId', 'off by default').answers<dto.BranchSectionsDTO>(sections),
  queryBranchChapter: get('branchPlot/queryChapter?personId').answers<unknown[]>([]),
  branchMarkRead: post('branchPlot/markRead?personId&chapterId&sectionId').answers<{ isOpenNextChapter: boolean }>({}),

  // oath cards
  queryUserBackGroundCard: get('card/queryUserBackGroundCard?personId').answers<{ cardId: number }[]>(rows),
  queryCardLevelExpAll: get('card/queryCardLevelExpAll', 'on by default', { endless: true, autoFields: nothing }).answers<
    dto.CardLevelDTO[]
  >(rows),
  queryUserCardNew: get('card/queryUserCardNew?personId').answers<dto.UserCardDTO[]>(cards),
  queryAllCard: get('card/queryAllCard').answers<dto.PoolCardDTO[]>(rows),
  queryUserCardConfigLevel: get('card/queryUserCardConfigLevel?cardOrder').answers<{ showUpgradeRedDot: boolean }>({}),
  changeCardLockState: post('card/changeCardLockState?cardOrder&isLock').declinable(),
  queryUserCardMeterialInfo: get('card/queryUserCardMeterialInfo').answers<{ userCardUpgradeMeterialDTOS: dto.CardMaterialDTO[] }>({
    userCardUpgradeMeterialDTOS: [{ hasNum: 0 }],
  }),
  hd_queryCardStoryRecord: get('card/queryCardStoryRecord?cardOrder', 'off', { alertWhenLost }).answers<dto.CardStoryRecordDTO[]>(rows),
  hd_readCardStory: post('card/readCardStory?cardOrder&plotId=text').declinable(),
  queryUserCardConfigStar: get('card/queryUserCardConfigStar?cardOrder').answers<dto.CardStarConfigDTO>({ costList: rows }),
  doUserCardUpGradeLevel: post(
    'card/doUserCardUpGradeLevel?cardOrder&debrisOneNum&debrisTwoNum&debrisThreeNum',
  ).declinable<dto.CardLevelUpDTO>({ cardAttribute: '', newDebris: '', rewardList: goods }),
  doUserCardUpGradeStar: post('card/doUserCardUpGradeStar?cardOrder').declinable<dto.CardStarUpDTO>({ rewardList: goods }),
  hd_doPieceUserCard: post('card/doPieceUserCard?cardOrders=text').answers<boolean>(),
  queryUserPieceCard: get('card/queryUserPieceCard?personId').answers<dto.PieceCardDTO[]>(cards),
  queryCardExchangeList: get('card/queryCardExchangeList', 'off', { alertWhenLost, autoFields: nothing }).answers<dto.CardExchangeDTO[]>([
    { cardCost: rows },
  ]),
  doCardExchange: post('card/doCardExchange?cardId&cardNum', 'off', { alertWhenLost }).answers<boolean>(),
  queryUserDelegateCard: get('card/queryUserDelegateCard?personId').answers<dto.UserCardDTO[]>(cards),

  // owned goods
  queryUserGoodsByType: get('goods/queryUserGoodsByType?goodType', 'on by default').answers<dto.OwnedGoodsDTO[]>([{ goodNum: 0 }]),
  useGoods: get('goods/useGoods?goodId&nums', 'off', { alertWhenLost }).declinable<dto.MaterialsDTO>({ materialDTOS: goods }),
  doSyntheticRareGifts: post('goods/doSyntheticRareGifts?goodId&presentTickets=text&num&helpID').answers<{ reward: dto.Goods[] }>({
    reward: goods,
  }),
  querySyntheticTickets: get('goods/querySyntheticTickets', 'off').answers<dto.GiftTickets[]>([{ count: 0 }]),

  // gifts
  queryGiveGiftLimit: get('present/queryGiveGiftLimit?personId', 'on by default').answers<dto.GiftLimitDTO>({
    hasTimes: 0,
    todayMaxTimes: 0,
  }),
  chuyou_giveGift: post('present/givePresent?goodId&presentCount&personId').declinable<dto.GivenGiftDTO>({ goodFeelNums: 0, moodNums: 0 }),
  chuyou_rewardPresent: get('present/rewardPresent?personId').answers<{ goodId: number } | null>(),
  queryUserGoodsSyntheticList: get('present/queryUserGoodsSyntheticList?helpID').answers<dto.CompoundTargetDTO[]>([
    { syntheticCostList: rows },
  ]),
  help_newerGiveGift: post('present/newerGiveGift?goodId&presentCount&personId').declinable<dto.GivenGiftDTO>({
    goodFeelNums: 0,
    moodNums: 0,
  }),
  getGift: post('gift/getGift?giftId&personId').declinable(),

  // the gallery
  queryCg: get('show/queryCg', 'off by default').answers<dto.CgDTO[]>(rows),

  // achievements
  queryAchievement: get('achievement/queryAchievement', 'on by default').answers<dto.AchievementsDTO>({
    userAchievementDTOS: rows,
    achievementTypeRedDot: '',
  }),
  queryUserAchievementByType: get('achievement/queryUserAchievementByType?achievementType', 'on by default').answers<
    dto.AchievementDetailDTO[]
  >([{ title: '', desc: '', hasNum: 0, needNum: 0, rewardList: goods }]),
  getAchievementReward: post('achievement/getAchievementReward?achievementId&needTimes').declinable(),
  getAchievementDetailReward: post(
    'achievement/getAchievementDetailReward?achievementType&achievementCategory&achievementOrder&personId',
  ).declinable<dto.AchievementClaimDTO>({
    reward: goods,
    achievementDetailDTO: new Optional<dto.AchievementDetailDTO>({ rewardList: goods }),
  }),
  active: post('achievement/saveAchievementInfo?achievementId', 'off').answers<boolean>(),

  // shops
  queryMoneyExchangeList: get('presentShop/queryMoneyExchangeList?goodType').answers<dto.MoneyExchangeDTO[]>([{ goodNum: 0, payNum: 0 }]),
  doMoneyExchangeById: post('presentShop/doMoneyExchangeById?moneyExchangeId&num').declinable(),
  queryShopDepositList: get('presentShop/queryShopDepositList').answers<dto.DepositDTO[]>([{ payId: '', payNum: 0, rmb: 0 }]),
  buyDiamondBag: post('presentShop/buyDiamondBag?bagId=text').declinable<dto.DeliveredDTO>({ goodList: goods }),
  queryShopGiftList: get('presentShop/queryShopBagList?bagScene').answers<dto.ShopBagDTO[]>(bags),
  chuyou_presentShop: get('presentShop/list?personId').answers<dto.ShopGoodDTO[]>([{ price: 0 }]),
  chuyou_buyGood: post('presentShop/buyGood?goodId&num').declinable(),
  help_buyNewerGood: post('presentShop/buyNewerGood?goodId', 'off').answers<unknown>(),
  queryUserMeterialNum: get('presentShop/queryUserMeterialNum?goodId', 'off').answers<number>(0),
  queryMonthCard: get('presentShop/queryMonthCardInfo').answers<dto.MonthCardDTO>({
    payId: '',
    rmb: 0,
    leftDay: 0,
    monthCardFirstReward: goods,
    monthCardDailyReward: goods,
    monthCardAllReward: goods,
  }),
  receiveDailyDiamond: post('presentShop/getMonthCardReward', 'off', {
    alertWhenLost,
    autoFields: me => ({ userId: me.userId, timestamp: me.now }),
  }).declinable(),

  // meeting a hero
  chuyou_touchRole: post('touch/touchRole?personId').declinable<dto.TouchDTO>({ rewards: goods }),
  chuyou_touchTime: get('touch/touchTime?personId', 'off').declinable<dto.TouchTimeDTO>({ lastTouchTimes: 0 }),
  chuyou_buyTime: post('touch/buyTime?personId').declinable(),
  chuyou_queryUserMood: get('mood/queryUserMood?personId', 'off').answers<dto.MoodDTO>({ moodNums: required }),
  chuyou_markGossipRead: post('topic/markGossipRead?personId&gossipId', 'off').declinable(),
  chuyou_queryGossipId: get('topic/queryGossipId?personId').answers<number>(0),
  addGossipGoodFeel: get('topic/addGossipGoodFeel?personId').answers<dto.GossipGains>({ addGoodFeelNum: 0 }),
  queryGoodFeelList: get('goodfeel/queryGoodFeelList?personId').answers<dto.FeelLevelRewardDTO[]>([
    { levelId: 0, hasRewarded: 0, rewardList: goods },
  ]),
  getRewardState: post('goodfeel/getRewardState?personId&goodFeelLevel').declinable(),
  zb_queryConfigDecorateList: get('decorate/queryConfigDecorateList?personId&decorateType', 'off by default').answers<dto.DecorateDTO[]>([
    { costDecorateList: rows },
  ]),
  zb_buyAndUseDecorate: post('decorate/buyAndUseDecorate?personId&decorateId&decorateType').declinable<dto.DecorateBoughtDTO>({
    materialNum: 0,
  }),

  // notice board
  queryNoticeRecord: get('tip/queryNoticeRecord').answers<dto.NoticeEntry[]>([{ noticeTitle: '' }]),
  queryNoticeIdInfo: get('tip/queryNoticeIdInfo?noticeId').answers<dto.NoticeBody>({ noticeTitle: '', noticeContent: '' }),

  // mail
  mail_queryAllEmail: get('email/queryAllEmail').answers<dto.MailItem[]>([{ emailTitle: '', time: '' }]),
  mail_queryDetailEmail: get('email/queryDetailEmail?emailId').answers<dto.MailInfo>({ emailContent: '', rewardGoods: goods }),
  mail_getReward: post('email/getReward?emailId').answers<dto.Goods[]>(goods),
  mail_getAllReward: post('email/getAllReward').answers<dto.Goods[]>(goods),
  mail_deleteAllEmails: get('email/deleteAllEmails').declinable(),
  mail_deleteEmail: get('email/deleteEmail?emailId').declinable(),

  // daily sign-in
  signIn_getReward: post('checkIn/getReward?day').declinable<dto.Rewarded>({ reward: goods }),
  signIn_queryCheckInInfo: get('checkIn/queryCheckInInfo').answers<dto.CheckInDTO>({
    userCheckInDTO: { userCheckInDTOS: [{ rewardList: goods }] },
  }),

  // script errors
  mark_error: post('errorMsg/submitError?msg=text&url=text&line&platform=text', 'off', { endless: true }).answers<void>(),

  // dates
  fy_queryUserDatingDetail: get('dating/queryUserDatingDetail?storyId&personId', 'off', { alertWhenLost }).answers<dto.DatingDetailDTO>({
    getRewards: goods,
    userDatingPactDTOList: [{ needFeel: 0, rewardPlotNum: 0 }],
  }),
  fy_queryConfigDatingList: get('dating/queryConfigDatingList?personId').answers<dto.ConfigDatingDTO[]>([{ needFeel: 0 }]),
  fy_updateUserDatingReadState: post('dating/updateUserDatingReadState?storyId&poltId&personId').answers<void>(),
  fy_queryConfigDatingDreamList: get('dating/queryConfigDatingDreamList?personId').answers<dto.ConfigDatingDreamDTO[]>([
    { needFeel: 0, rewardPlotList: goods },
  ]),
  fy_updateUserDatingDreamRewardState: post('dating/updateUserDatingDreamRewardState?dreamId&personId', 'off', {
    alertWhenLost,
  }).declinable<dto.LevelGains>({}),
  fy_queryConfigDatingSecretList: get('dating/queryConfigDatingSecretList?personId').answers<dto.DiaryDTO>({
    getRewards: goods,
    configDatingSecretDTOS: [{ needFeel: 0, rewardPlotList: goods }],
  }),
  fy_updateUserDatingSecretReadState: post('dating/updateUserDatingSecretReadState?secretId&personId', 'off').answers<void>(),
  fy_updateUserDatingSecretRewardState: post('dating/updateUserDatingSecretRewardState?secretId&personId').declinable<dto.LevelGains>({}),

  // card draw
  lotteryDrawNew: post('draw/lotteryDrawNew?personId&taskId=text&num').declinable<dto.DrawDTO>({
    quickDrawElementDTOList: rows,
    nextTaskId: '',
    addGoodFeelNum: 0,
  }),
  queryLotteryDrawTaskId: get('draw/queryLotteryDrawTaskId?personId').answers<dto.DrawTaskDTO>({ taskId: '' }),

  // clues
  queryConfigClueCase: get('clue/queryConfigClueCase').answers<dto.ClueCaseDTO[]>([{ culeList: rows }]),
  doUnlockClueCase: post('clue/doUnlockClueCase?caseId', 'off', { alertWhenLost }).answers<boolean>(),

  // daily missions and the grid
  queryUserActiveMissionList: get('active/queryUserActiveMissionList').answers<dto.MissionListDTO>({
    userMissionRecordDTO: { userActiveMissionRecordDTOS: [{ count: 0, needCount: 0, missionRewardList: goods }] },
    configActiveDataDTO: new Optional<dto.ActiveDataDTO>({
      active: 0,
      weeklyActive: 0,
      configActiveRewardDTOS: [{ needActive: 0, activeRewardList: goods }],
    }),
  }),
  updateUserActiveBox: post('active/updateUserActiveBox?needActive').declinable<dto.ActiveBoxDTO>({}),
  updateUserActiveMission: post('active/updateUserActiveMission?missionId').declinable<dto.MissionClaimDTO>({ nextAwardList: goods }),
  getUserAllActiveMissionReward: post('active/getUserAllActiveMissionReward').declinable<dto.AllMissionsDTO>({ allAwardList: goods }),
  queryUserGridGameCategoryRewardList: get('grid/queryUserGridGameCategoryRewardList').answers<dto.GridDTO>({
    categoryList: [{ conditionList: [], categoryRewardList: goods }],
    personList: [{ personRewardList: goods }],
  }),
  receivePersonGridReward: post('grid/receivePersonGridReward?personId', 'off', { alertWhenLost }).declinable(),
  receiveCategoryGridReward: post('grid/receiveCategoryGridReward?categoryId', 'off', { alertWhenLost }).declinable(),

  // tutorials
  help_saveUserHelpRecord: post('help/saveUserHelpRecord?helpId', 'off').answers<void>(),
  help_queryUserHelpRecordAll: get('help/queryUserHelpRecordAll', 'off by default').answers<string>(''),

  // offers and red dots
  queryDeadLineBag: get('presentBag/queryDeadLineBag?goodType', 'off').answers<dto.ShopBagDTO[]>(bags),
  queryMainRedDot: get('redDot/queryMainRedDot?personId', 'off').answers<dto.MainRedDotDTO>({}),
  queryPlotRedDot: get('redDot/queryPlotRedDot', 'off').answers<string>(''),
  queryDelegateRedDot: get('redDot/queryDelegateRedDot', 'off').answers<dto.DelegateRedDotDTO>({}),
  queryInteractRedDot: get('redDot/queryInteractRedDot', 'off').answers<dto.InteractRedDotDTO>({ redDotInteractDTOList: rows }),
  queryRewardRedDot: get('redDot/queryRewardRedDot', 'off').answers<dto.RewardRedDotDTO>({}),
  queryServiceRedDot: get('queryServiceRedDot', 'off').answers<boolean>(),
  cleanServiceRedDot: post('cleanServiceRedDot', 'off').answers<void>(),

  // rewarded videos
  ad_queryUserAdFinished: get('ad/queryUserAdFinished?adId&rewardName=text').declinable<dto.MaterialsDTO>({ materialDTOS: goods }),

  // the cat room
  cat_queryCatMainInfo: get('cat/queryCatMainInfo').answers<dto.CatMainInfoDTO>({
    moodNum: 0,
    touchTime: 0,
    outTime: 0,
    grassNum: required,
    grassLocation: 0,
    goldGrassNum: 0,
    getGrassNum: 0,
    outRewardList: goods,
    packageList: goods,
  }),
  cat_queryCatShopInfo: get('cat/queryCatShopInfo').answers<dto.CatShopGoodDTO[]>([{ num: 0 }]),
  cat_queryCatOutBackInfo: get('cat/queryCatOutBackInfo').answers<dto.CatRecallDTO>({ costList: goods }),
  cat_doCatOutSpeed: post('cat/doCatOutSpeed').declinable<dto.CatRecalledDTO>({ outRewardList: goods }),
  cat_doReceiveCatGrass: post('cat/doReceiveCatGrass').declinable<{ getGrassNum: number }>({ getGrassNum: 0 }),
  cat_doCatShopBuy: post('cat/doCatShopBuy?goodsCategory&num', 'off', { alertWhenLost }).declinable(),
  cat_doFeedCat: post('cat/doFeedCat?goodsCategory&num').declinable<dto.CatFedDTO>({ addMoodNum: 0 }),
  changeCatAutoState: post('cat/changeCatAutoState?catGrassOn').declinable(),
  cat_doTouchCat: post('cat/doTouchCat').declinable<dto.CatTouchedDTO>({ addMoodNum: 0, touchTimeTotal: 0 }),
  cat_queryCatOutMapRecord: get('cat/queryCatOutMapRecord', 'off', { alertWhenLost }).answers<dto.CatMapDTO[]>([{ mapProcess: 0 }]),
  cat_catOut: post('cat/catOut?mapId').declinable<dto.CatOutDTO>({ outTime: 0 }),
  cat_queryCatGoldGrassCount: get('cat/queryCatGoldGrassCount', 'off').answers<number>(0),

  // the in-game phone
  getAccompanyDailyReward: post('accompany/getAccompanyDailyReward?personId', 'off').declinable<dto.Rewarded>({ reward: goods }),
  queryPersonShopPhoneBillByPerson: get(
    'accompany/queryPersonShopPhoneBillByPerson?personId',
    'off by default',
  ).answers<dto.PersonMonthCardDTO>({
    rmb: 0,
    goodFeelAdd: 0,
    giftCount: 0,
    firstTenDrawDiscount: 100,
    rewardList: goods,
    dailyRewardList: goods,
  }),
  queryShopTermInfo: get('accompany/queryShopTermInfo?personId', 'off by default', { alertWhenLost }).answers<dto.AccompanyTermDTO>({
    currentTermMessage: [],
    currentTermVideo: [],
    nextTermMessage: [],
    nextTermVideo: [],
  }),
  queryAccompanyMessageList: get('accompany/queryAccompanyMessageList?personId', 'off by default').answers<dto.MessageEpisodesDTO>({
    accompanyPlotList: episodes,
    accompanyMonthCardList: episodes,
    accompanyHolidayList: episodes,
  }),
  queryUserPersonMessageInfoByOrder: get('accompany/queryUserPersonMessageInfoByOrder?personId&messageOrder', 'off by default').answers<
    dto.PhoneMessageDTO[]
  >(messages),
  queryVideoList: get('accompany/queryVideoList?personId', 'off by default').answers<dto.VideoListDTO>({
    accompanyPlotList: [{ videoName: '' }],
    accompanyMonthCardList: [{ videoName: '' }],
  }),
  queryVideoRecord: get('accompany/queryVideoRecord', 'off by default').answers<dto.VideoRecordDTO[]>([{ phoneTime: 0, phoneNum: 0 }]),
  queryVideoRecordByPerson: get('accompany/queryVideoRecordByPerson?personId', 'off by default').answers<dto.VideoRecordDetailDTO[]>([
    { videoName: '', phoneTime: 0 },
  ]),
  doVideoCallReturn: post('accompany/doVideoCallReturn?personId&videoId', 'off').answers<void>(),
  queryVideoSelectionInfo: get('accompany/queryVideoSelectionInfo?videoId', 'off', { alertWhenLost }).answers<dto.VideoSelectionDTO[]>([
    { selectId: '', selectSubTitle: '' },
  ]),
  chooseVideoSelection: post('accompany/chooseVideoSelection?videoId&selectId=text', 'off').answers<void>(),
  doVideoAnswerPhone: post('accompany/doVideoAnswerPhone?videoId&finishState', 'off by default').answers<void>(),
  changeUserPersonHeadAndNick: post('accompany/changeUserPersonHeadAndNick?personId&headId&nickName=text', 'off', {
    alertWhenLost,
  }).declinable(),
  changeUserPersonBackgroundId: post('accompany/changeUserPersonBackgroundId?personId&backgroundId', 'off', { alertWhenLost }).declinable(),
  changeUserWallPaperId: post('accompany/changeUserWallPaperId?wallPaperId', 'off', { alertWhenLost }).declinable(),
  queryUserPersonMessageInfo: get('accompany/queryUserPersonMessageInfo?personId', 'off by default').answers<dto.PhoneMessageDTO[]>(
    messages,
  ),
  readPersonMessage: post('accompany/readPersonMessage?personId&messageId', 'off').answers<void>(),
  queryMessageSelection: get('accompany/queryMessageSelection?questionId', 'off').answers<dto.PhoneMessageDTO[]>(messages),
  queryMessageSelectionWithLimit: get('accompany/queryMessageSelectionWithLimit?personId', 'off by default').answers<{
    canSendMessage: boolean;
  }>({}),
  receiveMessageAward: post('accompany/receiveMessageAward?personId&messageId', 'off', { alertWhenLost }).answers<void>(),
  queryPersonMemoryRecord: get('accompany/queryPersonMemoryRecord?personId', 'off', { alertWhenLost }).answers<dto.MemoriesDTO>({
    activeDays: 0,
    userAccompanyMemoryRecordDTOS: [{ memoryText: '', createdTime: 0 }],
  }),
  queryPersonShopPhoneBill: get('accompany/queryPersonShopPhoneBill', 'off', { alertWhenLost }).answers<dto.PhoneBillDTO[]>([
    { discount: 0, rmb: 0 },
  ]),
  queryMessageRecord: get('accompany/queryMessageRecord', 'off by default').answers<dto.MessageRecordDTO[]>([
    { answerMsg: '', messageTime: 0, nickName: '' },
  ]),
  queryUserPhoneInfo: get('accompany/queryUserPhoneInfo?personId', 'off').answers<dto.UserPhoneDTO | null>(),
  queryPhonePushState: get('accompany/queryPhonePushState', 'off').answers<dto.PhonePushDTO>({}),
  queryUserPhoneMessage: get('accompany/queryUserPhoneMessage', 'off').answers<dto.PhoneNoticesDTO>({
    userPhoneMessageInfoDTOList: [{ answerMsg: '', phoneNum: 0, updatedAt: 0 }],
  }),
  queryVideoInfo: get('accompany/queryVideoInfo?videoId', 'off by default', { alertWhenLost }).answers<dto.VideoInfoDTO>({}),
  deleteUserPhoneMessage: post('accompany/deleteUserPhoneMessage?videoId&messageId', 'off by default').declinable(),

  // encounters and the seven-day login
  queryUserActivitySevenDaysLoginInfo: get('activity/queryUserActivitySevenDaysLoginInfo').answers<dto.SevenDaysLoginDTO[]>([
    { rewardList: goods },
  ]),
  queryPersonTimesGetInfo: get('activity/queryPersonTimesGetInfo').answers<dto.PersonTimesInfoDTO[]>([
    { times: '', isRewardList: '', hasTimes: 0, rewardList: goods },
  ]),
  getMeetAchievementReward: post('activity/getMeetAchievementReward?personId&times').declinable(),
  getLoginSevenDaysReward: post('activity/getLoginSevenDaysReward?day&cardId').declinable(),
  querySweetMeetList: get('activity/querySweetMeetList').answers<dto.SweetMeetInfoDTO>({
    ...milestones,
    configMeetChessRewardDTOS: [{ rewardList: goods }],
    sweetRewardList: goods,
  }),
  buyChess: post('activity/buyChess?count').answers<boolean>(),
  playChess: post('activity/playChess?meetCount').declinable<dto.PlayChessResultDTO>({ ...milestones, getReward: goods }),
  getMeetCountReward: post('activity/getMeetCountReward?meetId').declinable<{ rewardList: dto.Goods[] }>({ rewardList: goods }),
  queryClothesPieceInfo: get('activity/queryClothesPieceInfo').answers<dto.ClothesPieceDTO[]>([{ hasCount: 0, needCount: 0 }]),

  // commissions
  queryDelegatePower: get('delegate/queryDelegatePower').answers<dto.DelegatePowerDTO>({}),
  queryDelegateTaskNewAll: get('delegate/queryDelegateTaskNewAll?delegateType').answers<dto.DelegateTasksDTO>({
    configDelegateTaskVer2DTOS: [{ primaryCount: 0, primaryPassedCount: 0, seniorCount: 0, seniorPassedCount: 0, cardNumIdList: '' }],
    ...starTrack,
  }),
  queryDelegateStarPeriodReward: get('delegate/queryDelegateStarPeriodReward?delegateType', 'off').answers<dto.StarTrack>(starTrack),
  queryPowerRewardList: get('delegate/queryPowerRewardList').answers<dto.PowerRewardDTO[]>([{ beginTime: 0, endTime: 0 }]),
  getPowerReward: post('delegate/getPowerReward?recoverId').declinable<dto.Rewarded>({ reward: goods }),
  queryDelegateNewDetail: get('delegate/queryDelegateNewDetail?delegateType&delegateId').answers<dto.DelegateNewDetailDTO>({
    delegateTaskDetailDTOs: [step],
  }),
  queryDelegateFightDetail: get('delegate/queryDelegateFightDetail?plotId=text').answers<dto.DelegateTaskDetailDTO>(step),
  queryMeterialGetLocation: get('delegate/queryMeterialGetLocation?goodId').answers<dto.MaterialLocationDTO>({}),
  doDelegateExplore: post(
    'delegate/doDelegateExplore?delegateType&delegateId&delegateLevel&delegateOrder&cardOrders=text&quickTimes&plotId=text',
  ).declinable<dto.DelegateExploreResult>({ exploreLevelNum: '', cardStateList: rows, rewards: goods }),
  doFinishDelegateNew: post(
    'delegate/doFinishDelegateNew?delegateType&delegateId&delegateLevel&finishAnswer',
  ).declinable<dto.DelegateFinishDTO>({ rewards: goods }),
} satisfies Record<string, { path: string }>;

type Rows = typeof calls;
/** Leaves out rows without `answers` or `declinable`, so that only the unfinished row has a compiler error. */
type Calls = { [Name in keyof Rows as Rows[Name] extends { path: string } ? Name : never]: Rows[Name] };
export type CallName = keyof Calls;
export type Path = Calls[CallName]['path'];

type Types<C> = C extends { types?: infer T } ? NonNullable<T> : never;
/** The fields that the caller passes. */
export type Values<Name extends CallName> = Types<Calls[Name]>['values'];
export type Answer<Name extends CallName> = Types<Calls[Name]>['answer'];
/** Names of the calls that take `showLoading`, because the mask in their row is only the default: "on by default" or "off by default". */
export type HasOptionalMask = { [Name in CallName]: Calls[Name]['mask'] extends `${string} by default` ? Name : never }[CallName];

type At<P extends Path> = Types<Extract<Calls[CallName], { path: P }>>;
/** All fields that the server receives at a path. */
export type FieldsAt<P extends Path> = At<P>['fields'];
export type AnswerAt<P extends Path> = At<P>['answer'];

// Types for the compiler: they read the path and the names and types of the parameters from a row's address, such as
// "info/editPetName?name=text".
type PathOf<Address> = Address extends `${infer P}?${string}` ? P : Address;
type QueryOf<Address> = Address extends `${string}?${infer F}` ? F : '';
type Each<Query> = Query extends `${infer First}&${infer Rest}` ? First | Each<Rest> : Query;
type ValueOf<Field> = Field extends `${string}=text` ? string : number;
type ValuesOf<Query> = { [F in Each<Query> as F extends `${infer Name}=text` ? Name : F extends '' ? never : F & string]: ValueOf<F> };
