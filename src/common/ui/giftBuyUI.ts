import { everywhere, middle, View } from '../../engine/view';
import { CountBox } from '../spending/CountBox';
import { giftSheet, goodName, goodText, heldNumber, numberRow, picturedGood } from './parts/countParts';
import { dimmed } from './parts/spendParts';

const button = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, labelSize: 30, labelBold: true, x: 340 } as const;

export class giftBuyUI extends View(
  'ui.chuyouNew.heroFoster.gifBoxNew.giftBuyUI',
  {
    ...everywhere,
    children: [
      { ...dimmed, name: 'img_bg' },
      { type: 'Button', name: 'btn_close', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 681,
        height: 460,
        ...middle,
        centerX: 0,
        centerY: 21,
        children: [
          giftSheet,
          { type: 'Box', name: 'box_common', width: 681, height: 250, children: [picturedGood, goodName, { ...goodText, name: 'lbl_content' }, numberRow] },
          { ...heldNumber, name: 'img_ticket_num' },
          {
            type: 'Box',
            name: 'box_gift_btn',
            centerX: 0,
            y: 264,
            width: 560,
            height: 80,
            children: [
              { type: 'Image', skin: 'commonUI/img_title_line_2.png', width: 560 },
              { type: 'Label', text: '消耗', fontSize: 22, color: '#8481ad', x: 176, y: 34, width: 60, height: 40, align: 'right', valign: 'middle' },
              { type: 'Image', name: 'img_capital', x: 248, y: 34, width: 40, height: 40 },
              { type: 'Label', name: 'lbl_diamond_num', fontSize: 30, bold: true, color: '#34334c', x: 298, y: 34, height: 40, valign: 'middle' },
            ],
          },
          { ...button, name: 'give_btn', skin: 'commonUI/btn_gold.png', labelColors: '#6a4322', label: '购 买', y: 398 },
          { ...button, name: 'btn_user_ticket', skin: 'commonUI/btn_gold.png', labelColors: '#6a4322', y: 300 },
          { type: 'Image', name: 'img_help_buy', visible: false, x: 214, y: 358, width: 252, height: 80 },
        ],
      },
    ],
  },
  CountBox,
) {}
