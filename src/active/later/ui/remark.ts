import { scene } from '../../../engine/view';

/** The heroine's thoughts, in the frame of the story's dialogue. */
export const remark = scene({
  type: 'Image',
  name: 'border',
  skin: 'storyUI/dialogbg_1_0.png',
  sizeGrid: '15,15,15,15',
  width: 1560,
  height: 174,
  y: 546,
  alpha: 0,
  mouseEnabled: false,
  children: [
    { type: 'Label', name: 'tip_text', font: 'sy', fontSize: 30, leading: 10, valign: 'middle', wordWrap: true, x: 330, y: 22, width: 900, height: 123 },
  ],
});
