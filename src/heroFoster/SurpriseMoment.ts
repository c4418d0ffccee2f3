import { surprise_momentUI } from '../common/ui/surprise_momentUI';
import { Tween } from '../engine/Tween';
import { showAnnouncement } from './announcement';

/** The announcement that the hero has a return gift, with falling petals. */
export class SurpriseMoment extends surprise_momentUI {
  static get Instance(): SurpriseMoment {
    return (this.mInstance ??= new SurpriseMoment());
  }
  private static mInstance?: SurpriseMoment;

  /** The petals, and where they come to rest. */
  private readonly petals = [this.flower_ex_1, this.flower_ex_2, this.flower_ex_3].map(petal => ({ petal, x: petal.x, y: petal.y }));
  private readonly glows = [this.grow_1, this.grow_2];

  constructor() {
    super('SurpriseMoment');
  }

  init(next: () => void): void {
    showAnnouncement(this, () => this.play(), next);
  }

  private play(): void {
    for (const { petal, x, y } of this.petals) {
      Object.assign(petal, { x: x + 100, y: y - 200, alpha: 0 });
      Tween.to(petal, { x, y, alpha: 1 }, 1000, { replace: true });
    }
    for (const glow of this.glows) {
      glow.alpha = glow.scale = 0;
      Tween.to(glow, { alpha: 1, scale: 1.2 }, 1000, { replace: true });
    }
  }

  protected override clearData(): void {
    super.clearData();
    for (const part of [this.box_effect, ...this.glows, ...this.petals.map(({ petal }) => petal)]) Tween.clearAll(part);
  }
}
