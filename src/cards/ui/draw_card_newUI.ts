/*
 * Lays out the screen in layers, from the pools at the back to the guide pictures in front.
 * box_info holds the choice of pool and the draw buttons; box_effect, for the animation, and
 * box_card, for the result, start hidden and lie over it. Inside box_card the close label comes
 * first, so the slots lie in front of it, and box_draw_card_mask comes last, so it hides the slots
 * while shown. The sentence in box_info has gaps of spaces for the count and the quality mark; new
 * wording or another font size needs new x values for both.
 */
import { ZBaseView } from '../../core/screens/ZBaseView';
import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { type Cell, everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

/**
 * The preview window and the view of one card use the same folder, so a replaced picture can
 * change there as well.
 */
const folder = 'chuyouNew/heroFoster/draw_card_new';
/**
 * A box of the size the coordinates are made for, kept in the middle of the screen, so that
 * children can use fixed positions on a wide stage too. Keys after the spread win: box_info sets
 * centerX to 2 and still keeps the vertical centring. A layer that must catch clicks beside the
 * box needs wideHitArea, which begins 400 outside it and is 1560 + 2 * 400 = 2360 wide.
 */
const wholeStage = { type: 'Box', width: 1560, height: 720, ...inTheMiddle } as const;
/** A hit area that also covers the sides of a wide stage. */
const wideHitArea = [-400, -400, 2360, 1520] as const;
/**
 * Start of the five guide pictures, which begin hidden and come last in main, in front of the
 * rest. img_help_back replaces the skin and adds a sizeGrid: of its height of 135, borders of 49
 * at top and bottom keep their size and the 37 between them are stretched. A guide has to move
 * with the button it belongs to: img_help_show_all shares centerX 497 with btn_show_all.
 */
const guide = { type: 'Image', skin: 'commonUI/help_type_1.png', visible: false } as const;
/**
 * Light around a card, hidden at first and deaf to the mouse, so that it can't take clicks meant
 * for the slot. At a scale of 0.82 it is 195 wide, 41 more than a slot of 154; x -21 spreads that
 * evenly over both sides. A new scale needs a new x and y, because the light grows from its upper
 * left corner.
 */
const glow = { type: 'FrameAnimation', width: 238, height: 365, visible: false, mouseEnabled: false } as const;
/** The frame of a card. Its ornaments reach beyond the card. */
const frame = { type: 'Image', name: 'img_frame', group: 'DrawCardNew', ...middle, x: 77, y: 116, scale: 0.55, mouseEnabled: false } as const;

/**
 * One drawn card, used for box_0 to box_9. Its x and y are the centre, so rows at 240 and 498
 * leave 498 - 240 - 232 = 26 between slots. img_card and img_big_card fill nearly the same place:
 * 626 * 0.215 is about 135, and 1113 * 0.215 about 239. A mask has the unscaled size of its
 * parent, so change them together. Spreading the slot copies just its top level; the ten boxes
 * share one children array, which must not be altered for a single box.
 */
const slot = scene({
  type: 'Box',
  own: true,
  width: 154,
  height: 232,
  ...middle,
  children: [
    { type: 'Image', name: 'img_bg', skin: `${folder}/quality_2.png`, width: 134, height: 237, ...inTheMiddle },
    {
      type: 'Image',
      runtime: 'runTime/CommonImage',
      name: 'img_card',
      width: 134,
      height: 237,
      ...inTheMiddle,
      children: [{ type: 'Image', isMask: true, skin: `${folder}/card_mask.png`, sizeGrid: '14,19,14,20', width: 134, height: 237 }],
    },
    {
      type: 'Image',
      runtime: 'runTime/CommonImage',
      name: 'img_big_card',
      width: 626,
      height: 1113,
      scale: 0.215,
      ...inTheMiddle,
      children: [{ type: 'Image', isMask: true, skin: `${folder}/card_mask.png`, sizeGrid: '10,10,10,10', width: 626, height: 1113 }],
    },
    frame,
    { type: 'Image', name: 'img_new', skin: `${folder}/img_new1.png`, scale: 0.5, x: 9, y: -11 },
    { type: 'Label', name: 'text_name', fontSize: 18, width: 154, y: 200, align: 'center' },
    { type: 'Image', name: 'img_card_quality', skin: 'commonUI/card_quality_1.png', width: 40, height: 40, x: 104, y: -10 },
    { ...glow, name: 'ani_card', x: -21, y: -38, scale: 0.82, interval: 80 },
    { ...glow, name: 'ani_card_bg', x: -22, y: -41, scale: 0.822, interval: 80 },
  ],
});
/**
 * Derived from the layout, so that code handling the ten boxes follows it: a renamed or removed
 * child shows up as a type error there instead of a missing node at run time.
 */
export type Slot = Cell<typeof slot>;

/** The screen for drawing cards: the pools, two buttons to draw, and the ten drawn cards in two rows. */
export class draw_card_newUI extends View(
  'ui.chuyouNew.heroFoster.draw_card_newUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseEnabled: true,
        children: [
          { type: 'Image', name: 'img_bg', skin: `${folder}/main_bg.jpg`, width: 1560, height: 720, ...inTheMiddle },
          { type: 'Image', skin: `${folder}/biaopan.png`, ...inTheMiddle, centerX: -3 },
          {
            type: 'Image',
            name: 'img_draw_type_bg',
            skin: `${folder}/draw_bg_3.png`,
            ...inTheMiddle,
            centerX: -3,
            children: [{ type: 'Image', name: 'img_get_ssr', skin: `${folder}/show_ssr.png`, x: 296, y: 198 }],
          },
          {
            ...wholeStage,
            name: 'box_info',
            centerX: 2,
            mouseThrough: true,
            children: [
              {
                type: 'Box',
                name: 'btn_box',
                width: 288,
                height: 296,
                right: 97,
                y: 401,
                children: [
                  {
                    type: 'Button',
                    runtime: 'runTime/ButtonRunTime',
                    name: 'btn_auto_draw',
                    skin: `${folder}/draw_ten.png`,
                    ...middle,
                    centerX: -40,
                    y: 64,
                    hitArea: [59, 56, 64],
                    children: [{ type: 'Image', name: 'fist_8', skin: 'commonUI/first_discount_8.png', x: 10, visible: false }],
                  },
                  {
                    type: 'Button',
                    runtime: 'runTime/ButtonRunTime',
                    name: 'btn_one_draw',
                    skin: `${folder}/draw_one.png`,
                    ...middle,
                    centerX: -72,
                    y: 219,
                    hitArea: [59, 60, 58],
                  },
                ],
              },
              { type: 'Image', skin: `${folder}/huan.png`, x: 242, y: 468 },
              {
                type: 'List',
                name: 'list_draw_type',
                x: 260,
                y: 504,
                width: 180,
                height: 180,
                repeatY: 1,
                scroll: 'x',
                touchScroll: false,
                cell: {
                  type: 'Box',
                  width: 180,
                  height: 180,
                  children: [{ type: 'Image', name: 'img_icon', skin: `${folder}/card_type_0.png`, ...inTheMiddle }],
                },
              },
              {
                type: 'Label',
                text: '再抽    次必得         及以上誓约',
                fontSize: 25,
                stroke: 3,
                strokeColor: '#3a2f78',
                ...middle,
                centerX: 0,
                y: 625,
                children: [
                  {
                    type: 'Label',
                    name: 'lbl_sr_count',
                    text: '00',
                    fontSize: 25,
                    bold: true,
                    color: '#ffe2a8',
                    stroke: 3,
                    strokeColor: '#3a2f78',
                    x: 46,
                    width: 30,
                    align: 'center',
                  },
                  { type: 'Image', skin: 'commonUI/card_quality_3.png', x: 147, y: -13, width: 59, height: 59 },
                  { type: 'Image', name: 'img_rate', skin: `${folder}/rule.png`, x: 332, y: -2, hitArea: [-14, -20, 68, 76] },
                ],
              },
            ],
          },
          { type: 'Image', name: 'img_last_type', skin: `${folder}/arrow.png`, ...middle, rotation: 180, x: 45, y: 360, hitArea: [-32, -26, 100, 100] },
          { type: 'Image', name: 'img_next_type', skin: `${folder}/arrow.png`, ...middle, right: 24, centerY: 0, hitArea: [-32, -26, 100, 100] },
          {
            ...wholeStage,
            name: 'box_effect',
            visible: false,
            children: [
              { type: 'Image', tag: 'backdrop', skin: `${folder}/draw_card_bg.jpg`, width: 1560, height: 720, ...inTheMiddle },
              { ...wholeStage, name: 'box_anim', mouseEnabled: true, hitArea: wideHitArea },
            ],
          },
          {
            ...wholeStage,
            name: 'box_card',
            mouseThrough: true,
            visible: false,
            children: [
              { type: 'Label', name: 'lbl_close_card_box', ...everywhere, mouseEnabled: true, hitArea: wideHitArea },
              { ...slot, name: 'box_0', x: 437, y: 240 },
              { ...slot, name: 'box_1', x: 605, y: 240 },
              { ...slot, name: 'box_2', x: 780, y: 240 },
              { ...slot, name: 'box_3', x: 951, y: 240 },
              { ...slot, name: 'box_4', x: 1122, y: 241 },
              { ...slot, name: 'box_5', x: 437, y: 498 },
              { ...slot, name: 'box_6', x: 605, y: 498 },
              { ...slot, name: 'box_7', x: 780, y: 498 },
              { ...slot, name: 'box_8', x: 951, y: 498 },
              { ...slot, name: 'box_9', x: 1122, y: 498 },
              { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_show_all', skin: `${folder}/check_all.png`, ...middle, centerX: 497, y: 597 },
              {
                ...wholeStage,
                name: 'box_draw_card_mask',
                visible: false,
                children: [{ type: 'Image', name: 'img_bg_mask', skin: 'bg/bg_drawCard.jpg', width: 1560, height: 720, ...inTheMiddle }],
              },
            ],
          },
          { type: 'Box', name: 'box_show_one_card', ...everywhere, mouseThrough: true },
          { ...wholeStage, name: 'box_star_draw_eff', mouseEnabled: true, hitArea: wideHitArea, visible: false },
          { ...backButton, name: 'btn_close', hitArea: [0, 0, 169, 100] },
          ruleButton,
          { ...guide, name: 'img_help_draw', width: 180, height: 180, ...middle, centerX: 500, y: 460 },
          { ...guide, name: 'img_help_show_all', width: 150, height: 150, ...middle, centerX: 497, y: 567 },
          { ...guide, name: 'img_help_mask', width: 200, height: 200, ...middle, centerX: 543, y: 307 },
          { ...guide, name: 'img_help_back', skin: 'commonUI/help_type_0.png', width: 457, height: 135, sizeGrid: '49,49,49,49', x: -194, y: -32 },
          { ...guide, name: 'img_help_arrow', width: 150, height: 150, right: -29, y: 282 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
