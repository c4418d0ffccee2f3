import { ChoiceKind, copyOf, endsScene, isOn, type DramaItem } from '../core/dramas/DramaItem';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { clock } from '../engine/Clock';
import { DramaPart } from './DramaPart';

/** Frames for which the button takes no second tap. */
const REST = 100;
/** The largest number of branches in a row. With more, the story runs in an endless loop. */
const MOST_ROUTES = 100;

/** Whether a step only asks for a name or leads elsewhere, without a scene of its own. */
function showsNothing({ isChoiceDialog, ...leads }: DramaItem): boolean {
  if (isChoiceDialog !== undefined) return isChoiceDialog === ChoiceKind.NAME_CAT || isChoiceDialog === ChoiceKind.NAME_PLAYER;
  return (leads.nextDramaIndex ?? leads.nextDrama ?? leads.netDrama ?? leads.resultDrama ?? leads.choiceDialogResult) !== undefined;
}

/**
 * Skips all steps up to the next one that needs the player: a question, an interactive scene, a name. There the scene looks as if the
 * player had read everything: `catchUp` of each part adds what the skipped steps have left behind.
 */
export class Skip extends DramaPart {
  /** Whether the skip button was tapped. The next step then follows even while the line is still being typed. */
  isPending = false;
  /** The skipped steps, until the skip ends. */
  private m_jumpItem: DramaItem[] | undefined = undefined;

  override clear(): void {
    this.clearJumpData();
    clock.clearAll(this);
    this.chapter.jumpBtn.mouseEnabled = undefined;
  }

  clearJumpData(): void {
    this.m_jumpItem = undefined;
    this.isPending = false;
  }

  jumpHandle(): void {
    const { chapter } = this;
    SoundManager.playCommonClick();
    if (!chapter.checkeCanHandle()) return;
    chapter.auto.pause();
    this.isPending = true;
    this.jumpDrama();
    chapter.jumpBtn.mouseEnabled = false;
    clock.frameOnce(REST, this, () => (chapter.jumpBtn.mouseEnabled = undefined));
  }

  private jumpDrama(): void {
    const { chapter } = this;
    if (chapter.dialogue.isTyping) chapter.dialogIndex++; // the player has seen this line
    chapter.dialogIndex = this.checkActiveOrChoice();
    chapter.item!.dialogFrameEndAnim = 1; // the dialogue closes before the next step
    chapter.layers.removeFrameAnims();
    chapter.dialogue.stopTyping();
    chapter.leaveStep();
  }

  /** Index of the step at which the skip ends, in the branch that is current then. */
  private checkActiveOrChoice(): number {
    const { chapter } = this;
    this.m_jumpItem = [];
    for (let routes = 0; routes < MOST_ROUTES; routes++) {
      const steps = chapter.jsonScripts ?? [];
      let index = chapter.dialogIndex;
      let hasBranched = false;
      for (; index < steps.length && !hasBranched; index++) {
        const step = copyOf(steps[index]!);
        if (this.needsHer(step)) return index;
        chapter.way.push(step);
        hasBranched = this.branches(step);
        if (!hasBranched) this.pass(step);
      }
      if (hasBranched) continue;
      const last = steps.at(-1);
      if (last) chapter.item = copyOf(last);
      return steps.length;
    }
    return 0;
  }

  private needsHer(step: DramaItem): boolean {
    const { hd_active, isChoiceDialog = 0, sceneEndAnim, giftID = 0, nextDramaIndex } = step;
    if (hd_active && hd_active !== 'DESTROY') return true;
    if (nextDramaIndex !== undefined) return true;
    if (isOn(sceneEndAnim) && giftID > 0) return true; // the step has a reward
    if (isChoiceDialog <= 0) return false;
    if (isChoiceDialog === ChoiceKind.FEELING) return !this.chapter.rules.isReplayed(step);
    return isChoiceDialog !== ChoiceKind.NAME_CAT || this.chapter.names.catName === StringUtil.UtilText('lanka');
  }

  private branches(step: DramaItem): boolean {
    const { rules } = this.chapter;
    return step.isChoiceDialog === ChoiceKind.FEELING ? rules.checkJumpChoiceHandle(step, false) : rules.follow(step);
  }

  private pass(step: DramaItem): void {
    const { actions, ending, review } = this.chapter;
    this.m_jumpItem!.push(step);
    if (step.action === 'STORAGE') actions.remember(step);
    if (endsScene(step)) ending.forgetAnswers();
    review.recordReview(step);
  }

  /** Makes the next step begin as if the player had skipped `steps`. */
  continueAfter(steps: readonly DramaItem[]): void {
    this.isPending = false;
    this.m_jumpItem = [...steps];
  }

  /** Ends the skip at the step that begins now. */
  jumpItemHandle(): void {
    const { m_jumpItem: all, chapter } = this;
    const item = chapter.item!;
    // A step that shows nothing doesn't end the skip: the scene that the skip has reached comes with a later step.
    if (!all || showsNothing(item) || chapter.choices.isUsedUp(item)) return;
    this.m_jumpItem = undefined;
    const begin = chapter.scene.beginOf([...all, item]);
    const passed = { all, here: all.slice(Math.max(0, begin)), isOtherScene: begin >= 0 };
    for (const part of chapter.parts) part.catchUp(passed, item);
    if (item.isChoiceDialog === ChoiceKind.MEMORY) chapter.scene.showAtOnce();
  }
}
