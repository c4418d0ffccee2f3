import { ZBaseView } from '../../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../../engine/view';

export class poltTreeMapMainUI extends View(
  'ui.plotUI.poltTreeMapMainUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_back_ex',
            skin: 'commonUI/btn_back.png',
            sizeGrid: '0,0,0,112',
            width: 378,
            hitArea: [0, 1, 229, 100],
            children: [{ type: 'Label', name: 'lbl_title', font: 'sy', fontSize: 26, color: '#eff0ff', x: 110, height: 100, valign: 'middle' }],
          },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_other',
            skin: 'commonUI/btn_small.png',
            stateNum: 1,
            labelSize: 28,
            scale: 0.8,
            x: 390,
            y: 24,
          },
          { type: 'Box', name: 'img_help_mask', y: 264.5, width: 280, height: 280, visible: false },
          { type: 'Box', name: 'img_help_next', x: 410, y: 440, width: 280, height: 280, visible: false },
        ],
      },
    ],
  },
  ZBaseView,
) {}
