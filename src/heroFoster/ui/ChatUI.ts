/*
 * Lays out a full-stage chat view: a touch area at the bottom, the talk strip above it, and on top
 * a mask that ignores taps until code enables it.
 */
import { everywhere, View } from '../../engine/view';
import { talkStrip } from './parts/talkParts';

export class ChatUI extends View('ui.chuyouNew.heroFoster.chatUI', {
  ...everywhere,
  children: [
    {
      type: 'Box',
      name: 'main',
      ...everywhere,
      mouseThrough: true,
      children: [
        { type: 'Label', name: 'lbl_touch', ...everywhere },
        talkStrip(250),
        { type: 'Label', name: 'lbl_talk_mask', ...everywhere, mouseEnabled: false },
      ],
    },
  ],
}) {}
