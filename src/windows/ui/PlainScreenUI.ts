import { everywhere, View } from '../../engine/view';
import { ZBaseView } from '../../core/screens/ZBaseView';

export class PlainScreenUI extends View(
  'ui.windows.PlainScreenUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#32314a', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 760,
        height: 400,
        centerX: 0,
        centerY: 0,
        anchorX: 0.5,
        anchorY: 0.5,
        children: [
          { type: 'Image', skin: 'commonUI/small_bg.png', sizeGrid: '80,170,80,170', ...everywhere },
          { type: 'Label', name: 'lbl_form_title', font: 'att', fontSize: 56, color: '#32314a', centerX: 0, y: 70 },
          { type: 'Label', name: 'lbl_names', fontSize: 28, color: '#34334c', centerX: 0, y: 180 },
          {
            type: 'Box',
            name: 'box_capital',
            centerX: 0,
            y: 262,
            width: 600,
            height: 30,
            children: [
              { type: 'Image', skin: 'commonUI/capital/capital_diamond_30.png' },
              { type: 'Label', name: 'lbl_diamond', color: '#34334c', x: 38 },
              { type: 'Image', skin: 'commonUI/capital/capital_cat_30.png', x: 210 },
              { type: 'Label', name: 'lbl_cat_coin', color: '#34334c', x: 248 },
              { type: 'Image', skin: 'commonUI/capital/action_icon_30.png', x: 440 },
              { type: 'Label', name: 'lbl_power', color: '#34334c', x: 478 },
            ],
          },
        ],
      },
      { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_back', skin: 'commonUI/btn_back.png' },
    ],
  },
  ZBaseView,
) {}
