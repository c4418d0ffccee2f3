import { paper } from '../../core/screens/paper';
import { everywhere, inTheMiddle, View } from '../../engine/view';
import { PopUp } from '../PopUp';
import { dimmed } from './parts/spendParts';

export class AlertRuleUI extends View(
  'ui.commonUI.AlertRuleUI',
  {
    ...everywhere,
    children: [
      { ...dimmed, name: 'img_bg' },
      {
        type: 'Box',
        name: 'main',
        width: 621,
        height: 363,
        ...inTheMiddle,
        children: [
          { name: 'img_alert', ...paper, centerX: 0, width: 726, height: 363, mouseEnabled: true },
          { type: 'Image', tag: 'title', skin: 'commonUI/img_title_line_2.png', centerX: 0, y: 76 },
          { type: 'Label', name: 'lbl_rule', text: '规则', fontSize: 30, bold: true, color: '#34334c', centerX: 0, y: 32 },
          {
            type: 'Panel',
            name: 'panel',
            x: 26,
            y: 108,
            width: 569,
            height: 209,
            children: [{ type: 'Label', name: 'rule_label', width: 569, wordWrap: true, color: '#34334c', leading: 12 }],
          },
        ],
      },
    ],
  },
  PopUp,
) {}
