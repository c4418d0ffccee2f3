import { Image } from './Image';

/** A progress bar. `skin` is the track; the picture with the same name and "$bar" fills it from the left. Event: `change`. */
export class ProgressBar extends Image {
  private readonly bar: Image = this.addChild(Object.assign(new Image(), { height: 0, mouseEnabled: false }));
  private mValue = 0;

  /** Progress from 0 to 1. */
  get value(): number {
    return this.mValue;
  }
  set value(value: number) {
    const within = Math.min(1, Math.max(0, value || 0));
    if (within === this.mValue) return;
    this.mValue = within;
    this.fill();
    this.event('change');
  }

  override get skin(): string {
    return super.skin;
  }
  override set skin(path: string) {
    super.skin = path;
    this.bar.skin = path.replace(/(\.\w+)$/, '$$bar$1');
  }

  override get sizeGrid(): string {
    return super.sizeGrid;
  }
  override set sizeGrid(grid: string) {
    super.sizeGrid = grid;
    this.bar.sizeGrid = grid;
  }

  protected override sized(): void {
    super.sized();
    this.fill();
  }

  private fill(): void {
    this.bar.size(this.width * this.mValue, this.height);
  }
}
