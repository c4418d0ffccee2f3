import { cardFace } from '../../common/ui/parts/cardParts';
import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
import { goodName, niche, smallCoin, smallPrice } from './parts/shelves';

const shelf = { type: 'List', right: 24, top: 98, bottom: 0 } as const;

export class chuyouShopNewUI extends View(
  'ui.chuyouNew.chuyouShop.chuyouShopNewUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/store_bg_lzc.jpg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          {
            ...shelf,
            name: 'list_item0',
            width: 992,
            repeatX: 4,
            cell: niche(
              [241, 257],
              [7, 30],
              [
                { type: 'Image', skin: 'storeUI/newUI/exchange_cell.png' },
                { type: 'Image', name: 'img_kuang', ...middle, x: 120, y: 88 },
                { type: 'Image', name: 'img_icon', ...middle, x: 120, y: 84, width: 92, height: 92 },
                goodName,
                { ...smallCoin, name: 'img_capital' },
                { ...smallPrice, name: 'lbl_price' },
                { type: 'Image', name: 'img_sell', skin: 'chuyouNew/chuyouShop/sell.png', ...middle, x: 120, y: 88 },
              ],
            ),
          },
          {
            ...shelf,
            name: 'list_item1',
            width: 1032,
            repeatX: 4,
            cell: niche(
              [225, 446],
              [33, 14],
              [
                { type: 'Box', width: 244, height: 434, scale: 0.86, ...middle, x: 112, y: 192, children: cardFace },
                { type: 'Image', name: 'img_quality', ...middle, x: 172, y: 36 },
                { type: 'Image', skin: 'storeUI/welfare/price.png', ...middle, x: 112, y: 412 },
                { ...smallCoin, skin: 'commonUI/capital/capital_tatter_30.png', x: 88, y: 410 },
                { ...smallPrice, name: 'lbl_price', color: '#ffffff', x: 108, y: 389 },
              ],
            ),
          },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
