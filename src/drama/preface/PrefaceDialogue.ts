import { isOn, type DramaItem } from '../../core/dramas/DramaItem';
import { TweentoManager } from '../../core/screens/TweentoManager';
import type { Label } from '../../engine/Label';
import { Tween } from '../../engine/Tween';
import { Dialogue } from '../Dialogue';
import { fillNames } from '../names';
import type { PrefaceChapter } from './PrefaceChapter';
import type { PrefaceItem } from './PrefaceItem';

/** Milliseconds before a line that appears by itself. `pauses` has the shorter ones, by the index of the step. */
const PAUSE = 2000;
const pauses: Readonly<Record<number, number>> = { 0: 1000, 6: 500 };
/** Milliseconds in which the previous line fades out, at the beginning of the pause. */
const FADE = 500;

const isSlow = (item: PrefaceItem | undefined): boolean => item?.preface_end === 1;

/** The dialogue of the prologue: without the heroine's portrait, and with captions below the scene. */
export class PrefaceDialogue extends Dialogue {
  declare protected readonly chapter: PrefaceChapter;

  override showDialog(): void {
    this.chapter.item!.roleFace = '';
    super.showDialog();
  }

  protected override showDialogText(item: PrefaceItem): void {
    const { text_buttom, dreamText, nameText } = this.chapter;
    if (item.dialogNoFrame !== 2) {
      text_buttom.text = '';
      super.showDialogText(item);
      dreamText.color = nameText.color = '#ffffff';
      return;
    }
    this.stopTyping();
    item.dialogText = fillNames(item.dialogText ?? '', this.chapter.names);
    this.showCaption(text_buttom, item, item.roleID?.includes('[%NICK%]') ? '#fff88d' : '#ffffff');
  }

  protected override showAllText(item: DramaItem): void {
    this.showCaption(this.dialogNoFrame!.vDialog, item, '#ffffff');
  }

  private showCaption(line: Label, item: PrefaceItem, color: string): void {
    this.isDialogCanTouch = false;
    this.length = 0;
    const show = (delay = 0): void => {
      Object.assign(line, { alpha: 0, text: item.dialogText, color });
      TweentoManager.play(line, isSlow(item) ? 'show_dialogBg_preface' : 'show_dialogBg', () => this.lineFadedIn(), { delay });
    };
    Tween.clearAll(line);
    if (!isOn(item.autoPlay) && item.action !== 'OLD_TV') return show();
    const pause = pauses[this.chapter.dialogIndex] ?? PAUSE;
    Tween.to(line, { alpha: 0 }, FADE, { done: () => show(pause - FADE) });
  }

  override close(closed?: () => void): void {
    const { text_buttom, item } = this.chapter;
    const chain = isSlow(item) ? 'hide_dialogBg_preface' : 'hide_dialogBg';
    const gone = (): void => {
      text_buttom.text = '';
      closed?.();
    };
    super.close(undefined, chain);
    TweentoManager.play(text_buttom, chain, gone, { replace: true });
  }

  override clear(): void {
    Tween.clearAll(this.chapter.text_buttom);
    super.clear();
  }
}
