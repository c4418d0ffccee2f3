import { autoDetectRenderer, Matrix, Ticker, type Renderer, type WebGLRenderer } from 'pixi.js';
import { clock, wallClock } from './Clock';
import { leaveOutCovered } from './covering';
import { Node, type Point } from './Node';
import { Pointers } from './Pointers';
import { picture, preparations } from './redraw';

/** How the design area meets the window: its height fills it and the width follows, or all of it shows between black bars. */
export type ScaleMode = 'fixedheight' | 'showall';

export interface StageOptions {
  /** The page's element that the stage fills. */
  host: HTMLElement;
  width: number;
  height: number;
  background?: string;
  /** The canvas renderer draws no filters and soft masks; it is for galleries on machines without a GPU. */
  renderer?: 'webgl' | 'canvas';
}

/** Pixels of the window that a cut-out or a round corner of the glass may cover, beside the stage. */
export interface CutOuts {
  left: number;
  right: number;
}

/** What she touches has its place on the narrowest stage, of 16 by 9. It gets no narrower for a cut-out. */
const NARROWEST = 16 / 9;

/**
 * A window held upright shows the stage turned, so that the game is always played in landscape. The stage keeps clear of what covers
 * the glass at its ends; backgrounds run on there.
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

/** Pixels of the window between the keyboard and what she writes. */
const FREE = 12;

/** Whether the graphics card is away. Shaders that are made meanwhile would stay broken. */
const isLost = (renderer: Renderer): boolean => renderer.name === 'webgl' && (renderer as WebGLRenderer).context.isLost;

/** The root of everything that shows. Screens are its children. */
export class Stage extends Node {
  readonly pointers: Pointers = new Pointers(this);
  /** Called after each drawn frame with the milliseconds that the script took for it. */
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
  private drawn = 0;

  constructor() {
    super();
    this.name = 'stage';
    this.mouseEnabled = true;
    this.size(this.design.width, this.design.height);
    this.setDisplayed(true);
  }

  /** Takes over the page's element and starts the frames. */
  async start({ host, width, height, background = '#000000', renderer = 'webgl' }: StageOptions): Promise<void> {
    this.design = { width, height };
    this.host = host;
    // Our clock alone decides when something moves and when a frame is drawn.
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

  /** The page's element that lies exactly over the stage and counts in its points: text fields and web views go in here. */
  get overlay(): HTMLElement | undefined {
    return this.frameElement;
  }

  /** How many frames were drawn since the start. A still screen adds none. */
  get framesDrawn(): number {
    return this.drawn;
  }

  /** How wide a picture in the middle of the stage is that reaches both ends of the glass. */
  get reach(): number {
    const { left, right } = this.placing.beside;
    return this.width + 2 * Math.max(left, right);
  }

  /** Those of the glass. */
  override get ends(): readonly [left: number, right: number] {
    const { left, right } = this.placing.beside;
    return [-left, this.width + right];
  }

  /** Fits the stage into the window, also when that is turned or resized. */
  private place(): void {
    const { host, renderer, frameElement } = this;
    if (!host || !renderer || !frameElement) return;
    const { clientWidth, clientHeight } = host;
    if (this.field && clientWidth === this.windowWidth) return this.raise(); // some browsers take the keyboard's room from the window
    this.windowWidth = clientWidth;
    this.placing = fit(clientWidth, clientHeight, this.design, { cutOuts: this.cutOuts(clientHeight > clientWidth) });
    const { width, height, scale, upright, beside } = this.placing;
    const whole = width + beside.left + beside.right;
    // As many pixels as the glass has, so that texts are sharp; more than 2 a point cost more than anybody sees.
    const resolution = Math.min(2, Math.max(0.5, scale * (window.devicePixelRatio || 1)));
    renderer.resize(whole, height, resolution);
    renderer.canvas.style.cssText = `display:block;width:${whole}px;height:${height}px;margin-left:${-beside.left}px`;
    frameElement.style.cssText =
      `position:absolute;left:50%;top:50%;width:${width}px;height:${height}px;` +
      `transform:translate(-50%,-50%) rotate(${upright ? 90 : 0}deg) scale(${scale}) translateX(${(beside.left - beside.right) / 2}px)`;
    this.size(width, height);
    picture.edition++;
    picture.changed = true;
  }

  /** The field of the page in which she writes, until she has ended. It shows above the phone's keyboard. */
  keepInSight(field?: HTMLElement): void {
    const isOver = this.field && !field;
    this.field = field;
    this.raise();
    if (isOver) this.place();
  }

  private raise(): void {
    const { host, field } = this;
    const view = window.visualViewport;
    if (!host || !view) return;
    host.style.transform = '';
    const below = field ? field.getBoundingClientRect().bottom + FREE - view.offsetTop - view.height : 0;
    if (below > 0) host.style.transform = `translateY(${-below}px)`;
  }

  /** At the two ends of the stage, which lies turned in an upright window. */
  private cutOuts(upright: boolean): CutOuts {
    const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(this.edges!);
    const [left, right] = upright ? [paddingTop, paddingBottom] : [paddingLeft, paddingRight];
    return { left: Number.parseFloat(left), right: Number.parseFloat(right) };
  }

  /** Phones take the graphics card away from a page that is hidden for long, with everything that was on it. */
  private restore(): void {
    this.renderer?.resetState(); // by itself it still takes some of its textures for bound, and they show black
    picture.edition++;
    picture.changed = true;
  }

  /** From the window's pixels to the stage's points. Beside a cut-out a finger touches the edge of the stage. */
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
    const pass = (type: string, act: (x: number, y: number, id: number) => void) =>
      host.addEventListener(type, event => {
        const pointer = event as PointerEvent;
        const { x, y } = this.toStage(pointer.clientX, pointer.clientY);
        act(x, y, id(pointer));
      });
    pass('pointerdown', (x, y, finger) => this.pointers.down(x, y, finger));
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
    host.addEventListener('contextmenu', event => event.preventDefault());
  }

  private frame(time: number): void {
    requestAnimationFrame(next => this.frame(next));
    const passed = this.lastFrame ? time - this.lastFrame : 0;
    this.lastFrame = time;
    const began = performance.now();
    wallClock.pass(passed);
    clock.tick(passed);
    this.draw();
    this.onFrame?.(performance.now() - began);
  }

  /** Draws what changed; nothing when nothing did. */
  draw(): void {
    if (!picture.changed || !this.renderer || isLost(this.renderer)) return;
    picture.changed = false;
    this.drawn++;
    leaveOutCovered(this);
    for (const prepare of preparations) prepare(this.renderer);
    this.renderer.render({ container: this.display, transform: new Matrix(1, 0, 0, 1, this.placing.beside.left) });
    Ticker.system.update(); // here the renderer gives back what it has not needed for a minute
  }
}

export const stage = new Stage();
