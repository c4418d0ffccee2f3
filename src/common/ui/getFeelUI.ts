import { View } from '../../engine/view';
import { caption, hearts, number } from './parts/gainParts';

export class getFeelUI extends View('ui.commonUI.effect.getFeelUI', {
  width: 400,
  height: 134,
  children: [
    {
      type: 'Box',
      name: 'main',
      width: 400,
      height: 134,
      children: [{ type: 'Image', name: 'img_haogan', skin: 'res/image/gain/feel_1.png' }, ...hearts, number, { ...caption, name: 'lbl_feel', text: '好感值' }],
    },
  ],
}) {}
