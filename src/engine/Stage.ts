import { autoDetectRenderer, Matrix, Ticker, type Renderer, type WebGLRenderer } from 'pixi.js';
import { clock, wallClock } from './Clock';
import { leaveOutCovered } from './covering';
import { Node, type Point } from './Node';
import { Pointers } from './Pointers';
import { frameState, preparations } from './redraw';

/** How the stage fits the window: "fixedheight" fills the height and adapts the width, "showall" keeps the proportions, with black bars. */
export type ScaleMode = 'fixedheight' | 'showall';

export interface StageOptions {
  /** The HTML element that the stage fills. */
  host: HTMLElement;
  width: number;
  height: number;
  background?: string;
  /** The canvas renderer has no filters and soft masks. It is for tools on machines without a GPU. */
  renderer?: 'webgl' | 'canvas';
}

/** Width in window pixels of what covers the ends of the screen: a camera cut-out or round corners. */
export interface CutOuts {
  left: number;
  right: number;
}

/** Narrowest stage. Controls are laid out for it, so a cut-out does not make the stage narrower. */
const NARROWEST = 16 / 9;

/**
 * Calculates the stage's size and scale. In an upright window the stage is rotated, so that the game is always in landscape. The stage
 * avoids the cut-outs, and only backgrounds continue behind them.
 */
export function fit(
  windowWidth: number,
  windowHeight: number,
  design: { width: number; height: number },
  { mode, cutOuts = { left: 0, right: 0 } }: { mode?: ScaleMode; cutOuts?: CutOuts } = {},
) {
  const upright = windowHeight > windowWidth;
  const long = Math.max(1, upright ? windowHeight : windowWidth);
  const short = Math.max(1, upright ? windowWidth : windowHeight);
  const way = mode ?? (short / long <= 0.5625 ? 'fixedheight' : 'showall');
  const scale = way === 'fixedheight' ? short / design.height : Math.min(long / design.width, short / design.height);
  const whole = way === 'fixedheight' ? Math.round(long / scale) : design.width;
  const covered = cutOuts.left + cutOuts.right;
  const least = Math.min(whole, Math.round(design.height * NARROWEST));
  const width = way === 'fixedheight' ? Math.max(least, Math.round((long - covered) / scale)) : whole;
  const left = covered && ((whole - width) * cutOuts.left) / covered;
  return { mode: way, upright, scale, width, height: design.height, beside: { left, right: whole - width - left } };
}

/** Window pixels between the keyboard and the text field. */
const FREE = 12;
/** Milliseconds after which a keyboard has certainly closed. */
const KEYBOARD_CLOSES = 1000;

/** Whether the browser has taken away the graphics context. Shaders created in this state would stay broken. */
const isLost = (renderer: Renderer): boolean => renderer.name === 'webgl' && (renderer as WebGLRenderer).context.isLost;

/** The root node. Screens are its children. */
export class Stage extends Node {
  readonly pointers: Pointers = new Pointers(this);
  /** Called after each frame with the milliseconds that the game's code took. */
  onFrame: ((scriptMs: number) => void) | undefined = undefined;
  private renderer: Renderer | undefined = undefined;
  private frameElement: HTMLElement | undefined = undefined;
  private host: HTMLElement | undefined = undefined;
  private edges: HTMLElement | undefined = undefined;
  private field: HTMLElement | undefined = undefined;
  private design = { width: 1560, height: 720 };
  private placing = fit(1560, 720, this.design);
  private windowWidth = 0;
  private lastFrame = 0;
  /** The page's time that the wall clock shows. */
  private shownTime = 0;
  private drawn = 0;

  constructor() {
    super();
    this.name = 'stage';
    this.mouseEnabled = true;
    this.size(this.design.width, this.design.height);
    this.setDisplayed(true);
  }

