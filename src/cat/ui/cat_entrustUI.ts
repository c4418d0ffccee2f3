import { PopUp } from '../../common/PopUp';
import { dimmed } from '../../common/ui/parts/spendParts';
import { everywhere, middle, View } from '../../engine/view';
import { box, sheet, title } from './parts/sheetParts';

const name = { type: 'Label', fontSize: 26, bold: true, color: '#34334c', x: 110, y: 24 } as const;
const info = { type: 'Label', fontSize: 20, color: '#6d6a96', x: 110, y: 66 } as const;

export class cat_entrustUI extends View(
  'ui.cat.cat_entrustUI',
  {
    ...everywhere,
    children: [
      dimmed,
      { type: 'Button', name: 'img_close', ...everywhere },
      {
        ...box,
        width: 700,
        height: 400,
        children: [
          sheet(700, 400),
          { ...title, text: '托管' },
          {
            type: 'Image',
            skin: 'cat/errand.png',
            x: 50,
            y: 100,
            children: [
              { type: 'Image', skin: 'commonUI/capital/capital_grass_60.png', ...middle, x: 60, y: 60, width: 64, height: 64 },
              { ...name, text: '自动收草' },
              { ...info, text: '当月丘草到达存储上限，将自动收取。' },
              { type: 'CheckBox', name: 'check_trust', skin: 'cat/tick.png', x: 514, y: 32, hitArea: [-20, -26, 96, 108] },
            ],
          },
          {
            type: 'Image',
            skin: 'cat/errand.png',
            x: 50,
            y: 232,
            children: [
              { type: 'Image', name: 'img_out', skin: 'cat/errand_out.png', ...middle, x: 60, y: 60, gray: true },
              { ...name, text: '自动外出' },
              { type: 'Label', text: '（即将开放）', fontSize: 20, color: '#8481ad', x: 222, y: 28 },
              { ...info, text: '月卡特权专属功能，敬请期待。' },
            ],
          },
        ],
      },
    ],
  },
  PopUp,
) {}
