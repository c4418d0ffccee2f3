import { TweentoManager } from '../../core/screens/TweentoManager';
import { SoundManager } from '../../core/sound/SoundManager';
import type { Node } from '../../engine/Node';
import type { Touch } from '../../engine/Pointers';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { prefaceChapterPictureUI } from './ui/prefaceChapterPictureUI';

/** Four pictures on a wall. Tapping any of them continues the story. */
export class PrefaceChapterPicture extends prefaceChapterPictureUI {
  static get Instance(): PrefaceChapterPicture {
    return (PrefaceChapterPicture.mInstance ??= new PrefaceChapterPicture());
  }
  private static mInstance: PrefaceChapterPicture | undefined = undefined;

  private m_callBack: (() => void) | undefined = undefined;
  /** Number of the picture that the story is about. */
  m_nChooseIndex = 0;

  private readonly frames: readonly Node[] = [this.img_picture_1, this.img_picture_2, this.img_picture_3, this.img_picture_4];

  constructor() {
    super('PrefaceChapterPicture');
    this.main.on('click', this, this.choose);
  }

  init(onChosen: () => void, index: number): void {
    this.m_callBack = onChosen;
    this.m_nChooseIndex = index;
    stage.addChild(this);
    Tween.from<PrefaceChapterPicture>(this, { alpha: 0 }, 500);
    for (const frame of this.frames) TweentoManager.play(frame, 'preface_goods_show');
  }

  private choose({ target }: Touch): void {
    const { m_callBack } = this;
    this.m_callBack = undefined;
    if (!m_callBack) return;
    Tween.clearAll(target);
    target.alpha = 0;
    SoundManager.playSound('jinrujuqing');
    Tween.to<Node>(this, { alpha: 0, scale: 1.5 }, 500, { replace: true, done: () => this.removeSelf() });
    m_callBack();
  }

  protected override clearData(): void {
    super.clearData();
    this.frames.forEach(TweentoManager.clearAll);
    PrefaceChapterPicture.mInstance = undefined;
  }
}
