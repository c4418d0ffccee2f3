/*
 * Lays out the playing of a voice card: the picture at the left, and a panel with captions, time
 * and progress at the right. The picture is clipped by a mask child of the same 360 by 640, so
 * both must be resized together. img_pro begins 1 high and shows progress only once its height is
 * changed. The back button stands outside the main box and is held by right and top, so it keeps
 * to the corner of a wide screen.
 */
import { main } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

/**
 * A subfolder of the one the other card operation views use. The sizeGrid of 24 keeps the corners
 * of its card_mask.png from being stretched.
 */
const folder = 'chuyouNew/heroFoster/cardOperation/card_voice';

/** A voice card, and beside it the captions and the progress. */
export class cardOperation_voiceUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardOperation_voiceUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_3.jpg', ...inTheMiddle },
      {
        ...main,
        children: [
          { type: 'Image', skin: 'commonUI/card_shadow.png', x: 208, y: 26, width: 416, height: 690 },
          {
            type: 'Image',
            name: 'img_card',
            x: 222,
            y: 40,
            width: 360,
            height: 640,
            children: [{ type: 'Image', name: 'img_card_mask', isMask: true, skin: `${folder}/card_mask.png`, sizeGrid: '24', width: 360, height: 640 }],
          },
          {
            type: 'Box',
            x: 716,
            y: 195,
            width: 610,
            height: 330,
            children: [
              { type: 'Image', skin: `${folder}/ground.png`, sizeGrid: '30', width: 610, height: 330 },
              { type: 'FrameAnimation', name: 'anim_music', width: 610, height: 330 },
              { type: 'Image', name: 'img_pro', skin: `${folder}/pro.png`, x: 33, y: 43, width: 73, height: 1 },
              { type: 'Image', name: 'img_play_bg', skin: `${folder}/play_1.png`, x: 10, y: 5 },
              { type: 'Label', name: 'lbl_time', text: '00:00', fontSize: 22, color: '#e4c99c', right: 28, y: 290, width: 90, align: 'right' },
              { type: 'Box', name: 'box_lyrics', x: 140, y: 65, width: 456, height: 200 },
            ],
          },
        ],
      },
      { type: 'Image', name: 'btn_back', skin: 'commonUI/btn_calcle_1.png', right: 60, top: 26, hitArea: [-30, -26, 120, 110] },
    ],
  },
  ZBaseView,
) {}
