import { wallClock } from './Clock';
import { Image } from './Image';
import { Node, type Point } from './Node';
import { TAP_TOLERANCE, type Touch } from './Pointers';
import { ScrollBar } from './ScrollBar';

/** Base of lists and panels: content that is larger than the box and can be scrolled, also in a rotated box. */
export class ScrollBox extends Node {
  /** Scroll directions. */
  scroll: 'x' | 'y' | 'both' = 'y';
  /** Whether the content can be scrolled by touch. To block scrolling for a moment, set `touch` of the scroll bars to false. */
  touchScroll = true;
  readonly barX: ScrollBar = new ScrollBar(
    () => this.extent.x - this.width,
    () => this.scrolled(),
  );
  readonly barY: ScrollBar = new ScrollBar(
    () => this.extent.y - this.height,
    () => this.scrolled(),
  );
  protected readonly content = new Node();
  private handle: Image | undefined = undefined;
  /** The finger on the box: where it was pressed, and the place and time of its last event. */
  private finger: { id: number; from: Point; at: Point; time: number; drags: boolean } | undefined = undefined;

  constructor() {
    super();
    this.mouseEnabled = true; // empty areas can be dragged too
    super.addChildAt(this.content, 0);
  }

  /** The bar of the scroll direction, for `both` the vertical one. */
  get scrollBar(): ScrollBar {
    return this.scroll === 'x' ? this.barX : this.barY;
  }

  /** Whether the content can be pulled beyond its ends. */
  get elastic(): boolean {
    return this.scrollBar.elastic;
  }
  set elastic(elastic: boolean) {
    this.barX.elastic = this.barY.elastic = elastic;
  }

  /** Picture of the visible scroll bar. By default there is none. */
  get barSkin(): string {
    return this.handle?.skin ?? '';
  }
  set barSkin(path: string) {
    if (!this.handle) {
      this.handle = super.addChildAt(new Image(), 1);
      this.handle.on('loaded', this, this.barLoaded);
    }
    this.handle.skin = path;
    this.placeBar();
  }

  /** Stops scrolling at the current position. */
  stopScroll(): void {
    this.barX.stop();
    this.barY.stop();
  }

  override hear(type: string, ...args: unknown[]): void {
    if (type === 'wheel') this.turn(args[0] as number);
    else if (type === 'down') this.touched(args[0] as Touch);
    else if (this.finger && this.finger.id === (args[0] as Touch).id) this.follow(args[0] as Touch);
    super.hear(type, ...args);
  }

  override destroy(): void {
    this.stopScroll();
    super.destroy();
  }

  protected override shown(displayed: boolean): void {
    if (displayed) return;
    this.finger = undefined;
    this.stopScroll();
  }

  /** Size of the content. */
  protected get extent(): Point {
    return { x: 0, y: 0 };
  }

  protected scrolled(): void {
    this.content.pos(-this.barX.value, -this.barY.value);
    this.redraw();
    this.placeBar();
  }

  protected override sized(): void {
    super.sized();
    // a box that has grown would show a gap below the end of its content
    for (const bar of [this.barX, this.barY]) if (bar.value > bar.max) bar.value = bar.max;
    this.placeBar();
  }

  /** Gives the scroll bar nine-slice borders, so that its round ends keep their shape. */
  private barLoaded(): void {
    const { texture } = this.handle!;
    if (texture) this.handle!.sizeGrid = `${Math.min(texture.orig.width, texture.orig.height) / 2}`;
    this.placeBar();
  }

  /** Updates position and length of the visible scroll bar. */
  protected placeBar(): void {
    const { handle, scrollBar, width, height } = this;
    if (!handle) return;
    const sideways = this.scroll === 'x';
    const view = sideways ? width : height;
    const whole = view + scrollBar.max;
    const at = (Math.max(0, scrollBar.value) * view) / whole;
    const length = (view * view) / whole;
    handle.visible = scrollBar.max > 0;
    if (sideways) handle.pos(at, height - handle.height).width = length;
    else handle.pos(width - handle.width, at).height = length;
  }

  private get bars(): ScrollBar[] {
    return this.scroll === 'both' ? [this.barX, this.barY] : [this.scrollBar];
  }

  private get movable(): ScrollBar[] {
    return this.touchScroll ? this.bars.filter(bar => bar.touch && bar.max > 0) : [];
  }

  private touched(touch: Touch): void {
    if (this.finger?.drags && this.finger.id !== touch.id) return; // a second finger
    const at = this.globalToLocal({ x: touch.stageX, y: touch.stageY });
    this.finger = { id: touch.id, from: at, at, time: wallClock.now, drags: false };
    if (this.movable.some(bar => bar.rushes)) this.drag(touch);
    else for (const bar of this.movable) bar.touched();
  }

  private follow(touch: Touch): void {
    const finger = this.finger!;
    if (touch.type === 'up' || (touch.type === 'out' && !finger.drags)) return this.release();
    if (touch.type !== 'move') return;
    const at = this.globalToLocal({ x: touch.stageX, y: touch.stageY });
    const { now } = wallClock;
    if (!finger.drags && this.takesDrag(at.x - finger.from.x, at.y - finger.from.y)) this.drag(touch);
    if (finger.drags) this.pull(finger.at, at, now);
    finger.at = at;
    finger.time = now;
  }

  private pull(from: Point, to: Point, time: number): void {
    for (const bar of this.movable) bar.pull(bar === this.barX ? from.x - to.x : from.y - to.y, time);
  }

  /** Whether a drag by `x` and `y` scrolls this box. A drag across its scroll direction is left to an outer box. */
  private takesDrag(x: number, y: number): boolean {
    return this.movable.some(bar => {
      const [along, across] = bar === this.barX ? [Math.abs(x), Math.abs(y)] : [Math.abs(y), Math.abs(x)];
      return along > TAP_TOLERANCE && along > across / 2;
    });
  }

  private drag(touch: Touch): void {
    const { from, at, time } = this.finger!;
    this.finger!.drags = true;
    for (const bar of this.movable) bar.grab();
    this.pull(from, at, time); // the way before the drag has its own time, so that a slow finger does not seem to flick the content
    touch.claim(this);
    touch.stopPropagation();
  }

  private release(): void {
    if (this.finger?.drags) for (const bar of this.bars) bar.letGo();
    this.finger = undefined;
  }

  /** The mouse wheel scrolls the outermost box. */
  private turn(way: number): void {
    for (let node = this.parent; node; node = node.parent) if (node instanceof ScrollBox && node.movable.length) return;
    const [bar] = this.movable.reverse();
    if (bar) bar.value += way;
  }
}
