import { Action_prompt } from '../../active/aids/Action_prompt';
import { cover } from '../../core/screens/cover';
import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { PrefaceEffect } from './PrefaceEffect';
import { showWay } from './PrefaceEffect/touching';
import { prefaceChapterDebrisUI } from './ui/prefaceChapterDebrisUI';

/** The area in which pieces can be dragged. */
const area = [140, 0, 1280, 720] as const;

/** A puzzle of the prologue: three pieces of a broken mirror have to be put back. */
export class PrefaceChapterDebris extends prefaceChapterDebrisUI {
  static get Instance(): PrefaceChapterDebris {
    return (PrefaceChapterDebris.mInstance ??= new PrefaceChapterDebris());
  }
  private static mInstance: PrefaceChapterDebris | undefined = undefined;

  private m_callBack: (() => void) | undefined = undefined;
  /** The right place of each piece. */
  private readonly slots = new Map<Image, readonly [x: number, y: number]>([
    [this.img_1, [882, 228]],
    [this.img_2, [929, 455]],
    [this.img_3, [703, 522]],
  ]);

  constructor() {
    super('PrefaceChapterDebris');
    cover(this.main);
    for (const [piece, slot] of this.slots) {
      const settled = (): void => this.settle(piece, slot);
      PrefaceEffect.holdPiece(piece, { area, taken: () => (this.img_light.visible = false), settled });
    }
  }

  /** Sets the background to the whole mirror, which shows after the puzzle. */
  init(picture: Image, onDone: () => void): void {
    this.m_callBack = onDone;
    stage.addChild(this);
    for (const piece of this.slots.keys()) Tween.from(piece, { alpha: 0 }, 300);
    showWay(this.main);
    picture.skin = ImageQuery.QueryImage('debris_4');
  }

  private settle(piece: Image, [x, y]: readonly [number, number]): void {
    piece.pos(x, y);
    piece.mouseEnabled = false;
    SoundManager.playSound('pinhuxinjing');
    Action_prompt.Instance.closeLayer();
    const isWhole = [...this.slots.keys()].every(each => each.mouseEnabled === false);
    if (isWhole) clock.once(1000, this, this.finish);
  }

  private finish(): void {
    const { m_callBack } = this;
    this.removeSelf();
    m_callBack?.();
  }

  /** Resets the puzzle by creating a new instance next time. */
  protected override clearData(): void {
    super.clearData();
    for (const piece of this.slots.keys()) Tween.clearAll(piece);
    PrefaceChapterDebris.mInstance = undefined;
  }
}
