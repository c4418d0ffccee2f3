import { everywhere, View } from '../../engine/view';

/** The frame of a hint. It is flatter than that of the story's dialogue, to cover fewer things that the player may touch. */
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
      height: 130,
      sizeGrid: '15,15,15,15',
      children: [
        { type: 'Image', name: 'img_name_bg', skin: 'storyUI/person_1_0.png', centerX: -502, y: -35, width: 200, sizeGrid: '0,107,0,44' },
        { type: 'Label', name: 'nameText', centerX: -519, y: -39, width: 177, height: 35, fontSize: 24, align: 'center', valign: 'middle' },
        {
          type: 'Label',
          name: 'dreamText',
          centerX: 0,
          y: 14,
          width: 1240,
          height: 102,
          fontSize: 28,
          leading: 10,
          align: 'center',
          valign: 'middle',
          wordWrap: true,
        },
      ],
    },
  ],
}) {}
