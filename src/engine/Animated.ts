import { clock, STEP } from './Clock';
import { Node } from './Node';

/** Base of animated nodes: figures, frame animations, particles. They advance with the clock while they play and are on the stage. */
export abstract class Animated extends Node {
  #playing = false;
  // The timer has its own owner, so that `clock.clearAll(node)` does not stop the animation.
  readonly #beat = { step: (): void => this.advance(STEP) };

  get playing(): boolean {
    return this.#playing;
  }
  protected set playing(playing: boolean) {
    this.#playing = playing;
    this.#follow();
  }

  /** Called in every frame while the animation plays. */
  protected abstract advance(ms: number): void;

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    this.#follow();
  }

  override destroy(): void {
    this.playing = false;
    super.destroy();
  }

  #follow(): void {
    const beat = this.#beat;
    if (!this.#playing || !this.displayed) clock.clear(beat, beat.step);
    else if (!clock.has(beat, beat.step)) clock.frameLoop(1, beat, beat.step);
  }
}
