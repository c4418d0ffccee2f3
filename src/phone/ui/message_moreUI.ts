import { everywhere, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';
import { INK, paper, toolbar } from './parts/app';

export class message_moreUI extends View(
  'ui.phone.message_moreUI',
  {
    ...everywhere,
    children: [
      paper,
      toolbar,
      { type: 'Label', name: 'title_name', fontSize: 48, bold: true, color: INK, x: 30, y: 104 },
      { type: 'Panel', name: 'panel_list', left: 20, right: 20, top: 203, bottom: 20 },
      { type: 'Box', name: 'message_more_list_help', width: 600, height: 400, centerX: 0, centerY: 0, visible: false },
    ],
  },
  PhonePage,
) {}
