import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { chapterDeathTipsUI } from '../ui/chapterDeathTipsUI';

interface Answers {
  onSure: () => void;
  onCancel: () => void;
}

/** Fades nodes in one after the other, each with its delay. */
function reveal(nodes: readonly (readonly [node: Node, delay: number])[], done?: () => void): void {
  const [first, ...rest] = nodes;
  if (!first) return done?.();
  Tween.to(first[0], { alpha: 1 }, 1000, { delay: first[1], replace: true, done: () => reveal(rest, done) });
}

/** The screen of a dead end: shows a hint, and offers to return to the question that led there. */
export class ChapterDeathTips extends chapterDeathTipsUI {
  static get Instance(): ChapterDeathTips {
    return (ChapterDeathTips.mInstance ??= new ChapterDeathTips());
  }
  private static mInstance?: ChapterDeathTips;

  private answers: Answers | undefined = undefined;
  /** The music before the dead end. It plays again when the player returns to the question. */
  private music = '';
  private readonly words: readonly Node[] = [this.lbl_title_1, this.lbl_title_2, this.btn_sure, this.btn_cancel];

  constructor() {
    super('ChapterDeathTips');
    this.btn_sure.on('click', this, () => this.answer('onSure'));
    this.btn_cancel.on('click', this, () => this.answer('onCancel'));
  }

  /** `choiceKey` is the answer that led here. It selects the text. */
  init(onSure: () => void, onCancel: () => void, choiceKey: string, scenePicture: Image): void {
    this.answers = { onSure, onCancel };
    const { img_bg, lbl_title_1, lbl_title_2, btn_sure, btn_cancel } = this;
    for (const node of [this, img_bg, ...this.words]) node.alpha = 0;
    for (const button of [btn_sure, btn_cancel]) button.mouseEnabled = false;
    img_bg.skin = ImageQuery.QueryImage('death_tips_bg');
    lbl_title_1.text = StringUtil.UtilText(`death_tips_${choiceKey}`);
    stage.addChild(this);
    this.dream();
    Tween.to<ChapterDeathTips>(this, { alpha: 1 }, 1000, { replace: true, done: () => (scenePicture.alpha = 0) });
    const ask = () => {
      stage.pointers.taps.awaitPause(this);
      reveal([[btn_cancel, 0]]);
      reveal([[btn_sure, 0]], () => {
        for (const button of [btn_sure, btn_cancel]) button.mouseEnabled = undefined;
      });
    };
    reveal([[img_bg, 1000]]);
    reveal(
      [
        [lbl_title_1, 1000],
        [lbl_title_2, 1000],
      ],
      ask,
    );
  }

  private dream(): void {
    this.music = SoundManager.getMusicID();
    SoundManager.playSound('dream', { loops: 0 });
    this.changeMusic('dreams');
  }

  private changeMusic(id: string): void {
    SoundManager.musicVolumeFadeOut(() => {
      if (!id) return SoundManager.stopMusic();
      SoundManager.playMusic(id);
      SoundManager.musicVolumeFadeIn();
    });
  }

  private answer(which: keyof Answers): void {
    const call = this.answers?.[which];
    this.answers = undefined;
    if (!call) return;
    const isSure = which === 'onSure';
    SoundManager.soundVolumeFadeOut(['dream'], () => SoundManager.stopSound('dream'));
    if (isSure) this.changeMusic(this.music);
    else SoundManager.musicVolumeFadeOut();
    // The texts fade before the screen does, as they would cover a question that opens now.
    for (const node of this.words) Tween.to(node, { alpha: 0 }, 200, { replace: true });
    Tween.to<ChapterDeathTips>(this, { alpha: 0 }, isSure ? 800 : 1500, { replace: true, done: () => this.removeSelf() });
    call();
  }

  protected override clearData(): void {
    super.clearData();
    for (const node of [this.img_bg, ...this.words]) Tween.clearAll(node);
    if (this.answers) SoundManager.stopSound('dream'); // the screen was closed from outside
    this.answers = undefined;
    this.img_bg.skin = '';
  }
}
