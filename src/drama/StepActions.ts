import { isOn, type DramaItem } from '../core/dramas/DramaItem';
import { storage } from '../engine/Storage';
import { Tween } from '../engine/Tween';
import { Department, type Passed } from './Department';
import { SceneEffect } from './SceneEffect';
import { fadeAway, sceneSize } from './SceneEffect/props';
import { StepAction, waited } from './StepActions/StepAction';

const SHAKE = 'SHAKE_HIGH';

/** What the camera and the people do in a step. */
export class StepActions extends Department {
  /** Of the action that the story waits for. */
  private letGo = (): boolean => false;

  playAction(): void {
    const { item, sceneBg } = this.chapter;
    if (!item?.action) return;
    if (item.action === '-1') return Tween.clearAll(sceneBg);
    const { width, height } = sceneSize;
    Object.assign(sceneBg, { pivotX: width / 2, pivotY: height / 2, x: width / 2, y: height / 2 });
    if (waited[item.action]) this.wait(item);
    else StepAction.showAction(this.chapter, item);
  }

  /** What has moved the picture ends with its scene, or when a step ends it. An endless shake that has begun on the way goes on. */
  override land({ here, isElsewhere }: Passed): void {
    const { sceneBg, box_active } = this.chapter;
    const last = here.findLast(({ action }) => action === '-1' || action === SHAKE);
    if (isElsewhere) fadeAway(box_active.children, 600);
    if (!isElsewhere && !last) return;
    SceneEffect.letShake(0);
    Tween.clearAll(sceneBg);
    sceneBg.y = sceneSize.y;
    if (last && isOn(last.value)) StepAction.showAction(this.chapter, last);
  }

  /** The action "STORAGE": a branch is remembered on the device. */
  remember({ storageKey, actionChangeImg = '' }: DramaItem): void {
    if (storageKey) storage.set(storageKey, actionChangeImg);
  }

  /** Pictures of what was, with captions. */
  showMemory(done: () => void): void {
    const { item, holds } = this.chapter;
    const { actionPics = [], actionDialogs = [] } = item!;
    const letGo = (this.letGo = holds.take('action'));
    SceneEffect.showMemory(actionPics, actionDialogs, () => letGo() && done());
  }

  /** The scene gives way to another one, and nobody waits for what happened in it. */
  leave(): void {
    this.letGo();
    fadeAway(this.chapter.box_active.children, 600);
  }

  override clear(): void {
    const { chapter } = this;
    chapter.box_active.destroyChildren();
    SceneEffect.letShake(0);
    // Whatever shook may have been left in the middle of it.
    chapter.y = 0;
    chapter.dialogBg.y = 623;
  }

  private wait(item: DramaItem): void {
    const { holds, auto, sceneBg } = this.chapter;
    const { play, pauses, leadsOn } = waited[item.action!]!;
    const letGo = (this.letGo = holds.take('action'));
    if (pauses) auto.pause();
    play(sceneBg, item, () => {
      if (!letGo()) return;
      const isReading = pauses && auto.resume();
      if (leadsOn && !isReading) this.chapter.goOn();
    });
  }
}
