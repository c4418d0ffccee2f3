import { ActiveId } from '../../core/ids/ActiveId';
import { StringUtil } from '../../core/tables/StringUtil';
import { clock } from '../../engine/Clock';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Thread } from '../aids/Thread';
import { LaterScene } from '../LaterScene';
import { email_replyUI } from './ui/email_replyUI';

const FADE = 1000;
/** Height of the panel once it scrolls, and the height up to which it grows with the mails. */
const [FULL, MOST] = [488, 528];

/** The heroine sends a mail, gets an answer, and a longer exchange follows. The story continues between these three parts. */
export class EmailReply extends email_replyUI {
  private thread: Thread | undefined = undefined;

  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.EMAILREPLY, fade: FADE, box });
    const { phone_title, img_mail, img_click, get_message, content } = this;
    phone_title.text = StringUtil.UtilText('youjian');
    this.fadeIn(img_mail, { ms: FADE, done: () => (img_click.visible = true) });
    img_click.once('click', this, () => {
      img_click.visible = false;
      this.pause();
    });
    get_message.once('click', this, this.open);
    content.on('click', this, this.showNext);
  }

  /** Continues the scene after the story: the first time with the arrival of the answer, the second time with the rest of the mails. */
  protected override resume(context: SceneContext): void {
    super.resume(context);
    if (this.thread) return;
    clock.once(FADE, this, () => (this.get_message.visible = true));
    this.pointAt(this.get_message);
  }

  private open(): void {
    this.stopPointing();
    for (const gone of [this.img_mail, this.get_message]) gone.visible = false;
    this.content.visible = true;
    this.phone_title.text = StringUtil.UtilText('yintaorouwanzi');
    const { a1, a2, a3, a4, a5, a6, a7 } = this;
    this.thread = new Thread(this.panel_mail, [a1, a2, a3, a4, a5, a6, a7], FULL, MOST);
    this.pause();
  }

  private showNext(): void {
    if (!this.thread!.isOver) return this.thread!.next();
    this.continueStory();
    this.finish(FADE);
  }
}

export const rows: ActiveRows = { EMAILREPLY: LaterScene.pausingRow(EmailReply, 'email_reply', 'bg/bg_chat_content.jpg') };
