import { clock } from './Clock';
import { Drawn } from './Drawn';
import { fromParent, isWithin, toParent, type Area, type Point } from './geometry';
import { Crop, Cut } from './masks';
import { Pins, type Pin } from './Pins';
import { Tween } from './Tween';

export type { Area, Point } from './geometry';

/** Pointer events of a node; whoever listens to one of them takes taps. */
export const POINTER_EVENTS = ['click', 'down', 'up', 'move', 'over', 'out'] as const;

const given = (value: number): boolean => !Number.isNaN(value);

/**
 * A thing on the stage: size, pins, children and the rules for taps; see `Drawn` for its place and look.
 *
 * Events: `added` and `removed` when it gets or loses its own parent, `display` and `undisplay` when it enters or leaves the
 * stage with any of its ancestors, `resize`, and the pointer events, which bubble up to the stage.
 */
export class Node extends Drawn {
  name = '';
  /**
   * False: neither this node nor anything in it takes taps, they reach what lies below. True: it catches taps on its own area, also
   * without a listener.
   */
  mouseEnabled: boolean | undefined = undefined;
  /** Taps on its own area fall through; its children still take theirs. */
  mouseThrough = false;
  /** Takes the place of its rectangle for taps; may lie outside of it. */
  hitArea: Area | undefined = undefined;
  /** Takes taps but tells nobody: a disabled button does not let the tap through to what lies below. */
  protected deaf = false;
  /** Cuts its parent to its own picture instead of showing it: `parent.mask`, for scene trees. */
  isMask = false;
  /** The resource group of the pictures in it. A screen has its own, so its pictures leave the memory with it. */
  group = '';

  #parent: Node | undefined = undefined;
  readonly #children: Node[] = [];
  #displayed = false;
  #destroyed = false;
  #zOrder = 0;
  #width = NaN;
  #height = NaN;
  #anchorX = NaN;
  #anchorY = NaN;
  #pins: Pins | undefined = undefined;
  #mask: Node | undefined = undefined;
  #cut: Cut | undefined = undefined;
  #crop: Crop | undefined = undefined;

  // Size

