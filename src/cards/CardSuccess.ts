import { Help } from '../common/guide/Help';
import { registerPopUp } from '../common/popUpQueue';
import { PopUp } from '../common/PopUp';
import { clearDots, dotEffect } from '../common/sparkles';
import { HelpID } from '../core/ids/HelpID';
import { LayerOrder } from '../core/ids/LayerOrder';
import { openWhenLoaded } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

/** Lets an arrow rise and fade out, over and over. */
function rise(arrow: Node, delay = 0): void {
  arrow.alpha = arrow.pivotY = 0;
  Tween.to(arrow, { alpha: 1 }, 400, { delay });
  Tween.to(arrow, { alpha: 0 }, 500, { delay: delay + 900 });
  Tween.to(arrow, { pivotY: 130 }, 1400, { delay, done: () => rise(arrow) });
}

/** The pop-up for a new level or star of a card. A tap anywhere closes it. */
export class CardSuccess extends PopUp {
  declare readonly lbl_mask: Node;
  declare readonly box_arrows: Node;
  declare readonly box_left: Node;
  declare readonly box_right: Node;
  private m_callBack: readonly ((() => void) | undefined)[] = [];

  protected override created(): void {
    super.created();
    registerPopUp(this);
    this.zOrder = LayerOrder.POP_UP_LAYER;
    this.lbl_mask.on('click', this, this.closeLayer);
  }

  /** Opens the pop-up. The callbacks run after the player has closed it. */
  protected showSuccess(...callbacks: readonly ((() => void) | undefined)[]): void {
    openWhenLoaded(this, () => {
      this.m_callBack = callbacks;
      this.open();
      SoundManager.playSound('pop_ups');
      dotEffect({ left: this.box_left, right: this.box_right });
      for (const [i, arrow] of this.box_arrows.children.entries()) {
        Tween.clearAll(arrow);
        rise(arrow, 150 * ((i * 5) % 6));
      }
    });
  }

  protected closeLayer(): void {
    this.leave(() => Help.Instance.nextStep(HelpID.hero_forst_new), ...this.m_callBack);
  }

  protected override clearData(): void {
    super.clearData();
    this.m_callBack = [];
    clearDots({ left: this.box_left, right: this.box_right });
    for (const arrow of this.box_arrows.children) Tween.clearAll(arrow);
  }
}
