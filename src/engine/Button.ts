import type { Texture } from 'pixi.js';
import { Image } from './Image';
import { Label } from './Label';
import { withLook } from './look';
import { stripe } from './slice';

export interface ButtonLook {
  /** How many states lie one under the other in the picture: normal, pressed, selected. With two, the second serves for both. */
  stateNum: number;
  label: string;
  labelFont: string;
  labelSize: number;
  /** Colours of the states, "#34334c,#ffffff,#7563cf"; where one is missing the last one serves. */
  labelColors: string;
  labelBold: boolean;
  labelAlign: 'left' | 'center' | 'right';
  /** "top,right,bottom,left"; -18 at the top lifts the label. */
  labelPadding: string;
  labelStroke: number;
  labelStrokeColor: string;
  /** A tap selects it, the next one does not. */
  toggle: boolean;
  selected: boolean;
  /** Grey; takes taps and tells nobody. */
  disabled: boolean;
}

const START: ButtonLook = {
  stateNum: 1,
  label: '',
  labelFont: 'sy',
  labelSize: 24,
  labelColors: '#ffffff',
  labelBold: false,
  labelAlign: 'center',
  labelPadding: '',
  labelStroke: 0,
  labelStrokeColor: '#000000',
  toggle: false,
  selected: false,
  disabled: false,
};

/** A button with a picture, a label, both or neither: then it is an area for taps. Events: `change` when `selected` changes. */
export class Button extends withLook<Image, ButtonLook>(Image, START) {
  private pressed = false;
  private mCaption: Label | undefined = undefined;

  constructor(skin = '') {
    super();
    this.mouseEnabled = true;
    if (skin) this.skin = skin;
  }

  /** The label, for what a button has no value of its own for. */
  get caption(): Label {
    return (this.mCaption ??= this.addChild(
      Object.assign(new Label(), { left: 0, right: 0, top: 0, bottom: 0, valign: 'middle', mouseEnabled: false }),
    ));
  }

  override hear(type: string, ...args: unknown[]): void {
    if (!this.deaf) {
      if (type === 'down') this.press(true);
      if (type === 'up' || type === 'out') this.press(false);
      if (type === 'click' && this.toggle) this.selected = !this.selected;
    }
    super.hear(type, ...args);
  }

  protected override changed(key: keyof ButtonLook): void {
    if (key === 'disabled') {
      this.gray = this.deaf = this.disabled;
      this.pressed = false;
    }
    this.draw();
    if (key === 'selected') this.event('change');
    else this.contentResized();
  }

  protected override partOf(texture: Texture): Texture {
    return stripe(texture, Math.min(this.state, this.stateNum - 1), this.stateNum);
  }

  protected override contentWidth(): number {
    return super.contentWidth() || (this.mCaption?.textWidth ?? 0);
  }
  protected override contentHeight(): number {
    return super.contentHeight() || (this.mCaption?.textHeight ?? 0);
  }

  protected override draw(): void {
    super.draw();
    if (this.label || this.mCaption) this.write();
  }

  private get state(): number {
    if (this.selected) return 2;
    return this.pressed ? 1 : 0;
  }

  private press(pressed: boolean): void {
    if (pressed === this.pressed) return;
    this.pressed = pressed;
    this.draw();
  }

  private write(): void {
    const colors = this.labelColors.split(',');
    Object.assign(this.caption, {
      text: this.label,
      font: this.labelFont,
      fontSize: this.labelSize,
      color: colors[this.state] ?? colors.at(-1),
      bold: this.labelBold,
      align: this.labelAlign,
      padding: this.labelPadding,
      stroke: this.labelStroke,
      strokeColor: this.labelStrokeColor,
    });
  }
}

/** A button of two states that selects itself, and tells `change` before `click`. */
export class CheckBox extends Button {
  constructor(skin = '') {
    super(skin);
    this.stateNum = 2;
    this.toggle = true;
  }
}
