import type { Reward } from '../common/rewards/rewards';
import { clock } from '../engine/Clock';
import { phone_reward_dialogUI } from './ui/phone_reward_dialogUI';

/** The goods that a hero has sent with a message. A tap beside them closes the pop-up. */
export class PhoneGiftDialog extends phone_reward_dialogUI {
  static get Instance(): PhoneGiftDialog {
    return (this.mInstance ??= new PhoneGiftDialog());
  }
  private static mInstance?: PhoneGiftDialog;

  constructor() {
    super('PhoneGiftDialog');
  }

  show(rewards: readonly Reward[]): void {
    this.present(rewards);
  }

  /** Opens the pop-up. On the phone, the sparkles fly again and again until it closes. */
  protected override unfold(): void {
    super.unfold();
    clock.loop(1500, this, this.sparkle);
  }
}
