import { everywhere, View } from '../../engine/view';
import { SourceBox } from '../goods/SourceBox';
import { box, dimmedExit, links, sheet } from './parts/sourceParts';

export class GoodTipsUI extends View(
  'ui.commonUI.GoodTipsUI',
  {
    ...everywhere,
    children: [
      dimmedExit,
      {
        ...box,
        children: [
          sheet,
          { type: 'Label', name: 'lbl_name', color: '#e4c99c', x: 168, y: 21, width: 233, height: 30, overflow: 'shrink' },
          { type: 'Label', name: 'lbl_info', fontSize: 20, x: 169, y: 63, width: 233, height: 66, wordWrap: true, leading: 4, overflow: 'shrink' },
          links,
        ],
      },
    ],
  },
  SourceBox,
) {}
