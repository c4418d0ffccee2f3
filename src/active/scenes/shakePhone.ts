import { ActiveId } from '../../core/ids/ActiveId';
import { SoundManager } from '../../core/sound/SoundManager';
import type { Channel } from '../../engine/Channel';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Action_prompt } from '../aids/Action_prompt';
import { shakePhoneUI } from '../ui/gesturesUI';

/** The drink is mixed when the player has held the shaker for this number of frames without letting go. */
const LONG = 100;

/** A cocktail shaker that must be shaken without letting go. */
export class ShakePhone extends shakePhoneUI {
  protected override readonly hintDelay = 4000;
  private frames = 0;
  private sound: Channel | undefined = undefined;

  init(callback: SceneContext['callback']): void {
    this.begin(callback, { activeId: ActiveId.SHAKE_PHONE, fade: 300 });
    this.addevent('shakePing');
    Action_prompt.Instance.showSlide(this.main, { x: 650, y: 144 });
    this.enableDrag(this.bottle, { area: [0, 0, 1380, 327], taken: () => this.take(), dropped: () => this.rest() });
  }

  private take(): void {
    this.frames = 0;
    if (this.sound) this.sound.resume();
    else this.sound = SoundManager.playSound('tiaojiu', { loops: 0 });
    Action_prompt.Instance.closeLayer();
    clock.frameLoop(1, this, this.shake);
  }

  private rest(): void {
    clock.clear(this, this.shake);
    this.sound?.pause();
  }

  private shake(): void {
    if (++this.frames < LONG) return;
    this.disable(this.bottle);
    clock.clear(this, this.shake);
    this.sound?.resume(); // the sound lasts until the shaker has faded out
    this.continueStory();
    Tween.to<Node>(this.bottle, { alpha: 0 }, 100, { done: () => this.finish(0) });
  }

  protected override clearData(): void {
    this.sound?.stop();
    super.clearData();
  }
}

export const rows: ActiveRows = {
  SHAKE_PHONE: { files: 'res/image/hudong/pingzi.png', sounds: ['tiaojiu'], start: ({ callback }) => new ShakePhone().init(callback) },
};
