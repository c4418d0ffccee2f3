/*
 * Runs a video call as a chain of callbacks: the call's data arrives, then the list of its parts,
 * then the recordings, and the hero's first part plays. When a part ends, the parts that name it
 * in `lastSelectId` become the replies, and the one the player picks is itself the next part to
 * play. One instance serves call after call, so `clearData` resets what a call leaves behind,
 * while `opening`, `currVideoInfo` and `began` let late callbacks see whether they still count.
 */
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import type { Figure } from '../core/figures/Skeletons';
import { UIUtil } from '../core/screens/UIUtil';
import { VoicePlayer } from '../core/sound/VoicePlayer';
import { ImageQuery } from '../core/tables/ImageQuery';
import { SpineQuery } from '../core/tables/SpineQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { undisturbed } from '../core/undisturbed';
import { TimeUtil } from '../core/util/TimeUtil';
import type { Channel } from '../engine/Channel';
import { clock } from '../engine/Clock';
import { sound } from '../engine/Sound';
import type { VideoInfoDTO, VideoSelectionDTO } from '../net/answers/accompany';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { hangsOver, levelsOf, subtitlesOf, type Subtitles } from './CallRules';
import { Handset } from './base/Handset';
import { PhoneCallOrigin } from './PhoneCallOrigin';
import { callingUI, SECOND_REPLY } from './ui/callingUI';

export interface CallOptions {
  /** The picture behind the hero, if it is known before the server's answer. */
  scenePic?: string;
  /** Whether the player calls back after a missed call. */
  isReturn?: boolean;
}

const CONNECTING = '接通中...';
/** Minutes after which the player is told that the call has lasted long. */
const LONG_CALL = 59;
/** Longest wait for the next recording, in milliseconds. */
const PATIENCE = 15_000;

/** The hero's animation while he listens. */
const LISTENING = 'talk_2';
/** Position of the hero's figure on the phone. */
const PLACE = { x: 360, y: 321 };

/** Characters in a line of the hero's subtitles, and in a line of the player's replies. */
const [HERO_LINE, PLAYER_LINE] = [18, 14];

/** A video call with a hero. The player's replies decide what he says next. */
export class CallingUI extends callingUI {
  static get Instance(): CallingUI {
    return (this.mInstance ??= new CallingUI());
  }
  private static mInstance?: CallingUI;

  /** A new object for each call. Late answers for an earlier call are dropped. */
  private opening = {};
  private mVideoId = 0;
  private mPersonId = 0;
  private mCallFrom = '';
  private currVideoInfo: readonly VideoSelectionDTO[] = [];
  /** Number of replies that the player has given. */
  private playCountRecord = 0;
  /**
   * The replies on offer, in the order of the bubbles. Empty while the hero speaks, so a click
   * then finds nothing to choose.
   */
  private choices: readonly VideoSelectionDTO[] = [];
  private figure: Figure | undefined = undefined;
  private mRoleEmoji = '';
  /**
   * When the first recording started, in milliseconds. 0 means that the talk has not begun, which
   * `begin` relies on to run once.
   */
  private began = 0;

  private readonly replies = [
    { row: this.box_reply_1, bubble: this.reply_bg_1, label: this.lbl_reply_text_1 },
    { row: this.box_reply_2, bubble: this.reply_bg_2, label: this.lbl_reply_text_2 },
  ] as const;

  constructor() {
    super('CallingUI');
    undisturbed(this);
    this.btn_cancel.on('click', this, this.hangUp);
    for (const [place, { bubble }] of this.replies.entries()) bubble.on('click', this, () => this.choose(this.choices[place]));
  }

  show(videoId: number, personId: number, callFrom: string, { scenePic = '', isReturn = false }: CallOptions = {}): void {
    // The new `opening` must be set before the requests below, as they refer to it through
    // `asked`.
    Object.assign(this, { opening: {}, mVideoId: videoId, mPersonId: personId, mCallFrom: callFrom });
    this.enter();
    // Holds for the length of the call; `clearData` sets it back.
    sound.pausesWhenHidden = false;
    this.lbl_time.text = CONNECTING;
    if (!videoId) return TipDialog.showVerticalTipDialog(StringUtil.UtilText('res_config_error'));
    this.calling_bg.appear();
    this.showPlace(scenePic);
    if (isReturn) NetDao.doVideoCallReturn({ personId, videoId }, { ...this.asked, fail: this.leaveIfRefused });
    NetDao.queryVideoInfo({ videoId }, { ...this.asked, success: this.heroCame });
  }

  /**
   * Shared by the requests of a call. Methods such as `heroCame` are handed over unbound, so they
   * depend on `owner` for their `this`.
   */
  private get asked() {
    return { owner: this, about: () => this.opening };
  }

