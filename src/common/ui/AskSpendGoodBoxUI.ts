import { paper } from '../../core/screens/paper';
import { everywhere, middle, View } from '../../engine/view';
import { SpendBox } from '../spending/SpendBox';
import { beside, box, dimmed, sureButton } from './parts/spendParts';

export class AskSpendGoodBoxUI extends View(
  'ui.commonUI.AskSpendGoodBoxUI',
  {
    ...everywhere,
    children: [
      dimmed,
      {
        ...box,
        children: [
          beside,
          { ...paper, centerX: 0, y: 177, width: 607, height: 366, mouseEnabled: true },
          {
            type: 'Box',
            name: 'box_sentence',
            x: 422,
            y: 207,
            children: [
              { type: 'Label', name: 'lbl_content', color: '#32314a' },
              { type: 'Label', name: 'lbl_name', color: '#c4a272', bold: true },
              { type: 'Label', name: 'lbl_content_2', color: '#32314a' },
            ],
          },
          { type: 'Label', name: 'lbl_content_info', x: 422, y: 207, width: 484, height: 90, color: '#32314a', wordWrap: true, leading: 8, overflow: 'shrink' },
          { type: 'Image', name: 'img_kuang', ...middle, x: 640, y: 364, width: 122, height: 122, sizeGrid: '35' },
          { type: 'Image', name: 'img_icon', ...middle, x: 640, y: 364, width: 85, height: 85 },
          {
            type: 'Image',
            name: 'img_card',
            x: 580,
            y: 303,
            width: 122,
            height: 218,
            children: [{ type: 'Image', isMask: true, skin: 'commonUI/card_item_mask.png', width: 122, height: 122 }],
          },
          {
            type: 'Label',
            name: 'lbl_num',
            x: 643.5,
            y: 395,
            width: 50,
            height: 24,
            fontSize: 20,
            bold: true,
            color: '#34334c',
            stroke: 4,
            strokeColor: '#ffffff',
            align: 'right',
          },
          { ...sureButton, x: 640.5, y: 478 },
        ],
      },
    ],
  },
  SpendBox,
) {}
