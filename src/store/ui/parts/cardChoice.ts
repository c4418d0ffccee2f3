import { cardFace } from '../../../common/ui/parts/cardParts';
import { middle, scene } from '../../../engine/view';
import { blueButton } from './goldButton';

/** Cards side by side, of which the player takes one. `CardChoice` fills the list. */
export const cardChoice = scene({
  type: 'List',
  name: 'list_card',
  scroll: 'x',
  touchScroll: false,
  centerX: 0,
  height: 420,
  repeatY: 1,
  cell: {
    type: 'Box',
    runtime: 'runTime/BoxRunTime',
    width: 240,
    height: 420,
    children: [
      { type: 'Box', width: 244, height: 434, scale: 0.86, ...middle, x: 120, y: 210, children: cardFace },
      { type: 'Image', name: 'img_kuang', skin: 'continuousLogin/img_checked.png', ...middle, x: 120, y: 210, scale: 0.94 },
    ],
  },
});

export const takeButton = { ...blueButton, name: 'btn_card_reward', label: '领取', labelSize: 30, centerX: 0, y: 640 } as const;
