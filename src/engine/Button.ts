import type { Texture } from 'pixi.js';
import { Image } from './Image';
import { Label } from './Label';
import { withProperties } from './properties';
import { stripe } from './slice';

export interface ButtonLook {
  /** Number of states in the picture, from top to bottom: normal, pressed, selected. With two, the second is also used for "selected". */
  stateNum: number;
  label: string;
  labelFont: string;
  labelSize: number;
  /** Label colours of the states, "#34334c,#ffffff,#7563cf". A missing one is replaced by the last. */
  labelColors: string;
  labelBold: boolean;
  labelAlign: 'left' | 'center' | 'right';
  /** Space around the label: "top,right,bottom,left". -18 at the top moves the label up. */
  labelPadding: string;
  labelStroke: number;
  labelStrokeColor: string;
  /** Each tap changes `selected`. */
  toggle: boolean;
  selected: boolean;
  /** Shows the button in grey. A tap on a disabled button has no effect, and does not reach the nodes below either. */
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

/** A button with a picture, a label, both, or neither as an invisible touch area. Event: `change` when `selected` changes. */
export class Button extends withProperties<Image, ButtonLook>(Image, START) {
  private pressed = false;
  private mCaption: Label | undefined = undefined;

  constructor(skin = '') {
    super();
    this.mouseEnabled = true;
    if (skin) this.skin = skin;
  }

  /** The label's node, for properties that the button does not have itself. */
  get caption(): Label {
    return (this.mCaption ??= this.addChild(
      Object.assign(new Label(), { left: 0, right: 0, top: 0, bottom: 0, valign: 'middle', mouseEnabled: false }),
    ));
  }

  override hear(type: string, ...args: unknown[]): void {
    if (!this.ignoresTaps) {
      if (type === 'down') this.press(true);
      if (type === 'up' || type === 'out') this.press(false);
      if (type === 'click' && this.toggle) this.selected = !this.selected;
    }
    super.hear(type, ...args);
  }

  protected override changed(key: keyof ButtonLook): void {
    if (key === 'disabled') {
      this.gray = this.ignoresTaps = this.disabled;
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

/** A button with two states that selects itself when tapped. `change` comes before `click`. */
export class CheckBox extends Button {
  constructor(skin = '') {
    super(skin);
    this.stateNum = 2;
    this.toggle = true;
  }
}
