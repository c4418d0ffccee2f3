import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';
import { PhonePage } from '../base/PhonePage';

/** Distance of the second reply from the lower edge. */
export const SECOND_REPLY = 845;

/** A reply that the player can choose. The bubble grows with its text. */
const reply = <const Row extends string, const Bubble extends string, const Text extends string>(
  [row, bubble, text]: readonly [Row, Bubble, Text],
  bottom: number,
) =>
  scene({
    type: 'Box',
    name: row,
    width: 720,
    height: 60,
    centerX: 0,
    bottom,
    mouseThrough: true,
    visible: false,
    children: [
      {
        type: 'Image',
        name: bubble,
        runtime: 'phone/base/ImageScale',
        skin: 'phone/item_reply_bg.png',
        sizeGrid: '25,46,24,46',
        ...inTheMiddle,
        width: 450,
        height: 50,
        children: [
          { type: 'Image', skin: 'phone/item_reply_icon.png', x: 10, centerY: -1 },
          { type: 'Label', name: text, width: 360, wordWrap: true, leading: 5, padding: '0,5,0,5', x: 60, centerY: -1 },
        ],
      },
    ],
  });

export class callingUI extends View(
  'ui.phone.callingUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#000000', ...everywhere },
      { type: 'Image', name: 'calling_bg', runtime: 'phone/base/FullPicture' },
      // The hero stands on the lower edge, so that his face is above the subtitles on a short phone too.
      { type: 'Box', name: 'role_container', width: 720, height: 1560, centerX: 0, bottom: 0, mouseEnabled: false },
      { type: 'Image', skin: 'phone/call_dusk.png', left: 0, right: 0, bottom: 0, height: 860 },
      {
        type: 'Box',
        name: 'box_dialog',
        width: 700,
        height: 140,
        centerX: 0,
        bottom: 500,
        visible: false,
        children: [
          { type: 'Image', name: 'dialog_bg', skin: 'phone/call_dialog_bg.png' },
          { type: 'Label', name: 'lbl_dialog', x: 126, width: 448, height: 140, leading: 16, valign: 'middle', wordWrap: true },
        ],
      },
      { type: 'Label', name: 'lbl_time', width: 500, height: 30, fontSize: 30, align: 'center', centerX: 0, bottom: 361 },
      { type: 'Image', name: 'btn_cancel', runtime: 'phone/base/ImageScale', skin: 'phone/btn_refuse.png', ...middle, centerX: 0, bottom: 220 },
      { type: 'Label', name: 'lbl_tip', text: '挂断', color: '#e6dcff', centerX: 0, bottom: 165 },
      reply(['box_reply_1', 'reply_bg_1', 'lbl_reply_text_1'], 750),
      reply(['box_reply_2', 'reply_bg_2', 'lbl_reply_text_2'], SECOND_REPLY),
    ],
  },
  PhonePage,
) {}
