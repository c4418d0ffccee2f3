import { View } from '../../engine/view';

export class DialogNoFrameUI extends View('ui.chapter.DialogNoFrameUI', {
  width: 1280,
  height: 720,
  centerX: 0,
  mouseEnabled: false,
  children: [{ type: 'Label', name: 'vDialog', font: 'sy', fontSize: 28, bold: true, align: 'center', width: 1280, y: 330, wordWrap: true }],
}) {}
