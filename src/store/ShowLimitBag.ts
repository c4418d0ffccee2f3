import { TipDialog } from '../core/tips/TipDialog';
import type { ShopBagDTO } from '../net/answers/shop';

/** Offers for a limited time. The pop-up is still to be built and says so until then. */
export const ShowLimitBag = {
  Instance: {
    show(_bags: readonly ShopBagDTO[], _goodsType: number): void {
      TipDialog.showTipDialogEx('jingqingqidai');
    },
  },
};
