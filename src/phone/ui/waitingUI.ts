import { everywhere, middle, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';

const button = <const Name extends string>(name: Name, picture: string, [label, x]: readonly [string, number]) =>
  scene({
    type: 'Image',
    name,
    runtime: 'phone/base/ImageScale',
    skin: `phone/${picture}.png`,
    ...middle,
    centerX: x,
    bottom: 220,
    children: [{ type: 'Label', text: label, color: '#e6dcff', centerX: 0, y: 122 }],
  });

export class waitingUI extends View(
  'ui.phone.waitingUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'content_bg', runtime: 'phone/base/FullPicture' },
      { type: 'Image', name: 'bg_mask', skin: 'phone/phone_bg_mask.png', ...everywhere },
      { type: 'Label', name: 'lbl_name', fontSize: 72, bold: true, centerX: 0, top: 170 },
      { type: 'Label', name: 'lbl_desc', text: '邀请你视频通话', fontSize: 30, color: '#e6dcff', centerX: 0, top: 280 },
      button('btn_refused', 'btn_refuse', ['拒接', -170]),
      button('btn_accept', 'btn_accept', ['接听', 170]),
      { type: 'Box', name: 'img_accept_help', width: 120, height: 120, centerX: 170, bottom: 214, visible: false },
    ],
  },
  PhonePage,
) {}
