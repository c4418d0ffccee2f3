import { LoadResource } from '../../common/LoadResource';
import { isOn } from '../../core/dramas/DramaItem';
import { FrameAnimUtil } from '../../core/figures/FrameAnimUtil';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import { loader } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { ChapterEnd } from '../ending/ChapterEnd';
import { SceneEffect } from '../SceneEffect';
import { sceneSize } from '../SceneEffect/props';
import { StepActions } from '../StepActions';
import { LoadPrefaceEffect } from './LoadPrefaceEffect';
import type { PrefaceChapter } from './PrefaceChapter';
import { PrefaceChapterDebris } from './PrefaceChapterDebris';
import { PrefaceEffect } from './PrefaceEffect';
import { sheetOf } from './PrefaceEffect/changing';
import { panNames } from './PrefaceEffect/looking';
import type { PrefaceItem } from './PrefaceItem';

/** Milliseconds before the room takes taps. */
const LOOK = 600;
/** The script that follows the room, and the frame animation in its first step. */
const NEXT = 'preface_drama_14';
const GLASS = 'boli';

interface Stage {
  chapter: PrefaceChapter;
  picture: Image;
  step: PrefaceItem;
}
/** An action that locks the story until `done` is called. */
type Waited = (stage: Stage, done: () => void) => void;

const ofPicture =
  (effect: (picture: Image, done: () => void) => void): Waited =>
  ({ picture }, done) =>
    effect(picture, done);
const ofPiece: Waited = ({ picture, step }, done) => PrefaceEffect.showDebris(picture, step.action!, done);
/** A short pause before the story continues. */
const rest = ({ chapter }: Stage, ms: number, done: () => void): void => clock.once(ms, chapter, done);

/** Makes the background behind the room black. */
const darken = (picture: Image): void => {
  Tween.clearAll(picture);
  Object.assign(picture, { skin: ImageQuery.QueryImage('black'), alpha: 1 });
};

/** Actions after which the story continues by itself. */
const leadOn: Readonly<Record<string, Waited>> = {
  SUSHE_WAKEUP(stage, done) {
    const { chapter, picture } = stage;
    const look = (): void => PrefaceEffect.showSusheWakeUP(picture, () => chapter.letterbox.slideOut(1000, () => rest(stage, 300, done)));
    PrefaceEffect.lieDown(picture);
    SceneEffect.wakely(look, { slowly: true });
  },
  WAKEUP: (stage, done) => SceneEffect.wakely(() => rest(stage, 300, done), { slowly: true }),
  SHAKE_BG(stage, done) {
    const { chapter, picture } = stage;
    const land = (): void => {
      darken(picture);
      done();
    };
    PrefaceEffect.shakeBG(picture, chapter.panel_lsj, () => rest(stage, 500, land));
  },
  ENTER_BOOK: ofPicture(PrefaceEffect.enterBook),
  EXIT_BOOK({ chapter, picture }, done) {
    chapter.scene.putOut(800);
    picture.event('book_click');
    PrefaceEffect.exitBook(picture, done);
  },
  SLIDE_LEFT: (_stage, done) => PrefaceEffect.slideToLeft(done),
  FLOWER_CHANGE: ofPicture(PrefaceEffect.flower_change),
  debris_1: ofPiece,
  debris_2: ofPiece,
  debris_3: ofPiece,
  debris_4: ofPiece,
  DEBRIS: ({ picture }, done) => PrefaceChapterDebris.Instance.init(picture, done),
  WHITE_CHANGE_BG: ofPicture(PrefaceEffect.white_change_bg),
  BLOOD: ofPicture(PrefaceEffect.showBlood),
  CHANGE_RIVER_LIGHT: ofPicture(PrefaceEffect.change_river_light),
  LIGHT_DENG: ofPicture(SceneEffect.lightDeng),
  FIRE: ({ chapter }, done) => chapter.actions.burnDown(done),
  PREFACE_END: (_stage, done) => ChapterEnd.Instance.init(done, 0),
  CHANGE_XIWANG: ofPicture(PrefaceEffect.changeXiwang),
  CUT_PIC_EFFECT: ({ picture, step }, done) => SceneEffect.showCutPicEffect(picture, step, done),
  EXIT_XUZHANG: (_stage, done) => PrefaceEffect.darken(done),
  STOP_CLOUD: ({ chapter }, done) => chapter.actions.stopCloud(done),
};

