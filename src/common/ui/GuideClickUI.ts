import { everywhere, middle, View } from '../../engine/view';

export class GuideClickUI extends View('ui.commonUI.GuideClickUI', {
  ...everywhere,
  mouseEnabled: false,
  children: [{ type: 'Image', name: 'img_mouse', skin: 'commonUI/mouse.png', ...middle }],
}) {}
