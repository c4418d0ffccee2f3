import { goodIdOf } from '../common/rewards/rewards';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { Goods } from '../net/answers/base';
import { showSweetGoodUI } from './ui/showSweetGoodUI';

type Cell = NonNullable<ReturnType<showSweetGoodUI['list_good']['getCell']>>;

const CELL = 185;
const IN_VIEW = 3;

/** The goods for visiting every stone of the board. `got` marks them as received. */
export class ShowSweetGood extends showSweetGoodUI {
  static get Instance(): ShowSweetGood {
    return (this.mInstance ??= new ShowSweetGood());
  }
  private static mInstance?: ShowSweetGood;

  private m_bo_get = false;

  constructor() {
    super('ShowSweetGood');
    const { list_good } = this;
    list_good.renderHandler = (cell, index) => this.draw(cell, list_good.array![index] as Goods);
    this.img_bg.on('click', this, this.exitForm);
  }

  init(goods: readonly Goods[], got = false): void {
    this.m_bo_get = got;
    this.enter();
    this.list_good.width = CELL * Math.min(goods.length, IN_VIEW);
    this.list_good.array = [...goods];
  }

  private draw({ img_border, img_capital, lbl_num, img_reward }: Cell, good: Goods): void {
    const isThere = good.id > 0;
    img_border.visible = isThere;
    img_capital.skin = isThere ? ImageQuery.QueryGoodImg(goodIdOf(good)) : '';
    lbl_num.text = isThere ? `${good.num}` : '';
    img_reward.visible = isThere && this.m_bo_get;
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.lbl_title.text = StringUtil.UtilText('sweet_lbl_title');
    this.lbl_content.text = StringUtil.UtilText('sweet_lbl_content');
  }

  protected override clearData(): void {
    super.clearData();
    this.list_good.array = [];
    this.m_bo_get = false;
  }
}
