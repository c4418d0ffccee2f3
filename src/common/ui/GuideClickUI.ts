import { View } from '../../engine/view';

export class GuideClickUI extends View('ui.commonUI.GuideClickUI', {
  left: 0,
  right: 0,
  top: 0,
  bottom: 0,
  mouseEnabled: false,
  children: [{ type: 'Image', name: 'img_mouse', skin: 'commonUI/mouse.png', anchorX: 0.5, anchorY: 0.5 }],
}) {}
