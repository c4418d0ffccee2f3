import { StringUtil } from '../core/tables/StringUtil';
import { TimeUtil } from '../core/util/TimeUtil';
import { TAP_TOLERANCE, type Touch } from '../engine/Pointers';
import { Tween } from '../engine/Tween';
import { View } from '../engine/view';
import type { UserPhoneMessageInfoDTO } from '../net/answers/accompany';
import { avatarOf } from './avatarOf';
import { MessageAnswerType } from './messages';
import { INK } from './ui/parts/app';

/** Distance in pixels by which a notice can be pulled to the left. */
const MAX_PULL = 100;
/** Space at the left of a notice, because its entrance overshoots. */
const MARGIN = 40;

export const MISSED_CALL = 1;

const received: Readonly<Record<number, string>> = {
  [MessageAnswerType.MESSAGE_IMAGE]: 'quick_item_msg_pic',
  [MessageAnswerType.MESSAGE_GIFT]: 'quick_item_msg_gift',
  [MessageAnswerType.MESSAGE_VOICE]: 'quick_item_msg_voice',
};

/** A notice on the home screen. Pulled to the left, the notice uncovers a delete button. */
export class TipBox extends View('ui.phone.component.tip_boxUI', {
  width: 720,
  height: 130,
  mouseThrough: true,
  children: [
    {
      type: 'Image',
      name: 'box_delete',
      skin: 'phone/img_quick_delete.png',
      sizeGrid: '28',
      x: 544 + MARGIN,
      y: 4,
      width: 92,
      height: 114,
      visible: false,
      mouseEnabled: true,
      children: [{ type: 'Label', text: '删除', fontSize: 26, bold: true, centerX: 0, centerY: 0 }],
    },
    {
      type: 'Image',
      name: 'box_content',
      skin: 'phone/img_quick_bg.png',
      x: MARGIN,
      mouseEnabled: true,
      children: [
        { type: 'Image', name: 'img_avatar', x: 24, y: 18, width: 88, height: 88 },
        { type: 'Label', name: 'txt_name', fontSize: 27, bold: true, color: INK, x: 130, y: 24, width: 300, overflow: 'ellipsis' },
        { type: 'Label', name: 'txt_time', fontSize: 20, color: '#7d76ac', right: 36, y: 30 },
        { type: 'Label', name: 'txt_tip', fontSize: 24, x: 130, y: 66, width: 474, height: 34, overflow: 'ellipsis' },
      ],
    },
  ],
}) {
  private from: { x: number; y: number; pull: number } | undefined = undefined;
  private isPulled = false;

  constructor() {
    super();
    this.on('down', this, this.press);
    this.on('move', this, this.follow);
    for (const type of ['up', 'out']) this.on(type, this, this.release);
  }

  show(notice: UserPhoneMessageInfoDTO): void {
    Tween.clearAll(this.box_content);
    this.pull = 0;
    this.img_avatar.skin = avatarOf(notice);
    this.txt_name.text = notice.nickName;
    this.txt_time.text = TimeUtil.timestampFormat(notice.updatedAt);
    const isMissedCall = notice.messageKind === MISSED_CALL;
    this.txt_tip.color = isMissedCall ? '#f85f62' : INK;
    this.txt_tip.text = isMissedCall ? `未接来电(${notice.phoneNum})` : textOf(notice);
  }

  /** Slides the notice in. `position` is its place in the list, and delays the lower notices. */
  enter(position: number): void {
    const { x } = this;
    this.x = x - this.width;
    Tween.to<TipBox>(this, { x }, 300, { ease: 'backOut', delay: 100 * position, replace: true });
  }

  /** Distance by which the notice is pulled to the left. */
  private get pull(): number {
    return MARGIN - this.box_content.x;
  }
  private set pull(pull: number) {
    this.box_content.x = MARGIN - pull;
    this.showDelete();
  }

  /** Fades the delete button in while the notice is pulled. The button is hidden otherwise, since it would shine through the notice. */
  private showDelete(): void {
    this.box_delete.visible = this.pull > 0;
    this.box_delete.alpha = this.pull / MAX_PULL;
  }

  private press({ stageX, stageY }: Touch): void {
    this.isPulled = false;
    this.from = { ...this.globalToLocal({ x: stageX, y: stageY }), pull: this.pull };
  }

  /** Follows drags to the side. Drags up or down scroll the list of notices. */
  private follow(touch: Touch): void {
    if (!this.from) return;
    const { x, y } = this.globalToLocal({ x: touch.stageX, y: touch.stageY });
    const [way, along] = [this.from.x - x, Math.abs(this.from.y - y)];
    if (!this.isPulled) {
      if (Math.abs(way) < Math.max(TAP_TOLERANCE, along)) return;
      this.isPulled = true;
      touch.claim(this);
    }
    touch.stopPropagation();
    this.pull = Math.min(MAX_PULL, Math.max(0, this.from.pull + way));
  }

  private release({ type }: Touch): void {
    if (type === 'out' && this.isPulled) return; // the notice follows the finger even beyond its own edges
    this.from = undefined;
    if (!this.isPulled) return;
    this.isPulled = false;
    const x = MARGIN - (this.pull < MAX_PULL / 2 ? 0 : MAX_PULL);
    Tween.to(this.box_content, { x }, 100, { replace: true, update: () => this.showDelete() });
  }
}

function textOf({ answerType, answerMsg }: UserPhoneMessageInfoDTO): string {
  return answerType === MessageAnswerType.MESSAGE_TEXT ? answerMsg : StringUtil.UtilText(received[answerType] ?? 'quick_item_msg_unknown');
}

declare module '../engine/view' {
  interface Runtimes {
    'phone/TipBox': TipBox;
  }
}
