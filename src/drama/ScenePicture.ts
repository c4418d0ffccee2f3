import { endsScene, isOn, type DramaItem } from '../core/dramas/DramaItem';
import { TweentoManager } from '../core/screens/TweentoManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { FrameAnimation } from '../engine/FrameAnimation';
import { Label } from '../engine/Label';
import { loader } from '../engine/Loader';
import { Tween } from '../engine/Tween';
import { everywhere } from '../engine/view';
import { DramaPart, type SkippedSteps } from './DramaPart';
import { SceneEffect, SceneEffectAction } from './SceneEffect';
import { coverStage, fadeAway, putAbove, scenery, sceneSize } from './SceneEffect/props';
import type { LockKind } from './StoryLocks';

/** The key that shows a clip with shards of dreams instead of a picture. */
const DREAM = 'mengjing';
const CLIP = 'res/swf/xuzhang_suipian_swf/xuzhang_suipian_swf.swf';
/** Longest wait for a picture, in milliseconds. A late picture shows when it is loaded. */
const PATIENCE = 5000;

/**
 * The background of the scene, and the transitions between backgrounds. The name of `sceneBg` is always the path of the scene's picture, even
 * while an effect shows another picture there.
 */
export class ScenePicture extends DramaPart {
  /** Releases the lock of the running transition. Returns false when that was done before, or when another transition has started. */
  private arrive = (): boolean => false;
  /** Whether a transition to a new scene is running. */
  isComing = false;
  private onArrival: (() => void) | undefined = undefined;

  override begin(): void {
    this.initSceneBg();
  }

  override clear(): void {
    const { box_scenebg, sceneBg, box_swf, roleSprite } = this.chapter;
    this.arrive = () => false;
    this.isComing = false;
    this.onArrival = undefined;
    SceneEffect.clear();
    for (const prop of [...box_scenebg.children]) if (![sceneBg, box_swf, roleSprite].includes(prop)) prop.destroy();
    this.initSceneBg();
  }

  /** Whether a picture differs from the current background. */
  isNew(scenePic: string | undefined): boolean {
    return Boolean(scenePic) && this.pathOf(scenePic!) !== this.chapter.sceneBg.name;
  }

  /** Finds the scene in which `steps` end: the index of its first step, or -1 for the current scene. */
  beginOf(steps: readonly DramaItem[]): number {
    let begin = -1;
    let { name: path } = this.chapter.sceneBg;
    for (const [i, step] of steps.entries()) {
      const { scenePic, setBgPic } = step;
      if (scenePic && this.pathOf(scenePic) !== path) begin = i;
      if (setBgPic || scenePic) path = this.pathOf(setBgPic || scenePic!);
      if (!endsScene(step) || i === steps.length - 1) continue;
      begin = i + 1;
      path = '';
    }
    return begin;
  }

  override catchUp({ all }: SkippedSteps, step: DramaItem): void {
    for (const { effect } of all) if (effect) this.clearEffect({ effect, value: 0 });
    const last = all.findLast(each => pictureAfter(each) || endsScene(each));
    if (step.scenePic || !last) return;
    if (endsScene(last)) this.initSceneBg();
    else step.scenePic = pictureAfter(last)!;
  }

  /**
   * Sets a function that runs as soon as the new scene shows, in place of the scene's line. For an answer that the player gives while the
   * scene is still loading.
   */
  whenThere(act: () => void): void {
    this.onArrival = act;
  }

  /** Fades out the old scene, and shows the new one and then its dialogue. */
  change(): void {
    const { chapter } = this;
    const { scenePic } = chapter.item!;
    this.arrive();
    this.arrive = chapter.locks.take(this.lockKind);
    this.isComing = true;
    chapter.atmosphere.leave();
    chapter.actions.leave();
    this.leavePeople();
    TweentoManager.play(chapter.box_swf, 'show_scene_alpha_0');
    this.bring(this.pathOf(scenePic!), () => this.enter());
  }

  /** The kind of lock on the story during the step's transition. */
  protected get lockKind(): LockKind {
    return isOn(this.chapter.item!.scenePicEff) ? 'action' : 'anim';
  }

  /** Removes the people. Those who are in the next scene enter again. */
  protected leavePeople(): void {
    this.chapter.roles.leaveScene();
  }

  /** Starts the transition that the step names. */
  protected enter(): void {
    this.chapter.weather.changeScene();
    const { scenePicEff, whiteMaskSwitch, showPeople, picEntracnce } = this.chapter.item!;
    if (isOn(scenePicEff)) this.showScenePicEff();
    else if (isOn(whiteMaskSwitch)) this.showWhiteMaskSwitch();
    else if (isOn(showPeople)) this.showPeople();
    else if (isOn(picEntracnce)) this.picEntrance();
    else TweentoManager.play(this.chapter.sceneBg, 'show_scene_alpha_0', () => this.loadChapterScene());
  }

  /** Shows the step's background without a transition. */
  showAtOnce(): void {
    if (!this.isNew(this.chapter.item?.scenePic)) return;
    this.showScenePic();
    for (const layer of [this.chapter.sceneBg, this.chapter.box_swf]) TweentoManager.play(layer, 'show_scene_alpha_1');
  }

  /** Changes the background to the step's `setBgPic`, without a transition. */
  setBgPic(): void {
    const { item, sceneBg } = this.chapter;
    if (!item?.setBgPic) return;
    const path = (sceneBg.name = this.pathOf(item.setBgPic));
    this.bring(path, () => {
      if (sceneBg.name === path) this.show(path);
    });
  }

