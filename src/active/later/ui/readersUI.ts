import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';
import { PagedReader } from '../../PagedReader';

const [diary, notebook] = ['active_new/chapter6_to_10/verification_daily', 'active_new/chapter6_to_10/look_notebook'] as const;
const turn = { type: 'Image', runtime: 'runTime/ImageRunTime', skin: 'commonUI/arrow_polt.png', ...middle, hitArea: [-29, -38, 110, 141] } as const;
const close = { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'img_end', ...middle } as const;
const column = { type: 'Label', font: 'att', wordWrap: true } as const;
const daily = { ...column, y: 115, width: 438, height: 497, fontSize: 32, color: '#32314a', leading: 12 } as const;
const talk = { ...column, y: 126, height: 420, fontSize: 40, color: '#B74048', leading: 24 } as const;

export class verification_dailyUI extends View(
  'ui.active_new.chapter6_to_10.verification_dailyUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', name: 'img_bg', skin: `${diary}/img_bg.jpg`, width: 1560, height: 720 },
          { ...turn, name: 'img_left', x: 197, y: 395, rotation: 180 },
          { ...turn, name: 'img_right', x: 1375, y: 395 },
          { ...daily, name: 'content_1', x: 300 },
          { ...daily, name: 'content_2', x: 834 },
          { ...close, skin: `${diary}/end_read.png`, x: 1319, y: 641 },
        ],
      },
    ],
  },
  PagedReader,
) {}

export class look_notebookUI extends View(
  'ui.active_new.chapter6_to_10.look_notebookUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', name: 'img_bg', skin: `${notebook}/img_bg.jpg`, width: 1560, height: 720 },
          { ...turn, name: 'img_left', x: 231, y: 352, rotation: 180 },
          { ...turn, name: 'img_right', x: 1367, y: 352 },
          { ...talk, name: 'content_1', x: 297, width: 456 },
          { ...talk, name: 'content_2', x: 819, width: 471 },
          { ...close, skin: `${notebook}/end_read.png`, x: 1233, y: 592 },
        ],
      },
    ],
  },
  PagedReader,
) {}

const arrow = { type: 'Image', runtime: 'runTime/ImageRunTime', skin: 'commonUI/arrow_w.png', ...middle, hitArea: [-30, -30, 117, 124] } as const;

/** Arrows at the four edges. Taps beside them reach the buttons of the story. */
export class browse_arrowUI extends View(
  'ui.active_new.chapter6_to_10.browse_arrowUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      { ...arrow, name: 'img_right', right: 40, centerY: 0 },
      { ...arrow, name: 'img_left', left: 40, centerY: 0, rotation: 180 },
      { ...arrow, name: 'img_down', centerX: 0, bottom: 20, rotation: 90 },
      { ...arrow, name: 'img_up', centerX: 0, top: 20, rotation: 270 },
    ],
  },
  LaterScene,
) {}
