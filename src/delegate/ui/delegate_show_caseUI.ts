import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';
import { background, closeButton, fullClueNote, paper, reading, sheet } from './clueParts';

const folder = 'chuyouNew/heroFoster/newDelegate';

export class delegate_show_caseUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegate_show_caseUI',
  {
    ...everywhere,
    children: [
      background,
      {
        ...sheet,
        children: [
          paper,
          { type: 'Label', text: '案件评价：', fontSize: 26, bold: true, color: '#34334c', x: 88, y: 88 },
          { type: 'Image', name: 'img_result', skin: `${folder}/img_result_1.png`, x: 286, y: 104, ...middle, scale: 0.7 },
          { type: 'Image', skin: 'commonUI/img_title_line_2.png', centerX: 0, y: 158, width: 560, height: 14 },
          reading(75, 188, 570, 189),
          ...fullClueNote,
          closeButton,
        ],
      },
    ],
  },
  ZBaseView,
) {}
