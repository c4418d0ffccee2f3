import { NetDao } from '../../../src/net/NetDao';
import { ShowLimitBag } from '../../../src/store/ShowLimitBag';

export default {
  'Offers for a while': () => NetDao.queryDeadLineBag({ goodType: 0 }, { success: bags => ShowLimitBag.Instance.show(bags, 0) }),
};
