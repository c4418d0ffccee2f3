import { DialogNoFrameUI } from './ui/DialogNoFrameUI';

/** A text over the whole stage, without the dialogue frame. */
export class DialogNoFrame extends DialogNoFrameUI {
  constructor() {
    super('DialogNoFrame');
    this.alpha = 0;
  }
}
