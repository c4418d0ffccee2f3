import { PopUp } from '../../common/PopUp';
import { everywhere, inTheMiddle, View } from '../../engine/view';

const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

export class CatExchangeShopUI extends View(
  'ui.cat.CatExchangeShopUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', skin: 'commonUI/9_title.png', alpha: 0.6, ...everywhere },
      { type: 'Button', name: 'back_btn', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 620,
        height: 400,
        ...inTheMiddle,
        children: [
          { type: 'Image', skin: 'commonUI/small_bg.png', sizeGrid: '80,170,80,170', width: 620, height: 400, mouseEnabled: true },
          { type: 'Label', name: 'lbl_content', text: '兑换商店', fontSize: 32, bold: true, color: '#34334c', align: 'center', centerX: 0, y: 38, width: 400 },
          { type: 'Image', skin: 'commonUI/img_title_line_2.png', ...middle, centerX: 0, y: 92, width: 480, height: 14 },
          {
            type: 'List',
            name: 'list_shop',
            x: 86,
            y: 122,
            width: 476,
            height: 212,
            repeatY: 1,
            spaceX: 65,
            cell: {
              type: 'Box',
              runtime: 'runTime/BoxRunTime',
              ...middle,
              width: 191,
              height: 212,
              children: [
                { type: 'Image', skin: 'cat/shelf_card.png' },
                { type: 'Image', name: 'img_icon', ...middle, x: 95, y: 80, width: 112, height: 112 },
                { type: 'Label', name: 'shop_name', visible: false },
                { type: 'Image', skin: 'commonUI/capital/capital_grass_30.png', ...middle, x: 68, y: 174, width: 34, height: 34 },
                { type: 'Label', name: 'cost_num', fontSize: 26, bold: true, color: '#ffffff', x: 92, y: 152, height: 44, valign: 'middle' },
              ],
            },
          },
        ],
      },
    ],
  },
  PopUp,
) {}
