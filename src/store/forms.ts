import { FormID } from '../core/ids/FormID';
import { keeps, opens } from '../core/screens/Form';
import type { SevenDaysLoginDTO } from '../net/answers/shop';
import { AccumulationReward } from './AccumulationReward';
import { ChuyouShopNew } from './ChuyouShopNew';
import { ContinuousLogin } from './ContinuousLogin';
import { FirstPayNew } from './FirstPayNew';
import { LoginRewardCard } from './LoginRewardCard';
import { StoreMain } from './StoreMain';
import { WelfareMain } from './WelfareMain';

export const storeForms = {
  [FormID.STORE_MAIN]: keeps(
    () => StoreMain.Instance,
    (store, tab: number) => store.init(tab),
  ),
  [FormID.WELFAREMAIN]: keeps(
    () => WelfareMain.Instance,
    (welfare, tab: number, autoAlert?: boolean) => welfare.init(tab, autoAlert),
  ),
  [FormID.CHUYOUSHOPNEW]: opens(
    () => ChuyouShopNew.Instance,
    (shop, tab?: number) => shop.init(tab),
  ),
  [FormID.FIRST_PAY]: opens(
    () => FirstPayNew.Instance,
    offer => offer.init(),
  ),
  [FormID.ACCUMULATIONREWARD]: keeps(
    () => AccumulationReward.Instance,
    rewards => rewards.init(),
  ),
  [FormID.CONTINUOUSLOGIN]: keeps(
    () => ContinuousLogin.Instance,
    login => login.init(),
  ),
  [FormID.LOGINREWARDCARD]: keeps(
    () => LoginRewardCard.Instance,
    (choice, evening: SevenDaysLoginDTO) => choice.init(evening),
  ),
};
