import { middle } from '../../../engine/view';

/** Parts of the strips that slide in at the right edge when affection, trust or independence has grown. */

const rise = { type: 'Image', visible: false, alpha: 0, ...middle, y: 78 } as const;

export const hearts = [
  { ...rise, name: 'img_love_0', skin: 'commonUI/love_1.png', x: 306 },
  { ...rise, name: 'img_love_1', skin: 'commonUI/love_1.png', x: 340, rotation: 28 },
  { ...rise, name: 'img_love_2', skin: 'commonUI/love_1.png', x: 272, rotation: -28 },
] as const;

export const arrows = [
  { ...rise, name: 'img_love_0', skin: 'commonUI/img_arrow.png', x: 306 },
  { ...rise, name: 'img_love_1', skin: 'commonUI/img_arrow.png', x: 338, scale: 0.5 },
  { ...rise, name: 'img_love_2', skin: 'commonUI/img_arrow.png', x: 274, scale: 0.5 },
] as const;

export const number = {
  type: 'DigitClip',
  name: 'lbl_haogan_num',
  skin: 'commonUI/haogan_font.png',
  sheet: '1234567890+',
  value: '+5',
  x: 136,
  y: 28,
} as const;

export const caption = { type: 'Label', fontSize: 20, x: 144, y: 78, stroke: 3, strokeColor: '#32314a' } as const;
