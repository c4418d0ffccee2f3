import { everywhere, middle, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { app, INK } from './parts/app';

export class message_summaryUI extends View(
  'ui.phone.message_summaryUI',
  {
    ...everywhere,
    children: [
      ...app,
      {
        type: 'List',
        name: 'list_summary',
        left: 0,
        right: 0,
        top: 170,
        bottom: 0,
        repeatX: 1,
        spaceY: 16,
        visible: false,
        cell: {
          type: 'Box',
          width: 720,
          height: 124,
          children: [
            { type: 'Image', skin: 'phone/memory_bg.png', sizeGrid: '40', x: 14, width: 692, height: 132 },
            { type: 'Image', name: 'img_avatar', x: 40, y: 20, width: 80, height: 80 },
            { type: 'Image', name: 'icon_img', skin: 'commonUI/red_tip.png', ...middle, x: 112, y: 28 },
            { type: 'Label', name: 'lbl_name', fontSize: 30, bold: true, color: INK, x: 142, y: 20, width: 360, overflow: 'ellipsis' },
            { type: 'Label', name: 'lbl_desc', color: '#6a6796', x: 142, y: 66, width: 520, height: 34, overflow: 'ellipsis' },
            { type: 'Label', name: 'lbl_time', fontSize: 20, color: '#8481ad', right: 44, y: 27 },
          ],
        },
      },
    ],
  },
  PhonePage,
) {}
