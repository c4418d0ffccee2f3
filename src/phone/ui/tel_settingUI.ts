import { everywhere, middle, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { app } from './parts/app';

/** A hero's picture with his name below. */
const tile = <const Name extends string>(name: Name, hero: number, x: number, y: number) =>
  scene({
    type: 'Image',
    name,
    runtime: 'phone/base/ImageScale',
    skin: `phone/setting_${hero}.png`,
    ...middle,
    x,
    y,
    children: [{ type: 'Label', tag: 'name', fontSize: 30, bold: true, centerX: 0, y: 326 }],
  });

export class tel_settingUI extends View(
  'ui.phone.tel_settingUI',
  {
    ...everywhere,
    children: [...app, tile('setting_qin', 4, 190, 390), tile('setting_gu', 3, 530, 390), tile('setting_lu', 2, 190, 810), tile('setting_lin', 1, 530, 810)],
  },
  PhonePage,
) {}
