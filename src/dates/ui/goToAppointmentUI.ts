import { backButton } from '../../common/ui/parts/formHead';
import { onStage } from '../../common/ui/parts/wholeStage';
import { everywhere, scene, View } from '../../engine/view';
import { EveningPage } from '../EveningPage';
import { candleTable, pageArrow } from './parts/datePaper';

/** A date: its picture in a frame with a ribbon, and a lock while the hero's affection is too low. */
const card = scene({
  type: 'Box',
  width: 413,
  height: 188,
  children: [
    {
      type: 'Image',
      name: 'img_top',
      width: 413,
      height: 188,
      children: [{ type: 'Image', isMask: true, skin: 'selectCG/img_top_mask.png', width: 413, height: 188 }],
    },
    { type: 'Image', name: 'lbl_black', skin: 'selectCG/lbl_black.png' },
    { type: 'Image', name: 'img_box_bg', skin: 'selectCG/img_box_bg.png' },
    {
      type: 'Label',
      name: 'label_left',
      fontSize: 21,
      bold: true,
      stroke: 2,
      strokeColor: '#7a2458',
      x: 42,
      y: 136,
      width: 178,
      height: 38,
      valign: 'middle',
      overflow: 'shrink',
    },
    {
      type: 'Image',
      name: 'img_lock',
      skin: 'selectCG/img_lock.png',
      x: 56,
      y: 50,
      children: [
        { type: 'Label', name: 'lbl_haogan', fontSize: 22, x: 68, height: 54, valign: 'middle' },
        { type: 'Label', name: 'label_number', fontSize: 26, bold: true, color: '#ffe9b8', height: 52, valign: 'middle' },
        { type: 'Label', name: 'lbl_lock', fontSize: 22, height: 54, valign: 'middle' },
      ],
    },
    { type: 'Image', name: 'showRedDot', skin: 'commonUI/red_tip.png', x: 386, y: -6 },
  ],
});

export class goToAppointmentUI extends View(
  'ui.selectCG.goToAppointment.goToAppointmentUI',
  {
    ...everywhere,
    children: [
      candleTable,
      {
        ...onStage,
        children: [
          { type: 'Image', skin: 'selectCG/book.png', x: 232, y: 40 },
          {
            type: 'List',
            name: 'list_polt',
            x: 354,
            y: 138,
            width: 1002,
            height: 494,
            repeatX: 2,
            repeatY: 2,
            spaceX: 135,
            spaceY: 60,
            touchScroll: false,
            cell: card,
          },
          { ...pageArrow, visible: false, name: 'list_left', x: 186, rotation: 180 },
          { ...pageArrow, visible: false, name: 'list_right', x: 1486 },
        ],
      },
      backButton,
    ],
  },
  EveningPage,
) {}
