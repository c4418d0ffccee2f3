import { tweenInTurn } from '../../core/screens/tweenInTurn';
import { isOn } from '../../core/dramas/DramaItem';
import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { Image } from '../../engine/Image';
import { Tween } from '../../engine/Tween';
import { alphas } from '../SceneEffect/camera';
import { putAbove, scenery, sceneSize } from '../SceneEffect/props';
import { ScenePicture } from '../ScenePicture';
import type { LockKind } from '../StoryLocks';
import type { PrefaceChapter } from './PrefaceChapter';
import type { PrefaceItem } from './PrefaceItem';

const FIRE = 'res/anim/fire_on_flower/fire_on_flower.atlas';
/** The picture with the burning flower. */
const BURNING = 'flower_5';

/**
 * The picture and the sound between two scenes, by the first word of the new scene's name: a turning page before "book_…", water over the
 * flower before "flower_…".
 */
const between: Readonly<Record<string, { sound: string; picture: (id: string) => string }>> = {
  book: { sound: 'fanshu', picture: () => 'shufanye' },
  flower: { sound: 'jiaoshui', picture: id => `${id}_1` },
};

/** The backgrounds of the prologue, with more transitions than other dramas. */
export class PrefaceScene extends ScenePicture {
  declare protected readonly chapter: PrefaceChapter;

  override isNew(scenePic: string | undefined): boolean {
    return Boolean(scenePic);
  }

  protected override get lockKind(): LockKind {
    const { blackMaskSwitch, blurEff } = this.chapter.item as PrefaceItem;
    return isOn(blackMaskSwitch) || isOn(blurEff) ? 'action' : super.lockKind;
  }

  /** Removes people only as the step says. */
  protected override leavePeople(): void {
    this.chapter.roles.clearRoleImg();
  }

  protected override enter(): void {
    const { chapter } = this;
    const item = chapter.item!;
    const kind = between[/^(book|flower)_/.exec(item.scenePic!)?.[1] ?? ''];
    this.burn(item);
    if (isOn(item.scenePicEff) && kind) this.turn(kind);
    else if (isOn(item.scenePicEff)) super.enter();
    else if (isOn(item.blackMaskSwitch)) this.showBlackMaskSwitch();
    else if (isOn(item.whiteMaskSwitch)) super.enter();
    else if (isOn(item.blurEff)) this.showBlurEff();
    else if (item.scenePic === 'huafang') this.showHuafang();
    else super.enter();
  }

  /** Changes the black bars together with the picture, while the stage is dark. */
  protected override loadChapterScene(): void {
    const { letterbox, item } = this.chapter;
    letterbox.follow(item!);
    super.loadChapterScene();
  }

  private get next(): Image {
    return scenery(this.pathOf(this.chapter.item!.scenePic!), { alpha: 0 });
  }

  /** Shows a picture in between, then the new scene. */
  private turn({ sound, picture }: (typeof between)[string]): void {
    const { sceneBg, item } = this.chapter;
    const id = item!.scenePic!;
    if (id !== BURNING) SoundManager.playSound(sound);
    const first = putAbove(sceneBg, scenery(ImageQuery.QueryImage(id === BURNING ? id : picture(id)), { alpha: 0 }));
    const second = putAbove(first, this.next);
    const stay = (): void => {
      this.showNow();
      for (const each of [first, second]) each.removeSelf();
      this.playChapter();
    };
    Tween.to(first, { alpha: 1 }, 400, { done: () => Tween.to(second, { alpha: 1 }, 1000, { done: stay }) });
  }

  /** Wipes a black cloth over the scene and off again, with its soft edge at the front and at the end. */
  private showBlackMaskSwitch(): void {
    const cloth = putAbove(this.chapter.sceneBg, new Image(ImageQuery.QueryImage('black_change')));
    const width = cloth.width || 2 * this.chapter.sceneBg.width;
    cloth.x = -width;
    const leave = (): void => {
      cloth.removeSelf();
      this.playChapter();
    };
    const turnRound = (): void => {
      this.showNow();
      Object.assign(cloth, { scaleX: -1, x: sceneSize.width });
      Tween.to(cloth, { x: width + sceneSize.width }, 1000, { ease: 'sineOut', delay: 200, done: leave });
    };
    Tween.to(cloth, { x: 0 }, 1000, { ease: 'sineOut', done: turnRound });
  }

  /** Fades the scene in like through blinking eyes. */
  private showBlurEff(): void {
    const next = putAbove(this.chapter.sceneBg, this.next);
    tweenInTurn(next, alphas([0.2, 600], [0.9, 800], [0.2, 600], [1, 1000]), () => {
      this.showNow();
      next.removeSelf();
      this.playChapter();
    });
  }

  /** Fades slowly to a dreamlike scene. Its step plays no action. */
  private showHuafang(): void {
    const { chapter } = this;
    const { sceneBg, atmosphere, letterbox, item } = chapter;
    const come = (): void => {
      this.showNow();
      atmosphere.showParticleInScreen();
      letterbox.follow(item!, true);
      Tween.from(sceneBg, { alpha: 0 }, 3000, { done: () => this.isThere() && chapter.playLine() });
    };
    Tween.to(sceneBg, { alpha: 0 }, 1500, { done: come });
  }

  private burn({ scenePic }: PrefaceItem): void {
    const { anim_flower_fire } = this.chapter;
    if (scenePic !== BURNING) return this.putOut(0);
    anim_flower_fire.interval = 100;
    anim_flower_fire.loadAtlas(FIRE).play();
    anim_flower_fire.alpha = 0;
    Tween.to(anim_flower_fire, { alpha: 1 }, 1000, { delay: 500, replace: true });
  }

  putOut(ms: number, delay = 0): void {
    const { anim_flower_fire } = this.chapter;
    Tween.to(anim_flower_fire, { alpha: 0 }, ms, { delay, replace: true, done: () => anim_flower_fire.clear() });
  }
}
