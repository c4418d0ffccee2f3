import { Box, type Node } from './engine/Node';
import { AlertRuleImage } from './common/AlertRuleImage';
import { FormID } from './core/ids/FormID';
import { gone, keeps, opens, opensUnkept, soon, type Form, type Forms, type PhonePages } from './core/screens/FormRouter';
import { TipDialog } from './core/tips/TipDialog';
import { MainRoom } from './mainRoom/MainRoom';
import { GameNotice } from './windows/GameNotice';
import { LoginWin } from './windows/LoginWin';
import { logOut, plainScreen } from './windows/PlainScreen';
import { Set } from './windows/Set';

/** Stands for StoreMain until that is built: who is short of money is asked first, and told only when she wants to buy. */
const laterStore = Object.assign(new Box(), { init: (_tab?: number) => TipDialog.showTipDialogEx('jingqingqidai') });

/** Stands for WelfareMain until that is built. The room opens it by itself after the login, and then it has nothing to say. */
const laterWelfare = Object.assign(new Box(), {
  init(_tab: number, popsUp = false): void {
    if (!popsUp) TipDialog.showTipDialogEx('jingqingqidai');
  },
});

/*
 * Every screen of the game, and how its form id opens it. A screen that was built takes the place of its `soon` in one line:
 *
 *   [FormID.SET]: opens(() => Set.Instance, (set, red: boolean) => set.init(red)),     opens it and remembers it
 *   [FormID.BAG]: keeps(() => Bag.Instance),                                           remembers it; the sender opens it
 *   [FormID.LOGINWIN]: opensUnkept(() => LoginWin.Instance, win => win.init()),        opens it, and nobody can look it up
 *
 * The note behind a `soon` says which of the three it will be.
 */
