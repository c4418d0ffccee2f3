import { DOMAdapter, Rectangle, Sprite, Texture, TextureSource, type Renderer } from 'pixi.js';
import { fonts } from './letters';
import { isSeen, preparations } from './redraw';

/** A text to paint on a canvas. Sizes in points. */
export interface Painting {
  width: number;
  height: number;
  /** Space around the text for outlines and glows. */
  margin: number;
  /** The visible part of a text that is being typed. */
  typed?: Typed | undefined;
  /** Paints at (0, 0). `resolution` is the number of pixels per point, as canvas shadows are measured in pixels. */
  paint(pen: CanvasRenderingContext2D, resolution: number): void;
}

/** The visible part of a text that is being typed: all lines above `top`, and the line down to `bottom` up to `right`. */
export interface Typed {
  top: number;
  bottom: number;
  right: number;
}

/** Largest texture size that all phones support. */
const MOST_PIXELS = 4096;

const newCanvas = () => DOMAdapter.get().createCanvas(1, 1) as HTMLCanvasElement;
let shared: HTMLCanvasElement | undefined;

/** Unused sources. Creating one takes longer than painting it, so they are reused for other texts. */
const spare: PaintedSource[] = [];

/**
 * A texture that is painted when it is sent to the graphics card. All share one canvas, which saves memory, and they are painted again
 * after a loss of the graphics context.
 */
class PaintedSource extends TextureSource {
  /** The painting's margin, rounded to whole pixels. */
  margin = 0;
  /** Whether the text has a canvas of its own. The canvas renderer needs that, as it draws from the canvas in every frame. */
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
    // The texture is reused when its size has not changed.
    if (!this.resize(width || 1, height || 1, fine)) this.emit('update', this);
  }

  /** Frees the painting and keeps the source for another text. */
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

/** The texts on the stage, and those that have to be painted before they are visible again. */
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
 * A painted text. It is painted again before a frame when the text, the fonts or the resolution have changed, and only if it is visible.
 */
export class TextPicture extends Sprite {
  private source: PaintedSource | undefined = undefined;
  private tail: Sprite | undefined = undefined;
  private typed: Typed | undefined = undefined;

  constructor(private readonly layOut: () => Painting) {
    super({ roundPixels: true });
    this.allowChildren = true;
  }

  /** Marks the text for painting. */
  outdate(): void {
    shown.add(this);
    stale.add(this);
  }

  /** Shows the part that has been typed so far. The text is not painted again. */
  uncover(typed: Typed | undefined): void {
    this.typed = typed;
    if (this.source) this.frame(this.source);
  }

  /** Frees the texture when the text leaves the stage. */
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
