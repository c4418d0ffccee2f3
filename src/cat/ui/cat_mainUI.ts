import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

/** An area that a tutorial highlights. */
const target = { type: 'Image', visible: false, mouseEnabled: false } as const;
const digits = { type: 'Label', color: '#ffe9b8', bold: true, align: 'center', valign: 'middle', mouseEnabled: false } as const;

/** The small world that turns. The cat walks on it while it is out. */
const earth = scene({
  type: 'Box',
  runtime: 'runTime/BoxRunTime',
  name: 'box_earth',
  ...middle,
  x: 334,
  y: 262,
  width: 300,
  height: 300,
  children: [
    { type: 'Image', name: 'img_earth', skin: 'cat/earth_101.png', ...middle, x: 150, y: 150, width: 300, height: 300, hitArea: [150, 150, 130] },
    { type: 'Box', name: 'box_sk_cat_walk', x: 150, y: 66, scale: 0.08, visible: false, mouseEnabled: false },
    {
      type: 'Image',
      name: 'img_out_cut_down',
      skin: 'cat/out_cut_down.png',
      ...middle,
      x: 150,
      y: 324,
      visible: false,
      mouseEnabled: false,
      children: [
        { type: 'Label', text: '外出倒计时', fontSize: 21, color: '#e6dcff', bold: true, x: 64, y: 10, width: 130, height: 50, valign: 'middle' },
        { ...digits, name: 'font_cut_down', fontSize: 28, x: 180, y: 8, width: 112, height: 52 },
      ],
    },
  ],
});

/**
 * The cat and all that belongs to it. The box begins at y 240, so that the cat's thoughts are on the stage even when the player has zoomed
 * in.
 */
const cat = scene({
  type: 'Box',
  name: 'box_cat',
  y: 240,
  width: 1560,
  height: 480,
  mouseThrough: true,
  children: [
    { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'img_cat_food', skin: 'cat/food.png', ...middle, x: 742, y: 388, hitArea: [0, 0, 190, 128] },
    { type: 'Box', name: 'box_sk_cat', x: 1010, y: 402, scale: 0.28, mouseEnabled: false },
    { type: 'Box', name: 'box_sk_cat_eat', x: 1010, y: 402, scaleX: -0.28, scaleY: 0.28, visible: false, mouseEnabled: false },
    { type: 'Box', name: 'box_sk_cat_touch', x: 1010, y: 402, scale: 0.2, rotation: -8, visible: false, mouseEnabled: false },
    { type: 'Button', name: 'lbl_cat_scale', x: 866, y: -50, width: 320, height: 460 },
    { type: 'Button', name: 'lbl_cat_touch', x: 830, y: -10, width: 380, height: 424, visible: false },
    {
      type: 'Image',
      name: 'img_touch_cut_down',
      skin: 'cat/touch_cut_down.png',
      ...middle,
      x: 1010,
      y: 446,
      scale: 0.86,
      visible: false,
      mouseEnabled: false,
      children: [{ ...digits, name: 'font_touch_cut_down', fontSize: 30, x: 60, y: 8, width: 100, height: 56 }],
    },
    {
      type: 'Box',
      name: 'sp_cat_mood',
      ...middle,
      x: 1010,
      y: 440,
      width: 270,
      height: 44,
      visible: false,
      mouseEnabled: false,
      children: [{ type: 'ProgressBar', name: 'pro_cat', skin: 'cat/pro_cat.png', scale: 2 / 3, sizeGrid: '0,33,0,33', width: 405, height: 66 }],
    },
    {
      type: 'Image',
      name: 'img_cat_touch_tips',
      skin: 'cat/touch_tips.png',
      ...middle,
      x: 1290,
      y: 188,
      visible: false,
      mouseEnabled: false,
      children: [
        { type: 'Label', text: '暂时不可以撸猫哦...', fontSize: 21, bold: true, color: '#5d52a4', align: 'center', valign: 'middle', width: 272, height: 100 },
      ],
    },
  ],
});

