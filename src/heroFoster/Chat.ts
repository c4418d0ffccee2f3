import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormEffect } from '../core/screens/FormEffect';
import { mainRoom } from '../core/screens/FormEntityMap';
import { StringUtil } from '../core/tables/StringUtil';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { HEROINE, say } from './say';
import { ChatUI } from './ui/ChatUI';

/** The hero's lines over any screen: a single line, or a dialogue that the player taps through. */
export class Chat extends ChatUI {
  static get Instance(): Chat {
    return (Chat.mInstance ??= new Chat());
  }
  private static mInstance?: Chat;

  /** The lines of the dialogue that is being played. */
  private m_arrReturnInfo: readonly string[] = [];
  private m_nTalkIndex = 0;
  /** 0: the hero speaks the lines with an even index, 1: those with an odd index. The heroine speaks the others. */
  private m_nTalkPeopleType = 0;

  constructor() {
    super('Chat');
    this.lbl_touch.on('click', this, this.touchClickHandle);
    this.lbl_talk_mask.on('click', this, this.talkMaskClickHandle);
    this.on('removed', this, this.clearData);
  }

  /** Shows a line of the hero until `closeLayer` or a tap. */
  showTalkBg(text: string): void {
    this.enter();
    say(this, CommonParams.nMainPersonId, text);
  }

  /** Shows a line of the hero for a time and moves his lips. */
  showTalkEx(text: string, durationMs = 3000, action?: string): void {
    this.showTalkBg(text);
    mainRoom()?.playPeopleTalk(durationMs, action);
  }

  /** Plays the dialogue in which the hero refuses more gifts for today. The dialogue is the same for every gift. */
  showCntGiveGiftInfo(_goodId?: number): void {
    this.enter();
    this.img_dialog_bg.visible = false;
    this.m_arrReturnInfo = StringUtil.UtilText(`cant_give_gift_${CommonParams.nMainPersonId}`).split('|');
    this.m_nTalkIndex = 0;
    this.m_nTalkPeopleType = 0;
    this.talkMaskClickHandle();
  }

  closeLayer(): void {
    this.img_dialog_bg.visible = false;
    this.leave();
  }

  private enter(): void {
    stage.addChild(this);
    FormEffect.enterForm(this.main);
  }

  private leave(): void {
    FormEffect.exitForm(this.main, () => this.removeSelf());
  }

  /** Shows the next line. After the last one, STOP_PEOPLE_TALK gives the hero his usual expression and closes this layer. */
  private talkMaskClickHandle(): void {
    const text = this.m_arrReturnInfo[this.m_nTalkIndex];
    this.lbl_talk_mask.mouseEnabled = text !== undefined;
    if (text === undefined) return EventManager.SendEvent(EventName.STOP_PEOPLE_TALK);
    say(this, this.m_nTalkIndex % 2 === this.m_nTalkPeopleType ? CommonParams.nMainPersonId : HEROINE, text);
    this.m_nTalkIndex++;
  }

  private touchClickHandle(): void {
    // The menu returns with the removal of this layer, since `closeLayer` may remove the layer before `leave` does.
    this.once('removed', this, this.showMenuAgain);
    this.leave();
  }

  private showMenuAgain(): void {
    EventManager.SendEvent(EventName.SHOW_HERO_FOSTER_RIGHT_MENU, true);
  }

  private clearData(): void {
    loader.clearTextureRes(this.img_dialog_bg.skin);
    Tween.clearAll(this.main);
    this.m_arrReturnInfo = [];
    this.m_nTalkIndex = 0;
    this.lbl_talk_mask.mouseEnabled = false;
  }
}
