/**
 * Greyscale, brightness, blur and glow for a node with its children. The node is first drawn into a texture, so use effects on few nodes at
 * a time. Only greyscale on a picture without children is free. The canvas renderer shows no effects.
 */
import { ColorMatrixFilter, type Container, type Filter } from 'pixi.js';
import { GlowFilter } from './GlowFilter';
import { isBare, Picture } from './Picture';
import { SoftFilter } from './SoftFilter';

/** Colour, size and strength of a glow around a node. */
export type Glow = readonly [color: string, blur: number, strength?: number];

const RED = 0.3;
const GREEN = 0.59;
const BLUE = 0.11;

export class Effects {
  gray = false;
  /** Brightness from -255 (black) to 255 (white). */
  brightness = 0;
  blur = 0;
  glow: Glow | undefined = undefined;

  // The filters are created once, as tweens change their values in every frame.
  private toning?: ColorMatrixFilter;
  private blurring?: SoftFilter;
  private glowing?: GlowFilter;

  constructor(private readonly display: Container) {
    for (const change of ['childAdded', 'childRemoved'] as const) display.on(change, () => this.gray && this.apply());
  }

  /** Applies the current values of all effects to the node. Called after each change of a value. */
  apply(): void {
    const { display, gray, brightness, blur, glow } = this;
    const byItself = isBare(display) && !display.changesOften;
    if (display instanceof Picture) display.gray = gray && byItself;
    const filters: Filter[] = [];
    if (brightness || (gray && !byItself)) filters.push(this.tone(gray, brightness / 255));
    if (blur > 0) filters.push(this.soften(blur));
    if (glow) filters.push(this.light(glow));
    display.filters = filters;
  }

  /** Destroys the filters. Otherwise they would stay in the memory, referenced by the textures that they have used. */
  end(): void {
    for (const filter of [this.toning, this.blurring, this.glowing]) filter?.destroy();
  }

  private tone(gray: boolean, light: number): Filter {
    const filter = (this.toning ??= new ColorMatrixFilter({ resolution: 'inherit' }));
    filter.matrix = gray
      ? [RED, GREEN, BLUE, 0, light, RED, GREEN, BLUE, 0, light, RED, GREEN, BLUE, 0, light, 0, 0, 0, 1, 0]
      : [1, 0, 0, 0, light, 0, 1, 0, 0, light, 0, 0, 1, 0, light, 0, 0, 0, 1, 0];
    return filter;
  }

  private soften(strength: number): Filter {
    const filter = (this.blurring ??= new SoftFilter());
    filter.reach(strength);
    return filter;
  }

  private light([color, blur, strength = 1]: Glow): Filter {
    const filter = (this.glowing ??= new GlowFilter());
    filter.set(color, blur, strength);
    return filter;
  }
}
