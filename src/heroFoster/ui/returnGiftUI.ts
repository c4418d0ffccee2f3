import { everywhere, View } from '../../engine/view';
import { talkStrip } from './parts/talkParts';

export class returnGiftUI extends View('ui.chuyouNew.heroFoster.returnGiftUI', {
  ...everywhere,
  children: [
    { type: 'Box', name: 'main', ...everywhere, children: [{ type: 'Label', name: 'lbl_touch', ...everywhere, mouseEnabled: true }, talkStrip(250)] },
    { type: 'Label', name: 'lbl_talk_mask', ...everywhere, mouseEnabled: false },
  ],
}) {}
