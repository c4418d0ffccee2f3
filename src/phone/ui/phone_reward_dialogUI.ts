import { RewardBox } from '../../common/RewardBox';
import { rewardCell, sparkles } from '../../common/ui/parts/rewardParts';
import type { Node } from '../../engine/Node';
import { everywhere, inTheMiddle, View } from '../../engine/view';
import { Handset } from '../base/Handset';

/** The box of rewards, on the phone. */
class PhoneRewardBox extends RewardBox {
  protected override get ground(): Node {
    return Handset.Instance;
  }
}

export class phone_reward_dialogUI extends View(
  'ui.phone.component.phone_reward_dialogUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title_ex.png', ...everywhere },
      { type: 'Label', name: 'lbl_mask', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        mouseThrough: true,
        width: 705,
        height: 480,
        ...inTheMiddle,
        children: [
          { type: 'Image', skin: 'showReward/yellow_dialog_bg.png', sizeGrid: '54,0,54,0', centerX: 0, y: 116, width: 720, height: 282 },
          { type: 'Image', skin: 'showReward/yellow_text_bg.png', centerX: 0, y: -7 },
          { type: 'Image', name: 'grow', skin: 'commonUI/grow_quan.png', anchorX: 0.5, anchorY: 0.5, x: 352, y: 227, scale: 0.5, alpha: 0 },
          { type: 'Image', name: 'img_title', skin: 'showReward/yellow_gxhd.png', anchorX: 0.5, anchorY: 0.5, x: 352, y: 77 },
          { type: 'Box', name: 'box_left', children: sparkles('left') },
          { type: 'Box', name: 'box_right', children: sparkles('right') },
          { type: 'List', name: 'list_reward', anchorX: 0.5, anchorY: 0.5, centerX: 0, y: 267, height: 225, repeatY: 1, scroll: 'x', cell: rewardCell },
          { type: 'Label', name: 'lbl_gift_tip', fontSize: 20, centerX: 0, y: 410 },
          { type: 'Label', name: 'lbl_gift_tip_ex', text: '*', fontSize: 20, y: 415 },
          { type: 'Image', name: 'lbl_tips', skin: 'showReward/yellow_tip.png', centerX: 0, y: 470 },
        ],
      },
    ],
  },
  PhoneRewardBox,
) {}
