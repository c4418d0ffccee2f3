import { captionAt, lengthOf, readCaptions, type Caption } from '../common/captions';
import { MouseEffectLayer } from '../common/MouseEffectLayer';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { cover } from '../core/screens/cover';
import { openForm } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { undisturbed } from '../core/undisturbed';
import { TimeUtil } from '../core/util/TimeUtil';
import { RewardState } from '../core/ids/RewardState';
import type { Channel } from '../engine/Channel';
import { clock, STEP } from '../engine/Clock';
import { Tween } from '../engine/Tween';
import type { ConfigDatingDreamDTO } from '../net/answers/dates';
import { claimDream } from './claimDream';
import { framesOf, voiceOf } from './dreamFiles';
import { dreamLand_poltUI } from './ui/dreamLand_poltUI';

/** Heights of the progress bar: empty and full. */
const [EMPTY, FULL] = [1, 541];
/** Y position of a caption, and the distance over which captions move in and out. */
const [CAPTION_Y, CAPTION_MOVE] = [642, 51];
const CAPTION_TIME = 300;
const DISC_TURN = 20_000;

/**
 * Plays a recording of the hero, with captions, a turning disc and the remaining time. Captions, progress bar and time follow the position
 * of the recording. A tap pauses the whole game until the next tap.
 */
export class Dreamland_Polt extends dreamLand_poltUI {
  static get Instance(): Dreamland_Polt {
    return (this.mInstance ??= new Dreamland_Polt());
  }
  private static mInstance?: Dreamland_Polt;

  private dream: ConfigDatingDreamDTO | undefined = undefined;
  private captions: readonly Caption[] = [];
  private voice: Channel | undefined = undefined;
  /** Milliseconds since the start of the recording. */
  private time = 0;
  /** Seconds until the captions end. */
  private secondsLeft = Infinity;
  /** Index of the current caption. */
  private current = -1;

  constructor() {
    super('Dreamland_Polt');
    undisturbed(this);
    cover(this.box);
    this.listen(EventName.onPause, () => this.voiceController(true));
    this.listen(EventName.onResume, () => this.voiceController(false));
    this.lbl_pause.on('click', this, this.pauseClickHandle);
    this.btn_jump.on('click', this, this.btnJumpClickHandle);
  }

  init(captions: string, dream: ConfigDatingDreamDTO): void {
    const { personId, dreamId, isReward } = dream;
    this.dream = dream;
    this.enter();
    this.lbl_title.text = StringUtil.UtilText(`dreamLand_${personId}_${dreamId}`);
    this.btn_jump.visible = isReward === RewardState.DUE;
    this.img_cd_bg.skin = `selectCG/dreamLand/dreamLand_polt/cd_bg_${personId}.png`;
    this.img_cd.skin = `selectCG/dreamLand/dreamLand_polt/cd_${personId}.png`;
    this.anim_music.loadImages(framesOf(personId)).play();
    this.playCDEffect();
    this.initVioceData(readCaptions(captions));
  }

  private initVioceData(captions: readonly Caption[] | undefined): void {
    const unheard = captions && lengthOf(captions) / 1000;
    this.voice = SoundManager.playMusic(voiceOf(this.dream!), { loops: 1, passing: true, unheard });
    if (this.voice) this.voice.volume = SoundManager.getVoiceVolume();
    if (!captions) return;
    this.captions = captions;
    clock.frameLoop(1, this, this.follow);
    this.follow();
  }

  private playCDEffect(): void {
    this.img_cd.rotation = 0;
    Tween.to(this.img_cd, { rotation: 359 }, DISC_TURN, { done: () => this.playCDEffect() });
  }

  /** Updates progress bar, caption and time. If the recording can't be heard, or ends before the captions, the time goes on without it. */
  private follow(): void {
    const { voice, captions, secondsLeft: before } = this;
    const total = lengthOf(captions);
    this.time = voice?.isOver === false ? Math.max(this.time, 1000 * voice.position) : this.time + STEP;
    this.img_pro_main.height = total ? Math.min(FULL, EMPTY + ((FULL - EMPTY) * this.time) / total) : FULL;
    this.showPoltContent(captionAt(captions, this.time));
    const seconds = Math.floor(this.time / 1000);
    this.secondsLeft = total / 1000 + 1 - seconds;
    this.lbl_time.text = TimeUtil.GetTimeStrEx(seconds && this.secondsLeft);
    if (total && before > 1 && this.secondsLeft <= 1) this.getReward();
    if (seconds && this.secondsLeft <= 0) clock.clear(this, this.follow);
  }

  /** Moves a caption up into its place, and the previous caption out. */
  private showPoltContent(index: number): void {
    if (index === this.current) return;
    this.current = index;
    const [next, last] = index % 2 ? [this.subtitle_ex, this.subtitle] : [this.subtitle, this.subtitle_ex];
    next.text = this.captions[index]!.txt;
    Object.assign(next, { y: CAPTION_Y + CAPTION_MOVE, alpha: 0 });
    Tween.to(next, { y: CAPTION_Y, alpha: 1 }, CAPTION_TIME, { replace: true });
    Tween.to(last, { y: CAPTION_Y - CAPTION_MOVE, alpha: 0 }, CAPTION_TIME, { replace: true });
  }

  /** Pauses or resumes the recording and the whole game. */
  private voiceController(pauses: boolean): void {
    clock.scale = pauses ? 0 : 1;
    if (pauses) this.voice?.pause();
    else this.voice?.resume();
    this.img_pause.visible = !pauses;
    this.img_play.visible = this.img_grey.visible = pauses;
    if (pauses) MouseEffectLayer.Instance.removeAll();
  }

  private pauseClickHandle(): void {
    this.voiceController(clock.scale > 0);
    SoundManager.playCommonClick(); // played here, since taps make no sound during a recording
  }

  /** Stops the recording and claims the reward. The screen stays open. */
  private btnJumpClickHandle(): void {
    this.stopRecording();
    this.lbl_pause.visible = false;
    this.getReward();
    this.voiceController(false);
    this.img_pro_main.height = FULL;
  }

  private stopRecording(): void {
    clock.clear(this, this.follow);
    this.voice?.stop();
    this.voice = undefined;
    this.lbl_time.text = '00:00';
    for (const caption of [this.subtitle, this.subtitle_ex]) {
      Tween.clearAll(caption);
      caption.text = '';
    }
    Tween.clearAll(this.img_cd);
  }

  /** Claims the reward. After a failed request the reward can be claimed again. */
  private getReward(): void {
    const { dream } = this;
    if (dream?.isReward !== RewardState.DUE) return;
    dream.isReward = RewardState.CLAIMED;
    claimDream(dream, { isOpen: () => dream === this.dream, fail: () => (dream.isReward = RewardState.DUE) });
  }

  protected override btnBackHandle(): void {
    SoundManager.playCommonClick();
    this.voice?.stop(); // a paused recording would go on for a moment
    this.voiceController(false);
    openForm(FormID.DREAMLAND);
    this.exitForm();
  }

  protected override clearData(): void {
    super.clearData();
    this.stopRecording();
    this.voiceController(false);
    this.anim_music.clear();
    this.img_pro_main.height = EMPTY;
    this.lbl_pause.visible = true;
    this.dream = undefined;
    this.captions = [];
    this.time = 0;
    this.secondsLeft = Infinity;
    this.current = -1;
    SoundManager.playHaoganMusic();
    EventManager.SendEvent(EventName.SHOW_PHONE_NOTIFY);
  }
}
