import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, View } from '../../engine/view';

export class activeHelpManagerUI extends View(
  'ui.active_new.activeHelpManagerUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        visible: false,
        children: [
          { type: 'Image', name: 'img_help_bg', skin: 'commonUI/9_title_ex.png', sizeGrid: '5,5,5,5', ...everywhere },
          {
            ...paper,
            centerX: 0,
            y: 78,
            width: 532,
            height: 595,
            mouseEnabled: true,
            children: [
              { type: 'Label', text: '怎么玩', x: 42, y: 34, width: 448, height: 44, fontSize: 30, color: '#34334c', align: 'center', valign: 'middle' },
              { type: 'Image', name: 'img_help', x: 42, y: 94 },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
