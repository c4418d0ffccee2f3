import { everywhere, middle, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { app } from './parts/app';

export class phone_avatarUI extends View(
  'ui.phone.phone_avatarUI',
  {
    ...everywhere,
    children: [
      ...app,
      { type: 'Label', name: 'lb_confirm', text: '完成', fontSize: 28, bold: true, color: '#7563cf', right: 30, y: 101, hitArea: [-24, -20, 110, 80] },
      {
        type: 'List',
        name: 'list_avatar',
        centerX: 0,
        top: 190,
        width: 600,
        height: 600,
        repeatX: 3,
        spaceX: 30,
        spaceY: 30,
        cell: {
          type: 'Box',
          width: 180,
          height: 180,
          children: [
            { type: 'Image', name: 'avatar', runtime: 'phone/base/ImageScale', ...everywhere, ...middle },
            { type: 'Image', name: 'ape_mask', skin: 'phone/avatar_current.png' },
          ],
        },
      },
    ],
  },
  PhonePage,
) {}
