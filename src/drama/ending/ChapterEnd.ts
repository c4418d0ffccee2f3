import { LayerOrder } from '../../core/ids/LayerOrder';
import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { ChapterEndUI } from '../ui/ChapterEndUI';
import { GetNewCG } from './GetNewCG';
import { GiftQuery } from './GiftQuery';

/** Milliseconds before a tap can close the screen, so that it is not closed unseen. */
const UNTOUCHED = 600;

/** "To be continued", and the pictures that the player has won. Dramas and the prologue end with this screen. */
export class ChapterEnd extends ChapterEndUI {
  static get Instance(): ChapterEnd {
    return (ChapterEnd.mInstance ??= new ChapterEnd());
  }
  private static mInstance?: ChapterEnd;

  private giftId = 0;
  private onDone: (() => void) | undefined = undefined;

  constructor() {
    super('ChapterEnd');
    this.zOrder = LayerOrder.POP_UP_LAYER;
    this.lbl_speed.on('click', this, this.hurry);
    this.on('removed', this, this.clear);
  }

  /** `giftId` names the pictures; 0 for none. */
  init(onDone: () => void, giftId: number): void {
    Object.assign(this, { onDone, giftId, alpha: 0 });
    stage.addChild(this);
    SoundManager.musicVolumeFadeOut();
    this.lbl_speed.mouseEnabled = false;
    clock.once(UNTOUCHED, this, () => (this.lbl_speed.mouseEnabled = true));
    Tween.to<ChapterEnd>(this, { alpha: 1 }, 1000, { replace: true, done: () => clock.once(800, this, this.leave) });
  }

  private leave(): void {
    this.end();
    Tween.to<ChapterEnd>(this, { alpha: 0 }, 500, { done: () => this.removeSelf() });
  }

  private hurry(): void {
    this.end();
    this.removeSelf();
  }

  private end(): void {
    const { onDone, giftId } = this;
    this.onDone = undefined;
    if (!onDone) return;
    const { cgID } = GiftQuery.GetGiftDataBuyID(giftId);
    if (cgID.length) GetNewCG.Instance.init(onDone, cgID);
    else onDone();
  }

  private clear(): void {
    clock.clearAll(this);
    Tween.clearAll(this);
    this.onDone = undefined;
    this.giftId = 0;
  }
}
