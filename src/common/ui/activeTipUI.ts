import { View } from '../../engine/view';

export class activeTipUI extends View('ui.active.activeTipUI', {
  width: 1560,
  height: 140,
  mouseEnabled: false, // it covers buttons of the story
  children: [
    { type: 'Image', name: 'bg_show', skin: 'activeUI/activeTip/bg_success.png', left: 0 },
    { type: 'Label', name: 'text_show', fontSize: 18, bold: true, valign: 'middle', x: 96, y: 38, width: 220, height: 64, wordWrap: true, leading: 4 },
  ],
}) {}
