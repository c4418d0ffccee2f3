import { everywhere, middle, View } from '../../engine/view';
import { RewardBox } from '../rewards/RewardBox';
import { backdrop, rewardMain, rewardRow, ring, sparkles } from './parts/rewardParts';

export class ShowRewardUI extends View(
  'ui.commonUI.ShowRewardUI',
  {
    ...everywhere,
    children: [
      backdrop,
      { type: 'Image', name: 'lbl_tips', skin: 'showReward/yellow_tip.png', centerX: 0, y: 604 },
      { type: 'Label', name: 'lbl_mask', ...everywhere },
      {
        ...rewardMain,
        children: [
          {
            type: 'Box',
            y: -75,
            width: 777,
            height: 579,
            children: [
              {
                type: 'Image',
                name: 'img_bg2',
                skin: 'showReward/yellow_dialog_bg.png',
                sizeGrid: '54,0,54,0',
                centerX: -36,
                y: 191,
                width: 1100,
                height: 282,
                children: [{ type: 'Image', name: 'light', skin: 'showReward/yellow_light.png', centerX: 0, bottom: 0 }],
              },
              { type: 'Image', name: 'title_bg', skin: 'showReward/yellow_text_bg.png', centerX: -36, y: 68 },
              { ...ring, x: 350, y: 302 },
              { type: 'Image', name: 'border1', skin: 'showReward/yellow_grow_2.png', x: 60.5, y: 60 },
              { type: 'Image', name: 'border2', skin: 'showReward/yellow_grow_2.png', ...middle, x: 497, y: 130, scaleX: -1 },
              { type: 'Image', name: 'border3', skin: 'showReward/yellow_grow.png', x: 62, y: 464 },
              { type: 'Image', name: 'border4', skin: 'showReward/yellow_grow.png', x: 642, y: 464, scaleX: -1 },
              { type: 'Image', name: 'img_title', skin: 'showReward/yellow_gxhd.png', ...middle, x: 352, y: 152 },
              { type: 'Box', name: 'box_left', children: sparkles('left') },
              { type: 'Box', name: 'box_right', children: sparkles('right') },
              { type: 'Label', name: 'lbl_gift_tip', fontSize: 20, centerX: -26, y: 476 },
              { type: 'Label', name: 'lbl_gift_tip_ex', text: '*', fontSize: 20, y: 481 },
              { type: 'Label', name: 'clue_content', fontSize: 20, x: 185, y: 476, width: 383, align: 'center' },
            ],
          },
          { ...rewardRow, ...middle, y: 267, height: 225, spaceX: 3 },
        ],
      },
    ],
  },
  RewardBox,
) {}
