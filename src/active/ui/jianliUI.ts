import { everywhere, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { light, overStory, playBox } from './playBox';

const folder = 'activeUI/jianli';

export class jianliUI extends View(
  'ui.active.three.jianliUI',
  {
    ...everywhere,
    children: [
      {
        ...overStory,
        children: [
          {
            ...playBox,
            children: [
              {
                type: 'Panel',
                name: 'jianliList',
                scroll: 'x',
                touchScroll: false,
                x: 446,
                y: 12,
                width: 388,
                height: 692,
                children: [
                  { type: 'Image', skin: `${folder}/fangqi.png` },
                  { type: 'Image', skin: `${folder}/heiyiren.png`, x: 388 },
                  { type: 'Image', skin: `${folder}/pangzi.png`, x: 776 },
                ],
              },
              { type: 'Image', name: 'lianxi', skin: `${folder}/btn_contact.png`, x: 557, y: 627 },
              { type: 'Image', skin: `${folder}/kuang.png`, x: 437, mouseEnabled: false },
              { ...light, name: 'rightLight', skin: `${folder}/rightLight.png`, x: 769, y: 261 },
              { type: 'Image', name: 'rightBotton', skin: `${folder}/right.png`, x: 782, y: 276 },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
