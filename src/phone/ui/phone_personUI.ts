import { everywhere, middle, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { INK, emptyNote, roundCorners, whiteToolbar } from './parts/app';

export class phone_personUI extends View(
  'ui.phone.phone_personUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#ffffff', ...everywhere },
      { type: 'Image', skin: 'phone/personal_top_bg.png' },
      whiteToolbar,
      { type: 'Label', name: 'lb_person_name', fontSize: 34, bold: true, stroke: 2, strokeColor: '#4a3f96', centerX: 0, y: 96 },
      {
        type: 'Image',
        name: 'img_avatar',
        runtime: 'phone/base/ImageScale',
        ...middle,
        x: 130,
        y: 288,
        width: 160,
        height: 160,
        children: [{ type: 'Image', isMask: true, skin: 'phone/person_avatar_mask.png', ...everywhere }],
      },
      {
        type: 'Image',
        skin: 'phone/btn_reply.png',
        sizeGrid: '0,30,0,30',
        x: 236,
        y: 264,
        width: 420,
        height: 56,
        children: [
          {
            type: 'Label',
            name: 'input_nickname',
            fontSize: 28,
            bold: true,
            color: INK,
            x: 30,
            y: 3,
            width: 360,
            height: 48,
            valign: 'middle',
            overflow: 'ellipsis',
          },
        ],
      },
      { type: 'Image', skin: 'phone/wall_tip_bg.png', x: 0, y: 420, children: [{ type: 'Label', text: '设置壁纸', fontSize: 26, bold: true, x: 30, y: 12 }] },
      {
        type: 'List',
        name: 'list_card',
        left: 30,
        right: 30,
        top: 496,
        bottom: 0,
        repeatX: 3,
        spaceX: 15,
        spaceY: 15,
        visible: false,
        cell: { type: 'Box', width: 210, height: 373, children: [{ type: 'Image', name: 'img_card', ...everywhere, children: [roundCorners] }] },
      },
      { ...emptyNote('暂时没有获得誓约卡喵~'), top: 620 },
    ],
  },
  PhonePage,
) {}
