import { StringUtil } from '../core/tables/StringUtil';
import type { Image } from '../engine/Image';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import type { Cell } from '../engine/view';
import type { Goods } from '../net/answers/base';
import type { chestBubble } from './ui/parts/chestBubble';

/** Space for the tabs at the left edge, and for the title and the back button at the upper edge. */
const TABS = 230;
const HEAD = 100;

/** Shows for two seconds what is in a closed chest, in a bubble beside it. */
export function showContents(bubble: Cell<typeof chestBubble>, chest: Image, goods: readonly Goods[]): void {
  if (!goods.length) return;
  const { UtilText, QuyeryCapitalName } = StringUtil;
  const { x, y } = bubble.parent!.globalToLocal(chest.middleOnStage);
  const left = x - bubble.width;
  const above = y - 20 - bubble.height;
  hideBubble(bubble);
  bubble.pos(left < TABS ? x : left, above < HEAD ? y + 44 : above);
  bubble.img_gift_icon.skin = chest.skin;
  bubble.lbl_baoxiang.text = UtilText('daily_palace_lbl_baoxiang');
  bubble.lbl_left_tip.text =
    UtilText('daily_palace_bottom_tip') + goods.map(({ type, num }) => `${num}${QuyeryCapitalName(type)}`).join('');
  Tween.to<Node>(bubble, { alpha: 1 }, 500);
  Tween.to<Node>(bubble, { alpha: 0 }, 500, { delay: 1500 });
}

export function hideBubble(bubble: Node): void {
  Tween.clearAll(bubble);
  bubble.alpha = 0;
}
