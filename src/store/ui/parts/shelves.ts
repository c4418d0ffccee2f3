/** Parts of the shops. Each good lies in a lit niche, with its price on the paper below. */
import { middle } from '../../../engine/view';
import type { NodeDef } from '../../../engine/view';

/** Space to the left of a niche and above it, for parts that reach over its edge. */
const LEFT = 10;
const TOP = 14;

/** A lit niche with its size, and the gaps to the next ones. */
export const niche = <const Parts extends readonly NodeDef[]>([width, height]: Size, [right, below]: Size, children: Parts) =>
  ({
    type: 'Box',
    width: width + right,
    height: height + below,
    mouseThrough: true,
    children: [
      { type: 'Box', runtime: 'runTime/BoxRunTime', width, height, ...middle, x: LEFT + width / 2, y: TOP + height / 2, children },
    ],
  }) as const;
type Size = readonly [number, number];

export const price = { type: 'Label', bold: true, color: '#5d52a4', valign: 'middle' } as const;
export const smallPrice = { ...price, fontSize: 25, x: 118, y: 196, width: 100, height: 40 } as const;
export const smallCoin = { type: 'Image', ...middle, x: 98, y: 217, width: 30, height: 30 } as const;

export const goodName = {
  type: 'Label',
  name: 'txt_name',
  fontSize: 21,
  bold: true,
  color: '#34334c',
  x: 12,
  y: 168,
  width: 217,
  height: 32,
  align: 'center',
  valign: 'middle',
  overflow: 'shrink',
} as const;

/** The cell of a good that is not sold for money, four in a row. */
export const goods = <const Parts extends readonly NodeDef[]>(parts: Parts) =>
  niche(
    [241, 257],
    [17, 19],
    [
      { type: 'Image', skin: 'storeUI/newUI/exchange_cell.png' },
      { type: 'Image', name: 'img_icon', ...middle, x: 120, y: 92, width: 100, height: 100 },
      goodName,
      ...parts,
    ],
  );
