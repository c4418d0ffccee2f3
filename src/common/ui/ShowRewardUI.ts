import { everywhere, inTheMiddle, View } from '../../engine/view';
import { RewardBox } from '../RewardBox';
import { rewardCell, sparkles } from './parts/rewardParts';

export class ShowRewardUI extends View(
  'ui.commonUI.ShowRewardUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title_ex.png', ...everywhere },
      { type: 'Image', name: 'lbl_tips', skin: 'showReward/yellow_tip.png', centerX: 0, y: 604 },
      { type: 'Label', name: 'lbl_mask', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        mouseThrough: true,
        width: 705,
        height: 480,
        ...inTheMiddle,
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
              { type: 'Image', name: 'grow', skin: 'commonUI/grow_quan.png', anchorX: 0.5, anchorY: 0.5, x: 350, y: 302, scale: 0.5, alpha: 0 },
              { type: 'Image', name: 'border1', skin: 'showReward/yellow_grow_2.png', x: 60.5, y: 60 },
              { type: 'Image', name: 'border2', skin: 'showReward/yellow_grow_2.png', anchorX: 0.5, anchorY: 0.5, x: 497, y: 130, scaleX: -1 },
              { type: 'Image', name: 'border3', skin: 'showReward/yellow_grow.png', x: 62, y: 464 },
              { type: 'Image', name: 'border4', skin: 'showReward/yellow_grow.png', x: 642, y: 464, scaleX: -1 },
              { type: 'Image', name: 'img_title', skin: 'showReward/yellow_gxhd.png', anchorX: 0.5, anchorY: 0.5, x: 352, y: 152 },
              { type: 'Box', name: 'box_left', children: sparkles('left') },
              { type: 'Box', name: 'box_right', children: sparkles('right') },
              { type: 'Label', name: 'lbl_gift_tip', fontSize: 20, centerX: -26, y: 476 },
              { type: 'Label', name: 'lbl_gift_tip_ex', text: '*', fontSize: 20, y: 481 },
              { type: 'Label', name: 'clue_content', fontSize: 20, x: 185, y: 476, width: 383, align: 'center' },
            ],
          },
          {
            type: 'List',
            name: 'list_reward',
            anchorX: 0.5,
            anchorY: 0.5,
            centerX: 0,
            y: 267,
            height: 225,
            repeatY: 1,
            spaceX: 3,
            scroll: 'x',
            cell: rewardCell,
          },
        ],
      },
    ],
  },
  RewardBox,
) {}
