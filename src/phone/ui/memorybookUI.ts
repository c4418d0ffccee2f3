import { everywhere, middle, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { heroNames } from '../heroNames';
import { app, emptyNote } from './parts/app';

const face = (hero: number) => `phone/radio_avatar_${heroNames[hero - 1]!}.png`;

/** The button of a hero. The first hero is at the right. */
const choice = <const Name extends string>(name: Name, hero: number) =>
  scene({ type: 'Image', name, runtime: 'phone/base/ImageScale', skin: face(hero), ...middle, x: 564 - 164 * (hero - 1), y: 52 });

export class memorybookUI extends View(
  'ui.phone.memorybookUI',
  {
    ...everywhere,
    children: [
      ...app,
      {
        type: 'Box',
        name: 'avatar_box',
        width: 640,
        height: 104,
        x: 40,
        y: 158,
        visible: false,
        children: [choice('radio_lin', 1), choice('radio_lu', 2), choice('radio_gu', 3), choice('radio_qin', 4)],
      },
      { type: 'Image', name: 'avatar_display', x: 196, y: 84, width: 68, height: 68 },
      {
        type: 'Image',
        name: 'change_box',
        skin: 'phone/memory_bg.png',
        sizeGrid: '36',
        x: 36,
        y: 166,
        width: 648,
        height: 92,
        children: [
          { type: 'Image', skin: 'phone/icon_favorite.png', x: 26, y: 20 },
          { type: 'Label', name: 'mem_day', fontSize: 36, bold: true, color: '#a0487c', x: 82, y: 21 },
          { type: 'Image', name: 'avatar_change', skin: 'phone/avatar_change.png', ...middle, x: 598, y: 42 },
        ],
      },
      { type: 'Panel', name: 'panel_list', left: 0, right: 0, top: 270, bottom: 0 },
      emptyNote('快创造属于你两的小回忆吧'),
    ],
  },
  PhonePage,
) {}
