import { framesOf } from '../core/figures/FrameAnimTable';
import { UIUtil } from '../core/screens/UIUtil';
import { cover } from '../core/screens/cover';
import { SoundManager } from '../core/sound/SoundManager';
import { transitionUI } from './ui/transitionUI';

/** Petals hide the stage while another hero comes into the room, or this one in other clothes. Nothing takes taps meanwhile. */
export class Transition extends transitionUI {
  static get Instance(): Transition {
    return (this.mInstance ??= new Transition());
  }
  private static mInstance?: Transition;

  /** Milliseconds until nothing else is seen: the time for a change. */
  static readonly HIDDEN = 840;
  /** It would be half over before they come, so they should be here when it begins. */
  static readonly frames: readonly string[] = framesOf('playguy');

  constructor() {
    super('Transition');
    cover(this.main);
    this.anim.on('complete', this, this.removeSelf);
  }

  /** Begins anew when it plays already. */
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
