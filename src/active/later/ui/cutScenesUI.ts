import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const [sweep, torch, comic, water] = ['active_flash_light', 'show_flash_light', 'dragon', 'box_float'] as const;
const dark = { type: 'Label', bgColor: '#000000', x: -780, width: 3120, height: 720 } as const;
const picture = { type: 'Image', width: 1560, height: 720, ...middle, x: 780, y: 360 } as const;
const panel = { type: 'Image', ...middle, width: 420, height: 720, y: 360, alpha: 0 } as const;

export class active_flash_lightUI extends View(
  'ui.active_new.active_flash_lightUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          dark,
          {
            ...picture,
            name: 'img_bg',
            skin: `active_new/${sweep}/shenpanzhang_bgs.jpg`,
            children: [
              {
                type: 'Image',
                name: 'img_light',
                skin: `active_new/${sweep}/yuan_mask.png`,
                ...middle,
                x: 1249,
                y: 359,
                width: 397,
                height: 397,
                isMask: true,
              },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class show_flash_lightUI extends View(
  'ui.active_new.show_flash_lightUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          dark,
          { type: 'Image', skin: `active_new/${torch}/shoudiantong_guang.png`, x: 483, y: -74 },
          { ...picture, name: 'img_bg', skin: `active_new/${torch}/shoudiantong.jpg`, alpha: 0 },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class dragonUI extends View(
  'ui.active_new.dragonUI',
  {
    ...everywhere,
    children: [
      { ...dark },
      {
        ...main,
        children: [
          { ...panel, name: 'img_story_board_1', skin: `active_new/${comic}/fj_long_1.jpg`, x: 355 },
          { ...panel, name: 'img_story_board_2', skin: `active_new/${comic}/fj_long_2.jpg`, x: 780 },
          { ...panel, name: 'img_story_board_3', skin: `active_new/${comic}/fj_long_3.jpg`, x: 1205 },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class box_floatUI extends View(
  'ui.active_new.box_floatUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `active_new/${water}/bg.jpg`, width: 1560, height: 720 },
          { type: 'Image', name: 'box', skin: `active_new/${water}/baoxiang.png`, x: 427, y: 85 },
        ],
      },
    ],
  },
  LaterScene,
) {}
