import { everywhere, middle, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { whiteToolbar } from './parts/app';

const choice = <const Name extends string>(name: Name, text: string, x: number) =>
  scene({
    type: 'Image',
    name,
    runtime: 'phone/base/ImageScale',
    skin: 'phone/btn_reply.png',
    sizeGrid: '0,30,0,30',
    ...middle,
    x,
    bottom: 90,
    width: 310,
    height: 56,
    children: [
      { type: 'Image', skin: 'phone/icon_setting.png', x: 20, y: 5 },
      { type: 'Label', text, fontSize: 24, bold: true, color: '#5d52a4', x: 74, height: 54, valign: 'middle' },
    ],
  });

export class photo_viewUI extends View(
  'ui.phone.component.photo_viewUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'preview', ...middle },
      whiteToolbar,
      {
        type: 'Box',
        name: 'box_parts',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'DigitClip', name: 'clip_datetime', skin: 'phone/clip_datetime.png', sheet: '0123456789:', spaceX: -8, centerX: 0, y: 92 },
          { type: 'Label', name: 'lb_month', fontSize: 30, bold: true, stroke: 3, strokeColor: '#4a3f96', centerX: 0, y: 264 },
          choice('img_wallpaper', '设定壁纸', 190),
          choice('img_call', '设定来电背景', 530),
        ],
      },
    ],
  },
  PhonePage,
) {}
