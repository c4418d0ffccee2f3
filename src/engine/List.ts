import { withProperties } from './properties';
import type { Node, Point } from './Node';
import { Touch } from './Pointers';
import { ScrollBox } from './ScrollBox';
import { Tween } from './Tween';

export interface ListLook {
  /** Number of columns and rows; 0 is as many as fit. */
  repeatX: number;
  repeatY: number;
  /** Space between the cells. With a negative value they overlap. */
  spaceX: number;
  spaceY: number;
  /** Whether a tap selects the cell. */
  selectEnable: boolean;
  /** Index of the selected entry, -1 for none. */
  selectedIndex: number;
}

const START: ListLook = { repeatX: 0, repeatY: 0, spaceX: 0, spaceY: 0, selectEnable: false, selectedIndex: -1 };

/**
 * Measures of the list in one direction, in points: size of a cell, space behind a cell, and the size of the list if it was set. `repeat`
 * is the number of cells that was set, or 0.
 */
interface Axis {
  cell: number;
  space: number;
  repeat: number;
  size: number | undefined;
}

const stepOf = ({ cell, space }: Axis): number => Math.max(1, cell + space);
const lengthOf = (axis: Axis, count: number): number => (count ? count * stepOf(axis) - axis.space : 0);
/** Number of cells beside each other. */
const countOf = (axis: Axis): number =>
  axis.repeat || (axis.size === undefined ? 1 : Math.max(1, Math.floor((axis.size + axis.space) / stepOf(axis) + 0.001)));

/**
 * Shows an array with a cell for each entry. Only the visible cells exist and are reused while scrolling, so `renderHandler` has to set
 * everything that differs between entries.
 *
 * A list that scrolls sideways fills its columns from top to bottom.
 *
 * With a new array the scroll position stays, so that claiming a reward does not scroll back to the top. It starts at the top when
 * the list was empty or has been off the stage. For different content, such as another tab, call `scrollTo(0)`.
 */
export class List<Cell extends Node = Node> extends withProperties<ScrollBox, ListLook>(ScrollBox, START) {
  /** Creates a cell. This function is set by the scene tree. */
  newCell: (() => Cell) | undefined = undefined;
  /** Called with the index of the tapped entry. */
  clickHandler: ((index: number) => void) | undefined = undefined;
  /** Called for all pointer events of the cells: `down`, `move`, `up`, `click`, `over`, `out`. */
  mouseHandler: ((touch: Touch, index: number) => void) | undefined = undefined;
  /** Called when the selection changes. */
  selectHandler: ((index: number) => void) | undefined = undefined;
  private mArray: unknown[] | undefined = undefined;
  private mRender: ((cell: Cell, index: number) => void) | undefined = undefined;
  private readonly shownCells = new Map<number, Cell>();
  private readonly spare: Cell[] = [];
  private cellSize: Point | undefined = undefined;
  private placedFor = '';
  private hasLeft = false;

  /** The entries. Call `refresh` after changing the array in place. */
  get array(): unknown[] | undefined {
    return this.mArray;
  }
  set array(array: unknown[] | undefined) {
    this.mArray = array;
    if (this.hasLeft) this.scrollTo(0);
    this.hasLeft = false;
    this.refresh();
    this.contentResized();
  }

  /**
   * Fills a cell with the data of its entry. Cells are filled again and again, so their buttons listen with a method:
   * `cell.btn_buy.on('click', this, this.buy, good)`. A new function would be added to the earlier ones.
   */
  get renderHandler(): ((cell: Cell, index: number) => void) | undefined {
    return this.mRender;
  }
  set renderHandler(render: ((cell: Cell, index: number) => void) | undefined) {
    const isFirst = !this.mRender;
    this.mRender = render;
    if (isFirst) this.refresh();
  }

  /** The visible cells, in order. */
  get cells(): Cell[] {
    return [...this.shownCells.keys()].sort((a, b) => a - b).map(index => this.shownCells.get(index)!);
  }

  /** The cell of an entry, if it is visible. */
  getCell(index: number): Cell | undefined {
    return this.shownCells.get(index);
  }

  /** Index of the first visible entry. */
  get startIndex(): number {
    return Math.max(0, Math.floor(this.scrollBar.value / stepOf(this.along) + 0.01)) * this.lanes;
  }
  set startIndex(index: number) {
    this.scrollTo(index);
  }

  scrollTo(index: number): void {
    this.scrollBar.value = this.placeOf(index);
  }

  tweenTo(index: number, ms = 200, done?: () => void): void {
    const value = Math.min(this.placeOf(index), this.scrollBar.max);
    Tween.to(this.scrollBar, { value }, ms, { ease: 'quadOut', replace: true, done });
  }

  /** Renders all visible cells again. */
  refresh(): void {
    const { scrollBar } = this;
    if (scrollBar.value > scrollBar.max) scrollBar.value = scrollBar.max;
    this.arrange(true);
  }

  /** Replaces an entry and renders its cell. */
  changeItem(index: number, entry: unknown): void {
    if (!this.mArray || index < 0 || index >= this.mArray.length) return;
    this.mArray[index] = entry;
    const cell = this.getCell(index);
    if (cell) this.mRender?.(cell, index);
  }

  override hear(type: string, ...args: unknown[]): void {
    super.hear(type, ...args);
    const touch = args[0];
    if (touch instanceof Touch && touch.target !== this) this.cellHeard(touch);
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    this.hasLeft ||= !displayed;
  }

  protected override changed(key: keyof ListLook): void {
    if (key === 'selectedIndex') this.selectHandler?.(this.selectedIndex);
    else if (key !== 'selectEnable') {
      this.contentResized();
      this.arrange();
    }
  }

  protected override sized(): void {
    super.sized();
    this.arrange();
  }

