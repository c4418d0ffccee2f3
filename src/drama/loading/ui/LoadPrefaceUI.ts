import { ZBaseView } from '../../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../../engine/view';

const title = { type: 'Label', font: 'sy', fontSize: 40, color: '#ffe9c4', align: 'center', centerX: 0, y: 440, width: 800 } as const;

export class LoadPrefaceUI extends View(
  'ui.chapter.LoadPrefaceUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#000000', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'ProgressBar', name: 'progress_load', skin: 'loadDrama/progress_loading.png', width: 320, height: 12, centerX: 0, y: 625, alpha: 0 },
          {
            type: 'Box',
            name: 'box_title',
            width: 1280,
            height: 720,
            ...inTheMiddle,
            children: [
              { type: 'Image', name: 'img_moon', skin: 'loadDrama/img_moon_mask_polt.png', alpha: 0.25, x: 547, y: 200, width: 185, height: 184 },
              {
                type: 'Box',
                x: 547,
                y: 200,
                width: 185,
                height: 184,
                children: [
                  // the light in the moon, rotated by 180 degrees so that it grows upwards
                  { type: 'Label', name: 'img_loading_height', bgColor: '#ffe9b8', width: 185, height: 0, rotation: 180, x: 185, y: 184 },
                  { type: 'Image', skin: 'loadDrama/img_moon_mask_polt.png', width: 185, height: 184, isMask: true },
                ],
              },
              { ...title, name: 'lbl_preface' },
              { ...title, name: 'lbl_polt', visible: false },
              { type: 'Label', name: 'lbl_loading', font: 'sy', fontSize: 20, color: '#a1a0c8', align: 'center', centerX: 0, y: 510, width: 800 },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
