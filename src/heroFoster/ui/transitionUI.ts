import { main } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, View } from '../../engine/view';

export class transitionUI extends View(
  'ui.chuyouNew.heroFoster.transitionUI',
  { ...everywhere, children: [{ ...main, children: [{ type: 'FrameAnimation', name: 'anim', width: 1248, height: 576, scale: 1.25 }] }] },
  ZBaseView,
) {}
