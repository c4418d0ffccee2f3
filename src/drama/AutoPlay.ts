import { SoundManager } from '../core/sound/SoundManager';
import { clock } from '../engine/Clock';
import { Department } from './Department';

/** Off, on, fast. A tap on the button brings the next one. */
const modes = [
  { skin: 'storyUI/auto.png', speed: 0 },
  { skin: 'storyUI/auto_0.png', speed: 1 },
  { skin: 'storyUI/auto_1.png', speed: 2 },
] as const;

/** How long a typed line stays, at normal speed; and in frames what stays after a tap, an empty line or a pause. */
const READING = 2000;
const REST = 100;

/** Reads on by itself, at two speeds. */
export class AutoPlay extends Department {
  isAutoPlay = false;
  /** It was on when something of its own began, and comes back with the next step. */
  m_bNeedAutoPlay = false;
  private m_nChooseAutoType: 1 | 2 = 1;

  override begin(): void {
    this.autoPlay(false);
  }

  override clear(): void {
    this.m_bNeedAutoPlay = false;
    this.m_nChooseAutoType = 1;
    this.autoPlay(false);
  }

  autoHandle(): void {
    const { speed } = modes[(this.mode + 1) % modes.length]!;
    this.m_nChooseAutoType = speed || this.m_nChooseAutoType;
    this.autoPlay(speed > 0);
    SoundManager.playCommonClick();
  }

  autoPlay(on: boolean): void {
    this.isAutoPlay = on;
    this.chapter.btn_auto_0.skin = modes[this.mode]!.skin;
    if (on) this.nextAfter({ frames: this.voiceTime ? 60 * this.voiceTime : REST });
    else this.chapter.stayHere();
  }

  /** A little scene begins. It is no reading, so she reads on by herself with the step behind it. */
  pause(): void {
    this.keep();
    this.autoPlay(false);
  }

  /** An effect begins, which the next step must not disturb. */
  keep(): void {
    this.m_bNeedAutoPlay ||= this.isAutoPlay;
  }

  /** What paused it is over. Says whether it was on. */
  resume(): boolean {
    const isNeeded = this.m_bNeedAutoPlay;
    this.m_bNeedAutoPlay = false;
    if (isNeeded) this.autoPlay(true);
    return isNeeded;
  }

  /** She has tapped the scene: from now on she reads at her own pace. */
  tapped(): void {
    this.m_bNeedAutoPlay = false;
    this.autoPlay(false);
  }

  /** The line has typed its last letter. */
  lineTyped(): void {
    if (this.isAutoPlay) this.nextAfter({ ms: this.voiceTime ? 1000 * this.voiceTime : READING / this.m_nChooseAutoType });
  }

  /** A tap has brought all of it, or it was empty. */
  lineCompleted(): void {
    if (this.isAutoPlay) this.autoPlay(true);
  }

  lineFadedIn(frames: number): void {
    if (this.isAutoPlay) this.nextAfter({ frames });
  }

  private get mode(): number {
    return this.isAutoPlay ? this.m_nChooseAutoType : 0;
  }

  /** Seconds that the voice of the line takes, as long as it speaks. */
  private get voiceTime(): number {
    return this.chapter.sounds.m_bPlayVoiceEnd ? 0 : (this.chapter.item?.voiceTime ?? 0);
  }

  private nextAfter(time: { ms: number } | { frames: number }): void {
    const { chapter } = this;
    if ('ms' in time) clock.once(time.ms, chapter, chapter.goOn);
    else clock.frameOnce(time.frames, chapter, chapter.goOn);
  }
}
