import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

export class showSweetGoodUI extends View(
  'ui.sweet_encounter.showSweetGoodUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title_ex.png', ...inTheMiddle, width: 1560, height: 720, mouseEnabled: true },
      {
        type: 'Box',
        name: 'main',
        width: 675,
        height: 370,
        ...inTheMiddle,
        children: [
          { ...paper, width: 675, height: 370, mouseEnabled: true },
          { type: 'Label', name: 'lbl_title', text: '甜蜜礼包一览', fontSize: 30, bold: true, color: '#34334c', y: 34, width: 675, align: 'center' },
          { type: 'Label', name: 'lbl_content', text: '点亮全部棋格，即可获得以下奖励', fontSize: 20, color: '#8481ad', y: 84, width: 675, align: 'center' },
          {
            type: 'List',
            name: 'list_good',
            scroll: 'x',
            centerX: 0,
            y: 134,
            width: 555,
            height: 183,
            repeatY: 1,
            cell: {
              type: 'Box',
              width: 185,
              height: 183,
              children: [
                { type: 'Image', name: 'img_border', skin: 'commonUI/kuang.png', ...middle, x: 92, y: 72 },
                { type: 'Image', name: 'img_capital', ...middle, x: 92, y: 70, width: 80, height: 80 },
                { type: 'Label', name: 'lbl_num', fontSize: 24, bold: true, color: '#34334c', y: 142, width: 185, align: 'center' },
                { type: 'Image', name: 'img_reward', skin: 'sweet_encounter/img_getReward.png', ...middle, x: 92, y: 72, visible: false },
              ],
            },
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
