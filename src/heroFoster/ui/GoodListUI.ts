/*
 * Lays out the wardrobe: a scrolling row of goods at the right edge and, left of the centre, a
 * panel with the way to unlock the chosen item. A full-stage close button lies beneath both, so a
 * tap that nothing above it takes closes the view. The cost panel and its four variants start
 * hidden, and code has to show the panel and the fitting variant.
 */
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/good_list';
/** An area that a tutorial highlights. */
const target = { type: 'Image', visible: false, mouseEnabled: false } as const;
/**
 * Drawn pointing right. `arrow_left` reuses it with a rotation of 180, which turns it in place
 * because it is anchored at its middle.
 */
const arrow = { type: 'Image', runtime: 'runTime/ImageRunTime', skin: 'chuyouNew/heroFoster/cardOperation/arrow.png', ...middle, y: 384 } as const;
/**
 * Blocks taps in the place of an arrow. The arrow is hidden at the end of the list, and a tap there would otherwise close the wardrobe.
 */
const underArrow = { type: 'Box', ...middle, y: 384, width: 88, height: 160, mouseEnabled: true } as const;

/**
 * The inner box exists for the mask: `arch.png` clips what shares its parent, here just the
 * picture. The frame, lock, badge and name are siblings of that box, so they are not cut off by
 * the arch.
 */
const itemCell = scene({
  type: 'Box',
  width: 250,
  height: 588,
  children: [
    { type: 'Image', name: 'kuang', x: 3 },
    {
      type: 'Box',
      width: 244,
      height: 588,
      x: 3,
      children: [
        { type: 'Image', name: 'goods_pic', x: 14, y: 60, width: 216, height: 490 },
        { type: 'Image', isMask: true, skin: `${folder}/arch.png` },
      ],
    },
    { type: 'Image', name: 'lbl_lock', skin: `${folder}/lock.png`, ...middle, x: 125, y: 300, scale: 1.2 },
    { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'img_show_good', ...middle, x: 207, y: 488 },
    { type: 'Image', name: 'img_name', x: -1, y: 526 },
    { type: 'Label', name: 'goods_name', y: 543, width: 250, align: 'center', fontSize: 24, bold: true },
  ],
});

/**
 * The list shows two whole cells: 250 + 12 + 250 = 512. `img_help_choose` surrounds the second
 * one, which spans x 546 to 796, with a margin of 6 pixels at the sides and 8 above and below, so
 * a change to the cell or the spacing must move it too. The box lets taps through and the
 * background ignores them, which is why the arrows need blockers; these come after the list and
 * before the arrows, so a visible arrow still gets its tap.
 */
const goods = scene({
  type: 'Box',
  name: 'box_bottom',
  right: 0,
  width: 874,
  height: 720,
  mouseThrough: true,
  children: [
    { type: 'Image', skin: `${folder}/bg.png`, mouseEnabled: false },
    { type: 'List', name: 'list_goods', x: 284, y: 92, width: 512, height: 588, scroll: 'x', repeatY: 1, spaceX: 12, touchScroll: false, cell: itemCell },
    { ...underArrow, x: 240 },
    { ...underArrow, x: 832 },
    { ...arrow, name: 'arrow_left', x: 240, rotation: 180 },
    { ...arrow, name: 'arrow_right', x: 832 },
    { ...target, name: 'img_help_choose', x: 540, y: 84, width: 262, height: 604 },
  ],
});

const caption = { type: 'Label', fontSize: 20, color: '#b9b0e6' } as const;
/**
 * What follows the spread wins, so `goods_price` has size 28 and the material counts have size 20
 * instead of 24.
 */
const amount = { type: 'Label', fontSize: 24, bold: true } as const;
/**
 * Shared by the variants that lead to an action, so the button keeps its place when the variant
 * changes. `box_peiban` has none.
 */
const button = {
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  skin: 'commonUI/btn_gold.png',
  ...middle,
  x: 522,
  y: 64,
  width: 198,
  height: 59,
  labelSize: 26,
  labelBold: true,
  labelColors: '#6a4322',
} as const;
/**
 * The variants lie on top of each other at the panel's origin, so no more than one may be visible
 * at a time.
 */
const costBox = { type: 'Box', width: 640, height: 132, visible: false } as const;

/**
 * Both transparent and hidden at the start, so code has to change `alpha` as well as `visible`. It
 * takes taps itself, or a tap between its controls would fall through to `lbl_close`. In a
 * material cell the owned count is right-aligned up to x 49 and the needed count starts at x 50,
 * so the two read as one figure. Three cells of 100 fill the list's width of 300.
 */
const costs = scene({
  type: 'Image',
  name: 'img_bottom',
  skin: `${folder}/cost.png`,
  centerX: -296,
  bottom: 40,
  alpha: 0,
  visible: false,
  mouseEnabled: true,
  children: [
    {
      ...costBox,
      name: 'box_buy',
      children: [
        { ...caption, text: '解锁条件：', x: 44, y: 52 },
        { type: 'Image', name: 'img_capital', x: 146, y: 36, width: 56, height: 56 },
        { ...amount, name: 'goods_price', x: 212, y: 48, fontSize: 28 },
        { ...button, name: 'btn_buy', label: '购 买' },
      ],
    },
    {
      ...costBox,
      name: 'box_compound',
      children: [
        { ...caption, text: '消耗', x: 38, y: 30 },
        { type: 'Image', skin: 'commonUI/capital/capital_yarn_40.png', x: 22, y: 64, width: 36, height: 36 },
        { ...amount, name: 'lbl_xiantua_num', x: 64, y: 66 },
        {
          type: 'List',
          name: 'list_material',
          x: 120,
          y: 8,
          width: 300,
          height: 118,
          scroll: 'x',
          repeatY: 1,
          cell: {
            type: 'Box',
            width: 100,
            height: 118,
            children: [
              { type: 'Image', skin: `${folder}/well.png`, x: 12, y: 4 },
              { type: 'Image', name: 'img_icon', x: 20, y: 10, width: 60, height: 60 },
              { ...amount, name: 'lbl_have_num', fontSize: 20, y: 80, width: 49, align: 'right' },
              { ...amount, name: 'lbl_need_num', fontSize: 20, x: 50, y: 80 },
            ],
          },
        },
        { ...button, name: 'btn_compound', label: '合   成' },
      ],
    },
    {
      ...costBox,
      name: 'box_peiban',
      children: [
        { ...caption, text: '解锁条件：', x: 44, y: 52 },
        { ...amount, text: '陪伴卡获取', x: 150, y: 49 },
      ],
    },
    {
      ...costBox,
      name: 'box_exchage',
      children: [
        { ...caption, text: '解锁条件：', x: 44, y: 52 },
        { ...amount, text: '甜蜜偶遇活动获取', x: 150, y: 49 },
        { ...button, name: 'btn_exchange', label: '前 往' },
      ],
    },
  ],
});

export class GoodListUI extends View(
  'ui.chuyouNew.heroFoster.GoodListUI',
  {
    ...everywhere,
    children: [
      { type: 'Button', name: 'lbl_close', ...everywhere },
      goods,
      costs,
      { ...target, name: 'img_help_material', centerX: -296, bottom: 36, width: 650, height: 140 },
      { ...target, name: 'img_help_back', width: 100, height: 100 },
    ],
  },
  ZBaseView,
) {}
