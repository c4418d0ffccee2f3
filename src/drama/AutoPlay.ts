import { SoundManager } from '../core/sound/SoundManager';
import { clock } from '../engine/Clock';
import { DramaPart } from './DramaPart';

/** The modes off, normal and fast. The button switches to the next one. */
const modes = [
  { skin: 'storyUI/auto.png', speed: 0 },
  { skin: 'storyUI/auto_0.png', speed: 1 },
  { skin: 'storyUI/auto_1.png', speed: 2 },
] as const;

/** Milliseconds for which a fully typed line stays when auto-play runs at normal speed. */
const READING = 2000;
/** Frames for which a line stays when a tap has completed it, or when it is empty. */
const REST = 100;

/** Auto-play: goes to the next line by itself, at two speeds. */
export class AutoPlay extends DramaPart {
  isAutoPlay = false;
  /** Whether auto-play was interrupted by an interactive scene or an effect. It resumes with the next step. */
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

  /** Interrupts auto-play for an interactive scene or an effect. The next step resumes auto-play. */
  pause(): void {
    this.m_bNeedAutoPlay ||= this.isAutoPlay;
    this.autoPlay(false);
  }

  /** Resumes auto-play after an interruption. Returns whether it was on. */
  resume(): boolean {
    const isNeeded = this.m_bNeedAutoPlay;
    this.m_bNeedAutoPlay = false;
    if (isNeeded) this.autoPlay(true);
    return isNeeded;
  }

  /** A tap on the scene ends auto-play. */
  tapped(): void {
    this.m_bNeedAutoPlay = false;
    this.autoPlay(false);
  }

  /** With auto-play on, goes to the next line after the voice or the reading time. Called when a line is fully typed. */
  lineTyped(): void {
    if (this.isAutoPlay) this.nextAfter({ ms: this.voiceTime ? 1000 * this.voiceTime : READING / this.m_nChooseAutoType });
  }

  /**
   * With auto-play on, goes to the next line after the voice or a short pause. Called when a tap has completed the line, or when the line
   * is empty.
   */
  lineCompleted(): void {
    if (this.isAutoPlay) this.autoPlay(true);
  }

  lineFadedIn(frames: number): void {
    if (this.isAutoPlay) this.nextAfter({ frames });
  }

  private get mode(): number {
    return this.isAutoPlay ? this.m_nChooseAutoType : 0;
  }

  /** Length of the line's voice in seconds; 0 once the voice has ended. */
  private get voiceTime(): number {
    return this.chapter.sounds.m_bPlayVoiceEnd ? 0 : (this.chapter.item?.voiceTime ?? 0);
  }

  private nextAfter(time: { ms: number } | { frames: number }): void {
    const { chapter } = this;
    if ('ms' in time) clock.once(time.ms, chapter, chapter.goOn);
    else clock.frameOnce(time.frames, chapter, chapter.goOn);
  }
}
