import { DOMAdapter, Rectangle, Sprite, Texture, TextureSource, type Renderer } from 'pixi.js';
import { fonts } from './letters';
import { isSeen, preparations } from './redraw';

/** Something to paint, in points. */
export interface Painting {
  width: number;
  height: number;
  /** Room around it for outlines and glows. */
  margin: number;
  /** What shows of it, when it is being typed. */
  typed?: Typed | undefined;
  /** Paints with the picture's corner at 0, 0. Shadows count in pixels, so it is told how many of them a point has. */
  paint(pen: CanvasRenderingContext2D, resolution: number): void;
}

/** What shows of a text that is being typed: all above `top`, and the line from there to `bottom` as far as `right`. */
export interface Typed {
  top: number;
  bottom: number;
  right: number;
}

/** The graphics cards of some phones take no larger texture. */
const MOST_PIXELS = 4096;

const newCanvas = () => DOMAdapter.get().createCanvas(1, 1) as HTMLCanvasElement;
let shared: HTMLCanvasElement | undefined;

/** The renderer takes longer to make a source than to fill it, so those of texts that left the stage serve others. */
const spare: PaintedSource[] = [];

/**
 * Paints itself when the graphics card takes it, on one canvas for all. So none is kept twice, and what the card has thrown away
 * comes back by itself.
 */
class PaintedSource extends TextureSource {
  /** The painting's margin, in whole pixels. */
  margin = 0;
  /** The canvas renderer asks for its pictures at every frame, so there each keeps its own. */
  keeps = false;
  private painting: Painting | undefined = undefined;
  private own: HTMLCanvasElement | undefined = undefined;

  constructor() {
    super({ width: 1, height: 1 });
    this.uploadMethodId = 'image';
    Object.defineProperty(this, 'resource', { get: () => this.paint(), set() {} });
  }

  override get resourceWidth(): number {
    return this.pixelWidth;
  }
  override get resourceHeight(): number {
    return this.pixelHeight;
  }

  renew(painting: Painting, resolution: number): void {
    this.painting = painting;
    this.own = undefined;
    const fine = Math.min(resolution, MOST_PIXELS / (Math.max(painting.width, painting.height) + 2 * painting.margin));
    const whole = (points: number): number => Math.ceil(points * fine) / fine;
    this.margin = whole(painting.margin);
    const width = whole(painting.width) + 2 * this.margin;
    const height = whole(painting.height) + 2 * this.margin;
    // A picture of the same size goes where the old one was.
    if (!this.resize(width || 1, height || 1, fine)) this.emit('update', this);
  }

  /** For another text, and until then for nothing. */
  free(): void {
    this.painting = this.own = undefined;
    this.unload();
    spare.push(this);
  }

  private paint(): HTMLCanvasElement | undefined {
    const { painting, resolution } = this;
    if (!painting || this.own) return this.own;
    const canvas = this.keeps ? (this.own = newCanvas()) : (shared ??= newCanvas());
    canvas.width = this.pixelWidth;
    canvas.height = this.pixelHeight;
    const pen = canvas.getContext('2d', { willReadFrequently: true })!;
    pen.scale(resolution, resolution);
    pen.translate(this.margin, this.margin);
    painting.paint(pen, resolution);
    return canvas;
  }
}

const textureOf = (source: TextureSource): Texture => new Texture({ source, frame: new Rectangle(), dynamic: true });

function cut({ texture }: Sprite, frame: { x: number; y: number; width: number; height: number }): void {
  Object.assign(texture.frame, frame);
  texture.update();
}

/** Those on the stage, and those of them that have to be painted before they are seen the next time. */
const shown = new Set<TextPicture>();
const stale = new Set<TextPicture>();
const paintedFor = { resolution: 0, fonts: 0 };

preparations.add(renderer => {
  const { resolution } = renderer;
  if (resolution !== paintedFor.resolution || fonts.version !== paintedFor.fonts) for (const text of shown) stale.add(text);
  Object.assign(paintedFor, { resolution, fonts: fonts.version });
  for (const text of stale) if (isSeen(text)) text.paint(renderer);
});

/**
 * A painted text. Before a frame it is laid out anew if its owner has changed, a font has come or the stage has got finer: so it
 * is sharp at any size of the window, and a text that nobody sees costs nothing.
 */
export class TextPicture extends Sprite {
  private source: PaintedSource | undefined = undefined;
  private tail: Sprite | undefined = undefined;
  private typed: Typed | undefined = undefined;

  constructor(private readonly layOut: () => Painting) {
    super({ roundPixels: true });
    this.allowChildren = true;
  }

  /** Its owner has come onto the stage, or has changed there. */
  outdate(): void {
    shown.add(this);
    stale.add(this);
  }

  /** Shows only what is typed so far, without painting anything. */
  uncover(typed: Typed | undefined): void {
    this.typed = typed;
    if (this.source) this.frame(this.source);
  }

  /** It left the stage: it is painted again when it comes back. */
  rest(): void {
    shown.delete(this);
    stale.delete(this);
    const { source, texture, tail } = this;
    if (!source) return;
    this.texture = Texture.EMPTY;
    texture.destroy();
    tail?.destroy({ texture: true });
    this.source = this.tail = undefined;
    source.free();
  }

  override destroy(): void {
    this.rest();
    super.destroy();
  }

  paint({ resolution, name }: Renderer): void {
    stale.delete(this);
    if (!this.source) {
      this.source = spare.pop() ?? new PaintedSource();
      this.texture = textureOf(this.source);
    }
    this.source.keeps = name === 'canvas';
    const painting = this.layOut();
    this.source.renew(painting, resolution);
    this.uncover(painting.typed);
  }

  private frame(source: PaintedSource): void {
    const { typed } = this;
    const { width, height, margin } = source;
    const from = typed ? Math.max(0, margin + typed.top) : height;
    this.pivot.set(margin);
    cut(this, { x: 0, y: 0, width, height: from });
    if (typed && !this.tail) this.tail = this.addChild(new Sprite({ texture: textureOf(source), roundPixels: true }));
    if (!this.tail) return;
    this.tail.visible = !!typed;
    if (typed) cut(this.tail, { x: 0, y: from, width: margin + typed.right, height: Math.min(height, margin + typed.bottom) - from });
    this.tail.y = from;
  }
}
