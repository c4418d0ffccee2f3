/**
 * How a node is cut to a shape.
 *
 * - To a rectangle: `Crop`, hard and nearly free. Every panel and list has one.
 * - To a picture: softly, by its alpha, whatever its colours, its size, its grid and its turn. A picture cut to a picture costs
 *   no more than another picture, so card frames in lists are fine. A node with children is drawn aside first: a few at a time.
 *
 * The canvas renderer cuts to rectangles only. Under a picture it shows the whole node.
 */
import { AlphaMask, Container, Graphics, StencilMask, Texture, type Filter, type Renderer } from 'pixi.js';
import { CutFilter, CutPicture } from './cutting';
import { asPart, isBare, Picture } from './Picture';
import { preparations } from './redraw';
import { isSquare } from './scissors';

/** Chooses before each frame how it is drawn. */
abstract class Cutter {
  protected abstract readonly prepare: (renderer: Renderer) => void;

  /** Told by the node: a mask that nobody sees is nobody's business. */
  set displayed(displayed: boolean) {
    if (displayed) preparations.add(this.prepare);
    else preparations.delete(this.prepare);
  }
}

/** Cuts a node to a rectangle from its corner on. */
export class Crop extends Cutter {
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

/** Lies in the node that it cuts, but does not fade with it: the node would vanish twice as fast. */
class Holder extends Container {
  constructor() {
    super();
    this.rest();
    Object.defineProperty(this, 'groupAlpha', { get: () => 1, set() {} });
  }

  /** Neither drawn nor measured by itself. */
  rest(): void {
    this.includeInBuild = this.measurable = this.renderable = false;
  }
}

/** Cuts what the node and its children show: to the holder's drawing, or through a filter that looks the mask up itself. */
class CutEffect extends AlphaMask {
  constructor(
    holder: Container,
    readonly filters: readonly Filter[] = [],
  ) {
    super({ mask: holder });
    if (filters.length) this.pipe = 'filter';
  }

  // The renderer would not look at a mask of no size, and show the whole node.
  override addBounds(): void {}
  override addLocalBounds(): void {}

  override destroy(): void {
    super.destroy();
    for (const filter of this.filters) filter.destroy();
  }
}

/** The mask's picture has not come, or never will: better the whole node than nothing. A drawing may be blank on purpose. */
const isMissing = (mask: Container): boolean => mask instanceof Picture && !mask.paint && mask.art === Texture.EMPTY;

/**
 * A picture without children is drawn cut, anything else is cut once it is drawn; and a mask that is more than a picture has to
 * be drawn first itself.
 */
type Way = 'none' | 'picture' | 'filter' | 'drawing';

/** Cuts a node to what another one shows, which lies in it from now on. */
export class Cut extends Cutter {
  private readonly holder = asPart(new Holder());
  private way: Way = 'none';
  private effect: CutEffect | undefined = undefined;
  private cutPicture: CutPicture | undefined = undefined;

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

  /** The node is whole again, and the mask is free. */
  end(): void {
    this.displayed = false;
    this.go('none');
    this.mask.removeFromParent();
    this.holder.destroy();
  }

  /** Chosen before each frame, because both may get children at any time. */
  private choose(renderer: Renderer): Way {
    if (renderer.name === 'canvas' || isMissing(this.mask)) return 'none';
    if (!isBare(this.mask)) return 'drawing';
    return isBare(this.node) ? 'picture' : 'filter';
  }

  private go(way: Way): void {
    if (way === this.way) return;
    this.way = way;
    const { node, holder } = this;
    if (node instanceof Picture) node.elsewhere = way === 'picture';
    this.cutPicture?.destroy();
    this.cutPicture = way === 'picture' ? node.addChildAt(asPart(new CutPicture()), 0) : undefined;
    if (this.effect) node.removeEffect(this.effect);
    this.effect?.destroy();
    this.effect =
      way === 'filter'
        ? new CutEffect(holder, [new CutFilter(this.mask as Picture)])
        : way === 'drawing'
          ? new CutEffect(holder)
          : undefined;
    if (this.effect) node.addEffect(this.effect);
    node.setMask({ channel: 'alpha' });
    if (way !== 'drawing') holder.rest();
  }
}
