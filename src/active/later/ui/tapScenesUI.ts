import { everywhere, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const [cat, tea, tower] = ['active_new/pick_up_cat', 'active_new/pick_up_food', 'active_new/floor_guide'] as const;
const full = { width: 1560, height: 720 } as const;
/** An invisible touch area. */
const area = { type: 'Label', width: 249, height: 87 } as const;

export class pick_up_catUI extends View(
  'ui.active_new.pick_up_catUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${cat}/bg.jpg`, ...full },
          { type: 'Image', name: 'img_box_open', skin: `${cat}/open_box.png`, x: 955, y: 170, visible: false },
          { type: 'Image', name: 'img_box_close', skin: `${cat}/close_box.png`, x: 702, y: 215 },
          {
            type: 'Box',
            name: 'box_cat',
            width: 472,
            height: 428,
            pivotX: 236,
            pivotY: 226,
            x: 835,
            y: 427,
            visible: false,
            children: [
              { type: 'Image', skin: `${cat}/cat_shadow.png` },
              { type: 'Image', name: 'img_tail', skin: `${cat}/cat_tail.png` },
              { type: 'Image', skin: `${cat}/cat_body.png` },
              { type: 'Image', name: 'img_head', skin: `${cat}/cat_head.png` },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class pick_up_foodUI extends View(
  'ui.active_new.pick_up_foodUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${tea}/bg.jpg`, ...full },
          { type: 'Image', name: 'sp_7', skin: `${tea}/2.png`, x: 1084, y: 239 },
          { type: 'Image', name: 'sp_5', skin: `${tea}/4.png`, x: 1138, y: 260 },
          { type: 'Image', name: 'sp_6', skin: `${tea}/3.png`, x: 707.5, y: 388 },
          { type: 'Image', name: 'sp_4', skin: `${tea}/5.png`, x: 788.5, y: 387 },
          { type: 'Image', name: 'sp_3', skin: `${tea}/6.png`, x: 1128.5, y: 396 },
          { type: 'Image', name: 'sp_1', skin: `${tea}/1.png`, x: 1168, y: 566 },
          { type: 'Image', name: 'sp_2', skin: `${tea}/7.png`, x: 474, y: 602 },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class floor_guideUI extends View(
  'ui.active_new.floor_guideUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', name: 'img_floor', skin: `${tower}/floor_msg.png`, x: 433, y: 96 },
          { ...area, name: 'btn_6_floor', x: 656.5, y: 191 },
          { ...area, name: 'btn_4_floor', x: 655, y: 349 },
          { type: 'Image', name: 'img_fangdajing', skin: `${tower}/fangdajing.png`, x: 666, y: 384, visible: false, mouseEnabled: false },
          {
            type: 'Image',
            name: 'box_choose_floor',
            skin: 'commonUI/bg_kuang.png',
            sizeGrid: '34,35,32,35',
            x: 175,
            y: 87,
            width: 1210,
            height: 607,
            visible: false,
            children: [
              { type: 'Image', skin: 'commonUI/wenli_1.png', x: 6, y: -62, mouseEnabled: false },
              { type: 'Image', skin: 'commonUI/wenli_3.png', right: 6, y: -62, mouseEnabled: false },
              {
                type: 'Image',
                name: 'sp_4_floor',
                skin: `${tower}/cat_coffe.jpg`,
                x: 30,
                y: 28,
                children: [{ type: 'Image', name: 'btn_look_comment', skin: `${tower}/look_comment.png`, x: 870, y: 456 }],
              },
              {
                type: 'Image',
                name: 'sp_6_floor',
                skin: `${tower}/cat_coffe_2.jpg`,
                x: 30,
                y: 28,
                children: [{ type: 'Image', name: 'btn_back', skin: `${tower}/back.png`, x: 870, y: 456 }],
              },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}

/** The touch area over a building in the story's picture. */
export class business_tower_choiceUI extends View(
  'ui.active_new.business_tower_choiceUI',
  { ...everywhere, children: [{ ...main, children: [{ type: 'Label', name: 'lbl_business', x: 780, y: 206, width: 186, height: 140 }] }] },
  LaterScene,
) {}
