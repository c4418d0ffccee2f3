/*
 * Plays a scripted chat one line at a time. `init` hides the hero screen's side boxes and loads
 * the text for the current hero and topic. A tap on the mask shows the next line, and a line can
 * offer up to three answers. Choosing one loads the follow-up text, which runs through the same
 * loop from its first line. When the lines run out, the chat animates out, brings the side boxes
 * back and requests the affection gain.
 */
import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormEffect } from '../core/screens/FormEffect';
import { heroScreen } from '../core/screens/FormEntityMap';
import { StringUtil } from '../core/tables/StringUtil';
import { NetDao } from '../net/NetDao';
import { HEROINE, say } from './say';
import { xianliaoUI } from './ui/xianliaoUI';

/** Separates a line from its answers, as in "He has two left hands.{Poor man/Which hands?}" */
function checkChoice(line: string): { text: string; answers: readonly string[] } {
  // Whatever follows the closing brace is dropped. A line without a braced part does not match,
  // which leaves `text` undefined, so it is returned whole with no answers.
  const [, text, answers] = /^([^{]+)\{([^}]*)\}/.exec(line) ?? [];
  return text === undefined ? { text: line, answers: [] } : { text, answers: answers!.split('/') };
}

/** A chat with the hero. Heroine and hero speak in turns, and the answer that the player chooses decides the end. */
export class Xianliao extends xianliaoUI {
  static get Instance(): Xianliao {
    return (this.mInstance ??= new Xianliao());
  }
  private static mInstance?: Xianliao;

  private readonly slots = [
    { image: this.img_xianliao_0, label: this.text_xianliao_0 },
    { image: this.img_xianliao_1, label: this.text_xianliao_1 },
    { image: this.img_xianliao_2, label: this.text_xianliao_2 },
  ];
  private m_arrReturnInfo: readonly string[] = [];
  private m_nTalkIndex = 0;
  private m_nTopicId = 0;
  /**
   * 0 means that no answer has been chosen, so answers count from 1. A tap on `img_xianliao_1`
   * passes 2 and loads the text whose key ends in `_2`.
   */
  private m_nChooseId = 0;

  constructor() {
    super('Xianliao');
    this.lbl_talk_mask.on('click', this, this.talkMaskClickHandle);
    for (const [i, { image }] of this.slots.entries()) image.on('click', this, this.xianliaoChoiceHandle, i + 1);
  }

  init(gossipId: number): void {
    this.enter();
    this.m_nTopicId = gossipId;
    this.m_nChooseId = 0;
    this.showMenus(false);
    this.read(`xianliao_${CommonParams.nMainPersonId}_${gossipId}`);
  }

  private read(key: string): void {
    this.box_choice.visible = false;
    this.m_arrReturnInfo = StringUtil.UtilText(key).split('|');
    this.m_nTalkIndex = 0;
    this.talkMaskClickHandle();
  }

  private talkMaskClickHandle(): void {
    // An index past the end gives undefined, which ends the chat. The mask is disabled first, so
    // that further taps during the exit animation do not end it twice.
    const line = this.m_arrReturnInfo[this.m_nTalkIndex];
    this.lbl_talk_mask.mouseEnabled = line !== undefined;
    if (line === undefined) return this.markChatRead();
    const { text, answers } = checkChoice(line);
    const isHis = this.m_nTalkIndex % 2 === 1;
    say(this, isHis ? CommonParams.nMainPersonId : HEROINE, text);
    EventManager.SendEvent(EventName.PLAY_PEOPLE_TALK, [undefined, isHis ? 'talk_1' : 'talk_2']);
    this.offer(answers);
    this.m_nTalkIndex++;
  }

  private offer(answers: readonly string[]): void {
    this.box_choice.visible = answers.length > 0;
    // With two answers, the third slot is hidden and its label emptied.
    for (const [i, { image, label }] of this.slots.entries()) {
      image.visible = answers[i] !== undefined;
      label.text = answers[i] ?? '';
    }
  }

  private xianliaoChoiceHandle(answer: number): void {
    this.m_nChooseId = answer;
    this.read(`xianliao_${CommonParams.nMainPersonId}_${this.m_nTopicId}_${answer}`);
  }

  private markChatRead(): void {
    // Kept in a constant because the callback below runs after the animation and must credit the
    // same hero.
    const personId = CommonParams.nMainPersonId;
    // A chat that ends without a chosen answer is not marked as read.
    if (this.m_nTopicId && this.m_nChooseId) NetDao.chuyou_markGossipRead({ personId, gossipId: this.m_nTopicId });
    EventManager.SendEvent(EventName.STOP_PEOPLE_TALK);
    FormEffect.exitForm(this.main, () => {
      this.showMenus(true);
      this.chatAddFeel(personId);
      this.removeSelf();
    });
  }

  private chatAddFeel(personId: number): void {
    NetDao.addGossipGoodFeel(
      { personId },
      {
        success: ({ addGoodFeelNum: gain, goodFeelUpgrade, mentalUpgrade }) => {
          heroScreen()?.addFeelNum(gain, personId);
          LevelUpPresenter.showMindFeelLevelUp(mentalUpgrade, personId, goodFeelUpgrade, gain, gain);
        },
      },
    );
  }

  private showMenus(shows: boolean): void {
    heroScreen()?.showLeftBox(shows);
    heroScreen()?.showRightBox(shows);
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    this.lbl_talk_mask.mouseEnabled = false;
  }
}