  get width(): number {
    return given(this.#width) ? this.#width : this.contentWidth();
  }
  set width(value: number) {
    if (Object.is(value, this.#width)) return;
    this.#width = value;
    this.sized();
  }

  get height(): number {
    return given(this.#height) ? this.#height : this.contentHeight();
  }
  set height(value: number) {
    if (Object.is(value, this.#height)) return;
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
      if (this.#measures(child) && !given(child.right)) most = Math.max(most, child.x + (child.width - child.pivotX) * child.scaleX);
    return most;
  }
  protected contentHeight(): number {
    let most = 0;
    for (const child of this.#children)
      if (this.#measures(child) && !given(child.bottom)) most = Math.max(most, child.y + (child.height - child.pivotY) * child.scaleY);
    return most;
  }

  #measures(child: Node): boolean {
    return child.visible && child !== this.#mask;
  }

  /** To be called by a control whose content changed its size; a set size hides the change. */
  protected contentResized(): void {
    if (!this.hasWidth || !this.hasHeight) this.sized();
  }

  /** The size is new: controls lay out their inner parts here, and call super. */
  protected sized(): void {
    this.redraw();
    this.#anchor();
    this.#crop?.size(this.width, this.height);
    this.#pin();
    for (const child of this.#children) child.#pin();
    this.event('resize');
    if (this.#parent) this.#parent.#contentMoved();
  }

  /** A node without a size of its own is as large as its children, so whatever hangs on its size follows them. */
  #contentMoved(): void {
    if (this.hasWidth && this.hasHeight) return;
    this.redraw();
    this.#anchor();
    this.#pin();
    for (const child of this.#children) child.#pin();
    if (this.#parent) this.#parent.#contentMoved();
  }

  /** The point in the node, in its own points, that lies at (x, y) and about which it turns and scales. */
  get pivotX(): number {
    return this.display.pivot.x;
  }
  set pivotX(value: number) {
    this.#anchorX = NaN;
    this.display.pivot.x = value;
    this.reshaped();
  }

  get pivotY(): number {
    return this.display.pivot.y;
  }
  set pivotY(value: number) {
    this.#anchorY = NaN;
    this.display.pivot.y = value;
    this.reshaped();
  }

  /** The pivot as a share of the size; it follows the size. */
  get anchorX(): number {
    return this.#anchorX;
  }
  set anchorX(value: number) {
    this.#anchorX = value;
    this.#anchor();
    this.reshaped();
  }

  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(value: number) {
    this.#anchorY = value;
    this.#anchor();
    this.reshaped();
  }

  #anchor(): void {
    if (given(this.#anchorX)) this.display.pivot.x = this.#anchorX * this.width;
    if (given(this.#anchorY)) this.display.pivot.y = this.#anchorY * this.height;
  }

  protected override reshaped(): void {
    super.reshaped();
    this.#pin();
  }

  // Pins: distances to the parent's edges and middle. They are plain numbers, so they can be tweened. NaN takes one away.

  get left(): number {
    return this.#pins?.left ?? NaN;
  }
  set left(value: number) {
    this.#setPin('left', value);
  }

  get right(): number {
    return this.#pins?.right ?? NaN;
  }
  set right(value: number) {
    this.#setPin('right', value);
  }

  get top(): number {
    return this.#pins?.top ?? NaN;
  }
  set top(value: number) {
    this.#setPin('top', value);
  }

  get bottom(): number {
    return this.#pins?.bottom ?? NaN;
  }
  set bottom(value: number) {
    this.#setPin('bottom', value);
  }

  get centerX(): number {
    return this.#pins?.centerX ?? NaN;
  }
  set centerX(value: number) {
    this.#setPin('centerX', value);
  }

  get centerY(): number {
    return this.#pins?.centerY ?? NaN;
  }
  set centerY(value: number) {
    this.#setPin('centerY', value);
  }

  #setPin(pin: Pin, value: number): void {
    this.#pins ??= new Pins();
    this.#pins[pin] = value;
    this.#pin();
  }

  #pin(): void {
    if (this.#parent) this.#pins?.place(this, this.#parent);
  }

  /** Where a backdrop in it begins and ends. In a screen it runs on below the cut-outs of the glass, of which all else keeps clear. */
  get ends(): readonly [left: number, right: number] {
    return this.#parent && this.#pins?.spans ? this.#parent.ends : [0, this.width];
  }

  /** Whether it is such a backdrop. Only pictures and grounds are. */
  get runsOn(): boolean {
    return false;
  }
  /** It goes from edge to edge, and what lies on it keeps to the middle. */
  protected get spans(): boolean {
    return this.#pins?.spans === true && this.#children.every(child => given(child.centerX));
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
    child.#pin();
    if (this.#pins?.spans) this.#pin();
    if (isNew && child.isMask) this.mask = child;
    if (isNew) {
      child.event('added');
      child.setDisplayed(child.parent?.displayed ?? false); // a listener may have sent it elsewhere
    }
    return child;
  }

  removeChild(child: Node): void {
    if (child.#parent !== this) return;
    if (child === this.#mask) return void (this.mask = undefined);
    this.#take(child);
    child.#parent = undefined;
    child.event('removed');
    child.setDisplayed(child.parent?.displayed ?? false); // a listener may have put it back
  }

  removeSelf(): this {
    this.#parent?.removeChild(this);
    return this;
  }

  removeChildren(): void {
    for (const child of [...this.#children].reverse()) if (child !== this.#mask) this.removeChild(child);
  }

  /** Its children are out of use for good. */
  destroyChildren(): void {
    for (const child of [...this.children]) child.destroy();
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

  /** The group that its pictures belong to: of all groups around it the largest, since a panel leaves with its screen. */
  get homeGroup(): string {
    return this.#parent?.homeGroup || this.group;
  }

  contains(node: Node | undefined): boolean {
    for (let each = node; each; each = each.#parent) if (each === this) return true;
    return false;
  }

  /** Out of use for good, with everything in it and everything it started. */
  override destroy(): void {
    if (this.#destroyed) return;
    this.removeSelf();
    if (this.#destroyed) return; // by a listener that destroys what leaves the stage
    this.#destroyed = true;
    this.setDisplayed(false); // while its listeners still hear: one to its removal may have sent it here
    for (const child of [...this.#children]) child.destroy();
    this.clipped = false;
    clock.clearAll(this);
    Tween.clearAll(this);
    super.destroy();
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
    this.redraw();
  }

  #lift(child: Node): void {
    this.#take(child);
    this.#put(child, this.#children.length);
  }

  /** The stage calls it for itself; everybody else follows the parent. */
  protected setDisplayed(displayed: boolean): void {
    if (this.#displayed === displayed) return;
    this.#displayed = displayed;
    for (const cut of [this.#cut, this.#crop]) if (cut) cut.displayed = displayed;
    this.shown(displayed);
    this.event(displayed ? 'display' : 'undisplay');
    for (const child of [...this.#children]) if (child.#parent === this) child.setDisplayed(this.#displayed);
  }

  /** Whether it fills its rectangle with a picture or a colour that lets nothing through. What lies below a full stage of it is not drawn. */
  get isSolid(): boolean {
    return false;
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
    }
    this.redraw();
  }

  /** Children are drawn, and take taps, only inside the node's rectangle. */
  protected get clipped(): boolean {
    return this.#crop !== undefined;
  }
  protected set clipped(clipped: boolean) {
    if (clipped === this.clipped) return;
    this.#crop?.end();
    this.#crop = undefined;
    if (clipped) {
      this.#crop = new Crop(this.display);
      this.#crop.size(this.width, this.height);
      this.#crop.displayed = this.#displayed;
    }
    this.redraw();
  }

  // Taps

  /** From the node's coordinates to those of the stage, or of the given ancestor. */
  localToGlobal(point: Point, ancestor?: Node): Point {
    if (!this.#parent || ancestor === this) return point;
    return this.#parent.localToGlobal(toParent(this.display, point), ancestor);
  }

  /** Where its middle lies on the stage. */
  get middleOnStage(): Point {
    return this.localToGlobal({ x: this.width / 2, y: this.height / 2 });
  }

  globalToLocal(point: Point): Point {
    return this.#parent ? fromParent(this.display, this.#parent.globalToLocal(point)) : point;
  }

  /** The topmost node in this one that takes a tap at a point of the parent's coordinates. */
  hit(at: Point): Node | undefined {
    if (!this.visible || this.mouseEnabled === false || !this.scaleX || !this.scaleY) return undefined;
    const point = fromParent(this.display, at);
    if (this.clipped && !isWithin(this.#rectangle, point)) return undefined;
    for (let i = this.#children.length - 1; i >= 0; i--) {
      const child = this.#children[i]!;
      const found = child === this.#mask ? undefined : child.hit(point);
      if (found) return found;
    }
    return this.#takesTaps && isWithin(this.hitArea ?? this.#rectangle, point) ? this : undefined;
  }

  /** Tells the listeners of this node alone, unless it is deaf. */
  hear(type: string, ...args: unknown[]): void {
    if (!this.deaf) this.event(type, ...args);
  }

  get #takesTaps(): boolean {
    if (this.mouseThrough) return false;
    return this.mouseEnabled === true || POINTER_EVENTS.some(type => this.hasListener(type));
  }

  get #rectangle(): Area {
    return [0, 0, this.width, this.height];
  }
}

/** A plain container. */
export class Box extends Node {}