  /** Creates the renderer in the HTML element and starts the frame loop. */
  async start({ host, width, height, background = '#000000', renderer = 'webgl' }: StageOptions): Promise<void> {
    this.design = { width, height };
    this.host = host;
    // The renderer's own tickers are off, as the game's clock decides when to draw.
    for (const ticker of [Ticker.shared, Ticker.system]) {
      ticker.autoStart = false;
      ticker.stop();
    }
    this.renderer = await autoDetectRenderer({ preference: renderer, width, height, background, antialias: false, eventMode: 'none' });
    this.frameElement = document.createElement('div');
    this.frameElement.className = 'stage';
    this.frameElement.append(this.renderer.canvas);
    this.edges = document.createElement('div');
    const sides = ['top', 'right', 'bottom', 'left'].map(side => `env(safe-area-inset-${side}, 0px)`);
    this.edges.style.cssText = `position:absolute;visibility:hidden;padding:${sides.join(' ')}`;
    host.append(this.frameElement, this.edges);
    this.place();
    window.addEventListener('resize', () => this.place());
    for (const change of ['resize', 'scroll']) window.visualViewport?.addEventListener(change, () => this.raise());
    this.renderer.canvas.addEventListener('webglcontextrestored', () => this.restore());
    this.listen(host);
    requestAnimationFrame(time => this.frame(time));
  }

  /** An HTML element that covers the stage and uses its coordinates, for text fields and web pages. */
  get overlay(): HTMLElement | undefined {
    return this.frameElement;
  }

  /** Number of frames drawn since the start. Frames without a change are not drawn. */
  get framesDrawn(): number {
    return this.drawn;
  }

  /** Width of a centred picture that covers the whole screen, cut-outs included. */
  get reach(): number {
    const { left, right } = this.placing.beside;
    return this.width + 2 * Math.max(left, right);
  }

  /** The range that backgrounds cover, cut-outs included. */
  override get ends(): readonly [left: number, right: number] {
    const { left, right } = this.placing.beside;
    return [-left, this.width + right];
  }

  /** Fits the stage into the window. Called when the window is resized or rotated. */
  private place(): void {
    const { host, renderer, frameElement } = this;
    if (!host || !renderer || !frameElement) return;
    const { clientWidth, clientHeight } = host;
    const hasKeyboard = this.field || wallClock.has(this, this.place); // it may still be closing
    if (hasKeyboard && clientWidth === this.windowWidth) return this.raise(); // some browsers shrink the window for the keyboard
    this.windowWidth = clientWidth;
    this.placing = fit(clientWidth, clientHeight, this.design, { cutOuts: this.cutOuts(clientHeight > clientWidth) });
    const { width, height, scale, upright, beside } = this.placing;
    const whole = width + beside.left + beside.right;
    // The screen's resolution, for sharp texts. More than 2 pixels per point is slower without a visible difference.
    const resolution = Math.min(2, Math.max(0.5, scale * (window.devicePixelRatio || 1)));
    renderer.resize(whole, height, resolution);
    renderer.canvas.style.cssText = `display:block;width:${whole}px;height:${height}px;margin-left:${-beside.left}px`;
    frameElement.style.cssText =
      `position:absolute;left:50%;top:50%;width:${width}px;height:${height}px;` +
      `transform:translate(-50%,-50%) rotate(${upright ? 90 : 0}deg) scale(${scale}) translateX(${(beside.left - beside.right) / 2}px)`;
    this.size(width, height);
    frameState.edition++;
    frameState.changed = true;
  }

  /** Moves the stage up if the keyboard covers this text field. */
  keepInSight(field: HTMLElement): void {
    this.field = field;
    this.raise();
  }

  /** Moves the stage back when this text field closes, unless the player has gone on to another one. */
  release(field: HTMLElement): void {
    if (this.field !== field) return;
    this.field = undefined;
    this.raise();
    wallClock.once(KEYBOARD_CLOSES, this, this.place); // a window that the keyboard has shrunk is still small now
  }

  private raise(): void {
    const { host, field } = this;
    const view = window.visualViewport;
    if (!host || !view) return;
    host.style.transform = '';
    const below = field ? field.getBoundingClientRect().bottom + FREE - view.offsetTop - view.height : 0;
    if (below > 0) host.style.transform = `translateY(${-below}px)`;
  }

  /** Reads the cut-outs at the two ends of the stage. In an upright window these are top and bottom. */
  private cutOuts(upright: boolean): CutOuts {
    const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(this.edges!);
    const [left, right] = upright ? [paddingTop, paddingBottom] : [paddingLeft, paddingRight];
    return { left: Number.parseFloat(left), right: Number.parseFloat(right) };
  }

