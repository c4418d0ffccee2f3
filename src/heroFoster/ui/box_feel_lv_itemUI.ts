/*
 * Lays out one affection level of the reward list: a badge with the level number at the left, and
 * beside it two frames for goods and two for unlocked features. The four frames start hidden, so
 * code shows as many as the level has.
 */
import { middle, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/feel_reward';

/** The frame of a reward: goods, and below them the features that the level unlocks. */
const reward = { type: 'Image', own: true, skin: `${folder}/reward_bg.png`, visible: false, mouseEnabled: true } as const;
/**
 * Centred on x 41 (23 + 36 / 2), like the label below, whose width is 82.
 */
const icon = { type: 'Image', x: 23, y: 10, width: 36, height: 36, mouseEnabled: false } as const;
const words = { type: 'Label', fontSize: 20, color: '#34334c', align: 'center', y: 50, width: 82, height: 24, overflow: 'shrink' } as const;

const good = [
  { ...icon, name: 'img_icon' },
  { ...words, name: 'lbl_reward_num' },
  { type: 'Image', name: 'img_get_reward', skin: 'commonUI/img_get_reward.png', mouseEnabled: false },
] as const;
/**
 * The wider name stays centred on 41 (-3 + 88 / 2). The frames stand 89 apart, so two long names
 * side by side still do not touch.
 */
const feature = [
  { ...icon, name: 'img_fun_icon', y: 22 },
  { ...words, name: 'lbl_reward_name', x: -3, y: 82, width: 88 }, // wider than the frame, for long names
  { type: 'Image', name: 'img_new', skin: `${folder}/new_info.png`, x: 40, y: -8, mouseEnabled: false },
] as const;

/**
 * The feature frames begin at y 112, just below the declared height, so a level with features
 * takes more room than the row states. The line runs from y 63 to 131 and so reaches 19 pixels
 * past the row, towards the next badge.
 */
export class box_feel_lv_itemUI extends View('ui.chuyouNew.heroFoster.box_feel_lv_itemUI', {
  width: 272,
  height: 112,
  children: [
    { type: 'Image', name: 'img_line', x: 39, y: 63, width: 4, height: 68 },
    { type: 'Image', name: 'img_reward_type', ...middle, x: 41, y: 32, hitArea: [0, 0, 64, 70] },
    { type: 'Image', name: 'img_reward_type_eff', skin: `${folder}/reward_type_2.png`, ...middle, x: 41, y: 32, mouseEnabled: false },
    {
      type: 'Label',
      name: 'lbl_feel_lv',
      fontSize: 20,
      bold: true,
      stroke: 4,
      strokeColor: '#eff0ff',
      color: '#34334c',
      align: 'center',
      y: 50,
      width: 82,
      mouseEnabled: false,
    },
    { ...reward, name: 'img_lev_reward_0', x: 98, y: 6, children: good },
    { ...reward, name: 'img_lev_reward_1', x: 187, y: 6, children: good },
    { ...reward, name: 'img_fun_item_0', x: 98, y: 112, children: feature },
    { ...reward, name: 'img_fun_item_1', x: 187, y: 112, children: feature },
  ],
}) {}
