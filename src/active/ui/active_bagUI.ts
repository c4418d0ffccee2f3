import { everywhere, View } from '../../engine/view';

const back = { type: 'Image', skin: 'active_new/active_bag/item_bg.png' } as const;
const icon = { type: 'Image', x: 26, y: 14, width: 90, height: 90 } as const;
const name = { type: 'Label', x: 11, y: 112, width: 120, fontSize: 25, align: 'center', overflow: 'shrink' } as const;

export class active_bagUI extends View('ui.active_new.active_bagUI', {
  ...everywhere,
  mouseThrough: true,
  children: [
    {
      type: 'Image',
      name: 'img_bg',
      skin: 'active_new/active_bag/bg.png',
      width: 174,
      height: 489,
      y: 116,
      right: -180,
      children: [
        { type: 'Box', name: 'box_1', x: 16, y: 10, children: [back, { ...icon, name: 'img_icon_1' }, { ...name, name: 'txt_name_1', visible: false }] },
        { type: 'Box', name: 'box_2', x: 16, y: 170, children: [back, { ...icon, name: 'img_icon_2' }, { ...name, name: 'txt_name_2' }] },
        { type: 'Box', name: 'box_3', x: 16, y: 330, children: [back, { ...icon, name: 'img_icon_3' }, { ...name, name: 'txt_name_3' }] },
      ],
    },
  ],
}) {}
