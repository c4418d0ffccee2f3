import { everywhere, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { main, playBox } from './playBox';

const box = { type: 'Box', width: 491, height: 404, pivotX: 344, pivotY: 251, y: 360, visible: false } as const;
const closed = { type: 'Image', skin: 'activeUI/dice/leftCup.png', x: 189, y: 107 } as const;
const open = { type: 'Image', skin: 'activeUI/dice/leftCupOpen.png', visible: false, alpha: 0 } as const;
const dice = { type: 'Image', x: 272, y: 192, visible: false, alpha: 0 } as const;

export class rollDiceUI extends View(
  'ui.active.rollDiceUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          {
            ...playBox,
            children: [
              {
                ...box,
                name: 'box_left',
                x: 640,
                children: [
                  { ...closed, name: 'img_l_box_close' },
                  { ...open, name: 'img_l_box_open' },
                  { ...dice, name: 'img_l_dice' },
                ],
              },
              {
                ...box,
                name: 'box_right',
                x: 640,
                skewY: 180,
                children: [
                  { ...closed, name: 'img_r_box_close' },
                  { ...open, name: 'img_r_box_open' },
                  { ...dice, name: 'img_r_dice' },
                ],
              },
              { type: 'Box', name: 'box_prompt', x: 540, y: 340, width: 100, height: 100, rotation: -39, mouseEnabled: false },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
