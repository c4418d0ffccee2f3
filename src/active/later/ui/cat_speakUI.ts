import { everywhere, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/cat_speak';
const page = { type: 'Box', width: 1560, height: 720 } as const;

export class cat_speakUI extends View(
  'ui.active_new.cat_speakUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', name: 'blank_background', skin: `${folder}/blank_background.png`, width: 1560, height: 720 },
          {
            ...page,
            name: 'search_first',
            children: [
              { type: 'Image', skin: `${folder}/tool_nav_original.png` },
              { type: 'Image', skin: `${folder}/logo.png`, centerX: 0, y: 180 },
              { type: 'Image', name: 'search_bar', skin: `${folder}/search_bar.png`, centerX: 0, y: 322, mouseEnabled: true },
              { type: 'Image', name: 'search_history', skin: `${folder}/search_history.png`, centerX: 0, y: 402, visible: false, mouseEnabled: true },
            ],
          },
          {
            ...page,
            name: 'search_second',
            visible: false,
            children: [
              { type: 'Image', name: 'tool_nav_result', skin: `${folder}/tool_nav_result.png` },
              { type: 'Image', name: 'cat_speak_result', skin: `${folder}/cat_speak_result.jpg`, right: 0, bottom: 0 },
              { type: 'Button', name: 'cat_service_btn', x: 74, y: 160, width: 291, height: 141, alpha: 0, hitArea: [-14, 8, 1456, 470] },
            ],
          },
          {
            ...page,
            name: 'search_third',
            visible: false,
            children: [
              { type: 'Image', name: 'tool_nav_result_next', skin: `${folder}/tool_nav_result.png` },
              { type: 'Image', name: 'cat_science', skin: `${folder}/cat_science.png`, x: 60, y: 121 },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}
