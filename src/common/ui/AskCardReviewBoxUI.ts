import { everywhere, View } from '../../engine/view';
import { SourceBox } from '../goods/SourceBox';
import { box, dimmedExit, links, sheet } from './parts/sourceParts';

export class AskCardReviewBoxUI extends View(
  'ui.commonUI.AskCardReviewBoxUI',
  {
    ...everywhere,
    children: [
      dimmedExit,
      {
        ...box,
        children: [
          sheet,
          { type: 'Label', name: 'lbl_shiyue', color: '#fff3d2', x: 168, y: 21 },
          { type: 'Label', name: 'lbl_card_name', color: '#e4c99c', x: 215, y: 21, width: 194, height: 30, overflow: 'shrink' },
          { type: 'Label', name: 'lbl_define', fontSize: 20, x: 169, y: 70, width: 233, height: 66, wordWrap: true, leading: 4, overflow: 'shrink' },
          links,
        ],
      },
    ],
  },
  SourceBox,
) {}
