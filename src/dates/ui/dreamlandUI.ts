import { backButton } from '../../common/ui/parts/formHead';
import { onStage } from '../../common/ui/parts/wholeStage';
import { everywhere, middle, scene, View } from '../../engine/view';
import { EveningPage } from '../EveningPage';
import { candleTable, heartBadge } from './parts/datePaper';

const folder = 'selectCG/dreamLand';
const line = { type: 'Label', valign: 'middle', overflow: 'ellipsis' } as const;

const row = scene({
  type: 'Box',
  width: 746,
  height: 150,
  children: [
    {
      type: 'Box',
      name: 'border_shading',
      x: 78,
      y: 5,
      children: [
        { type: 'Image', skin: `${folder}/border_shading.png` },
        { ...line, name: 'dream_title', fontSize: 28, bold: true, color: '#6a2f5e', x: 56, y: 22, width: 300, height: 44 },
        { ...line, name: 'dream_intro', fontSize: 20, color: '#7d5a86', x: 56, y: 68, width: 460, height: 36 },
        {
          type: 'Label',
          name: 'lbl_unlock_condition',
          fontSize: 20,
          color: '#a0668c',
          x: 312,
          y: 20,
          width: 110,
          height: 40,
          align: 'right',
          valign: 'middle',
        },
        { type: 'Image', skin: 'selectCG/maleDiary/img_good.png', ...middle, x: 446, y: 41, scale: 0.8 },
        { type: 'Label', name: 'box_heart_num', fontSize: 20, bold: true, color: '#b04a7c', x: 464, y: 20, height: 40, valign: 'middle' },
        { type: 'Image', name: 'goto_icon', skin: `${folder}/goto_icon.png`, ...middle, x: 556, y: 67 },
        { type: 'Image', name: 'red_tip', skin: 'commonUI/red_tip.png', x: 582, y: -4 },
      ],
    },
    { type: 'Image', name: 'img_music', skin: `${folder}/icon.png`, x: 10, y: 24 },
  ],
});

export class dreamlandUI extends View(
  'ui.selectCG.goToAppointment.dreamlandUI',
  {
    ...everywhere,
    children: [
      candleTable,
      {
        ...onStage,
        children: [
          { type: 'Image', name: 'img_head', x: 90, y: 80, width: 640, height: 640 },
          { ...heartBadge('heart_num'), x: 644, y: 176 },
          { type: 'List', name: 'list_dream', x: 800, y: 167, width: 684, height: 553, repeatX: 1, spaceY: 10, cell: row },
        ],
      },
      backButton,
    ],
  },
  EveningPage,
) {}
