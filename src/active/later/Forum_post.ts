import { ActiveId } from '../../core/ids/ActiveId';
import { cover } from '../../core/screens/cover';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { forum_postUI } from './ui/forumUI';

const folder = 'active_new/forum/forum_post';

/** Writing a forum post about the cat: a title, a text, and one of three posters. */
export class Forum_post extends forum_postUI {
  /** Number of the poster in the last post, from 1 on. `Forum_reply` shows the same poster. */
  static m_nChooseIndex = 1;
  protected override readonly alwaysReportsExit = true;
  /** Number of the ticked poster; 0 before the player has ticked one. */
  private ticked = 0;

  override init({ callback, sceneBg }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.FORUM_POST });
    cover(this.img_bg_choose);
    this.setTexts();
    const { txt_title, txt_content, img_add, btn_issue, btn_sure } = this;
    txt_title.once('click', this, this.suggest, 'title');
    txt_content.on('click', this, this.suggest, 'content');
    this.img_title_choose.on('click', this, this.writeTitle);
    this.img_content_choose.on('click', this, this.writeContent);
    img_add.on('click', this, this.openPosters);
    this.ticks.forEach((tick, i) => tick.on('click', this, this.tick, i + 1));
    btn_sure.on('click', this, () => this.choosePoster((): void => this.changeSceneBg(sceneBg, `luntanliuyan_${this.ticked}`)));
    btn_issue.on('click', this, this.publish);
    this.pointAt(txt_title);
  }

  private get ticks() {
    return [this.btn_choose_1, this.btn_choose_2, this.btn_choose_3];
  }

  private setTexts(): void {
    const { UtilText } = StringUtil;
    this.txt_title.text = UtilText('forum_post_txt');
    this.txt_content.text = UtilText('forum_post_txt_content');
    this.txt_content_1.text = UtilText('forum_post_txt_content_1');
    this.lbl_title_choose.text = UtilText('forum_post_lbl_title_choose');
    this.lbl_content_choose_1.text = UtilText('forum_post_lbl_content_choose_1');
    this.btn_issue.label = UtilText('bun_issue');
    this.btn_sure.label = UtilText('btn_sure');
  }

  /** Shows the prepared title or text, which the player only has to tap. */
  private suggest(what: 'title' | 'content'): void {
    this.stopPointing();
    this.box_choose.visible = true;
    this.img_title_choose.visible = what === 'title';
    this.img_content_choose.visible = what === 'content';
  }

  private writeTitle(): void {
    this.box_choose.visible = false;
    this.txt_title.text = StringUtil.UtilText('forum_post_title');
    this.pointOn();
  }

  private writeContent(): void {
    this.box_choose.visible = false;
    this.txt_content.visible = false;
    this.txt_content_1.visible = true;
    this.pointOn();
  }

  /** Points at what the post still lacks: the text, the poster, or publishing. The title can be written at any time. */
  private pointOn(): void {
    const { txt_content, img_add, img_pic, btn_issue } = this;
    if (txt_content.visible) this.pointAt(txt_content);
    else this.pointAt(img_pic.visible ? btn_issue : img_add);
  }

  private openPosters(): void {
    if (!this.txt_content_1.visible) return;
    this.stopPointing();
    this.box_choose_haibao.visible = true;
  }

  private tick(poster: number): void {
    this.ticked = poster;
    this.ticks.forEach((tick, i) => (tick.index = i + 1 === poster ? 0 : 1));
  }

  private choosePoster(published: () => void): void {
    if (!this.ticked) return TipDialog.showTipDialogEx('choice_picture');
    Forum_post.m_nChooseIndex = this.ticked;
    this.img_pic.skin = `${folder}/haibao${this.ticked}.png`;
    this.img_pic.visible = true;
    this.box_choose_haibao.visible = false;
    published();
    this.pointOn();
  }

  private publish(): void {
    if (!this.img_pic.visible) return TipDialog.showTipDialogEx('forum_post_issue');
    this.finish(0);
    TipDialog.showTipDialogEx('post_sucess');
  }
}

export const rows: ActiveRows = {
  FORUM_POST: LaterScene.row(Forum_post, 'forum/forum_post', 'res/ani/active_new/forum/forum_reply.atlas', 'bg/bg_chat_content.jpg'),
};
