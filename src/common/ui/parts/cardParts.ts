/**
 * Parts of an oath card of 244 by 434 points, for lists. The ornaments of its frame reach 20 points further. `drawCard.ts` fills the parts.
 */
import { middle, scene } from '../../../engine/view';

const folder = 'chuyouNew/heroFoster/cardOperation';

/** The card's picture, darker at the bottom, and the frame of its quality. */
export const cardFace = [
  { type: 'Image', skin: `${folder}/default_card.png` }, // the back of a card, until the picture is loaded
  {
    type: 'Image',
    name: 'img_card',
    x: 4,
    y: 4,
    width: 236,
    height: 426,
    children: [{ type: 'Image', isMask: true, skin: 'commonUI/card_border.png', sizeGrid: '20', width: 236, height: 426 }],
  },
  { type: 'Image', skin: 'commonUI/card_foot.png', x: 6, y: 234, width: 232, height: 192 },
  { type: 'Image', name: 'img_shine', skin: 'commonUI/card_shine.png' },
  { type: 'Image', name: 'img_frame', ...middle, x: 122, y: 217 },
] as const;

/** Up to five stars, aligned at the right edge of the card. */
export const cardStars = scene({
  type: 'Box',
  name: 'img_star',
  right: 26,
  y: 367,
  height: 25,
  children: [1, 2, 3, 4, 5].map(n => ({
    type: 'Image' as const,
    tag: `star${n}`,
    skin: `${folder}/star.png`,
    x: 22 * (n - 1),
    width: 25,
    height: 25,
  })),
});

export const cardLevel = scene({
  type: 'Label',
  name: 'card_level',
  bold: true,
  color: '#ffe9b8',
  stroke: 4,
  strokeColor: '#1d1a40',
  right: 26,
  y: 332,
});

/** The card's attributes, aligned at its lower edge. */
export const cardProps = scene({
  type: 'List',
  name: 'list_prop',
  mouseEnabled: false,
  x: 16,
  width: 92,
  repeatX: 1,
  cell: {
    type: 'Box',
    width: 92,
    height: 36,
    children: [
      { type: 'Image', skin: `${folder}/chip.png` },
      { type: 'Image', name: 'img_type', ...middle, x: 14, y: 18, width: 32, height: 32 },
      { type: 'Label', name: 'lbl_num', fontSize: 24, bold: true, x: 33, height: 36, valign: 'middle' },
    ],
  },
});
