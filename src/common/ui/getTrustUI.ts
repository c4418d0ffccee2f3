import { View } from '../../engine/view';
import { arrows, caption, number } from './parts/gainParts';

export class getTrustUI extends View('ui.commonUI.effect.getTrustUI', {
  width: 400,
  height: 134,
  children: [
    {
      type: 'Box',
      name: 'main',
      width: 400,
      height: 134,
      children: [
        { type: 'Image', name: 'img_xinren', skin: 'res/image/gain/trust_1.png' },
        ...arrows,
        number,
        { ...caption, name: 'lbl_trust', text: '信任值' },
      ],
    },
  ],
}) {}
