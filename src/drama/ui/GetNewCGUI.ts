import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

const aside = { type: 'Image', ...middle, centerX: 0 } as const;

export class GetNewCGUI extends View(
  'ui.chapter.GetNewCGUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Image', skin: 'commonUI/9_title_ex.png', sizeGrid: '3,4,5,6', ...everywhere },
          {
            type: 'Box',
            name: 'box_cg',
            ...inTheMiddle,
            width: 1216,
            height: 577,
            children: [
              {
                type: 'Image',
                name: 'img_cg',
                width: 1249,
                height: 576,
                ...inTheMiddle,
                children: [{ type: 'Image', skin: 'commonUI/img_border.png', sizeGrid: '20,20,20,20', isMask: true, ...everywhere }],
              },
              { ...aside, skin: 'showReward/congratulation_di.png', y: -10, scale: 0.8 },
              { ...aside, skin: 'showReward/congratulation.png', y: -10, scale: 0.8 },
            ],
          },
          { type: 'Label', name: 'lbl_name', visible: false },
          { type: 'Label', name: 'lbl_mask', ...everywhere, mouseEnabled: true },
        ],
      },
    ],
  },
  ZBaseView,
) {}