const scenery = scene({
  type: 'Box',
  name: 'box_cat_main',
  pivotX: 1010,
  pivotY: 504,
  x: 1010,
  y: 504,
  width: 1560,
  height: 720,
  mouseThrough: true,
  children: [
    // 4 pixels higher than the stage, because zooming in moves the picture up
    { type: 'Image', skin: 'bg/cat_bg.jpg', width: 1560, height: 724 },
    earth,
    { type: 'Box', name: 'box_grass', y: 477, width: 561, height: 250, hitArea: [0, 0, 600, 243], mouseEnabled: true },
    {
      type: 'Image',
      name: 'img_grass_tips',
      skin: 'cat/grass_tips.png',
      ...middle,
      x: 300,
      y: 550,
      visible: false,
      mouseEnabled: false,
      children: [
        { type: 'Label', name: 'lbl_grass_tips', fontSize: 22, bold: true, color: '#5d52a4', align: 'center', valign: 'middle', width: 310, height: 104 },
      ],
    },
    { type: 'Box', name: 'lbl_mask_click', width: 1560, height: 720, mouseEnabled: true, visible: false },
    cat,
    { ...target, name: 'img_help_grass', x: 24, y: 450, width: 540, height: 256 },
    { ...target, name: 'img_help_food', x: 652, y: 538, width: 180, height: 180 },
    { ...target, name: 'img_help_touch_cat', x: 856, y: 206, width: 300, height: 444 },
    { ...target, name: 'img_help_earth', x: 214, y: 142, width: 240, height: 240 },
  ],
});

const heart = (number: 1 | 2 | 3 | 4) =>
  ({ type: 'Image', name: `img_mood_${number}`, skin: 'cat/heart_1.png', ...middle, x: 92 + 36 * number, y: 50, scale: 0.88 }) as const;

const mood = scene({
  type: 'Image',
  skin: 'cat/mood_bg.png',
  right: 28,
  y: 14,
  mouseEnabled: false,
  children: [
    { type: 'Sprite', name: 'box_mood', pivotX: 39, pivotY: 39, x: 52, y: 51, rotation: -90 },
    { type: 'Image', name: 'img_cat_mood', skin: 'cat/mood_1.png', ...middle, x: 52, y: 51 },
    heart(1),
    heart(2),
    heart(3),
    heart(4),
    { ...digits, name: 'lbl_mood_num', fontSize: 24, x: 256, y: 26, width: 48, height: 48 },
  ],
});

const entry = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, x: 70, hitArea: [60, 60, 56] } as const;

const entries = scene({
  type: 'Box',
  right: 14,
  width: 140,
  height: 720,
  mouseThrough: true,
  children: [
    { ...entry, name: 'img_clue', skin: 'cat/clue.png', y: 196 },
    { ...entry, name: 'img_out', skin: 'cat/out.png', y: 324 },
    { ...entry, name: 'img_cat_shop', skin: 'cat/shop.png', y: 452 },
    {
      type: 'Image',
      skin: 'cat/grass_num.png',
      x: 4,
      y: 520,
      mouseEnabled: false,
      children: [
        { type: 'Image', skin: 'commonUI/capital/capital_grass_40.png', ...middle, x: 18, y: 18 },
        { type: 'Label', name: 'lbl_grass_num', fontSize: 20, bold: true, align: 'center', valign: 'middle', overflow: 'shrink', x: 36, width: 76, height: 36 },
      ],
    },
    { type: 'Box', name: 'lbl_capital_pos', x: 22, y: 538, width: 1, height: 1 },
  ],
});

/** A bubble with a change of the mood, beside the cat. */
const rising = { type: 'Image', visible: false, mouseEnabled: false } as const;

export class cat_mainUI extends View(
  'ui.cat.cat_mainUI',
  {
    ...everywhere,
    children: [
      { type: 'Box', name: 'img_bg', ...inTheMiddle, width: 1560, height: 720, mouseThrough: true, children: [scenery] },
      mood,
      entries,
      {
        ...rising,
        name: 'img_mood',
        skin: 'cat/mood_up.png',
        right: 244, // beside the bag with the food, which would cover the bubble on a narrow phone
        y: 500,
        children: [
          {
            type: 'Label',
            name: 'lbl_mood',
            fontSize: 24,
            bold: true,
            color: '#fff6fa',
            stroke: 4,
            strokeColor: '#8a2f5f',
            align: 'center',
            valign: 'middle',
            x: 50,
            width: 176,
            height: 62,
          },
        ],
      },
      {
        ...rising,
        name: 'img_mood_cut',
        skin: 'cat/mood_down.png',
        anchorX: 0.5,
        centerX: 430,
        y: 372,
        children: [
          {
            type: 'Label',
            name: 'font_mood_num',
            fontSize: 34,
            bold: true,
            stroke: 6,
            strokeColor: '#43366e',
            align: 'center',
            valign: 'middle',
            width: 140,
            height: 118,
          },
        ],
      },
      backButton,
      ruleButton,
      { ...target, name: 'img_help_cat_mood', right: 24, y: 10, width: 350, height: 108 },
      // Areas for the tutorial after zooming in.
      { ...target, name: 'img_help_touch_cat_ex', centerX: 0, y: 20, width: 480, height: 630 },
      { ...target, name: 'img_help_back', left: 60, y: 420, width: 170, height: 170 },
    ],
  },
  ZBaseView,
) {}
