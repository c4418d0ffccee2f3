import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

export class daily_mainUI extends View(
  'ui.dailytask.daily_mainUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_1.jpg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Box', name: 'daily_box', ...everywhere, mouseThrough: true },
          // Both tabs leave this area free.
          { type: 'Box', name: 'sift_box', runtime: 'common/layer/Common_sift', x: 30, y: 312, width: 185, height: 160 },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
