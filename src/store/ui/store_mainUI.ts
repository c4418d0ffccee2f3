import { cardFace } from '../../common/ui/parts/cardParts';
import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
import { page } from './parts/page';
import { goods, niche, price, smallCoin, smallPrice } from './parts/shelves';

const folder = 'storeUI/newUI';

const shelf = { type: 'List', right: 24, top: 98, bottom: 0 } as const;
const tag = { type: 'Label', fontSize: 20, bold: true, color: '#8e3358', y: 9, height: 40, valign: 'middle' } as const;

export class store_mainUI extends View(
  'ui.storeUI.store_mainUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/store_bg_lzc.jpg', ...inTheMiddle },
      { type: 'Box', name: 'sift_box', runtime: 'common/layer/Common_sift', x: 30, y: 130, width: 185, height: 300 },
      {
        type: 'ViewStack',
        name: 'viewStack',
        ...everywhere,
        mouseThrough: true,
        children: [
          page(0, {
            ...shelf,
            name: 'list_exchange',
            width: 1032,
            repeatX: 4,
            cell: goods([
              { ...smallCoin, name: 'cost_icon' },
              { ...smallPrice, name: 'cost_num' },
            ]),
          }),
          page(1, {
            ...shelf,
            name: 'list_sl_exchange',
            width: 1032,
            repeatX: 4,
            cell: goods([
              { type: 'Box', name: 'box_card', width: 244, height: 434, scale: 0.32, x: 81, y: 13, children: cardFace },
              { type: 'Image', name: 'img_quality', ...middle, x: 164, y: 30, scale: 0.7 },
              { ...smallCoin, skin: 'commonUI/capital/capital_tatter_30.png' },
              { ...smallPrice, name: 'lbl_price' },
            ]),
          }),
          page(2, {
            ...shelf,
            name: 'list_recharge',
            width: 1053,
            repeatX: 3,
            cell: niche(
              [323, 251],
              [28, 25],
              [
                { type: 'Image', skin: `${folder}/recharge_cell.png` },
                { type: 'Image', name: 'img_icon', ...middle, x: 161, y: 101 },
                { type: 'Label', name: 'txt_name', fontSize: 22, bold: true, color: '#34334c', x: 28, y: 190, height: 42, valign: 'middle' },
                { ...price, name: 'txt_num_ex', fontSize: 30, color: '#ffffff', x: 146, y: 191, width: 150, height: 40, align: 'right' },
                { ...price, name: 'txt_num', fontSize: 30, x: 146, y: 190, width: 150, height: 40, align: 'right' },
                {
                  type: 'Image',
                  name: 'box_first_charge',
                  skin: `${folder}/first_giving_bg.png`,
                  x: -8,
                  y: 10,
                  children: [
                    { ...tag, text: '首充', x: 32 },
                    { type: 'Image', name: 'cost_icon', ...middle, x: 86, y: 29, width: 24, height: 24 },
                    { ...tag, text: '+', x: 97 },
                    { ...tag, name: 'giving_number', glow: ['#af99ff', 2, 2], x: 109 },
                  ],
                },
              ],
            ),
          }),
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
