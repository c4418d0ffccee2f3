import { Container } from 'pixi.js';
import { showAsOne } from './caching';
import { clock } from './Clock';
import { Dispatcher } from './Dispatcher';
import { Effects, type Glow } from './effects';
import { Clip, Cut } from './masks';
import { picture } from './redraw';
import { Tween } from './Tween';

export interface Point {
  x: number;
  y: number;
}

/** A rectangle [x, y, width, height] or a circle [x, y, radius], in the node's own coordinates. */
export type Area = readonly [number, number, number, number] | readonly [number, number, number];

/** Pointer events of a node; whoever listens to one of them takes taps. */
export const POINTER_EVENTS = ['click', 'down', 'up', 'move', 'over', 'out'] as const;

const DEGREES = Math.PI / 180;
const given = (value: number): boolean => !Number.isNaN(value);

/**
 * A thing on the stage: place, size, pins, children and the rules for taps. What the renderer draws for it is one container
 * that only the engine touches.
 *
 * Events: `added` and `removed` when it gets or loses its own parent, `display` and `undisplay` when it enters or leaves the
 * stage with any of its ancestors, `resize`, and the pointer events, which bubble up to the stage.
 */
export class Node extends Dispatcher {
  /** For the engine only. */
  readonly display: Container;
  name = '';
  /** False: neither this node nor anything in it takes taps, they reach what lies below. True: it catches taps on its own area, also without a listener. */
  mouseEnabled: boolean | undefined = undefined;
  /** Taps on its own area fall through; its children still take theirs. */
  mouseThrough = false;
  /** Takes the place of its rectangle for taps; may lie outside of it. */
  hitArea: Area | undefined = undefined;
  /** Takes taps but tells nobody: a disabled button does not let the tap through to what lies below. */
  protected deaf = false;
  /** Cuts its parent to its own picture instead of showing it: `parent.mask`, for scene trees. */
  isMask = false;

  #parent: Node | undefined = undefined;
  readonly #children: Node[] = [];
  #displayed = false;
  #destroyed = false;
  #zOrder = 0;
  #width = NaN;
  #height = NaN;
  #anchorX = NaN;
  #anchorY = NaN;
  #left = NaN;
  #right = NaN;
  #top = NaN;
  #bottom = NaN;
  #centerX = NaN;
  #centerY = NaN;
  #pinned = false;
  #mask: Node | undefined = undefined;
  #cut: Cut | undefined = undefined;
  #clip: Clip | undefined = undefined;
  #effects: Effects | undefined = undefined;

  constructor(display: Container = new Container()) {
    super();
    this.display = display;
  }

  // Place and look

  get x(): number {
    return this.display.x;
  }
  set x(value: number) {
    this.display.x = value;
    picture.changed = true;
  }

  get y(): number {
    return this.display.y;
  }
  set y(value: number) {
    this.display.y = value;
    picture.changed = true;
  }

  pos(x: number, y: number): this {
    this.display.position.set(x, y);
    picture.changed = true;
    return this;
  }

