import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';
import { emptyBook, onBook } from './parts/bookParts';

const row = scene({
  type: 'Box',
  width: 540,
  height: 150,
  children: [
    { type: 'Image', name: 'border', skin: 'clue/checked_no.png' },
    { type: 'Image', name: 'img_item', x: 18, y: 8 },
    { type: 'Label', name: 'title', fontSize: 28, bold: true, valign: 'middle', x: 246, width: 270, height: 144, wordWrap: true, overflow: 'shrink' },
  ],
});

/** One of the three clues, with its explanation. */
const slot = <Number extends 1 | 2 | 3>(number: Number) =>
  ({
    type: 'Box',
    name: `kuang_${number}`,
    y: 158 * (number - 1),
    width: 560,
    height: 158,
    children: [
      { type: 'Image', skin: 'clue/kuang.png' },
      { type: 'Image', skin: 'clue/good.png', ...middle, x: 76, y: 76, scale: 1.06 },
      { type: 'Image', name: `img_good_${number}`, ...middle, x: 76, y: 73, width: 78, height: 78 },
      {
        type: 'Label',
        name: `explain_${number}`,
        fontSize: 22,
        color: '#34334c',
        valign: 'middle',
        leading: 10,
        wordWrap: true,
        overflow: 'shrink',
        x: 152,
        y: 10,
        width: 384,
        height: 132,
      },
    ],
  }) as const;

export class clue_breakUI extends View(
  'ui.clue.clue_breakUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      {
        ...onBook,
        name: 'main',
        children: [
          { type: 'List', name: 'list_break', x: 76, y: 96, width: 540, height: 524, repeatX: 1, spaceY: 22, cell: row },
          {
            type: 'Box',
            name: 'right_box',
            x: 704,
            y: 84,
            width: 560,
            height: 560,
            mouseThrough: true,
            children: [
              slot(1),
              slot(2),
              slot(3),
              { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'read_story', skin: 'clue/btn_polt.png', ...middle, x: 280, y: 520 },
            ],
          },
          emptyBook('暂无破解线索\n前往【阳台】功能收集更多线索故事吧'),
        ],
      },
      // An invisible back button. The visible one belongs to the screen below.
      { type: 'Button', name: 'btn_back', x: 1, width: 240, height: 100 },
    ],
  },
  ZBaseView,
) {}
