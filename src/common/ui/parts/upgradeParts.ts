/** Parts of the pop-ups for a new affection or mental level. */
import { middle } from '../../../engine/view';
import { dimmed } from './spendParts';

const upright = { ...middle, centerX: 0 } as const;

/** Areas that take the taps, except for the corner with the back button. */
export const shields = [
  { type: 'Label', mouseEnabled: true, left: 280, right: 0, top: 0, bottom: 0 },
  { type: 'Label', mouseEnabled: true, y: 112, width: 300, height: 613 },
] as const;

/** The two turning dials below the emblem. Their pictures have the same names in both folders. */
export const ring = (folder: string, dial: { skin: string; width: number; height: number }, arrows: readonly number[]) =>
  [
    { ...dimmed, name: 'img_effect_bg' },
    { type: 'Image', name: 'img_dizuo', skin: `${folder}/dizuo.png`, ...upright, y: 330 },
    { type: 'Image', name: 'img_biaopan', ...dial, ...upright, y: 330 },
    { type: 'Sprite', skin: `${folder}/yuanquan.png`, ...upright, y: 330 },
    {
      type: 'Box',
      visible: false,
      centerX: 0,
      y: 230,
      width: 400,
      height: 200,
      children: [
        { type: 'Sprite', name: 'img_arrow_0', skin: `${folder}/arrow_${arrows[0]}.png`, x: 40, y: 60 },
        { type: 'Sprite', name: 'img_arrow_1', skin: `${folder}/arrow_${arrows[1]}.png`, x: 96, y: 120 },
        { type: 'Sprite', name: 'img_arrow_2', skin: `${folder}/arrow_${arrows[2]}.png`, x: 180, y: 20 },
        { type: 'Sprite', name: 'img_arrow_3', skin: `${folder}/arrow_${arrows[3]}.png`, x: 276, y: 110 },
        { type: 'Sprite', name: 'img_arrow_4', skin: `${folder}/arrow_${arrows[4]}.png`, x: 340, y: 50 },
      ],
    },
  ] as const;

/** The new level beside the previous one. */
export const levels = (before: string) =>
  [
    { type: 'Label', name: 'lbl_level', text: before, fontSize: 26, color: '#ffe3ee', centerX: -84, y: 12, height: 40, valign: 'middle' },
    {
      type: 'Label',
      name: 'lbl_up_level',
      text: 'Lv.8',
      fontSize: 32,
      bold: true,
      color: '#fff3d2',
      centerX: 84,
      y: 12,
      height: 40,
      valign: 'middle',
    },
  ] as const;

/** The number on the strip with gained points. */
export const gain = {
  type: 'Label',
  name: 'add_num',
  text: '+5',
  fontSize: 30,
  bold: true,
  color: '#fff3d2',
  x: 288,
  height: 96,
  valign: 'middle',
} as const;
export const caption = { type: 'Label', x: 172, height: 96, valign: 'middle' } as const;
