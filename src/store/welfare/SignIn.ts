import { PopUpGoodTip } from '../../common/goods/PopUpGoodTip';
import { iconOf } from '../../common/rewards/rewards';
import { GoodsType } from '../../core/ids/GoodsType';
import { FormEffect } from '../../core/screens/FormEffect';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import type { Goods } from '../../net/answers/base';
import type { CheckInDTO } from '../../net/answers/shop';
import { NetDao } from '../../net/NetDao';
import { unanswered } from '../../net/unanswered';
import { showDelivered } from '../delivery';
import type { welfare_mainUI } from '../ui/welfare_mainUI';
import { Tab, type Page } from './Page';

type Calendar = CheckInDTO['userCheckInDTO'];
type Day = Calendar['userCheckInDTOS'][number];
type Cell = NonNullable<ReturnType<welfare_mainUI['list_sign']['getCell']>>;

const folder = 'storeUI/welfare';
const chests: readonly number[] = [7, 15];
/** Types of goods with pictures of their own. All others show the picture of a currency. */
const materials: readonly number[] = [GoodsType.DEBRISNEW, GoodsType.CARDSTAR_UPGRADE_METERIAL, GoodsType.CARD_UPGRADE_METERIAL];
const frames = Array.from({ length: 40 }, (_, frame) => `res/anim/simple_anim/ani_signIn/signin_${frame}.png`);

const pictureOf = (reward: Goods): string =>
  materials.includes(reward.type) ? iconOf(reward) : ImageQuery.QueryCapitalImg_100(reward.type);

/** The sign-in calendar, with a reward for each day on which the player opens it. */
export class SignIn implements Page {
  private canSignDay = 0;
  private days: readonly Day[] = [];

  constructor(private readonly view: welfare_mainUI) {
    view.list_sign.renderHandler = (cell, index) => this.draw(cell, this.days[index]!);
    view.list_sign.clickHandler = index => this.tap(this.days[index]!);
  }

  take({ checkInDay, userCheckInDTOS }: Calendar): void {
    this.canSignDay = checkInDay;
    this.days = userCheckInDTOS;
    this.view.list_sign.array = userCheckInDTOS;
  }

  show(): void {
    const { view, days } = this;
    const enter = (): void => {
      FormEffect.showListItemEnter(view.list_sign);
      this.showLostReward();
    };
    if (days.length) return enter();
    const success = ({ userCheckInDTO }: CheckInDTO): void => {
      this.take(userCheckInDTO);
      enter();
    };
    NetDao.signIn_queryCheckInInfo({ owner: view, success });
  }

  /** Shows today's reward if the server has given it, but the answer was lost. */
  private showLostReward(): void {
    const today = this.days.find(({ day }) => day === this.canSignDay);
    if (today?.hasGet && unanswered('signIn_getReward', { day: today.day })) this.claim(today);
  }

  clear(): void {
    const { list_sign } = this.view;
    for (const { animCanReward } of list_sign.cells) animCanReward.clear();
    this.take({ checkInDay: 0, userCheckInDTOS: [] });
  }

  private isToday({ day, hasGet }: Day): boolean {
    return day === this.canSignDay && !hasGet;
  }

  private draw(cell: Cell, one: Day): void {
    const { day, hasGet, isTwice, rewardList } = one;
    const [first] = rewardList;
    const isChest = chests.includes(day);
    cell.lbl_time.text = `Day${day}`;
    cell.lbl_num.text = isChest ? '1' : `${first?.num ?? ''}`;
    cell.img_kuang.skin = `${folder}/img_sign_border${isChest ? '_big' : ''}.png`;
    cell.img_icon.skin = isChest ? `${folder}/img_big_icon.png` : first ? pictureOf(first) : '';
    cell.img_icon.width = cell.img_icon.height = isChest ? NaN : 70;
    cell.img_double.visible = isTwice === 1;
    cell.img_mask.visible = hasGet;
    cell.animCanReward.clear();
    if (this.isToday(one)) cell.animCanReward.loadImages(frames).play();
  }

  private tap(one: Day): void {
    const { day, hasGet, rewardList } = one;
    if (hasGet) return;
    if (this.isToday(one)) return this.claim(one);
    if (!chests.includes(day)) return PopUpGoodTip.Instance.showGoodTip(rewardList[0]);
    const title = StringUtil.UtilText('daily_palace_lbl_baoxiang');
    PopUpGoodTip.Instance.showTip({ icon: `${folder}/img_big_icon.png`, title, text: StringUtil.UtilText(`lbl_signIn_${day}`) });
  }

  private claim(one: Day): void {
    const { view } = this;
    const done = ({ reward }: { reward: Goods[] }): void => {
      one.hasGet = true;
      view.list_sign.refresh();
      showDelivered({ goodList: reward });
      view.sift_box.updataOneRedState(Tab.SIGN_IN, false);
    };
    NetDao.signIn_getReward({ day: one.day }, { owner: view, done });
  }
}
