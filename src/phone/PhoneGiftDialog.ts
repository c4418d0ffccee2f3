import type { Reward } from '../common/rewards/rewards';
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
}
