import { scene } from '../../../engine/view';

export const INK = '#32314a';

/** What every app begins with: paper, the bar with the way back, and the title. */
export const app = [
  scene({ type: 'Image', runtime: 'phone/base/FullPicture', skin: 'phone/telephone_bg.jpg' }),
  scene({ type: 'Box', name: 'toolbar', runtime: 'phone/component/ToolbarM' }),
  scene({ type: 'Label', name: 'lbl_form_title', fontSize: 30, color: INK, bold: true, centerX: 0, y: 94 }),
] as const;
