import { sidesOf } from './geometry';
import { Label, type LabelLook } from './Label';
import { stage } from './Stage';
import type { Piece } from './typeset';

/** The letters that a text field takes, as "0-9a-z" names them. */
const othersThan = (letters: string): RegExp => new RegExp(`[^${letters.replaceAll(/[\]\\^]/g, '\\$&')}]`, 'gu');

/**
 * A line of text that the player writes. While it is edited a field of the page lies over it, so that Chinese input methods and
 * the phone's keyboard work; otherwise it is a label. Events: `input` after each change by the player.
 */
export class TextInput extends Label {
  /** How long the text may get, counted like `text.length`; 0 for any length. */
  maxChars = 0;
  /** The letters that may be written, "0-9" for instance; "" for all. */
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

  /** What an empty field says. */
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

  /** The player has written something: what the field does not take is left out. A listener may still set another text. */
  write(text: string): void {
    let taken = this.restrict ? text.replaceAll(othersThan(this.restrict), '') : text;
    if (this.maxChars && taken.length > this.maxChars) taken = taken.slice(0, this.maxChars).replace(/[\ud800-\udbff]$/, '');
    this.text = taken;
    this.event('input');
    if (this.field && this.field.value !== this.text) this.field.value = this.text;
    if (this.text !== taken) this.field?.select(); // the next letter takes the place of what a listener has put there
  }

  /** Opens the field, and the phone's keyboard. */
  edit(): void {
    const { overlay } = stage;
    if (!this.editable || !this.displayed || this.field || !overlay) return;
    const field = document.createElement('input');
    field.value = this.text;
    field.enterKeyHint = 'done';
    if (/^[\d-]+$/.test(this.restrict)) field.inputMode = 'numeric';
    field.style.cssText = this.css();
    // What an input method has not finished yet is no text, and a changed field would end it.
    field.addEventListener('input', event => event.isComposing || this.write(field.value));
    field.addEventListener('compositionend', () => this.write(field.value));
    field.addEventListener('keydown', event => event.key === 'Enter' && !event.isComposing && field.blur());
    field.addEventListener('blur', () => this.close());
    overlay.append(field);
    this.field = field;
    this.outdate();
    field.focus();
    stage.keepInSight(field);
  }

  /** Ends the editing. */
  close(): void {
    const { field } = this;
    this.field = undefined; // removing it makes it blur, which calls again
    if (!field) return;
    field.remove();
    stage.keepInSight();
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

  /** Lays the field exactly over the label, also in a box that is turned or scaled. */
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
