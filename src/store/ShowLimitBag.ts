import { TipDialog } from '../core/tips/TipDialog';
import type { ShopBagDTO } from '../net/answers/shop';

/** Offers for a limited time. The pop-up is still to be built and says so until then, when she taps for it. */
export const ShowLimitBag = {
  Instance: {
    show(_bags: readonly ShopBagDTO[], goodsType: number): void {
      if (!goodsType) TipDialog.showTipDialogEx('jingqingqidai');
    },
  },
};
