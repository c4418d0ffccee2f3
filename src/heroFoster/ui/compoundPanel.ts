/*
 * Builds the panel as one hidden box that the gift box view places among its own children. Two
 * material slots flank the picture of the gift, with the ticket and the success rate below them
 * and the two buttons at the foot. The parts are arranged around x 314, so a new part should be
 * centred there or come as a pair at equal distances.
 */
import { middle, scene } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/gift_box_new';
const note = { type: 'Label', fontSize: 22, bold: true, color: '#e9e2ff', align: 'center' } as const;

/**
 * The slots stand at x 113 and 514.5, about 200 to either side of the gift.
 */
const slot = { type: 'Image', runtime: 'runTime/ImageRunTime', ...middle, y: 327, width: 124, height: 124, sizeGrid: '35' } as const;
const inSlot = { type: 'Image', ...middle, x: 62, y: 60, width: 85, height: 85 } as const;
/**
 * Lies in the same place as the material's picture and is drawn over it, so code has to hide it
 * once the slot is filled.
 */
const plus = { type: 'Image', skin: `${folder}/add.png`, ...middle, x: 62, y: 60 } as const;
/**
 * Right-aligned to x 114, 10 pixels short of the slot's edge, so that longer numbers grow to the
 * left.
 */
const held = { type: 'Label', x: 14, y: 90, width: 100, align: 'right', fontSize: 22, bold: true, stroke: 4, strokeColor: '#3a2f70' } as const;

/**
 * Used twice in the same place: a half-transparent picture, and over it a full one seen through a
 * mask. The mask is anchored at its foot and starts 30 pixels high, so raising its height uncovers
 * the full picture from the bottom up.
 */
const made = { type: 'Image', ...middle, x: 314, y: 300, width: 180, height: 180 } as const;
/**
 * The two buttons stand at x 184 and 444, 130 to either side of 314. The light and the animation
 * come after them in the panel and ignore taps, so they do not get in the way of the controls.
 */
const button = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, y: 629, labelSize: 28, labelBold: true } as const;

/** The right side of the compound view: the gift to make, its materials, and the buttons. */
export const compoundPanel = scene({
  type: 'Box',
  name: 'img_hc',
  x: 818,
  width: 621,
  height: 720,
  mouseThrough: true,
  visible: false,
  children: [
    { type: 'Image', skin: `${folder}/hc_quan.png`, ...middle, x: 314, y: 300 },
    { ...made, name: 'img_gift', alpha: 0.5 },
    {
      ...made,
      name: 'img_gift_ex',
      visible: false,
      children: [{ type: 'Image', name: 'img_gift_mask', isMask: true, skin: 'commonUI/mohu_mask.png', anchorY: 1, y: 190, width: 180, height: 30 }],
    },
    {
      ...slot,
      name: 'hc_kuang1',
      x: 113,
      children: [
        { ...inSlot, name: 'hc_1' },
        { ...plus, name: 'add_1' },
        { ...held, name: 'hc_num_1' },
      ],
    },
    {
      ...slot,
      name: 'hc_kuang2',
      x: 514.5,
      children: [
        { ...inSlot, name: 'hc_2' },
        { ...plus, name: 'add_2' },
        { ...held, name: 'hc_num_2' },
      ],
    },
    {
      type: 'Image',
      runtime: 'runTime/ImageRunTime',
      name: 'img_ticket_kuang',
      skin: `${folder}/img_tuoyuan.png`,
      ...middle,
      x: 314,
      y: 490,
      children: [
        { type: 'Image', name: 'img_ticket', ...middle, x: 70, y: 40, width: 55, height: 55 },
        { ...plus, name: 'img_ticket_add', x: 70, y: 42 },
        { ...held, name: 'ticket_num', x: 30, y: 46, width: 90 },
        { ...note, text: '*合成失败将获得随机紫色礼物', fontSize: 20, bold: false, color: '#c9c0f2', x: -130, y: 118, width: 400 },
      ],
    },
    { ...note, text: '合成成功率：', x: 174, y: 534, width: 170, align: 'right' },
    { ...note, name: 'level_gailv', fontSize: 28, color: '#ffe2a8', x: 346, y: 529, width: 100, align: 'left' },
    { ...button, name: 'hc_btn', skin: 'commonUI/btn_gold.png', labelColors: '#6a4322', label: '合成', x: 184 },
    { ...button, name: 'auto_hc_btn', skin: 'commonUI/btn_gold.png', labelColors: '#6a4322', label: '一键合成', x: 444 },
    { type: 'Image', name: 'img_light', skin: `${folder}/light.png`, ...middle, x: 314, y: 300, alpha: 0, mouseEnabled: false },
    { type: 'FrameAnimation', name: 'anim_hc', x: -37, y: 150, width: 702, height: 300, mouseEnabled: false },
  ],
});
