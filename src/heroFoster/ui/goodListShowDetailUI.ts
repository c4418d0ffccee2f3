import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

/** The picture is taller than the stage, so it is rotated, for a phone that is held upright. */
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
