import type { Node } from '../../../engine/Node';
import { inTheMiddle } from '../../../engine/view';

/** The area of the open book with the clues. At its left there is room for the tabs. */
export const onBook = { type: 'Box', ...inTheMiddle, centerX: 100, width: 1336, height: 720, mouseThrough: true } as const;

/** The pages of a book without cases: a text that says how to find clues, and the sleeping cat. */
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

/** Makes the book smaller on a narrow stage. To be called in the constructor of a screen. */
export function fitBook(screen: Node, ...parts: readonly Node[]): void {
  screen.on('resize', parts, () => {
    for (const part of parts) part.scale = Math.min(1, (screen.width - TABS) / onBook.width);
  });
}
