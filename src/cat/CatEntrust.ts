import { openWhenLoaded } from '../core/screens/openForm';
import type { Flag } from '../net/answers/base';
import { NetDao } from '../net/NetDao';
import { cat_entrustUI } from './ui/cat_entrustUI';

/** A setting with which the grass is collected automatically whenever the bed is full. */
export class CatEntrust extends cat_entrustUI {
  static get Instance(): CatEntrust {
    return (this.mInstance ??= new CatEntrust());
  }
  private static mInstance?: CatEntrust;

  private changed: ((state: Flag) => void) | undefined = undefined;

  constructor() {
    super('CatEntrust');
    this.img_close.on('click', this, this.close);
    this.check_trust.on('click', this, this.trustClickHandle);
  }

  /** `changed` is called with the new state when the server has accepted it. */
  show(state: Flag, changed: (state: Flag) => void): void {
    openWhenLoaded(this, () => {
      this.changed = changed;
      this.check_trust.selected = state === 1;
      this.open();
    });
  }

  private trustClickHandle(): void {
    const catGrassOn = this.check_trust.selected ? 1 : 0;
    this.check_trust.mouseEnabled = false;
    NetDao.changeCatAutoState({ catGrassOn }, { owner: this, done: () => this.accepted(catGrassOn), fail: this.undo });
  }

  private accepted(state: Flag): void {
    this.check_trust.mouseEnabled = true;
    this.changed?.(state);
  }

  private undo(): void {
    this.check_trust.mouseEnabled = true;
    this.check_trust.selected = !this.check_trust.selected;
  }

  protected override clearData(): void {
    super.clearData();
    this.check_trust.mouseEnabled = true;
    this.changed = undefined;
  }
}
