import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

export class lookDetailUI extends View(
  'ui.tujianUI.lookDetailUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Label', bgColor: '#000000', ...everywhere },
          // A blurred copy fills the stage beside the card, which is narrower.
          { type: 'Image', name: 'img_behind', width: 878, height: 1560, ...inTheMiddle, rotation: -90, alpha: 0.8, mouseEnabled: false },
          { type: 'Image', name: 'img_big_cg', width: 1560, height: 720, ...inTheMiddle },
          { type: 'Image', name: 'img_big_card', width: 720, height: 1280, ...inTheMiddle, rotation: -90, visible: false },
        ],
      },
    ],
  },
  ZBaseView,
) {}
