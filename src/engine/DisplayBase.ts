import { Color, Container } from 'pixi.js';
import { setCached } from './caching';
import { Dispatcher } from './Dispatcher';
import { Effects, type Glow } from './effects';
import { redraw } from './redraw';

const DEGREES = Math.PI / 180;

/** Base of everything on the stage: position, size, rotation, opacity and effects. It wraps one container of the renderer. */
export abstract class DisplayBase extends Dispatcher {
  /** The renderer's container. Only for the engine. */
  readonly display: Container;
  #effects: Effects | undefined = undefined;

  constructor(display: Container = new Container()) {
    super();
    this.display = display;
  }

  get x(): number {
    return this.display.x;
  }
  set x(value: number) {
    this.display.x = value;
    this.redraw();
  }

  get y(): number {
    return this.display.y;
  }
  set y(value: number) {
    this.display.y = value;
    this.redraw();
  }

  pos(x: number, y: number): this {
    this.display.position.set(x, y);
    this.redraw();
    return this;
  }

  get scaleX(): number {
    return this.display.scale.x;
  }
  set scaleX(value: number) {
    this.display.scale.x = value;
    this.reshaped();
  }

  get scaleY(): number {
    return this.display.scale.y;
  }
  set scaleY(value: number) {
    this.display.scale.y = value;
    this.reshaped();
  }

  /** Sets both scales. Reading returns `scaleX`. */
  get scale(): number {
    return this.scaleX;
  }
  set scale(value: number) {
    this.display.scale.set(value);
    this.reshaped();
  }

  /** Rotation in degrees, clockwise. */
  get rotation(): number {
    return this.display.rotation / DEGREES;
  }
  set rotation(value: number) {
    this.display.rotation = value * DEGREES;
    this.redraw();
  }

  get skewX(): number {
    return this.display.skew.x / DEGREES;
  }
  set skewX(value: number) {
    this.display.skew.x = value * DEGREES;
    this.redraw();
  }

  /** Skew in degrees; 180 mirrors the node horizontally. */
  get skewY(): number {
    return this.display.skew.y / DEGREES;
  }
  set skewY(value: number) {
    this.display.skew.y = value * DEGREES;
    this.redraw();
  }

  get alpha(): number {
    return this.display.alpha;
  }
  set alpha(value: number) {
    const alpha = Math.min(1, Math.max(0, value)); // some easings go beyond 0 and 1, which the renderer can't handle
    if (alpha === this.display.alpha) return;
    this.display.alpha = alpha;
    redraw(this.display.parent ?? this.display); // the node itself may be invisible now, so its parent is marked
  }

  get visible(): boolean {
    return this.display.visible;
  }
  set visible(value: boolean) {
    if (value === this.display.visible) return;
    this.display.visible = value;
    redraw(this.display.parent ?? this.display); // the node itself may be invisible now, so its parent is marked
  }

  /** Multiplies all colours of the node and its children; "#ffffff" changes nothing. Cheaper than an effect. */
  get tint(): string {
    return new Color(this.display.tint).toHex();
  }
  set tint(color: string) {
    this.display.tint = color;
    this.redraw();
  }

  /** Requests a new frame because the node has changed. */
  protected redraw(): void {
    redraw(this.display);
  }

  /** Requests a new frame after a change of scale or pivot. Subclasses also update what depends on these. */
  protected reshaped(): void {
    this.redraw();
  }

  // Effects on the node and its children

  get gray(): boolean {
    return this.#effects?.gray ?? false;
  }
  set gray(gray: boolean) {
    if (gray !== this.gray) this.#change({ gray });
  }

  /** Brightness from -255 (black) over 0 (unchanged) to 255 (white). */
  get brightness(): number {
    return this.#effects?.brightness ?? 0;
  }
  set brightness(brightness: number) {
    if (brightness !== this.brightness) this.#change({ brightness });
  }

  /** Blur radius in points. */
  get blur(): number {
    return this.#effects?.blur ?? 0;
  }
  set blur(blur: number) {
    if (blur !== this.blur) this.#change({ blur });
  }

  /** Colour, size and strength of a glow around the node. */
  get glow(): Glow | undefined {
    return this.#effects?.glow;
  }
  set glow(glow: Glow | undefined) {
    if (glow !== this.glow) this.#change({ glow });
  }

  #change(effects: Partial<Effects>): void {
    Object.assign((this.#effects ??= new Effects(this.display)), effects).apply();
    this.redraw();
  }

  /**
   * Draws the node with its children into one texture, which is renewed only when something in it changes. For many nodes that rarely
   * change.
   */
  get cached(): boolean {
    return this.display.isCachedAsTexture;
  }
  set cached(cached: boolean) {
    if (cached === this.cached) return;
    setCached(this.display, cached);
    this.redraw();
  }

  /** Destroys the node with its display objects and effects. */
  destroy(): void {
    this.cached = false;
    this.offAll();
    this.display.destroy({ children: true });
    this.#effects?.end();
  }
}