  // The hero and the background

  /** Shows a background, unless the call has one already. */
  private showPlace(scenePic: string): void {
    if (!scenePic || this.calling_bg.skin) return;
    this.calling_bg.skin = ImageQuery.QueryImage(scenePic);
    Handset.Instance.keep(this.calling_bg.skin);
  }

  private heroCame({ scenePic, roleImg, roleEmoji, scaleX, scaleY }: VideoInfoDTO): void {
    this.showPlace(scenePic);
    const { opening } = this;
    const stand = (figure: Figure) => {
      // The figure loads on its own time. If the screen has closed or another call has started by
      // then, nothing else holds the figure, so it is destroyed here.
      if (!this.displayed || opening !== this.opening) return figure.destroy();
      this.figure = this.role_container.addChild(figure);
      // A scale of 0 or none counts as 0.3, which gives 0.375; a scale of 0.4 gives 0.5.
      Object.assign(figure, { ...PLACE, scaleX: 1.25 * (scaleX || 0.3), scaleY: 1.25 * (scaleY || 0.3) });
      this.mRoleEmoji = roleEmoji;
      // The first part may be playing already when the figure arrives, so the animation is chosen
      // anew. `mRoleEmoji` has to be set before this.
      this.move();
    };
    const path = SpineQuery.QuerySpine(roleImg);
    if (path) UIUtil.createAsynSkeleton(path, stand);
    NetDao.queryVideoSelectionInfo({ videoId: this.mVideoId }, { ...this.asked, success: this.loadVoices });
  }

  private loadVoices(parts: readonly VideoSelectionDTO[]): void {
    if (!parts.length) return;
    this.currVideoInfo = parts;
    // Can be called by `done` as well as by `late`, so `began` lets only the first one through.
    // The comparison of `parts` drops a load that belongs to an earlier call, since `clearData`
    // puts a new list in place.
    const begin = () => {
      if (!this.displayed || this.began || parts !== this.currVideoInfo) return;
      this.began = Date.now();
      this.lbl_time.text = '';
      clock.loop(1000, this, this.showDuration);
      this.play(parts.find(({ selectId }) => selectId === `${this.mVideoId}`));
    };
    const files = [...new Set(parts.map(part => this.voiceOf(part)))];
    const progress = (share: number) => {
      // Once the talk has begun, this label shows the duration and must not be emptied.
      if (share >= 0.99 && !this.began) this.lbl_time.text = '';
    };
    this.load(files, { progress, done: begin, silence: PATIENCE, late: begin });
  }

  private voiceOf({ selectId }: VideoSelectionDTO): string {
    return `res/phone/assets/${this.mVideoId}/video_${selectId}.wav`;
  }

  // Lines and replies

  private play(part: VideoSelectionDTO | undefined): void {
    if (!part) return TipDialog.showVerticalTipDialog(StringUtil.UtilText('call_phone_error'));
    const subtitles = subtitlesOf(part);
    // Takes the former replies away before the hero speaks, so that one reply can't be chosen
    // twice.
    this.offer([]);
    const done = () => {
      this.caption(subtitles, Infinity);
      this.partEnded(part);
    };
    // `length` is in seconds and `reading` takes milliseconds: 12.5 becomes 12500.
    const voice = VoicePlayer.play(this.voiceOf(part), { owner: this, reading: subtitles.length * 1000, done });
    clock.frameLoop(1, this, this.follow, voice, subtitles);
    this.move();
  }

  /**
   * Takes the presence of the `follow` loop as the sign that the hero speaks. Callers therefore
   * start or clear that loop first and call this afterwards.
   */
  private move(): void {
    const speaks = clock.has(this, this.follow);
    UIUtil.play_sk(this.figure, (speaks && this.mRoleEmoji) || LISTENING);
  }

  private follow(voice: Channel, subtitles: Subtitles): void {
    if (!voice.isOver) this.caption(subtitles, voice.position);
  }

  /** Shows the subtitle for a time in seconds. The last subtitle stays until the next one begins. */
  private caption({ lines }: Subtitles, seconds: number): void {
    // Relies on the lines being sorted by start. With starts at 0, 3 and 7, second 5 finds the
    // line at 3, and `Infinity` the one at 7. Before the first start nothing is found, and the box
    // stays as it was.
    const text = lines.findLast(({ at }) => at <= seconds)?.text;
    if (text === undefined) return;
    this.box_dialog.visible = true;
    this.lbl_dialog.width = hangsOver(text, HERO_LINE) ? 472 : 448;
    this.lbl_dialog.text = text;
  }

