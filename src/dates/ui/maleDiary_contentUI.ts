import { onStage } from '../../common/ui/parts/wholeStage';
import { everywhere, middle, View } from '../../engine/view';
import { EveningPage } from '../EveningPage';
import { candleTable, pageArrow } from './parts/datePaper';

const text = { type: 'Label', fontSize: 32, color: '#4a2f62', wordWrap: true, leading: 12, overflow: 'shrink', width: 438, mouseEnabled: false } as const;

export class maleDiary_contentUI extends View(
  'ui.selectCG.goToAppointment.maleDiary_contentUI',
  {
    ...everywhere,
    children: [
      candleTable,
      {
        ...onStage,
        children: [
          { type: 'Image', name: 'img_book_bg', skin: 'selectCG/maleDiary/book.png', x: 124, y: 4 },
          {
            type: 'Label',
            name: 'title_text',
            fontSize: 40,
            bold: true,
            color: '#8a3a74',
            x: 246,
            y: 96,
            width: 438,
            height: 60,
            valign: 'middle',
            overflow: 'shrink',
          },
          { ...text, name: 'content_1', x: 246, y: 186, height: 412 },
          { ...text, name: 'content_1_ex', x: 246, y: 101, height: 497 },
          { ...text, name: 'content_2', x: 876, y: 101, height: 497 },
          { ...pageArrow, name: 'left_arrow', x: 68, rotation: 180 },
          { ...pageArrow, name: 'right_arrow', x: 1492 },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_back',
            skin: 'commonUI/btn_calcle_1.png',
            ...middle,
            x: 1474,
            y: 62,
            hitArea: [-20, -20, 100, 100],
          },
        ],
      },
    ],
  },
  EveningPage,
) {}
