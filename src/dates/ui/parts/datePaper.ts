/** Parts that the screens of the dates share. */
import { inTheMiddle, middle, scene } from '../../../engine/view';

export const candleTable = scene({ type: 'Image', name: 'img_bg', skin: 'bg/appointment_bg.jpg', ...inTheMiddle });

/** A button that turns the page. Views rotate the button at the left. */
export const pageArrow = {
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  skin: 'chuyouNew/heroFoster/cardOperation/arrow.png',
  ...middle,
  y: 366,
  hitArea: [-12, -20, 100, 116],
} as const;

/** A glass heart with the hero's affection level. `name` is the name of the label that shows the level. */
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
