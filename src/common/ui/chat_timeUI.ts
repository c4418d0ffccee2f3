import { ZBaseView } from '../../core/ZBaseView';
import { View } from '../../engine/view';

export class chat_timeUI extends View(
  'ui.commonUI.chat_timeUI',
  {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    children: [
      { type: 'Image', name: 'img_bg', width: 1560, height: 720, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, mouseEnabled: false },
      {
        type: 'Box',
        name: 'main',
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
        mouseEnabled: true,
        children: [
          {
            type: 'Box',
            name: 'box_effect',
            left: 0,
            right: 0,
            top: 0,
            bottom: 0,
            children: [
              { type: 'Image', name: 'img_dizuo', skin: 'commonUI/chat_time/img_time.png', anchorX: 0.5, anchorY: 0.5, centerX: 1, y: 459.5 },
              { type: 'Image', name: 'img_start', skin: 'commonUI/chat_time/img_font.png', anchorX: 0.5, anchorY: 0.5, centerX: 1, y: 421 },
              {
                type: 'Box',
                name: 'growBox',
                centerX: 8,
                centerY: 0,
                width: 430,
                height: 300,
                children: [
                  { type: 'Image', name: 'dot_0', skin: 'commonUI/chat_time/img_grow.png', anchorX: 0.5, anchorY: 0.5, x: 40, y: 232, alpha: 0 },
                  { type: 'Image', name: 'dot_1', skin: 'commonUI/chat_time/img_grow.png', anchorX: 0.5, anchorY: 0.5, x: 380, y: 96, alpha: 0 },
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
