import { Capital } from '../common/spending/Capital';
import { PopUpGoodTip } from '../common/goods/PopUpGoodTip';
import { CommonParams } from '../core/CommonParams';
import { EventName } from '../core/ids/EventName';
import { GoodsType } from '../core/ids/GoodsType';
import { storeType } from '../core/ids/storeType';
import { keepLeft } from '../core/screens/cover';
import { mainRoom } from '../core/screens/FormEntityMap';
import { undisturbed } from '../core/undisturbed';
import type { RewardRedDotDTO } from '../net/answers/redDot';
import type { CheckInDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { StoreUtil } from './StoreUtil';
import { welfare_mainUI } from './ui/welfare_mainUI';
import { FeedTimes } from './welfare/FeedTimes';
import { MonthCard } from './welfare/MonthCard';
import { MonthPacks, SuperPacks } from './welfare/Packs';
import { Tab, type Page } from './welfare/Page';
import { SignIn } from './welfare/SignIn';

const tabs = ['lbl_meiriqiandao', 'lbl_chongzhiyueka', 'lbl_yuekazhuanxiang', 'lbl_chaojilibao', 'lbl_feed_time'];
const currencies = [GoodsType.DIAMOND, GoodsType.CATCOIN, GoodsType.DELEGATE_POWER];

/** Width that stays free for the tabs, beside a page that fills the rest of the stage. */
const TABS_WIDTH = 222;

/** The welfare screen: daily sign-in rewards, the month card, packs, and two meals a day. */
export class WelfareMain extends welfare_mainUI {
  static get Instance(): WelfareMain {
    return (this.mInstance ??= new WelfareMain());
  }
  private static mInstance?: WelfareMain;

  private readonly signIn = new SignIn(this);
  private readonly monthPacks = new MonthPacks(this);
  private readonly superPacks = new SuperPacks(this);
  private readonly monthCard = new MonthCard(this, this.monthPacks);
  private readonly pages: readonly Page[] = [this.signIn, this.monthCard, this.monthPacks, this.superPacks, new FeedTimes(this)];

  constructor() {
    super('WelfareMain');
    undisturbed(this);
    this.listen(EventName.RECHARGE_REFRESH, this.paid);
    this.on('resize', this, this.fit);
    this.sift_box.faint = '#e2dbfb';
    this.sift_box.selectHandler = tab => this.choose(tab);
  }

  /** `autoAlert`: the screen opens by itself, and only if today's sign-in reward can be claimed. */
  init(tab: number = Tab.SIGN_IN, autoAlert = false): void {
    if (this.displayed && tab === this.sift_box.selectedIndex) return void this.ground.addChild(this); // another screen may lie over it
    StoreUtil.mRefreshType = storeType.NULL;
    if (tab !== Tab.SIGN_IN) return this.open(tab);
    const success = ({ userCheckInDTO }: CheckInDTO): void => {
      const { checkInDay, userCheckInDTOS } = userCheckInDTO;
      if (autoAlert && !userCheckInDTOS.some(({ day, hasGet }) => day === checkInDay && !hasGet)) return this.cancelOpening();
      this.signIn.take(userCheckInDTO);
      this.open(tab);
    };
    NetDao.signIn_queryCheckInInfo({ owner: this, success, fail: () => this.cancelOpening() });
  }

  /** Releases the pictures of a screen that doesn't open. They are loaded before the server has answered. */
  private cancelOpening(): void {
    if (!this.displayed) this.clearRes();
  }

  override exitForm(): void {
    this.removeSelf();
    mainRoom()?.redDotHandler();
  }

  protected override clearData(): void {
    super.clearData();
    for (const page of this.pages) page.clear();
  }

  private open(tab: number): void {
    if (this.displayed) {
      this.ground.addChild(this);
      this.sift_box.selectedIndex = tab;
      return;
    }
    this.enter();
    new Capital().showCapital(currencies, this);
    this.sift_box.init(tabs.map((info, index) => ({ info, isChoose: index === tab })));
    NetDao.queryRewardRedDot({ owner: this, success: this.redDotsCame });
    this.choose(tab);
  }

  private choose(tab: number): void {
    this.viewStack.selectedIndex = tab;
    PopUpGoodTip.Instance.removeSelf();
    this.pages[tab]!.show();
  }

  private redDotsCame({ showCheckInRedDot, showMonthCardRedDot, showDailyShopRedDot, showPowerGetRedDot }: RewardRedDotDTO): void {
    const { sift_box } = this;
    sift_box.updataOneRedState(Tab.SIGN_IN, showCheckInRedDot);
    sift_box.updataOneRedState(Tab.MONTH_CARD, showMonthCardRedDot);
    sift_box.updataOneRedState(Tab.SUPER_PACKS, showDailyShopRedDot);
    sift_box.updataOneRedState(Tab.FEED_TIMES, showPowerGetRedDot);
  }

  private paid(): void {
    const { mRefreshType: kind } = StoreUtil;
    if (kind === storeType.MONTH_CARD) {
      this.monthCard.show();
      CommonParams.GetCompanyCard = true;
    } else if (kind === storeType.GIFT) this.superPacks.fetch();
    else if (kind === storeType.MONTH_GIFT) this.monthPacks.fetch();
    else return;
    StoreUtil.requestReward();
    UserDataReload.reloadPowerNum();
  }

  private fit(): void {
    const { img_bg, month_card_container, box_feed, width } = this;
    for (const box of [month_card_container, box_feed]) box.scale = Math.min(1, (width - TABS_WIDTH) / box.width);
    keepLeft(img_bg); // keeps the moon beside the tabs
  }
}
