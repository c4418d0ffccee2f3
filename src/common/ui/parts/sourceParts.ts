import { everywhere, inTheMiddle, scene } from '../../../engine/view';

/** Parts of the pop-ups that say where to get something. */

export const dimmedExit = scene({ type: 'Image', name: 'back_btn', skin: 'commonUI/9_title.png', alpha: 0.6, ...everywhere });

export const box = { type: 'Box', name: 'main', width: 435, height: 250, ...inTheMiddle, centerY: -34 } as const;

export const sheet = scene({
  type: 'Box',
  ...everywhere,
  mouseThrough: true,
  children: [
    {
      type: 'Image',
      name: 'img_border_bg',
      skin: 'commonUI/card_alert.png',
      sizeGrid: '30',
      centerX: 0,
      width: 446,
      height: 250,
      mouseEnabled: true,
    },
    {
      type: 'Image',
      name: 'img_kuang',
      x: 45,
      y: 21,
      width: 110,
      height: 110,
      sizeGrid: '35',
      children: [{ type: 'Image', name: 'img_good', ...inTheMiddle, width: 85, height: 85 }],
    },
    { type: 'Image', name: 'img_line', skin: 'commonUI/img_alert_line.png', x: 49, y: 150 },
    { type: 'Label', name: 'lbl_huoquetujing', fontSize: 20, color: '#aeb1db', x: 68, y: 140, height: 34, valign: 'middle' },
  ],
});

/** A place to get something: a rich text, or three texts of which the middle one is gold. */
export const linkRow = scene({
  type: 'Box',
  width: 381,
  height: 44,
  children: [
    { type: 'RichText', name: 'html_info', fontSize: 20, padding: '0,36,0,0', x: 4, y: 10, width: 380, mouseEnabled: false },
    { type: 'Label', name: 'lbl_one', fontSize: 20, x: 5, height: 44, valign: 'middle' },
    { type: 'Label', name: 'lbl_choice', fontSize: 20, color: '#e4c99c', x: 45, height: 44, valign: 'middle' },
    { type: 'Label', name: 'lbl_two', fontSize: 20, height: 44, valign: 'middle' },
    { type: 'Image', name: 'btn_goto', skin: 'commonUI/btn_jump.png', x: 349, y: 10, mouseEnabled: false },
    { type: 'Image', name: 'img_lock', skin: 'commonUI/good_lock.png', x: 341, y: -1, mouseEnabled: false, visible: false },
  ],
});

export const links = scene({ type: 'List', name: 'list_go', x: 44, y: 183, width: 376, height: 51, repeatX: 1, spaceY: 7, cell: linkRow });
