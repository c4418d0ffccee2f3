import { ZBaseView } from '../../../core/screens/ZBaseView';
import { middle, View } from '../../../engine/view';

const figure = { font: 'sy', color: '#eff0ff', stroke: 2, strokeColor: '#14132c' } as const;

export class polt_rewardUI extends View(
  'ui.plotUI.new_plot.polt_rewardUI',
  {
    width: 1560,
    height: 720,
    mouseThrough: true,
    children: [
      { type: 'Label', text: '收集进度', ...figure, color: '#cbc0fb', fontSize: 20, x: 146, y: 626 },
      { type: 'Image', skin: 'plotUI/new_plot/star.png', x: 144, y: 660, width: 32, height: 32 },
      { type: 'Label', name: 'lbl_tar_star', ...figure, color: '#fff3d2', fontSize: 38, x: 182, y: 650 },
      { type: 'Label', name: 'lbl_total_star', ...figure, fontSize: 24, y: 664 },
      {
        type: 'Image',
        name: 'img_reward_box',
        skin: 'plotUI/new_plot/reward_box.png',
        ...middle,
        x: 70,
        y: 647,
        children: [{ type: 'Image', tag: 'red_point', skin: 'commonUI/red_tip.png', x: 104, y: 6, visible: false }],
      },
      {
        type: 'List',
        name: 'list_star',
        anchorY: 1,
        x: 24,
        y: 603,
        width: 150,
        repeatX: 1,
        spaceY: -4,
        visible: false,
        cell: {
          type: 'Box',
          width: 97,
          height: 85,
          children: [
            { type: 'Image', name: 'img_line', skin: 'plotUI/new_plot/xuxian.png', x: 45, y: 60 },
            { type: 'Image', name: 'img_reward_type', ...middle, x: 49, y: 33 },
            { type: 'Image', name: 'img_reward_type_eff', skin: 'plotUI/new_plot/reward_2.png', ...middle, x: 49, y: 33 },
            { type: 'Image', skin: 'plotUI/new_plot/star.png', x: 74, y: 26, width: 20, height: 20 },
            { type: 'Label', name: 'lbl_star_num', ...figure, fontSize: 20, x: 96, y: 24 },
          ],
        },
      },
    ],
  },
  ZBaseView,
) {}
