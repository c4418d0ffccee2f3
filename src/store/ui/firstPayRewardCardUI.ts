import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, View } from '../../engine/view';
import { cardChoice } from './parts/cardChoice';

const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

export class firstPayRewardCardUI extends View(
  'ui.mainRoom.firstPayRewardCardUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/set_bg.jpg', ...middle, centerX: 0, centerY: 0 },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Label', text: '选一位，把他的誓约带回家', fontSize: 30, bold: true, color: '#ffe9b8', centerX: 0, y: 78 },
          { ...cardChoice, y: 150 },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_card_reward',
            skin: 'commonUI/btn_gold.png',
            label: '领取',
            labelSize: 30,
            labelBold: true,
            labelColors: '#6a4322',
            labelPadding: '0,0,6,0',
            ...middle,
            centerX: 0,
            y: 634,
          },
          { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_back', skin: 'commonUI/btn_calcle_1.png', right: 32, y: 24 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