  /** Fades out the prop that the step's `effect` names. */
  clearEffect({ effect, value = 1000 }: DramaItem): void {
    const prop = effect ? this.chapter.box_scenebg.child(effect) : undefined;
    if (prop) fadeAway([prop], value);
  }

  // Transitions

  /** Fades in from black. Effects start at once, the dialogue when the background is there. */
  protected loadChapterScene(): void {
    const { chapter } = this;
    const { sceneBg, box_swf, item } = chapter;
    this.showScenePic();
    chapter.playScene();
    TweentoManager.play(sceneBg, 'show_scene_alpha_1');
    // The fade of `box_swf` tells when the scene is visible, as an action may stop the fade of the background.
    TweentoManager.play(box_swf, 'show_scene_alpha_1', () => {
      if (item!.action === SceneEffectAction.wakeUpWeekly) SceneEffect.showWakeByWeekly(sceneBg, item!.scenePic!);
      if (this.isThere()) chapter.playLine();
    });
  }

  /** Fades the new scene in over the old one. */
  private showScenePicEff(): void {
    const { sceneBg, item } = this.chapter;
    const next = putAbove(sceneBg, scenery(this.pathOf(item!.scenePic!), { alpha: 0 }));
    const stay = (): void => {
      this.showNow();
      next.removeSelf();
      this.playChapter();
    };
    Tween.to(next, { alpha: 1 }, 1000, { done: stay });
  }

  /** Fades to white and back. */
  private showWhiteMaskSwitch(): void {
    this.whiten(light => {
      this.showNow();
      const leave = (): void => {
        light.removeSelf();
        this.playChapter();
      };
      Tween.to(light, { alpha: 0 }, 1000, { ease: 'sineOut', delay: 200, done: leave });
    });
  }

  /** Fades from white to the views of someone passing by. */
  private showPeople(): void {
    const { sceneBg, item } = this.chapter;
    this.whiten(light => {
      this.showNow();
      SceneEffect.showPeople(sceneBg, item!.scenePic!, () => this.playChapter());
      Tween.to(light, { alpha: 0 }, 300, { ease: 'sineOut', done: () => light.removeSelf() });
    });
  }

  /** A transition that shows details of the new background first, and then the whole picture. */
  private picEntrance(): void {
    const { sceneBg, item } = this.chapter;
    const enter = (): void => {
      this.initSceneBg();
      SceneEffect.picEntrance(sceneBg, item!.scenePic!, () => {
        this.showNow();
        this.playChapter();
      });
    };
    TweentoManager.play(sceneBg, 'show_scene_alpha_0', enter);
  }

  private whiten(done: (light: ReturnType<typeof coverStage>) => void): void {
    const light = coverStage({ alpha: 0 });
    light.addChild(Object.assign(new Label(), { bgColor: '#ffffff', ...everywhere }));
    Tween.to(light, { alpha: 1 }, 1000, { ease: 'sineOut', done: () => done(light) });
  }

  /** Continues after a transition that leaves the layers over the scene as they are. */
  protected playChapter(): void {
    if (!this.isThere()) return;
    this.chapter.playLine();
    this.chapter.playScene({ withLayers: false });
  }

  /** Ends the transition. Returns whether the line of the step is still to be shown. */
  protected isThere(): boolean {
    const { onArrival } = this;
    this.isComing = false;
    this.onArrival = undefined;
    if (!this.arrive()) return false;
    onArrival?.();
    return !onArrival;
  }

  // Setting and loading the background

  protected showNow(): void {
    this.showScenePic();
    this.chapter.sceneBg.alpha = this.chapter.box_swf.alpha = 1;
  }

  /** Sets the background, which is still transparent. */
  private showScenePic(): void {
    const { item, sceneBg, box_swf } = this.chapter;
    this.initSceneBg();
    if (item!.scenePic === DREAM) box_swf.addChild(dreamClip());
    else this.show((sceneBg.name = this.pathOf(item!.scenePic!)));
  }

  /** Shows a picture and releases it as soon as it is no longer displayed. */
  private show(path: string): void {
    this.chapter.sceneBg.skin = path;
    loader.clearRes(path);
  }

  /** Clears the background. */
  initSceneBg(): void {
    const { sceneBg, box_swf } = this.chapter;
    for (const layer of [sceneBg, box_swf]) {
      Tween.clearAll(layer);
      layer.destroyChildren();
      layer.alpha = 0;
    }
    Object.assign(sceneBg, { ...sceneSize, scale: 1, skin: '', name: '' });
  }

  protected pathOf(scenePic: string): string {
    return scenePic === DREAM ? CLIP : ImageQuery.QueryImage(scenePic);
  }

  /** Loads the picture of the new scene. The old scene stays until then. */
  private bring(path: string, done: () => void): void {
    const { arrive } = this;
    const type = path === CLIP ? 'json' : 'image';
    this.chapter.load([{ url: path, type }], { patience: PATIENCE, done: () => arrive === this.arrive && this.chapter.item && done() });
  }
}

/** The picture that shows after a step. */
function pictureAfter({ scenePic, setBgPic, action, actionPics = [] }: DramaItem): string | undefined {
  if (action === 'CUT_PIC_EFFECT') return actionPics.at(-1) ?? scenePic;
  if (action === SceneEffectAction.wakeUpWeekly) return scenePic?.replace('wakeup', '');
  return setBgPic || scenePic;
}

function dreamClip(): FrameAnimation {
  const clip = Object.assign(new FrameAnimation(), { group: 'Chapter', scaleX: 1.22, width: 1280, height: 720 });
  clip.load(CLIP).play();
  return clip;
}
