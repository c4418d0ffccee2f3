import { GameUtil } from '../core/GameUtil';
import { StringUtil } from '../core/tables/StringUtil';
import type { Label } from '../engine/Label';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { LaterScene } from './LaterScene';

/** All texts whose keys are these letters and a number from 0 on. The first one that is missing or empty ends them. */
export function entriesOf(prefix: string): string[] {
  const entries: string[] = [];
  for (;;) {
    const key = prefix + entries.length;
    const text = StringUtil.UtilText(key);
    if (!text || text === key) return entries;
    entries.push(GameUtil.nameReplaceHandler(text));
  }
}

/** A book with two entries on a spread. On the last one it can be closed. */
export class PagedReader extends LaterScene {
  protected entries: readonly string[] = [];
  /** The spread that lies open, from 1 on. */
  protected page_index = 1;

  private part<Part extends Node = Node>(name: string): Part {
    return this.child(name, true) as Part;
  }

  /** A book without entries can be closed at once. */
  protected get total_page(): number {
    return Math.max(1, Math.ceil(this.entries.length / 2));
  }

  protected open(prefix: string): void {
    this.entries = entriesOf(prefix);
    this.part('img_end').visible = false;
    this.part('img_left').on('click', this, this.turn, -1);
    this.part('img_right').on('click', this, this.turn, 1);
    this.part('img_end').once('click', this, () => this.finish());
    this.turn(0);
  }

  private turn(by: number): void {
    this.page_index = Math.min(this.total_page, Math.max(1, this.page_index + by));
    const { page_index, total_page, entries } = this;
    this.part('img_left').visible = page_index > 1;
    this.part('img_right').visible = page_index < total_page;
    this.showEnd(page_index === total_page);
    for (const side of [0, 1]) {
      const column = this.part<Label>(`content_${side + 1}`);
      column.text = entries[2 * (page_index - 1) + side] ?? '';
      column.alpha = 0;
      Tween.to(column, { alpha: 1 }, 500, { replace: true });
    }
  }

  /** Once she has seen the end, she can close the book on every page. */
  protected showEnd(isLast: boolean): void {
    if (isLast) this.part('img_end').visible = true;
  }
}
