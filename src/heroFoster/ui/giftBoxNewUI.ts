/*
 * Lays out the gift box in two states within one view. At first the list of gifts with its filter,
 * the count and the shop and compound buttons are visible. The compound state needs
 * `compoundPanel`, the two curtains and `box_btn` with the back button, which start hidden, so
 * code has to switch both groups together. The curtains come before `main` and the hero's box, so
 * they cover the close button but not the controls or the hero.
 */
import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { LayerOrder } from '../../core/ids/LayerOrder';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';
import { compoundPanel } from './compoundPanel';

const folder = 'chuyouNew/heroFoster/gift_box_new';
/** An area that a tutorial highlights. */
const target = { type: 'Image', visible: false, mouseEnabled: false } as const;

/**
 * Three columns of 147 fill the list's width of 441. The spacing of -20 lets rows overlap, so they
 * start 145 apart and three of them need 455 of the 456 pixels. `tip_text` has the x and width of
 * the list, which centres it over the empty area. `img_help_gift` surrounds the frame in the first
 * cell, x 254 to 378, with 4 pixels at each side. The box takes taps itself, or those between the
 * gifts would reach `lbl_close`.
 */
const goods = scene({
  type: 'Box',
  name: 'box_gift_list',
  x: 800,
  y: 62,
  width: 685,
  height: 617,
  mouseEnabled: true,
  children: [
    { type: 'Box', runtime: 'common/layer/Common_sift', name: 'sift_box', x: 8, y: 152 },
    {
      type: 'List',
      name: 'list_gift',
      x: 242,
      y: 60,
      width: 441,
      height: 456,
      repeatX: 3,
      spaceY: -20,
      cell: {
        type: 'Box',
        width: 147,
        height: 165,
        children: [
          { type: 'Image', name: 'img_kuang', x: 12, width: 124, height: 124, sizeGrid: '35' },
          { type: 'Image', name: 'img_icon', ...middle, x: 74, y: 60, width: 100, height: 100 },
          { type: 'Label', name: 'lbl_num', x: 24, y: 92, width: 104, align: 'right', fontSize: 22, bold: true, stroke: 4, strokeColor: '#3a2f70' },
          { type: 'Label', name: 'lbl_name', y: 122, width: 147, align: 'center', fontSize: 20, color: '#4a477a', overflow: 'shrink' },
        ],
      },
    },
    { type: 'Label', name: 'tip_text', x: 242, y: 230, width: 441, align: 'center', fontSize: 24, color: '#8481ad', visible: false },
    { ...target, name: 'img_help_gift', x: 250, y: 56, width: 132, height: 130 },
    { ...target, name: 'img_help_orange', x: 4, y: 236, width: 190, height: 76 },
  ],
});

/** The background of the compound view. The paper on which the goods lie is part of the picture, so `img_bg_hc` keeps its size. */
const curtain = { type: 'Image', skin: 'bg/gift_bg.jpg', width: 1560, height: 720, ...inTheMiddle, mouseEnabled: true, visible: false } as const;

/**
 * The height of 629 matches the buttons of `compoundPanel`, so the buttons stay on one line when
 * the view changes state.
 */
const bottomButton = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, y: 629 } as const;

/**
 * `main` sticks to the right edge while the hero's box is centred, so the distance between them
 * changes with the width of the stage. Highlights inside `main` follow its coordinates:
 * `img_help_compound_ex` is centred on x 1002, which is the panel's 818 plus the 184 of `hc_btn`.
 * `box_compound_btn` is as large as `main` and must let taps through, or it would block the list
 * beneath. `lbl_click_masl` has a z-order above the capital layer, so while visible it catches
 * taps meant for that layer too.
 */
export class giftBoxNewUI extends View(
  'ui.chuyouNew.heroFoster.gifBoxNew.giftBoxNewUI',
  {
    ...everywhere,
    children: [
      { type: 'Button', name: 'lbl_close', ...everywhere },
      { type: 'Button', name: 'img_rule', x: 242, y: 20, width: 64, height: 64 },
      { ...curtain, name: 'img_curtain' }, // enlarged to fill the ends of a wide stage
      { ...curtain, name: 'img_bg_hc', width: 1576 }, // wide enough to hide the paper of `img_curtain` on the widest stage
      {
        type: 'Box',
        name: 'main',
        right: 0,
        width: 1560,
        height: 720,
        mouseThrough: true,
        children: [
          { type: 'Image', name: 'img_bg_ex', skin: `${folder}/bg_gift.png`, x: 676, mouseEnabled: true, hitArea: [58, 32, 808, 672] },
          goods,
          {
            type: 'Image',
            name: 'count_tip',
            skin: `${folder}/count.png`,
            x: 1196,
            y: 62,
            mouseEnabled: true,
            children: [
              { type: 'Label', name: 'count_text', width: 284, height: 48, align: 'right', valign: 'middle', fontSize: 21, bold: true, color: '#5d52a4' },
            ],
          },
          { ...target, name: 'img_help_count', x: 1190, y: 52, width: 310, height: 66 },
          { ...bottomButton, name: 'shop_btn', skin: `${folder}/btn_shop.png`, x: 1146 },
          {
            type: 'Box',
            name: 'box_compound_btn',
            width: 1560,
            height: 720,
            mouseThrough: true,
            children: [{ ...bottomButton, name: 'btn_compound', skin: `${folder}/btn_compound.png`, x: 1382 }],
          },
          { ...target, name: 'img_help_compound', x: 1262, y: 588, width: 240, height: 82 },
          { type: 'Image', name: 'img_arrow', skin: `${folder}/img_arrow.png`, x: 842, y: 470, visible: false, mouseEnabled: false },
          compoundPanel,
          { ...target, name: 'img_help_ticket', x: 1060, y: 444, width: 144, height: 92 },
          { ...target, name: 'img_help_compound_ex', x: 872, y: 588, width: 260, height: 82 },
          { type: 'Image', name: 'img_send_gift', ...middle, x: 1100, y: 325, width: 100, height: 100, visible: false, mouseEnabled: false },
        ],
      },
      {
        type: 'Box',
        centerX: 0,
        width: 1560,
        height: 720,
        mouseThrough: true,
        children: [{ type: 'Box', name: 'box_people', anchorX: 0.5, x: 484, y: 104, width: 433, height: 486 }],
      },
      { type: 'Box', name: 'box_btn', ...everywhere, mouseThrough: true, visible: false, children: [backButton, ruleButton] },
      { ...target, name: 'img_help_back', x: 0, y: 0, width: 100, height: 100 },
      { type: 'Button', name: 'lbl_click_masl', ...everywhere, zOrder: LayerOrder.CAPITAL + 1, visible: false },
    ],
  },
  ZBaseView,
) {}
