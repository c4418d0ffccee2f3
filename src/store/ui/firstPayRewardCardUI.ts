import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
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
          { type: 'Image', skin: 'mainRoom/first_pay_new/title_ex.png', ...middle, centerX: 0, y: 97 },
          { ...cardChoice, y: 150 },
          takeButton,
          closeButton,
        ],
      },
    ],
  },
  ZBaseView,
) {}
