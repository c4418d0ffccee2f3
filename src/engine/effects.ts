/**
 * Colours, blurs and lights a node with everything in it. The node is drawn aside for it, so this is for a few nodes at a time;
 * only a greyed picture without children costs nothing. The canvas renderer shows such nodes as they are.
 */
import { ColorMatrixFilter, type Container, type Filter } from 'pixi.js';
import { GlowFilter } from './GlowFilter';
import { isBare, Picture } from './Picture';
import { SoftFilter } from './SoftFilter';

/** A light around what the node shows: its colour, how far it reaches, how strong it is. */
export type Glow = readonly [color: string, blur: number, strength?: number];

const RED = 0.3;
const GREEN = 0.59;
const BLUE = 0.11;

export class Effects {
  gray = false;
  /** -255 is black, 255 white. */
  brightness = 0;
  blur = 0;
  glow: Glow | undefined = undefined;

  // Kept once made: a tween changes their numbers in every step.
  private toning?: ColorMatrixFilter;
  private blurring?: SoftFilter;
  private glowing?: GlowFilter;

  constructor(private readonly display: Container) {
    for (const change of ['childAdded', 'childRemoved'] as const) display.on(change, () => this.gray && this.apply());
  }

  /** To be called after a change. */
  apply(): void {
    const { display, gray, brightness, blur, glow } = this;
    const byItself = isBare(display) && !display.restless;
    if (display instanceof Picture) display.gray = gray && byItself;
    const filters: Filter[] = [];
    if (brightness || (gray && !byItself)) filters.push(this.tone(gray, brightness / 255));
    if (blur > 0) filters.push(this.soften(blur));
    if (glow) filters.push(this.light(glow));
    display.filters = filters;
  }

  /** A filter that is not destroyed stays in the memory for ever, held by the textures that it has used. */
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
