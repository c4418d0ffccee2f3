import { onStage } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';
import { cardChoice, takeButton } from './parts/cardChoice';
import { closeButton } from './parts/rewardScreenParts';

const folder = 'continuousLogin';

/** Lies over `continuousLoginUI`, whose background shows through. */
export class loginRewardCardUI extends View(
  'ui.continuousLogin.loginRewardCardUI',
  {
    ...everywhere,
    children: [
      {
        ...onStage,
        children: [
          { type: 'Image', skin: `${folder}/img_light.png`, ...middle, x: 780, y: 372, scale: 2 },
          { type: 'Image', name: 'img_card_title', skin: `${folder}/img_heart_bag.png`, ...middle, x: 780, y: 88 },
          {
            type: 'Label',
            name: 'lbl_reward_title',
            text: '请在下方选择一个你想要的奖励',
            fontSize: 28,
            bold: true,
            color: '#ffe9b8',
            x: 380,
            y: 78,
            width: 800,
            align: 'center',
          },
          { ...cardChoice, y: 150 },
          takeButton,
        ],
      },
      closeButton,
    ],
  },
  ZBaseView,
) {}
