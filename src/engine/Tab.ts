import { Button } from './Button';
import { withProperties } from './properties';
import { Box, type Node } from './Node';
import { Touch } from './Pointers';

/** The children named "item0", "item1" and so on. */
const itemsOf = (box: Node): Node[] => {
  const items: Node[] = [];
  for (let item = box.child('item0'); item; item = box.child(`item${items.length}`)) items.push(item);
  return items;
};
const isItem = (node: Node): boolean => /^item\d+$/.test(node.name);

/** A group of items, one of which is selected by a tap or by code. Buttons among them show the selection by their `selected`. */
export class Tab extends withProperties(Box, { selectedIndex: -1 }) {
  /** Called when the selection changes. */
  selectHandler: ((index: number) => void) | undefined = undefined;

  override addChildAt<Child extends Node>(child: Child, index: number): Child {
    super.addChildAt(child, index);
    if (isItem(child)) child.mouseEnabled ??= true;
    this.mark();
    return child;
  }

  override hear(type: string, ...args: unknown[]): void {
    super.hear(type, ...args);
    const [touch] = args;
    if (type !== 'click' || !(touch instanceof Touch)) return;
    const index = itemsOf(this).findIndex(item => item.contains(touch.target));
    if (index >= 0) this.selectedIndex = index;
  }

  protected override changed(): void {
    this.mark();
    this.selectHandler?.(this.selectedIndex);
  }

  private mark(): void {
    for (const [index, item] of itemsOf(this).entries()) if (item instanceof Button) item.selected = index === this.selectedIndex;
  }
}

/** Shows one of its items and hides the others; -1 hides all. Until `selectedIndex` is set, all items stay as they are. */
export class ViewStack extends withProperties(Box, { selectedIndex: NaN }) {
  override addChildAt<Child extends Node>(child: Child, index: number): Child {
    super.addChildAt(child, index);
    this.changed();
    return child;
  }

  protected override changed(): void {
    if (Number.isNaN(this.selectedIndex)) return;
    for (const [index, item] of itemsOf(this).entries()) item.visible = index === this.selectedIndex;
  }
}
