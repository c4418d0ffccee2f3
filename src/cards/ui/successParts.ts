/** Common parts of the pop-ups for a card's new level or star. */
import { sparkles } from '../../common/ui/parts/rewardParts';
import { everywhere, inTheMiddle } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/cardOperation';

export const behind = [
  { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title_ex.png', ...everywhere },
  { type: 'Label', name: 'lbl_mask', ...everywhere, mouseEnabled: true },
] as const;

export const band = { type: 'Box', name: 'main', width: 1560, height: 330, ...inTheMiddle } as const;

/** `places`: where the six arrows start, from left to right. */
export const ground = (places: readonly (readonly [x: number, y: number])[]) => [
  { type: 'Image' as const, skin: `${folder}/success_bg.png` },
  {
    type: 'Box' as const,
    name: 'box_arrows' as const,
    children: places.map(([x, y], i) => ({
      type: 'Image' as const,
      tag: `arrow_${i + 1}`,
      skin: `${folder}/img_up.png`,
      x,
      y,
      scale: 0.5 + (i % 3) * 0.2,
      alpha: 0,
    })),
  },
  { type: 'Box' as const, name: 'box_left' as const, x: 426, children: sparkles('left') },
  { type: 'Box' as const, name: 'box_right' as const, x: 426, children: sparkles('right') },
  { type: 'Image' as const, name: 'lbl_tips' as const, skin: 'showReward/img_next.png', centerX: 0, y: 352 },
];
