import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';

const dark = { type: 'Image', skin: 'commonUI/help_mask.png', sizeGrid: '4,4,4,4', mouseEnabled: true } as const;
const blocker = { type: 'Label', mouseEnabled: true } as const;
const skip = { type: 'Image', runtime: 'runTime/ImageRunTime', skin: 'commonUI/help_skip.png', visible: false } as const;

export class helpUI extends View(
  'ui.help.helpUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      {
        type: 'Box',
        name: 'box_mask',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Label', name: 'lbl_click', ...everywhere, visible: false },
          { ...dark, name: 'img_1' },
          { ...dark, name: 'img_2' },
          { ...dark, name: 'img_3' },
          { ...dark, name: 'img_4' },
          { type: 'Image', name: 'img_choose_frame', skin: 'commonUI/frame.png', mouseEnabled: false },
          { ...blocker, name: 'lbl_1' },
          { ...blocker, name: 'lbl_2' },
          { ...blocker, name: 'lbl_3' },
          { ...blocker, name: 'lbl_4' },
        ],
      },
      { type: 'Image', name: 'img_mouse', skin: 'commonUI/mouse.png', ...middle, mouseEnabled: false },
      { type: 'Image', name: 'img_tips', group: 'Help', mouseEnabled: false },
      { type: 'Sprite', name: 'sp_mouse_mask', ...everywhere, mouseEnabled: true, visible: false },
      { ...skip, name: 'img_skip', ...middle, top: 50, right: 50 },
      { ...skip, name: 'img_skip_rotation', anchorX: 0.5, anchorY: 0, x: 50, y: 77, rotation: -90 },
    ],
  },
  ZBaseView,
) {}
