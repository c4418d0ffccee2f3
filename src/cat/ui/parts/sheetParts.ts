import { paper } from '../../../core/screens/paper';
import { inTheMiddle, middle } from '../../../engine/view';

/** Parts of the pop-ups over the balcony: the box, its paper, the title and a line below the title. */

export const box = { type: 'Box', name: 'main', ...inTheMiddle } as const;

export const sheet = (width: number, height: number) => ({ ...paper, width, height, mouseEnabled: true }) as const;

export const title = { type: 'Label', fontSize: 32, bold: true, color: '#34334c', align: 'center', centerX: 0, y: 34, width: 480 } as const;

export const line = (width: number, y: number) =>
  ({ type: 'Image', skin: 'commonUI/img_title_line_2.png', ...middle, centerX: 0, y, width, height: 14 }) as const;
