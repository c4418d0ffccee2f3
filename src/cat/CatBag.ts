import { GiftBuy } from '../common/spending/GiftBuy';
import { Help } from '../common/guide/Help';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openWhenLoaded } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { Goods } from '../net/answers/base';
import { isRefusal } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { countOf, foods } from './CatRules';
import { cat_bagUI } from './ui/cat_bagUI';

const OUTSIDE = -300;
const INSIDE = 20;

/** Whether the tutorial points at the food in the bag. Nothing else takes taps then. */
const isTutorial = (): boolean => Help.Instance.isAt(HelpID.cat_main, 'CatBag.img_help_food');

/** The cat's food, in a bag that slides in. A tap feeds the cat, or buys the food for grass when the player has none. */
export class CatBag extends cat_bagUI {
  static get Instance(): CatBag {
    return (this.mInstance ??= new CatBag());
  }
  private static mInstance?: CatBag;

  private food: Goods[] = [];

  constructor() {
    super('CatBag');
    this.list_goods.renderHandler = ({ img_icon, cost_num }, index) => {
      const { id, num } = this.food[index]!;
      img_icon.skin = ImageQuery.QueryGoodImg(id);
      img_icon.gray = num <= 0;
      cost_num.text = `${num}`;
    };
    this.list_goods.clickHandler = index => this.choose(this.food[index]!);
    this.listen(EventName.GIFT_CHOOSE_NUM, this.feed);
  }

  init(packageList: readonly Goods[]): void {
    openWhenLoaded(this, () => {
      stage.addChild(this);
      this.show(packageList);
      this.slide(INSIDE, () => {
        this.box_bag.mouseEnabled = true;
        Help.Instance.nextStep(HelpID.cat_main);
      });
    });
  }

  /** Shows both kinds of food, also when the player has none. */
  show(packageList: readonly Goods[]): void {
    this.food = foods.map(id => ({ type: GoodsType.CAT_FOOD, id, num: countOf(packageList, id) }));
    this.list_goods.array = this.food;
  }

  override exitForm(): void {
    if (this.displayed) this.slide(OUTSIDE, () => this.removeSelf());
  }

  private slide(right: number, done: () => void): void {
    this.box_bag.mouseEnabled = false;
    Tween.to(this.box_bag, { right }, 500, { ease: 'backOut', replace: true, done });
  }

  private choose(good: Goods): void {
    if (Help.Instance.isAt(HelpID.cat_main, 'CatMain.img_help_touch_cat', 'CatMain.img_help_back')) return;
    if (good.num <= 0) GiftBuy.Instance.initCat(good.id, GoodsType.GRASSNUM);
    else if (good.num === 1 || isTutorial()) this.feed(good.id, 1);
    else GiftBuy.Instance.showGoodChooseNum(good, 'cat_feed', unanswered('cat_doFeedCat', { goodsCategory: good.id })?.num);
  }

  private feed(goodsCategory: number, num: number): void {
    if (!goodsCategory || num <= 0) return;
    const balcony = FormEntityMap.getFormEntity(FormID.CAT_MAIN);
    const done = ({ addMoodNum }: { addMoodNum: number }) => {
      balcony?.feedSuccess(goodsCategory, addMoodNum, num);
      // the player has food, so the tutorial skips the step that buys some
      if (isTutorial()) Help.Instance.skipTo(HelpID.cat_main, 'CatMain.img_help_back');
    };
    NetDao.cat_doFeedCat(
      { goodsCategory, num },
      { done, fail: why => isRefusal(why) && balcony?.reload(), reload: () => balcony?.reload() },
    );
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this.box_bag);
    this.box_bag.right = OUTSIDE;
    this.list_goods.array = this.food = [];
  }
}
