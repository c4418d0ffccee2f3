import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';
import { dimmed } from './parts/spendParts';

export class surprise_momentUI extends View(
  'ui.commonUI.surprise_momentUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { ...dimmed, name: 'img_bg' },
          {
            type: 'Box',
            name: 'box_effect',
            ...everywhere,
            children: [
              { type: 'Image', name: 'img_dizuo', skin: 'commonUI/surprise_moment/img_time.png', ...middle, centerX: 0, y: 420 },
              { type: 'Image', name: 'img_start', skin: 'commonUI/surprise_moment/img_font.png', ...middle, centerX: 0, y: 458 },
              {
                type: 'Box',
                centerX: 8,
                y: 210,
                width: 430,
                height: 300,
                children: [
                  { type: 'Image', name: 'grow_1', skin: 'commonUI/surprise_moment/img_grow.png', ...middle, x: 44, y: 214 },
                  { type: 'Image', name: 'grow_2', skin: 'commonUI/surprise_moment/img_grow.png', ...middle, x: 372, y: 148 },
                  { type: 'Image', name: 'flower_1', skin: 'commonUI/surprise_moment/img_flower.png', ...middle, x: 16, y: 226 },
                  { type: 'Image', name: 'flower_2', skin: 'commonUI/surprise_moment/img_flower.png', ...middle, x: 76, y: 170, scale: 0.5 },
                  { type: 'Image', name: 'flower_3', skin: 'commonUI/surprise_moment/img_flower.png', ...middle, x: 398, y: 150, scale: 0.6 },
                  { type: 'Image', name: 'flower_ex_1', skin: 'commonUI/surprise_moment/img_flower_ex.png', ...middle, x: 128, y: 96, rotation: 24 },
                  { type: 'Image', name: 'flower_ex_2', skin: 'commonUI/surprise_moment/img_flower_ex.png', ...middle, x: 292, y: 64, rotation: -32 },
                  { type: 'Image', name: 'flower_ex_3', skin: 'commonUI/surprise_moment/img_flower_ex.png', ...middle, x: 330, y: 330, rotation: 100 },
                ],
              },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
