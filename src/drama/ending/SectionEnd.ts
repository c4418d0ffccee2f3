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
import { Department, type Passed } from '../Department';
import { ChapterDeathTips } from './ChapterDeathTips';
import { ChapterEnd } from './ChapterEnd';
import { GiftQuery } from './GiftQuery';
import { tryAgain } from './tryAgain';

/** How long a scene fades, unless its last step says something else. */
const FADE = 1500;
/** Frames in which the return button takes no second tap. */
const REST = 300;

/** Branches that lead to these dead ends ask their question elsewhere. */
const askedIn: Partial<Record<string, string>> = { '10010032': 'result3', '60010010012': 'drama' };

/** How a scene, a section and the drama end, and how she leaves in between. */
export class SectionEnd extends Department {
  /** She is leaving: nothing is read to its end any more. */
  m_returnClick = false;

  override clear(): void {
    const { main, box_menu, returnBtn } = this.chapter;
    clock.clearAll(this);
    Tween.clearAll(main);
    main.alpha = 1;
    box_menu.mouseEnabled = returnBtn.mouseEnabled = undefined;
    for (const overlay of [ChapterEnd.Instance, ChapterDeathTips.Instance]) overlay.removeSelf();
    this.m_returnClick = false;
  }

  /** What is to follow when something is over, unless the drama is over before. Of two that share a hold, one follows. */
  protected followedBy(act: () => void, letGo = this.chapter.holds.take('anim')): () => void {
    return () => {
      if (letGo()) act();
    };
  }

  // The end of a scene

  /** The dialogue has closed for the last time in this scene. */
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

  /** The server gives each gift once. The story waits here for its answer, or until she goes on without the gift. */
  private checkZhuangshi(giftId: number, onResult: (isGiven: boolean) => void): void {
    const answered = this.followedBy(() => {});
    const ask = () => NetDao.getGift({ giftId, personId: 0 }, { success, fail: tryAgain(ask, () => success({ result: false })) });
    const success = ({ result }: { result: boolean }) => {
      if (!this.chapter.displayed) return;
      answered();
      const { zsID } = GiftQuery.GetGiftDataBuyID(giftId);
      if (result && zsID) ShowReward.Instance.init([{ type: GameUtil.giftTypeHandler(zsID) ?? 0, id: zsID, num: 1 }]);
      onResult(result);
    };
    ask();
  }

  private checkChapterEnd(): void {
    const { chapter } = this;
    const letGo = chapter.holds.take('anim');
    const clear = this.followedBy(() => this.clearScene(), letGo);
    if (!chapter.isAtEnd) return clear();
    if (isOn(chapter.item?.chapterEnd)) {
      chapter.box_menu.mouseEnabled = false;
      return ChapterEnd.Instance.init(clear, 0);
    }
    if (!this.findDeathDrama()) return clear(); // no answer has led here, so there is none to take back
    const turnBack = this.followedBy(() => this.deathTipsSureHandle(), letGo);
    ChapterDeathTips.Instance.init(turnBack, clear, chapter.m_choiceDramaIndex, chapter.sceneBg);
  }

  /** Everything fades. In the middle of a branch the story goes on in the dark. */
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
      chapter.playStory();
    });
    Tween.to<Node>(this.curtain, { alpha: 0 }, time, { replace: true, done: faded });
  }

  /** What fades with a scene. */
  protected get curtain(): Node {
    return this.chapter.main;
  }

  /** What she has answered in this scene counts no more. */
  forgetAnswers(): void {
    CommonParams.AddFeelArray = [];
    CommonParams.chooseArray = [];
  }

  override land({ all }: Passed): void {
    for (const step of all) {
      this.uncover(step);
      if (!endsScene(step)) continue;
      Tween.clearAll(this.curtain);
      this.curtain.alpha = 0;
    }
  }

  /** A scene that has faded comes back with the next one that wants to be seen. */
  uncover({ scenePic, roleID, dialogNoFrame }: DramaItem): void {
    const { main } = this.chapter;
    const isSeen = Boolean(scenePic) || (roleID !== undefined && dialogNoFrame !== 1);
    if (isSeen && main.alpha === 0 && !Tween.isRunning(main)) Tween.to<Node>(main, { alpha: 1 }, 800);
  }

  // A dead end

  /** The sand runs back to the question that has led here. It stands in the same place, music and weather as before. */
  private deathTipsSureHandle(): void {
    const { chapter } = this;
    const { atmosphere, boards, layers, scene, skip, way, weather } = chapter;
    const branch = this.findDeathDrama();
    if (!branch) return this.clearScene();
    const question = branch.at(-1)!;
    const asked = way.findLastIndex(({ choiceTab }) => choiceTab !== undefined && choiceTab === question.choiceTab);
    chapter.way = asked < 0 ? branch.slice(0, -1) : way.slice(0, asked);
    for (const department of [atmosphere, boards, layers, weather]) department.clear();
    scene.initSceneBg();
    skip.comeFrom(chapter.way);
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
    // A key may begin like another one.
    return elsewhere ?? asking(tab => answersOf(tab).some(answer => answer.key === key)) ?? asking(tab => tab.indexOf(key) > 0);
  }

  // The end of the drama

  /** Back to where she has started it. */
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

  /** Everything stops where it stands and fades. */
  private ReturnDrama(): void {
    const { chapter } = this;
    const { item, auto, atmosphere, boards, choices, layers, scene, roles, dialogue, skip, sounds, main, box_menu } = chapter;
    this.m_returnClick = true;
    auto.tapped();
    chapter.holds.clear();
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

/** The branch up to a step, when it has one. */
function upTo(branch: readonly DramaItem[], is: (step: DramaItem) => boolean): (readonly DramaItem[])[] {
  const at = branch.findIndex(is);
  return at < 0 ? [] : [branch.slice(0, at + 1)];
}
