import { tweenInTurn } from '../../core/screens/tweenInTurn';
import { ActiveId } from '../../core/ids/ActiveId';
import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import { nativeBridge } from '../../engine/NativeBridge';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { slidePhoneUI } from '../ui/phoneScenesUI';

/** First x of the answer button, length of the button's track, and the distance at which the call is answered. */
const START = 82;
const WAY = 225;
const FAR = 200;

/** A ringing phone. The player slides a button to the right to answer the call. */
export class slidePhone extends slidePhoneUI {
  init(callback: SceneContext['callback'], picture: string): void {
    this.begin(callback, { activeId: ActiveId.SLIDE_PHONE });
    SoundManager.playSound('phonezhendong', { loops: 0 });
    this.bg.skin = picture;
    this.addevent('slidePhone');
    this.huandong();
    clock.once(5000, this, this.huandong);
    const { ape, word } = this;
    const taken = (): void => {
      Tween.clearAll(ape);
      word.alpha = 0;
    };
    const moved = (): void => {
      if (ape.x - START >= FAR) this.answer();
    };
    const dropped = (): void => {
      if (ape.mouseEnabled === false) return;
      word.alpha = 1;
      Tween.to<Node>(ape, { x: START }, 100);
    };
    this.enableDrag(ape, { area: [START, 561, WAY, 0], taken, moved, dropped });
  }

  /** Lets the phone vibrate three times. */
  private huandong(count = 0): void {
    if (count > 2) return;
    nativeBridge.vibrate(1000);
    tweenInTurn(
      this.bg,
      [
        [{ rotation: 3 }, 50],
        [{ rotation: -3 }, 100],
        [{ rotation: 0 }, 50],
      ],
      () => this.huandong(count + 1),
    );
  }

  private answer(): void {
    this.disable(this.ape);
    SoundManager.stopSound('phonezhendong');
    this.continueStory();
    this.finish();
  }

  protected override clearData(): void {
    SoundManager.stopSound('phonezhendong');
    super.clearData();
  }
}

export const rows: ActiveRows = {
  SLIDE_PHONE: {
    files: 'res/ani/activeUI/slidePhone.atlas',
    start: ({ callback, item }) => new slidePhone().init(callback, `activeUI/slidePhone/${item.phone_name}.png`),
  },
};
