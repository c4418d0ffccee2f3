import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';
import { caption, gain, levels, ring, shields } from './parts/upgradeParts';

export class mind_up_gradeUI extends View(
  'ui.commonUI.mind_up_gradeUI',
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
              ...ring('commonUI/mind_up_grade', { skin: 'commonUI/mind_up_grade/jinsheng.png', width: 290, height: 290 }, [1, 2, 3, 4, 1]),
              { type: 'Image', name: 'img_start', skin: 'commonUI/mind_up_grade/img_mental_level.png', ...middle, centerX: 0, y: 330 },
              {
                type: 'Box',
                centerX: 0,
                y: 556,
                width: 420,
                height: 64,
                children: [...levels('Lv. 7'), { type: 'Sprite', skin: 'commonUI/mind_up_grade/level_bg.png', centerX: 0, centerY: 0 }],
              },
            ],
          },
          {
            type: 'Image',
            name: 'img_add_mental',
            skin: 'commonUI/mind_up_grade/img_add_mental.png',
            centerX: 0,
            y: 370,
            children: [{ ...caption, name: 'lbl_jingshen', text: '精神值' }, gain],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
