import { middle, View } from '../../engine/view';

export class capitalItemUI extends View('ui.commonUI.capitalItemUI', {
  width: 220,
  height: 60,
  hitArea: [2, -16, 226, 81],
  children: [
    {
      type: 'Box',
      name: 'main',
      x: -2,
      y: -4,
      children: [
        { type: 'Image', skin: 'commonUI/capital/capital_bg.png', x: 19, y: 2 },
        { type: 'Image', name: 'icon', ...middle, x: 35, y: 20, width: 40, height: 40 },
        { type: 'Label', name: 'lbl_num', anchorY: 0.5, x: 63, y: 20, width: 127, height: 35, valign: 'middle', overflow: 'shrink' },
      ],
    },
  ],
}) {}
