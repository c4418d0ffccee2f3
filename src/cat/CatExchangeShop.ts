import { GiftBuy } from '../common/spending/GiftBuy';
import { GameUtil } from '../core/GameUtil';
import { GoodsType } from '../core/ids/GoodsType';
import { openWhenLoaded } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { CatShopGoodDTO } from '../net/answers/cat';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { CatExchangeShopUI } from './ui/CatExchangeShopUI';

/** The shop in which the player exchanges moon-hill grass for goods for the cat. */
export class CatExchangeShop extends CatExchangeShopUI {
  static get Instance(): CatExchangeShop {
    return (this.mInstance ??= new CatExchangeShop());
  }
  private static mInstance?: CatExchangeShop;

  private goods: CatShopGoodDTO[] = [];

  constructor() {
    super('CatExchangeShop');
    this.back_btn.on('click', this, this.close);
    this.list_shop.renderHandler = ({ img_icon, shop_name, cost_num }, index) => {
      const { id, num } = this.goods[index]!;
      img_icon.skin = ImageQuery.QueryGoodImg(id);
      shop_name.text = StringUtil.QuyeryGoodName(id);
      cost_num.text = `${num}`;
    };
    this.list_shop.clickHandler = index => this.choose(this.goods[index]!);
  }

  init(): void {
    openWhenLoaded(this, () => {
      this.open();
      this.lbl_content.text = StringUtil.UtilText('CatExchangeShop_lbl_content');
      NetDao.cat_queryCatShopInfo({ owner: this, success: this.showGoods });
    });
  }

  private showGoods(goods: CatShopGoodDTO[]): void {
    this.list_shop.array = this.goods = goods;
  }

  private choose({ id, num }: CatShopGoodDTO): void {
    if (!unanswered('cat_doCatShopBuy', { goodsCategory: id }) && GameUtil.getCapitalNum(GoodsType.GRASSNUM) < num)
      TipDialog.showTipDialogEx('catMain_grass_not_enough');
    else GiftBuy.Instance.initCat(id, GoodsType.GRASSNUM);
  }

  protected override clearData(): void {
    super.clearData();
    this.showGoods([]);
  }
}
