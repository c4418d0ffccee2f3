import { GameUtil } from '../core/GameUtil';
import { StringUtil } from '../core/tables/StringUtil';
import type { Label } from '../engine/Label';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { LaterScene } from './LaterScene';

/** Entries on a double page. */
const page_num = 2;

/** All texts with the keys `prefix` + 0, 1, 2 and so on, up to the first one that is missing or empty. */
function entriesOf(prefix: string): string[] {
  const entries: string[] = [];
  for (;;) {
    const key = prefix + entries.length;
    const text = StringUtil.UtilText(key);
    if (!text || text === key) return entries;
    entries.push(GameUtil.nameReplaceHandler(text));
  }
}

/** A book with two entries on a double page. The last double page brings a button that closes the book. */
export class PagedReader extends LaterScene {
  declare readonly img_left: Node;
  declare readonly img_right: Node;
  declare readonly img_end: Node;
  declare readonly content_1: Label;
  declare readonly content_2: Label;
  private entries: readonly string[] = [];
  /** Number of the open double page, from 1 on. */
  private page_index = 1;

  /** Number of double pages; 1 for a book without entries, so that it can be closed. */
  private get total_page(): number {
    return Math.max(1, Math.ceil(this.entries.length / page_num));
  }

  /** Opens the book on its first double page. */
  protected initMenuData(story_str: string): void {
    this.entries = entriesOf(story_str);
    this.img_end.visible = false;
    this.img_left.on('click', this, this.turn, -1);
    this.img_right.on('click', this, this.turn, 1);
    this.img_end.once('click', this, () => this.finish());
    this.turn(0);
  }

  private turn(by: number): void {
    this.page_index = Math.min(this.total_page, Math.max(1, this.page_index + by));
    this.arrowHandler();
    this.showPageEffect();
  }

  private arrowHandler(): void {
    const { page_index, total_page } = this;
    this.img_left.visible = page_index > 1;
    this.img_right.visible = page_index < total_page;
    this.showEndHandler(page_index === total_page);
  }

  /** Shows the closing button on the last double page. The button then stays on all pages. */
  protected showEndHandler(isLast: boolean): void {
    if (isLast) this.img_end.visible = true;
  }

  private showPageEffect(): void {
    const first = page_num * (this.page_index - 1);
    for (const [side, column] of [this.content_1, this.content_2].entries()) {
      column.text = this.entries[first + side] ?? '';
      column.alpha = 0;
      Tween.to<Node>(column, { alpha: 1 }, 500, { replace: true });
    }
  }
}
