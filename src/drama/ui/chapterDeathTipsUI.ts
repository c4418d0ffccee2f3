import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

const button = { type: 'Button', runtime: 'runTime/ButtonRunTime', skin: 'storyUI/btn_border.png', labelSize: 26, y: 472, ...middle } as const;
const text = { type: 'Label', font: 'sy', align: 'center', valign: 'middle', anchorX: 0.5, wordWrap: true, color: '#eff0ff' } as const;

export class chapterDeathTipsUI extends View(
  'ui.plotUI.chapterDeathTipsUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', name: 'lbl_black', bgColor: '#000000', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Image', name: 'img_bg', width: 1560, height: 720, ...inTheMiddle, alpha: 0 },
          {
            type: 'Box',
            width: 1280,
            height: 720,
            ...inTheMiddle,
            children: [
              { ...text, name: 'lbl_title_1', x: 643.5, y: 198, width: 756, height: 99, fontSize: 35 },
              { ...text, name: 'lbl_title_2', x: 643.5, y: 290, width: 196, height: 145, fontSize: 26, leading: 35, text: '是否要回溯时间自我救赎' },
              { ...button, name: 'btn_sure', x: 515, label: '是' },
              { ...button, name: 'btn_cancel', x: 771, label: '否' },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
