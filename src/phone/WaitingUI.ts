import { Help } from '../common/guide/Help';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { ImageQuery } from '../core/tables/ImageQuery';
import { TipDialog } from '../core/tips/TipDialog';
import { sound } from '../engine/Sound';
import { caller } from './caller';
import { dealCloseBeforeCallPhone } from './PhonePageHelper';
import { PhoneCallOrigin } from './PhoneCallOrigin';
import { refuseCall } from './refuseCall';
import { waitingUI } from './ui/waitingUI';

const RING = 'res/sound/phone/calling_send.wav';

/** For each hero the card that is the background of his calls until the player chooses another one. */
const cards = [1, 21, 51, 3];

const refusable: readonly string[] = [PhoneCallOrigin.PHONE_FROM_MAIN, PhoneCallOrigin.PHONE_FROM_NOTICE];

/** An incoming call that is ringing. */
export class WaitingUI extends waitingUI {
  static get Instance(): WaitingUI {
    return (this.mInstance ??= new WaitingUI());
  }
  private static mInstance?: WaitingUI;

  private origin = '';
  /** The caller. Stored, because `caller()` changes when the data of another contact arrive. */
  private call = caller();

  constructor() {
    super('WaitingUI');
    this.zOrder = 1; // this page stays above pages that open late
    this.btn_accept.on('click', this, this.accept);
    this.btn_refused.on('click', this, this.refuse);
  }

  /** An empty `nickname` stands for the caller's nickname. */
  show(origin: string, nickname: string): void {
    this.call = caller();
    this.origin = origin;
    const { backgroundId, personId = 1, nickName = '' } = this.call;
    this.enter();
    this.lbl_name.text = nickname || nickName;
    this.content_bg.skin = ImageQuery.QuerySBigCardImg(backgroundId || cards[personId - 1] || 3);
    this.btn_refused.visible = refusable.includes(origin);
    sound.stop(RING);
    sound.playEffect(RING, { loops: 0, passing: true });
    this.beginGuide(HelpID.phone_waiting);
  }

  private accept(): void {
    const { videoId, personId = 0 } = this.call;
    Help.Instance.nextStep(HelpID.phone_waiting);
    if (!videoId) return TipDialog.showVerticalTipDialog('viodeId 不存在');
    sound.stop(RING);
    dealCloseBeforeCallPhone();
    this.turnTo(FormID.PHONE_CALLING, videoId, personId, this.origin);
  }

  private refuse(): void {
    refuseCall(this.call.videoId);
    this.close();
  }

  protected override clearData(): void {
    super.clearData();
    sound.stop(RING);
    this.content_bg.skin = '';
  }
}