/** Actions after which the player taps to continue. */
const stay: Readonly<Record<string, Waited>> = {
  SHOW_BG({ chapter, picture }, done) {
    const shown = (): void => {
      darken(picture);
      done();
    };
    Object.assign(chapter.panel_lsj, { visible: true, alpha: 0, y: 0 });
    Tween.to<Node>(chapter.panel_lsj, { alpha: 1 }, 800, { replace: true, done: shown });
  },
  LOOK_LEFT_RIGHT: ({ chapter }, done) => PrefaceEffect.lookLeftRight(chapter.panel_lsj, done),
  SHAKE_SCREEN({ chapter }, done) {
    SceneEffect.shakeScreen(chapter);
    clock.once(430, chapter, done);
  },
  HEART_JUMP: ({ picture, step }, done) => SceneEffect.heartJump(picture, step.actionImg, done),
};

const placeOf = ({ chapter, step }: Stage) => chapter.roles.roleImgSprites[step.moveRolePos ?? -1];
const nothing = (): void => {};

/** Actions that the story does not wait for. */
const beside: Readonly<Record<string, (stage: Stage) => void>> = {
  ...Object.fromEntries(panNames.map(name => [name, ({ picture }: Stage) => PrefaceEffect.showSimpleEffect(picture, name)])),
  roleMove: stage => SceneEffect.showRoleAction(placeOf(stage), stage.step),
  roleChange: stage => SceneEffect.roleChange(placeOf(stage), stage.step),
  wakeUpWhite: () => SceneEffect.showWakeByWhite(),
  look_around: ({ picture, step }) => SceneEffect.showLookAround(picture, step),
  point_scale: ({ picture, step }) => SceneEffect.showPointScale(picture, step),
  PIVOT_SCALE: ({ picture, step }) => SceneEffect.showPivotScale(picture, step),
  shake({ chapter, picture, step }) {
    for (const target of [picture, chapter.dialogBg]) SceneEffect.showAction(target, 'shake', step);
  },
  CLICK_SCREEN: ({ picture }) => PrefaceEffect.showClick(picture),
  HUIYI: ({ picture }) => PrefaceEffect.showHuiYi(picture),
  SHOW_LSJ: ({ chapter, step }) => chapter.actions.backToRoom(step),
  SHOW_LSJ_LSN: ({ chapter, step }) => chapter.actions.backToRoomInLight(step),
  PLAY_CLOUD: ({ chapter }) => chapter.actions.playCloud(),
  STORAGE: ({ chapter, step }) => chapter.actions.remember(step),
  ...Object.fromEntries(['blur', 'STORY_CHANGE', 'GET_CARD_1', 'GET_CARD_2', 'GET_CARD_3', 'GET_CARD_4'].map(name => [name, nothing])),
};

/** Actions that keep the position of the background. */
const fromThere = ['BLOOD', 'SHOW_LSJ', 'FIRE'];

/** Plays the actions of the prologue. A new action is a row in one of the tables above. */
export class PrefaceActions extends StepActions {
  declare protected readonly chapter: PrefaceChapter;

  override playAction(): void {
    const { chapter } = this;
    const { item, sceneBg: picture } = chapter;
    const { action, stopAction } = item!;
    if (action && chapter.hub.playChooseGoodsEffect(action)) return;
    if (action) {
      if (!fromThere.includes(action)) Object.assign(picture, sceneSize);
      this.play(action, { chapter, picture, step: item! });
    }
    if (isOn(stopAction)) Tween.clearAll(picture);
  }

  private play(action: string, stage: Stage): void {
    const { chapter } = this;
    if (action === 'EXIT_LSJ') return this.exitRoom();
    const waited = leadOn[action] ?? stay[action];
    if (!waited) {
      const act = beside[action];
      if (act) act(stage);
      else SceneEffect.showAction(stage.picture, action, stage.step);
      return;
    }
    const release = chapter.locks.take('action');
    waited(stage, () => {
      if (release() && leadOn[action]) chapter.goOn();
    });
  }

  // Returning to the room

  /**
   * Prepares the room and returns the function that lights it. Taps are blocked for a moment, since the player may still be tapping the
   * memory away.
   */
  private openRoom({ saveNode }: PrefaceItem): () => void {
    const { chapter } = this;
    const { panel_lsj, sceneBg, img_lsj, locks, hub } = chapter;
    const release = locks.take('anim');
    for (const node of [sceneBg, panel_lsj]) Tween.clearAll(node);
    Object.assign(panel_lsj, { visible: true, alpha: 0, y: 0 });
    if (saveNode === 2) {
      const red = ImageQuery.QueryImage('lishijie_blood');
      chapter.load(red, { done: () => (img_lsj.skin = red) }); // the room keeps its picture until this large one is loaded
    }
    return () => {
      darken(sceneBg);
      hub.showLsjItemLight(true);
      clock.once(LOOK, chapter, release);
    };
  }

