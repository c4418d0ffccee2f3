import { backButtonWithTitle } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';
import { heartBadge } from './parts/datePaper';

const folder = 'selectCG/armrestMeet';

/** A section of the date. A line leads to the next section. */
const section = scene({
  type: 'Box',
  width: 369,
  height: 113,
  children: [
    { type: 'Image', name: 'img_line', skin: `${folder}/img_line.png`, x: 178, y: 106 },
    {
      type: 'Image',
      name: 'img_border',
      skin: `${folder}/img_border.png`,
      children: [
        {
          type: 'Label',
          name: 'lbl_name',
          fontSize: 27,
          bold: true,
          color: '#6a2f5e',
          x: 94,
          y: 14,
          width: 180,
          height: 42,
          valign: 'middle',
          overflow: 'shrink',
        },
      ],
    },
    { type: 'Image', name: 'img_unlock', skin: `${folder}/img_unlock.png`, x: 24, y: 28 },
    { type: 'Image', name: 'img_lock', skin: `${folder}/img_lock.png`, x: 24, y: 28 },
    { type: 'Label', text: '解锁条件：', fontSize: 20, color: '#a0668c', x: 94, y: 60, height: 34, valign: 'middle' },
    { type: 'Image', skin: 'selectCG/maleDiary/img_good.png', ...middle, x: 196, y: 77, scale: 0.8 },
    { type: 'Label', name: 'lbl_feel_lev', fontSize: 20, bold: true, color: '#b04a7c', x: 214, y: 60, height: 34, valign: 'middle' },
    { type: 'Image', name: 'btn_go', skin: `${folder}/btn_go.png`, ...middle, x: 314, y: 55 },
  ],
});

export class armrestMeetUI extends View(
  'ui.selectCG.goToAppointment.armrestMeetUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          // The picture is aligned to the right edge, where the sections lie over it. A narrow stage then cuts off its left side.
          { type: 'Image', name: 'img_bg', width: 1560, height: 720, ...middle, right: 0, centerY: 0 },
          { type: 'Image', skin: `${folder}/panel.png`, width: 520, right: 0, top: 0, bottom: 0 },
          { type: 'List', name: 'list_item', right: 51, centerY: 0, width: 364, height: 605, repeatX: 1, spaceY: 20, cell: section },
          { type: 'Box', left: 40, bottom: 40, width: 120, height: 150, children: [{ ...heartBadge('lbl_heart_num'), x: 60, y: 56 }] },
          // Hidden below the stage. The button would open the list of rewards, which the server gives without being asked.
          {
            type: 'Image',
            runtime: 'runTime/ImageRunTime',
            name: 'img_reward',
            skin: 'commonUI/btn_gold.png',
            x: 60,
            y: 797,
            children: [{ type: 'Image', name: 'img_tip', skin: 'commonUI/red_tip.png', visible: false }],
          },
          backButtonWithTitle,
        ],
      },
    ],
  },
  ZBaseView,
) {}
