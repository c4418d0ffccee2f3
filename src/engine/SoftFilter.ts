import { BlurFilter } from 'pixi.js';

/** Blurs. The renderer's newer way of doing it shows lines at the edges, which earlier blurs have left in the same texture. */
export class SoftFilter extends BlurFilter {
  constructor(
    private readonly rounds = 4,
    kernelSize = 5,
  ) {
    super({ resolution: 'inherit', legacy: true, quality: rounds, kernelSize });
  }

  /** How far it reaches, in points: the same for any number of rounds. */
  reach(points: number): void {
    this.strength = points * Math.sqrt(this.rounds);
    this.padding = points * 4; // nearer than that its end is seen
  }
}
