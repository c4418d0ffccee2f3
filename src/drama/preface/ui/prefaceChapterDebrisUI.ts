import { main } from '../../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../../engine/view';

const piece = { type: 'Image', ...middle } as const;

export class prefaceChapterDebrisUI extends View(
  'ui.plotUI.prefaceChapterDebrisUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', width: 1560, height: 720, skin: 'res/chapter/preface/debris_1.jpg' },
          { ...piece, name: 'img_1', width: 344, height: 307, x: 1087, y: 106, skin: 'res/chapter/preface/debris_ex_2.png' },
          { ...piece, name: 'img_3', width: 381, height: 314, x: 383, y: 598, skin: 'res/chapter/preface/debris_ex_3.png' },
          { ...piece, name: 'img_2', width: 305, height: 405, x: 1192, y: 536, skin: 'res/chapter/preface/debris_ex_4.png' },
          { type: 'Image', name: 'img_light', x: 915, y: -47, width: 344, height: 307, mouseEnabled: false, skin: 'res/chapter/preface/debris_ex_2_light.png' },
        ],
      },
    ],
  },
  ZBaseView,
) {}
