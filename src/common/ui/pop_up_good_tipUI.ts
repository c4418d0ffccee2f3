import { everywhere, View } from '../../engine/view';

export class pop_up_good_tipUI extends View('ui.commonUI.pop_up.pop_up_good_tipUI', {
  ...everywhere,
  children: [
    {
      type: 'Image',
      name: 'gift_left_tip',
      skin: 'commonUI/card_alert.png',
      sizeGrid: '30',
      width: 350,
      height: 175,
      centerX: 0,
      centerY: 0,
      visible: false,
      children: [
        {
          type: 'Image',
          skin: 'commonUI/img_border.png',
          sizeGrid: '22',
          x: 24,
          y: 28,
          width: 87,
          height: 88,
          children: [{ type: 'Image', name: 'img_gift_icon', centerX: 0, centerY: 0, width: 56, height: 56 }],
        },
        { type: 'Label', name: 'lbl_baoxiang', x: 118, y: 31, width: 170, height: 28, fontSize: 22, color: '#E4C99C', overflow: 'shrink' },
        { type: 'Label', name: 'lbl_left_tip', x: 118, y: 62, width: 213, height: 95, fontSize: 20, wordWrap: true, leading: 5, overflow: 'shrink' },
      ],
    },
  ],
}) {}
