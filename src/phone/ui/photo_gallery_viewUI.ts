import { everywhere, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';

export class photo_gallery_viewUI extends View(
  'ui.phone.component.photo_gallery_viewUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#000000', ...everywhere },
      { type: 'Box', name: 'box_preview', runtime: 'phone/PhotoView' },
      { type: 'Image', name: 'exit_btn', skin: 'commonUI/btn_calcle_1.png', x: 26, y: 26, hitArea: [-26, -26, 120, 120] },
    ],
  },
  PhonePage,
) {}
