import { main } from './parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';

const folder = 'continuousLogin';
const star = { type: 'Image', skin: `${folder}/star.png`, ...middle, alpha: 0 } as const;
const splinter = (kind: 1 | 2 | 3) => ({ type: 'Image', skin: `${folder}/suipian_${kind}.png`, ...middle, alpha: 0 }) as const;

export class showRewardCardUI extends View(
  'ui.continuousLogin.showRewardCardUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title.png', ...everywhere },
      {
        ...main,
        mouseEnabled: false,
        children: [
          {
            type: 'Box',
            name: 'box_draw_card_mask',
            width: 1560,
            height: 720,
            children: [
              { type: 'Image', skin: `${folder}/img_quan.png`, ...middle, x: 780, y: 360 },
              { ...star, name: 'img_star_1', x: 520, y: 190 },
              { ...star, name: 'img_star_2', x: 1048, y: 520 },
              { ...splinter(1), name: 'sp_suipian_1', x: 470, y: 420 },
              { ...splinter(2), name: 'sp_suipian_2', x: 560, y: 560 },
              { ...splinter(3), name: 'sp_suipian_3', x: 420, y: 250 },
              { ...splinter(1), name: 'sp_suipian_4', x: 1110, y: 300 },
              { ...splinter(2), name: 'sp_suipian_5', x: 1010, y: 150 },
              { ...splinter(3), name: 'sp_suipian_6', x: 1150, y: 480 },
            ],
          },
          {
            type: 'Image',
            name: 'img_card',
            width: 244,
            height: 434,
            scale: 1.32,
            ...middle,
            x: 780,
            y: 372,
            children: [
              { type: 'Image', name: 'card_mask', isMask: true, skin: 'commonUI/card_border.png', sizeGrid: '20', width: 244, height: 434 },
              { type: 'Image', skin: `${folder}/card_rim.png` },
            ],
          },
          {
            type: 'Image',
            name: 'img_clothe',
            ...middle,
            x: 780,
            y: 368,
            // A mask that fades the outfit out at the bottom, where the picture ends.
            children: [{ type: 'Image', isMask: true, skin: 'commonUI/mohu_mask.png', y: 918, width: 621, height: 918, scaleY: -1 }],
          },
          { type: 'Label', name: 'lbl_clothe_content', text: '* 前往“遇见他——装扮”查看服装', centerX: 0, y: 664 },
          { type: 'Image', skin: `${folder}/img_get.png`, ...middle, x: 780, y: 52 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
