import { clock, STEP } from './Clock';
import { Node } from './Node';

/**
 * A node that moves by itself: a figure, a frame sequence, a cloud of particles. The clock steps it while it plays on the stage;
 * off the stage it stands still and costs nothing.
 */
export abstract class Moving extends Node {
  #playing = false;
  // Not the node itself owns the timer: whoever stops all timers of a node does not mean its motion.
  readonly #beat = { step: (): void => this.advance(STEP) };

  get playing(): boolean {
    return this.#playing;
  }
  protected set playing(playing: boolean) {
    this.#playing = playing;
    this.#follow();
  }

  /** Called in every step. */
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
