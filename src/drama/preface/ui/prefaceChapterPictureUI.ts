import { main } from '../../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../../engine/view';

const frame = { type: 'Image', mouseEnabled: true, ...middle, scale: 1.1 } as const;

export class prefaceChapterPictureUI extends View(
  'ui.plotUI.prefaceChapterPictureUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { ...frame, name: 'img_picture_4', skin: 'preface_chapter/picture_3.png', scale: 1.2, x: 1403.5, y: 1015 },
          { ...frame, name: 'img_picture_3', skin: 'preface_chapter/picture_3.png', x: 1077, y: 323 },
          { ...frame, name: 'img_picture_2', skin: 'preface_chapter/picture_2.png', x: 734, y: 358 },
          { ...frame, name: 'img_picture_1', skin: 'preface_chapter/picture_1.png', x: 421, y: 320 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
