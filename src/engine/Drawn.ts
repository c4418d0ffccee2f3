import { Color, Container } from 'pixi.js';
import { setCached } from './caching';
import { Dispatcher } from './Dispatcher';
import { Effects, type Glow } from './effects';
import { redraw } from './redraw';

const DEGREES = Math.PI / 180;

/**
 * How something is drawn: where, how large, turned, faint, grey. What the renderer has for it is one container that only the
 * engine touches.
 */
export abstract class Drawn extends Dispatcher {
  /** For the engine only. */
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

  /** Both scales at once; reads the horizontal one. */
  get scale(): number {
    return this.scaleX;
  }
  set scale(value: number) {
    this.display.scale.set(value);
    this.reshaped();
  }

  /** Degrees, clockwise. */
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

  /** 180 degrees mirror it about its vertical axis. */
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
    const alpha = Math.min(1, Math.max(0, value)); // some easings swing beyond, and the renderer would begin again at 0
    if (alpha === this.display.alpha) return;
    this.display.alpha = alpha;
    redraw(this.display.parent ?? this.display); // it may not be seen any more
  }

  get visible(): boolean {
    return this.display.visible;
  }
  set visible(value: boolean) {
    if (value === this.display.visible) return;
    this.display.visible = value;
    redraw(this.display.parent ?? this.display); // it may not be seen any more
  }

  /** The light that falls on everything in it; "#ffffff" is all light. Unlike an effect it costs nothing. */
  get tint(): string {
    return new Color(this.display.tint).toHex();
  }
  set tint(color: string) {
    this.display.tint = color;
    this.redraw();
  }

  /** What it shows has changed. */
  protected redraw(): void {
    redraw(this.display);
  }

  /** Its scale or its pivot is new. */
  protected reshaped(): void {
    this.redraw();
  }

  // Effects, on everything in it

  get gray(): boolean {
    return this.#effects?.gray ?? false;
  }
  set gray(gray: boolean) {
    if (gray !== this.gray) this.#change({ gray });
  }

  /** -255 is black, 0 as it is, 255 white. */
  get brightness(): number {
    return this.#effects?.brightness ?? 0;
  }
  set brightness(brightness: number) {
    if (brightness !== this.brightness) this.#change({ brightness });
  }

  /** How far it is blurred, in points. */
  get blur(): number {
    return this.#effects?.blur ?? 0;
  }
  set blur(blur: number) {
    if (blur !== this.blur) this.#change({ blur });
  }

  /** A light around what shows: its colour, how far it reaches, how strong it is. */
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

  /** Everything in it is shown as one picture, which is drawn anew only when something in it changes: for a crowd that stands still. */
  get cached(): boolean {
    return this.display.isCachedAsTexture;
  }
  set cached(cached: boolean) {
    if (cached === this.cached) return;
    setCached(this.display, cached);
    this.redraw();
  }

  /** Draws a cached one anew although nothing in it seems to have changed. */
  refreshCache(): void {
    this.display.updateCacheTexture();
    this.redraw();
  }

  /** With everything that the engine has laid into the container. */
  destroy(): void {
    this.cached = false;
    this.offAll();
    this.display.destroy({ children: true });
    this.#effects?.end();
  }
}
