import { BlurFilter } from 'pixi.js';

/** A blur filter. It uses the renderer's older algorithm, as the new one shows lines at the edges of reused textures. */
export class SoftFilter extends BlurFilter {
  constructor(
    private readonly rounds = 4,
    kernelSize = 5,
  ) {
    super({ resolution: 'inherit', legacy: true, quality: rounds, kernelSize });
  }

  /** Sets the blur radius in points, independent of the number of passes. */
  reach(points: number): void {
    this.strength = points * Math.sqrt(this.rounds);
    this.padding = points * 4; // a smaller padding would cut off the edge of the blur
  }
}
