import { middle } from '../../engine/Pins';
import { clock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';

interface Drift {
  /** Frames between two fragments. */
  every: number;
  /** Points per frame that a fragment rises. */
  pace: number;
  /** The heights between which fragments appear, and the height at which they vanish. */
  from: readonly [top: number, bottom: number];
  to: number;
  size: number;
}

/** In the fog, fragments are small and slow. */
export const drifts = {
  air: { every: 40, pace: 1, from: [360, 700], to: 0, size: 1 },
  fog: { every: 12, pace: 0.3, from: [360, 460], to: 160, size: 0.3 },
} satisfies Record<string, Drift>;

/** Distance over which a fragment fades in and out. */
const FADE = 60;

interface Fragment {
  picture: Image;
  from: number;
  opacity: number;
}

/** Splinters and petals that rise through a scene until their layer is removed. */
export class Fragments {
  private readonly runFrags = new Set<Fragment>();

  constructor(
    readonly layer: Node,
    private readonly drift: Drift,
  ) {
    layer.on('removed', this, () => clock.clearAll(this));
    clock.frameLoop(drift.every, this, this.create);
    clock.frameLoop(1, this, this.rise);
    this.create();
  }

  private create(): void {
    const {
      from: [top, bottom],
      size,
    } = this.drift;
    const [number, place] = [Math.ceil(8 * (1 - Math.random())), Math.random()];
    const from = top + Math.random() * (bottom - top);
    const picture = new Image(`res/weather/${number}.png`);
    Object.assign(picture, { ...middle, x: 390 + 780 * place, y: from, rotation: 1000 * place, alpha: 0, scale: size });
    this.runFrags.add({ picture: this.layer.addChild(picture), from, opacity: 0.4 + 0.6 * Math.random() });
  }

  private rise(): void {
    const { pace, to } = this.drift;
    for (const fragment of this.runFrags) {
      const { picture, from, opacity } = fragment;
      picture.y -= pace;
      picture.rotation += pace / 2;
      picture.alpha = opacity * Math.min(1, (from - picture.y) / FADE, (picture.y - to) / FADE);
      if (picture.y > to) continue;
      picture.destroy();
      this.runFrags.delete(fragment);
    }
  }
}
