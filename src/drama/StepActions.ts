import { isOn, type DramaItem } from '../core/dramas/DramaItem';
import { storage } from '../engine/Storage';
import { Tween } from '../engine/Tween';
import { DramaPart, type SkippedSteps } from './DramaPart';
import { SceneEffect } from './SceneEffect';
import { fadeAway, sceneSize } from './SceneEffect/props';
import { StepAction, waited } from './StepActions/StepAction';

const SHAKE = 'SHAKE_HIGH';

/** Plays the action of a step: camera movements and effects on people. */
export class StepActions extends DramaPart {
  /** Releases the lock of the running action. */
  private release = (): boolean => false;

  playAction(): void {
    const { item, sceneBg } = this.chapter;
    if (!item?.action) return;
    if (item.action === '-1') return Tween.clearAll(sceneBg);
    const { width, height } = sceneSize;
    Object.assign(sceneBg, { pivotX: width / 2, pivotY: height / 2, x: width / 2, y: height / 2 });
    if (waited[item.action]) this.wait(item);
    else StepAction.showAction(this.chapter, item);
  }

  /**
   * After a skip: ends the movement of the background if the scene has changed or a skipped step would have ended the movement. A repeating
   * shake that began in a skipped step continues.
   */
  override catchUp({ here, isOtherScene }: SkippedSteps): void {
    const { sceneBg, box_active } = this.chapter;
    const last = here.findLast(({ action }) => action === '-1' || action === SHAKE);
    if (isOtherScene) fadeAway(box_active.children, 600);
    if (!isOtherScene && !last) return;
    SceneEffect.letShake(0);
    Tween.clearAll(sceneBg);
    sceneBg.y = sceneSize.y;
    if (last && isOn(last.value)) StepAction.showAction(this.chapter, last);
  }

  /** Stores a branch on the device, for the action "STORAGE". */
  remember({ storageKey, actionChangeImg = '' }: DramaItem): void {
    if (storageKey) storage.set(storageKey, actionChangeImg);
  }

  /** Shows pictures of a memory with captions. */
  showMemory(done: () => void): void {
    const { item, locks } = this.chapter;
    const { actionPics = [], actionDialogs = [] } = item!;
    const release = (this.release = locks.take('action'));
    SceneEffect.showMemory(actionPics, actionDialogs, () => release() && done());
  }

  /** Ends the action when the scene changes. */
  leave(): void {
    this.release();
    fadeAway(this.chapter.box_active.children, 600);
  }

  override clear(): void {
    const { chapter } = this;
    chapter.box_active.destroyChildren();
    SceneEffect.letShake(0);
    // A shake of the screen may have stopped halfway, so the positions are reset.
    chapter.y = 0;
    chapter.dialogBg.y = 623;
  }

  private wait(item: DramaItem): void {
    const { locks, auto, sceneBg } = this.chapter;
    const { play, pauses, leadsOn } = waited[item.action!]!;
    const release = (this.release = locks.take('action'));
    if (pauses) auto.pause();
    play(sceneBg, item, () => {
      if (!release()) return;
      const isReading = pauses && auto.resume();
      if (leadsOn && !isReading) this.chapter.goOn();
    });
  }
}
