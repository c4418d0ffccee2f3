import { isOn, type DramaItem } from '../core/dramas/DramaItem';
import type { FrameAnim } from '../core/figures/FrameAnimTable';
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import { TweentoManager } from '../core/screens/TweentoManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { Tween } from '../engine/Tween';
import { DramaPart, type SkippedSteps } from './DramaPart';

/** Plays the looping frame animation over a scene: leaves, dust, sparks. */
export class Atmosphere extends DramaPart {
  /** Whether an animation with a delay starts only when its layer has faded in. */
  startsLate = true;

  override clear(): void {
    this.stop();
  }

  override catchUp({ here, isOtherScene }: SkippedSteps, step: DramaItem): void {
    if (isOtherScene) this.leave();
    const last = here.findLast(({ particleAnim }) => particleAnim);
    if (!last || step.particleAnim) return;
    const { particleAnim, tempPic, particleMirror } = last;
    Object.assign(step, { particleAnim, tempPic, particleMirror });
  }

  /** Replaces the animation by the step's. A step without one leaves it running. */
  showParticleInScreen(): void {
    const { item } = this.chapter;
    const { particleAnim, stopParticleAnim } = item!;
    const row = particleAnim ? FrameAnimUtil.getPoltAtmoAnim(particleAnim) : undefined;
    if (row) this.change(row, item!);
    if (stopParticleAnim) FrameAnimUtil.cleanResource(stopParticleAnim);
  }

  /** Fades the animation out together with its scene. */
  leave(): void {
    TweentoManager.play(this.chapter.box_frame_particle, 'show_scene_alpha_0', () => this.stop(), { replace: true });
  }

  /** Removes the animation at once. */
  stop(): void {
    const { box_frame_particle, vParticle, img_temp_pic } = this.chapter;
    Tween.clearAll(box_frame_particle);
    box_frame_particle.alpha = 0;
    vParticle.clear();
    img_temp_pic.skin = '';
  }

  private change(row: FrameAnim, { tempPic, particleDelayTime: delay = 0, particleMirror }: DramaItem): void {
    const { box_frame_particle: air, vParticle, img_temp_pic } = this.chapter;
    const come = (): void => {
      this.stop();
      if (tempPic) img_temp_pic.skin = ImageQuery.QueryImage(tempPic);
      air.scaleX = isOn(particleMirror) ? -air.scaleY : air.scaleY;
      const begin = (): void => FrameAnimUtil.initAndPlayAnimation(row, vParticle);
      const isLate = delay > 0 && this.startsLate;
      if (!isLate) begin();
      Tween.to(air, { alpha: row.alpha }, delay > 0 ? 600 : 500, { done: isLate ? begin : undefined });
    };
    Tween.to(air, { alpha: 0 }, 500, { delay, replace: true, done: come });
  }
}
