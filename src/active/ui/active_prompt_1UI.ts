import { View } from '../../engine/view';

const finger = { type: 'Image', tag: 'sp_mouse', skin: 'active_new/prompt/mouse.png', anchorX: 0.5 } as const;

export class active_prompt_1UI extends View('ui.active_new.prompt.active_prompt_1UI', {
  width: 1000,
  height: 500,
  mouseEnabled: false,
  children: [
    {
      type: 'Image',
      name: 'img_line',
      skin: 'active_new/prompt/arrow_1.png',
      width: 398,
      height: 70,
      sizeGrid: '0,0,0,53',
      children: [{ ...finger, x: 43, y: 35 }],
    },
    { type: 'Image', name: 'img_slide', skin: 'active_new/prompt/arrow_2.png', children: [{ ...finger, x: 211, y: 244 }] },
    { type: 'Image', name: 'img_circle', skin: 'active_new/prompt/arrow_3.png', children: [{ ...finger, x: 190, y: -144 }] },
  ],
}) {}
