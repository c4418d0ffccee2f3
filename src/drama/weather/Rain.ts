import { clock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Pool } from '../../engine/Pool';
import { Tween } from '../../engine/Tween';
import { HEIGHT, layerOver, WIDTH } from './sky';

const POOL = 'rain';
/** Number of drops at the start, number in each wave, and frames between two waves. */
const [FIRST, WAVE, BETWEEN] = [200, 70, 51];
/** Height above the stage from which the drops of a wave fall. */
const CLOUD = 400;

/** Drops that fall in waves. Those that have reached the ground are used again. */
export class Rain {
  private rainBg: Node | undefined = undefined;
  private m_nCreateTime = 0;

  constructor(private readonly baseView: Node) {}

  showRain(): void {
    clock.clear(this, this.end);
    this.rainBg ??= Object.assign(layerOver(this.baseView), { alpha: 0 });
    Tween.to(this.rainBg, { alpha: 0.8 }, 3000, { replace: true });
    this.pour(FIRST, 0);
    this.m_nCreateTime = 0;
    clock.frameLoop(1, this, this.update);
  }

  stopRain(delay = 0): void {
    if (this.rainBg) Tween.clearAll(this.rainBg);
    if (delay > 0) clock.once(delay, this, this.end);
    else this.end();
  }

  private end(): void {
    clock.clearAll(this);
    this.rainBg?.destroy();
    this.rainBg = undefined;
    for (const drop of Pool.empty(POOL)) (drop as Image).destroy();
  }

  private pour(count: number, from: number): void {
    for (let i = 0; i < count; i++) {
      const drop = Pool.take(POOL, () => new Image('res/weather/rain.png'));
      drop.pos(Math.random() * WIDTH, from + Math.random() * (from < 0 ? -from : HEIGHT));
      drop.scale = 0.6 + Math.random() * 0.6;
      this.rainBg!.addChild(drop);
    }
  }

  private update(): void {
    if (this.m_nCreateTime++ >= BETWEEN) {
      this.pour(WAVE, -CLOUD);
      this.m_nCreateTime = 0;
    }
    for (const drop of [...this.rainBg!.children]) {
      drop.y += 2 + (drop.scale - 0.6) * (4 / 0.6); // large drops are near and fall faster
      if (drop.y > HEIGHT + 10) Pool.putBack(POOL, drop.removeSelf());
    }
  }
}
