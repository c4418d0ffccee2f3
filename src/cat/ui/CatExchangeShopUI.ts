import { PopUp } from '../../common/PopUp';
import { dimmed } from '../../common/ui/parts/spendParts';
import { everywhere, middle, View } from '../../engine/view';
import { box, line, sheet, title } from './parts/sheetParts';

export class CatExchangeShopUI extends View(
  'ui.cat.CatExchangeShopUI',
  {
    ...everywhere,
    children: [
      dimmed,
      { type: 'Button', name: 'back_btn', ...everywhere },
      {
        ...box,
        width: 620,
        height: 400,
        children: [
          sheet(620, 400),
          { ...title, name: 'lbl_content', text: '兑换商店' },
          line(480, 92),
          {
            type: 'List',
            name: 'list_shop',
            x: 86,
            y: 128,
            width: 476,
            height: 199,
            repeatY: 1,
            spaceX: 65,
            cell: {
              type: 'Box',
              runtime: 'runTime/BoxRunTime',
              ...middle,
              width: 191,
              height: 199,
              children: [
                { type: 'Image', skin: 'cat/shelf_card.png' },
                { type: 'Image', name: 'img_icon', ...middle, x: 95, y: 74, width: 112, height: 112 },
                { type: 'Label', name: 'shop_name', visible: false },
                { type: 'Image', skin: 'commonUI/capital/capital_grass_30.png', ...middle, x: 68, y: 162, width: 34, height: 34 },
                { type: 'Label', name: 'cost_num', fontSize: 26, bold: true, color: '#ffffff', x: 92, y: 140, height: 44, valign: 'middle' },
              ],
            },
          },
        ],
      },
    ],
  },
  PopUp,
) {}
