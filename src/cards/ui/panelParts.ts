/** Common parts of the panels for a card's level and stars, in the coordinates of `cardHandleMainUI`. */
import { middle, scene } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/cardOperation';

export const sheet = { width: 1560, height: 720, mouseThrough: true } as const;

export const heading = (text: string, y: number) => [
  { type: 'Image' as const, skin: 'commonUI/img_title_line_2.png', ...middle, x: 1105, y: y - 26, width: 758, height: 14 },
  { type: 'Label' as const, text, fontSize: 20, color: '#8481ad', ...middle, x: 1105, y },
];

/** The price in cat coins. */
export const coins = [
  { type: 'Label', text: '消耗', fontSize: 22, color: '#8481ad', x: 730, y: 618, height: 40, valign: 'middle' },
  { type: 'Image', skin: 'commonUI/capital/capital_cat_30.png', ...middle, x: 802, y: 638 },
  { type: 'Label', name: 'lbl_custom_num', text: '0', fontSize: 26, bold: true, color: '#000000', x: 826, y: 618, height: 40, valign: 'middle' },
] as const;

export const goldButton = {
  type: 'Button',
  skin: 'commonUI/btn_gold.png',
  x: 1236,
  y: 598,
  labelSize: 30,
  labelBold: true,
  labelColors: '#6a4322',
  labelPadding: '0,0,4,0',
} as const;
export const redPoint = scene({ type: 'Image', tag: 'red_point', skin: 'commonUI/red_tip.png', x: 222, y: 0, visible: false });

/** The picture that replaces the button when the highest level or star is reached. */
export const complete = (picture: string) => scene({ type: 'Image', skin: `${folder}/${picture}.png`, ...middle, x: 1105, y: 632, visible: false });
