import { gainPictures } from '../../common/plot/gains';
import { CommonParams } from '../../core/CommonParams';
import { ChoiceKind, isOn, type DramaItem } from '../../core/dramas/DramaItem';
import { DramaQuery } from '../../core/dramas/DramaQuery';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import { LogUtil } from '../../core/util/LogUtil';
import { Tween } from '../../engine/Tween';
import { Department } from '../Department';
import { answersOf, written, type Answer } from './answers';
import { ChoiceDialog } from './ChoiceDialog';

/** The kinds of questions: how the dialog notes an answer, and whether she may be pressed for time. */
const questions: Readonly<Record<number, { mode?: string; isTimed?: true }>> = {
  [ChoiceKind.DRAMA]: {},
  [ChoiceKind.INTERACTIVE]: { mode: 'hudong', isTimed: true },
  [ChoiceKind.FEELING]: { mode: 'addFeel', isTimed: true },
  [ChoiceKind.EXHAUSTIBLE]: {},
  [ChoiceKind.GRADED]: {},
};

/** Her answers, and what they lead to. */
export class Choices extends Department {
  /** Answers of exhaustible questions that she has taken. */
  private readonly m_arrChooseChoice = new Set<string>();
  /** A question holds the story until it is answered. */
  private letGo: () => boolean = () => false;

  /** What a question and its answers show comes before they are needed. */
  override begin(): void {
    const { chapter } = this;
    const steps = Object.values(DramaQuery.Instance.GetDramaDatas(chapter.dramaIndex) ?? {}).flat();
    if (steps.some(({ showCuntDown }) => showCuntDown)) chapter.load(ChoiceDialog.RING, { ahead: true });
    if (steps.some(({ isChoiceDialog }) => isChoiceDialog === ChoiceKind.FEELING)) chapter.load(gainPictures(), { ahead: true });
  }

  override clear(): void {
    EventManager.off(EventName.CHOICE_CHANGE, this, this.answered);
    ChoiceDialog.Instance.removeSelf();
    this.m_arrChooseChoice.clear();
  }

  /** A question that can't be asked, or that she has answered before, never stops the story. */
  ask(item: DramaItem): void {
    const { chapter } = this;
    const kind = item.isChoiceDialog!;
    if (!questions[kind]) {
      delete item.isChoiceDialog; // a step like any other
      return chapter.showScreen();
    }
    if (kind === ChoiceKind.FEELING && chapter.rules.checkJumpChoiceHandle(item)) return chapter.route();
    const answers = answersOf(item.choiceTab).filter(answer => this.leadsOn(answer, kind));
    const left = kind === ChoiceKind.EXHAUSTIBLE ? answers.filter(({ key }) => !this.m_arrChooseChoice.has(key)) : answers;
    if (left.length) return this.open(item, left);
    if (answers.length && this.branchOf(item.choiceEnd)) return chapter.playBranch(item.choiceEnd!);
    LogUtil.error(`${chapter.dramaIndex}: nothing is left to answer here, so the question is passed`, item);
    chapter.passStep();
  }

  private branchOf(key = ''): readonly DramaItem[] | undefined {
    return DramaQuery.Instance.GetDramaDatas(this.chapter.dramaIndex)?.[key];
  }

  private leadsOn({ text, key }: Answer, kind: number): boolean {
    const isThere = kind === ChoiceKind.DRAMA ? DramaQuery.Instance.GetDramaUrl(key) !== '' : this.branchOf(key) !== undefined;
    if (!isThere) LogUtil.error(`${this.chapter.dramaIndex}: "${text}" is no answer, since there is no "${key}"`);
    return isThere;
  }

  private open(item: DramaItem, answers: readonly Answer[]): void {
    const { chapter } = this;
    const kind = item.isChoiceDialog!;
    const { mode, isTimed } = questions[kind]!;
    const dialog = ChoiceDialog.Instance;
    this.letGo = chapter.holds.take('anim');
    if (isTimed && item.showCuntDown) dialog.showCuntDown(true, !isOn(item.showCuntDown));
    dialog.showChoicDialog(written(answers), { mode, value: kind === ChoiceKind.FEELING && isOn(item.value) ? 1 : 0 });
    if (isTimed && isOn(item.lookFor)) dialog.setLookFor();
    EventManager.offAll(EventName.CHOICE_CHANGE);
    EventManager.on(EventName.CHOICE_CHANGE, this, this.answered, item);
    if (kind === ChoiceKind.FEELING || !item.dialogText) this.clearDialogue(item);
    if (kind !== ChoiceKind.DRAMA) chapter.showScreen();
    if (kind !== ChoiceKind.INTERACTIVE) chapter.roles.clearRoleImg(true);
  }

  /** Nothing stands between her and this question, and no empty frame below it. */
  private clearDialogue(item: DramaItem): void {
    const { dialogBg } = this.chapter;
    delete item.dialogFrameAnim;
    Tween.clearAll(dialogBg);
    dialogBg.alpha = 0;
  }

  /** One question is answered once. The next one may come at the very start of the branch. */
  private answered(item: DramaItem, chosen: string | number): void {
    const { chapter } = this;
    EventManager.offAll(EventName.CHOICE_CHANGE);
    if (!this.letGo()) return;
    const key = `${chosen}`;
    const kind = item.isChoiceDialog;
    chapter.rules.note(key, answersOf(item.choiceTab));
    if (kind === ChoiceKind.DRAMA) return this.playDrama(key);
    if (kind === ChoiceKind.EXHAUSTIBLE) this.m_arrChooseChoice.add(key);
    if (kind === ChoiceKind.GRADED) chapter.rules.m_arrChooseChoiceResult.push(key.at(-1)!);
    if (kind === ChoiceKind.FEELING) {
      CommonParams.AddFeelArray.push(key);
      chapter.m_choiceDramaIndex = key;
    }
    chapter.playBranch(key);
  }

  /** Its branches are looked up in the first drama all the same. */
  private playDrama(key: string): void {
    const { chapter } = this;
    chapter.leaveLine();
    chapter.others.bring(key, () => {
      chapter.jsonScripts = DramaQuery.Instance.GetDramaData(key);
      chapter.dialogIndex = 0;
      chapter.playStory();
    });
  }
}
