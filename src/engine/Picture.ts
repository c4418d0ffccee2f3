import { NineSliceSprite, Sprite, Texture, type Container, type PointData } from 'pixi.js';
import type { Sides } from './geometry';
import { grayCopy } from './grayCopy';

const NONE: Texture = Texture.EMPTY;
const ORIGIN: PointData = { x: 0, y: 0 };

export interface Drawing {
  width: number;
  height: number;
  grid?: Sides | undefined;
  corner?: PointData;
}

/** Limits nine-slice borders to the size of the picture. Larger borders would show neighbouring pictures of the atlas. */
function within({ width, height }: { width: number; height: number }, [top, right, bottom, left]: Sides): Sides {
  const across = Math.min(1, width / (left + right || 1));
  const down = Math.min(1, height / (top + bottom || 1));
  return [top * down, right * across, bottom * down, left * across];
}

const parts = new WeakSet<Container>();

/** Marks a display object that belongs to the control itself and is no child node. */
export function asPart<Part extends Container>(part: Part): Part {
  parts.add(part);
  return part;
}

/**
 * Whether a display object is a picture without child nodes. Only such a picture can get effects and masks directly; everything else needs
 * an extra texture.
 */
export const isBare = (display: Container): display is Picture =>
  display instanceof Picture && display.children.every(child => parts.has(child));

/** A picture stretched to a size, without scaling its children. With nine-slice borders it uses a second renderer object. */
export class Picture extends Sprite {
  /** The picture changes often, so a filter makes it grey, which is cheaper than a grey copy of each texture. */
  changesOften = false;
  /** Called before drawing, for content that is not a loaded picture. */
  paint: (() => void) | undefined = undefined;
  private readonly edges = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  private nine: NineSliceSprite | undefined;
  private source: Texture | undefined = undefined;
  private drawnWidth = NaN;
  private drawnHeight = NaN;
  private corner: PointData = ORIGIN;
  private grid: Sides | undefined = undefined;
  private mGray = false;
  private mDrawnByMask = false;

  constructor() {
    super(NONE);
    this.allowChildren = true;
  }

  /**
   * Shows a texture, stretched to a width and a height. `corner` is the position of its top left corner. `grid` sets nine-slice borders,
   * which are not stretched.
   */
  draw(texture: Texture | undefined, { width, height, grid, corner = ORIGIN }: Drawing): void {
    this.source = texture;
    this.drawnWidth = width;
    this.drawnHeight = height;
    this.grid = texture && grid?.some(Boolean) ? within(texture.orig, grid) : undefined;
    this.corner = corner;
    this.show();
  }

  /** Whether the picture is drawn in greyscale. */
  get gray(): boolean {
    return this.mGray;
  }
  set gray(gray: boolean) {
    if (gray === this.mGray) return;
    this.mGray = gray;
    this.show();
  }

  /** Whether the picture is drawn as part of a mask and is hidden here. Texture and size stay available. */
  get drawnByMask(): boolean {
    return this.mDrawnByMask;
  }
  set drawnByMask(drawnByMask: boolean) {
    if (drawnByMask === this.mDrawnByMask) return;
    this.mDrawnByMask = drawnByMask;
    this.show();
  }

  /** The visible texture, or its grey copy. */
  get art(): Texture {
    if (!this.source) return NONE;
    return this.mGray ? grayCopy(this.source) : this.source;
  }

  /** The top left corner of the picture, in the picture's own coordinates. */
  get begin(): PointData {
    return this.corner;
  }

  /** Writes the position of the picture in its texture for a shader: 16 numbers, see `pick` in cutting.ts. */
  describe(numbers: Float32Array): void {
    const { source, frame, orig, trim } = this.art;
    const { x, y, width, height } = trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
    numbers.set([this.drawnWidth, this.drawnHeight, orig.width, orig.height], 0);
    numbers.set(this.grid ?? [0, 0, 0, 0], 4);
    numbers.set([x, y, width, height], 8);
    numbers.set([frame.x, frame.y, 1 / source.width, 1 / source.height], 12);
  }

  private show(): void {
    const shown = this.mDrawnByMask ? NONE : this.art;
    if (this.grid && shown !== NONE) this.drawNine(shown, this.grid);
    else {
      this.nine?.destroy();
      this.nine = undefined;
      if (this.texture !== shown) this.texture = shown;
    }
    this.onViewUpdate();
  }

  private drawNine(texture: Texture, grid: Sides): void {
    if (!this.nine) this.nine = this.addChildAt(asPart(new NineSliceSprite({ texture })), 0);
    this.texture = NONE;
    const { drawnWidth: width, drawnHeight: height } = this;
    // Keeps the corners from overlapping when there is little space.
    const [topHeight, rightWidth, bottomHeight, leftWidth] = within({ width, height }, grid);
    Object.assign(this.nine, { texture, leftWidth, rightWidth, topHeight, bottomHeight, width, height });
  }

  override get visualBounds() {
    const { edges, corner } = this;
    const { orig, trim } = this.texture;
    if (this.texture === NONE || !orig.width || !orig.height) return Object.assign(edges, { minX: 0, minY: 0, maxX: 0, maxY: 0 });
    const scaleX = this.drawnWidth / orig.width;
    const scaleY = this.drawnHeight / orig.height;
    const { x, y, width, height } = trim ?? orig;
    edges.minX = corner.x + (trim ? x : 0) * scaleX;
    edges.minY = corner.y + (trim ? y : 0) * scaleY;
    edges.maxX = edges.minX + width * scaleX;
    edges.maxY = edges.minY + height * scaleY;
    return edges;
  }

  protected override updateBounds(): void {
    const { minX, minY, maxX, maxY } = this.visualBounds;
    Object.assign(this._bounds, { minX, minY, maxX, maxY });
  }
}
