import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, View } from '../../engine/view';
import { background, closeButton, fullClueNote, paper, reading, sheet } from './clueParts';

export class delegate_show_clueUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegate_show_clueUI',
  {
    ...everywhere,
    children: [
      background,
      {
        ...sheet,
        children: [
          paper,
          { type: 'Label', name: 'lbl_clue_state_desc', fontSize: 20, color: '#a07c51', centerX: 0, y: 62 },
          { type: 'Label', name: 'lbl_clue_id', fontSize: 32, bold: true, color: '#34334c', centerX: 0, y: 96 },
          { type: 'Image', skin: 'commonUI/img_title_line_2.png', centerX: 0, y: 152, width: 560, height: 14 },
          reading(88, 186, 544, 143),
          ...fullClueNote,
          closeButton,
        ],
      },
    ],
  },
  ZBaseView,
) {}
