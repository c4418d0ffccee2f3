import { everywhere, scene } from '../../../engine/view';

export const INK = '#32314a';

export const paper = scene({ type: 'Image', runtime: 'phone/base/FullPicture', skin: 'phone/telephone_bg.jpg' });
/** The status bar: back button, time and status icons. */
export const toolbar = scene({ type: 'Box', name: 'toolbar', runtime: 'phone/component/ToolbarM' });
/** The status bar for dark backgrounds. */
export const whiteToolbar = scene({ ...toolbar, isWhite: true });
export const heading = { type: 'Label', fontSize: 48, color: INK, bold: true, x: 36, y: 88 } as const;

/** A mask that rounds the corners of its parent. */
export const roundCorners = scene({ type: 'Image', isMask: true, skin: 'phone/img_quick_delete.png', sizeGrid: '28', ...everywhere });

/** The first parts of most pages: background, status bar and title. */
export const app = [paper, toolbar, scene({ ...heading, name: 'lbl_form_title' })] as const;

/** The picture and text on a page without content. */
export const emptyNote = (text: string) =>
  scene({
    type: 'Box',
    name: 'default_container',
    left: 0,
    right: 0,
    top: 520,
    height: 400,
    visible: false,
    children: [
      { type: 'Image', skin: 'phone/default_bg.png', centerX: 0 },
      { type: 'Label', text, color: '#6e6d92', centerX: 0, y: 340 },
    ],
  });
