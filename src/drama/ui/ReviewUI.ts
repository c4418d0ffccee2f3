import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

export class ReviewUI extends View(
  'ui.chapter.ReviewUI',
  {
    ...everywhere,
    mouseEnabled: true,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Image', skin: 'commonUI/9_title_ex.png', sizeGrid: '3,4,5,6', ...everywhere },
          {
            type: 'Box',
            name: 'content',
            width: 667,
            height: 364,
            ...inTheMiddle,
            children: [
              { type: 'Image', skin: 'wordart/ch_CN/review_title.png', x: -304.5, y: -95 },
              { type: 'Panel', name: 'panel', width: 1118, height: 487, centerX: 0, anchorY: 0.5, y: 228, barSkin: 'commonUI/hualun_pro.png' },
            ],
          },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_cancel',
            skin: 'commonUI/btn_calcle_1.png',
            right: 50,
            y: 23,
            hitArea: [-24, -24, 100, 100],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
