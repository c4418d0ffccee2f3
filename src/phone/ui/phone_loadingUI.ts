import { everywhere, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';

export class phone_loadingUI extends View(
  'ui.phone.component.phone_loadingUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#000000', ...everywhere },
      { type: 'Image', name: 'ape_bg', runtime: 'phone/base/FullPicture' },
      { type: 'Image', skin: 'phone/reply_band.png', sizeGrid: '60,0,0,0', left: 0, right: 0, bottom: -40, height: 250 },
      {
        type: 'ProgressBar',
        name: 'pb_download',
        skin: 'loadDrama/progress_loading.png',
        width: 560,
        height: 12,
        centerX: 0,
        bottom: 130,
        children: [{ type: 'FrameAnimation', name: 'anim_cat', x: 25, y: -50, width: 50, height: 50, pivotX: 25, interval: 100 }],
      },
      { type: 'Label', name: 'text_tip', fontSize: 26, color: '#5d52a4', centerX: 0, bottom: 76 },
    ],
  },
  PhonePage,
) {}