  /** Redraws everything after the browser has restored the graphics context. Phones remove it from pages that are hidden for long. */
  private restore(): void {
    this.renderer?.resetState(); // the renderer would otherwise assume that its textures are still bound, and show them black
    frameState.edition++;
    frameState.changed = true;
  }

  /** Converts window pixels to stage coordinates. A touch on a cut-out counts for the edge of the stage. */
  toStage(clientX: number, clientY: number): Point {
    const { scale, upright, width, height, beside } = this.placing;
    const box = this.host?.getBoundingClientRect();
    const dx = (clientX - (box ? box.left + box.width / 2 : 0)) / scale;
    const dy = (clientY - (box ? box.top + box.height / 2 : 0)) / scale;
    const [along, across] = upright ? [dy, -dx] : [dx, dy];
    const x = width / 2 + along + (beside.right - beside.left) / 2;
    const isBeside = (x < 0 && x >= -beside.left) || (x >= width && x <= width + beside.right);
    return { x: isBeside ? Math.max(0, Math.min(width - 1, x)) : x, y: height / 2 + across };
  }

  private listen(host: HTMLElement): void {
    host.style.touchAction = 'none';
    const id = (event: PointerEvent) => (event.pointerType === 'mouse' ? 0 : event.pointerId);
    const pass = (type: string, act: (x: number, y: number, id: number, isPrimary: boolean) => void) =>
      host.addEventListener(type, event => {
        const pointer = event as PointerEvent;
        const { x, y } = this.toStage(pointer.clientX, pointer.clientY);
        // Touches get the time at which they happened. With the time of a slow frame, quick taps would seem to have a pause between them, and
        // quick strokes no duration. Some browsers take `timeStamp` from another clock, so it can't count beyond the current time.
        wallClock.advance(this.timeUntil(Math.min(event.timeStamp, performance.now())));
        act(x, y, id(pointer), pointer.isPrimary);
      });
    pass('pointerdown', (x, y, finger, isPrimary) => this.pointers.down(x, y, finger, isPrimary));
    pass('pointermove', (x, y, finger) => this.pointers.move(x, y, finger));
    pass('pointerup', (x, y, finger) => this.pointers.up(x, y, finger));
    pass('pointercancel', (_x, _y, finger) => this.pointers.cancel(finger));
    pass('pointerleave', (_x, _y, finger) => this.pointers.cancel(finger));
    host.addEventListener(
      'wheel',
      event => {
        const { x, y } = this.toStage(event.clientX, event.clientY);
        for (let node = this.hit({ x, y }); node; node = node.parent) node.hear('wheel', event.deltaY || event.deltaX);
      },
      { passive: true },
    );
    // The mouse events that browsers send after a touch would hit what has just appeared under the finger, such as a dialog or a text field.
    this.renderer!.canvas.addEventListener('touchend', event => event.cancelable && event.preventDefault());
    host.addEventListener('contextmenu', event => event.preventDefault());
  }

  private frame(time: number): void {
    requestAnimationFrame(next => this.frame(next));
    const passed = this.lastFrame ? time - this.lastFrame : 0;
    this.lastFrame = time;
    const began = performance.now();
    wallClock.pass(this.timeUntil(time));
    clock.tick(passed);
    this.draw();
    this.onFrame?.(performance.now() - began);
  }

  /** Milliseconds by which the wall clock has to advance to show this time of the page. */
  private timeUntil(time: number): number {
    const before = this.shownTime || time;
    this.shownTime = Math.max(before, time);
    return this.shownTime - before;
  }

  /** Draws a frame if anything has changed. */
  draw(): void {
    if (!frameState.changed || !this.renderer || isLost(this.renderer)) return;
    frameState.changed = false;
    this.drawn++;
    leaveOutCovered(this);
    for (const prepare of preparations) prepare(this.renderer);
    this.renderer.render({ container: this.display, transform: new Matrix(1, 0, 0, 1, this.placing.beside.left) });
    Ticker.system.update(); // lets the renderer free textures that were not used for a minute
  }
}

export const stage = new Stage();
