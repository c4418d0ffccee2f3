import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';
import { caption, gain, levels, ring, shields } from './parts/upgradeParts';

export class feel_up_gradeUI extends View(
  'ui.commonUI.feel_up_gradeUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      {
        type: 'Box',
        name: 'main',
        mouseThrough: true,
        ...everywhere,
        children: [
          ...shields,
          {
            type: 'Box',
            name: 'box_effect',
            ...everywhere,
            children: [
              ...ring('commonUI/feel_up_grade', { skin: 'commonUI/feel_up_grade/biaopan.png', width: 270, height: 279 }, [1, 2, 3, 2, 1]),
              { type: 'Image', name: 'img_start', skin: 'commonUI/feel_up_grade/feel.png', ...middle, centerX: 0, y: 338 },
              {
                type: 'Sprite',
                name: 'img_name_bg',
                skin: 'commonUI/feel_up_grade/name_bg.png',
                centerX: 0,
                y: 556,
                width: 420,
                height: 64,
                children: [
                  { type: 'Label', name: 'lbl_name', text: '林知远', fontSize: 28, bold: true, centerX: 0, y: -46, stroke: 4, strokeColor: '#4b2b58' },
                  ...levels('Lv.7'),
                  { type: 'Sprite', skin: 'commonUI/feel_up_grade/arrow_1.png', ...middle, x: 210, y: 32, rotation: 90 },
                ],
              },
            ],
          },
          {
            type: 'Image',
            name: 'img_add_mental',
            skin: 'commonUI/feel_up_grade/add_feel.png',
            centerX: 0,
            y: 370,
            children: [
              { type: 'Image', name: 'img_persion', skin: 'commonUI/feel_up_grade/persion_1.png', centerX: 0, y: -126 },
              { ...caption, name: 'lbl_haogandu', text: '好感度' },
              gain,
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
