import { Label } from '../../engine/Label';

/** A label that is destroyed, with its timers and tweens, as soon as it is removed. */
export class AutoDestroyLabel extends Label {
  constructor(text = '') {
    super(text);
    this.on('removed', this, this.destroy);
  }
}
