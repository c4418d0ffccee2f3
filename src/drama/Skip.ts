import { ChoiceKind, copyOf, isOn, type DramaItem } from '../core/dramas/DramaItem';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { clock } from '../engine/Clock';
import { Department } from './Department';

/** What the step where she lands takes over, also when nothing on the way had it. */
const carried = [
  'scenePic',
  'music',
  'roleImg',
  'rolePos',
  'roleImgW',
  'roleImgH',
  'roleScale',
  'effect',
  'weather',
  'stopSounds',
  'effectId',
  'hd_active',
  'roleFace',
  'storyBoardEx',
  'storyBoardAction',
  'fj_ActionTime',
  'particleAnim',
] as const satisfies readonly (keyof DramaItem)[];
type Scene = Pick<DramaItem, (typeof carried)[number]>;

/** Frames in which the button takes no second tap. */
const REST = 100;
/** So many branches in a row lead in a circle. */
const MOST_ROUTES = 100;

const given = (text: string | undefined): boolean => Boolean(text?.trim());

/** Passes everything until she is needed: a question, a little scene, a name. The scene comes along. */
export class Skip extends Department {
  /** The next advance leaves the step, even while its line types. */
  isPending = false;
  /** What was passed on the way; the next step takes it over. */
  private m_jumpItem: Scene | undefined = undefined;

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
    chapter.dialogIndex = this.checkActiveOrChoice();
    chapter.item!.dialogFrameEndAnim = 1; // the dialogue closes before she lands
    const { storyBoardEx } = this.m_jumpItem!;
    if (!storyBoardEx || storyBoardEx === '-1') chapter.boards.close();
    chapter.layers.removeFrameAnims();
    chapter.roles.clearRoleImg(true);
    chapter.dialogue.stopTyping();
    chapter.showNext();
  }

  /** Where she lands in the branch that plays then. */
  private checkActiveOrChoice(): number {
    const { chapter } = this;
    const scene: Scene = (this.m_jumpItem = {});
    for (let routes = 0; routes < MOST_ROUTES; routes++) {
      const steps = chapter.jsonScripts ?? [];
      let index = chapter.dialogIndex;
      let hasBranched = false;
      for (; index < steps.length && !hasBranched; index++) {
        const step = copyOf(steps[index]!);
        gather(scene, step);
        if (this.needsHer(step)) return index;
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
    if (isOn(sceneEndAnim) && giftID > 0) return true; // she gets something there
    if (isChoiceDialog <= 0) return false;
    if (isChoiceDialog === ChoiceKind.FEELING) return !this.chapter.rules.isReplayed(step);
    return isChoiceDialog !== ChoiceKind.NAME_CAT || this.chapter.names.catName === StringUtil.UtilText('lanka');
  }

  private branches(step: DramaItem): boolean {
    const { rules } = this.chapter;
    return step.isChoiceDialog === ChoiceKind.FEELING ? rules.checkJumpChoiceHandle(step, false) : rules.follow(step);
  }

  private pass(step: DramaItem): void {
    if (step.action === 'STORAGE') this.chapter.actions.remember(step);
    this.chapter.review.recordReview(step);
  }

  jumpItemHandle(): void {
    const { m_jumpItem: scene, chapter } = this;
    this.m_jumpItem = undefined;
    if (!scene) return;
    const { item } = chapter;
    for (const field of carried) delete item![field];
    Object.assign(item!, scene);
    if (item!.isChoiceDialog === ChoiceKind.MEMORY) chapter.scene.showAtOnce();
  }
}

/** The last of everything counts, but of props that fade the first. */
function gather(scene: Scene, step: DramaItem): void {
  if (given(step.scenePic)) delete scene.particleAnim;
  const { effect = step.effect } = scene;
  for (const field of carried) {
    const value = step[field];
    if (value === 'DESTROY') continue; // that prop is gone before she lands
    if (value !== undefined && (typeof value !== 'string' || given(value))) Object.assign(scene, { [field]: value });
  }
  if (given(step.setBgPic)) scene.scenePic = step.setBgPic!;
  if (effect !== undefined) scene.effect = effect;
  if (step.storyBoardEx === '-1') delete scene.storyBoardAction;
}
