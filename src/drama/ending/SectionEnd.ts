import { retryOrGoOn } from '../../common/askToRetry';
import { ShowReward } from '../../common/rewards/ShowReward';
import { CommonParams } from '../../core/CommonParams';
import { ChoiceKind, endsScene, isOn, type DramaItem } from '../../core/dramas/DramaItem';
import { DramaQuery } from '../../core/dramas/DramaQuery';
import { GameUtil } from '../../core/GameUtil';
import { FormID } from '../../core/ids/FormID';
import { openForm } from '../../core/screens/openForm';
import { SoundManager } from '../../core/sound/SoundManager';
import { AskBox } from '../../core/tips/AskBox';
import { TipDialog } from '../../core/tips/TipDialog';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { NetDao } from '../../net/NetDao';
import { answersOf } from '../choices/answers';
import { DramaPart, type SkippedSteps } from '../DramaPart';
import { ChapterDeathTips } from './ChapterDeathTips';
import { ChapterEnd } from './ChapterEnd';
import { GiftQuery } from './GiftQuery';

/** Milliseconds in which a scene fades out, unless its last step has `sceneEndTime`. */
const FADE = 1500;
/** Frames for which the return button takes no second tap. */
const REST = 300;

/** For these dead ends, the branch with the question that led there. */
const askedIn: Partial<Record<string, string>> = { '10010032': 'result3', '60010010012': 'drama' };

/** Ends scenes, sections and dramas, also when the player leaves early. */
export class SectionEnd extends DramaPart {
  /** Whether the player is leaving the drama. */
  m_returnClick = false;

  override begin(): void {
    this.chapter.load('storyUI/end.png', { ahead: true, packed: true });
  }

  override clear(): void {
    const { main, box_menu, returnBtn } = this.chapter;
    clock.clearAll(this);
    Tween.clearAll(main);
    main.alpha = 1;
    box_menu.mouseEnabled = returnBtn.mouseEnabled = undefined;
    for (const overlay of [ChapterEnd.Instance, ChapterDeathTips.Instance]) overlay.removeSelf();
    this.m_returnClick = false;
  }

  /**
   * Locks the story. The returned function releases the lock and calls `act`. When several of these functions
   * share a `release`, only the first call has an effect.
   */
  protected followedBy(act: () => void, release = this.chapter.locks.take('anim')): () => void {
    return () => {
      if (release()) act();
    };
  }

  // The end of a scene

  /** Ends a scene: stops its sounds, gives its reward and fades the scene out. Called when the dialogue has closed. */
  endScene(): void {
    const { item, atmosphere, box_menu, sounds } = this.chapter;
    sounds.stopAll();
    atmosphere.stop();
    const giftId = item?.giftID ?? 0;
    if (giftId <= 0) return this.checkChapterEnd();
    this.checkZhuangshi(giftId, isGiven => {
      if (!isGiven) return this.checkChapterEnd();
      box_menu.mouseEnabled = false;
      ChapterEnd.Instance.init(
        this.followedBy(() => this.clearScene()),
        giftId,
      );
    });
  }

  /**
   * Asks the server for the reward of the scene, which is given once. The story waits for the answer, or until the player continues without
   * it.
   */
  private checkZhuangshi(giftId: number, onResult: (isGiven: boolean) => void): void {
    const { chapter } = this;
    const release = chapter.locks.take('anim');
    const again = () => chapter.displayed && ask();
    const fail = retryOrGoOn(again, () => success({ result: false }), { afterLogin: again });
    const ask = () => NetDao.getGift({ giftId, personId: 0 }, { success, fail });
    const success = ({ result }: { result: boolean }) => {
      if (!release()) return; // the player has left the story
      const { zsID } = GiftQuery.GetGiftDataBuyID(giftId);
      if (result && zsID) ShowReward.Instance.init([{ type: GameUtil.giftTypeHandler(zsID) ?? 0, id: zsID, num: 1 }]);
      onResult(result);
    };
    ask();
  }

  private checkChapterEnd(): void {
    const { chapter } = this;
    const release = chapter.locks.take('anim');
    const clear = this.followedBy(() => this.clearScene(), release);
    if (!chapter.isAtEnd) return clear();
    if (isOn(chapter.item?.chapterEnd)) {
      chapter.box_menu.mouseEnabled = false;
      return ChapterEnd.Instance.init(clear, 0);
    }
    if (!this.findDeathDrama()) return clear(); // no answer has led here, so none can be changed
    const turnBack = this.followedBy(() => this.deathTipsSureHandle(), release);
    ChapterDeathTips.Instance.init(turnBack, clear, chapter.m_choiceDramaIndex, chapter.sceneBg);
  }

  /** Fades everything out. In the middle of a branch the next step follows. */
  protected clearScene(): void {
    const { chapter } = this;
    const { item, roles, scene, weather, dialogue } = chapter;
    if (!item) return;
    roles.clearRoleImg(true);
    weather.endScene();
    scene.clearEffect({ value: 0, ...item });
    const time = item.sceneEndTime || FADE;
    const faded = this.followedBy(() => {
      scene.initSceneBg();
      dialogue.destoryDialogInfo();
      this.forgetAnswers();
      chapter.box_menu.mouseEnabled = undefined;
      chapter.playStory();
    });
    Tween.to<Node>(this.curtain, { alpha: 0 }, time, { replace: true, done: faded });
  }

