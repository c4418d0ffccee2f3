import { everywhere, View } from '../../engine/view';

export class GuideClickUI extends View('ui.commonUI.GuideClickUI', {
  ...everywhere,
  mouseEnabled: false,
  children: [{ type: 'Image', name: 'img_mouse', skin: 'commonUI/mouse.png', anchorX: 0.5, anchorY: 0.5 }],
}) {}
