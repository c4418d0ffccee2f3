import { LayerOrder } from '../../core/ids/LayerOrder';
import { SoundManager } from '../../core/sound/SoundManager';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { activeTipUI } from '../ui/activeTipUI';

const OUTSIDE = -344;

const looks = {
  success: { skin: 'activeUI/activeTip/bg_success.png', color: '#ffffff', sound: 'active_success' },
  failure: { skin: 'activeUI/activeTip/bg_fail.png', color: '#6e6d92', sound: 'active_fail' },
} as const;

/** A strip at the left edge with the result of an interactive scene. */
export class ActiveTip extends activeTipUI {
  private static shown?: ActiveTip | undefined;

  private constructor() {
    super('ActiveTip');
    this.zOrder = LayerOrder.NUM_EFFECT;
    this.y = 56; // below the back button
    this.on('undisplay', this, this.destroy);
  }

  static showTip(isSuccess: boolean, text: string): void {
    if (!ActiveTip.shown || ActiveTip.shown.destroyed) ActiveTip.shown = new ActiveTip();
    stage.addChild(ActiveTip.shown).show(isSuccess, text);
  }

  private show(isSuccess: boolean, text: string): void {
    const { skin, color, sound } = isSuccess ? looks.success : looks.failure;
    this.bg_show.skin = skin;
    Object.assign(this.text_show, { text, color });
    SoundManager.playSound(sound);
    this.left = OUTSIDE;
    const leave = () => Tween.to<Node>(this, { left: OUTSIDE }, 500, { ease: 'strongIn', delay: 3000, done: () => this.removeSelf() });
    Tween.to<Node>(this, { left: 0 }, 500, { ease: 'strongOut', replace: true, done: leave });
  }
}
