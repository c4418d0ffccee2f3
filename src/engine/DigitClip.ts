import { Sprite, Texture } from 'pixi.js';
import { BEFORE } from './geometry';
import { Image } from './Image';
import { withProperties } from './properties';
import { slice } from './slice';

export interface DigitLook {
  /** The characters in the picture from left to right, all of the same width. */
  sheet: string;
  /** The text to show. Characters that `sheet` lacks are left out. */
  value: string;
  align: 'left' | 'center' | 'right';
  spaceX: number;
}

const START: DigitLook = { sheet: '1234567890', value: '', align: 'left', spaceX: 0 };

/** A number written with a picture that holds all digits. */
export class DigitClip extends withProperties<Image, DigitLook>(Image, START) {
  private readonly letters: Sprite[] = [];

  protected override changed(): void {
    this.draw();
    this.contentResized();
  }

  protected override contentWidth(): number {
    const count = this.written.length;
    return count ? count * this.step - this.spaceX : 0;
  }

  protected override draw(): void {
    const { texture, written, sheet, step } = this;
    const width = texture ? texture.orig.width / sheet.length : 0;
    const height = this.contentHeight();
    const left = (this.width - this.contentWidth()) * BEFORE[this.align];
    while (this.letters.length < written.length) this.letters.push(this.display.addChild(new Sprite()));
    for (const [index, sprite] of this.letters.entries()) {
      const at = sheet.indexOf(written[index] ?? '\n');
      sprite.texture = texture && at >= 0 ? slice(texture, [at * width, 0, width, height]) : Texture.EMPTY;
      sprite.position.set(left + index * step, (this.height - height) / 2);
    }
    this.redraw();
  }

  private get written(): string {
    return Array.from(this.value)
      .filter(letter => this.sheet.includes(letter))
      .join('');
  }

  /** Distance from one character to the next. */
  private get step(): number {
    return super.contentWidth() / this.sheet.length + this.spaceX;
  }
}
