import { Color, Sprite, Texture } from 'pixi.js';
import type { Glow } from './effects';
import { BEFORE, sidesOf, type Point, type Sides } from './geometry';
import { fonts, widthOf } from './letters';
import { withLook } from './look';
import { Node } from './Node';
import { paintText } from './paintText';
import { TextPicture, type Painting, type Typed } from './TextPicture';
import { extentOf, typeset, typesetDown, type Line, type Piece } from './typeset';

export interface LabelLook {
  text: string;
  /** "sy", "att" or the name of another loaded font. */
  font: string;
  fontSize: number;
  /** "#rgb", "#rrggbb" or "#rrggbbaa". */
  color: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  strikeThrough: boolean;
  /** Width of the letters' outline. */
  stroke: number;
  strokeColor: string;
  align: 'left' | 'center' | 'right';
  valign: 'top' | 'middle' | 'bottom';
  /** Breaks lines that are longer than the label is wide. */
  wordWrap: boolean;
  /** What to do with a text that is larger than the label: let it stick out, end it with "…", or make its letters smaller. */
  overflow: 'visible' | 'ellipsis' | 'shrink';
  /** Room between lines. */
  leading: number;
  /** Room inside the edges: "top,right,bottom,left", or one number for all. */
  padding: string;
  /** One character under the other; a line break, or the end of the label when it wraps, begins the next column on the left. */
  vertical: boolean;
  /** Fills the label's rectangle. */
  bgColor: string;
  /** A soft light around the letters. Like the blur it is painted with them here, where other nodes need a filter for it. */
  glow: Glow | undefined;
  blur: number;
}

const START: LabelLook = {
  text: '',
  font: 'sy',
  fontSize: 24,
  color: '#ffffff',
  bold: false,
  italic: false,
  underline: false,
  strikeThrough: false,
  stroke: 0,
  strokeColor: '#000000',
  align: 'left',
  valign: 'top',
  wordWrap: false,
  overflow: 'visible',
  leading: 0,
  padding: '',
  vertical: false,
  bgColor: '',
  glow: undefined,
  blur: 0,
};

/** What changes the letters' look but never the size of the text. */
const ONLY_PAINT: ReadonlySet<keyof LabelLook> = new Set(['color', 'strokeColor', 'align', 'valign', 'bgColor', 'glow', 'blur']);

const SMALLEST = 8;

interface Page {
  /** A page that was set before a font came has the widths of another one. */
  fonts: number;
  lines: Line[];
  width: number;
  height: number;
}

/**
 * A text. Without a set size it is as large as its text. An empty one with a background colour is a coloured layer, an empty one
 * without is an area for taps; neither costs more than a bare node.
 */
export class Label extends withLook<Node, LabelLook>(Node, START) {
  private page: Page | undefined = undefined;
  private art: TextPicture | undefined = undefined;
  private ground: Sprite | undefined = undefined;
  private shownCount = Infinity;

  constructor(text = '') {
    super();
    if (text) this.text = text;
  }

  override get runsOn(): boolean {
    return this.spans && !this.text;
  }

  /** The size of the text itself, right after it was set. */
  get textWidth(): number {
    return this.laidOut.width;
  }
  get textHeight(): number {
    return this.laidOut.height;
  }

  /**
   * How many letters show of a text that is being typed; Infinity for all. The text is painted once and then only uncovered, so
   * this may change at every frame.
   */
  get shownLetters(): number {
    return this.shownCount;
  }
  set shownLetters(count: number) {
    this.shownCount = count;
    this.art?.uncover(this.typed());
    this.redraw();
  }

  protected override changed(key: keyof LabelLook): void {
    this.outdate();
    if (!ONLY_PAINT.has(key)) this.contentResized();
  }

  protected override contentWidth(): number {
    const [, right, , left] = this.inset;
    return this.laidOut.width + left + right;
  }
  protected override contentHeight(): number {
    const [top, , bottom] = this.inset;
    return this.laidOut.height + top + bottom;
  }

  protected override sized(): void {
    this.outdate();
    super.sized();
  }

  override get isSolid(): boolean {
    return this.ground?.alpha === 1;
  }

  protected override shown(displayed: boolean): void {
    if (displayed) this.art?.outdate();
    else this.art?.rest();
  }

  /** What is to be read, and how it looks: a text field shows its prompt, a rich text its own colours and sizes. */
  protected get written(): string {
    return this.look.text;
  }
  protected piecesOf(text: string, size: number): Piece[] {
    return [{ text, style: { ...this.look, size } }];
  }

  protected outdate(): void {
    const { written } = this;
    this.page = undefined;
    this.redraw();
    if (written && !this.art) this.art = this.display.addChildAt(new TextPicture(() => this.painting()), this.ground ? 1 : 0);
    if (this.art) this.art.visible = written !== '';
    if (this.displayed) this.art?.outdate();
    this.fill();
  }