  /**
   * Without following parts the call hangs up by itself, provided the player has replied at least
   * once. If not, the list has nothing after the hero's first part, and an error is shown instead.
   */
  private partEnded({ selectId }: VideoSelectionDTO): void {
    clock.clear(this, this.follow);
    const next = this.currVideoInfo.filter(({ lastSelectId }) => lastSelectId === selectId);
    this.move();
    if (next.length) this.offer(next);
    else if (this.playCountRecord) this.hangUp();
    else TipDialog.showVerticalTipDialog(StringUtil.UtilText('call_phone_error'));
  }

  private offer(choices: readonly VideoSelectionDTO[]): void {
    this.choices = choices;
    for (const [place, { row, bubble, label }] of this.replies.entries()) {
      const text = choices[place]?.selectTitle ?? '';
      row.visible = place < choices.length;
      label.width = hangsOver(text, PLAYER_LINE) ? 384 : 360;
      label.text = text;
      // A text 20 high gets the minimum of 50, one 60 high gets 85.
      bubble.height = Math.max(50, label.textHeight + 25);
    }
    // Half of what each bubble is higher than its row, or 0 if it fits. A bubble of 90 in a row of
    // 50 gives 20.
    const [first, second] = this.replies.map(({ bubble, row }) => Math.max(0, bubble.height - row.height) / 2) as [number, number];
    // Only a second bubble that outgrows its row moves the row up. With halves of 20 and 10 it
    // moves by 30; with 20 and 0 it stays at `SECOND_REPLY`.
    this.box_reply_2.bottom = SECOND_REPLY + (second && second + first); // long replies need more space between them
  }

  /**
   * The chosen part holds both the player's words, in `selectTitle`, and the recording that
   * answers them. The server is told, but the recording doesn't wait for it.
   */
  private choose(part: VideoSelectionDTO | undefined): void {
    if (!part) return;
    this.playCountRecord++;
    NetDao.chooseVideoSelection(part);
    this.play(part);
  }

  private showDuration(): void {
    const seconds = (Date.now() - this.began) / 1000;
    // The limit is 59 * 60 = 3540 seconds; from then on the advice to rest replaces the time.
    this.lbl_time.text = seconds < LONG_CALL * 60 ? TimeUtil.GetTimeStrEx(seconds) : '时间很长了，该休息了~';
  }

  // Hanging up

  private hangUp(): void {
    const { mVideoId: videoId, currVideoInfo: parts } = this;
    if (!videoId) return this.leave();
    // The hero's first part counts besides one part for each reply. With three levels, two replies
    // are enough: 2 + 1 >= 3. Hanging up after one reply reports 0.
    const isHeard = parts.length > 0 && this.playCountRecord + 1 >= levelsOf(parts);
    const success = () => {
      TipDialog.showVerticalTipDialog(StringUtil.UtilText('call_phone_finish'));
      this.leave();
    };
    const finishState = isHeard ? 1 : 0;
    NetDao.doVideoAnswerPhone({ videoId, finishState }, { ...this.asked, showLoading: true, success, fail: this.leaveIfRefused });
  }

  /** Leaves the call if the server has refused the request. After a network failure the player can try again. */
  private leaveIfRefused(why: Failure): void {
    if (isRefusal(why)) this.leave();
  }

  /**
   * The first two origins lead to another form. The third refreshes its list and then closes this
   * screen, as any other origin does.
   */
  private leave(): void {
    EventManager.SendEvent(EventName.LOOP_PHONE_NOTIFY);
    switch (this.mCallFrom) {
      case PhoneCallOrigin.PHONE_FROM_NOTICE:
        return this.turnTo(FormID.PHONE_PARTNER);
      case PhoneCallOrigin.PHONE_FROM_SELF:
        return this.turnTo(FormID.PHONE_TEL, true, undefined, this.mPersonId);
      case PhoneCallOrigin.PHONE_FROM_PHONE_MORE:
        EventManager.SendEvent(EventName.REFRESH_PHONE_MORE);
    }
    this.close();
  }

  /**
   * The background must be emptied because `showPlace` keeps one that is there, and the next call
   * would show the old place. `skId` is read before the figure is destroyed.
   */
  protected override clearData(): void {
    super.clearData();
    sound.pausesWhenHidden = true;
    if (this.figure) UIUtil.clearTemplet(this.figure.skId);
    this.figure?.destroy();
    this.figure = undefined;
    this.mRoleEmoji = '';
    this.currVideoInfo = [];
    this.playCountRecord = this.began = 0;
    this.offer([]);
    this.lbl_time.text = this.lbl_dialog.text = '';
    this.box_dialog.visible = false;
    this.calling_bg.skin = '';
  }
}
