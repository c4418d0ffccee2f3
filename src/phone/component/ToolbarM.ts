import { View } from '../../engine/view';
import { tellTime } from '../base/tellTime';

/** The status bar at the top of a page: the back button, the time and the phone's status icons. */
export class ToolbarM extends View('ui.phone.toolbarUI', {
  left: 0,
  right: 0,
  top: 0,
  height: 80,
  mouseThrough: true,
  children: [
    { type: 'Image', name: 'btn_exit', skin: 'phone/tb_exit.png', x: 20, y: 15, width: 50, height: 50, hitArea: [-20, -15, 90, 80] },
    { type: 'Label', name: 'lbl_time', fontSize: 26, color: '#5d52a4', bold: true, centerX: 0, y: 24 },
    { type: 'Image', name: 'img_status', skin: 'phone/status.png', right: 20, y: 20 },
  ],
}) {
  constructor() {
    super();
    tellTime(this, time => (this.lbl_time.text = time));
  }

  /** Whether the status bar is white, for dark backgrounds. */
  get isWhite(): boolean {
    return this.lbl_time.color === '#ffffff';
  }
  set isWhite(isWhite: boolean) {
    const tail = isWhite ? '_light.png' : '.png';
    this.btn_exit.skin = `phone/tb_exit${tail}`;
    this.img_status.skin = `phone/status${tail}`;
    this.lbl_time.color = isWhite ? '#ffffff' : '#5d52a4';
  }
}

declare module '../../engine/view' {
  interface Runtimes {
    'phone/component/ToolbarM': ToolbarM;
  }
}
