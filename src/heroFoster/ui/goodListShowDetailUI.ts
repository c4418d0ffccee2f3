import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

/** An upright picture, rotated to fill the landscape stage. The player turns the phone to look at the picture. */
const lying = { type: 'Image', ...inTheMiddle, rotation: 270 } as const;

export class goodListShowDetailUI extends View(
  'ui.chuyouNew.heroFoster.goodListShowDetailUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { ...lying, name: 'img_bg', skin: 'chuyouNew/heroFoster/good_list/img_bg.png', width: 720, height: 1560, mouseEnabled: true },
          { ...lying, name: 'img_big_good', centerX: 64, width: 1242, height: 1836 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
