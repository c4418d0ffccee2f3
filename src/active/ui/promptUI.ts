import { everywhere, View } from '../../engine/view';

/** The frame of a hint. The speaker's name stands beside the text, so that the frame stays lower than that of the story's dialogue. */
export class promptUI extends View('ui.active.promptUI', {
  ...everywhere,
  mouseEnabled: false,
  children: [
    {
      type: 'Image',
      name: 'dialogBg',
      skin: 'storyUI/dialogbg_1_1.png',
      left: 0,
      right: 0,
      height: 72,
      sizeGrid: '15,15,15,15',
      children: [
        { type: 'Image', name: 'img_name_bg', skin: 'storyUI/person_1_0.png', centerX: -510, centerY: 0, width: 200, sizeGrid: '0,107,0,44' },
        { type: 'Label', name: 'nameText', centerX: -527, centerY: 0, width: 177, height: 35, fontSize: 24, align: 'center', valign: 'middle' },
        { type: 'Label', name: 'dreamText', centerX: 0, centerY: 0, width: 800, fontSize: 28, leading: 10, align: 'center', wordWrap: true },
      ],
    },
  ],
}) {}
