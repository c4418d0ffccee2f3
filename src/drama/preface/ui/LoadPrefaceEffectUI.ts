import { ZBaseView } from '../../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../../engine/view';

const dot = { type: 'Image', skin: 'loadDrama/img_dot.png', ...middle, alpha: 0, scale: 0 } as const;

export class LoadPrefaceEffectUI extends View(
  'ui.chapter.LoadPrefaceEffectUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        width: 1560,
        height: 720,
        centerX: 0,
        children: [
          { type: 'Image', name: 'img_moon', skin: 'loadDrama/img_moon_preface.png', x: 704, y: 272 },
          {
            type: 'Box',
            x: 704,
            y: 274,
            width: 161,
            height: 148,
            children: [
              { type: 'Image', name: 'img_moon_pro', skin: 'loadDrama/img_moon_pro.png', width: 92, height: 20, pivotY: 20, rotation: 180, x: 126, y: 117 },
              { type: 'Image', name: 'img_moon_mask', skin: 'loadDrama/img_moon_mask.png', isMask: true },
            ],
          },
          { ...dot, name: 'img_dot_1', x: 769, y: 303 },
          { ...dot, name: 'img_dot_2', x: 739, y: 372 },
          { ...dot, name: 'img_dot_3', x: 804, y: 386 },
          { type: 'Label', name: 'lbl_load', x: 741, y: 405, fontSize: 20, color: '#ffffff', text: 'loading' },
        ],
      },
    ],
  },
  ZBaseView,
) {}
