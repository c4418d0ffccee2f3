import { iconOf } from '../common/rewards/rewards';
import { ShowReward } from '../common/rewards/ShowReward';
import { ShowRewardCard } from '../common/rewards/ShowRewardCard';
import { fitStage } from '../common/ui/parts/wholeStage';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { RewardState } from '../core/ids/RewardState';
import { FormEffect } from '../core/screens/FormEffect';
import { mainRoom } from '../core/screens/FormEntityMap';
import { GrowEffect } from '../core/screens/GrowEffect';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { Tween } from '../engine/Tween';
import type { SevenDaysLoginDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { continuousLoginUI } from './ui/continuousLoginUI';

type LoginDay = SevenDaysLoginDTO;
type Cell = NonNullable<ReturnType<continuousLoginUI['list_login']['getCell']>>;

const folder = 'continuousLogin';
const LAST = 7;
/** y of the lanterns, which hang high and low in turn. */
const HIGH = -4;
const LOW = 60;

const precious: readonly number[] = [GoodsType.CARD, GoodsType.DRAW_MATERIAL];

/** Login rewards for a new player's first seven days, with a lantern for each day. On the last day the player chooses a card. */
export class ContinuousLogin extends continuousLoginUI {
  static get Instance(): ContinuousLogin {
    return (this.mInstance ??= new ContinuousLogin());
  }
  private static mInstance?: ContinuousLogin;

  /** The last day, if it has several cards to choose from. */
  private m_LoginDTO: LoginDay | undefined = undefined;

  constructor() {
    super('ContinuousLogin');
    fitStage(this, this.main);
    this.list_login.renderHandler = (cell, index) => listLoginRenderHandler(cell, this.days[index]!);
    this.list_login.clickHandler = index => this.listLoginClickHandler(this.days[index]!);
    this.img_show_card.on('click', this, () => this.imgShowCardSeven(this.m_LoginDTO));
  }

  private get days(): readonly LoginDay[] {
    return (this.list_login.array ?? []) as LoginDay[];
  }

  init(): void {
    this.enter();
    NetDao.queryUserActivitySevenDaysLoginInfo({ owner: this, success: this.daysCame });
  }

  /** Shows or hides the lanterns. The background stays while cards show before it. */
  mainAlphaShow(shows: boolean): void {
    Tween.to(this.main, { alpha: shows ? 1 : 0 }, 200, { replace: true });
  }

  /** Marks the reward of a day as claimed. */
  showBtnRewardHandler(day: number): void {
    for (const loginDay of this.days) if (loginDay.day === day) loginDay.isReward = RewardState.CLAIMED;
    this.list_login.refresh();
    mainRoom()?.redDotHandler();
  }

  protected override clearData(): void {
    super.clearData();
    this.list_login.array = [];
    this.m_LoginDTO = undefined;
  }

  private daysCame(days: LoginDay[]): void {
    this.m_LoginDTO = days.find(({ day, rewardList }) => day === LAST && rewardList.length > 1);
    this.list_login.array = days;
    FormEffect.showListItemAlpha(this.list_login);
    this.showLostReward();
  }

  /** Shows a reward that the server has given, but whose answer was lost. */
  private showLostReward(): void {
    const lostCall = ({ day }: LoginDay) => unanswered('getLoginSevenDaysReward', { day });
    const loginDay = this.days.find(one => one.isReward === RewardState.CLAIMED && lostCall(one));
    if (loginDay) this.btnLoginRewardHandler(loginDay, lostCall(loginDay)?.cardId);
  }

  private listLoginClickHandler(loginDay: LoginDay): void {
    const { day, isReward, rewardList } = loginDay;
    if (isReward === RewardState.DUE && !(day === LAST && rewardList.length > 1)) this.btnLoginRewardHandler(loginDay);
    else if (day === LAST) this.imgShowCardSeven(loginDay);
  }

  private imgShowCardSeven(loginDay: LoginDay | undefined): void {
    if (loginDay) openForm(FormID.LOGINREWARDCARD, loginDay);
  }

  /** `cardId` is the card that the player has chosen on the last day. */
  private btnLoginRewardHandler({ day, rewardList }: LoginDay, cardId = 0): void {
    const done = (): void => {
      const first = cardId ? rewardList.find(({ id }) => id === cardId) : rewardList[0];
      this.showBtnRewardHandler(day);
      if (first?.type === GoodsType.CARD) ShowRewardCard.Instance.init(first.id);
      else ShowReward.Instance.init(rewardList);
    };
    NetDao.getLoginSevenDaysReward({ day, cardId }, { owner: this, done });
  }
}

function listLoginRenderHandler(cell: Cell, { day, isReward, rewardList }: LoginDay): void {
  const { box_lantern, img_border, img_capital, img_reflection, grow_kuang, lbl_day, lbl_num } = cell;
  const [first] = rewardList;
  const isReady = isReward === RewardState.DUE;
  const isTaken = isReward === RewardState.CLAIMED;
  const isLast = day === LAST;
  const isPrecious = rewardList.some(({ type }) => precious.includes(type));
  box_lantern.y = day % 2 ? LOW : HIGH;
  img_border.skin = `${folder}/img_${isReady ? 'getReward' : isPrecious ? 'special' : 'common'}.png`;
  img_border.alpha = isTaken ? 0.72 : 1;
  img_capital.skin = isLast ? `${folder}/img_day_${day}.png` : first ? iconOf(first) : '';
  img_capital.width = img_capital.height = isLast ? 71 : 46;
  img_capital.y = isLast ? 116 : 104;
  img_capital.alpha = isTaken ? 0.35 : 1;
  img_reflection.skin = `${folder}/reflection${isReady ? '_lit' : ''}.png`;
  img_reflection.alpha = isReady ? 1 : isTaken ? 0.16 : 0.3;
  lbl_num.visible = !isLast;
  lbl_num.text = `${first?.num ?? ''}`;
  lbl_day.text = StringUtil.UtilText(`continuousLogin_day_${day}`);
  lbl_day.color = isReady ? '#ffe9b8' : '#d9d2f8';
  cell.img_cat.visible = day === 2;
  cell.img_al_get.visible = isTaken;
  GrowEffect.spinWhile(isReady, grow_kuang);
}
