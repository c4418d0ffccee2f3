import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, View } from '../../engine/view';

export class transitionUI extends View(
  'ui.chuyouNew.heroFoster.transitionUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        width: 1560,
        height: 720,
        ...inTheMiddle,
        children: [{ type: 'FrameAnimation', name: 'anim', width: 1248, height: 576, scale: 1.25 }],
      },
    ],
  },
  ZBaseView,
) {}
