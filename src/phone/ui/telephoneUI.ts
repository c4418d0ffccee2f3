import { everywhere, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { heading, INK, emptyNote, paper, toolbar } from './parts/app';

/** The parts that a row for a hero and a row for a call have in common. */
const row = [
  scene({ type: 'Image', skin: 'phone/memory_bg.png', sizeGrid: '40', x: 14, width: 692, height: 108 }),
  scene({ type: 'Image', name: 'img_avatar', x: 38, y: 10, width: 80, height: 80 }),
  scene({ type: 'Label', name: 'lbl_name', fontSize: 30, bold: true, color: INK, x: 138, y: 16, width: 300, overflow: 'ellipsis' }),
  scene({ type: 'Label', name: 'lbl_desc', x: 138, y: 58, width: 300, height: 34, overflow: 'ellipsis' }),
] as const;

const list = { repeatX: 1, left: 0, right: 0, top: 170, bottom: 0, visible: false } as const;

export class telephoneUI extends View(
  'ui.phone.telephoneUI',
  {
    ...everywhere,
    children: [
      paper,
      {
        type: 'Box',
        name: 'box_summary',
        ...everywhere,
        children: [
          { ...heading, name: 'lbl_form_title' },
          {
            type: 'List',
            name: 'list_summary',
            ...list,
            spaceY: 20,
            cell: { type: 'Box', width: 720, height: 100, children: [...row, { type: 'Label', name: 'lbl_time', color: '#6e6d92', right: 40, y: 18 }] },
          },
        ],
      },
      {
        type: 'Box',
        name: 'box_detail',
        ...everywhere,
        visible: false,
        children: [
          { ...heading, name: 'detail_name' },
          { type: 'Image', name: 'tel_edit', skin: 'phone/more.png', x: 644, y: 86, hitArea: [-10, -12, 70, 74] },
          { type: 'Box', name: 'phone_more_help', x: 634, y: 76, width: 70, height: 70, visible: false },
          {
            type: 'List',
            name: 'list_detail',
            ...list,
            spaceY: 30,
            cell: {
              type: 'Box',
              width: 720,
              height: 100,
              children: [
                ...row,
                { type: 'Label', name: 'lbl_time', leading: 5, align: 'right', valign: 'middle', right: 104, y: 10, height: 80 },
                { type: 'Image', name: 'btn_back', right: 40, y: 30 },
              ],
            },
          },
        ],
      },
      emptyNote('暂无通话记录~'),
      toolbar,
    ],
  },
  PhonePage,
) {}