  /** The background is one stretched point, so it is drawn together with the pictures around it. */
  private fill(): void {
    const { bgColor } = this.look;
    if (bgColor && !this.ground) this.ground = this.display.addChildAt(new Sprite(Texture.WHITE), 0);
    if (!this.ground) return;
    const colour = Color.shared.setValue(bgColor || '#0000');
    this.ground.alpha = colour.alpha;
    this.ground.tint = colour.toNumber();
    this.ground.scale.set(this.width, this.height);
  }

  private get inset(): Sides {
    return sidesOf(this.look.padding);
  }

  protected get laidOut(): Page {
    if (this.page?.fonts !== fonts.version) this.page = this.layOut();
    return this.page;
  }

  private layOut(): Page {
    const { fontSize, overflow } = this.look;
    if (!this.written) return { fonts: fonts.version, lines: [], width: 0, height: 0 };
    const page = this.set(this.written, fontSize);
    if (overflow === 'visible' || this.fits(page)) return page;
    return overflow === 'shrink' ? this.shrink() : this.cut();
  }

  private set(text: string, size: number): Page {
    const { vertical, align } = this.look;
    const lines = this.linesOf(this.piecesOf(text, size), size);
    const page = { fonts: fonts.version, lines, ...extentOf(lines) };
    if (!vertical) for (const line of lines) line.x = (page.width - line.width) * BEFORE[align];
    return page;
  }

  private linesOf(pieces: Piece[], size: number): Line[] {
    const { leading, vertical, wordWrap, align } = this.look;
    const { width, height } = this.room;
    if (vertical) return typesetDown(pieces[0]!, { leading, height: wordWrap ? height : Infinity });
    if (!wordWrap) return typeset(pieces, { leading });
    const lines = typeset(pieces, { leading, width });
    if (align !== 'center' || lines.length === 1 || lines.at(-1)!.width > 2.5 * size) return lines;
    const even = typeset(pieces, { leading, width: width - 2 * size }); // else a letter or two would stand alone in the middle
    return even.length === lines.length ? even : lines;
  }

  /** What the edges leave for the text. */
  private get room(): { width: number; height: number } {
    const [top, right, bottom, left] = this.inset;
    return { width: this.hasWidth ? this.width - left - right : Infinity, height: this.hasHeight ? this.height - top - bottom : Infinity };
  }

  private fits({ width, height }: Page): boolean {
    const { room } = this;
    return width <= room.width + 0.01 && height <= room.height + 0.01;
  }

  private shrink(): Page {
    let page: Page;
    let size = this.look.fontSize;
    do page = this.set(this.written, --size);
    while (size > SMALLEST && !this.fits(page));
    return page;
  }

  private cut(): Page {
    const letters = Array.from(this.written);
    const cutAt = (count: number) => this.set(`${letters.slice(0, count).join('')}…`, this.look.fontSize);
    let fitting = 0;
    for (let tooMany = letters.length; tooMany - fitting > 1;) {
      const middle = (fitting + tooMany) >> 1;
      if (this.fits(cutAt(middle))) fitting = middle;
      else tooMany = middle;
    }
    return cutAt(fitting);
  }

  /** Where the text begins. */
  protected get corner(): Point {
    const { width, height } = this.laidOut;
    const [top, right, bottom, left] = this.inset;
    return {
      x: left + (this.width - left - right - width) * BEFORE[this.look.align],
      y: top + (this.height - top - bottom - height) * BEFORE[this.look.valign],
    };
  }

  /** Called before a frame, when something has changed since the last one. */
  private painting(): Painting {
    const { lines, width, height } = this.laidOut;
    const { fontSize, stroke, glow, blur } = this.look;
    this.art!.position.copyFrom(this.corner);
    return {
      width,
      height,
      // Some letters reach out of their line, and a soft light reaches twice as far as its blur says.
      margin: Math.ceil(fontSize * 0.25 + stroke / 2 + 2 * Math.max(glow?.[1] ?? 0, blur)),
      typed: this.typed(),
      paint: (pen, resolution) => paintText(pen, lines, { resolution, blur, glow }),
    };
  }

  private typed(): Typed | undefined {
    const count = this.shownCount;
    if (count >= this.written.length) return undefined;
    const { lines } = this.laidOut;
    const at = lines.findLastIndex(({ units }) => (units[0]?.at ?? Infinity) <= count);
    const line = lines[at];
    if (!line) return { top: -Infinity, bottom: -Infinity, right: 0 };
    const unit = line.units.findLast(unit => unit.at <= count)!;
    const { leading } = this.look;
    const part = widthOf(unit.text.slice(0, count - unit.at), unit.piece.style);
    return {
      top: at ? line.y - leading / 2 : -Infinity,
      bottom: at === lines.length - 1 ? Infinity : line.y + line.height + leading / 2,
      right: line.x + unit.x + Math.min(part, unit.width),
    };
  }
}