export const forms = {
  [FormID.STORE_MAIN]: keeps(() => laterStore), // keeps StoreMain
  [FormID.MAINR_ROOM]: opens(
    () => MainRoom.Instance,
    room => room.init(),
  ),
  [FormID.TUJIAN]: soon(), // opens tujianMain.init()
  [FormID.ACHIEVEMENT]: soon(), // opens Achievement.init()
  [FormID.BAG]: soon(), // keeps Bag
  [FormID.MAIL]: soon(), // opens Mail.init()
  [FormID.SET]: opens(
    () => Set.Instance,
    (set, serviceRedDot: boolean) => set.init(serviceRedDot),
  ),
  [FormID.CHUYOUHEROFOSTER]: soon<{ setCanTouch(allowed: boolean): void; setResetFaceVisible(visible: boolean): void }>(), // opens ChuyouHeroFoster.init()
  [FormID.LOGINWIN]: opensUnkept(
    () => LoginWin.Instance,
    win => win.init(),
  ),
  [FormID.POLT_TREE_MAP_MAIN]: soon(), // opensUnkept PoltTreeMapMain.init(a1)
  [FormID.GOTOAPPOINTMNET]: soon(), // opensUnkept GoToAppointment.init()
  [FormID.APPOINTMENT]: soon(), // opens AppointmentView.init()
  [FormID.LOAD_DRAMA]: soon(), // opens LoadDrama.loadDramaRes(drama, 1, false, finished)
  [FormID.LOAD_BRANCH_DRAMA]: soon(), // opens LoadDrama.loadBranchDramaRes(plot, style, false, hero)
  [FormID.LOAD_FIRST_DRAMA]: soon(), // opens LoadPreface.loadDramaRes(a1, a2, a3, a4)
  [FormID.LOAD_PREFACE_DRAMA]: opens(plainScreen('LoadPreface', logOut), screen => screen.init()), // opens LoadPreface.loadPrefaceDramaRes(drama, withFigure)
  [FormID.LOAD_CARD_DRAMA]: soon(), // opensUnkept LoadDrama.loadCardDramaRes(drama, style, false)
  [FormID.LOAD_FUYUE_DRAMA]: soon(), // opensUnkept LoadDrama.loadFuyueDramaRes(drama)
  [FormID.ARMRESTMEET]: soon(), // opensUnkept ArmrestMeet.init(date)
  [FormID.MALEDIARY]: soon(), // opens MaleDiary.init()
  [FormID.MALEDIARYCONTENT]: soon(), // opensUnkept MaleDiartContent.init(diary)
  [FormID.DREAMLAND]: soon(), // opensUnkept Dreamland.init()
  [FormID.DREAMLAND_POLT]: soon(), // opens Dreamland_Polt.init(a1, a2)
  [FormID.GIFTBOXNEW]: soon(), // keeps GiftBoxNew
  [FormID.CHUYOUSHOPNEW]: soon(), // opens ChuyouShopNew.init(tab)
  [FormID.DRAWCARD]: soon(), // opens DrawCardNew.init(a1)
  [FormID.CARD_PREVIEW]: soon(), // opens CardPreview.init(hero), 0 for the pool of all
  [FormID.POLTBRANCH]: soon(), // opens PlotBranch.init()
  [FormID.CARDOPERATION]: soon(), // opens CardOperation.init(a1)
  [FormID.CARDOPERATIONPOLT]: soon(), // keeps CardOperationPoltNew
  [FormID.CARDOPERATIONASC]: soon(), // keeps CardOperationASCNew
  [FormID.CARDOPERATIONBREAK]: soon(), // opensUnkept CardOperationBreakNew.init(heroTab)
  [FormID.CARDOPERATIONLEVEL]: soon(), // keeps CardOperationLevelNew
  [FormID.CARDHANDLEMAIN]: soon(), // opens CardHandleMain.init(cards, index)
  [FormID.CARDOPERATIONVOICE]: soon(), // keeps CardOperationVoice, which sends the id itself when it has opened
  [FormID.GOOD_LIST]: soon(), // keeps Good_list
  [FormID.CLUEBREAK]: soon(), // opens ClueBreak.init(cases)
  [FormID.CLUECOLLECT]: soon(), // opens ClueCollect.init()
  [FormID.CLUESTORY]: soon(), // opensUnkept ClueStory.init(clue, cases)
  [FormID.XIAN_LIAO]: soon(), // opensUnkept Xianliao.init(chat)
  [FormID.DAILYMAIN]: soon(), // opens DailyMain.init()
  [FormID.DAILYTASK]: soon(), // opens DailyTask.init(a1)
  [FormID.DAILYPALACE]: soon(), // opensUnkept DailyPalace.init(container)
  [FormID.CHAPTER]: soon(), // keeps Chapter, which sends the id itself when a drama starts
  [FormID.PREFACE_CHAPTER]: soon(), // keeps PrefaceChapter, which sends the id itself when the prologue starts
  [FormID.CAT_MAIN]: soon<{ init(): void; outClickHandle(): void }>(), // keeps CatMain
  [FormID.WELFAREMAIN]: keeps(() => laterWelfare), // keeps WelfareMain
  [FormID.FIRST_PAY]: soon(), // opens FirstPayNew.init()
  [FormID.PHONE_PARTNER]: soon(), // opens LauncherUI.show()
  [FormID.PHONE_TEL]: soon(), // opens TelephoneUI.show(a1, a2, a3)
  [FormID.PHONE_MSG]: soon(), // opens MessageUI.show(hero)
  [FormID.PHONE_MSG_NEW]: soon(), // opens MessageNewUI.show(hero, nickname)
  [FormID.PHONE_PERSON_AVATAR]: soon(), // opens PhoneAvatarUI.show(hero, avatar)
  [FormID.PHONE_PERSON_DETAIL]: soon(), // opens PhonePersonUI.show(hero)
  [FormID.PHONE_MSG_SUMMARY]: soon(), // opens MessageSummaryUI.show()
  [FormID.PHONE_TEL_SETTING]: soon(), // opens TelSettingUI.show()
  [FormID.PHONE_MEMORY]: soon(), // opens MemoryBookUI.show()
  [FormID.PHONE_SHOP]: soon(), // opens PhoneShopUI.show()
  [FormID.PHONE_WAITING]: soon(), // opens WaitingUI.show(`${origin}`, `${nickname}`)
  [FormID.PHONE_CALLING]: soon(), // opens CallingUI.show(clip, hero, origin)
  [FormID.MESSAGE_MORE]: soon(), // opens MessageMoreUI.show(hero)
  [FormID.PHONE_MORE]: soon(), // opens PhoneMoreUI.show(hero)
  [FormID.GAME_NOTICE]: keeps(() => GameNotice.Instance),
  [FormID.ACCUMULATIONREWARD]: soon(), // keeps AccumulationReward
  [FormID.CONTINUOUSLOGIN]: soon<{ init(): void }>(), // keeps ContinuousLogin
  [FormID.LOGINREWARDCARD]: soon(), // keeps LoginRewardCard
  [FormID.ALERTRULEIMAGE]: opens(
    () => AlertRuleImage.Instance,
    (rules, formName: string) => rules.init(formName),
  ),
  [FormID.SWEET_ENCOUNTER]: soon(), // keeps SweetEncounter
  [FormID.EXCHANGECLOTHE]: soon(), // keeps ExchangeClothe
  [FormID.SHOWSWEETCHIP]: soon(), // keeps ShowSweetChip
  [FormID.SHOWSWEETGOOD]: soon(), // keeps ShowSweetGood
  [FormID.DELEGATEINFO]: soon(), // opens DelegateInfo.init(commission)
  [FormID.DELEGATEMAINNEW]: soon<{ delegateTypeClickHandle(type: number, id?: number, level?: number, order?: number): void }>(), // opens DelegateMainNew.init()
  [FormID.DELEGATELIST]: soon(), // keeps DelegateList
  [FormID.DELEGATEINFOMAIN]: soon(), // keeps DelegateInfoMain
  [FormID.DELEGATEFIGHTREADY]: soon(), // opens DelegateFightReady.init(commission)
  [FormID.DELEGATEINFO_PLOT]: soon(), // opens DelegateInfo.initPlotInfo(fight)
  [FormID.DELEGATEFIGHT]: soon(), // opens DelegateFight.init(fight, a2)
  [FormID.DELEGATESHOWCLUE]: soon(), // opens DelegateShowClue.init(stars)
  [FormID.DELEGATESHOWTRUTH]: soon(), // opens DelegateShowTruth.init(case)
  [FormID.DELEGATESHOWCASE]: soon(), // opens DelegateShowCase.init(result)
  [FormID.PLOTENTRANCEMAIN]: soon(), // opens PlotEntranceMain.init()
  [FormID.PLOTMAINCHAPTER]: soon(), // opens PlotMainChapter.init(chapter)
  [FormID.SHOWFEELREWARD]: soon(), // opens ShowFeelReward.init()

  [FormID.SIGNIN]: gone,
  [FormID.BAGUSE]: gone,
  [FormID.DELEGATEDETAIL]: gone,
  [FormID.DELEGATEREWARD]: gone,
  [FormID.DELEGATETODAY]: gone,
  [FormID.DELEGATING]: gone,
  [FormID.DELEGATINGNEW]: gone,
  [FormID.DREAMMAINNEW]: gone,
  [FormID.CAT_EXCHANGE_SHOP]: gone,
  [FormID.COMPOUND_GIFT_BOX]: gone,
  [FormID.LOGINREWARDCARD2]: gone,
} satisfies Forms;

type ScreenIn<F> = F extends Form<infer Screen> ? Screen : Node;
type Screens = { [ID in keyof typeof forms]: ScreenIn<(typeof forms)[ID]> };

declare module './core/screens/FormEntityMap' {
  interface FormScreens extends Screens {}
}

/** The pages of the in-game phone, by scene name: `LauncherUI: () => LauncherUI.Instance`. */
export const phonePages: PhonePages = {};
