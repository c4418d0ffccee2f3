import { ZBaseView } from '../../core/ZBaseView';
import { View } from '../../engine/view';

export class AlertRuleImageUI extends View(
  'ui.commonUI.AlertRuleImageUI',
  {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    children: [
      {
        type: 'Box',
        name: 'main',
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
        children: [
          {
            type: 'Image',
            name: 'img_bg',
            skin: 'commonUI/9_title.png',
            width: 1560,
            height: 720,
            anchorX: 0.5,
            anchorY: 0.5,
            centerX: 0,
            centerY: 0,
            mouseEnabled: true,
          },
          { type: 'Image', name: 'btn_back', skin: 'commonUI/btn_calcle_1.png', right: 160, top: 26, hitArea: [-61, -26, 183, 100] },
        ],
      },
    ],
  },
  ZBaseView,
) {}
