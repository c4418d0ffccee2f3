import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';
import { cardChoice, takeButton } from './parts/cardChoice';
import { closeButton } from './parts/rewardScreenParts';

export class firstPayRewardCardUI extends View(
  'ui.mainRoom.firstPayRewardCardUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/set_bg.jpg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Label', text: '选一位，把他的誓约带回家', fontSize: 30, bold: true, color: '#ffe9b8', centerX: 0, y: 78 },
          { ...cardChoice, y: 150 },
          takeButton,
          closeButton,
        ],
      },
    ],
  },
  ZBaseView,
) {}
