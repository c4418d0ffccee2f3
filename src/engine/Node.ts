import { clock } from './Clock';
import { DisplayBase } from './DisplayBase';
import { fromParent, isWithin, toParent, type Area, type Point } from './geometry';
import { RectangleMask, PictureMask } from './masks';
import { Pins, type Pin } from './Pins';
import { Tween } from './Tween';

export type { Area, Point } from './geometry';

/** The pointer events of a node. A node with a listener for one of them takes taps. */
const POINTER_EVENTS = ['click', 'down', 'up', 'move', 'over', 'out'] as const;

const given = (value: number): boolean => !Number.isNaN(value);

/**
 * A node of the stage: size, position relative to the parent, children and touch. `DisplayBase` has its position and look.
 *
 * Events: `added` and `removed` when its parent changes, `display` and `undisplay` when it enters or leaves the stage, also with an
 * ancestor, `resize`, and the pointer events, which bubble up to the stage.
 */
export class Node extends DisplayBase {
  name = '';
  /**
   * False: the node and its children ignore taps, which go to the nodes below. True: it takes taps on its area even without a listener.
   * Undefined: it takes taps if it has a listener.
   */
  mouseEnabled: boolean | undefined = undefined;
  /** Taps on the node's area are lost: the node and its children don't get them, and neither do the nodes below. */
  isShield = false;
  /** The node ignores taps on its own area; its children still take theirs. */
  mouseThrough = false;
  /** Touch area that replaces the node's rectangle, and may lie outside of the rectangle. */
  hitArea: Area | undefined = undefined;
  /** Takes taps without calling listeners, so that a tap on a disabled button does not reach the node below. */
  protected ignoresTaps = false;
  /** For scene trees: uses this child as the `mask` of its parent. */
  isMask = false;
  /** Resource group of the pictures in this node. A screen has its own group, which is released when it closes. */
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
  #cut: PictureMask | undefined = undefined;
  #crop: RectangleMask | undefined = undefined;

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

