import { everywhere, middle, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { overStory, playBox } from './playBox';

export class slidePhoneUI extends View(
  'ui.active.slidePhoneUI',
  {
    ...everywhere,
    children: [
      {
        ...overStory,
        children: [
          {
            type: 'Image',
            name: 'bg',
            ...middle,
            x: 780,
            y: 358,
            children: [
              { type: 'Image', name: 'word', skin: 'activeUI/slidePhone/word.png', x: 156, y: 554, mouseEnabled: false },
              { type: 'Image', name: 'ape', skin: 'activeUI/slidePhone/phoneButton.png', ...middle, x: 82, y: 561, hitArea: [-20, -20, 110, 110] },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}

export class callBackUI extends View(
  'ui.active.callBackUI',
  {
    ...everywhere,
    children: [
      {
        ...overStory,
        children: [
          {
            ...playBox,
            name: 'phoneBox',
            y: 720,
            children: [
              { type: 'Image', name: 'phone', skin: 'activeUI/missedCall/missBg.png', x: 446, y: 16 },
              {
                type: 'Image',
                name: 'missDetail',
                skin: 'activeUI/missedCall/missDetail.png',
                x: 479,
                y: 285,
                children: [{ type: 'Image', name: 'callBack', skin: 'activeUI/missedCall/callBack.png', x: -115 }],
              },
              { type: 'Image', skin: 'activeUI/missedCall/kuang.png', x: 446, y: 16, mouseEnabled: false },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
