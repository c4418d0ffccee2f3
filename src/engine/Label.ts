import { Color, Sprite, Texture } from 'pixi.js';
import type { Glow } from './effects';
import { BEFORE, sidesOf, type Point, type Sides } from './geometry';
import { fonts, widthOf } from './letters';
import { withProperties } from './properties';
import { Node } from './Node';
import { paintText } from './paintText';
import { TextPicture, type Painting, type Typed } from './TextPicture';
import { extentOf, typeset, typesetDown, type Line, type Piece } from './typeset';

export interface LabelLook {
  text: string;
  /** The font family: "sy", "att" or another loaded font. */
  font: string;
  fontSize: number;
  /** The colour of the text: "#rgb", "#rrggbb" or "#rrggbbaa". */
  color: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  strikeThrough: boolean;
  /** Width of the outline. */
  stroke: number;
  strokeColor: string;
  align: 'left' | 'center' | 'right';
  valign: 'top' | 'middle' | 'bottom';
  /** Breaks lines at the label's width. */
  wordWrap: boolean;
  /** For a text larger than the label: "visible" lets it overflow, "ellipsis" ends it with "…", "shrink" reduces the font size. */
  overflow: 'visible' | 'ellipsis' | 'shrink';
  /** Space between lines. */
  leading: number;
  /** Space inside the edges: "top,right,bottom,left", or one number for all. */
  padding: string;
  /** Writes from top to bottom. A line break starts the next column to the left, and so does the end of the label with `wordWrap`. */
  vertical: boolean;
  /** Background colour of the label's rectangle. */
  bgColor: string;
  /** Glow and blur of the letters. They are drawn with the text, while other nodes need a filter for them. */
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

/** Properties that don't change the size of the text. */
const ONLY_PAINT: ReadonlySet<keyof LabelLook> = new Set(['color', 'strokeColor', 'align', 'valign', 'bgColor', 'glow', 'blur']);

const SMALLEST = 8;

interface Page {
  /** Version of the fonts with which the text was measured. */
  fonts: number;
  lines: Line[];
  width: number;
  height: number;
}

/**
 * A text. Without a set size it has the size of its text. Without text it is a coloured area, or with no `bgColor` an invisible touch area;
 * both cost as little as a plain node.
 */
export class Label extends withProperties<Node, LabelLook>(Node, START) {
  private page: Page | undefined = undefined;
  private art: TextPicture | undefined = undefined;
  private ground: Sprite | undefined = undefined;
  private shownCount = Infinity;

  constructor(text = '') {
    super();
    if (text) this.text = text;
  }

  override get isBackdrop(): boolean {
    return this.spans && !this.text;
  }

  /** Size of the text itself, valid as soon as the text is set. */
  get textWidth(): number {
    return this.laidOut.width;
  }
  get textHeight(): number {
    return this.laidOut.height;
  }

  /**
   * Number of visible letters, for a typewriter effect; Infinity shows all. It may change in every frame, as the text is drawn only once.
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

  /** The displayed text and its style. Subclasses override these: a text field shows its placeholder, a rich text its own styles. */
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

  /** Draws the background as a stretched pixel, which the renderer can batch with other pictures. */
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
    // slightly narrower lines, so that the last one has more than one or two letters
    const even = typeset(pieces, { leading, width: width - 2 * size });
    return even.length === lines.length ? even : lines;
  }

  /** The size that is left for the text inside the padding. */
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

  /** The top left corner of the text. */
  protected get corner(): Point {
    const { width, height } = this.laidOut;
    const [top, right, bottom, left] = this.inset;
    return {
      x: left + (this.width - left - right - width) * BEFORE[this.look.align],
      y: top + (this.height - top - bottom - height) * BEFORE[this.look.valign],
    };
  }

  /** Returns what is to be painted. Called before a frame is drawn, if the text has changed. */
  private painting(): Painting {
    const { lines, width, height } = this.laidOut;
    const { fontSize, stroke, glow, blur } = this.look;
    this.art!.position.copyFrom(this.corner);
    return {
      width,
      height,
      // Space for letters that exceed their line, and for glow and blur, which reach twice as far as their value.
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
