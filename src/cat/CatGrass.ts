import { RandomUtil } from '../core/util/RandomUtil';
import { Image } from '../engine/Image';
import type { Node, Point } from '../engine/Node';
import { Tween } from '../engine/Tween';

const LEAN = 7;

/** A blade of moon-hill grass. It grows, sways at its own pace, and flies to the counter when the player picks it. */
export class CatGrass extends Image {
  private readonly sway = RandomUtil.limit(450, 700);

  constructor(golden = false) {
    super(golden ? 'cat/grass_gold.png' : 'cat/grass.png');
    Object.assign(this, { anchorX: 0.5, anchorY: 1, mouseEnabled: false });
    this.on('removed', this, this.destroy);
  }

  init(parent: Node, { x, y }: Point, zOrder: number): void {
    Object.assign(this, { x, y, zOrder, alpha: 0, scaleY: 0 });
    parent.addChild(this);
    const scale = RandomUtil.limit(0.8, 1);
    Tween.to<Image>(this, { scaleX: scale, scaleY: scale, alpha: 1 }, 300, { ease: 'backOut', done: () => this.lean([LEAN, 0, -LEAN, 0]) });
  }

  /** Lets the blade fly to a point in its parent's coordinates, and removes it there. */
  reatGrass({ x, y }: Point): void {
    const away = () => Tween.to<Image>(this, { x, y: y + this.height, alpha: 0 }, 600, { done: () => this.removeSelf() });
    const hop = { x: this.x + RandomUtil.limit(-50, 50), y: this.y - RandomUtil.limit(40, 80) };
    Tween.to<Image>(this, hop, 300, { ease: 'strongOut', replace: true, done: away });
  }

  private lean([next = 0, ...others]: readonly number[]): void {
    Tween.to<Image>(this, { skewX: next }, this.sway, { ease: 'sineInOut', done: () => this.lean([...others, next]) });
  }
}
