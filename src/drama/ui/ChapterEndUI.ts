import { everywhere, inTheMiddle, View } from '../../engine/view';

export class ChapterEndUI extends View('ui.chapter.ChapterEndUI', {
  ...everywhere,
  children: [
    { type: 'Image', skin: 'commonUI/9_title.png', sizeGrid: '2,2,2,2', ...everywhere },
    { type: 'Image', skin: 'storyUI/end.png', ...inTheMiddle, centerY: 10 },
    { type: 'Label', name: 'lbl_speed', ...everywhere, mouseEnabled: true },
  ],
}) {}
