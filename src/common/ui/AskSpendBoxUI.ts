import { main } from './parts/wholeStage';
import { paper } from '../../core/screens/paper';
import { everywhere, middle, View } from '../../engine/view';
import { SpendBox } from '../spending/SpendBox';
import { beside, dimmed, sureButton } from './parts/spendParts';

export class AskSpendBoxUI extends View(
  'ui.commonUI.AskSpendBoxUI',
  {
    ...everywhere,
    children: [
      { ...dimmed, mouseEnabled: true },
      {
        ...main,
        children: [
          beside,
          { ...paper, x: 482, y: 206, width: 596, height: 307, mouseEnabled: true },
          {
            type: 'Label',
            name: 'lbl_content',
            text: '是否花费溯源之砂加速时间？',
            x: 540,
            y: 240,
            width: 480,
            height: 92,
            color: '#34334c',
            align: 'center',
            valign: 'middle',
            wordWrap: true,
            leading: 8,
            overflow: 'shrink',
          },
          { type: 'Image', skin: 'commonUI/img_border.png', sizeGrid: '22', x: 650, y: 346, width: 260, height: 50 },
          { type: 'Label', name: 'lbl_level_cost', text: '消耗', fontSize: 20, color: '#8481ad', x: 674, y: 346, height: 50, valign: 'middle' },
          { type: 'Image', name: 'img_icon', skin: 'commonUI/capital/capital_sand_30.png', x: 752, y: 356, width: 30, height: 30 },
          { type: 'Label', name: 'spend_num', text: 'x1', color: '#34334c', x: 790, y: 346, width: 108, height: 50, valign: 'middle', overflow: 'shrink' },
          { ...sureButton, label: '确  定', x: 780, y: 450 },
          {
            type: 'Box',
            name: 'box_advert',
            visible: false,
            x: 828,
            y: 417,
            width: 224,
            height: 66,
            children: [
              {
                type: 'Button',
                runtime: 'runTime/ButtonRunTime',
                name: 'btn_advert',
                skin: 'commonUI/btn_advert.png',
                stateNum: 2,
                visible: false,
                ...middle,
                x: 112,
                y: 33,
              },
            ],
          },
        ],
      },
    ],
  },
  SpendBox,
) {}
