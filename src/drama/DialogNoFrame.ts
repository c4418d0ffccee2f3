import { DialogNoFrameUI } from './ui/DialogNoFrameUI';

/** A line over the whole stage, without a frame. */
export class DialogNoFrame extends DialogNoFrameUI {
  constructor() {
    super('DialogNoFrame');
    this.alpha = 0;
  }
}
