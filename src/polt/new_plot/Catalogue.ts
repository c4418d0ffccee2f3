import { FormEffect } from '../../core/screens/FormEffect';
import { StringUtil } from '../../core/tables/StringUtil';
import { stage } from '../../engine/Stage';
import type { Callbacks } from '../../net/NetDao';
import type { plot_branchUI } from './ui/plot_branchUI';

type Cell = NonNullable<ReturnType<plot_branchUI['list_chapter']['getCell']>>;

export interface CatalogueRow {
  chapterId: number;
  showRedDot?: boolean;
}

export interface Book {
  /** Number of chapters that exist. The list also announces the next one. */
  open: number;
  ask: (handlers: Callbacks<CatalogueRow[]>) => void;
  /** The chapter on the path; 0 while the path is empty, so that a chapter that could not be loaded can be chosen again. */
  shown: () => number;
  turnTo: (chapterId: number) => void;
  /** Called when the player taps a chapter that is still locked. */
  refuse?: () => void;
}

type Parts = Pick<plot_branchUI, 'img_polt_choose' | 'lbl_chapter_click_mask' | 'list_chapter' | 'panel_plot'>;

/** The list of chapters behind the bookmark. It stays open while the player looks into several chapters. */
export class Catalogue {
  private rows: readonly CatalogueRow[] = [];
  private choose = 0;

  constructor(
    private readonly parts: Parts,
    private readonly book: Book,
  ) {
    const { img_polt_choose, lbl_chapter_click_mask, list_chapter } = parts;
    img_polt_choose.on('click', this, this.openList);
    lbl_chapter_click_mask.on('click', this, this.tappedBeside);
    list_chapter.renderHandler = (cell, index) => this.drawRow(cell, this.rows[index]!, index);
    list_chapter.clickHandler = index => this.tapped(index);
  }

  close(): void {
    this.cover(false);
    this.parts.list_chapter.visible = false;
  }

  private tappedBeside(): void {
    this.close();
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would start a section
  }

  private openList(): void {
    this.cover(true);
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would close the list
    this.book.ask({ success: rows => this.show(rows), fail: () => this.cover(false) });
  }

  /** Shows or hides the area beside the list, where a tap closes the list. */
  private cover(isOpen: boolean): void {
    this.parts.lbl_chapter_click_mask.visible = isOpen;
    this.parts.img_polt_choose.visible = !isOpen;
  }

  private show(rows: readonly CatalogueRow[]): void {
    const { list_chapter, lbl_chapter_click_mask } = this.parts;
    if (!lbl_chapter_click_mask.visible) return; // the player has closed the list before the answer came
    this.rows = rows;
    this.choose = this.book.shown();
    list_chapter.visible = true;
    stage.pointers.taps.awaitPause(list_chapter); // the list lies where its button was
    list_chapter.array = [...rows];
    const chosen = rows.findIndex(({ chapterId }) => chapterId === this.choose);
    list_chapter.scrollTo(Math.max(0, chosen));
    FormEffect.showListItemAlpha(list_chapter);
  }

  private drawRow(cell: Cell, { chapterId, showRedDot = false }: CatalogueRow, index: number): void {
    cell.visible = true;
    cell.img_light_bg.skin = `plotUI/new_plot/section_item_${chapterId === this.choose ? 'choose' : 'bg'}.png`;
    cell.icon_star.visible = !this.isLock(index);
    cell.red_img.visible = showRedDot;
    cell.sectionName.text = StringUtil.UtilText(this.isLock(index) ? 'jingqingqidai' : `polt_chapter_num_${chapterId}`);
  }

  private isLock(index: number): boolean {
    return index >= this.book.open;
  }

  private tapped(index: number): void {
    if (this.isLock(index)) return this.book.refuse?.();
    const { chapterId } = this.rows[index]!;
    this.choose = chapterId;
    this.parts.list_chapter.refresh();
    if (chapterId !== this.book.shown()) this.book.turnTo(chapterId);
  }
}
