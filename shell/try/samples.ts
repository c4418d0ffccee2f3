/** Sample goods and handlers for the buttons of the test screen. */
import type { Reward } from '../../src/common/rewards/rewards';
import { GameUtil } from '../../src/core/GameUtil';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { TipDialog } from '../../src/core/tips/TipDialog';

const said = (text: string) => () => TipDialog.showTipDialog(text);
export const [yes, no, closed] = [said('yes'), said('no'), said('closed')];

export const good = (id: number, num = 1): Reward => ({ type: GameUtil.giftTypeHandler(id)!, id, num });
export const diamonds: Reward = { type: GoodsType.DIAMOND, id: 90001, num: 300 };
export const card: Reward = { type: GoodsType.CARD, id: 2, num: 1 };
export const rose = good(150001);
export const star = good(430001);
