import { AlphaFilter, Container } from 'pixi.js';

/**
 * Fades like one picture. Otherwise each part of a fading figure is transparent by itself, and the body shows through the clothes.
 * The canvas renderer, which has no filters, fades each part.
 */
export class FadesAsOne extends Container {
  private readonly fading = new AlphaFilter({ alpha: 1, resolution: 'inherit' });
  private together = false;

  constructor() {
    super();
    let inherited = 1;
    Object.defineProperty(this, 'groupAlpha', {
      get: () => (this.together ? 1 : inherited),
      set(alpha: number) {
        inherited = alpha;
      },
    });
    this.onRender = renderer => this.follow(renderer.name !== 'canvas');
  }

  private follow(hasFilters: boolean): void {
    let alpha = 1;
    // As far as the next cached node, which fades as one anyway.
    for (let each: Container | null = this.parent; each && !each.renderGroup; each = each.parent) alpha *= each.alpha;
    this.fading.alpha = alpha;
    const together = hasFilters && alpha > 0 && alpha < 1;
    if (together === this.together) return;
    this.together = together;
    this.filters = together ? [this.fading] : [];
  }
}
