import { everywhere, middle, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { main, playBox } from './playBox';

const folder = 'activeUI/dance';
const foot = { type: 'Image', skin: `${folder}/foot.png`, ...middle } as const;
const ring = { type: 'Image', skin: `${folder}/quan.png`, x: 10, y: 10, alpha: 0, mouseEnabled: false } as const;

export class danceUI extends View(
  'ui.active.danceUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          {
            ...playBox,
            name: 'totalBox',
            children: [
              {
                type: 'Label',
                name: 'cutDown',
                x: 584,
                y: 136,
                width: 116,
                height: 116,
                fontSize: 80,
                color: '#fdffb8',
                stroke: 8,
                strokeColor: '#32314a',
                align: 'center',
                valign: 'middle',
              },
              {
                type: 'Box',
                name: 'danceBox',
                width: 709,
                height: 214,
                ...middle,
                x: 686,
                y: 353,
                children: [
                  { type: 'Image', skin: `${folder}/drags.png`, ...middle, x: 337, y: 111 },
                  {
                    type: 'Box',
                    x: 192,
                    y: 75,
                    children: [
                      { type: 'Image', name: 'jiantou1', skin: `${folder}/jiantou1.png` },
                      { type: 'Image', name: 'jiantou2', skin: `${folder}/jiantou1.png`, x: 85 },
                      { type: 'Image', name: 'jiantou3', skin: `${folder}/jiantou1.png`, x: 170 },
                    ],
                  },
                  { ...foot, name: 'foot1', x: 111, y: 107, alpha: 0.7, mouseEnabled: false },
                  { ...foot, name: 'foot2', x: 568, y: 107, children: [{ ...ring, name: 'quan2' }] },
                ],
              },
              { ...foot, name: 'spacial', x: 645, y: 353, visible: false, children: [{ ...ring, name: 'quan3' }] },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
