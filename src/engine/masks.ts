/**
 * The two kinds of masks.
 *
 * - `RectangleMask`: a rectangle with hard edges, nearly free. All panels and lists use it.
 * - `PictureMask`: a picture with soft edges. On a picture without children it costs no more than another picture, so it can be used in lists. A
 *   node with children is first drawn into a texture, so use it on few of them at a time.
 *
 * The canvas renderer supports only rectangles and ignores other masks.
 */
import { AlphaMask, Container, Graphics, StencilMask, Texture, type Filter, type Renderer } from 'pixi.js';
import { MaskFilter, MaskedPicture } from './cutting';
import { asPart, isBare, Picture } from './Picture';
import { preparations } from './redraw';
import { isSquare } from './scissors';

/** Base of the two kinds of masks. Before each frame, `prepare` decides how the mask is drawn. */
abstract class Mask {
  protected abstract readonly prepare: (renderer: Renderer) => void;

  /** Set by the node. A mask that is not on the stage needs no preparation. */
  set displayed(displayed: boolean) {
    if (displayed) preparations.add(this.prepare);
    else preparations.delete(this.prepare);
  }
}

/** Crops a node to a rectangle. */
export class RectangleMask extends Mask {
  private readonly shape = asPart(new Graphics());
  private readonly effect = new StencilMask({ mask: this.shape });

  protected readonly prepare = ({ name }: Renderer): void => {
    const way = name === 'webgl' && isSquare(this.node) ? 'scissors' : 'stencilMask';
    if (way === this.effect.pipe) return;
    this.node.removeEffect(this.effect);
    this.effect.pipe = way;
    this.node.addEffect(this.effect);
  };

  constructor(private readonly node: Container) {
    super();
    node.addChild(this.shape);
    node.addEffect(this.effect);
  }

  size(width: number, height: number): void {
    this.shape.clear().rect(0, 0, width, height).fill();
  }

  end(): void {
    this.displayed = false;
    this.node.removeEffect(this.effect);
    this.effect.destroy();
    this.shape.destroy();
  }
}

/** Contains the mask within the masked node. It ignores the node's opacity, which would otherwise be applied twice. */
class Holder extends Container {
  constructor() {
    super();
    this.rest();
    Object.defineProperty(this, 'groupAlpha', { get: () => 1, set() {} });
  }

  /** Excludes the mask from normal drawing and measuring. */
  rest(): void {
    this.includeInBuild = this.measurable = this.renderable = false;
  }
}

/**
 * Masks a node with its children: by the drawing in `holder`, or by `filters`, which read the mask's picture.
 */
class CutEffect extends AlphaMask {
  constructor(
    holder: Container,
    readonly filters: readonly Filter[] = [],
  ) {
    super({ mask: holder });
    if (filters.length) this.pipe = 'filter';
  }

  // The renderer ignores a mask without size and would show the whole node.
  override addBounds(): void {}
  override addLocalBounds(): void {}

  override destroy(): void {
    super.destroy();
    for (const filter of this.filters) filter.destroy();
  }
}

/** Whether the mask's picture is not loaded. The node is then shown without a mask. An empty drawing is a valid mask. */
const isMissing = (mask: Container): boolean => mask instanceof Picture && !mask.paint && mask.art === Texture.EMPTY;

/**
 * How the mask is drawn. "picture": both are pictures without children. "filter": only the mask is one. "drawing": the mask itself has to
 * be drawn first.
 */
type Way = 'none' | 'picture' | 'filter' | 'drawing';

/** Masks a node with the picture of another node, which becomes its child. */
export class PictureMask extends Mask {
  private readonly holder = asPart(new Holder());
  private way: Way = 'none';
  private effect: CutEffect | undefined = undefined;
  private cutPicture: MaskedPicture | undefined = undefined;

  protected readonly prepare = (renderer: Renderer): void => {
    for (const display of [this.node, this.mask]) if (display instanceof Picture) display.paint?.();
    this.go(this.choose(renderer));
    this.cutPicture?.follow(this.node as Picture, this.mask as Picture);
  };

  constructor(
    private readonly node: Container,
    private readonly mask: Container,
  ) {
    super();
    node.addChild(this.holder);
    this.holder.addChild(mask);
  }

  /** Removes the mask. */
  end(): void {
    this.displayed = false;
    this.go('none');
    this.mask.removeFromParent();
    this.holder.destroy();
  }

  /** Chooses how to draw the mask. Called before each frame, as both nodes may get children at any time. */
  private choose(renderer: Renderer): Way {
    if (renderer.name === 'canvas' || isMissing(this.mask)) return 'none';
    if (!isBare(this.mask)) return 'drawing';
    return isBare(this.node) ? 'picture' : 'filter';
  }

  private go(way: Way): void {
    if (way === this.way) return;
    this.way = way;
    const { node, holder } = this;
    if (node instanceof Picture) node.drawnByMask = way === 'picture';
    this.cutPicture?.destroy();
    this.cutPicture = way === 'picture' ? node.addChildAt(asPart(new MaskedPicture()), 0) : undefined;
    if (this.effect) node.removeEffect(this.effect);
    this.effect?.destroy();
    this.effect =
      way === 'filter'
        ? new CutEffect(holder, [new MaskFilter(this.mask as Picture)])
        : way === 'drawing'
          ? new CutEffect(holder)
          : undefined;
    if (this.effect) node.addEffect(this.effect);
    node.setMask({ channel: 'alpha' });
    if (way !== 'drawing') holder.rest();
  }
}
