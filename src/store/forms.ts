import { FormID } from '../core/ids/FormID';
import { keeps, soon } from '../core/screens/Form';
import { TipDialog } from '../core/tips/TipDialog';
import { Box } from '../engine/Node';
import { StoreMain } from './StoreMain';

/** Stands for WelfareMain until that is built. The room opens it by itself after the login, and then it has nothing to say. */
const laterWelfare = (_screen: Box, _tab: number, popsUp = false): void => {
  if (!popsUp) TipDialog.showTipDialogEx('jingqingqidai');
};
const nothing = new Box();

export const storeForms = {
  [FormID.STORE_MAIN]: keeps(
    () => StoreMain.Instance,
    (store, tab: number) => store.init(tab),
  ),
  [FormID.WELFAREMAIN]: keeps(() => nothing, laterWelfare), // keeps WelfareMain
  [FormID.CHUYOUSHOPNEW]: soon<[tab?: number]>(), // opens ChuyouShopNew.init(tab)
  [FormID.FIRST_PAY]: soon(), // opens FirstPayNew.init()
  [FormID.ACCUMULATIONREWARD]: soon<unknown[]>(), // keeps AccumulationReward
  [FormID.CONTINUOUSLOGIN]: soon(), // keeps ContinuousLogin
  [FormID.LOGINREWARDCARD]: soon<unknown[]>(), // keeps LoginRewardCard
};
