import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/chapter6_to_10/computer_input';
const button = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle } as const;

export class computer_inputUI extends View(
  'ui.active_new.chapter6_to_10.computer_inputUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          {
            type: 'Box',
            name: 'img_computer',
            width: 1560,
            height: 720,
            children: [
              { type: 'Label', name: 'lbl_click', x: 361.5, y: 51, width: 807, height: 422, visible: false },
              { type: 'Box', name: 'click_quan', x: 737, y: 147, width: 200, height: 200, mouseEnabled: false },
            ],
          },
          {
            type: 'Box',
            name: 'hd_box',
            width: 1560,
            height: 720,
            visible: false,
            children: [
              { type: 'Image', name: 'img_bg', skin: `${folder}/img_bg.jpg`, width: 1560, height: 720 },
              { type: 'Label', name: 'lbl_password_hint', x: 330, y: 176, width: 900, height: 44, fontSize: 30, align: 'center', valign: 'middle' },
              { type: 'Label', name: 'lbl_password', x: 590, y: 256, width: 400, height: 52, fontSize: 32, color: '#523951', valign: 'middle' },
              { type: 'Box', name: 'btn_box', x: 330, y: 356, width: 900, height: 330 },
              { ...button, name: 'btn_delete', skin: `${folder}/btn_delete.png`, x: 395, y: 634 },
              { ...button, name: 'btn_enter', skin: `${folder}/btn_enter.png`, x: 1165, y: 634 },
            ],
          },
        ],
      },
      {
        ...main,
        name: 'box_zhitiao',
        visible: false,
        children: [{ type: 'Image', name: 'img_zhitiao', skin: `${folder}/zhitiao.jpg`, ...middle, x: 780, y: 360 }],
      },
    ],
  },
  LaterScene,
) {}