  /** Whether a width was set. Otherwise the content determines it. */
  protected get hasWidth(): boolean {
    return given(this.#width);
  }
  protected get hasHeight(): boolean {
    return given(this.#height);
  }

  /** Width of the content: for a plain node the right edge of its children. Controls override it. */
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

  /** Updates the node after a change of its content's size. Called by controls. Has no effect if both sizes of the node are set. */
  protected contentResized(): void {
    if (!this.hasWidth || !this.hasHeight) this.sized();
  }

  /** Updates everything that depends on the node's size. Controls override this to lay out their parts, and call `super`. */
  protected sized(): void {
    this.redraw();
    this.#anchor();
    this.#crop?.size(this.width, this.height);
    this.#pin();
    for (const child of this.#children) child.#pin();
    this.event('resize');
    if (this.#parent) this.#parent.#contentMoved();
  }

  /** Updates everything that depends on the size, if it is determined by the children. */
  #contentMoved(): void {
    if (this.hasWidth && this.hasHeight) return;
    this.redraw();
    this.#anchor();
    this.#pin();
    for (const child of this.#children) child.#pin();
    if (this.#parent) this.#parent.#contentMoved();
  }

  /** The point of the node that lies at (x, y), and the centre of rotation and scaling. */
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

  /** The pivot as a fraction of the size. It follows when the size changes. */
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

  // Distances to the parent's edges and centre. They can be tweened; NaN removes one.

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

  /**
   * Left and right end of the range that a full-width background covers. On phones with a camera cut-out this range is wider than the
   * screen's content.
   */
  get ends(): readonly [left: number, right: number] {
    return this.#parent && this.#pins?.spans ? this.#parent.ends : [0, this.width];
  }

  /**
   * Whether the node is a full-width background, which also covers the area behind a camera cut-out. Only images and labels without text
   * can be.
   */
  get isBackdrop(): boolean {
    return false;
  }
  /** Whether the node is as wide as its parent, and all of its children are centred. */
  protected get spans(): boolean {
    return this.#pins?.spans === true && this.#children.every(child => given(child.centerX));
  }

  // Parent and children

  get parent(): Node | undefined {
    return this.#parent;
  }

  get children(): readonly Node[] {
    return this.#children;
  }

  /** Whether the node is on the stage. */
  get displayed(): boolean {
    return this.#displayed;
  }

  get destroyed(): boolean {
    return this.#destroyed;
  }

  /** Nodes with a higher value are drawn above their siblings; equal ones in the order of adding. */
  get zOrder(): number {
    return this.#zOrder;
  }
  set zOrder(value: number) {
    if (value === this.#zOrder) return;
    this.#zOrder = value;
    if (this.#parent) this.#parent.#lift(this);
  }

  /** Adds a child on top of those with the same `zOrder`. An existing child only moves to the top. */
  addChild<Child extends Node>(child: Child): Child {
    return this.addChildAt(child, this.#children.length);
  }

  /** Like `addChild`, at an index. `zOrder` has priority. */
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
      child.setDisplayed(child.parent?.displayed ?? false); // a listener may have moved the child
    }
    return child;
  }

  removeChild(child: Node): void {
    if (child.#parent !== this) return;
    if (child === this.#mask) return void (this.mask = undefined);
    this.#take(child);
    child.#parent = undefined;
    child.event('removed');
    child.setDisplayed(child.parent?.displayed ?? false); // a listener may have added the child again
  }

  removeSelf(): this {
    this.#parent?.removeChild(this);
    return this;
  }

  removeChildren(): void {
    for (const child of [...this.#children].reverse()) if (child !== this.#mask) this.removeChild(child);
  }

  destroyChildren(): void {
    for (const child of [...this.children]) child.destroy();
  }

  /** Finds a child by name; with `deep` also further down. */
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

  /** The resource group of the pictures in this node: that of its outermost ancestor with a group. */
  get homeGroup(): string {
    return this.#parent?.homeGroup || this.group;
  }

  contains(node: Node | undefined): boolean {
    for (let each = node; each; each = each.#parent) if (each === this) return true;
    return false;
  }

  /** Destroys the node with its children, timers and tweens. */
  override destroy(): void {
    if (this.#destroyed) return;
    this.removeSelf();
    if (this.#destroyed) return; // a listener to the removal may have destroyed it
    this.#destroyed = true;
    this.setDisplayed(false); // before the listeners are removed; one of them may have added the node again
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
    // The container may also have parts of the control itself, so the position is found by the neighbour and not by index.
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

  /** Tells the node and its children that they enter or leave the stage. Called by the parent; the stage calls this method on itself. */
  protected setDisplayed(displayed: boolean): void {
    if (this.#displayed === displayed) return;
    this.#displayed = displayed;
    for (const cut of [this.#cut, this.#crop]) if (cut) cut.displayed = displayed;
    this.shown(displayed);
    this.event(displayed ? 'display' : 'undisplay');
    for (const child of [...this.#children]) if (child.#parent === this) child.setDisplayed(this.#displayed);
  }

  /** Whether the node covers its whole rectangle with an opaque picture or colour. Nodes behind such a node are not drawn. */
  get isSolid(): boolean {
    return false;
  }

  /** Called when the node enters or leaves the stage. Controls load and free their textures here. */
  protected shown(_displayed: boolean): void {}

  // Masks

  /**
   * Shows the node only where the mask's picture is, with soft edges. The mask is a child in the node's coordinates. It takes no taps, does
   * not count for the size, and stays when all children are removed.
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
      this.#cut = new PictureMask(this.display, mask.display);
      this.#cut.displayed = this.#displayed;
    }
    this.redraw();
  }

  /** Whether children are drawn and take taps only inside the node's rectangle. */
  protected get clipped(): boolean {
    return this.#crop !== undefined;
  }
  protected set clipped(clipped: boolean) {
    if (clipped === this.clipped) return;
    this.#crop?.end();
    this.#crop = undefined;
    if (clipped) {
      this.#crop = new RectangleMask(this.display);
      this.#crop.size(this.width, this.height);
      this.#crop.displayed = this.#displayed;
    }
    this.redraw();
  }

  // Taps

  /** Converts a point of this node to coordinates of the stage, or of the given ancestor. */
  localToGlobal(point: Point, ancestor?: Node): Point {
    if (!this.#parent || ancestor === this) return point;
    return this.#parent.localToGlobal(toParent(this.display, point), ancestor);
  }

  /** The centre of the node in stage coordinates. */
  get middleOnStage(): Point {
    return this.localToGlobal({ x: this.width / 2, y: this.height / 2 });
  }

  globalToLocal(point: Point): Point {
    return this.#parent ? fromParent(this.display, this.#parent.globalToLocal(point)) : point;
  }

  /** The topmost node that takes a tap at this point, in the parent's coordinates. */
  hit(at: Point): Node | undefined {
    if (!this.visible || !this.scaleX || !this.scaleY || (this.mouseEnabled === false && !this.isShield)) return undefined;
    const point = fromParent(this.display, at);
    if (this.isShield) return isWithin(this.#rectangle, point) ? this : undefined;
    if (this.clipped && !isWithin(this.#rectangle, point)) return undefined;
    for (let i = this.#children.length - 1; i >= 0; i--) {
      const child = this.#children[i]!;
      const found = child === this.#mask ? undefined : child.hit(point);
      if (found) return found;
    }
    return this.#takesTaps && isWithin(this.hitArea ?? this.#rectangle, point) ? this : undefined;
  }

  /** Calls the listeners of this node, without bubbling. */
  hear(type: string, ...args: unknown[]): void {
    if (!this.ignoresTaps && !this.isShield) this.event(type, ...args);
  }

  get #takesTaps(): boolean {
    if (this.mouseThrough) return false;
    return this.mouseEnabled === true || POINTER_EVENTS.some(type => this.hasListener(type));
  }

  get #rectangle(): Area {
    return [0, 0, this.width, this.height];
  }
}

export class Box extends Node {}
