import { AlphaFilter, Container } from 'pixi.js';

/**
 * A container that fades like a single picture. Otherwise each part of a figure would be transparent by itself, and the body would show
 * through the clothes. The canvas renderer has no filters and fades each part.
 */
export class FadeGroup extends Container {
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
    // Multiplies the opacity of all ancestors, up to the next cached node: that one fades as a single picture anyway.
    for (let each: Container | null = this.parent; each && !each.renderGroup; each = each.parent) alpha *= each.alpha;
    this.fading.alpha = alpha;
    const together = hasFilters && alpha > 0 && alpha < 1;
    if (together === this.together) return;
    this.together = together;
    this.filters = together ? [this.fading] : [];
  }
}
