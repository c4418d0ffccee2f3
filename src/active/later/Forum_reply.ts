import { UserPlotData } from '../../common/plot/UserPlotData';
import { ActiveId } from '../../core/ids/ActiveId';
import { StringUtil } from '../../core/tables/StringUtil';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Thread } from '../aids/Thread';
import { LaterScene } from '../LaterScene';
import { Forum_post } from './Forum_post';
import { forum_replyUI } from './ui/forumUI';

const folder = 'active_new/forum/forum_reply';
/** Greatest height of the panel. */
const FULL = 562;
/** Numbers of visible replies at which the story continues for a while. */
const pauses: readonly number[] = [4, 8, 9, 14, 17];
/** Number of the reply that asks the heroine a question. */
const QUESTION = 9;

/** The heroine's two answers: the id for the server, and the pictures of the replies that follow. */
const answers = [
  { choice: '10010010010010011', lines: ['8_1_1', '8_1_3', '8_1_2'] },
  { choice: '10010010010010012', lines: ['8_2_1', '8_2_2', '8_2_3'] },
] as const;

/** The replies to the heroine's forum post. Each tap shows one more. */
export class Forum_reply extends forum_replyUI {
  protected override readonly alwaysReportsExit = true;
  private thread!: Thread;

  private get entries() {
    return Array.from({ length: 21 }, (_, i) => this[`img_${i + 1}` as 'img_1']);
  }

  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.FORUM_REPLY, box });
    this.img_1.skin = `${folder}/1_haibao_${Forum_post.m_nChooseIndex}.png`;
    this.lbl_choice_1.text = StringUtil.UtilText('forum_reply_lbl_choice_1');
    this.lbl_choice_2.text = StringUtil.UtilText('forum_reply_lbl_choice_2');
    this.thread = new Thread(this.panel_chat, this.entries, FULL);
    this.box_chat.on('click', this, this.showNext);
    this.img_reply.on('click', this, this.ask);
    [this.img_choice_1, this.img_choice_2].forEach((plate, i) => plate.on('click', this, this.answer, answers[i]!));
  }

  protected override resume(context: SceneContext): void {
    super.resume(context);
    if (this.thread.isOver) this.leave();
    else if (this.img_reply.visible) this.pointAt(this.img_reply);
  }

  private showNext(): void {
    if (this.thread.isOver) return this.pause();
    this.thread.next();
    const { shown } = this.thread;
    if (shown === QUESTION) {
      this.box_chat.mouseEnabled = false;
      this.img_reply.visible = true;
    }
    if (pauses.includes(shown)) this.pause();
  }

  private ask(): void {
    this.stopPointing();
    this.img_reply.visible = false;
    this.box_choice.visible = true;
  }

  private answer({ choice, lines }: (typeof answers)[number]): void {
    this.box_choice.visible = false;
    this.box_chat.mouseEnabled = true;
    [this.img_10, this.img_11, this.img_12].forEach((entry, i) => (entry.skin = `${folder}/${lines[i]}.png`));
    this.showNext();
    UserPlotData.addGoodFeel(choice);
  }

  private leave(): void {
    this.continueStory();
    this.finish();
  }
}

export const rows: ActiveRows = {
  FORUM_REPLY: LaterScene.pausingRow(
    Forum_reply,
    'forum/forum_reply',
    'res/ani/active_new/forum/forum_post.atlas',
    'bg/bg_chat_content.jpg',
  ),
};
