import { everywhere, inTheMiddle, View } from '../../engine/view';
import { PhonePopUp } from '../base/PhonePopUp';

export class phone_vip_tipUI extends View(
  'ui.phone.component.phone_vip_tipUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'phone/phone_vip_bg.png', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 700,
        height: 436,
        ...inTheMiddle,
        children: [
          { type: 'Image', name: 'img_charge', skin: 'phone/phone_vip_tip.png', ...everywhere },
          { type: 'Image', name: 'btn_exit', skin: 'commonUI/btn_calcle_1.png', right: 6, top: -70 },
        ],
      },
    ],
  },
  PhonePopUp,
) {}
