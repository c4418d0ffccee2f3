import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';

export class pop_up_star_reward_previewUI extends View(
  'ui.commonUI.pop_up.pop_up_star_reward_previewUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', name: 'lbl_click_mask', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 412,
        height: 261,
        centerX: 0,
        centerY: 0,
        children: [
          { type: 'Image', skin: 'commonUI/card_alert.png', sizeGrid: '30', ...everywhere },
          {
            type: 'Box',
            centerX: 0,
            width: 412,
            height: 60,
            children: [
              { type: 'Image', skin: 'commonUI/star.png', x: 137, y: 31 },
              { type: 'Label', text: '累计收集', x: 34, y: 27, height: 34, valign: 'middle' },
              { type: 'Label', name: 'lbl_star_num', color: '#fff3d2', x: 163, y: 28, width: 57, height: 32, valign: 'middle', overflow: 'shrink' },
              { type: 'Label', text: '可获得以下奖励', x: 224, y: 30, width: 160, height: 28, valign: 'middle', overflow: 'shrink' },
            ],
          },
          {
            type: 'List',
            name: 'list_reward',
            mouseEnabled: false,
            centerX: 0,
            y: 89,
            height: 141,
            repeatY: 1,
            scroll: 'x',
            cell: {
              type: 'Box',
              width: 131,
              height: 146,
              children: [
                {
                  type: 'Box',
                  x: 12,
                  width: 100,
                  height: 146,
                  children: [
                    { type: 'Image', name: 'img_kuang', skin: 'commonUI/item_bg_ex1.png', width: 100, height: 100 },
                    { type: 'Image', name: 'img_icon', ...middle, x: 52, y: 51, width: 60, height: 60 },
                    {
                      type: 'Image',
                      name: 'img_card',
                      width: 101,
                      height: 180,
                      children: [{ type: 'Image', isMask: true, skin: 'commonUI/card_border.png', width: 100, height: 100 }],
                    },
                    { type: 'Label', name: 'text_name', x: -5, y: 108, width: 124, fontSize: 20, align: 'center', wordWrap: true },
                  ],
                },
              ],
            },
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
