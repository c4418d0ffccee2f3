import { View } from '../../engine/view';

export class common_siftUI extends View('ui.commonUI.common_siftUI', {
  width: 185,
  height: 500,
  mouseThrough: true,
  children: [
    {
      type: 'List',
      name: 'list_sift',
      mouseThrough: true,
      width: 185,
      top: 0,
      bottom: 0,
      repeatX: 1,
      spaceY: 20,
      cell: {
        type: 'Box',
        width: 180,
        height: 68,
        children: [
          { type: 'Image', name: 'img_choose', skin: 'commonUI/sift_btn_choose.png' },
          { type: 'Image', name: 'img_un_choose', skin: 'commonUI/sift_btn_un_choose.png', x: 20, y: 20 },
          { type: 'Label', name: 'lbl_info', x: 55, y: 12, width: 117, height: 25, overflow: 'shrink' },
          { type: 'Image', name: 'img_red', skin: 'commonUI/red_tip.png', x: 154, y: 11 },
        ],
      },
    },
  ],
}) {}
