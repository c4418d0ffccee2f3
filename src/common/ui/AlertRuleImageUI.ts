import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

export class AlertRuleImageUI extends View(
  'ui.commonUI.AlertRuleImageUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title.png', width: 1560, height: 720, ...inTheMiddle, mouseEnabled: true },
          { type: 'Image', name: 'btn_back', skin: 'commonUI/btn_calcle_1.png', right: 160, top: 26, hitArea: [-61, -26, 183, 100] },
        ],
      },
    ],
  },
  ZBaseView,
) {}
