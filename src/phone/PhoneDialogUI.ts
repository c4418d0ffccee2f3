import { Help } from '../common/guide/Help';
import { CommonParams } from '../core/CommonParams';
import { HelpID } from '../core/ids/HelpID';
import { LayerOrder } from '../core/ids/LayerOrder';
import { clock } from '../engine/Clock';
import { sound } from '../engine/Sound';
import { stage } from '../engine/Stage';
import { Tween, type TweenOptions } from '../engine/Tween';
import { nativeClass } from '../net/AppConfig';
import { avatarOf } from './avatarOf';
import { Handset } from './base/Handset';
import { caller } from './caller';
import { refuseCall } from './refuseCall';
import { phonedialogUI } from './ui/phonedialogUI';

export const NoticeKind = { CALL: 0, MESSAGE: 1 } as const;
export type NoticeKind = (typeof NoticeKind)[keyof typeof NoticeKind];

export type CloseType = 'accept' | 'cancel';

const tips: Readonly<Record<NoticeKind, string>> = { [NoticeKind.CALL]: '邀请你视频通话', [NoticeKind.MESSAGE]: '给你发来了短信' };

const DING = 'res/sound/polt/clock.wav';
/** Distance from the right edge while the notice is hidden. */
const HIDDEN = -400;
const SLIDE = 300;
/** Longest wait for the pictures of the notice, in milliseconds. */
const PATIENCE = 3000;

/** The notice of a hero's call, over the other screens. */
export class PhoneDialogUI extends phonedialogUI {
  static get Instance(): PhoneDialogUI {
    return (this.mInstance ??= new PhoneDialogUI());
  }
  private static mInstance?: PhoneDialogUI;

  /** The caller. Stored, because `caller()` changes when the player looks at another contact. */
  private call = caller();
  /** Whether the notice is hidden while a drama or a tutorial runs. */
  private isHidden = false;
  private closed: ((type: CloseType) => void) | undefined = undefined;

  constructor() {
    super('PhoneDialogUI');
    this.zOrder = LayerOrder.PHONE;
    this.btn_accept.on('click', this, this.accept);
    this.btn_cancel.on('click', this, this.refuse);
    this.on('resize', this, this.rotate);
    for (const change of ['display', 'undisplay'] as const) Handset.Instance.on(change, this, this.rotate);
  }

  /** `callback` is told whether the player accepts or refuses. */
  show(callback: (type: CloseType) => void, name: string, kind: NoticeKind): void {
    this.closed = callback;
    this.call = caller();
    this.enter();
    this.tx_name.text = name;
    this.tx_tip.text = tips[kind];
    this.img_avatar.skin = avatarOf(this.call);
    Tween.clearAll(this.phone_container); // the notice may be sliding out after an earlier call, and would close at the end
    this.phone_container.right = HIDDEN;
    this.takesAnswer = true;
    this.isHidden = false;
    const come = () => {
      if (this.displayed && !this.isHidden) this.slide(0, { delay: SLIDE, done: () => this.arrived(kind) });
    };
    this.load([...this.files, this.img_avatar.skin], { done: come, patience: PATIENCE });
  }

  slideIn(): void {
    if (!this.isHidden) return; // the player may just have refused the call
    this.isHidden = false;
    this.slide(0, { done: () => this.explain() }); // the notice may have been hidden before it had arrived
  }

  /** Hides the notice during a drama or a tutorial. The notice stays on the stage, and the call is not refused. */
  slideOut(): void {
    Help.Instance.nextStep(HelpID.phone_notify);
    this.isHidden = true;
    this.slide(HIDDEN);
  }

  /** Closes the notice without calling the `callback` of `show`. */
  close(): void {
    this.removeSelf();
  }

  /** Rotates the notice to the orientation of the in-game phone while the phone is open. */
  private rotate(): void {
    const { box_hand, width, height } = this;
    const { inPhone } = CommonParams;
    box_hand.rotation = inPhone ? 270 : 0;
    if (inPhone) box_hand.size(height, width).pos(0, height);
    else box_hand.size(width, height).pos(0, 0);
  }

  /** Blocks both buttons once the player has refused. */
  private set takesAnswer(takes: boolean) {
    for (const button of [this.btn_accept, this.btn_cancel]) button.mouseEnabled = takes;
  }

  private slide(right: number, options: TweenOptions = {}): void {
    Tween.to(this.phone_container, { right }, SLIDE, { ease: right ? 'strongOut' : 'strongIn', ...options, replace: true });
  }

  private arrived(kind: NoticeKind): void {
    this.explain();
    if (kind !== NoticeKind.MESSAGE) return void nativeClass('app')?.call('vibrate');
    if (sound.muted) return;
    sound.stop(DING);
    sound.playEffect(DING);
  }

  /** Starts the tutorial as soon as nothing lies over the notice. An open question could not be answered under the tutorial. */
  private explain(): void {
    const { btn_accept } = this;
    const isFree = (): boolean => !CommonParams.inDrama && btn_accept.contains(stage.hit(btn_accept.middleOnStage));
    Help.queryWhenFree(HelpID.phone_notify, this, isFree);
  }

  private accept(): void {
    Help.Instance.nextStep(HelpID.phone_notify);
    const { wallPaperId } = caller(); // the player may have changed the wallpaper while the phone was ringing
    CommonParams.noticeInfo = { ...this.call, wallPaperId };
    this.end('accept');
  }

  private refuse(): void {
    this.takesAnswer = false;
    clock.clear(this, this.slideOut); // a story that begins just now would keep the notice, and bring it back without working buttons
    refuseCall(this.call.videoId);
    this.slide(HIDDEN, { done: () => this.end('cancel') });
  }

  private end(type: CloseType): void {
    const { closed } = this;
    this.close();
    closed?.(type);
  }

  protected override clearData(): void {
    super.clearData();
    this.closed = undefined;
    Tween.clearAll(this.phone_container);
  }
}
