import { ActiveId } from '../../core/ids/ActiveId';
import { span } from '../../core/screens/cover';
import { StringUtil } from '../../core/tables/StringUtil';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { computer_contentUI, computer_iconUI, take_photoUI } from './ui/computer_contentUI';

const LOADING = 'Loading';

/** The browser icon in the corner of a computer screen, which is the story's picture. The icon can't be opened yet. */
class BrowserIcon extends computer_iconUI {
  override init({ callback, box }: SceneContext): void {
    span(this); // keeps the icon in the corner of the stage
    this.begin(callback, { box, fade: 0 });
    this.pause();
  }

  protected override resume(context: SceneContext): void {
    super.resume(context);
    this.pause();
  }
}

/** The browser of a computer. Its history shows a search from seven years ago. */
export class ComputerContent extends computer_contentUI {
  override init({ callback, sceneBg, box }: SceneContext): void {
    // removes the icon of `BrowserIcon`, as this scene has its own
    for (const child of [...box.children]) if (child !== this) child.removeSelf();
    this.begin(callback, { activeId: ActiveId.COMPUTERCONTENT });
    this.lbl_history_recording.text = StringUtil.UtilText('lbl_history_recording');
    this.img_brower_ex.once('click', this, () => {
      sceneBg.skin = '';
      this.openBrowser();
    });
    this.img_history.once('click', this, this.openHistory);
    this.img_content.once('click', this, this.load);
    this.pointAt(this.img_brower_ex);
  }

  private openBrowser(): void {
    this.stopPointing();
    this.img_brower_ex.visible = false;
    this.box_history.visible = true;
    clock.once(300, this, () => this.pointAt(this.img_history));
  }

  private openHistory(): void {
    clock.clearAll(this);
    this.stopPointing();
    this.fadeOut(this.box_history);
    this.fadeIn(this.box_content, {
      done: () => {
        this.img_content.mouseEnabled = true;
        this.pointAt(this.img_content);
      },
    });
  }

  private load(): void {
    const { img_content, lbl_mengban, box_loading } = this;
    img_content.mouseEnabled = false;
    this.stopPointing();
    const wait = (): void => this.fadeIn(box_loading, { ms: 100, done: () => clock.loop(100, this, this.type) });
    Tween.to<Node>(lbl_mengban, { alpha: 0.6 }, 100, { done: wait });
  }

  /** Writes the loading text letter by letter, then ends the scene. */
  private type(): void {
    const { lbl_loading } = this;
    if (lbl_loading.text === LOADING) this.finish(300);
    else lbl_loading.text = LOADING.slice(0, lbl_loading.text.length + 1);
  }
}

/** A photo on a phone that somebody has left behind. */
export class TakePhoto extends take_photoUI {
  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.TAKEPHOTO, box });
    stage.pointers.taps.awaitPause(this);
    this.btn_home.once('click', this, () => {
      this.continueStory();
      this.finish();
    });
  }
}

export const rows: ActiveRows = {
  COMPUTERCONTENT: LaterScene.row(BrowserIcon, 'chapter6_to_10/computer_content'),
  COMPUTERCONTENT_EX: LaterScene.row(ComputerContent, 'chapter6_to_10/computer_content'),
  TAKEPHOTO: LaterScene.row(TakePhoto, 'chapter6_to_10/take_photo'),
};