  backToRoom(step: PrefaceItem): void {
    const { hub, letterbox, scene, panel_lsj } = this.chapter;
    const done = this.openRoom(step);
    hub.report(step.saveNode);
    letterbox.hide();
    scene.putOut(400);
    Tween.to<Node>(panel_lsj, { alpha: 1 }, 400, { done });
  }

  backToRoomInLight(step: PrefaceItem): void {
    const { letterbox, scene, panel_lsj } = this.chapter;
    const light = sheetOf('#ffffff');
    const arrive = this.openRoom(step);
    const white = (): void => {
      panel_lsj.alpha = 1;
      arrive();
      letterbox.hide();
      scene.putOut(0);
      Tween.to(light, { alpha: 0 }, 1000, { delay: 500, done: () => light.removeSelf() });
    };
    Tween.to(light, { alpha: 1 }, 500, { done: white });
  }

  /** Leaves the room for good, for the action "EXIT_LSJ". */
  exitRoom(): void {
    const { chapter } = this;
    const release = chapter.locks.take('action');
    const leave = (): void => {
      if (release()) chapter.hub.leave(500, () => chapter.playFile(NEXT));
    };
    LoadPrefaceEffect.Instance.init(FrameAnimUtil.getImgListEx(GLASS), '', leave);
  }

  /** Leaves the room through its door. The loading screen shows only if the next animation has not been loaded meanwhile. */
  openDoor(): void {
    const { chapter } = this;
    const glass = FrameAnimUtil.getImgListEx(GLASS);
    const enter = (): void => chapter.playFile(NEXT);
    chapter.hub.leave(500, () => {
      if (glass.every(({ url }) => loader.has(url))) enter();
      else LoadResource.Instance.init(glass, '', enter, '', enter);
    });
  }

  // Frame animations

  /** Plays the fire. It ends after its duration even if frames are missing. */
  burnDown(done: () => void): void {
    const { anim_fire, sceneBg, box_frame_particle, atmosphere, scene } = this.chapter;
    const frames = FrameAnimUtil.getCommonAnimRes('fire', 69, 227).filter((_frame, i) => i % 2 === 0);
    anim_fire.interval = 90;
    anim_fire.loadImages(frames).play(0, false);
    for (const layer of [sceneBg, box_frame_particle]) Tween.to<Node>(layer, { alpha: 0 }, 1500, { delay: 4900 });
    scene.putOut(1500, 2900);
    clock.once(frames.length * 90, anim_fire, () => {
      anim_fire.clear();
      atmosphere.stop();
      done();
    });
  }

  private get clouds() {
    return ['start', 'cycle', 'coda'].map(FrameAnimUtil.getImgList);
  }

  /** Lets clouds rise and drift. */
  playCloud(): void {
    const { anim_cloud } = this.chapter;
    const [start = [], cycle = []] = this.clouds;
    if (!start.length) return;
    anim_cloud.once('complete', this, () => anim_cloud.loadImages(cycle).play());
    anim_cloud.loadImages(start).play(0, false);
    anim_cloud.alpha = 0;
    Tween.to(anim_cloud, { alpha: 1 }, 300, { replace: true });
  }

  /** Plays the end of the cloud animation, removes the clouds and calls `done`. */
  stopCloud(done: () => void): void {
    const { anim_cloud } = this.chapter;
    const coda = this.clouds[2]!;
    const gone = (): void => void Tween.to(anim_cloud, { alpha: 0 }, 300, { replace: true, done: () => anim_cloud.clear() });
    anim_cloud.offAll('complete');
    if (!coda.length) {
      gone();
      return done();
    }
    anim_cloud.once('complete', this, () => {
      gone();
      done();
    });
    anim_cloud.interval = 25;
    anim_cloud.loadImages(coda).play(0, false);
  }

  override clear(): void {
    const { anim_cloud, anim_fire, anim_flower_fire } = this.chapter;
    for (const node of [anim_cloud, anim_fire, anim_flower_fire]) {
      Tween.clearAll(node);
      clock.clearAll(node);
      node.offAll('complete');
      node.clear();
    }
    for (const overlay of [PrefaceChapterDebris.Instance, LoadPrefaceEffect.Instance, LoadResource.Instance]) overlay.removeSelf();
    super.clear();
  }
}
