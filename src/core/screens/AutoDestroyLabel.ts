import { Label } from '../../engine/Label';

/** A label for one showing: when it is taken away, it is gone with everything it started. */
export class AutoDestroyLabel extends Label {
  constructor(text = '') {
    super(text);
    this.on('removed', this, this.destroy);
  }
}
