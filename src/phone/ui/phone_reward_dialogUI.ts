import { RewardBox } from '../../common/rewards/RewardBox';
import { backdrop, rewardMain, rewardRow, ring, sparkles } from '../../common/ui/parts/rewardParts';
import type { Node } from '../../engine/Node';
import { everywhere, middle, View } from '../../engine/view';
import { Handset } from '../base/Handset';

/** The reward pop-up on the in-game phone. */
class PhoneRewardBox extends RewardBox {
  protected override dark = false;

  protected override get ground(): Node {
    return Handset.Instance;
  }
}

export class phone_reward_dialogUI extends View(
  'ui.phone.component.phone_reward_dialogUI',
  {
    ...everywhere,
    children: [
      backdrop,
      { type: 'Label', name: 'lbl_mask', ...everywhere },
      {
        ...rewardMain,
        children: [
          { type: 'Image', skin: 'showReward/bg.png', sizeGrid: '54,0,54,0', centerX: 0, y: 116, width: 720, height: 282 },
          { type: 'Image', skin: 'showReward/congratulation_di.png', centerX: 0, y: -7 },
          { ...ring, x: 352, y: 227 },
          { type: 'Image', name: 'img_title', skin: 'showReward/congratulation.png', ...middle, x: 352, y: 77 },
          { type: 'Box', name: 'box_left', children: sparkles('left') },
          { type: 'Box', name: 'box_right', children: sparkles('right') },
          { ...rewardRow, ...middle, y: 267, height: 225 },
          { type: 'Label', name: 'lbl_gift_tip', fontSize: 20, centerX: 0, y: 410 },
          { type: 'Label', name: 'lbl_gift_tip_ex', text: '*', fontSize: 20, y: 415 },
          { type: 'Image', name: 'lbl_tips', skin: 'showReward/img_next.png', centerX: 0, y: 470 },
        ],
      },
    ],
  },
  PhoneRewardBox,
) {}
