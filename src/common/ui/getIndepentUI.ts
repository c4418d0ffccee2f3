import { View } from '../../engine/view';
import { arrows, number } from './parts/gainParts';

export class getIndepentUI extends View('ui.commonUI.effect.getIndepentUI', {
  width: 400,
  height: 134,
  children: [
    {
      type: 'Box',
      name: 'main',
      y: -28,
      width: 400,
      height: 134,
      children: [{ type: 'Image', name: 'img_duli', skin: 'res/image/gain/independence.png' }, ...arrows, { ...number, visible: false }],
    },
  ],
}) {}
