import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

export class chat_timeUI extends View(
  'ui.commonUI.chat_timeUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', width: 1560, height: 720, ...inTheMiddle, mouseEnabled: false },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseEnabled: true,
        children: [
          {
            type: 'Box',
            name: 'box_effect',
            ...everywhere,
            children: [
              { type: 'Image', name: 'img_dizuo', skin: 'commonUI/chat_time/img_time.png', ...middle, centerX: 1, y: 459.5 },
              { type: 'Image', name: 'img_start', skin: 'commonUI/chat_time/img_font.png', ...middle, centerX: 1, y: 421 },
              {
                type: 'Box',
                name: 'growBox',
                centerX: 8,
                centerY: 0,
                width: 430,
                height: 300,
                children: [
                  { type: 'Image', name: 'dot_0', skin: 'commonUI/chat_time/img_grow.png', ...middle, x: 40, y: 232, alpha: 0 },
                  { type: 'Image', name: 'dot_1', skin: 'commonUI/chat_time/img_grow.png', ...middle, x: 380, y: 96, alpha: 0 },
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
