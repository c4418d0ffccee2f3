import { NineSliceSprite, Sprite, Texture } from 'pixi.js';

const NONE: Texture = Texture.EMPTY;

/** Top, right, bottom and left border that keep their size when the picture is stretched. */
export type Grid = readonly [number, number, number, number];

/** "80,170,80,170", or one number for all four sides. */
export const gridOf = (text: string): Grid | undefined => {
  const [top = 0, right = top, bottom = top, left = right] = text.split(',').map(Number);
  return [top, right, bottom, left].some(side => side > 0) ? [top, right, bottom, left] : undefined;
};

/**
 * A picture drawn at a size of its own, without scaling what lies in it. With a grid a second renderer object draws the nine
 * parts; most pictures have none and stay one object.
 */
export class Picture extends Sprite {
  private drawnWidth = NaN;
  private drawnHeight = NaN;
  private readonly edges = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  private nine: NineSliceSprite | undefined;
  private source = NONE;

  constructor() {
    super(NONE);
    this.allowChildren = true;
  }

  /** Draws a texture stretched to this size. */
  draw(texture: Texture | undefined, width: number, height: number, grid: Grid | undefined): void {
    this.source = texture ?? NONE;
    this.drawnWidth = width;
    this.drawnHeight = height;
    if (grid && texture) this.drawNine(texture, width, height, grid);
    else {
      this.nine?.destroy();
      this.nine = undefined;
      if (this.texture !== this.source) this.texture = this.source;
    }
    this.onViewUpdate();
  }

  private drawNine(texture: Texture, width: number, height: number, [top, right, bottom, left]: Grid): void {
    if (!this.nine) this.nine = this.addChildAt(new NineSliceSprite({ texture }), 0);
    this.texture = NONE;
    // Borders that don't fit are squeezed, or the corners would lie over each other.
    const fitX = Math.min(1, width / (left + right || 1));
    const fitY = Math.min(1, height / (top + bottom || 1));
    Object.assign(this.nine, { texture, leftWidth: left * fitX, rightWidth: right * fitX, topHeight: top * fitY, bottomHeight: bottom * fitY, width, height });
  }

  override get visualBounds() {
    const { edges } = this;
    const { orig, trim } = this.texture;
    if (this.texture === NONE || !orig.width || !orig.height) return Object.assign(edges, { minX: 0, minY: 0, maxX: 0, maxY: 0 });
    const scaleX = this.drawnWidth / orig.width;
    const scaleY = this.drawnHeight / orig.height;
    const { x, y, width, height } = trim ?? orig;
    edges.minX = (trim ? x : 0) * scaleX;
    edges.minY = (trim ? y : 0) * scaleY;
    edges.maxX = edges.minX + width * scaleX;
    edges.maxY = edges.minY + height * scaleY;
    return edges;
  }

  protected override updateBounds(): void {
    const { minX, minY, maxX, maxY } = this.visualBounds;
    Object.assign(this._bounds, { minX, minY, maxX, maxY });
  }
}
