import { CommonParams } from '../core/CommonParams';
import { isOn, type DramaItem } from '../core/dramas/DramaItem';
import { GameUtil } from '../core/GameUtil';
import { TweentoManager } from '../core/screens/TweentoManager';
import { clock } from '../engine/Clock';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { DramaPart, type SkippedSteps } from './DramaPart';
import { DialogNoFrame } from './DialogNoFrame';
import { fillNames, plateOf, speakerOf } from './names';

/** Frames per letter. */
const PACE = 2;
/** After a text without a frame has faded in: milliseconds until it takes taps, and frames until auto-play may continue. */
const REST = 211;
/** The portrait of players who don't want to show a face. */
const UNSEEN = 4;

/** Positions of the name and the text in the dialogue frame. The text's shadow lies one point beside the text. */
const layouts = {
  /** The layout with the heroine's portrait. */
  withFace: { face: 1, name: 437, plate: 402, line: [401, 58], width: 888 },
  night: { face: 0, name: 285, plate: 250, line: [250, 58], width: 1060 },
} as const;

/**
 * Horizontal layout of the dialogue's two backgrounds. The night frame reaches both edges of every window; the sheet of paper keeps the
 * width of the design, so that the text lies on the paper.
 */
const frames = { night: { left: 0, right: 0, centerX: NaN }, paper: { left: NaN, right: NaN, width: 1560, centerX: 0 } } as const;

/** Shows the line of a step: in the frame with the speaker's name and the heroine's portrait, or as a text over the whole stage. */
export class Dialogue extends DramaPart {
  /** Whether taps on the dialogue count. */
  isDialogCanTouch = false;
  /** Whether the dialogue is fading out before the story continues. */
  isClosing = false;
  /** Number of visible letters. */
  private showTextIndex = 0;
  protected length = 0;
  /** The player has tapped while the line was typing: the next letter shows all of them. */
  private isHurried = false;
  /** The text without a frame. It lies above this screen, so that it does not fade with the scene. */
  protected dialogNoFrame: DialogNoFrame | undefined = undefined;

  override begin(): void {
    this.dialogNoFrame = stage.addChild(new DialogNoFrame());
  }

  /**
   * After a skip: shows the heroine with the expression of the last skipped step, and opens the dialogue frame again, which the skip has
   * closed.
   */
  override catchUp({ all }: SkippedSteps, step: DramaItem): void {
    const last = all.findLast(({ roleFace }) => roleFace !== undefined);
    if (last) step.roleFace ??= last.roleFace!;
    if (step.dialogText) step.dialogFrameAnim ??= 1;
  }

  get isTyping(): boolean {
    return this.length > 0 && this.showTextIndex < this.length;
  }

  hurry(): void {
    this.isHurried = true;
  }

  /** Shows the line of the step. A step without a speaker leaves the frame as it is. */
  showDialog(): void {
    const { item, roles } = this.chapter;
    if (item?.roleID === undefined) return;
    this.showFrame(item.roleID);
    this.showRoleName(item.roleID);
    roles.showRoleImg();
    const { dialogNoFrame: overlay } = this;
    if (item.dialogNoFrame === 1) TweentoManager.play(overlay, 'show_dialogNoFrame', undefined, { replace: true });
    else if (overlay?.alpha) TweentoManager.play(overlay, 'alpha_0_100', undefined, { replace: true }); // hides the text of the last step, which had no frame
    if (!item.dialogNoFrame && isOn(item.dialogFrameAnim)) Tween.to(this.chapter.dialogBg, { alpha: 1, scaleY: 1 }, 60);
    this.showDialogText(item);
  }

  /** Clears the text. */
  destoryDialogInfo(): void {
    this.chapter.dreamText.text = this.chapter.dreamText_ex.text = '';
  }

  stopTyping(): void {
    clock.clear(this, this.showSingleText);
  }

  /** Fades the dialogue out. */
  close(closed?: () => void, chain = 'alpha_0_100'): void {
    this.isDialogCanTouch = false;
    this.isClosing = closed !== undefined;
    const { dialogBg } = this.chapter;
    for (const node of [dialogBg, this.dialogNoFrame]) if (node) Tween.clearAll(node);
    TweentoManager.play(this.dialogNoFrame, chain);
    TweentoManager.play(dialogBg, chain, () => {
      if (this.dialogNoFrame) this.dialogNoFrame.vDialog.text = '';
      this.isClosing = false;
      closed?.();
    });
  }

  override clear(): void {
    clock.clearAll(this);
    const { dialogBg, img_nvzhu } = this.chapter;
    for (const node of [dialogBg, img_nvzhu]) Tween.clearAll(node);
    dialogBg.alpha = 0;
    img_nvzhu.skin = GameUtil.getNvzhuHeadUrl();
    this.dialogNoFrame?.destroy();
    this.dialogNoFrame = undefined;
    this.destoryDialogInfo();
    this.length = this.showTextIndex = 0;
    this.isDialogCanTouch = this.isClosing = false;
  }