  protected override scrolled(): void {
    super.scrolled();
    this.arrange();
  }

  protected override contentWidth(): number {
    return this.scroll === 'x' ? this.length : lengthOf(this.across, this.lanes);
  }
  protected override contentHeight(): number {
    return this.scroll === 'x' ? lengthOf(this.across, this.lanes) : this.length;
  }

  /** A list without touch scrolling can start at any line, so that it can turn whole pages. */
  protected override get extent(): Point {
    const { along, lines } = this;
    const whole = lengthOf(along, lines);
    const length = this.touchScroll ? whole : Math.max(whole, (lines - 1) * stepOf(along) + this.view);
    return this.scroll === 'x' ? { x: length, y: 0 } : { x: 0, y: length };
  }

  private get axes(): { x: Axis; y: Axis } {
    const { x, y } = this.cellSize ?? { x: 0, y: 0 };
    return {
      x: { cell: x, space: this.spaceX, repeat: this.repeatX, size: this.hasWidth ? this.width : undefined },
      y: { cell: y, space: this.spaceY, repeat: this.repeatY, size: this.hasHeight ? this.height : undefined },
    };
  }
  private get along(): Axis {
    return this.axes[this.scroll === 'x' ? 'x' : 'y'];
  }
  private get across(): Axis {
    return this.axes[this.scroll === 'x' ? 'y' : 'x'];
  }

  /** Number of entries in a line. */
  private get lanes(): number {
    return countOf(this.across);
  }
  private get lines(): number {
    return Math.ceil((this.mArray?.length ?? 0) / this.lanes);
  }

  /** The length of the list when no size was set. */
  private get length(): number {
    return lengthOf(this.along, this.along.repeat || this.lines);
  }
  private get view(): number {
    return this.along.size ?? this.length;
  }

  private placeOf(index: number): number {
    return Math.floor(index / this.lanes) * stepOf(this.along);
  }

  /** First and last visible line. A list without touch scrolling shows only whole lines while it rests. */
  private get window(): [number, number] {
    const { along, view, scrollBar } = this;
    const step = stepOf(along);
    const first = scrollBar.value / step;
    if (!this.touchScroll && Math.abs(first - Math.round(first)) < 0.001)
      return [Math.round(first), Math.round(first) + countOf(along) - 1];
    return [Math.floor((scrollBar.value - along.cell) / step) + 1, Math.ceil((scrollBar.value + view) / step - 0.001) - 1];
  }

  /** Assigns a cell to each visible entry. Renders the new cells, or with `fill` all of them. */
  private arrange(fill = false): void {
    if (!this.newCell) return;
    const count = this.mArray?.length ?? 0;
    if (count && !this.cellSize) this.measure();
    const [from, to] = this.window;
    const first = Math.max(0, from * this.lanes);
    const end = Math.min(count, (to + 1) * this.lanes);
    for (const [index, cell] of this.shownCells) {
      if (index >= first && index < end) continue;
      this.shownCells.delete(index);
      this.spare.push(cell);
    }
    const fresh: number[] = [];
    for (let index = first; index < end; index++) if (!this.shownCells.has(index)) fresh.push(index);
    for (const index of fresh) this.shownCells.set(index, this.take());
    for (const cell of this.spare) cell.visible = false;
    this.place(fresh);
    this.clipped = lengthOf(this.along, this.lines) > this.view + 0.5;
    for (const index of fill ? [...this.shownCells.keys()] : fresh) {
      const cell = this.shownCells.get(index); // rendering another cell may have scrolled the list
      if (!cell) continue;
      cell.visible = true; // cells are hidden while the list is off the stage
      this.mRender?.(cell, index);
    }
  }

  private cellHeard(touch: Touch): void {
    for (const [index, cell] of this.shownCells) {
      if (!cell.contains(touch.target)) continue;
      if (touch.type === 'click' && this.selectEnable) this.selectedIndex = index;
      if (touch.type === 'click') this.clickHandler?.(index);
      this.mouseHandler?.(touch, index);
      return;
    }
  }

  private measure(): void {
    const cell = this.take();
    this.cellSize = { x: cell.width, y: cell.height };
    this.spare.push(cell);
  }

  private take(): Cell {
    const cell = this.spare.pop() ?? this.make();
    cell.mouseEnabled ??= true;
    cell.visible = true;
    if (Tween.isRunning(cell)) {
      // Ends an animation that the cell still plays for its last entry.
      Tween.clearAll(cell);
      cell.alpha = 1;
    }
    return cell;
  }

  private make(): Cell {
    const cell = this.content.addChild(this.newCell!());
    for (const type of ['over', 'out']) cell.on(type, this, this.cellHeard); // `over` and `out` don't bubble
    return cell;
  }

  /**
   * Positions the new cells, or all cells when the layout has changed. Otherwise existing cells stay where they are, as they may be moving
   * in an animation.
   */
  private place(fresh: readonly number[]): void {
    const { lanes, axes, scroll } = this;
    const grid = [lanes, stepOf(axes.x), stepOf(axes.y), scroll].join();
    const moved = grid === this.placedFor ? fresh : [...this.shownCells.keys()];
    this.placedFor = grid;
    for (const index of moved) {
      const cell = this.shownCells.get(index)!;
      const line = Math.floor(index / lanes);
      const [column, row] = scroll === 'x' ? [line, index % lanes] : [index % lanes, line];
      cell.pos(column * stepOf(axes.x) + cell.pivotX * cell.scaleX, row * stepOf(axes.y) + cell.pivotY * cell.scaleY);
    }
    // Where cells overlap, a later one lies on an earlier one.
    if (moved.length && (this.spaceX < 0 || this.spaceY < 0)) for (const cell of this.cells) this.content.addChild(cell);
  }
}
