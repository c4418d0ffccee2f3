import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const [floor, bowl, card, key] = ['pry_floor', 'feed_cat_food', 'pick_up_bank_card', 'key_move'].map(name => `active_new/${name}`) as [
  string,
  string,
  string,
  string,
];
const full = { width: 1560, height: 720 } as const;
/** Holds the item tray. Taps beside the tray reach the nodes below. */
const bag = { type: 'Box', name: 'box_active_bag', ...full, mouseThrough: true } as const;

export class pry_floorUI extends View(
  'ui.active_new.pry_floorUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${floor}/bg_2.png`, x: 281, y: 86 },
          { type: 'Image', name: 'img_bg', skin: `${floor}/bg.png`, ...full },
          { type: 'Image', name: 'img_floor', skin: `${floor}/floor.png`, ...middle, x: 769, y: 500 },
          { type: 'Image', name: 'img_floor_1', skin: `${floor}/bg_1.png`, x: 401, y: 407 },
          { type: 'Image', skin: `${floor}/loght.png`, x: 322, y: 216, mouseEnabled: false },
          bag,
          { type: 'Image', name: 'img_knife', skin: `${floor}/knife.png`, ...middle, visible: false },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class feed_cat_foodUI extends View(
  'ui.active_new.feed_cat_foodUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', name: 'img_bg', skin: `${bowl}/img_bg.jpg`, ...full },
          { type: 'Image', name: 'food_one', skin: `${bowl}/addFood.png`, ...middle, x: 738, y: 519 },
          { type: 'Image', name: 'food_two', skin: `${bowl}/addFood1.png`, ...middle, x: 739, y: 519, alpha: 0 },
          bag,
          { type: 'Image', name: 'img_food', skin: `${bowl}/maoliang.png`, ...middle, x: 1019, y: 199, visible: false },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class pick_up_bank_cardUI extends View(
  'ui.active_new.pick_up_bank_cardUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${card}/bg.jpg`, y: 148 },
          { type: 'Image', name: 'img_small_card', skin: `${card}/small_card.png`, ...middle, x: 780, y: 360 },
          { type: 'Image', name: 'img_big_bank', skin: `${card}/big_card.png`, ...middle, x: 780, y: 360, visible: false },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class key_moveUI extends View(
  'ui.active_new.key_moveUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${key}/bedBoxOne.jpg`, ...full },
          { type: 'Image', name: 'img_empteyPaper', skin: `${key}/emptyPaper.png`, x: 621, y: 275 },
          { type: 'Image', name: 'img_key', skin: `${key}/key.png`, pivotX: 60, pivotY: 49, x: 733, y: 454 },
          { type: 'Image', name: 'img_paper', skin: `${key}/paper.png`, x: 522, y: 125, visible: false },
        ],
      },
    ],
  },
  LaterScene,
) {}
