import { everywhere, inTheMiddle, middle, scene } from '../../../engine/view';

/** A reward in a pop-up, filled by `drawReward`: the upper part of a card, or an icon. */
export const rewardCell = scene({
  type: 'Box',
  width: 150,
  height: 146,
  children: [
    { type: 'Image', name: 'img_kuang', ...middle, x: 76, y: 77, width: 125, height: 125, sizeGrid: '35' },
    {
      type: 'Image',
      name: 'img_gift_kuang',
      ...middle,
      x: 76,
      y: 77,
      width: 125,
      height: 125,
      sizeGrid: '35',
      visible: false,
      children: [
        { type: 'Label', name: 'text_gift_num', x: 77, y: 93, width: 38, height: 20, fontSize: 20, bold: true, stroke: 4, align: 'right' },
      ],
    },
    { type: 'Image', name: 'img_icon', ...middle, x: 76, y: 76, width: 60, height: 60 },
    {
      type: 'Image',
      name: 'img_card',
      x: 14,
      y: 15,
      width: 125,
      height: 222,
      children: [{ type: 'Image', isMask: true, skin: 'commonUI/card_border.png', width: 125, height: 125 }],
    },
    { type: 'Label', name: 'text_num', x: 74, y: 113, width: 55, height: 20, fontSize: 20, bold: true, stroke: 4, align: 'right' },
    {
      type: 'Label',
      name: 'text_name',
      x: 14,
      y: 143,
      width: 124,
      height: 44,
      fontSize: 20,
      stroke: 4,
      align: 'center',
      wordWrap: true,
      leading: 3,
      overflow: 'ellipsis',
    },
    { type: 'Image', name: 'img_new', skin: 'showReward/img_new_icon1.png', x: 14, y: 7 },
  ],
});

/** Which of three pictures each of the 18 sparkles on a side has. */
export const lights = [1, 2, 3, 1, 1, 2, 3, 3, 3, 1, 2, 3, 1, 1, 2, 3, 3, 3];

/** The sparkles of one side, animated by `dotEffect`. */
export const sparkles = (side: 'left' | 'right') =>
  lights.map((light, i) => ({ type: 'Image' as const, tag: `${side}_${i + 1}`, skin: `showReward/sp_${light}.png`, ...middle, alpha: 0 }));

/** Parts of the pop-ups for rewards. Each pop-up sets their positions. */
export const backdrop = scene({ type: 'Image', name: 'img_bg', skin: 'commonUI/9_title_ex.png', ...everywhere });
export const rewardMain = scene({ type: 'Box', name: 'main', mouseThrough: true, width: 705, height: 480, ...inTheMiddle });
export const ring = scene({ type: 'Image', name: 'grow', skin: 'commonUI/grow_quan.png', ...middle, scale: 0.5, alpha: 0 });
export const rewardRow = scene({ type: 'List', name: 'list_reward', centerX: 0, repeatY: 1, scroll: 'x', cell: rewardCell });
