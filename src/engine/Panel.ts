import type { Node, Point } from './Node';
import { ScrollBox } from './ScrollBox';

/** A scrollable area. Children are added to its inner `content` node, so the panel is not their direct parent. */
export class Panel extends ScrollBox {
  constructor() {
    super();
    this.clipped = true;
  }

  override get children(): readonly Node[] {
    return this.content.children;
  }

  override addChild<Child extends Node>(child: Child): Child {
    return this.content.addChild(child);
  }
  override addChildAt<Child extends Node>(child: Child, index: number): Child {
    return this.content.addChildAt(child, index);
  }

  override removeChild(child: Node): void {
    if (child === this.content) super.removeChild(child);
    else this.content.removeChild(child);
  }
  override removeChildren(): void {
    this.content.removeChildren();
  }

  override child(name: string, deep = false): Node | undefined {
    return this.content.child(name, deep);
  }
  override childAt(index: number): Node | undefined {
    return this.content.childAt(index);
  }
  override indexOf(child: Node): number {
    return this.content.indexOf(child);
  }

  /** Corrects the scroll position after the content has become shorter. */
  refresh(): void {
    for (const bar of [this.barX, this.barY]) bar.value = Math.min(bar.value, bar.max);
    this.placeBar();
  }

  /** Size of the content. Hidden children count too, as screens hide what is outside of the visible part. */
  override contentWidth(): number {
    return this.extent.x;
  }
  override contentHeight(): number {
    return this.extent.y;
  }

  protected override get extent(): Point {
    let [x, y] = [0, 0];
    for (const child of this.content.children) {
      if (Number.isNaN(child.right)) x = Math.max(x, child.x + (child.width - child.pivotX) * child.scaleX);
      if (Number.isNaN(child.bottom)) y = Math.max(y, child.y + (child.height - child.pivotY) * child.scaleY);
    }
    return { x, y };
  }

  protected override sized(): void {
    this.content.size(this.width, this.height);
    super.sized();
  }
}
