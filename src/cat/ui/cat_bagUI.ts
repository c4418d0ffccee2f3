import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';

export class cat_bagUI extends View(
  'ui.cat.cat_bagUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      {
        type: 'Image',
        name: 'box_bag',
        skin: 'cat/bag.png',
        right: -300,
        top: 132,
        width: 214,
        height: 452,
        mouseEnabled: true,
        children: [
          {
            type: 'List',
            name: 'list_goods',
            x: 32,
            y: 70,
            width: 150,
            height: 336,
            repeatX: 1,
            repeatY: 2,
            spaceY: 20,
            cell: {
              type: 'Box',
              runtime: 'runTime/BoxRunTime',
              ...middle,
              width: 150,
              height: 158,
              children: [
                { type: 'Image', skin: 'commonUI/kuang.png', sizeGrid: '35', x: 3, y: 2, width: 144, height: 144 },
                { type: 'Image', name: 'img_icon', ...middle, x: 75, y: 68, width: 108, height: 108 },
                {
                  type: 'Label',
                  name: 'cost_num',
                  fontSize: 24,
                  bold: true,
                  color: '#34334c',
                  stroke: 5,
                  strokeColor: '#ffffff',
                  align: 'right',
                  x: 40,
                  y: 106,
                  width: 92,
                },
              ],
            },
          },
          { type: 'Image', name: 'img_help_food', visible: false, mouseEnabled: false, x: 32, y: 70, width: 150, height: 150 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
