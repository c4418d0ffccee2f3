import { endsScene, isOn, type DramaItem } from '../core/dramas/DramaItem';
import { TweentoManager } from '../core/screens/TweentoManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { FrameAnimation } from '../engine/FrameAnimation';
import { Label } from '../engine/Label';
import { loader } from '../engine/Loader';
import { Tween } from '../engine/Tween';
import { everywhere } from '../engine/view';
import { Department, type Passed } from './Department';
import { SceneEffect, SceneEffectAction } from './SceneEffect';
import { coverStage, fadeAway, putAbove, scenery, sceneSize } from './SceneEffect/props';

/** Instead of a picture a clip shows: shards of dreams. */
const DREAM = 'mengjing';
const CLIP = 'res/swf/xuzhang_suipian_swf/xuzhang_suipian_swf.swf';
/** Longer than this nobody waits for a picture. It shows when it comes. */
const PATIENCE = 5000;

/**
 * The picture of the scene, and how one gives way to the next. `sceneBg` is named after the path of its picture: that tells which scene
 * the story is in, also while an effect shows something else in it.
 */
export class ScenePicture extends Department {
  /** The new scene is there, and the story goes on. Not twice, and not when yet another one is on its way. */
  private arrive = (): boolean => false;
  /** A new scene is on its way. */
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

  /** Whether this picture is another one than that on the stage. */
  isNew(scenePic: string | undefined): boolean {
    return Boolean(scenePic) && this.pathOf(scenePic!) !== this.chapter.sceneBg.name;
  }

  /** With which of these steps the scene of the last one begins; -1 when that is the present scene. */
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

  override land({ all }: Passed, step: DramaItem): void {
    for (const { effect } of all) if (effect) this.clearEffect({ effect, value: 0 });
    const last = all.findLast(each => pictureAfter(each) || endsScene(each));
    if (step.scenePic || !last) return;
    if (endsScene(last)) this.initSceneBg();
    else step.scenePic = pictureAfter(last)!;
  }

  /** She has answered before the new scene is there. It comes first, and then, in place of its line, what follows. */
  whenThere(act: () => void): void {
    this.onArrival = act;
  }

  /** The old scene goes, the new one comes, and then the dialogue. */
  change(): void {
    const { chapter } = this;
    const { scenePic, scenePicEff } = chapter.item!;
    this.arrive();
    this.arrive = chapter.holds.take(isOn(scenePicEff) ? 'action' : 'anim');
    this.isComing = true;
    chapter.atmosphere.leave();
    chapter.actions.leave();
    this.leavePeople();
    TweentoManager.play(chapter.box_swf, 'show_scene_alpha_0');
    this.bring(this.pathOf(scenePic!), () => this.enter());
  }

  /** Who is in the next scene too comes anew. */
  protected leavePeople(): void {
    this.chapter.roles.leaveScene();
  }

  /** In the way that the step names. */
  protected enter(): void {
    const { scenePicEff, whiteMaskSwitch, showPeople, picEntracnce } = this.chapter.item!;
    if (isOn(scenePicEff)) this.showScenePicEff();
    else if (isOn(whiteMaskSwitch)) this.showWhiteMaskSwitch();
    else if (isOn(showPeople)) this.showPeople();
    else if (isOn(picEntracnce)) this.picEntrance();
    else TweentoManager.play(this.chapter.sceneBg, 'show_scene_alpha_0', () => this.loadChapterScene());
  }

  /** The picture of the step, without a transition. */
  showAtOnce(): void {
    if (!this.isNew(this.chapter.item?.scenePic)) return;
    this.showScenePic();
    for (const layer of [this.chapter.sceneBg, this.chapter.box_swf]) TweentoManager.play(layer, 'show_scene_alpha_1');
  }

  /** The step's `setBgPic` takes the place of the picture. */
  setBgPic(): void {
    const { item, sceneBg } = this.chapter;
    if (!item?.setBgPic) return;
    const path = (sceneBg.name = this.pathOf(item.setBgPic));
    this.bring(path, () => {
      if (sceneBg.name === path) this.show(path);
    });
  }

  /** The prop that the step's `effect` names fades out. */
  clearEffect({ effect, value = 1000 }: DramaItem): void {
    const prop = effect ? this.chapter.box_scenebg.child(effect) : undefined;
    if (prop) fadeAway([prop], value);
  }

  // The ways in which a scene comes

  /** Out of the dark. What happens in it begins at once, the dialogue when it is there. */
  private loadChapterScene(): void {
    const { chapter } = this;
    const { sceneBg, box_swf, item } = chapter;
    this.showScenePic();
    chapter.playScene();
    TweentoManager.play(sceneBg, 'show_scene_alpha_1');
    // An action may stop whatever moves the picture, so the other layer tells when it is there.
    TweentoManager.play(box_swf, 'show_scene_alpha_1', () => {
      if (item!.action === SceneEffectAction.wakeUpWeekly) SceneEffect.showWakeByWeekly(sceneBg, item!.scenePic!);
      if (this.isThere()) chapter.playLine();
    });
  }

  /** Over the old one. */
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

  /** Behind a white light. */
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

  /** As whoever passes sees it. */
  private showPeople(): void {
    const { sceneBg, item } = this.chapter;
    this.whiten(light => {
      this.showNow();
      SceneEffect.showPeople(sceneBg, item!.scenePic!, () => this.playChapter());
      Tween.to(light, { alpha: 0 }, 300, { ease: 'sineOut', done: () => light.removeSelf() });
    });
  }

  /** Part by part. */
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

  /** A scene that has come in its own way: the layers over it stay as they are. */
  protected playChapter(): void {
    if (!this.isThere()) return;
    this.chapter.playLine();
    this.chapter.playScene({ withLayers: false });
  }

  /** Whether its line is still to be said. */
  private isThere(): boolean {
    const { onArrival } = this;
    this.isComing = false;
    this.onArrival = undefined;
    if (!this.arrive()) return false;
    onArrival?.();
    return !onArrival;
  }

  // The picture itself

  protected showNow(): void {
    this.showScenePic();
    this.chapter.sceneBg.alpha = this.chapter.box_swf.alpha = 1;
  }

  /** Still dark. */
  private showScenePic(): void {
    const { item, sceneBg, box_swf } = this.chapter;
    this.initSceneBg();
    if (item!.scenePic === DREAM) box_swf.addChild(dreamClip());
    else this.show((sceneBg.name = this.pathOf(item!.scenePic!)));
  }

  /** It leaves the memory as soon as it shows no more. */
  private show(path: string): void {
    this.chapter.sceneBg.skin = path;
    loader.clearRes(path);
  }

  /** No scene at all. */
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

  /** The old scene stays until the picture of the new one is there. */
  private bring(path: string, done: () => void): void {
    const { arrive } = this;
    const type = path === CLIP ? 'json' : 'image';
    this.chapter.load([{ url: path, type }], { patience: PATIENCE, done: () => arrive === this.arrive && this.chapter.item && done() });
  }
}

/** What shows when the step is over. */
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
