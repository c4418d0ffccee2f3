import { everywhere, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/chapter6_to_10/house_entrance';
const thing = { type: 'Image', scale: 1.2 } as const;

export class house_entranceUI extends View(
  'ui.active_new.chapter6_to_10.house_entranceUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          {
            type: 'Image',
            name: 'img_bg',
            skin: `${folder}/di.jpg`,
            y: -2,
            width: 1560,
            height: 722,
            children: [
              { ...thing, name: 'img_key', skin: `${folder}/img_key.png`, x: 474, y: 388, hitArea: [-30, -65, 100, 110] },
              { ...thing, name: 'img_grass_1', skin: `${folder}/1.png`, x: 157, y: 299 },
              { ...thing, name: 'img_grass_2', skin: `${folder}/2.png`, x: 358, y: 256 },
              { ...thing, name: 'img_grass_3', skin: `${folder}/3.png`, x: 437, y: 244 },
              { ...thing, name: 'img_blanket', skin: `${folder}/blanket.png`, x: 783, y: 630 },
              { type: 'Image', name: 'img_key_zheng', skin: `${folder}/img_key_zheng.png`, x: 891, y: 347, alpha: 0 },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}
