import { Department } from './Department';

/** The picture of the scene, and what moves before it. */
export class SceneLayers extends Department {
  /** Whether this picture is another one than that on the stage. */
  isNew(_scenePic: string | undefined): boolean {
    return false;
  }

  /** The old scene goes, the new one comes, and then the dialogue. */
  change(): void {}

  /** What lies over the scene: figures, sequences, effects, particles. */
  showLayers(): void {}

  showParticleInScreen(): void {}

  /** The sequences that lie over the scene until a step takes them away. */
  removeFrameAnims(): void {}

  /** The picture of the step, without a transition. */
  showAtOnce(): void {}

  /** The prop that the step's `effect` names fades out. */
  clearEffect(_duration?: number): void {}
}
