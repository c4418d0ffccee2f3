import { isSoldOut } from '../common/spending/BagRules';
import { PopUpGoodTip } from '../common/goods/PopUpGoodTip';
import { iconOf } from '../common/rewards/rewards';
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import { EventName } from '../core/ids/EventName';
import { GoodsType } from '../core/ids/GoodsType';
import { storeType } from '../core/ids/storeType';
import { cover } from '../core/screens/cover';
import { FormEffect } from '../core/screens/FormEffect';
import { mainRoom } from '../core/screens/FormEntityMap';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { clock } from '../engine/Clock';
import type { Goods } from '../net/answers/base';
import type { ShopBagDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { FirstPayRewardCard } from './FirstPayRewardCard';
import { StoreUtil } from './StoreUtil';
import { first_payNewUI } from './ui/first_payNewUI';

/** The `bagScene` of the server for these bags. */
const FIRST_PAY = 1;
/** Frames for which each hero shows. */
const EACH_SHOWN = 600;
/** Id for the picture of an unknown card, because the player has still to choose one. */
const ANY_CARD = 130001;
/** Colours of the frames around the goods. The most valuable good comes first. */
const frames = ['cheng', 'zi', 'lan'];

const shownAs = (good: Goods): Goods => (good.type === GoodsType.CARD ? { ...good, type: GoodsType.NULL, id: ANY_CARD } : good);

/** The offer for a first purchase: a bag with a card of one of the four heroes, who show in turn. */
export class FirstPayNew extends first_payNewUI {
  static get Instance(): FirstPayNew {
    return (this.mInstance ??= new FirstPayNew());
  }
  private static mInstance?: FirstPayNew;

  private m_payData: ShopBagDTO[] = [];
  private m_nCardIndex = 0;
  private readonly dots = [this.img_point_0, this.img_point_1, this.img_point_2, this.img_point_3];

  constructor() {
    super('FirstPayNew');
    this.listen(EventName.RECHARGE_REFRESH, this.updateMenuList);
    cover(this.img_bg_ex);
    this.img_last.on('click', this, this.imgChangeClickHandle, -1);
    this.img_next.on('click', this, this.imgChangeClickHandle, 1);
    this.btn_buy.on('click', this, () => FirstPayRewardCard.Instance.init(this.m_payData));
    this.list_reward.renderHandler = ({ img_frame, img_icon, lbl_num }, index) => {
      const good = this.list_reward.array![index] as Goods;
      const isCard = good.type === GoodsType.CARD;
      img_frame.skin = `commonUI/${frames[index] ?? 'lan'}.png`;
      img_icon.skin = isCard ? ImageQuery.QueryGoodImg(ANY_CARD) : iconOf(good);
      img_icon.width = img_icon.height = isCard ? 104 : 76;
      lbl_num.text = isCard ? StringUtil.UtilText('first_pay_card') : `${good.num}`;
    };
    this.list_reward.clickHandler = index => PopUpGoodTip.Instance.showGoodTip(shownAs(this.list_reward.array![index] as Goods));
  }

  init(): void {
    this.ground.addChild(this);
    this.main.visible = false; // hidden until the bags are loaded
    StoreUtil.mRefreshType = storeType.NULL;
    this.anim_button.loadImages(FrameAnimUtil.getButtonAni()).play();
    NetDao.queryShopGiftList({ bagScene: FIRST_PAY }, { owner: this, success: this.bagsCame });
  }

  protected override clearData(): void {
    super.clearData();
    this.list_reward.array = this.m_payData = [];
    this.anim_button.clear();
  }

  private bagsCame(bags: ShopBagDTO[]): void {
    this.main.visible = true;
    FormEffect.enterForm(this.main);
    this.m_payData = bags;
    this.checkPayNum();
    this.showPerson(0);
  }

  /** Shows the goods, which are the same in all bags apart from the card. The player can buy only one bag. */
  private checkPayNum(): void {
    const bags = this.m_payData;
    this.btn_buy.disabled = bags.some(isSoldOut);
    this.list_reward.array = bags[0]?.bagInfoList ?? [];
  }

  private imgChangeClickHandle(step: number): void {
    const { length } = this.m_payData;
    if (length) this.showPerson((this.m_nCardIndex + step + length) % length);
  }

  /** Shows a hero until it is the next one's turn. The previous picture stays until the new one is loaded. */
  private showPerson(index: number): void {
    const picture = `res/image/main_room/first_pay/person_${index + 1}.jpg`;
    this.m_nCardIndex = index;
    const done = (): void => {
      if (index === this.m_nCardIndex) this.img_bg_ex.skin = picture;
    };
    this.load(picture, { done });
    for (const [i, dot] of this.dots.entries()) dot.skin = `mainRoom/first_pay_new/${i === index ? '' : 'un_'}choose.png`;
    clock.frameOnce(EACH_SHOWN, this, this.imgChangeClickHandle, 1);
  }

  private updateMenuList(): void {
    if (StoreUtil.mRefreshType !== storeType.FIRST_PAY) return;
    StoreUtil.requestReward();
    FirstPayRewardCard.Instance.exitForm();
    this.exitForm();
    mainRoom()?.redDotHandler(); // removes the offer from the main room
  }
}
