import { gainPictures } from '../../common/plot/gains';
import { CommonParams } from '../../core/CommonParams';
import { ChoiceKind, isOn, type DramaItem } from '../../core/dramas/DramaItem';
import { DramaQuery } from '../../core/dramas/DramaQuery';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import { LogUtil } from '../../core/util/LogUtil';
import { Tween } from '../../engine/Tween';
import { DramaPart } from '../DramaPart';
import { answersOf, written, type Answer } from './answers';
import { ChoiceDialog } from './ChoiceDialog';

/** The kinds of questions: how the dialog records an answer, and whether there may be a time limit. */
const questions: Readonly<Record<number, { mode?: string; isTimed?: true }>> = {
  [ChoiceKind.DRAMA]: {},
  [ChoiceKind.INTERACTIVE]: { mode: 'hudong', isTimed: true },
  [ChoiceKind.FEELING]: { mode: 'addFeel', isTimed: true },
  [ChoiceKind.EXHAUSTIBLE]: {},
  [ChoiceKind.GRADED]: {},
};

/** Asks the questions of a drama and continues with the branch of the chosen answer. */
export class Choices extends DramaPart {
  /** Keys of the answers that were chosen in questions that repeat. */
  private readonly m_arrChooseChoice = new Set<string>();
  /** Releases the lock on the story that is taken while a question is open. */
  private release: () => boolean = () => false;

  /** Loads the pictures of questions and their rewards in the background. */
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

  /** Asks a question. One without answers, or one that was answered before, is passed. */
  ask(item: DramaItem): void {
    const { chapter } = this;
    const kind = item.isChoiceDialog!;
    if (!questions[kind]) {
      delete item.isChoiceDialog; // shown as a step without a question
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

  /** Whether all answers to a question that repeats are used up, so that it only leads elsewhere. */
  isUsedUp({ isChoiceDialog, choiceTab }: DramaItem): boolean {
    return isChoiceDialog === ChoiceKind.EXHAUSTIBLE && answersOf(choiceTab).every(({ key }) => this.m_arrChooseChoice.has(key));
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
    this.release = chapter.locks.take('anim');
    if (isTimed && item.showCuntDown) dialog.showCuntDown(true, !isOn(item.showCuntDown));
    dialog.showChoicDialog(written(answers), { mode, value: kind === ChoiceKind.FEELING && isOn(item.value) ? 1 : 0 });
    if (isTimed && isOn(item.lookFor)) dialog.setLookFor();
    EventManager.offAll(EventName.CHOICE_CHANGE);
    EventManager.on(EventName.CHOICE_CHANGE, this, this.answered, item);
    if (kind === ChoiceKind.FEELING || !item.dialogText) this.clearDialogue(item);
    if (kind !== ChoiceKind.DRAMA) chapter.showScreen();
    if (kind !== ChoiceKind.INTERACTIVE) chapter.roles.clearRoleImg(true);
  }

  /** Closes the dialogue, so that no empty frame shows below the question. */
  private clearDialogue(item: DramaItem): void {
    const { dialogBg } = this.chapter;
    delete item.dialogFrameAnim;
    Tween.clearAll(dialogBg);
    dialogBg.alpha = 0;
  }

  /** Continues with the chosen answer. Further answers to the same question are ignored. */
  private answered(item: DramaItem, chosen: string | number): void {
    const { chapter } = this;
    EventManager.offAll(EventName.CHOICE_CHANGE);
    if (!this.release()) return;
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

  /** Continues with the steps of another drama. The branches after them are still those of the drama that has asked. */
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
