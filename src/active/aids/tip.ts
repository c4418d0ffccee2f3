import { TweentoManager } from '../../core/screens/TweentoManager';
import { UIUtil } from '../../core/screens/UIUtil';
import { LogUtil } from '../../core/util/LogUtil';
import { CommonParams } from '../../core/CommonParams';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { plateOf } from '../../drama/names';
import { promptUI } from '../ui/promptUI';

/** Who says the hint: the heroine, a hero or the narrator. */
const HEROINE = 1;
const HERO = 2;
const NARRATOR = 3;

/** Space above and below the text, together. */
const PADDING = 40;

/**
 * A hint in the frame of the story's dialogue. Hint texts have the form "text;speaker", and for a hero "text;2;his name". The next touch
 * anywhere closes the hint and still reaches what lies below.
 */
export class tip extends promptUI {
  static get Instance(): tip {
    return (tip.mInstance ??= new tip());
  }
  private static mInstance?: tip;

  constructor() {
    super('tip');
    this.on('undisplay', this, this.clearData);
  }

  static close(): void {
    if (tip.mInstance?.displayed) tip.mInstance.leave();
  }

  init(value: string, { isAbove = false } = {}): void {
    this.dreamText.text = this.nameText.text = '';
    this.img_name_bg.visible = false;
    this.alpha = 0;
    UIUtil.StageAddChild(this);
    Object.assign(this.dialogBg, isAbove ? { top: 0, bottom: NaN } : { top: NaN, bottom: 0 });
    Tween.to<Node>(this, { alpha: 1 }, 1000, { replace: true });
    stage.pointers.on('down', this, this.leave);
    const [text, kind, speaker = ''] = value.split(';');
    if (text === undefined || kind === undefined) return LogUtil.error(`The hint "${value}" does not say who speaks`);
    this.showSpeaker(Number(kind), speaker);
    this.dreamText.text = text;
    this.dialogBg.height = this.dreamText.textHeight + PADDING; // a low frame covers few things that the player may touch
    TweentoManager.play(this.dreamText, 'show_dialogBg');
  }

  private showSpeaker(kind: number, speaker: string): void {
    const { firstName, lastName } = CommonParams.userInfo;
    this.dialogBg.skin =
      { [HEROINE]: 'storyUI/dialogbg_1_1.png', [HERO]: 'storyUI/dialogbg_1_1.png', [NARRATOR]: 'storyUI/dialogbg_1_0.png' }[kind] ?? '';
    this.img_name_bg.visible = kind !== NARRATOR;
    const hero = kind === HERO ? plateOf(speaker) : 0;
    this.img_name_bg.skin = `storyUI/person_1_${hero > 4 ? 0 : hero}.png`;
    if (kind !== NARRATOR) this.nameText.text = kind === HERO ? speaker : firstName + lastName;
  }

  private leave(): void {
    stage.pointers.off('down', this, this.leave);
    Tween.to<Node>(this, { alpha: 0 }, 800, { replace: true, done: () => this.removeSelf() });
  }

  private clearData(): void {
    stage.pointers.off('down', this, this.leave);
    Tween.clearAll(this);
    Tween.clearAll(this.dreamText);
  }
}
