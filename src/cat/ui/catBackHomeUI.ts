import { PopUp } from '../../common/PopUp';
import { dimmed } from '../../common/ui/parts/spendParts';
import { everywhere, middle, View } from '../../engine/view';
import { box, line, sheet, title } from './parts/sheetParts';

const text = { type: 'Label', align: 'center', centerX: 0, width: 480 } as const;

export class catBackHomeUI extends View(
  'ui.cat.catBackHomeUI',
  {
    ...everywhere,
    children: [
      dimmed,
      { type: 'Button', name: 'img_close', ...everywhere },
      {
        ...box,
        width: 560,
        height: 420,
        children: [
          sheet(560, 420),
          { ...title, name: 'lbl_title', text: '外出中', y: 42 },
          line(460, 100),
          { ...text, name: 'lbl_time', fontSize: 28, bold: true, color: '#a07c51', y: 134 },
          { ...text, text: '是否快速召回猫咪获得奖励？', color: '#5e5b85', y: 192 },
          {
            type: 'Label',
            name: 'lbl_cost',
            text: '消耗',
            fontSize: 22,
            color: '#8481ad',
            align: 'right',
            valign: 'middle',
            x: 130,
            y: 246,
            width: 104,
            height: 44,
          },
          { type: 'Image', name: 'img_capital', ...middle, x: 266, y: 268, width: 40, height: 40 },
          { type: 'Label', name: 'lbl_cost_num', fontSize: 28, bold: true, color: '#34334c', valign: 'middle', x: 296, y: 246, height: 44 },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_once_ex',
            skin: 'commonUI/btn_gold.png',
            ...middle,
            label: '立即召回',
            labelSize: 29,
            labelBold: true,
            labelColors: '#6a4322',
            x: 280,
            y: 344,
          },
        ],
      },
    ],
  },
  PopUp,
) {}
