import { everywhere, middle, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';

/** An app in the dock, with the area that a tutorial highlights. */
const appOf = <const Box extends string, const Dot extends string, const Help extends string>(
  place: number,
  [name, dot, help]: readonly [Box, Dot, Help],
  icon: number,
  label: string,
) =>
  scene({
    type: 'Box',
    name,
    x: 25 + place * 166,
    y: 18,
    width: 132,
    height: 176,
    children: [
      { type: 'Image', skin: `phone/msg_menu${icon}.png` },
      { type: 'Image', name: dot, skin: 'commonUI/red_tip.png', ...middle, x: 116, y: 16, visible: false },
      { type: 'Label', text: label, fontSize: 22, bold: true, stroke: 2, strokeColor: '#4a3f96', centerX: 0, y: 136 },
      { type: 'Box', name: help, width: 132, height: 176, visible: false },
    ],
  });

export class launcherUI extends View(
  'ui.phone.launcherUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', runtime: 'phone/base/FullPicture' },
      // A shadow behind the time, which keeps the time readable on every wallpaper.
      { type: 'Image', skin: 'phone/shop_status_mask.png', left: 0, right: 0, top: 0, height: 420 },
      { type: 'Image', name: 'btn_exit', skin: 'phone/msg_exit.png', x: 26, y: 18, hitArea: [-26, -18, 100, 90] },
      { type: 'Image', name: 'img_status', skin: 'phone/status_light.png', right: 22, y: 22 },
      { type: 'DigitClip', name: 'clip_datetime', skin: 'phone/clip_datetime.png', sheet: '0123456789:', spaceX: -8, centerX: 0, y: 92 },
      { type: 'Label', name: 'lb_month', fontSize: 30, bold: true, stroke: 3, strokeColor: '#4a3f96', centerX: 0, y: 264 },
      {
        type: 'List',
        name: 'list_tips',
        left: 0,
        right: 0,
        bottom: 236,
        repeatX: 1,
        spaceY: 20,
        visible: false,
        cell: { type: 'Box', runtime: 'phone/TipBox' },
      },
      {
        type: 'Image',
        skin: 'phone/dock.png',
        width: 680,
        height: 216,
        centerX: 0,
        bottom: 22,
        children: [
          appOf(0, ['box_tel', 'menu1_tip', 'img_tel_help'], 1, '联系人'),
          appOf(1, ['box_msg', 'menu2_tip', 'img_msg_help'], 5, '电话'),
          appOf(2, ['box_mem', 'menu3_tip', 'img_mem_help'], 2, '信息'),
          appOf(3, ['box_shop', 'menu4_tip', 'img_shop_help'], 3, '纪念簿'),
        ],
      },
    ],
  },
  PhonePage,
) {}
