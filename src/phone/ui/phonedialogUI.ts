import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, View } from '../../engine/view';

/** A notice at the right edge. Taps beside the notice reach the screen below. `box_hand` rotates with the in-game phone. */
export class phonedialogUI extends View(
  'ui.phone.phonedialogUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      {
        type: 'Box',
        name: 'box_hand',
        mouseThrough: true,
        children: [
          {
            type: 'Image',
            name: 'phone_container',
            skin: 'phonedialog/phone_tip_bg.png',
            mouseEnabled: true,
            width: 400,
            height: 130,
            top: 85,
            right: -400,
            children: [
              { type: 'Image', name: 'img_avatar', x: 24, y: 20, width: 80, height: 80 },
              { type: 'Label', name: 'tx_name', bold: true, x: 116, y: 28, width: 116, overflow: 'ellipsis' },
              { type: 'Label', name: 'tx_tip', fontSize: 20, color: '#d9d0ff', x: 116, y: 64, width: 116, overflow: 'shrink' },
              { type: 'Image', name: 'btn_cancel', skin: 'phonedialog/btn_refuse.png', x: 236, y: 20 },
              { type: 'Image', name: 'btn_accept', skin: 'phonedialog/btn_accept.png', x: 316, y: 20 },
              { type: 'Box', name: 'img_accept_help', x: 316, y: 20, width: 80, height: 80, visible: false },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
