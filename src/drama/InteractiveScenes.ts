import { ActiveLauncher } from '../active/ActiveLauncher';
import { ActiveScene } from '../active/ActiveScene';
import type { DramaItem } from '../core/dramas/DramaItem';
import { enableLater, enableNow } from '../core/screens/enableLater';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import type { Chapter } from './Chapter';
import { DramaPart } from './DramaPart';

type Result = string | number | undefined;

/**
 * Milliseconds after an interactive scene in which taps don't reach the story, so that a double tap in the scene passes over no line. An
 * interactive scene that follows takes taps at once. `ignoreSecond` would ignore these, too, and players who read mails quickly would lose taps.
 */
const DOUBLE_TAP = 500;

/** How the story continues after an interactive scene, by the scene's type. Scenes that are missing here simply lead to the next step. */
const ways: Readonly<Record<string, (chapter: Chapter, result: Result) => void>> = {
  /**
   * A photograph stays on the stage, and the player taps to go on. A step without text continues by itself, as the player has no line to
   * tap.
   */
  PICKPIC(chapter) {
    if (chapter.item?.dialogText === undefined) chapter.goOn();
    else chapter.auto.resume();
  },
  JIANLI(chapter, branch) {
    chapter.m_choiceDramaIndex = 'drama';
    chapter.playBranch(`${branch}`);
  },
  PET_HOSPITAL_CHOICE: (chapter, button) => chapter.playBranch(button === 1 ? 'yiyuana' : 'yiyuanb'),
  COMPUTER_LABORATORY: (chapter, branch) => chapter.playBranch(`${branch}`),
  ARCHIVES_INFORMATION: (chapter, branch) => chapter.playBranch(`${branch}`),
};

/** Opens the interactive scenes of the story and continues the story with their results. */
export class InteractiveScenes extends DramaPart {
  override clear(): void {
    const { box_inter_action, content, dialogBg } = this.chapter;
    clock.clearAll(this);
    ActiveLauncher.clearData();
    ActiveScene.clearData();
    dialogBg.visible = true;
    enableNow(content);
    box_inter_action.removeChildren();
    box_inter_action.mouseEnabled = false;
  }

  playInterAcitve(): void {
    const { chapter } = this;
    const { item, sceneBg, dialogBg, box_inter_action: box } = chapter;
    const type = item?.hd_active;
    dialogBg.visible = !type || Boolean(item?.dialogText); // an empty frame would only cover the scene
    if (!item || !type) return;
    if (type === 'DESTROY') return this.destroyProp(item);
    if (type === 'SLIDE_CUP' && item.value === 1) return this.placeProp(type, item);

    chapter.auto.pause();
    // Most scenes keep the player in the drama. PET_HOSPITAL_CHOICE only asks a question, so the player may leave meanwhile.
    const release = chapter.locks.take(type === 'PET_HOSPITAL_CHOICE' ? 'anim' : 'action');
    const callback = (result: Result): void => {
      if (!release()) return;
      box.mouseEnabled = false;
      const way = ways[type];
      if (way && (type === 'PICKPIC' || result !== undefined)) return way(chapter, result);
      enableLater(chapter.content, DOUBLE_TAP);
      chapter.goOn();
    };
    box.mouseEnabled = true;
    ActiveLauncher.showInterActive(type, { callback, sceneBg, item, box });
  }

  /** Adds a prop that a later step uses. The story does not wait. */
  private placeProp(type: string, item: DramaItem): void {
    const { sceneBg, box_inter_action: box } = this.chapter;
    ActiveLauncher.showInterActive(type, { callback: () => {}, sceneBg, item, box }, { storyWaits: false });
    this.passWordless(item);
  }

  /** Fades out a prop that an earlier scene has left. */
  private destroyProp(item: DramaItem): void {
    const { chapter } = this;
    const prop = item.effect ? chapter.box_scenebg.child(item.effect) : undefined;
    if (!prop) return this.passWordless(item);
    const done = (): void => {
      prop.destroy();
      if (chapter.item === item) chapter.goOn();
    };
    Tween.to<Node>(prop, { alpha: 0 }, item.value ?? 1000, { replace: true, done });
  }

  /** Continues if the step has no text: the player can't know that a tap would continue. */
  private passWordless(item: DramaItem): void {
    if (item.dialogText === undefined) this.chapter.goOn();
    else if (!item.dialogText) clock.frameLoop(1, this, this.passEmpty, item);
  }

  /** Goes to the next step as soon as nothing locks the story. Auto-play would show the empty line for a while. */
  private passEmpty(item: DramaItem): void {
    const { chapter } = this;
    if (chapter.item === item && !chapter.checkeCanHandle()) return;
    clock.clear(this, this.passEmpty);
    if (chapter.item === item) chapter.showNext();
  }
}
