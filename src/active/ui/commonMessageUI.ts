import { everywhere, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { overStory, playBox } from './playBox';

const folder = 'activeUI/message/common';

export class commonMessageUI extends View(
  'ui.active.commonMessageUI',
  {
    ...everywhere,
    children: [
      {
        ...overStory,
        children: [
          {
            ...playBox,
            children: [
              { type: 'Image', skin: `${folder}/phone.png`, x: 440, y: 16 },
              { type: 'Panel', name: 'box', x: 463, y: 109, width: 341, height: 541 },
              { type: 'Image', name: 'title', x: 479, y: 68 },
              {
                type: 'Box',
                name: 'box_input',
                x: 468,
                y: 496,
                width: 333,
                height: 187,
                children: [
                  { type: 'Image', skin: `${folder}/bg.png`, x: 10, y: 54 },
                  { type: 'Image', name: 'btn_send', skin: `${folder}/huifu.png`, x: 10, y: 5 },
                  { type: 'Image', name: 'choose_1', x: 22, y: 66 },
                  { type: 'Image', name: 'choose_2', x: 22, y: 120 },
                  {
                    type: 'Label',
                    name: 'context',
                    x: 20,
                    y: 11,
                    width: 229,
                    height: 31,
                    fontSize: 20,
                    color: '#34334c',
                    valign: 'middle',
                    overflow: 'shrink',
                    mouseEnabled: false,
                  },
                ],
              },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
