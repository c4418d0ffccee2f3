import { clock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import { Box, type Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { drifts, Fragments } from './Fragments';

/** Opacity of the full fog, start of its pulse, and the pulse's progress every second frame. */
const [DENSE, BEGIN, BEAT] = [0.8, Math.asin(0.4), 0.08];

/** Milliseconds in which an old scene fades out. */
const LEAVE = 600;

/** Fog with a pulsing opacity, above the background and behind the people. */
export class Fog {
  private fogBg: Image | undefined = undefined;
  /** False while the fog fades out for good. */
  private stays = false;
  /** The splinters in the fog. */
  private fragBg: Node | undefined = undefined;
  private fogAlphaDelta = BEGIN;

  /** Shows fog over the background `scene`. */
  showFog(scene: Node): void {
    const fog = (this.fogBg ??= this.rollIn(scene));
    this.stays = true;
    clock.clear(this, this.pulse);
    const thick = () => {
      this.fogAlphaDelta = BEGIN;
      clock.frameLoop(2, this, this.pulse);
    };
    Tween.to(fog, { alpha: DENSE }, 1200, { replace: true, done: thick });
    Tween.to(this.fragBg!, { alpha: 1 }, 1200, { replace: true });
  }

  /** Fades out with the old scene and in again with the new one, as fog over a dark stage looks like smoke. */
  changeScene(scene: Node): void {
    if (!this.fogBg || !this.stays) return;
    clock.clear(this, this.pulse);
    Tween.to(this.fragBg!, { alpha: 0 }, LEAVE, { replace: true });
    Tween.to(this.fogBg, { alpha: 0 }, LEAVE, { replace: true, done: () => this.showFog(scene) });
  }

  stopFog(): void {
    this.stays = false;
    clock.clear(this, this.pulse);
    if (!this.fogBg) return;
    Tween.to(this.fragBg!, { alpha: 0 }, 1000, { replace: true });
    Tween.to(this.fogBg, { alpha: 0 }, 1000, { replace: true, done: () => this.end() });
  }

  end(): void {
    clock.clearAll(this);
    this.fogBg?.destroy();
    this.fragBg?.destroy();
    this.fogBg = this.fragBg = undefined;
  }

  private rollIn(scene: Node): Image {
    const above = scene.parent!.indexOf(scene) + 1;
    const fog = scene.parent!.addChildAt(Object.assign(new Image('res/weather/fog.png'), { alpha: 0 }), above);
    this.fragBg = scene.parent!.addChildAt(Object.assign(new Box(), { alpha: 0 }), above);
    new Fragments(this.fragBg, drifts.fog);
    return fog;
  }

  private pulse(): void {
    this.fogAlphaDelta += BEAT;
    this.fogBg!.alpha = Math.sin(this.fogAlphaDelta) / 4 + 0.7;
  }
}
