import { paper } from '../../screens/paper';
import { View } from '../../../engine/view';

export class ErrorTipsUI extends View('ui.commonUI.ErrorTipsUI', {
  width: 1280,
  height: 720,
  mouseThrough: true,
  children: [
    { ...paper, x: 350, y: 157, width: 592, height: 392 },
    { type: 'Button', name: 'btn_close', skin: 'commonUI/btn_calcle_1.png', x: 888, y: 145 },
    { type: 'Label', text: '配置错啦！！', x: 547, y: 185, fontSize: 30, color: '#ff0000' },
    { type: 'Label', name: 'text_msg', x: 387, y: 225, width: 496, height: 283, fontSize: 30, color: '#ff0400', wordWrap: true, overflow: 'shrink' },
  ],
}) {}
