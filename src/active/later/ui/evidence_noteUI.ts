import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/chapter6_to_10/evidence_note';
const desk = 'active_new/chapter6_to_10/verification_daily';
const page = { type: 'Image', anchorX: 0.5, x: 780, y: 68 } as const;
const arrow = { type: 'Image', skin: 'commonUI/arrow_polt.png', hitArea: [-31, -27, 100, 100] } as const;

export class evidence_noteUI extends View(
  'ui.active_new.chapter6_to_10.evidence_noteUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', name: 'img_bg', skin: `${desk}/img_bg.jpg`, width: 1560, height: 720 },
          { ...page, name: 'content_1', skin: `${folder}/2.png`, alpha: 0 },
          { ...page, name: 'content_2', skin: `${folder}/1.png`, alpha: 0 },
          { ...page, name: 'content_3', skin: `${folder}/3.png`, scale: 0.8, alpha: 0 },
          { type: 'Image', name: 'img_evidence', skin: `${folder}/img_evidence.png`, x: 685, y: 480, visible: false },
          { type: 'Image', name: 'img_end', skin: `${desk}/end_read.png`, x: 1227, y: 566, visible: false },
          { ...arrow, name: 'img_right', x: 1350, y: 336, visible: false },
          { ...arrow, name: 'img_left', x: 205, y: 382, rotation: 180, visible: false },
          { type: 'Box', name: 'box_active_bag', width: 1560, height: 720, mouseThrough: true },
          { type: 'Image', name: 'content_4', skin: `${folder}/4.jpg`, ...middle, x: 780, y: 360, scale: 0.6, visible: false },
          { type: 'Image', name: 'img_knife', skin: `${folder}/img_flashlight.png`, pivotX: 137, x: 1416, y: 272, hitArea: [0, -43, 171, 150], visible: false },
          { type: 'Label', name: 'lbl_end', width: 1560, height: 720, visible: false },
        ],
      },
    ],
  },
  LaterScene,
) {}
