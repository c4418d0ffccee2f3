import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
import { onBook } from './parts/bookParts';

const page = {
  type: 'Label',
  fontSize: 36,
  color: '#34334c',
  wordWrap: true,
  leading: 12,
  overflow: 'shrink',
  y: 124,
  width: 466,
  height: 506,
  mouseEnabled: false,
} as const;
const arrow = { type: 'Button', runtime: 'runTime/ButtonRunTime', skin: 'commonUI/arrow_polt.png', ...middle, y: 590 } as const;

export class clue_storyUI extends View(
  'ui.clue.clue_storyUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_clue.jpg', ...inTheMiddle },
      {
        ...onBook,
        name: 'box_book',
        children: [
          {
            type: 'Image',
            name: 'img_book',
            skin: 'clue/img_book.png',
            y: 20,
            mouseEnabled: true,
            children: [
              {
                type: 'Box',
                name: 'main',
                width: 1336,
                height: 700,
                mouseThrough: true,
                children: [
                  { ...page, name: 'text_left', x: 110 },
                  { ...page, name: 'text_right', x: 762 },
                  { ...arrow, name: 'img_left', x: 96, scaleX: -1 },
                  { ...arrow, name: 'img_right', x: 1240 },
                ],
              },
            ],
          },
        ],
      },
      {
        type: 'Button',
        runtime: 'runTime/ButtonRunTime',
        name: 'btn_back',
        skin: 'commonUI/btn_back.png',
        children: [{ type: 'Label', name: 'lbl_title', fontSize: 26, bold: true, x: 98, width: 124, height: 100, valign: 'middle', overflow: 'shrink' }],
      },
    ],
  },
  ZBaseView,
) {}
