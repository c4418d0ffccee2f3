import { autoDetectRenderer, Ticker, type Renderer, type WebGLRenderer } from 'pixi.js';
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

/** A window held upright shows the stage turned, so that the game is always played in landscape. */
export function fit(windowWidth: number, windowHeight: number, design: { width: number; height: number }, mode?: ScaleMode) {
  const upright = windowHeight > windowWidth;
  const long = Math.max(1, upright ? windowHeight : windowWidth);
  const short = Math.max(1, upright ? windowWidth : windowHeight);
  const way = mode ?? (short / long <= 0.5625 ? 'fixedheight' : 'showall');
  const scale = way === 'fixedheight' ? short / design.height : Math.min(long / design.width, short / design.height);
  const width = way === 'fixedheight' ? Math.round(long / scale) : design.width;
  return { mode: way, upright, scale, width, height: design.height };
}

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
  private design = { width: 1560, height: 720 };
  private placing = fit(1560, 720, this.design);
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
    host.append(this.frameElement);
    this.place();
    window.addEventListener('resize', () => this.place());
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

  /** Fits the stage into the window, also when that is turned or resized. */
  private place(): void {
    const { host, renderer, frameElement } = this;
    if (!host || !renderer || !frameElement) return;
    const { clientWidth, clientHeight } = host;
    this.placing = fit(clientWidth, clientHeight, this.design);
    const { width, height, scale, upright } = this.placing;
    // As many pixels as the glass has, so that texts are sharp; more than 2 a point cost more than anybody sees.
    const resolution = Math.min(2, Math.max(0.5, scale * (window.devicePixelRatio || 1)));
    renderer.resize(width, height, resolution);
    renderer.canvas.style.cssText = `display:block;width:${width}px;height:${height}px`;
    frameElement.style.cssText =
      `position:absolute;left:50%;top:50%;width:${width}px;height:${height}px;` +
      `transform:translate(-50%,-50%) rotate(${upright ? 90 : 0}deg) scale(${scale})`;
    this.size(width, height);
    picture.edition++;
    picture.changed = true;
  }

  /** Phones take the graphics card away from a page that is hidden for long, with everything that was on it. */
  private restore(): void {
    this.renderer?.resetState(); // by itself it still takes some of its textures for bound, and they show black
    picture.edition++;
    picture.changed = true;
  }

  /** From the window's pixels to the stage's points. */
  toStage(clientX: number, clientY: number): Point {
    const { scale, upright, width, height } = this.placing;
    const box = this.host?.getBoundingClientRect();
    const dx = (clientX - (box ? box.left + box.width / 2 : 0)) / scale;
    const dy = (clientY - (box ? box.top + box.height / 2 : 0)) / scale;
    return upright ? { x: width / 2 + dy, y: height / 2 - dx } : { x: width / 2 + dx, y: height / 2 + dy };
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
    this.renderer.render({ container: this.display });
    Ticker.system.update(); // here the renderer gives back what it has not needed for a minute
  }
}

export const stage = new Stage();
