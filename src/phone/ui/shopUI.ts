import { everywhere, middle, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { whiteToolbar } from './parts/app';

/**
 * The phone bill of a hero. Shows the price or the remaining days once the server has answered. `colour` is that of the crossed-out full
 * price.
 */
const bill = <const Word extends string>(word: Word, colour: string, place: number) =>
  scene({
    type: 'Image',
    name: `shop_${word}` as const,
    skin: `phone/shop_${word}_bg.png`,
    x: 20,
    y: place * 410,
    children: [
      {
        type: 'Box',
        name: `text_box_${word}` as const,
        x: 46,
        y: 112,
        width: 300,
        height: 60,
        visible: false,
        children: [
          { type: 'Image', skin: 'phone/symbol_rmb.png', y: 12 },
          { type: 'Label', name: `price_${word}_2` as const, fontSize: 48, bold: true, x: 34 },
          { type: 'Label', tag: 'month', text: '/月', fontSize: 30, x: 172, y: 16 },
        ],
      },
      {
        type: 'Box',
        name: `text_box_${word}_charge` as const,
        x: 46,
        y: 112,
        width: 320,
        height: 60,
        visible: false,
        children: [
          { type: 'Label', text: '话费余额：', fontSize: 30, y: 16 },
          { type: 'Label', name: `charge_${word}` as const, fontSize: 48, bold: true, align: 'center', x: 140, width: 80 },
          { type: 'Label', text: '天', fontSize: 30, x: 224, y: 16 },
        ],
      },
      { type: 'Label', name: `discount_${word}` as const, color: colour, strikeThrough: true, x: 50, y: 180, visible: false },
      {
        type: 'Button',
        name: `btn_${word}` as const,
        runtime: 'phone/base/ButtonScale',
        skin: 'commonUI/btn_blue.png',
        label: '充值话费',
        labelSize: 24,
        ...middle,
        x: 166,
        y: 290,
      },
    ],
  });

export class shopUI extends View(
  'ui.phone.shopUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', runtime: 'phone/base/FullPicture', skin: 'phone/shop_color_bg.png' },
      { type: 'Image', skin: 'phone/shop_status_mask.png', left: 0, right: 0 },
      whiteToolbar,
      { type: 'Label', name: 'lbl_form_title', fontSize: 48, bold: true, x: 36, y: 92 },
      {
        type: 'Panel',
        name: 'panel_list',
        left: 0,
        right: 0,
        top: 170,
        bottom: 20,
        children: [bill('gu', '#e2dbff', 0), bill('qin', '#ffd6dc', 1), bill('lu', '#ffeccd', 2), bill('lin', '#d5deff', 3)],
      },
    ],
  },
  PhonePage,
) {}
