import { ZBaseView } from '../../core/screens/ZBaseView';
import { middle, View } from '../../engine/view';
import { coins, complete, goldButton, heading, redPoint, sheet } from './panelParts';

export class cardOperationASCNewUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardOperationASCNewUI',
  {
    ...sheet,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...sheet,
        children: [
          { type: 'Label', name: 'lbl_level_num', fontSize: 22, color: '#8481ad', x: 730, y: 294, height: 48, valign: 'middle' },
          { type: 'Label', name: 'level_text', fontSize: 30, bold: true, x: 856, y: 294, height: 48, valign: 'middle' },
          ...heading('升星消耗材料', 392),
          {
            type: 'List',
            name: 'list_material',
            anchorX: 0.5,
            x: 1105,
            y: 408,
            width: 190,
            height: 176,
            repeatY: 1,
            cell: {
              type: 'Box',
              width: 190,
              height: 176,
              children: [
                { type: 'Image', name: 'img_icon_bg', x: 33, width: 124, height: 124 },
                { type: 'Image', name: 'img_icon', ...middle, x: 95, y: 60, width: 92, height: 92 },
                { type: 'Label', name: 'lbl_has_num', fontSize: 26, bold: true, y: 128, width: 92, height: 40, align: 'right', valign: 'middle' },
                { type: 'Label', name: 'lbl_need_num', fontSize: 22, color: '#8481ad', x: 95, y: 129, height: 40, valign: 'middle' },
              ],
            },
          },
          { type: 'Box', name: 'max_box', ...sheet, children: [...coins, { ...goldButton, name: 'btn_asc', children: [redPoint] }] },
          { ...complete('img_star_wc'), name: 'img_star_success' },
        ],
      },
    ],
  },
  ZBaseView,
) {}
