import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { FormID } from '../core/ids/FormID';
import { StringUtil } from '../core/tables/StringUtil';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { HEROINE, say } from './say';
import { ChatUI } from './ui/ChatUI';

/** What the hero says, over whatever screen is open: one line that goes by itself or with a tap, or several to tap through. */
export class Chat extends ChatUI {
  static get Instance(): Chat {
    return (Chat.mInstance ??= new Chat());
  }
  private static mInstance?: Chat;

  /** The lines of the dialogue that is being played. */
  private m_arrReturnInfo: readonly string[] = [];
  private m_nTalkIndex = 0;
  /** The hero speaks the lines whose index modulo 2 is this. */
  private m_nTalkPeopleType = 0;

  constructor() {
    super('Chat');
    this.lbl_touch.on('click', this, this.touchClickHandle);
    this.lbl_talk_mask.on('click', this, this.talkMaskClickHandle);
    this.on('removed', this, this.clearData);
  }

  /** A line of the hero. Whoever shows it closes it, or she does. */
  showTalkBg(text: string): void {
    this.enter();
    say(this, CommonParams.nMainPersonId, text);
  }

  /** The same, and his lips move as long as it lasts; then it goes. */
  showTalkEx(text: string, durationMs = 3000, action?: string): void {
    this.showTalkBg(text);
    FormEntityMap.getFormEntity(FormID.MAINR_ROOM)?.playPeopleTalk(durationMs, action);
  }

  /** He has had enough gifts for today, whichever this one was. */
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

  /** The next line. After the last one the room closes the layer, when his face is his own again. */
  private talkMaskClickHandle(): void {
    const text = this.m_arrReturnInfo[this.m_nTalkIndex];
    this.lbl_talk_mask.mouseEnabled = text !== undefined;
    if (text === undefined) return EventManager.SendEvent(EventName.STOP_PEOPLE_TALK);
    say(this, this.m_nTalkIndex % 2 === this.m_nTalkPeopleType ? CommonParams.nMainPersonId : HEROINE, text);
    this.m_nTalkIndex++;
  }

  private touchClickHandle(): void {
    this.once('removed', this, this.showMenuAgain); // whoever takes it away: the line may end in this very moment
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
