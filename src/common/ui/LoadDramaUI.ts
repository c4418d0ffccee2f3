import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

export class LoadDramaUI extends View(
  'ui.chapter.LoadDramaUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#1b1a38', alpha: 0.7, ...everywhere },
      { type: 'Image', name: 'img_bg', width: 1560, height: 720, ...inTheMiddle },
      {
        type: 'Image',
        skin: 'loadDrama/bg_.png',
        left: 0,
        right: 0,
        y: 625,
        height: 95,
        children: [
          {
            type: 'ProgressBar',
            name: 'progress_load',
            skin: 'loadDrama/progress_loading.png',
            width: 320,
            height: 12,
            centerX: 0,
            y: 37,
            children: [{ type: 'FrameAnimation', name: 'anim_cat', y: -50, width: 50, height: 50, pivotX: 25, interval: 100 }],
          },
          { type: 'Label', name: 'lbl_sch', text: '0%', fontSize: 20, centerX: 0, y: 56 },
          { type: 'Label', name: 'lbl_info', centerX: 0, y: -40, visible: false },
        ],
      },
    ],
  },
  ZBaseView,
) {}
