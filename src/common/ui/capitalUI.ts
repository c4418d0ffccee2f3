import { View } from '../../engine/view';

export class capitalUI extends View('ui.commonUI.capitalUI', {
  width: 1280,
  height: 74,
  right: 0,
  mouseThrough: true,
  children: [{ type: 'Box', name: 'content', y: 21, width: 1280, height: 52 }],
}) {}
