import { GameUtil } from '../core/GameUtil';
import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { Tween } from '../engine/Tween';
import type { ConfigDatingSecretDTO } from '../net/answers/dates';
import { maleDiary_contentUI } from './ui/maleDiary_contentUI';

const PER_PAGE = 2;
const FADE = 500;

/** An entry of the hero's diary, with two paragraphs to a page. */
export class MaleDiartContent extends maleDiary_contentUI {
  static get Instance(): MaleDiartContent {
    return (this.mInstance ??= new MaleDiartContent());
  }
  private static mInstance?: MaleDiartContent;

  private paragraphs: readonly string[] = [];
  /** Index of the current page. */
  private page = 0;

  constructor() {
    super('MaleDiartContent');
    this.left_arrow.on('click', this, this.turn, -1);
    this.right_arrow.on('click', this, this.turn, 1);
  }

  init(secret: ConfigDatingSecretDTO | undefined): void {
    if (!secret) return;
    const { personId, secretId } = secret;
    this.title_text.text = StringUtil.UtilText(`dairy_title_${personId}_${secretId}`);
    this.paragraphs = StringUtil.UtilTexts(`dairy_content_${personId}_${secretId}_`);
    this.page = 0;
    this.showPage();
    this.enter();
  }

  private turn(by: number): void {
    this.page += by;
    this.showPage();
  }

  /** Shows the current page. The first page begins with the title. */
  private showPage(): void {
    const { page, paragraphs, content_1, content_1_ex, content_2 } = this;
    const isFirst = page === 0;
    this.title_text.visible = content_1.visible = isFirst;
    content_1_ex.visible = !isFirst;
    this.left_arrow.visible = !isFirst;
    this.right_arrow.visible = PER_PAGE * (page + 1) < paragraphs.length;
    const [left, right] = [0, 1].map(i => GameUtil.nameReplaceHandler(paragraphs[PER_PAGE * page + i] ?? ''));
    content_1.text = content_1_ex.text = left!;
    content_2.text = right!;
    for (const text of [content_1, content_1_ex, content_2]) {
      text.alpha = 0;
      Tween.to(text, { alpha: 1 }, FADE, { replace: true });
    }
  }

  protected override btnBackHandle(): void {
    openForm(FormID.MALEDIARY);
    this.exitForm();
  }

  protected override clearData(): void {
    super.clearData();
    for (const text of [this.content_1, this.content_1_ex, this.content_2]) Tween.clearAll(text);
  }
}
