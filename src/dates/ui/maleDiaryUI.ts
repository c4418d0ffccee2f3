import { backButton } from '../../common/ui/parts/formHead';
import { onStage } from '../../common/ui/parts/wholeStage';
import { everywhere, middle, scene, View } from '../../engine/view';
import { EveningPage } from '../EveningPage';
import { candleTable, heartBadge } from './parts/datePaper';

const folder = 'selectCG/maleDiary';

/** An entry of the diary: a torn page, held by three rings. */
const page = scene({
  type: 'Box',
  width: 621,
  height: 173,
  children: [
    {
      type: 'Image',
      name: 'border_shading',
      skin: `${folder}/border_shading.png`,
      children: [
        {
          type: 'Label',
          name: 'dairy_title',
          fontSize: 27,
          bold: true,
          color: '#4a2f62',
          x: 78,
          y: 22,
          width: 370,
          height: 40,
          valign: 'middle',
          overflow: 'ellipsis',
        },
        { type: 'Label', name: 'dairy_short', fontSize: 21, color: '#6d4f7e', x: 78, y: 62, width: 370, height: 40, valign: 'middle', overflow: 'ellipsis' },
        { type: 'Label', name: 'lock_label', text: '解锁条件', fontSize: 20, color: '#a07aa8', x: 78, y: 104, height: 38, valign: 'middle' },
        { type: 'Image', name: 'img_good', skin: `${folder}/img_good.png`, ...middle, x: 184, y: 124 },
        { type: 'Label', name: 'lbl_need_lev', fontSize: 22, bold: true, color: '#b04a7c', x: 206, y: 104, height: 38, valign: 'middle' },
        { type: 'Image', name: 'img_open', skin: `${folder}/img_open.png`, ...middle, x: 548, y: 82 },
        { type: 'Image', name: 'img_lock_icon', skin: `${folder}/lock_icon.png`, ...middle, x: 540, y: 82 },
        { type: 'Image', name: 'img_red_dot', skin: 'commonUI/red_tip.png', x: 584, y: 0 },
      ],
    },
  ],
});

export class maleDiaryUI extends View(
  'ui.selectCG.goToAppointment.maleDiaryUI',
  {
    ...everywhere,
    children: [
      candleTable,
      {
        ...onStage,
        children: [
          { type: 'Image', skin: `${folder}/book.png`, x: 214, y: 2 },
          { type: 'Image', name: 'img_pic_bg', x: 388, y: 34, width: 443, height: 625 },
          { type: 'Image', skin: `${folder}/corners.png`, x: 378, y: 24 },
          { ...heartBadge('lbl_feel_lev', { color: '#8a4a78' }), x: 318, y: 214 },
          { type: 'List', name: 'list_diary', x: 876, y: 86, width: 675, height: 528, repeatX: 1, spaceY: 5, cell: page },
        ],
      },
      backButton,
    ],
  },
  EveningPage,
) {}
