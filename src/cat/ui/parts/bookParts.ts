import type { Node } from '../../../engine/Node';
import { inTheMiddle } from '../../../engine/view';

/** What lies on the open book of the clues, or is the book itself. At its left there is room for the tabs. */
export const onBook = { type: 'Box', ...inTheMiddle, centerX: 100, width: 1336, height: 720, mouseThrough: true } as const;

/** A book without cases: the left page says where they come from, and on the right one sleeps the cat. */
export const emptyBook = (text: string) =>
  ({
    type: 'Box',
    name: 'img_tip',
    visible: false,
    x: 80,
    y: 240,
    width: 1176,
    height: 240,
    children: [
      {
        type: 'Label',
        name: 'tip_info',
        text,
        fontSize: 26,
        color: '#8481ad',
        leading: 14,
        align: 'center',
        valign: 'middle',
        width: 540,
        height: 240,
      },
      { type: 'Image', skin: 'clue/sleeping_cat.png', x: 668, y: -40 },
    ],
  }) as const;

const TABS = 212;

/** For the constructor of a screen: on a narrow stage the book is smaller. */
export function fitBook(screen: Node, ...parts: readonly Node[]): void {
  screen.on('resize', parts, () => {
    for (const part of parts) part.scale = Math.min(1, (screen.width - TABS) / onBook.width);
  });
}
