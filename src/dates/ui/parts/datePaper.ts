/** What the screens of the dates have in common: the table by candle light, and how much he feels for her. */
import { inTheMiddle, middle, scene } from '../../../engine/view';

export const candleTable = scene({ type: 'Image', name: 'img_bg', skin: 'bg/appointment_bg.jpg', ...inTheMiddle });

/** Turns a page. The left one is turned round. */
export const pageArrow = {
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  skin: 'chuyouNew/heroFoster/cardOperation/arrow.png',
  ...middle,
  y: 366,
  hitArea: [-12, -20, 100, 116],
} as const;

/** A glass heart with his level in it. Each view gives the level its own name. */
export const heartBadge = <const Name extends string>(name: Name, { color = '#ffffff' } = {}) =>
  scene({
    type: 'Image',
    skin: 'selectCG/heart.png',
    ...middle,
    children: [
      {
        type: 'Label',
        name,
        fontSize: 36,
        bold: true,
        stroke: 4,
        strokeColor: '#a02c62',
        width: 120,
        height: 104,
        align: 'center',
        valign: 'middle',
      },
      { type: 'Label', text: '当前好感', fontSize: 20, color, y: 110, width: 120, align: 'center' },
    ],
  });
