import { View } from '../../engine/view';
import { SourceBox } from '../SourceBox';
import { dimmedExit, links, sheet } from './sourceParts';

export class AskCardReviewBoxUI extends View(
  'ui.commonUI.AskCardReviewBoxUI',
  {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    children: [
      dimmedExit,
      {
        type: 'Box',
        name: 'main',
        width: 435,
        height: 250,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: -34,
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