  get scaleX(): number {
    return this.display.scale.x;
  }
  set scaleX(value: number) {
    this.display.scale.x = value;
    picture.changed = true;
    if (this.#pinned) this.#pin();
  }

  get scaleY(): number {
    return this.display.scale.y;
  }
  set scaleY(value: number) {
    this.display.scale.y = value;
    picture.changed = true;
    if (this.#pinned) this.#pin();
  }

  /** Both scales at once; reads the horizontal one. */
  get scale(): number {
    return this.scaleX;
  }
  set scale(value: number) {
    this.display.scale.set(value);
    picture.changed = true;
    if (this.#pinned) this.#pin();
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.display.rotation / DEGREES;
  }
  set rotation(value: number) {
    this.display.rotation = value * DEGREES;
    picture.changed = true;
  }

  get skewX(): number {
    return this.display.skew.x / DEGREES;
  }
  set skewX(value: number) {
    this.display.skew.x = value * DEGREES;
    picture.changed = true;
  }

  /** 180 degrees mirror the node about its vertical axis. */
  get skewY(): number {
    return this.display.skew.y / DEGREES;
  }
  set skewY(value: number) {
    this.display.skew.y = value * DEGREES;
    picture.changed = true;
  }

  get alpha(): number {
    return this.display.alpha;
  }
  set alpha(value: number) {
    this.display.alpha = value;
    picture.changed = true;
  }

  get visible(): boolean {
    return this.display.visible;
  }
  set visible(value: boolean) {
    this.display.visible = value;
    picture.changed = true;
  }

  /** The point in the node, in its own points, that lies at (x, y) and about which it turns and scales. */
  get pivotX(): number {
    return this.display.pivot.x;
  }
  set pivotX(value: number) {
    this.#anchorX = NaN;
    this.display.pivot.x = value;
    this.#moved();
  }

  get pivotY(): number {
    return this.display.pivot.y;
  }
  set pivotY(value: number) {
    this.#anchorY = NaN;
    this.display.pivot.y = value;
    this.#moved();
  }

  /** The pivot as a share of the size; it follows the size. */
  get anchorX(): number {
    return this.#anchorX;
  }
  set anchorX(value: number) {
    this.#anchorX = value;
    this.#anchor();
    this.#moved();
  }

  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(value: number) {
    this.#anchorY = value;
    this.#anchor();
    this.#moved();
  }

  // Size

  get width(): number {
    return given(this.#width) ? this.#width : this.contentWidth();
  }
  set width(value: number) {
    if (value === this.#width || (Number.isNaN(value) && Number.isNaN(this.#width))) return;
    this.#width = value;
    this.sized();
  }

  get height(): number {
    return given(this.#height) ? this.#height : this.contentHeight();
  }
  set height(value: number) {
    if (value === this.#height || (Number.isNaN(value) && Number.isNaN(this.#height))) return;
    this.#height = value;
    this.sized();
  }

  size(width: number, height: number): this {
    this.width = width;
    this.height = height;
    return this;
  }

  /** Whether a width was set; without one the content gives it. */
  protected get hasWidth(): boolean {
    return given(this.#width);
  }
  protected get hasHeight(): boolean {
    return given(this.#height);
  }

  /** How wide the content is: for a plain node the right-most edge of its children. Controls tell their own. */
  protected contentWidth(): number {
    let most = 0;
    for (const child of this.#children)
      if (this.#measures(child) && !given(child.#right)) most = Math.max(most, child.x + (child.width - child.pivotX) * child.scaleX);
    return most;
  }
  protected contentHeight(): number {
    let most = 0;
    for (const child of this.#children)
      if (this.#measures(child) && !given(child.#bottom)) most = Math.max(most, child.y + (child.height - child.pivotY) * child.scaleY);
    return most;
  }

  #measures(child: Node): boolean {
    return child.visible && child !== this.#mask;
  }

  /** To be called by a control whose content changed its size; a set size hides the change. */
  protected contentResized(): void {
    if (!given(this.#width) || !given(this.#height)) this.sized();
  }

  /** The size is new: controls lay out their inner parts here, and call super. */
  protected sized(): void {
    picture.changed = true;
    this.#anchor();
    this.#clip?.size(this.width, this.height);
    if (this.#pinned) this.#pin();
    for (const child of this.#children) if (child.#pinned) child.#pin();
    this.event('resize');
    if (this.#parent) this.#parent.#contentMoved();
  }

  /** A node without a size of its own is as large as its children: its anchor and its own pins follow them. */
  #contentMoved(): void {
    if (given(this.#width) && given(this.#height)) return;
    this.#anchor();
    if (this.#pinned) this.#pin();
  }

  #anchor(): void {
    if (given(this.#anchorX)) this.display.pivot.x = this.#anchorX * this.width;
    if (given(this.#anchorY)) this.display.pivot.y = this.#anchorY * this.height;
  }

  #moved(): void {
    picture.changed = true;
    if (this.#pinned) this.#pin();
  }

  // Pins: distances to the parent's edges and middle. They are plain numbers, so they can be tweened. NaN takes one away.

  get left(): number {
    return this.#left;
  }
  set left(value: number) {
    this.#left = value;
    this.#repin();
  }

  get right(): number {
    return this.#right;
  }
  set right(value: number) {
    this.#right = value;
    this.#repin();
  }

  get top(): number {
    return this.#top;
  }
  set top(value: number) {
    this.#top = value;
    this.#repin();
  }

  get bottom(): number {
    return this.#bottom;
  }
  set bottom(value: number) {
    this.#bottom = value;
    this.#repin();
  }

  get centerX(): number {
    return this.#centerX;
  }
  set centerX(value: number) {
    this.#centerX = value;
    this.#repin();
  }

  get centerY(): number {
    return this.#centerY;
  }
  set centerY(value: number) {
    this.#centerY = value;
    this.#repin();
  }

  #repin(): void {
    this.#pinned = [this.#left, this.#right, this.#top, this.#bottom, this.#centerX, this.#centerY].some(given);
    this.#moved();
  }

  #pin(): void {
    const parent = this.#parent;
    if (!parent) return;
    const { scale, pivot } = this.display;
    if (given(this.#left) && given(this.#right)) this.width = Math.max(0, (parent.width - this.#left - this.#right) / (scale.x || 1));
    if (given(this.#top) && given(this.#bottom)) this.height = Math.max(0, (parent.height - this.#top - this.#bottom) / (scale.y || 1));
    if (given(this.#centerX)) this.x = (parent.width - this.width * scale.x) / 2 + this.#centerX + pivot.x * scale.x;
    else if (given(this.#left)) this.x = this.#left + pivot.x * scale.x;
    else if (given(this.#right)) this.x = parent.width - this.#right - (this.width - pivot.x) * scale.x;
    if (given(this.#centerY)) this.y = (parent.height - this.height * scale.y) / 2 + this.#centerY + pivot.y * scale.y;
    else if (given(this.#top)) this.y = this.#top + pivot.y * scale.y;
    else if (given(this.#bottom)) this.y = parent.height - this.#bottom - (this.height - pivot.y) * scale.y;
  }

  // Family

  get parent(): Node | undefined {
    return this.#parent;
  }

  get children(): readonly Node[] {
    return this.#children;
  }

  /** Whether it is on the stage, with all its ancestors. */
  get displayed(): boolean {
    return this.#displayed;
  }

  get destroyed(): boolean {
    return this.#destroyed;
  }

  /** A larger value draws above its siblings; equal ones stack in the order of adding. */
  get zOrder(): number {
    return this.#zOrder;
  }
  set zOrder(value: number) {
    if (value === this.#zOrder) return;
    this.#zOrder = value;
    if (this.#parent) this.#parent.#lift(this);
  }

  /** Adds a child on top of those with its z-order. A child that is here already only comes to the top: it was never away. */
  addChild<Child extends Node>(child: Child): Child {
    return this.addChildAt(child, this.#children.length);
  }

  /** The same at an index, as far as the z-orders allow it. */
  addChildAt<Child extends Node>(child: Child, index: number): Child {
    if (child.#parent === this) this.#take(child);
    else child.removeSelf();
    const isNew = child.#parent !== this;
    child.#parent = this;
    this.#put(child, index);
    if (child.#pinned) child.#pin();
    if (isNew && child.isMask) this.mask = child;
    if (isNew) {
      child.event('added');
      child.show(child.parent?.displayed ?? false); // a listener may have sent it elsewhere
    }
    return child;
  }

  removeChild(child: Node): void {
    if (child.#parent !== this) return;
    if (child === this.#mask) return void (this.mask = undefined);
    this.#take(child);
    child.#parent = undefined;
    child.event('removed');
    child.show(child.parent?.displayed ?? false); // a listener may have put it back
  }

  removeSelf(): this {
    this.#parent?.removeChild(this);
    return this;
  }

  removeChildren(): void {
    for (const child of [...this.#children].reverse()) if (child !== this.#mask) this.removeChild(child);
  }

  /** The child of a name; with `deep` also one further down. */
  child(name: string, deep = false): Node | undefined {
    const own = this.#children.find(child => child.name === name);
    if (own || !deep) return own;
    for (const child of this.#children) {
      const found = child.child(name, true);
      if (found) return found;
    }
    return undefined;
  }

  childAt(index: number): Node | undefined {
    return this.#children[index];
  }

  indexOf(child: Node): number {
    return this.#children.indexOf(child);
  }

  contains(node: Node | undefined): boolean {
    for (let each = node; each; each = each.#parent) if (each === this) return true;
    return false;
  }

  /** Out of use for good, with everything in it and everything it started. */
  destroy(): void {
    if (this.#destroyed) return;
    this.removeSelf();
    if (this.#destroyed) return; // by a listener that destroys what leaves the stage
    this.#destroyed = true;
    for (const child of [...this.#children]) child.destroy();
    this.clipped = this.cached = false;
    clock.clearAll(this);
    Tween.clearAll(this);
    this.offAll();
    this.display.destroy();
  }

  #take(child: Node): void {
    this.#children.splice(this.#children.indexOf(child), 1);
    if (child !== this.#mask) this.display.removeChild(child.display);
    this.#familyChanged();
  }

  #put(child: Node, index: number): void {
    let at = Math.min(index, this.#children.length);
    while (at > 0 && this.#children[at - 1]!.#zOrder > child.#zOrder) at--;
    while (at < this.#children.length && this.#children[at]!.#zOrder < child.#zOrder) at++;
    this.#children.splice(at, 0, child);
    if (child !== this.#mask) this.#draw(child, at);
    this.#familyChanged();
  }

  #draw(child: Node, at: number): void {
    const above = this.#children.find((each, index) => index > at && each !== this.#mask);
    // The container may hold parts of the control itself, so the place is found by the neighbour, not by the index.
    if (above) this.display.addChildAt(child.display, this.display.getChildIndex(above.display));
    else this.display.addChild(child.display);
  }

  #familyChanged(): void {
    this.#contentMoved();
    if (this.gray) this.#applyEffects();
    picture.changed = true;
  }

  #lift(child: Node): void {
    this.#take(child);
    this.#put(child, this.#children.length);
  }

  /** The stage calls it for itself; everybody else follows the parent. */
  protected show(displayed: boolean): void {
    if (this.#displayed === displayed) return;
    this.#displayed = displayed;
    if (this.#cut) this.#cut.displayed = displayed;
    this.shown(displayed);
    this.event(displayed ? 'display' : 'undisplay');
    for (const child of [...this.#children]) if (child.#parent === this) child.show(this.#displayed);
  }

  /** It came onto the stage or left it: controls take and give back their textures here. */
  protected shown(_displayed: boolean): void {}

  // Masks

  /**
   * Only what lies under the mask's picture shows, with its soft edge. The mask is a child, so it is placed in the node's own
   * coordinates, and it may have children too; but it takes no taps, counts for no size and stays when the children are removed.
   */
  get mask(): Node | undefined {
    return this.#mask;
  }
  set mask(mask: Node | undefined) {
    const before = this.#mask;
    if (mask === before) return;
    this.#cut?.end();
    this.#cut = this.#mask = undefined;
    before?.removeSelf();
    if (mask) {
      if (mask.#parent !== this) this.addChild(mask);
      this.#mask = mask;
      this.#cut = new Cut(this.display, mask.display);
      this.#cut.displayed = this.#displayed;
      if (this.gray) this.#applyEffects();
    }
    picture.changed = true;
  }

  /** Children are drawn, and take taps, only inside the node's rectangle. */
  protected get clipped(): boolean {
    return this.#clip !== undefined;
  }
  protected set clipped(clipped: boolean) {
    if (clipped === this.clipped) return;
    this.#clip?.end();
    this.#clip = clipped ? new Clip(this.display) : undefined;
    this.#clip?.size(this.width, this.height);
    picture.changed = true;
  }

  // Effects: on the node with everything in it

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
    Object.assign((this.#effects ??= new Effects(this.display)), effects);
    this.#applyEffects();
    picture.changed = true;
  }

  #applyEffects(): void {
    this.#effects?.apply(this.#children.some(child => child !== this.#mask));
  }

  /** Everything in it is shown as one picture, which is drawn anew only when something in it changes: for a crowd that stands still. */
  get cached(): boolean {
    return this.display.isCachedAsTexture;
  }
  set cached(cached: boolean) {
    if (cached === this.cached) return;
    showAsOne(this.display, cached);
    picture.changed = true;
  }

  /** Draws a cached node anew although nothing in it seems to have changed. */
  refreshCache(): void {
    this.display.updateCacheTexture();
    picture.changed = true;
  }

  // Points and taps

  /** From the parent's coordinates to the node's own. */
  #fromParent(point: Point): Point {
    const { position, scale, pivot, skew, rotation } = this.display;
    const dx = point.x - position.x;
    const dy = point.y - position.y;
    if (!rotation && !skew.x && !skew.y) return { x: dx / scale.x + pivot.x, y: dy / scale.y + pivot.y };
    const a = Math.cos(rotation + skew.y) * scale.x;
    const b = Math.sin(rotation + skew.y) * scale.x;
    const c = -Math.sin(rotation - skew.x) * scale.y;
    const d = Math.cos(rotation - skew.x) * scale.y;
    const det = a * d - b * c;
    return { x: (d * dx - c * dy) / det + pivot.x, y: (a * dy - b * dx) / det + pivot.y };
  }

  #toParent({ x, y }: Point): Point {
    const { position, scale, pivot, skew, rotation } = this.display;
    const px = (x - pivot.x) * scale.x;
    const py = (y - pivot.y) * scale.y;
    return {
      x: position.x + Math.cos(rotation + skew.y) * px - Math.sin(rotation - skew.x) * py,
      y: position.y + Math.sin(rotation + skew.y) * px + Math.cos(rotation - skew.x) * py,
    };
  }

  /** From the node's coordinates to those of the stage, or of the given ancestor. */
  localToGlobal(point: Point, ancestor?: Node): Point {
    if (!this.#parent || ancestor === this) return point;
    return this.#parent.localToGlobal(this.#toParent(point), ancestor);
  }

  globalToLocal(point: Point): Point {
    return this.#parent ? this.#fromParent(this.#parent.globalToLocal(point)) : point;
  }

  /** The topmost node in this one that takes a tap at a point of the parent's coordinates. */
  hit(at: Point): Node | undefined {
    if (!this.visible || this.mouseEnabled === false || !this.scaleX || !this.scaleY) return undefined;
    const point = this.#fromParent(at);
    if (this.clipped && !this.#inRectangle(point)) return undefined;
    for (let i = this.#children.length - 1; i >= 0; i--) {
      const child = this.#children[i]!;
      const found = child === this.#mask ? undefined : child.hit(point);
      if (found) return found;
    }
    return this.#takesTaps && this.#inArea(point) ? this : undefined;
  }

  /** Tells the listeners of this node alone, unless it is deaf. */
  hear(type: string, ...args: unknown[]): void {
    if (!this.deaf) this.event(type, ...args);
  }

  get #takesTaps(): boolean {
    if (this.mouseThrough) return false;
    return this.mouseEnabled === true || POINTER_EVENTS.some(type => this.hasListener(type));
  }

  #inRectangle({ x, y }: Point): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  #inArea(point: Point): boolean {
    const area = this.hitArea;
    if (!area) return this.#inRectangle(point);
    const [x, y, third, height] = area;
    if (height === undefined) return Math.hypot(point.x - x, point.y - y) <= third;
    return point.x >= x && point.y >= y && point.x < x + third && point.y < y + height;
  }
}

/** A plain container. */
export class Box extends Node {}
