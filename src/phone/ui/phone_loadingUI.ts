import { everywhere, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';

export class phone_loadingUI extends View(
  'ui.phone.component.phone_loadingUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#000000', ...everywhere },
      { type: 'Image', name: 'ape_bg', runtime: 'phone/base/FullPicture' },
      { type: 'Image', skin: 'loadDrama/bg_.png', left: 0, right: 0, bottom: 0, height: 190 },
      {
        type: 'ProgressBar',
        name: 'pb_download',
        skin: 'loadDrama/progress_loading.png',
        width: 560,
        height: 12,
        centerX: 0,
        bottom: 92,
        children: [{ type: 'FrameAnimation', name: 'anim_cat', x: 25, y: -50, width: 50, height: 50, pivotX: 25, interval: 100 }],
      },
      { type: 'Label', name: 'text_tip', fontSize: 24, centerX: 0, bottom: 40 },
    ],
  },
  PhonePage,
) {}