  /** The node that fades out at the end of a scene. */
  protected get curtain(): Node {
    return this.chapter.main;
  }

  /** Forgets the answers of this scene. */
  forgetAnswers(): void {
    CommonParams.AddFeelArray = [];
    CommonParams.chooseArray = [];
  }

  override catchUp({ all }: SkippedSteps): void {
    for (const step of all) {
      this.uncover(step);
      if (!endsScene(step)) continue;
      Tween.clearAll(this.curtain);
      this.curtain.alpha = 0;
    }
  }

  /** Fades the screen in again for the first visible step after the end of a scene. */
  uncover({ scenePic, roleID, dialogNoFrame }: DramaItem): void {
    const { main } = this.chapter;
    const isSeen = Boolean(scenePic) || (roleID !== undefined && dialogNoFrame !== 1);
    if (isSeen && main.alpha === 0 && !Tween.isRunning(main)) Tween.to<Node>(main, { alpha: 1 }, 800);
  }

  // Dead ends

  /** Returns to the question that led to the dead end, with its scene, music and weather. */
  private deathTipsSureHandle(): void {
    const { chapter } = this;
    const { atmosphere, boards, layers, scene, skip, way, weather } = chapter;
    const branch = this.findDeathDrama();
    if (!branch) return this.clearScene();
    const question = branch.at(-1)!;
    const asked = way.findLastIndex(({ choiceTab }) => choiceTab !== undefined && choiceTab === question.choiceTab);
    chapter.way = asked < 0 ? branch.slice(0, -1) : way.slice(0, asked);
    for (const part of [atmosphere, boards, layers, weather]) part.clear();
    scene.initSceneBg();
    skip.continueAfter(chapter.way);
    chapter.jsonScripts = [question];
    chapter.dialogIndex = 0;
    chapter.playStory();
  }

  private findDeathDrama(): readonly DramaItem[] | undefined {
    const { dramaIndex, m_choiceDramaIndex: key } = this.chapter;
    const drama = DramaQuery.Instance.GetDramaDatas(dramaIndex) ?? {};
    const elsewhere = drama[askedIn[key] ?? ''];
    const asking = (has: (choiceTab: string) => boolean) => {
      const asks = ({ isChoiceDialog, choiceTab = '' }: DramaItem) => isChoiceDialog === ChoiceKind.FEELING && has(choiceTab);
      return Object.values(drama).flatMap(branch => upTo(branch, asks))[0];
    };
    // Looks for exactly this key first, since it can also be the beginning of another key.
    return elsewhere ?? asking(tab => answersOf(tab).some(answer => answer.key === key)) ?? asking(tab => tab.indexOf(key) > 0);
  }

  // The end of the drama

  /** Closes the drama and returns to the screen from which it was started. */
  closeLayer(): void {
    const { chapter } = this;
    if (!chapter.displayed) return;
    const { item, showMainRoom } = chapter;
    chapter.ended(this.m_returnClick ? undefined : item);
    AskBox.Instance.removeSelf();
    chapter.exitForm();
    if (showMainRoom) openForm(FormID.MAINR_ROOM);
  }

  returnHandler(): void {
    const { chapter } = this;
    if (chapter.m_nPlayAction) return TipDialog.showTipDialogEx('hudong_back');
    if (this.m_returnClick) return;
    this.ReturnDrama();
    chapter.returnBtn.mouseEnabled = false;
    clock.frameOnce(REST, this, () => (chapter.returnBtn.mouseEnabled = undefined));
    SoundManager.playCommonClick();
  }

  /** Stops the drama where it is and fades it out. */
  private ReturnDrama(): void {
    const { chapter } = this;
    const { item, auto, atmosphere, boards, choices, layers, scene, roles, dialogue, skip, sounds, main, box_menu } = chapter;
    this.m_returnClick = true;
    auto.tapped();
    chapter.locks.clear();
    choices.clear();
    boards.close();
    layers.removeFrameAnims();
    roles.clearRoleImg(true);
    dialogue.stopTyping();
    skip.clearJumpData();
    dialogue.destoryDialogInfo();
    dialogue.close();
    if (item) scene.clearEffect(item);
    sounds.stopAll();
    atmosphere.stop();
    box_menu.mouseEnabled = false;
    Tween.to<Node>(main, { alpha: 0 }, 500, { replace: true, done: this.followedBy(() => this.closeLayer()) });
  }
}

/** The steps of a branch up to the first one that meets the condition `is`. An empty list if no step does. */
function upTo(branch: readonly DramaItem[], is: (step: DramaItem) => boolean): (readonly DramaItem[])[] {
  const at = branch.findIndex(is);
  return at < 0 ? [] : [branch.slice(0, at + 1)];
}
