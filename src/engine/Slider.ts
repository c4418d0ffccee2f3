import { Image } from './Image';
import { withProperties } from './properties';
import { Box } from './Node';
import { Touch } from './Pointers';

export interface SliderLook {
  min: number;
  max: number;
  value: number;
  /** Step between two values. */
  tick: number;
  /** Pictures of the track, of its filled part, and of the knob. */
  skin: string;
  barSkin: string;
  knobSkin: string;
  /** Nine-slice borders of the track and its filled part. */
  sizeGrid: string;
}

const START: SliderLook = { min: 0, max: 100, value: 0, tick: 1, skin: '', barSkin: '', knobSkin: '', sizeGrid: '' };

/**
 * A slider. Without pictures of its own it is an invisible touch area, for a screen that draws the slider itself. Event: `change`, sent
 * during the drag too.
 */
export class Slider extends withProperties<Box, SliderLook>(Box, START) {
  private readonly track = this.addChild(new Image());
  private readonly bar = this.addChild(new Image());
  private readonly knob = this.addChild(new Image());
  private told = 0;
  private finger: number | undefined = undefined;

  constructor() {
    super();
    this.mouseEnabled = true;
    for (const part of [this.track, this.knob]) part.on('loaded', this, this.place);
  }

  override hear(type: string, ...args: unknown[]): void {
    if (args[0] instanceof Touch) this.follow(args[0]);
    super.hear(type, ...args);
  }

  protected override changed(): void {
    const { track, bar, knob, look } = this;
    const { min, max, value, tick, sizeGrid } = look;
    Object.assign(track, { skin: look.skin, sizeGrid });
    Object.assign(bar, { skin: look.barSkin, sizeGrid });
    knob.skin = look.knobSkin;
    look.value = Math.max(min, Math.min(max, min + Math.round((value - min) / tick) * tick)) || 0;
    this.place();
    if (look.value === this.told) return;
    this.told = look.value;
    this.event('change');
  }

  protected override sized(): void {
    super.sized();
    this.place();
  }

  private follow(touch: Touch): void {
    if (touch.type === 'down') {
      this.finger = touch.id;
      touch.claim(this); // keeps a surrounding panel from scrolling
    }
    if (touch.id !== this.finger) return;
    if (touch.type === 'up') this.finger = undefined;
    const { min, max, knob, width } = this;
    const { x } = this.globalToLocal({ x: touch.stageX, y: touch.stageY });
    this.value = min + ((x - knob.width / 2) / (width - knob.width || 1)) * (max - min);
  }

  private place(): void {
    const { width, height, track, bar, knob, min, max, value } = this;
    if (this.hasWidth) track.width = width;
    track.y = (height - track.height) / 2;
    knob.pos(((value - min) / (max - min || 1)) * (width - knob.width), (height - knob.height) / 2);
    bar.size(knob.x + knob.width / 2, track.height).pos(0, track.y);
  }
}
