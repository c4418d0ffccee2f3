import { backdrop, rewardMain, rewardRow, ring, sparkles } from '../../common/ui/parts/rewardParts';
import { RewardBox } from '../../common/rewards/RewardBox';
import { everywhere, middle, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/newDelegate';

export class delegateRewardUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegateRewardUI',
  {
    ...everywhere,
    children: [
      backdrop,
      { type: 'Image', skin: 'commonUI/9_title.png', ...everywhere }, // otherwise the summary below would shine through
      { type: 'Label', name: 'lbl_tips', text: '点击空白处关闭', fontSize: 22, color: '#cbc5ee', centerX: 0, y: 664 },
      { type: 'Label', name: 'lbl_mask', mouseEnabled: true, ...everywhere },
      {
        ...rewardMain,
        children: [
          { type: 'Image', skin: 'showReward/yellow_dialog_bg.png', sizeGrid: '54,0,54,0', centerX: 0, y: 116, width: 1100, height: 360 },
          { ...ring, x: 352, y: 226 },
          { type: 'Image', name: 'img_level_ex', skin: `${folder}/img_level_1_ex.png`, ...middle, x: 352, y: 6 },
          { type: 'Image', name: 'img_level', skin: `${folder}/img_level_1.png`, ...middle, x: 352, y: 84 },
          { type: 'Box', name: 'box_left', children: sparkles('left') },
          { type: 'Box', name: 'box_right', children: sparkles('right') },
          { type: 'Label', name: 'lbl_content', fontSize: 24, color: '#fff3d2', centerX: 0, y: 146, width: 900, height: 68, leading: 6, align: 'center' },
          { ...rewardRow, y: 216, height: 200, spaceX: 3 },
          { type: 'Label', name: 'lbl_gift_tip', fontSize: 20, centerX: 0, y: 424 },
          { type: 'Label', name: 'lbl_gift_tip_ex', text: '*', fontSize: 20, y: 428 },
          { type: 'Label', name: 'clue_content', fontSize: 20, centerX: 0, y: 490 },
        ],
      },
    ],
  },
  RewardBox,
) {}
