import { middle, scene } from '../../../engine/view';

/** The bubble in which `showContents` tells what is in a chest. */
export const chestBubble = scene({
  type: 'Image',
  name: 'gift_left_tip',
  own: true,
  skin: 'dailytask/card_alert.png',
  sizeGrid: '30',
  mouseEnabled: false,
  alpha: 0,
  width: 350,
  height: 150,
  children: [
    { type: 'Image', name: 'img_gift_icon', ...middle, x: 68, y: 72 },
    { type: 'Label', name: 'lbl_baoxiang', fontSize: 22, bold: true, color: '#e4c99c', x: 128, y: 26, width: 200, overflow: 'shrink' },
    {
      type: 'Label',
      name: 'lbl_left_tip',
      fontSize: 20,
      x: 128,
      y: 60,
      width: 200,
      height: 70,
      wordWrap: true,
      leading: 5,
      overflow: 'shrink',
    },
  ],
});
