import { paper } from '../../screens/paper';
import { everywhere, inTheMiddle, middle, View } from '../../../engine/view';

export class AskBoxUI extends View('ui.commonUI.AskBoxUI', {
  ...everywhere,
  children: [
    { type: 'Image', skin: 'commonUI/9_title.png', alpha: 0.6, ...everywhere },
    { type: 'Box', name: 'btn_calcel', ...everywhere },
    {
      type: 'Box',
      name: 'main',
      width: 1280,
      height: 720,
      ...inTheMiddle,
      children: [
        { ...paper, x: 342, y: 199, width: 595, height: 321, mouseEnabled: true },
        {
          type: 'Button',
          runtime: 'runTime/ButtonRunTime',
          name: 'btn_sure',
          skin: 'commonUI/btn_small.png',
          ...middle,
          x: 640,
          y: 454,
          labelFont: 'sy',
          labelSize: 24,
          labelColors: '#eff0ff',
          label: '确定',
        },
        {
          type: 'Label',
          name: 'lbl_content',
          ...middle,
          x: 640,
          y: 336,
          width: 414,
          height: 135,
          font: 'sy',
          fontSize: 24,
          color: '#32314a',
          wordWrap: true,
          valign: 'middle',
          leading: 15,
        },
      ],
    },
  ],
}) {}
