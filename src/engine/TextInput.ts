import { sidesOf } from './geometry';
import { Label, type LabelLook } from './Label';
import type { Touch } from './Pointers';
import { stage } from './Stage';
import type { Piece } from './typeset';

/** Matches all characters except the given ones, which are written as in "0-9a-z". */
const othersThan = (letters: string): RegExp => new RegExp(`[^${letters.replaceAll(/[\]\\^]/g, '\\$&')}]`, 'gu');

/**
 * A text field. While the player types, an HTML input lies over the label, for the phone's keyboard and Chinese input methods. Event:
 * `input` after each change by the player.
 */
export class TextInput extends Label {
  /** Maximum length, as in `text.length`; 0 is unlimited. */
  maxChars = 0;
  /** Allowed characters, such as "0-9"; "" allows all. */
  restrict = '';
  editable = true;
  private mPrompt = '';
  private mPromptColor = '#a1a0c8';
  private field: HTMLInputElement | undefined = undefined;

  constructor(text = '') {
    super(text);
    this.mouseEnabled = true;
    this.valign = 'middle';
  }

  /** Placeholder text. */
  get prompt(): string {
    return this.mPrompt;
  }
  set prompt(prompt: string) {
    this.mPrompt = prompt;
    this.outdate();
  }

  get promptColor(): string {
    return this.mPromptColor;
  }
  set promptColor(color: string) {
    this.mPromptColor = color;
    this.outdate();
  }

  /** Called when the player has typed. Removes characters that are not allowed. A listener may change the text once more. */
  write(text: string): void {
    let taken = this.restrict ? text.replaceAll(othersThan(this.restrict), '') : text;
    if (this.maxChars && taken.length > this.maxChars) taken = taken.slice(0, this.maxChars).replace(/[\ud800-\udbff]$/, '');
    this.text = taken;
    this.event('input');
    if (this.field && this.field.value !== this.text) this.field.value = this.text;
    if (this.text !== taken && !Number(taken)) this.field?.select(); // the next digit replaces the 1 that a listener has put into the empty field
  }

  /** Starts editing and opens the phone's keyboard. */
  edit(): void {
    const { overlay } = stage;
    if (!this.editable || !this.displayed || this.field || !overlay) return;
    const field = document.createElement('input');
    field.value = this.text;
    field.enterKeyHint = 'done';
    const isNumber = /^[\d-]+$/.test(this.restrict);
    if (isNumber) field.inputMode = 'numeric';
    field.style.cssText = this.css();
    // While an input method composes a word, changing the field would interrupt it.
    field.addEventListener('input', event => event.isComposing || this.write(field.value));
    field.addEventListener('compositionend', () => this.write(field.value));
    field.addEventListener('keydown', event => event.key === 'Enter' && !event.isComposing && field.blur());
    field.addEventListener('blur', () => this.close());
    overlay.append(field);
    stage.pointers.on('up', this, this.touched).on('click', this, this.touched);
    stage.on('resize', this, () => (field.style.cssText = this.css())); // the player has turned the phone
    this.field = field;
    this.outdate();
    stage.keepInSight(field);
    field.focus(); // closes the field in which the player was typing before
    if (isNumber) field.select(); // the first digit replaces the number: otherwise a 2 would make 12 of a 1
  }

  /** Ends the editing. */
  close(): void {
    const { field } = this;
    this.field = undefined; // set first, as removing the field triggers `blur`, which calls `close` again
    if (!field) return;
    for (const source of [stage, stage.pointers]) source.offAllOf(this);
    field.remove();
    stage.release(field);
    this.outdate();
  }

  override hear(type: string, ...args: unknown[]): void {
    super.hear(type, ...args);
    if (type === 'click') this.edit();
  }

  protected override changed(key: keyof LabelLook): void {
    super.changed(key);
    if (this.field && this.field.value !== this.text) this.field.value = this.text;
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (!displayed) this.close();
  }

  protected override get written(): string {
    return this.field ? '' : this.text || this.mPrompt;
  }
  protected override piecesOf(text: string, size: number): Piece[] {
    const pieces = super.piecesOf(text, size);
    if (!this.text) for (const { style } of pieces) style.color = this.mPromptColor;
    return pieces;
  }

  /**
   * Ends the editing at a tap beside the field. A word that is still being composed is taken over first, so that a tapped button reads it. A
   * finger that taps the background behind a dialog only closes the keyboard. Otherwise the tap would close the dialog, and the text would be
   * lost. A touch that the system cancels, to select text in the field, has the stage as its target and closes nothing.
   */
  private touched(touch: Touch): void {
    const { type, target } = touch;
    if (!this.field || target === this) return;
    if (type === 'click') return this.close();
    this.write(this.field.value);
    if (touch.id === 0 || target === stage || target.width < stage.width) return;
    touch.claim(this);
    this.close();
  }

  /** The CSS that places the HTML input exactly over the label, also when that is rotated or scaled. */
  private css(): string {
    const corner = this.localToGlobal({ x: 0, y: 0 });
    const right = this.localToGlobal({ x: 1, y: 0 });
    const down = this.localToGlobal({ x: 0, y: 1 });
    const matrix = [right.x - corner.x, right.y - corner.y, down.x - corner.x, down.y - corner.y, corner.x, corner.y];
    const { font, fontSize, bold, color, align, padding, width, height } = this;
    return (
      `position:absolute;left:0;top:0;width:${width}px;height:${height}px;box-sizing:border-box;transform-origin:0 0;` +
      `transform:matrix(${matrix.join()});padding:${sidesOf(padding).join('px ')}px;border:0;outline:0;background:none;` +
      `font:${bold ? 'bold ' : ''}${fontSize}px ${font},sans-serif;color:${color};text-align:${align};user-select:text`
    );
  }
}
