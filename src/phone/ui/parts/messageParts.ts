import { scene } from '../../../engine/view';
import { INK } from './app';

/** The sender's picture: heroes at the left, the player at the right. */
export const face = (side: 'left' | 'right') => scene({ type: 'Image', name: 'img_avatar', [side]: 30, width: 80, height: 80 });

/** Distance between a bubble and the edge, with the sender's picture in between. */
export const BESIDE_FACE = 116;

export const speech = (side: 'left' | 'right') =>
  scene({
    type: 'Image',
    name: 'img_text_container',
    skin: `phone/${side}_item_bg.png`,
    sizeGrid: side === 'left' ? '40,40,40,60' : '40,60,40,40',
    [side]: BESIDE_FACE,
    children: [
      {
        type: 'Label',
        name: 'txt_img',
        fontSize: 24,
        color: side === 'left' ? INK : '#ffffff',
        x: side === 'left' ? 40 : 26,
        y: 26,
        wordWrap: true,
      },
    ],
  });
