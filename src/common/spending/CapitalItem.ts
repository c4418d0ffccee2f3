import { AskBox } from '../../core/tips/AskBox';
import { CommonParams } from '../../core/CommonParams';
import { FormID } from '../../core/ids/FormID';
import { GameUtil } from '../../core/GameUtil';
import { GoodsType } from '../../core/ids/GoodsType';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { isCurrency, type Currency } from '../../core/UserInfo';
import { TweenUtil } from '../../core/screens/TweenUtil';
import { openForm } from '../../core/screens/openForm';
import { capitalItemUI } from '../ui/capitalItemUI';

/** The maximum of currencies that are refilled over time. */
const limits: Partial<Record<number, 'powerLimit' | 'ticketLimit'>> = {
  [GoodsType.DELEGATE_POWER]: 'powerLimit',
  [GoodsType.DELEGATETICKET]: 'ticketLimit',
};

function amountOf(type: number): string {
  if (!GameUtil.isCapital(type)) return '';
  const limit = limits[type];
  return [GameUtil.getCapitalNum(type), ...(limit ? [CommonParams.userInfo[limit]] : [])].join('/');
}

const exchange = () => openForm(FormID.STORE_MAIN, 0);
const recharge = () => openForm(FormID.STORE_MAIN, 2);
const superPacks = () => openForm(FormID.WELFAREMAIN, 3);

/** What the plus button of each currency opens. */
const shops: Record<Currency, () => void> = {
  [GoodsType.DIAMOND]: recharge,
  [GoodsType.DEBRIS]: exchange,
  [GoodsType.TATTER]: () => AskBox.Instance.showBoxSure(StringUtil.UtilText('capital_sl_get_tips')),
  [GoodsType.SANDOFTIME]: exchange,
  [GoodsType.CATCOIN]: exchange,
  [GoodsType.BRANCHTOOL]: recharge,
  [GoodsType.GRASSNUM]: () => CapitalItem.openGrassShop(),
  [GoodsType.DELEGATE_POWER]: superPacks,
  [GoodsType.CLOTHESCOIN]: exchange,
  [GoodsType.DRAW_MATERIAL]: exchange,
  [GoodsType.DELEGATETICKET]: superPacks,
};

/** A currency in the bar: its icon, the player's amount, and a plus button that opens a shop. */
export class CapitalItem extends capitalItemUI {
  /** Opens the shop for grass, which has no form id. `CatExchangeShop` sets this function. */
  static openGrassShop: () => void;

  private mCapitalType: GoodsType = GoodsType.NULL;

  constructor() {
    super('CapitalItem');
    this.on('click', this, () => (isCurrency(this.mCapitalType) ? shops[this.mCapitalType] : exchange)());
  }

  get capitalType(): GoodsType {
    return this.mCapitalType;
  }

  setCapitalType(type: GoodsType): void {
    this.mCapitalType = type;
    this.icon.skin = ImageQuery.QuerySmallCapitalImg(type);
    this.upData(false);
  }

  /** Updates the amount. A changed amount pulses, unless `pulses` is false. */
  upData(pulses = true): void {
    const amount = amountOf(this.mCapitalType);
    if (pulses && amount !== this.lbl_num.text) TweenUtil.capitalChange(this.lbl_num);
    this.lbl_num.text = amount;
  }
}