  /** Changes the frame's picture. The new frame stays hidden until a step opens it. */
  private showFrame(roleID: string): void {
    const { dialogBg, m_nPoltTime } = this.chapter;
    const skin = `storyUI/dialogbg_${m_nPoltTime}_${roleID ? 1 : 0}.png`;
    if (dialogBg.skin === skin) return;
    Tween.clearAll(dialogBg);
    Object.assign(dialogBg, { skin, alpha: 0, scaleY: 0 });
  }

  private showRoleName(roleID: string): void {
    const { nameText, img_name_bg, names } = this.chapter;
    nameText.alpha = roleID ? 1 : 0;
    img_name_bg.visible = Boolean(roleID);
    nameText.text = speakerOf(roleID, names);
    this.showDialogBg(plateOf(roleID));
  }

  /** Sets the name plate to the speaker's colours and lays out the frame. */
  private showDialogBg(plate: number): void {
    const { img_name_bg, m_nPoltTime } = this.chapter;
    img_name_bg.skin = `storyUI/person_${m_nPoltTime}_${plate}.png`;
    if (m_nPoltTime === 2) this.layOutPaper();
    else this.layOutNight(plate);
  }

  private layOutNight(plate: number): void {
    const { item, dialogBg, img_name_bg, img_nvzhu, nameText } = this.chapter;
    const { roleFace } = item!;
    Tween.clearAll(img_nvzhu);
    if (roleFace !== undefined) img_nvzhu.skin = roleFace && GameUtil.getNvzhuHeadUrl(roleFace);
    const seen = plate === 0 && CommonParams.userInfo.headId !== UNSEEN && roleFace !== '';
    const { face, name, plate: plateX, line, width } = seen ? layouts.withFace : layouts.night;
    if (face) Tween.to(img_nvzhu, { alpha: 1 }, 200);
    else img_nvzhu.alpha = 0;
    Object.assign(dialogBg, frames.night, { y: 624 });
    Object.assign(img_name_bg, { x: plateX, y: -27, width: 200 });
    Object.assign(nameText, { x: name, y: -29, height: 32, align: 'left' }); // centred in its plate
    this.placeLine(line, width);
  }

  private layOutPaper(): void {
    const { dialogBg, img_name_bg, img_nvzhu, nameText } = this.chapter;
    Object.assign(dialogBg, frames.paper);
    img_nvzhu.skin = '';
    Object.assign(img_name_bg, { x: 283, y: -37, width: 160 });
    Object.assign(nameText, { x: 284, y: -38, height: 29, align: 'center' });
    this.placeLine([308, 38], 930);
  }

  private placeLine([x, y]: readonly [number, number], width: number): void {
    const { dreamText, dreamText_ex } = this.chapter;
    Object.assign(dreamText, { x, y, width });
    Object.assign(dreamText_ex, { x: x + 1, y: y + 1, width });
  }

  protected showDialogText(item: DramaItem): void {
    item.dialogText = fillNames(item.dialogText ?? '', this.chapter.names);
    this.stopTyping();
    if (!item.dialogText) this.isDialogCanTouch = false; // an empty line is completed by the typing timer a moment later
    this.showTextIndex = 0;
    this.isHurried = false;
    if (item.dialogNoFrame === 1) return this.showAllText(item);
    const isNight = this.chapter.m_nPoltTime !== 2;
    const { dreamText, dreamText_ex, nameText } = this.chapter;
    dreamText.color = nameText.color = isNight ? '#eff0ff' : '#32314a';
    dreamText_ex.visible = isNight;
    this.length = Array.from(item.dialogText).length;
    for (const text of [dreamText, dreamText_ex]) Object.assign(text, { text: item.dialogText, shownLetters: 0 });
    clock.frameLoop(PACE, this, this.showSingleText);
  }

  /** Shows one more letter, or the whole line. */
  private showSingleText(): void {
    this.isDialogCanTouch = true;
    const wasTyping = this.isTyping && !this.isHurried;
    this.showTextIndex = wasTyping ? this.showTextIndex + 1 : this.length;
    const { dreamText, dreamText_ex, auto, sounds } = this.chapter;
    dreamText.shownLetters = dreamText_ex.shownLetters = this.isTyping ? this.showTextIndex : Infinity;
    if (this.isTyping) return;
    this.stopTyping();
    this.chapter.dialogIndex++;
    sounds.restLips();
    if (wasTyping) auto.lineTyped();
    else auto.lineCompleted();
  }

  protected showAllText(item: DramaItem): void {
    const { vDialog } = this.dialogNoFrame!;
    this.isDialogCanTouch = false;
    this.length = 0;
    Tween.clearAll(vDialog);
    Object.assign(vDialog, { alpha: 0, text: item.dialogText, color: '#eff0ff' });
    TweentoManager.play(vDialog, isOn(item.dreamEnd) ? 'alpha_1_1' : 'alpha_1', () => this.lineFadedIn());
  }

  protected lineFadedIn(): void {
    this.chapter.dialogIndex++;
    this.chapter.sounds.restLips();
    clock.once(REST, this, this.takeInput);
    this.chapter.auto.lineFadedIn(REST);
  }

  private takeInput(): void {
    this.isDialogCanTouch = true;
  }
}
