/*
 * Ties form ids to the screens of this folder: one function fetches the shared instance, the other
 * starts it with the opener's arguments. The instances are fetched inside functions, so building
 * this table creates no screen. `XIAN_LIAO` is the one entry whose argument is required.
 */
import { FormID } from '../core/ids/FormID';
import { keeps, opens, opensUnkept } from '../core/screens/Form';
import { ChuyouHeroFoster } from './ChuyouHeroFoster';
import { GiftBoxNew } from './GiftBoxNew';
import { ShowFeelReward } from './ShowFeelReward';
import { Xianliao } from './Xianliao';
import { Good_list } from './Good_list';

export const heroFosterForms = {
  [FormID.CHUYOUHEROFOSTER]: opens(
    () => ChuyouHeroFoster.Instance,
    screen => screen.init(),
  ),
  [FormID.XIAN_LIAO]: opensUnkept(
    () => Xianliao.Instance,
    (screen, gossipId: number) => screen.init(gossipId),
  ),
  [FormID.SHOWFEELREWARD]: opens(
    () => ShowFeelReward.Instance,
    screen => screen.init(),
  ),
  [FormID.GIFTBOXNEW]: keeps(
    () => GiftBoxNew.Instance,
    (box, _mood?: number) => box.init(),
  ),
  [FormID.GOOD_LIST]: keeps(
    () => Good_list.Instance,
    (list, decorateType?: number) => list.init(decorateType),
  ),
};
