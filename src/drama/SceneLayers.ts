import type { DramaItem } from '../core/dramas/DramaItem';
import { FrameAnimSprite } from '../core/figures/FrameAnimSprite';
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import type { Figure } from '../core/figures/Skeletons';
import { DesignSize } from '../core/screens/DesignSize';
import { UIUtil } from '../core/screens/UIUtil';
import { SpineQuery } from '../core/tables/SpineQuery';
import { clock } from '../engine/Clock';
import { FrameAnimation } from '../engine/FrameAnimation';
import type { Node } from '../engine/Node';
import { Particles, type ParticleSetting } from '../engine/Particles';
import { Tween } from '../engine/Tween';
import { DramaPart, type SkippedSteps } from './DramaPart';
import { fadeAway } from './SceneEffect/props';
import { StepEffect } from './StepActions/StepEffect';

/** The value that removes what an earlier step has shown. */
const NONE = '-1';
/** Frames for which a new frame animation blocks taps on the scene. */
const SHIELD = 60;

/** The layers over a scene: skeleton figures, frame animations, effects, particles. */
export class SceneLayers extends DramaPart {
  /** The particle file that shows or is loading. */
  private particles = '';

  override clear(): void {
    clock.clearAll(this);
    this.clearSpines();
    for (const layer of this.boxes) layer.destroyChildren();
    this.lowerShield();
    this.particles = '';
  }

  override catchUp({ all }: SkippedSteps, step: DramaItem): void {
    for (const field of ['effectId', 'particlesId'] as const) {
      const last = all.findLast(each => each[field])?.[field];
      if (last && !step[field]) step[field] = last;
    }
  }

  /** Shows the layers of the step. */
  showLayers(): void {
    this.playSpineAnim();
    this.chapter.scene.setBgPic();
    this.playFrameAnim();
    this.playFrameAnimEx();
    this.playFrameAnimEx_1();
    this.playEffect();
    this.playParticle();
  }

  /** Fades out the lasting frame animations. */
  removeFrameAnims(): void {
    fadeAway([...this.chapter.box_anim_ex.children, ...this.chapter.box_anim_ex_1.children], 200);
  }

  get boxes(): readonly Node[] {
    const { box_anim, box_anim_ex, box_anim_ex_1, box_effect, box_particle, box_active } = this.chapter;
    return [box_anim, box_anim_ex, box_anim_ex_1, box_effect, box_particle, box_active];
  }

  /** Plays a skeleton animation over the whole stage once. The figure stays until a step without such an animation. */
  private playSpineAnim(): void {
    const { item, box_spine, locks } = this.chapter;
    clock.clear(this, this.clearSpines);
    if (!item!.spineAnim) return clock.once(300, this, this.clearSpines);
    const figure = UIUtil.createSkeleton(SpineQuery.QuerySpine(item!.spineAnim), box_spine);
    if (!figure) return;
    const release = locks.take('anim');
    figure.on('stopped', figure, () => release() && this.chapter.goOn());
    Object.assign(figure, { x: DesignSize.designWidth / 2, alpha: 0 });
    Tween.to<Figure>(figure, { alpha: 1 }, 100);
    figure.play(figure.animations.includes('anim_0') ? 'anim_0' : 0, false);
    if (!figure.playing) release();
  }

  private clearSpines(): void {
    for (const figure of [...this.chapter.box_spine.children] as Figure[]) {
      figure.destroy();
      UIUtil.clearTemplet(figure.skId);
    }
  }

  /** Plays a frame animation that the story waits for. */
  private playFrameAnim(): void {
    const { item, box_anim, locks } = this.chapter;
    if (!item!.frameAnim) return box_anim.removeChildren();
    const release = locks.take('anim');
    const sequence = box_anim.addChild(newSequence(item!.frameAnim));
    sequence.on('complete', sequence, () => release() && this.chapter.goOn());
  }

  private playFrameAnimEx(): void {
    const { item, box_anim_ex: layer } = this.chapter;
    const key = item!.frameAnimEx;
    if (!key) return;
    if (key === NONE) return fadeAway(layer.children, 200);
    const sequence = layer.addChild(new FrameAnimation());
    sequence.on('removed', sequence, () => {
      sequence.destroy();
      FrameAnimUtil.cleanResource(key);
    });
    FrameAnimUtil.playAnimation(key, sequence);
    layer.mouseEnabled = true;
    clock.frameOnce(SHIELD, this, this.lowerShield);
  }

  private lowerShield(): void {
    this.chapter.box_anim_ex.mouseEnabled = false;
  }

  private playFrameAnimEx_1(): void {
    const { item, box_anim_ex_1: layer } = this.chapter;
    const key = item!.frameAnimEx_1;
    if (key === NONE) layer.removeChildren();
    else if (key) layer.addChild(newSequence(key));
  }

  private playEffect(): void {
    const { item, box_effect } = this.chapter;
    if (item!.effectId === NONE) fadeAway(box_effect.children, 200);
    else StepEffect.showEffect(item!.effectId, box_effect);
  }

  private playParticle(): void {
    const { chapter } = this;
    const { particlesId } = chapter.item!;
    if (!particlesId) return;
    fadeAway(chapter.box_particle.children, 200);
    const path = (this.particles = particlesId === NONE ? '' : `particles/${particlesId}.part`);
    if (path) chapter.load([{ url: path, type: 'json' }], { done: () => this.showParticles(path) });
  }

  private showParticles(path: string): void {
    const setting = this.chapter.getRes<ParticleSetting>(path);
    if (!setting || path !== this.particles) return;
    const cloud = this.chapter.box_particle.addChild(new Particles(setting));
    cloud.start();
    cloud.play();
  }
}

/** A frame animation that covers the design area, whatever the size of its frames. */
function newSequence(key: string): FrameAnimSprite {
  const sequence = new FrameAnimSprite(key);
  return sequence.size(DesignSize.designWidth / sequence.scale, DesignSize.designHeight / sequence.scale);
}
