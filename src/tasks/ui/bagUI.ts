import { paper } from '../../core/screens/paper';
import { PopUp } from '../../common/PopUp';
import { dimmed } from '../../common/ui/parts/spendParts';
import { everywhere, middle, View } from '../../engine/view';

export class bagUI extends View(
  'ui.bag.bagUI',
  {
    ...everywhere,
    children: [
      dimmed,
      { type: 'Button', name: 'btn_close', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 648,
        height: 560,
        ...middle,
        centerX: 0,
        centerY: 6,
        children: [
          { ...paper, width: 648, height: 560, mouseEnabled: true },
          { type: 'Image', skin: 'commonUI/bow.png', centerX: 0, y: -48 },
          { type: 'Label', name: 'text_title', fontSize: 32, bold: true, color: '#34334c', y: 54, width: 648, align: 'center' },
          { type: 'Image', skin: 'commonUI/img_title_line_2.png', x: 64, y: 109, width: 520 },
          {
            type: 'List',
            name: 'list_ticket',
            x: 89,
            y: 138,
            width: 470,
            height: 300,
            repeatX: 3,
            spaceX: 16,
            spaceY: -8,
            cell: {
              type: 'Box',
              runtime: 'runTime/BoxRunTime',
              width: 146,
              height: 154,
              children: [
                { type: 'Image', skin: 'bag/tray.png' },
                { type: 'Image', name: 'img_icon', ...middle, x: 73, y: 66, width: 112, height: 112 },
                { type: 'Label', name: 'lbl_num', x: 30, y: 108, width: 100, align: 'right', fontSize: 22, bold: true, stroke: 4, strokeColor: '#3a2f70' },
              ],
            },
          },
          {
            type: 'List',
            name: 'list_gift',
            x: 97,
            y: 142,
            width: 456,
            height: 378,
            repeatX: 3,
            spaceX: 32,
            cell: {
              type: 'Box',
              runtime: 'runTime/BoxRunTime',
              width: 130,
              height: 144,
              children: [
                { type: 'Image', name: 'img_border', x: 3 },
                { type: 'Image', name: 'img_icon', ...middle, x: 65, y: 58, width: 92, height: 92 },
                { type: 'Label', name: 'lbl_num', x: 18, y: 92, width: 100, align: 'right', fontSize: 22, bold: true, stroke: 4, strokeColor: '#3a2f70' },
              ],
            },
          },
          { type: 'Label', name: 'lbl_tips', fontSize: 24, color: '#8481ad', y: 260, width: 648, align: 'center' },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_shop',
            skin: 'commonUI/btn_small.png',
            label: '前往商城',
            labelBold: true,
            ...middle,
            x: 324,
            y: 492,
          },
        ],
      },
    ],
  },
  PopUp,
) {}
