/*
 * Fades a screen's effect box in and out over the stage, then hands control on. Both fades and the
 * closing timer start together once the screen has loaded, so their times must agree.
 */
import { FormEffect } from '../core/screens/FormEffect';
import { openWhenLoaded } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import type { ZBaseView } from '../core/screens/ZBaseView';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';

/** An announcement over the whole stage. */
type Announcement = ZBaseView & { readonly main: Node; readonly box_effect: Node };

const SHOWN = 2000;
const FADE = 500;

/** Shows an announcement for two seconds, animated by `play`, and blocks taps. Then calls `next`. */
export function showAnnouncement(screen: Announcement, play: () => void, next: () => void): void {
  openWhenLoaded(screen, () => {
    stage.addChild(screen);
    FormEffect.enterForm(screen.main);
    SoundManager.playSound('yuanxing');
    const { box_effect } = screen;
    box_effect.alpha = 0;
    Tween.to(box_effect, { alpha: 1 }, FADE, { replace: true });
    // Starts at 2000 - 500 = 1500 ms and ends at 2000 ms, just when the timer below fires.
    Tween.to(box_effect, { alpha: 0 }, FADE, { delay: SHOWN - FADE });
    play();
    // `next` runs before the exit animation starts, so the announcement is still on the stage at
    // that moment.
    clock.once(SHOWN, screen, () => {
      next();
      FormEffect.exitForm(screen.main, () => screen.removeSelf());
    });
  });
}
