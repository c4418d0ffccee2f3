import { Department } from './Department';

/** What lies over the scene: figures, sequences, effects, particles. */
export class SceneLayers extends Department {
  /** As the step says. */
  showLayers(): void {}

  /** The sequences that lie over the scene until a step takes them away. */
  removeFrameAnims(): void {}
}
