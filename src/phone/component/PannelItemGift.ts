import type { Reward } from '../../common/rewards/rewards';
import { GoodsType } from '../../core/ids/GoodsType';
import { StringUtil } from '../../core/tables/StringUtil';
import { Tween } from '../../engine/Tween';
import { View } from '../../engine/view';
import type { PhoneMessageDTO } from '../../net/answers/accompany';
import { avatarOf } from '../avatarOf';
import { face } from '../ui/parts/messageParts';

/** A gift that a hero sends. `text` is shown in place of its name and amount. */
export type Gift = Reward & { text?: string };

function describe({ type, id, num, text }: Gift): string {
  const name = type === GoodsType.SYNTHETICTICKET ? StringUtil.QuyeryGoodName(id) : StringUtil.QuyeryCapitalName(type);
  return text ?? `${name}x${num}`;
}

/** A hero's gift among the messages of the phone. Half transparent once the player has taken it. */
export class PannelItemGift extends View('ui.phone.component.pannel_item_giftUI', {
  width: 720,
  height: 170,
  children: [
    face('left'),
    {
      type: 'Image',
      name: 'gift_bg',
      skin: 'phone/gift_bg.png',
      x: 124,
      children: [
        {
          type: 'Label',
          name: 'gift_from',
          fontSize: 25,
          bold: true,
          stroke: 2,
          strokeColor: '#a1487f',
          x: 146,
          y: 42,
          width: 262,
          overflow: 'shrink',
        },
        {
          type: 'Label',
          name: 'gift_desc',
          fontSize: 24,
          bold: true,
          color: '#fff3dc',
          stroke: 2,
          strokeColor: '#a1487f',
          x: 146,
          y: 86,
          width: 262,
          height: 34,
          overflow: 'shrink',
        },
      ],
    },
  ],
}) {
  constructor([first]: readonly Gift[], message: PhoneMessageDTO) {
    super();
    this.img_avatar.skin = avatarOf(message);
    this.gift_from.text = `来自${StringUtil.QueryPersonName(message.personId)}的礼物`;
    this.gift_desc.text = first ? describe(first) : '';
    Tween.from(this.gift_bg, { alpha: 0 }, 300);
    if (message.isReceiveAward) this.setAlpha();
  }

  setAlpha(): void {
    Tween.clearAll(this.gift_bg);
    this.gift_bg.alpha = 0.5;
  }
}
