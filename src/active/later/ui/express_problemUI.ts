import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { remark } from './remark';

const folder = 'active_new/chapter6_to_10/express_problem';

export class express_problemUI extends View(
  'ui.active_new.chapter6_to_10.express_problemUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: `${folder}/bg.png`, centerX: 0, y: 70, mouseEnabled: false },
      {
        type: 'List',
        name: 'list_express',
        centerX: 0,
        y: 152,
        width: 450,
        height: 384,
        repeatX: 1,
        spaceY: 20,
        cell: {
          type: 'Box',
          runtime: 'runTime/BoxRunTime',
          width: 450,
          height: 92,
          ...middle,
          children: [
            { type: 'Image', skin: `${folder}/img_item.png`, x: 22 },
            { type: 'Image', skin: `${folder}/img_icon.png`, x: 30, y: 8 },
            {
              type: 'Label',
              name: 'express_name',
              x: 131,
              y: 8,
              width: 216,
              height: 44,
              bold: true,
              fontSize: 28,
              color: '#3a3154',
              valign: 'middle',
              overflow: 'shrink',
            },
            { type: 'Label', name: 'express_content', x: 131, y: 48, width: 216, height: 34, fontSize: 22, color: '#7a6a86', valign: 'middle' },
          ],
        },
      },
      remark,
      { type: 'Label', name: 'lbl_click', ...everywhere, visible: false },
    ],
  },
  LaterScene,
) {}
