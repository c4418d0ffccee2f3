import { framesOf } from '../core/figures/FrameAnimTable';
import { UIUtil } from '../core/screens/UIUtil';
import { cover } from '../core/screens/cover';
import { SoundManager } from '../core/sound/SoundManager';
import { transitionUI } from './ui/transitionUI';

/** Petals that hide the stage while the hero or his outfit changes. They also block taps. */
export class Transition extends transitionUI {
  static get Instance(): Transition {
    return (this.mInstance ??= new Transition());
  }
  private static mInstance?: Transition;

  /** Milliseconds until the petals hide the stage, which is the moment for the change. */
  static readonly HIDDEN = 840;
  /** The pictures of the animation. Screens load them in advance, since the animation is too short to wait for them. */
  static readonly frames: readonly string[] = framesOf('playguy');

  constructor() {
    super('Transition');
    cover(this.main);
    this.anim.on('complete', this, this.removeSelf);
  }

  /** Starts the animation, again from the beginning if it is playing. */
  init(): void {
    UIUtil.StageAddChild(this);
    this.anim.loadImages(Transition.frames).play(0, false);
    SoundManager.playSound('people_change');
  }

  protected override clearData(): void {
    super.clearData();
    this.anim.clear();
  }
}
