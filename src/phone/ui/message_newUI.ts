import { everywhere, middle, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { INK, paper, toolbar } from './parts/app';

/** A reply that the player can choose. */
const reply = <const Reply extends string, const Text extends string>(name: Reply, text: Text, y: number) =>
  scene({
    type: 'Image',
    name,
    runtime: 'phone/base/ImageScale',
    skin: 'phone/item_reply_bg.png',
    sizeGrid: '25,46,24,46',
    ...middle,
    centerX: 0,
    y,
    width: 680,
    height: 54,
    visible: false,
    children: [
      { type: 'Image', skin: 'phone/item_reply_icon.png', x: 16, y: 6 },
      { type: 'Label', name: text, fontSize: 24, bold: true, align: 'center', valign: 'middle', left: 80, right: 80, y: 2, height: 46, overflow: 'ellipsis' },
    ],
  });

export class message_newUI extends View(
  'ui.phone.message_newUI',
  {
    ...everywhere,
    children: [
      paper,
      { type: 'Panel', name: 'panel_list', left: 0, right: 0, top: 150, bottom: 120 },
      toolbar,
      { type: 'Label', name: 'lbl_nickname', fontSize: 30, color: INK, bold: true, centerX: 0, y: 94 },
      { type: 'Image', name: 'img_more', skin: 'phone/more.png', x: 644, y: 86, hitArea: [-10, -12, 70, 74] },
      { type: 'Box', name: 'message_more_help', x: 634, y: 76, width: 70, height: 70, visible: false },
      {
        type: 'Image',
        name: 'bottom_reply',
        skin: 'phone/reply_band.png',
        left: 0,
        right: 0,
        bottom: -195,
        height: 300,
        mouseEnabled: true,
        children: [
          {
            type: 'Image',
            name: 'btn_reply',
            skin: 'phone/btn_reply.png',
            x: 20,
            y: 26,
            children: [
              { type: 'Label', name: 'text_show', color: '#8481ad', x: 32, y: 4, width: 590, height: 46, valign: 'middle', overflow: 'ellipsis' },
              { type: 'Image', name: 'img_send', skin: 'phone/reply_send.png', x: 632, y: 7, visible: false },
            ],
          },
          reply('img_reply_1', 'txt_answer_1', 139),
          reply('img_reply_2', 'txt_answer_2', 217),
        ],
      },
    ],
  },
  PhonePage,
) {}
